/*
 * Checks the heat balance between a utility unit and the product that it heats or cools. Each case
 * runs for nine hours twice, once with the consumer and once with the unit alone; the difference
 * between the unit's two heat totals is compared with the heat found in the product at the end.
 * Product, feed and air all start at 20 °C, so the heat content above T0 is what has been
 * exchanged.
 */
import { expect, test } from 'vitest'
import type { NoeudSim, PropsAppareil, PropsCuve, PropsUtilite } from '#sim/schema/index.ts'
import { Simulation } from '../../sans_ecran.ts'
import { conduite, noeud, usine } from '../usine_essai.ts'

const produits = { eau: { nom: 'Eau', rho: 1000, cp: 4185 } }
/** Everything starts at this temperature, the air included, °C. */
const T0 = 20

/** Heat that the product has taken up, kWh. */
function chaleurDuProduit(sim: Simulation): number {
  let J = 0
  for (const { id, genre } of sim.fs.noeuds) {
    const { m, m_in, m_out, lot, props, props_out } = sim.etatNoeud(id)
    if (genre === 'source' || genre === 'utilite') continue
    // m_out has its own temperature and heat capacity in props_out; what is still inside, a
    // running batch included, counts at props.
    J += (m + m_in + (lot?.m ?? 0)) * props.cp * (props.T - T0) + m_out * props_out.cp * (props_out.T - T0)
  }
  return J / 3.6e6
}

/** 10 t of water through a machine, in pipes that hold next to nothing. */
const machine = (props: PropsAppareil) => [
  noeud('source', 's', { debit_kgh: 2000, quantite_kg: 10000, T_entree_c: T0, z_base_m: 3 }),
  noeud('operation', 'x', { z_base_m: 2, cap_max_kgh: 3000, service_de: 'u', ...props }, 5),
  noeud('produit', 'p', {}, 10),
]
const cuve = (props: PropsCuve) => [
  noeud('cuve', 'c', { diametre_m: 2, hauteur_m: 3, niveau_init_pct: 90, T_init_c: T0, agitateur: true, ...props }),
]

function lancer(noeuds: NoeudSim[], unite: PropsUtilite): Simulation {
  const tuyau = { longueur_m: 0.3, dn_mm: 20 }
  // An empty list gives the unit alone, and a single tank needs no lines. Product left in the
  // pipes is not counted, but the two hold less than 0.2 l of the 10 t.
  const lignes = noeuds.length > 1 ? [conduite('s', 'x', tuyau), conduite('x', 'p', tuyau)] : []
  const fs = usine(...noeuds, ...lignes, noeud('utilite', 'u', unite), { sim: { T_ambiante_c: T0 } })
  const sim = new Simulation(fs, { produits })
  // The feed of 10 t at 2000 kg/h lasts five hours; the other four are for what is still in the
  // machine.
  sim.avancer(9 * 3600, 5)
  return sim
}

const echangeur: PropsAppareil = { traversee: 'en_charge', thermique: 'echangeur' }

test.each<[string, NoeudSim[], PropsUtilite]>([
  ['an exchanger in line', machine(echangeur), { type_util: 'chaudiere_eau' }],
  [
    'an exchanger with a control valve',
    machine({ ...echangeur, regul_sortie: true, T_sortie_consigne_c: 45 }),
    { type_util: 'chaudiere_huile' },
  ],
  ['an open cooker', machine({ thermique: 'consigne', T_sortie_c: 70 }), { type_util: 'chaudiere_eau' }],
  [
    'batches',
    machine({ mode: 'discontinu', sejour_min: 40, thermique: 'consigne', T_sortie_c: 60 }),
    { type_util: 'chaudiere_eau' },
  ],
  [
    'a jacket',
    cuve({ double_enveloppe: true, enveloppe_util: 'u', regul_T: 'tor', T_consigne_c: 70 }),
    { type_util: 'pompe_chaleur', T_consigne_c: 80 },
  ],
  [
    'a jacket and a coil',
    cuve({ double_enveloppe: true, enveloppe_util: 'u', serpentin: true, serpentin_util: 'u' }),
    { type_util: 'chaudiere_electrique' },
  ],
  ['a cooler', machine({ ...echangeur, traversee: 'ouverte' }), { type_util: 'groupe_eau_glacee' }],
  [
    'chilled batches',
    machine({ mode: 'discontinu', thermique: 'consigne', T_sortie_c: 9 }),
    { type_util: 'groupe_eau_glacee' },
  ],
])('what the unit gives, the product takes: %s', (_, noeuds, unite) => {
  const donnee = (sim: Simulation) => sim.etatNoeud('u').cumul?.chaleur ?? 0
  const sim = lancer(noeuds, unite)
  const pertes = donnee(lancer([], unite)) // what the unit spends on itself
  // The unit's total counts cold as a positive number, while cooled product has a negative heat;
  // the sign brings the ratio to 1.
  const signe = unite.type_util === 'groupe_eau_glacee' ? -1 : 1
  // tanks also lose 1 % to the air
  expect(Math.abs((signe * (donnee(sim) - pertes)) / chaleurDuProduit(sim) - 1)).toBeLessThan(0.015)
})
