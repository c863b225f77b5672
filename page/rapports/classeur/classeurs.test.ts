/*
 * Writes whole workbooks with the three writers, unzips them and looks at the XML inside, so the
 * tests cover the way from the data to the finished file. relire opens a file and finds cells by
 * sheet number and reference. The sample table, figure, renderer and report properties are shared
 * by several tests, which copy them with changes instead of altering them.
 */
import { strFromU8, unzipSync } from 'fflate'
import { expect, it } from 'vitest'
import { ecrireClasseurBlocs } from './flux.ts'
import { ecrireClasseurPositions } from './positions.ts'
import { ecrireClasseurFeuilles } from './presente.ts'
import type { RenduClasseur } from './rapport.ts'

/** Parts by name; `cellule` answers the content of a cell as the file holds it, a text in quotes. */
function relire(octets: Uint8Array) {
  const parties = unzipSync(octets)
  // A part that does not exist reads as empty text, so an expectation fails on its content instead
  // of an exception.
  const partie = (nom: string) => strFromU8(parties[nom] ?? new Uint8Array())
  const cellule = (feuille: number, reference: string) => {
    // The group stays undefined for a cell that closes itself, and there is no match for a cell
    // that was never written; both read as an empty text.
    const xml = new RegExp(`<c r="${reference}"[^>]*?(?:/>|>(.*?)</c>)`).exec(
      partie(`xl/worksheets/sheet${feuille}.xml`),
    )
    // An inline text keeps quotes around it and a number loses its v tags, so "12" and 12 can be
    // told apart.
    return xml?.[1]?.replace(/<is><t[^>]*>(.*)<\/t><\/is>/, '"$1"').replace(/<\/?v>/g, '') ?? ''
  }
  return { parties, partie, cellule }
}

const point = {
  nom: 'Points',
  entetes: ['Repère', 'Débit (m³/h)'],
  lignes: [
    ['P-101', '1 234,5'],
    ['P-102', null],
  ],
}

it('keeps the header of a single table in sight, with a filter that the spreadsheet finds again', () => {
  // The table is in sheet 2, since the contents sheet comes first.
  const { partie, cellule } = relire(ecrireClasseurFeuilles([point], 'fr', { titre: 'Usine' }))
  const feuille = partie('xl/worksheets/sheet2.xml')
  expect(feuille).toContain('<pane ySplit="4" topLeftCell="A5"')
  expect(feuille).toContain('<autoFilter ref="A4:B6"/>')
  // localSheetId counts from 0, so 1 is the second sheet.
  expect(partie('xl/workbook.xml')).toContain(`localSheetId="1" hidden="1">'Points'!$A$4:$B$6<`)
  expect(['A5', 'B5', 'B6'].map((reference) => cellule(2, reference))).toEqual(['"P-101"', '1234.5', ''])
  // the contents sheet leads there, and its own name is taken
  expect(partie('xl/worksheets/sheet1.xml')).toContain(`location="'Points'!A1"`)
})

it('writes what people type as text: formulas, markup, characters that a PDF left behind', () => {
  const lignes = [
    ['=2+3', '<b>&"\u0002x'],
    ['_', 'y'.repeat(40_000)],
  ]
  // With brute the header is in row 1 and the data begin in row 2. The control character is
  // missing from the result because XML 1.0 does not allow it; the long text is cut to the 32,767
  // characters that a cell can hold, and relire adds two quotes.
  const { cellule } = relire(ecrireClasseurFeuilles([{ ...point, brute: true, lignes }], 'en'))
  expect([cellule(1, 'A2'), cellule(1, 'B2')]).toEqual(['"=2+3"', '"&lt;b&gt;&amp;&quot;x"'])
  // a longer one makes the spreadsheet refuse the file
  expect(cellule(1, 'B3')).toHaveLength(32_767 + 2)
})

it('writes a sheet of one column as paragraphs', () => {
  // The null leaves no row behind, so the fourth value lands in A6.
  const notes = { nom: 'Notes', entetes: ['Note'], lignes: [['À FAIRE'], [12], [null], ['Vanne à revoir']] }
  const { cellule } = relire(ecrireClasseurFeuilles([notes]))
  expect(['A4', 'A5', 'A6'].map((reference) => cellule(1, reference))).toEqual([
    '"À faire"',
    '"12"',
    '"Vanne à revoir"',
  ])
})

