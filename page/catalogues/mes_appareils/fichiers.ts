/** Sheets of the user's own as they are stored, and as `.zarvelapp` files that colleagues exchange. */
import { dateSelonModele, estObjet, tx } from '#commun/index.ts'
import { traduire, traduireFormat } from '#page/calculs/noyau/index.ts'
import { parLimite } from '../appareils/limites.ts'
import { appareilsParId, fichesPerso } from '../appareils/recherches.ts'
import { type CodeRds, lireRdsSur, ressembleRds } from '../rds/index.ts'
import { decoderUtf8 } from '../rds/textes.ts'
import type { FichePerso } from '../types.ts'
import {
  enTexte,
  type FicheComplete,
  type FichesPerso,
  idPerso,
  nombreLu,
  nombreOuNul,
  normaliserFiche,
  slugAppareil,
} from './fiches.ts'
import { Voisines, verifierFiche } from './verifier.ts'

const FORMAT = 'ZarvelProcessAppareils'

/** What a file of exchange holds, the previous edition's included. */
export interface EnveloppeCatalogue {
  format: typeof FORMAT
  version: 1
  /** Local time, YYYY-MM-DD HH:MM:SS. */
  ecrit_le: string
  fiches: FichePerso[]
}

export interface FichesLues {
  fiches: FichesPerso
  /** Names of the sheets that no longer pass the check. */
  rejets: string[]
}

type Objet = Record<string, unknown>

const enListe = (valeur: unknown): unknown[] => (Array.isArray(valeur) ? valeur : valeur == null ? [] : [valeur])

// Reading

/** One sheet of a file, where any value may come as a list of one; null when it is none or has no name. */
export function lireFicheImportee(valeur: unknown): FichePerso | null {
  if (!estObjet(valeur)) return null
  const nom = enListe(valeur.nom)[0]
  if (nom == null || nom === '') return null
  const nombres = (champ: string, n: number) => {
    const liste = enListe(valeur[champ])
    if (liste.length !== n) return Array(n).fill(null)
    return liste.map(nombreLu)
  }
  const premier = (champ: string) => enListe(valeur[champ])[0]
  const id = premier('id')
  return normaliserFiche({
    id: typeof id === 'string' && id !== '' ? id : undefined,
    nom,
    marque: premier(Object.hasOwn(valeur, 'marque') ? 'marque' : 'constructeurs'),
    type: premier('type'),
    operations: enListe(valeur.operations),
    silhouette: premier('silhouette'),
    capacite: nombres('capacite', 2),
    unite: premier('unite'),
    perte: nombres('perte', 3),
    mode: premier('mode'),
    // a sheet without availability is refused by the check, not given the usual one
    trs: nombreOuNul(valeur.trs),
    energie: nombreOuNul(valeur.energie),
    eau: nombreOuNul(valeur.eau),
    puissance: nombreOuNul(valeur.puissance),
    encombrement: nombres('encombrement', 3),
    cout: nombres('cout', 2),
    matiere: valeur.matiere,
    motscles: valeur.motscles,
    objectifs: valeur.objectifs,
    granulo: premier('granulo'),
    temperature: premier('temperature'),
    hygiene: premier('hygiene'),
    avantages: premier('avantages'),
    limites: premier('limites'),
    source: premier('source'),
    cree_le: premier('cree_le'),
    ...parLimite(({ champ }) => nombreOuNul(valeur[champ])),
  } satisfies FicheComplete)
}

/** The valid sheets of a catalogue file, in its order; of two with the same id the first. */
export function lireCatalogue(valeur: unknown): FichesLues {
  return trier(estCatalogue(valeur) ? fichesBrutes(valeur) : [])
}

const estCatalogue = (valeur: unknown): valeur is Objet => estObjet(valeur) && valeur.format === FORMAT

const fichesBrutes = ({ fiches }: Objet): unknown[] => (Array.isArray(fiches) ? fiches : [])

function trier(brutes: Iterable<unknown>): FichesLues {
  const fiches = new Map<string, FichePerso>()
  const rejets: string[] = []
  for (const brute of brutes) {
    const fiche = lireFicheImportee(brute)
    if (!fiche) continue
    if (verifierFiche(fiche).length > 0) rejets.push(fiche.nom || traduire(tx('sans nom', 'unnamed')))
    else if (!fiches.has(fiche.id)) fiches.set(fiche.id, fiche)
  }
  return { fiches, rejets }
}

