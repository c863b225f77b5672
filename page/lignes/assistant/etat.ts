/** The line that each sector's guided assistant is working on. */
import { get, readonly, writable } from 'svelte/store'
import { SECTEURS, type Secteur } from '#commun/index.ts'
import { inscrirePage, marquerModifie } from '#page/socle/index.ts'
import type { BlocLigne } from '../bloc.ts'
import type { LigneDimensionnee } from '../dimensionnement/ligne.ts'
import { type ParametresDimensionnement, parametresDimensionnement } from '../dimensionnement/parametres.ts'
import type { ControleLigne } from '../verification.ts'
import { ECRANS, type Ecran } from './ecrans.ts'
import { lireEtatAssistant } from './lecture.ts'

export interface EtatAssistant {
  ecran: Ecran
  /** The last screen that is open. */
  ecranMax: Ecran
  blocs: readonly BlocLigne[]
  nom: string
  /** The user typed the name: an empty one then stays empty. */
  nomModifie: boolean
  procedeType: string | null
  p: ParametresDimensionnement
  /** Null as soon as something changes that it rests on. */
  res: LigneDimensionnee | null
  /** Last check of the line; null once the line has changed. */
  controle: ControleLigne | null
  /** Last message about stations without equipment. */
  msg2: string | null
}

export const etatAssistantVierge = (): EtatAssistant => ({
  ecran: ECRANS.ligne,
  ecranMax: ECRANS.ligne,
  blocs: [],
  nom: '',
  nomModifie: false,
  procedeType: null,
  p: parametresDimensionnement(),
  res: null,
  controle: null,
  msg2: null,
})

type Etats = Readonly<Record<Secteur, EtatAssistant>>

const lire = (part: unknown): Etats => {
  const parSecteur = typeof part === 'object' && part !== null ? (part as Record<string, unknown>) : {}
  return Object.fromEntries(
    SECTEURS.map((secteur) => [secteur, lireEtatAssistant(parSecteur[secteur], etatAssistantVierge())]),
  ) as unknown as Etats
}

const etats = writable(lire(null))

/** By sector. Only the commands change it. */
export const etatAssistant = readonly(etats)

export const etatAssistantSecteur = (secteur: Secteur): EtatAssistant => get(etats)[secteur]

/** What the page itself does, such as opening a screen: the project counts as saved still. */
export const accompagner = (secteur: Secteur, champs: Partial<EtatAssistant>): void =>
  etats.update((tous) => ({ ...tous, [secteur]: { ...tous[secteur], ...champs } }))

/** What the user does. */
export function modifier(secteur: Secteur, champs: Partial<EtatAssistant>): void {
  accompagner(secteur, champs)
  marquerModifie()
}

/** What the user does to the line or its parameters: the result no longer holds, and its screens close. */
export const modifierLigne = (secteur: Secteur, champs: Partial<EtatAssistant>): void =>
  modifier(secteur, { ...champs, ...sansResultat(etatAssistantSecteur(secteur)) })

export const sansResultat = ({ ecranMax }: EtatAssistant): Pick<EtatAssistant, 'res' | 'ecranMax'> => ({
  res: null,
  ecranMax: Math.min(ECRANS.production, ecranMax) as Ecran,
})

inscrirePage('assistant', { exporter: () => get(etats), importer: (part) => etats.set(lire(part)) })
