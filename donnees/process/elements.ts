/** Pumps, valves, instruments and strainers: what sits on a pipe. */
import type { Langue } from '#commun/index.ts'
import { POMPES, VANNES } from '#sim/moteur/index.ts'
import { type Bilingue, chiffres, lireLigne } from './lignes.ts'
import type { CatalogueSim, InstrumentCatalogue, TypeMateriel, VanneCatalogue } from './types.ts'

/**
 * Gives the three lists in one language. The rows are prepared once, at load, with both languages
 * side by side, and each call reads them anew through lireLigne. To add a pump or a valve takes a
 * text here and an entry under the same id in the engine's POMPES or VANNES, since the figures are
 * fetched by that id. An instrument needs its row in INSTRUMENTS and nothing else from this
 * module.
 */
export function elements(langue: Langue): Pick<CatalogueSim, 'pompes' | 'vannes' | 'instruments'> {
  // The keys are fields of the catalogue, the values come from the module's constants of the same
  // name. Each pair holds French first and English second, an order that the new rows must keep:
  // for 'centrifuge', the name is 'Centrifuge' in French and 'Centrifugal' in English. Since map
  // keeps the order, the lists come out as they are written below, starting with the centrifugal
  // pump, the ball valve and the flowmeter.
  return {
    pompes: pompes.map((pompe) => lireLigne(pompe, langue)),
    vannes: vannes.map((vanne) => lireLigne(vanne, langue)),
    instruments: INSTRUMENTS.map((instrument) => lireLigne(instrument, langue)),
  }
}

