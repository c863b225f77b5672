/*
 * Checks the commands that save, replace and open a project, with the bridge's save replaced by a
 * spy and the stores read directly. Saving is judged by three things together: what the bridge was
 * given, whether the project still counts as changed, and the message. Opening is judged by the
 * page that is shown and by the request left for the Workshop or the simulation. The stores are
 * shared by all the tests, so each one starts from the new project that the hook leaves.
 */
import { get } from 'svelte/store'
import { afterEach, expect, test, vi } from 'vitest'
import {
  fichier,
  inscrirePage,
  marquerModifie,
  message,
  modifie,
  module,
  nouveauProjet,
  pont,
  sessionAOuvrir,
  simAOuvrir,
} from '../index.ts'
import {
  ANNULER,
  CONTINUER,
  commandeEnregistrer,
  commandeNouveau,
  ENREGISTRER,
  ouvrirFichierLu,
  pageMontee,
  question,
} from './fichiers_projet.ts'

const ecrire = vi.spyOn(pont, 'enregistrer')
afterEach(() => {
  ecrire.mockReset()
  // Starting a new project calls the importers of the pages, so the handlers of the last test are
  // replaced first.
  inscrirePage('essai', { exporter: () => undefined, importer() {} })
  nouveauProjet()
  module.set('accueil')
  simAOuvrir.set(null)
  sessionAOuvrir.set(null)
  message.set('')
})

test('a saved project has a name and no open change; the next save goes to the same file', async () => {
  ecrire.mockResolvedValue('/tmp/Ligne.zarvelprocess')
  marquerModifie()
  expect(await commandeEnregistrer(false)).toBe(true)
  expect([get(modifie), get(fichier).chemin]).toEqual([false, '/tmp/Ligne.zarvelprocess'])
  await commandeEnregistrer(false)
  await commandeEnregistrer(true)
  // Path and proposed name of each save. Null makes the bridge ask where to write: for a project
  // that has no file yet, and for "save as", which still proposes the present name.
  expect(ecrire.mock.calls.map(([chemin, , nom]) => [chemin, nom])).toEqual([
    [null, 'Projet sans titre.zarvelprocess'],
    ['/tmp/Ligne.zarvelprocess', 'Ligne.zarvelprocess'],
    [null, 'Ligne.zarvelprocess'],
  ])
})

test('what is changed while the file is being written stays unsaved until the next save has ended too', async () => {
  const chemin = '/tmp/a.zarvelprocess'
  // The saves wait here until the test ends them one by one, in the order in which they began.
  const finir: (() => void)[] = []
  ecrire.mockImplementation(() => new Promise((suite) => finir.push(() => suite(chemin))))
  fichier.set({ chemin })
  const enregistrer = () => {
    marquerModifie()
    return commandeEnregistrer(false)
  }
  // The second call marks a change after the first has taken its text and its count of changes.
  // The end of the first must therefore leave the project unsaved; only the second covers
  // everything.
  const sauvegardes = [enregistrer(), enregistrer()]
  const apres: boolean[] = []
  for (const [i, sauvegarde] of sauvegardes.entries()) {
    finir[i]?.()
    await sauvegarde
    apres.push(get(modifie))
  }
  // The last value also needs the file record to stay the same object when the path is unchanged:
  // a save that finds another record does not touch the mark.
  expect(apres).toEqual([true, false])
})

test('a refusal of the server is told and nothing is lost', async () => {
  ecrire.mockRejectedValue(new Error('corps trop gros'))
  marquerModifie()
  expect(await commandeEnregistrer(false)).toBe(false)
  // The server's words are given a capital and a full stop, after a prefix in the user's language.
  expect([get(modifie), get(message)]).toEqual([true, 'Le serveur a refusé : Corps trop gros.'])
})

