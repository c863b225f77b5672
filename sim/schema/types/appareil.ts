import type { Nombre, PhaseProduit } from './document.ts'
import type { PropsCascade, PropsCommunes } from './noeuds.ts'

/** Settings of process equipment. */
export interface PropsAppareil
  extends PropsCommunes,
    PropsCascade,
    PropsMatiere,
    PropsEau,
    PropsFiltre,
    PropsThermiqueAppareil,
    PropsGeneration {
  /** Id of the catalogue's equipment, of its drawings and of its unit operation. */
  app_id?: string
  silhouette?: string
  symbole?: string
  op_type?: string
  /** Unit in which the catalogue gives the capacity, such as kg/h or u/h. */
  unite?: string
  /** m; 2 × 1.8. */
  largeur_m?: Nombre
  hauteur_m?: Nombre
  /** A new capacity scales the size; true. */
  taille_suit_capacite?: boolean
  /** Height of inlet and outlet where goods roll through, m. */
  hauteur_convoyage_m?: Nombre
  /** Otherwise: inlet and outlet as a fraction of the height; 0.8 and 0.25. */
  h_entree_rel?: Nombre
  h_sortie_rel?: Nombre

  /** Capacity and least flow of one unit, kg/h; 1000 and 0. */
  cap_max_kgh?: Nombre
  cap_min_kgh?: Nombre
  /** Units in parallel; 1. */
  n_unites?: Nombre
  /** Continuous or by batches; `continu`. */
  mode?: 'continu' | 'discontinu'
  /** Residence time, 5, or batch cycle, 60, min. */
  sejour_min?: Nombre
  /** Batch of one unit, kg; capacity × cycle when missing. */
  lot_kg?: Nombre
  /** true */
  marche?: boolean
  /** Open machine, or passed through under pressure; `ouverte`. */
  traversee?: 'ouverte' | 'en_charge'
  /** Pressure drop at nominal flow, bar; 1. */
  dp_nominal_bar?: Nombre
  /** Lowest, typical and highest loss, %; 0. */
  perte_min?: Nombre
  perte_typ?: Nombre
  perte_max?: Nombre
  /** Availability, 0.3 to 1; 0.85. */
  trs?: Nombre
  /** kW; 0. */
  puissance_kw?: Nombre
  /** People at the station; 0. */
  operateurs?: Nombre
}

/** What leaves the equipment, and where to. */
export interface PropsMatiere {
  /** Product id and phase at the outlet; as at the inlet when empty. */
  produit_sortie?: string
  /** The new product keeps the constituents of the inlet. */
  garder_composition?: boolean
  phase_sortie?: '' | PhaseProduit
  /** Share of each constituent that stays in the product, %; `_autres` for those not listed. */
  separation?: Record<string, Nombre>
  conversions?: Conversion[]
  soutirages?: Soutirage[]
  /** The draw-offs follow the boiling ranges of a crude, helped by stripping steam, °C; 20. */
  coupes_tbp?: boolean
  gain_strip_c?: Nombre
  /** Node id that collects the losses, and what they become; `eau_usee`. */
  effluent_vers?: string
  effluent_produit?: string
}

/** Reaction: part of one constituent becomes another. */
export interface Conversion {
  de?: string
  vers?: string
  /** Share converted, %; 100. */
  rendement_pct?: Nombre
  /** Reagents, kg per kg converted by product id, and what they become; `sulfates`. */
  consomme?: Record<string, Nombre>
  sous_produit?: string
  /** kg formed per kg converted; 1. `prise` supplies or takes the difference; `eau`. */
  facteur?: Nombre
  prise?: string
}

/** Side draw-off. */
export interface Soutirage {
  /** Node id. */
  vers?: string
  /** Product id; that of the inlet when missing. */
  produit?: string
  /** Share drawn of each constituent, %; 100. */
  constituants?: Record<string, Nombre>
  /** °C; that of the inlet when missing. */
  T_c?: Nombre
  /** Boiling range of a crude cut, °C; without an end it is the bottom. */
  T_debut?: Nombre
  T_fin?: Nombre
}

/** Water, treatment of water, cleaning in place. */
export interface PropsEau {
  /** Water used, L per tonne, and the node id that receives it. */
  eau_l_t?: Nombre
  eau_vers?: string
  /** Removal by water-quality parameter, %; pH: shift. Those of the equipment when missing. */
  abattements?: Record<string, Nombre>
  ph_cible?: Nombre
  nep_active?: boolean
  /** Hours of running between cleanings; 8. */
  nep_toutes_h?: Nombre
  /** min; 45. */
  nep_duree_min?: Nombre
  /** Water, L; 1000, and caustic soda, kg; 0, of one cleaning. */
  nep_eau_l?: Nombre
  nep_soude_kg?: Nombre
}

