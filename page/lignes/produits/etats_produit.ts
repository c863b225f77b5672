/** The product at each point of a line: what enters it, changed by what the user declared at its stations. */
import { tx } from '#commun/index.ts'
import { nombreTexte, traduire } from '#page/calculs/noyau/index.ts'
import { catalogueProduitsSim, type Phase } from '#page/catalogues/index.ts'
import { bornerChangementProduit, type ChangementProduit } from './changement.ts'
import type { PhaseProduit, ProduitEntrant } from './compatibilite.ts'
import { nomPhase } from './compatibilite_ligne.ts'
import { type ContexteProcede, masseVolumiqueConnue } from './contexte.ts'
import { fluidesProcede, type ProprietesFluide, proprietesFluide } from './fluides.ts'

export interface EtatProduit extends ProduitEntrant {
  props: ProprietesFluide | null
  brix: number | null
  /** The station that declared it; null for what enters the line. */
  origine: string | null
}

/** Nothing is known of the product. */
export const etatProduitVide: Readonly<EtatProduit> = {
  produit: null,
  nom: '',
  props: null,
  solides_pct: null,
  brix: null,
  particules_mm: null,
  temperature_c: null,
  phase: null,
  origine: null,
}

interface Bloc {
  uid?: string | null
  produit_change?: unknown
}

/** What enters each station, then what leaves the last one. */
export function etatsProduitLigne(blocs: readonly Bloc[], depart: EtatProduit): EtatProduit[] {
  const etats = [depart]
  let etat = depart
  for (const { uid, produit_change } of blocs) {
    const changement = bornerChangementProduit(produit_change)
    if (changement) etat = appliquerChangement(etat, changement, uid ?? null)
    etats.push(etat)
  }
  return etats
}

export const ligneAChangements = (blocs: readonly Bloc[]): boolean =>
  blocs.some(({ produit_change }) => bornerChangementProduit(produit_change) !== null)

export function etatDeFluide(produit: string | null, nom = '', origine: string | null = null): EtatProduit {
  const fluide = fluidesProcede.get(produit ?? '')
  const simule = catalogueProduitsSim.produits.get(produit ?? '')
  const phase = simule ? PHASES[simule.phase] : fluide ? (fluide.mu === null ? 'solide' : 'liquide') : null
  return {
    ...etatProduitVide,
    produit,
    nom: nom || (fluide?.nom ?? ''),
    props: proprietesFluide(produit),
    solides_pct: simule?.solides_pct ?? null,
    particules_mm: phase === 'solide' ? null : (simule?.particules_mm ?? null),
    phase,
    origine,
  }
}

const PHASES: Record<Phase, PhaseProduit> = { liquide: 'liquide', boue: 'boue', solide: 'solide', unites: 'solide' }

export function etatDeContexte({ produit, nom, props }: ContexteProcede): EtatProduit {
  const etat = etatDeFluide(produit, nom)
  return props ? { ...etat, props: { ...props } } : etat
}

/** The product that leaves the station `origine`; the change is a bounded one. */
export function appliquerChangement(
  entrant: EtatProduit,
  { produit, nom, phase, ...valeurs }: ChangementProduit,
  origine: string | null,
): EtatProduit {
  const base = produit ? etatDeFluide(produit) : entrant
  const sansValeur = Object.keys(valeurs).length === 0
  const { solides_pct, brix, particules_mm, temperature_c } = { ...base, ...valeurs }
  const devientFluide = valeurs.viscosite_mpas !== undefined && (base.phase === null || base.phase === 'solide')
  return {
    // with other properties it is no longer the product of the library
    produit: produit ?? (sansValeur && !phase ? base.produit : null),
    nom: nom ?? (produit || sansValeur ? base.nom : nomModifie(entrant.nom)),
    props: changerProprietes(base.props, valeurs),
    solides_pct,
    brix,
    particules_mm,
    temperature_c,
    phase: phase ?? (devientFluide ? 'liquide' : base.phase),
    origine,
  }
}

function changerProprietes(
  props: ProprietesFluide | null,
  { masse_volumique, viscosite_mpas, chaleur_massique, conductivite }: ChangementProduit,
): ProprietesFluide | null {
  if ([masse_volumique, viscosite_mpas, chaleur_massique, conductivite].every((valeur) => valeur === undefined))
    return props
  const depart = props ?? proprietesFluide('eau')
  return (
    depart && {
      cp: chaleur_massique ?? depart.cp,
      rho: masse_volumique ?? depart.rho,
      mu: viscosite_mpas === undefined ? depart.mu : viscosite_mpas / 1000,
      lambda: conductivite ?? depart.lambda,
    }
  )
}

const nomModifie = (nom: string): string =>
  nom
    ? `${traduire(nom)} ${traduire(tx('(modifié)', '(modified)'))}`
    : traduire(tx('Produit intermédiaire', 'Intermediate product'))

/** The context of what stands behind a product change; the flow stays that of the line. */
export const contexteDeEtat = (contexte: ContexteProcede, { origine, produit, props, nom }: EtatProduit) =>
  origine === null ? contexte : { ...contexte, produit, props: props && { ...props }, nom }

/** Density at each station, kg/m³; `defaut` for a line that carries one product all along. */
export function masseVolumiqueBlocs<T>(
  blocs: readonly Bloc[],
  contexte: ContexteProcede,
  defaut: T,
): T | (T | number | null)[] {
  if (!ligneAChangements(blocs)) return defaut
  const etats = etatsProduitLigne(blocs, etatDeContexte(contexte))
  return etats.slice(0, -1).map(({ origine, props }) => (origine === null ? defaut : masseVolumiqueConnue(props)))
}

/** "1 080 kg/m³ · 500 mPa·s · 3 700 J/kg/K · solides 12,0 % · liquide". */
export function resumeProduit(etat: EtatProduit): string {
  const { props, solides_pct, brix, particules_mm, temperature_c, phase } = etat
  const mu = props?.mu == null ? null : props.mu * 1000
  const mot = (texte: string) => `${traduire(texte)} `
  const partie = (valeur: number | null | undefined, decimales: number, unite: string, avant = '') =>
    Number.isFinite(valeur) && `${avant}${nombreTexte(valeur, decimales)} ${unite}`
  return [
    partie(props?.rho, 0, 'kg/m³'),
    partie(mu, mu !== null && mu < 10 ? 1 : 0, 'mPa·s'),
    partie(props?.cp, 0, 'J/kg/K'),
    partie(solides_pct, 1, '%', mot(tx('solides', 'solids'))),
    partie(brix, 1, '°Brix'),
    particules_mm !== null &&
      particules_mm > 0 &&
      partie(particules_mm, particules_mm < 1 ? 2 : 0, 'mm', mot(tx('particules', 'particles'))),
    partie(temperature_c, 0, '°C'),
    nomPhase(phase),
  ]
    .filter(Boolean)
    .join(' · ')
}

/** A name of the table goes through `traduireNom`; one that the user typed stays as it is. */
export function nomEtatProduit({ produit, nom }: EtatProduit, traduireNom = (texte: string) => texte): string {
  if (!nom) return traduire(tx('produit non précisé', 'unspecified product'))
  return fluidesProcede.get(produit ?? '')?.nom === nom ? traduireNom(nom) : nom
}

export const nomProduitContexte = ({ produit, nom }: ContexteProcede): string =>
  nom || traduire(fluidesProcede.get(produit ?? '')?.nom ?? tx('Personnalisé', 'Custom'))
