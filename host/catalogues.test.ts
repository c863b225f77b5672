/*
 * Checks how the user's own records are kept on disk, through the same channels that the page
 * calls. Reading and writing share a state, whether the last reading succeeded, so the order of
 * the calls in a test is part of what it checks.
 */
import { mkdirSync, readdirSync, readFileSync, rmdirSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { expect, test } from 'vitest'
import { brancherCatalogues } from './catalogues.ts'
import { fauxHote } from './faux_hote.ts'

/**
 * A new host for each test gives it an empty folder and a fresh reading state.
 */
function catalogues() {
  const { appeler, canaux, contexte, dossier } = fauxHote()
  brancherCatalogues(canaux, contexte)
  return {
    dossier,
    fichier: path.join(dossier, 'appareils-perso.json'),
    lire: () => appeler('process:appareilsPerso'),
    ecrire: (valeur: unknown) => appeler('process:ecrireAppareilsPerso', valeur),
  }
}

test('what was written is read again', async () => {
  const { fichier, lire, ecrire } = catalogues()
  expect(await lire()).toEqual({})
  expect(await ecrire({ perso_a: { nom: 'Pompe' } })).toBe(true)
  expect(await lire()).toEqual({ perso_a: { nom: 'Pompe' } })
  expect(JSON.parse(readFileSync(fichier, 'utf8'))).toMatchObject({ format: 'ZarvelProcessAppareilsPerso', version: 1 })
  // The last value holds a text of 50 × 2^20 = 52,428,800 characters, so with its key it goes past
  // the size limit.
  for (const refuse of [null, [], 'x', { a: 'x'.repeat(50 * 2 ** 20) }]) expect(await ecrire(refuse)).toBe(false)
  expect(await lire()).toEqual({ perso_a: { nom: 'Pompe' } })
})

test('after a failed reading nothing is written until one succeeds', async () => {
  const { fichier, lire, ecrire } = catalogues()
  mkdirSync(fichier) // a folder cannot be read as a file
  expect(await lire()).toEqual({})
  rmdirSync(fichier)
  writeFileSync(fichier, '{"appareils":{"perso_a":{}}}')
  // The file is sound again, but the page still holds the empty catalogue of the failed reading;
  // saving now would erase perso_a.
  expect(await ecrire({ perso_b: {} })).toBe(false)
  expect(await lire()).toEqual({ perso_a: {} })
  expect(await ecrire({ perso_a: {}, perso_b: {} })).toBe(true)
})

test('a damaged file is put aside, never lost', async () => {
  const { dossier, fichier, lire, ecrire } = catalogues()
  writeFileSync(fichier, '{"appareils":{"perso_a":')
  expect(await lire()).toEqual({})
  expect(await ecrire({ perso_b: {} })).toBe(true)
  // The name ends with the time of the move, so it is found by its beginning.
  const ecarte = readdirSync(dossier).find((nom) => nom.startsWith('appareils-perso.json.illisible-')) ?? ''
  expect(readFileSync(path.join(dossier, ecarte), 'utf8')).toBe('{"appareils":{"perso_a":')
})
