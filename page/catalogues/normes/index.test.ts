import { expect, test } from 'vitest'
import refNormes from '../controle/reference/normes.json'
import refProcedes from '../controle/reference/procedes.json'
import {
  normesParPortee,
  normesProcedeType,
  referentielNormes,
  resumeNormes,
  tableauNormes,
  trierNormes,
} from '../index.ts'

const procede = (id: string, famille: string) => ({ id, famille })
const ids = (normes: { id: string }[]) => normes.map(({ id }) => id)

test('the reference holds the given standards and links', () => {
  expect(referentielNormes.normes.map(({ id, ref, portee }) => ({ id, ref, portee }))).toEqual(refNormes.normes)
  expect(Object.fromEntries(referentielNormes.par_famille)).toEqual(refNormes.par_famille)
  expect(Object.fromEntries(referentielNormes.par_procede)).toEqual(refNormes.par_procede)
  expect([...referentielNormes.par_famille.keys()]).toEqual(Object.keys(refProcedes.familles))
  const parOrganisme = (nom: string) => referentielNormes.normes.filter(({ organisme }) => organisme === nom).length
  expect(['ISO', 'Codex', 'CEN', 'ASTM', 'CEI', 'UE', 'CENELEC'].map(parOrganisme)).toEqual([55, 45, 9, 8, 8, 2, 1])
})

test.each([
  [
    procede('jus_agrumes', 'boissons'),
    'cxs247 cxs192 cxs193 cxs1 iso6658 iso4833_1 iso21528_2 iso22000 cxc1 iso9001',
    'CXS 247-2005 · CXS 192-1995 · CXS 193-1995\u00a0·\u00a0…',
  ],
  [procede('pain_mie', 'cereales'), 'cxs193 cxs1 iso4833_1 iso22000 cxc1 iso9001', 'CXS 193-1995 · CXS 1-1985'],
  [
    procede('or_cil', 'or_pierres'),
    'lbma spec_contrat ocde_diligence iso11426 iso17025 iso14001 iso45001',
    'Règles de bonne livraison de la LBMA\u00a0·\u00a0…',
  ],
])('standards of $id: its own first in each scope, each once', (type, attendu, resume) => {
  expect(ids(normesProcedeType(type)).join(' ')).toBe(attendu)
  expect(resumeNormes(type)).toBe(resume)
})

test('standards by scope, as a table, and for a process that does not exist', () => {
  const pico = procede('hydro_pico_village', 'hydroelectricite')
  expect([...normesParPortee(pico)].map(([portee, normes]) => [portee, ...ids(normes)])).toEqual([
    ['produit', 'en50160', 'iec60034_1', 'iec60076_1'],
    ['reglementaire', 'iec60364', 'loi_rdc_14_011'],
    ['methode', 'iec60041'],
    ['management', 'iso14001', 'iso45001'],
  ])
  expect(tableauNormes(pico).lignes[0]?.slice(0, 3)).toEqual([
    'EN 50160',
    'Tension fournie par les réseaux publics',
    'Produit fini',
  ])
  expect(normesProcedeType('')).toEqual([])
  expect(tableauNormes(null)).toEqual({ colonnes: [], lignes: [] })
  expect(normesParPortee('inconnu').size).toBe(0)
  expect(ids(trierNormes(['iso9001', 'constructor', 'cxs1']))).toEqual(['cxs1', 'iso9001'])
})
