import {
  ballon,
  CLAIR,
  CORPS,
  COUL,
  cercle,
  cuve,
  DETAIL,
  dard,
  dessin,
  EAU,
  etiquette,
  FIN,
  FROID,
  flamme,
  fleche,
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
  SOL,
  semis,
  socle,
  sol,
  TRAIT,
  trace,
  tuyau,
  VAPEUR,
  VIDE,
  volutes,
} from './outils.ts'

const PLEIN = { plein: COUL, trait: '' }

/** Refinery, pipelines, gas. */
export const petrole = {
  four_tubulaire: dessin((t) => [
    sol(),
    // stack, convection bank, fire box
    rect(103, 6, 18, 22, METAL),
    polygone('88,26 136,26 136,46 166,58 166,106 58,106 58,58 88,46', VIDE),
    polygone('88,26 136,26 136,46 166,58 166,106 58,106 58,58 88,46', CORPS),
    ...[31, 41].flatMap((y, rang) => [96, 106, 116, 126].map((x) => cercle(x + rang * 3 - 1, y, 3.6, { plein: COUL }))),
    ...[62, 72, 82, 92].flatMap((y) => [67, 157].map((x) => cercle(x, y, 4.2, { plein: COUL }))),
    // floor burners
    ...[90, 112, 134].flatMap((x) => [rect(x - 6, 102, 12, 8, METAL), flamme(x, 103, 42)]),
    fleche(200, 36, 137, 36),
    fleche(57, 92, 18, 92, VAPEUR),
    etiquette(170, 30, t('CHARGE', 'FEED'), 'start'),
    legende(t('la charge chauffe dans les tubes', 'the feed heats up in the tubes')),
  ]),

  bac_toit_flottant: dessin((t) => [
    sol(),
    rect(33, 60, 158, 51, { ...ORGANE, trait: '', r: 0 }),
    // the deck lies on the liquid: pontoons, rim seals, legs
    rect(38, 56, 148, 6, METAL),
    ...[38, 166].map((x) => rect(x, 52, 20, 16, { plein: COUL })),
    ...[35, 189].map((x) => ligne(`${x},50 ${x},70`, { ep: 3, trait: DETAIL })),
    ...[82, 112, 142].map((x) => ligne(`${x},62 ${x},78`, { ep: 2.4 })),
    // rolling ladder
    ligne('40,26 104,55', { ep: 5 }),
    ligne('40,26 104,55', { ep: 2, trait: '#FFFFFF', tirets: '2 4' }),
    cercle(104, 53, 3.4, METAL),
    ligne('32,26 32,112 192,112 192,26', { ep: 3 }),
    ...[26, 182].map((x) => rect(x, 22, 16, 5, METAL)),
    // it rises and falls with the level
    fleche(142, 44, 142, 18),
    fleche(156, 18, 156, 44),
    fleche(193, 102, 216, 102),
    legende(t('toit posé sur le liquide : pas de vapeur', 'roof lies on the liquid: no vapour')),
  ]),

  torchere: dessin((t) => [
    sol(),
    // guyed stack
    ...[62, 174].map((x) => ligne(`118,62 ${x},111`, FIN)),
    rect(114, 44, 8, 68, METAL),
    polygone('110,38 126,38 123,48 113,48', { plein: TRAIT }),
    dard(116, 42, 176, 8, 15),
    // liquid is knocked out before the gas burns
    socle(34, 100, 10),
    socle(66, 100, 10),
    ballon(20, 76, 70, 26, VIDE),
    trace('M23,93 H87 Q84,102 80,102 H30 Q24,102 23,93 Z', { ...ORGANE, trait: '' }),
    ballon(20, 76, 70, 26),
    tuyau('55,76 55,66 100,66 100,104 118,104', CLAIR, 4),
    fleche(10, 58, 30, 75),
    etiquette(20, 52, t('GAZ', 'GAS')),
    legende(t('le gaz en excès brûle en hauteur', 'excess gas burns high up')),
  ]),

  compresseur: dessin((t) => [
    sol(),
    socle(84, 90, 22),
    socle(164, 90, 22),
    // suction large, discharge small
    tuyau('96,38 96,16', CLAIR, 18),
    tuyau('184,48 184,10', CLAIR, 7),
    polygone('78,26 120,26 200,42 200,78 120,94 78,94', VIDE),
    polygone('78,26 120,26 200,42 200,78 120,94 78,94', CORPS),
    ...[
      [92, 30],
      [116, 27],
      [138, 22],
      [158, 18],
      [176, 15],
    ].flatMap(([x = 0, r = 0]) =>
      [1, -1].map((s) =>
        trace(`M${x - 7},${60 + s * 5} Q${x},${60 + s * 8} ${x + 1},${60 + s * r} H${x + 7} V${60 + s * 5} Z`, {
          plein: COUL,
          ep: 1.4,
        }),
      ),
    ),
    rect(62, 56, 146, 8, METAL),
    moteur(12, 44, 42, 32),
    socle(18, 76, 30),
    rect(54, 54, 10, 12, { plein: TRAIT }),
    fleche(96, 12, 96, 34),
    fleche(184, 34, 184, 10),
    etiquette(116, 14, t('ASPIRATION', 'SUCTION'), 'start'),
    legende(t('chaque roue serre le gaz davantage', 'each wheel packs the gas tighter')),
  ]),

  reacteur_lit: dessin((t) => [
    sol(),
    rect(94, 98, 36, SOL - 98, METAL),
    cuve(80, 10, 64, 94, { haut: 12, bombe: 12 }, VIDE),
    cuve(80, 10, 64, 94, { haut: 12, bombe: 12 }),
    // catalyst beds on their grids
    ...[24, 50, 76].flatMap((y) => [
      rect(81, y, 62, 17, { ...ORGANE, trait: '', r: 0 }),
      points(semis(85, y + 3.5, 54, 11, 5.4), 2, PLEIN),
      ligne(`80,${y + 18} 144,${y + 18}`, { ep: 2.4 }),
    ]),
    // cold gas between the beds
    ...[46, 72].flatMap((y) => [
      fleche(186, y, 145, y, FROID),
      ligne(`92,${y} 132,${y}`, { trait: FROID, ep: 2.4, tirets: '2 3' }),
    ]),
    tuyau('112,12 112,8 66,8', CLAIR, 4),
    fleche(30, 8, 62, 8),
    fleche(80, 96, 34, 96),
    etiquette(190, 61, t('TREMPE', 'QUENCH'), 'start'),
    etiquette(72, 60, t('CATALYSEUR', 'CATALYST'), 'end'),
    legende(t('lits de catalyseur superposés', 'stacked catalyst beds')),
  ]),

  pipeline: dessin((t) => [
    // trench
    polygone('6,44 218,44 218,112 6,112', { plein: CLAIR, trait: '' }),
    ligne('6,44 218,44', { ep: 2.4 }),
    ...[16, 58, 88, 206].map((x) => trace(`M${x},43 q-1,-5 -4,-7 M${x},43 v-9 M${x},43 q1,-5 4,-7`, FIN)),
    // pipe, cut open in the middle
    rect(6, 62, 212, 34, { ...VIDE, r: 0 }),
    rect(6, 62, 212, 34, { ...ORGANE, r: 0 }),
    trace('M62,62 q8,8 0,17 q-8,9 0,17 H128 q-8,-8 0,-17 q8,-9 0,-17 Z', VIDE),
    rect(58, 68, 70, 22, { plein: COUL, voile: 0.25, trait: '' }),
    ...[34, 196].map((x) => rect(x - 2, 60, 4, 38, { plein: TRAIT })),
    fleche(68, 79, 120, 79),
    // block valve with its stem, marker post
    polygone('146,56 146,102 182,56 182,102', METAL),
    ligne('164,79 164,18', { ep: 4 }),
    ligne('148,16 180,16', { ep: 5, trait: COUL }),
    ligne('34,44 34,16', { ep: 3 }),
    polygone('22,10 46,10 46,24 22,24', { plein: COUL }),
    legende(t('tube enterré, vannes de sectionnement', 'buried pipe, block valves')),
  ]),

  gare_racleurs: dessin((t) => [
    sol(),
    pieds(82, 44, 116),
    // barrel with its door, reducer, line
    polygone('30,38 118,38 138,48 210,48 210,72 138,72 118,82 30,82', VIDE),
    polygone('30,38 118,38 138,48 210,48 210,72 138,72 118,82 30,82', CORPS),
    rect(18, 32, 12, 56, METAL),
    ligne('18,60 10,60', { ep: 4 }),
    ligne('10,50 10,70', { ep: 4 }),
    // the pig: cups on a body
    rect(50, 52, 58, 16, { plein: COUL }),
    ...[54, 72, 90].map((x) => trace(`M${x},40 q9,20 0,40 h7 q9,-20 0,-40 Z`, { plein: TRAIT })),
    polygone('108,54 116,57 116,63 108,66', { plein: COUL }),
    // main valve
    polygone('156,44 156,76 182,44 182,76', METAL),
    ligne('169,60 169,28', { ep: 3 }),
    ligne('159,27 179,27', { ep: 4 }),
    // product pushes from behind
    tuyau('42,37 42,14 146,14 146,47', CLAIR, 5),
    fleche(66, 14, 112, 14),
    fleche(186, 94, 216, 94),
    etiquette(82, 96, t('PISTON RACLEUR', 'PIG')),
    legende(t('le produit pousse le racleur en ligne', 'the product pushes the pig into the line')),
  ]),

  coker: dessin((t) => [
    sol(),
    // derricks on the top deck
    ...[58, 166].flatMap((x) => [
      ligne(`${x - 18},36 ${x - 7},5 ${x + 7},5 ${x + 18},36`, { ep: 2.6 }),
      ligne(`${x - 14},26 ${x + 10},14`, { ep: 1.4 }),
      ligne(`${x + 14},26 ${x - 10},14`, { ep: 1.4 }),
    ]),
    rect(24, 34, 176, 5, METAL),
    ...[58, 166].flatMap((x) => [
      cuve(x - 32, 36, 64, 68, { haut: 10, cone: 24, sortie: 16 }, VIDE),
      cuve(x - 32, 36, 64, 68, { haut: 10, cone: 24, sortie: 16 }),
    ]),
    // one fills with coke
    trace('M27,56 Q58,49 89,56 V80 L66,103 H50 L27,80 Z', { plein: COUL, voile: 0.75, trait: '' }),
    points('38,64 52,62 66,65 80,63 44,76 58,75 72,76 50,87 66,88 58,97', 2.6, VIDE),
    // the other is emptied by water jets
    trace('M135,58 H153 V98 L135,80 Z', { plein: COUL, voile: 0.75, trait: '' }),
    trace('M197,58 H179 V98 L197,80 Z', { plein: COUL, voile: 0.75, trait: '' }),
    ligne('166,7 166,72', { ep: 3.6 }),
    ...['166,70 154,62', '166,70 178,62', '166,72 154,78', '166,72 178,78'].map((p) => ligne(p, { trait: EAU, ep: 3 })),
    roches('166,88 161,107 173,107', 5),
    // switch valve
    cercle(112, 90, 7, METAL),
    ligne('105,90 84,90 70,102', { ep: 3 }),
    ligne('119,90 128,90', { ep: 3, tirets: '3 5' }),
    fleche(112, 111, 112, 98),
    etiquette(112, 76, 'COKE'),
    legende(t("l'un se remplit, l'autre se vide", 'one fills while the other is emptied')),
  ]),

  riser: dessin((t) => [
    sol(),
    // regenerator: burning bed
    cuve(124, 34, 66, 72, { haut: 12, bombe: 14 }, VIDE),
    trace('M125,62 H189 V92 Q189,105 157,105 Q125,105 125,92 Z', { plein: VAPEUR, voile: 0.5, trait: '' }),
    points(semis(132, 68, 50, 28, 9), 2.2, { plein: TRAIT, trait: '' }),
    cuve(124, 34, 66, 72, { haut: 12, bombe: 14 }),
    // spent catalyst goes down, hot catalyst comes back
    tuyau('86,44 136,66', CLAIR, 7),
    tuyau('134,98 64,104', VAPEUR, 7),
    // disengager on top of the riser
    cuve(34, 6, 56, 50, { haut: 10, cone: 12, sortie: 36 }, VIDE),
    cuve(34, 6, 56, 50, { haut: 10, cone: 12, sortie: 36 }),
    rect(46, 22, 17, 86, VIDE),
    rect(46, 22, 17, 86, ORGANE),
    points('50,102 58,96 51,89 59,82 50,75 58,68 51,61 59,54 50,47 58,40 51,33 58,28'),
    polygone('66,20 82,20 76,34 72,34', METAL),
    fleche(8, 98, 45, 98),
    fleche(90, 16, 122, 16),
    volutes(157, 32, DETAIL),
    fleche(216, 98, 189, 98, FROID),
    etiquette(40, 78, 'RISER', 'end'),
    etiquette(196, 72, '700 °C', 'start'),
    legende(t('catalyseur brûlant, craquage en 2 s', 'red-hot catalyst, cracking in 2 s')),
  ]),

  turbine: dessin((t) => [
    sol(),
    socle(62, 72, 18),
    // casing widens with the steam
    polygone('52,40 84,40 172,12 172,96 84,68 52,68', VIDE),
    polygone('52,40 84,40 172,12 172,96 84,68 52,68', CORPS),
    ...Array.from({ length: 8 }, (_, i) => [88 + i * 11, 15 + i * 3.2] as const).map(([x, r]) =>
      rect(x - 3, 54 - r, 6, 2 * r, { plein: COUL, r: 1, ep: 1.4 }),
    ),
    rect(36, 49, 146, 10, METAL),
    // driven machine
    moteur(180, 34, 34, 40),
    socle(184, 74, 26),
    tuyau('64,40 64,14 36,14', CLAIR, 7),
    fleche(10, 14, 50, 14, VAPEUR),
    fleche(140, 88, 140, 111, VAPEUR),
    etiquette(24, 28, t('VAPEUR', 'STEAM')),
    legende(t('la vapeur se détend et pousse les aubes', 'steam expands and drives the blades')),
  ]),
}
