/** Key figures and costs of a run. */
import { COMBUSTIBLES, couts, propre, type Simulation } from '#sim/sans_ecran.ts'
import { type Cellule, chiffre, dire, duree, tableau } from './ecriture.ts'

/** A figure that the run has not counted is left out. */
export function chiffresCles(sim: Simulation): string {
  const { kpi } = sim
  const rangs: Cellule[][] = []
  // Keeps a row only if its value does not round to zero at the decimals shown: the limit is 0.05
  // with one decimal, 0.5 with none and 0.005 with two. Undefined, NaN and negative values drop
  // out as well, so callers can pass a figure unchecked.
  const noter = (libelle: string, valeur: number | undefined, unite: string, decimales = 1) => {
    if (valeur && valeur >= 0.5 * 10 ** -decimales) rangs.push([libelle, chiffre(valeur, decimales), unite])
  }
  // Adds one running total over all nodes; a node that does not keep it counts as zero.
  const desUtilites = (cle: 'vapeur' | 'appoint') =>
    Object.values(sim.st.n).reduce((somme, { cumul }) => somme + (cumul?.[cle] ?? 0), 0)

  // what leaves a power plant is no product
  const fini = kpi.elec_produite_kwh ? 0 : kpi.produit
  // With nothing fed in, the `&&` passes 0 on instead of dividing by it, and `noter` drops the
  // row. 800 kg out of 1000 kg gives 80 %. In a power plant `fini` is 0, which removes this row
  // too.
  noter(
    dire('Produit fini sur matière introduite', 'Finished product over material fed in'),
    kpi.introduit && (100 * fini) / kpi.introduit,
    '%',
  )
  noter(dire('Pertes de procédé', 'Process losses'), kpi.pertes, 'kg')
  // Does not go through `noter`, because the value is a time to be written as hours and minutes,
  // and even a target reached at 0 s must show.
  if (kpi.t_objectif !== null)
    rangs.push([dire('Objectif atteint à', 'Target reached at'), { chiffre: duree(kpi.t_objectif) }, ''])
  noter(dire('Pannes', 'Breakdowns'), sim.nb_pannes, '', 0)

  noter(dire('Électricité consommée', 'Electricity consumed'), kpi.energie_kwh, 'kWh')
  // Half a kilogram is the least that gives a ratio worth reading. 500 kWh for 2000 kg makes 250
  // kWh/t; the 1000 turns kilograms into tonnes.
  if (fini > 0.5)
    noter(
      dire('  par tonne de produit fini', '  per tonne of finished product'),
      (1000 * kpi.energie_kwh) / fini,
      'kWh/t',
    )
  noter(dire('Puissance appelée, pointe', 'Peak power demand'), kpi.P_pointe_kw, 'kW')
  noter(dire('Puissance produite, pointe', 'Peak power generated'), kpi.P_prod_max_kw, 'kW')
  noter(dire('Chaleur échangée', 'Heat exchanged'), kpi.chaleur_kwh, 'kWh')
  noter(dire('Chaleur de cogénération', 'Cogeneration heat'), kpi.chaleur_cogen_kwh, 'kWh')
  noter(dire('Froid produit', 'Cold produced'), kpi.froid_kwh, 'kWh')
  // Steam is counted in two places, by the nodes and by the power station; the row needs their
  // sum.
  noter(dire('Vapeur produite', 'Steam produced'), desUtilites('vapeur') + (kpi.vapeur_centrale_kg ?? 0), 'kg')
  noter(dire('Méthane produit', 'Methane produced'), kpi.methane_nm3, 'Nm³')
  // Electricity has its own row above. Other fuels take their label from `POSTES` under `comb_`
  // and their id, and their unit from `COMBUSTIBLES`, or none if the id is unknown there.
  for (const [id, quantite] of Object.entries(kpi.combustibles ?? {}))
    if (id !== 'electricite') noter(libelle(`comb_${id}`), quantite, propre(COMBUSTIBLES, id)?.unite ?? '')

  noter(dire('Eau de procédé', 'Process water'), kpi.eau_procede_m3, 'm³', 2)
  // The total of the nodes is divided by 1000 to give cubic metres: 1500 shows as 1.50.
  noter(dire("Eau d'appoint", 'Make-up water'), desUtilites('appoint') / 1000, 'm³', 2)
  noter(dire('Condensats perdus', 'Condensate lost'), kpi.condensats_perdus, 'kg')
  noter(dire('Nettoyages en place', 'Cleanings in place'), kpi.nep_nombre, '', 0)
  noter(dire('Eau de nettoyage', 'Cleaning water'), kpi.nep_eau_m3, 'm³', 2)
  // These labels come from the table of cost items, so a quantity here and its cost bear the same
  // name.
  noter(libelle('soude'), kpi.nep_soude_kg, 'kg')
  noter(libelle('rejet'), kpi.eau_rejetee_m3, 'm³', 2)
  noter(libelle('main_oeuvre'), kpi.main_oeuvre_h, 'h')
  return tableau(dire('Chiffres clés', 'Key figures'), rangs)
}

