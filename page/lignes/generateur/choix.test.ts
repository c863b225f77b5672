/*
 * Checks the choices made when a line is turned into a schematic: the starting product and what
 * operations make of it, the pump and conveyor types, pipe and motor sizes, generation settings
 * and the ids of declared products. Most are tables of input and expected answer, so a new rule
 * usually needs only another row. The last test is different: its declarations build on each other
 * through a shared map.
 */
import { expect, test } from 'vitest'
import { appareilParId, catalogueProduitsSim, type ProduitSim } from '#page/catalogues/index.ts'
import { produitDeDepart, transformationProduit, typeConvoyeur, typePompe } from './choix.ts'
import { reglagesGeneration } from './generation.ts'
import { produitChangeSim } from './produit_change.ts'
import { idProduitPerso, produitsSimulation } from './produits.ts'
import { diametreCollecteur, diametreConduite, puissanceMoteur } from './tailles.ts'

// The sector limits which words count: "Jus" leads to juice in the food sector, but "Jus de canne"
// still starts from water in energy. An empty name gets a product too.
test.each([
  ['agroalimentaire', 'Ligne de lait UHT', 'lait'],
  ['agroalimentaire', "Jus d'orange", 'jus'],
  ['agroalimentaire', 'Ligne bière blonde', 'biere'],
  ['minier', "Concentrateur d'or", 'minerai'],
  ['energie', 'Jus de canne', 'eau'],
  ['petrole', '', 'brut_leger'],
] as const)('%s, "%s" starts from %s', (secteur, texte, produit) => {
  expect(produitDeDepart(secteur, texte)).toBe(produit)
})

// The machine can decide the result: carcasses become meat on a cutting table but remain carcasses
// under the splitting saw. Null is an answer of its own, distinct from returning the same product,
// as salting fish does.
test.each([
  ['abattage_op', 'volailles', '', 'carcasses'],
  ['decoupe_op', 'carcasses', 'table_decoupe', 'viande'],
  ['decoupe_op', 'carcasses', 'scie_fente_carcasses', 'carcasses'],
  ['sechage_op', 'poisson', 'secheur_tambour', 'farine'],
  ['sechage_op', 'poisson', 'four_chorkor', null],
  ['broyage_op', 'viande', '', 'melee'],
  ['salage_op', 'poisson', '', 'poisson'],
  ['cuisson', 'melee', '', 'viande'],
  ['cuisson', 'lait', '', null],
])('%s makes of %s (%s): %s', (operation, produit, appareil, attendu) => {
  expect(transformationProduit(operation, produit, appareil)).toBe(attendu)
})

// Phase and viscosity decide while the name says nothing; in the last row the name wins over a
// thin liquid that would otherwise get a centrifugal pump.
test.each([
  [{ phase: 'liquide', mu: 0.001 }, '', 'centrifuge'],
  [{ phase: 'liquide', mu: 0.5 }, '', 'lobes'],
  [{ phase: 'boue', mu: 0.02 }, '', 'boues'],
  [{ phase: 'boue', mu: 0.3 }, '', 'vis_excentree'],
  [{ phase: 'liquide', mu: 0.001 }, 'Pompe à lobes', 'lobes'],
] as const)('the pump for %j, "%s" is %s', (produit, nom, type) => expect(typePompe(produit, nom)).toBe(type))

// The name outweighs the silhouette: a bucket elevator drawn as a belt is still "godets".
test.each([
  [{ phase: 'solide', particules_mm: 0.2 }, null, 'vis'],
  [{ phase: 'solide', particules_mm: 80 }, null, 'bande'],
  [{ phase: 'unites', particules_mm: 200 }, null, 'rouleaux'],
  [{ phase: 'solide', particules_mm: 5 }, { silhouette: 'bande', nom: 'Élévateur à godets' }, 'godets'],
  [{ phase: 'solide', particules_mm: 5 }, { silhouette: 'chariot', nom: 'Chariot élévateur' }, 'chariot'],
] as const)('the conveyor for %j, %j is %s', (produit, appareil, type) => {
  expect(typeConvoyeur(produit, appareil)).toBe(type)
})

