/*
 * Follows a line from its raw parameters to its sized result, mostly on small made-up catalogues
 * whose figures can be worked out by hand. The first tests check the material balance in both
 * directions, then the bottleneck, the totals and the origin of each figure. The later ones cover
 * refusals, the bounds of the parameters and the clean-up of what was entered for each station.
 * The refusals are compared as whole French messages, so they depend on the calculation language.
 */
import { afterEach, expect, test } from 'vitest'
import { definirLangueCalcul } from '#page/calculs/noyau/index.ts'
import { type Appareils, operationsParId } from '#page/catalogues/index.ts'
import type { BlocLigne } from '../bloc.ts'
import { bloc, registre } from '../essais.ts'
import { goulotLigne } from './analyses.ts'
import { dimensionnerLigne, type LigneDimensionnee } from './ligne.ts'
import { type ParametresDimensionnement, parametresDimensionnement, verifierParametres } from './parametres.ts'
import { parametresLigne } from './parametres_ligne.ts'
import { reserveEauRetiree } from './syntheses.ts'

/**
 * The fields given come last in the spread, so a test can replace the 10,000 kg as well as any
 * default.
 */
const parametres = (champs: Partial<ParametresDimensionnement> = {}) => ({
  ...parametresDimensionnement(),
  quantite: 10000,
  ...champs,
})

const dimensionner = (blocs: BlocLigne[], appareils: Appareils, champs?: Partial<ParametresDimensionnement>) =>
  dimensionnerLigne(blocs, operationsParId(), appareils, parametres(champs))

/**
 * Throws the refusal messages, so a line refused by mistake shows its reason, and the tests can
 * read the figures without checking `ok` first.
 */
function reussi(...ligne: Parameters<typeof dimensionner>): LigneDimensionnee {
  const resultat = dimensionner(...ligne)
  if (!resultat.ok) throw new Error(resultat.erreurs.join('\n'))
  return resultat
}

// The language is held outside the tests, so it is put back to French after each one.
afterEach(() => definirLangueCalcul('fr'))

/**
 * The typical loss is the middle value: 2% at a and 1% at b, where the ends of the range are
 * unknown.
 */
const deux = registre({ a: { perte: [1, 2, 4] }, b: { perte: [null, 1, null] } })
const sirop = { apports: { b: 50 } }

test('the loss of a station counts on what enters and on what is added', () => {
  // 10,000 − 2% = 9,800; + 50% = 14,700; − 1% = 14,553
  const ligne = reussi([bloc('a'), bloc('b')], deux, sirop)
  expect(ligne.postes.map((p) => [p.entree_jour, p.apport_jour, p.perte_jour, p.sortie_jour].map(Math.round))).toEqual([
    [10000, 0, 200, 9800],
    [9800, 4900, 147, 14553],
  ])
  expect(ligne.sortie_jour).toBeCloseTo(14553, 8)
  expect(ligne.pertes_jour).toBeCloseTo(347, 8)
  expect(ligne.apports_jour).toBeCloseTo(4900, 8)
  // The first yield leaves additions out: 0.98 × 0.99 = 97.02%. The second compares what leaves
  // with the raw material, 14,553 / 10,000, and so goes above 100.
  expect(ligne.rendement_matiere).toBeCloseTo(97.02, 10)
  expect(ligne.rendement_global).toBeCloseTo(145.53, 10)
  // 14,700 kg over 10 h at 90%, and 10% more
  expect(ligne.postes[1]?.besoin).toBeCloseTo(1796.6667, 4)
})

test('the balance says which stations remove water that it does not count', () => {
  // an evaporator, one whose loss was measured, and a smoking oven that dries: its 35% are mostly water
  const blocs = [
    bloc('a', { type: 'evaporation_op' }),
    bloc('b', { type: 'evaporation_op' }),
    bloc('c', { type: 'sechage_op' }),
  ]
  const ligne = reussi(blocs, registre({ a: { perte: [0.3, 0.8, 2] }, b: {}, c: { perte: [25, 35, 65] } }), {
    pertes: { b: 80 },
  })
  expect(reserveEauRetiree(ligne)).toContain('fiches : a.')
  // Without a station of that kind the answer is null, not an empty sentence.
  expect(reserveEauRetiree(reussi([bloc('a')], deux))).toBeNull()
})

test('a target of finished product gives the raw material it takes', () => {
  const ligne = reussi([bloc('a'), bloc('b')], deux, {
    ...sirop,
    mode: 'sortie',
    quantite: 14553,
    rendement_cible: 145,
  })
  // The first test run backwards: 14,553 / 1.4553 = 10,000 kg. The yield of 145.53% then passes
  // the target of 145.
  expect(ligne.entree_jour).toBeCloseTo(10000, 8)
  expect(ligne.rendement_atteint).toBe(true)
})

