import { get, writable } from 'svelte/store'
import type { Langue } from '#commun/index.ts'
import { MARQUES_NOMBRE } from '../noyau/index.ts'
import { estExempleCircuit, exempleCircuit } from './exemple_circuit.ts'
import type { IdBilan } from './outils.ts'

/** The balances page as it stands: the fields as they are typed. */
export interface EtatBilans {
  /** Tool open; empty for the tiles. */
  outil: IdBilan | ''
  global: { e: string[]; s: string[] }
  /** `ped`: shows the steps of the calculation. */
  composant: { F: string; xF: string; xC: string; ped: boolean }
  energie: {
    debit: boolean
    m: string
    cp1: string
    dt1: string
    L: string
    cp2: string
    dt2: string
    ped: boolean
  }
  /** Components and circuit; null until the example takes its place. */
  reconc: { comp: string; txt: string | null }
  mine: {
    /** Link file, null for the example, and its name. */
    txt: string | null
    nom: string
    heures: string
    recup: string
    tc: string
    cs: string
    /** From 1; null for the period that sizes the plant. */
    periode: number | null
    gs: string
    eau: string
  }
}

/** Lives as long as the window, not in the project. The assistant writes it before it opens the page. */
export const etatBilans = writable<EtatBilans>({
  outil: '',
  global: { e: ['800', '200', '0'], s: ['', '0', '0'] },
  composant: { F: '1000', xF: '0.12', xC: '0.48', ped: true },
  energie: { debit: true, m: '1', cp1: '4185', dt1: '60', L: '0', cp2: '0', dt2: '0', ped: true },
  reconc: { comp: 'Cu ; Co', txt: null },
  mine: {
    txt: null,
    nom: '',
    heures: '8000',
    recup: '85',
    tc: '25',
    cs: '45',
    periode: null,
    gs: '2.8',
    eau: '',
  },
})

/** 0.12 becomes 0,12 in French, and back. */
export function convertirDecimalesBilans(langue: Langue): void {
  const [, virgule] = MARQUES_NOMBRE[langue]
  const convertir = (texte: string) => (/^\s*[+-]?\d+[.,]\d+\s*$/.test(texte) ? texte.replace(/[.,]/, virgule) : texte)
  const champs = <T extends object>(fiche: T): T =>
    Object.fromEntries(
      Object.entries(fiche).map(([cle, valeur]) => [cle, typeof valeur === 'string' ? convertir(valeur) : valeur]),
    ) as T
  etatBilans.update((etat) => ({
    ...etat,
    global: { e: etat.global.e.map(convertir), s: etat.global.s.map(convertir) },
    composant: champs(etat.composant),
    energie: champs(etat.energie),
    mine: { ...champs(etat.mine), txt: etat.mine.txt, nom: etat.mine.nom },
  }))
}

/** The example follows the language as long as nobody has changed it. */
export function suivreExempleCircuit(langue: Langue): void {
  if (estExempleCircuit(get(etatBilans).reconc.txt ?? '')) chargerExempleCircuit(langue)
}

export function chargerExempleCircuit(langue: Langue): void {
  etatBilans.update((etat) => ({ ...etat, reconc: { ...etat.reconc, txt: exempleCircuit(langue) } }))
}