// 10 m³/h runs at about 1.4 m/s in DN 50 and 0.55 m/s in DN 80, so viscous products flow more
// slowly.
test.each([
  [10, false, 50],
  [10, true, 80],
  [2000, false, 600],
])('%d m³/h, viscous %j: DN %d', (debit, visqueux, dn) => expect(diametreConduite(debit, visqueux)).toBe(dn))

test('mains go on above DN 600; motors have standard powers', () => {
  expect([diametreCollecteur(2000), diametreCollecteur(1e6)]).toEqual([600, 2000])
  // Powers go up to the next size, not to the nearest: 5.6 gives 7.5.
  expect([0.1, 5.6, 316, 401].map(puissanceMoteur)).toEqual([0.18, 7.5, 350, 450])
})

// 40 bar and 400 °C to 0.1 bar gives 0.2282 kWh per kg by the steam tables, at 80 % and 96 %
test.each([
  ['eu_turbine_condensation', 'centrifugeuse', 'eu_turbine_vapeur', { generation: 'vapeur', kwh_par_kg: 0.2282 }],
  ['eu_groupe_diesel', 'generique', 'eu_groupe', { generation: 'combustible', pci_mj_kg: 42.8 }],
  ['eu_chaudiere_bagasse', 'four_tubulaire', 'eu_chaudiere', { combustible: 'bagasse', rendement_ch_pct: 75 }],
  ['eu_chaudiere_recuperation', 'four_tubulaire', 'eu_chaudiere', null],
  ['groupe_froid', 'compresseur', 'eu_groupe', null],
])('%s (%s) in %s', (id, silhouette, operation, attendu) => {
  // The borrowed washer sheet only fills the remaining fields; the id and silhouette under test
  // replace its own.
  const reglages = reglagesGeneration({ ...appareilParId('laveuse_aspersion'), id, silhouette } as never, operation)
  if (attendu) expect(reglages).toMatchObject(attendu)
  else expect(reglages).toBeNull()
})

// Accents are dropped, "œ" becomes "oe", and other signs collapse into single underscores with
// none left at the end. A name with nothing usable becomes "produit", and the part after the
// prefix stops at 40 characters.
test.each([
  ['Purée de tomates (fraîche)', 'perso_puree_de_tomates_fraiche'],
  ['Œufs & crème', 'perso_oeufs_creme'],
  ['…', 'perso_produit'],
  ['a'.repeat(50), `perso_${'a'.repeat(40)}`],
])('"%s" has the id %s', (nom, id) => expect(idProduitPerso(nom)).toBe(id))

test('a declared product is one of the library, or a new one with a number where the name is taken', () => {
  // A copy, so that the products added below stay out of the shared library.
  const produits = new Map(produitsSimulation())
  const jus = catalogueProduitsSim.produits.get('jus') as ProduitSim
  const declarer = (produit_change: object) => produitChangeSim({ produit_change }, produits, jus)
  expect(declarer({ produit: 'sirop', temperature_c: 80 })).toMatchObject({ id: 'sirop', perso: false })
  for (const [masse_volumique, id] of [
    [1100, 'perso_jus_de_fruit'],
    [1200, 'perso_jus_de_fruit_2'],
    [1100, 'perso_jus_de_fruit'],
  ] as const) {
    const declare = declarer({ masse_volumique })
    expect(declare).toMatchObject({
      id,
      perso: true,
      produit: { nom: 'Jus de fruit *', rho: masse_volumique, lambda: 0.55 },
    })
    // Declaring does not store the product; the test does, so that the next pass finds the name
    // taken. 1200 differs from the stored 1100 and gets "_2", while the second 1100 matches the
    // first product and reuses its id.
    if (declare) produits.set(declare.id, declare.produit)
  }
})
