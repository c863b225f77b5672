/*
 * Runs verifierLigne on small lines of stations and compares the errors word for word, in French,
 * but the warnings only by number.
 */
import { expect, test } from 'vitest'
import { bloc } from './essais.ts'
import { verifierLigne } from './verification.ts'

/**
 * The second argument reaches both the first argument of bloc and the name, so two stations of one
 * type can differ.
 */
const poste = (type: string, nom = '') => bloc(`${type}${nom}`, { type, nom })

// A blank name counts as none: both stations are called Lavage.
test.each<[string, ReturnType<typeof poste>[], string[], number]>([
  ['without stations', [], ['Le procédé est vide : ajoutez au moins une opération unitaire.'], 0],
  ['in the usual order', [poste('reception'), poste('lavage')], [], 0],
  ['that goes back', [poste('lavage'), poste('reception')], [], 1],
  [
    'with an operation that nobody knows',
    [poste('lavage'), poste('constructor'), poste('reception')],
    ['Opération(s) inconnue(s) dans le procédé : constructor.'],
    0,
  ],
  [
    'with one name twice',
    [poste('lavage'), poste('lavage', ' ')],
    ['Deux opérations portent le même nom (Lavage) : nommez-les distinctement pour les retrouver par la suite.'],
    0,
  ],
])('a line %s', (_nom, blocs, erreurs, avertissements) => {
  const controle = verifierLigne(blocs)
  expect(controle).toMatchObject({ ok: erreurs.length === 0, erreurs })
  expect(controle.avertissements).toHaveLength(avertissements)
})
