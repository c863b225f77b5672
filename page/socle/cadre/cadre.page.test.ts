/*
 * Mounts parts of the frame in a real browser page and checks what a user sees and does: the veil
 * over long work, the guided tour, the shortcuts, the files kept on the plant server and the
 * assistant's resizable zone. The components talk to the tests through shared stores and local
 * storage, so the hooks set the language before a test and clear mocks, timers and storage after
 * it. Server files are driven from both ends: a request returns a promise, the dialog is worked by
 * its buttons, and the promise shows what the caller gets.
 */
import { flushSync } from 'svelte'
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { monter } from '../../monter.ts'
import { calculer, demandeFichiers, demanderFichierServeur, langue, lireStockage, module, occuper } from '../index.ts'
import '../style/index.css'
import FichiersServeur from './FichiersServeur.svelte'
import Raccourcis from './Raccourcis.svelte'
import VisiteGuidee from './VisiteGuidee.svelte'
import VoileCalcul from './VoileCalcul.svelte'
import ZoneIA from './ZoneIA.svelte'

// The labels looked up below are French, so a language left by something else would make them
// impossible to find.
beforeEach(() => langue.set('fr'))
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  localStorage.clear()
})

const bouton = (nom: string) => page.getByRole('button', { name: nom, exact: true })

// Three thresholds are held here: nothing at 119 ms, the veil at 120 ms, and the way to hide it at
// 15 s (119 + 1 + 14,879 = 14,999 ms is still too early).
test('short work shows nothing, longer work a veil, and a computation its steps', async () => {
  monter(VoileCalcul, {})
  const voile = page.getByRole('alertdialog')
  // Faked before the work starts, so that the delays of the veil are counted by the test.
  // Animation frames stay real.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  let finir = () => {}
  // `occuper` calls its task at once, before its first wait, so `finir` already ends this work
  // when the next line runs.
  const travail = occuper(() => new Promise<void>((suite) => (finir = suite)))
  // The first flush lets the effects start their timers, otherwise there would be nothing to
  // advance; the second brings the page up to date before its text is read.
  const apres = (ms: number) => {
    flushSync()
    vi.advanceTimersByTime(ms)
    flushSync()
    return voile.query()?.textContent ?? ''
  }
  expect(apres(119)).toBe('')
  expect(apres(1)).toContain('Préparation du téléchargement…')
  expect(apres(14_879)).not.toContain('Masquer')
  expect(apres(1)).toContain('Masquer ce voile')
  // Real time again before `calculer`, whose pauses between steps rest partly on `setTimeout`.
  vi.useRealTimers()
  finir()
  await travail
  await expect.element(voile).not.toBeInTheDocument()

  await calculer('Dimensionnement', async (avancer) => {
    // With 2 steps done of 4, the third is under way and the bar stands at 2 / 4 = 50 %.
    await avancer(2, 4, 'broyage')
    await expect.element(voile).toHaveTextContent('Étape 3 sur 4 · broyage')
    await expect.element(page.getByRole('progressbar')).toHaveAttribute('aria-valuenow', '50')
  })
  await expect.element(voile).not.toBeInTheDocument()
})

test('the tour walks through what is on the screen, and shows a text of the page as text', async () => {
  const corps = document.createElement('main')
  corps.className = 'corps'
  // The hidden block gets no step, which leaves the header and the table: two steps. The escaped
  // `<b>` is plain text here and must come out of the tour as the same characters, not as an
  // element.
  corps.innerHTML = `<header class="entete"><h1>Broyage</h1><p>d &lt; 5 mm &lt;b&gt;</p></header>
    <div class="kpis" style="display: none">0</div><table class="t"><tbody><tr><td>1</td></tr></tbody></table>`
  document.body.append(corps)
  // Registered before the checks, so the block leaves the page even when one of them fails.
  onTestFinished(() => corps.remove())
  module.set('inconnue')

  monter(VisiteGuidee, { ouvert: true, aide: null })
  const bulle = page.getByRole('dialog')
  await expect.element(bulle).toHaveTextContent('Étape 1 / 2 Broyage d < 5 mm <b>')
  await userEvent.keyboard('{ArrowRight}')
  await expect.element(bulle).toHaveTextContent('Le tableau')
  // Going on from the last step closes the tour.
  await userEvent.keyboard('{ArrowRight}')
  await expect.element(bulle).not.toBeInTheDocument()
  module.set('accueil')
})

