import { SECTEURS, tx } from '#commun/index.ts'
import { num, rogner, traduire } from '#page/calculs/noyau/index.ts'
import type { Phase, ProduitSim } from '../types.ts'
import { produits } from './index.ts'

export interface DefautsPompe {
  /** Highest viscosity handled, Pa·s. */
  visc_max_pas: number
  /** Largest solid that passes, mm. */
  solides_mm: number
  auto_amorcante: boolean
  rendement_pct: number
  /** Suction head that the pump asks for, m. */
  npshr_m: number
  /** Share of the theoretical flow that runs back inside a positive-displacement pump. */
  glissement?: number
}

export interface TypePompe {
  id: string
  /** Positive displacement. */
  volumetrique: boolean
  defauts: DefautsPompe
}

export interface TypeConvoyeur {
  id: string
  defauts: { capacite_kgh: number; vitesse_ms: number; largeur_m: number; puissance_kw: number }
}

function pompe(
  id: string,
  visc_max_pas: number,
  solides_mm: number,
  auto_amorcante: boolean,
  rendement_pct: number,
  npshr_m: number,
  glissement?: number,
): TypePompe {
  const defauts = { visc_max_pas, solides_mm, auto_amorcante, rendement_pct, npshr_m }
  return glissement === undefined
    ? { id, volumetrique: false, defauts }
    : { id, volumetrique: true, defauts: { ...defauts, glissement } }
}

const convoyeur = (
  id: string,
  capacite_kgh: number,
  vitesse_ms: number,
  largeur_m: number,
  puissance_kw: number,
): TypeConvoyeur => ({ id, defauts: { capacite_kgh, vitesse_ms, largeur_m, puissance_kw } })

/** What a simulated line can carry, and the settings that a new pump or conveyor starts with. */
export const catalogueProduitsSim = {
  produits: new Map(Object.entries(produits)) as ReadonlyMap<string, ProduitSim>,
  pompes: [
    pompe('centrifuge', 0.3, 3, false, 72, 3),
    pompe('multicellulaire', 0.1, 0.5, false, 70, 2.5),
    pompe('auto_amorcante', 0.2, 5, true, 55, 3),
    pompe('vortex', 0.4, 50, false, 50, 3.5),
    pompe('boues', 0.5, 60, false, 60, 4),
    pompe('immergee', 0.2, 10, true, 65, 0),
    pompe('lobes', 150, 25, true, 60, 2, 0.3),
    pompe('engrenages', 80, 0.1, true, 65, 1.5, 0.25),
    pompe('vis_excentree', 500, 30, true, 55, 1.5, 0.15),
    pompe('peristaltique', 30, 15, true, 40, 1, 0),
    pompe('membrane', 15, 8, true, 35, 1, 0.03),
    pompe('piston', 20, 1, true, 80, 3, 0.03),
    pompe('doseuse', 5, 0.5, true, 40, 1, 0.02),
  ] as readonly TypePompe[],
  convoyeurs: [
    convoyeur('bande', 10000, 1.2, 0.6, 3),
    convoyeur('vis', 3000, 0.3, 0.3, 4),
    convoyeur('godets', 15000, 1.5, 0.4, 7.5),
    convoyeur('pneumatique', 2000, 15, 0.1, 15),
    convoyeur('vibrant', 5000, 0.25, 0.5, 1.5),
    convoyeur('rouleaux', 8000, 0.4, 0.8, 1.5),
    convoyeur('raclettes', 20000, 0.5, 0.6, 11),
    convoyeur('goulotte', 30000, 2, 0.5, 0),
    convoyeur('chariot', 6000, 2.5, 1.5, 0),
    convoyeur('manuel', 2000, 0.5, 1, 0),
  ] as readonly TypeConvoyeur[],
  /** A product of the user's own is offered in all of them. */
  secteurs: SECTEURS,
}

/** A product of the user's own. */
export interface ProduitPerso extends ProduitSim {
  cp: number
  perso: true
}

const PHASES: readonly Phase[] = ['liquide', 'boue', 'solide', 'unites']
const VIOLET = '#A855F7'

/** Checks a product that the user typed or that a file holds, and completes what it leaves open. */
export function verifierProduitPerso(
  candidat: Readonly<Record<string, unknown>>,
): { ok: true; produit: ProduitPerso; erreur: null } | { ok: false; erreur: string } {
  const nombre = (champ: string, defaut: number): number => {
    const lu = candidat[champ] === '' ? Number.NaN : num(candidat[champ])
    return Number.isFinite(lu) ? lu : defaut
  }
  const refus = (message: string) => ({ ok: false as const, erreur: traduire(message) })
  const nom = rogner(String(candidat.nom ?? ''))
  if (nom === '') return refus(tx('Donnez un nom au produit.', 'Give the product a name.'))
  const phase = PHASES.find((connue) => connue === (candidat.phase ?? 'liquide'))
  if (!phase) return refus(tx('État du produit inconnu.', 'Unknown state of the product.'))
  const rho = nombre('rho', 0)
  if (rho < 1 || rho > 25000)
    return refus(
      tx(
        'La masse volumique doit être comprise entre 1 et 25 000 kg/m³.',
        'The density must be between 1 and 25,000 kg/m³.',
      ),
    )
  const mu = nombre('mu', 0.001)
  if (mu <= 0 || mu > 10000)
    return refus(
      tx(
        'La viscosité doit être positive (au plus 10 000 Pa·s).',
        'The viscosity must be positive (10,000 Pa·s at most).',
      ),
    )
  const couleur = String(candidat.couleur ?? '')
  const vrac = nombre('rho_vrac', Number.NaN)
  const n = nombre('n', 1)
  const cp = nombre('cp', 3900)
  const produit: ProduitPerso = {
    nom,
    phase,
    rho,
    mu,
    pv: Math.max(0, nombre('pv', 2300)),
    couleur: /^#[0-9a-f]{6}$/i.test(couleur) ? couleur : VIOLET,
    secteurs: [...catalogueProduitsSim.secteurs],
    particules_mm: Math.max(0, nombre('particules_mm', 0)),
    rho_vrac: Number.isNaN(vrac) ? null : vrac,
    n: n > 0 && n <= 2 ? n : 1,
    K: Math.max(0, nombre('K', 0)),
    cp: cp >= 100 && cp <= 10000 ? cp : 3900,
    perso: true,
  }
  return { ok: true, produit, erreur: null }
}
