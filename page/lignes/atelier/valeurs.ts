/** What stands in the fields of a block's calculators. */
import { calculateurs, type DefinitionCalcul, type Valeurs } from '#page/calculs/index.ts'
import { arrondiSignificatif, num } from '#page/calculs/noyau/index.ts'
import { appareilParId, operationsParId } from '#page/catalogues/index.ts'
import { type ContexteProcede, masseVolumiqueContexte } from '../produits/contexte.ts'
import type { ProprietesFluide } from '../produits/fluides.ts'

/** By calculator. */
export type ValeursBloc = Record<string, Valeurs>

/** The calculators of an operation; none for an operation of another version of the catalogue. */
export const calculsOperation = (operation: string): DefinitionCalcul[] =>
  (operationsParId().get(operation)?.calculs ?? []).flatMap((id) => calculateurs.get(id) ?? [])

/** What a new block starts from: defaults, properties of the product, flow of the line, usual loss of the machine. */
export function valeursInitiales(
  operation: string,
  contexte: ContexteProcede | null = null,
  appareil: string | null = null,
): ValeursBloc {
  const perte = appareilParId(appareil)?.perte[1]
  return Object.fromEntries(
    calculsOperation(operation).map((calcul) => {
      const defauts = Object.fromEntries(calcul.champs.map(({ id, defaut }) => [id, defaut]))
      const valeurs = contexte
        ? remplirFlux(
            remplirProprietes(defauts, calcul, contexte.props),
            calcul,
            contexte.debit,
            masseVolumiqueContexte(contexte),
          )
        : defauts
      const avecPerte = calcul.id === 'rendement_matiere' && typeof perte === 'number'
      return [calcul.id, avecPerte ? { ...valeurs, ms: num(valeurs.me) * (1 - perte / 100) } : valeurs]
    }),
  )
}

/** Fills the calculators of a block one by one; the very same block when that changes nothing. */
export function remplirBloc<B extends { type: string; calculs: ValeursBloc }>(
  bloc: B,
  remplir: (valeurs: Valeurs, calcul: DefinitionCalcul) => Valeurs,
): B {
  const calculs = { ...bloc.calculs }
  let change = false
  for (const calcul of calculsOperation(bloc.type)) {
    const avant = calculs[calcul.id] ?? {}
    const apres = remplir(avant, calcul)
    calculs[calcul.id] = apres
    change ||= apres !== avant
  }
  return change ? { ...bloc, calculs } : bloc
}

/** Puts the properties of a product into the fields that stand for them. */
export function remplirProprietes(
  valeurs: Valeurs,
  { champs }: DefinitionCalcul,
  props: ProprietesFluide | null,
): Valeurs {
  const reprises: Record<string, number> = {}
  for (const { id, prop } of champs) {
    const valeur = prop && props?.[prop]
    if (typeof valeur === 'number') reprises[id] = valeur
  }
  return poser(valeurs, reprises)
}

/** Kilograms per hour in the unit of a field; `masse` in kg/m³. */
const CONVERSIONS = {
  'kg/s': (debit: number) => debit / 3600,
  't/h': (debit: number) => debit / 1000,
  'm3/h': (debit: number, masse: number) => debit / masse,
  'L/h': (debit: number, masse: number) => (debit * 1000) / masse,
}

/** Pours the flow that enters a block, kg/h, into the fields that stand for it. */
export function remplirFlux(
  valeurs: Valeurs,
  { champs, flux_suit }: DefinitionCalcul,
  debit: number,
  masse: number | null,
): Valeurs {
  const tenue = (id: string) => num(valeurs[id] ?? champs.find((champ) => champ.id === id)?.defaut)
  const remplies: Record<string, number> = {}
  for (const { id, flux_conv } of champs)
    if (flux_conv) remplies[id] = arrondiSignificatif(CONVERSIONS[flux_conv](debit, masse || 1000), 6)
  const entree = champs.find(({ flux_in }) => flux_in)
  // a stopped line keeps the proportions of these fields for the time when it runs again
  if (entree && (debit > 0 || flux_suit.length === 0)) {
    const avant = tenue(entree.id)
    remplies[entree.id] = debit
    if (avant > 0 && avant !== debit)
      for (const id of flux_suit) if (Number.isFinite(tenue(id))) remplies[id] = (tenue(id) * debit) / avant
  }
  return poser(valeurs, remplies)
}

/** The very same record when it holds the new values already: what was calculated from it still counts. */
const poser = (valeurs: Valeurs, nouvelles: Readonly<Record<string, number>>): Valeurs =>
  Object.entries(nouvelles).every(([id, valeur]) => valeurs[id] === valeur) ? valeurs : { ...valeurs, ...nouvelles }
