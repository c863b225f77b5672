/** Better machines for a sized line, and the change to one of them. */
import { tx } from '#commun/index.ts'
import { nomBloc, textePlage } from '#page/calculs/noyau/index.ts'
import { type Appareils, operationsParId } from '#page/catalogues/index.ts'
import type { BlocLigne } from '../bloc.ts'
import { type AlternativesPoste, alternativesPoste } from '../dimensionnement/apercus.ts'
import type { LigneDimensionnee, PosteDimensionne } from '../dimensionnement/ligne.ts'
import { texteDiagnostic } from '../dimensionnement/poste.ts'
import {
  inadaptesEnDernier,
  type ProduitEntrant,
  remplacantsAdaptes,
  texteInadapte,
} from '../produits/compatibilite.ts'
import { postesInadaptes } from '../produits/compatibilite_ligne.ts'
import { type Puce, puceUtilisation } from './appareils.ts'
import { dire, ecrire, nombre, nombreCapacite } from './textes.ts'

/**
 * At most one of `rien` and `reste` is filled: `rien` when no machine fits better, `reste` when
 * more fit better than `meilleures` lists. Both are null when the list is complete.
 */
export interface Alternatives {
  uid: string
  titre: string
  /** What is wrong with the present machine. */
  sous: string
  meilleures: { id: string; nom: string; details: string; puce: Puce | null }[]
  /** Says why there is nothing better. */
  rien: string | null
  /** Says how many more there are. */
  reste: string | null
}

/** For the stations that are oversized or need several machines; `produits` holds what enters each station. */
export function alternativesSurdimensionnes(
  ligne: LigneDimensionnee,
  appareils: Appareils,
  produits: readonly ProduitEntrant[],
): Alternatives[] {
  // Keeps each diagnosis except 'adapte'. texteEcart below then tells only 'multiple' apart and
  // words the rest as oversized, so a new diagnosis would need its own sentence there.
  return ligne.postes
    .filter(({ diagnostic }) => diagnostic !== 'adapte')
    .flatMap((poste) => {
      // Works on the whole line with its parameters, since it is given all the stations and only
      // the uid of the one to vary.
      const trouvees = alternativesPoste(ligne.blocs, poste.uid, appareils, ligne.params)
      // `rang` counts from 1 and `produits` from 0: station 3 reads `produits[2]`. The array must
      // therefore follow the order of the line. A station without alternatives data or without an
      // entry here is left out of the result.
      const produit = produits[poste.rang - 1]
      return trouvees && produit ? decrire(poste, trouvees, produit, appareils) : []
    })
}

/**
 * Puts the results of alternativesPoste into words for one station. The machines listed are
 * reordered by the product that enters, so one that fits the flow but cannot take the product does
 * not come first.
 */
function decrire(
  poste: PosteDimensionne,
  { meilleures, n_mieux, plus_petit_existe }: AlternativesPoste,
  produit: ProduitEntrant,
  appareils: Appareils,
): Alternatives {
  // `n_mieux` covers the machines beyond those listed too: with 8 better ones and 3 in
  // `meilleures`, `reste` announces 5. At 0 there is no such sentence.
  const restantes = n_mieux - meilleures.length
  return {
    uid: poste.uid,
    titre: ecrire('%d. %s — %s', poste.rang, dire(poste.nom), dire(poste.appareil)),
    sous: texteEcart(poste),
    meilleures: inadaptesEnDernier(meilleures, ({ appareil }) => appareil.id, produit, appareils).map(
      ({ appareil, apercu }) => ({
        id: appareil.id,
        nom: dire(appareil.nom),
        details: ecrire(
          tx('%s · perte %s %%', '%s · loss %s %%'),
          textePlage(appareil.capacite, appareil.unite),
          nombre(appareil.perte[1], 1),
        ),
        puce: puceUtilisation(apercu, appareil.unite, true),
      }),
    ),
    rien: n_mieux > 0 ? null : dire(poste.diagnostic === 'surdimensionne' && !plus_petit_existe ? TICKET : AUCUN_MIEUX),
    reste:
      restantes > 0
        ? ecrire(
            tx(
              "%d autre(s) appareil(s) mieux ajusté(s) : revenez à l'étape « Appareils » pour voir la liste complète.",
              '%d more machine(s) would fit better: go back to the « Equipment » step to see the full list.',
            ),
            restantes,
          )
        : null,
  }
}

/**
 * Explains the diagnosis with the figures behind it. For 'multiple' the need is set against the
 * largest model of the family, otherwise against the smallest.
 */
