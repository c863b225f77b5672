/*
 * Tests the workshop page of the food sector: saving values into a block, setting the context,
 * replacing an unsuitable machine, and opening and passing on a line. Lines come in through
 * clicks, through commands called before mounting, or through the stores `transfertAtelier` and
 * `sessionAOuvrir`. These stores and the sector's state outlive a mounted page, so the project is
 * renewed before and after each test.
 */
import { get } from 'svelte/store'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { userEvent } from 'vitest/browser'
import { monter } from '#page/monter.ts'
import {
  langue,
  module,
  nouveauProjet,
  sessionAOuvrir,
  transfertAssistant,
  transfertAtelier,
} from '#page/socle/index.ts'
import { ajouterBlocAtelier, definirContexte, etatAtelierSecteur } from '../index.ts'
import PageAtelier from './PageAtelier.svelte'

beforeEach(() => {
  nouveauProjet()
  langue.set('fr')
})
afterEach(() => {
  nouveauProjet()
  // The last test moves the application on to the assistant, and this store would keep that for
  // whatever runs next.
  module.set('accueil')
})

/**
 * In these tests `page` is what mounting returns, not the `page` object of vitest/browser.
 */
const ouvrir = () => monter(PageAtelier, { secteur: 'agroalimentaire' })
const etat = () => etatAtelierSecteur('agroalimentaire')

test('values count once they are saved into their block, and the flow follows', async () => {
  const page = ouvrir()
  await expect.element(page.getByRole('button', { name: "Envoyer vers l'assistant" })).toBeDisabled()
  for (const nom of ['Évaporation / concentration', 'Pompage'])
    await page.getByRole('button', { name: nom, exact: true }).click()
  const evaporation = page.getByRole('button', { name: 'Évaporation / concentration' }).first()
  await expect.element(page.getByText('Concentré C (kg/h)')).toBeVisible()

  await evaporation.click()
  await page.getByLabelText('xF (0-1)').fill('0,24')
  await page.getByRole('button', { name: 'Fermer', exact: true }).first().click()
  // Closing without saving drops the typed 0.24: the block still has 0.12 and does not count as
  // seen.
  expect(etat().blocs[0]).toMatchObject({ vu: false, calculs: { evaporation: { xF: 0.12 } } })

  await evaporation.click()
  await page.getByLabelText('xF (0-1)').fill('0,24')
  // Only this click writes 0.24 into the block. With the former 0.12, the same balance would give
  // 1,000 × 0.12 / 0.48 = 250 kg/h, so the 500 kg/h below proves that the saved value reached the
  // flow.
  await page.getByRole('button', { name: 'Enregistrer dans le bloc' }).click()
  await expect.element(page.getByText('✓ réglé')).toBeVisible()
  // 1,000 kg/h at 24 % make 500 kg/h at 48 %
  await expect.element(page.getByText('500 kg/h').first()).toBeVisible()
})

test('a flow that cannot be keeps the former one and says what is wanted', async () => {
  const page = ouvrir()
  await page.getByRole('button', { name: 'Définir le contexte' }).click()
  const debit = page.getByLabelText('Débit nominal (kg/h)')
  await debit.fill('2500')
  await debit.fill('-5')
  await expect.element(page.getByText('Entrez un débit de 0 ou plus.')).toBeVisible()
  // 2500 was accepted and stored at once; -5 only brings up the message and never reaches the
  // context.
  expect(etat().ctx.debit).toBe(2500)
  await page.getByLabelText('Produit traité').selectOptions('lait')
  await userEvent.keyboard('{Escape}')
  await expect.element(page.getByText('Lait', { exact: true }).first()).toBeVisible()
})

test('a machine that cannot take the product is named, and one click replaces it', async () => {
  // The product is set before the line arrives, since the pump is judged against its viscosity.
  definirContexte('agroalimentaire', { produit: 'pate' })
  const bloc = { uid: 'a', type: 'pompage_op', nom: '', appareil: 'pompe_centrifuge', calculs: {} }
  transfertAtelier.set({ secteur: 'agroalimentaire', blocs: [bloc], nom: 'Pâte' })
  const page = ouvrir()
  const alerte = page.getByText('⚠ Pompe centrifuge sanitaire')
  // The dot in the pattern accepts whichever kind of space the number format puts between the
  // thousands.
  await expect.element(alerte).toHaveAttribute('title', expect.stringMatching(/^Inadapté : viscosité 5.000 mPa·s/))
  await page.getByRole('button', { name: 'Pompage', exact: true }).first().click()
  await page.getByRole('button', { name: 'Remplacer' }).first().click()
  await expect.element(alerte).not.toBeInTheDocument()
})

test('a session opens from the frame; the line goes on to the assistant', async () => {
  ajouterBlocAtelier('agroalimentaire', 'lavage')
  const page = ouvrir()
  const procede = [{ uid: 'a', type: 'pompage_op' }]
  sessionAOuvrir.set({
    objet: { format: 'ZarvelProcedes', version: 5, nom: 'Eau', procede },
    chemin: '/x/eau.zarvelpro',
    ancien: false,
  })
  await expect.element(page.getByLabelText('Session · Fichier : eau.zarvelpro')).toHaveValue('Eau')
  await page.getByRole('button', { name: "Envoyer vers l'assistant" }).click()
  // An array in `toMatchObject` must have the same length, so this also shows that the opened
  // session replaced the washing block added at the start.
  expect(get(transfertAssistant)).toMatchObject({ secteur: 'agroalimentaire', nom: 'Eau', blocs: [{ uid: 'a' }] })
  expect(get(module)).toBe('assistant:agroalimentaire')
  // No assistant page is mounted here to take the line, so the test empties the store itself.
  transfertAssistant.set(null)
})
