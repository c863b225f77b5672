/*
 * Checks the finished simulator catalogue against reference lists and against the engine's own
 * tables. Both languages are built once, when the module loads, and the tests share the result, so
 * none of them may change it. Some tests compare contents with the references, others compare
 * French with English, and others match ids with the tables that the engine calculates from. A
 * machine, pump or valve added on one side alone therefore shows up here.
 */
import { expect, test } from 'vitest'
import { type Langue, SECTEURS, type Secteur } from '#commun/index.ts'
import reference from '#page/catalogues/controle/reference/appareils.json'
import referenceProduits from '#page/catalogues/controle/reference/produits.json'
import { catalogueProduitsSim } from '#page/catalogues/index.ts'
import { CONVOYEURS, POMPES, RUGOSITE, VANNES } from '#sim/moteur/index.ts'
import { UTILITES } from '#sim/schema/index.ts'
import { APPAREILS } from '#sim/symboles/index.ts'
import { catalogues } from './catalogue.ts'
import type { AppareilSim } from './types.ts'

const [fr, en] = [catalogues('fr'), catalogues('en')]
/**
 * Merges the sectors into one map by id. A machine present in several sectors is kept once, in the
 * version of the last sector.
 */
const machines = (langue: Langue): Map<string, AppareilSim> =>
  new Map(SECTEURS.flatMap((secteur) => (langue === 'en' ? en : fr)[secteur].appareils).map((m) => [m.id, m]))

test.each<[Secteur, number]>([
  ['agroalimentaire', 266],
  ['minier', 168],
  ['petrole', 139],
  ['energie', 94],
])('%s has its %d machines', (secteur, n) => {
  expect(en[secteur].appareils).toHaveLength(n)
})

test.each(SECTEURS)('%s carries its products, in the order of the lists', (secteur) => {
  // Comparing the keys as an array also checks their order, which comparing two objects would not.
  expect(Object.keys(en[secteur].produits)).toEqual(referenceProduits.par_secteur[secteur])
})

test('each machine has the drawing, the role and the figures that are known of it', () => {
  const connues = machines('en')
  for (const { id, operation: op, symbole, role_rang, figures } of reference) {
    // The cast hides a missing machine from the compiler; the next expectation then fails on
    // undefined.
    const machine = connues.get(id) as AppareilSim
    expect(machine).toMatchObject({ id, op })
    expect(APPAREILS.has(machine.symbole), machine.symbole).toBe(true)
    // for these three the reference names the drawing of their sheet
    if (symbole && !/^(cuiseur_farine|secheur_disques|ef_tamis_rotatif)$/.test(id))
      expect(machine).toMatchObject({ id, symbole, role_rang })
    if (!figures) continue
    // The figures under other names are taken out first: capacite is compared as a pair of limits
    // and encombrement as enc. What is left in autres has the same names on both sides.
    const { nom_en: _, capacite, encombrement: enc, ...autres } = figures
    expect([machine.cap_min_kgh, machine.cap_max_kgh], id).toEqual(capacite)
    expect(machine).toMatchObject({ id, enc, ...autres })
  }
})

test('the languages differ in nothing but their texts', () => {
  // Returning undefined drops a key with all that it holds, so fiche and materiaux vanish whole.
  // The strings that remain must agree in values and in order.
  const sansTextes = (valeur: unknown) =>
    JSON.stringify(valeur, (cle, v) => (/^(nom|desc|role|op_nom|cap_txt|fiche|materiaux)$/.test(cle) ? undefined : v))
  expect(sansTextes(en)).toBe(sansTextes(fr))
  for (const secteur of SECTEURS)
    for (const appareil of en[secteur].appareils)
      expect(JSON.stringify(appareil)).not.toMatch(/\b(les|des|du|et|est|une|dans|avec|aux)\b/i)
})

test.each<[string, Langue, string]>([
  ['pont_bascule', 'fr', '20 000 – 200 000 kg/h'],
  ['pont_bascule', 'en', '20,000 – 200,000 kg/h'],
  ['doseur_volumetrique_vis', 'en', '0 – 8,000 kg/h'], // from 0.5
  ['transpalette_elec', 'fr', '15 – 60 pal/h'],
])('%s in %s handles %s', (id, langue, texte) => {
  expect(machines(langue).get(id)?.cap_txt).toBe(texte)
})

test('the kinds of equipment are those that the engine knows, with its figures', () => {
  // Sorted, since the order of the lists may differ from that of the engine's tables.
  const ids = (liste: readonly { id: string }[]) => liste.map(({ id }) => id).sort()
  const { pompes, vannes, convoyeurs, utilites, materiaux } = en.minier
  expect(ids(pompes)).toEqual(Object.keys(POMPES).sort())
  expect(ids(vannes)).toEqual(Object.keys(VANNES).sort())
  expect(ids(utilites)).toEqual(Object.keys(UTILITES).sort())
  // One way only: conveyors and materials must exist in the engine, which may know more of them.
  // Pumps, valves and utilities have to match exactly.
  for (const { id } of convoyeurs) expect(CONVOYEURS).toHaveProperty(id)
  for (const [id] of materiaux) expect(RUGOSITE).toHaveProperty(id)
  // the process library repeats the pumps for the line generator
  expect(pompes).toMatchObject(catalogueProduitsSim.pompes)
})

test.each([
  [
    'chaudiere_vapeur',
    { p_bar: 8, puissance_kw: 1000, rendement_pct: 88, combustible: 'fioul', volume_m3: 4, tarage_bar: 10 },
  ],
  ['groupe_glycol', { T_consigne_c: -5, glycol_pct: 30, puissance_kw: 250, volume_m3: 2, p_service_bar: 3 }],
  ['aerorefrigerant', { T_consigne_c: 40, puissance_kw: 300, volume_m3: 1.5, p_service_bar: 3 }],
  ['degazeur', { volume_m3: 4, T_consigne_c: 105, niveau_consigne_pct: 60, niveau_init_pct: 60, appoint_kgh: 5000 }],
  ['adoucisseur', { capacite_fm3: 400, debit_m3h: 5, duplex: false, regen_auto: true, duree_regen_min: 90 }],
])('a new unit of type %s starts with its usual settings', (id, defauts) => {
  // toEqual compares the whole set, so an additional setting fails as well as a changed one.
  expect(en.energie.utilites.find((unite) => unite.id === id)?.defauts).toEqual(defauts)
})
