/*
 * Follows a project through saving, loading and starting anew, with small fake pages that register
 * an exporter and an importer. Pages, settings and the current module live in shared stores that
 * outlast a test, so the cleanup after each one matters to the next.
 */
import { get } from 'svelte/store'
import { afterEach, expect, test, vi } from 'vitest'
import { module } from './navigation.ts'
import { chargerProjet, inscrirePage, lireProjet, nouveauProjet, reserverSection, serialiser } from './projet.ts'
import { fichier, marquerModifie, memoriser, modifie, reglage, reglages } from './reglages.ts'

afterEach(() => {
  vi.restoreAllMocks()
  // Registering an id again replaces its page, so the failing or recording ones of a test do not
  // reach the next. This comes before `nouveauProjet`, which calls the importers.
  for (const id of ['ligne', 'schema']) inscrirePage(id, { exporter: () => undefined, importer() {} })
  nouveauProjet()
  module.set('accueil')
})

const relu = (texte: string) => lireProjet(texte) ?? expect.fail('not a project')

test('only a change of a kept value counts as a change of the project', () => {
  memoriser('calc:a', { debit: 1 })
  // The first call only sets the start value and this one brings an equal value, so neither marks
  // the project.
  memoriser('calc:a', { debit: 1 })
  expect(get(modifie)).toBe(false)
  memoriser('calc:a', { debit: 2 })
  expect(get(modifie)).toBe(true)
  const copie = reglage('calc:a', { debit: 0, perte: 5 })
  // `debit` comes from the kept value and `perte`, which it lacks, from the defaults.
  expect(copie).toEqual({ debit: 2, perte: 5 })
  copie.debit = 9
  // Changing the copy to 9 has not touched the store.
  expect(reglage('calc:a', null)).toEqual({ debit: 2 })
})

test('a project comes back as it was saved', () => {
  let ligne: unknown = ['cuve']
  inscrirePage('ligne', { exporter: () => ligne, importer: (part) => (ligne = part) })
  memoriser('calc:a', { debit: 1 })
  module.set('atelier:minier')
  const texte = serialiser()
  // the pages of other tests may be there too
  expect(texte).toMatch(
    /^\{"format":"ZarvelProcess","version":2,"module":"atelier:minier","reglages":\{"calc:a":\{"debit":1\}\},"pages":\{/,
  )
  expect(relu(texte).pages).toMatchObject({ ligne: ['cuve'] })

  nouveauProjet()
  // A new project hands the page undefined and empties the settings, but leaves the user in the
  // module where they were.
  expect([ligne, get(reglages), get(module)]).toEqual([undefined, {}, 'atelier:minier'])
  module.set('accueil')
  // Marked on purpose, to show that loading clears the mark.
  marquerModifie()
  chargerProjet(relu(texte), '/tmp/a.zarvelprocess')
  expect([ligne, get(reglages), get(module)]).toEqual([['cuve'], { 'calc:a': { debit: 1 } }, 'atelier:minier'])
  expect([get(modifie), get(fichier).chemin]).toEqual([false, '/tmp/a.zarvelprocess'])
})

test('a page that fails costs the others nothing, and the opened file keeps its content', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const panne = () => {
    throw new Error('panne')
  }
  let schema: unknown = 1
  inscrirePage('ligne', { exporter: panne, importer: panne })
  inscrirePage('schema', { exporter: () => schema, importer: (part) => (schema = part) })
  const perdues: string[] = []
  const { pages } = relu(serialiser(perdues))
  expect([pages.ligne, pages.schema]).toEqual([undefined, 1])
  // The failing page is left out of the text and named in the list that the caller passed in.
  expect(perdues).toEqual(['ligne'])

  expect(chargerProjet({ reglages: {}, pages: { ligne: 1, schema: 2 } }, '/tmp/a.zarvelprocess')).toEqual(['ligne'])
  // The other page is loaded all the same, but the path is dropped although one was given: saving
  // under it would write the file without the part that failed.
  expect([schema, get(fichier).chemin]).toEqual([2, null])
})

test('the part of a page that was never opened waits for it, and is saved again as it came', () => {
  // Announces the section before its page exists, so its part is held until the page registers and
  // is then handed over once.
  reserverSection('ligne')
  chargerProjet({ reglages: {}, pages: { ligne: ['cuve'] } }, null)
  expect(relu(serialiser()).pages).toMatchObject({ ligne: ['cuve'] })
  const importer = vi.fn()
  inscrirePage('ligne', { exporter: () => undefined, importer })
  expect(importer.mock.calls).toEqual([[['cuve']]])
})

// The near misses count most: another format name, a version that is a string, and a version above
// 2.
test.each([
  'no json',
  '[]',
  'null',
  '{"format":"ZarvelProcess-simulation","version":2}',
  '{"format":"ZarvelProcess","version":"2"}',
  '{"format":"ZarvelProcess","version":3}',
])('%s is no project', (texte) => {
  expect(lireProjet(texte)).toBeNull()
})

test('what an old file lacks or holds wrongly reads as empty', () => {
  // Version 1 is still accepted; settings that are no object and a module that is no string are
  // replaced, not refused.
  expect(lireProjet('{"format":"ZarvelProcess","version":1,"reglages":"x","module":4}')).toEqual({
    reglages: {},
    module: undefined,
    pages: {},
  })
})
