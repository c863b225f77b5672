// Mango nectar from the process library, for 5000 kg of mangoes a day over 8 hours, down to the report.
export default async function assistant(aide) {
  const { page, langue, texte, bouton, carte, cliquer, elargir, ouvrir, montrer, prendre } = aide
  await ouvrir('assistant:agroalimentaire')
  // Locators are searched anew at each use, so `saisie` still serves for the third picture, after
  // a process has been chosen.
  const etapes = page.locator('.corps > nav')
  const saisie = page.locator('.corps > .carte').first()
  const palette = await carte('Palette des opérations unitaires')
  await montrer(etapes)
  // Each argument after the name takes the next number. Here mark 1 is the step bar and mark 2 a
  // single frame around all the entry fields, so changing the order changes the numbers that
  // readers see.
  await prendre(
    'assistant-1',
    etapes,
    saisie.locator('.champ'),
    await bouton("Partir d'un procédé connu"),
    palette.locator('h2, input'),
  )

  await cliquer("Partir d'un procédé connu")
  const bibliotheque = page.locator('dialog')
  const recherche = bibliotheque.locator('input')
  // The word is typed, not looked up, so it must be given in the language of the page.
  await recherche.fill(langue === 'fr' ? 'mangue' : 'mango')
  const nectar = bibliotheque.locator('.carte', { hasText: await texte('Nectar de mangue') }).first()
  await prendre('assistant-2', recherche, nectar, nectar.locator('small').last())

  await nectar.click()
  await prendre(
    'assistant-3',
    saisie.locator('.champ, small'),
    (await carte('Schéma du procédé')).locator('ol'),
    await bouton("Ouvrir dans l'Atelier"),
    await bouton('Valider le procédé'),
  )

  await cliquer('Valider le procédé')
  const production = await carte('Ce que vous voulez produire')
  const retenus = await carte('Appareils retenus')
  // 5000 kg over 8 hours is an average of 625 kg an hour.
  await production.locator('input').nth(0).fill('5000')
  await production.locator('input').nth(1).fill('8')
  // The height follows at 16:9: 1440 gives 810. At scale 1.25 the shot is 1800 pixels wide and is
  // reduced to 1600, whereas a window of 1280 gives exactly 1600. A wider window therefore shows
  // more, in smaller text.
  await elargir(1440)
  // Scroll after the resize: the new width can move the cards, and the earlier position would no
  // longer hold.
  await montrer(production)
  await prendre(
    'assistant-4',
    production.locator('fieldset'),
    production.locator('.champ').nth(0),
    production.locator('.champ').nth(1),
    retenus.locator('header small'),
    retenus.locator('li').first(),
    await bouton('Mes appareils'),
  )

  const remplissage = retenus.locator('li', { hasText: await texte('Remplissage aseptique') })
  // The row must hold a single button, since a click on several matches is an error.
  await remplissage.getByRole('button').click()
  const choix = page.locator('dialog')
  const cartes = choix.locator('article')
  const retenue = choix.locator('article.retenu')
  // The first machine that isn't the chosen one, so that mark 5 shows the button of an
  // alternative.
  const autre = choix.locator('article:not(.retenu)').first()
  await prendre(
    'assistant-5',
    choix.locator('p').first(),
    choix.locator('.outils').first(),
    retenue,
    cartes.first().getByRole('button').first(),
    autre.getByRole('button').last(),
  )

  // Leaves the dialog without pressing any of its buttons, so the example picks no other machine.
  await page.keyboard.press('Escape')
  await cliquer('Valider les appareils')
  const pertes = await carte('Pertes de matière')
  const plis = pertes.locator('.pli')
  await elargir(1600)
  await montrer(await carte('Paramètres proposés'))
  await prendre(
    'assistant-6',
    await carte('Paramètres proposés'),
    pertes.locator('.outils'),
    plis.nth(0),
    plis.nth(1),
    await bouton('Calculer le dimensionnement'),
  )

  await cliquer('Calculer le dimensionnement')
  const chiffres = page.locator('.corps .kpis > *')
  // Finds a figure by its French label, translated first; the position in the row doesn't matter.
  const chiffre = async (nom) => chiffres.filter({ hasText: await texte(nom) })
  await elargir(1280)
  // Of a list, only the first element is brought to the top.
  await montrer(chiffres)
  await prendre(
    'assistant-7',
    await chiffre('Produit fini'),
    await chiffre('Rendement matière'),
    await chiffre("Goulot d'étranglement"),
    await chiffre('Investissement'),
    page.locator('.corps .avis').first(),
  )

  const tableau = await carte('Poste par poste')
  const colonne = async (nom) => tableau.locator('thead th', { hasText: await texte(nom) })
  // The widest window of this guide: 2200 pixels are reduced to 1600, so the text shrinks to about
  // 73 %.
  await elargir(1760)
  await montrer(tableau)
  // Mark 4 needs at least one row of class `err`. Without any, a warning is printed and the
  // picture keeps marks 1 to 3.
  await prendre(
    'assistant-8',
    await colonne('Capacité requise'),
    await colonne('Capacité installée'),
    await colonne('Utilisation'),
    tableau.locator('tbody tr.err'),
  )

  const bilan = await carte('Bilan matière')
  await elargir(1600)
  await montrer(bilan)
  await prendre(
    'assistant-9',
    bilan,
    await carte('Charge des postes'),
    bilan.locator('figcaption').locator('button, select'),
    (await carte('Rendement par étape')).locator('.defile'),
  )

  const goulot = await carte('Analyse du goulot')
  const normes = await carte('Normes du produit fini')
  await elargir(1600)
  await montrer(goulot)
  // The spread list gives four marks, one for each section; the list left as it is gives one frame
  // around three sections, mark 5.
  await prendre(
    'assistant-10',
    ...[0, 1, 2, 3].map((i) => goulot.locator('section').nth(i)),
    [0, 1, 2].map((i) => normes.locator('section').nth(i)),
  )

  await cliquer('Passer au rapport')
  const contenu = await carte("Ce que contient l'archive")
  const forme = await carte('Mise en forme')
  await elargir(1440)
  await montrer(etapes)
  await prendre(
    'assistant-11',
    etapes,
    contenu.locator('label'),
    forme.locator('.champ').nth(1),
    forme.locator('.champ').nth(2),
    forme.locator('.textes .champ'),
  )

  const fabrique = await carte("Fabriquer l'archive")
  await cliquer("Préparer l'archive")
  // `bouton` only names the button and doesn't wait for it. The archive may take longer than the
  // usual 20 seconds, so this wait has a limit of its own.
  await (await bouton("Enregistrer l'archive")).waitFor({ timeout: 60_000 })
  await elargir(1280)
  // Scrolled only once the archive is ready, as its buttons and list may change the height of the
  // page.
  await montrer(forme)
  await prendre(
    'assistant-12',
    await bouton("Préparer l'archive"),
    fabrique.locator('ul'),
    await bouton("Enregistrer l'archive"),
    await bouton('Revenir aux résultats'),
  )
}
