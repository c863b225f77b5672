/** Texts that the sizing engine, the Workshop and the reports share, in the language of the calculation. */
import { tx } from '#commun/index.ts'
import { nombreTexte } from './affichage.ts'
import { traduire, traduireFormat } from './langue.ts'
import { estManquant } from './manquants.ts'
import { rogner } from './textes.ts'

type Nombre = number | null | undefined

/** Currency of the equipment catalogue. */
export const deviseCatalogue = '$'

const nonDocumente = () => traduire(tx('non documenté', 'not documented'))

/** "500 – 2 000 kg/h"; one number when the values are all but equal. */
export function textePlage(
  valeurs: readonly Nombre[] | null | undefined,
  unite = '',
  d = 0,
  separateur = ' – ',
): string {
  const presentes = (valeurs ?? []).filter((v): v is number => !estManquant(v))
  if (presentes.length === 0) return nonDocumente()
  const min = Math.min(...presentes)
  const max = Math.max(...presentes)
  const egales = min === max || Math.abs(max - min) / Math.max(Math.abs(min), 1e-300) < 1.5e-8
  const texte = egales ? nombreTexte(presentes[0], d) : nombreTexte(min, d) + separateur + nombreTexte(max, d)
  return unite ? `${texte} ${unite}` : texte
}

/** "1,0 % (plage 0,5 – 2,0 %)" for the loss of an equipment sheet. */
export function textePerte({ perte }: { perte?: readonly Nombre[] | null }): string {
  if (!perte || perte.every(estManquant)) return nonDocumente()
  const [min, typique, max] = perte
  const plage =
    estManquant(min) && estManquant(max)
      ? ''
      : ` ${traduireFormat(tx('(plage %s)', '(range %s)'), textePlage([min, max], '%', 1))}`
  return `${nombreTexte(typique, 1)} %${plage}`
}

interface Bloc {
  type: string
  nom?: string | null
}
interface Operation {
  nom?: string
}

/** What a station is called: its own name, else that of its operation. French, for the screen to translate. */
export const nomBloc = (bloc: Bloc, operation?: Operation | null): string =>
  rogner(bloc.nom ?? '') || operation?.nom || bloc.type

export const nomsBlocs = (blocs: readonly Bloc[], operations: ReadonlyMap<string, Operation>): string[] =>
  blocs.map((bloc) => nomBloc(bloc, operations.get(bloc.type)))
