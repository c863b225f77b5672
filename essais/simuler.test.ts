/*
 * Checks the simulation tool in two ways: as a command in a process of its own, for its exit
 * status and output, and through simuler in the same process for the rest. Most cases change one
 * text of the sample file and look at the figures in the printed report.
 */
import { spawnSync } from 'node:child_process'
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import os from 'node:os'
import path from 'node:path'
import { afterAll, expect, test } from 'vitest'
import { simuler } from '../outils/simuler/commande.ts'

const EXEMPLE = 'outils/simuler/exemple.zarvelsim'
const dossier = mkdtempSync(path.join(os.tmpdir(), 'essai-simuler-'))
afterAll(() => rmSync(dossier, { recursive: true }))

const commande = (...mots: string[]) => spawnSync(process.execPath, ['outils/simuler', ...mots], { encoding: 'utf8' })

/** The sample with one text replaced. */
function variante(nom: string, avant: string, apres: string): string {
  // Only the first occurrence is replaced, and a text that is not found leaves the copy equal to
  // the sample without any error.
  const fichier = path.join(dossier, nom)
  writeFileSync(fichier, readFileSync(EXEMPLE, 'utf8').replace(avant, apres))
  return fichier
}

/** The first figure behind a label of an English report. */
const lire = (rapport: string, libelle: string) =>
  Number(new RegExp(`^ +${libelle} +(-?[\\d,.]+)`, 'm').exec(rapport)?.[1]?.replaceAll(',', ''))

test('the command of the README prints figures that can be checked by hand, all in English', () => {
  const { status, stdout, stderr } = commande(EXEMPLE, '8', 'en')
  expect([status, stderr]).toEqual([0, ''])
  // a tenth of a tank of Ø 1.8 × 2.5 m, at 1050 kg/m³
  expect(lire(stdout, 'Held at the start')).toBeCloseTo(0.1 * Math.PI * 0.9 ** 2 * 2.5 * 1050, 1)
  expect([lire(stdout, 'Raw materials'), lire(stdout, 'Difference')]).toEqual([18000, 0])
  // from 10 to 85 °C at 3.8 kJ/(kg·K); gas of 10 kWh/Nm³ burnt at 88 %
  const chaleur = (lire(stdout, 'E-101') * 3.8 * 75) / 3600
  // With 0 digits the figures may differ by less than 0.5, which leaves room for the rounding in
  // the report.
  expect(lire(stdout, 'Heat exchanged')).toBeCloseTo(chaleur, 0)
  // One Nm³ yields 10 × 0.88 = 8.8 kWh of useful heat, hence the division.
  expect(lire(stdout, 'Natural gas')).toBeCloseTo(chaleur / 8.8, 0)
  expect(stdout).toMatch(/Fruit juice.*Running.*Target reached: 15,00\d kg/s)
  // An accent or an underscore would betray a French text or a bare key left in the English
  // report.
  expect(stdout).not.toMatch(/[éèà_]/)
})

test('the command tells its shell of a failure', () => {
  expect(commande()).toMatchObject({ status: 1, stdout: '', stderr: expect.stringMatching(/^Usage : .* FICHIER/) })
})

test('French by default, with a clock that goes on after a day', async () => {
  // At 600 kg/h instead of 3000 the target is reached only after a day, so the clock must print 24
  // h or more rather than start again at 0.
  const { texte } = await simuler([variante('lent', '"debit_kgh": 3000', '"debit_kgh": 600'), '27,5'])
  expect(texte).toMatch(/^Pasteurisation : 27 h 30 de simulation/)
  expect(texte).toMatch(/Écart +0,0 +kg.*Objectif atteint à +2[4-6] h/s)
})

test.each([
  ['losses that nothing collects', '"effluent_vers": "egout",', '', 'Losses not collected'],
  ['cleanings', '"operateurs": 2', '"nep_active": true, "nep_toutes_h": 0.5', 'Cleanings in place'],
  ['a tank that overflows', '"debit_kgh": 3000', '"debit_kgh": 20000', 'Overflows'],
  ['a generator', '"operateurs": 2', '"generation": "combustible"', 'Burned by the sets'],
  ['pipes that start full', '"variabilite_pct": 0', '"conduites_pleines": true', 'Held at the start'],
])('the balances close with %s', async (nom, avant, apres, poste) => {
  const { texte } = await simuler([variante(nom, avant, apres), '3', 'en'])
  // The item must have a real amount, so that the balance is not checked on a case that never came
  // about.
  expect(lire(texte, poste)).toBeGreaterThan(1)
  expect(texte).not.toMatch(/Difference +(?!0\.0 )\S/)
})

test.each([
  [[EXEMPLE], 'Usage: node outils/simuler FILE HOURS'],
  [[EXEMPLE, 'eight'], 'give a number of hours'],
  [[EXEMPLE, '-1'], 'give a number of hours'],
  [['nowhere.zarvelsim', '8'], 'check its path'],
  [['README.md', '8'], 'not valid JSON'],
  [['package.json', '8'], 'not a simulation'],
  [[variante('orpheline', '"id": "cuve"', '"id": "bac"'), '8'], 'a line leads nowhere'],
])('%j is refused with advice', async (mots, conseil) => {
  // The language is the last word even where the hours are missing, so the first case must not
  // take 'en' for a duration.
  expect(await simuler([...mots, 'en'])).toEqual({ ok: false, texte: expect.stringContaining(conseil) })
})
