import { type Secteur, tx } from '#commun/index.ts'
import { fluide, solide } from '../saisie.ts'

const secteurs: Secteur[] = ['petrole']
const combustible: Secteur[] = ['petrole', 'energie']

/** Crude oil and what a refinery makes of it, at 20 °C. Oxygen demand: 3.2 to 3.4 g O2 per g, less in heavy cuts. */
export const petrole = {
  brut_leger: fluide({
    nom: tx('Pétrole brut léger', 'Light crude oil'),
    rho: 830,
    mu: 0.005,
    pv: 35000,
    couleur: '#422006',
    secteurs,
    cp: 2000,
    lambda: 0.13,
    pollution: { dco: 2800000, hydrocarbures: 830000 },
  }),
  // 19 °API, its light ends largely gone.
  brut_lourd: fluide({
    nom: tx('Pétrole brut lourd', 'Heavy crude oil'),
    rho: 940,
    mu: 0.3,
    pv: 5000,
    couleur: '#27150A',
    secteurs,
    cp: 1850,
    lambda: 0.12,
    pollution: { dco: 3080000, hydrocarbures: 940000 },
  }),
  // Reid vapour pressure 60 kPa, which is 34 kPa at 20 °C.
  essence: fluide({
    nom: tx('Essence', 'Gasoline'),
    rho: 740,
    mu: 0.0006,
    pv: 34000,
    couleur: '#FDE047',
    secteurs,
    cp: 2200,
    lambda: 0.12,
    pollution: { dco: 2520000, hydrocarbures: 740000 },
  }),
  // Road diesel. Oxygen demand: 3.4 g O2 per g of hydrocarbon.
  gazole: fluide({
    nom: tx('Gazole', 'Diesel'),
    rho: 840,
    mu: 0.004,
    pv: 50,
    couleur: '#CA8A04',
    secteurs: combustible,
    cp: 1950,
    lambda: 0.13,
    pollution: { dco: 2850000, hydrocarbures: 840000 },
  }),
  kerosene: fluide({
    nom: tx('Kérosène (Jet A-1)', 'Kerosene (Jet A-1)'),
    rho: 800,
    mu: 0.0015,
    pv: 500,
    couleur: '#E9D8A6',
    secteurs,
    cp: 2010,
    lambda: 0.12,
    pollution: { dco: 2720000, hydrocarbures: 800000 },
  }),
  // 380 mm²/s at 50 °C, the temperature at which it is pumped.
  fioul_lourd: fluide({
    nom: tx('Fioul lourd', 'Heavy fuel oil'),
    rho: 980,
    mu: 0.4,
    pv: 100,
    couleur: '#292524',
    secteurs: combustible,
    cp: 1800,
    lambda: 0.12,
    pollution: { dco: 3140000, hydrocarbures: 980000 },
  }),
  // Road bitumen 50/70, pumped at 150 °C: all figures at that temperature.
  bitume: fluide({
    nom: tx('Bitume chaud (150 °C)', 'Hot bitumen (150 °C)'),
    rho: 1000,
    mu: 0.3,
    pv: 10,
    couleur: '#1C1917',
    secteurs,
    cp: 2000,
    lambda: 0.16,
  }),
  // Propane and butane under their own pressure.
  gpl: fluide({
    nom: tx('GPL liquide', 'Liquid LPG'),
    rho: 540,
    mu: 0.00015,
    pv: 700000,
    couleur: '#E0F2FE',
    secteurs,
    cp: 2600,
    lambda: 0.1,
  }),
  // Steel; 13.5 kg in the space where a full one weighs 26.
  bouteilles_gpl_vides: solide({
    nom: tx('Bouteilles de gaz vides', 'Empty gas cylinders'),
    phase: 'unites',
    rho: 7850,
    couleur: '#93C5FD',
    secteurs,
    particules_mm: 0,
    rho_vrac: 120,
  }),
  bouteilles_gpl: solide({
    nom: tx('Bouteilles de gaz pleines (12,5 kg)', 'Full gas cylinders (12.5 kg)'),
    phase: 'unites',
    rho: 1200,
    couleur: '#2563EB',
    secteurs,
    particules_mm: 0,
    rho_vrac: 230,
  }),
  // Drains and desalter water before the oil separator.
  eau_huileuse: fluide({
    nom: tx('Eaux huileuses', 'Oily water'),
    rho: 1000,
    mu: 0.0012,
    pv: 2300,
    couleur: '#7C8471',
    secteurs,
    particules_mm: 1,
    cp: 4100,
    lambda: 0.6,
    pollution: { dco: 2000, dbo5: 500, mes: 250, hydrocarbures: 500 },
  }),
}
