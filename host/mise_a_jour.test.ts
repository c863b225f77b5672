import { existsSync, readdirSync } from 'node:fs'
import path from 'node:path'
import { expect, onTestFinished, test, vi } from 'vitest'
import { FABRICANT, type ProgressionMaj } from '#commun/index.ts'
import { creerMiseAJour } from './chromium/installation.ts'
import { argumentsInstalleur, INSTALLEUR, servirFlux, sha512 } from './faux_flux.ts'
import { fauxHote } from './faux_hote.ts'
import { brancher, FLUX_PERMIS } from './mise_a_jour.ts'

test.each([
  [`https://${FABRICANT.telechargement}/maj/process/`, true],
  ['http://127.0.0.1:8080/maj', true],
  ['http://localhost:8080/maj', false],
  ['http://127.0.0.1:8080@ailleurs.example/', false],
  [`https://${FABRICANT.telechargement}.ailleurs.example/`, false],
  [`https://${FABRICANT.telechargement.replace('.', 'x')}/`, false],
  [`https://${FABRICANT.telechargement}/maj?x`, false],
  [`http://${FABRICANT.telechargement}/maj/`, false],
])('feed %s: %s', (adresse, permis) => {
  expect(FLUX_PERMIS.test(adresse)).toBe(permis)
})

/** The host's updater without a window. */
async function miseAJour(description?: object) {
  const demandes = await servirFlux(description)
  const evenements: unknown[][] = []
  let terminer = () => {}
  const fin = new Promise<void>((resoudre) => {
    terminer = resoudre
  })
  const hote = fauxHote({
    miseAJourAuto: (flux, { information }) =>
      creerMiseAJour({ flux, dossier: path.join(hote.dossier, 'maj'), information, terminer, fin }),
  })
  const fenetre = {
    emettre: (...evenement: unknown[]) => void evenements.push(evenement),
    demanderFermeture: () => void evenements.push(['fermeture']),
  }
  const { aLaFermeture } = brancher(hote.canaux, { ...hote.contexte, fenetre: () => fenetre, flux: undefined })
  return { ...hote, demandes, evenements, aLaFermeture, terminer }
}

test('one download for all who ask; the installer runs when the page lets the window close', async () => {
  const { appeler, demandes, evenements, aLaFermeture, dossier, lignes } = await miseAJour()
  expect(await appeler('maj:redemarrer')).toBe(false)
  const reponses = await Promise.all([appeler('maj:telecharger'), appeler('maj:telecharger')])
  expect(reponses).toEqual([1, 2].map(() => ({ ok: true, version: '90.0.1' })))
  expect(demandes).toEqual(['/flux/derniere-version.json', '/flux/maj.sh'])
  const { length: total } = INSTALLEUR
  expect(evenements.at(-1)).toEqual(['maj:progression', { pct: 100, recu: total, total } satisfies ProgressionMaj])

  expect(aLaFermeture()).toBe(false) // nobody asked for a restart
  expect(await appeler('maj:redemarrer')).toBe(true)
  expect(evenements.at(-1)).toEqual(['fermeture'])
  expect(aLaFermeture()).toBe(true)
  await argumentsInstalleur(`${dossier}/maj`).toBe('--silencieux --relancer')
  expect(lignes).toEqual([
    'mise à jour : téléchargement de la version 90.0.1',
    'mise à jour : version 90.0.1 prête',
    'mise à jour : installation de la version 90.0.1 et redémarrage',
  ])
})

test('without a restart the update is installed when the application ends', async () => {
  const { appeler, terminer, dossier } = await miseAJour()
  await appeler('maj:telecharger')
  terminer()
  await argumentsInstalleur(`${dossier}/maj`).toBe('--silencieux')
})

test.each([
  ['another content than the feed says', { sha512: sha512('autre') }, 'erreur'],
  ['more bytes than the feed says', { taille: 10 }, 'erreur'],
  ['a file outside the feed', { fichier: '../maj.sh' }, 'erreur'],
  ['nothing newer', { version: '1.0.0' }, 'aucune'],
])('never installed: %s', async (_cas, description, raison) => {
  const { appeler, terminer, dossier } = await miseAJour(description)
  expect(await appeler('maj:telecharger')).toEqual({ ok: false, raison })
  const maj = path.join(dossier, 'maj')
  expect(existsSync(maj) ? readdirSync(maj) : []).toEqual([])
  terminer()
})

test('a refused feed is logged, and updates stay off', async () => {
  vi.stubEnv('ZARVEL_MAJ_FLUX', 'http://ailleurs.example/maj')
  onTestFinished(() => void vi.unstubAllEnvs())
  const { appeler, canaux, contexte, lignes } = fauxHote()
  brancher(canaux, { ...contexte, fenetre: () => undefined, flux: undefined })
  expect(lignes).toEqual(['mise à jour : flux refusé (http://ailleurs.example/maj)'])
  expect(await appeler('maj:possible')).toBe(false)
  expect(await appeler('maj:telecharger')).toEqual({ ok: false, raison: 'inactif' })
})
