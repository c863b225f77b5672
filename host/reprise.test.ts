/*
 * Checks that the previous edition's files are handed over until their take-over is recorded, and
 * that a failed read prevents that record. Each test connects the real handlers to a fake host and
 * puts files in the folder where they look. It then calls the channels by name and compares the
 * answers, the journal lines and the marker file.
 */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { expect, test } from 'vitest'
import { fauxHote } from './faux_hote.ts'
import { brancherReprise } from './reprise.ts'

function reprise() {
  const hote = fauxHote()
  brancherReprise(hote.canaux, hote.contexte)
  const source = path.join(hote.dossier, 'donnees/R/data/R/ZarvelProcedesFR')
  mkdirSync(source, { recursive: true })
  return { ...hote, source }
}

test('the old files are offered once', async () => {
  const { appeler, source, dossier, lignes } = reprise()
  writeFileSync(path.join(source, 'appareils-perso.rds'), 'X\n')
  expect(await appeler('process:anciensFichiers')).toEqual({
    faite: false,
    appareils: Buffer.from('X\n'),
    produits: null,
  })
  expect(lignes).toEqual([])
  // A text is no summary: it is refused, and the exact journal list below shows that the refusal
  // leaves no line.
  expect(await appeler('process:migrationFaite', 'x')).toBe(false)
  expect(await appeler('process:migrationFaite', { appareils: 2 })).toBe(true)
  expect(lignes).toEqual(['reprise de la version précédente : {"appareils":2}'])
  expect(JSON.parse(readFileSync(path.join(dossier, 'migration-ancienne-version.json'), 'utf8'))).toEqual({
    faite_le: expect.stringMatching(/^\d{4}-.*Z$/),
    source,
    appareils: 2,
  })
  // The marker decides alone: appareils-perso.rds is still in the folder, yet the answer is null.
  expect(await appeler('process:anciensFichiers')).toEqual({ faite: true, appareils: null, produits: null })
})

test('a file that cannot be read today is offered again at the next start', async () => {
  const { appeler, source, lignes } = reprise()
  mkdirSync(path.join(source, 'produits-simulation.rds')) // a folder cannot be read as a file
  expect(await appeler('process:anciensFichiers')).toMatchObject({ faite: false, produits: null })
  expect(lignes[0]).toMatch('ancien fichier illisible : ')
  // A missing summary counts as an empty one, so this refusal comes from the failed read.
  expect(await appeler('process:migrationFaite')).toBe(false)
  expect(await appeler('process:anciensFichiers')).toMatchObject({ faite: false })
})
