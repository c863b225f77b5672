import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { expect, test } from 'vitest'
import { valeurRegistre } from './chromium/systeme.ts'
import { fauxHote } from './faux_hote.ts'
import { langueDepart } from './langue.ts'
import { ouvrirPreferences } from './preferences.ts'

interface Cas {
  registre?: string
  preferences?: object
  ancienne?: string
  locale?: string
  langue: 'fr' | 'en'
  /** What the preferences hold afterwards; nothing when the rule leaves no file. */
  ensuite?: object
}

test.each<[string, Cas]>([
  ['an English system, nothing else', { langue: 'en' }],
  ['a French system, nothing else', { locale: 'fr-CA', langue: 'fr' }],
  ['a French installation', { registre: '0x40c', langue: 'fr', ensuite: { langue: 'fr', lcidVu: 1036 } }],
  ['a German installation', { registre: '0x807', langue: 'en', ensuite: { langue: 'en', lcidVu: 2055 } }],
  [
    'an id in decimal digits',
    { registre: '1033', locale: 'fr', langue: 'en', ensuite: { langue: 'en', lcidVu: 1033 } },
  ],
  [
    'an installation that was seen before: the choice of the user stays',
    {
      registre: '0x40c',
      preferences: { langue: 'en', lcidVu: 1036 },
      langue: 'en',
      ensuite: { langue: 'en', lcidVu: 1036 },
    },
  ],
  [
    'a new installation in another language; other preferences are kept',
    {
      registre: '0x40c',
      preferences: { langue: 'en', lcidVu: 1033, autre: [1] },
      langue: 'fr',
      ensuite: { langue: 'fr', lcidVu: 1036, autre: [1] },
    },
  ],
  ['an unreadable id', { registre: 'abc', preferences: { langue: 'fr' }, langue: 'fr', ensuite: { langue: 'fr' } }],
  ['the previous edition', { ancienne: 'x = 1\r\n  LANG = FR \r\n', langue: 'fr', ensuite: { langue: 'fr' } }],
  ['a previous edition in another language', { ancienne: 'lang = de', langue: 'en' }],
])('start language: %s', async (_cas, { registre, preferences, ancienne, locale, langue, ensuite }) => {
  const { dossier, contexte } = fauxHote()
  const fichier = path.join(dossier, 'preferences.json')
  if (preferences) writeFileSync(fichier, JSON.stringify(preferences))
  if (ancienne) {
    const config = path.join(dossier, 'donnees/R/config/R/ZarvelProcedesFR')
    mkdirSync(config, { recursive: true })
    writeFileSync(path.join(config, 'preferences.txt'), ancienne)
  }
  const plateforme = {
    ...contexte.plateforme,
    locale: () => locale ?? 'en-GB',
    lireRegistre: async () => registre ?? null,
  }
  expect(await langueDepart(plateforme, ouvrirPreferences(dossier), contexte.journal)).toBe(langue)
  await expect
    .poll(() => (existsSync(fichier) ? JSON.parse(readFileSync(fichier, 'utf8')) : undefined))
    .toEqual(ensuite)
})

test('the output of the registry tool', () => {
  const sortie =
    '\r\nHKEY_CURRENT_USER\\Software\\ZarvelProcess2\r\n    LangueInstallation    REG_DWORD    0x40c\r\n\r\n'
  expect(valeurRegistre(sortie, 'LangueInstallation')).toBe('0x40c')
  expect(valeurRegistre('ERROR: The system was unable to find the key.', 'LangueInstallation')).toBeNull()
})
