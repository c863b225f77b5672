/*
 * Opens session objects through ouvrirSessionAtelier and checks the state, the message and the
 * module shown afterwards. Each case starts from a valid session of the present format and
 * overrides a few fields, so a difference in the result comes from those. The line, the message
 * and the module are shared stores, which is why they are reset around each test.
 */
import { get } from 'svelte/store'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { langue, message, module, nouveauProjet } from '#page/socle/index.ts'
import { ouvrirSessionAtelier } from './echanges.ts'
import { etatAtelierSecteur } from './etat.ts'
import { nomFichierSession } from './session.ts'

beforeEach(() => {
  nouveauProjet()
  langue.set('fr')
  // The page starts in the food sector, so that a switch to another sector can be seen.
  module.set('atelier:agroalimentaire')
})
afterEach(() => {
  nouveauProjet()
  module.set('accueil')
})

const bloc = (type: string, champs = {}) => ({ uid: type, type, nom: '', appareil: null, calculs: {}, ...champs })
/**
 * The given fields are spread last and win over the defaults, also when they are undefined.
 */
const ouvrir = (champs: object, ancien = false) =>
  ouvrirSessionAtelier('agroalimentaire', {
    objet: {
      format: 'ZarvelProcedes',
      version: 5,
      nom: 'Essai',
      produit: 'lait',
      procede: [bloc('lavage')],
      ...champs,
    },
    chemin: '/sessions/essai.zarvelpro',
    ancien,
  })
const etat = () => etatAtelierSecteur('agroalimentaire')

test.each([
  [{ version: 3 }, true],
  [{ version: undefined }, true],
  [{ version: 4 }, false],
  [{ version: '5' }, false],
])('blocks of a session with %j that do not say so are confirmed: %j', (champs, vu) => {
  ouvrir(champs)
  // A missing version is not at least 4, so it counts as old and the blocks as confirmed; the text
  // '5' is read as a number.
  expect(etat().blocs[0]?.vu).toBe(vu)
})

test.each([
  [
    { debit_nominal: '1500', produit_nom: 2026 },
    { produit: 'lait', debit: 1500, nom: '2026' },
  ],
  [{ debit_nominal: -3 }, { produit: 'lait', debit: 1000, nom: '' }],
  [{ produit: null }, { produit: 'eau', debit: 1000, nom: '' }],
])('a session with %j opens with %j', (champs, ctx) => {
  ouvrir(champs)
  // A negative flow is refused, and the 1000 kg/h of the page stays; a missing product likewise
  // leaves the water of the page.
  expect(etat().ctx).toMatchObject(ctx)
})

test('a session shows in the sector of its operations, under its file', () => {
  // The steps come as an object here; lireSession takes its values, so keys do not matter.
  ouvrir({ procede: { a: bloc('mn_flottation'), b: bloc('mn_broyage_boulets') } })
  expect(etatAtelierSecteur('minier')).toMatchObject({ nom: 'Essai', chemin: '/sessions/essai.zarvelpro' })
  expect(etat().blocs).toEqual([])
  expect(get(module)).toBe('atelier:minier')
})

test('a file that holds more than the line is not written over', () => {
  // The catalogue has no operation 'disparue': one of two blocks remains, and the link to the file
  // is withheld.
  ouvrir({ procede: [bloc('lavage'), bloc('disparue')] })
  expect(get(message)).toBe('Session chargée : 1 opération(s).')
  expect(etat().chemin).toBeNull()
  // This line is complete, but a session of the previous edition gets no link either.
  ouvrir({}, true)
  expect(etat().chemin).toBeNull()
  expect(get(message)).toMatch(/^Session chargée : 1 opération\(s\)\. Session de la version précédente ouverte/)
})

test.each([null, [], 'texte', { format: 'constructor' }])('%j is no session: the line stays', (objet) => {
  // A valid session goes first, so that its name shows whether the refused one touched the line.
  ouvrir({})
  ouvrirSessionAtelier('agroalimentaire', { objet, chemin: '', ancien: false })
  expect(get(message)).toBe('Fichier de session invalide ou illisible.')
  expect(etat().nom).toBe('Essai')
})

test('values of the previous edition become those of the present calculators', () => {
  // The separate fields t1 and T1 merge into the single text of paliers, while z carries over.
  ouvrir({ procede: [bloc('sterilisation_op', { calculs: { sterilisation: { t1: 20, T1: 121, z: 10 } } })] }, true)
  expect(etat().blocs[0]?.calculs.sterilisation).toMatchObject({ paliers: '20 @ 121', z: 10 })
})

test('the file is named for the session and the moment', () => {
  // Each run of characters outside \w and the hyphen becomes one underscore. The final é gives one
  // and the separator adds another, hence the two before the date.
  expect(nomFichierSession('Mon procédé', new Date(2026, 0, 2, 3, 4, 5))).toBe('Mon_proc_d__20260102_030405.zarvelpro')
})