/** The figures are those of the engine. */
const TEXTES_POMPES: readonly Bilingue<TypeMateriel>[] = [
  {
    id: 'centrifuge',
    nom: ['Centrifuge', 'Centrifugal'],
    desc: [
      "La plus courante, pour les liquides clairs et fluides. Ne s'amorce pas seule, et un produit épais lui fait perdre débit et rendement.",
      'The usual one, for clear, thin liquids. It does not prime itself, and a thick product costs it flow and efficiency.',
    ],
  },
  {
    id: 'multicellulaire',
    nom: ['Centrifuge multicellulaire', 'Multistage centrifugal'],
    desc: [
      'Plusieurs roues en série pour les fortes pressions : eau de chaudière, osmose inverse. Le moindre solide use ses jeux étroits.',
      'Several impellers in series for high pressures: boiler feed, reverse osmosis. Any solids wear its narrow clearances.',
    ],
  },
  {
    id: 'auto_amorcante',
    nom: ['Centrifuge auto-amorçante', 'Self-priming centrifugal'],
    desc: [
      "Vide l'air de son aspiration : fosses et citernes en contrebas, à 7 m au plus. Rendement inférieur à celui d'une centrifuge simple.",
      'Clears the air from its suction: pits and tanks below it, by 7 m at most. Less efficient than a plain centrifugal pump.',
    ],
  },
  {
    id: 'vortex',
    nom: ['Centrifuge à roue vortex', 'Vortex impeller centrifugal'],
    desc: [
      'La roue en retrait laisse passer morceaux et fibres : eaux usées, eaux de lavage. La moitié de la puissance est perdue en tourbillon.',
      'The recessed impeller lets pieces and fibres pass: wastewater, washing water. Half of the power is lost in the vortex.',
    ],
  },
  {
    id: 'boues',
    nom: ['Pompe à boues (pulpe minérale)', 'Slurry pump (mineral slurry)'],
    desc: [
      "Caoutchouc ou fonte dure pour les pulpes abrasives. Vitesse à garder basse, car l'usure monte avec son cube.",
      'Rubber or hard iron for abrasive slurries. Keep its speed low, as wear rises with the cube of it.',
    ],
  },
  {
    id: 'immergee',
    nom: ['Pompe immergée', 'Submersible pump'],
    desc: [
      'Posée au fond du forage, du puits ou de la fosse : rien à amorcer. Le moteur se refroidit dans le liquide et brûle à sec.',
      'Stands at the bottom of the borehole, well or pit, so nothing has to be primed. The liquid cools its motor, which burns out when dry.',
    ],
  },
  {
    id: 'lobes',
    nom: ['Volumétrique à lobes', 'Lobe positive-displacement'],
    desc: [
      'Produits épais et morceaux tendres, sans les abîmer : yaourt, fruits en sirop, caillé. Un liquide très fluide fuit entre les lobes.',
      'Thick products and soft pieces, handled gently: yoghurt, fruit in syrup, curd. A thin liquid leaks back between the lobes.',
    ],
  },
  {
    id: 'engrenages',
    nom: ['Volumétrique à engrenages', 'Gear positive-displacement'],
    desc: [
      'Huile, chocolat, bitume : débit régulier sous forte pression. Aucun solide, et un produit qui lubrifie.',
      'Oil, chocolate, bitumen: a steady flow at high pressure. No solids, and only products that lubricate.',
    ],
  },
  {
    id: 'vis_excentree',
    nom: ['Volumétrique à vis excentrée (monopompe)', 'Progressive cavity pump (positive-displacement)'],
    desc: [
      'Les produits les plus épais, avec leurs morceaux : purée, marc, boues déshydratées. Quelques minutes à sec détruisent le stator.',
      'The thickest products, pieces included: purée, pomace, dewatered sludge. A few minutes of dry running destroy the stator.',
    ],
  },
  {
    id: 'peristaltique',
    nom: ['Péristaltique', 'Peristaltic'],
    desc: [
      'Le produit ne touche que le tuyau : acides, lait de chaux, levure. Le tuyau se change, et la pression reste modérée.',
      'The product touches nothing but the hose: acids, milk of lime, yeast. The hose needs replacing, and the pressure stays moderate.',
    ],
  },
  {
    id: 'membrane',
    nom: ['Pneumatique à double membrane', 'Air-operated double diaphragm'],
    desc: [
      "Marche à l'air comprimé, à sec comme vanne fermée : solvants, colles, transferts. L'air coûte cher et le débit bat.",
      'Runs on compressed air, even dry or against a shut valve: solvents, glues, transfers. The air is expensive and the flow pulsates.',
    ],
  },
  {
    id: 'piston',
    nom: ['Volumétrique à piston', 'Piston positive-displacement'],
    desc: [
      'Très hautes pressions avec un bon rendement : homogénéisation, nettoyage, injection. Débit pulsé, et une soupape de sûreté indispensable.',
      'Very high pressures at a good efficiency: homogenising, cleaning, injection. The flow pulsates, and a relief valve is a must.',
    ],
  },
  {
    id: 'doseuse',
    nom: ['Pompe doseuse', 'Dosing pump'],
    desc: [
      'Petits débits précis de réactifs, colorants et enzymes, réglables en marche. Ne transfère pas un lot.',
      'Small, accurate flows of reagents, colours and enzymes, adjustable while running. Not for moving a batch.',
    ],
  },
]

/**
 * Joins each text with the engine's entry of the same id, so that a figure is written in one place
 * and the catalogue cannot drift from what is simulated. To change an efficiency, change POMPES;
 * to change a description, change the text above. The join runs once at load, so it has to stand
 * below TEXTES_POMPES, which cannot be read before its declaration, and it does not follow a later
 * change of the engine's table.
 */
const pompes = TEXTES_POMPES.map((textes) => {
  // An entry may leave out amorce, which then counts as false, so auto_amorcante is a plain yes or
  // no as long as the engine's value is one. The default applies to undefined alone, not to null.
  // vol gets no default here: it is tested as it comes on the last line, where a missing value
  // means a pump that is not positive-displacement. The id goes along as the second argument, as
  // it does for the valves.
  const { vol, glis, visc, sol, amorce = false, eta, npshr } = chiffres(POMPES[textes.id], textes.id)
  // Renames the engine's short keys to the names that settings have in the catalogue, without
  // converting anything. The figures must therefore already be in the unit that the new name
  // states: an eta of 70 becomes a rendement_pct of 70, whereas 0.7 would read as less than one
  // percent. These five settings are given to pumps of both kinds.
  const defauts = { visc_max_pas: visc, solides_mm: sol, auto_amorcante: amorce, rendement_pct: eta, npshr_m: npshr }
  // The slip goes only to positive-displacement pumps. With vol true and glis 5, the row has
  // volumetrique true and six settings, glissement 5 among them; without vol, it has volumetrique
  // false and the five common ones, and the key glissement is absent rather than undefined. The
  // texts are spread unchanged, still as pairs of languages, because the language is chosen later,
  // in elements.
  return { ...textes, volumetrique: vol ?? false, defauts: vol ? { ...defauts, glissement: glis } : defauts }
})

