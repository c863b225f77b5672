/*
 * Holds the bilingual illustrated guide to the settings that charts share: font, palette, image
 * resolution, background and signature. It is pure data, built once when the module loads:
 * `illustrer` joins the common paragraph on the assistant to the `ia` part and splits the `tx`
 * pairs into a French and an English guide. `registre.ts` registers the result in `pasIllustres`
 * under `preferences`. That id has no entry in `guidesModules`, so `chercherPages` can keep the
 * page in its results only because of this illustrated guide.
 */
import { tx } from '#commun/index.ts'
import { DEMANDER, illustrer } from './illustrer.ts'

/**
 * `ia` has no `texte` of its own: the parameter type of `illustrer` leaves it out, and the
 * function supplies the one common to these guides. The `texte` inside `ia.etapes` is a different
 * field, the caption of that one picture. Marks start again at ① with each picture, ① to ⑤ for
 * `preferences-1` and ① to ⑥ for `preferences-2`, so a point added in the middle shifts the marks
 * after it. The 60 characters, the ten colours and the 150, 300 and 600 resolutions are restated
 * here as text, so they must be updated by hand when the settings change.
 */
export const preferences = illustrer({
  intro: tx(
    "Les réglages communs aux graphiques de ZarvelProcess : la police, la palette, la finesse des images et la <b>signature</b> inscrite au pied de chaque graphique. Ils s'appliquent aussitôt, avec un aperçu, et restent sur cet ordinateur.",
    'The settings that the charts of ZarvelProcess share: the font, the palette, the sharpness of the images and the <b>signature</b> at the foot of each chart. They apply at once, with a preview, and stay on this computer.',
  ),
  quand: [
    tx(
      "Accorder les graphiques à la police et aux couleurs d'un rapport ou d'une revue.",
      'To match the charts to the font and colours of a report or a journal.',
    ),
    tx("Obtenir des images nettes à l'impression.", 'To get images that are sharp in print.'),
    tx(
      "Signer les graphiques du nom d'une entreprise, d'un laboratoire ou d'un projet.",
      'To sign the charts with the name of a company, a laboratory or a project.',
    ),
  ],
  etapes: [
    {
      titre: tx("Régler l'allure des graphiques", 'Setting the look of the charts'),
      capture: 'preferences-1',
      points: [
        tx(
          '① La police des textes : prenez celle de votre rapport.',
          '① The font of the texts: take the one of your report.',
        ),
        tx(
          '② La palette, ici <i>QUARN (publication)</i>. Ses dix premières couleurs sont montrées dessous.',
          '② The palette, here <i>QUARN (publication)</i>. Its first ten colours are shown below it.',
        ),
        tx(
          "③ La résolution des images PNG : 150 pour l'écran, 300 pour un rapport imprimé, 600 pour une affiche.",
          '③ The resolution of PNG images: 150 for the screen, 300 for a printed report, 600 for a poster.',
        ),
        tx(
          '④ Un fond transparent, pour poser le graphique sur une page ou une diapositive de couleur.',
          '④ A transparent background, to place the chart on a coloured page or slide.',
        ),
        tx(
          "⑤ L'aperçu suit chaque réglage. Passez la souris dessus : <b>PNG</b>, <b>SVG</b> et <b>Copier</b> essaient l'export.",
          '⑤ The preview follows each setting. Move the mouse over it: <b>PNG</b>, <b>SVG</b> and <b>Copy</b> try out the export.',
        ),
      ],
    },
    {
      titre: tx('Signer les graphiques', 'Signing the charts'),
      capture: 'preferences-2',
      points: [
        tx('① Cochez pour que la signature apparaisse.', '① Tick the box to make the signature appear.'),
        tx(
          "② Le titulaire, ici une laiterie. Vide, c'est ZarvelProcess.",
          '② The holder, here a dairy. Empty, it is ZarvelProcess.',
        ),
        tx(
          '③ Le signe entre le titulaire et la mention, une barre oblique au départ.',
          '③ The sign between the holder and the free text, a slash to begin with.',
        ),
        tx(
          "④ La mention libre, 60 caractères au plus : le nom d'un essai, une date, un lot.",
          '④ The free text, 60 characters at most: the name of a trial, a date, a batch.',
        ),
        tx("⑤ La signature telle qu'elle sera écrite.", '⑤ The signature as it will be written.'),
        tx('⑥ Elle se place en bas à gauche du graphique.', '⑥ It stands at the lower left of the chart.'),
      ],
    },
  ],
  ia: {
    demande: tx(
      'Mets les graphiques en Arial, les PNG à 600 ppp, et signe-les « Laiterie des Trois Vallées ».',
      'Set the charts in Arial, the PNG images to 600 dpi, and sign them « Three Valleys Dairy ».',
    ),
    etapes: [
      {
        titre: DEMANDER,
        capture: 'preferences-ia-1',
        texte: tx(
          "L'assistant change ces réglages pour vous ; l'aperçu les montre aussitôt.",
          'The assistant changes these settings for you; the preview shows them at once.',
        ),
      },
    ],
  },
  astuces: [
    tx(
      'La police et la signature valent pour tous les graphiques : réglez-les avant de préparer un rapport.',
      'The font and the signature apply to all charts: set them before you prepare a report.',
    ),
    tx(
      "Pour une impression en noir et blanc, choisissez une palette contrastée et jugez-la sur l'aperçu.",
      'For printing in black and white, choose a palette with contrast and judge it on the preview.',
    ),
  ],
})