test('a project that cannot be written whole does not replace its file', async () => {
  vi.spyOn(console, 'warn').mockImplementationOnce(() => {})
  ecrire.mockResolvedValue('/tmp/b.zarvelprocess')
  fichier.set({ chemin: '/tmp/a.zarvelprocess' })
  marquerModifie()
  inscrirePage('essai', {
    exporter() {
      throw new Error('panne')
    },
    importer() {},
  })
  expect(await commandeEnregistrer(false)).toBe(false)
  // No path although the project has one: the file on the disk may still hold the page that
  // failed, so another place is asked for. Even when that is written, the command answers false
  // and the change stays open.
  expect(ecrire.mock.calls[0]?.[0]).toBeNull()
  expect([get(modifie), get(message)]).toEqual([true, expect.stringContaining('en partie')])
})

test.each([
  ['Cancel', ANNULER, true],
  ["Don't save", CONTINUER, false],
  ['Save, then cancel the file dialog', ENREGISTRER, true],
] as const)('New on a changed project: %s', async (_reponse, reponse, reste) => {
  // Null is what a cancelled file dialog gives; only the third case gets as far as saving.
  ecrire.mockResolvedValue(null)
  module.set('bilans')
  marquerModifie()
  const fini = commandeNouveau()
  // The question is already there: the command reaches it without waiting for anything. Without an
  // answer `fini` would never settle.
  get(question)?.repondre(reponse)
  await fini
  expect([get(modifie), get(module)]).toEqual(reste ? [true, 'bilans'] : [false, 'accueil'])
})

test('no page is there to write its old values into the project that opens', async () => {
  const montee: boolean[] = []
  // Notes at each import whether a page is mounted: once for New, once for the file that opens.
  // Nothing is unsaved here, so neither stops at a question.
  inscrirePage('essai', { exporter: () => undefined, importer: () => montee.push(get(pageMontee)) })
  await commandeNouveau()
  await ouvrirFichierLu({ chemin: 'a', contenu: projet })
  expect([montee, get(pageMontee)]).toEqual([[false, false], true])
})

const simulation = (secteur?: unknown) =>
  JSON.stringify({ format: 'ZarvelProcess-simulation', noeuds: [], lignes: [], secteur })
const projet = '{"format":"ZarvelProcess","version":2,"module":"bilans"}'

// Only the ending .zarvelpro decides by name, in capitals too; the other files are judged by
// content, hence a project in a .txt. An unknown or missing sector falls back to
// "agroalimentaire", and a hole in the session is skipped before the sector is sought.
test.each([
  ['a project under any name', 'a.txt', projet, 'bilans', 'Projet ouvert'],
  ['a simulation', 'a.zarvelsim', simulation('minier'), 'simulation:minier', ''],
  ['a simulation of no known sector', 'a.zarvelsim', simulation('lune'), 'simulation:agroalimentaire', ''],
  ['a session', 'a.ZARVELPRO', '{"procede":[{"type":"mn_broyage_boulets"}]}', 'atelier:minier', ''],
  ['a session with a hole', 'a.zarvelpro', '{"procede":[null,{"type":"mn_broyage_boulets"}]}', 'atelier:minier', ''],
  ['a session that is no JSON', 'a.zarvelpro', 'x', 'atelier:agroalimentaire', ''],
  ['anything else', 'a.png', '\u0089PNG', 'accueil', "Fichier illisible : ce n'est pas un projet ZarvelProcess."],
])('%s opens where it belongs', async (_quoi, chemin, contenu, page, annonce) => {
  await ouvrirFichierLu({ chemin, contenu })
  expect([get(module), get(message)]).toEqual([page, annonce])
  // At most one of the two requests may be set, and it must carry the path of the file; a project
  // or an unreadable file leaves none.
  const demandes = [get(simAOuvrir), get(sessionAOuvrir)].filter((demande) => demande !== null)
  expect(demandes.map((demande) => demande.chemin)).toEqual(/simulation|atelier/.test(page) ? [chemin] : [])
})
