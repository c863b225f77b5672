/** What came in against what went out or stayed. Both sides are counted apart: their difference proves the run. */
import { masseTenue, type Simulation } from '#sim/sans_ecran.ts'
import { type Cellule, chiffre, dire, tableau } from './ecriture.ts'

type Poste = [libelle: string, quantite: number]

/** `depart`: kg in tanks and pipes at the start. */
export function bilanMatiere(sim: Simulation, depart: number): string {
  const livre = somme(Object.values(sim.st.n).map(({ sorti_cumul }) => sorti_cumul))
  const entrees: Poste[] = [
    [dire('Stock au départ', 'Held at the start'), depart],
    [dire('Matières premières', 'Raw materials'), livre],
    [dire('Eaux, condensats et ajouts', 'Water, condensate and additions'), sim.kpi.introduit - livre],
  ]
  return bilan(dire('Bilan matière', 'Mass balance'), 'kg', entrees, destinations(sim))
}

/** All the matter that the run can account for, kg. */
export const masseConnue = (sim: Simulation): number => total(destinations(sim))

function destinations(sim: Simulation): Poste[] {
  const { produit, rebut, pertes, debordements, evapore = 0, co2_kg = 0, brule_kg = 0, biogaz_kg = 0 } = sim.kpi
  // a loss that was sent to a node is counted there; the cleaning water that went with it is no loss
  const collectees = somme(Object.values(sim.st.n).map(({ evacue, nep_eau_l }) => evacue && evacue - nep_eau_l))
  return [
    [dire('Produit fini', 'Finished product'), produit],
    [dire('Rejets et sous-produits', 'Discharges and by-products'), rebut],
    [dire('Pertes non collectées', 'Losses not collected'), pertes - collectees],
    [dire('Débordements', 'Overflows'), debordements],
    [dire('Eau évaporée des cuves', 'Water evaporated from tanks'), evapore],
    [dire('CO2 de fermentation', 'Fermentation CO2'), co2_kg],
    [dire('Brûlé par les groupes', 'Burned by the sets'), brule_kg + biogaz_kg],
    [dire('Stock à la fin', 'Held at the end'), masseTenue(sim) - produit - rebut],
  ]
}

/** Only for a plant that makes electricity. */
export function bilanElectricite({ kpi }: Simulation): string {
  if (!kpi.elec_produite_kwh) return ''
  const entrees: Poste[] = [
    [dire('Électricité produite', 'Electricity produced'), kpi.elec_produite_kwh],
    [dire('Achetée au réseau', 'Bought from the grid'), kpi.reseau_import_kwh ?? 0],
  ]
  const sorties: Poste[] = [
    [dire("Consommée par l'usine", 'Consumed by the plant'), kpi.energie_kwh],
    [dire('Livrée au réseau', 'Exported to the grid'), kpi.reseau_export_kwh ?? 0],
    [dire('Pertes du poste et des câbles', 'Substation and cable losses'), kpi.pertes_poste_kwh ?? 0],
  ]
  return bilan(dire('Bilan électrique', 'Electricity balance'), 'kWh', entrees, sorties)
}

function bilan(titre: string, unite: string, entrees: Poste[], sorties: Poste[]): string {
  const rang = (libelle: string, quantite: number): Cellule[] => [libelle, chiffre(quantite, 1), unite]
  const detail = (postes: Poste[]) =>
    postes.filter(([, quantite]) => !(Math.abs(quantite) < 0.05)).map(([libelle, x]) => rang(`  ${libelle}`, x))
  return tableau(titre, [
    rang(dire('Entrées', 'In'), total(entrees)),
    ...detail(entrees),
    rang(dire('Sorties', 'Out'), total(sorties)),
    ...detail(sorties),
    rang(dire('Écart', 'Difference'), total(entrees) - total(sorties)),
  ])
}

const somme = (nombres: number[]) => nombres.reduce((a, b) => a + b, 0)

const total = (postes: Poste[]) => somme(postes.map(([, quantite]) => quantite))
