import { type Secteur, tx } from '#commun/index.ts'
import { fluide, solide } from '../saisie.ts'

const secteurs: Secteur[] = ['energie']

/** What boilers and digesters take in and give back. */
export const energie = {
  // Water at 80 °C, steam tables: saturation pressure 0.474 bar.
  eau_alimentaire: fluide({
    nom: tx('Eau alimentaire de chaudière (80 °C)', 'Boiler feedwater (80 °C)'),
    rho: 972,
    mu: 0.00035,
    pv: 47400,
    couleur: '#93C5FD',
    secteurs,
    cp: 4195,
    lambda: 0.67,
  }),
  // Loose, as it leaves the last mill.
  bagasse: solide({
    nom: tx("Bagasse (50 % d'humidité)", 'Bagasse (50% moisture)'),
    rho: 1000,
    couleur: '#D9F99D',
    secteurs,
    particules_mm: 20,
    rho_vrac: 140,
    cp: 2790,
    lambda: 0.1,
  }),
  // Wood chips up to 45 mm at 30 % moisture: 250 kg per loose cubic metre.
  bois: solide({
    nom: tx("Bois en plaquettes (30 % d'humidité)", 'Wood chips (30% moisture)'),
    rho: 650,
    couleur: '#A16207',
    secteurs,
    particules_mm: 45,
    rho_vrac: 250,
    cp: 2240,
    lambda: 0.15,
  }),
  // Liquid manure with chopped crop waste.
  substrat: fluide({
    nom: tx('Effluent organique à méthaniser', 'Organic effluent for anaerobic digestion'),
    phase: 'boue',
    rho: 1020,
    mu: 0.05,
    pv: 2300,
    couleur: '#65A30D',
    secteurs,
    particules_mm: 5,
    cp: 4100,
    lambda: 0.55,
    solides_pct: 10,
    pollution: { dco: 60000, dbo5: 25000, mes: 60000 },
  }),
  // The same after 30 days: two thirds of the oxygen demand have become gas.
  digestat: fluide({
    nom: tx('Digestat', 'Digestate'),
    phase: 'boue',
    rho: 1010,
    mu: 0.02,
    pv: 2300,
    couleur: '#3F6212',
    secteurs,
    particules_mm: 2,
    cp: 4120,
    lambda: 0.55,
    solides_pct: 6,
    pollution: { dco: 22000, dbo5: 6000, mes: 40000 },
  }),
}
