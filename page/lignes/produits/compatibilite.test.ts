/*
 * Checks how a product is compared with the limits that a machine's datasheet states in plain
 * text, first for a single machine, then for choosing a replacement, then along a line. Small
 * builders supply machines and products with neutral defaults, so each case names only the fields
 * it is about. The distinction that runs through the cases is between a product that fits and one
 * that could not be compared. Expected messages are in French, so the calculation language has to
 * be French when they are built.
 */
import { afterEach, expect, test } from 'vitest'
import { definirLangueCalcul } from '#page/calculs/noyau/index.ts'
import type { Appareil } from '#page/catalogues/index.ts'
import {
  controleAppareilProduit,
  inadaptesEnDernier,
  type ProduitEntrant,
  remplacantsAdaptes,
  texteInadapte,
} from './compatibilite.ts'
import { postesInadaptes, tableauProduitLigne } from './compatibilite_ligne.ts'

/**
 * The name repeats the id, which is why the expected tables show ids such as "moulin". The cast
 * lets a case leave out the other fields of a machine.
 */
const appareil = (id: string, champs: Partial<Appareil> = {}) =>
  ({ id, nom: id, operations: ['melange_op'], silhouette: 'generique', symbole: 'generique', ...champs }) as Appareil
/**
 * Null stands for an unknown value, so a product built without arguments offers no figure to
 * compare.
 */
const produit = (champs: Partial<ProduitEntrant> = {}): ProduitEntrant => ({
  produit: null,
  nom: '',
  props: null,
  solides_pct: null,
  particules_mm: null,
  temperature_c: null,
  phase: 'liquide',
  ...champs,
})
/**
 * mu is in Pa·s and rho in kg/m³, while the datasheets speak of cP or cSt: a mu of 2.5 is 2 500
 * cP.
 */
const fluide = (mu: number | null, rho = 1000) => ({ mu, rho })

const colloidal = appareil('moulin', { granulo: "jusqu'à 2 500 cP, morceaux ≤ 2,5 mm, < 12 % de solides" })
/**
 * A limit in cSt needs the density as well: 0.06 Pa·s over 800 kg/m³ is 75 cSt, above the 50
 * allowed.
 */
const huilier = appareil('huilier', { granulo: 'huiles < 50 cSt' })
/**
 * The signs stand apart from their numbers, and the upper limit is 0, which must still count as a
 * limit although it is falsy.
 */
const pompe = appareil('pompe', { symbole: 'pompe', temperature: '- 10 à + 0 °C' })

afterEach(() => definirLangueCalcul('fr'))

// The last column is the expected message, null for a product that fits. A value equal to its
// limit passes, even where the datasheet writes "<", and several gaps end up in one message.
test.each<[string, Appareil, Partial<ProduitEntrant>, string | null]>([
  ['exactly at its limits', colloidal, { props: fluide(2.5), particules_mm: 2.5, solides_pct: 12 }, null],
  [
    'above all of them',
    colloidal,
    { props: fluide(3), particules_mm: 4, solides_pct: 15 },
    'Inadapté : viscosité 3 000 mPa·s pour 2 500 au plus ; particules de 4 mm pour 2,5 mm au plus ; 15 % de solides pour 12 % au plus',
  ],
  ['of a known density', huilier, { props: fluide(0.06, 800) }, 'Inadapté : viscosité 75 cSt pour 50 au plus'],
  ['too hot', pompe, { temperature_c: 0.5 }, 'Inadapté : produit à 0,50 °C pour 0 °C au plus'],
  [
    'solid, whose viscosity and solids mean nothing',
    pompe,
    { phase: 'solide', props: fluide(null), solides_pct: 90 },
    "Inadapté : produit solide : cet appareil ne traite qu'un fluide (liquide, pâteux ou boue)",
  ],
])('a product %s', (_nom, fiche, champs, texte) => {
  const controle = controleAppareilProduit(fiche, produit(champs))
  expect(texteInadapte(controle)).toBe(texte)
  // Without this, the null text of the first case could also mean that nothing had been compared.
  expect(controle.controle).toBe(true)
})

