// One example for each tool: a drink, hot milk, then a flotation circuit in which one analysis is wrong.
export default async function bilans({ page, texte, bouton, remplir, elargir, ouvrir, montrer, prendre }) {
  await ouvrir('bilans')
  const tuiles = page.locator('.tuiles .carte')
  const retour = () => bouton('Tous les bilans')
  const guide = page.locator('.corps > .guide')
  // The locators down to `saisies` aren't tied to one tool: each use finds the elements of the
  // tool open at that moment.
  const chiffres = page.locator('.corps .kpis > *')
  const calcul = page.locator('.corps .etapes-calcul')
  const saisies = page.locator('.corps .deux > .carte')
  await prendre('bilans-1', ...[0, 1, 2, 3, 4].map((i) => tuiles.nth(i)))

  await tuiles.nth(0).click()
  // `remplir` takes numbers with a point and types a comma in French, so '1.5' becomes '1,5';
  // whole numbers like this one stay the same.
  await remplir(saisies.nth(0).locator('input').nth(0), '800')
  await remplir(saisies.nth(0).locator('input').nth(1), '150')
  await remplir(saisies.nth(1).locator('input').nth(1), '20')
  await montrer(page.locator('.corps > header.carte'))
  await prendre(
    'bilans-2',
    await retour(),
    guide,
    saisies.nth(0),
    saisies.nth(1),
    page.locator('.corps > .outils small'),
    chiffres,
    calcul,
  )

  // Back to the list first: the tiles of the other tools are chosen from there.
  await (await retour()).click()
  await tuiles.nth(2).click()
  // Finds a field by its symbol. A text matches anywhere and in any case, so 'm' would fit many
  // fields; the pattern wants the field to begin with m as a whole word.
  const champ = (nom) => saisies.locator('.champ', { hasText: nom })
  await remplir(champ(/^\s*m\b/).locator('input'), '1.5')
  await remplir(champ('cp1').locator('input'), '3930')
  await remplir(champ('dT1').locator('input'), '68')
  await montrer(page.locator('.corps > header.carte'))
  // Marks 3 and 4 each frame a group of fields, the second being L, cp2 and dT2.
  await prendre(
    'bilans-3',
    saisies.locator('.coche').first(),
    champ(/^\s*m\b/),
    [champ('cp1'), champ('dT1')],
    [champ(/^\s*L\b/), champ('cp2'), champ('dT2')],
    saisies.locator('.coche').last(),
    chiffres,
    calcul,
  )

  await (await retour()).click()
  await tuiles.nth(3).click()
  // Only the card whose table has inputs, which sets the entry table apart from tables of results.
  const circuit = page.locator('.corps > .carte:has(table input)')
  const verdict = page.locator('.corps > .avis')
  // A card around others contains their text too and comes before them in the page; the last match
  // is therefore the inner one.
  const resultats = async (titre) => page.locator('.corps .carte', { hasText: await texte(titre) }).last()
  await elargir(1440)
  await prendre(
    'bilans-4',
    circuit.locator('.champ').first(),
    circuit.locator('fieldset'),
    circuit.locator('.defile'),
    await bouton('Ajouter un courant'),
  )

  await montrer(page.locator('.corps .kpis'))
  await prendre(
    'bilans-5',
    chiffres,
    verdict,
    await resultats('Débits et teneurs'),
    await resultats('Répartition dans les produits'),
    await resultats('Corrections normalisées les plus fortes'),
  )

  // copper of the final concentrate: the fourth stream, after name, nodes and flow with its deviation
  const analyse = circuit.locator('tbody tr').nth(3).locator('input').nth(5)
  // The wrong analysis goes in only now, after picture 5 has shown the results of the example as
  // it was loaded. Pictures 6 and 7 then show how the figures, the verdict and the corrections
  // react.
  await remplir(analyse, '28.5')
  await montrer(circuit)
  await prendre('bilans-6', analyse, chiffres, verdict)

  await montrer(verdict)
  await prendre(
    'bilans-7',
    verdict,
    await resultats('Débits et teneurs'),
    await resultats('Corrections normalisées les plus fortes'),
  )

  await elargir(1280)
  await montrer(circuit)
  await prendre('bilans-8', await bouton('Exporter en Excel'), await bouton("Recharger l'exemple"))
}
