/** How machines would fit a station, while the line is still being equipped. */
import { estManquant, finiOuNul } from '#page/calculs/noyau/index.ts'
import { type Appareil, type Appareils, appareilsDeOperation } from '#page/catalogues/index.ts'
import type { BlocLigne } from '../bloc.ts'
import { apportDuPoste, fluxLigne, parametresPoste, perteDuPoste } from './matiere.ts'
import { type ParametresDimensionnement, verifierParametres } from './parametres.ts'
import { dimensionnerPoste, disponibiliteAppareil, type TaillePoste } from './poste.ts'
import { typeUnite, versKg } from './unites.ts'

export interface Apercus {
  apercus: ReadonlyMap<string, TaillePoste>
  /** Every station has its machine: the previews are the sizing itself. */
  exact: boolean
}

/** What each station treats, kg per day; a station without machine counts with the reference machine of its operation. */
export function debitsPostes(
  blocs: readonly BlocLigne[],
  appareils: Appareils,
  parametres: ParametresDimensionnement,
): (number | null)[] {
  const postes = blocs.map(({ uid, type, appareil }) => {
    const fiche = appareils.get(appareil ?? '') ?? appareilsDeOperation(type, appareils)[0]
    return {
      perte: fiche ? perteDuPoste(uid, fiche, parametres).pct / 100 : 0,
      apport: apportDuPoste(uid, parametres).pct / 100,
    }
  })
  const flux = fluxLigne(postes, parametres)
  return blocs.map((_, i) => {
    const poste = flux?.postes[i]
    return poste ? finiOuNul(poste.entree + poste.apport) : null
  })
}

/** The retained machines, by the uid of their station; null when none can be sized. */
export function apercusDimensionnement(
  blocs: readonly BlocLigne[],
  appareils: Appareils,
  parametres: ParametresDimensionnement,
): Apercus | null {
  if (verifierParametres(parametres).length > 0) return null
  const debits = debitsPostes(blocs, appareils, parametres)
  const apercus = new Map<string, TaillePoste>()
  blocs.forEach(({ uid, appareil }, i) => {
    const fiche = appareils.get(appareil ?? '')
    const debit = debits[i]
    if (fiche && debit) apercus.set(uid, apercu(fiche, debit, parametresPoste(uid, parametres)))
  })
  return apercus.size > 0 ? { apercus, exact: ligneEquipee(blocs, appareils) } : null
}

/** Every machine of a station's operation, by the id of its sheet; null when none can be sized. */
export function apercusOperation(
  blocs: readonly BlocLigne[],
  uid: string,
  appareils: Appareils,
  parametres: ParametresDimensionnement,
): Apercus | null {
  const i = blocs.findIndex((bloc) => bloc.uid === uid)
  const bloc = blocs[i]
  if (!bloc || verifierParametres(parametres).length > 0) return null
  const debit = debitsPostes(blocs, appareils, parametres)[i]
  const candidats = appareilsDeOperation(bloc.type, appareils)
  if (!debit || candidats.length === 0) return null
  const duPoste = parametresPoste(uid, parametres)
  const apercus = new Map(candidats.map((fiche) => [fiche.id, apercu(fiche, debit, duPoste)]))
  return { apercus, exact: ligneEquipee(blocs, appareils) }
}

const apercu = (fiche: Appareil, debit: number, parametres: ParametresDimensionnement): TaillePoste =>
  dimensionnerPoste(debit, fiche, disponibiliteAppareil(fiche, parametres), parametres)

export const ligneEquipee = (blocs: readonly BlocLigne[], appareils: Appareils): boolean =>
  blocs.length > 0 && blocs.every(({ appareil }) => appareils.has(appareil ?? ''))

const NOTES = { surdimensionne: 0, multiple: 1, adapte: 2 }

/** Fitting machines before several in parallel before oversized ones; among those, the better used. */
export function scoreAjustement(taille: TaillePoste | null | undefined): number {
  if (!taille || estManquant(taille.taux_utilisation)) return Number.NEGATIVE_INFINITY
  return NOTES[taille.diagnostic] + Math.min(1, taille.taux_utilisation)
}

export interface AlternativesPoste {
  actuel: TaillePoste
  n_mieux: number
  /** A smaller model of the same family exists, whether or not it fits better. */
  plus_petit_existe: boolean
  /** The best of them. */
  meilleures: { appareil: Appareil; apercu: TaillePoste }[]
}

/** Machines of the same family that fit a station better than the present one; null when there is nothing to compare. */
export function alternativesPoste(
  blocs: readonly BlocLigne[],
  uid: string,
  appareils: Appareils,
  parametres: ParametresDimensionnement,
  nombre = 3,
): AlternativesPoste | null {
  const bloc = blocs.find((bloc) => bloc.uid === uid)
  const retenu = appareils.get(bloc?.appareil ?? '')
  const apercus = apercusOperation(blocs, uid, appareils, parametres)?.apercus
  const actuel = apercus?.get(retenu?.id ?? '')
  if (!bloc || !retenu || !apercus || !actuel) return null

  const famille = appareilsDeOperation(bloc.type, appareils).filter(
    ({ id, symbole }) => id !== retenu.id && symbole === retenu.symbole,
  )
  const mieux = famille
    .flatMap((appareil) => {
      const apercu = apercus.get(appareil.id)
      return apercu && scoreAjustement(apercu) > scoreAjustement(actuel) ? { appareil, apercu } : []
    })
    .sort((a, b) => scoreAjustement(b.apercu) - scoreAjustement(a.apercu))
  const duPoste = parametresPoste(uid, parametres)
  const plusPetitModele = ({ capacite, unite }: Appareil) => versKg(capacite[0], unite, duPoste)
  return {
    actuel,
    n_mieux: mieux.length,
    plus_petit_existe: famille.some(
      (fiche) => typeUnite(fiche.unite) === typeUnite(retenu.unite) && plusPetitModele(fiche) < plusPetitModele(retenu),
    ),
    meilleures: mieux.slice(0, nombre),
  }
}
