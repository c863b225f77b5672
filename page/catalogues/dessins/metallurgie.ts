import {
  CORPS,
  COUL,
  cercle,
  DETAIL,
  dard,
  dessin,
  EAU,
  ellipse,
  FROID,
  fleche,
  legende,
  ligne,
  METAL,
  ORGANE,
  pieds,
  points,
  polygone,
  rect,
  roches,
  semis,
  sol,
  TERRAIN,
  TRAIT,
  trace,
  VAPEUR,
  VIDE,
  volutes,
} from './outils.ts'

/** Liquid metal. */
const FONDU = { plein: VAPEUR, trait: '' }
const ACIER = { plein: COUL }

/** Leaching, melting, electrolysis, casting. */
export const metallurgie = {
  tas_lixiviation: dessin((t) => [
    polygone('6,94 218,94 218,112 6,112', TERRAIN),
    // heap on its liner
    polygone('42,30 130,30 164,90 8,90', VIDE),
    polygone('42,30 130,30 164,90 8,90', ORGANE),
    roches('54,44 78,46 102,42 122,50 40,62 64,64 90,62 114,66 134,70 30,80 52,80 76,80 100,80 122,82 146,82', 5),
    ligne('6,93 166,93 172,102 206,102 212,93', { ep: 3.4 }),
    // drip lines
    ligne('40,14 132,14', { trait: EAU, ep: 3 }),
    ...[46, 62, 78, 94, 110, 126].flatMap((x) => [
      ligne(`${x},16 ${x},29`, { trait: EAU, ep: 2.2, tirets: '2 3' }),
      trace(`M${x},36 q-3,8 0,16 q3,8 0,16`, { trait: EAU, ep: 1.8, tirets: '2 3' }),
    ]),
    // rich solution
    polygone('170,95 210,95 206,101 172,101', { ...ACIER, trait: '' }),
    fleche(150, 93, 172, 93),
    fleche(190, 92, 190, 60),
    ligne('190,22 190,8 86,8 86,13', { trait: EAU, ep: 2.4 }),
    rect(176, 22, 28, 36, METAL),
    fleche(190, 44, 190, 30),
    legende(t('la solution dissout le métal en descendant', 'the solution dissolves the metal on its way down')),
  ]),

  four_fusion: dessin((t) => [
    sol(),
    // refractory shell
    trace('M40,44 H164 V84 Q164,108 102,108 Q40,108 40,84 Z', { plein: COUL, voile: 0.75 }),
    trace('M50,44 H154 V80 Q154,97 102,97 Q50,97 50,80 Z', VIDE),
    trace('M50,68 H154 V80 Q154,97 102,97 Q50,97 50,80 Z', FONDU),
    rect(50, 62, 104, 8, { plein: '#FDE68A', trait: '', r: 0 }),
    trace('M34,44 Q102,22 170,44 Z', METAL),
    // electrodes and their arcs
    ...[76, 102, 128].flatMap((x) => [
      polygone(`${x - 4},52 ${x + 4},52 ${x + 9},66 ${x - 9},66`, { plein: '#FDE68A', trait: '' }),
      rect(x - 5, 6, 10, 50, { plein: TRAIT }),
      rect(x - 8, 14, 16, 6, METAL),
    ]),
    // tap
    polygone('154,72 186,80 186,87 154,82', METAL),
    trace('M160,78 L184,84 Q191,86 191,96', { trait: VAPEUR, ep: 4 }),
    polygone('176,90 208,90 204,112 180,112', METAL),
    rect(180, 93, 24, 5, FONDU),
    fleche(22, 20, 48, 40),
    legende(t("l'arc électrique fond la charge", 'the electric arc melts the charge')),
  ]),

  convertisseur: dessin((t) => [
    sol(),
    // hood
    polygone('72,6 152,6 142,20 82,20', METAL),
    dard(102, 48, 96, 14, 7),
    dard(122, 48, 128, 16, 7),
    dard(112, 48, 112, 10, 8),
    // barrel with its mouth, riding rings, rollers
    polygone('84,36 140,36 134,50 90,50', ACIER),
    rect(30, 48, 164, 48, { ...VIDE, r: 9 }),
    rect(30, 48, 164, 48, { ...ORGANE, r: 9 }),
    ...[48, 164].map((x) => rect(x, 43, 12, 58, METAL)),
    ...[46, 62, 162, 178].map((x) => cercle(x, 106, 5.5, METAL)),
    // cut open: bath stirred by air
    rect(70, 60, 84, 30, { ...VIDE, r: 4 }),
    trace('M71,70 q7,-4 14,0 t14,0 t14,0 t14,0 t14,0 t12,0 V86 Q153,89 150,89 H74 Q71,89 71,86 Z', FONDU),
    ...[80, 92, 104, 116, 128, 140].flatMap((x) => [
      ligne(`${x},104 ${x},91`, { trait: FROID, ep: 2.6 }),
      cercle(x, 84, 2.4, VIDE),
      cercle(x + 3, 76, 2, VIDE),
    ]),
    ligne('72,105 152,105', { trait: FROID, ep: 4 }),
    legende(t("l'air soufflé brûle soufre et fer", 'blown air burns off sulphur and iron')),
  ]),

  cellule_electrolyse: dessin((t) => [
    sol(),
    trace('M24,36 V106 H200 V36', METAL),
    rect(32, 40, 160, 58, VIDE),
    rect(32, 46, 160, 52, { plein: EAU, voile: 0.35, trait: '' }),
    // lead anodes, cathodes that grow thick with metal
    ...Array.from({ length: 9 }, (_, i) => 42 + i * 17.5).flatMap((x, i) => [
      ligne(`${x},26 ${x},40`, { ep: 3 }),
      i % 2 ? rect(x - 5, 40, 10, 50, { plein: COUL }) : rect(x - 2, 40, 4, 50, { plein: TRAIT }),
    ]),
    points('48,80 49,66 48,54 83,74 84,60 118,80 119,64 153,72 154,56 71,84 106,70 141,82 176,70', 1.9, {
      ...VIDE,
      ep: 1,
    }),
    // bars with their poles
    rect(26, 20, 172, 6, { plein: COUL }),
    rect(26, 12, 172, 6, METAL),
    cercle(14, 15, 8, VIDE),
    ligne('10,15 18,15', { ep: 2.2 }),
    ligne('14,11 14,19', { ep: 2.2 }),
    cercle(210, 23, 8, VIDE),
    ligne('206,23 214,23', { ep: 2.2 }),
    legende(t('le courant dépose le métal sur les cathodes', 'the current plates the metal onto the cathodes')),
  ]),

  machine_cathodes: dessin((t) => [
    sol(),
    // rail with the plates that come from the cells
    rect(10, 8, 204, 6, METAL),
    ...[22, 38, 54].flatMap((x) => [
      ligne(`${x},14 ${x},24`, { ep: 3 }),
      rect(x - 5, 24, 10, 66, { plein: COUL }),
      rect(x - 1.4, 20, 2.8, 72, METAL),
    ]),
    // blades peel the metal off both faces of the steel blank
    ligne('112,14 112,24', { ep: 4 }),
    rect(109, 22, 6, 76, METAL),
    trace('M109,92 L104,92 Q102,56 84,30 L90,27 Q107,54 109,92 Z', ACIER),
    trace('M115,92 L120,92 Q122,56 140,30 L134,27 Q117,54 115,92 Z', ACIER),
    polygone('76,46 76,54 108,30', { plein: TRAIT }),
    polygone('148,46 148,54 116,30', { plein: TRAIT }),
    rect(64, 44, 14, 12, METAL),
    rect(146, 44, 14, 12, METAL),
    // stripped sheets
    ...[0, 1, 2, 3, 4, 5].map((i) => rect(164 + (i % 2) * 2, 96 - i * 6, 44, 5, ACIER)),
    rect(160, 103, 52, 8, METAL),
    fleche(128, 102, 156, 102),
    fleche(64, 70, 88, 70),
    legende(t("le métal se décolle de la plaque d'inox", 'the metal is stripped from the steel blank')),
  ]),

  roue_coulee: dessin((t) => [
    sol(),
    // wheel seen from above
    rect(100, 84, 24, 28, METAL),
    ellipse(112, 70, 92, 34, METAL),
    ellipse(112, 66, 92, 34, VIDE),
    ellipse(112, 66, 92, 34, CORPS),
    ellipse(112, 66, 30, 11, METAL),
    ellipse(112, 66, 8, 3, { plein: TRAIT }),
    // moulds in the shape of an anode: liquid, then solid
    ...Array.from({ length: 12 }, (_, i) => {
      const a = (i * Math.PI) / 6 + 0.26
      const [x, y] = [112 + 66 * Math.cos(a), 66 + 23.5 * Math.sin(a)]
      const style = Math.cos(a) < -0.2 ? { plein: VAPEUR } : { plein: COUL }
      return `${rect(x - 11, y - 4, 22, 4, { ...style, ep: 1.3 })}${rect(x - 8, y - 1, 16, 8, { ...style, ep: 1.3 })}`
    }),
    // ladle, water sprays
    polygone('8,8 42,14 36,36 12,32', ACIER),
    trace('M38,18 Q50,24 51,46', { trait: VAPEUR, ep: 4.4 }),
    ligne('140,12 208,12', { trait: EAU, ep: 3 }),
    ...[148, 164, 180, 196].map((x) =>
      ligne(`${x},14 ${x},${x === 196 ? 48 : 38}`, { trait: EAU, ep: 2.2, tirets: '2 3' }),
    ),
    trace('M84,104 Q70,103 54,98', { trait: COUL, ep: 2.4 }),
    polygone('46,95 56,94 53,102', { plein: COUL, trait: '' }),
    legende(t('coulée, refroidissement, démoulage', 'casting, cooling, stripping')),
  ]),

  granulateur: dessin((t) => [
    sol(),
    // runner with its stream
    polygone('10,8 74,18 74,32 10,24', ACIER),
    polygone('14,12 72,21 72,26 14,18', FONDU),
    trace('M72,24 Q98,26 98,52', { trait: VAPEUR, ep: 6 }),
    // tank
    pieds(100, 48, 148),
    rect(32, 46, 132, 54, VIDE),
    rect(33, 58, 130, 41, { plein: EAU, voile: 0.4, trait: '' }),
    ligne('32,46 32,100 164,100 164,46', { ep: 3 }),
    // the stream bursts on a disc into drops that set in the water
    rect(84, 52, 28, 5, METAL),
    ligne('98,57 98,98', { ep: 3 }),
    ...[-1, 1].map((s) =>
      points(
        [
          [98 + s * 18, 44],
          [98 + s * 28, 42],
          [98 + s * 38, 46],
          [98 + s * 46, 54],
        ],
        3.4,
        FONDU,
      ),
    ),
    points('54,70 64,78 74,68 122,70 132,78 142,68', 3),
    points(semis(42, 86, 114, 8, 8), 3),
    volutes(56, 40, DETAIL),
    volutes(142, 40, DETAIL),
    // granules are lifted out
    ligne('160,94 204,40', { ep: 12 }),
    ligne('160,94 204,40', { ep: 9, trait: '#FFFFFF' }),
    points('164,88 172,78 180,68 188,58 196,48', 3),
    fleche(208, 48, 208, 84),
    legende(t("le métal éclate en gouttes dans l'eau", 'the metal bursts into drops in the water')),
  ]),
}
