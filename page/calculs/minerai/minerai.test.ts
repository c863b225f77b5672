/*
 * Checks the calculators of this family by id, through the same helper for results and refusals. A
 * row gives the id, the inputs that differ from the form's defaults, and what must come out. The
 * first table compares numbers, the second the message of a refusal.
 */
import { expect, test } from 'vitest'
import type { Valeurs } from '../definition.ts'
import { essayer, proches } from '../essais.ts'

// Expected numbers stand in the order of each calculator's sorties, in the displayed units, so
// reordering outputs breaks rows here. An empty change tests the defaults. A null marks an output
// with no value, such as the cyclone count when the total flow is 0 or text.
test.each<[string, Valeurs, (number | null)[]]>([
  ['teneur_recuperation', {}, [8722.1, 91277.9, 8.7221, 87.221, 11.465]],
  // Wills, Mineral Processing Technology: 0.8 % Cu in the feed, 25 % and 0.15 % in the products, 81.7 % recovered
  ['teneur_recuperation', { F: 1000, f: 0.8, t: 0.15 }, [26.16, 973.84, 2.616, 81.74, 38.23]],
  ['courbe_tromp', {}, [17.5, 0.1651, 94.06, 94.95]],
  ['courbe_tromp', { d25: 80, d50: 100, d75: 120, d: 80, Rf: 0 }, [20, 0.2, 25, 25]],
  ['courbe_tromp', { d: 106, Rf: undefined }, [17.5, 0.1651, 50, 50]],
  ['hydrocyclone_d50', {}, [74.79, 16.627, 4.3307, 4]],
  ['hydrocyclone_d50', { Q_total: 'abc' }, [74.79, 16.627, 4.3307, null]],
  ['hydrocyclone_d50', { Q_total: 0 }, [74.79, 16.627, 4.3307, null]],
  ['sejour_pulpe', {}, [238.74, 187.25, 4, 42.72, 2.0303]],
  // 10 m³/h for 66 min fill exactly ten tanks of 1.1 m³
  [
    'sejour_pulpe',
    { Ms: 5e3, p: 50, rho_s: 1000, t: 66, V_cellule: 1.1, facteur: 1, remplissage: 1 },
    [10, 11, 10, 66, 1],
  ],
  ['epaississeur_surface', {}, [555.56, 26.596, 0.23148, 4.32, 666.67]],
  ['electrolyse_faraday', {}, [36, 3926.6, 32983.6, 7200, 1833.6]],
  // an ampere-hour deposits 1.186 g of copper
  [
    'electrolyse_faraday',
    { j: 1, S_cathode: 1, n_cathodes: 1, n_cellules: 1, eta: 100, U: 1 },
    [0.001, 1.186e-3, 9.96e-3, 1e-3, 1 / 1.186e-3],
  ],
  ['broyeur_bond', {}, [10.5155, 2628.9, 2767.2, 20.12, 15.09, 103.38, 168.25]],
  // by definition, Wi grinds from any size down to 100 µm
  ['broyeur_bond', { F80: 1e12, P80: 100, debit: 1, eta: 1 }, [14.5, 14.5, 14.5, 20.12, 15.09, 103.38, 168.25]],
])('%s with %j', (id, change, attendu) => {
  // A null error is required along with the values, so a refused input cannot pass.
  expect(essayer(id, change)).toMatchObject({ erreur: null, valeurs: proches(attendu) })
})

// Each row breaks one rule of order between inputs, often at equality, since the limits are
// strict. The first broyeur_bond row breaks two and fixes which message wins.
test.each<[string, Valeurs, string]>([
  ['teneur_recuperation', { c: 0.35 }, 'La teneur du concentré doit dépasser celle du rejet.'],
  ['teneur_recuperation', { f: 0.35 }, "La teneur d'alimentation doit se situer entre"],
  ['courbe_tromp', { d50: 125 }, "Les partages doivent se ranger dans l'ordre d25 < d50 < d75."],
  ['hydrocyclone_d50', { rho_s: 1000 }, 'Le solide doit être plus dense que le liquide porteur.'],
  ['epaississeur_surface', { Cu: 12 }, "La sousverse doit être plus épaisse que l'alimentation."],
  ['broyeur_bond', { P80: 12000, d_boulet: 5 }, "Le produit P80 doit être plus fin que l'alimentation F80."],
  ['broyeur_bond', { d_boulet: 5 }, 'Le boulet ne peut pas être plus gros que le broyeur.'],
])('%s with %j: %s', (id, change, erreur) => {
  // A fragment of the French message is enough, so a row may quote only its beginning.
  expect(essayer(id, change).erreur).toContain(erreur)
})
