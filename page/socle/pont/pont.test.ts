/*
 * Checks the helpers around files, catalogues and server errors without a server or a disk. The
 * catalogue tests pass in their own load and save functions over a local variable, so they can
 * make a reading fail or a write slow and then look at what was really kept.
 */
import { expect, test } from 'vitest'
import { cataloguePerso } from './catalogue_perso.ts'
import { texteCSV } from './csv.ts'
import { traduireErreurServeur } from './erreurs_serveur.ts'
import { sessionLue } from './fichiers.ts'

test('a catalogue that could not be read is never written over', async () => {
  let disque: string | null = '{"a":1}'
  let panne = true
  const catalogue = cataloguePerso(
    async () => (panne ? Promise.reject(new Error('fichier verrouillé')) : JSON.parse(disque ?? '{}')),
    async (contenu) => {
      disque = JSON.stringify(contenu)
    },
  )
  expect(await catalogue.lire()).toEqual({})
  // The refusal comes from the failed reading just before; the save function is not even called.
  expect(await catalogue.ecrire({ b: 2 })).toBe(false)
  panne = false
  expect(await catalogue.lire()).toEqual({ a: 1 })
  expect(await catalogue.ecrire({ a: 1, b: 2 })).toBe(true)
  expect(disque).toBe('{"a":1,"b":2}')
})

test('of two writes of a catalogue the later one stays', async () => {
  let disque: object = {}
  // The first write takes 20 ms and the second none: without the queue the older catalogue would
  // land last and win.
  const lenteurs = [20, 0]
  const catalogue = cataloguePerso(
    async () => disque,
    async (contenu) => {
      await new Promise((suite) => setTimeout(suite, lenteurs.shift()))
      disque = contenu
    },
  )
  await Promise.all([catalogue.ecrire({ a: 1 }), catalogue.ecrire({ a: 1, b: 2 })])
  expect(disque).toEqual({ a: 1, b: 2 })
})

test('a table as CSV', () => {
  const lignes = [
    ['a "b"', 1.5, null],
    [true, Number.NaN],
  ]
  // Null and NaN both leave an empty cell, and only numbers go without quotes.
  expect(texteCSV(lignes, true)).toBe('\ufeff"a ""b""";1,5;\r\n"true";')
})

test.each([
  ['compte introuvable', 'Compte introuvable.', 'Account not found.'],
  ['valeur 12 hors des bornes', 'Valeur 12 hors des bornes.', 'Value outside the command limits.'],
  ['autre panne (disque)', 'Autre panne (disque)', 'Autre panne (disque)'],
])('the server says "%s"', (texte, fr, en) => {
  expect([traduireErreurServeur(texte, 'fr'), traduireErreurServeur(texte, 'en')]).toEqual([fr, en])
})

test('a session of the previous edition stays bytes, any other is text', () => {
  const octets = (...n: number[]) => new Uint8Array(n)
  expect(sessionLue('a', octets(0x1f, 0x8b, 0xff))).toEqual({ chemin: 'a', contenu: '', b64: 'H4v/' })
  // The first three bytes are a UTF-8 byte order mark, which the decoder drops.
  expect(sessionLue('a', octets(0xef, 0xbb, 0xbf, 0x7b, 0x7d))).toEqual({ chemin: 'a', contenu: '{}' })
})
