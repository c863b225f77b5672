/** Equipment sheets of the user's own: their normal form, and the ways to change them. */
import { dateSelonModele, tx } from '#commun/index.ts'
import { estManquant, finiOuNul, num, plierTexte, rogner, traduire, traduireFormat } from '#page/calculs/noyau/index.ts'
import { type FicheLimitee, limitesEnChamps, parLimite } from '../appareils/limites.ts'
import { appareilsParId, fichesPerso } from '../appareils/recherches.ts'
import { operationsParId } from '../operations/index.ts'
import type { Appareil, FichePerso } from '../types.ts'
import { Voisines, verifierFiche } from './verifier.ts'

export type FichesPerso = ReadonlyMap<string, FichePerso>

/** A sheet before it is normalised: any field may be missing or hold anything. */
export type FicheBrute = { [champ in keyof FichePerso]?: unknown }

/** One that names every field which the user can fill in. */
export type FicheComplete = FicheBrute &
  Record<Exclude<keyof FichePerso, 'id' | 'constructeurs' | 'perso' | 'cree_le'>, unknown>

// Values that come from a file or a form

/** A list of one stands for its item; null for any other list. */
const seul = (valeur: unknown): unknown => (Array.isArray(valeur) ? (valeur.length === 1 ? valeur[0] : null) : valeur)

/** Empty for nothing, and for what is no text at all. */
export const enTexte = (valeur: unknown): string =>
  estManquant(valeur) || typeof valeur === 'object' ? '' : rogner(String(valeur))

export const texteOuNul = (valeur: unknown): string | null => enTexte(seul(valeur)) || null

/** Texts separated by commas, semicolons or lines, each once. */
export function listeTextes(valeur: unknown): string[] {
  const liste = estManquant(valeur) ? [] : Array.isArray(valeur) ? valeur : [valeur]
  return sansDoublons(liste.flatMap((item) => (item === null ? 'NA' : enTexte(item)).split(/[,;\n]+/)))
}

const sansDoublons = (textes: string[]): string[] => [...new Set(textes.map(rogner).filter((texte) => texte !== ''))]

/** Null for what does not read as a number; an infinity stays, for the check to refuse. */
export function nombreLu(valeur: unknown): number | null {
  const item = seul(valeur)
  const lu = typeof item === 'object' ? Number.NaN : num(item)
  return Number.isNaN(lu) ? null : lu
}

export const nombreOuNul = (valeur: unknown): number | null => finiOuNul(nombreLu(valeur))

// Ids

/** "Pompe à lobes" as "pompe_a_lobes", at most 32 characters. */
export const slugAppareil = (texte: string): string =>
  plierTexte(texte)
    .replace(/[^a-z0-9]+/g, '_')
    .slice(0, 32)
    .replace(/^_+|_+$/g, '') || 'appareil'

/** The first free id for a name. */
export function idPerso(nom: string, pris: { has(id: string): boolean }): string {
  const base = `perso_${slugAppareil(nom)}`
  let id = base
  for (let n = 2; pris.has(id); n++) id = `${base}_${n}`
  return id
}

// The normal form

