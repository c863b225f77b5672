import type { FicheEquipement } from '../../types.ts'
import { biomasse } from './biomasse.ts'
import { biomasseBiogaz } from './biomasse_biogaz.ts'
import { eaux } from './eaux.ts'
import { hydro } from './hydro.ts'
import { hydroTurbines } from './hydro_turbines.ts'
import { reseau } from './reseau.ts'
import { thermique } from './thermique.ts'
import { thermiqueVapeur } from './thermique_vapeur.ts'

export const energie: readonly FicheEquipement[] = [
  ...hydro,
  ...hydroTurbines,
  ...thermique,
  ...thermiqueVapeur,
  ...biomasse,
  ...biomasseBiogaz,
  ...reseau,
  ...eaux,
]
