/*
 * Puts every calculator of the catalogue through the same four tests: default values, wrong
 * inputs, English texts and guide. A calculator added to the catalogue is therefore covered
 * without a test of its own. Results come from `executerCalcul` and charts from `dessiner`, while
 * the language is state shared between tests and is put back to French after each.
 */
import { afterEach, describe, expect, test } from 'vitest'
import { type Langue, traduire } from '#commun/index.ts'
import { catalogueCalculateurs, executerCalcul, graphesCalcul, type Valeurs, valeursDefautCalcul } from './index.ts'
import { definirLangueCalcul } from './noyau/index.ts'

// The last test expects a French sentence, so the English set by an earlier test must not remain.
afterEach(() => definirLangueCalcul('fr'))

/** Words that both languages write alike; a text made of others needs `tx`. */
const COMMUNS = new Set(
  'alpha lambda omega sigma anode apex cathode centrifugation cobalt conc concentration configuration conversion distillation extraction fenske fourier front gilliland hoff imperfection module nominal pasteurisation production ratio reynolds underwood volume'.split(
    ' ',
  ),
)
/**
 * The word boundaries keep short words from matching inside English ones, as `de` would in
 * "model".
 */
const FRANCAIS = /[àâçèêëîïôûùœ]|\b(le|la|les|l'|du|des|de|d'|est|et|un|une|pour|avec|sans|dans|entre|par)\b/i

/** What is left of a French text on an English page; symbols are no words. */
function restesFrancais(texte: string, symboles: readonly string[]): string[] {
  const anglais = traduire(texte, 'en')
  // A text that changes has a translation, which only needs to be free of French; an unchanged one
  // goes on to the word check.
  if (anglais !== texte) return FRANCAIS.test(anglais) ? [anglais] : []
  // Only runs of four letters or more that end in lower case count as words, so "K1 (mm)" has none
  // and passes.
  const mots = texte.replace(/<[^>]*>/g, ' ').match(/\p{L}{3,}\p{Ll}/gu) ?? []
  return mots.every((mot) => COMMUNS.has(mot.toLowerCase()) || symboles.includes(mot)) ? [] : [texte]
}

const dessiner = (graphe: string | null, r: ReturnType<typeof executerCalcul>['r'], langue: Langue) =>
  graphesCalcul.get(graphe ?? '')?.(r, langue) ?? ''

/** Takes closed elements away from the inside out: nothing is left of a well-formed document. */
function balisesOuvertes(svg: string): string {
  // Self-closing tags have no partner, so they must go before the pairs are matched.
  let reste = svg.replace(/<[^<>]*\/>/g, '')
  // Each pass removes the innermost pairs: `<g><text>a</text></g>` becomes `<g></g>`, then
  // nothing. The loop ends when a pass changes nothing, and a tag without its partner stays in the
  // result.
  for (let avant = ''; avant !== reste; ) {
    avant = reste
    reste = reste.replace(/<(\w+)[^<>]*>[^<>]*<\/\1>/g, '')
  }
  return reste
}

describe.each(catalogueCalculateurs.map((calcul) => [calcul.id, calcul] as const))('%s', (id, calcul) => {
  const defauts = valeursDefautCalcul(id)

  test('its defaults give a result and its chart', () => {
    const { r, sorties } = executerCalcul(id, defauts)
    expect(r.erreur).toBeNull()
    expect(sorties.filter(({ valeur }) => !Number.isFinite(valeur))).toEqual([])
    // Checked both ways: a declared chart must draw something, and a calculator without one must
    // draw nothing.
    expect(dessiner(calcul.graphe, r, 'fr') !== '').toBe(calcul.graphe !== null)
  })

  test('a wrong input gives an answer, at once, and no broken chart', () => {
    for (const champ of Object.keys(defauts))
      for (const saisie of [undefined, null, '', 'abc', 0, -1, 1e308, '12']) {
        const valeurs: Valeurs = { ...defauts, [champ]: saisie }
        const debut = performance.now()
        const { r } = executerCalcul(id, valeurs)
        const svg = dessiner(calcul.graphe, r, 'en')
        expect(performance.now() - debut, `${champ} = ${saisie}`).toBeLessThan(5000) // a frozen page, not a busy machine
        expect(balisesOuvertes(svg), `${champ} = ${saisie}`).toBe('')
        expect(svg, `${champ} = ${saisie}`).not.toMatch(/\b(NaN|NA|-?Inf|undefined|null)\b/)
        // A refusal must carry a message that is not blank.
        if (!r.ok) expect(r.erreur, `${champ} = ${saisie}`).toMatch(/\S/)
      }
  })

  test('everything it shows has its English', () => {
    definirLangueCalcul('en')
    const erreurs = Object.keys(defauts).flatMap((champ) =>
      [null, 'abc', 0, -1, 1e9].map((saisie) => executerCalcul(id, { ...defauts, [champ]: saisie }).r.erreur ?? ''),
    )
    const { r } = executerCalcul(id, defauts)
    // Collects the text that stands just before each closing `text` tag of the chart.
    const surGraphe = [...dessiner(calcul.graphe, r, 'en').matchAll(/>([^<]+)<\/text>/g)].map(([, texte = '']) => texte)
    expect([...erreurs, ...surGraphe].filter((texte) => FRANCAIS.test(texte))).toEqual([])

    const { objet, nomenclature, formules, resultats, exemple } = calcul.guide
    const libelles = calcul.champs.flatMap(({ label, choix }) => [
      label,
      ...(choix && !Array.isArray(choix) ? Object.keys(choix) : []),
    ])
    const sorties = r.ok ? calcul.sorties(r).map(({ grandeur }) => grandeur) : []
    const textes = [calcul.nom, ...libelles, ...sorties, objet, ...formules, ...resultats, exemple]
    // Field ids and guide symbols are exempt from the word check.
    const symboles = [...Object.keys(defauts), ...nomenclature.map(([symbole]) => symbole)]
    const tous = [...textes, ...nomenclature.map(([, designation]) => designation)]
    expect(tous.flatMap((texte) => restesFrancais(texte, symboles))).toEqual([])
  })

  test('the guide explains every field that the form shows as a bare symbol', () => {
    const symboles = new Set(calcul.guide.nomenclature.map(([symbole]) => symbole))
    // A bare symbol is a label of at most four characters, without a bracket or a list of choices.
    const nus = calcul.champs.filter(({ choix, label }) => !choix && label.length <= 4 && !/[([]/.test(label))
    expect(nus.filter((champ) => !symboles.has(champ.id)).map((champ) => champ.id)).toEqual([])
    expect(calcul.guide.formules).not.toEqual([])
    expect(calcul.guide.resultats).not.toEqual([])
  })
})

test('an unknown calculator is refused, not thrown', () => {
  // Plain objects inherit a `constructor` property, so a lookup by key in one would find something
  // for this id.
  for (const id of ['constructor', ''])
    expect(executerCalcul(id, {}).r.erreur).toBe('Données incomplètes ou invalides.')
})
