/*
 * Drives a Workshop line through the commands that change it and checks what then stands in the
 * state of the sector. The helpers read that state afresh at each call, because commands replace
 * blocks and shift their positions. Stored field values and the flow from propagerFlux are looked
 * at separately, since a new context reaches the flow before it reaches the fields. The state
 * outlives a single test, so a new project is opened before and after each one. Expected numbers
 * rest on the default context of the sector, water at 1000 kg/h, unless a test sets another.
 */
import { get } from 'svelte/store'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { enLangue } from '#page/calculs/noyau/index.ts'
import { chargerProjet, langue, lireProjet, modifie, nouveauProjet, serialiser } from '#page/socle/index.ts'
import '../assistant/etat.ts' // its part is in the project file too, whichever tests ran before
import { recuVersSimulation } from '../generateur/entrees.ts'
import {
  ajouterBlocAtelier,
  appliquerContexte,
  changerProduitBloc,
  definirContexte,
  deplacerBlocAtelier,
  dupliquerBlocAtelier,
  enregistrerCalculsBloc,
  nommerSession,
  renommerBlocAtelier,
  retirerBlocAtelier,
  viderAtelier,
} from './commandes.ts'
import { ouvrirSessionAtelier, recevoirLigneAssistant } from './echanges.ts'
import { etatAtelierSecteur } from './etat.ts'
import { propagerFlux } from './flux.ts'
import { texteSession } from './session.ts'
import { cartesLigne, indicateursLigne } from './syntheses.ts'

const etat = () => etatAtelierSecteur('agroalimentaire')
/**
 * Looked up by position at the moment of the call; past the end it gives an empty string instead
 * of throwing.
 */
const uid = (i: number) => etat().blocs[i]?.uid ?? ''
const valeurs = (i: number, calcul: string) => etat().blocs[i]?.calculs[calcul]
const composer = (...operations: string[]) => {
  for (const operation of operations) ajouterBlocAtelier('agroalimentaire', operation)
}
/**
 * Hands over the values of all calculators of the block with a few fields changed, so the fields
 * that a test does not name keep what they held.
 */
const regler = (i: number, calcul: string, champs: Record<string, number>) =>
  enregistrerCalculsBloc('agroalimentaire', uid(i), {
    ...etat().blocs[i]?.calculs,
    [calcul]: { ...valeurs(i, calcul), ...champs },
  })
/**
 * Holds one entry more than the line has blocks: entry i enters block i, and entry i + 1 leaves
 * it.
 */
const flux = () => propagerFlux(etat().blocs, etat().ctx).flux

beforeEach(() => {
  nouveauProjet()
  // The expected card texts are French, so the language must not depend on what ran before.
  langue.set('fr')
})
afterEach(() => nouveauProjet())

// The product

/** Ten blocks of juice that becomes syrup behind the third one, and a thicker product behind the seventh. */
function ligneDeSirop() {
  // The context comes first, since blocks take product and flow from it as they are added.
  definirContexte('agroalimentaire', { produit: 'jus', debit: 2000 })
  composer('lavage', 'pompage_op', 'evaporation_op', 'pompage_op', 'melange_op', 'pasteurisation_op', 'decantation_op')
  composer('pompage_op', 'melange_op', 'emballage')
  // A declaration holds for the outlet: block 2 itself still takes in juice, and syrup begins at
  // block 3.
  changerProduitBloc('agroalimentaire', uid(2), { produit: 'sirop' })
  changerProduitBloc('agroalimentaire', uid(6), { masse_volumique: 1300, viscosite_mpas: 80 })
}

