/** A brewery for tests: mash tun, filter, kettle, four fermenters in cascade, beer filter, bright tank. */
import type { EtapeDeRecette, NoeudSim, ProduitSim, PropsCuve, SchemaSim } from '#sim/schema/index.ts'
import { conduite, convoyeur, noeud, organe, usine } from '../usine_essai.ts'

/**
 * Nodes and recipe steps refer to these ids. One that is missing here would silently take the
 * properties of water: malt would become a liquid and fill a tank at 1000 kg/m³ instead of 550.
 */
export const produitsBrasserie: Record<string, ProduitSim> = {
  eau: { nom: 'Eau', rho: 1000, mu: 0.001, cp: 4185 },
  malt: { nom: 'Malt', phase: 'solide', rho: 1300, rho_vrac: 550, cp: 1700 },
  levure: { nom: 'Levure', rho: 1080, mu: 0.05 },
  houblon: { nom: 'Houblon', phase: 'solide', rho: 1100, rho_vrac: 400 },
  eau_usee: { nom: 'Eau usée', rho: 1000, mu: 0.001 },
}

/**
 * P-201 is built with `organe` directly and has no `protection_sec`, so a change here does not
 * reach it.
 */
const pompe = (id: string, q_nom_m3h: number) => organe('pompe', 'lobes', { q_nom_m3h, protection_sec: true }, 0.1, id)

/**
 * Takes hours and stores minutes: 48 becomes 2880.
 */
const phase = (nom: string, heures: number, T_c: number): EtapeDeRecette => ({
  type: 'phase',
  nom,
  duree_min: 60 * heures,
  T_c,
})

/**
 * Takes minutes, unlike `phase`, and converts them to hours because `phase` multiplies by 60
 * again: 45 becomes 0.75 and then 45. Passing hours here would make a rest sixty times too short.
 */
const palier = (nom: string, duree_min: number, T_c: number): EtapeDeRecette => ({
  ...phase(nom, duree_min / 60, T_c),
  duree_depuis: 'atteinte',
})

/**
 * The position in this list sets the last argument of each node: 30, 35, 40, 45. The names also
 * end up in line ids, pump ids and the log, where the three-week test looks for `FV-` followed by
 * a single character.
 */
const FERMENTEURS = ['FV-1', 'FV-2', 'FV-3', 'FV-4']

/**
 * Recipe steps name a line as `start>end`, after the two nodes that it joins in `brasserie`, so
 * renaming a node means renaming it in the recipes too. The 48 h phase at 18 °C repeats
 * `duree_ferm_j` and `T_ref_ferm_c`; change them together. Heating and cooling come from GF-101
 * alone.
 */
const fermenteur = (id: string, i: number): NoeudSim =>
  noeud(
    'cuve',
    id,
    {
      diametre_m: 2.6,
      hauteur_m: 4.8,
      fonction: 'fermentation',
      duree_ferm_j: 2,
      T_ref_ferm_c: 18,
      double_enveloppe: true,
      enveloppe_util: 'GF-101',
      recette_active: true,
      recette: [
        { type: 'charger', ligne: `J-101>${id}`, quantite: 23000, unite: 'L', fin_attente_min: 60 },
        phase('Fermentation', 48, 18),
        { type: 'temperature', nom: 'Coup de froid', T_c: 4 },
        phase('Garde', 6, 4),
        { type: 'recolte', ligne: `${id}>levure`, quantite: 2, unite: 'pct_contenu', entraine_pct: 20 },
        { type: 'vider', ligne: `${id}>J-102` },
        { type: 'nep', duree_min: 45, soude_kg: 15 },
      ],
      effluent_vers: 'egout',
    },
    30 + 5 * i,
  )

/**
 * Malt is dosed against the water of step 1, counted from one: 4500 L at 1000 kg/m³ is 4500 kg,
 * times 0.3 makes 1350 kg. A step inserted before the water would shift that reference. At the
 * rates of the two sources, water takes 30 minutes and malt 27.
 */
const EMPATAGE: PropsCuve = {
  diametre_m: 2,
  hauteur_m: 2.6,
  agitateur: true,
  double_enveloppe: true,
  enveloppe_util: 'CH-101',
  recette_active: true,
  recette: [
    { type: 'charger', nom: "Eau d'empâtage", ligne: 'eau>TK-101', quantite: 4500, unite: 'L' },
    { type: 'temperature', T_c: 52 },
    { type: 'charger', nom: 'Malt concassé', ligne: 'malt>TK-101', quantite: 0.3, unite: 'kg_par_kg', ref_etape: 1 },
    palier('Saccharification (bêta-amylase)', 45, 64),
    palier('Saccharification (alpha-amylase)', 20, 72),
    palier('Inactivation des enzymes', 10, 78),
    { type: 'vider', ligne: 'TK-101>F-101' },
    { type: 'nep', duree_min: 30 },
  ],
  effluent_vers: 'egout',
}

