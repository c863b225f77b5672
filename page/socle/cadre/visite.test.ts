/*
 * Checks the geometry of the guided tour with plain numbers: the lit box around a region, then the
 * place of the bubble.
 */
import { expect, test } from 'vitest'
import { eclairer, placerBulle } from './visite.ts'

const rect = (left: number, top: number, width: number, height: number) => ({ left, top, width, height }) as DOMRect

// The box starts at 42 and its height is min(2012, 750), so it ends at 792.
test('a region taller than the window is cut 8 px above its foot', () => {
  const { y, h } = eclairer(rect(0, 48, 250, 2000), 800)
  expect(y + h).toBe(792)
})

// The narrow case: 0 + 200 + 14 gives 214, and 42 is raised to 70.
test.each([
  ['beside a narrow region', { x: 0, y: 42, l: 200, h: 700 }, { x: 214, y: 70 }],
  ['below a wide one', { x: 260, y: 60, l: 1000, h: 100 }, { x: 260, y: 172 }],
  ['above a wide one at the foot', { x: 260, y: 700, l: 1000, h: 180 }, { x: 260, y: 490 }],
  ['inside the window when there is no room above', { x: 1300, y: 40, l: 400, h: 800 }, { x: 1008, y: 12 }],
  ['in the middle without a region', null, { x: 510, y: 360 }],
])('the bubble stands %s', (_ou, lumiere, attendu) => {
  expect(placerBulle(lumiere, { l: 1400, h: 900 })).toEqual(attendu)
})