test('a page that a damaged list holds twice is shown twice and can be removed', async () => {
  localStorage.setItem('zarvel-process2-raccourcis', '["bilans", 4, "suivi", "bilans"]')
  const vue = monter(Raccourcis, {})
  await expect.element(vue.getByText('Bilans').nth(1)).toBeVisible()
  // Only the first "bilans" goes, so an entry is removed by its place and not by its value. The 4,
  // which is no page name, is gone from what is stored afterwards.
  await vue.getByRole('button', { name: 'Retirer' }).first().click()
  expect(lireStockage('zarvel-process2-raccourcis')).toBe('["suivi","bilans"]')
})

test('on the server a file is replaced only when its name was asked about', async () => {
  const ecrits: string[] = []
  // Each call gets the same list, whatever its address; a PUT also leaves the decoded name it was
  // meant to write. `ecrits` thus shows what really went to the server.
  vi.spyOn(globalThis, 'fetch').mockImplementation(async (url, options) => {
    if (options?.method === 'PUT') ecrits.push(decodeURIComponent(String(url).split('/').at(-1) ?? ''))
    const fichiers = ['Usine.zarvelsim', 'Atelier.zarvelsim'].map((nom) => ({ nom, modifie: 0, taille: 1 }))
    return Response.json({ fichiers, ecriture: true, chemin: 'serveur:perso/x' })
  })
  monter(FichiersServeur, {})
  const reponse = demanderFichierServeur({ mode: 'enregistrer', ext: '.zarvelsim', nom: 'usine', contenu: '{}' })
  const champ = page.getByLabelText('Nom du fichier')
  await bouton('Enregistrer').click()
  await expect.element(bouton('Remplacer')).toBeVisible()
  // "usine" matched "Usine.zarvelsim" despite the capital, and the question was about that name.
  // Typing another one withdraws it, so agreement for one file cannot serve to replace a second.
  await champ.fill('atelier')
  await expect.element(bouton('Remplacer')).not.toBeInTheDocument()
  await bouton('Enregistrer').click()
  await bouton('Remplacer').click()
  expect([await reponse, ecrits]).toEqual([{ chemin: 'serveur:perso/x' }, ['atelier.zarvelsim']])

  const premiere = demanderFichierServeur({ mode: 'ouvrir', ext: '.zarvelsim' })
  await expect.element(page.getByText('Usine.zarvelsim')).toBeVisible()
  // A new request takes the place of the one that waits, which must still be answered, with null,
  // or its caller would hang.
  const seconde = demanderFichierServeur({ mode: 'ouvrir', ext: '.zarvelsim' })
  expect(await premiere).toBeNull()
  await page.getByText('Usine.zarvelsim').click()
  await bouton('Annuler').click()
  expect(await seconde).toBeNull()
  // A Svelte store calls its subscriber at once with the current value; the last pair of
  // parentheses unsubscribes again.
  demandeFichiers.subscribe((demande) => expect(demande).toBeNull())()

  const quittee = demanderFichierServeur({ mode: 'ouvrir', ext: '.zarvelsim' })
  await expect.element(page.getByText('Usine.zarvelsim')).toBeVisible()
  const fenetre = page.getByRole('dialog').element() as HTMLDialogElement
  fenetre.requestClose() // as Escape does; the next command comes at once
  // The dialog's close event comes later than the call that closes it. It must end the request
  // that was left, not this new one.
  const suivante = demanderFichierServeur({ mode: 'ouvrir', ext: '.zarvelsim' })
  expect(await quittee).toBeNull()
  await page.getByText('Atelier.zarvelsim').dblClick()
  expect((await suivante)?.chemin).toBe('serveur:perso/Atelier.zarvelsim')
})

test('the assistant is widened with the pointer, and its width kept when that ends', async () => {
  // A store that never gives a value, and a loader that never ends: the zone is tested without the
  // assistant itself.
  const rien = { subscribe: () => () => {}, set() {}, update() {} }
  const charger = () => new Promise<never>(() => {})
  const assistant = { alertesNonLues: rien, ouvrirPanneauIA: rien, demarrerVeille() {}, charger }
  const vue = monter(ZoneIA, { assistant, largeur: 430, fermer() {} })
  const poignee = vue.getByRole('separator').element()
  // An event made by a script belongs to no active pointer, and the browser would throw when asked
  // to capture it.
  vi.spyOn(poignee, 'setPointerCapture').mockImplementation(() => {})
  const pointeur = (type: string, clientX: number) =>
    poignee.dispatchEvent(new PointerEvent(type, { clientX, bubbles: true }))
  pointeur('pointerdown', 800)
  pointeur('pointermove', 700)
  expect(lireStockage('zarvel-ia-largeur')).toBeNull()
  // 100 px to the left make 430 + 100 = 530. A cancelled gesture keeps its width like a finished
  // one, and the move to 600 that follows no longer counts.
  pointeur('pointercancel', 700)
  pointeur('pointermove', 600)
  expect(lireStockage('zarvel-ia-largeur')).toBe('530')
})
