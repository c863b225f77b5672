import type { FicheEquipement } from '../../types.ts'
import { amont } from './amont.ts'
import { conversion } from './conversion.ts'
import { distillation } from './distillation.ts'
import { effluents } from './effluents.ts'
import { effluentsEau } from './effluents_eau.ts'
import { petrochimie } from './petrochimie.ts'
import { produits } from './produits.ts'
import { stockage } from './stockage.ts'
import { traitement } from './traitement.ts'
import { utilites } from './utilites.ts'

export const petrole: readonly FicheEquipement[] = [
  ...amont,
  ...stockage,
  ...distillation,
  ...conversion,
  ...traitement,
  ...petrochimie,
  ...utilites,
  ...produits,
  ...effluents,
  ...effluentsEau,
]
