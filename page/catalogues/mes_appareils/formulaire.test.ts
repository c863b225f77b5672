import { afterEach, expect, test } from 'vitest'
import { definirLangueCalcul } from '#page/calculs/noyau/index.ts'
import { appareilsDeOperation, appareilsParId } from '../appareils/recherches.ts'
import { normaliserFiche } from './fiches.ts'
import {
  champsFicheFormulaire,
  changerOperationPrincipale,
  erreursNombres,
  ficheDepuisFormulaire,
  ficheVierge,
  reprendreModele,
  type SaisieFiche,
} from './formulaire.ts'

const saisie = (champs: Partial<SaisieFiche> = {}): SaisieFiche => ({
  ...champsFicheFormulaire(ficheVierge('lavage'), 'fr'),
  ...champs,
})

afterEach(() => definirLangueCalcul('fr'))

test('numbers are written as one reads them, and read as one writes them', () => {
  const fiche = normaliserFiche({ nom: 'X', operations: ['lavage'], capacite: [1500.5, 2000], trs: 0.8555 })
  expect(champsFicheFormulaire(fiche, 'fr')).toMatchObject({ mk_cap_min: '1500,5', mk_trs: '85,6', mk_cout_min: '' })
  expect(champsFicheFormulaire(fiche, 'en')).toMatchObject({ mk_cap_min: '1500.5', mk_trs: '85.6' })
  expect(ficheDepuisFormulaire(saisie({ mk_cap_min: '1 500,5', mk_trs: '' }))).toMatchObject({
    capacite: [1500.5, null],
    trs: null,
  })
})

test('an optional number with a unit is refused, in the language of the page', () => {
  const tapee = saisie({ mk_lim_morceaux: '12 mm', mk_puissance: '3 kW', mk_cap_min: '5 t/h', mk_eau: ' ' })
  expect(erreursNombres(tapee)).toEqual([
    'Taille maximale des morceaux (mm) : écrivez un nombre seul, sans unité (ou laissez vide).',
    'Puissance installée (kW) : écrivez un nombre seul, sans unité (ou laissez vide).',
  ])
  definirLangueCalcul('en')
  expect(erreursNombres(tapee)[1]).toBe(
    'Installed power (kW): write a number only, without a unit (or leave it empty).',
  )
})

test('the drawing and the default objective go with the main operation until the user chooses them', () => {
  const depart = saisie()
  const reference = (operation: string) => appareilsDeOperation(operation, appareilsParId(false))[0]?.symbole
  const changer = (champs: Partial<SaisieFiche>) =>
    changerOperationPrincipale(
      { ...depart, ...champs, mk_op_principale: 'pasteurisation_op' },
      'lavage',
      depart.mk_silhouette,
      'fr',
    )
  expect(depart.mk_objectifs).toBe('Lavage')
  expect(changer({})).toMatchObject({
    saisie: { mk_silhouette: reference('pasteurisation_op'), mk_objectifs: 'Pasteurisation' },
    silAuto: reference('pasteurisation_op'),
  })
  expect(changer({ mk_silhouette: 'silo', mk_objectifs: 'laver sans blesser' })).toMatchObject({
    saisie: { mk_silhouette: 'silo', mk_objectifs: 'laver sans blesser' },
    silAuto: depart.mk_silhouette,
  })
  expect(changer({ mk_cout_min: '12 000 $' }).saisie.mk_cout_min).toBe('12 000 $')
})

test('a model gives its figures and known limits, not its name; the form shows it in the language of the page', () => {
  definirLangueCalcul('en')
  const fiche = reprendreModele('pasteurisateur_plaques', saisie({ mk_nom: ' Mine ', mk_marque: 'Zeta' }))
  expect(fiche).toMatchObject({ nom: 'Mine', marque: 'Zeta', capacite: [500, 50000], lim_viscosite_mpas: 300 })
  expect(fiche && champsFicheFormulaire(fiche, 'en')).toMatchObject({
    mk_type: 'Plate heat exchanger with holding tube',
    mk_source: 'Taken from the catalogue sheet "Plate pasteuriser", then adjusted.',
  })
  expect(reprendreModele('', saisie())).toBeNull()
})

test('an operation that no machine serves gives a plain sheet', () => {
  expect(ficheVierge('inconnue')).toMatchObject({ silhouette: 'generique', unite: 'kg/h', mode: 'continu', trs: 0.85 })
})
