/** What a line leaves open and its schematic has to say: product, pumps, conveyors. */
import type { Secteur } from '#commun/index.ts'
import { arrondiPair, plierTexte } from '#page/calculs/noyau/index.ts'
import { type Appareil, operationsParId, type Phase, type ProduitSim } from '#page/catalogues/index.ts'
import { parametreMasseUnite } from '../dimensionnement/unites.ts'
import { produitsSimulationSecteur } from './produits.ts'

/** Solids and counted units travel on conveyors. */
export const estSolide = (phase: Phase): boolean => phase === 'solide' || phase === 'unites'

const ATMOSPHERE_PA = 101_325

/** Pressure that keeps a liquefied gas liquid, with 1 bar to spare, bar; 0 for a product that is no such gas. */
export const pressionPropre = ({ phase, pv }: Pick<ProduitSim, 'phase' | 'pv'>): number =>
  estSolide(phase) || pv <= ATMOSPHERE_PA ? 0 : arrondiPair((pv - ATMOSPHERE_PA) / 1e5 + 1, 1)

/** The product that a text about the raw material names first in the order below; else the usual one of the sector. */
export function produitDeDepart(secteur: Secteur, texte = ''): string {
  const produits = produitsSimulationSecteur(secteur)
  const lu = plierTexte(texte)
  const trouve = MOTS_PRODUITS.find(([id, ...mots]) => produits.has(id) && mots.some((mot) => lu.includes(mot)))
  return trouve?.[0] ?? PRODUITS_DEFAUT[secteur]
}

const PRODUITS_DEFAUT: Readonly<Record<Secteur, string>> = {
  agroalimentaire: 'eau',
  minier: 'minerai',
  petrole: 'brut_leger',
  energie: 'eau',
}

/** A word counts wherever it stands in the text, so the longer ones come first: "orange" before "or". */
const MOTS_PRODUITS: readonly (readonly [produit: string, ...mots: string[]])[] = [
  ['substrat', 'methanis', 'lisier', 'fumier', 'dechets organiques'],
  ['bagasse', 'bagasse'],
  ['bois', 'plaquette', 'bois'],
  ['eau_alimentaire', 'eau alimentaire'],
  ['eau_huileuse', 'eaux huileuses'],
  ['eau_usee', 'effluent', 'eaux usees', 'eau usee'],
  ['carcasses', 'volailles entieres'],
  ['viande', 'jambon', 'viande'],
  ['volailles', 'volaille', 'poulet'],
  ['animaux_vifs', 'bovin', 'porc', 'chevre', 'mouton'],
  ['carcasses', 'carcasse'],
  ['poisson', 'thon', 'sardine', 'poisson'],
  ['farine', 'farine'],
  ['lait', 'lait'],
  ['yaourt', 'yaourt'],
  ['creme', 'creme'],
  ['jus', 'jus'],
  ['fruits', 'orange', 'mangue', 'fruit', 'tomate'],
  ['biere', 'biere'],
  ['grains', 'malt', 'orge', 'mais', 'ble', 'riz'],
  ['tubercules', 'manioc', 'pomme de terre'],
  ['huile', 'huile'],
  ['grains', 'arachide'],
  ['fruits', 'palme'],
  ['sirop', 'sucre'],
  ['fruits', 'canne'],
  ['miel', 'miel'],
  ['grains', 'cacao', 'cafe'],
  ['eau', 'eau'],
  ['boues', 'boue'],
  ['minerai', 'minerai', 'tout-venant', 'cassiterite', 'coltan', 'cuivre', 'cobalt', 'or'],
  ['brut_leger', 'brut'],
  ['gpl', 'gpl', 'butane'],
  ['gazole', 'gasoil', 'gazole'],
  ['essence', 'essence'],
  ['bitume', 'bitume'],
  ['fioul_lourd', 'fioul'],
]

/** Phase of what leaves the operation; null when it does not change. */
export const phaseSortieOperation = (operation: string): Phase | null =>
  operationsParId().get(operation)?.phase_sim ?? null

/** They draw a liquid out of what is fed by weight. */
const EXTRACTIONS = ['extraction_op', 'filtration_op']

