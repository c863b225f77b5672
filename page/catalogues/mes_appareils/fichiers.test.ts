import { expect, test } from 'vitest'
import anciennes from '../rds/echantillons/appareils.rds?url&inline'
import { base64VersOctets } from '../rds/index.ts'
import type { FichesPerso } from './fiches.ts'
import {
  enveloppeCatalogue,
  fichierExportCatalogue,
  importerCatalogue,
  lireCatalogue,
  lireFichesStockees,
  lireFichierCatalogue,
  resumeImport,
} from './fichiers.ts'

const VIDE: FichesPerso = new Map()
const brute = (champs: object = {}) => ({
  nom: 'Laveuse du port',
  type: 'Tambour rotatif',
  operations: ['lavage'],
  silhouette: 'tambour',
  capacite: [200, 1500],
  perte: [null, 2, null],
  trs: 0.85,
  ...champs,
})
const fichier = (...fiches: object[]) => ({ format: 'ZarvelProcessAppareils', fiches })
const octets = (texte: string) => new TextEncoder().encode(texte)

test('one’s own export comes back as it was, byte-order mark included', () => {
  const { perso } = importerCatalogue(fichier(brute(), brute({ nom: 'Autre', marque: 'Zeta' })), VIDE)
  const { texte, nom, n } = fichierExportCatalogue(perso, new Date(2025, 5, 14, 9, 5, 3))
  expect([nom, n]).toEqual(['mes-appareils-20250614.zarvelapp', 2])
  expect(
    texte.startsWith('{\n "format": "ZarvelProcessAppareils",\n "version": 1,\n "ecrit_le": "2025-06-14 09:05:03",'),
  ).toBe(true)
  const retour = importerCatalogue(lireFichierCatalogue(octets(`\ufeff${texte}`)).obj, perso)
  expect(retour.remplacees).toEqual(['Laveuse du port', 'Autre'])
  expect([...retour.perso]).toEqual([...perso])
})

test('a sheet that the same import has just added is never replaced', () => {
  // ids are made from names and do not follow a change of name
  const renommees = fichier(
    brute({ id: 'perso_pompe_a', nom: 'Pompe B' }),
    brute({ id: 'perso_pompe_b', nom: 'Pompe C' }),
  )
  const bilan = importerCatalogue(renommees, VIDE)
  expect(bilan.ajoutees).toEqual(['Pompe B', 'Pompe C'])
  expect([...bilan.perso.values()].map(({ nom }) => nom)).toEqual(['Pompe B', 'Pompe C'])
})

test('a file of ten thousand sheets does not keep the page waiting', () => {
  const fiches = Array.from({ length: 10_000 }, (_, i) => brute({ nom: `Laveuse ${i}` }))
  expect(importerCatalogue(fichier(...fiches), VIDE).perso.size).toBe(10_000)
})

test('the summary names what was refused, and why', () => {
  const bilan = importerCatalogue(
    fichier(brute(), brute(), brute({ nom: 'Sans perte', perte: [] }), brute({ nom: 'Piégée', id: '__proto__' }), {}),
    VIDE,
  )
  expect(resumeImport(bilan)).toBe(
    "2 fiche(s) ajoutée(s), 0 mise(s) à jour. 2 refusée(s) : Laveuse du port (« Laveuse du port » est déjà le nom d'un appareil : deux fiches de même nom seraient indiscernables dans la liste et dans le rapport.) ; Sans perte (Renseignez au moins le taux de perte matière typique.)",
  )
  expect([...bilan.perso.keys()]).toEqual(['perso_laveuse_du_port', 'perso_piegee'])
})

test.each([
  ['another JSON file', octets('{"format": "ZarvelProcessAppareilsPerso", "appareils": {}}'), undefined],
  ['a picture', new Uint8Array([0x89, 0x50, 0x4e, 0x47]), undefined],
  ['half an R file', new Uint8Array([0x1f, 0x8b, 8, 0, 0, 0, 0, 0, 0, 0]), 'abime'],
])('%s changes nothing', (_nom, contenu, erreur) => {
  const lu = lireFichierCatalogue(contenu)
  expect(lu.erreur).toBe(erreur)
  const bilan = importerCatalogue(lu.obj, VIDE)
  expect(bilan).toMatchObject({ ok: false, perso: VIDE })
  expect(bilan.message).toBe("Ce fichier n'est pas un catalogue d'appareils exporté par Zarvel Process.")
})

test('the sheets of the previous edition are read from its R file', () => {
  const { ancien, obj } = lireFichierCatalogue(base64VersOctets(anciennes.split(',')[1] ?? ''))
  expect(ancien).toBe(true)
  const { fiches, rejets } = lireCatalogue(obj)
  expect(rejets).toEqual(['Ancienne'])
  expect(fiches.get('perso_laveuse')).toMatchObject({
    nom: 'Laveuse du port',
    marque: 'Atelier du port',
    operations: ['lavage', 'triage'],
    perte: [null, 2, null],
    cout: [4000, null],
    motscles: ['manioc', 'occasion', 'Atelier du port', 'Laveuse du port', 'Tambour rotatif'],
    objectifs: ['Lavage', 'Triage / tri'],
    cree_le: '2024-06-14',
  })
})

test('stored sheets are taken from a record by id or from a catalogue file', () => {
  const seules = {
    perso_a: brute(),
    perso_b: brute({ nom: 'Autre', id: 'perso_c' }),
    perso_d: 'abîmé',
    perso_e: brute({ trs: 7 }),
  }
  const lues = lireFichesStockees(seules)
  expect([...lues.fiches.keys()]).toEqual(['perso_a', 'perso_c'])
  expect(lues.rejets).toEqual(['Laveuse du port'])
  expect([...lireFichesStockees(enveloppeCatalogue(lues.fiches.values())).fiches.keys()]).toEqual([
    'perso_a',
    'perso_c',
  ])
  expect(lireFichesStockees(null).fiches.size).toBe(0)
  expect(lireFichesStockees({ format: 'ZarvelProcessAppareils', fiches: 'abîmé' }).fiches.size).toBe(0)
})
