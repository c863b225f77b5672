/*
 * Checks the tick steps, the SVG text helpers and the plot scales against exact strings and
 * numbers. The expected values depend on rounding and on default margins, so a change to either
 * shows up here.
 */
import { expect, test } from 'vitest'
import {
  cadreSvg,
  cheminPoints,
  nombreSvg,
  pasAxe,
  pasGraduation,
  repereGraphe,
  svgLigne,
  svgRect,
  svgTexte,
} from './svg.ts'

// For 7, a fifth is 1.4, which rounds up to 2; for 0.03, 0.006 rounds up to 0.01.
test.each([
  [7, 2],
  [100, 20],
  [0.03, 0.01],
])('a range of %d has ticks every %d', (etendue, pas) => {
  expect(pasGraduation(etendue)).toBe(pas)
})

// 400 is exactly 40 steps of 10 and keeps them; 410 is just over.
test('a step that would draw too many lines gives way to a round one', () => {
  expect([pasAxe(400, 10), pasAxe(410, 10), pasAxe(1.2e7, 10)]).toEqual([10, 100, 5e6])
})

test('the document scales, its coordinates do not', () => {
  // The shown height follows the width: 460 × 390 / 780 = 230.
  const svg = cadreSvg(svgLigne(0, 0, 1, 1), 460, 'A < B & "C"', 390)
  expect(svg).toMatch(/^<svg xmlns="http:\/\/www.w3.org\/2000\/svg" width="390" height="230" viewBox="0 0 780 460"/)
  expect(svg).toContain('>A &lt; B &amp; "C"</text>')
  expect(svgRect(0, 0.1 + 0.2, 10, 5)).toContain('y="0.3" width="10" height="5" rx="3" fill="none"')
  expect(svgTexte(1, 2, 'x', 9, 'red', 'end', true)).toContain('text-anchor="end"')
  expect([nombreSvg(null), nombreSvg(Number.NaN), nombreSvg('4 3')]).toEqual(['NA', 'NaN', '4 3'])
})

test('a path leaves out points without a place, and needs two', () => {
  expect(cheminPoints([0, 1, 2.25], [0, Number.NaN, 10])).toBe('M0.0,0.0 L2.2,10.0')
  expect(cheminPoints([0, 1], [0, Number.NaN])).toBe('')
})

test('a plot maps its bounds to its edges', () => {
  const { X, Y, cadre } = repereGraphe(0, 10, -1, 1, 'x', 'y', 5, 1, { g: 100, d: 200 })
  expect([X(0), X(10), Y(-1), Y(1)]).toEqual([100, 200, 360, 52])
  // Three horizontal and three vertical grid lines, then the two axes.
  expect(cadre.match(/<line/g)).toHaveLength(3 + 3 + 2)
})
