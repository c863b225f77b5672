/*
 * Drives the mounted assistant page in a browser, from choosing a known process to its results,
 * and checks both what is shown and what the state of the sector holds. The state lives outside
 * the page, so a test can prepare it with `partirDeProcede`, `ajouterPoste` or `ouvrirEcran` and
 * then mount the page straight on the screen it needs. For the same reason each test starts from a
 * new project in French, the language most labels are searched in.
 */
import { get } from 'svelte/store'
import { beforeEach, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { monter } from '#page/monter.ts'
import { langue, message, nouveauProjet, transfertAssistant } from '#page/socle/index.ts'
import { ajouterPoste, etatAssistantSecteur, ouvrirEcran, partirDeProcede } from '../index.ts'
import PageAssistant from './PageAssistant.svelte'

beforeEach(() => {
  nouveauProjet()
  langue.set('fr')
})

const ouvrir = () => monter(PageAssistant, { secteur: 'minier' })
const bouton = (nom: string | RegExp) => page.getByRole('button', { name: nom })

test('from an empty page to the results of a known process', async () => {
  const assistant = ouvrir()
  await bouton("Partir d'un procédé connu").click()
  await page.getByRole('searchbox', { name: 'Rechercher un produit' }).fill('COBALT')
  await bouton(/^Concentré de cuivre-cobalt/).click()
  await bouton('Valider le procédé').click()
  await assistant.getByLabelText('Matière première à traiter').fill('1 000 000')
  await bouton('Valider les appareils').click()
  await bouton('Calculer le dimensionnement').click()
  await expect.element(page.getByRole('heading', { name: 'Poste par poste' })).toBeVisible()
  // The word may stand in several places, and a locator that matches more than one element makes
  // the assertion fail, hence `first()`.
  await expect.element(page.getByText('GOULOT').first()).toBeVisible()

  // all of it follows the language
  langue.set('en')
  // The page is not mounted again: the open results must translate themselves. From here on,
  // buttons have to be searched by their English names.
  await expect.element(page.getByRole('heading', { name: 'Station by station' })).toBeVisible()
  // a change closes the results until the next calculation
  await bouton(/^3\. Production/).click()
  await bouton('The same for all').click()
  await expect.element(bouton(/^4\. Results/)).toBeDisabled()
})

test('a number that cannot be read stays as typed, and the last one counts', async () => {
  partirDeProcede('minier', 'cu_co_sulfure_flottation')
  ouvrirEcran('minier', 3)
  const assistant = ouvrir()
  const quantite = assistant.getByLabelText('Matière première à traiter')
  await quantite.fill('2×10^6')
  await quantite.fill('2 millions')
  await expect.element(quantite).toHaveValue('2 millions')
  await expect.element(quantite).toBeInvalid()
  // "2×10^6" was read as 2,000,000. "2 millions" is not read, so the field keeps the text and is
  // marked invalid while the state keeps the former number.
  expect(etatAssistantSecteur('minier').p.quantite).toBe(2_000_000)

  const cible = assistant.getByLabelText('Rendement visé')
  await cible.fill('12,5')
  expect(etatAssistantSecteur('minier').p.rendement_cible).toBe(12.5)
  await cible.fill('')
  // An emptied field is not an unreadable one: it clears the target to null instead of keeping
  // 12.5.
  expect(etatAssistantSecteur('minier').p.rendement_cible).toBeNull()
})

test('wrong data is named, and nothing of it is lost', async () => {
  partirDeProcede('minier', 'cu_co_sulfure_flottation')
  ouvrirEcran('minier', 3)
  const duree = ouvrir().getByLabelText('Durée de service quotidienne')
  // 30 can be read as a number, so it is the calculation that refuses it, as outside 0 to 24
  // hours.
  await duree.fill('30')
  await bouton('Calculer le dimensionnement').click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('entre 0 et 24 heures')
  await expect.element(duree).toHaveValue('30')
})

test('a name is passed on once, and only when it was changed', async () => {
  partirDeProcede('minier', 'cu_co_sulfure_flottation')
  langue.set('en')
  const nom = ouvrir().getByLabelText('Name this station (optional)').first()
  await expect.element(nom).toHaveValue('Truck weighing')
  const avant = etatAssistantSecteur('minier').blocs
  await nom.click()
  await userEvent.tab()
  // `toBe` compares the array itself, not its contents. Leaving the field untouched must not write
  // at all: even an equal copy, such as `renommerBloc` returns for an unchanged name, would fail
  // here.
  expect(etatAssistantSecteur('minier').blocs).toBe(avant)
  await nom.fill('Gate 2')
  await userEvent.keyboard('{Enter}')
  expect(etatAssistantSecteur('minier').blocs[0]?.nom).toBe('Gate 2')
})

test('a station that moves stays under the pointer', async () => {
  partirDeProcede('minier', 'cu_co_sulfure_flottation')
  ouvrir()
  // The label carries the current rank, so the station's own arrow is found under a new name after
  // every move: 14, then 13, then 12.
  const fleche = (rang: number) => bouton(`Vers l'amont (${rang})`)
  const abscisse = (rang: number) => Math.round(fleche(rang).element().getBoundingClientRect().x)
  await fleche(14).click()
  const avant = abscisse(13)
  await fleche(13).click()
  await expect.poll(() => abscisse(12)).toBe(avant)
})

test('a station gets its machine from the window, sorted by fit', async () => {
  ajouterPoste('minier', 'mn_broyage_boulets')
  ouvrirEcran('minier', 2)
  ouvrir()
  await bouton('Valider les appareils').click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('Il en manque 1 : Broyage.')
  await bouton(/^Choisir$/).click()
  const fenetre = page.getByRole('dialog')
  await expect.element(fenetre.getByRole('article').first()).not.toHaveTextContent('surdimensionné')
  await expect.element(fenetre.getByRole('article').last()).toHaveTextContent('surdimensionné')
  // Searched inside the dialog, because the station behind it has a button of the same name.
  await fenetre
    .getByRole('button', { name: /^Choisir$/ })
    .first()
    .click()
  expect(get(message)).toMatch(/^Appareil retenu : /)
  await expect.element(page.getByRole('alert')).not.toBeInTheDocument()
})

test('a line of the Workshop is taken over by the page of its sector alone', async () => {
  const blocs = [{ uid: 'a', type: 'lavage', nom: '', appareil: null, calculs: {} }]
  transfertAssistant.set({ secteur: 'agroalimentaire', blocs, nom: '' })
  ouvrir()
  // The page of another sector is mounted first and must leave the line in the store; the right
  // page then takes it and empties the store.
  expect(get(transfertAssistant)).not.toBeNull()
  monter(PageAssistant, { secteur: 'agroalimentaire' })
  await expect.poll(() => get(transfertAssistant)).toBeNull()
  expect(etatAssistantSecteur('agroalimentaire').blocs).toMatchObject([{ type: 'lavage' }])
})
