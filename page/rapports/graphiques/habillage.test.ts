/*
 * Checks the look of the charts through habillerGraphique, from the page's option to the finished
 * one, and the widths that go with it. Small helpers fill in light default settings and build bar
 * charts, so each case states only what it varies. The expected numbers follow from the constants
 * in the axis and label code and must change with them.
 */
import { expect, it } from 'vitest'
import { habillerGraphique, type ReglagesHabillage } from './habillage.ts'
import { largeurExport, largeurUtileCategories } from './largeurs.ts'
import type { AxeGraphique, GrilleGraphique, OptionGraphique } from './option.ts'

const reglages: ReglagesHabillage = { sombre: false, police: 'Arial', signature: '', transparent: false, virgule: true }
/**
 * Later settings win over the defaults. The casts hold because these options have at most one axis
 * in each direction.
 */
const habiller = (option: OptionGraphique, autres: Partial<ReglagesHabillage> = {}, exporte = false) => {
  const habille = habillerGraphique(option, { ...reglages, ...autres }, exporte)
  return { ...habille, x: habille.xAxis as AxeGraphique, y: habille.yAxis as AxeGraphique }
}
/**
 * Labels are padded with x to the given length, since the turning depends on the count and length
 * of the texts alone.
 */
const barres = (nombre: number, longueur = 1): OptionGraphique => ({
  xAxis: { type: 'category', data: Array.from({ length: nombre }, (_, k) => String(k).padStart(longueur, 'x')) },
  yAxis: {},
  series: [{ type: 'bar', data: [] }],
})

// The third case has a raw step of 45 / 5 = 9, which rounds to 10, so -3 and 42 move out to -10
// and 50. An axis with its own interval keeps its ends.
it.each<['xAxis' | 'yAxis', AxeGraphique, unknown[]]>([
  ['xAxis', { type: 'value', min: 0, max: 97 }, [0, 100, 10]],
  ['yAxis', { min: 0, max: 0.73 }, [0, 0.8, 0.1]],
  ['yAxis', { min: -3, max: 42, splitNumber: 5 }, [-10, 50, 10]],
  // nothing to round
  ['yAxis', { min: 5, max: 5 }, [5, 5, undefined]],
  ['yAxis', { min: 0, max: 97, interval: 50 }, [0, 97, 50]],
])('%s %j has its graduations from, to and every %j', (nom, axe, attendu) => {
  const { min, max, interval } = habiller({ [nom]: axe })[nom] as AxeGraphique
  expect([min, max, interval]).toEqual(attendu)
})

it('writes a decimal comma in French, and leaves a label that the page writes itself', () => {
  const etiquette = (axe: AxeGraphique, virgule = true) =>
    habiller({ yAxis: axe }, { virgule }).y.axisLabel?.formatter as ((v: number) => string) | undefined
  // The sum is 0.30000000000000004, so this also checks the rounding to twelve digits.
  expect(etiquette({})?.(0.1 + 0.2)).toBe('0,3')
  expect(etiquette({}, false)).toBeUndefined()
  expect(etiquette({ axisLabel: { formatter: String } })).toBe(String)
})

// 30 characters take 191.4 px, but 12 labels have about 62.5 px each. At 45° they need 143.8 px,
// and 22 more without an axis name give 165.8. The 40 characters, or 15 labels, go to 90°, where
// the cap of 190 gives 212.
it.each([
  // one character takes 11 × 0.58 px of the band that its category has
  [12, 5, 0, undefined],
  [12, 30, 45, 165.8],
  [12, 40, 90, 212],
  [15, 30, 90, 212],
])('%i labels of %i characters turn by %i°', (nombre, longueur, angle, bas) => {
  const option = { ...barres(nombre, longueur), __largeurLibre: true }
  const { x, grid } = habiller(option, { largeur: 900 })
  expect(x.axisLabel?.rotate).toBe(angle)
  const bottom = (grid as GrilleGraphique | undefined)?.bottom
  if (bas === undefined) expect(bottom).toBeUndefined()
  else expect(bottom).toBeCloseTo(bas, 0)
})

it('centres a chart of few categories', () => {
  expect(largeurUtileCategories(barres(4))).toBe(600)
  // 317 + 600 + 283 fills the 1200 px; the sides differ because the left margin is 34 px wider to
  // begin with.
  expect(habiller(barres(4), { largeur: 1200 }).grid).toEqual({ left: 317, right: 283 })
  expect(largeurExport(barres(4), 1200)).toBe(710)
  expect(largeurUtileCategories({ ...barres(4), yAxis: { type: 'category' } })).toBeNull()
  expect(largeurUtileCategories({ ...barres(4), grid: [{}, {}] })).toBeNull()
})

it('turns dark texts light on the dark screen and exports the light chart', () => {
  const label = { color: '#111827', textBorderColor: '#fff' }
  const forme = { type: 'group', children: [{ type: 'text', style: { fill: '#000' } }] }
  const option = { series: [{ type: 'custom', label, data: [1, 2], renderItem: () => forme }] }
  const serie = (exporte: boolean) => {
    const [premiere] = habiller(option, { sombre: true, signature: 'Labo' }, exporte).series as [
      (typeof option.series)[0],
    ]
    return [premiere.label, premiere.renderItem().children[0]?.style.fill]
  }
  // The new colours are texte and fond of the dark palette. The shape that renderItem returns must
  // change as well, not only the label.
  expect(serie(false)).toEqual([{ color: '#E2E8F0', textBorderColor: '#111A2E' }, '#E2E8F0'])
  expect(serie(true)).toEqual([label, '#000'])
  // the page's own option is still as it wrote it
  expect(option.series[0]?.label).toBe(label)
})

it('signs beside what the page has drawn', () => {
  // The elements wrapper must be gone: the result is one flat list with the signature last.
  const { graphic } = habiller({ graphic: { elements: [{ type: 'rect' }] } }, { signature: 'Labo / Essai 3' })
  expect(graphic).toMatchObject([{ type: 'rect' }, { type: 'text', style: { text: 'Labo / Essai 3' } }])
})