/**
 * One mash cannot supply the 8000 L asked for: 4500 kg of water and 1350 kg of malt make 5850 kg
 * even before the filter takes its loss. The charge therefore cannot finish on its amount, which
 * is why `fin_attente_min` matters here.
 */
const CUISSON: PropsCuve = {
  diametre_m: 2,
  hauteur_m: 2.6,
  double_enveloppe: true,
  enveloppe_util: 'CH-101',
  recette_active: true,
  recette: [
    { type: 'charger', ligne: 'F-101>TK-102', quantite: 8000, unite: 'L', fin_attente_min: 15 },
    { type: 'temperature', T_c: 99 },
    { type: 'ajout', produit: 'houblon', quantite: 6 },
    { type: 'maintenir', duree_min: 60 },
    { type: 'vider', ligne: 'TK-102>E-101' },
  ],
}

/**
 * Builds a new schematic at each call, so a test may replace its settings without touching
 * another's, though `EMPATAGE` and `CUISSON` are passed in as the same objects every time. The
 * product runs from TK-101 through F-101, TK-102 and E-101 to J-101, which spreads it over the
 * fermenters in lots of four; J-102 gathers it again for F-201, TK-301 and PK-101. Spent grain,
 * yeast and effluent leave through three separate `rebut` nodes.
 */
export const brasserie = (): SchemaSim =>
  usine(
    noeud('source', 'eau', { debit_kgh: 9000, T_entree_c: 15, z_base_m: 4 }),
    noeud('source', 'malt', { produit: 'malt', debit_kgh: 3000, z_base_m: 4 }),
    noeud('cuve', 'TK-101', EMPATAGE, 5),
    noeud(
      'operation',
      'F-101',
      {
        app_id: 'filtre_presse',
        cap_max_kgh: 8000,
        perte_min: 18,
        perte_typ: 20,
        perte_max: 22,
        effluent_vers: 'dreches',
      },
      10,
    ),
    noeud('rebut', 'dreches', {}, 12),
    noeud('cuve', 'TK-102', CUISSON, 15),
    noeud(
      'operation',
      'E-101',
      { traversee: 'en_charge', cap_max_kgh: 12000, thermique: 'consigne', T_sortie_c: 16 },
      20,
    ),
    noeud('jonction', 'J-101', { cascade_sorties: true, cascade_lots_par_cuve: 4 }, 25),
    ...FERMENTEURS.map(fermenteur),
    noeud('rebut', 'levure', {}, 50),
    noeud('rebut', 'egout', { destination: 'egout' }, 50),
    noeud('jonction', 'J-102', { cascade_entrees: true }, 55),
    noeud(
      'operation',
      'F-201',
      { op_type: 'filtration_op', cap_max_kgh: 8000, perte_typ: 1, effluent_vers: 'egout' },
      60,
    ),
    noeud(
      'cuve',
      'TK-301',
      { diametre_m: 2.6, hauteur_m: 4.8, cycle: true, sejour_h: 4, remplissage_max_pct: 90, cycle_attente_min: 30 },
      65,
    ),
    noeud('operation', 'PK-101', { cap_max_kgh: 6000, perte_typ: 1, effluent_vers: 'egout' }, 70),
    noeud('produit', 'biere', {}, 75),
    noeud('utilite', 'CH-101', { type_util: 'chaudiere_vapeur', puissance_kw: 1500, p_bar: 5 }, 80),
    noeud('utilite', 'GF-101', { type_util: 'groupe_glycol', puissance_kw: 400 }, 85),
    conduite('eau', 'TK-101'),
    convoyeur('malt', 'TK-101', {}, 'vis'),
    conduite('TK-101', 'F-101', { dn_mm: 65 }, [pompe('P-101', 8)]),
    conduite('F-101', 'TK-102', { dn_mm: 65 }, [pompe('P-102', 10)]),
    conduite('TK-102', 'E-101', { dn_mm: 65 }, [pompe('P-103', 10)]),
    conduite('E-101', 'J-101', { dn_mm: 65 }),
    ...FERMENTEURS.flatMap((id) => [
      conduite('J-101', id, { dn_mm: 65 }),
      conduite(id, 'J-102', { dn_mm: 65 }),
      conduite(id, 'levure', { dn_mm: 50 }, [pompe(`P-${id}`, 3)]),
    ]),
    conduite('J-102', 'F-201', { dn_mm: 65 }, [organe('pompe', 'lobes', { q_nom_m3h: 8 }, 0.1, 'P-201')]),
    conduite('F-201', 'TK-301', { dn_mm: 65 }, [pompe('P-202', 10)]),
    conduite('TK-301', 'PK-101', { dn_mm: 65 }, [pompe('P-301', 6)]),
    conduite('PK-101', 'biere'),
    { sim: { TH_eau_f: 0 } },
  )
