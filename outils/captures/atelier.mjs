// Pasteurised mango purée: four operations for 2000 kg/h, one of them set, then the calculation note.
export default async function atelier(aide) {
  const { page, langue, texte, bouton, carte, cliquer, elargir, ouvrir, montrer, prendre } = aide
  await ouvrir('atelier:agroalimentaire')
  const session = page.locator('.corps > .carte').first()
  const palette = await carte('Palette des opérations unitaires')
  // Serves for both windows of this guide, the context and the block: it stands for whichever
  // dialog is open when it is used.
  const fenetre = page.locator('dialog')
  await elargir(1440)
  await prendre(
    'atelier-1',
    session.locator('.champ'),
    session.locator('.outils > span:has(b)'),
    await bouton('Définir le contexte du procédé'),
    palette.locator('h2, input'),
  )

  await elargir(1280)
  await cliquer('Définir le contexte du procédé')
  // The fields are taken by position, so their order in the window matters: product, flow, name.
  const [produit, debit, nom] = [0, 1, 2].map((i) => fenetre.locator('.champ').nth(i))
  // The option is chosen by its visible label, which changes with the language, hence the
  // translation.
  await produit.locator('select').selectOption({ label: await texte('Purée / coulis') })
  await debit.locator('input').fill('2000')
  await nom.locator('input').fill(langue === 'fr' ? 'Purée de mangue' : 'Mango purée')
  await prendre('atelier-2', produit, debit, nom, await bouton('Appliquer aux blocs existants'))
  await page.keyboard.press('Escape')

  // The search is limited to the palette: a block already on the line may carry the same name as
  // the button that adds it.
  for (const operation of ['Tamisage', 'Mélange / agitation', 'Pasteurisation', 'Dosage / remplissage'])
    await cliquer(operation, palette)
  await session.locator('input').fill(langue === 'fr' ? 'Purée pasteurisée' : 'Pasteurised purée')
  const schema = await carte('Schéma de la ligne')
  const synthese = await carte('Synthèse de la ligne')
  const bloc = schema.locator('article', { hasText: await texte('Pasteurisation') })
  // `montrer` brings a card to the top but doesn't move the rail inside it. This puts the rail
  // back at its left end, so that the first blocks are in the picture.
  const debuter = () => schema.locator('ol').evaluate((rail) => rail.scrollTo({ left: 0, behavior: 'instant' }))
  await elargir(1440)
  await montrer(synthese)
  await debuter()
  await prendre(
    'atelier-3',
    synthese.locator('.kpis > *'),
    schema.locator('ol'),
    schema.locator('article .puce').first(),
    palette.locator('h2, input'),
  )

  await bloc.locator('.coeur').click()
  const calcul = fenetre.locator('.pli').first()
  await elargir(1280)
  // Lists in brackets share a mark: the first two paragraphs are mark 1, the second and third
  // folds mark 5.
  await prendre(
    'atelier-4',
    [0, 1].map((i) => fenetre.locator('p').nth(i)),
    calcul.locator('.guide'),
    calcul.locator('.champs').first(),
    calcul.locator('.kpis > *'),
    [1, 2].map((i) => fenetre.locator('.pli').nth(i)),
    await bouton('Enregistrer dans le bloc'),
  )

  // The block is saved before the next picture, which shows the line's figures with this operation
  // set.
  await cliquer('Enregistrer dans le bloc')
  await elargir(1440)
  await montrer(synthese)
  await debuter()
  const chiffre = async (libelle) => synthese.locator('.kpis > *', { hasText: await texte(libelle) })
  await prendre(
    'atelier-5',
    await chiffre('Sortie de ligne'),
    await chiffre('Blocs à régler'),
    bloc.locator('.puce'),
    schema.locator('.fleche').nth(1),
  )

  await montrer(page.locator('.entete'))
  // Mark 1 frames two buttons. They are searched in the session card because a name matches in
  // part: 'Enregistrer' alone would also fit other buttons of the page.
  await prendre(
    'atelier-6',
    [await bouton('Enregistrer', session), await bouton('Enregistrer sous…', session)],
    await bouton('Charger…'),
    await bouton("Envoyer vers l'assistant"),
    await bouton('Rapport et exports'),
  )

  await cliquer('Rapport et exports')
  await cliquer("Préparer l'archive")
  const enregistrer = await bouton("Enregistrer l'archive")
  // Preparing the archive gets up to 60 seconds; the picture needs the finished list and the save
  // button.
  await enregistrer.waitFor({ timeout: 60_000 })
  // 1840 by 1035, reduced to about 70 %, to hold the contents, the layout and the making of the
  // archive together.
  await elargir(1840)
  const contenu = await carte("Ce que contient l'archive")
  await montrer(contenu)
  await prendre(
    'atelier-7',
    contenu.locator('label'),
    await carte('Mise en forme'),
    await bouton("Préparer l'archive"),
    (await carte("Fabriquer l'archive")).locator('ul'),
    enregistrer,
  )
}
