/** Reference fluids: what a line carries until the user says it more exactly. */
import { type Secteur, tx } from '#commun/index.ts'
import { traduire } from '#page/calculs/noyau/index.ts'

/**
 * Viscosity is kept in Pa·s, while users enter and read mPa·s: `changerProprietes` divides by 1000
 * and the texts multiply by 1000. A null `mu` also carries meaning, since `etatDeFluide` takes
 * such a fluid for a solid when no simulated product gives the phase.
 */
export interface ProprietesFluide {
  /** Specific heat, J/(kg·K). */
  cp: number
  /** kg/m³ */
  rho: number
  /** Dynamic viscosity, Pa·s; null for a divided solid. */
  mu: number | null
  /** Thermal conductivity, W/(m·K). */
  lambda: number
}

export interface FluideProcede extends ProprietesFluide {
  /**
   * The untranslated text of the table. `nomEtatProduit` compares a state's name with it to tell a
   * table name from a typed one, so a state must carry it unchanged to be translated on display.
   */
  nom: string
  /**
   * A fluid may belong to several sectors, as `gazole` does with two, and is then offered in each.
   */
  secteurs: readonly Secteur[]
}

/**
 * The four numbers are told apart by position only: specific heat, density, viscosity,
 * conductivity. Swapping two of them still passes the type check, except that null is accepted for
 * viscosity alone. Sectors follow as separate arguments; with none given, the fluid would be
 * missing from every sector's list.
 */
const fluide = (
  nom: string,
  [cp, rho, mu, lambda]: [cp: number, rho: number, mu: number | null, lambda: number],
  ...secteurs: Secteur[]
): FluideProcede => ({ nom, cp, rho, mu, lambda, secteurs })

/** In the order in which they are offered. */
export const fluidesProcede: ReadonlyMap<string, FluideProcede> = new Map([
  ['eau', fluide(tx('Eau', 'Water'), [4185, 998, 0.001, 0.6], 'agroalimentaire', 'minier', 'petrole', 'energie')],

  ['lait', fluide(tx('Lait', 'Milk'), [3900, 1030, 0.002, 0.55], 'agroalimentaire')],
  ['jus', fluide(tx('Jus de fruit (clair)', 'Fruit juice (clear)'), [3800, 1050, 0.002, 0.55], 'agroalimentaire')],
  ['puree', fluide(tx('Purée / coulis', 'Purée / coulis'), [3700, 1080, 0.5, 0.5], 'agroalimentaire')],
  ['creme', fluide(tx('Crème', 'Cream'), [3350, 1000, 0.01, 0.4], 'agroalimentaire')],
  [
    'sirop',
    fluide(tx('Sirop / solution sucrée', 'Syrup / sugar solution'), [3000, 1250, 0.05, 0.4], 'agroalimentaire'),
  ],
  ['saumure', fluide(tx('Saumure', 'Brine'), [3500, 1150, 0.0015, 0.55], 'agroalimentaire')],
  ['huile', fluide(tx('Huile végétale', 'Vegetable oil'), [1900, 915, 0.06, 0.17], 'agroalimentaire')],
  ['pate', fluide(tx('Pâte / produit visqueux', 'Paste / viscous product'), [2800, 1100, 5, 0.45], 'agroalimentaire')],
  ['solide', fluide(tx('Solide alimentaire', 'Solid food'), [2000, 1000, null, 0.45], 'agroalimentaire')],

  [
    'pulpe',
    fluide(tx('Pulpe minérale (30 % solides)', 'Mineral slurry (30% solids)'), [3170, 1300, 0.02, 0.85], 'minier'),
  ],
  ['residus', fluide(tx('Résidus (pulpe épaissie)', 'Tailings (thickened slurry)'), [2320, 1550, 0.3, 1.2], 'minier')],
  ['solution', fluide(tx('Solution de lixiviation', 'Leach solution'), [3900, 1100, 0.0015, 0.58], 'minier')],
  [
    'electrolyte',
    fluide(tx('Électrolyte (cuivre, cobalt)', 'Electrolyte (copper, cobalt)'), [3400, 1250, 0.0016, 0.55], 'minier'),
  ],
  ['minerai_fin', fluide(tx('Minerai concassé', 'Crushed ore'), [800, 2800, null, 2.5], 'minier')],
  [
    'concentre',
    fluide(tx('Concentré (gâteau de filtration)', 'Concentrate (filter cake)'), [900, 3500, null, 1.5], 'minier'),
  ],

  ['brut_leger', fluide(tx('Pétrole brut léger', 'Light crude oil'), [2000, 830, 0.005, 0.13], 'petrole')],
  ['brut_lourd', fluide(tx('Pétrole brut lourd', 'Heavy crude oil'), [1850, 940, 0.3, 0.12], 'petrole')],
  ['essence', fluide(tx('Essence', 'Gasoline'), [2200, 740, 0.0006, 0.12], 'petrole')],
  ['kerosene', fluide(tx('Kérosène (Jet A-1)', 'Kerosene (Jet A-1)'), [2010, 800, 0.0015, 0.12], 'petrole')],
  ['gazole', fluide(tx('Gazole', 'Diesel'), [1950, 840, 0.004, 0.13], 'petrole', 'energie')],
  ['fioul_lourd', fluide(tx('Fioul lourd', 'Heavy fuel oil'), [1800, 980, 0.4, 0.12], 'petrole', 'energie')],
  ['bitume', fluide(tx('Bitume chaud (150 °C)', 'Hot bitumen (150 °C)'), [2000, 1000, 0.3, 0.16], 'petrole')],
  ['gpl', fluide(tx('GPL liquide', 'Liquid LPG'), [2600, 540, 0.00015, 0.1], 'petrole')],
  ['eau_huileuse', fluide(tx('Eaux huileuses', 'Oily water'), [4100, 1000, 0.0012, 0.6], 'petrole')],

  [
    'eau_alimentaire',
    fluide(
      tx('Eau alimentaire de chaudière (80 °C)', 'Boiler feedwater (80 °C)'),
      [4195, 972, 0.00035, 0.67],
      'energie',
    ),
  ],
  ['bagasse', fluide(tx("Bagasse (50 % d'humidité)", 'Bagasse (50% moisture)'), [2790, 1000, null, 0.1], 'energie')],
  [
    'bois',
    fluide(tx("Bois en plaquettes (30 % d'humidité)", 'Wood chips (30% moisture)'), [2240, 650, null, 0.15], 'energie'),
  ],
  [
    'substrat',
    fluide(
      tx('Effluent organique à méthaniser', 'Organic effluent for anaerobic digestion'),
      [4100, 1020, 0.05, 0.55],
      'energie',
    ),
  ],
  ['digestat', fluide(tx('Digestat', 'Digestate'), [4120, 1010, 0.02, 0.55], 'energie')],
])

