/** What the line diagram of the Workshop says of each block, in the language of the calculation. */
import { tx } from '#commun/index.ts'
import { designerResultat, executerCalcul, type Valeurs } from '#page/calculs/index.ts'
import { fmtGrapheCalcul } from '#page/calculs/noyau/index.ts'
import type { Appareils } from '#page/catalogues/index.ts'
import type { Annotation } from '../composants/annotation.ts'
import { dire, ecrire, montrer } from '../modeles_vue/textes.ts'
import { type Controle, texteInadapte } from '../produits/compatibilite.ts'
import { controleLigne } from '../produits/compatibilite_ligne.ts'
import { type EtatProduit, nomEtatProduit } from '../produits/etats_produit.ts'
import type { BlocAtelier } from './bloc_atelier.ts'
import { calculsOperation } from './valeurs.ts'

/** By uid. `produits` holds what enters each block, then what leaves the last one. */
export function annotationsLigne(
  blocs: readonly BlocAtelier[],
  appareils: Appareils,
  produits: readonly EtatProduit[],
): ReadonlyMap<string, Annotation> {
  // Matched to the blocks by position below, not by uid, so `blocs` and `produits` must be in line
  // order.
  const controles = controleLigne(blocs, appareils, produits)
  return new Map(
    blocs.map((bloc, i) => {
      // What leaves block i is what enters block i + 1: with 3 blocks `produits` has 4 entries,
      // and the last block reads `produits[3]`. A shorter list gives undefined, hence no product
      // badge.
      const badges = [badgeProduit(bloc, produits[i + 1]), badgeAppareil(controles[i]?.controle)]
      const annotation = {
        ...resumer(bloc),
        badges: badges.filter((badge) => badge !== null),
        etiquette: etiquette(bloc.vu),
      }
      // If two blocks had the same uid, the later one would replace the earlier in the map.
      return [bloc.uid, annotation]
    }),
  )
}

/** The first result of the block's first calculator. */
function resumer({ type, calculs }: BlocAtelier): Pick<Annotation, 'haut' | 'bas'> {
  const [calcul] = calculsOperation(type)
  if (!calcul) return {}
  const resultat = premierResultat(calcul.id, calculs[calcul.id] ?? {})
  // Only a missing result leads here; a result whose `valeur` is null is still shown with its
  // name.
  if (!resultat) return { bas: dire(tx('à calculer', 'to be calculated')) }
  return {
    haut: designerResultat(resultat.grandeur, calcul.guide, dire),
    bas: montrer(fmtGrapheCalcul(resultat.valeur)),
  }
}

type Resultat = { grandeur: string; valeur: number | null } | null

/**
 * The key is the identity of the values object, so values must be replaced and not changed in
 * place, or the old result stays on the diagram. The calculator is not part of the key: one object
 * must not serve two of them. Entries vanish with their values.
 */
const resultats = new WeakMap<Valeurs, Resultat>()

/** Null after a failure. Some calculators take a while: each set of values is calculated once. */
function premierResultat(calcul: string, valeurs: Valeurs): Resultat {
  const connu = resultats.get(valeurs)
  // Undefined means not calculated yet, null a known failure. Testing for null as well would run a
  // failing calculator again at each redraw.
  if (connu !== undefined) return connu
  const resultat = executerCalcul(calcul, valeurs).sorties[0] ?? null
  resultats.set(valeurs, resultat)
  return resultat
}

type Badge = NonNullable<Annotation['badges']>[number]

function badgeProduit({ produit_change }: BlocAtelier, sortant: EtatProduit | undefined): Badge | null {
  // Only a block that declares a change gets the badge; the blocks after it carry the new product
  // without saying so.
  if (!produit_change || !sortant) return null
  const format = tx('⇢ produit en sortie : %s', '⇢ output product: %s')
  return { texte: ecrire(format, nomEtatProduit(sortant, dire)), ton: 'inf' }
}

function badgeAppareil(controle: Controle | undefined): Badge | null {
  if (!controle || controle.adapte) return null
  const { nom, saisie, sources } = controle
  // The first source is quoted only when `saisie` is set; otherwise the title holds the
  // explanation alone.
  const source = saisie && sources[0] ? ` (${sources[0]})` : ''
  return { texte: `⚠ ${dire(nom)}`, titre: montrer((texteInadapte(controle) ?? '') + source), ton: 'avt' }
}

/**
 * A new block starts with `vu` false and shows the second form until enregistrerCalculsBloc sets
 * it to true.
 */
const etiquette = (vu: boolean): Annotation['etiquette'] =>
  vu
    ? {
        ok: true,
        texte: dire(tx('réglé', 'set')),
        titre: dire(tx('Paramètres confirmés par vous', 'Parameters confirmed by you')),
      }
    : {
        ok: false,
        texte: dire(tx('à régler', 'to set')),
        titre: dire(
          tx(
            "Valeurs proposées par l'application : ouvrez le bloc pour les vérifier",
            'Values proposed by the application: open the block to check them',
          ),
        ),
      }
