/** Tells of newer versions on the maker's site: the page announces them, and the user can put them off. */
import { readFileSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import path from 'node:path'
import { type AvisVersion, estObjet, FABRICANT, type Notes, VERSION } from '#commun/index.ts'
import type { Canaux } from './canaux.ts'
import { ecrireJson } from './fichiers.ts'
import type { Journal } from './journal.ts'
import type { Plateforme } from './plateforme.ts'

interface Fiche {
  version: string
  page: string
  page_en: string
  notes: Notes
}

/** `nouvelle_version.json`. Times are in milliseconds since 1970. */
interface Etat {
  /** Last successful reading of the list. */
  verifie?: number
  fiche?: Fiche | null
  plusTard?: { version: string; jusqua: number }
}

interface Reglages {
  /** Id of the product in the maker's list. */
  produit: string
  /** The profile folder. */
  dossier: string
  journal: Journal
  plateforme: Pick<Plateforme, 'installee' | 'ouvrir'>
}

const HEURE = 3_600_000
const JOUR = 24 * HEURE

export function brancher({ handle }: Canaux, { produit, dossier, journal, plateforme }: Reglages): void {
  const fichier = path.join(dossier, 'nouvelle_version.json')
  const source = plateforme.installee
    ? FABRICANT.site && `https://${FABRICANT.site}/versions.json`
    : process.env.ZARVEL_MAJ_SOURCE

  const lireEtat = (): Etat => {
    try {
      const etat: unknown = JSON.parse(readFileSync(fichier, 'utf8'))
      return estObjet(etat) ? etat : {}
    } catch {
      return {}
    }
  }
  const ecrireEtat = (etat: Etat) => ecrireJson(fichier, etat, 0).catch(() => {})

  /** The stored state; the list is read again when it is 8 hours old. */
  async function actualiser(liste: string): Promise<Etat> {
    const etat = lireEtat()
    const age = Date.now() - (etat.verifie ?? Number.NaN)
    if (age >= 0 && age < 8 * HEURE) return etat
    try {
      const nouveau = { ...etat, verifie: Date.now(), fiche: lireFiche(await lireListe(liste), produit) }
      await ecrireEtat(nouveau)
      return nouveau
    } catch (erreur) {
      journal(`nouvelle version : site injoignable (${(erreur as Error).message})`)
      return etat
    }
  }

  async function repousser(etat: Etat & { fiche: Fiche }, duree: number): Promise<void> {
    await ecrireEtat({ ...etat, plusTard: { version: etat.fiche.version, jusqua: Date.now() + duree } })
  }

  async function lireAvis(): Promise<AvisVersion | null> {
    if (!source) return null
    const { fiche, plusTard } = await actualiser(source)
    if (!fiche || !plusRecente(fiche.version, VERSION)) return null
    if (plusTard?.version === fiche.version && Date.now() < plusTard.jusqua) return null
    journal(`nouvelle version signalée : ${fiche.version} (installée : ${VERSION})`)
    return { version: fiche.version, actuelle: VERSION, notes: fiche.notes }
  }

  async function ouvrirPage(langue: unknown): Promise<boolean> {
    const etat = lireEtat()
    if (!avecFiche(etat)) return false
    const page = langue === 'en' ? etat.fiche.page_en : etat.fiche.page
    if (!estPageProduit(page)) return false
    await repousser(etat, JOUR)
    void plateforme.ouvrir(page)
    return true
  }

  handle('maj:etat', lireAvis, null)
  handle('maj:ouvrir', ouvrirPage, false)
  handle(
    'maj:plusTard',
    async () => {
      const etat = lireEtat()
      if (avecFiche(etat)) await repousser(etat, 3 * JOUR)
      return true
    },
    true,
  )
}

/** Compares the first three numbers of two build versions. */
export function plusRecente(candidate: string, reference: string): boolean {
  const [a, b] = [candidate, reference].map((version) => version.split('.').map(Number)) as [number[], number[]]
  const rang = [0, 1, 2].find((i) => a[i] !== b[i])
  return rang !== undefined && (a[rang] ?? Number.NaN) > (b[rang] ?? Number.NaN)
}

const avecFiche = (etat: Etat): etat is Etat & { fiche: Fiche } => Boolean(etat.fiche)

async function lireListe(source: string): Promise<unknown> {
  const texte = source.startsWith('https://') ? await telechargerListe(source) : await readFile(source, 'utf8')
  if (texte.length > 200_000) throw new Error('réponse trop longue')
  return JSON.parse(texte)
}

async function telechargerListe(adresse: string): Promise<string> {
  const reponse = await fetch(adresse, { headers: { 'cache-control': 'no-cache' }, signal: AbortSignal.timeout(8000) })
  if (!reponse.ok) throw new Error(`réponse ${reponse.status}`)
  return reponse.text()
}

/** The product's record in the list; null when it is not to be trusted. */
function lireFiche(liste: unknown, produit: string): Fiche | null {
  const produits = estObjet(liste) && liste.produits
  const fiche = estObjet(produits) && Object.hasOwn(produits, produit) ? produits[produit] : undefined
  if (!estObjet(fiche)) return null
  const { version, page, page_en, notes } = fiche
  if (typeof version !== 'string' || !/^\d{1,4}\.\d{1,4}\.\d{1,4}$/.test(version) || !estPageProduit(page)) return null
  const note = (langue: keyof Notes) => String((estObjet(notes) && notes[langue]) || '').slice(0, 300)
  return {
    version,
    page,
    page_en: estPageProduit(page_en) ? page_en : page,
    notes: { fr: note('fr'), en: note('en') },
  }
}

const estPageProduit = (page: unknown): page is string =>
  typeof page === 'string' && FABRICANT.site !== '' && page.startsWith(`https://${FABRICANT.site}/`)
