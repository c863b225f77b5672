/*
 * Exercises the sizing and Workshop reports through the pieces they return, with no document file
 * written. Short lines are built from test blocks, sized against a small registry of machines
 * where needed, and turned into pieces. Two readers then flatten the document: one lists headings,
 * texts and table headers, the other looks up a table row by its label. Expected texts are in
 * French except where a test switches the language.
 */
import { expect, test } from 'vitest'
import { enLangue } from '#page/calculs/noyau/index.ts'
import { bloc, registre } from '#page/lignes/essais.ts'
import {
  type BlocAtelier,
  dimensionnerLigne,
  nouveauContexte,
  type ParametresDimensionnement,
  parametresDimensionnement,
} from '#page/lignes/index.ts'
import { piecesRapportAtelier } from './atelier.ts'
import { piecesRapportDimensionnement } from './dimensionnement.ts'
import type { BlocDocument, PiecesRapport } from './modele.ts'

/**
 * Two machines are enough here: one that loses material, and one counted in plain kg, which sets
 * no hourly pace and so can be no bottleneck.
 */
const appareils = registre({ lavage: { perte: [0, 10, 0] }, silo: { unite: 'kg' } })

/**
 * The given parameters are spread last, so they win over the defaults. An empty list of blocks is
 * let through and yields the failed sizing that a later test needs.
 */
const dimensionner = (blocs: string[], parametres: Partial<ParametresDimensionnement> = {}) =>
  dimensionnerLigne(
    blocs.map((uid) => bloc(uid)),
    undefined,
    appareils,
    { ...parametresDimensionnement(), ...parametres },
  )

/** Headings, texts and table headers of a document, in their order. */
const textes = ({ doc }: PiecesRapport): string[] =>
  doc.blocs.flatMap((b: BlocDocument) => (b.k === 't' ? b.tableau.colonnes : 'texte' in b ? b.texte : []))

/**
 * Looks through the rows of all tables and returns the second cell of the first row that bears the
 * label. A missing row gives undefined, which is how a test proves that the row was left out.
 */
const cellule = (pieces: PiecesRapport, libelle: string) =>
  pieces.doc.blocs.flatMap((b) => (b.k === 't' ? b.tableau.lignes : [])).find(([nom]) => nom === libelle)?.[1]

test('additions and standards only show where there are any', () => {
  const sans = piecesRapportDimensionnement(dimensionner(['lavage']), {})
  const avec = piecesRapportDimensionnement(dimensionner(['lavage'], { apports: { lavage: 50 } }), {
    procede_type: 'biere',
  })
  // Column header, section heading and parameter row are checked apart, because each of them is
  // left out by a condition of its own.
  expect(textes(sans)).not.toContain('Apport (kg/j)')
  expect(textes(sans)).not.toContain('Normes du produit fini')
  expect(cellule(sans, 'Matière ajoutée')).toBeUndefined()
  expect(textes(avec)).toEqual(expect.arrayContaining(['Apport (kg/j)', 'Normes du produit fini']))
  expect(cellule(avec, 'Matière ajoutée')).toBe('1 poste(s) déclaré(s) par vos soins : lavage ; 500 kg/jour au total')
  // The standards reach the workbook too, as a sheet of their own.
  expect(avec.classeur.feuilles.map(({ nom }) => nom)).toContain('Normes')
})

test('a quantity in litres is given in kilograms', () => {
  // 1000 L are 1 m³, which at 1300 kg/m³ weighs 1300 kg.
  const ligne = dimensionner(['lavage'], { quantite: 1000, quantite_unite: 'L', masse_volumique: 1300 })
  expect(cellule(piecesRapportDimensionnement(ligne, {}), 'Quantité')).toBe('1 300 kg/jour')
})

