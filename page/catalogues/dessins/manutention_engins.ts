import {
  afficheur,
  BLANC,
  ballon,
  CLAIR,
  CORPS,
  COUL,
  carton,
  cercle,
  cuve,
  DETAIL,
  dessin,
  etiquette,
  FIN,
  FROID,
  fleche,
  helice,
  legende,
  ligne,
  METAL,
  moteur,
  ORGANE,
  pieds,
  points,
  polygone,
  rect,
  roches,
  rotation,
  roue,
  semis,
  socle,
  sol,
  TRAIT,
  tapis,
  trace,
  tuyau,
  VIDE,
} from './outils.ts'

const VITRE = { plein: FROID, voile: 0.25, ep: 1.4 }

/** Truck cab that faces right, on its frame at y. */
function cabine(x: number, y: number): string {
  const contour = `M${x},${y} v-42 h17 q5,0 7,5 l8,17 v20 Z`
  return trace(contour, VIDE) + trace(contour, ORGANE) + trace(`M${x + 6},${y - 35} h10 l7,15 h-17 Z`, VITRE)
}

/** Vehicles, lifting and loading, feeders that dose. */
export const manutentionEngins = {
  roue_pelle: dessin((t) => [
    sol(),
    // pile, wheel with its buckets
    polygone('6,112 52,46 84,112', VIDE),
    polygone('6,112 52,46 84,112', { plein: COUL, voile: 0.3 }),
    ...Array.from({ length: 8 }, (_, i) => {
      const a = (i * Math.PI) / 4
      return cercle(66 + 19 * Math.cos(a), 68 + 19 * Math.sin(a), 5, { plein: COUL })
    }),
    cercle(66, 68, 17, METAL),
    cercle(66, 68, 4, { plein: TRAIT }),
    // boom with its belt, mast and stays, counterweight
    ligne('150,14 66,66', { ep: 1.4 }),
    ligne('150,14 204,52', { ep: 1.4 }),
    polygone('66,64 200,52 200,60 66,73', VIDE),
    polygone('66,64 200,52 200,60 66,73', ORGANE),
    polygone('144,58 150,12 156,57', METAL),
    rect(192, 48, 22, 22, { plein: TRAIT }),
    // slewing portal on rails over the yard belt
    rect(134, 62, 34, 12, METAL),
    polygone('138,74 164,74 178,102 124,102', METAL),
    tapis(112, 93, 204, 93, 4),
    ...[128, 142, 160, 174].map((x) => roue(x, 106, 5)),
    legende(t('des godets reprennent le tas', 'buckets reclaim the stockpile')),
  ]),

  pont_bascule: dessin((t) => [
    // pit with the load cells under the deck
    polygone('6,98 14,98 14,112 210,112 210,98 218,98 218,114 6,114', { plein: CLAIR, trait: '' }),
    ...[26, 72, 142, 188].map((x) => rect(x, 104, 10, 8, { plein: COUL })),
    rect(16, 97, 192, 7, METAL),
    // loaded truck
    rect(24, 82, 162, 5, { plein: TRAIT }),
    polygone('20,42 140,42 134,82 26,82', VIDE),
    polygone('20,42 140,42 134,82 26,82', CORPS),
    trace('M22,42 Q40,26 62,34 Q84,20 106,32 Q126,28 138,42 Z', ORGANE),
    cabine(150, 86),
    ...[44, 64, 118, 168].map((x) => roue(x, 89, 8)),
    afficheur(148, 10, 60, t('38 500 kg', '38,500 kg')),
    ligne('202,25 202,97', { ep: 2 }),
    legende(t('camion pesé plein, puis vide', 'truck weighed full, then empty')),
  ]),

  camion: dessin((t) => [
    sol(),
    // the box is cut open
    rect(16, 20, 132, 72, { ...VIDE, r: 3 }),
    rect(16, 20, 132, 72, { ...CORPS, r: 3 }),
    rect(24, 28, 116, 58, VIDE),
    ...[27, 55, 83].flatMap((x) => [carton(x, 60, 26, 24), carton(x, 36, 26, 24)]),
    carton(111, 60, 26, 24),
    rect(16, 91, 164, 5, { plein: TRAIT }),
    cabine(152, 96),
    ...[42, 64, 168].map((x) => roue(x, 101, 11)),
    legende(t('livraison et collecte', 'delivery and collection')),
  ]),

  camion_citerne: dessin((t) => [
    sol(),
    ballon(14, 30, 136, 52, VIDE),
    ballon(14, 30, 136, 52, ORGANE),
    // compartments, manholes, outlet valves
    ...[58, 104].map((x) => ligne(`${x},31 ${x},81`, { tirets: '4 3' })),
    ...[32, 74, 120].flatMap((x) => [rect(x, 24, 14, 6, METAL), ligne(`${x + 7},82 ${x + 7},90`, { ep: 3 })]),
    ligne('20,90 132,90', { ep: 3 }),
    rect(16, 91, 164, 5, { plein: TRAIT }),
    cabine(152, 96),
    ...[42, 64, 168].map((x) => roue(x, 101, 11)),
    fleche(81, 4, 81, 23),
    legende(t('citerne à compartiments', 'tank with compartments')),
  ]),

  tombereau: dessin((t) => [
    sol(),
    // heaped body, its canopy over the cab
    roches('56,36 78,28 100,26 122,28 70,40 92,38 114,38 136,36', 10),
    rect(148, 46, 28, 30, METAL),
    trace('M152,50 h18 v12 h-18 Z', VITRE),
    polygone('14,46 132,40 156,28 200,28 200,36 164,38 148,74 44,84', VIDE),
    polygone('14,46 132,40 156,28 200,28 200,36 164,38 148,74 44,84', ORGANE),
    ...[62, 86, 110].map((x) => ligne(`${x},${49 - x / 30} ${x + 4},${85 - x / 14}`, { ep: 2.2 })),
    // frame, hoist, wheels taller than a man
    polygone('44,86 196,74 196,92 44,94', METAL),
    ligne('122,88 132,60', { ep: 4 }),
    ...[62, 172].flatMap((x) => [roue(x, 91, 21), cercle(x, 91, 3, { plein: TRAIT })]),
    legende(t('benne de 30 à 300 t', '30 to 300 t body')),
  ]),

  chargeuse: dessin((t) => [
    sol(),
    // cab, engine behind it
    rect(142, 50, 62, 32, { ...VIDE, r: 4 }),
    rect(142, 50, 62, 32, { ...ORGANE, r: 4 }),
    ...[184, 190, 196].map((x) => ligne(`${x},56 ${x},72`)),
    polygone('108,20 144,20 148,78 102,78', VIDE),
    polygone('108,20 144,20 148,78 102,78', ORGANE),
    polygone('112,26 139,26 142,54 108,54', VITRE),
    // boom and bucket
    ligne('106,70 54,64', { ep: 8 }),
    ligne('106,70 54,64', { ep: 5, trait: CLAIR }),
    ligne('106,52 62,46', { ep: 3 }),
    roches('22,40 36,36 48,40 30,48 44,48', 7),
    trace('M10,46 L56,40 Q66,56 56,74 Q34,82 20,72 Z', { plein: COUL }),
    rect(92, 78, 96, 8, METAL),
    ...[104, 170].map((x) => roue(x, 93, 18)),
    legende(t('reprise au tas, alimentation de trémie', 'reclaims piles, feeds hoppers')),
  ]),

  basculeur: dessin((t) => [
    sol(),
    // a crate waits in the cradle, another is being emptied
    rect(66, 8, 10, 104, METAL),
    rect(22, 76, 40, 28, VIDE),
    rect(22, 76, 40, 28, CORPS),
    points(semis(29, 80, 28, 6, 9), 4),
    ligne('18,107 66,107 66,80', { ep: 3 }),
    polygone('84,42 92,10 120,18 112,49', VIDE),
    polygone('84,42 92,10 120,18 112,49', ORGANE),
    ligne('71,26 88,26', { ep: 4 }),
    cercle(71, 26, 6, { plein: COUL }),
    points('110,40 116,34 120,46 126,52 122,60 132,62 116,56 134,74 126,72', 4),
    // receiving hopper
    polygone('104,72 194,72 172,104 126,104', VIDE),
    polygone('104,72 194,72 172,104 126,104', CORPS),
    points('124,84 136,82 148,86 160,84 132,94 146,96 158,95', 4),
    trace('M42,66 Q38,26 58,20', { trait: COUL, ep: 2.2, tirets: '4 3' }),
    polygone('65,18 56,15 58,25', { plein: COUL, trait: '' }),
    legende(t('caisse levée puis retournée', 'crate lifted, then tipped')),
  ]),

  quai: dessin((t) => [
    // dock and yard
    polygone('6,70 104,70 104,112 6,112', { plein: CLAIR }),
    ligne('104,112 218,112', FIN),
    rect(96, 74, 10, 20, { plein: TRAIT }),
    // truck body, open at the back
    rect(128, 12, 86, 60, VIDE),
    rect(128, 12, 86, 60, CORPS),
    ligne('128,13 128,71', { trait: '#FFFFFF', ep: 4 }),
    ...[160, 186].flatMap((x) => [carton(x, 48, 24, 20), carton(x, 28, 24, 20)]),
    rect(126, 72, 88, 6, { plein: TRAIT }),
    ...[158, 184].map((x) => roue(x, 99, 13)),
    ligne('171,78 171,90', { ep: 4 }),
    // hinged plate with its lip and its cylinder
    polygone('62,66 108,62 138,66 138,70 108,68 62,71', { plein: COUL }),
    ligne('74,94 92,68', { ep: 4 }),
    // pallet truck on its way
    carton(38, 28, 30, 30),
    rect(34, 58, 40, 4, METAL),
    ligne('36,64 24,34', { ep: 3 }),
    roue(38, 65, 4.5),
    roue(70, 63, 3.5),
    fleche(76, 42, 118, 42),
    etiquette(98, 104, t('RAMPE', 'RAMP'), 'end'),
    legende(t('la lèvre suit la hauteur du camion', 'the lip follows the truck height')),
  ]),

  pont_roulant: dessin((t) => [
    sol(),
    ...[20, 196].flatMap((x) => [rect(x, 32, 8, 80, METAL)]),
    rect(14, 26, 22, 6, { plein: TRAIT }),
    rect(188, 26, 22, 6, { plein: TRAIT }),
    // girder on its end wheels, trolley with the hoist
    rect(12, 12, 200, 13, VIDE),
    rect(12, 12, 200, 13, ORGANE),
    rect(86, 4, 52, 10, { plein: COUL }),
    ...[24, 200].map((x) => roue(x, 25, 4)),
    ligne('104,25 104,48', { ep: 1.4 }),
    ligne('120,25 120,48', { ep: 1.4 }),
    rect(101, 46, 22, 10, METAL),
    trace('M112,56 v5 q7,1 6,6 q-3,7 -10,3', { ep: 3 }),
    // what hangs on it
    ligne('82,82 112,66 142,82', { ep: 1.6 }),
    rect(74, 82, 76, 20, VIDE),
    rect(74, 82, 76, 20, CORPS),
    ...[86, 98, 110, 122, 134].map((x) => ligne(`${x},87 ${x},97`, { ep: 2 })),
    fleche(80, 36, 50, 36),
    fleche(144, 36, 174, 36),
    legende(t('levage sur toute la travée', 'lifting across the whole bay')),
  ]),

  bras_chargement: dessin((t) => [
    sol(),
    // tanker under the arm
    ballon(124, 66, 92, 36, VIDE),
    ballon(124, 66, 92, 36, CORPS),
    rect(158, 58, 20, 8, METAL),
    ...[142, 196].map((x) => roue(x, 103, 9)),
    // riser, inner and outer arm, drop pipe
    tuyau('12,104 46,104 46,42', COUL, 7),
    tuyau('46,42 104,14 168,30', COUL, 7),
    tuyau('168,30 168,62', COUL, 6),
    // swivel joints, counterweight
    ligne('46,42 22,56', { ep: 5 }),
    rect(10, 50, 18, 18, { plein: TRAIT }),
    ...['46,42', '104,14', '168,30'].map((p) => points(p, 7, METAL)),
    ...['46,42', '104,14', '168,30'].map((p) => points(p, 2.4, { plein: TRAIT })),
    rect(34, 104, 24, 8, METAL),
    etiquette(62, 64, t('JOINTS TOURNANTS', 'SWIVEL JOINTS'), 'start'),
    legende(t('bras équilibré par contrepoids', 'arm balanced by a counterweight')),
  ]),

  transport_pneumatique: dessin((t) => [
    sol(),
    // blower
    cercle(32, 92, 16, VIDE),
    cercle(32, 92, 16, CORPS),
    ...['26,86 38,98', '38,86 26,98'].map((p) => ligne(p, { ep: 2.4 })),
    tuyau('46,84 140,84 140,24 166,24', BLANC, 11),
    // hopper and rotary valve feed the pipe
    polygone('54,14 110,14 90,50 74,50', VIDE),
    polygone('54,14 110,14 90,50 74,50', CORPS),
    points('66,22 76,20 86,23 96,20 72,31 82,30 91,32 79,40 86,41'),
    rect(78, 72, 8, 8, METAL),
    cercle(82, 61, 12, METAL),
    ...['82,50 82,72', '72.5,55.5 91.5,66.5', '72.5,66.5 91.5,55.5'].map((p) => ligne(p, { ep: 2 })),
    points('90,82 98,86 106,82 114,86 122,82 131,86 138,78 142,70 138,62 142,54 138,46 142,38 139,30 148,26 156,22'),
    // receiver with its filter
    cuve(160, 16, 42, 76, { cone: 34, sortie: 10 }, VIDE),
    cuve(160, 16, 42, 76, { cone: 34, sortie: 10 }),
    ...[170, 181, 192].map((x) => rect(x - 3, 18, 6, 24, METAL)),
    points('172,58 181,64 190,56 178,74 185,76'),
    fleche(181, 92, 181, 111),
    fleche(206, 28, 206, 6, DETAIL),
    etiquette(32, 72, 'AIR'),
    legende(t("poudre portée par un courant d'air", 'powder carried by an air stream')),
  ]),

  doseur_vis: dessin((t) => [
    sol(),
    // hopper and screw rest on load cells
    polygone('76,8 148,8 130,58 94,58', VIDE),
    polygone('76,8 148,8 130,58 94,58', CORPS),
    trace('M81,22 Q112,12 143,22 L130,58 H94 Z', { ...ORGANE, trait: '' }),
    points('92,28 104,24 116,27 128,25 98,38 110,36 122,38 104,48 118,49'),
    rect(34, 58, 110, 18, VIDE),
    rect(34, 58, 110, 18, CORPS),
    helice(36, 142, 67, 7, 12, { plein: COUL }),
    moteur(146, 58, 26, 17),
    rect(62, 80, 116, 6, METAL),
    ...[72, 154].flatMap((x) => [rect(x, 86, 14, 12, { plein: COUL }), ligne(`${x + 7},76 ${x + 7},80`, { ep: 3 })]),
    rect(56, 98, 128, 14, METAL),
    fleche(40, 77, 40, 106),
    afficheur(160, 20, 50, t('12,5', '12.5')),
    etiquette(185, 43, 'kg/h'),
    ligne('185,46 185,92 168,92', { ...FIN, tirets: '4 3' }),
    legende(t('la perte de poids règle la vis', 'loss in weight controls the screw')),
  ]),

  doseur_vis_vol: dessin((t) => [
    sol(),
    pieds(78, 78, 154),
    cuve(72, 8, 84, 52, { cone: 18, sortie: 40 }, VIDE),
    cuve(72, 8, 84, 52, { cone: 18, sortie: 40 }),
    points('84,16 98,14 126,15 142,14 86,28 140,28 94,40 134,40'),
    // paddles keep the powder from bridging
    ligne('112,6 112,52', { ep: 3 }),
    ...[20, 34, 48].map((y) => ligne(`${112 - 24 + y / 4},${y} ${112 + 24 - y / 4},${y - 3}`, { ep: 4, trait: COUL })),
    rect(28, 60, 128, 18, VIDE),
    rect(28, 60, 128, 18, CORPS),
    helice(30, 154, 69, 7, 12, { plein: COUL }),
    moteur(158, 59, 36, 20),
    rotation(176, 50, 12),
    fleche(35, 79, 35, 108),
    legende(t('débit réglé par la vitesse de la vis', 'flow set by the screw speed')),
  ]),

  brise_roche: dessin((t) => [
    sol(),
    // grizzly over the crusher hopper
    polygone('12,84 128,84 104,112 36,112', { ...METAL, r: 0 }),
    rect(8, 78, 124, 7, { plein: TRAIT }),
    ...[20, 36, 52, 68, 84, 100, 116].map((x) => rect(x, 78, 6, 7, { plein: COUL, r: 0 })),
    roches('46,56', 24),
    roches('92,68 108,70', 9),
    // pedestal, boom, stick
    socle(166, 78, 32),
    rect(164, 66, 36, 12, { plein: COUL }),
    ligne('180,66 140,14', { ep: 13 }),
    ligne('180,66 140,14', { ep: 10, trait: CLAIR }),
    ligne('140,14 56,12', { ep: 10 }),
    ligne('140,14 56,12', { ep: 7, trait: CLAIR }),
    ligne('184,58 160,22', { ep: 3 }),
    ...['180,66', '140,14', '56,12'].map((p) => points(p, 5, METAL)),
    // hydraulic hammer
    rect(46, 10, 16, 24, { plein: COUL }),
    polygone('50,34 58,34 55,50 53,50', { plein: TRAIT }),
    ...['38,30 30,24', '70,38 78,32', '36,38 26,38'].map((p) => ligne(p, { trait: COUL, ep: 2 })),
    legende(t('marteau hydraulique au-dessus de la grille', 'hydraulic hammer above the grizzly')),
  ]),
}
