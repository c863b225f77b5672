/** Products that a line brings with it: what the user declared at a station, or a name of his own for the feed. */
import { type ProduitSim, verifierProduitPerso } from '#page/catalogues/index.ts'
import type { SchemaSim } from '#sim/schema/index.ts'
import { bornerChangementProduit, valeursChangement } from '../produits/changement.ts'
import type { Chantier } from './chantier.ts'
import { idProduitLigne, type ProduitsSim, produitsSimulation } from './produits.ts'

export interface ProduitDeclare {
  id: string
  produit: ProduitSim
  /** The library lacks it: the schematic has to carry it. */
  perso: boolean
}

/** What leaves a station that declares another product; `courant` enters it. Null when nothing usable is declared. */
export function produitChangeSim(
  { produit_change }: { produit_change?: unknown },
  produits: ProduitsSim,
  courant: ProduitSim,
): ProduitDeclare | null {
  const changement = bornerChangementProduit(produit_change)
  if (!changement) return null
  const { produit: id = '', nom, phase } = changement
  const connu = produits.get(id)
  const tel = connu ? { id, produit: connu, perso: false } : null
  const propre =
    nom || phase || valeursChangement.some((champ) => SIMULEES.has(champ) && changement[champ] !== undefined)
  if (tel && !propre) return tel

  const base = connu ?? courant
  const { viscosite_mpas, masse_volumique, chaleur_massique, conductivite, solides_pct, particules_mm } = changement
  const verifie = verifierProduitPerso({
    ...base,
    nom: nom ?? connu?.nom ?? `${courant.nom} *`,
    phase: phase === 'pateux' ? 'liquide' : (phase ?? base.phase),
    rho: masse_volumique ?? base.rho,
    ...(viscosite_mpas !== undefined && { mu: viscosite_mpas / 1000, n: 1, K: 0 }),
    cp: chaleur_massique ?? base.cp,
    particules_mm: particules_mm ?? base.particules_mm,
  })
  if (!verifie.ok) return tel
  const lambda = conductivite ?? base.lambda
  const solides = solides_pct ?? base.solides_pct
  const produit: ProduitSim = {
    ...verifie.produit,
    secteurs: base.secteurs,
    ...(lambda !== undefined && { lambda }),
    ...(solides !== undefined && { solides_pct: solides }),
  }
  return { id: idProduitLigne(produit, produits), produit, perso: true }
}

/** A Brix or a temperature alone makes no other product. */
const SIMULEES: ReadonlySet<string> = new Set([
  'viscosite_mpas',
  'masse_volumique',
  'chaleur_massique',
  'conductivite',
  'solides_pct',
  'particules_mm',
])

/** Gives the feed the user's own name for it. */
export function appliquerNomProduit(fs: SchemaSim, saisi: string): void {
  const nom = saisi.replace(/\s+/g, ' ').trim()
  const produits = new Map([...produitsSimulation(), ...produitsEmportes(fs)])
  const base = produits.get(fs.produit_id ?? '')
  const verifie = nom && base ? verifierProduitPerso({ ...base, nom }) : null
  if (!verifie?.ok) return
  const { produit } = verifie
  const id = idProduitLigne(produit, produits)
  emporterProduit(fs, id, produit)
  fs.produit_id = id
  for (const noeud of fs.noeuds)
    if (noeud.genre === 'source') {
      noeud.nom = produit.nom
      noeud.props.produit = id
    }
}

/** The simulator knows the products of one sector, and would compute that of another one as water. */
export function emporterProduitsHorsSecteur({ fs, secteur, produits }: Chantier): void {
  const sortants = fs.noeuds.map((noeud) => (noeud.genre === 'operation' && noeud.props.produit_sortie) || '')
  for (const id of [fs.produit_id ?? '', ...sortants]) {
    const produit = produits.get(id)
    if (produit && !produit.secteurs.includes(secteur)) emporterProduit(fs, id, produit)
  }
}

/** The schematic takes along what the library lacks. */
export function emporterProduit(fs: SchemaSim, id: string, produit: ProduitSim): void {
  fs.produits_perso = { ...fs.produits_perso, [id]: produit as NonNullable<SchemaSim['produits_perso']>[string] }
}

const produitsEmportes = ({ produits_perso = {} }: SchemaSim) =>
  Object.entries(produits_perso) as [string, ProduitSim][]
