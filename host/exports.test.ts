/*
 * Sends requests to the export channels of a fake host and checks what lands on the disk and in
 * the log. The helper gives the save dialog one fixed answer and records what the system is asked
 * to open. Its `exporterDans` starts from a valid request, of which each case overrides only a
 * part.
 */
import { readdirSync, readFileSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { expect, test } from 'vitest'
import { brancherExports } from './exports.ts'
import { fauxHote } from './faux_hote.ts'

function exports(destination: string | null = null) {
  const ouverts: string[] = []
  const hote = fauxHote({
    choisirDestination: async () => destination,
    erreur: async () => {},
    ouvrir: async (cible) => {
      ouverts.push(cible)
      return ''
    },
    montrerDansDossier: async () => true,
  })
  brancherExports(hote.canaux, hote.contexte)
  const exporterDans = (demande: object) =>
    hote.appeler('process:exporterDans', { type: 'xlsx', donnees: 'x', dossier: 'Bureau', ...demande })
  return { ...hote, ouverts, exporterDans }
}

// The part after the last dot counts as an extension, so `Débit 2.5` becomes `Débit 2` plus the
// requested type. The sub-folder `. / .. \ ..x` first loses its separators, then its leading dots
// and blanks, which leaves `x`.
test.each([
  ['a plain name', { nom: 'rapport.xlsx' }, 'bureau/rapport.xlsx'],
  ['a name without extension', { nom: 'Débit 2.5' }, 'bureau/Débit 2.xlsx'],
  [
    'a colon, which Windows would take for a hidden stream',
    { nom: 'Ligne 2 : brassage.xlsx' },
    'bureau/Ligne 2  brassage.xlsx',
  ],
  ['nothing left of the name', { nom: '???' }, 'bureau/export.xlsx'],
  ['no name', {}, 'bureau/export.xlsx'],
  ['a path as name', { nom: '../../x.xlsx' }, 'bureau/x.xlsx'],
  ['a sub-folder', { nom: 'a', sousDossier: ' Ligne: 3 ' }, 'bureau/Ligne 3/a.xlsx'],
  ['steps upwards', { nom: 'a', sousDossier: '../..' }, 'bureau/a.xlsx'],
  ['steps upwards behind a blank', { nom: 'a', sousDossier: ' ..' }, 'bureau/a.xlsx'],
  ['steps upwards between blanks and separators', { nom: 'a', sousDossier: '. / .. \\ ..x' }, 'bureau/x/a.xlsx'],
  ['a long sub-folder', { nom: 'a', sousDossier: 'é'.repeat(90) }, `bureau/${'é'.repeat(80)}/a.xlsx`],
])('export into a folder: %s', async (_cas, demande, attendu) => {
  const { dossier, exporterDans } = exports()
  expect(await exporterDans(demande)).toBe(path.join(dossier, attendu))
  expect(readFileSync(path.join(dossier, attendu), 'utf8')).toBe('x')
})

test('a direct export never replaces a file, and only its files can be opened', async () => {
  const { dossier, exporterDans, appeler, ouverts, lignes } = exports()
  // The calls must run one after the other: the second has to find the first file in order to move
  // on to `r (2).xlsx`.
  const chemins = [
    await exporterDans({ nom: 'r.xlsx' }),
    await exporterDans({ nom: 'r.xlsx', donnees: new Uint8Array(2) }),
  ]
  expect(chemins).toEqual(['r.xlsx', 'r (2).xlsx'].map((nom) => path.join(dossier, 'bureau', nom)))
  expect(lignes).toEqual(chemins.map((chemin) => `export direct xlsx : ${chemin}`))
  expect(readdirSync(path.join(dossier, 'bureau'))).toHaveLength(2)

  // A real file that no export has made: it may be shown in its folder but not opened.
  const autre = path.join(dossier, 'autre.xlsx')
  writeFileSync(autre, '')
  expect(await appeler('process:ouvrirFichier', chemins[0])).toBe(true)
  expect(await appeler('process:ouvrirFichier', autre)).toBe(false)
  expect(ouverts).toEqual([chemins[0]])
  for (const [chemin, montre] of [
    [autre, true],
    ['relatif.xlsx', false],
    ['/a\0b', false],
    [7, false],
  ])
    expect(await appeler('process:montrerFichier', chemin)).toBe(montre)
})

// `constructor` is inherited by every plain object, so a careless look-up among the types would
// accept it; `{ length: 1 }` merely resembles an array.
test.each([
  { type: 'txt' },
  { dossier: 'racine' },
  { dossier: 7 },
  { donnees: { length: 1 } },
  { type: 'constructor' },
])('refused without a trace: %o', async (demande) => {
  // The save dialog would answer with a path here, so a null cannot come from a cancelled dialog.
  const { exporterDans, appeler, lignes } = exports('/jamais-ecrit')
  expect(await exporterDans(demande)).toBeNull()
  // A dialog export ignores `dossier` and accepts `txt`, so those cases apply to the direct export
  // only.
  if (!('dossier' in demande) && demande.type !== 'txt')
    expect(await appeler('process:exporter', { type: 'png', donnees: 'x', ...demande })).toBeNull()
  expect(lignes).toEqual([])
})