export function normaliserFiche(brute: FicheBrute): FichePerso {
  const nom = enTexte(brute.nom)
  const type = enTexte(brute.type)
  const marque = texteOuNul(brute.marque)
  const operations = ((brute.operations ?? []) as unknown[]).map(enTexte)
  const nomsOperations = operations.map((id) => operationsParId().get(id)?.nom ?? id)
  const objectifs = listeTextes(brute.objectifs)
  const nombres = (valeur: unknown, n: number) =>
    estManquant(valeur) ? Array(n).fill(null) : (valeur as unknown[]).map((v) => (estManquant(v) ? null : v))
  const fiche: Record<keyof FichePerso, unknown> = {
    id: brute.id ?? slugAppareil(nom),
    nom,
    type,
    operations,
    silhouette: brute.silhouette ?? 'generique',
    constructeurs: marque ? [marque] : [],
    capacite: nombres(brute.capacite, 2),
    unite: brute.unite ?? 'kg/h',
    perte: nombres(brute.perte, 3),
    energie: brute.energie ?? null,
    eau: brute.eau ?? null,
    puissance: brute.puissance ?? null,
    mode: brute.mode ?? 'continu',
    trs: brute.trs === undefined ? 0.85 : brute.trs,
    matiere: listeTextes(brute.matiere),
    granulo: texteOuNul(brute.granulo),
    temperature: texteOuNul(brute.temperature),
    hygiene: texteOuNul(brute.hygiene),
    encombrement: nombres(brute.encombrement, 3),
    cout: nombres(brute.cout, 2),
    // so that the assisted search finds the machine by what it is called
    motscles: sansDoublons([...listeTextes(brute.motscles), marque ?? '', nom, type]),
    objectifs: objectifs.length > 0 ? objectifs : nomsOperations.length > 0 ? sansDoublons(nomsOperations) : [nom],
    avantages: texteOuNul(brute.avantages),
    limites: texteOuNul(brute.limites),
    source:
      texteOuNul(brute.source) ??
      tx(
        "Fiche saisie par l'utilisateur — valeurs à confirmer auprès du constructeur.",
        'Sheet entered by the user: values to be confirmed with the manufacturer.',
      ),
    perso: true,
    marque,
    cree_le: texteOuNul(brute.cree_le) ?? dateSelonModele(new Date(), '%Y-%m-%d'),
    ...parLimite(({ champ }) => finiOuNul(brute[champ])),
  }
  return fiche as FichePerso
}

/** A new sheet with the figures and known limits of another; the caller gives the name. */
export function ficheDepuisCatalogue(source: (FicheLimitee & Partial<Appareil>) | null | undefined): FichePerso | null {
  if (!source) return null
  return normaliserFiche({
    ...source,
    id: undefined,
    nom: '',
    // the detailed drawing: with its base alone, a tubular exchanger would be taken for one with plates
    silhouette: source.symbole ?? source.silhouette,
    marque: null,
    cree_le: undefined,
    source: traduireFormat(
      tx('Repris de la fiche « %s » du catalogue, puis ajusté.', 'Taken from the catalogue sheet "%s", then adjusted.'),
      traduire(source.nom),
    ),
    ...limitesEnChamps(source),
  })
}

// Changes: each answers a new map and leaves the given one alone

export type Enregistrement =
  | { ok: true; erreurs: []; id: string; perso: FichesPerso }
  | { ok: false; erreurs: string[]; id: null; perso: FichesPerso }

/** Adds the sheet under a new id, or puts it in the place of the sheet `id`. */
export function enregistrerFiche(
  fiche: FichePerso,
  id?: string | null,
  perso: FichesPerso = fichesPerso(),
): Enregistrement {
  const voisines = new Voisines(appareilsParId(false), perso)
  const gardee = { ...fiche, id: id || idPerso(fiche.nom, voisines) }
  const erreurs = verifierFiche(gardee, voisines, id)
  if (erreurs.length > 0) return { ok: false, erreurs, id: null, perso }
  return { ok: true, erreurs: [], id: gardee.id, perso: new Map([...perso, [gardee.id, gardee]]) }
}

export function supprimerFiche(id: string, perso: FichesPerso = fichesPerso()): { ok: boolean; perso: FichesPerso } {
  if (!perso.has(id)) return { ok: false, perso }
  return { ok: true, perso: new Map([...perso].filter(([autre]) => autre !== id)) }
}

/** Changes the user's own sheet, or makes one under `nom` from a sheet of the catalogue. */
export function modifierOuCreerFiche(
  source: Appareil | null | undefined,
  changements: Partial<FichePerso>,
  perso: FichesPerso,
  nom: string,
): Enregistrement & { cree: boolean } {
  if (!source) {
    const erreurs = [traduire(tx("Cette fiche n'existe plus.", 'This sheet no longer exists.'))]
    return { ok: false, erreurs, id: null, perso, cree: false }
  }
  const cherche = plierTexte(nom)
  const sienne = perso.get(source.id) ?? [...perso.values()].find((fiche) => plierTexte(fiche.nom) === cherche)
  if (sienne) return { ...enregistrerFiche({ ...sienne, ...changements }, sienne.id, perso), cree: false }
  const nouvelle = normaliserFiche({ ...ficheDepuisCatalogue(source), nom, ...changements })
  return { ...enregistrerFiche(nouvelle, null, perso), cree: true }
}
