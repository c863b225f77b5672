/** The line that each sector's guided assistant is working on. */
import type { Secteur } from '#commun/index.ts'
import type { BlocLigne } from '../bloc.ts'
import type { LigneDimensionnee } from '../dimensionnement/ligne.ts'
import { type ParametresDimensionnement, parametresDimensionnement } from '../dimensionnement/parametres.ts'
import { etatsParSecteur } from '../etats_secteurs.ts'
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

export const {
  etats: etatAssistant,
  etatSecteur: etatAssistantSecteur,
  accompagner,
  modifier,
} = etatsParSecteur('assistant', (lu) => lireEtatAssistant(lu, etatAssistantVierge()))

/** What the user does to the line or its parameters: the result no longer holds, and its screens close. */
export const modifierLigne = (secteur: Secteur, champs: Partial<EtatAssistant>): void =>
  modifier(secteur, { ...champs, ...sansResultat(etatAssistantSecteur(secteur)) })

const sansResultat = ({ ecranMax }: EtatAssistant): Pick<EtatAssistant, 'res' | 'ecranMax'> => ({
  res: null,
  ecranMax: Math.min(ECRANS.production, ecranMax) as Ecran,
})
