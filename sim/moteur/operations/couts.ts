import { nombreOuDefaut as num } from '#sim/schema/index.ts'
import { propre } from '../produits.ts'
import type { Simulation } from '../simulation.ts'

export interface PosteCout {
  /** `matieres`, `electricite`, `comb_gasoil_groupe`, `eau`, `soude`, `main_oeuvre`, `comb_<fuel>`, `rejet`, `rebuts`. */
  cle: string
  /** Missing for raw materials and rejects, which have prices of their own. */
  quantite?: number
  montant: number
}

/** Money in the application's currency. */
export interface BilanCouts {
  postes: PosteCout[]
  total: number
  /** Per kg of finished product, and per kWh produced; null without any. */
  par_kg: number | null
  par_kwh: number | null
  vente: number
  marge: number
}

/** What the run has cost so far, at the user's prices. An item without a price is left out. */
export function couts(sim: Simulation): BilanCouts {
  const { kpi, fs } = sim
  const prix = (cle: string) => num(propre(fs.sim?.couts ?? {}, cle), 0)
  const postes: PosteCout[] = []
  const tarifer = (cle: string, quantite = 0, tarif = cle) => {
    if (quantite > 0 && prix(tarif) !== 0) postes.push({ cle, quantite, montant: quantite * prix(tarif) })
  }

  let matieres = 0
  let rebuts = 0
  let vente = (kpi.reseau_export_kwh ?? 0) * prix('vente_electricite_kwh')
  for (const noeud of fs.noeuds) {
    const etat = sim.st.n[noeud.id]
    if (!etat) continue
    if (noeud.genre === 'source') matieres += etat.sorti_cumul * num(noeud.props.prix_kg, 0)
    else if (noeud.genre === 'produit') vente += etat.m * num(noeud.props.prix_kg, 0)
    else if (noeud.genre === 'rebut') rebuts += (etat.m / 1000) * num(noeud.props.cout_t, 0)
  }

  const produite = kpi.elec_produite_kwh ?? 0
  if (matieres !== 0) postes.push({ cle: 'matieres', montant: matieres })
  tarifer('electricite', produite > 0 ? kpi.reseau_import_kwh : kpi.energie_kwh, 'electricite_kwh')
  tarifer('comb_gasoil_groupe', kpi.brule_kg, 'comb_gasoil')
  tarifer('eau', (kpi.eau_procede_m3 ?? 0) + (kpi.nep_eau_m3 ?? 0), 'eau_m3')
  tarifer('soude', kpi.nep_soude_kg, 'soude_kg')
  tarifer('main_oeuvre', kpi.main_oeuvre_h, 'main_oeuvre_h')
  // electricity has been paid for above
  for (const [id, quantite] of Object.entries(kpi.combustibles ?? {}))
    if (id !== 'electricite') tarifer(`comb_${id}`, quantite)
  tarifer('rejet', kpi.eau_rejetee_m3, 'rejet_m3')
  if (rebuts !== 0) postes.push({ cle: 'rebuts', montant: rebuts })

  const total = postes.reduce((somme, { montant }) => somme + montant, 0)
  return {
    postes,
    total,
    par_kg: kpi.produit > 0 ? total / kpi.produit : null,
    par_kwh: produite > 0.5 ? total / produite : null,
    vente,
    marge: vente - total,
  }
}