/** What the host has stored, sheet by sheet and as it is, by id: a record by id, or a catalogue file. */
export function enregistrementsStockes(valeur: unknown): Map<string, Objet> {
  const stockes = new Map<string, Objet>()
  if (!estObjet(valeur)) return stockes
  const membres = estCatalogue(valeur)
    ? fichesBrutes(valeur).map((fiche) => ['', fiche] as const)
    : Object.entries(valeur)
  for (const [cle, fiche] of membres) {
    if (!estObjet(fiche)) continue
    const id = enTexte(fiche.id) || cle || slugAppareil(enTexte(fiche.nom))
    if (!stockes.has(id)) stockes.set(id, { ...fiche, id })
  }
  return stockes
}

export const lireFichesStockees = (valeur: unknown): FichesLues => trier(enregistrementsStockes(valeur).values())

// Files

export function enveloppeCatalogue(fiches: Iterable<FichePerso>, date = new Date()): EnveloppeCatalogue {
  return { format: FORMAT, version: 1, ecrit_le: dateSelonModele(date, '%Y-%m-%d %H:%M:%S'), fiches: [...fiches] }
}

/** The text and the usual name of an export, and how many sheets it holds. */
export function fichierExportCatalogue(perso: FichesPerso = fichesPerso(), date = new Date()) {
  return {
    texte: JSON.stringify(enveloppeCatalogue(perso.values(), date), null, 1),
    nom: `mes-appareils-${dateSelonModele(date, '%Y%m%d')}.zarvelapp`,
    n: perso.size,
  }
}

export interface FichierCatalogue {
  /** Written by the previous edition. */
  ancien: boolean
  obj: unknown
  /** Why the R data could not be read. */
  erreur?: CodeRds
}

export function lireFichierCatalogue(octets: Uint8Array): FichierCatalogue {
  if (ressembleRds(octets)) {
    const lu = lireRdsSur(octets)
    return lu.ok ? { ancien: true, obj: lu.valeur } : { ancien: true, obj: null, erreur: lu.code }
  }
  try {
    return { ancien: false, obj: JSON.parse(decoderUtf8(octets)) }
  } catch {
    return { ancien: false, obj: null }
  }
}

export interface Import {
  ok: boolean
  ajoutees: string[]
  remplacees: string[]
  /** The first message of each refused sheet, by its name. */
  refusees: Map<string, string>
  message: string
  perso: FichesPerso
}

/**
 * Adds the sheets of a file to the user's own. A sheet replaces the one of the same id that was there before; a second
 * one with that id, and any other, gets an id of its own.
 */
export function importerCatalogue(valeur: unknown, perso: FichesPerso = fichesPerso()): Import {
  const bilan = { ajoutees: [] as string[], remplacees: [] as string[], refusees: new Map<string, string>() }
  if (!estCatalogue(valeur)) {
    const message = traduire(
      tx(
        "Ce fichier n'est pas un catalogue d'appareils exporté par Zarvel Process.",
        'This file is not an equipment catalogue exported by Zarvel Process.',
      ),
    )
    return { ok: false, ...bilan, message, perso }
  }
  const resultat = new Map(perso)
  const remplacables = new Set(perso.keys())
  const voisines = new Voisines(appareilsParId(false), perso)
  for (const brute of fichesBrutes(valeur)) {
    const lue = lireFicheImportee(brute)
    if (!lue) continue
    const remplace = remplacables.has(lue.id)
    const fiche = { ...lue, id: remplace ? lue.id : idPerso(lue.nom, voisines) }
    const [erreur] = verifierFiche(fiche, voisines, remplace ? fiche.id : null)
    if (erreur !== undefined) {
      bilan.refusees.set(fiche.nom, erreur)
      continue
    }
    remplacables.delete(fiche.id)
    voisines.poser(fiche.id, fiche)
    resultat.set(fiche.id, fiche)
    bilan[remplace ? 'remplacees' : 'ajoutees'].push(fiche.nom)
  }
  return { ok: true, ...bilan, message: '', perso: resultat }
}

/** "2 fiche(s) ajoutée(s), 1 mise(s) à jour. 1 refusée(s) : Pompe (…)" */
export function resumeImport({ ajoutees, remplacees, refusees }: Import): string {
  const resume = traduireFormat(
    tx('%d fiche(s) ajoutée(s), %d mise(s) à jour.', '%d record(s) added, %d updated.'),
    ajoutees.length,
    remplacees.length,
  )
  if (refusees.size === 0) return resume
  const liste = [...refusees].map(([nom, erreur]) => `${nom} (${erreur})`).join(' ; ')
  return `${resume} ${traduireFormat(tx('%d refusée(s) : %s', '%d rejected: %s'), refusees.size, liste)}`
}