/** The first bytes of a PNG of 400 × 200 pixels: all that a workbook reads of it. */
const PNG = new Uint8Array(33)
// A PNG holds its width at byte 16 and its height at byte 20, high byte first, which is the
// default of DataView.
new DataView(PNG.buffer).setUint32(16, 400)
new DataView(PNG.buffer).setUint32(20, 200)
const figure = { titre: 'Schéma', fichier: 'schema', svg: '' }
/**
 * Answers nothing for any other title, to play a figure that could not be drawn.
 */
const rendu: RenduClasseur = { police: 'Arial', image: ({ titre }) => (titre === 'Schéma' ? PNG : undefined) }
const rapport = { titre: 'Ligne lait', sujet: 'Lait', auteur: 'Labo' }

it('sets a figure in its true size and moves the rows below it down', () => {
  const absente = { ...figure, titre: 'Absente' }
  const feuille = {
    nom: 'Bilan',
    blocs: [
      { k: 'image', g: absente, largeurCm: 10 },
      { k: 'image', g: figure, largeurCm: 10 },
      { k: 'titre', texte: 'Postes — suite' },
    ] as const,
  }
  // The same sheet twice shows both the second name and the picture stored once.
  const { parties, partie, cellule } = relire(ecrireClasseurBlocs({ ...rapport, feuilles: [feuille, feuille] }, rendu))
  // Rows count from 0 here: this is row 2, the first one used, so the absent figure took no room.
  expect(partie('xl/drawings/drawing1.xml')).toContain('<xdr:row>1</xdr:row>')
  // 10 cm wide at 400 × 200 pixels makes 5 cm high, with 360,000 units per centimetre.
  expect(partie('xl/drawings/drawing1.xml')).toContain('<xdr:ext cx="3600000" cy="1800000"/>')
  // 5 cm are 10 rows of 0.53 cm, then 2 empty ones
  expect(cellule(1, 'A14')).toBe('"Postes, suite"')
  expect(partie('xl/workbook.xml')).toContain('name="Bilan (2)"')
  expect(Object.keys(parties).filter((nom) => nom.endsWith('.png'))).toHaveLength(1)
})

it('turns a text into a number only when nothing of it is lost', () => {
  // 0071 would lose its zeros and 3E2 would turn into 300; the forms with a comma or a space stay
  // texts too.
  const tableau = {
    colonnes: ['Bloc', 'Valeur', 'Masse'],
    lignes: [
      ['0071', '12.5', '1,5'],
      ['3E2', -2, '2 000'],
    ],
  }
  // The block starts at B2 with its header, so the values begin in B3.
  const classeur = { graphiques: new Map(), feuilles: [{ nom: 'Tout', blocs: [{ tableau, ligne: 2, colonne: 2 }] }] }
  const { cellule } = relire(ecrireClasseurPositions(classeur, rapport, rendu))
  const lues = ['B3', 'C3', 'D3', 'B4', 'C4', 'D4'].map((reference) => cellule(1, reference))
  expect(lues).toEqual(['"0071"', '12.5', '"1,5"', '"3E2"', '-2', '"2 000"'])
})

it('begins a new printed page before a picture or a table that the end of a page would cut, its heading with it', () => {
  const tableau = { colonnes: ['Poste', 'Valeur'], lignes: Array.from({ length: 20 }, (_, i) => [`P${i}`, i]) }
  const image = { k: 'image', g: figure, largeurCm: 17 } as const // 8.5 cm high, on 26 cm of paper
  const blocs = [
    { k: 'tableau', tableau }, // rows 2 to 22
    { k: 'section', titre: 'Graphiques' }, // row 25
    image, // rows 27 to 43
    image, // from row 46
    image, // from row 65
    { k: 'titre', texte: 'Postes' }, // row 84
    { k: 'tableau', tableau },
  ] as const
  const { partie } = relire(ecrireClasseurBlocs({ ...rapport, feuilles: [{ nom: 'Synthèse', blocs }] }, rendu))
  // The id is the last row before the break: the new pages begin at row 46, with the second
  // picture, and at row 84, with the heading of the last table.
  const sauts = [...partie('xl/worksheets/sheet1.xml').matchAll(/<brk id="(\d+)"/g)].map(([, ligne]) => Number(ligne))
  expect(sauts).toEqual([45, 83])
})
