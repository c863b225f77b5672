/*
 * Builds report archives from a small computed line and unzips them to check names, contents and
 * failures. Drawing is replaced by a fixed picture, and a PDF service exists only where a test
 * passes one, so its absence serves as the failing document. Options start from the defaults, and
 * each test overrides what it needs.
 */
import { strFromU8, unzipSync } from 'fflate'
import { expect, test } from 'vitest'
import { definirLangueCalcul } from '#page/calculs/noyau/index.ts'
import { bloc, registre } from '#page/lignes/essais.ts'
import { dimensionnerLigne, parametresDimensionnement } from '#page/lignes/index.ts'
import { fabriquerArchiveRapport, type ServicesRapport } from './archive.ts'
import { piecesRapportDimensionnement } from './dimensionnement.ts'
import { type OptionsRapport, optionsRapportDefaut } from './options.ts'

/** As many stations as wanted; their names are the user's own. */
function pieces(postes = 1, nom = 'Tri <b>') {
  const ligne = dimensionnerLigne(
    Array.from({ length: postes }, (_, i) => bloc(`p${i}`, { nom, appareil: 'a' })),
    undefined,
    registre({ a: {} }),
    parametresDimensionnement(),
  )
  // Months count from 0, so this is 5 January 2026, the "20260105" in the file names.
  return piecesRapportDimensionnement(ligne, { nom: 'Lait', instant: new Date(2026, 0, 5, 8), langue: 'fr' })
}

/**
 * Filler bytes, not a real picture; the size travels beside them in `l` and `h`.
 */
const PNG = new Uint8Array(33).fill(7)
const raster = async () => ({ png: PNG, l: 400, h: 200 })
const fabriquer = (options: Partial<OptionsRapport>, services: Partial<ServicesRapport> = {}, de = pieces()) =>
  fabriquerArchiveRapport(de, { ...optionsRapportDefaut(), ...options }, { raster, ...services })

/** The XML of the document inside an archive. */
function document(octets: Uint8Array): string {
  // A .docx is itself a zip, so the archive is opened twice to reach the text.
  const docx = Object.entries(unzipSync(octets)).find(([nom]) => nom.endsWith('.docx'))?.[1] ?? new Uint8Array()
  return strFromU8(unzipSync(docx)['word/document.xml'] ?? new Uint8Array())
}

test('the archive holds what was asked for, each figure drawn once, in one language throughout', async () => {
  let html = ''
  let dessins = 0
  const { octets, contenu, echecs } = await fabriquer(
    { svg: false },
    {
      raster: () => {
        // The language of calculation is shared state. It changes here in the middle of the work,
        // yet the page and the Word text must stay French; `finally` puts it back for the next
        // tests, even after a failure.
        definirLangueCalcul('en') // another screen, meanwhile
        dessins++
        return raster()
      },
      pdf: async (page) => {
        html = page
        return PNG
      },
    },
  ).finally(() => definirLangueCalcul('fr'))
  expect(echecs).toEqual([])
  expect(contenu.slice(0, 4)).toEqual([
    'rapport-lait-20260105.docx',
    'rapport-lait-20260105.xlsx',
    'rapport-lait-20260105.pdf',
    'graphiques/schema-procede.png',
  ])
  expect(Object.keys(unzipSync(octets))).toEqual(contenu)
  // The documents and the picture folder use the same figures, so drawing them for each use would
  // give more than 7.
  expect(dessins).toBe(7)
  expect(html).toContain('<html lang="fr">')
  expect(html).toContain('Tri &lt;b&gt;')
  expect(html).not.toContain('<b>')
  expect(document(octets)).toContain('Ce que produit la ligne')
})

test('a document that fails is named, and the others are there', async () => {
  // The PDF comes first in the list, which shows that its failure does not stop the Word document
  // after it.
  const { contenu, echecs } = await fabriquer({ images: false, svg: false, documents: ['pdf', 'docx'] })
  expect(contenu).toEqual(['rapport-lait-20260105.docx'])
  expect(echecs).toEqual([['PDF', "L'impression PDF n'est possible que dans l'application installée."]])
  // With the PDF alone nothing is left to put in the archive, so the whole call is rejected.
  await expect(fabriquer({ images: false, svg: false, documents: ['pdf'] })).rejects.toThrow(
    "Aucun document n'a pu être produit : PDF (L'impression",
  )
  await expect(fabriquer({ dpi: 20 })).rejects.toThrow('entre 72 et 900')
})

test('figures of one name keep apart, and none leaves its folder', async () => {
  const de = pieces()
  const figure = { titre: '', fichier: '../x', svg: '<svg/>' }
  // "../x" loses its path and becomes "_x"; the second figure of that name gets "-2" instead of
  // replacing the first.
  const { contenu } = await fabriquer({ documents: [], images: false }, {}, { ...de, graphiques: [figure, figure] })
  expect(contenu).toEqual(['graphiques/_x.svg', 'graphiques/_x-2.svg'])
})

test('the GRAFCET of a long line fits on a page of the Word document', async () => {
  const { octets } = await fabriquer({ images: false, svg: false, documents: ['docx'] }, {}, pieces(25))
  // Word measures in units of 9525 to the pixel, so a `cy` of 8953500 is 940 pixels.
  const hauteurs = [...document(octets).matchAll(/<wp:extent cx="\d+" cy="(\d+)"/g)].map(([, cy]) => Number(cy) / 9525)
  expect(hauteurs).toHaveLength(6)
  // Exactly 940, not merely below it: 25 stations make the drawing tall enough to meet the limit.
  expect(Math.max(...hauteurs)).toBe(940)
})
