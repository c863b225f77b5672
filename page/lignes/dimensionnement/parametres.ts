/** What the sizing of a line needs to know beside its stations. */
import { tx } from '#commun/index.ts'
import { estManquant, num, type Saisie, traduire, traduireFormat } from '#page/calculs/noyau/index.ts'
import { type Appareils, appareilsParId, MASSE_PALETTE, MASSE_UNITAIRE } from '#page/catalogues/index.ts'
import type { ApportPropose, BlocLigne } from '../bloc.ts'
import { type MassesUnites, parametreMasseUnite, typeUnite, type UniteQuantite, unitesQuantite } from './unites.ts'

/** Which of the three losses of an equipment sheet counts, in the order of the sheet. */
export const niveauxPerte = ['min', 'typique', 'max'] as const
export type NiveauPerte = (typeof niveauxPerte)[number]

/** One entry per station, by its uid. */
export type ParPoste<T = Saisie> = Record<string, T>

export interface ParametresDimensionnement extends MassesUnites {
  /** `quantite` is the raw material engaged, or the finished product to obtain. */
  mode: 'entree' | 'sortie'
  /** Per day. */
  quantite: number
  quantite_unite: UniteQuantite
  /** Hours of service per day. */
  duree: number
  /** Added to every need, %. */
  marge: number
  /** A station used less than this is oversized, %. */
  plancher: number
  /** Availability: that of each machine, or `trs_manuel` for all. */
  trs_mode: 'fiche' | 'manuel'
  /** % */
  trs_manuel: number
  perte_niveau: NiveauPerte
  /** Measured losses, % of what the station treats. */
  pertes: ParPoste
  /** Matter added, % of what enters the station. */
  apports: ParPoste
  /** What the type process proposes to add: it only names the origin of an equal entry of `apports`. */
  apports_proposes?: ParPoste<ApportPropose>
  /** Density where it is not that of the line, kg/m³. */
  masses_volumiques: ParPoste
  /** Storage aimed at, days. */
  autonomie: number
  /** Overall yield aimed at, %. */
  rendement_cible: number | null
}

export const parametresDimensionnement = (): ParametresDimensionnement => ({
  mode: 'entree',
  quantite: 1000,
  quantite_unite: 'kg',
  duree: 10,
  marge: 10,
  plancher: 30,
  trs_mode: 'fiche',
  trs_manuel: 85,
  perte_niveau: 'typique',
  pertes: {},
  apports: {},
  masse_unitaire: MASSE_UNITAIRE,
  masse_volumique: 1000,
  masses_volumiques: {},
  masse_palette: MASSE_PALETTE,
  autonomie: 2,
  rendement_cible: null,
})

/** What the user entered for a station; NaN without a number. */
export const valeurPoste = (valeurs: ParPoste | undefined, uid: string): number =>
  valeurs && Object.hasOwn(valeurs, uid) ? num(valeurs[uid]) : Number.NaN

