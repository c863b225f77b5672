// Distillation of ethanol and water, from the step of the process to the chart.
export default async function etapes({ page, texte, bouton, cliquer, remplir, ouvrir, elargir, montrer, prendre }) {
  await ouvrir('etapes:agroalimentaire')
  const recherche = page.locator('.corps input[type=search]')
  const tuile = page.locator('.tuiles .carte')
  await cliquer('Séparation')
  await prendre(
    'etapes-1',
    await bouton('Séparation'),
    page.locator('.corps > p'),
    tuile.filter({ hasText: await texte('Distillation') }),
    recherche,
  )

  await tuile.filter({ hasText: await texte('Distillation') }).click()
  const fiche = page.locator('.corps > section.carte')
  // The calculation fold may stand directly in the body or inside a pile; the first of either is
  // taken.
  const calcul = page.locator('.corps > .pli, .corps > .pile > .pli').first()
  await prendre(
    'etapes-2',
    await bouton("Toutes les opérations de l'étape"),
    fiche.locator('header'),
    [fiche.locator('p').nth(0), fiche.locator('p').nth(1)],
    calcul.locator('summary').first(),
  )

  const guide = calcul.locator('.guide')
  // This click opens the guide for picture 3 and the same click further down closes it again. Both
  // are needed, or the open text would push the fields down in picture 4.
  await guide.locator('summary').click()
  await elargir(1440)
  await montrer(guide)
  await prendre('etapes-3', guide.locator('p').first(), guide.locator('table'), guide.locator('p').last())

  await elargir(1280)
  await guide.locator('summary').click()
  // Each field is found by its symbol and filled through `remplir`, so '0.02' is typed as '0,02'
  // in French.
  for (const [nom, valeur] of [
    ['alpha', '3.2'],
    ['xD', '0.8'],
    ['xW', '0.02'],
    ['zF', '0.2'],
  ])
    await remplir(calcul.locator('.champ', { hasText: nom }).locator('input'), valeur)
  await montrer(calcul)
  // Mark 2 frames a fold and two buttons together, wherever they stand, as one rectangle.
  await prendre(
    'etapes-4',
    calcul.locator('.champs').first(),
    [calcul.locator('.pli'), await bouton('Valeurs par défaut'), await bouton('Copier les résultats')],
    calcul.locator('.kpis'),
  )

  const graphique = page.locator('.graphique')
  await montrer(graphique)
  await prendre('etapes-5', graphique.locator('svg').last(), graphique.locator('select'), await bouton('⤓ PNG'))

  await montrer(page.locator('.entete'))
  // This stem is the same in French and in English, so it needs no translation. The search is
  // typed with the distillation still open, and its tiles are what mark 2 frames.
  await recherche.fill('pasteur')
  await prendre('etapes-6', recherche, page.locator('.tuiles .carte'))
}
