import type { FicheEquipement } from '../../types.ts'
import { classification } from './classification.ts'
import { comminution } from './comminution.ts'
import { concentration } from './concentration.ts'
import { concentrationFlottation } from './concentration_flottation.ts'
import { deshydratation } from './deshydratation.ts'
import { extraction } from './extraction.ts'
import { extractionConvoyage } from './extraction_convoyage.ts'
import { hydrometallurgie } from './hydrometallurgie.ts'
import { hydrometallurgieMetaux } from './hydrometallurgie_metaux.ts'
import { produit } from './produit.ts'
import { pyrometallurgie } from './pyrometallurgie.ts'
import { rejets } from './rejets.ts'
import { rejetsEau } from './rejets_eau.ts'

export const minier: readonly FicheEquipement[] = [
  ...extraction,
  ...extractionConvoyage,
  ...comminution,
  ...classification,
  ...concentration,
  ...concentrationFlottation,
  ...deshydratation,
  ...hydrometallurgie,
  ...hydrometallurgieMetaux,
  ...pyrometallurgie,
  ...produit,
  ...rejets,
  ...rejetsEau,
]
