import { expect, test } from 'vitest'
import refProcedes from '../controle/reference/procedes.json'
import {
  apportsProcedesTypes,
  catalogueFamilles,
  famillesSecteur,
  procedesFamille,
  procedesTypesSecteur,
  procedeTypeParId,
} from '../index.ts'

test('the families are the given ones', () => {
  const donnees = Object.entries(refProcedes.familles).map(([id, { nom }]) => ({ id, nom }))
  expect(catalogueFamilles.map(({ id, nom }) => ({ id, nom }))).toEqual(donnees)
})

test('type processes are found by id, by family and by sector', () => {
  expect(procedeTypeParId('nectar_mangue')?.index_nom).toBe('nectar de mangue nectar en brique, sans froid')
  expect(procedeTypeParId('__proto__')).toBeNull()
  expect(procedeTypeParId(null)).toBeNull()
  expect(procedesFamille('boissons').map(({ id }) => id)).toContain('nectar_mangue')
  const mines = procedesTypesSecteur('minier')
  expect(mines.has('cu_co_sulfure_flottation')).toBe(true)
  expect(mines.has('nectar_mangue')).toBe(false)
  expect([...famillesSecteur('minier').keys()]).toContain('cuivre_cobalt')
  expect(famillesSecteur('minier').has('boissons')).toBe(false)
})

test('the proposed additions are a copy for the caller', () => {
  const apport = apportsProcedesTypes().get('nectar_mangue')?.get('Dilution et sucrage')
  expect(apport?.pct).toBe(300)
  if (apport) apport.pct = 1
  expect(apportsProcedesTypes().get('nectar_mangue')?.get('Dilution et sucrage')?.pct).toBe(300)
})
