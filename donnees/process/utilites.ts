/** Boilers, chillers, the feed-water network, and what sits on the service lines. */
import type { Langue } from '#commun/index.ts'
import { type DefUtilite, type PropsUtilite, type TypeUtilite, UTILITES } from '#sim/schema/index.ts'
import { type Bilingue, lireLigne } from './lignes.ts'
import type { CatalogueSim, TypeMateriel } from './types.ts'

/**
 * Only the texts depend on the language. The figures were worked out once in `lignes`, so the
 * French and the English row of a unit share one `defauts` object, and whoever wants to change
 * settings has to copy them first. Both tables are constants declared below, so the call has to
 * wait until the module has been evaluated.
 */
export function utilites(langue: Langue): Pick<CatalogueSim, 'utilites' | 'organes_service'> {
  // Rows are new objects on each call and keep the order of their table. A utility leaves with its
  // family and starting settings, a service fitting with its id and texts alone.
  return {
    utilites: lignes.map((ligne) => lireLigne(ligne, langue)),
    organes_service: ORGANES.map((organe) => lireLigne(organe, langue)),
  }
}

/** The figures are those of the engine; `autres` are settings that it has no figure for. */
const TEXTES: readonly (Bilingue<TypeMateriel> & { id: TypeUtilite; autres?: PropsUtilite })[] = [
  {
    id: 'chaudiere_vapeur',
    nom: ['Chaudière à vapeur', 'Steam boiler'],
    desc: [
      'Vapeur pour cuire, évaporer et stériliser, à plusieurs utilisateurs à la fois. Demande une eau adoucie et le retour de ses condensats.',
      'Steam for cooking, evaporating and sterilising, for several users at once. Needs softened water and the return of its condensate.',
    ],
    autres: { tarage_bar: 10 },
  },
  {
    id: 'chaudiere_biomasse',
    nom: ['Chaudière biomasse (bois, bagasse, coques)', 'Biomass boiler (wood, bagasse, shells)'],
    desc: [
      "Vapeur à partir des déchets de l'usine ou du bois. Suit mal les à-coups et laisse des cendres.",
      'Steam from the waste of the plant or from wood. It follows sudden demands badly and leaves ash.',
    ],
    autres: { tarage_bar: 12 },
  },
  {
    id: 'chaudiere_eau',
    nom: ['Chaudière à eau chaude', 'Hot water boiler'],
    desc: [
      'Eau de 70 à 95 °C pour nettoyer, chauffer des cuves et pasteuriser doucement.',
      'Water at 70 to 95 °C for cleaning, heating tanks and mild pasteurisation.',
    ],
    autres: { p_service_bar: 3 },
  },
  {
    id: 'chaudiere_surchauffee',
    nom: ['Chaudière à eau surchauffée', 'Superheated water boiler'],
    desc: [
      'Eau de 120 à 180 °C tenue liquide par la pression : la chaleur de la vapeur sans ses purgeurs.',
      'Water at 120 to 180 °C, kept liquid by its pressure: the heat of steam without its traps.',
    ],
    autres: { p_service_bar: 8 },
  },
  {
    id: 'chaudiere_huile',
    nom: ['Chaudière à fluide thermique (huile)', 'Thermal fluid (oil) heater'],
    desc: [
      "Huile de 200 à 300 °C sans pression : friteuses, bitume, séchoirs. L'huile vieillit et brûle si elle fuit.",
      'Oil at 200 to 300 °C without pressure: fryers, bitumen, dryers. The oil ages, and burns where it leaks.',
    ],
    autres: { p_service_bar: 4 },
  },
  {
    id: 'chaudiere_electrique',
    nom: ['Chaudière électrique', 'Electric boiler'],
    desc: [
      'Eau chaude sans fumée ni cheminée, pour un petit atelier. Le courant est le plus cher des combustibles.',
      'Hot water without smoke or stack, for a small workshop. Power is the most expensive of fuels.',
    ],
    autres: { p_service_bar: 3 },
  },
  {
    id: 'pompe_chaleur',
    nom: ['Pompe à chaleur', 'Heat pump'],
    desc: [
      "3 à 4 kWh de chaleur par kWh d'électricité, jusqu'à 60 à 80 °C. Plus l'eau est chaude, moins elle rend.",
      '3 to 4 kWh of heat per kWh of electricity, up to 60 to 80 °C. The hotter the water, the less it yields.',
    ],
    autres: { p_service_bar: 3 },
  },
  {
    id: 'groupe_eau_glacee',
    nom: ["Groupe d'eau glacée", 'Water chiller'],
    desc: [
      'Eau de 1 à 7 °C pour refroidir le lait, le moût et les cuves. Plus froide, elle gèle.',
      'Water at 1 to 7 °C for cooling milk, wort and tanks. Any colder and it freezes.',
    ],
    autres: { p_service_bar: 3 },
  },
  {
    id: 'groupe_glycol',
    nom: ['Groupe froid au glycol', 'Glycol chiller'],
    desc: [
      'Eau glycolée de −10 à 0 °C : fermenteurs, refroidissement rapide, chambres froides.',
      'Glycol water at −10 to 0 °C: fermenters, rapid cooling, cold rooms.',
    ],
    autres: { p_service_bar: 3 },
  },
  {
    id: 'groupe_ammoniac',
    nom: ['Centrale à ammoniac (saumure)', 'Ammonia plant (brine)'],
    desc: [
      "Saumure de −20 à −35 °C pour congeler en grand. L'ammoniac est toxique : local ventilé et détection.",
      'Brine at −20 to −35 °C for freezing on a large scale. Ammonia is toxic: ventilated room and gas detection.',
    ],
    autres: { p_service_bar: 3 },
  },
  {
    id: 'groupe_co2',
    nom: ['Groupe au CO2', 'CO2 refrigeration unit'],
    desc: [
      "Froid jusqu'à −50 °C pour tunnels et surgélation rapide, sous forte pression.",
      'Cold down to −50 °C for tunnels and quick freezing, at high pressure.',
    ],
    autres: { p_service_bar: 3 },
  },
  {
    id: 'groupe_cascade',
    nom: ['Groupe en cascade très basse température', 'Low-temperature cascade unit'],
    desc: [
      "Deux circuits l'un sur l'autre, jusqu'à −80 °C : lyophilisation, ferments. Peu de puissance pour beaucoup de courant.",
      'Two circuits one on top of the other, down to −80 °C: freeze drying, cultures. Little cooling for much power.',
    ],
    autres: { p_service_bar: 3 },
  },
  {
    id: 'tour_refroidissement',
    nom: ['Tour de refroidissement', 'Cooling tower'],
    desc: [
      "Refroidit l'eau en évaporant une petite part. Ne descend jamais sous la température humide de l'air.",
      'Cools water by evaporating a small part of it. It never gets below the wet-bulb temperature of the air.',
    ],
    autres: { p_service_bar: 3 },
  },
  {
    id: 'aerorefrigerant',
    nom: ['Aéroréfrigérant (dry cooler)', 'Dry cooler'],
    desc: [
      "Refroidit par l'air seul, sans consommer d'eau. Reste quelques degrés au-dessus de l'air ambiant.",
      'Cools with air alone, without using water. It stays a few degrees above the ambient air.',
    ],
    autres: { p_service_bar: 3 },
  },
  {
    id: 'bache_condensats',
    nom: ['Bâche à condensats (eau alimentaire)', 'Condensate tank (boiler feed water)'],
    desc: [
      "Recueille les condensats et nourrit la chaudière ; l'appoint comble ce qui ne revient pas.",
      'Collects the condensate and feeds the boiler; make-up water replaces what does not come back.',
    ],
  },
  {
    id: 'degazeur',
    nom: ['Dégazeur thermique', 'Thermal deaerator'],
    desc: [
      "Chauffe l'eau à 105 °C et chasse l'oxygène qui ronge la chaudière. Consomme de la vapeur.",
      'Heats the water to 105 °C and drives out the oxygen that corrodes the boiler. It uses steam.',
    ],
  },
  {
    id: 'adoucisseur',
    nom: ['Adoucisseur', 'Water softener'],
    desc: [
      "Retire le calcaire qui entartre chaudières et échangeurs. S'arrête pour se régénérer au sel, sauf en duplex.",
      'Removes the hardness that scales boilers and exchangers. Stops to regenerate with salt, unless it is duplex.',
    ],
    autres: { duree_regen_min: 90 },
  },
  {
    id: 'demineraliseur',
    nom: ['Déminéraliseur', 'Demineraliser'],
    desc: [
      "Retire tous les sels, pour les chaudières haute pression et les turbines. Se régénère à l'acide et à la soude.",
      'Removes all salts, for high-pressure boilers and turbines. Regenerated with acid and caustic soda.',
    ],
    autres: { duree_regen_min: 120, autres_sels_f: 10 },
  },
]

