/*
 * Checks the names derived from paths and chart titles, and the signature text built from the
 * chart preferences.
 */
import { expect, test } from 'vitest'
import { nettoyerNomFichier, nomDeChemin } from './noms_fichiers.ts'
import { prefs, signatureTexte } from './preferences_graphiques.ts'

test.each([
  [null, ''],
  ['C:\\Projets\\Plan.ZARVELPROCESS', 'Plan'],
  ['serveur:perso/Ligne 2.zarvelprocess', 'Ligne 2'],
  ['/tmp/a.zarvelsim', 'a.zarvelsim'],
])('%s is called "%s"', (chemin, nom) => {
  expect(nomDeChemin(chemin)).toBe(nom)
})

// Accents are dropped, a name with nothing usable gets a default, and 90 characters are cut to 80.
test.each([
  ['Débit (kg/h)', 'Debit_kg_h'],
  ['…', 'graphique'],
  ['a'.repeat(90), 'a'.repeat(80)],
])('"%s" becomes a file name', (nom, propre) => {
  expect(nettoyerNomFichier(nom)).toBe(propre)
})

test.each([
  [{ mention: ' M ' }, 'ZarvelProcess / M'],
  [{ mention: 'M', separateur: 'espace' }, 'ZarvelProcess M'],
  [{ mention: 'M', separateur: 'libre', separateurLibre: '->' }, 'ZarvelProcess->M'],
  [{ titulaire: 'Usine' }, 'Usine'],
  [{ signature: false, mention: 'M' }, ''],
] as const)('signature %j', (choix, texte) => {
  let defauts = {} as Parameters<typeof signatureTexte>[0]
  // The store hands over its current value at once, and the trailing call ends the subscription,
  // so each case changes only its own fields.
  prefs.subscribe((p) => {
    defauts = p
  })()
  expect(signatureTexte({ ...defauts, ...choix })).toBe(texte)
})
