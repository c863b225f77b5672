import type { FicheEquipement } from '../../types.ts'
import { exemples } from './exemples.ts'

export const minier: readonly FicheEquipement[] = [...exemples]