test('what cannot be compared is no gap', () => {
  expect(controleAppareilProduit(null, produit())).toMatchObject({
    adapte: true,
    controle: false,
    limites_connues: false,
  })
  expect(controleAppareilProduit(colloidal, produit())).toMatchObject({ controle: false, limites_connues: true })
  // With a density of 0 there is no usable figure in cSt; a plain division would give infinity and
  // report a false gap.
  expect(controleAppareilProduit(huilier, produit({ props: fluide(1, 0) }))).toMatchObject({
    adapte: true,
    controle: true,
  })
})

test('a replacement is known to take the product; the unsuitable come last', () => {
  const fiches = [
    appareil('muet'),
    colloidal,
    appareil('petit', { granulo: 'morceaux ≤ 1 mm' }),
    appareil('grand', { granulo: 'morceaux ≤ 50 mm', symbole: 'broyeur' }),
    appareil('moyen', { granulo: 'morceaux ≤ 20 mm' }),
  ]
  const carte = new Map(fiches.map((fiche) => [fiche.id, fiche]))
  // At 10 mm, "moulin" (2.5) and "petit" (1) are too small, "grand" (50) and "moyen" (20) suffice,
  // and "muet" states no limit.
  const gros = produit({ particules_mm: 10 })
  const ids = (liste: readonly Appareil[]) => liste.map(({ id }) => id)
  // "moyen" comes first because it shares the symbol asked for, although "grand" precedes it in
  // the registry. "muet" is missing: silence is not enough for a replacement.
  expect(ids(remplacantsAdaptes('melange_op', gros, carte, 'generique', 'moulin'))).toEqual(['moyen', 'grand'])
  expect(ids(remplacantsAdaptes('melange_op', gros, carte, null, 'moyen'))).toEqual(['grand'])
  // Here "muet" keeps its place, as only a known gap sends a machine to the end. Within both
  // groups the original order remains.
  expect(ids(inadaptesEnDernier(fiches, ({ id }) => id, gros, carte))).toEqual([
    'muet',
    'grand',
    'moyen',
    'moulin',
    'petit',
  ])
})

test('along a line, each machine meets the product that reaches it', () => {
  const carte = new Map([colloidal, pompe].map((fiche) => [fiche.id, fiche]))
  const ligne = [
    { uid: 'a', type: 'melange_op', appareil: 'moulin', produit_change: { viscosite_mpas: 5000 } },
    { uid: 'b', type: 'melange_op', appareil: 'moulin' },
    { uid: 'c', type: 'melange_op', appareil: null },
  ]
  const eau = produit({ nom: 'Eau', produit: 'eau', props: fluide(0.001) })
  const pate = produit({ nom: 'Pâte', props: fluide(5), phase: 'pateux' })
  // One product more than there are stations: entry 0 reaches the first station and the last entry
  // leaves the line.
  const produits = [eau, pate, pate, pate]
  // Water at 1 mPa·s suits the first mill, the paste at 5 000 exceeds the 2 500 of the second, and
  // a station without a machine is not counted. Ranks start at 1.
  expect(postesInadaptes(ligne, carte, produits).map(({ uid, rang }) => [uid, rang])).toEqual([['b', 2]])
  // Two names for three stations: the third row falls back on the operation type.
  const section = tableauProduitLigne(ligne, carte, produits, ['Mélange', 'Broyage'])
  expect(section?.tableau.lignes).toEqual([
    ['1', 'Mélange', 'Eau', '1 000 kg/m³, 1 mPa·s, liquide', 'moulin', 'adapté'],
    [
      '2',
      'Broyage',
      'Pâte',
      '1 000 kg/m³, 5 000 mPa·s, pâteux',
      'moulin',
      'Inadapté : viscosité 5 000 mPa·s pour 2 500 au plus',
    ],
    ['3', 'melange_op', 'Pâte', '1 000 kg/m³, 5 000 mPa·s, pâteux', '', 'sans appareil'],
  ])
  expect(section?.texte).toContain('1 appareil(s) inadapté(s) :')
  // A line with no machine has nothing to compare, so there is no table.
  expect(tableauProduitLigne(ligne.slice(2), carte, [eau], [])).toBeNull()
})
