import { type Appareils, appareilsParId } from '#page/catalogues/index.ts'
import type { BlocLigne } from '../bloc.ts'
import { masseVolumiqueConnue } from '../produits/contexte.ts'
import { etatProduitVide, etatsProduitLigne, ligneAChangements } from '../produits/etats_produit.ts'
import {
  type ParametresDimensionnement,
  type ParPoste,
  parametresDimensionnement,
  parametresMachine,
  parametresNecessaires,
} from './parametres.ts'
import { parametreMasseUnite } from './unites.ts'

/** The parameters as every check, preview and sizing of a line takes them. */
export function parametresLigne(
  blocs: readonly BlocLigne[],
  parametres: ParametresDimensionnement,
  appareils: Appareils = appareilsParId(),
): ParametresDimensionnement {
  return massesVolumiquesLigne(blocs, sansEntreesPerdues(blocs, parametres, appareils))
}

/**
 * Leaves out what was entered for stations that are gone, and masses and densities that nothing asks for any more: no
 * field shows them, so the user could not correct them.
 */
function sansEntreesPerdues(
  blocs: readonly BlocLigne[],
  parametres: ParametresDimensionnement,
  appareils: Appareils,
): ParametresDimensionnement {
  const garder = (valeurs: ParPoste, postes: readonly BlocLigne[]): ParPoste =>
    Object.fromEntries(postes.filter(({ uid }) => Object.hasOwn(valeurs, uid)).map(({ uid }) => [uid, valeurs[uid]]))
  const visibles = new Set<string | null>(parametresNecessaires(blocs, appareils))
  visibles.add(parametreMasseUnite(parametres.quantite_unite))
  const inutilisables = parametresMachine.filter((champ) => !visibles.has(champ) && !(parametres[champ] > 0))
  const defauts = parametresDimensionnement()
  return {
    ...parametres,
    ...Object.fromEntries(inutilisables.map((champ) => [champ, defauts[champ]])),
    pertes: garder(parametres.pertes, blocs),
    apports: garder(parametres.apports, blocs),
    masses_volumiques: garder(parametres.masses_volumiques, blocsEnLitres(blocs, appareils)),
  }
}

/** The stations whose machine has a capacity in litres. */
export const blocsEnLitres = (blocs: readonly BlocLigne[], appareils: Appareils): BlocLigne[] =>
  blocs.filter(({ appareil }) => parametreMasseUnite(appareils.get(appareil ?? '')?.unite) === 'masse_volumique')

/** Adds the densities that the product changes along the line imply; what the user entered stays. */
export function massesVolumiquesLigne(
  blocs: readonly BlocLigne[],
  parametres: ParametresDimensionnement,
): ParametresDimensionnement {
  if (!ligneAChangements(blocs)) return parametres
  const masses = etatsProduitLigne(blocs, etatProduitVide).flatMap(({ origine, props }, i) => {
    const uid = blocs[i]?.uid
    const masse = origine === null ? null : masseVolumiqueConnue(props)
    return uid && masse !== null ? [[uid, masse] as const] : []
  })
  return { ...parametres, masses_volumiques: { ...Object.fromEntries(masses), ...parametres.masses_volumiques } }
}
