/** Tanks, conveyors and pipes, as the palette offers them. */
import type { Langue } from '#commun/index.ts'
import { catalogueProduitsSim } from '#page/catalogues/index.ts'
import { type Bilingue, chiffres, lire, lireLigne, type Paire } from './lignes.ts'
import type { CatalogueSim, CuveCatalogue, TypeMateriel } from './types.ts'

/**
 * Puts the tables below into one language. Each call makes new rows, since lireLigne spreads the
 * row and replaces its two text pairs with strings: for 'en' the row 'silo' leaves with the name
 * 'Silo or hopper', its id and its figures unchanged. The spread is shallow, so the `defauts` of a
 * conveyor is one object shared by the results of both languages. The tables are constants
 * declared further down, so this can be called only once the module has been evaluated.
 */
export function materiel(langue: Langue): Pick<CatalogueSim, 'cuves' | 'convoyeurs' | 'materiaux' | 'dn'> {
  // The order of each table is the order of the result. Materials leave as pairs of id and label,
  // not as objects, because they have no description. The diameters are copied: a caller who sorts
  // or extends his list would otherwise change it for the calls after his.
  return {
    cuves: CUVES.map((cuve) => lireLigne(cuve, langue)),
    convoyeurs: convoyeurs.map((convoyeur) => lireLigne(convoyeur, langue)),
    materiaux: MATERIAUX.map(([id, nom]) => [id, lire(nom, langue)]),
    dn: [...DN],
  }
}

/**
 * In ascending order, and without texts, so both languages get the same numbers. The result hands
 * them on in this order and nothing sorts them later, so a new size belongs in its place between
 * its neighbours.
 */
const DN = [15, 20, 25, 32, 40, 50, 65, 80, 100, 125, 150, 200, 250, 300, 350, 400, 500, 600]

/**
 * The id is the same in both languages, and only the label changes: 'inox' is read as 'Acier
 * inoxydable' or 'Stainless steel'. A label that is the same in both, such as PVC, is still
 * written twice, because a pair has exactly two places and lire picks one of them without falling
 * back on the other.
 */
const MATERIAUX: readonly (readonly [id: string, nom: Paire])[] = [
  ['inox', ['Acier inoxydable', 'Stainless steel']],
  ['acier', ['Acier au carbone', 'Carbon steel']],
  ['galva', ['Acier galvanisé', 'Galvanised steel']],
  ['fonte', ['Fonte', 'Cast iron']],
  ['pvc', ['PVC', 'PVC']],
  ['pehd', ['Polyéthylène (PEHD)', 'Polyethylene (HDPE)']],
  ['flexible', ['Flexible caoutchouc', 'Rubber hose']],
  ['beton', ['Béton', 'Concrete']],
]

/**
 * Unlike the conveyors, tanks carry their own figures here, in metres, next to their texts.
 * Bilingue replaces only the name and the description, so the compiler still demands a diameter
 * and a height on each row, while the length stays optional and is given for the horizontal tank
 * alone. There the height equals the diameter, 2 m for both, and the 6 m lie along the axis. The
 * sphere likewise has 8 m for both, so a change to one of these figures has to be made to the
 * other as well.
 */
