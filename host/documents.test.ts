/*
 * Exercises opening and saving through the channels of a fake host whose dialogs answer from a
 * prepared list. The helper `documents` feeds one queue to the file, destination and confirmation
 * dialogs alike, so a test must list its answers in the order in which the code asks. The files
 * are real ones in temporary folders, which lets the tests compare the disk, the log lines and the
 * number of questions.
 */
import { existsSync, mkdirSync, readFileSync, truncateSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { gzipSync } from 'node:zlib'
import { expect, test } from 'vitest'
import { brancherDocuments, fichierDepart } from './documents.ts'
import { dossierTemporaire, fauxHote } from './faux_hote.ts'

/** Answers the dialogs in turn, and notes what they were asked. */
function documents(...reponses: (string | null)[]) {
  const questions: unknown[][] = []
  const dialogue = async (...question: unknown[]) => {
    questions.push(question)
    // An exhausted list answers null: a cancelled dialog, or a no once `confirmer` turns it into a
    // boolean.
    return reponses.shift() ?? null
  }
  const hote = fauxHote({
    choisirFichier: dialogue,
    choisirDestination: dialogue,
    confirmer: async (...question) => Boolean(await dialogue(...question)),
    // Error boxes take no answer from the queue but count in `questions`, so the expected lengths
    // include them.
    erreur: async (...message) => void questions.push(message),
  })
  brancherDocuments(hote.canaux, hote.contexte)
  const enregistrer = (chemin: string | null, contenu: unknown, nom = 'Ligne A.zarvelprocess') =>
    hote.appeler('process:enregistrer', { chemin, contenu, nom })
  return { ...hote, questions, enregistrer }
}

test('an opened project is written in place, under any letter case; another path is asked for', async () => {
  const fichier = path.join(dossierTemporaire(), 'Brassage.zarvelprocess')
  // The byte order mark must be gone from what the page receives; decoding drops it.
  writeFileSync(fichier, '\ufeff{"a":1}')
  const { appeler, enregistrer, questions, lignes, dossier } = documents(fichier, null)

  expect(await appeler('process:ouvrir')).toEqual({ chemin: fichier, contenu: '{"a":1}' })
  expect(await enregistrer(fichier, 'é')).toBe(fichier)
  expect(readFileSync(fichier, 'utf8')).toBe('é')
  expect(questions).toHaveLength(1)
  expect(lignes).toEqual([`ouverture : ${fichier}`, `enregistré : ${fichier}`])

  // opened earlier, but not in this run: the user decides, and cancels
  expect(await enregistrer('/ailleurs/x.zarvelprocess', 'é')).toBeNull()
  expect(questions[1]).toEqual([
    'Enregistrer le projet',
    [{ nom: 'Projet ZarvelProcess', extensions: ['zarvelprocess'] }],
    path.join(dossier, 'documents/Ligne A.zarvelprocess'),
  ])
  // Having been opened is not enough: a project's path has the wrong extension for a simulation,
  // so a third question is asked, and the empty list cancels it.
  expect(await appeler('process:enregistrerSim', { chemin: fichier, contenu: 'é' })).toBeNull()
  expect(questions).toHaveLength(3)
})

test('the extension is added, and a file that the dialog did not ask about is replaced only after a question', async () => {
  const dossier = dossierTemporaire()
  const [sans, avec] = [path.join(dossier, 'a'), path.join(dossier, 'a.zarvelprocess')]
  // The first save takes one answer; the second takes `a` and a refusal, the third `a` and a yes;
  // the fourth takes a name that already has the extension. That makes 1 + 2 + 2 + 1 = 6
  // questions.
  const { enregistrer, questions } = documents(sans, sans, null, sans, 'oui', `${dossier}/B.ZARVELPROCESS`)
  expect(await enregistrer(null, '1')).toBe(avec)
  expect(await enregistrer(null, '2')).toBeNull()
  expect(readFileSync(avec, 'utf8')).toBe('1')
  expect(await enregistrer(null, '3')).toBe(avec)
  expect(readFileSync(avec, 'utf8')).toBe('3')
  expect(await enregistrer(null, '4')).toBe(`${dossier}/B.ZARVELPROCESS`)
  expect(questions).toHaveLength(6)
})

test('a refused write says so and leaves the old file', async () => {
  const dossier = path.join(dossierTemporaire(), 'x.zarvelprocess')
  mkdirSync(dossier) // nothing can be written over a folder
  const { enregistrer, questions, lignes } = documents(dossier)
  expect(await enregistrer(null, '1')).toBeNull()
  // Question 0 was the save dialog; question 1 is the error box.
  expect(questions[1]?.[0]).toBe('ZarvelProcess 2.0.0')
  expect(questions[1]?.[1]).toMatch(`Enregistrement impossible :\n${dossier}\n\n`)
  expect(lignes[0]).toMatch(`ERREUR enregistrement ${dossier} : `)
  // Content that is not text is refused before any dialog, so the count stays at two.
  expect(await enregistrer(null, 5)).toBeNull()
  expect(questions).toHaveLength(2)
})

test('compressed files and R data come in base64, everything else as text', async () => {
  const dossier = dossierTemporaire()
  // `r` starts with the two bytes that mark plain R data; `presque` shares only the first of them,
  // and `court` has no second byte at all.
  const cas = { gzip: gzipSync('a'), r: Buffer.from('X\n\0'), presque: Buffer.from('X y'), court: Buffer.from('X') }
  const { appeler } = documents(...Object.keys(cas).map((nom) => path.join(dossier, nom)))
  for (const [nom, octets] of Object.entries(cas)) writeFileSync(path.join(dossier, nom), octets)
  const lus = [1, 2, 3, 4].map(() => appeler('process:ouvrirPro'))
  expect(await Promise.all(lus)).toMatchObject([
    { contenu: '', b64: cas.gzip.toString('base64') },
    { contenu: '', b64: cas.r.toString('base64') },
    { contenu: 'X y' },
    { contenu: 'X' },
  ])
})

test('a data file of more than 500 MiB is refused before it is read', async () => {
  const fichier = path.join(dossierTemporaire(), 'mesures.csv')
  writeFileSync(fichier, '')
  // One byte over the limit: 500 × 1,048,576 + 1 = 524,288,001, the size expected in the log.
  truncateSync(fichier, 500 * 2 ** 20 + 1) // takes no room on the disk
  const { appeler, questions, lignes } = documents(fichier)
  expect(await appeler('process:ouvrirDonnees')).toBeNull()
  expect(lignes).toEqual([`fichier trop volumineux : ${fichier} (524288001 octets)`])
  expect(questions[1]?.[1]).toBe('Fichier trop volumineux (plus de 500 Mo) :\nmesures.csv')
})

test('the start-up file is the first of ours that exists, seen from the folder of the launch', () => {
  const dossier = dossierTemporaire()
  writeFileSync(path.join(dossier, 'B.ZARVELPROCESS'), '')
  writeFileSync(path.join(dossier, 'c.zarvelsim'), '')
  // The option has none of our extensions and `absent.zarvelpro` does not exist, so the third
  // argument wins; `c.zarvelsim` exists too but comes later.
  const args = ['--option', 'absent.zarvelpro', 'B.ZARVELPROCESS', 'c.zarvelsim']
  expect(fichierDepart(args, dossier)).toBe(path.join(dossier, 'B.ZARVELPROCESS'))
  expect(fichierDepart(args, path.join(dossier, 'ailleurs'))).toBeUndefined()
  expect(existsSync(path.join(dossier, 'ailleurs'))).toBe(false)
})
