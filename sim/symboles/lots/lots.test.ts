/*
 * Checks drawings from the registry by searching their SVG text or the segments that geometrie
 * reads from it. The tables sit on both sides of a size limit, so they fix where a motor or one
 * more repeated part appears, and the last tests fix where pipes and walls meet the ports.
 */
import { expect, test } from 'vitest'
import { APPAREILS, geometrie } from '../index.ts'

/**
 * An id that is not registered gives an empty string, so a row that expects a part fails.
 */
const dessin = (id: string, w: number, h: number): string => APPAREILS.get(id)?.(w, h) ?? ''

test.each([
  ['compresseur', 40, 60, false],
  ['compresseur', 60, 60, true],
  ['pompe', 24, 14, false],
  ['pompe', 40, 14, true],
  ['ventilateur', 45, 40, false],
  ['ventilateur', 120, 40, true],
  ['sechoir_disques', 60, 80, false],
  ['sechoir_disques', 100, 80, true],
  ['station_pompage', 25, 80, false],
  ['station_pompage', 100, 80, true],
])('%s in a box of %d × %d: room for its motor %s', (id, w, h, moteur) => {
  expect(dessin(id, w, h).includes('>M</text>')).toBe(moteur)
})

test.each([
  ['magasin', 74, 'rect', 2],
  ['magasin', 90, 'rect', 3],
  ['magasin', 200, 'rect', 7],
  ['tableau_bt', 69, 'rect', 4], // with its frame
  ['tableau_bt', 70, 'rect', 5],
  ['tableau_bt', 300, 'rect', 7],
  ['sechoir_disques', 108, 'ellipse', 5],
  ['sechoir_disques', 109, 'ellipse', 6],
])('%s, %d wide, repeats its %s %d times', (id, w, forme, n) => {
  // Splitting on the opening tag gives one piece more than there are elements.
  expect(dessin(id, w, 90).split(`<${forme}`).length - 1).toBe(n)
})

test.each(['mise_terre', 'pompe_piston', 'skid_combustible', 'four_arc', 'trommel', 'moulin_meules'])(
  '%s delivers at the outlet port',
  (id) => {
    const { segs } = geometrie(dessin(id, 100, 80))
    // Either end may be the port, since a segment can be drawn in both directions; the coordinates
    // must match exactly.
    expect(segs.some(([x1, y1, x2, y2]) => (x1 === 100 && y1 === 60) || (x2 === 100 && y2 === 60))).toBe(true)
  },
)

test.each([
  ['barrage', 'M0,8 L16,80'],
  ['classificateur_rateaux', 'M0,32 L0,80'],
])('the wall of %s stands where its inlet stub ends', (id, paroi) => {
  expect(dessin(id, 100, 80)).toContain(paroi)
})
