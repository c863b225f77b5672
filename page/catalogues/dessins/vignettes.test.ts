import { expect, test } from 'vitest'
import { traduire } from '#commun/index.ts'
import { catalogueAppareils, groupesSilhouettes, vignetteAppareil } from '../index.ts'

test.each([
  [224, '', 'width="224" height="140"'],
  [224, 'Pompe', 'width="224" height="156"'],
  [128, '', 'width="128" height="80"'],
  [210, 'Pompe', 'width="210" height="146"'],
])('a picture %i wide with the caption "%s" has %s', (largeur, legende, taille) => {
  expect(vignetteAppareil('', legende, '#000000', largeur)).toContain(taille)
})

test('the accent colour is filled in everywhere, and a caption cannot break the picture', () => {
  const svg = vignetteAppareil('<i fill="{{COUL}}" stroke="{{COUL}}"/>', '<b> & "x"', '#123456')
  expect(svg).toContain('<i fill="#123456" stroke="#123456"/>')
  expect(svg).toContain('&lt;b&gt; &amp; &quot;x&quot;')
})

test('a machine and its drawing have one English name: the sheet form shows both', () => {
  const machines = new Set(catalogueAppareils.map(({ nom }) => nom))
  for (const { lib, en } of groupesSilhouettes.flatMap(({ items }) => items))
    if (machines.has(lib)) expect(traduire(lib, 'en')).toBe(en)
})
