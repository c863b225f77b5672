import { get } from 'svelte/store'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { monter } from '#page/monter.ts'
import { langue, message } from '#page/socle/index.ts'
import { appareilsDeOperation } from '../appareils/recherches.ts'
import { chargerAppareilsPerso } from '../index.ts'
import anciens from '../rds/echantillons/appareils.rds?url&inline'
import espace from '../rds/echantillons/espace.RData?url&inline'
import fonction from '../rds/echantillons/fonction.rds?url&inline'
import { base64VersOctets } from '../rds/index.ts'
import DialogueMesAppareils from './DialogueMesAppareils.svelte'
import { poserFichesPerso } from './stockage.ts'

/** A disk that can be full. */
const disque = {
  contenu: {} as Record<string, unknown>,
  plein: false,
  appareilsPerso: async () => structuredClone(disque.contenu),
  async ecrireAppareilsPerso(fiches: object) {
    if (!disque.plein) disque.contenu = structuredClone(fiches) as Record<string, unknown>
    return !disque.plein
  },
}

const champ = (nom: string) => document.querySelector<HTMLInputElement>(`[data-champ="${nom}"]`) as HTMLInputElement
const bouton = (name: string) => page.getByRole('button', { name, exact: true })
const avis = () => page.getByRole('dialog').getByRole('status')
const ouvrir = (props: object = {}) => monter(DialogueMesAppareils, { ouvert: true, ...props })

/** A washer from the first model of the catalogue. */
async function remplir(nom: string) {
  await userEvent.selectOptions(champ('mk_modele'), champ('mk_modele').querySelectorAll('option')[1]?.value ?? '')
  await bouton('Reprendre ce modèle').click()
  await userEvent.fill(champ('mk_nom'), nom)
}

beforeEach(async () => {
  disque.contenu = {}
  disque.plein = false
  langue.set('fr')
  poserFichesPerso(new Map())
  await chargerAppareilsPerso(disque)
})
afterEach(() => langue.set('fr'))

test('a new sheet is offered at once, is selected for its station, and is still there after a restart', async () => {
  const surRetenir = vi.fn()
  ouvrir({ vue: 'nouveau', poste: { uid: 'b1', op: 'lavage' }, surRetenir })
  await remplir('Laveuse du port')
  await bouton('Enregistrer et retenir pour ce poste').click()
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  expect(surRetenir).toHaveBeenCalledWith('b1', 'perso_laveuse_du_port')
  expect(get(message)).toBe('« Laveuse du port » enregistré et retenu pour ce poste.')
  expect(appareilsDeOperation('lavage').map(({ nom }) => nom)).toContain('Laveuse du port')
  poserFichesPerso(new Map())
  expect(await chargerAppareilsPerso(disque)).toBe(1)
})

test('bad input stays as typed, and each point says what to do', async () => {
  ouvrir({ vue: 'nouveau', poste: { uid: 'b1', op: 'lavage' } })
  await remplir('Laveuse du port')
  await userEvent.fill(champ('mk_cout_min'), '12 000 $')
  await userEvent.fill(champ('mk_cap_min'), '1 t/h')
  await userEvent.selectOptions(champ('mk_op_principale'), 'triage')
  await bouton('Enregistrer').click()
  const points = [...document.querySelectorAll('[data-erreurs="2"] li')].map((li) => li.textContent)
  expect(points).toEqual([
    'Coût minimal ($) : écrivez un nombre seul, sans unité (ou laissez vide).',
    'Renseignez la capacité minimale et la capacité maximale du modèle : deux nombres strictement positifs.',
  ])
  expect([champ('mk_cout_min').value, champ('mk_cap_min').value]).toEqual(['12 000 $', '1 t/h'])
  // a click beside the window would lose it all
  await userEvent.click(document.documentElement, { position: { x: 2, y: 2 }, force: true })
  await expect.element(page.getByRole('dialog')).toBeVisible()
})

test('what could not be written is not announced as saved', async () => {
  disque.plein = true
  ouvrir({ vue: 'nouveau', poste: { uid: 'b1', op: 'lavage' } })
  await remplir('Laveuse du port')
  await bouton('Enregistrer').click()
  await expect.element(avis()).toHaveTextContent(/^L'enregistrement a échoué/)
  await expect.element(page.getByText('Laveuse du port')).toBeVisible()

  disque.plein = false
  const surBlocs = vi.fn()
  const bloc = { uid: 'b1', type: 'lavage', appareil: 'perso_laveuse_du_port' }
  await userEvent.keyboard('{Escape}')
  ouvrir({ blocs: [bloc], surBlocs })
  await bouton('Supprimer').click()
  await bouton('Supprimer').click()
  await expect.element(avis()).toHaveTextContent('« Laveuse du port » supprimé. 1 poste(s) sont à rééquiper : Lavage.')
  expect(surBlocs).toHaveBeenCalledWith([{ ...bloc, appareil: null }])
  expect(disque.contenu).toEqual({})
})

const octets = (url: string) => base64VersOctets(url.split(',')[1] ?? '')
test.each<[string, Uint8Array<ArrayBuffer>, string]>([
  ['an R catalogue', octets(anciens), '1 record(s) added, 0 updated. 1 rejected: Ancienne'],
  ['half of it', octets(anciens).slice(0, 200), 'This file from the previous version is damaged'],
  ['an R workspace', octets(espace), 'This file was not written by the previous version'],
  ['an R function', octets(fonction), 'This file from the previous version contains items'],
  ['a text', new TextEncoder().encode('Bonjour'), 'This file is not an equipment catalogue exported by ZarvelProcess.'],
])('importing %s tells how it went', async (_nom, contenu, attendu) => {
  langue.set('en')
  ouvrir()
  await userEvent.upload(document.querySelector('input[type=file]') as HTMLElement, new File([contenu], 'x.rds'))
  await expect.element(avis()).toHaveTextContent(attendu)
})
