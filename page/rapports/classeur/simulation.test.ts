/*
 * Writes the workbook of a small invented run with an English translator, unzips it and looks for
 * expected texts in the XML of its sheets.
 */
import { strFromU8, unzipSync } from 'fflate'
import { expect, it } from 'vitest'
import { type ResumeSim, traduireSim } from '#sim/schema/index.ts'
import { classeurSimulation } from './simulation.ts'

const kpi = { introduit: 0, produit: 0, pertes: 0, debordements: 0, rebut: 0, energie_kwh: 1.26, chaleur_kwh: 0 }
/**
 * The name holds "$&", which a plain string replacement would expand, and "&", which XML has to
 * escape.
 */
const resume: ResumeSim = {
  nom: 'Laiterie $&',
  t: 7200,
  duree: '02:00:00',
  kpi: { ...kpi, t_objectif: 9000 },
  operations: [],
  pompes: [],
  lignes: [],
  cuves: [{ tag: 'TK-1', forme: 'conique_agitee', volume: 5, altitude: 0, niveau: 50, p_fond: 1.2, deborde: false }],
  journal: [{ t: '00:00:01', niveau: 'avert', message: 'Cuve pleine' }],
  reglages: {},
  essais: null,
}

it('tells a run in the words of its reader', () => {
  const parties = unzipSync(classeurSimulation(resume, (texte) => traduireSim(texte, 'en')))
  const feuilles = Object.keys(parties).filter((nom) => nom.includes('worksheets/'))
  const textes = feuilles.map((nom) => strFromU8(parties[nom] ?? new Uint8Array())).join()
  // The contents sheet and six others; `essais` is null, so there is no sheet of repeated runs.
  expect(feuilles).toHaveLength(7)
  for (const attendu of ['Simulation: Laiterie $&amp;', 'Conical, agitated', 'Warning', 'Observed yield (%)'])
    expect(textes).toContain(attendu)
})
