/** Equipment of the catalogue that filters. */

/** What stays in the cake: the rejects, or the product. */
export type PartGateau = 'rejets' | 'sortie'

/** Discharges its cake in batches, whatever its mode; with what stays in it, where that is settled. */
export const FILTRES_CYCLE: Readonly<Record<string, PartGateau | null>> = {
  filtre_presse: 'rejets',
  presse_hydraulique_paquets: 'rejets',
  centrifugeuse_panier: 'rejets',
  ef_filtre_presse_boues: 'sortie',
  pg_ef_filtre_presse_boues: 'sortie',
  mn_filtre_presse: null,
  mn_a_filtre_presse_petit: null,
  mn_filtre_residus_secs: 'sortie',
  mn_concentrateur_centrifuge: 'sortie',
  mn_a_concentrateur_centrifuge_petit: 'sortie',
}

/** Discharges as it runs, unless it works in batches. */
export const FILTRES_CONTINU: ReadonlySet<string | undefined> = new Set([
  'presse_a_vis',
  'presse_double_vis',
  'presse_huile_vis_petite',
  'mn_presse_a_vis',
  'pg_filtre_amines',
  'pg_filtre_sable',
  'eau_filtre_sable_pression',
  'mn_eau_filtre_sable',
  'eu_filtre_sable_centrale',
  'eu_grille_degrilleur',
  'ef_degrilleur',
])

/** Unit operations whose equipment filters. */
export const OPS_FILTRE: ReadonlySet<string | undefined> = new Set([
  'filtration_op',
  'mn_filtration',
  'centrifugation_op',
  'tamisage_op',
  'mn_hydrocyclone',
])
