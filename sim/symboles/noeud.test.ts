/*
 * Tests how noeud picks a drawing, falls back on unknown names and adds pipe stubs and captions.
 * Results are compared with the registry's own drawing at the same size of 80 by 72. Two exported
 * objects are shared and changeable, so tests that fill them rely on the cleanup after each test.
 */
import { afterEach, expect, test } from 'vitest'
import { APPAREILS, noeud } from './index.ts'
import { extensionsSymboles, OrvixLibelles } from './noeud.ts'

const appareil = (symbole: string, silhouette = 'generique') =>
  noeud({ genre: 'operation', props: { symbole, silhouette } }, 80, 72)
const dessin = (id: string): string => APPAREILS.get(id)?.(80, 72) ?? ''

// Without this, stubs or a caption set by one test would leak into the next and break its exact
// comparisons.
afterEach(() => {
  delete extensionsSymboles.tubulures
  delete OrvixLibelles.sousProcede
})

// The last column is contenant. An unknown symbol that falls back to its silhouette takes the base
// inside of that silhouette, whereas reacteur_lit differs from its silhouette and does not borrow
// it.
test.each([
  ['an unknown symbol', 'inconnu', 'colonne', 'colonne', true],
  ['an unknown silhouette too', 'inconnu', 'inconnue', 'generique', undefined],
  ['a symbol of its own', 'reacteur_lit', 'colonne', 'reacteur_lit', undefined],
  ['a symbol of a pack', 'tremie', 'silo', 'tremie', true],
])('%s', (_, symbole, silhouette, attendu, contenant) => {
  const { corps, contenant: niveau } = appareil(symbole, silhouette)
  expect(corps).toBe(dessin(attendu))
  expect(niveau).toBe(contenant)
})

test('ids from a file that are names of the language find nothing', () => {
  // Plain objects inherit these names, so a lookup in one could return a function; the Map lookups
  // in noeud.ts miss and reach the fallback.
  for (const id of ['__proto__', 'constructor', 'valueOf', 'hasOwnProperty']) {
    expect(appareil(id, id).corps).toBe(dessin('generique'))
    expect(noeud({ genre: 'source', props: { origine: id as 'forage' } }, 64, 48).corps).toContain('>MP<')
    expect(noeud({ genre: 'rebut', props: { destination: id as 'egout' } }, 64, 48).corps).toContain('>R<')
    expect(noeud({ genre: 'utilite', props: { type_util: id as 'degazeur' } }, 64, 48).interieur).toBeNull()
    expect(noeud({ genre: 'cuve', props: { forme: id as 'silo' } }, 64, 48).corps).toContain('<path')
  }
})

test('pipe stubs are drawn for the symbol that is shown', () => {
  extensionsSymboles.tubulures = ({ props }, w, h, corps) => `<!--${props.symbole} ${w} ${h} ${corps.length}-->`
  expect(appareil('inconnu', 'colonne').corps).toContain(`<!--colonne 80 72 ${dessin('colonne').length}-->`)
})

test('a sub-process shows its name, cut and in one line, and the caption of the editor', () => {
  const bloc = (nom: string): string => noeud({ genre: 'groupe', nom }, 144, 96).corps
  // The limit is 26 characters: 26 pass whole, 27 become the first 25 plus an ellipsis.
  expect(bloc('abcdefghijklmnopqrstuvwxyz')).toContain('>abcdefghijklmnopqrstuvwxyz<')
  expect(bloc('abcdefghijklmnopqrstuvwxyz1')).toContain('>abcdefghijklmnopqrstuvwxy…<')
  expect(bloc('')).toContain('SOUS-PROCÉDÉ')
  // The caption is read at each drawing, so setting it affects the next call at once.
  OrvixLibelles.sousProcede = 'SUB-PROCESS'
  expect(bloc('')).toContain('SUB-PROCESS')
})
