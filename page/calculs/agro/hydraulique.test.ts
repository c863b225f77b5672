import { expect, test } from 'vitest'
import type { Valeurs } from '../definition.ts'
import { essayer, proches } from '../essais.ts'

// P = ρ·g·Q·H; NPSH = (Patm − Pvap) / (ρ·g) − z − hf
test.each<[Valeurs, (number | null)[]]>([
  [{}, [3.405, 4.864, 7.594]],
  [{ eta: 1, z_asp: -3, hf_asp: null }, [3.405, 3.405, 13.094]],
  [{ z_asp: null }, [3.405, 4.864, null]],
  [{ Pvap: null }, [3.405, 4.864, null]],
])('pump with %j', (change, attendu) => {
  expect(essayer('pompage', change).valeurs).toEqual(attendu.map((x) => x && expect.closeTo(x, 3)))
})

test.each([
  [{ Q: null }, 'Renseignez le débit Q.'],
  [{ Q: 'abc' }, 'Renseignez le débit Q.'],
  [{ rho: null }, 'Renseignez rho.'],
  [{ eta: 1.05 }, 'Le rendement doit etre compris entre 0 et 1.'],
])('pump with %j: %s', (change, erreur) => {
  expect(essayer('pompage', change).erreur).toBe(erreur)
})

/** Oil in an old cast-iron pipe. */
const HUILE = { Q: 720, D: 0.2, L: 500, rho: 900, mu: 0.009, eps: 0.00026 }

// friction by the equation of Colebrook, solved by R; the formula of Swamee and Jain keeps within 1 %
test.each<[Valeurs, (number | null)[]]>([
  [{}, [4.2441, 212207, 0.015708, 1.4148]],
  [HUILE, [6.3662, 127324, 0.022724, 10.361]],
  // laminar: dP = 128 · mu · L · Q / (π · D⁴)
  [{ Q: 3.6, mu: 0.1, eps: null }, [0.5093, 254.65, 64 / 254.65, 0.32595]],
  [{ eps: 'abc' }, [4.2441, 212207, null, null]],
])('pressure drop with %j', (change, attendu) => {
  expect(essayer('pertes_charge', change)).toMatchObject({ erreur: null, valeurs: proches(attendu, 0.01) })
})

test.each<[string, Valeurs, (number | null)[]]>([
  ['consommation_eau', {}, [3]],
  ['desinfection_CT', {}, [0.04, 50, 4]],
  ['desinfection_CT', { t: null, I: 0 }, [0.04, null, null]],
])('%s with %j', (id, change, attendu) => {
  expect(essayer(id, change)).toMatchObject({ erreur: null, valeurs: proches(attendu) })
})
