import {
  afficheur,
  BAIN,
  BLANC,
  CORPS,
  COUL,
  cercle,
  DETAIL,
  dessin,
  EAU,
  etiquette,
  FROID,
  fleche,
  legende,
  ligne,
  METAL,
  moteur,
  ORGANE,
  PRODUIT,
  pieds,
  points,
  polygone,
  rect,
  ressort,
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
  volutes,
} from './outils.ts'

const JET = { trait: EAU, ep: 1.8, tirets: '2 3' }

/** First treatments of raw material: washing, peeling, grading, size reduction. */
export const pretraitements = {
  tambour: dessin((t) => [
    sol(),
    // tank that takes the dirty water
    polygone('44,86 184,86 174,108 54,108', VIDE),
    polygone('47,94 181,94 174,108 54,108', BAIN),
    polygone('44,86 184,86 174,108 54,108'),
    rect(36, 26, 156, 52, { ...VIDE, r: 4 }),
    rect(36, 26, 156, 52, { ...CORPS, r: 4 }),
    // water bar and its jets, perforated shell, fruit
    points(semis(42, 31, 144, 8, 8), 1.1, { plein: DETAIL, trait: '' }),
    tuyau('8,46 176,46', EAU, 2),
    ...[82, 100, 118, 136].flatMap((x) => [ligne(`${x},49 ${x - 6},62`, JET), ligne(`${x},49 ${x + 6},62`, JET)]),
    points('52,70 64,71 77,70 90,71 103,70 116,71 129,70 142,71 155,70 176,71 84,61 109,61 135,62', 6, PRODUIT),
    ...[56, 160].flatMap((x) => [rect(x, 21, 9, 62, METAL), cercle(x + 4.5, 88, 5, { plein: TRAIT })]),
    rotation(112, 16, 12),
    fleche(8, 70, 34, 70),
    fleche(193, 70, 216, 70),
    legende(t('tambour rotatif', 'rotary drum')),
  ]),

  immersion: dessin((t) => [
    sol(),
    pieds(92, 38, 128),
    polygone('14,34 166,34 166,70 142,98 30,98 14,84', VIDE),
    polygone('14,44 166,44 166,70 142,98 30,98 14,84', BAIN),
    // air pipe on the floor of the tank
    points('44,82 52,70 66,80 60,62 78,74 86,84 94,66 106,80 112,70 74,88 98,90 38,66', 3, { ...VIDE, ep: 1.2 }),
    ligne('26,92 118,92', { ep: 3.4 }),
    points('32,42 46,44 60,42 75,45 90,42 104,44 118,43', 6.5, PRODUIT),
    polygone('14,34 166,34 166,70 142,98 30,98 14,84'),
    // lift that takes the product out
    tapis(136, 84, 198, 28, 6),
    points('143,66 157,53 172,40 187,26', 6, PRODUIT),
    fleche(40, 8, 40, 32),
    fleche(206, 34, 206, 62),
    etiquette(12, 106, 'AIR', 'start'),
    legende(t('bain brassé par bulles', 'bath stirred by bubbles')),
  ]),

  aspersion: dessin((t) => [
    sol(),
    pieds(88, 40, 184),
    // tunnel cut open, nozzle bar
    trace('M38,64 V14 Q38,8 44,8 H180 Q186,8 186,14 V64', VIDE),
    trace('M38,64 V14 Q38,8 44,8 H180 Q186,8 186,14 V64', CORPS),
    tuyau('12,20 172,20', EAU, 4),
    ...[60, 86, 112, 138, 164].flatMap((x) => [
      polygone(`${x - 4},24 ${x + 4},24 ${x + 2},30 ${x - 2},30`, METAL),
      ...[-10, -4, 4, 10].map((dx) => ligne(`${x},33 ${x + dx},54`, JET)),
    ]),
    tapis(18, 74, 206, 74, 8),
    points('30,59 52,59 74,59 99,59 125,59 151,59 174,59 194,59', 6.5, PRODUIT),
    polygone('42,88 182,88 124,104 100,104', { plein: EAU, voile: 0.28 }),
    fleche(112, 100, 112, 111, EAU),
    fleche(188, 42, 216, 42),
    legende(t("jets d'eau au-dessus du tapis", 'water jets above the belt')),
  ]),

  epluchage_abrasif: dessin((t) => [
    sol(),
    pieds(96, 72, 136),
    rect(62, 18, 84, 78, VIDE),
    rect(62, 18, 84, 78, CORPS),
    // roughened wall and waved disc
    ...[24, 32, 40, 48, 56, 64, 72].flatMap((y) => [
      ligne(`64,${y} 67,${y + 3}`, { trait: COUL }),
      ligne(`144,${y} 141,${y + 3}`, { trait: COUL }),
    ]),
    trace('M66,82 q9,-10 19,0 q9,8 19,0 q9,-10 19,0 q9,8 19,0 v7 h-76 Z', { plein: COUL, voile: 0.85 }),
    points('78,70 96,72 114,70 131,71 87,56 106,57 124,55 97,42', 8, { plein: COUL, voile: 0.35 }),
    points('76,68 94,70 112,69 88,54 107,55', 1.2, { plein: TRAIT, trait: '' }),
    ligne('104,89 104,98', { ep: 4 }),
    moteur(94, 97, 20, 14),
    // water in, peelings out
    tuyau('104,7 104,14', EAU, 5),
    ...[-20, -8, 8, 20].map((dx) => ligne(`104,20 ${104 + dx},33`, JET)),
    polygone('62,80 62,95 36,106 36,93', METAL),
    ...['30,98', '22,104', '34,106'].map((p) => trace(`M${p} q3,-6 8,-2`, { trait: COUL, ep: 2.4 })),
    polygone('146,62 146,84 176,92 176,76', METAL),
    fleche(172, 86, 204, 94),
    etiquette(152, 30, t('ABRASIF', 'ABRASIVE'), 'start'),
    etiquette(56, 74, t('DISQUE', 'DISC'), 'end'),
  ]),

  vapeur_pression: dessin((t) => [
    sol(),
    pieds(74, 72, 144),
    // dished vessel between two clamped lids
    trace('M94,14 Q66,22 66,54 Q66,88 96,94 H120 Q150,88 150,54 Q150,22 122,14 Z', VIDE),
    trace('M94,14 Q66,22 66,54 Q66,88 96,94 H120 Q150,88 150,54 Q150,22 122,14 Z', ORGANE),
    rect(88, 8, 40, 7, METAL),
    rect(90, 94, 36, 7, METAL),
    ...[92, 121].map((x) => rect(x, 5, 4, 13, { plein: TRAIT })),
    points('86,76 100,80 114,80 128,76 92,64 108,66 122,64 100,52 116,51', 6.5, { plein: BLANC }),
    points('86,76 100,80 114,80 128,76 92,64 108,66 122,64 100,52 116,51', 6.5, { plein: COUL, voile: 0.7 }),
    // steam in, flash out
    tuyau('10,40 66,40', BLANC, 6),
    fleche(16, 40, 62, 40, VAPEUR),
    polygone('30,32 44,48 44,32 30,48', METAL),
    tuyau('150,40 186,40 186,28', BLANC, 6),
    volutes(186, 22),
    afficheur(84, 24, 48, '18 bar'),
    fleche(108, 101, 108, 112),
    etiquette(38, 26, t('VAPEUR', 'STEAM')),
    etiquette(186, 54, t('DÉTENTE', 'FLASH')),
  ]),

  rouleaux: dessin((t) => [
    sol(),
    rect(14, 60, 196, 8, METAL),
    // the gap between the rollers grows
    ...[22, 38, 54, 73, 92, 111, 135, 159, 183, 202].flatMap((x) => [
      cercle(x, 54, 7.5, ORGANE),
      cercle(x, 54, 2, { plein: TRAIT }),
    ]),
    points('30,42 46,42', 3.5, { plein: COUL }),
    points('62,39 83,40 102,40', 6, { plein: COUL }),
    points('122,36 147,36 171,36 192,36', 9.5, { plein: COUL }),
    // one bin for each size
    ...[20, 80, 142].map((x) => polygone(`${x},80 ${x + 52},80 ${x + 48},109 ${x + 4},109`, METAL)),
    points(semis(29, 90, 34, 14, 8), 3.2, PRODUIT),
    points('92,102 105,102 118,102 99,91 112,91', 5.6, PRODUIT),
    points('156,99 176,99 166,86', 8.5, PRODUIT),
    fleche(40, 18, 178, 18),
    legende(t('écartement croissant', 'increasing gap')),
  ]),

  broyeur: dessin((t) => [
    sol(),
    // hopper and housing
    polygone('66,6 128,6 116,28 78,28', VIDE),
    polygone('66,6 128,6 116,28 78,28', CORPS),
    roches('80,14 96,12 112,14 90,23 104,23', 5),
    trace('M62,28 H138 Q154,44 154,62 Q154,80 144,92 H56 Q46,80 46,62 Q46,44 62,28 Z', VIDE),
    trace('M62,28 H138 Q154,44 154,62 Q154,80 144,92 H56 Q46,80 46,62 Q46,44 62,28 Z', CORPS),
    // swinging hammers
    ...Array.from({ length: 6 }, (_, i) => {
      const a = (i * Math.PI) / 3 + 0.3
      const p = (r: number, da: number): [number, number] => [100 + r * Math.cos(a + da), 57 + r * Math.sin(a + da)]
      return (
        ligne([p(12, 0), p(24, 0.1)], { ep: 3 }) +
        polygone([p(20, -0.16), p(29, -0.13), p(29, 0.2), p(20, 0.24)], { plein: COUL })
      )
    }),
    cercle(100, 57, 13, METAL),
    cercle(100, 57, 3.5, { plein: TRAIT }),
    // screen
    trace('M67,65 A34,34 0 0 0 133,65', { ep: 4, tirets: '4 6' }),
    polygone('56,92 144,92 118,106 82,106', METAL),
    points('84,100 94,98 104,100 114,98', 1.8),
    fleche(100, 102, 100, 112),
    moteur(164, 50, 34, 22),
    ligne('154,61 164,61', { ep: 3 }),
    etiquette(44, 96, t('GRILLE', 'SCREEN'), 'end'),
    legende(t('marteaux articulés', 'swinging hammers')),
  ]),

  tamis: dessin((t) => [
    sol(),
    ...[48, 164].map((x) => ressort(x, x / 10 + 62, 104)),
    rect(30, 104, 152, 8, METAL),
    // box with two decks
    polygone('26,22 186,38 186,80 26,64', VIDE),
    polygone('26,22 186,38 186,80 26,64', CORPS),
    ligne('28,40 188,56', { ep: 3, tirets: '5 6' }),
    ligne('28,53 188,69', { ep: 3, tirets: '2 5' }),
    points('40,34 56,36 74,37 92,39 110,41 130,43 150,45 170,47', 5, PRODUIT),
    points('44,50 60,51 78,53 96,55 116,57 136,59 156,61 174,63', 3, PRODUIT),
    points('50,60 70,62 90,64 110,66 130,68 150,70 170,72', 1.6),
    // unbalance shaft
    cercle(106, 19, 9, METAL),
    trace('M106,19 L114,23 A9,9 0 0 1 98,23 Z', { plein: COUL }),
    ligne('99,25 95,29', { ep: 3 }),
    ligne('113,25 117,31', { ep: 3 }),
    ...[14, 20].map((x) => trace(`M${x},34 q-5,8 0,16`, { trait: COUL, ep: 1.8, tirets: '3 3' })),
    fleche(44, 4, 44, 22),
    fleche(190, 48, 216, 51),
    fleche(190, 62, 216, 65),
    fleche(190, 78, 208, 94),
    legende(t('refus / passant', 'oversize / passing')),
  ]),

  trieur_optique: dessin((t) => [
    sol(),
    pieds(66, 26, 82),
    tapis(18, 58, 96, 58, 7),
    // camera and lamp look at the product in flight
    rect(112, 6, 34, 18, METAL),
    cercle(129, 26, 6, { plein: TRAIT }),
    polygone('129,30 114,62 142,70', { plein: VAPEUR, voile: 0.2, trait: VAPEUR, ep: 1.2, tirets: '3 3' }),
    points('30,46 44,46 72,46 86,46 104,47 119,52 146,70 158,82 168,94', 4.6, { plein: COUL }),
    points('58,46 132,60 124,84 116,97', 4.6, { plein: DETAIL }),
    // air jet
    rect(176, 54, 26, 14, METAL),
    polygone('176,58 168,61 176,64', { plein: TRAIT }),
    ...['164,58 142,54', '164,61 140,63', '164,64 142,72'].map((p) => ligne(p, { trait: FROID, ep: 2, tirets: '3 3' })),
    // splitter between the two chutes
    polygone('140,84 146,112 134,112', { plein: TRAIT }),
    ligne('102,88 108,112', { ep: 3 }),
    ligne('190,88 184,112', { ep: 3 }),
    etiquette(152, 16, t('CAMÉRA', 'CAMERA'), 'start'),
    etiquette(189, 50, 'AIR'),
    legende(t("un jet d'air écarte les défauts", 'an air jet removes the defects')),
  ]),
}