const CUVES: readonly Bilingue<CuveCatalogue>[] = [
  {
    id: 'verticale',
    nom: ['Cuve verticale à fonds bombés', 'Vertical tank with dished ends'],
    desc: [
      'Stockage tampon et préparation de liquides. Les fonds bombés tiennent une légère pression et se vident bien, sauf si le produit décante.',
      'Buffer storage and preparation of liquids. The dished ends stand a slight pressure and drain well, unless the product settles.',
    ],
    diametre_m: 2,
    hauteur_m: 2.6,
  },
  {
    id: 'agitee',
    nom: ['Cuve agitée', 'Agitated tank'],
    desc: [
      "Mélange, dissout et garde les solides en suspension. L'agitateur ne travaille que si le liquide couvre ses pales.",
      'Mixes, dissolves and keeps solids in suspension. The agitator only works while the liquid covers its blades.',
    ],
    diametre_m: 1.8,
    hauteur_m: 2.2,
  },
  {
    id: 'ouverte',
    nom: ['Bac ouvert', 'Open tank'],
    desc: [
      "Bac de réception, fosse ou bassin à l'air libre. Le produit s'évapore, se salit et ne tient aucune pression.",
      'Receiving tank, pit or basin open to the air. The product evaporates, gets dirty and is held without pressure.',
    ],
    diametre_m: 2.5,
    hauteur_m: 1.5,
  },
  {
    id: 'conique',
    nom: ['Cuve à fond conique', 'Cone-bottom tank'],
    desc: [
      "Se vide jusqu'au bout d'un produit qui décante : levure, lait de chaux, amidon. Le cône prend de la hauteur sous la cuve.",
      'Drains to the last of a product that settles: yeast, milk of lime, starch. The cone takes height below the tank.',
    ],
    diametre_m: 1.8,
    hauteur_m: 3,
  },
  {
    id: 'conique_agitee',
    nom: ['Cuve cylindro-conique agitée', 'Agitated cylindro-conical tank'],
    desc: [
      'Mélange puis vide entièrement sirops, pulpes et boues. Sous le niveau des pales, le cône ne brasse plus.',
      'Mixes syrups, pulps and slurries, then drains them completely. Below the blades the cone is no longer stirred.',
    ],
    diametre_m: 1.8,
    hauteur_m: 3,
  },
  {
    id: 'horizontale',
    nom: ['Réservoir horizontal', 'Horizontal tank'],
    desc: [
      'Gazole, GPL et produits sous pression, là où la hauteur manque. Le niveau ne suit pas le volume : il bouge vite près du fond et du sommet.',
      'Diesel, LPG and products under pressure, where there is no height. The level does not follow the volume: it moves fast near bottom and top.',
    ],
    diametre_m: 2,
    hauteur_m: 2,
    longueur_m: 6,
  },
  {
    id: 'toit_conique',
    nom: ['Bac à toit conique', 'Cone-roof tank'],
    desc: [
      "Grand stockage à la pression atmosphérique : eau, mélasse, fioul. Un produit volatil se perd par l'évent.",
      'Large storage at atmospheric pressure: water, molasses, fuel oil. A volatile product is lost through the vent.',
    ],
    diametre_m: 8,
    hauteur_m: 7,
  },
  {
    id: 'toit_flottant',
    nom: ['Bac à toit flottant', 'Floating-roof tank'],
    desc: [
      'Brut, essence et autres produits volatils : le toit repose sur le liquide et ne laisse pas de vapeur au-dessus. Le bac ne se vide pas sous les pieds du toit.',
      'Crude, gasoline and other volatile products: the roof rests on the liquid and leaves no vapour above it. The tank is not emptied below the legs of the roof.',
    ],
    diametre_m: 20,
    hauteur_m: 12,
  },
  {
    id: 'sphere',
    nom: ['Sphère de stockage', 'Storage sphere'],
    desc: [
      'GPL et autres gaz liquéfiés sous pression, en grand volume. Se remplit à 85 % au plus : le liquide se dilate à la chaleur.',
      'LPG and other liquefied gases under pressure, in large volumes. Filled to 85% at most, as the liquid expands in the heat.',
    ],
    diametre_m: 8,
    hauteur_m: 8,
  },
  {
    id: 'silo',
    nom: ['Silo ou trémie', 'Silo or hopper'],
    desc: [
      'Grains, farine, minerai et autres solides en vrac. Un produit humide ou collant forme une voûte au-dessus de la sortie.',
      'Grain, flour, ore and other bulk solids. A damp or sticky product forms an arch above the outlet.',
    ],
    diametre_m: 3,
    hauteur_m: 8,
  },
]

