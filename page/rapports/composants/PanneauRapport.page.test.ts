/*
 * Takes the report panel from preparing an archive to saving it, in a browser. Each test mounts it
 * over a line computed from a quantity held in a store, and changing that quantity is what makes a
 * prepared archive stale. The spied export hands back the archive, which can then be unzipped and
 * measured.
 */
import 'echarts' // a megabyte: loaded here, it does not count against the time of the first test
import { unzipSync } from 'fflate'
import type { ComponentProps } from 'svelte'
import { fromStore, get, writable } from 'svelte/store'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { bloc, registre } from '#page/lignes/essais.ts'
import { dimensionnerLigne, parametresDimensionnement } from '#page/lignes/index.ts'
import { monter } from '#page/monter.ts'
import { langue, message, pont } from '#page/socle/index.ts'
import { dimensionsPng } from '../classeur/images.ts'
import { optionsPanneauRapport, optionsRapportDefaut } from '../documents/options.ts'
import PanneauRapport from './PanneauRapport.svelte'

const exporter = vi.spyOn(pont, 'exporter')

beforeEach(() => {
  langue.set('fr')
  // the pictures alone
  optionsPanneauRapport.set({ ...optionsRapportDefaut(), documents: [], svg: false, auteur: '' })
  // A whole Windows path is answered, while the message is expected to show its last part,
  // "ligne.zip", alone.
  exporter.mockReset().mockResolvedValue('C:\\Rapports\\ligne.zip')
})

const bouton = (nom: string | RegExp) => page.getByRole('button', { name: nom })
const statut = page.getByRole('status')

/** Over a line that the test can change. */
function ouvrir() {
  const quantite = writable(1000)
  // Gives the store a reactive `current`, which both the key and the pieces read.
  const lue = fromStore(quantite)
  const pieces: ComponentProps<typeof PanneauRapport>['pieces'] = (demande, { piecesRapportDimensionnement }) => {
    const parametres = { ...parametresDimensionnement(), quantite: lue.current }
    const ligne = dimensionnerLigne([bloc('a')], undefined, registre({ a: {} }), parametres)
    return piecesRapportDimensionnement(ligne, demande)
  }
  monter(PanneauRapport, {
    // A getter, so that the panel sees each new quantity; a plain value would stay at 1000 from
    // mounting on.
    get cle() {
      return lue.current
    },
    pieces,
  })
  return quantite
}

test('the pictures are drawn at the resolution that was chosen, and saved', async () => {
  ouvrir()
  await bouton("Préparer l'archive").click()
  await expect.element(statut).toHaveTextContent('Archive prête.')
  await bouton(/^Enregistrer l'archive \(\d+ ko\)/).click()
  await expect.poll(() => get(message)).toBe('Archive enregistrée : ligne.zip')
  const [, octets, nom] = exporter.mock.lastCall ?? []
  expect(nom).toMatch(/^rapport-mon-procede-\d{8}\.zip$/)
  // 780 × 300 / 96 is 2437.5, which is rounded up to 2438; 144 gives exactly 450.
  const schema = unzipSync(octets as Uint8Array)['graphiques/schema-procede.png'] as Uint8Array
  // 780 × 144 units at 300 dpi
  expect(dimensionsPng(schema)).toEqual({ l: 2438, h: 450 })
})

test('an archive is out of date once the line changes, not when only the options do', async () => {
  const quantite = ouvrir()
  await bouton("Préparer l'archive").click()
  await expect.element(bouton(/^Enregistrer l'archive/)).toBeVisible()
  // The options are not part of the key, so the prepared archive stays valid.
  await page.getByRole('checkbox', { name: /^Graphiques vectoriels/ }).click()
  await expect.element(statut).toHaveTextContent('Archive prête.')
  quantite.set(2000)
  await expect.element(statut).toHaveTextContent('La ligne a changé depuis')
  await expect.element(bouton(/^Enregistrer l'archive/)).not.toBeInTheDocument()
})

test('with nothing ticked there is nothing to make, and a refusal is shown', async () => {
  // The quantity is 0 before the click, and `pieces` reads it only when called, so the sizing
  // fails and the panel shows why.
  ouvrir().set(0)
  await bouton("Préparer l'archive").click()
  await expect.element(statut).toHaveTextContent("Le dimensionnement n'a pas abouti")
  // Pictures were the only thing ticked by `beforeEach`, so this click leaves nothing to make.
  await page.getByRole('checkbox', { name: /^Graphiques en images/ }).click()
  await expect.element(statut).toHaveTextContent('Choisissez au moins un document')
  await expect.element(bouton("Préparer l'archive")).toBeDisabled()
})