test('each block has the density and viscosity of the product that reaches it, and its flow by that density', () => {
  ligneDeSirop()
  const pompes = [1, 3, 7].map((i) => valeurs(i, 'pompage'))
  // Pump 1 stands before both changes, pump 3 behind the syrup, and pump 7 behind the product of
  // 1300 kg/m³.
  expect(pompes.map((pompe) => pompe?.rho)).toEqual([1050, 1250, 1300])
  // The declared 80 mPa·s arrives in the agitation field as 0.08, a thousandth of the figure.
  expect([4, 8].map((i) => valeurs(i, 'agitation'))).toMatchObject([
    { rho: 1250, mu: 0.05 },
    { rho: 1300, mu: 0.08 },
  ])
  // Block 6 declares the thicker product at its outlet, so its own fields still show the syrup
  // that enters.
  expect(valeurs(6, 'decantation')).toMatchObject({ rho: 1250, mu: 0.05 })
  for (const [i, rho] of [
    [1, 1050],
    [3, 1250],
    [7, 1300],
  ] as const)
    expect(valeurs(i, 'pompage')?.Q).toBeCloseTo((flux()[i] ?? 0) / rho, 5)

  // a new block takes what leaves the line; without the declaration the syrup is back
  composer('pompage_op')
  expect(valeurs(10, 'pompage')?.rho).toBe(1300)
  // Null takes back the declaration of block 6 alone; the one at block 2 stands, so blocks 7 and
  // 10 fall back to 1250 and not to the 1050 of juice.
  changerProduitBloc('agroalimentaire', uid(6), null)
  expect([7, 10].map((i) => valeurs(i, 'pompage')?.rho)).toEqual([1250, 1250])
})

test('the line survives the project file and the session file byte for byte', () => {
  ligneDeSirop()
  // A changed value, a renamed block and a session name make sure that more than defaults has to
  // survive.
  regler(2, 'evaporation', { xF: 0.1 })
  renommerBlocAtelier('agroalimentaire', uid(3), 'Pompe à sirop')
  nommerSession('agroalimentaire', 'Sirop')
  const projet = serialiser()
  // Fails at once when the project text cannot be read back, instead of comparing an empty
  // project.
  chargerProjet(lireProjet(projet) ?? expect.unreachable(), null)
  expect(serialiser()).toBe(projet)

  // Months count from 0, so 11 is December. The date is fixed because it is written into the
  // session text, and two moments would give two texts.
  const date = new Date(2026, 11, 26, 7, 30)
  const session = texteSession(etat(), date)
  expect(session).toContain('"date": "2026-12-26 07:30:00"')
  // Empties the line first, so that the final comparison can only succeed with what the session
  // file brought back.
  nouveauProjet()
  ouvrirSessionAtelier('agroalimentaire', {
    objet: JSON.parse(session),
    chemin: '/sessions/sirop.zarvelpro',
    ancien: false,
  })
  expect(texteSession(etat(), date)).toBe(session)
})

test('the line gives the same schematic twice', () => {
  ligneDeSirop()
  const { blocs, nom, ctx } = etat()
  const generer = () =>
    recuVersSimulation('agroalimentaire', { blocs, nom, produit: ctx.produit, produit_nom: 'Nectar' })
  const premier = enLangue('fr', generer)
  expect(enLangue('fr', generer)).toEqual(premier)
  // Two entries, as many as the product changes that ligneDeSirop declares.
  expect(Object.keys(premier.fs.produits_perso ?? {})).toHaveLength(2)
})

test('another context changes the flows at once, and the fields of the blocks when it is applied', () => {
  composer('pompage_op')
  definirContexte('agroalimentaire', { produit: 'huile', debit: 915 })
  // The flow is computed from the context on each call, so it follows at once; the pump lets it
  // through unchanged.
  expect(flux()).toEqual([915, 915])
  // The fields still hold the water they were filled with: 1000 / 998 = 1.002 m³/h at six
  // significant digits. Once the context is applied, 915 / 915 gives 1.
  expect(valeurs(0, 'pompage')).toMatchObject({ rho: 998, Q: 1.002 })
  appliquerContexte('agroalimentaire')
  expect(valeurs(0, 'pompage')).toMatchObject({ rho: 915, Q: 1 })
})

// The flow

