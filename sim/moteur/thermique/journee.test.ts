/*
 * A whole dairy runs for 24 hours in steps of 10 s, and its journal, mass balance, fuel use and
 * final state are checked. Milk goes from the source through a cold tank, the pasteuriser, the
 * cooler and a second tank to filling. The boiler feeds the pasteuriser, whose condensate returns
 * through a trap to the tank that supplies the boiler, topped up by the softener. The glycol unit
 * serves the cooler and both tank jackets.
 */
import { expect, test } from 'vitest'
import { fmt, masseTenue, Simulation } from '../../sans_ecran.ts'
import { conduite, noeud, organe, usine } from '../usine_essai.ts'
import { service } from './service_essai.ts'

const produits = {
  eau: { nom: 'Eau', rho: 1000, cp: 4185 },
  lait: { nom: 'Lait', rho: 1030, cp: 3900, mu: 0.002 },
}
const purgeur = { id: 'pu', tag: 'ST-101', genre: 'purgeur' as const, props: {} }
const pompe = (id: string) => organe('pompe', 'lobes', { q_nom_m3h: 2 }, 0.1, id)
const froid = { double_enveloppe: true, regul_T: 'proportionnelle' as const, T_consigne_c: 4 }
/**
 * Both tanks start half full, so filling has milk to draw before the first pasteurised milk
 * arrives.
 */
const garde = {
  diametre_m: 2.4,
  hauteur_m: 4,
  niveau_init_pct: 50,
  T_init_c: 4,
  contenu: 'lait',
  fonction: 'stockage' as const,
}
/**
 * Shared by heater and cooler; each adds its own outlet set point, 74 °C and 5 °C.
 */
const echange = {
  traversee: 'en_charge' as const,
  cap_max_kgh: 3000,
  thermique: 'echangeur' as const,
  regul_sortie: true,
}
/**
 * Only E-101 gets these settings, so the journal expects cleanings of that machine alone.
 */
const nettoyage = { nep_active: true, nep_soude_kg: 10, effluent_vers: 'egout' }

/** Milk is stored cold, pasteurised, cooled, stored and filled; with steam, chilled water and cleaning. */
const laiterie = usine(
  noeud('source', 'lait', { debit_kgh: 2000, T_entree_c: 5, produit: 'lait', z_base_m: 4 }),
  noeud('cuve', 'TK-101', { ...garde, ...froid }, 5),
  noeud(
    'operation',
    'E-101',
    {
      ...echange,
      T_sortie_consigne_c: 74,
      calcul_U: 'calcule',
      passes: 2,
      A_m2: 5,
      pasteurisation: true,
      ...nettoyage,
    },
    10,
  ),
  noeud('operation', 'E-102', { ...echange, T_sortie_consigne_c: 5, U_wm2k: 3000, A_m2: 30, m_service_kgh: 15000 }, 15),
  noeud('cuve', 'TK-102', { ...garde, ...froid }, 20),
  noeud('operation', 'PK-101', { cap_max_kgh: 3000, perte_typ: 1, effluent_vers: 'egout', z_base_m: 1 }, 25),
  noeud('produit', 'bouteilles', {}, 30),
  noeud('rebut', 'egout', { destination: 'egout' }, 30),
  noeud('utilite', 'CH-101', { type_util: 'chaudiere_vapeur', puissance_kw: 300 }, 35),
  noeud('utilite', 'BA-101', { type_util: 'bache_condensats' }, 40),
  noeud('utilite', 'AD-101', { type_util: 'adoucisseur' }, 45),
  noeud('utilite', 'GF-101', { type_util: 'groupe_glycol', T_consigne_c: 1 }, 50),
  conduite('lait', 'TK-101', { dn_mm: 40 }),
  conduite('TK-101', 'E-101', { dn_mm: 40 }, [pompe('P-101')]),
  conduite('E-101', 'E-102', { dn_mm: 40 }),
  conduite('E-102', 'TK-102', { dn_mm: 40 }),
  conduite('TK-102', 'PK-101', { dn_mm: 40 }, [pompe('P-102')]),
  conduite('PK-101', 'bouteilles', { dn_mm: 50 }),
  {
    services: [
      service('CH-101.depart', 'E-101.serv_in'),
      service('E-101.serv_out', 'BA-101.in', {}, [purgeur]),
      service('BA-101.out', 'CH-101.retour'),
      service('AD-101.out', 'BA-101.in'),
      ...[
        ['E-102', 'serv'],
        ['TK-101', 'env'],
        ['TK-102', 'env'],
      ].flatMap(([id, circuit]) => [
        service('GF-101.depart', `${id}.${circuit}_in`, { dn_mm: 65 }),
        service(`${id}.${circuit}_out`, 'GF-101.retour', { dn_mm: 65 }),
      ]),
    ],
  },
  { sim: { conduites_pleines: true } },
)

test('a day in the dairy', () => {
  const sim = new Simulation(laiterie, { produits })
  sim.pas(10)
  // One step has already run, so what came in during it is taken off again to get the mass at the
  // start.
  const depart = masseTenue(sim) - sim.kpi.introduit
  // Counts from 1 because of the step above: 8640 steps of 10 s make 86,400 s.
  for (let i = 1; i < 8640; i++) sim.pas(10)
  const { kpi } = sim

  // 8 h of running and 45 min of cleaning make a cycle of 8.75 h: stops at 8.0 and 16.75 h, ends
  // at 8.75 and 17.5 h. A third stop would fall at 25.5 h, after the end of the day.
  expect(sim.journal.map(({ t, gabarit, args }) => `${(t / 3600).toFixed(1)} ${fmt(gabarit, args)}`)).toEqual([
    "8.0 E-101 s'arrête pour son nettoyage en place (45 min, après 8.0 h de marche).",
    "8.8 E-101 : nettoyage en place terminé (1000 L d'eau, 10.0 kg de soude).",
    "16.8 E-101 s'arrête pour son nettoyage en place (45 min, après 8.0 h de marche).",
    "17.5 E-101 : nettoyage en place terminé (1000 L d'eau, 10.0 kg de soude).",
  ])
  // The source's 2000 kg/h would make 48,000 kg in a day; the bound leaves room for the cleaning
  // stops and losses.
  expect(kpi.produit).toBeGreaterThan(40000)
  // Three digits allow an error of 0.0005 kg, half a gram, over the whole day.
  expect(kpi.introduit + depart - masseTenue(sim)).toBeCloseTo(0, 3)

  // 70 K take 76 kWh a tonne; boiler, feed water and lines add a third
  const combustible = ((kpi.combustibles?.fioul ?? 0) * 11.2) / (sim.etatNoeud('E-101').traite / 1000)
  // 76 kWh and a third more is about 101, near the middle of the accepted range.
  expect(combustible).toBeGreaterThan(90)
  expect(combustible).toBeLessThan(115)
  // With 0 digits, this check and the two below accept a deviation of less than 0.5.
  expect(sim.etatNoeud('TK-102').props.T).toBeCloseTo(4, 0)
  expect(sim.etatNoeud('CH-101').p_bar).toBeCloseTo(8, 0)
  // A tank without niveau_init_pct starts at 60 %, so condensate and make-up water must have
  // replaced what the boiler drew.
  expect(sim.etatNoeud('BA-101').niveau_pct).toBeCloseTo(60, 0)
})
