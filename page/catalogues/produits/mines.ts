import { type Secteur, tx } from '#commun/index.ts'
import { fluide, solide } from '../saisie.ts'

const secteurs: Secteur[] = ['minier']

/** Ores, what is made of them, and the reagents. Densities of minerals and salts are those of the pure matter. */
export const mines = {
  // Blasted copper ore, 300 mm at the primary crusher.
  minerai: solide({
    nom: tx('Minerai tout-venant', 'Run-of-mine ore'),
    rho: 2800,
    couleur: '#57534E',
    secteurs,
    particules_mm: 300,
    rho_vrac: 1700,
  }),
  // Feed of a ball mill.
  minerai_fin: solide({
    nom: tx('Minerai concassé', 'Crushed ore'),
    rho: 2800,
    couleur: '#8A7F73',
    secteurs,
    particules_mm: 12,
    rho_vrac: 1650,
    cp: 800,
    lambda: 2.5,
  }),
  // Overflow of the mill's cyclones. Suspended solids: 30 % of 1300 kg/m³.
  pulpe: fluide({
    nom: tx('Pulpe minérale (30 % solides)', 'Mineral slurry (30% solids)'),
    phase: 'boue',
    rho: 1300,
    mu: 0.02,
    pv: 2300,
    couleur: '#78716C',
    secteurs,
    particules_mm: 0.3,
    cp: 3170,
    lambda: 0.85,
    solides_pct: 30,
    pollution: { mes: 390000, metaux: 20 },
  }),
  // Clear liquor of agitated leaching: 6 g/L of copper, 2 of iron and cobalt.
  solution: fluide({
    nom: tx('Solution de lixiviation', 'Leach solution'),
    rho: 1100,
    mu: 0.0015,
    pv: 2300,
    couleur: '#14B8A6',
    secteurs,
    cp: 3900,
    lambda: 0.58,
    pollution: { metaux: 8000 },
  }),
  // 40 g/L of copper, 170 g/L of acid.
  electrolyte: fluide({
    nom: tx('Électrolyte (cuivre, cobalt)', 'Electrolyte (copper, cobalt)'),
    rho: 1250,
    mu: 0.0016,
    pv: 2300,
    couleur: '#2563EB',
    secteurs,
    cp: 3400,
    lambda: 0.55,
    pollution: { metaux: 40000 },
  }),
  // Chalcopyrite concentrate with 9 % of moisture.
  concentre: solide({
    nom: tx('Concentré (gâteau de filtration)', 'Concentrate (filter cake)'),
    rho: 3500,
    couleur: '#3F3F46',
    secteurs,
    particules_mm: 0.1,
    rho_vrac: 2000,
    cp: 900,
    lambda: 1.5,
  }),
  // Thickened flotation tailings. Suspended solids: 1550 kg/m³ at 50 %.
  residus: fluide({
    nom: tx('Résidus (pulpe épaissie)', 'Tailings (thickened slurry)'),
    phase: 'boue',
    rho: 1550,
    mu: 0.3,
    pv: 2300,
    couleur: '#A8A29E',
    secteurs,
    particules_mm: 0.3,
    cp: 2320,
    lambda: 1.2,
    solides_pct: 50,
    pollution: { mes: 775000, metaux: 50 },
  }),
  // Chalcopyrite, liberated by grinding.
  sulfures_cu: solide({
    nom: tx('Sulfures de cuivre', 'Copper sulphides'),
    rho: 4200,
    couleur: '#A16207',
    secteurs,
    particules_mm: 0.1,
    rho_vrac: 2200,
  }),
  // Quartz and silicates, ground.
  gangue: solide({
    nom: tx('Gangue', 'Gangue'),
    rho: 2700,
    couleur: '#D6D3D1',
    secteurs,
    particules_mm: 0.1,
    rho_vrac: 1450,
  }),
  cu_oxyde: solide({
    nom: tx('Cuivre oxydé (malachite)', 'Copper oxide ore (malachite)'),
    rho: 4000,
    couleur: '#059669',
    secteurs,
    particules_mm: 0.1,
    rho_vrac: 2000,
  }),
  co_oxyde: solide({
    nom: tx('Cobalt oxydé (hétérogénite)', 'Cobalt oxide ore (heterogenite)'),
    rho: 4300,
    couleur: '#312E81',
    secteurs,
    particules_mm: 0.1,
    rho_vrac: 2100,
  }),
  cu_dissous: fluide({
    nom: tx('Cuivre dissous (sulfate de cuivre)', 'Dissolved copper (copper sulphate)'),
    rho: 3600,
    mu: 0.001,
    pv: 0,
    couleur: '#0EA5E9',
    secteurs,
  }),
  co_dissous: fluide({
    nom: tx('Cobalt dissous (sulfate de cobalt)', 'Dissolved cobalt (cobalt sulphate)'),
    rho: 3710,
    mu: 0.001,
    pv: 0,
    couleur: '#EC4899',
    secteurs,
  }),
  fer_dissous: fluide({
    nom: tx('Fer dissous (sulfate ferrique)', 'Dissolved iron (ferric sulphate)'),
    rho: 3100,
    mu: 0.001,
    pv: 0,
    couleur: '#EA580C',
    secteurs,
  }),
  acide: fluide({
    nom: tx('Acide libre (acide sulfurique)', 'Free acid (sulphuric acid)'),
    rho: 1830,
    mu: 0.001,
    pv: 0,
    couleur: '#A78BFA',
    secteurs,
  }),
  // Magnesium and sodium sulphate both have 2660 kg/m³.
  sulfates: fluide({
    nom: tx('Sulfates dissous', 'Dissolved sulphates'),
    rho: 2660,
    mu: 0.001,
    pv: 0,
    couleur: '#CBD5E1',
    secteurs,
  }),
  // Strapped bundles of sheets one metre square.
  cathodes_cu: solide({
    nom: tx('Cathodes de cuivre', 'Copper cathodes'),
    rho: 8960,
    couleur: '#C2703D',
    secteurs,
    particules_mm: 1000,
    rho_vrac: 4500,
  }),
  // Filter cake with half its mass of water.
  hydroxyde_co: solide({
    nom: tx('Hydroxyde de cobalt', 'Cobalt hydroxide'),
    rho: 3600,
    couleur: '#DB7093',
    secteurs,
    particules_mm: 0.05,
    rho_vrac: 1100,
  }),
  fer_precipite: solide({
    nom: tx('Fer précipité (hydroxyde ferrique)', 'Precipitated iron (ferric hydroxide)'),
    rho: 3600,
    couleur: '#9A3412',
    secteurs,
    particules_mm: 0.05,
    rho_vrac: 1100,
  }),
  // Cake from neutralisation with lime.
  gypse: solide({
    nom: tx('Gypse', 'Gypsum'),
    rho: 2320,
    couleur: '#E7E5E4',
    secteurs,
    particules_mm: 0.1,
    rho_vrac: 950,
  }),
  // Ground quicklime 0-5 mm. Density of calcium oxide; bulk density as delivered in silo trucks.
  chaux: solide({
    nom: tx('Chaux vive', 'Quicklime'),
    rho: 3340,
    couleur: '#F1F5F9',
    secteurs,
    particules_mm: 5,
    rho_vrac: 1000,
  }),
  // Powder that neutralises acid, 90 % below 0.1 mm.
  calcaire: solide({
    nom: tx('Calcaire broyé', 'Ground limestone'),
    rho: 2710,
    couleur: '#D4CFC4',
    secteurs,
    particules_mm: 0.1,
    rho_vrac: 1200,
  }),
  // Lightly burnt, which makes it reactive and porous.
  magnesie: solide({
    nom: tx('Magnésie (oxyde de magnésium)', 'Magnesia (magnesium oxide)'),
    rho: 3580,
    couleur: '#FAF5EF',
    secteurs,
    particules_mm: 0.1,
    rho_vrac: 700,
  }),
  metabisulfite: solide({
    nom: tx('Métabisulfite de sodium', 'Sodium metabisulphite'),
    rho: 1480,
    couleur: '#FEFCE8',
    secteurs,
    particules_mm: 0.5,
    rho_vrac: 1100,
  }),
  acide_sulfurique: fluide({
    nom: tx('Acide sulfurique (98 %)', 'Sulphuric acid (98 %)'),
    rho: 1830,
    mu: 0.025,
    pv: 0,
    couleur: '#FACC15',
    secteurs,
  }),
  // 20 % of hydrated lime; the grits are what slaking leaves.
  lait_chaux: fluide({
    nom: tx('Lait de chaux (20 %)', 'Milk of lime (20%)'),
    phase: 'boue',
    rho: 1120,
    mu: 0.05,
    pv: 2300,
    couleur: '#E2E8F0',
    secteurs,
    particules_mm: 0.2,
  }),
  // 20 % of oxide in water, made up for the precipitation of cobalt.
  pulpe_mgo: fluide({
    nom: tx('Pulpe de magnésie (20 %)', 'Magnesia slurry (20%)'),
    phase: 'boue',
    rho: 1170,
    mu: 0.05,
    pv: 2300,
    couleur: '#EDE4D8',
    secteurs,
    particules_mm: 0.1,
  }),
  // Heap leaching: 3 g/L of copper at pH 1.8.
  pls: fluide({
    nom: tx('Solution riche (PLS)', 'Pregnant leach solution (PLS)'),
    rho: 1050,
    mu: 0.0012,
    pv: 2300,
    couleur: '#0D9488',
    secteurs,
  }),
  // The same solution after extraction, richer in acid.
  raffinat: fluide({
    nom: tx('Raffinat', 'Raffinate'),
    rho: 1045,
    mu: 0.0012,
    pv: 2300,
    couleur: '#16A34A',
    secteurs,
  }),
  // 20 % of oxime extractant in a kerosene that flashes at 80 °C.
  organique: fluide({
    nom: tx('Solvant organique (extractant)', 'Organic solvent (extractant)'),
    rho: 820,
    mu: 0.003,
    pv: 50,
    couleur: '#B45309',
    secteurs,
  }),
}
