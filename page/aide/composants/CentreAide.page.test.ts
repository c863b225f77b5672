/*
 * Runs the help centre, the annotated picture and the short guide in a real browser, and follows
 * what a reader does there. Components and tests meet in shared stores: langue and module say what
 * is on screen, aide says which help page is open, avecAssistant whether the assistant is
 * mentioned. A test sets these stores, mounts a component, acts on it, then reads the page or the
 * stores again. Since the stores outlive a test, they have to be put back after it.
 */
import { get } from 'svelte/store'
import { afterEach, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { langue, module } from '#page/socle/index.ts'
import '#page/socle/style/index.css'
import { Dialogue } from '#page/socle/vues.ts'
import { monter } from '../../monter.ts'
import { imagesCaptures } from '../captures.ts'
import { aide, avecAssistant, ouvrirAide } from '../etat.ts'
import CaptureAnnotee from './CaptureAnnotee.svelte'
import CentreAide from './CentreAide.svelte'
import GuideModule from './GuideModule.svelte'

// The first test needs this line, because afterEach has not run before it.
langue.set('fr')
// Closing the help and going back to a page without a sector keeps one test from choosing the
// sector or the language of the next. avecAssistant is not reset here.
afterEach(() => {
  langue.set('fr')
  module.set('accueil')
  aide.set(null)
})

/**
 * Several buttons can bear the same name, and a locator that matches more than one element is
 * refused when it is used; first() settles which one is meant.
 */
const bouton = (name: string) => page.getByRole('button', { name }).first()
const titre = (name: string) => page.getByRole('heading', { level: 1, name })

test('from a page to its guide, to another one, and to that page in the same sector', async () => {
  module.set('etapes:minier')
  // The sector is cut off on the way: aide receives the id etapes, while module keeps
  // etapes:minier.
  ouvrirAide('etapes:minier')
  monter(CentreAide, {})
  await expect.element(titre('Étapes du procédé')).toBeVisible()
  const recherche = page.getByRole('searchbox')
  await recherche.fill('atelier')
  await bouton('Atelier (expert)').click()
  await expect.element(titre('Atelier (expert)')).toBeVisible()
  // Choosing a result must not empty the search box, so that the reader can try the next result.
  await expect.element(recherche).toHaveValue('atelier')
  langue.set('en')
  await expect.element(titre('Workshop (expert)')).toBeVisible()
  await bouton('Open this page').click()
  // The help knows the page as atelier; the sector minier comes from the module that was open
  // before. Opening the page also closes the help.
  expect([get(module), get(aide)]).toEqual(['atelier:minier', null])
})

test('a page without a sector opens the guides of the first one; an unknown id has a page too', async () => {
  // Without an id the store holds { id: null }, which means open on the first page, whereas null
  // alone means closed.
  ouvrirAide()
  monter(CentreAide, {})
  await bouton('Bilans').click()
  await bouton('Ouvrir cette page').click()
  expect(get(module)).toBe('bilans')
  // The module is now bilans, which carries no sector, so the guide has to fall back on the first
  // one, agroalimentaire.
  ouvrirAide('assistant')
  await bouton('Ouvrir cette page').click()
  expect(get(module)).toBe('assistant:agroalimentaire')
  // No page has this id; the heading then shows the id itself.
  ouvrirAide('suivi')
  await expect.element(titre('suivi')).toBeVisible()
})

// Three layers are open at once, and one press of Escape may close just the topmost. After each
// press the test waits for that layer to go before it looks at the one below.
test('Escape closes the picture, then the help, then the dialog below', async () => {
  monter(Dialogue, { titre: 'Bloc', ouvert: true })
  ouvrirAide('etapes')
  monter(CentreAide, {})
  const dialogue = page.getByRole('dialog', { name: 'Bloc' })
  await page.getByTitle('Agrandir').first().click()
  // A function and not an element, so that each poll searches the document afresh.
  const voile = () => document.querySelector('.voile-capture')
  expect(voile()).not.toBeNull()
  await userEvent.keyboard('{Escape}')
  await expect.poll(voile).toBeNull()
  expect(get(aide)).toEqual({ id: 'etapes' })
  await userEvent.keyboard('{Escape}')
  await expect.poll(() => get(aide)).toBeNull()
  // Still open after two presses: the key that closed the help must not reach the dialog as well.
  expect(dialogue.element()).toHaveProperty('open', true)
  await userEvent.keyboard('{Escape}')
  await expect.element(dialogue).not.toBeInTheDocument()
})

test('the assistant is spoken of when there is one', async () => {
  ouvrirAide('bilans')
  monter(CentreAide, {})
  const partie = page.getByRole('heading', { name: "Avec l'assistant IA" })
  await expect.element(partie).not.toBeInTheDocument()
  avecAssistant.set(true)
  await expect.element(partie).toBeVisible()
  // Put back by hand, since afterEach leaves this store alone and later tests expect it to be
  // false.
  avecAssistant.set(false)
})

test('a missing picture is replaced by the other language, with its marks; none shows nothing', async () => {
  const anglaise = './captures/en/bilans-8.webp'
  // Keeps the address of the picture before it is deleted from the record that trouverCapture
  // reads, so that it can be restored below.
  const { [anglaise]: image = '' } = imagesCaptures
  delete imagesCaptures[anglaise]
  langue.set('en')
  const vue = monter(CaptureAnnotee, { nom: 'bilans-8', titre: 'Export' })
  // With the English entry gone, the search goes on from en to fr and finds the French file.
  expect(vue.getByRole('img').element().getAttribute('src')).toContain('fr/bilans-8')
  // The text of the button is the numbers of its marks run together: marks 1 and 2 read as 12.
  await expect.element(vue.getByTitle('Enlarge')).toHaveTextContent('12')
  // The record is shared by the whole module, so the entry has to return for whatever reads it
  // next.
  imagesCaptures[anglaise] = image
  // In neither language is there such a picture: trouverCapture gives null and nothing is drawn.
  expect(monter(CaptureAnnotee, { nom: 'inconnue-1' }).element().children).toHaveLength(0)
})

test('the short guide of a page stays open when the language changes', async () => {
  const vue = monter(GuideModule, { id: 'bilans' })
  await vue.getByText('Guide du module').click()
  // This title belongs to the last section of the guide, so seeing it shows that the guide is
  // unfolded.
  await expect.element(vue.getByText('Pièges courants')).toBeVisible()
  langue.set('en')
  // The texts are exchanged in place; if the guide were built anew, it would be folded again and
  // this title hidden.
  await expect.element(vue.getByText('Common traps')).toBeVisible()
  await vue.getByRole('button', { name: 'Step-by-step guide' }).click()
  expect(get(aide)).toEqual({ id: 'bilans' })
  // A page without a written guide leaves no empty frame behind.
  expect(monter(GuideModule, { id: 'suivi' }).element().children).toHaveLength(0)
})
