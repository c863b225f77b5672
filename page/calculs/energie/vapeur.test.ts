/*
 * Runs the steam and energy calculators by their id and checks what `essayer` hands back: the
 * error text, the results in the order of the outputs, and the flow passed on. Each case gives
 * only its changes, which `essayer` lays over the calculator's defaults. Figures are compared
 * through `proches`, within 0.1 % of the expected value, and error texts to the letter.
 */
import { expect, test } from 'vitest'
import type { Valeurs } from '../definition.ts'
import { essayer, proches } from '../essais.ts'

/** Nothing is lost in the turbine or the alternator: the power is the drop of enthalpy. */
const IDEAL = { m: 3600, eta_is: 100, eta_g: 100 }

// The expected figures follow the order of the outputs, one for each. The margin is a share of the
// figure, so an expected 0 must come out as exactly 0, as with `eta_vap: 0`.
test.each<[string, Valeurs, (number | null)[]]>([
  // IAPWS-IF97, worked out by another program
  ['cycle_vapeur', {}, [4565, 4.3812, 1069.9, 90.575, 15412, 4351.6, 12037, 25.18]],
  // boilers burn what the standard ISO 18125 gives for wet fuel: 17.5 · (1 − 0.5) − 2.443 · 0.5
  ['chaudiere_combustible', {}, [9539, 228.93, 7.5285, 14962, 2.0967, 143.08]],
  ['turbine_combustion', {}, [5681.8, 10909.1, 289773, 35416.7, 10625, 47.025]],
  ['turbine_combustion', { eta_vap: 0 }, [5681.8, 10909.1, 289773, 35416.7, 0, 33]],
  ['cogeneration', {}, [83.333, 225, 83, 18.288, 1425, 1687.5]],
  ['cogeneration', { eta_th: 0 }, [83.333, 0, 38, -38.158, 1425, 0]],
  ['digesteur_biogaz', {}, [1666.7, 1000, 1500, 2.6667, 157.86, 186.94, 47.965]],
])('%s with %j', (id, change, attendu) => {
  expect(essayer(id, change)).toMatchObject({ erreur: null, valeurs: proches(attendu) })
})

test.each([
  // Cengel and Boles, Thermodynamics, example 10-1
  [{ p1: 30, T1: 350, p2: 0.75 }, 713.1, 88.61],
  // Moran and Shapiro, Fundamentals of Engineering Thermodynamics, example 8.1: saturated vapour
  [{ p1: 80, T1: 200, p2: 0.08 }, 963.2, 67.45],
])('ideal expansion with %j', (change, chute, titre) => {
  // 3600 kg/h is 1 kg/s, so the power in kW equals the drop in kJ/kg: that is why `chute` is
  // expected twice.
  const [P, , dh_is, x2] = essayer('cycle_vapeur', { ...IDEAL, ...change }).valeurs
  expect([P, dh_is, x2]).toEqual(proches([chute, chute, titre]))
})

test.each([
  ['cycle_vapeur', 20000],
  ['chaudiere_combustible', 20000],
  ['digesteur_biogaz', 1998.5],
])('%s passes on %d kg/h', (id, flux) => {
  // With 0 decimals the flow may differ by less than 0.5.
  expect(essayer(id).flux).toBeCloseTo(flux, 0)
})

const RENDEMENTS = 'Les rendements électrique et thermique ne peuvent pas dépasser ensemble 95 %.'

// The limits are tried on both sides: 50 + 45 makes exactly 95 and passes, while 50 + 45.1, given
// as text, is refused.
test.each<[string, Valeurs, string | null]>([
  ['cycle_vapeur', { p2: 40 }, "La pression d'échappement doit être inférieure à la pression d'admission."],
  ['cycle_vapeur', { p2: 0.039, PCI: null }, "la pression d'échappement doit être ≥ 0.04."],
  ['cycle_vapeur', { m: null }, 'Renseignez le débit de vapeur.'],
  [
    'chaudiere_combustible',
    { PCI_sec: 5, humidite: 70 },
    'Trop humide pour brûler : le combustible ne libère presque plus de chaleur.',
  ],
  ['turbine_combustion', { T_ch: 520 }, 'La cheminée doit être plus froide que la sortie de la turbine.'],
  ['cogeneration', { eta_el: 50, eta_th: 45 }, null],
  ['cogeneration', { eta_el: '50', eta_th: '45.1' }, RENDEMENTS],
  ['digesteur_biogaz', { eta_el: 50, eta_th: 46 }, RENDEMENTS],
])('%s with %j: %s', (id, change, erreur) => {
  expect(essayer(id, change).erreur).toBe(erreur)
})
