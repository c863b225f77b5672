import { type Secteur, tx } from '#commun/index.ts'
import { solide } from '../saisie.ts'

const secteurs: Secteur[] = ['agroalimentaire']

/** Food that is conveyed, and what the breweries add to it. Bulk densities as poured, not shaken down. */
export const alimentsSolides = {
  // Apples, oranges, tomatoes: a crate of 40 L holds 24 kg.
  fruits: solide({
    nom: tx('Fruits et légumes entiers', 'Whole fruits and vegetables'),
    rho: 1000,
    couleur: '#65A30D',
    secteurs,
    particules_mm: 80,
    rho_vrac: 600,
  }),
  // Wheat, 75 kg to the hectolitre.
  grains: solide({
    nom: tx('Grains, céréales', 'Grains, cereals'),
    rho: 1300,
    couleur: '#D97706',
    secteurs,
    particules_mm: 5,
    rho_vrac: 750,
  }),
  // Potatoes and cassava roots; the roots give the length.
  tubercules: solide({
    nom: tx('Tubercules (manioc, pomme de terre)', 'Tubers (cassava, potato)'),
    rho: 1090,
    couleur: '#B08968',
    secteurs,
    particules_mm: 250,
    rho_vrac: 630,
  }),
  farine: solide({
    nom: tx('Farine, poudre', 'Flour, powder'),
    rho: 1450,
    couleur: '#F5F5F4',
    secteurs,
    particules_mm: 0.2,
    rho_vrac: 550,
  }),
  // Barley malt, 55 kg to the hectolitre: lighter than barley, since malting leaves pores.
  malt_grains: solide({
    nom: tx('Malt en grains', 'Whole malt'),
    rho: 1200,
    couleur: '#C98A2B',
    secteurs,
    particules_mm: 5,
    rho_vrac: 550,
  }),
  // Shelled maize at 13 % of moisture.
  mais_grains: solide({
    nom: tx('Maïs en grains', 'Whole maize'),
    rho: 1290,
    couleur: '#FACC15',
    secteurs,
    particules_mm: 10,
    rho_vrac: 720,
  }),
  // What cleaning and milling take out: bran, husks, broken grains, dust.
  issues: solide({
    nom: tx('Issues (son, enveloppes, poussières)', 'Milling offal (bran, husks, dust)'),
    rho: 1350,
    couleur: '#C2A27A',
    secteurs,
    particules_mm: 3,
    rho_vrac: 260,
  }),
  // Grist of a four-roller mill, its husks still whole.
  malt_broye: solide({
    nom: tx('Malt broyé', 'Malt grist'),
    rho: 1200,
    couleur: '#DDB877',
    secteurs,
    particules_mm: 2,
    rho_vrac: 400,
  }),
  mais_gritz: solide({
    nom: tx('Gritz de maïs', 'Maize grits'),
    rho: 1400,
    couleur: '#FDE047',
    secteurs,
    particules_mm: 1.5,
    rho_vrac: 700,
  }),
  // Dihydrate for brewing water.
  sulfate_calcium: solide({
    nom: tx('Sulfate de calcium', 'Calcium sulphate'),
    rho: 2320,
    couleur: '#E5E7EB',
    secteurs,
    particules_mm: 0.1,
    rho_vrac: 850,
  }),
  // Dihydrate flakes of 77 %.
  chlorure_calcium: solide({
    nom: tx('Chlorure de calcium', 'Calcium chloride'),
    rho: 1850,
    couleur: '#DBEAFE',
    secteurs,
    particules_mm: 5,
    rho_vrac: 850,
  }),
  // Pellets of 6 mm, up to 15 mm long.
  houblon: solide({
    nom: tx('Houblon en granulés', 'Hop pellets'),
    rho: 1100,
    couleur: '#4D7C0F',
    secteurs,
    particules_mm: 15,
    rho_vrac: 500,
  }),
  // Cattle in the lairage: 500 kg on 1.4 m² and 1.5 m high.
  animaux_vifs: solide({
    nom: tx('Animaux vifs (bovins, porcs)', 'Live animals (cattle, pigs)'),
    rho: 1000,
    couleur: '#A8744F',
    secteurs,
    particules_mm: 2000,
    rho_vrac: 240,
  }),
  // Broilers of 2 kg in crates: 160 cm² for each kilogram, 25 cm high.
  volailles: solide({
    nom: tx('Volailles vives', 'Live poultry'),
    rho: 950,
    couleur: '#F1E3C6',
    secteurs,
    particules_mm: 350,
    rho_vrac: 250,
  }),
  carcasses: solide({
    nom: tx('Carcasses', 'Carcases'),
    rho: 1050,
    couleur: '#DC2626',
    secteurs,
    particules_mm: 800,
    rho_vrac: 400,
    gel_c: -1.7,
  }),
  // Boned cuts in crates.
  viande: solide({
    nom: tx('Viande en morceaux', 'Meat cuts'),
    rho: 1060,
    couleur: '#B91C1C',
    secteurs,
    particules_mm: 200,
    rho_vrac: 700,
    gel_c: -1.7,
  }),
  // Minced meat and fat with 2 % of salt: 60 % of water, and it freezes later than meat.
  melee: solide({
    nom: tx('Mêlée (chair à saucisse)', 'Sausage mix'),
    rho: 1050,
    couleur: '#F87171',
    secteurs,
    particules_mm: 6,
    rho_vrac: 950,
    gel_c: -3,
    solides_pct: 40,
  }),
  // Whole sardine and mackerel.
  poisson: solide({
    nom: tx('Poisson entier', 'Whole fish'),
    rho: 1050,
    couleur: '#7C93A8',
    secteurs,
    particules_mm: 300,
    rho_vrac: 850,
    gel_c: -2.2,
  }),
  // Offal, heads, feet, trimmings.
  sous_produits: solide({
    nom: tx('Sous-produits animaux', 'Animal by-products'),
    rho: 1050,
    couleur: '#8B4B52',
    secteurs,
    particules_mm: 200,
    rho_vrac: 750,
  }),
}
