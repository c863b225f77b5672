import type { FicheEquipement } from '../types.ts'
import { agroalimentaire } from './agroalimentaire/index.ts'
import { energie } from './energie/index.ts'
import { minier } from './minier/index.ts'
import { petrole } from './petrole/index.ts'

export const catalogueAppareils: readonly FicheEquipement[] = [...agroalimentaire, ...minier, ...petrole, ...energie]
