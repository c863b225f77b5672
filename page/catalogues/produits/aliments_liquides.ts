import { type Secteur, tx } from '#commun/index.ts'
import { fluide } from '../saisie.ts'

const secteurs: Secteur[] = ['agroalimentaire']

/**
 * Food that is pumped. Oxygen demand, g O2 per g: sugars 1.1, fat 2.9, protein 1.4, alcohol 2.1.
 * Unless said otherwise the figures are those at 20 °C.
 */
export const alimentsLiquides = {
  // Whole milk: 36 g/L of fat, 33 of protein, 48 of lactose.
  lait: fluide({
    nom: tx('Lait', 'Milk'),
    rho: 1030,
    mu: 0.002,
    pv: 2300,
    couleur: '#F8FAFC',
    secteurs,
    cp: 3900,
    lambda: 0.55,
    gel_c: -0.55,
    pollution: { dco: 205000, dbo5: 120000 },
  }),
  // 11 °Brix. Oxygen demand: 115 g/L of sugars, two thirds of it within 5 days.
  jus: fluide({
    nom: tx('Jus de fruit', 'Fruit juice'),
    rho: 1050,
    mu: 0.002,
    pv: 2300,
    couleur: '#FB923C',
    secteurs,
    cp: 3800,
    lambda: 0.55,
    gel_c: -1.2,
    pollution: { dco: 130000, dbo5: 85000 },
  }),
  // Lager with 5 % of alcohol by volume and 40 g/L of extract, without its gas.
  biere: fluide({
    nom: tx('Bière', 'Beer'),
    rho: 1010,
    mu: 0.0016,
    pv: 2700,
    couleur: '#F59E0B',
    secteurs,
    gel_c: -2.3,
    pollution: { dco: 125000, dbo5: 80000 },
  }),
  // 30 % of fat, at 10 °C.
  creme: fluide({
    nom: tx('Crème', 'Cream'),
    rho: 1000,
    mu: 0.01,
    pv: 1200,
    couleur: '#FEF9E7',
    secteurs,
    cp: 3350,
    lambda: 0.4,
    pollution: { dco: 940000, dbo5: 450000 },
  }),
  // 54 °Brix, from a cool store at 10 °C.
  sirop: fluide({
    nom: tx('Sirop, solution sucrée', 'Syrup, sugar solution'),
    rho: 1250,
    mu: 0.05,
    pv: 1100,
    couleur: '#FBBF24',
    secteurs,
    cp: 3000,
    lambda: 0.4,
    pollution: { dco: 750000, dbo5: 500000 },
  }),
  // Refined palm olein, groundnut or sunflower oil. It hardly evaporates.
  huile: fluide({
    nom: tx('Huile végétale', 'Vegetable oil'),
    rho: 915,
    mu: 0.06,
    pv: 1,
    couleur: '#EAB308',
    secteurs,
    cp: 1900,
    lambda: 0.17,
    pollution: { dco: 2630000, dbo5: 1300000 },
  }),
  // 20 % of salt.
  saumure: fluide({
    nom: tx('Saumure', 'Brine'),
    rho: 1150,
    mu: 0.0015,
    pv: 2100,
    couleur: '#BAE6FD',
    secteurs,
    cp: 3500,
    lambda: 0.55,
    gel_c: -16.5,
  }),
  // Sieved tomato or mango pulp; the skins and fibres that pass the sieve.
  puree: fluide({
    nom: tx('Purée, coulis', 'Fruit purée, coulis'),
    rho: 1080,
    K: 7.32,
    n: 0.45,
    pv: 2300,
    couleur: '#F97316',
    secteurs,
    particules_mm: 3,
    cp: 3700,
    lambda: 0.5,
  }),
  // Stirred whole-milk yoghurt at 5 to 10 °C; power law fitted between 10 and 300 1/s.
  yaourt: fluide({
    nom: tx('Yaourt', 'Yoghurt'),
    rho: 1040,
    K: 3.65,
    n: 0.42,
    pv: 2300,
    couleur: '#FEF3C7',
    secteurs,
    pollution: { dco: 220000, dbo5: 130000 },
  }),
  // 18 % of water.
  miel: fluide({
    nom: tx('Miel', 'Honey'),
    rho: 1420,
    mu: 10,
    pv: 1000,
    couleur: '#D97706',
    secteurs,
  }),
  // Cane molasses of 80 °Brix at 30 °C, water activity 0.72.
  melasse: fluide({
    nom: tx('Mélasse', 'Molasses'),
    rho: 1400,
    mu: 5,
    pv: 3000,
    couleur: '#451A03',
    secteurs,
  }),
  // Dark chocolate kept melted at 45 °C: Casson yield stress 10 Pa, plastic viscosity 2 Pa·s, refined to 25 µm.
  chocolat: fluide({
    nom: tx('Chocolat fondu', 'Melted chocolate'),
    rho: 1270,
    mu: 3,
    pv: 1,
    couleur: '#5C2E12',
    secteurs,
    particules_mm: 0.03,
  }),
  // Batter, processed cheese, fruit paste.
  pate: fluide({
    nom: tx('Pâte, produit visqueux', 'Paste, viscous product'),
    rho: 1100,
    mu: 5,
    pv: 2300,
    couleur: '#E7C58F',
    secteurs,
    cp: 2800,
    lambda: 0.45,
  }),
  // Cropped from the cone of a fermenter. Suspended solids: 14 g of the 15 are cells.
  levure: fluide({
    nom: tx('Levure (crème de levure)', 'Yeast (yeast slurry)'),
    rho: 1080,
    mu: 0.02,
    pv: 2300,
    couleur: '#FEF9C3',
    secteurs,
    gel_c: -1.5,
    solides_pct: 15,
    pollution: { dco: 200000, dbo5: 120000, mes: 150000 },
  }),
  // Liquid preparation in glycerol and salt.
  enzymes: fluide({
    nom: tx('Enzymes (α-amylase)', 'Enzymes (α-amylase)'),
    rho: 1200,
    mu: 0.01,
    pv: 2000,
    couleur: '#B7791F',
    secteurs,
  }),
  // 80 % solution as delivered, which corrects the pH of the mash.
  acide_lactique: fluide({
    nom: tx('Acide lactique (80 %)', 'Lactic acid (80%)'),
    rho: 1190,
    mu: 0.024,
    pv: 1300,
    couleur: '#FDE68A',
    secteurs,
  }),
  // Cattle blood with anticoagulant, 80 % of water; nearly all of its solids are protein.
  sang: fluide({
    nom: tx('Sang', 'Blood'),
    rho: 1055,
    mu: 0.005,
    pv: 2300,
    couleur: '#991B1B',
    secteurs,
    gel_c: -0.6,
    solides_pct: 20,
    pollution: { dco: 300000, dbo5: 180000 },
  }),
  // Density of sucrose crystals.
  sucres: fluide({
    nom: tx('Sucres dissous', 'Dissolved sugars'),
    rho: 1590,
    mu: 0.001,
    pv: 0,
    couleur: '#FCD34D',
    secteurs,
  }),
  // Wet draff from the lauter tun.
  dreches: fluide({
    nom: tx('Drêches', 'Spent grain'),
    phase: 'boue',
    rho: 1050,
    mu: 0.3,
    pv: 2300,
    couleur: '#92400E',
    secteurs,
    particules_mm: 2,
    solides_pct: 22,
  }),
  // Hot trub from the whirlpool: coagulated protein and hop debris in wort of 12 °Plato.
  trub: fluide({
    nom: tx('Trub (cassure du moût)', 'Trub (wort sediment)'),
    phase: 'boue',
    rho: 1060,
    mu: 0.05,
    pv: 2300,
    couleur: '#A3702E',
    secteurs,
    particules_mm: 0.5,
    solides_pct: 18,
    pollution: { dco: 200000, dbo5: 110000, mes: 70000 },
  }),
  // Spent kieselguhr, flushed from the filter and settled: 25 % of a powder of 2300 kg/m³ in water.
  terre_usee: fluide({
    nom: tx('Terre de filtration usée', 'Spent filter earth'),
    phase: 'boue',
    rho: 1160,
    mu: 0.1,
    pv: 2300,
    couleur: '#C8B08A',
    secteurs,
    particules_mm: 0.1,
    solides_pct: 25,
  }),
}