/** Phase of what leaves a station that a product of this phase enters; null when it does not change. */
export function phaseSortieAppareil(
  operation: string,
  phase: Phase,
  fiche: Pick<Appareil, 'unite'> | null,
): Phase | null {
  const sortie = phaseSortieOperation(operation)
  if (sortie !== 'liquide' || !estSolide(phase) || operation.startsWith('mn_')) return sortie
  // packs stay closed; and dough, feed or granules stay solid in a machine that takes them by weight
  const parPoids = fiche !== null && parametreMasseUnite(fiche.unite) === null && !EXTRACTIONS.includes(operation)
  return phase === 'unites' || parPoids ? null : sortie
}

/** What the station makes of a product whose phase says too little; null where the phase is enough. */
export function transformationProduit(operation: string, produit: string, appareil: string): string | null {
  const parmi = (...ids: string[]) => ids.includes(produit)
  switch (operation) {
    case 'abattage_op':
      return parmi('animaux_vifs', 'volailles') ? 'carcasses' : null
    case 'decoupe_op':
      if (produit === 'carcasses') return appareil === 'scie_fente_carcasses' ? 'carcasses' : 'viande'
      return parmi('viande', 'poisson') ? produit : null
    case 'sechage_op':
      // smoked or dried whole, fish stays fish
      if (produit === 'poisson') return /chorkor|thiaroye/.test(appareil) ? null : 'farine'
      if (produit === 'melee') return 'viande'
      return parmi('carcasses', 'viande') ? produit : null
    case 'broyage_op':
    case 'emulsification_op':
    case 'melange_op':
      return parmi('carcasses', 'viande', 'melee') ? 'melee' : null
    case 'salage_op':
      return parmi('carcasses', 'viande', 'melee', 'poisson') ? produit : null
    case 'embossage_op':
      return produit === 'melee' ? 'viande' : null
    case 'cuisson':
    case 'fumage_op':
      if (produit === 'melee') return 'viande'
      return parmi('carcasses', 'viande', 'poisson') ? produit : null
    case 'evisceration_op':
    case 'habillage_op':
    case 'ressuage_op':
      return parmi('carcasses', 'viande', 'poisson') ? produit : null
    case 'extraction_op':
      return /huile|double_vis/.test(appareil) ? 'huile' : null
    case 'filtration_op':
      // pressed nibs give their butter; fish and grated roots only lose their water
      if (produit === 'grains') return 'huile'
      return parmi('poisson', 'tubercules') ? produit : null
    default:
      return null
  }
}

/** The pump that the name of a machine speaks of, else the one that suits the product. */
export function typePompe({ phase, mu }: Pick<ProduitSim, 'phase' | 'mu'>, nomAppareil = ''): string {
  const nom = plierTexte(nomAppareil)
  const nommee = MOTS_POMPES.find(([mot]) => nom.includes(mot))?.[1]
  if (nommee) return nommee
  if (phase === 'boue') return mu > 0.2 ? 'vis_excentree' : 'boues'
  if (mu > 2) return 'vis_excentree'
  return mu > 0.2 ? 'lobes' : 'centrifuge'
}

const MOTS_POMPES: readonly (readonly [mot: string, pompe: string])[] = [
  ['lobe', 'lobes'],
  ['peristalti', 'peristaltique'],
  ['excentr', 'vis_excentree'],
  ['monopompe', 'vis_excentree'],
  ['membrane', 'membrane'],
  ['piston', 'piston'],
  ['engrenage', 'engrenages'],
  ['multicellulaire', 'multicellulaire'],
  ['immerg', 'immergee'],
  ['doseuse', 'doseuse'],
  ['boue', 'boues'],
  ['vortex', 'vortex'],
]

/** Likewise for conveyors. */
export function typeConvoyeur(
  { phase, particules_mm }: Pick<ProduitSim, 'phase' | 'particules_mm'>,
  appareil?: { silhouette: string; nom: string } | null,
): string {
  const nom = plierTexte(appareil?.nom)
  const nomme = MOTS_CONVOYEURS.find(([mot]) => nom.includes(mot))?.[1]
  if (nomme) return nomme
  if (appareil?.silhouette === 'vis' || appareil?.silhouette === 'chariot') return appareil.silhouette
  if (phase === 'unites') return 'rouleaux'
  return particules_mm < 1 ? 'vis' : 'bande'
}

const MOTS_CONVOYEURS: readonly (readonly [mot: string, convoyeur: string])[] = [
  ['godet', 'godets'],
  ['pneumati', 'pneumatique'],
  ['vibr', 'vibrant'],
  ['rouleau', 'rouleaux'],
  ['raclette', 'raclettes'],
  ['chaine', 'raclettes'],
]
