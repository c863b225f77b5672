/*
 * Checks the exact text that the SVG helpers return: rounding, attribute order and defaults,
 * escaping, and path data moved by an offset.
 */
import { expect, test } from 'vitest'
import { chemin, decaler, f, ligne, path, rect, texte } from './svg.ts'

// Halves go towards plus infinity: -0.25 gives floor(-2.5 + 0.5) / 10 = -0.2.
test.each([
  [2.45, '2.5'],
  [0.25, '0.3'],
  [-0.25, '-0.2'],
  [-0.04, '0'],
])('%d is written %s', (x, ecrit) => {
  expect(`${f(x)}`).toBe(ecrit)
  expect(chemin`M${x},0`).toBe(`M${ecrit},0`)
})

test('attributes keep their order and their defaults', () => {
  expect(rect(1, 2, -5, 4)).toBe(
    '<rect x="1" y="2" width="0" height="4" rx="0" fill="#FFFFFF" stroke="#1E293B" stroke-width="1.6"/>',
  )
  expect(ligne(0, 0, 1, 1, { sw: 0 })).toContain('stroke-width="1.4"')
  expect(path('M0,0', { cls: 'c', dash: '4 2', op: 0 })).toMatch(/stroke-dasharray="4 2" class="c" opacity="0"\/>$/)
})

test('a text from a file cannot become markup', () => {
  expect(texte(0, 0, 'a<b&>')).toMatch(/>a&lt;b&amp;><\/text>$/)
})

test('an outline is moved with its arcs', () => {
  // Radii and flags of the arc must survive the move; its end point alone shifts, from 10,10 to
  // 12,13.
  const cuve = 'M0,10 A5,10 0 0 1 10,10 L10,20 Z'
  expect(decaler(cuve, 2, 3)).toBe('M2,13 A5,10 0 0 1 12,13 L12,23 Z')
  expect(decaler(`${cuve} ${cuve}`, 0, 0)).toBe(`${cuve} ${cuve}`)
})