/** The flow characteristic is that of the engine. */
const TEXTES_VANNES: readonly Bilingue<Omit<VanneCatalogue, 'carac'>>[] = [
  {
    id: 'boisseau',
    nom: ['Robinet à tournant sphérique', 'Ball valve'],
    desc: [
      "Ouvre et ferme d'un quart de tour, sans perte de charge. Règle mal un débit.",
      'Opens and shuts with a quarter turn and no pressure drop. Poor at controlling a flow.',
    ],
    actionneur: 'manuel',
  },
  {
    id: 'opercule',
    nom: ['Vanne à opercule', 'Gate valve'],
    desc: [
      'Isole les grosses conduites, grande ouverte ou fermée. Entrouverte, elle vibre et son siège se creuse.',
      'Isolates large pipes, fully open or shut. Half open it vibrates and its seat wears away.',
    ],
    actionneur: 'manuel',
  },
  {
    id: 'papillon',
    nom: ['Vanne papillon', 'Butterfly valve'],
    desc: [
      'Légère et bon marché dans les grands diamètres, règle entre 30 et 70 %. Le disque reste dans le passage et arrête les morceaux.',
      'Light and cheap in large diameters, controls between 30 and 70%. The disc stays in the way and catches pieces.',
    ],
    actionneur: 'manuel',
  },
  {
    id: 'soupape',
    nom: ['Robinet à soupape (globe)', 'Globe valve'],
    desc: [
      'Règle finement eau, vapeur et gaz. Perd de la pression même grand ouvert.',
      'Fine control of water, steam and gas. Costs pressure even when fully open.',
    ],
    actionneur: 'manuel',
  },
  {
    id: 'membrane',
    nom: ['Vanne à membrane', 'Diaphragm valve'],
    desc: [
      'Le produit ne touche ni presse-étoupe ni ressort : aseptique, acides, pulpes. La membrane limite pression et température.',
      'The product touches neither packing nor spring: aseptic lines, acids, slurries. The diaphragm limits pressure and temperature.',
    ],
    actionneur: 'manuel',
  },
  {
    id: 'pointeau',
    nom: ['Vanne à pointeau', 'Needle valve'],
    desc: [
      'Réglage très fin de petits débits : échantillon, dosage, air. Se bouche avec le moindre solide.',
      'Very fine control of small flows: sampling, dosing, air. Any solids block it.',
    ],
    actionneur: 'manuel',
  },
  {
    id: 'tournant',
    nom: ['Robinet à tournant conique', 'Plug valve'],
    desc: [
      "Quart de tour robuste pour produits chargés ou collants, sans cavité où ils s'accumulent. Plus dur à manœuvrer qu'une vanne à bille.",
      'A sturdy quarter turn for loaded or sticky products, without a cavity where they build up. Harder to turn than a ball valve.',
    ],
    actionneur: 'manuel',
  },
  {
    id: 'clapet',
    nom: ['Clapet anti-retour', 'Check valve'],
    desc: [
      'Laisse passer dans un seul sens : la conduite ne se vide pas dans la pompe arrêtée. Ne remplace pas une vanne fermée.',
      'Lets the flow pass one way only, so that the pipe does not run back through a stopped pump. No substitute for a shut valve.',
    ],
    actionneur: 'aucun',
  },
  {
    id: 'reglage',
    nom: ['Vanne de régulation (automatisée)', 'Control valve (automated)'],
    desc: [
      "Tient un débit, un niveau ou une pression par sa boucle de régulation. Demande de l'air comprimé et une perte de charge à lui laisser.",
      'Holds a flow, level or pressure through its control loop. Needs compressed air and a pressure drop to work with.',
    ],
    actionneur: 'pneumatique',
  },
  {
    id: 'motorisee',
    nom: ['Vanne motorisée tout-ou-rien', 'Motorised on/off valve'],
    desc: [
      "S'ouvre et se ferme à distance, en une quinzaine de secondes. Sans courant, elle reste où elle est.",
      'Opens and shuts from a distance, in some fifteen seconds. Without power it stays where it is.',
    ],
    actionneur: 'electrique',
  },
  {
    id: 'electrovanne',
    nom: ['Électrovanne', 'Solenoid valve'],
    desc: [
      'Coupe en une seconde eau, air ou vapeur dans de petits diamètres. Demande un liquide propre, et ses fermetures donnent des coups de bélier.',
      'Shuts off water, air or steam in one second, in small diameters. Needs a clean liquid, and its closing causes water hammer.',
    ],
    actionneur: 'solenoide',
  },
  {
    id: 'trois_voies',
    nom: ['Vanne trois voies', 'Three-way valve'],
    desc: [
      'Mélange deux courants ou en dévie un : retour de pasteurisateur, eau tiède. Ne coupe jamais tout le passage.',
      'Mixes two streams or diverts one: pasteuriser return, lukewarm water. It never shuts off the whole flow.',
    ],
    actionneur: 'manuel',
  },
]

