import { writeFileSync } from 'node:fs'
import path from 'node:path'
import { expect, onTestFinished, test, vi } from 'vitest'
import { FABRICANT, VERSION } from '#commun/index.ts'
import { fauxHote } from './faux_hote.ts'
import { brancher, plusRecente } from './nouvelle_version.ts'

test.each([
  ['2.0.801', '2.0.702', true],
  ['2.1.0', '2.0.702', true],
  ['2.0.8', '2.0.702', false], // shown as 2.0.8, but build numbers count
  ['2.0.702', '2.0.702', false],
  ['1.9.999', '2.0.0', false],
  ['2.0', '2.0.702', false],
  ['2.x.9', '2.0.702', false],
])('%s is newer than %s: %s', (candidate, reference, attendu) => {
  expect(plusRecente(candidate, reference)).toBe(attendu)
})

const HEURE = 3_600_000
const SITE = `https://${FABRICANT.site}`

/** The maker's list as a file; the clock stands still until the test moves it. */
function avis() {
  const ouvertes: string[] = []
  const hote = fauxHote({ ouvrir: async (page) => String(ouvertes.push(page)) })
  const liste = path.join(hote.dossier, 'versions.json')
  vi.stubEnv('ZARVEL_MAJ_SOURCE', liste)
  vi.useFakeTimers({ toFake: ['Date'], now: Date.UTC(2030, 0, 1) })
  onTestFinished(() => {
    vi.unstubAllEnvs()
    vi.useRealTimers()
  })
  brancher(hote.canaux, { produit: 'process', dossier: hote.dossier, ...hote.contexte })
  return {
    ...hote,
    ouvertes,
    publier: (version: string, fiche = {}) =>
      writeFileSync(liste, JSON.stringify({ produits: { process: { version, page: `${SITE}/process`, ...fiche } } })),
    avancer: (heures: number) => vi.setSystemTime(Date.now() + heures * HEURE),
    version: async () => ((await hote.appeler('maj:etat')) as { version: string } | null)?.version,
  }
}

test('the list is read again after 8 hours, and the last answer stays when it cannot be', async () => {
  const { publier, avancer, version, appeler, lignes } = avis()
  publier('90.0.1', { notes: { fr: 'x'.repeat(500) } })
  expect(await appeler('maj:etat')).toEqual({
    version: '90.0.1',
    actuelle: VERSION,
    notes: { fr: 'x'.repeat(300), en: '' },
  })
  publier('90.0.2')
  avancer(7)
  expect(await version()).toBe('90.0.1')
  avancer(1)
  expect(await version()).toBe('90.0.2')
  publier('90.0.3')
  avancer(-1) // a clock that was set back
  expect(await version()).toBe('90.0.3')
  writeFileSync(process.env.ZARVEL_MAJ_SOURCE ?? '', 'pas du JSON')
  avancer(9)
  expect(await version()).toBe('90.0.3')
  expect(lignes.at(-2)).toMatch('nouvelle version : site injoignable (')
})

test('"later" is quiet for three days, the opened page for one; a still newer version is told at once', async () => {
  const { publier, avancer, version, appeler, ouvertes } = avis()
  publier('90.0.1', { page_en: 'https://ailleurs.example/en' })
  expect(await appeler('maj:ouvrir', 'fr')).toBe(false) // nothing has been announced
  expect(await version()).toBe('90.0.1')
  await appeler('maj:plusTard')
  avancer(71)
  expect(await version()).toBeUndefined()
  avancer(1)
  expect(await version()).toBe('90.0.1')
  expect(await appeler('maj:ouvrir', 'en')).toBe(true)
  expect(ouvertes).toEqual([`${SITE}/process`])
  avancer(23)
  expect(await version()).toBeUndefined()
  publier('90.0.2')
  avancer(8)
  expect(await version()).toBe('90.0.2')
})

test.each([
  ['an older version', '1.0.0', {}],
  ['a malformed version', '90.0.1-beta', {}],
  ['a page elsewhere', '90.0.1', { page: 'https://ailleurs.example/' }],
  ['a page whose host only begins like ours', '90.0.1', { page: `${SITE}.ailleurs.example/` }],
  ['a page without encryption', '90.0.1', { page: `http://${FABRICANT.site}/process` }],
])('no notice for %s', async (_cas, numero, fiche) => {
  const { publier, version } = avis()
  publier(numero, fiche)
  expect(await version()).toBeUndefined()
})