test('a block passes on what its calculation leaves', () => {
  composer('evaporation_op', 'sechage_op')
  regler(0, 'evaporation', { xF: 0.12, xC: 0.48 })
  // The dry matter stays in the product: 1000 × 0.12 / 0.48 = 250 kg/h go on to the dryer. Setting
  // block 0 also refreshes the fields of the block behind it.
  expect(valeurs(1, 'sechage')?.m_prod).toBe(250)
  // a calculation that fails lets the flow through
  regler(0, 'evaporation', { xC: 0 })
  // With xC at 0 the evaporator yields no usable flow, so fluxSortieBloc falls back on the 1000
  // kg/h that entered.
  expect(valeurs(1, 'sechage')?.m_prod).toBe(1000)
})

test('the outgoing mass grows with the flow, and comes back after a stop', () => {
  composer('lavage', 'lavage')
  // Sets a ratio of 95% that the later flows have to keep: 950 × 2000 / 1000 = 1900.
  regler(0, 'rendement_matiere', { me: 1000, ms: 950 })
  const passer = (debit: number) => {
    definirContexte('agroalimentaire', { debit })
    appliquerContexte('agroalimentaire')
    // Entry 1 is what leaves the first block.
    return flux()[1]
  }
  expect(passer(2000)).toBe(1900)
  expect(passer(0)).toBe(0)
  expect(passer(2000)).toBe(1900)
  // During the stop remplirFlux left both masses at 2000 and 1900. Had the 0 been written into me,
  // the ratio would be gone and ms could not be scaled again.
  expect(valeurs(0, 'rendement_matiere')).toEqual({ me: 2000, ms: 1900 })
})

test('a machine brings its usual loss', () => {
  const bloc = { uid: 'a', type: 'lavage', nom: '', appareil: 'laveuse_aspersion', calculs: {} }
  // The same block comes in twice, with one uid and no values, so both the uids and the fields
  // have to be made on arrival.
  recevoirLigneAssistant('agroalimentaire', { blocs: [bloc, bloc], nom: 'Tomates' })
  const { ms } = valeurs(0, 'rendement_matiere') as { ms: number }
  // Only a bound is checked, since the loss itself comes from the equipment catalogue.
  expect(ms).toBeLessThan(1000)
  expect(flux()[1]).toBe(ms)
  expect(etat()).toMatchObject({ nom: 'Tomates', chemin: null })
  expect(uid(0)).not.toBe(uid(1))
})

// The line

test.each<[string, () => void, boolean]>([
  ['a block moves', () => deplacerBlocAtelier('agroalimentaire', uid(0), 1), true],
  ['a block cannot move', () => deplacerBlocAtelier('agroalimentaire', uid(1), 1), false],
  ['a block is copied', () => dupliquerBlocAtelier('agroalimentaire', uid(0)), true],
  ['a block goes', () => retirerBlocAtelier('agroalimentaire', uid(0)), true],
  ['the line is cleared', () => viderAtelier('agroalimentaire'), true],
  ['the context changes', () => definirContexte('agroalimentaire', { debit: 5 }), true],
  ['the session gets a name', () => nommerSession('agroalimentaire', 'A'), true],
  ['nothing is applied', () => appliquerContexte('agroalimentaire'), false],
])('%s: the project counts as changed or not', (_nom, agir, attendu) => {
  composer('lavage', 'pompage_op')
  // Building the line has already marked the project as changed, so the mark is cleared just
  // before the action under test.
  modifie.set(false)
  // The actions are functions because uid() must be read now, when the blocks exist, and not when
  // the table is built.
  agir()
  expect(get(modifie)).toBe(attendu)
})

test('the figures of a line', () => {
  composer('salage_op', 'pompage_op')
  const cartes = () => enLangue('fr', () => cartesLigne(indicateursLigne(etat().blocs, etat().ctx), etat().ctx))
  // Leaves 1000 × 0.12 / 0.48 = 250 kg/h, which is 25.0% of the input, and confirms this block;
  // the pump remains the one block to set.
  regler(0, 'bilan_composant', { xF: 0.12, xC: 0.48 })
  expect(cartes().map(({ valeur, sous }) => [valeur, sous])).toEqual([
    ['2', 'sur 2 étapes du procédé'],
    ['1 000', 'produit : Eau'],
    ['250', 'après propagation du flux'],
    ['25,0', "de l'entrée à la sortie de la ligne"],
    ['1', 'valeurs proposées, non confirmées'],
  ])
})
