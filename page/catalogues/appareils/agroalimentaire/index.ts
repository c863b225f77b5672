import type { FicheEquipement } from '../../types.ts'
import { conditionnement } from './conditionnement.ts'
import { conditionnementEmballage } from './conditionnement_emballage.ts'
import { conditionnementEtiquetage } from './conditionnement_etiquetage.ts'
import { conservation } from './conservation.ts'
import { conservationSechage } from './conservation_sechage.ts'
import { conservationViande } from './conservation_viande.ts'
import { eaux } from './eaux.ts'
import { eauxEffluents } from './eaux_effluents.ts'
import { pretraitementBroyage } from './pretraitement_broyage.ts'
import { pretraitementLavage } from './pretraitement_lavage.ts'
import { pretraitementViande } from './pretraitement_viande.ts'
import { separation } from './separation.ts'
import { separationExtraction } from './separation_extraction.ts'
import { transformation } from './transformation.ts'
import { transformationMelange } from './transformation_melange.ts'
import { transportAmont } from './transport_amont.ts'
import { transportAmontStockage } from './transport_amont_stockage.ts'
import { transportAval } from './transport_aval.ts'

export const agroalimentaire: readonly FicheEquipement[] = [
  ...transportAmont,
  ...transportAmontStockage,
  ...pretraitementLavage,
  ...pretraitementBroyage,
  ...pretraitementViande,
  ...separation,
  ...separationExtraction,
  ...transformation,
  ...transformationMelange,
  ...conservation,
  ...conservationSechage,
  ...conservationViande,
  ...conditionnement,
  ...conditionnementEmballage,
  ...conditionnementEtiquetage,
  ...transportAval,
  ...eaux,
  ...eauxEffluents,
]
