/*
 * Checks the tank drawing by searching its SVG text for markers instead of comparing whole
 * pictures. The valve and the filling pipe are found by class, the vent by its arc, and the jacket
 * by its exact coordinates. The impeller cases read the centre and the left blade tip back from
 * the text and compute the cone wall again with the proportions of `cuve.ts`, so a change to those
 * must be made in both places.
 */
import { describe, expect, test } from 'vitest'
import { cuve, type PropsDessinCuve } from './cuve.ts'

/**
 * The vent has no class, so this piece of its path stands for it and must match the text in
 * `eventToit`.
 */
const COL_DE_CYGNE = 'a3,3 0 0 1 6,0'

test.each<[string, PropsDessinCuve, { soupape: boolean; event: boolean; remplissage: boolean }]>([
  ['a tank without settings breathes', {}, { soupape: false, event: true, remplissage: false }],
  ['a closed one is protected', { ciel: 'ferme' }, { soupape: true, event: false, remplissage: false }],
  ['unless it has no valve', { ciel: 'ferme', soupape: false }, { soupape: false, event: false, remplissage: false }],
  ['an open one is filled from above', { forme: 'ouverte' }, { soupape: false, event: false, remplissage: true }],
  [
    'or through its side',
    { forme: 'ouverte', h_entree_m: 1.5, hauteur_m: 2 },
    { soupape: false, event: false, remplissage: false },
  ],
  [
    'an emptied inlet height is none',
    { forme: 'ouverte', h_entree_m: null, hauteur_m: 2 },
    { soupape: false, event: false, remplissage: true },
  ],
])('%s', (_, props, attendu) => {
  const { corps } = cuve({ props }, 80, 100)
  expect({
    soupape: corps.includes('pid-psv'),
    event: corps.includes(COL_DE_CYGNE),
    remplissage: corps.includes('pid-piquage'),
  }).toEqual(attendu)
})

// Missing and 0 both mean 80 %, 5 is raised to 10 and 150 lowered to 100. The last would start at
// 0, but stops at the head, 12 deep.
test.each([
  [undefined, 20],
  [0, 20],
  [5, 90],
  [150, 12],
])('a jacket over %s % of the height starts at %d', (h_enveloppe_pct, haut) => {
  const { corps } = cuve({ props: { double_enveloppe: true, h_enveloppe_pct } }, 80, 100)
  expect(corps).toContain(`M-4,${haut} L-4,88`)
})

describe('the impeller turns inside the tank', () => {
  test.each([
    ['verticale', 80, 100],
    ['verticale', 160, 80],
    ['conique', 80, 100],
    ['silo', 60, 200],
  ])('%s %d × %d', (forme, w, h) => {
    const { corps } = cuve({ props: { forme, agitateur: true } }, w, h)
    const [, y = 0] = /data-cx="[^"]*" data-cy="([^"]*)"/.exec(corps)?.map(Number) ?? []
    // Relies on the blade path coming right after the rotor's attributes and starting at the left
    // tip.
    const [, gauche = 0] = /data-cy="[^"]*"><path d="M([^,]*),/.exec(corps)?.map(Number) ?? []
    const r = w / 2 - gauche
    expect(r).toBeGreaterThan(0)
    if (forme === 'verticale') expect(y + r).toBeLessThan(h)
    else {
      // half-width of the cone at the depth of the blades
      const cone = Math.min(0.45 * h, 0.8 * w)
      const sortie = Math.max(0.06 * w, 2)
      const large = w / 2 - ((w / 2 - sortie) * Math.max(0, y - (h - cone))) / cone
      expect(r).toBeLessThanOrEqual(0.8 * large + 0.1)
    }
  })
})
