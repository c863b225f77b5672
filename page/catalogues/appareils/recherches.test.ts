import { afterEach, expect, test } from 'vitest'
import refDessins from '../controle/reference/dessins.json'
import {
  appareilParId,
  appareilsDeOperation,
  appareilsParId,
  appareilsSecteur,
  chercherAppareils,
  fichesPerso,
  metaCatalogue,
} from '../index.ts'
import type { FichePerso } from '../types.ts'
import { definirFichesPerso } from './recherches.ts'

const perso = (id: string, autres: Partial<FichePerso> = {}): [string, FichePerso] => [
  id,
  {
    id,
    nom: id,
    type: '',
    operations: ['pasteurisation_op'],
    silhouette: 'pompe',
    perte: [1, 4, 9],
    ...autres,
  } as FichePerso,
]
const installer = (...fiches: [string, FichePerso][]) => definirFichesPerso(new Map(fiches))

afterEach(() => installer())

test('the drawings are the given ones, with their base', () => {
  expect(metaCatalogue.silhouettes).toEqual(refDessins.groupes.flatMap(({ dessins }) => dessins.map(({ id }) => id)))
  expect(Object.fromEntries(metaCatalogue.symboles_bases)).toEqual(refDessins.dessin_detaille_vers_base)
})

test('without sheets of the user the registry is the catalogue itself', () => {
  expect(appareilsParId()).toBe(appareilsParId(false))
  expect(appareilParId(null)).toBeNull()
  expect(appareilParId('constructor')).toBeNull()
})

test('a sheet of the user joins the catalogue with its drawing and derived figures, and never replaces one', () => {
  installer(
    perso('perso_pont', { silhouette: 'pont_bascule' }),
    perso('perso_pompe', { perte: [null, null, null] }),
    perso('pasteurisateur_plaques'),
  )
  expect(appareilParId('perso_pont')).toMatchObject({
    symbole: 'pont_bascule',
    silhouette: 'bascule',
    perte_typ: 4,
    rendement: 0.96,
  })
  expect(appareilParId('perso_pompe')).toMatchObject({
    symbole: 'pompe',
    silhouette: 'pompe',
    perte_typ: null,
    rendement: null,
  })
  expect(appareilParId('pasteurisateur_plaques')?.nom).toBe('Pasteurisateur à plaques')
  expect(fichesPerso().has('pasteurisateur_plaques')).toBe(true)
  expect(appareilsParId(false).has('perso_pont')).toBe(false)
})

test('an operation lists the machines whose trade it is first', () => {
  installer(
    perso('perso_a', { operations: ['lavage', 'pasteurisation_op'] }),
    perso('perso_b', { operations: ['pasteurisation_op'] }),
  )
  const ids = appareilsDeOperation('pasteurisation_op').map(({ id }) => id)
  expect(ids.slice(-2)).toEqual(['perso_b', 'perso_a'])
  expect(ids.indexOf('pasteurisateur_plaques')).toBe(0)
  expect(appareilsDeOperation(null)).toEqual([])
  expect(appareilsSecteur('minier').has('perso_a')).toBe(false)
  expect(appareilsSecteur('agroalimentaire').has('perso_a')).toBe(true)
})

test.each([
  ['reception', 'pont_bascule'],
  ['pompage_op', 'pompe_centrifuge'],
  ['mn_broyage_boulets', 'mn_broyeur_boulets'],
  // no machine has this as its trade
  ['mn_recyclage_eau', 'mn_bassin_reprise'],
  ['eu_turbinage', 'eu_pico_turbine'],
])('a station of %s without equipment is sized as %s', (operation, id) => {
  expect(appareilsDeOperation(operation)[0]?.id).toBe(id)
})

test('a search looks for its words as one piece of name and family, without accents', () => {
  const trouver = (mots: string) => chercherAppareils(mots).some(({ id }) => id === 'pasteurisateur_plaques')
  expect(['  PASTEURISATEUR à  '.trim(), 'plaques echangeur', ''].map(trouver)).toEqual([true, true, true])
  expect(trouver('plaques pasteurisateur')).toBe(false)
})
