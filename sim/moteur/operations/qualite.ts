/** Quality of water and effluents: the parameters that the engine follows, and how streams mix them. */
import { nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import type { ProprietesProduit, QualiteEau } from '../etat/index.ts'

export interface ParametreEau {
  /** Key in quality records and settings. */
  k: string
  lib: string
  /** Symbol and unit in short texts. */
  sym: string
  unite: string
  /** A pollution load: where it is missing, there is none. */
  charge?: true
}

const UFC_100 = txSim('UFC/100 mL', 'CFU/100 mL')
const UFC = txSim('UFC/mL', 'CFU/mL')

// biome-ignore format: a table reads best with one parameter a line
/** In the order of every list, check and text. */
export const QUALITE_EAU: readonly ParametreEau[] = [
  { k: 'turbidite', lib: txSim('Turbidité', 'Turbidity'), sym: 'Turb.', unite: 'NTU' },
  { k: 'fer', lib: txSim('Fer', 'Iron'), sym: 'Fe', unite: 'mg/L' },
  { k: 'manganese', lib: txSim('Manganèse', 'Manganese'), sym: 'Mn', unite: 'mg/L' },
  { k: 'durete', lib: txSim('Dureté totale (TH)', 'Total hardness (TH)'), sym: 'TH', unite: '°f' },
  { k: 'tac', lib: txSim('Alcalinité (TAC)', 'Alkalinity (TAC)'), sym: 'TAC', unite: '°f' },
  { k: 'ph', lib: 'pH', sym: 'pH', unite: '' },
  { k: 'conductivite', lib: txSim('Conductivité', 'Conductivity'), sym: 'Cond.', unite: 'µS/cm' },
  { k: 'nitrates', lib: 'Nitrates', sym: 'NO3', unite: 'mg/L' },
  { k: 'sulfates', lib: txSim('Sulfates', 'Sulphates'), sym: 'SO4', unite: 'mg/L' },
  { k: 'chlorures', lib: txSim('Chlorures', 'Chlorides'), sym: 'Cl', unite: 'mg/L' },
  { k: 'coliformes', lib: txSim('Coliformes', 'Coliforms'), sym: 'Colif.', unite: UFC_100 },
  { k: 'germes', lib: txSim('Flore totale (germes aérobies)', 'Total flora (aerobic germs)'), sym: 'FTAM', unite: UFC },
  { k: 'mes', lib: txSim('Matières en suspension (MES)', 'Total suspended solids (TSS)'), sym: txSim('MES', 'suspended solids'), unite: 'mg/L', charge: true },
  { k: 'dco', lib: txSim('Demande chimique en oxygène (DCO)', 'Chemical oxygen demand (COD)'), sym: txSim('DCO', 'COD'), unite: 'mg O2/L', charge: true },
  { k: 'dbo5', lib: txSim('Demande biochimique en oxygène (DBO5)', 'Biochemical oxygen demand (BOD5)'), sym: txSim('DBO5', 'BOD5'), unite: 'mg O2/L', charge: true },
  { k: 'hydrocarbures', lib: txSim('Hydrocarbures totaux', 'Total hydrocarbons'), sym: 'HCT', unite: 'mg/L', charge: true },
  { k: 'metaux', lib: txSim('Métaux totaux (Cu, Co, Zn, Pb…)', 'Total metals (Cu, Co, Zn, Pb…)'), sym: txSim('Métaux', 'Metals'), unite: 'mg/L', charge: true },
]

/** A quality as the user gives it; null when it holds no value. */
export function lireQualite(saisie: unknown): QualiteEau | null {
  if (typeof saisie !== 'object' || saisie === null) return null
  const qualite: QualiteEau = {}
  let vide = true
  for (const { k } of QUALITE_EAU) {
    const valeur = num((saisie as Record<string, unknown>)[k], Number.NaN)
    if (Number.isNaN(valeur)) continue
    qualite[k] = valeur
    vide = false
  }
  return vide ? null : qualite
}

const CHARGES = QUALITE_EAU.filter(({ charge }) => charge).map(({ k }) => k)

/** Properties are values: what was worked out for a record stays right. */
const completees = new WeakMap<ProprietesProduit, QualiteEau>()

/** Quality of a product, completed by the loads that its catalogue entry brings. */
export function qualiteDe(props: ProprietesProduit | null | undefined): QualiteEau | null {
  if (!props) return null
  const { qualite = null, pollution, phase } = props
  if (!pollution || phase === 'solide' || phase === 'unites') return qualite
  const apports = CHARGES.filter((k) => qualite?.[k] === undefined && !Number.isNaN(num(pollution[k], Number.NaN)))
  if (!apports.length) return qualite
  let complete = completees.get(props)
  if (!complete) {
    complete = { ...qualite }
    for (const k of apports) complete[k] = num(pollution[k], 0)
    completees.set(props, complete)
  }
  return complete
}

/**
 * Quality of `m1` kg of the first water with `m2` kg of the second. A value that only one side gives counts for both,
 * a load that one side lacks is 0 there. When the second side's values result, its own record is the answer.
 */
export function melangerQualite(
  q1: QualiteEau | null,
  m1: number,
  q2: QualiteEau | null,
  m2: number,
): QualiteEau | null {
  if (q1 === q2 || (!q1 && !q2)) return q1
  const part = m2 / Math.max(m1 + m2, 1e-12)
  const melange: QualiteEau = {}
  let commeSeconde = q2 !== null
  for (const { k, charge } of QUALITE_EAU) {
    let a = q1?.[k]
    let b = q2?.[k]
    if (a === undefined && b === undefined) continue
    a ??= charge ? 0 : b
    b ??= charge ? 0 : a
    const valeur = a === b ? a : (a as number) * (1 - part) + (b as number) * part
    melange[k] = valeur as number
    if (valeur !== q2?.[k]) commeSeconde = false
  }
  return commeSeconde ? q2 : melange
}
