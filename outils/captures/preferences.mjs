// A dairy signs the charts of a trial.
export default async function preferences({ page, langue, texte, elargir, ouvrir, prendre }) {
  await ouvrir('preferences')
  // Looks among fields and tick boxes alike, by a label that is translated first; the first match
  // counts.
  const champ = async (nom) =>
    page
      .locator('.champ, .coche')
      .filter({ hasText: await texte(nom) })
      .first()
  const apercu = page.locator('figure')
  // The preview is awaited, since a picture taken earlier could show an empty figure.
  await apercu.locator('canvas, svg').first().waitFor()
  await prendre(
    'preferences-1',
    await champ('Police'),
    await champ('Palette'),
    await champ('Résolution des PNG (ppp)'),
    await champ("Fond transparent à l'export"),
    apercu,
  )

  const titulaire = await champ('Titulaire (vide : ZarvelProcess)')
  const mention = await champ('Mention libre (60 caractères)')
  // The example texts are written for each language; the mention, 26 characters in French and 23
  // in English, stays within the 60 that its label allows.
  await titulaire.locator('input').fill(langue === 'fr' ? 'Laiterie des Trois Vallées' : 'Three Valleys Dairy')
  await mention.locator('input').fill(langue === 'fr' ? 'Essai de pasteurisation 12' : 'Pasteurisation trial 12')
  await elargir(1440)
  await prendre(
    'preferences-2',
    await champ('Afficher la signature'),
    titulaire,
    await champ('Séparateur'),
    mention,
    page.locator('output'),
    apercu,
  )
}
