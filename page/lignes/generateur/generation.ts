/** How the machines of the energy sector turn what passes into power or heat. */
import { chaudiere_combustible, cycle_vapeur } from '#page/calculs/index.ts'
import { arrondiPair } from '#page/calculs/noyau/index.ts'
import type { Appareil } from '#page/catalogues/index.ts'
import type { PropsAppareil } from '#sim/schema/index.ts'

/** Null for a machine that only treats its product. */
export function reglagesGeneration(fiche: Appareil | null, operation: string): PropsAppareil | null {
  // A station without a sheet ends here too, which lets the tests below read id and silhouette
  // freely.
  if (!fiche?.id.startsWith('eu_')) return null
  const { id, silhouette } = fiche
  if (silhouette === 'turbine_hydro') return turbineHydraulique(id)
  // The id is matched only for a generic silhouette; a compressor silhouette is enough by itself.
  if (silhouette === 'compresseur' || (silhouette === 'generique' && GROUPES.test(id))) return groupe(id, operation)
  if (silhouette === 'centrifugeuse' && id.startsWith('eu_turbine_')) return turbineVapeur(id)
  // A boiler whose id contains "recuperation" falls through to null and gets no fuel settings.
  if (operation.startsWith('eu_chaudiere') && silhouette === 'four_tubulaire' && !id.includes('recuperation'))
    return chaudiere(operation === 'eu_chaudiere_biomasse' || /bagasse|bois|lit_fluidise/.test(id))
  if (operation === 'eu_methanisation' && silhouette === 'cuve_agitee' && id.includes('digesteur'))
    return { generation: 'biogaz', ch4_nm3_t: 20, rendement_elec_pct: 38, rendement_th_pct: 45 }
  return null
}

/**
 * The first match decides: an id with both "pico" and "banki" gets 65, not 75. The head is 30 m
 * for all of them.
 */
const turbineHydraulique = (id: string): PropsAppareil => ({
  generation: 'hydro',
  rendement_elec_pct: /pico|pompe_turbine/.test(id) ? 65 : id.includes('banki') ? 75 : 88,
  chute_nette_m: 30,
})

const GROUPES = /groupe_|moteur_cogeneration|module_cogeneration|centrale_conteneurs/

/** Engines and gas turbines with their generator. */
const groupe = (id: string, operation: string): PropsAppareil => ({
  generation: 'combustible',
  rendement_elec_pct: id.includes('tag_industrielle') ? 33 : id.includes('microturbine') ? 28 : 38,
  pci_mj_kg: /gaz|cogeneration|tag_|microturbine/.test(id) ? 48 : 42.8,
  rendement_th_pct: operation === 'eu_cogeneration' || id.includes('cogeneration') ? 45 : 0,
})

/** Steam that the power per kilogram is worked out for, kg/h. */
const VAPEUR = 10_000

/**
 * The id alone picks the steam conditions: 22 bar, 350 °C and 2.5 bar at the outlet, or 40 bar,
 * 400 °C and 0.1 bar.
 */
function turbineVapeur(id: string): PropsAppareil {
  const contrePression = /contre_pression|monoetagee/.test(id)
  const [p1, T1, p2] = contrePression ? [22, 350, 2.5] : [40, 400, 0.1]
  // The 80 here and rendement_is_pct below are the same efficiency, so change them together.
  const cycle = cycle_vapeur(VAPEUR, p1, T1, p2, 80, 96)
  // Dividing by the reference flow gives energy per kilogram: 2,000 kW from 10,000 kg/h is 0.2
  // kWh/kg, which is also the value used when the cycle has no result.
  return {
    generation: 'vapeur',
    p_admission_bar: p1,
    T_admission_c: T1,
    p_echappement_bar: p2,
    rendement_is_pct: 80,
    kwh_par_kg: cycle.ok ? arrondiPair(cycle.P_elec / VAPEUR, 4) : 0.2,
  }
}

function chaudiere(biomasse: boolean): PropsAppareil {
  const [rendement, pci, humidite] = biomasse ? [75, 17.5, 50] : [88, 42, 0]
  // Uses the same 22 and 350 as the back-pressure turbine. If the calculation fails, 0.8 kWh/kg is
  // taken.
  const foyer = chaudiere_combustible(VAPEUR, 22, 350, 105, rendement, pci, humidite, 0)
  return {
    generation: 'chaudiere',
    combustible: biomasse ? 'bagasse' : 'fioul',
    kwh_th_par_kg: foyer.ok ? arrondiPair(foyer.Q / VAPEUR, 4) : 0.8,
    rendement_ch_pct: rendement,
  }
}
