/*
 * Checks the global, component and energy balances through their views and their workbook sheets.
 * Each view returns the result with its cards and steps, and the sheets are built from that
 * result. Figures on cards are formatted for the language, while sheets keep plain numbers.
 */
import { afterAll, expect, test } from 'vitest'
import { definirLangueCalcul } from '../noyau/index.ts'
import { feuillesBilanComposant, vueBilanComposant } from './composant.ts'
import { feuillesBilanEnergie, vueBilanEnergie } from './energie.ts'
import { feuillesBilanGlobal, vueBilanGlobal } from './global.ts'

afterAll(() => definirLangueCalcul('fr'))

// The null marks the flow to find, and there must be exactly one. It equals the difference of the
// two sides: 1200.5 − 200 = 1000.5, whereas 1000 − 1500 is negative and refused.
test.each([
  [[800, 200, 0], [null, 0, 0], 'Flux manquant, Sortie 1 : 1 000 kg/h'],
  [[null, 200], [1200.5, 0], 'Flux manquant, Entrée 1 : 1 000,5 kg/h'],
  [[null, 1350, 150], [1000, 0, 0], "Flux d'entrée négatif : vérifiez les données (sorties > entrées)."],
  [[100], [150, null], 'Flux de sortie négatif : vérifiez les données (entrées > sorties).'],
  [[1], [1], 'Laissez vide exactement un flux (celui à calculer).'],
  [[null], [null], 'Un seul flux inconnu autorisé : renseignez tous les autres.'],
])('global balance of %j and %j', (entrees, sorties, attendu) => {
  const { r, cartes } = vueBilanGlobal(entrees, sorties, 'fr')
  // One string covers both outcomes: the error message if there is one, otherwise the first card.
  expect(r.erreur ?? `${cartes[0]?.libelle} : ${cartes[0]?.valeur}`).toBe(attendu)
})

test('component and energy balances show their figures and their reasoning', () => {
  const composant = vueBilanComposant(1000, 0.12, 0.48, 'en')
  expect(composant.cartes.map(({ valeur }) => valeur)).toEqual(['250 kg/h', '750 kg/h', '25 %'])
  expect(composant.etapes[0]?.html).toBe('C = F · xF / xC = 1,000 × 0.12 / 0.48 = <strong>250 kg/h</strong>')

  const lait = { debit: true, m: 0.5, cp1: 3900, dt1: -65, L: 0, cp2: 0, dt2: 0 }
  const { cartes, etapes } = vueBilanEnergie(lait, 'fr')
  expect(cartes.map(({ valeur, sous }) => [valeur, sous])).toEqual([
    ['126 750 W', '126,8 kW'],
    ['126 750 W', undefined],
    ['0 W', undefined],
  ])
  // cooling: the formula must give the figure beside it
  expect(etapes[0]?.html).toBe('Q = 0,5 × (3 900·65 + 0 + 0·0) = <strong>126 750 W</strong>')
  // The same 126,750 now counts as joules instead of watts, so the second line reads in MJ.
  expect(vueBilanEnergie({ ...lait, debit: false }, 'fr').cartes[0]?.sous).toBe('0,1268 MJ')
})

test('workbook sheets hold raw numbers, none after a failure', () => {
  const global = vueBilanGlobal([800, 200], [null], 'en').r
  expect(feuillesBilanGlobal(global, 'en')[0]?.lignes).toEqual([
    ['Inlet 1', 800],
    ['Inlet 2', 200],
    ['Outlet 1', 1000],
    ['Total', 1000],
  ])
  const energie = vueBilanEnergie({ debit: false, m: 2, cp1: 10, dt1: 3, L: 5, cp2: 1, dt2: 4 }, 'fr').r
  // 2 × 10 × 3 = 60, 2 × 5 = 10 and 2 × 1 × 4 = 8 add up to 78 J, or 39 J/kg for 2 kg.
  expect(feuillesBilanEnergie(energie, 'fr')[0]?.lignes).toEqual([
    ['Q total (J)', 78],
    ['Sensible phase 1 (J)', 60],
    ['Latent (J)', 10],
    ['Sensible phase 2 (J)', 8],
    ['Énergie spécifique (J/kg)', 39],
  ])
  // A product poorer than its feed would need 1000 × 0.5 / 0.4 = 1250, more than enters, so the
  // balance is refused.
  const refus = vueBilanComposant(1000, 0.5, 0.4, 'fr')
  expect([refus.cartes, refus.etapes, feuillesBilanComposant(refus.r, 1000, 0.5, 0.4, 'fr')]).toEqual([[], [], []])
})
