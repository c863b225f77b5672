/*
 * Checks the written help against its own data: circled numbers against the marks of a picture,
 * markup and links of the texts, then names, groups and search of the help menu. The guides come
 * whole from the registry maps, so a new entry is tested without a change here. French and English
 * are compared by position, which relies on both halves of a guide listing their texts in the same
 * order. No component is mounted.
 */
import { expect, test } from 'vitest'
import { groupesNavigation } from '#page/socle/index.ts'
import { annotationsCaptures, imagesCaptures } from './captures.ts'
import { guidesModules, pasIllustres } from './registre.ts'
import { chercherPages, pagesAide } from './sommaire.ts'

/**
 * Circled numbers stand in one run of Unicode, with ① at 0x2460, so taking away 0x245f gives 1 for
 * ① and 20 for ⑳. Other characters are dropped, and a number in the middle of a sentence counts
 * like one at its start.
 */
const chiffres = (texte: string) => [...texte].filter((c) => c >= '①' && c <= '⑳').map((c) => c.charCodeAt(0) - 0x245f)

// Spreading the map gives [id, guide] pairs, hence one test per guide; the id serves the title
// alone.
test.each([...pasIllustres])('each point of "%s" speaks of a mark on its picture, in both languages', (_id, guide) => {
  for (const langue of ['fr', 'en'] as const)
    for (const { capture, points } of guide[langue].etapes) {
      // A step may do without a picture, and then has no marks to compare.
      if (!capture) continue
      // The key is wrapped in an array because a plain string would be split at its dots and read
      // as a path.
      expect(imagesCaptures, capture).toHaveProperty([`./captures/${langue}/${capture}.webp`])
      // Order counts as well as content: points ① ② ③ need marks stored as 1, 2, 3. A picture
      // without an entry gives undefined, which doesn't equal an empty list, so it fails too.
      expect(
        annotationsCaptures[`${langue}/${capture}`]?.map(({ n }) => n),
        capture,
      ).toEqual(points.flatMap(chiffres))
    }
})

test('guides hold known markup, known links, and no French in English', () => {
  const pages = new Set(pagesAide('fr').map(({ id }) => id))
  // Flattens a guide into its strings, in the order of its keys. A number has no values and adds
  // nothing, but null or undefined would make Object.values throw.
  const textes = (valeur: unknown): string[] =>
    typeof valeur === 'string' ? [valeur] : Object.values(valeur as object).flatMap(textes)
  // The two maps differ in shape, an object with fr and en or a pair, and are brought to the first
  // one here.
  const guides = [...pasIllustres.values(), ...[...guidesModules.values()].map(([fr, en]) => ({ fr, en }))]
  for (const { fr, en } of guides) {
    const anglais = textes(en)
    for (const [i, texte] of textes(fr).entries()) {
      // Same tags in the same order. When the English text is missing, the left side is undefined
      // while the right side is null or a list, so the test fails as well.
      expect(anglais[i]?.match(/<.+?>/g), texte).toEqual(texte.match(/<.+?>/g))
      // Once the permitted tags are removed, a leftover bracket is an unknown tag or a bare sign
      // that should have been written as an entity.
      expect(texte.replace(/<\/?(b|i|sub)>|<a href="#" data-aide="[\w-]+">|<\/a>/g, '')).not.toMatch(/[<>]/)
      for (const [, lien] of texte.matchAll(/data-aide="([\w-]+)"/g)) expect(pages).toContain(lien)
      // A text without a blank may be the same in both languages, such as the name of a picture; a
      // longer one that is equal was left untranslated.
      if (texte.includes(' ')) expect(anglais[i]).not.toBe(texte)
    }
  }
})

// Blanks around the search and capitals don't matter, but accents do: « etapes » finds nothing
// although it is the id of a page, so ids are not searched either.
test.each([
  ['secteur', ['assistant', 'atelier', 'etapes']],
  ['  BILANS ', ['bilans']],
  ['procédé', ['etapes']],
  ['etapes', []],
  ['suivi', []],
])('the search "%s" reads names and groups', (recherche, attendu) => {
  // The order of the results is compared too, not just which pages are found.
  expect(chercherPages(pagesAide('fr'), recherche).map(({ id }) => id)).toEqual(attendu)
})

test('every page of the menu has its name in the help, once for the four sectors', () => {
  const noms = pagesAide('en').map(({ nom }) => nom)
  expect(noms).toEqual([...new Set(noms)])
  // The last three groups of the navigation are the ones that the help covers, so a group added at
  // the end shifts what is counted here.
  expect(noms).toHaveLength(groupesNavigation.slice(-3).flatMap(({ items }) => items).length)
  expect(pagesAide('en').find(({ id }) => id === 'usine3d')).toMatchObject({ groupe: 'In every sector' })
})