test('the bottleneck is the first of the stations that let the least raw material in', () => {
  const appareils = registre({
    a: { capacite: [2000, 2000] },
    b: { capacite: [2000, 2000] },
    cuve: { capacite: [100, 100000], unite: 'L' },
  })
  // The tank holds a stock and never limits the line, yet it keeps its place in the numbering, so
  // a is station 2. It ties with b and wins by coming first.
  const ligne = reussi([bloc('cuve'), bloc('a'), bloc('b')], appareils)
  // 2,000 kg/h for 10 h at 90%
  expect(ligne.goulot).toMatchObject({ rang: 2, nom: 'a', appareil: 'Appareil a', capacite_ligne: 18000 })
  // what is added at b fills it sooner: 18,000 / 1.5
  expect(reussi([bloc('a'), bloc('b')], appareils, sirop).goulot).toMatchObject({ rang: 2, capacite_ligne: 12000 })
  expect(reussi([bloc('cuve')], appareils)).toMatchObject({ goulot: null, capacite_max_ligne: Infinity })
  // 40 kg/h behind a loss of 98% let in as much as 2,000 before it
  const tri = registre({
    a: { capacite: [2000, 2000] },
    tri: { capacite: [9000, 9000], perte: [98, 98, 98] },
    b: { capacite: [40, 40] },
  })
  // Of 100 kg, 2 reach b, whose 40 × 10 × 0.9 = 360 kg a day are worth 360 × 100 / 2 = 18,000 kg
  // of raw material, the same as a. Rounding in the 98% loss must not break the tie, and both ways
  // of finding the bottleneck must agree.
  const egale = reussi([bloc('a'), bloc('tri', { appareil: 'tri' }), bloc('b')], tri, { quantite: 100 })
  expect([egale.goulot?.rang, goulotLigne(egale)?.rang]).toEqual([1, 1])
})

test('energy, water and cost add up over the stations that have them', () => {
  const appareils = registre({
    a: { energie: 20, eau: 500, cout: [1000, 3000], capacite: [200, 600] },
    b: { energie: 3, unite: 'u/h', capacite: [1000, 100000] },
    c: {},
  })
  // Energy is 10 × 20 = 200 kWh plus 40 × 3 = 120; water is 10 × 500 L. Only a has a price,
  // multiplied by its three machines, and c adds nothing to these totals.
  const ligne = reussi([bloc('a'), bloc('b'), bloc('c')], appareils)
  // 10 t at 20 kWh, then 40,000 units of 0.25 kg at 3 kWh per thousand
  expect(ligne).toMatchObject({ energie_jour: 320, eau_jour: 5000 })
  // 1,222 kg/h take three machines of at most 600
  expect(ligne).toMatchObject({ cout_min: 3000, cout_max: 9000, multiples: ['a', 'c'] })
  // No data gives null, so that it is not read as a consumption or a price of zero.
  expect(reussi([bloc('c')], appareils)).toMatchObject({ energie_jour: null, cout_min: null })
})

test('every loss, addition and density says where it comes from', () => {
  const appareils = registre({ a: { perte: [1, 2, null] }, b: { perte: [1, 2, 4] }, c: { perte: [null, null, null] } })
  const ligne = reussi([bloc('a'), bloc('b', { type: 'melange_op' }), bloc('c', { type: 'melange_op' })], appareils, {
    perte_niveau: 'max',
    pertes: { b: '12', c: 'abc' },
    apports: { c: 8 },
    apports_proposes: { c: { pct: 8, source: 'Norme' } },
  })
  // At a the highest loss is unknown, so the typical 2% is taken although `max` was asked for. The
  // text '12' counts as a measured loss, whereas 'abc' is ignored and c falls back to 0. The
  // addition at c equals the proposed one and keeps that origin.
  expect(ligne.postes.map((p) => [p.perte_pct, p.perte_source, p.apport_source])).toEqual([
    [2, 'fiche — valeur typique', 'aucun'],
    [12, 'mesurée', 'aucun'],
    [0, 'non documentée', 'proposé'],
  ])
  // Both b and c gather ingredients, but only b has no addition.
  expect(ligne).toMatchObject({
    n_pertes_mesurees: 1,
    n_pertes_absentes: 1,
    apports_proposes: [{ nom: 'c', pct: 8, ref: 'Norme' }],
    formule_muets: ['b'],
  })
})

