/*
 * Checks how a declared product change is cleaned, carried along the stations and turned into
 * densities and texts, and how the fluid table feeds the choice list. Most line tests build a
 * starting state or context, pass small blocks through the functions and compare the states that
 * come out. Two tests look at the table itself, one of them against the simulated products.
 */
import { afterEach, expect, test } from 'vitest'
import { definirLangueCalcul } from '#page/calculs/noyau/index.ts'
import { catalogueProduitsSim } from '#page/catalogues/index.ts'
import { bornerChangementProduit } from './changement.ts'
import { nouveauContexte } from './contexte.ts'
import {
  etatDeContexte,
  etatDeFluide,
  etatProduitVide,
  etatsProduitLigne,
  masseVolumiqueBlocs,
  nomEtatProduit,
  resumeProduit,
} from './etats_produit.ts'
import { choixFluides, fluidesProcede } from './fluides.ts'

// The language is state shared by the tests; without this reset, the switch to English below would
// outlast its own test.
afterEach(() => definirLangueCalcul('fr'))

// A bad field is dropped alone, and null means that nothing usable remains. `constructor` is a
// name that plain objects inherit, so it must not pass for a product id.
test.each<[unknown, object | null]>([
  [{ masse_volumique: '1 250' }, null],
  [{ masse_volumique: '999,5', viscosite_mpas: '' }, { masse_volumique: 999.5 }],
  [{ masse_volumique: 30000, phase: 'gaz', produit: 'perso' }, null],
  [{ nom: '  Coulis  de\nmangue ', produit: 'constructor' }, { nom: 'Coulis de mangue' }],
  [
    { brix: 65, temperature_c: -100, produit: 'lait' },
    { produit: 'lait', brix: 65, temperature_c: -100 },
  ],
  [[1], null],
])('of %o the usable part is kept', (saisie, changement) => {
  expect(bornerChangementProduit(saisie)).toEqual(changement)
})

test('the stations behind a change see the new product, until the next one', () => {
  const etats = etatsProduitLigne(
    [{ uid: 'a', produit_change: { produit: 'lait' } }, { uid: 'b' }, { uid: 'c', produit_change: { nom: 'Caillé' } }],
    etatDeFluide('eau'),
  )
  // Three stations give four states. Station `a` itself still receives water; `c` changes only the
  // name, so the id `lait` survives.
  expect(etats.map(({ produit, nom, origine }) => [produit, nom, origine])).toEqual([
    ['eau', 'Eau', null],
    ['lait', 'Lait', 'a'],
    ['lait', 'Lait', 'a'],
    ['lait', 'Caillé', 'c'],
  ])
})

test('a viscosity turns a solid into a liquid that borrows the other properties from water', () => {
  // Index 1 is what leaves the single station; index 0 would be the starting product.
  const sortie = (depart: typeof etatProduitVide) =>
    etatsProduitLigne([{ uid: 'a', produit_change: { viscosite_mpas: 500 } }], depart)[1]
  // 500 mPa·s is stored as 0.5 Pa·s. The id is null because the product no longer matches a
  // library entry.
  expect(sortie({ ...etatProduitVide, nom: 'Tubercules', phase: 'solide' })).toMatchObject({
    produit: null,
    nom: 'Tubercules (modifié)',
    phase: 'liquide',
    props: { rho: 998, mu: 0.5, cp: 4185 },
  })
  expect(sortie(etatProduitVide)?.nom).toBe('Produit intermédiaire')
})

test('a line carries one density until a product changes', () => {
  const contexte = nouveauContexte('lait')
  const ligne = [{ uid: 'a', produit_change: { masse_volumique: 1100 } }, { uid: 'b' }]
  expect(masseVolumiqueBlocs([{ uid: 'a' }], contexte, 1030)).toBe(1030)
  // Station `a` receives the product before its own change, hence the default 1030; only `b` sees
  // 1100.
  expect(masseVolumiqueBlocs(ligne, contexte, 1030)).toEqual([1030, 1100])
})

test('the texts of a product follow the language', () => {
  const puree = { ...etatDeContexte(nouveauContexte('puree')), solides_pct: 12, particules_mm: 0.5 }
  expect(resumeProduit(puree)).toBe(
    '1 080 kg/m³ · 500 mPa·s · 3 700 J/kg/K · solides 12,0 % · particules 0,50 mm · liquide',
  )
  expect(nomEtatProduit(etatProduitVide)).toBe('produit non précisé')
  definirLangueCalcul('en')
  expect(resumeProduit(puree)).toBe(
    '1,080 kg/m³ · 500 mPa·s · 3,700 J/kg/K · solids 12.0 % · particles 0.50 mm · liquid',
  )
})

test('a fluid of another sector stays in the list while it is chosen', () => {
  const ids = choixFluides('minier', 'lait').map(({ id }) => id)
  // The last mining fluid comes first, then the outsider, then the manual entry.
  expect(ids.slice(-3)).toEqual(['concentre', 'lait', 'perso'])
  expect(choixFluides('minier', 'pulpe').filter(({ id }) => id === 'pulpe')).toHaveLength(1)
})

test('a fluid has the heat properties of the simulated product of the same id', () => {
  // Collects the ids that differ, so a failure names them. Viscosity is not compared.
  const ecarts = [...fluidesProcede].flatMap(([id, { cp, rho, lambda }]) => {
    const simule = catalogueProduitsSim.produits.get(id)
    if (id === 'solide' || !simule) return []
    return simule.cp === cp && simule.rho === rho && simule.lambda === lambda ? [] : [id]
  })
  expect(ecarts).toEqual([])
})