function texteEcart(poste: PosteDimensionne): string {
  const besoin = nombreCapacite(poste.besoin)
  if (poste.diagnostic === 'multiple')
    return ecrire(
      tx(
        'Demande %d unités en parallèle : le débit requis (%s %s) dépasse le plus gros modèle de cette famille (%s %s).',
        'Needs %d units in parallel: the required flow (%s %s) exceeds the largest model of this family (%s %s).',
      ),
      poste.n_unites,
      besoin,
      poste.unite,
      nombre(poste.capacite_max),
      poste.unite,
    )
  // The rate is a fraction, so 0.12 is written as 12. A missing rate or smallest capacity is
  // written as 0 rather than stopping the sentence.
  return ecrire(
    tx(
      'Utilisé à %s %% seulement : votre besoin est de %s %s, alors que le plus petit modèle de cette famille fait déjà %s %s.',
      'Only used at %s %%: you need %s %s, while the smallest model of this family already does %s %s.',
    ),
    nombre((poste.taux_utilisation ?? 0) * 100),
    besoin,
    poste.unite,
    nombreCapacite(poste.capacite_min ?? 0),
    poste.unite,
  )
}

/**
 * Shown only when nothing fits better, the station is oversized and the catalogue has no smaller
 * machine; AUCUN_MIEUX covers the other cases without a better machine. Both hold the two
 * languages, and dire is applied when the text is used.
 */
const TICKET = tx(
  "Aucun appareil plus petit au catalogue pour cette opération. À cette échelle, le surdimensionnement est le ticket d'entrée du métier : il reste à jouer sur la durée de service, sur le volume produit, ou à l'accepter comme marge de croissance.",
  'There is no smaller equipment in the catalogue for this operation. At this scale, oversizing is the entry ticket of the trade: you can still change the operating time or the volume produced, or accept it as room to grow.',
)
const AUCUN_MIEUX = tx(
  "Aucun appareil de cette opération n'est mieux ajusté que celui que vous avez retenu.",
  'No equipment for this operation fits better than the one you selected.',
)

/** "Pasteurisateur retenu — adapté, utilisé à 72 %."; null when the line has no such station. */
export function messageRemplacement(ligne: LigneDimensionnee, uid: string): string | null {
  // The machine, diagnosis and rate all come from the sized line that is passed in, so the message
  // tells of a replacement only if that line was sized after it.
  const poste = ligne.postes.find((poste) => poste.uid === uid)
  if (!poste) return null
  return ecrire(
    tx('%s retenu — %s, utilisé à %s %%.', '%s selected — %s, used at %s %%.'),
    dire(poste.appareil),
    texteDiagnostic(poste),
    nombre((poste.taux_utilisation ?? 0) * 100),
  )
}

/**
 * `texte` is empty when texteInadapte has no sentence for the check, and `adaptes` is empty when
 * no other machine is known to suit.
 */
export interface PosteInadapte {
  uid: string
  titre: string
  /** Which limits the product exceeds. */
  texte: string
  /** Machines of the operation that are known to take it. */
  adaptes: { id: string; nom: string }[]
}

/** The stations whose machine cannot take the product that arrives. */
export const inadaptesLigne = (
  blocs: readonly BlocLigne[],
  appareils: Appareils,
  produits: readonly ProduitEntrant[],
): PosteInadapte[] =>
  postesInadaptes(blocs, appareils, produits).flatMap(({ uid, rang, produit, controle }) => {
    // The rank counts from 1, the array from 0. An empty array makes flatMap skip a rank that has
    // no station, while the plain object returned below counts as one element.
    const bloc = blocs[rang - 1]
    if (!bloc) return []
    const nom = nomBloc(bloc, operationsParId().get(bloc.type))
    return {
      uid,
      titre: `${rang}. ${dire(nom)} · ${dire(controle.nom)}`,
      texte: texteInadapte(controle) ?? '',
      adaptes: adaptesAuProduit(bloc, produit, appareils),
    }
  })

/**
 * Hands over the present machine's id and its `symbole` along with the operation and the product.
 * An id that `appareils` does not hold gives an undefined `symbole`, and the search still runs.
 */
export const adaptesAuProduit = (
  { type, appareil }: BlocLigne,
  produit: ProduitEntrant,
  appareils: Appareils,
): { id: string; nom: string }[] =>
  remplacantsAdaptes(type, produit, appareils, appareils.get(appareil ?? '')?.symbole, appareil).map(({ id, nom }) => ({
    id,
    nom: dire(nom),
  }))