// Each row breaks a single condition, so only one message is expected. The id `constructor` makes
// sure that a name every plain object inherits is not taken for a machine: it counts as missing,
// like `disparu`.
test.each<[string, BlocLigne[], Partial<ParametresDimensionnement>, string]>([
  ['without stations', [], {}, 'Le procédé est vide : aucune opération à dimensionner.'],
  [
    'whose machine is gone',
    [bloc('a'), bloc('disparu'), bloc('constructor')],
    {},
    'Un appareil doit être retenu pour chaque opération (2 manquant(s)).',
  ],
  [
    'that loses everything',
    [bloc('a')],
    { mode: 'sortie', perte_niveau: 'max' },
    'Le rendement cumulé de la ligne est nul : objectif inatteignable.',
  ],
  [
    'with wrong parameters',
    [bloc('a')],
    { duree: 24.5 },
    'La durée de service quotidienne doit être comprise entre 0 et 24 heures.',
  ],
])('a line %s is refused', (_nom, blocs, champs, message) => {
  expect(dimensionner(blocs, registre({ a: { perte: [0, 0, 100] } }), champs)).toEqual({
    ok: false,
    erreurs: [message],
    postes: null,
  })
})

// The counts in the messages show what is out of bounds: 'abc' is not counted among the losses,
// while 2001 and -1 both are among the additions.
test.each<[Partial<ParametresDimensionnement>, string]>([
  [
    { pertes: { a: 'abc', b: '150', c: 20 } },
    '1 perte(s) matière saisie(s) hors bornes : une perte se situe entre 0 et 100 %.',
  ],
  [
    { apports: { a: 2001, b: -1 } },
    '2 apport(s) de matière hors bornes : un apport se situe entre 0 et 2 000 % du flux entrant.',
  ],
  [{ masse_palette: 0 }, "Le paramètre « Masse d'une palette » doit être un nombre strictement positif."],
  [{ plancher: 100 }, "Le taux d'utilisation plancher doit être compris entre 0 et 100 %."],
  [{ trs_mode: 'manuel', trs_manuel: 0 }, 'Le taux de disponibilité doit être compris entre 0 et 100 %.'],
])('the parameters %o are refused', (champs, message) => {
  expect(verifierParametres(parametres(champs))).toEqual([message])
})

test('parameters at their bounds are accepted', () => {
  // A day of 24 h and a floor of 0 are allowed, whereas a floor of 100 is not. A manual
  // availability of 0 does no harm while the manual mode is off.
  expect(verifierParametres(parametres({ duree: 24, plancher: 0, trs_manuel: 0 }))).toEqual([])
})

test('what was entered for a station that is gone does not block the line', () => {
  const appareils = registre({ a: {}, cuve: { unite: 'L', capacite: [100, 100000] } })
  const saisies = parametres({ pertes: { a: 3, parti: 150 }, masses_volumiques: { a: 0, cuve: 1100 } })
  // `parti` is no longer on the line, so its 150% goes. The density of 0 at a goes too, since a
  // does not count in litres, and the tank keeps its own.
  expect(parametresLigne([bloc('a'), bloc('cuve')], saisies, appareils)).toMatchObject({
    pertes: { a: 3 },
    masses_volumiques: { cuve: 1100 },
  })
  const { pertes, masses_volumiques } = parametresLigne([bloc('a')], saisies, appareils)
  expect([pertes, masses_volumiques]).toEqual([{ a: 3 }, {}])
  // nor does a mass that no field shows any more
  const masses = { masse_palette: 0, masse_volumique: 0 }
  // No station counts in pallets, so the pallet mass returns to 800. The tank does use the
  // density, so the 0 entered there stays.
  expect(parametresLigne([bloc('cuve')], parametres(masses), appareils)).toMatchObject({
    masse_palette: 800,
    masse_volumique: 0,
  })
})

test('a product change gives the stations behind it another density, unless the user entered one', () => {
  const appareils = registre({ a: {}, b: {}, cuve: { unite: 'L', capacite: [100, 100000] } })
  const ligne = [bloc('a', { produit_change: { masse_volumique: 1300 } }), bloc('b'), bloc('cuve')]
  // The change takes effect after a, which keeps the density of the line and so is not in the
  // result.
  expect(parametresLigne(ligne, parametres(), appareils).masses_volumiques).toEqual({ b: 1300, cuve: 1300 })
  const saisie = parametres({ masses_volumiques: { cuve: 1200 } })
  expect(parametresLigne(ligne, saisie, appareils).masses_volumiques).toEqual({ b: 1300, cuve: 1200 })
})
