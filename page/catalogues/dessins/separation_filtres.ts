import {
  BAIN,
  BLANC,
  CLAIR,
  CORPS,
  COUL,
  cercle,
  cuve,
  DETAIL,
  dessin,
  EAU,
  ellipse,
  etiquette,
  FIN,
  FROID,
  fleche,
  legende,
  ligne,
  METAL,
  ORGANE,
  PRODUIT,
  pieds,
  points,
  polygone,
  rect,
  repeter,
  roches,
  rotation,
  semis,
  sol,
  TRAIT,
  tapis,
  trace,
  tuyau,
  VAPEUR,
  VIDE,
} from './outils.ts'

const POUSSIERE = { plein: TRAIT, trait: '' }
const JET = { trait: EAU, ep: 1.8, tirets: '2 3' }
const GATEAU = { plein: COUL, voile: 0.8 }

/** Separation by a cloth, a bed, a membrane or a grid. */
export const separationFiltres = {
  filtre_presse: dessin((t) => [
    sol(),
    // fixed head, closed plates, one gap from which a cake falls
    rect(26, 46, 172, 7, METAL),
    rect(24, 18, 14, 94, METAL),
    ...[38, 48, 58, 68, 78, 88, 112, 122].flatMap((x) => [
      rect(x, 22, 10, 60, VIDE),
      rect(x, 22, 10, 60, ORGANE),
      ligne(`${x + 5},44 ${x + 5},55`, { ep: 4 }),
    ]),
    rect(132, 20, 12, 64, METAL),
    rect(144, 42, 40, 15, { plein: COUL }),
    rect(184, 26, 12, 86, METAL),
    polygone('101,52 109,50 110,70 102,72', GATEAU),
    polygone('99,78 107,80 104,96 96,94', GATEAU),
    trace('M78,111 Q92,98 104,102 Q118,98 134,111 Z', GATEAU),
    // filtrate from each plate
    ...[43, 53, 63, 73].map((x) => ligne(`${x},84 ${x},92`, { trait: EAU, ep: 2.4 })),
    rect(38, 94, 40, 5, { plein: EAU, voile: 0.5 }),
    fleche(4, 34, 24, 34),
    fleche(38, 97, 10, 97, EAU),
    etiquette(164, 36, t('VÉRIN', 'RAM')),
    legende(t("le gâteau tombe à l'ouverture", 'the cake drops when it opens')),
  ]),

  membrane: dessin((t) => [
    sol(),
    // pressure vessels in their rack, the upper one cut open
    ...[30, 192].map((x) => rect(x, 14, 6, 98, METAL)),
    rect(22, 16, 184, 38, { ...VIDE, r: 8 }),
    rect(22, 16, 184, 38, { ...CORPS, r: 8 }),
    ...[26, 44].map((y) => ligne(`40,${y} 190,${y}`, { trait: COUL, ep: 3, tirets: '6 3' })),
    points('50,35 64,32 78,38 92,33 106,37 120,32 134,38 148,33 160,37 174,34', 4, { plein: COUL }),
    points('56,21 74,20 96,21 118,20 140,21 162,20 66,49 88,50 110,49 132,50 154,49', 1.8, { plein: EAU, trait: '' }),
    ...['70,30 70,23', '112,30 112,23', '126,40 126,47', '84,40 84,47'].map((p) => ligne(p, { trait: EAU, ep: 1.4 })),
    ...[62, 84].flatMap((y) => [
      rect(22, y, 184, 15, { ...VIDE, r: 7 }),
      rect(22, y, 184, 15, { ...ORGANE, r: 7 }),
      ...[36, 186].map((x) => ligne(`${x},${y} ${x},${y + 15}`)),
    ]),
    fleche(4, 35, 22, 35),
    fleche(206, 35, 220, 35),
    fleche(150, 16, 150, 4, EAU),
    etiquette(144, 11, t('PERMÉAT', 'PERMEATE'), 'end'),
    legende(t('seules les petites molécules traversent', 'only small molecules pass')),
  ]),

  filtre_disques: dessin((t) => [
    sol(),
    // discs on one hollow shaft, their sectors covered with cake
    ligne('24,54 196,54', { ep: 8 }),
    ligne('24,54 196,54', { ep: 5, trait: CLAIR }),
    ...[156, 132, 108, 84].flatMap((x) => [
      ellipse(x + 4, 54, 30, 45, METAL),
      ellipse(x, 54, 30, 45, VIDE),
      ellipse(x, 54, 30, 45, { plein: COUL, voile: 0.55 }),
    ]),
    ...Array.from({ length: 10 }, (_, i) => {
      const a = (i * Math.PI) / 5 + 0.15
      return ligne(
        [
          [84 + 7 * Math.cos(a), 54 + 10 * Math.sin(a)],
          [84 + 30 * Math.cos(a), 54 + 45 * Math.sin(a)],
        ],
        { trait: BLANC, ep: 2 },
      )
    }),
    ellipse(84, 54, 30, 45),
    ellipse(84, 54, 7, 10, METAL),
    // trough with the slurry
    polygone('34,66 204,66 192,106 46,106', { plein: BLANC, voile: 0.35, trait: '' }),
    polygone('36,72 202,72 192,106 46,106', { plein: COUL, voile: 0.35, trait: '' }),
    polygone('34,66 204,66 192,106 46,106'),
    fleche(24, 54, 5, 54, EAU),
    etiquette(22, 45, t('VIDE', 'VACUUM')),
    legende(t('le vide retient le gâteau sur les disques', 'vacuum holds the cake on the discs')),
  ]),

  filtre_cartouche: dessin((t) => [
    sol(),
    pieds(90, 74, 150),
    // housing with its clamped lid
    trace('M70,30 Q70,8 112,8 Q154,8 154,30 Z', VIDE),
    trace('M70,30 Q70,8 112,8 Q154,8 154,30 Z', ORGANE),
    rect(70, 32, 84, 60, VIDE),
    rect(70, 32, 84, 60, CORPS),
    rect(64, 28, 96, 6, METAL),
    ...[68, 152].map((x) => rect(x, 23, 4, 16, { plein: TRAIT })),
    // pleated cartridges
    ...[80, 104, 128].flatMap((x) => [
      rect(x, 38, 16, 44, VIDE),
      ...[x + 3, x + 6.5, x + 10, x + 13].map((p) => ligne(`${p},40 ${p},80`, { trait: COUL, ep: 1.8 })),
      rect(x - 1, 36, 18, 4, { plein: TRAIT }),
    ]),
    rect(70, 82, 84, 4, { plein: TRAIT }),
    points('74,44 76,56 74,68 100,46 99,60 101,74 124,50 125,64 124,77 149,44 150,58 148,72', 1.8, POUSSIERE),
    tuyau('18,60 66,60', BLANC, 7),
    tuyau('112,92 112,102 196,102', BLANC, 7),
    fleche(20, 60, 64, 60),
    fleche(132, 102, 192, 102, EAU),
    legende(t('cartouches plissées', 'pleated cartridges')),
  ]),

  filtre_manches: dessin((t) => [
    sol(),
    pieds(76, 56, 158),
    trace('M52,6 H162 V74 L114,100 H100 L52,74 Z', VIDE),
    trace('M52,6 H162 V74 L114,100 H100 L52,74 Z', CORPS),
    // clean side above the tube sheet, bags, air blown into them
    rect(52, 22, 110, 4, { plein: TRAIT }),
    ...[60, 80, 100, 120, 140].flatMap((x) => [
      rect(x, 26, 13, 44, { plein: BLANC, r: 5 }),
      rect(x, 26, 13, 44, { ...ORGANE, r: 5 }),
      ...[36, 46, 56].map((y) => ligne(`${x + 1},${y} ${x + 12},${y}`, FIN)),
    ]),
    ligne('58,12 156,12', { ep: 3 }),
    ...[66, 86, 106, 126, 146].map((x) => ligne(`${x},14 ${x},21`, { trait: FROID, ep: 2 })),
    points(
      '77,40 97,34 117,46 137,38 77,60 97,56 117,66 137,58 76,76 92,82 108,78 122,84 134,76 100,90 112,91',
      1.8,
      POUSSIERE,
    ),
    tuyau('8,74 52,74', BLANC, 9),
    fleche(10, 74, 50, 74, TRAIT),
    tuyau('162,14 206,14', BLANC, 9),
    fleche(170, 14, 208, 14, FROID),
    cercle(107, 104, 7, METAL),
    ligne('102,99 112,109'),
    ligne('112,99 102,109'),
    etiquette(28, 64, t('GAZ CHARGÉ', 'DUSTY GAS')),
    etiquette(190, 28, t('GAZ PROPRE', 'CLEAN GAS')),
  ]),

  electrofiltre: dessin((t) => [
    sol(),
    // gas crosses the box from left to right between charged wires and plates
    polygone('8,44 34,26 176,26 202,44 202,58 176,76 34,76 8,58', VIDE),
    polygone('8,44 34,26 176,26 202,44 202,58 176,76 34,76 8,58', CORPS),
    ...[44, 72, 100, 128, 156].map((x) => rect(x, 30, 7, 42, ORGANE)),
    ...[61.5, 89.5, 117.5, 145.5].map((x) => ligne(`${x},22 ${x},72`, { trait: VAPEUR, ep: 2 })),
    ligne('58,22 150,22', { trait: VAPEUR, ep: 2.4 }),
    points(
      '16,48 22,54 28,46 34,56 38,42 39,64 56,38 56,52 56,66 67,44 68,60 84,40 84,58 95,50 112,46 112,64 140,56',
      2,
      POUSSIERE,
    ),
    // transformer, dust hoppers
    rect(90, 4, 30, 15, METAL),
    polygone('108,5 100,13 105,13 102,18 111,10 106,10', { plein: VAPEUR, trait: '' }),
    ...[40, 108].flatMap((x) => [
      polygone(`${x},76 ${x + 62},76 ${x + 36},100 ${x + 26},100`, METAL),
      fleche(x + 31, 100, x + 31, 112, TRAIT),
    ]),
    points('64,86 72,88 80,86 72,94 132,86 140,88 148,86 140,94', 2, POUSSIERE),
    pieds(76, 36, 174),
    fleche(196, 51, 219, 51, FROID),
    legende(t('poussières chargées, captées par les plaques', 'charged dust, caught by the plates')),
  ]),

  filtre_sable: dessin((t) => [
    sol(),
    pieds(88, 70, 154),
    cuve(62, 10, 100, 90, { haut: 18, bombe: 16 }, VIDE),
    trace('M63,28 Q63,11 112,11 Q161,11 161,28 V42 H63 Z', BAIN),
    // sand on gravel on nozzles
    rect(63, 42, 98, 32, { plein: COUL, voile: 0.45, trait: '', r: 0 }),
    points(semis(67, 46, 92, 26, 6), 1.1, { plein: COUL, trait: '' }),
    points(semis(68, 77, 90, 6, 7), 2.8, { plein: DETAIL, ep: 1 }),
    ligne('63,86 161,86', { ep: 3, tirets: '5 5' }),
    cuve(62, 10, 100, 90, { haut: 18, bombe: 16 }),
    tuyau('18,24 62,24', EAU, 6),
    fleche(22, 24, 56, 24, BLANC),
    ligne('94,24 130,24', { ep: 3 }),
    tuyau('112,100 112,105 200,105', EAU, 5),
    fleche(160, 105, 196, 105, BLANC),
    etiquette(168, 60, t('SABLE', 'SAND'), 'start'),
    etiquette(168, 82, t('GRAVIER', 'GRAVEL'), 'start'),
  ]),

  adsorbeur: dessin((t) => [
    sol(),
    ...[42, 130].flatMap((x) => [
      pieds(86, x + 6, x + 46),
      cuve(x, 22, 52, 72, { haut: 12, bombe: 12 }, VIDE),
      cuve(x, 22, 52, 72, { haut: 12, bombe: 12 }),
    ]),
    // one bed at work, the other heated out
    points(semis(48, 42, 42, 34, 7), 2.8, { plein: COUL, ep: 1 }),
    points(semis(136, 42, 42, 34, 7), 2.8, { plein: VAPEUR, voile: 0.6, ep: 1 }),
    // valves change their places
    tuyau('68,22 68,11 156,11 156,22', BLANC, 4),
    tuyau('68,94 68,104 156,104 156,94', BLANC, 4),
    ...[90, 134].flatMap((x) =>
      [11, 104].map((y) => polygone(`${x - 6},${y - 5} ${x + 6},${y + 5} ${x + 6},${y - 5} ${x - 6},${y + 5}`, METAL)),
    ),
    fleche(10, 104, 62, 104),
    fleche(62, 11, 16, 11),
    fleche(212, 11, 162, 11, VAPEUR),
    fleche(162, 104, 208, 104, VAPEUR),
    etiquette(36, 60, t('FIXATION', 'LOADING'), 'end'),
    etiquette(188, 60, t('RÉGÉN.', 'REGEN.'), 'start'),
  ]),

  colonne_garnissage: dessin((t) => [
    sol(),
    rect(92, 98, 40, 14, METAL),
    cuve(80, 8, 64, 96, { haut: 10, bombe: 10 }, VIDE),
    cuve(80, 8, 64, 96, { haut: 10, bombe: 10 }),
    // liquid distributor over the bed of rings
    ligne('46,24 134,24', { ep: 3 }),
    ...[90, 101, 112, 123, 134].flatMap((x) => [ligne(`${x},27 ${x - 3},34`, JET), ligne(`${x},27 ${x + 3},34`, JET)]),
    rect(80, 36, 64, 44, ORGANE),
    points(semis(85, 41, 56, 36, 7), 2.9, { ...VIDE, ep: 1.2 }),
    ligne('80,80 144,80', { ep: 3, tirets: '4 4' }),
    trace('M81,92 H143 V95 Q143,103 112,103 Q81,103 81,95 Z', { ...BAIN, voile: 0.5 }),
    fleche(28, 24, 78, 24, EAU),
    fleche(28, 86, 79, 86, DETAIL),
    ...[98, 112, 126].map((x) => fleche(x, 90, x, 81, DETAIL)),
    fleche(146, 14, 186, 14, DETAIL),
    fleche(146, 97, 186, 97, EAU),
    etiquette(40, 18, t('LIQUIDE', 'LIQUID')),
    etiquette(40, 80, t('GAZ', 'GAS')),
    etiquette(150, 60, t('GARNISSAGE', 'PACKING'), 'start'),
  ]),

  degrilleur: dessin((t) => [
    // channel
    rect(6, 108, 212, 7, { plein: CLAIR, trait: '' }),
    polygone('6,64 150,64 150,108 6,108', BAIN),
    polygone('150,70 218,70 218,108 150,108', BAIN),
    ligne('6,108 218,108', { ep: 2.4 }),
    // sloping bars, carriage that rakes them
    ...[0, 7, 14].map((d) => ligne(`${112 + d},108 ${148 + d},14`, { ep: 2.4 })),
    repeter('126,84 136,58 146,32', (x, y) =>
      polygone(`${x - 12},${y - 3} ${x + 6},${y + 2} ${x + 4},${y + 7} ${x - 14},${y + 2}`, { plein: COUL }),
    ),
    trace('M24,70 q6,-7 12,0 q-6,7 -12,0', PRODUIT),
    rect(48, 72, 14, 6, PRODUIT),
    points('78,80 92,72 104,84 96,94 60,90', 3.6, PRODUIT),
    points('120,78 132,52 126,76', 3.4, PRODUIT),
    rect(140, 8, 34, 12, METAL),
    // skip for the screenings
    polygone('172,30 212,30 206,56 178,56', METAL),
    points('184,30 194,27 203,30', 4, PRODUIT),
    fleche(164, 24, 186, 24),
    fleche(14, 98, 60, 98, EAU),
    fleche(168, 92, 212, 92, EAU),
    legende(t('les déchets restent sur les barreaux', 'debris stays on the bars')),
  ]),

  grizzly: dessin((t) => [
    sol(),
    // strong bars that lean away from the tip
    polygone('34,24 74,10 204,58 164,76', { plein: BLANC }),
    ...[0, 8, 16, 24, 32, 40].map((d) =>
      ligne(`${34 + d},${24 - d * 0.35} ${164 + d},${76 - d * 0.45}`, { ep: 4.6, trait: TRAIT }),
    ),
    ...[0, 8, 16, 24, 32, 40].map((d) =>
      ligne(`${34 + d},${24 - d * 0.35} ${164 + d},${76 - d * 0.45}`, { ep: 2, trait: COUL }),
    ),
    pieds(28, 38),
    pieds(76, 168),
    pieds(60, 202),
    roches('72,16 104,28 142,42', 13, { plein: COUL, voile: 0.5 }),
    roches('72,16 104,28 142,42', 13, { plein: BLANC, voile: 0.35 }),
    roches('64,56 84,66 102,74 122,84 76,80 96,90 112,98 134,98', 4.6),
    polygone('48,100 144,100 138,112 54,112', METAL),
    fleche(30, 3.5, 48, 12),
    fleche(190, 74, 214, 96),
    etiquette(192, 42, t('REFUS', 'OVERSIZE')),
    legende(t('les gros blocs roulent, les fins passent', 'large rocks roll off, fines drop through')),
  ]),

  filtre_rotatif: dessin((t) => [
    sol(),
    // trough with the slurry
    trace('M48,62 V78 Q48,106 104,106 Q160,106 160,78 V62', VIDE),
    trace('M49,72 V78 Q49,105 104,105 Q159,105 159,78 V72 Z', { plein: COUL, voile: 0.3, trait: '' }),
    // the cake grows in the slurry, dries on top and meets the knife
    cercle(104, 56, 46, VIDE),
    trace('M150,56 A46,46 0 1 0 104,102 A46,46 0 0 0 134,91 L129,84 A37,37 0 1 1 141,56 Z', GATEAU),
    cercle(104, 56, 37, VIDE),
    ...Array.from({ length: 8 }, (_, i) => {
      const a = (i * Math.PI) / 4 + 0.2
      return ligne(
        `${104 + 10 * Math.cos(a)},${56 + 10 * Math.sin(a)} ${104 + 36 * Math.cos(a)},${56 + 36 * Math.sin(a)}`,
        FIN,
      )
    }),
    cercle(104, 56, 10, { plein: EAU, voile: 0.5 }),
    rotation(104, 56, 24),
    polygone('150,55 188,74 186,79 148,60', { plein: TRAIT }),
    points('160,56 170,62 180,68', 3, { plein: COUL, ep: 1.2 }),
    trace('M182,111 Q194,92 210,111 Z', GATEAU),
    fleche(194, 76, 197, 92),
    etiquette(186, 54, t('COUTEAU', 'KNIFE')),
    etiquette(26, 56, t('GÂTEAU', 'CAKE')),
    legende(t('tambour sous vide', 'drum under vacuum')),
  ]),

  filtre_bande: dessin((t) => [
    sol(),
    pieds(66, 36, 172),
    // feed box, slurry that turns into cake
    polygone('14,14 50,14 44,36 20,36', VIDE),
    polygone('14,14 50,14 44,36 20,36', ORGANE),
    tapis(24, 58, 184, 58, 8),
    polygone('24,49 24,38 74,40 180,45 188,50', GATEAU),
    fleche(32, 3.6, 32, 20),
    // wash water, vacuum boxes and filtrate pipes
    ...[88, 122].flatMap((x) => [
      polygone(`${x - 4},18 ${x + 4},18 ${x + 2},24 ${x - 2},24`, METAL),
      ...[-9, -3, 3, 9].map((dx) => ligne(`${x},26 ${x + dx},38`, JET)),
    ]),
    ligne('76,16 134,16', { trait: EAU, ep: 4 }),
    ...[52, 88, 124].flatMap((x) => [
      polygone(`${x - 14},54 ${x + 14},54 ${x + 4},64 ${x - 4},64`, { plein: EAU, voile: 0.55 }),
      ligne(`${x},64 ${x},88`, { trait: EAU, ep: 3.4 }),
    ]),
    tuyau('50,90 140,90', EAU, 5),
    fleche(140, 90, 164, 90, EAU),
    polygone('192,60 202,64 200,76 190,72', GATEAU),
    trace('M182,111 Q198,92 214,111 Z', GATEAU),
    etiquette(105, 10, t('LAVAGE', 'WASH')),
    etiquette(68, 102, t('VIDE', 'VACUUM'), 'start'),
    legende(t('toile tirée sur des caisses à vide', 'cloth drawn over vacuum boxes')),
  ]),
}
