/*
 * Runs short lines of stations through the generator and checks the schematic that comes out: node
 * tags, fittings on the links, sizes, and the product after each machine. Helpers build the
 * stations and a line of fixed throughput; the table of typical processes starts from the library
 * instead. Nodes are read by position: the feed is first, then tanks and machines in the order of
 * the line, then the product. A station that draws no node shifts no index.
 */
import { expect, test } from 'vitest'
import type { Secteur } from '#commun/index.ts'
import type { NoeudSim } from '#sim/schema/index.ts'
import { procedeTypeVersSimulation, recuVersSimulation } from './entrees.ts'

/**
 * The type doubles as `uid`, by which the generator looks up a station's size, so a type used
 * twice in one test line would share the first one's size.
 */
const poste = (type: string, champs = {}) => ({ uid: type, type, nom: '', appareil: null, calculs: {}, ...champs })
/** The schematic of a line that takes 1,000 kg/h. */
const schema = (secteur: Secteur, produit: string, ...blocs: (string | ReturnType<typeof poste>)[]) => {
  const ligne = { blocs: blocs.map((bloc) => (typeof bloc === 'string' ? poste(bloc) : bloc)), produit }
  // 8000 kg over 8 h is the 1,000 kg/h that the expected sizes and flows below rest on.
  return recuVersSimulation(secteur, ligne, { quantite: 8000, duree: 8 }).fs
}
const props = <T>(noeud: NoeudSim | undefined) => noeud?.props as T

test('a liquid is pumped, a machine under pressure passes it on, packed goods roll', () => {
  const { noeuds, lignes, sim } = schema(
    'agroalimentaire',
    'jus',
    'pompage_op',
    'pasteurisation_op',
    'dosage',
    'stockage_pf',
  )
  expect(sim).toMatchObject({ duree_h: 8, debit_ref_kgh: 1000 })
  // Four stations give only two machines between feed and product: the pump goes into the first
  // link, and the closing store merely names the last node.
  expect(noeuds.map(({ tag }) => tag)).toEqual(['MP-101', 'E-101', 'FM-101', 'PF-101'])
  expect(lignes.map(({ elements }) => elements.map(({ type }) => type))).toEqual([
    ['boisseau', 'centrifuge', 'clapet', 'soupape'],
    ['soupape'],
    [],
  ])
  expect(lignes.at(-1)).toMatchObject({ genre: 'convoyeur' })
  expect(props(noeuds[2])).toMatchObject({ produit_sortie: 'emballes' })
})

test('grains travel on belts to a silo that holds a day and a half at most', () => {
  const { noeuds, lignes } = schema('agroalimentaire', 'grains', 'stockage_mp', 'triage')
  expect(noeuds[1]).toMatchObject({ tag: 'SI-101', props: { forme: 'silo', contenu: 'grains' } })
  const { diametre_m = 0, hauteur_m = 0 } = props<Record<string, number>>(noeuds[1])
  // Volume of the cylinder in m³, times 0.75, gives tonnes. At 1 t/h a day and a half is 36 t, so
  // the quotient must lie within 0.05 of 1.
  const tonnes = (Math.PI / 4) * diametre_m ** 2 * hauteur_m * 0.75
  expect(tonnes / 36).toBeCloseTo(1, 1)
  // Feed to silo, silo to sorter, sorter to product: no conveying station is listed, yet each link
  // is a conveyor because the product is solid.
  expect(lignes.map(({ genre }) => genre)).toEqual(['convoyeur', 'convoyeur', 'convoyeur'])
})

test('liquefied gas arrives and is kept under its own pressure', () => {
  const { noeuds, lignes } = schema('petrole', 'gpl', 'pg_bac_stockage')
  expect(noeuds[0]).toMatchObject({ props: { mode: 'reservoir', p_bar: 7 } })
  expect(lignes[0]?.elements.at(-1)).toMatchObject({ type: 'reglage' })
  expect(lignes).toMatchObject([{ props: { pn_bar: 25 } }, { props: { pn_bar: 25 } }])
  expect(noeuds[1]).toMatchObject({
    tag: 'TK-101',
    props: { forme: 'horizontale', ciel: 'pressurise', p_consigne_bar: 7, soupape: true, p_tarage_bar: 17.25 },
  })
})

test('a hydropower plant stands below its water', () => {
  // A head of 25 is above 2 and is not the default of 40, so it counts as entered by the user. The
  // turbine gives none and must leave it alone, instead of taking the 60 m of a Francis.
  const retenue = poste('eu_retenue', { calculs: { hydro_puissance: { H: 25 } } })
  const turbine = poste('eu_turbinage', { appareil: 'eu_turbine_francis' })
  const { noeuds, lignes, sim } = schema('energie', 'eau', retenue, 'eu_conduite_forcee', turbine, 'eu_transformation')
  const milieu = (i: number) => {
    const { z_base_m = 0, hauteur_m = 0 } = props<Record<string, number>>(noeuds[i])
    return z_base_m + 0.5 * hauteur_m
  }
  // The gross head is measured between the middle of the reservoir and the middle of the turbine,
  // not between their bases. The penstock has no node, so the turbine is node 2.
  expect(milieu(1) - milieu(2)).toBeCloseTo(25, 1)
  expect(lignes.map(({ elements }) => elements.map(({ type }) => type))).toEqual([
    ['papillon'],
    ['papillon'],
    ['papillon'],
  ])
  expect(noeuds[2]).toMatchObject({ tag: 'HT-101', props: { generation: 'hydro', chute_nette_m: 23.8 } })
  expect(noeuds[3]?.nom).toBe('Restitution à la rivière')
  // `toMatchObject` also compares the length of an array, so this shows that the transformer alone
  // is listed as electrical, not the penstock or the turbine.
  expect(sim?.electrique).toMatchObject([{ op: 'eu_transformation' }])
})