/**
 * Takes the flow characteristic, and nothing else, from the engine's entry of the same id;
 * TEXTES_VANNES is typed without it, so it has one source. The actuator is a matter of the text
 * list instead: 'reglage' is pneumatic, and 'clapet' has 'aucun' because the flow itself moves it.
 * 'membrane' names both a pump and a valve, which does no harm, since each is looked up in its own
 * table; an id has to be unique within its list only.
 */
const vannes = TEXTES_VANNES.map((vanne) => ({ ...vanne, carac: chiffres(VANNES[vanne.id], vanne.id).carac }))

/**
 * These rows are complete as written: no engine figures are joined to them, unlike the pumps and
 * valves. genre tells the devices that measure from the strainer, which sits on the pipe in the
 * same way but holds particles back, and 'filtre_y' is the one row with 'filtre'. A new row needs
 * an id, a genre and both languages of nom and desc. Only those two texts may differ between
 * languages, as the catalogue's tests compare the remaining fields of the French and English
 * versions.
 */
const INSTRUMENTS: readonly Bilingue<InstrumentCatalogue>[] = [
  {
    id: 'debitmetre',
    genre: 'instrument',
    nom: ['Débitmètre (FT)', 'Flowmeter (FT)'],
    desc: [
      'Mesure le débit de la conduite et peut servir de mesure à une boucle de régulation. Une conduite à moitié pleine le trompe.',
      'Measures the flow of the pipe and can be the measurement of a control loop. A half-full pipe misleads it.',
    ],
  },
  {
    id: 'manometre',
    genre: 'instrument',
    nom: ['Manomètre (PI)', 'Pressure gauge (PI)'],
    desc: [
      'Donne la pression à son endroit de la conduite : avant la pompe, après le filtre.',
      'Gives the pressure at its point of the pipe: before the pump, after the filter.',
    ],
  },
  {
    id: 'thermometre',
    genre: 'instrument',
    nom: ['Thermomètre (TI)', 'Thermometer (TI)'],
    desc: [
      'Température du produit qui passe, à titre indicatif.',
      'Temperature of the passing product, for information.',
    ],
  },
  {
    id: 'densimetre',
    genre: 'instrument',
    nom: ['Densimètre (DT)', 'Densimeter (DT)'],
    desc: [
      'Suit la densité du produit qui passe et peut commander une déviation : début et fin de produit, pulpe trop claire.',
      'Follows the density of the passing product and can drive a diversion: start and end of a product, slurry too thin.',
    ],
  },
  {
    id: 'filtre_y',
    genre: 'filtre',
    nom: ['Filtre en Y', 'Y-strainer'],
    desc: [
      'Retient les particules avant une pompe ou une vanne. Se colmate avec le temps : à nettoyer quand la perte de charge monte.',
      'Retains particles ahead of a pump or valve. It clogs over time: clean it when the pressure drop rises.',
    ],
  },
]
