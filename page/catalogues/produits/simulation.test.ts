import { expect, test } from 'vitest'
import { verifierProduitPerso } from '../index.ts'

test.each([
  [{ rho: 1000 }, 'Donnez un nom au produit.'],
  [{ nom: 'Sirop', phase: 'gaz', rho: 1000 }, 'État du produit inconnu.'],
  [{ nom: 'Sirop' }, 'La masse volumique doit être comprise entre 1 et 25 000 kg/m³.'],
  [{ nom: 'Sirop', rho: 1000, mu: 0 }, 'La viscosité doit être positive (au plus 10 000 Pa·s).'],
])('the product %j is refused', (candidat, erreur) => {
  expect(verifierProduitPerso(candidat)).toEqual({ ok: false, erreur })
})

test('what a product leaves open, or gives out of range, is completed', () => {
  const candidat = { nom: ' Sirop ', rho: '1300', n: 3, cp: 50, couleur: 'red', pv: -5, inconnu: 1 }
  expect(verifierProduitPerso(candidat)).toEqual({
    ok: true,
    erreur: null,
    produit: {
      nom: 'Sirop',
      phase: 'liquide',
      rho: 1300,
      mu: 0.001,
      pv: 0,
      couleur: '#A855F7',
      secteurs: ['agroalimentaire', 'minier', 'petrole', 'energie'],
      particules_mm: 0,
      rho_vrac: null,
      n: 1,
      K: 0,
      cp: 3900,
      perso: true,
    },
  })
})
