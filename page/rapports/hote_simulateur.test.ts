/*
 * Runs the host against a replaced bridge and looks at what reaches the disk and which notices the
 * user gets. The cases cover the remembered path of a schematic, file names inside an archive, the
 * product library and a failed write.
 */
import { strFromU8, unzipSync } from 'fflate'
import { get } from 'svelte/store'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { message, pont } from '#page/socle/index.ts'
import type { GenreEnvoi } from '#sim/schema/index.ts'
import { hoteSimulateur } from './hote_simulateur.ts'

const toast = vi.fn()
const surChemin = vi.fn()
const enregistrerSim = vi.fn<NonNullable<typeof pont.enregistrerSim>>()

beforeEach(() => {
  vi.resetAllMocks()
  pont.enregistrerSim = enregistrerSim
})
afterEach(() => {
  vi.restoreAllMocks()
  // The host checks whether this method exists, so it is removed rather than left as an empty
  // mock.
  delete pont.enregistrerSim
})

const creer = () => {
  const hote = hoteSimulateur((texte) => texte, surChemin)
  const recevoir = (genre: GenreEnvoi, nom: string, donnees: string) => hote.recevoir(genre, nom, donnees, { toast })
  return { hote, recevoir }
}

it('saves without a question from the second time on; a cancelled "save as" keeps the old path', async () => {
  const { hote, recevoir } = creer()
  enregistrerSim.mockResolvedValueOnce('/a.zarvelsim')
  await recevoir('zarvelsim', 'a.zarvelsim', '{}')
  hote.enregistrerSous()
  // From here on each dialog or write returns null. The second save asks and is cancelled, the
  // third is given the old path again, and only the first one brings a toast.
  enregistrerSim.mockResolvedValue(null)
  await recevoir('zarvelsim', 'a.zarvelsim', '{}')
  await recevoir('zarvelsim', 'a.zarvelsim', '{}')
  expect(enregistrerSim.mock.calls.map(([chemin]) => chemin)).toEqual([null, null, '/a.zarvelsim'])
  expect(surChemin.mock.calls).toEqual([['/a.zarvelsim']])
  expect(toast).toHaveBeenCalledTimes(1)
})

it('keeps every file of an archive, inside the archive', async () => {
  const exporter = vi.spyOn(pont, 'exporter').mockResolvedValue('/x.zip')
  // The contents are the indexes 0 to 2, which shows that the second cycle.svg did not replace the
  // first.
  const entrees = ['../plan.svg', 'cycle.svg', 'cycle.svg'].map((nom, i) => ({ nom, type: 'svg', contenu: `${i}` }))
  await creer().recevoir('zip', 'x.zip', JSON.stringify(entrees))
  const fichiers = unzipSync(exporter.mock.calls[0]?.[1] as Uint8Array)
  expect(Object.entries(fichiers).map(([nom, octets]) => [nom, strFromU8(octets)])).toEqual([
    ['_plan.svg', '0'],
    ['cycle.svg', '1'],
    ['cycle-2.svg', '2'],
  ])
})

it('adds a product to the library and takes one out', async () => {
  vi.spyOn(pont, 'produitsPerso').mockResolvedValue({ miel: { nom: 'Miel' } })
  // The first write succeeds and the second is refused, hence one 'ok' and one 'avert'.
  const ecrire = vi.spyOn(pont, 'ecrireProduitsPerso').mockResolvedValueOnce(true).mockResolvedValueOnce(false)
  const { recevoir } = creer()
  await recevoir('produit_perso', 'sirop', '{"nom":"Sirop"}')
  await recevoir('produit_perso_suppr', 'miel', '')
  // The mocked library holds only the honey at each reading, so taking it out leaves an empty
  // record, without the syrup added before.
  expect(ecrire.mock.calls).toEqual([[{ miel: { nom: 'Miel' }, sirop: { nom: 'Sirop', perso: true } }], [{}]])
  expect(toast.mock.calls.map(([, genre]) => genre)).toEqual(['ok', 'avert'])
})

it('says why a file was not written', async () => {
  vi.spyOn(pont, 'exporter').mockRejectedValue(new Error('disque plein'))
  await creer().recevoir('svg', 'x.svg', '<svg/>')
  // Accepts either language, as the prefix is translated; the reason is the text of the error.
  expect(get(message)).toMatch(/^(Fichier non écrit :|File not written:) disque plein$/)
})