test('an engine behind a digester is part of it; a generating set draws its fuel through a control valve', () => {
  const biogaz = schema(
    'energie',
    'substrat',
    poste('eu_methanisation', { appareil: 'eu_digesteur_melange' }),
    poste('eu_cogeneration', { appareil: 'eu_moteur_cogeneration_biogaz' }),
  )
  // The engine leaves no node behind: it passes its efficiencies and its name to the digester,
  // which is the single operation here.
  expect(biogaz.noeuds.map(({ genre }) => genre)).toEqual(['source', 'operation', 'produit'])
  expect(biogaz.noeuds[1]).toMatchObject({ props: { generation: 'biogaz', moteur: expect.stringMatching(/\w/) } })

  const groupe = schema('energie', 'gazole', poste('eu_groupe', { appareil: 'eu_groupe_diesel_petit' }))
  expect(groupe.lignes[0]?.elements.at(-1)).toMatchObject({
    type: 'reglage',
    props: { regulation: { grandeur: 'debit', cible: 'l001', consigne: 1.19 } },
  })
})

test('the layout leaves each conveyor the run that it needs', () => {
  const { noeuds, lignes } = schema('agroalimentaire', 'fruits', 'lavage', 'triage', 'dosage', 'emballage')
  // packed goods would roll, but the next machine takes them higher up
  expect(lignes.map((ligne) => ligne.type)).not.toContain('rouleaux')
  // Neighbours in the list of nodes must stand at least 3 apart in x, which also proves that the
  // layout keeps the order of the line.
  for (const [i, { x }] of noeuds.entries()) if (i > 0) expect(x - (noeuds[i - 1]?.x ?? 0)).toBeGreaterThanOrEqual(3)
})

test.each([
  ['agroalimentaire', 'biere', ['biere', 'emballes']],
  ['agroalimentaire', 'aliment_betail', ['emballes']],
  ['agroalimentaire', 'pain_mie', ['emballes']],
  ['agroalimentaire', 'cafe_soluble', ['jus', 'farine', 'emballes']],
  ['agroalimentaire', 'pate_cacao', ['huile', 'emballes']],
  ['agroalimentaire', 'huile_atelier', ['huile', 'emballes']],
  ['agroalimentaire', 'farine_manioc_atelier', ['tubercules', 'emballes']],
  ['petrole', 'gpl_centre_emplisseur', ['emballes']],
] as const)('%s: %s turns its feed into %j', (secteur, procede, produits) => {
  const { noeuds } = procedeTypeVersSimulation(secteur, procede).fs
  // Nodes that are no machine give false, and machines that leave the product as it was give
  // undefined; the filter below drops both. The set keeps the first occurrence, so the expected
  // lists follow the order of the line.
  const sortants = noeuds.map((noeud) => noeud.genre === 'operation' && noeud.props.produit_sortie)
  expect([...new Set(sortants)].filter(Boolean)).toEqual(produits)
})

test('the name that the user gives the feed goes into the schematic', () => {
  // The stray spaces are deliberate: they must be trimmed and collapsed before the name becomes
  // both the label and the id. Quantity and hours are left out, so the 5000 kg and 8 h below are
  // defaults.
  const ligne = { blocs: [poste('pasteurisation_op')], produit: 'jus', produit_nom: ' Nectar  de mangue' }
  const { fs } = recuVersSimulation('agroalimentaire', ligne)
  expect(fs).toMatchObject({ produit_id: 'perso_nectar_de_mangue', sim: { duree_h: 8 } })
  expect(fs.noeuds[0]).toMatchObject({ nom: 'Nectar de mangue', props: { quantite_kg: 5000, produit: fs.produit_id } })
  expect(fs.produits_perso).toMatchObject({ perso_nectar_de_mangue: { rho: 1050 } })
})

// Three cases: a machine turns the feed into a product foreign to the sector, the feed itself is
// foreign, and nothing is foreign. In the first, gas made solid outside mining becomes `farine`,
// which the petroleum sector does not list.
test.each([
  ['petrole', 'gpl', 'pg_polymerisation', ['farine']],
  ['energie', 'lait', 'eu_combustible', ['lait']],
  ['agroalimentaire', 'lait', 'sechage_op', []],
] as const)('%s: %s through %s takes along %j, which the sector lacks', (secteur, produit, operation, emportes) => {
  expect(Object.keys(schema(secteur, produit, operation).produits_perso ?? {})).toEqual(emportes)
})

test('an empty line is refused', () => {
  expect(() => recuVersSimulation('minier', { blocs: [] })).toThrow(/^Cette ligne est vide/)
})
