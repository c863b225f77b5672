import { type NoeudSource, nombreOuDefaut as num } from '#sim/schema/index.ts'
import { tirageNormal } from './alea.ts'
import type { Composition, EtatNoeud, ProprietesProduit } from './etat/index.ts'
import { controlerEauBrute, lireQualite } from './operations/index.ts'
import { compDePourcents, produit } from './produits.ts'
import type { Simulation } from './simulation.ts'

/** What a source delivers follows its settings; a new record only when something changed. */
export function reglerSource(sim: Simulation, source: NoeudSource, etat: EtatNoeud, dt: number): void {
  const { props: reglages } = source
  const base = produit(sim, etat.props.id)
  const { n, K, mu } = rheologie(reglages) ?? base
  const avant = etat.props
  const voulu = {
    T: num(reglages.T_entree_c, 20),
    qualite: reglages.qualite ? (lireQualite(reglages.qualite) ?? undefined) : undefined,
    comp: reglages.composition
      ? (compDePourcents(reglages.composition, reglages.produit || 'eau') ?? base.comp)
      : base.comp,
    n,
    K,
    mu,
    rho: densite(sim, reglages, etat, base.rho, dt),
  }
  if (memes(avant.comp, voulu.comp)) voulu.comp = avant.comp
  if (memes(avant.qualite, voulu.qualite)) voulu.qualite = avant.qualite as typeof voulu.qualite
  if (
    avant.T !== voulu.T ||
    avant.rho !== voulu.rho ||
    avant.mu !== voulu.mu ||
    avant.n !== voulu.n ||
    avant.K !== voulu.K ||
    avant.comp !== voulu.comp ||
    avant.qualite !== voulu.qualite
  )
    etat.props = etat.props_out = { ...avant, ...voulu } satisfies ProprietesProduit
  controlerEauBrute(sim, source, etat)
}

/** The power law that the user gave, with its apparent viscosity at 100 s⁻¹; null for that of the product. */
export function rheologie({ rheo_n, rheo_K }: NoeudSource['props']): Pick<ProprietesProduit, 'n' | 'K' | 'mu'> | null {
  const n = num(rheo_n, 0)
  const K = num(rheo_K, 0)
  return n > 0 && K > 0 ? { n, K, mu: K * 100 ** (n - 1) } : null
}

/** Raw materials vary: a slow wave and a noise around the density of the product, kg/m³. */
function densite(sim: Simulation, reglages: NoeudSource['props'], etat: EtatNoeud, base: number, dt: number): number {
  const a = num(reglages.var_densite_pct, 0) / 100
  if (a <= 0) return base
  const oubli = Math.exp(-dt / 60)
  const bruit = (etat.bruit_rho ?? 0) * oubli + 0.25 * a * Math.sqrt(1 - oubli ** 2) * tirageNormal(sim.rand)
  const periode = Math.max(num(reglages.periode_densite_min, 30), 0.5) * 60
  etat.bruit_rho = bruit
  etat.rho_base = base
  return Math.max(base * (1 + a * Math.sin((2 * Math.PI * sim.t) / periode) + bruit), 1)
}

function memes(a: Readonly<Composition> | undefined, b: Readonly<Composition> | undefined): boolean {
  if (a === b || !a || !b) return a === b
  const cles = Object.keys(a)
  return cles.length === Object.keys(b).length && cles.every((cle) => a[cle] === b[cle])
}

/** Books what left the source in this step; it is negative when more came back. */
export function compterSource(sim: Simulation, etat: EtatNoeud): void {
  const sorti = etat.sortie_pas
  etat.sortie_pas = 0
  if (etat.restant !== null) etat.restant = Math.max(0, etat.restant - sorti)
  sim.kpi.introduit += sorti
  etat.sorti_cumul += sorti
}
