/*
 * Holds typical concentrations of untreated effluents by id, and derives from the same table the
 * choices offered to the user. `charge_polluante` looks up the id chosen and takes the figures
 * from here. The id "mesure" stands for the user's own values and must stay out of the table, or
 * it would replace them.
 */
import { tx } from '#commun/index.ts'

interface EffluentType {
  /**
   * Also serves as the key of the choice record, so two effluents with the same name in one
   * language would leave only the later one to choose.
   */
  nom: string
  /** Concentrations in mg/L; null where the source gives none. */
  DCO: number
  /**
   * Has to stay at or below `DCO`; otherwise `charge_polluante` refuses the calculation whenever
   * this effluent is chosen.
   */
  DBO5: number
  /**
   * Null lets the user's entry through, whereas 0 would count as a documented value and override
   * it.
   */
  MES: number | null
  NTK: number | null
  /**
   * Returned with the loads when this effluent is chosen, to say where the figures come from.
   */
  source: string
}

const MANUEL = 'World Bank Group (1998), Pollution Prevention and Abatement Handbook'

/** What untreated effluents usually hold. */
export const effluents_types = (): Record<string, EffluentType> => ({
  domestique: {
    nom: tx('Eaux usées domestiques (force moyenne)', 'Domestic sewage (medium strength)'),
    DCO: 430,
    DBO5: 190,
    MES: 210,
    NTK: 40,
    source: 'Metcalf & Eddy (2003), Wastewater Engineering: Treatment and Reuse, 4th edition',
  },
  laiterie: {
    nom: tx('Laiterie (effluent mixte)', 'Dairy (mixed effluent)'),
    DCO: 2500,
    DBO5: 1500,
    MES: 500,
    NTK: 90,
    source: `Slavov (2017), General characteristics and treatment possibilities of dairy wastewater, Food Technology and Biotechnology 55; ${MANUEL}, dairy industry`,
  },
  brasserie: {
    nom: tx('Brasserie', 'Brewery'),
    DCO: 3000,
    DBO5: 1800,
    MES: 300,
    NTK: 50,
    source: `${MANUEL}, breweries; Simate et al. (2011), The treatment of brewery wastewater for reuse, Desalination 273`,
  },
  abattoir: {
    nom: tx('Abattoir', 'Slaughterhouse'),
    DCO: 4200,
    DBO5: 1200,
    MES: 1160,
    NTK: 430,
    source:
      'Bustillo-Lecompte & Mehrvar (2015), Slaughterhouse wastewater characteristics, treatment, and management, Journal of Environmental Management 161',
  },
  conserverie: {
    nom: tx('Conserverie de fruits et légumes', 'Fruit and vegetable cannery'),
    DCO: 1200,
    DBO5: 700,
    MES: 250,
    NTK: null,
    source: `${MANUEL}, fruit and vegetable processing (loads per tonne over the volume discharged)`,
  },
  huilerie_palme: {
    nom: tx('Huilerie de palme (POME)', 'Palm oil mill (POME)'),
    DCO: 50000,
    DBO5: 25000,
    MES: 18000,
    NTK: 750,
    source: `Ma (2000), Environmental management for the palm oil industry, Palm Oil Developments 30; ${MANUEL}, vegetable oil processing`,
  },
  raffinerie: {
    nom: tx('Raffinerie de pétrole (eaux de procédé)', 'Oil refinery (process water)'),
    DCO: 450,
    DBO5: 200,
    MES: null,
    NTK: null,
    source: `${MANUEL}, petroleum refining`,
  },
})

/** Choices of the effluent field, `{ label: id }`: the user's own measurements first. */
export const choix_effluents = (): Record<string, string> => ({
  [tx('Mes mesures (valeurs saisies)', 'My measurements (values entered)')]: 'mesure',
  ...Object.fromEntries(Object.entries(effluents_types()).map(([id, { nom }]) => [nom, id])),
})
