/** What the production screen shows, in the language of the calculation. */
import { tx } from '#commun/index.ts'
import { nomBloc, textePlage } from '#page/calculs/noyau/index.ts'
import { type Appareils, operationsParId } from '#page/catalogues/index.ts'
import type { ApportPropose, BlocLigne } from '../bloc.ts'
import { estOperationFormule } from '../dimensionnement/ligne.ts'
import type { ParametreMachine, ParametresDimensionnement } from '../dimensionnement/parametres.ts'
import { blocsEnLitres } from '../dimensionnement/parametres_ligne.ts'
import { quantiteKg, texteUniteQuantite } from '../dimensionnement/unites.ts'
import { dire, ecrire, enGras, nombre, type TexteGras } from './textes.ts'

/** A station with a field of its own. */
export interface PosteSaisi {
  uid: string
  nom: string
  sous: string
}

const nommer = (bloc: BlocLigne): string => dire(nomBloc(bloc, operationsParId().get(bloc.type)))

/** Measured losses: every station that has its machine. */
export const postesPerte = (blocs: readonly BlocLigne[], appareils: Appareils): PosteSaisi[] =>
  blocs.flatMap((bloc) => {
    const fiche = appareils.get(bloc.appareil ?? '')
    if (!fiche) return []
    const plage = textePlage(fiche.perte, '%', 1)
    return {
      uid: bloc.uid,
      nom: nommer(bloc),
      sous: `${dire(fiche.nom)} · ${dire(tx('fiche', 'datasheet'))} ${plage}`,
    }
  })

/** Added matter: the stations that gather ingredients, and those for which the type process proposes some. */
export const postesApport = (blocs: readonly BlocLigne[], appareils: Appareils): PosteSaisi[] =>
  blocs
    .filter(({ appareil }) => appareils.has(appareil ?? ''))
    .filter(({ type, apport_propose }) => apport_propose || estOperationFormule(type))
    .map((bloc) => ({
      uid: bloc.uid,
      nom: nommer(bloc),
      sous: bloc.apport_propose ? libelleRecetteType(bloc.apport_propose) : '',
    }))

/** Densities: the stations whose machine has a capacity in litres. */
export const postesEnLitres = (blocs: readonly BlocLigne[], appareils: Appareils): PosteSaisi[] =>
  blocsEnLitres(blocs, appareils).map((bloc) => {
    const fiche = appareils.get(bloc.appareil ?? '')
    return { uid: bloc.uid, nom: nommer(bloc), sous: `${dire(fiche?.nom ?? '')} · ${fiche?.unite}` }
  })

const libelleRecetteType = ({ pct, source }: ApportPropose): string =>
  ecrire(tx('Recette type : %s %% (%s)', 'Typical recipe: %s %% (%s)'), nombre(pct, 1), dire(source))

/** The daily quantity in kilograms, and what two of the masses imply for a pallet. */
export function explicationQuantite(
  p: ParametresDimensionnement,
  necessaires: readonly ParametreMachine[],
): TexteGras[] {
  const textes: TexteGras[] = []
  const conversion = texteConversion(p)
  if (conversion)
    textes.push(
      enGras(
        tx(
          '%s %s par jour, <b>soit %s kg/jour</b> de produit (%s).',
          '%s %s per day, <b>that is %s kg/day</b> of product (%s).',
        ),
        nombreCourt(p.quantite),
        texteUniteQuantite(p.quantite_unite),
        nombre(quantiteKg(p)),
        conversion,
      ),
    )
  if (necessaires.includes('masse_unitaire') && necessaires.includes('masse_palette') && p.masse_unitaire > 0)
    textes.push(
      enGras(
        tx(
          "Vos deux réglages impliquent <b>%s unités par palette</b> (%s kg ÷ %s kg). Si ce nombre ne ressemble pas à vos palettes, l'un des deux chiffres est à corriger.",
          'Your two settings imply <b>%s units per pallet</b> (%s kg ÷ %s kg). If this does not look like your pallets, one of the two figures needs correcting.',
        ),
        nombre(p.masse_palette / p.masse_unitaire),
        nombreCourt(p.masse_palette),
        nombreCourt(p.masse_unitaire),
      ),
    )
  return textes
}

/** How many kilograms the unit stands for; empty for kilograms. */
function texteConversion(p: ParametresDimensionnement): string {
  switch (p.quantite_unite) {
    case 'L':
      return ecrire(tx('masse volumique %s kg/m³', 'density %s kg/m³'), nombre(p.masse_volumique))
    case 'u':
      return ecrire(tx('%s kg par unité', '%s kg per unit'), nombreCourt(p.masse_unitaire))
    case 'pal':
      return ecrire(tx('%s kg par palette', '%s kg per pallet'), nombreCourt(p.masse_palette))
    default:
      return ''
  }
}

/** "0,25", "50", "1 200"; a pot of "0,125" keeps its grams, or the division beside it would look wrong. */
const nombreCourt = (x: number): string => {
  if (Number.isInteger(x) || Math.abs(x) >= 100) return nombre(x)
  return nombre(x, Math.round(x * 1000) % 10 === 0 ? 2 : 3)
}
