import type { DefautsPompe, Phase, ProduitSim, TypeConvoyeur, Unite } from '#page/catalogues/index.ts'
import type { DefUtilite, PropsUtilite, PropsVanne, TypeUtilite } from '#sim/schema/index.ts'

/** What a schematic of one sector can be made of. Texts are in one language; ids and figures belong to both. */
export interface CatalogueSim {
  cuves: CuveCatalogue[]
  pompes: PompeCatalogue[]
  vannes: VanneCatalogue[]
  instruments: InstrumentCatalogue[]
  convoyeurs: ConvoyeurCatalogue[]
  /** By id, without a prototype: ids come from files. The user's own products join them. */
  produits: Record<string, ProduitCatalogue>
  /** Pipe materials: id and label. */
  materiaux: [id: string, nom: string][]
  /** Nominal diameters, mm. */
  dn: number[]
  utilites: UtiliteCatalogue[]
  organes_service: TypeMateriel[]
  appareils: AppareilSim[]
  /** Currency symbol. */
  devise: string
}

export interface TypeMateriel {
  id: string
  nom: string
  /** What it is for, and where it ends. */
  desc: string
}

export interface CuveCatalogue extends TypeMateriel {
  diametre_m: number
  hauteur_m: number
  /** Lying tank only. */
  longueur_m?: number
}

/** `defauts` are the settings that a new pump, conveyor or unit starts with. */
export interface PompeCatalogue extends TypeMateriel {
  volumetrique: boolean
  defauts: DefautsPompe
}

export interface VanneCatalogue extends TypeMateriel {
  actionneur: NonNullable<PropsVanne['actionneur']> | 'aucun'
  carac: NonNullable<PropsVanne['caracteristique']>
}

export interface InstrumentCatalogue extends TypeMateriel {
  genre: 'instrument' | 'filtre'
}

export interface ConvoyeurCatalogue extends TypeMateriel {
  defauts: TypeConvoyeur['defauts']
}

export interface UtiliteCatalogue extends TypeMateriel {
  id: TypeUtilite
  famille: DefUtilite['famille']
  defauts: PropsUtilite
}

export type ProduitCatalogue = Omit<ProduitSim, 'secteurs'>

/** One text stands as it is, several as a list. */
export type Textes = string | string[]

/** A machine: its equipment sheet reduced to what the simulator needs. */
export interface AppareilSim {
  id: string
  nom: string
  /** Base drawing, and the drawing of its own. */
  silhouette: string
  symbole: string
  /** The unit operation that is its trade. */
  op: string
  /** Group of the palette and its place there. */
  role: string
  role_rang: number
  fiche: {
    type: string
    operations: Textes
    avantages: string
    limites: string
    matieres: Textes
    objectifs: Textes
    constructeurs: Textes
    /** Type processes of the sector that use it. */
    exemples: Textes
    source: string
  }
  op_nom: string
  /** One machine, whatever its own unit. */
  cap_min_kgh: number
  cap_max_kgh: number
  /** The range in its own unit: "20 000 – 200 000 kg/h". */
  cap_txt: string
  unite: Unite
  /** % */
  perte: [min: number, typique: number, max: number]
  /** Availability, 0 to 1. */
  trs: number
  /** kW */
  puissance: number
  /** L per tonne; null for a dry machine. */
  eau: number | null
  /** m */
  enc: [longueur: number, largeur: number, hauteur: number]
  mode: 'continu' | 'discontinu'
  /** Open to the air, or passed through under the pressure of the line. */
  traversee: 'ouverte' | 'en_charge'
  /** Phase of the product that leaves; empty when the machine does not change it. */
  phase_sortie: Phase | ''
}
