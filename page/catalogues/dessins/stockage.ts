import {
  BAIN,
  CLAIR,
  CORPS,
  COUL,
  carton,
  cercle,
  cuve,
  DETAIL,
  dessin,
  EAU,
  etiquette,
  FIN,
  fleche,
  legende,
  ligne,
  METAL,
  ORGANE,
  points,
  polygone,
  rect,
  roches,
  roue,
  semis,
  sol,
  TERRAIN,
  TRAIT,
  tapis,
  trace,
  tuyau,
  VIDE,
} from './outils.ts'

/** What waits for its turn, in tanks, piles and ponds. */
export const stockage = {
  reservoir: dessin((t) => [
    sol(),
    polygone('48,34 112,12 176,34', METAL),
    rect(107, 7, 10, 8, METAL),
    rect(52, 34, 120, 78, VIDE),
    trace('M53,52 q15,-6 30,0 t30,0 t30,0 t28,0 V111 H53 Z', { ...ORGANE, trait: '' }),
    rect(52, 34, 120, 78, CORPS),
    // ladder, level gauge
    ...[180, 190].map((x) => ligne(`${x},28 ${x},112`, { ep: 2 })),
    ...Array.from({ length: 9 }, (_, i) => ligne(`180,${36 + i * 9} 190,${36 + i * 9}`)),
    rect(62, 42, 6, 62, VIDE),
    rect(62, 52, 6, 52, { plein: COUL }),
    tuyau('30,26 78,26 78,40', CLAIR, 6),
    fleche(10, 26, 50, 26),
    fleche(51, 102, 16, 102),
    legende(t('réserve entre deux étapes', 'buffer between two steps')),
  ]),

  tremie: dessin((t) => [
    // pit
    polygone('6,52 66,52 88,92 88,112 6,112', TERRAIN),
    polygone('218,52 182,52 160,92 218,92', TERRAIN),
    polygone('64,52 184,52 148,96 100,96', VIDE),
    polygone('64,52 184,52 148,96 100,96', CORPS),
    points(semis(82, 63, 86, 6, 10), 4, { plein: COUL, voile: 0.7 }),
    points(semis(94, 77, 62, 12, 10), 4, { plein: COUL, voile: 0.7 }),
    // grate
    rect(62, 48, 124, 6, { plein: TRAIT }),
    ...[72, 84, 96, 108, 120, 132, 144, 156, 168].map((x) => rect(x, 48, 5, 6, { ...VIDE, r: 0, ep: 1 })),
    // tipped body
    rect(8, 36, 74, 5, { plein: TRAIT }),
    ...[22, 66].map((x) => roue(x, 43, 8)),
    polygone('14,6 84,24 78,42 8,26', VIDE),
    polygone('14,6 84,24 78,42 8,26', ORGANE),
    points('88,26 94,34 102,30 98,42 108,40 90,44', 4, { plein: COUL, voile: 0.7 }),
    // outlet belt in its tunnel
    tapis(92, 104, 200, 104, 5),
    sol(88, 218),
    etiquette(198, 44, t('GRILLE', 'SCREEN')),
    legende(t('déversement direct du camion', 'trucks tip straight into it')),
  ]),

  stock_tas: dessin((t) => [
    sol(),
    polygone('58,112 138,36 212,112', VIDE),
    polygone('58,112 138,36 212,112', ORGANE),
    roches('138,50 126,62 150,62 114,76 138,76 162,76 100,90 124,90 150,90 174,90 86,104 112,104 166,104 190,104', 6),
    // reclaim tunnel
    trace('M128,112 V100 Q138,92 148,100 V112 Z', VIDE),
    cercle(138, 107, 4, METAL),
    // stacker
    ligne('14,92 128,18', { ep: 11 }),
    ligne('14,92 128,18', { ep: 8, trait: '#FFFFFF' }),
    points('26,76 42,66 58,55 74,45 90,34 106,24', 3.4),
    ...['14,92', '128,18'].map((p) => points(p, 4.6, METAL)),
    ligne('48,72 40,112', { ep: 3 }),
    ligne('72,58 40,112', { ep: 3 }),
    points('138,20 140,28', 3.4),
    legende(t('tas conique, reprise par le dessous', 'conical pile, reclaimed from below')),
  ]),

  magasin: dessin((t) => [
    sol(),
    polygone('8,26 112,4 216,26', METAL),
    // racking
    ...[20, 78, 136, 194].map((x) => rect(x, 28, 6, 84, { plein: COUL })),
    ...[54, 82, 108].flatMap((y) => [
      rect(26, y, 168, 4, METAL),
      ...[30, 88, 146].flatMap((x, i) =>
        (i + y) % 7 === 1
          ? []
          : [carton(x, y - 19, 21, 18), ...(y === 54 && i === 2 ? [] : [carton(x + 22, y - 19, 21, 18)])],
      ),
    ]),
    legende(t('palettes sur rayonnages', 'pallets on racks')),
  ]),

  bassin: dessin((t) => [
    polygone('6,38 218,38 218,112 6,112', TERRAIN),
    polygone('26,37 198,37 160,98 64,98', { ...VIDE, trait: '' }),
    polygone('33,48 191,48 160,98 64,98', { ...ORGANE, trait: '' }),
    // liner anchored in the banks
    ligne('14,44 14,37 26,37 64,98 160,98 198,37 210,37 210,44', { ep: 3.4 }),
    ...['60,60 q5,-5 10,0 t10,0', '104,66 q5,-5 10,0 t10,0', '142,58 q5,-5 10,0 t10,0', '84,80 q5,-5 10,0 t10,0'].map(
      (d) => trace(`M${d}`, { trait: '#FFFFFF', ep: 2.2 }),
    ),
    // reeds
    ...[200, 206, 212].flatMap((x, i) => [
      ligne(`${x},36 ${x + 1},${16 + i * 4}`, { ep: 1.6 }),
      rect(x - 0.8, 13 + i * 4, 4, 9, { plein: DETAIL }),
    ]),
    tuyau('10,24 40,24', CLAIR, 8),
    fleche(44, 24, 62, 44, EAU),
    legende(t('talus étanchés, longue attente', 'lined banks, long residence time')),
  ]),

  parc_residus: dessin((t) => [
    polygone('6,96 218,96 218,112 6,112', TERRAIN),
    // beach and pond behind the dam
    polygone('6,56 40,62 78,58 148,36 148,96 6,96', { plein: COUL, voile: 0.45 }),
    polygone('6,44 66,44 78,58 40,62 6,56', { ...BAIN, voile: 0.7 }),
    ...['20,74 34,74', '50,84 64,84', '70,72 84,72', '96,64 110,64', '104,82 118,82', '122,54 136,54'].map((p) =>
      ligne(p, FIN),
    ),
    // raised step by step
    ...[
      [122, 76, 206, 96],
      [126, 56, 186, 76],
      [130, 36, 168, 56],
    ].map(([x1 = 0, y1 = 0, x2 = 0, y2 = 0]) =>
      polygone(`${x1 + 12},${y1} ${x2 - 20},${y1} ${x2},${y2} ${x1},${y2}`, { plein: DETAIL }),
    ),
    // slurry is spread from the crest, clear water pumped back
    tuyau('214,24 146,24', CLAIR, 6),
    trace('M142,26 Q132,30 126,42', { trait: COUL, ep: 4 }),
    fleche(210, 12, 170, 12),
    rect(20, 38, 18, 8, { plein: COUL }),
    ligne('29,38 29,18 12,18', { ep: 3 }),
    fleche(44, 18, 8, 18, EAU),
    etiquette(186, 62, t('DIGUE', 'DAM'), 'start'),
    legende(t("les solides restent, l'eau revient", 'solids stay, water returns')),
  ]),

  sphere: dessin((t) => [
    sol(),
    ...[66, 90, 134, 158].map((x) => rect(x - 3, 56, 6, 56, METAL)),
    ligne('66,108 90,76', FIN),
    ligne('158,108 134,76', FIN),
    cercle(112, 56, 46, VIDE),
    trace('M66.6,62 H157.4 A46,46 0 0 1 66.6,62 Z', { ...ORGANE, trait: '' }),
    cercle(112, 56, 46, CORPS),
    trace('M66.5,60 Q112,70 157.5,60', { ...FIN, trait: TRAIT }),
    points('90,40 104,32 120,42 132,30 98,50 140,46', 2),
    // stair, relief valve
    trace('M178,112 L178,78 Q176,20 122,8', { ep: 4 }),
    trace('M178,112 L178,78 Q176,20 122,8', { ep: 1.8, trait: '#FFFFFF', tirets: '2 3' }),
    rect(106, 4, 12, 8, { plein: COUL }),
    tuyau('112,102 112,107 40,107', CLAIR, 4),
    fleche(52, 107, 18, 107),
    etiquette(58, 84, t('GAZ LIQUÉFIÉ', 'LIQUEFIED GAS'), 'end'),
    legende(t('pression égale sur toute la paroi', 'equal pressure all over the wall')),
  ]),

  adoucisseur: dessin((t) => [
    sol(),
    // resin bottle with its valve head
    cuve(52, 28, 50, 84, { haut: 14, bombe: 6 }, VIDE),
    trace('M53,56 H101 V106 Q101,111 77,111 Q53,111 53,106 Z', { plein: COUL, voile: 0.25, trait: '' }),
    points(semis(58, 60, 40, 44, 6.6), 2.7, { plein: COUL, voile: 0.9, trait: '' }),
    cuve(52, 28, 50, 84, { haut: 14, bombe: 6 }),
    rect(60, 10, 34, 18, METAL),
    rect(66, 14, 12, 9, { plein: TRAIT }),
    fleche(14, 18, 59, 18, EAU),
    fleche(95, 18, 140, 18, EAU),
    // brine tank with salt
    rect(134, 52, 58, 60, { ...VIDE, r: 5 }),
    rect(135, 72, 56, 39, { ...BAIN, voile: 0.45, r: 4 }),
    ...semis(142, 84, 44, 22, 9).map(([x, y]) => rect(x - 3, y - 3, 6, 6, { ...VIDE, ep: 1.2, r: 1 })),
    rect(134, 52, 58, 60, { r: 5 }),
    rect(130, 46, 66, 7, METAL),
    ligne('146,104 146,34 86,34 86,28', { ep: 2.4 }),
    etiquette(34, 12, 'Ca²⁺'),
    etiquette(118, 12, 'Na⁺'),
    etiquette(163, 66, t('SEL', 'SALT')),
    legende(t('la résine échange le calcaire', 'the resin exchanges the hardness')),
  ]),
}
