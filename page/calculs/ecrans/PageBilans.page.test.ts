/*
 * Drives the balances page in a real browser, from the tiles to the exported files, through its
 * visible labels and buttons. The page reads and writes the shared store `etatBilans`, so the
 * tests prepare it before mounting, and some read it back to compare it with the screen. Calls
 * that would leave the page, to the clipboard or to a file, are replaced by spies on `pont`, whose
 * recorded arguments are then examined. Language, store and spies are reset around each test, so
 * the order of the tests should not matter.
 */
import { get } from 'svelte/store'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { langue, message, pont } from '#page/socle/index.ts'
import { monter } from '../../monter.ts'
import { nomFichierBilan } from '../bilans/composants/exports.ts'
import { planExempleMine } from '../bilans/plan_exemple.ts'
import { etatBilans, type IdBilan } from '../index.ts'
import PageBilans from './PageBilans.svelte'

/**
 * Taken when the module loads, before a test has touched the store.
 */
const depart = structuredClone(get(etatBilans))
// A fresh copy each time: if the snapshot itself went into the store, an edit made in place to a
// nested object would spoil it for the tests that follow.
beforeEach(() => {
  langue.set('fr')
  etatBilans.set(structuredClone(depart))
})
// Puts the real methods of `pont` back, so that a stubbed answer does not leak into the next test.
afterEach(() => {
  langue.set('fr')
  vi.restoreAllMocks()
})

/**
 * Chooses the tool in the store before mounting, which skips the click on its tile.
 */
const ouvrir = (outil: IdBilan) => {
  etatBilans.update((etat) => ({ ...etat, outil }))
  return monter(PageBilans, { secteur: null })
}
const circuit = () => get(etatBilans).reconc.txt ?? ''

test('a tile opens its tool, whose fields stay when one comes back', async () => {
  const page = monter(PageBilans, { secteur: null })
  await page.getByRole('button', { name: /^Bilan composant/ }).click()
  await page.getByLabelText('xF : teneur entrée (0-1)').fill('0,24')
  await expect.element(page.getByText('500 kg/h').first()).toBeVisible()
  // The entry outlives the change of language but is shown with the other decimal sign, 0,24
  // becoming 0.24. Going back to the tiles and in again must not lose it either.
  langue.set('en')
  await expect.element(page.getByLabelText('xF: inlet content (0-1)')).toHaveValue('0.24')
  await page.getByRole('button', { name: 'All balances' }).click()
  await page.getByRole('button', { name: /^Component balance/ }).click()
  await expect.element(page.getByLabelText('xF: inlet content (0-1)')).toHaveValue('0.24')
})

// The balance can be solved with exactly one unknown. Filling `Sortie 1` leaves none, hence the
// request for an empty box; clearing `Sortie 2` then makes that one the unknown.
test('the global balance works out the empty box', async () => {
  const page = ouvrir('global')
  await expect.element(page.getByText('Flux manquant, Sortie 1')).toBeVisible()
  await page.getByLabelText('Sortie 1').fill('700')
  await expect.element(page.getByText('Laissez vide exactement un flux')).toBeVisible()
  await page.getByLabelText('Sortie 2').fill('')
  await expect.element(page.getByText('Flux manquant, Sortie 2')).toBeVisible()
})

