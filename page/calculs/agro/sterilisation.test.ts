/*
 * Follows a heating schedule from its text to the F0 figures and the chart, partly through the
 * registry and partly by calling the parser and the converter directly. The expected messages and
 * chart labels are the French ones.
 */
import { expect, test } from 'vitest'
import { executerCalcul, graphesCalcul } from '../registre.ts'
import { lire_paliers, params_sterilisation, sterilisation_registre } from './sterilisation.ts'

// F0 = Σ t · 10^((T − 121.1) / 10), Ball's general method
test.each([
  ['5 @ 110 ; 20 @ 121 ; 5 @ 115', [21.16, 7.05, 3, 30]],
  ['3 @ 121,1', [3, 1, 1, 3]],
  ['20 min à 121,1 °C\n1 @ 131.1', [30, 10, 2, 21]],
])('%s', (paliers, attendu) => {
  // In the third case a line break separates the plateaus and units surround the numbers: 20 · 1 +
  // 1 · 10 = 30 min, ten times the minimum of 3.
  const { sorties } = executerCalcul('sterilisation', { paliers })
  expect(sorties.map(({ valeur }) => valeur)).toEqual(attendu.map((valeur) => expect.closeTo(valeur, 2)))
})

// The first case also has z = 0, yet expects the plateau message: the text is read before z is
// looked at. `$&` is a replacement pattern in JavaScript, so that case proves that the message
// quotes the input literally.
test.each([
  [{ paliers: '20 @ 121 @ 5', z: 0 }, 'Palier illisible : « 20 @ 121 @ 5 ».'],
  [{ paliers: '20 @ 121 ; $& <b>' }, 'Palier illisible : « $& <b> ».'],
  [{ paliers: '-5 @ 121' }, 'Durée négative dans le palier « -5 @ 121 ».'],
  [{ paliers: ' ; ' }, 'Renseignez au moins un palier (durée et température).'],
  [{ paliers: '3 @ 121', z: 0 }, 'z doit être strictement positif.'],
  [{ paliers: '3 @ 121', z: 'abc' }, 'Renseignez Tref et z.'],
])('%j: %s', (valeurs, erreur) => {
  expect(sterilisation_registre(valeurs).erreur).toContain(erreur)
})

test('plateaus of the previous edition become a text', () => {
  const anciens = { t1: 5, t2: 12.5, t3: 3, t4: null, T1: 110, T2: 121.1, T3: 115, paliers: ' ' }
  // One duration with a decimal, 12.5, gives a decimal to the others of its list.
  expect(params_sterilisation(anciens).paliers).toBe('5.0 @ 110.0 ; 12.5 @ 121.1 ; 3.0 @ 115.0')
  expect(params_sterilisation({ t1: 10, T1: 121.1, t2: 0, T2: 100 }).paliers).toBe('10 @ 121.1')
  expect(params_sterilisation({ t1: 10, T1: 121.1, t2: 5 }).paliers).toBeUndefined()
  expect(lire_paliers(['3 @ 121', null, '2 @ 115'])).toMatchObject({ temps: [3, 2], temperatures: [121, 115] })
})

const dessiner = (paliers: string) =>
  graphesCalcul.get('.svg_profil_sterilisation')?.(executerCalcul('sterilisation', { paliers }).r, 'fr') ?? ''

test('the chart has its ticks every 10 min and 10 °C and names F0', () => {
  const textes = [...dessiner('5 @ 110 ; 20 @ 121 ; 5 @ 115').matchAll(/>([^<]+)<\/text>/g)].map(([, texte]) => texte)
  expect(textes).toEqual(expect.arrayContaining(['0', '10', '20', '30', '100', '110', '120', '130', 'F0 = 21,2 min']))
})

// 309 nines exceed the largest double and become Infinity. The other cases give a huge
// temperature, a huge duration and a schedule of no length.
test.each(['20 @ 12100000', '500000000 @ 121', '0 @ 121', `5 @ ${'9'.repeat(309)}`, `${'9'.repeat(309)} @ 121`])(
  'a mistyped number does not draw endless lines: %s',
  (paliers) => {
    const svg = dessiner(paliers)
    expect(svg.length).toBeLessThan(20_000)
    expect(svg).not.toMatch(/NaN|Inf|NA/)
  },
)
