import { SECTEURS, tx } from '#commun/index.ts'
import { fluide, solide } from '../saisie.ts'

const secteurs = [...SECTEURS]

/** What every plant has: its waters, its sludge and its packs. */
export const eaux = {
  // Steam tables at 20 °C.
  eau: fluide({
    nom: tx('Eau', 'Water'),
    rho: 998,
    mu: 0.001,
    pv: 2340,
    couleur: '#38BDF8',
    secteurs,
    cp: 4185,
    lambda: 0.6,
  }),
  // Steam tables at 85 °C: saturation pressure 0.578 bar.
  eau_chaude: fluide({
    nom: tx('Eau chaude (85 °C)', 'Hot water (85 °C)'),
    rho: 968,
    mu: 0.00033,
    pv: 57800,
    couleur: '#7DD3FC',
    secteurs,
  }),
  // River water behind a fine screen, or borehole water: what is left of the sand.
  eau_brute: fluide({
    nom: tx('Eau brute', 'Raw water'),
    rho: 999,
    mu: 0.001,
    pv: 2340,
    couleur: '#67C5B8',
    secteurs,
    particules_mm: 0.5,
  }),
  // Mixed effluent of a food plant, before its own treatment.
  eau_usee: fluide({
    nom: tx('Eaux usées', 'Wastewater'),
    rho: 1000,
    mu: 0.0011,
    pv: 2300,
    couleur: '#A3A380',
    secteurs,
    particules_mm: 10,
    pollution: { dco: 3000, dbo5: 1800, mes: 500 },
  }),
  // A plant that runs well. Directive 91/271/EEC allows 125, 25 and 35 mg/L.
  eau_epuree: fluide({
    nom: tx('Eaux épurées', 'Treated water'),
    rho: 998,
    mu: 0.001,
    pv: 2340,
    couleur: '#99F6E4',
    secteurs,
    pollution: { dco: 80, dbo5: 15, mes: 20 },
  }),
  // Thickened excess sludge. Suspended solids: 3 % of 1030 kg/m³.
  boues: fluide({
    nom: tx("Boues d'épuration", 'Sewage sludge'),
    phase: 'boue',
    rho: 1030,
    mu: 0.2,
    pv: 2300,
    couleur: '#6B6B4F',
    secteurs,
    particules_mm: 5,
    solides_pct: 3,
    pollution: { dco: 40000, dbo5: 15000, mes: 30000 },
  }),
  // Cartons on pallets, with the air between them.
  emballes: solide({
    nom: tx('Produit conditionné (unités)', 'Packaged product (units)'),
    phase: 'unites',
    rho: 1000,
    couleur: '#0EA5E9',
    secteurs,
    particules_mm: 0,
    rho_vrac: 400,
  }),
}