/** What is wrong with the parameters, in the language of the calculation; empty when they are sound. */
export function verifierParametres(p: ParametresDimensionnement): string[] {
  const messages: string[] = []
  const exiger = (condition: boolean, message: string, ...valeurs: unknown[]) => {
    if (!condition) messages.push(valeurs.length > 0 ? traduireFormat(message, ...valeurs) : traduire(message))
  }
  /** Counts the stations whose entry is a number that cannot be. */
  const exigerPostes = (valeurs: ParPoste, horsBornes: (valeur: number) => boolean, message: string) => {
    const fautifs = Object.values(valeurs).filter((valeur) => horsBornes(num(valeur))).length
    exiger(fautifs === 0, message, fautifs)
  }
  exiger(
    estNombre(p.quantite) && p.quantite > 0,
    tx(
      'La quantité à traiter doit être un nombre strictement positif.',
      'The quantity to process must be a number above zero.',
    ),
  )
  exiger(
    estNombre(p.duree) && p.duree > 0 && p.duree <= 24,
    tx(
      'La durée de service quotidienne doit être comprise entre 0 et 24 heures.',
      'The daily operating time must be between 0 and 24 hours.',
    ),
  )
  exiger(
    estNombre(p.marge) && p.marge >= 0 && p.marge <= 100,
    tx('La marge de sécurité doit être comprise entre 0 et 100 %.', 'The safety margin must be between 0 and 100 %.'),
  )
  exiger(
    estNombre(p.plancher) && p.plancher >= 0 && p.plancher < 100,
    tx(
      "Le taux d'utilisation plancher doit être compris entre 0 et 100 %.",
      'The minimum utilisation must be between 0 and 100 %.',
    ),
  )
  exiger(
    p.trs_mode !== 'manuel' || (estNombre(p.trs_manuel) && p.trs_manuel > 0 && p.trs_manuel <= 100),
    tx(
      'Le taux de disponibilité doit être compris entre 0 et 100 %.',
      'The availability rate must be between 0 and 100 %.',
    ),
  )
  exiger(
    niveauxPerte.includes(p.perte_niveau ?? 'typique'),
    tx(
      "L'hypothèse de perte matière doit être « min », « typique » ou « max ».",
      'The material loss assumption must be « min », « typique » or « max ».',
    ),
  )
  exigerPostes(
    p.pertes,
    (perte) => perte < 0 || perte >= 100,
    tx(
      '%d perte(s) matière saisie(s) hors bornes : une perte se situe entre 0 et 100 %%.',
      '%d material loss(es) out of range: a loss lies between 0 and 100 %%.',
    ),
  )
  exigerPostes(
    p.apports,
    (apport) => apport < 0 || apport > 2000,
    tx(
      '%d apport(s) de matière hors bornes : un apport se situe entre 0 et 2 000 %% du flux entrant.',
      '%d material addition(s) out of range: an addition lies between 0 and 2,000 %% of the incoming flow.',
    ),
  )
  for (const champ of parametresMachine)
    exiger(
      estNombre(p[champ]) && p[champ] > 0,
      tx(
        'Le paramètre « %s » doit être un nombre strictement positif.',
        'The parameter « %s » must be a number above zero.',
      ),
      traduire(nomsParametres[champ]),
    )
  exiger(
    unitesQuantite.includes(p.quantite_unite ?? 'kg'),
    tx(
      "L'unité de saisie de la quantité doit être « kg », « L », « u » ou « pal ».",
      'The unit of the quantity must be « kg », « L », « u » or « pal ».',
    ),
  )
  exigerPostes(
    p.masses_volumiques,
    (masse) => masse <= 0,
    tx(
      '%d masse(s) volumique(s) de poste hors bornes : une masse volumique est strictement positive.',
      '%d station density(ies) out of range: a density is above zero.',
    ),
  )
  return messages
}

const estNombre = (valeur: unknown): valeur is number => Number.isFinite(valeur)

/** What some machines ask for, in the order in which it is shown. */
export const parametresMachine = ['masse_unitaire', 'masse_volumique', 'masse_palette', 'autonomie'] as const
export type ParametreMachine = (typeof parametresMachine)[number]

export const nomsParametres: Record<ParametreMachine, string> = {
  masse_unitaire: tx("Masse d'une unité conditionnée", 'Mass of one packaged unit'),
  masse_volumique: tx('Masse volumique du produit', 'Density of the product'),
  masse_palette: tx("Masse d'une palette", 'Mass of one pallet'),
  autonomie: tx('Autonomie de stockage visée', 'Storage aimed at'),
}

/** What the capacity units of the retained machines ask for. */
export function parametresNecessaires(
  blocs: readonly Pick<BlocLigne, 'appareil'>[],
  appareils: Appareils = appareilsParId(),
): ParametreMachine[] {
  const unites = blocs
    .map(({ appareil }) => appareils.get(appareil ?? '')?.unite)
    .filter((unite) => !estManquant(unite))
  const demandes = new Set<ParametreMachine | null>(unites.map(parametreMasseUnite))
  if (unites.some((unite) => typeUnite(unite) === 'stock')) demandes.add('autonomie')
  return parametresMachine.filter((parametre) => demandes.has(parametre))
}
