/** Keeps the user's own sheets: on his screens at once, and on the disk as soon as it can. */
import { writable } from 'svelte/store'
import type { PontBureau } from '#commun/index.ts'
import { plierTexte } from '#page/calculs/noyau/index.ts'
import { definirFichesPerso, fichesPerso } from '../appareils/recherches.ts'
import { enTexte, type FichesPerso } from './fiches.ts'
import { enregistrementsStockes, lireFichesStockees } from './fichiers.ts'

/** Rises whenever the user's own sheets change: a page that shows equipment then looks it up again. */
export const versionPerso = writable(0)

/** Names of the stored sheets that the last loading refused. */
export const rejetsPerso = writable<readonly string[]>([])

export function poserFichesPerso(fiches: FichesPerso, rejets: readonly string[] = []): void {
  definirFichesPerso(fiches)
  rejetsPerso.set(rejets)
  versionPerso.update((version) => version + 1)
}

/** The page's bridge. */
type Stockage = Pick<PontBureau, 'appareilsPerso' | 'ecrireAppareilsPerso'>

/** Saves wait for the first loading. */
let ouvrir: (stockage: Stockage) => void
let ouvert = new Promise<Stockage>((resoudre) => {
  ouvrir = resoudre
})

/** Called once at the start, with the page's bridge; answers how many sheets there are. */
export async function chargerAppareilsPerso(stockage: Stockage): Promise<number> {
  let stockees: unknown
  try {
    stockees = await stockage.appareilsPerso()
  } catch {
    // the next save reads again before it writes
  }
  const { fiches, rejets } = lireFichesStockees(stockees)
  // the user may have saved a sheet meanwhile
  poserFichesPerso(new Map([...fiches, ...fichesPerso()]), rejets)
  ouvrir(stockage)
  ouvert = Promise.resolve(stockage)
  return fichesPerso().size
}

/** Deleted by the user, and perhaps still in the file. */
const supprimees = new Set<string>()
let derniere: Promise<unknown> = Promise.resolve()

/**
 * Puts these sheets in the place of the user's own and writes them. The screens have them in any case; when the answer
 * is false they last until the application closes, and the user must be told.
 */
export function enregistrerAppareilsPerso(fiches: FichesPerso): Promise<boolean> {
  for (const id of fichesPerso().keys()) if (!fiches.has(id)) supprimees.add(id)
  poserFichesPerso(fiches)
  const ecriture = derniere.then(ecrire)
  derniere = ecriture
  return ecriture
}

async function ecrire(): Promise<boolean> {
  const stockage = await ouvert
  const effacees = [...supprimees]
  try {
    // The file is written whole. What it holds beyond the sheets on screen stays: sheets that the check refuses, those
    // of a first reading that failed, those that a colleague has just added on the plant server.
    const autres = inconnues(enregistrementsStockes(await stockage.appareilsPerso()))
    const { fiches } = lireFichesStockees(Object.fromEntries(autres))
    if (fiches.size > 0) poserFichesPerso(new Map([...fichesPerso(), ...fiches]))
    const ecrit = await stockage.ecrireAppareilsPerso(Object.fromEntries([...autres, ...fichesPerso()]))
    if (ecrit) for (const id of effacees) supprimees.delete(id)
    return ecrit
  } catch {
    return false
  }
}

/** Stored sheets that are neither on screen, nor replaced by one of the same name, nor deleted. */
function inconnues(stockees: ReadonlyMap<string, Record<string, unknown>>): [string, unknown][] {
  const noms = new Set([...fichesPerso().values()].map(({ nom }) => plierTexte(nom)))
  return [...stockees].filter(
    ([id, { nom }]) => !fichesPerso().has(id) && !supprimees.has(id) && !noms.has(plierTexte(enTexte(nom))),
  )
}
