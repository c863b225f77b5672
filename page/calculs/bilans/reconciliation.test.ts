/*
 * Checks the reconciliation of measured circuits from the text a user types to the cards on the
 * screen. A text goes through `lireCircuit`, then `reconcilierMesures`, and the tests compare
 * flows, chi-square, degrees of freedom and suspect with reference figures. Further cases cover
 * recoveries, refusals and the view in both languages. Expected refusals are in French, so the
 * order of the tests and the language in force matter to them.
 */
import { afterAll, expect, test } from 'vitest'
import { definirLangueCalcul } from '../noyau/index.ts'
import { lireCircuit } from './circuit.ts'
import { exempleCircuit } from './exemple_circuit.ts'
import { reconcilierMesures } from './reconciliation.ts'
import { vueReconciliation } from './vue_reconciliation.ts'

afterAll(() => definirLangueCalcul('fr'))

/**
 * A refusal becomes a thrown error carrying its message, so the tests can read the figures of a
 * success directly. Tests of refusals must call `reconcilierMesures` themselves.
 */
const reconcilier = (texte: string, composants = '') => {
  const r = reconcilierMesures(lireCircuit(texte, composants))
  if (!r.ok) throw new Error(r.erreur)
  return r
}

const EXEMPLE = exempleCircuit('fr')

/**
 * Each line holds name, origin, destination, then pairs of value and deviation: the flow first,
 * then one pair per component. `-` is the outside and `?` an unmeasured value. One node with a
 * flow and six components gives 7 balances; less 2 unknown flows, 5 degrees of freedom remain.
 */
const ETAIN = `alimentation ; - ; usine ; 100 ; ; 21,90 ; ; 3,46 ; ; 58,00 ; ; 0,11 ; ; 0,36 ; ; 4,91
concentré ; usine ; - ; ? ; ; 43,00 ; ; 5,50 ; ; 25,10 ; ; 0,12 ; ; 0,38 ; ; 9,24
rejet ; usine ; - ; ? ; ; 6,77 ; ; 1,76 ; ; 75,30 ; ; 0,09 ; ; 0,34 ; ; 2,07`

/**
 * Two streams return to Ébauchage, so the flows cannot be solved node after node. Three nodes with
 * a flow and two components give 9 balances, less 4 unknown flows: 5 degrees of freedom.
 */
const CUIVRE = `Alimentation ; - ; Ébauchage ; 1000 ; 1 % ; 1,05 ; 3 % ; 5,2 ; 3 %
C ébauchage ; Ébauchage ; Relavage ; ? ; ; 12,4 ; 5 % ; 24,1 ; 5 %
R ébauchage ; Ébauchage ; Épuisement ; ? ; ; 0,26 ; 6 % ; 3,9 ; 5 %
C épuisement ; Épuisement ; Ébauchage ; 41 ; 8 % ; 3,3 ; 6 % ; 14,2 ; 5 %
Rejet ; Épuisement ; - ; ? ; ; 0,13 ; 8 % ; 3,5 ; 4 %
Concentré ; Relavage ; - ; 33 ; 3 % ; 27,6 ; 2 % ; 29,8 ; 2 %
R relavage ; Relavage ; Ébauchage ; ? ; ; 1,9 ; 6 % ; 19,8 ; 5 %`

// weighted least squares in R: Newton's method on the full Lagrangian, the unmeasured values free
test.each([
  ['the example', EXEMPLE, 'Cu ; Co', [250.41816, 47.97653, 230.31475, 20.10341, 27.87312], 2.258899, 4, null],
  ['a tin concentrator', ETAIN, 'Sn;Fe;SiO2;S;As;Ti', [100, 41.2993, 58.7007], 2.919862, 5, null],
  [
    'a copper flotation with a wrong assay',
    CUIVRE,
    'Cu, Fe',
    [998.44302, 81.90419, 1005.34168, 40.41724, 964.92444, 33.51858, 48.38561],
    18.73017,
    5,
    'Fe, Alimentation',
  ],
  // a concentrate of gold is a tiny part of the ore: F = C (c − t) / (f − t)
  ['a two-product balance', 'f;-;A;?;;2\nc;A;-;1;;500\nt;A;-;?;;0,34', 'Au', [301, 1, 300], 0, 0, null],
  // its grade was taken away, its deviation forgotten
  [
    'the example without a grade',
    EXEMPLE.replace('0,21', '?'),
    'Cu ; Co',
    [249.31677, 50.41436, 228.29578, 21.02099, 29.39337],
    0.091222,
    3,
    null,
  ],
  // the second node has nothing to check, and takes nothing away from the first
  ['a part without measurements', 'a;-;A;100\nb;A;-;50\nc;-;B;?\nd;B;-;?', '', [60, 60, 75, 75], 500, 1, 'Débit, a'],
  // the balance of one node follows from that of the other
  ['a closed circuit', 'a;A;B;100\nb;B;A;90', '', [94.475138, 94.475138], 13.812155, 1, 'Débit, a'],
])('%s', (_, texte, composants, F, chi2, ddl, suspect) => {
  const r = reconcilier(texte, composants)
  // The flows come back in the order of the lines of the text. In the gold case, F = 1 × (500 −
  // 0.34) / (2 − 0.34) = 301.
  F.forEach((debit, s) => {
    expect(r.F[s]).toBeCloseTo(debit, 3)
  })
  // A flow written without a deviation counts with 2% of its value. For 100 in and 50 out,
  // reconciled to 60, that gives (40 / 2)² + (10 / 1)² = 500.
  expect(r.chi2).toBeCloseTo(chi2, 4)
  expect(r.ddl).toBe(ddl)
  // with one degree of freedom all measurements are as suspect
  if (ddl > 1) expect(r.suspect).toBe(suspect)
})

