import { CRU, poisson } from './animaux.ts'
import {
  afficheur,
  BAIN,
  BLANC,
  CLAIR,
  CORPS,
  COUL,
  cercle,
  DETAIL,
  dessin,
  EAU,
  ellipse,
  etiquette,
  FIN,
  FROID,
  flamme,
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
  repeter,
  rotation,
  socle,
  sol,
  TRAIT,
  tapis,
  trace,
  tuyau,
  VAPEUR,
  VIDE,
  volutes,
} from './outils.ts'
/** Meat products. */
export const charcuterie = {
  trancheuse: dessin((t) => [
    sol(),
    rect(24, 96, 176, 10, METAL),
    ...[40, 184].map((x) => cercle(x, 109, 3, { plein: TRAIT })),
    // product on its sloping carriage
    polygone('18,54 96,72 92,88 14,70', METAL),
    polygone('26,26 100,44 94,72 20,54', VIDE),
    polygone('26,26 100,44 94,72 20,54', CRU),
    ellipse(97, 58, 6, 15, { plein: COUL, voile: 0.8 }),
    rect(14, 30, 8, 24, { plein: TRAIT }),
    // blade with its motor on a stand
    rect(148, 60, 18, 36, METAL),
    ellipse(122, 54, 17, 42, METAL),
    ellipse(122, 54, 13, 35, FIN),
    cercle(122, 54, 5, { plein: TRAIT }),
    rect(124, 50, 20, 9, METAL),
    moteur(142, 42, 32, 24),
    // slices fall like tiles
    ...[146, 156, 166, 176, 186].map((x) => ellipse(x, 89, 9, 6, { plein: BLANC })),
    ...[146, 156, 166, 176, 186].map((x) => ellipse(x, 89, 9, 6, CRU)),
    fleche(30, 14, 84, 27),
    legende(t('lame circulaire, tranches en tuiles', 'circular blade, shingled slices')),
  ]),

  chambre_suspendue: dessin((t) => [
    sol(),
    rect(16, 8, 192, 104, { ...ORGANE, r: 3 }),
    rect(24, 16, 176, 96, { ...VIDE, r: 1 }),
    ligne('30,30 164,30', { ep: 4 }),
    // sausages and hams
    ...[40, 56, 72].flatMap((x) => [
      ligne(`${x},31 ${x},38`),
      trace(`M${x},38 q-6,2 -6,14 v18 q0,12 6,14 q6,-2 6,-14 v-18 q0,-12 -6,-14 Z`, { plein: COUL, voile: 0.7 }),
    ]),
    ...[96, 124, 152].flatMap((x) => [
      ligne(`${x},31 ${x},42`),
      trace(`M${x - 3},42 h6 l2,10 q11,8 9,24 q-2,14 -14,14 q-12,0 -14,-14 q-2,-16 9,-24 Z`, CRU),
      trace(`M${x - 7},76 q7,6 14,0`, { trait: BLANC, ep: 2.4 }),
    ]),
    // air, climate
    rect(172, 20, 24, 44, METAL),
    ...[31, 52].map((y) => cercle(184, y, 8, { plein: FROID, voile: 0.5 })),
    ...[184, 176].map((x, i) => trace(`M${x},${72 + i * 4} q-8,14 -24,16`, { trait: FROID, ep: 2, tirets: '3 3' })),
    afficheur(48, 93, 76, t('12 °C · 75 %', '12 °C · 75%')),
    legende(t('air brassé, température et humidité réglées', 'circulated air, set temperature and humidity')),
  ]),

  hachoir: dessin((t) => [
    sol(),
    socle(72, 84, 56),
    // tray, neck
    polygone('46,12 138,12 134,26 106,30 106,44 78,44 78,30 50,26', VIDE),
    polygone('46,12 138,12 134,26 106,30 106,44 78,44 78,30 50,26', CORPS),
    repeter('62,18 80,16 98,19 116,16 92,30', (x, y) => rect(x - 7, y - 6, 14, 12, { plein: COUL, voile: 0.7, r: 4 })),
    moteur(18, 48, 30, 30),
    rect(48, 44, 100, 40, VIDE),
    rect(48, 44, 100, 40, CORPS),
    helice(52, 142, 64, 17, 18, { plein: METAL.plein }),
    // knife and plate, strands of mince
    rect(148, 40, 9, 48, { plein: TRAIT }),
    ...[46, 53, 60, 67, 74, 81].map((y, i) =>
      trace(`M157,${y} q${16 - i},${1} ${18 - i * 2},${99 - y}`, { trait: COUL, ep: 4 }),
    ),
    polygone('152,98 204,98 198,111 158,111', METAL),
    etiquette(164, 36, t('PLAQUE', 'PLATE'), 'start'),
    legende(t('vis, couteau, plaque', 'screw, knife, plate')),
  ]),

  cutter: dessin((t) => [
    sol(),
    rect(46, 92, 126, 20, { ...METAL, r: 4 }),
    // turning bowl cut open
    trace(
      'M26,56 Q28,92 62,92 H150 Q184,92 186,56 H166 Q164,74 146,74 Q124,74 122,58 H90 Q88,74 66,74 Q48,74 46,56 Z',
      VIDE,
    ),
    trace(
      'M26,56 Q28,92 62,92 H150 Q184,92 186,56 H166 Q164,74 146,74 Q124,74 122,58 H90 Q88,74 66,74 Q48,74 46,56 Z',
      METAL,
    ),
    trace('M46,58 Q66,48 90,59 Q88,74 66,74 Q48,74 46,58 Z', { plein: COUL, voile: 0.7 }),
    trace('M122,60 Q144,52 166,58 Q164,74 146,74 Q124,74 122,60 Z', { plein: COUL, voile: 0.7 }),
    // sickle knives on their fast shaft, under the lid
    trace('M112,50 Q112,12 146,12 Q180,12 180,50 Z', { ...ORGANE, voile: 0.25 }),
    ...[0, 1, 2].map((i) => {
      const a = (i * 2 * Math.PI) / 3 + 0.5
      const p = (r: number, d: number) =>
        `${(144 + r * Math.cos(a + d)).toFixed(1)},${(46 + r * Math.sin(a + d)).toFixed(1)}`
      return trace(`M${p(5, 0)} Q${p(18, 0.5)} ${p(25, 0)} Q${p(17, -0.5)} ${p(5, -0.9)} Z`, { plein: BLANC })
    }),
    ligne('144,46 204,46', { ep: 5 }),
    cercle(144, 46, 5, { plein: TRAIT }),
    moteur(192, 36, 20, 22),
    rotation(66, 34, 17),
    legende(t('couteaux en faucille, bol tournant', 'sickle knives, turning bowl')),
  ]),

  injecteur: dessin((t) => [
    sol(),
    pieds(82, 26, 176),
    tapis(18, 74, 186, 74, 8),
    ...[22, 74, 126].flatMap((x) => [
      trace(`M${x},65 q-2,-17 14,-18 q18,-3 26,4 q8,6 4,14 Z`, VIDE),
      trace(`M${x},65 q-2,-17 14,-18 q18,-3 26,4 q8,6 4,14 Z`, CRU),
    ]),
    // needle head above the meat
    rect(66, 10, 60, 14, { plein: COUL }),
    ...[72, 80, 88, 96, 104, 112, 120].map((x) => ligne(`${x},24 ${x},60`, { ep: 2 })),
    points('78,56 86,60 94,55 102,60 110,56', 1.8, { plein: EAU, trait: '' }),
    fleche(54, 10, 54, 34),
    // brine tank and pump
    rect(190, 60, 26, 50, VIDE),
    rect(191, 72, 24, 37, { ...BAIN, voile: 0.5 }),
    tuyau('203,74 203,17 130,17', EAU, 4),
    etiquette(165, 10, t('SAUMURE', 'BRINE')),
    legende(t('des aiguilles injectent la saumure', 'needles inject the brine')),
  ]),

  barratte: dessin((t) => [
    sol(),
    // drum cut open, meat carried up by its fin
    trace('M52,26 Q30,30 30,58 Q30,86 52,90 H152 Q164,88 168,74 V42 Q164,28 152,26 Z', VIDE),
    trace('M52,26 Q30,30 30,58 Q30,86 52,90 H152 Q164,88 168,74 V42 Q164,28 152,26 Z', CORPS),
    ...[{ ep: 6 }, { ep: 3, trait: CLAIR }].map((style) => trace('M44,84 Q70,74 78,30 M92,88 Q116,76 124,28', style)),
    repeter('54,76 72,80 90,77 108,80 126,78 144,76 64,64 100,66 136,64 88,50 142,48', (x, y) =>
      trace(`M${x - 9},${y + 2} q0,-9 9,-8 q10,0 9,7 q-2,8 -10,7 q-8,0 -8,-6 Z`, {
        plein: COUL,
        voile: 0.75,
        ep: 1.3,
      }),
    ),
    ...[62, 140].flatMap((x) => [rect(x - 4, 22, 8, 72, METAL), cercle(x, 99, 6, { plein: TRAIT })]),
    rect(44, 104, 118, 8, METAL),
    // vacuum line
    tuyau('168,58 190,58 190,84', '#FFFFFF', 4),
    rect(176, 84, 32, 28, METAL),
    cercle(192, 98, 7, VIDE),
    ligne('192,98 196,94'),
    rotation(100, 19, 12),
    afficheur(168, 14, 50, t('- 0,9 bar', '- 0.9 bar')),
    legende(t('massage de la viande sous vide', 'meat massaged under vacuum')),
  ]),

  poussoir: dessin((t) => [
    sol(),
    // hopper, pump head, horn
    polygone('116,8 204,8 180,48 140,48', VIDE),
    polygone('116,8 204,8 180,48 140,48', CORPS),
    trace('M121,17 Q160,8 199,17 L180,48 H140 Z', { plein: COUL, voile: 0.65, trait: '' }),
    polygone('116,8 204,8 180,48 140,48'),
    rect(128, 48, 64, 28, METAL),
    cercle(160, 62, 10, { plein: COUL }),
    ...['150,62 170,62', '160,52 160,72'].map((p) => ligne(p)),
    rect(134, 76, 52, 36, METAL),
    polygone('128,56 84,58 84,66 128,68', METAL),
    // linked sausages on the table
    trace('M84,62 Q70,62 66,70', { trait: TRAIT, ep: 11 }),
    trace('M84,62 Q70,62 66,70', { trait: COUL, ep: 8 }),
    repeter('62,84 40,86 18,86 28,74 46,74', (x, y, i) =>
      trace(`M${x - 8},${y - 4} q8,${i % 2 ? 5 : 2} 18,0 q5,4 0,9 q-9,${i % 2 ? 5 : 2} -18,0 q-5,-5 0,-9 Z`, {
        plein: COUL,
        voile: 0.75,
      }),
    ),
    rect(6, 93, 84, 5, METAL),
    pieds(98, 16, 80),
    etiquette(100, 50, t('CORNET', 'HORN')),
    legende(t('la mêlée est poussée dans le boyau', 'the mix is pushed into the casing')),
  ]),

  cellule_fumage: dessin((t) => [
    sol(),
    rect(62, 8, 112, 104, { ...ORGANE, r: 4 }),
    rect(70, 16, 96, 88, { ...VIDE, r: 2 }),
    // trolley with hanging sausages and fish
    ...[26, 62].map((y) => ligne(`78,${y} 158,${y}`, { ep: 3 })),
    ...[86, 100, 114, 128, 142, 153].map((x) =>
      trace(`M${x},28 q-4,1 -4,9 v8 q0,8 4,9 q4,-1 4,-9 v-8 q0,-8 -4,-9 Z`, { plein: COUL, voile: 0.8, ep: 1.4 }),
    ),
    ...[88, 108, 128, 148].map((x) =>
      trace(`M${x},64 l-4,-1 l4,6 q-8,8 0,22 q8,-14 0,-22 l4,-6 Z`, { plein: COUL, voile: 0.5, ep: 1.4 }),
    ),
    ligne('78,20 78,98', { ep: 2.4 }),
    ligne('158,20 158,98', { ep: 2.4 }),
    ...[84, 152].map((x) => cercle(x, 100, 4, { plein: TRAIT })),
    // smoke generator with glowing chips
    rect(14, 62, 36, 50, METAL),
    ...['20,104', '28,101', '36,104', '44,102'].map((p) => points(p, 4, { plein: VAPEUR, ep: 1.2 })),
    tuyau('32,62 32,40 66,40', DETAIL, 6),
    ...[96, 118, 140].map((x) => trace(`M${x},100 q-6,-6 0,-12 q6,-6 0,-12`, { trait: DETAIL, ep: 2.2 })),
    etiquette(30, 32, t('FUMÉE', 'SMOKE')),
    ligne('170,46 170,66', { ep: 4 }),
    legende(t('la sciure couve, la fumée circule', 'sawdust smoulders, smoke circulates')),
  ]),

  four_chorkor: dessin((t) => [
    sol(),
    // clay base with two hearths
    rect(40, 74, 144, 38, { plein: COUL, voile: 0.4, r: 3 }),
    ...[76, 148].flatMap((x) => [
      trace(`M${x - 20},112 V96 Q${x - 20},82 ${x},82 Q${x + 20},82 ${x + 20},96 V112 Z`, { plein: TRAIT }),
      ...[-11, 0, 11].map((dx, i) => flamme(x + dx, 109, i === 1 ? 20 : 14)),
      ligne(`${x - 16},110 ${x + 16},107`, { ep: 3, trait: DETAIL }),
    ]),
    // trays stacked like drawers, full of fish
    ...[58, 42, 26].flatMap((y) => [
      rect(36, y, 152, 15, { ...VIDE, r: 1 }),
      rect(36, y, 152, 15, { ...CORPS, r: 1 }),
      ...[54, 83, 112, 141, 170].map((x) => poisson(x, y + 7.5, 25)),
    ]),
    ...[70, 112, 154].map((x) => volutes(x, 21, DETAIL)),
    rect(188, 46, 10, 5, { plein: TRAIT }),
    rect(26, 46, 10, 5, { plein: TRAIT }),
    legende(t('claies empilées sur un foyer de terre', 'stacked trays on a clay hearth')),
  ]),
}
