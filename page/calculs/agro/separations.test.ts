import { expect, test } from 'vitest'
import type { Valeurs } from '../definition.ts'
import { essayer, proches } from '../essais.ts'
import { executerCalcul, graphesCalcul, valeursDefautCalcul } from '../registre.ts'

test.each<[string, Valeurs, (number | null)[], number | null]>([
  ['bilan_composant', {}, [250, 750, 25], 250],
  ['bilan_composant', { xF: 0 }, [0, 1000, 0], 0],
  ['bilan_composant', { F: '1000 ', xC: '0.24' }, [500, 500, 50], 500],
  // 750 kg/h of water, a kilogram of steam for three of them; Q = U·A·dT
  ['evaporation', {}, [250, 750, 250, 7.847], 250],
  ['evaporation', { n: 2.5, U: null }, [250, 750, 375, null], 250],
  ['evaporation', { n: 'abc' }, [250, 750, null, null], 250],
  ['tamisage', {}, [2300, 150, 50, 92], 2300],
  ['tamisage', { p_pertes: 1.6 }, [2300, 150, 40, 92], 2300],
])('%s with %j', (id, change, attendu, flux) => {
  expect(essayer(id, change)).toEqual({ erreur: null, valeurs: proches(attendu), flux })
})

test.each<[string, Valeurs, (number | null)[]]>([
  // the resistances that made these two readings: t = mu·c·alpha·V² / (2·A²·dP) + mu·Rm·V / (A·dP)
  ['filtration', {}, [7.2e10, 1.8e11, 3000, 2.4]],
  ['filtration', { V1: 1, t1: 900, V2: 0.5, t2: 300 }, [7.2e10, 1.8e11, 3000, 2.4]],
  // RCF = 1.118e-5 · r (cm) · rpm², the laboratory formula
  ['centrifugation', { Sigma: null }, [628.3, 1.118e-5 * 15 * 6000 ** 2, 2.724e-8, null]],
  ['centrifugation', {}, [628.3, 6038, 2.724e-8, 0.3923]],
  // quartz of 50 µm falls in water at 2.2 mm/s
  ['decantation', {}, [2.179e-3, 6.373, 2.849, 0.109]],
  ['decantation', { rho_p: 1000 }, [0, Infinity, Infinity, 0]],
  // a mole of NaCl per litre: 49.6 bar at 25 °C
  ['membrane', {}, [200, 6, 49.55]],
  ['membrane', { A_module: 40, T_: null }, [200, 5, null]],
  ['membrane', { Q: 3.3, J: 1, A_module: 1.1 }, [3.3, 3, 49.55]],
  // a cascade of N stages leaves xF·(Ex − 1) / (Ex^(N+1) − 1)
  ['extraction', { xN: (0.1 * 5) / (6 ** 3 - 1) }, [6, 85.714, 2]],
  ['extraction', { K: 2 / 3, xN: 0.02 }, [1, 50, 4]],
  ['extraction', { xN: 0 }, [6, 85.714, null]],
  ['extraction', { K: 0.1 }, [0.15, 13.04, null]],
  // Rmin from the point where the feed line meets the equilibrium curve: (xD − y) / (y − zF)
  ['distillation', {}, [5.873, (0.9 - 0.96 / 1.56) / (0.96 / 1.56 - 0.4), 13, 18.57]],
  ['distillation', { fact: 1, EM: 0 }, [5.873, 1.3214, Infinity, null]],
])('%s with %j', (id, change, attendu) => {
  expect(essayer(id, change)).toMatchObject({ erreur: null, valeurs: proches(attendu) })
})

test.each<[string, Valeurs, string]>([
  ['bilan_composant', { xC: 0.12 }, 'La teneur visée xC doit être supérieure à xF (concentration).'],
  ['bilan_composant', { F: 0, xF: null }, "l'alimentation F doit être strictement positif(ve)."],
  ['evaporation', { xC: 1.5 }, 'la teneur visée xC doit être ≤ 1.'],
  ['tamisage', { p_pertes: 1.4 }, 'Les trois pourcentages doivent totaliser 100 % (actuel : 99,4 %).'],
  ['filtration', { V2: 0.5 }, 'V1 et V2 doivent etre differents (deux points distincts).'],
  ['filtration', { t2: 400 }, "Pente K negative : verifiez l'ordre des points (t doit croitre avec V)."],
  ['decantation', { Q: null }, 'Renseignez le débit Q.'],
  ['extraction', { xN: 0.1 }, 'La teneur visee xN doit etre inferieure a xF.'],
  ['distillation', { alpha: 1 }, 'La volatilite relative alpha doit etre > 1 pour une separation possible.'],
  ['distillation', { zF: 0.9 }, 'Les compositions doivent verifier xW < zF < xD.'],
])('%s with %j: %s', (id, change, erreur) => {
  expect(essayer(id, change).erreur).toBe(erreur)
})

test('the McCabe-Thiele diagram steps off the stages that the short cut finds', () => {
  const { r } = executerCalcul('distillation', valeursDefautCalcul('distillation'))
  const svg = graphesCalcul.get('.svg_mccabe')?.(r, 'fr')
  expect(svg).toContain('>13 étages théoriques<')
  expect(svg).toContain('>R = 1,72<')
  expect(graphesCalcul.get('.svg_mccabe')?.({ ok: false, erreur: 'x' }, 'fr')).toBe('')
})
