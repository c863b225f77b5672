import { afterEach, expect, test } from 'vitest'
import { definirLangueCalcul } from '#page/calculs/noyau/index.ts'
import { appareilParId } from '../appareils/recherches.ts'
import { enregistrerFiche, type FichesPerso, modifierOuCreerFiche, supprimerFiche } from '../index.ts'
import { type FicheBrute, ficheDepuisCatalogue, idPerso, normaliserFiche } from './fiches.ts'
import { verifierFiche } from './verifier.ts'

const VIDE: FichesPerso = new Map()
const fiche = (champs: FicheBrute = {}) =>
  normaliserFiche({
    nom: 'Laveuse du port',
    type: 'Tambour rotatif',
    operations: ['lavage'],
    capacite: [200, 1500],
    perte: [null, 2, null],
    ...champs,
  })

afterEach(() => definirLangueCalcul('fr'))

test.each([
  ['Pompe à lobes Série 3', 'perso_pompe_a_lobes_serie_3'],
  ['Cœur', 'perso_coeur'],
  ['!?', 'perso_appareil'],
  ['a'.repeat(40), `perso_${'a'.repeat(32)}`],
  ['Déjà pris', 'perso_deja_pris_3'],
])('a machine called "%s" gets the id %s', (nom, id) => {
  expect(idPerso(nom, new Set(['perso_deja_pris', 'perso_deja_pris_2']))).toBe(id)
})

test('a sheet is completed with what its other fields say', () => {
  expect(fiche({ marque: ' Zeta ', motscles: 'manioc; racines, manioc' })).toMatchObject({
    marque: 'Zeta',
    constructeurs: ['Zeta'],
    motscles: ['manioc', 'racines', 'Zeta', 'Laveuse du port', 'Tambour rotatif'],
    objectifs: ['Lavage'],
    silhouette: 'generique',
    unite: 'kg/h',
    trs: 0.85,
    encombrement: [null, null, null],
    perso: true,
  })
  expect(fiche({ trs: null }).trs).toBeNull()
})

test.each<[FicheBrute, string[]]>([
  [{}, []],
  [{ cout: [5000, null], perte: [0, 0, 100], lim_temperature_c: -100 }, []],
  [{ nom: ' ' }, ["Donnez un nom à l'appareil (marque et modèle, par exemple)."]],
  [{ operations: ['lavage', 'constructor'] }, ['Opération(s) inconnue(s) : constructor.']],
  [{ capacite: [500, 200] }, ['La capacité minimale doit être inférieure à la maximale.']],
  [
    { capacite: [0, 200] },
    ['Renseignez la capacité minimale et la capacité maximale du modèle : deux nombres strictement positifs.'],
  ],
  [
    { perte: [3, 2, 1] },
    ['La perte minimale dépasse la perte typique.', 'La perte maximale est inférieure à la perte typique.'],
  ],
  [{ perte: [null, 120, null] }, ['Un taux de perte se situe entre 0 et 100 %.']],
  [{ trs: null }, ['Le taux de disponibilité doit être compris entre 1 et 100 %.']],
  [{ eau: -1 }, ["La consommation d'eau ne peut pas être négative."]],
  [{ cout: [9000, 5000] }, ['Le coût minimal dépasse le coût maximal.']],
  [
    { lim_temperature_c: 1600 },
    [
      'La température maximale de service doit être comprise entre -100 et 1500 °C (laissez vide si vous ne la connaissez pas).',
    ],
  ],
  [
    { silhouette: 'x', unite: 't/h', mode: 'x' },
    [
      'Choisissez un dessin dans la liste proposée.',
      "L'unité de capacité doit être l'une de : kg/h, L/h, u/h, pal/h, kg, L, pal.",
      'Le mode de marche est « continu » ou « discontinu ».',
    ],
  ],
])('a sheet with %j is told %j', (champs, messages) => {
  expect(verifierFiche(fiche(champs))).toEqual(messages)
})

test('a sheet is saved under a new id, changed in its place, and deleted', () => {
  const ajout = enregistrerFiche(fiche(), null, VIDE)
  expect([...ajout.perso.keys()]).toEqual(['perso_laveuse_du_port'])
  const deux = enregistrerFiche(fiche({ nom: 'Autre' }), null, ajout.perso).perso
  const renomme = enregistrerFiche(fiche({ nom: 'Laveuse du quai' }), 'perso_laveuse_du_port', deux)
  expect([...renomme.perso.values()].map(({ nom }) => nom)).toEqual(['Laveuse du quai', 'Autre'])
  expect([...supprimerFiche('perso_autre', deux).perso.keys()]).toEqual(['perso_laveuse_du_port'])
  expect(supprimerFiche('constructor', deux)).toEqual({ ok: false, perso: deux })
})

test('no two machines share a name, the catalogue included', () => {
  const refus = enregistrerFiche(fiche({ nom: 'PASTEURISATEUR a plaques' }), null, VIDE)
  expect(refus.ok).toBe(false)
  expect(refus.erreurs[0]).toContain("est déjà le nom d'un appareil")
})

test('changing a sheet of the catalogue makes one of its own, with the known limits', () => {
  const source = appareilParId('pasteurisateur_plaques')
  const cree = modifierOuCreerFiche(source, { lim_morceaux_mm: 3 }, VIDE, 'Pasteurisateur à plaques (mes limites)')
  expect(cree).toMatchObject({ ok: true, cree: true })
  const [sienne] = cree.perso.values()
  expect(sienne).toMatchObject({ lim_viscosite_mpas: 300, lim_morceaux_mm: 3, capacite: [500, 50000], marque: null })
  const encore = modifierOuCreerFiche(
    source,
    { lim_morceaux_mm: 4 },
    cree.perso,
    'pasteurisateur à plaques (MES limites)',
  )
  expect(encore).toMatchObject({ ok: true, cree: false })
  expect(encore.perso.size).toBe(1)
  expect(ficheDepuisCatalogue({ ...fiche(), silhouette: 'plaques', symbole: 'tubulaire' })?.silhouette).toBe(
    'tubulaire',
  )
  expect(modifierOuCreerFiche(null, {}, VIDE, '').erreurs).toEqual(["Cette fiche n'existe plus."])
})
