/*
 * Draws shapes with the helpers of svg.ts, or as plain markup, and checks what geometrie reads
 * back from them. The first table counts segments, which pins both how finely curves are cut and
 * which strokes stay out of the outline. The other tests check coordinates: the order of
 * transforms, the course of an arc and the box of a text.
 */
import { expect, test } from 'vitest'
import { geometrie } from './geometrie.ts'
import { cercle, groupe, ligne, path, rect, rotor, texte, translater } from './svg.ts'

test.each<[string, string, number]>([
  ['a square rectangle', rect(0, 0, 10, 10, { rx: 0.4 }), 4],
  ['a rounded rectangle', rect(0, 0, 10, 10, { rx: 3 }), 20],
  ['a circle', cercle(0, 0, 5), 24],
  ['a quadratic curve', path('M0,0 Q5,5 10,0'), 8],
  ['a cubic curve', path('M0,0 C2,5 8,5 10,0'), 10],
  ['an arc of 180°', path('M0,0 A5,5 0 0 1 10,0'), 12],
  ['an arc of 90°', path('M0,0 A5,5 0 0 1 5,5'), 6],
  ['a closed path with numbers left over', path('M0,0 L10,0 Z 7,7'), 2],
  ['a dashed stroke', ligne(0, 0, 9, 9, { dash: '3 2' }), 0],
  ['a grey stroke', ligne(0, 0, 9, 9, { stroke: '#64748B' }), 0],
  ['a pipe stub', path('M0,0 L9,9', { cls: 'pid-piquage' }), 0],
  ['a turning cross', rotor(5, 5, 4, 'croix'), 0],
  ['a sliding bar', groupe('pid-rotor-lin', ligne(0, 0, 9, 9)), 0],
  ['a circle that turns about its centre', groupe('pid-rotor', cercle(5, 5, 4)), 24],
])('%s gives its outline', (_, svg, segments) => {
  const { segs, bb } = geometrie(svg)
  expect(segs).toHaveLength(segments)
  // Holds for the rows with no segments too: strokes left out of the outline still widen the box.
  expect(bb[2]).toBeGreaterThan(bb[0])
})

test('transforms apply from the outside in', () => {
  const svg = '<g transform="translate(10,0) scale(2)"><line x1="1" y1="1" x2="2" y2="1" stroke="#1E293B"/></g>'
  expect(geometrie(svg).segs).toEqual([[12, 2, 14, 2]])
  const [segment] = geometrie(
    '<g transform="rotate(90 5 5)"><line x1="5" y1="5" x2="9" y2="5" stroke="#1E293B"/></g>',
  ).segs
  for (const [i, x] of [5, 5, 5, 9].entries()) expect(segment?.[i]).toBeCloseTo(x)
})

test('an arc stays on its circle and takes the asked side', () => {
  // from (0, 5) to (5, 0) round the far side of the circle of centre (5, 5)
  const { segs, bb } = geometrie(path('M0,5 A5,5 0 1 0 5,0'))
  for (const [, , x, y] of segs) expect(Math.hypot(x - 5, y - 5)).toBeCloseTo(5)
  expect(bb.map((v) => Math.round(v))).toEqual([-1, -1, 11, 11])
})

test('a text is as wide as its characters', () => {
  // Each escaped sign counts as one character: 5 * 10 * 0.6 = 30 wide, centred on x = 50, hence 35
  // to 65.
  const { bb } = geometrie(translater(0, 0, texte(50, 20, 'a&b<c', { fs: 10 })))
  expect(bb).toEqual([35, 16, 65, 24])
})
