/*
 * Follows a field from its label to the calculator: how it is named, which text it starts with,
 * what its typed text reads as, and which blank fields keep a result row without a value. The
 * cases run on registered calculators, so they depend on the ids, defaults and guides of those
 * definitions.
 */
import { expect, test } from 'vitest'
import type { ChampCalcul, DefinitionCalcul, Valeurs } from '../definition.ts'
import { calculateurs, designerResultat, executerCalcul, valeursDefautCalcul } from '../index.ts'
import { libelleChamp, libelleChoix, optionsChamp } from './libelles.ts'
import { champsManquants, lireChamp, textesDepart } from './saisies.ts'

const calcul = (id: string) => calculateurs.get(id) as DefinitionCalcul
const champ = (id: string, nom: string) => calcul(id).champs.find((c) => c.id === nom) as ChampCalcul

test.each([
  ['extraction', 'F', "F : Débit d'alimentation (kg/h)", 'F: Feed flow (kg/h)'],
  ['distillation', 'EM', 'EM : Efficacité des plateaux (Murphree)', 'EM: Tray efficiency (Murphree)'],
  ['bilan_composant', 'F', 'F, alimentation (kg/h)', 'F, feed (kg/h)'],
  ['echangeur', 'conf', 'Configuration', 'Configuration'],
])('%s: the field %s is called "%s", "%s"', (id, nom, fr, en) => {
  const { guide } = calcul(id)
  expect([libelleChamp(champ(id, nom), guide, 'fr'), libelleChamp(champ(id, nom), guide, 'en')]).toEqual([fr, en])
})

test.each([
  ['extraction', 'Ex', "Ex, facteur d'extraction"],
  ['distillation', 'Nmin (Fenske)', 'Nmin, étages à reflux total (Fenske)'],
  ['tamisage', 'Refus (kg/h)', 'Refus (kg/h)'],
])('%s: the result %s is called "%s"', (id, grandeur, fr) => {
  expect(designerResultat(grandeur, calcul(id).guide, (texte) => texte)).toBe(fr)
})

test('choices have a label, from their list or their record', () => {
  expect(optionsChamp(champ('echangeur', 'conf'))).toEqual([
    ['contre', 'Contre-courant'],
    ['co', 'Co-courant'],
  ])
  // A record holds `{ label: value }`, so its pairs come out swapped; a list is labelled through
  // `libelleChoix`.
  expect(optionsChamp({ ...champ('echangeur', 'conf'), choix: { Fer: 'fer' } })).toEqual([['fer', 'Fer']])
  // "constructor" exists on every plain object, so it shows that only own keys of the label table
  // count; other values just get a capital.
  expect([libelleChoix('épais'), libelleChoix('constructor')]).toEqual(['Épais', 'Constructor'])
})

test('fields start from what is kept, in the decimal mark of the language', () => {
  // `r` is null and takes its default, while the unreadable "abc" is kept as typed.
  const depart = textesDepart(calcul('centrifugation'), { N: 3000.5, r: null, d: 'abc' }, 'fr')
  expect(depart).toMatchObject({ N: '3000,5', r: '0,15', d: 'abc', mu: '0,001' })
  expect(textesDepart(calcul('centrifugation'), null, 'en')).toMatchObject({ r: '0.15', d: '0.000001' })
})

test.each([
  ['pompage', 'Q', '1,5×10^3', 1500],
  ['pompage', 'Q', ' ', null],
  ['pompage', 'Q', 'abc', 'abc'],
  ['sterilisation', 'paliers', '', ''],
  ['echangeur', 'conf', 'co', 'co'],
])('%s: "%s" typed as "%s" reads as %j', (id, nom, texte, valeur) => {
  expect(lireChamp(champ(id, nom), texte)).toBe(valeur)
})

test.each<[string, Valeurs, string[][]]>([
  ['cuisson_coeur', { m: null, dT: 'abc' }, [[], [], ['débit (kg/s)', 'dT (K)']]],
  ['cuisson_coeur', { m: null, eta: 0 }, [[], [], []]],
  ['pompage', {}, [[], [], []]],
])('%s with %j: each row names the fields it lacks', (id, change, attendu) => {
  // Blank fields are tried one at a time with the others at their defaults, so `m` and `dT` are
  // both named for the third row. A row without a value even when all blanks are filled names
  // none.
  const valeurs = { ...valeursDefautCalcul(id), ...change }
  expect(champsManquants(calcul(id), valeurs, executerCalcul(id, valeurs))).toEqual(attendu)
})
