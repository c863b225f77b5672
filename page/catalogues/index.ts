import { catalogueAppareils } from './appareils/index.ts'
import type { FicheEquipement } from './types.ts'

const parId = new Map(catalogueAppareils.map((fiche) => [fiche.id, fiche]))

export const appareilParId = (id: string): FicheEquipement | null => parId.get(id) ?? null

export type { Apport, DessinAppareil, FicheEquipement, Poste, ProcedeType, ProduitSim, Unite } from './types.ts'
export { catalogueAppareils }
