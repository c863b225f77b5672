/** For the tests: the host's modules without a window. */
import { mkdtempSync, rmSync } from 'node:fs'
import os from 'node:os'
import path from 'node:path'
import { onTestFinished } from 'vitest'
import type { Langue } from '#commun/index.ts'
import type { Canaux } from './canaux.ts'
import type { Contexte } from './contexte.ts'
import type { Plateforme } from './plateforme.ts'

/** A folder for one test. */
export function dossierTemporaire(): string {
  const dossier = mkdtempSync(path.join(os.tmpdir(), 'essai-hote-'))
  onTestFinished(() => rmSync(dossier, { recursive: true, force: true }))
  return dossier
}

/** Folders of the user stand in `dossier`; what a test needs of the machine comes with `plateforme`. */
export function fauxHote(plateforme: Partial<Plateforme> = {}) {
  const dossier = dossierTemporaire()
  const lignes: string[] = []
  const travaux = new Map<string, (...args: unknown[]) => unknown>()
  const langue: Langue = 'fr'
  const contexte: Contexte = {
    plateforme: { dossier: (nom: string) => path.join(dossier, nom), ...plateforme } as Plateforme,
    journal: Object.assign((ligne: string) => void lignes.push(ligne), { fichier: '' }),
    profil: dossier,
    langue: () => langue,
  }
  const canaux: Canaux = {
    handle: (canal, travail) => void travaux.set(canal, travail),
    on: (canal, travail) => void travaux.set(canal, travail),
  }
  return {
    dossier,
    contexte,
    canaux,
    /** The log so far. */
    lignes,
    appeler: async (canal: string, ...args: unknown[]) => travaux.get(canal)?.(...args),
  }
}
