/*
 * Checks the figures through the SVG text they return: line breaking, the grids of boxes and
 * cards, the bars of the station load and the final preparation of an SVG. Most cases use small
 * made-up data; the load and loss figures share one sized line of two stations. The assertions
 * match exact attributes and French wording, so a change of layout or text shows up here.
 */
import { expect, test } from 'vitest'
import { bloc, registre } from '#page/lignes/essais.ts'
import { dimensionnerLigne, parametresDimensionnement } from '#page/lignes/index.ts'
import { figureChargePostes } from './charge_postes.ts'
import { chiffresCles } from './chiffres_cles.ts'
import { figurePertesEtapes } from './pertes_etapes.ts'
import { schemaProcede } from './schema_procede.ts'
import { preparerSvg, tailleSvg } from './svg_rapport.ts'
import { couperEnLignes, couperLibelle } from './textes.ts'

// In the second case "Criblage à 20" would fit in 14 characters, yet the number moves down to stay
// with its unit, joined by a no-break space. A single word that is too long is cut, and an empty
// text still gives one empty line.
test.each([
  ['Concassage du minerai tout-venant', 15, 2, ['Concassage du', 'minerai…']],
  ['Criblage à 20 mm', 14, 2, ['Criblage à', '20\u00A0mm']],
  ['Saccharification', 10, 1, ['Saccharif…']],
  ['', 15, 2, ['']],
])('"%s" is broken between words', (texte, largeur, n, lignes) => {
  expect(couperEnLignes(texte, largeur, n)).toEqual(lignes)
})

// The ellipsis counts towards the limit: 43 letters and the mark make 44.
test('a long label ends with an ellipsis in its last place', () => {
  expect(couperLibelle('é'.repeat(50), 44)).toBe(`${'é'.repeat(43)}…`)
})

// Nine operations and two ends make 11 boxes; less the three that start a row, 8 flow labels
// remain.
test('nine operations and both ends stand on three rows', () => {
  const noeuds = Array.from({ length: 9 }, (_, i) => ({ rang: i + 1, nom: 'Tri', sous: '', couleur: '#123456' }))
  const svg = schemaProcede({ noeuds, liens: ['5 kg/h'] })
  expect(tailleSvg(svg)).toEqual({ l: 780, h: 328 })
  // the box that starts a row has no flow label
  expect(svg.match(/>5 kg\/h</g)).toHaveLength(8)
})

// The widths are 243.33 and 370.5, rounded before they are compared.
test('five key figures stand three and two', () => {
  const svg = chiffresCles(Array.from({ length: 5 }, () => ({ label: 'Débit', valeur: '1' })))
  const largeurs = [...svg.matchAll(/width="([\d.]+)" height="70"/g)].map(([, l]) => Math.round(Number(l)))
  expect(largeurs).toEqual([243, 243, 243, 371, 371])
})

/** Two stations: the first one stores, the second is fed with more than it can take. */
const ligne = dimensionnerLigne(
  [bloc('silo'), bloc('presse')],
  undefined,
  registre({ silo: { unite: 'kg', capacite: [5000, 5000] }, presse: { capacite: [1000, 1000] } }),
  { ...parametresDimensionnement(), quantite: 9000, marge: 0 },
)

// The rate is forced to 1.3 to go past the track: the text must say 130 % while the bar stops at
// its full length of 410.
test('a station shows its load; a storage is dashed and explained', () => {
  const presse = ligne.ok ? { ...ligne.postes[1], taux_utilisation: 1.3 } : null
  const svg = figureChargePostes({ ...ligne, postes: [ligne.postes?.[0], presse] } as typeof ligne)
  expect(svg).toContain('>130,0 %<')
  expect(svg).toContain('width="410" height="15" rx="3" fill="#EF4444"')
  expect(svg).toContain('Stockage : taux de remplissage')
})

test('a line that loses nothing says so', () => {
  expect(figurePertesEtapes(ligne)).toContain("Aucune perte matière n'est déclarée")
})

// The first rectangle is the background and loses its fill, while the identical one at the end
// stays. The quote in the font name is escaped, the control character disappears, and only the
// first dash becomes a comma.
test('a figure is prepared with the font and background of the user, and stays readable XML', () => {
  const rect = '<rect width="780" fill="#FFFFFF"/>'
  const svg = `<svg width="780" height="100">${rect}<text font-family="Inter">Lait\u0002 — cru — bio</text>${rect}</svg>`
  expect(preparerSvg(svg, 'A"B', true)).toBe(
    '<svg width="780" height="100"><rect width="780" fill="none"/>' +
      `<text font-family="A&quot;B, sans-serif">Lait, cru — bio</text>${rect}</svg>`,
  )
})