/** Cake of a filter. */
export interface PropsFiltre {
  /** By equipment when empty. */
  gateau?: '' | 'cycle' | 'continu' | 'aucun'
  /** What stays in the cake: the rejects, or the product. */
  gateau_part?: '' | 'rejets' | 'sortie'
  gateau_max_kg?: Nombre
  /** Time of a discharge, min; 10. */
  debatissage_min?: Nombre
  /** Time without arrival that ends a batch, min; 10. */
  debatissage_apres_min?: Nombre
  /** Longest filtration of one charge, min. */
  filtration_max_min?: Nombre
}

/** Heat given to the product or taken from it. */
export interface PropsThermiqueAppareil {
  /** None, imposed outlet temperature, heat exchanger; `aucun`. */
  thermique?: 'aucun' | 'consigne' | 'echangeur'
  /** Imposed temperature, °C; no change when missing. */
  T_sortie_c?: Nombre
  /** Own burners (also the fuel of a `chaudiere`), and their efficiency, %; 88. */
  combustible?: string
  rendement_four_pct?: Nombre
  /** Share vaporised, %; 0, at kJ/kg; 300. */
  vaporisation_pct?: Nombre
  chaleur_latente_kj_kg?: Nombre

  /** Node id of the unit that feeds the service side when no service line does. */
  service_de?: string
  /** Service fluid without a unit: °C; 90, J/(kg·K); 4185. Its flow, kg/h; 2000. */
  T_service_c?: Nombre
  cp_service?: Nombre
  m_service_kgh?: Nombre
  /** Design pressure of the service side, bar; 10. */
  p_calcul_serv_bar?: Nombre
  dp_serv_bar?: Nombre

  /** `calcule` works out U; otherwise `U_wm2k` holds; 1500. */
  calcul_U?: '' | 'calcule'
  U_wm2k?: Nombre
  /** m²; 2. */
  A_m2?: Nombre
  /** Counter-current when empty. */
  circulation?: '' | 'co_courant'
  /** A valve on the service side holds the outlet temperature, °C; 10. */
  regul_sortie?: boolean
  T_sortie_consigne_c?: Nombre
  /** `plaques` */
  type_echangeur?: 'plaques' | 'tubulaire' | 'raclee'
  /** Plates: gap, 3; area, 0.5; width, 0.4; passes, 1. */
  ecart_mm?: Nombre
  surface_plaque_m2?: Nombre
  largeur_plaque_m?: Nombre
  passes?: Nombre
  /** Tubes: number, 7; diameter, 23. */
  n_tubes?: Nombre
  d_tube_mm?: Nombre
  /** Scraped surface: cylinder, 150; rotor, 300. */
  d_cylindre_mm?: Nombre
  rotor_tr_min?: Nombre
  /** Fouling, m²·K/W; 0.0001, and its growth per hour of running; 0. */
  encrassement_m2kw?: Nombre
  encrassement_croissance?: Nombre

  /** Check the pasteurisation value. */
  pasteurisation?: boolean
  /** Reference temperature, 72; z, 7; required value, 0.25; decimal reduction time, 0.05. */
  Tref_c?: Nombre
  z_c?: Nombre
  P_cible_min?: Nombre
  D_ref_min?: Nombre
}

/** Power made from what passes. */
export interface PropsGeneration {
  generation?: '' | 'hydro' | 'combustible' | 'vapeur' | 'chaudiere' | 'biogaz'
  /** %; 88 for `hydro`, else 38. */
  rendement_elec_pct?: Nombre
  /** Heat recovered, %; 0, 45 for `biogaz`. */
  rendement_th_pct?: Nombre
  /** MJ/kg; 42.8. */
  pci_mj_kg?: Nombre
  /** Electricity per kg of steam; 0.2. */
  kwh_par_kg?: Nombre
  /** Heat per kg of steam, 0.8, and boiler efficiency, %; 85. */
  kwh_th_par_kg?: Nombre
  rendement_ch_pct?: Nombre
  /** Methane per tonne of substrate, Nm³; 20. */
  ch4_nm3_t?: Nombre
  /** Only shown. */
  chute_nette_m?: Nombre
  p_admission_bar?: Nombre
  T_admission_c?: Nombre
  p_echappement_bar?: Nombre
  rendement_is_pct?: Nombre
  moteur?: string
}