test('a line that only stores has no bottleneck, and without losses no figure of them in its text', () => {
  const pieces = piecesRapportDimensionnement(dimensionner(['silo']), {})
  // Comparing the whole filtered list also proves that no other text of the report mentions a
  // bottleneck.
  expect(textes(pieces).filter((texte) => texte.includes('goulot'))).toEqual([
    "Charge des postes et goulot d'étranglement",
    "Aucun poste de cette ligne n'impose de cadence horaire : la notion de goulot d'étranglement ne s'applique pas ici.",
  ])
  // The loss figure is missing from the text but still among the exported graphics, so the two
  // lists have to be read separately.
  const figures = pieces.doc.blocs.flatMap((b) => (b.k === 'f' && b.g ? b.g.fichier : []))
  expect(figures).not.toContain('pertes-par-etape')
  expect(pieces.graphiques.map(({ fichier }) => fichier)).toContain('pertes-par-etape')
})

test('the report is in the language that was asked for, file names included', () => {
  // Months count from 0 in a Date, so this is 5 January and the file name ends in 20260105.
  const { base, graphiques, doc } = piecesRapportDimensionnement(dimensionner(['lavage']), {
    nom: 'Fresh milk',
    instant: new Date(2026, 0, 5),
    langue: 'en',
  })
  expect([base, graphiques[0]?.fichier, doc.titre]).toEqual([
    'report-fresh-milk-20260105',
    'process-diagram',
    'Sizing report — Fresh milk',
  ])
})

test('a sizing that failed and an empty line have nothing to export', () => {
  // The calls are wrapped in functions so that expect can catch what they throw.
  expect(() => piecesRapportDimensionnement(dimensionner([]), {})).toThrow("Le dimensionnement n'a pas abouti")
  expect(() => piecesRapportAtelier([], null, {})).toThrow('La ligne est vide')
})

/**
 * A block without name, machine or entries that counts as seen; each test overrides just the
 * fields it is about.
 */
const blocAtelier = (champs: Partial<BlocAtelier>): BlocAtelier => ({
  ...bloc('b'),
  nom: '',
  appareil: null,
  calculs: {},
  vu: true,
  ...champs,
})

test('every calculator of a Workshop line is shown with its results, or with the reason why not', () => {
  const blocs = [
    blocAtelier({ type: 'distillation_op' }),
    blocAtelier({ type: 'distillation_op', nom: 'Colonne 2', vu: false, calculs: { distillation: { R: -1 } } }),
  ]
  // The first block calculates with no entries of its own, while R = -1 makes the second one fail.
  // That gives exactly one reason and one figure for two blocks.
  const pieces = piecesRapportAtelier(blocs, nouveauContexte('eau'), {})
  const tous = textes(pieces)
  expect(tous.filter((texte) => texte.startsWith('Non calculé : '))).toHaveLength(1)
  // Only the block with `vu: false` is counted and named in this notice.
  expect(tous.find((texte) => texte.startsWith('1 bloc(s) tournent encore'))).toContain(': Colonne 2. ')
  expect(tous).toContain('Type') // since one block has a name of its own
  expect(pieces.doc.blocs.filter((b) => b.k === 'f' && b.g?.fichier === '1-distillation')).toHaveLength(1)
  // The first block has no name, so its sheet takes that of the operation; the sheets keep the
  // order of the line.
  expect(pieces.positions?.feuilles.map(({ nom }) => nom)).toEqual([
    'Page de garde',
    '1. Distillation',
    '2. Colonne 2',
    'Synthèse du rapport',
    'Tous les résultats',
    'Graphiques',
  ])
})

test('without a context no flow is known', () => {
  const pieces = enLangue('en', () => piecesRapportAtelier([blocAtelier({ type: 'distillation_op' })], null, {}))
  // With a null context the product falls back to water, and the flow figure is still drawn, with
  // a message in place of values.
  expect(pieces.doc.sousTitre).toBe('1 unit operation — product: Water')
  expect(textes(pieces)[1]).toContain('No flow could be propagated')
  expect(pieces.graphiques.find(({ fichier }) => fichier === 'flow-cascade')?.svg).toContain('No known flow')
  expect(textes(pieces)).not.toContain('Type')
})