/** The figures are those of the process library. */
const TEXTES_CONVOYEURS: readonly Bilingue<TypeMateriel>[] = [
  {
    id: 'bande',
    nom: ['Convoyeur à bande', 'Belt conveyor'],
    desc: [
      'Vrac, caisses et sacs, sur de longues distances et pour peu de puissance. Pente de 18° au plus.',
      'Bulk goods, crates and sacks, over long distances and for little power. Slope of 18° at most.',
    ],
  },
  {
    id: 'vis',
    nom: ["Vis d'Archimède (transporteur à vis)", 'Screw conveyor'],
    desc: [
      'Poudres et grains dans une auge fermée, sans poussière. Perd du débit en montant et casse les produits fragiles.',
      'Powders and grain in a closed trough, without dust. It loses flow as it climbs and breaks fragile products.',
    ],
  },
  {
    id: 'godets',
    nom: ['Élévateur à godets', 'Bucket elevator'],
    desc: [
      'Monte grains et granulés à la verticale sur très peu de place. Un produit collant reste dans les godets.',
      'Lifts grain and granules vertically in very little space. A sticky product stays in the buckets.',
    ],
  },
  {
    id: 'pneumatique',
    nom: ['Transport pneumatique', 'Pneumatic conveying'],
    desc: [
      "Poudres poussées par l'air dans un tuyau, par n'importe quel chemin. Dix fois plus d'énergie qu'une bande.",
      'Powders pushed by air through a pipe, along any route. Ten times the energy of a belt.',
    ],
  },
  {
    id: 'vibrant',
    nom: ['Couloir vibrant', 'Vibrating feeder'],
    desc: [
      'Sort un débit régulier de la trémie, sur quelques mètres presque horizontaux.',
      'Takes a steady flow from the hopper, over a few almost horizontal metres.',
    ],
  },
  {
    id: 'rouleaux',
    nom: ['Convoyeur à rouleaux', 'Roller conveyor'],
    desc: [
      "Caisses, cartons et palettes à fond plat, à l'horizontale ou en légère descente.",
      'Crates, cartons and pallets with a flat bottom, horizontal or slightly downhill.',
    ],
  },
  {
    id: 'raclettes',
    nom: ['Transporteur à raclettes (chaîne)', 'Drag chain conveyor'],
    desc: [
      "Grains et vrac tirés dans un caisson étanche, jusqu'à 30° de pente. La chaîne s'use et use le produit.",
      'Grain and bulk goods drawn through a sealed casing, at slopes of up to 30°. The chain wears, and wears the product.',
    ],
  },
  {
    id: 'goulotte',
    nom: ['Goulotte gravitaire', 'Gravity chute'],
    desc: [
      'Le produit glisse de lui-même, sans énergie. Il lui faut au moins 30° de descente.',
      'The product slides by itself, without energy. It needs a fall of at least 30°.',
    ],
  },
  {
    id: 'chariot',
    nom: ['Chariot, benne ou camion', 'Forklift, skip or truck'],
    desc: [
      "Porte des lots d'un poste à l'autre. Rien n'arrive entre deux voyages.",
      'Carries batches from one station to the next. Nothing arrives between two trips.',
    ],
  },
  {
    id: 'manuel',
    nom: ['Déchargement manuel (sacs)', 'Manual unloading (sacks)'],
    desc: [
      "Au rythme de l'équipe : environ 1 t/h par personne avec des sacs de 50 kg.",
      'At the pace of the crew: about 1 t/h per person with 50 kg sacks.',
    ],
  },
]

/**
 * Joins the texts to the figures once, while the module is evaluated, and both languages then read
 * from the result. A text without figures therefore makes the import of this module fail, rather
 * than leaving a conveyor without settings to be found later. The texts lead: they set the order,
 * and a conveyor that the library has but that has no text here does not appear, without any
 * error.
 */
const convoyeurs = TEXTES_CONVOYEURS.map((textes) => {
  // The ids are the only link between the two tables and must match exactly. If the library held
  // an id twice, the first one would count. When nothing matches, find gives undefined, which is
  // left for chiffres to refuse.
  const type = catalogueProduitsSim.convoyeurs.find(({ id }) => id === textes.id)
  // Only `defauts` is taken from the library, so its other fields cannot replace the texts written
  // here. It is the library's own object and not a copy: a change made through a catalogue row
  // would reach the library too. For an unmatched id such as 'bande', chiffres throws "no figures
  // for the type bande".
  return { ...textes, defauts: chiffres(type, textes.id).defauts }
})