/** Stands for a product whose properties the user enters himself. */
export const PRODUIT_PERSO = 'perso'

/** The fluids offered in a sector; all of them without one. */
export const fluidesSecteur = (secteur: Secteur | null): ReadonlyMap<string, FluideProcede> =>
  secteur ? new Map([...fluidesProcede].filter(([, { secteurs }]) => secteurs.includes(secteur))) : fluidesProcede

/**
 * Each id returned must be a key of `fluidesProcede`. The return type is a plain string, so a
 * renamed key would go unnoticed here and `contexteDefaut` would get null properties.
 */
export function fluideDefaut(secteur: Secteur | null): string {
  if (secteur === 'minier') return 'pulpe'
  // Water serves the remaining sectors as well as the case without a sector.
  return secteur === 'petrole' ? 'brut_leger' : 'eau'
}

/** The list to choose from; a fluid chosen in another sector stays in it. Names are French. */
export function choixFluides(secteur: Secteur | null, actuel: string | null = null): { id: string; nom: string }[] {
  const offerts = fluidesSecteur(secteur)
  // Looked up in the whole table and not in `offerts`, so that a fluid of another sector is found.
  // `perso` is not in the table, which keeps it from being listed twice.
  const choisi = fluidesProcede.get(actuel ?? '')
  // The order is the sector's fluids, the outsider if there is one, then the manual entry. With
  // `minier` and `lait`, the list ends in `concentre`, `lait`, `perso`; with `pulpe`, already
  // offered, nothing is added. Only the manual entry is translated here.
  return [
    ...[...offerts].map(([id, { nom }]) => ({ id, nom })),
    ...(actuel && choisi && !offerts.has(actuel) ? [{ id: actuel, nom: choisi.nom }] : []),
    { id: PRODUIT_PERSO, nom: traduire(tx('Personnalisé (saisie manuelle)', 'Custom (manual entry)')) },
  ]
}

/**
 * Gives a new object at each call, so a caller that alters it leaves the shared table intact.
 */
export function proprietesFluide(id: string | null | undefined): ProprietesFluide | null {
  const fluide = fluidesProcede.get(id ?? '')
  // Null for an id outside the table, such as `perso`. Callers rely on it: `changerProprietes`
  // falls back on water when a product has no properties.
  if (!fluide) return null
  // Picks the four properties by hand. Returning the entry itself would also satisfy the type, but
  // it would hand out the table's own object together with its name and sectors.
  const { cp, rho, mu, lambda } = fluide
  return { cp, rho, mu, lambda }
}