/** Empty for a schematic without prices. */
export function coutsExploitation(sim: Simulation, devise: string): string {
  // Cost rows, unit cost and sales are each optional. If none applies, `rangs` stays empty and
  // `tableau` answers an empty text, which the report leaves out.
  const { postes, total, par_kg, par_kwh, vente, marge } = couts(sim)
  const rang = (nom: string, montant: number): Cellule[] => [nom, chiffre(montant, 2), devise]
  const rangs = postes.map(({ cle, montant }) => rang(`  ${libelle(cle)}`, montant))
  if (rangs.length) {
    // The total goes in front once the items are there, so a plant without cost items gets no lone
    // total row.
    rangs.unshift(rang(dire("Coût d'exploitation", 'Operating cost'), total))
    // A cost per kWh, where there is one, takes the place of the cost per kg. If the chosen figure
    // is null there is no unit cost row.
    const [unitaire, unite] = par_kwh === null ? [par_kg, 'kg'] : [par_kwh, 'kWh']
    if (unitaire !== null)
      rangs.push([dire('Coût de revient', 'Unit cost'), chiffre(unitaire, 3), `${devise}/${unite}`])
  }
  // Outside the block above, so that sales and margin show even without cost items.
  if (vente > 0) rangs.push(rang(dire('Ventes', 'Sales'), vente), rang(dire('Marge', 'Margin'), marge))
  return tableau(dire('Coûts', 'Costs'), rangs)
}

/** By the key of their cost item. */
const POSTES: Record<string, [fr: string, en: string]> = {
  matieres: ['Matières premières', 'Raw materials'],
  electricite: ['Électricité', 'Electricity'],
  eau: ['Eau', 'Water'],
  soude: ['Soude', 'Caustic soda'],
  main_oeuvre: ["Main-d'œuvre", 'Labour'],
  rejet: ['Eau rejetée', 'Water discharged'],
  rebuts: ['Déchets et sous-produits', 'Waste and by-products'],
  comb_gasoil_groupe: ['Combustible des groupes', 'Fuel of the sets'],
  comb_gaz: ['Gaz naturel', 'Natural gas'],
  comb_fioul: ['Fioul lourd', 'Heavy fuel oil'],
  comb_gasoil: ['Gasoil', 'Diesel'],
  comb_gpl: ['GPL', 'LPG'],
  comb_bois: ['Bois', 'Wood'],
  comb_bagasse: ['Bagasse', 'Bagasse'],
  comb_charbon: ['Charbon', 'Coal'],
  comb_biogaz: ['Biogaz', 'Biogas'],
}

/**
 * A key without a text is shown as it is, so a new fuel or cost item still gets a readable row
 * until it is added to `POSTES`.
 */
function libelle(cle: string): string {
  const textes = propre(POSTES, cle)
  return textes ? dire(...textes) : cle
}