test('the grid and the text are one circuit; the example follows the language until it is edited', async () => {
  const page = ouvrir('reconc')
  langue.set('en')
  await expect.element(page.getByLabelText('Stream', { exact: true }).first()).toHaveValue('Feed')

  const nom = page.getByLabelText('Stream', { exact: true }).first()
  await nom.clear()
  await userEvent.type(nom, 'Mill feed; #1')
  // The semicolon separates the columns of the circuit text, so one typed inside a name has to
  // become a space. With the space already there, that makes the two spaces expected here.
  expect(circuit()).toMatch(/^Mill feed {2}#1 ; - ; Rougher ; 250 ; 2 % ;/)
  await expect.element(page.getByText('The measurements are consistent')).toBeVisible()

  // The circuit has been edited by now, so going back to French must leave it as it is, with the
  // name typed in English.
  langue.set('fr')
  await page.getByRole('button', { name: 'Texte (coller depuis Excel)' }).click()
  const texte = page.getByLabelText('Courants : nom')
  await expect.element(texte).toHaveValue(circuit())
  // Tabs are what a spreadsheet puts between pasted cells. The next check shows how blanks are
  // stored: an empty end of a stream becomes `-` and an empty flow becomes `?`.
  await texte.fill('A\t\tN\t100\nB\tN\t\t')
  expect(circuit()).toBe('A ; - ; N ; 100 ; \nB ; N ; - ; ? ; ')
  await page.getByLabelText('Composants suivis').fill('')
  await expect.element(page.getByText('Pas de redondance')).toBeVisible()

  await page.getByRole('button', { name: 'Tableau', exact: true }).click()
  await page.getByRole('button', { name: 'Ajouter un courant' }).click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('Ligne 3 : écrivez le nom du courant')
  await page.getByRole('button', { name: 'Retirer ce courant' }).last().click()
  await expect.element(page.getByText('Pas de redondance')).toBeVisible()
})

test('a table is copied as shown and saved with its full figures', async () => {
  const copier = vi.spyOn(pont, 'copierTexte').mockResolvedValue(false)
  const exporter = vi.spyOn(pont, 'exporter').mockResolvedValue('flux.csv')
  const page = ouvrir('reconc')
  // The reset before each test does not cover this store, and a text left by an earlier test would
  // defeat the check for an empty message below.
  message.set('')
  await page.getByRole('button', { name: 'Copier' }).first().click()
  expect(copier.mock.lastCall?.[0]).toContain("\nConcentré d'ébauchage\t?\t47,98\t12\t11,96\t")
  expect(get(message)).toBe('')

  await page.getByRole('button', { name: 'CSV' }).first().click()
  await expect.poll(() => get(message)).toBe('Exporté')
  expect(exporter.mock.lastCall?.[2]).toBe('Debits_et_teneurs.csv')
  // The copy holds the rounded 47,98 seen on screen, the file the longer 47,9765…; the `?` of an
  // unmeasured value becomes an empty field.
  expect(exporter.mock.lastCall?.[1]).toMatch(/"Concentré d'ébauchage";;47,9765\d+;12;11,9621/)
})

test('the workbook is named after the balance and the moment', async () => {
  // Months count from 0 in `Date`, so 11 is December. The hour, minute and second 9, 5, 3 are
  // padded to 090503, which keeps names the same length.
  expect(nomFichierBilan('bilan_global', new Date(2026, 11, 21, 9, 5, 3))).toBe(
    'ZarvelProcess_bilan_global_20261221_090503.xlsx',
  )
  const exporter = vi.spyOn(pont, 'exporter').mockResolvedValue('bilan.xlsx')
  langue.set('en')
  const page = ouvrir('composant')
  await page.getByRole('button', { name: 'Export to Excel' }).click()
  await expect.poll(() => get(message)).toBe('Exported')
  const [type, octets, nom] = exporter.mock.lastCall ?? []
  // a workbook is a zip file
  expect([type, new TextDecoder().decode((octets as Uint8Array).subarray(0, 2))]).toEqual(['xlsx', 'PK'])
  // The name follows the language of the page. The digits are matched by their number alone, as
  // the moment comes from the real clock.
  expect(nom).toMatch(/^ZarvelProcess_component_balance_\d{8}_\d{6}\.xlsx$/)
  await page.getByLabelText('F: feed').fill('')
  await expect.element(page.getByRole('button', { name: 'Export to Excel' })).toBeDisabled()
})

test('a plan comes in from the mine, its tailings go back', async () => {
  const exporter = vi.spyOn(pont, 'exporter').mockResolvedValue('residus-usine.zarvellien')
  const page = ouvrir('mine')
  // Each upload starts again from the example plan and replaces just the top-level keys given, so
  // the second file does not inherit the refused type of the first.
  const choisir = (contenu: object) =>
    userEvent.upload(
      page.element().querySelector('[type=file]') as Element,
      new File([JSON.stringify({ ...planExempleMine, ...contenu })], 'nord.zarvellien'),
    )
  await choisir({ type: 'residus' })
  await expect.element(page.getByRole('alert')).toHaveTextContent('Ce fichier contient des résidus')
  await choisir({ source: { application: 'ZarvelMine', projet: 'Nord', date: '2026-10-11T08:04' } })
  await expect.element(page.getByText('(nord.zarvellien), projet « Nord », du 2026-10-11.')).toBeVisible()

  await page.getByLabelText('Période retenue').selectOptions('Période 4')
  await page.getByLabelText('Densité des grains').fill('')
  const envoyer = page.getByRole('button', { name: 'Exporter les résidus vers ZarvelMine' })
  await envoyer.click()
  // Waiting for the message first gives the click time to be handled; checked at once, the absence
  // of an export would prove nothing.
  await expect.poll(() => get(message)).toContain('Densité des grains invalide')
  expect(exporter).not.toHaveBeenCalled()
  await page.getByLabelText('Densité des grains').fill('2,7')
  await envoyer.click()
  await expect.poll(() => get(message)).toBe('Fichier de résidus écrit')
  // The period picked by its label and the density typed as 2,7 must both reach the file as
  // numbers.
  expect(JSON.parse(String(exporter.mock.lastCall?.[1])).residus).toMatchObject({ periode: 4, gs: 2.7 })
})
