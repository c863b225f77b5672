/** What saving or deleting a sheet means for the stations of the current line, and what the user is told. */
import { tx } from '#commun/index.ts'
import { nomBloc, traduire, traduireFormat } from '#page/calculs/noyau/index.ts'
import { operationsParId } from '../operations/index.ts'

export interface PosteEquipe {
  uid: string
  /** Operation. */
  type: string
  nom?: string | null
  appareil?: string | null
}

export const postesAvecAppareil = (blocs: readonly PosteEquipe[], id: string): string[] =>
  blocs.filter(({ appareil }) => appareil === id).map((bloc) => nomBloc(bloc, operationsParId().get(bloc.type)))

export const retirerAppareilDesPostes = <B extends PosteEquipe>(blocs: readonly B[], id: string): B[] =>
  blocs.map((bloc) => (bloc.appareil === id ? { ...bloc, appareil: null } : bloc))

export function messageSuppression(nom: string, postes: readonly string[]): string {
  const supprime = traduireFormat(tx('« %s » supprimé.', '"%s" deleted.'), nom || traduire(tx('Fiche', 'Sheet')))
  if (postes.length === 0) return supprime
  const suite = tx(' %d poste(s) sont à rééquiper : %s.', ' %d station(s) need re-equipping: %s.')
  return supprime + traduireFormat(suite, postes.length, postes.map(traduire).join(', '))
}

export function messageEnregistrement(nom: string, modifie: boolean, retenu = false): string {
  if (retenu)
    return traduireFormat(
      tx('« %s » enregistré et retenu pour ce poste.', '"%s" saved and selected for this station.'),
      nom,
    )
  return traduireFormat(
    modifie
      ? tx('« %s » modifié.', '"%s" updated.')
      : tx(
          '« %s » enregistré : il est désormais proposé comme les autres.',
          '"%s" saved: it is now offered like the others.',
        ),
    nom,
  )
}