/**
 * Runs once, when the module is evaluated. reglages can be called here although it stands further
 * down, because function declarations are hoisted; as a constant it would not be ready yet. Taking
 * `autres` out of the row keeps it from showing up as a field of the catalogue. The texts decide
 * what is offered and in which order: a kind that only the engine knows does not appear.
 */
const lignes = TEXTES.map(({ autres, ...textes }) => {
  // The compiler checks the id against TypeUtilite, so there is no test like the one chiffres
  // makes for the conveyors. At run time an id without an entry would throw on the next line, when
  // its family is read.
  const type = UTILITES[textes.id]
  // `autres` comes last and so wins over a setting of the same name from reglages. The steam
  // boiler, for instance, gets tarage_bar 10 on top of the settings derived from its figures. A
  // row without `autres`, such as the condensate tank, spreads undefined, which adds nothing.
  return { ...textes, famille: type.famille, defauts: { ...reglages(type), ...autres } }
})

/** The settings that a new unit starts with, of those that its kind has. */
function reglages({ p_bar, T, p_kw, rend, comb, vol, glycol_pct, aero, ...type }: DefUtilite): PropsUtilite {
  // The fields named in the parameter are those of heat, cold and volume; `type` keeps the rest,
  // among them the flags that tell the kinds apart. Water treatment is tested first and returns at
  // once, so it gets capacity and flow but no power, temperature or volume, even if the kind had
  // figures for them.
  if (type.traitement) return { capacite_fm3: type.capacite, debit_m3h: type.q_m3h, duplex: false, regen_auto: true }
  // Tanks have a level to hold instead of a power. Returning here keeps the power and fuel
  // settings further down away from them.
  if (type.bache) {
    // The set point and the starting level are both 60 %, so a new tank begins at the level it is
    // meant to hold: with a volume of 10 m³ that is 6 m³. If only one of them is changed, the tank
    // starts off its set point.
    const niveaux = { niveau_consigne_pct: 60, niveau_init_pct: 60, appoint_kgh: 5000 }
    // The deaerator is a tank that also holds a temperature, so it gets T as its set point, and a
    // plain tank gets none. The flag is read only inside this branch: a kind marked `degazeur` but
    // not `bache` would get the power settings below.
    return type.degazeur ? { volume_m3: vol, T_consigne_c: T, ...niveaux } : { volume_m3: vol, ...niveaux }
  }
  // A kind is set either by pressure or by temperature, and pressure goes first: with p_bar 8 the
  // result holds p_bar and no T_consigne_c, even if T is known. The tests compare with undefined,
  // so a figure of 0 still counts as given. Where a condition is false, the spread adds no key at
  // all, which differs from a key holding undefined. The fuel depends on the efficiency: without
  // `rend`, `comb` is dropped too. With glycol_pct 30 and `aero` set, no glycol setting is
  // written.
  return {
    ...(p_bar === undefined ? { T_consigne_c: T } : { p_bar }),
    // the dry cooler takes the glycol that its fluid has by itself
    ...(glycol_pct !== undefined && !aero && { glycol_pct }),
    puissance_kw: p_kw,
    ...(rend !== undefined && { rendement_pct: rend, combustible: comb }),
    volume_m3: vol,
  }
}