// balances less unmeasured values
test.each([
  ['nearly the same grade everywhere', 'a;-;N;100;;2,5\nb;N;-;?;;2,5\nc;N;M;?;;2,49\nd;M;-;70;;2,46', 'Cu', 2],
  ['two flows out of reach of one balance', 'a;-;N;100\nb;N;-;?\nc;N;-;?', '', -1],
])('degrees of freedom: %s', (_, texte, composants, ddl) => {
  // The first case has two nodes with a flow and a copper balance each, so 4 balances less 2
  // unknown flows leave 2. The second has 1 balance for 2 unknown flows, hence −1.
  expect(reconcilier(texte, composants).ddl).toBe(ddl)
})

test('recoveries, raw imbalance and normalised corrections', () => {
  const exemple = reconcilier(EXEMPLE, 'Cu ; Co')
  expect(exemple.sorties).toEqual(['Rejet final', 'Concentré final'])
  expect(exemple.repartition[1]?.map((part) => part?.toFixed(1))).toEqual(['91.2', '66.6'])
  // One null per node: some flows of the example are unmeasured, and a raw imbalance is given only
  // when all of them are known.
  expect(exemple.desequilibre_brut).toEqual([null, null])

  const simple = reconcilier('a;-;N;100\nb;N;-;95')
  expect(simple.desequilibre_brut).toEqual([5])
  // With a single balance both corrections have the same size: 5 / √(2² + 1.9²) = 1.81. The inlet
  // goes down and the outlet goes up.
  expect(simple.z.map((z) => z?.toFixed(2))).toEqual(['-1.81', '1.81'])
  // nothing comes in from outside
  expect(reconcilier('a;A;B;100;;2\nb;B;-;90;;2', 'Cu').repartition).toEqual([[null]])
})

// In turn: flows that are all zero give no scale, Fe has no grade column, an infinite flow defeats
// the solver, and 10 + 5 entering against 1 leaving forces `d` below zero.
test.each([
  ['a;-;N;0\nb;N;-;0', '', "Mesurez au moins un débit : sans lui, le circuit n'a pas d'échelle."],
  ['a;-;N;1;;2\nb;N;-;1;;2', 'Cu ; Fe', 'Aucune teneur mesurée pour Fe.'],
  ['a;-;N;1e999\nb;N;-;1\nc;N;-;1', '', 'La réconciliation ne converge pas'],
  ['a;-;N;10\nb;-;N;5\nc;N;-;1\nd;-;N;?', '', 'Un débit réconcilié devient négatif'],
])('refuses %j', (texte, composants, message) => {
  expect(reconcilierMesures(lireCircuit(texte, composants)).erreur).toContain(message)
})

test('the view in both languages', () => {
  // Raising one grade from 24.5 to 30 plants a gross error, which the verdict must detect and
  // name.
  const faux = exempleCircuit('en').replace('24.5', '30')
  const vue = vueReconciliation(faux, 'Cu ; Co', 'en')
  expect([vue.alerte, vue.verdict]).toEqual([
    true,
    'At least one measurement is wrong; the most suspect: Cu, Final concentrate.',
  ])
  // The sum of squares, 29.87, exceeds the limit of 9.49 for 4 degrees of freedom, hence the
  // alert. The untouched example stays below the same limit with 2.26.
  expect(vue.cartes.map(({ valeur }) => valeur)).toEqual(['29.87', '9.49', '4', '5.39'])
  expect(vueReconciliation(EXEMPLE, 'Cu ; Co', 'fr').cartes.map(({ valeur }) => valeur)).toEqual([
    '2,26',
    '9,49',
    '4',
    '1,47',
  ])
  expect(vueReconciliation('a;-;N;100\nb;N;-;?', '', 'fr').verdict).toContain('Pas de redondance')
  // Blank input is a failure with an empty message, so there is no error text to show.
  expect(vueReconciliation(' \n', 'Cu', 'fr').r).toEqual({ ok: false, erreur: '' })
})
