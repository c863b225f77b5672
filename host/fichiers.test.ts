import { spawn } from 'node:child_process'
import { chmodSync, readdirSync, readFileSync, statSync, symlinkSync, watch, writeFileSync } from 'node:fs'
import path from 'node:path'
import { expect, test } from 'vitest'
import { dossierTemporaire } from './faux_hote.ts'
import { creerFichier, ecrireAtomique } from './fichiers.ts'

/** Long enough for the kill to come in the middle of the writing. */
const TAILLE = 32 << 20

/** Writes a file over and over, each time full of another letter, and is killed at the given sign of life. */
async function tuerPendantLEcriture(dossier: string, signe: number): Promise<Buffer> {
  const cible = path.join(dossier, 'ligne.zarvelprocess')
  writeFileSync(cible, Buffer.alloc(TAILLE, '.'))
  const programme = `
    import { runnerImport } from 'vite'
    const { module } = await runnerImport('./host/fichiers.ts', { configFile: false, logLevel: 'silent' })
    for (let n = 0; ; n++) await module.ecrireAtomique(process.argv[1], Buffer.alloc(${TAILLE}, 'abcdef'[n % 6]))`
  const ecrivain = spawn(process.execPath, ['--input-type=module', '-e', programme, cible], { stdio: 'ignore' })
  const fin = new Promise((resoudre) => ecrivain.once('exit', resoudre))
  let signes = 0
  const guet = watch(dossier, () => ++signes === signe && ecrivain.kill('SIGKILL'))
  await fin
  guet.close()
  expect(ecrivain.signalCode).toBe('SIGKILL')
  return readFileSync(cible)
}

test('a writer killed at any moment leaves the old or the new file whole', async () => {
  const signes = [1, 2, 3, 4, 5, 6, 8, 11]
  const restes = await Promise.all(signes.map((signe) => tuerPendantLEcriture(dossierTemporaire(), signe)))
  for (const contenu of restes) expect(contenu.equals(Buffer.alloc(TAILLE, contenu.subarray(0, 1)))).toBe(true)
}, 60_000)

test('of several writes the last call decides, and nothing else is left in the folder', async () => {
  const dossier = dossierTemporaire()
  const fichier = path.join(dossier, 'a.json')
  await Promise.all(['x'.repeat(1 << 20), 'court', 'dernier'].map((contenu) => ecrireAtomique(fichier, contenu)))
  expect(readFileSync(fichier, 'utf8')).toBe('dernier')
  await expect(creerFichier(fichier, 'neuf')).rejects.toThrow('EEXIST')
  await expect(ecrireAtomique(dossier, 'x')).rejects.toThrow()
  expect(readdirSync(dossier)).toEqual(['a.json'])
})

test('the file keeps its rights, and a link stays a link', async () => {
  const dossier = dossierTemporaire()
  const [fichier, lien] = [path.join(dossier, 'vrai'), path.join(dossier, 'lien')]
  writeFileSync(fichier, 'ancien')
  chmodSync(fichier, 0o660)
  symlinkSync(fichier, lien)
  await ecrireAtomique(lien, 'nouveau')
  expect(readFileSync(fichier, 'utf8')).toBe('nouveau')
  expect(statSync(fichier).mode & 0o777).toBe(0o660)
})