/**
 * These fittings have no entry in the engine's table and need no join: utilites reads the rows
 * directly. A new one takes only an id and its two pairs of texts.
 */
const ORGANES: readonly Bilingue<TypeMateriel>[] = [
  {
    id: 'detendeur',
    nom: ['Détendeur de vapeur', 'Steam pressure-reducing valve'],
    desc: [
      'Baisse la pression de la vapeur, donc sa température, avant une double enveloppe ou un serpentin.',
      'Lowers the pressure of the steam, hence its temperature, ahead of a jacket or coil.',
    ],
  },
  {
    id: 'purgeur',
    nom: ['Purgeur de vapeur', 'Steam trap'],
    desc: [
      'Laisse sortir les condensats et retient la vapeur. Bloqué ouvert, il gaspille ; bloqué fermé, il noie.',
      'Lets condensate out and holds steam back. Stuck open it wastes steam; stuck shut it floods the heater.',
    ],
  },
  {
    id: 'vanne_service',
    nom: ["Vanne d'arrêt ou de réglage", 'Isolating or control valve'],
    desc: ['Ouvre, ferme ou étrangle le circuit.', 'Opens, shuts or throttles the circuit.'],
  },
  {
    id: 'clapet_service',
    nom: ['Clapet anti-retour', 'Check valve'],
    desc: [
      'Empêche le retour en arrière à la pompe de reprise des condensats.',
      'Prevents backflow at the condensate return pump.',
    ],
  },
  {
    id: 'indicateur',
    nom: ['Thermomètre et manomètre', 'Thermometer and pressure gauge'],
    desc: ['Montre la température et la pression à son endroit.', 'Shows temperature and pressure at its point.'],
  },
]
