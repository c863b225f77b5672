import { get } from 'svelte/store'
import { afterEach, expect, test } from 'vitest'
import {
  chargerAppareilsPerso,
  enregistrerAppareilsPerso,
  enregistrerFiche,
  type FichesPerso,
  fichesPerso,
  rejetsPerso,
  supprimerFiche,
  versionPerso,
} from '../index.ts'
import { normaliserFiche } from './fiches.ts'
import { poserFichesPerso } from './stockage.ts'

const fiche = (nom: string, champs: object = {}) =>
  normaliserFiche({
    nom,
    type: 'Pompe',
    operations: ['pompage_op'],
    capacite: [1, 2],
    perte: [null, 0, null],
    ...champs,
  })
const ajouter = (nom: string): FichesPerso => enregistrerFiche(fiche(nom)).perso
const noms = () => [...fichesPerso().values()].map(({ nom }) => nom)

/** A disk that can fail to read and to write; like the bridge it answers nothing then, and refuses to write over it. */
function disque(contenu: Record<string, unknown> = {}) {
  let lisible = true
  return {
    contenu,
    lecture: true,
    ecriture: true,
    async appareilsPerso() {
      lisible = this.lecture
      return lisible ? structuredClone(this.contenu) : {}
    },
    async ecrireAppareilsPerso(fiches: object) {
      if (!lisible || !this.ecriture) return false
      this.contenu = structuredClone(fiches) as Record<string, unknown>
      return true
    },
  }
}

afterEach(() => poserFichesPerso(new Map()))

test('a sheet is there at once, and again after a restart', async () => {
  const d = disque()
  await chargerAppareilsPerso(d)
  const version = get(versionPerso)
  const ecriture = enregistrerAppareilsPerso(ajouter('Pompe A'))
  expect(noms()).toEqual(['Pompe A'])
  expect(get(versionPerso)).toBe(version + 1)
  expect(await ecriture).toBe(true)
  poserFichesPerso(new Map())
  expect(await chargerAppareilsPerso(d)).toBe(1)
  expect(noms()).toEqual(['Pompe A'])
})

test('a sheet that the check refuses stays on the disk until it is made anew', async () => {
  const refusee = { ...fiche('Ancienne', { id: 'perso_ancienne' }), operations: ['disparue_op'] }
  const d = disque({ perso_ancienne: refusee })
  await chargerAppareilsPerso(d)
  expect(get(rejetsPerso)).toEqual(['Ancienne'])
  await enregistrerAppareilsPerso(ajouter('Pompe A'))
  expect(d.contenu).toMatchObject({ perso_ancienne: refusee, perso_pompe_a: { nom: 'Pompe A' } })
  await enregistrerAppareilsPerso(ajouter('ancienne'))
  expect(Object.values(d.contenu)).toMatchObject([{ nom: 'Pompe A' }, { operations: ['pompage_op'] }])
})

test('a failed first reading costs no sheet', async () => {
  const d = disque({ perso_pompe_b: fiche('Pompe B', { id: 'perso_pompe_b' }) })
  d.lecture = false
  await chargerAppareilsPerso(d)
  expect(noms()).toEqual([])
  expect(await enregistrerAppareilsPerso(ajouter('Pompe A'))).toBe(false)
  expect(Object.keys(d.contenu)).toEqual(['perso_pompe_b'])
  d.lecture = true
  expect(await enregistrerAppareilsPerso(ajouter('Pompe C'))).toBe(true)
  expect(Object.keys(d.contenu).sort()).toEqual(['perso_pompe_a', 'perso_pompe_b', 'perso_pompe_c'])
  expect(noms().sort()).toEqual(['Pompe A', 'Pompe B', 'Pompe C'])
})

test('a deletion that could not be written is made up for by the next save', async () => {
  const d = disque()
  await chargerAppareilsPerso(d)
  await enregistrerAppareilsPerso(ajouter('Pompe A'))
  d.ecriture = false
  expect(await enregistrerAppareilsPerso(supprimerFiche('perso_pompe_a').perso)).toBe(false)
  d.ecriture = true
  await enregistrerAppareilsPerso(ajouter('Pompe B'))
  expect(Object.keys(d.contenu)).toEqual(['perso_pompe_b'])
  expect(noms()).toEqual(['Pompe B'])
})

test('two saves in a row end with both sheets on the disk', async () => {
  const d = disque()
  await chargerAppareilsPerso(d)
  const un = enregistrerAppareilsPerso(ajouter('Pompe A'))
  const deux = enregistrerAppareilsPerso(ajouter('Pompe B'))
  expect(await Promise.all([un, deux])).toEqual([true, true])
  expect(Object.keys(d.contenu)).toEqual(['perso_pompe_a', 'perso_pompe_b'])
})
