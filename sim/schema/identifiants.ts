import type { SchemaSim } from './types/index.ts'
import type { TypeUtilite } from './utilites.ts'

let compteur = 0

/** A new id, never shown and never read: only its prefix tells the kind, for those who look into a file. */
export function nouvelId(prefixe: PrefixeId = 'o'): string {
  compteur += 1
  return prefixe + Date.now().toString(36) + compteur.toString(36)
}

/** Node, line, element, service line, organ, unit operation. */
export type PrefixeId = 'n' | 'l' | 'e' | 's' | 'o' | 'op'

/** The tag after the highest number of its prefix: TK-108 when TK-101 and TK-107 stand on the drawing. */
export function prochainTag(fs: SchemaSim, prefixe: string): string {
  let dernier = 100
  const debut = `${prefixe}-`
  const compter = ({ tag }: { tag?: string }) => {
    const numero = tag?.startsWith(debut) ? tag.slice(debut.length) : ''
    if (/^\d+$/.test(numero)) dernier = Math.max(dernier, Number(numero))
  }
  fs.noeuds.forEach(compter)
  for (const ligne of [...fs.lignes, ...(fs.services ?? [])]) {
    compter(ligne)
    ligne.elements?.forEach(compter)
  }
  return debut + (dernier + 1)
}

/** Prefix of process equipment by its silhouette; X for any other. */
export const PREFIXES_APPAREILS: ReadonlyMap<string, string> = new Map(
  Object.entries({
    E: ['plaques', 'evaporateur'],
    H: ['four_tubulaire'],
    C: ['colonne'],
    K: ['compresseur'],
    R: ['fermenteur', 'reacteur_lit'],
    M: ['cuve_agitee'],
    S: ['centrifugeuse', 'decanteur', 'cyclone', 'membrane', 'filtre_presse', 'tamis'],
    CR: ['broyeur'],
    D: ['tunnel', 'atomiseur', 'lyophilisateur'],
    V: ['autoclave', 'vapeur_pression'],
    CV: ['bande', 'vis'],
    W: ['bascule'],
    HM: ['homogeneisateur'],
    X: ['extrudeur'],
    FL: ['torchere'],
    SI: ['silo'],
    FM: ['doseuse'],
    HT: ['turbine_hydro'],
    PK: ['ensacheuse', 'etiqueteuse', 'operculeuse', 'map', 'palettiseur'],
  }).flatMap(([prefixe, silhouettes]) => silhouettes.map((silhouette) => [silhouette, prefixe] as const)),
)

export const PREFIXES_UTILITES: Readonly<Record<TypeUtilite, string>> = {
  chaudiere_vapeur: 'CH',
  chaudiere_biomasse: 'CH',
  chaudiere_eau: 'CH',
  chaudiere_surchauffee: 'CH',
  chaudiere_huile: 'CH',
  chaudiere_electrique: 'CH',
  pompe_chaleur: 'PAC',
  groupe_eau_glacee: 'GF',
  groupe_glycol: 'GF',
  groupe_ammoniac: 'GF',
  groupe_co2: 'GF',
  groupe_cascade: 'GF',
  tour_refroidissement: 'TR',
  aerorefrigerant: 'AR',
  bache_condensats: 'BA',
  degazeur: 'DG',
  adoucisseur: 'AD',
  demineraliseur: 'DM',
}
