/*
 * Drives the preferences page the way a user would and checks what it shows and stores. Both tests
 * mount the page with no sector and change fields by their French labels. The settings live in the
 * shared `prefs` store, which outlives a mounted page, so it is put back after each test.
 */
import { get } from 'svelte/store'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { langue, prefs } from '#page/socle/index.ts'
import { monter } from '../../monter.ts'
import PagePreferences from './PagePreferences.svelte'

/**
 * Taken once at load, before a test has changed anything.
 */
const depart = get(prefs)
// The fields are found by their French labels, so the language must be set before mounting.
beforeEach(() => langue.set('fr'))
afterEach(() => prefs.set(depart))

test('the signature follows its settings, on the page and in the preview', async () => {
  const page = monter(PagePreferences, { secteur: null })
  const signature = page.getByRole('status')
  await expect.element(signature).toHaveTextContent('« ZarvelProcess »')
  await page.getByLabelText('Titulaire').fill('Labo qualité')
  await page.getByLabelText('Mention libre').fill('Essai 3')
  await page.getByLabelText('Séparateur').selectOptions('·')
  await expect.element(signature).toHaveTextContent('« Labo qualité · Essai 3 »')
  await expect.element(page.getByText('Labo qualité · Essai 3', { exact: true })).toBeVisible()

  await page.getByLabelText('Séparateur').selectOptions('libre')
  await page.getByLabelText('Séparateur libre').fill(' - ')
  await expect.element(signature).toHaveTextContent('« Labo qualité - Essai 3 »')
  await page.getByLabelText('Afficher la signature').click()
  await expect.element(signature).toHaveTextContent('« aucune signature »')
})

test('every change is kept on this computer at once', async () => {
  const page = monter(PagePreferences, { secteur: null })
  await page.getByLabelText('Résolution').selectOptions('600')
  await page.getByLabelText('Police').selectOptions('Georgia')
  await expect.element(page.getByText('Georgia · 600 ppp')).toBeVisible()
  // A missing entry becomes an empty string, on which `JSON.parse` throws, so the test fails if
  // nothing was stored.
  const garde = JSON.parse(localStorage.getItem('zarvel-process2-graphes') ?? '')
  expect(garde).toMatchObject({ dpi: 600, police: 'Georgia', palette: 'quarn' })
})
