/*
 * Draws electrical equipment, from transformer to backup supply, with each entry returning one
 * flat list of shapes to `dessin`. Cabinets are laid down as a `VIDE` shape and then the same
 * shape in its real style, before the devices mounted in them. Rows and columns come from nested
 * `flatMap` calls: the outer one fixes a row or cell, the inner ones place parts relative to it,
 * so moving a start value shifts the whole group. Text goes through `t` when the languages differ,
 * even for a number, as in '0,95' against '0.95'; symbols such as cos φ are passed directly.
 */
import {
  afficheur,
  ballon,
  CORPS,
  COUL,
  cercle,
  dessin,
  eclair,
  etiquette,
  FIN,
  fleche,
  isolateur,
  legende,
  ligne,
  METAL,
  ORGANE,
  polygone,
  rect,
  sol,
  TRAIT,
  trace,
  VIDE,
} from './outils.ts'

/**
 * Marks the lamps of the medium-voltage cells and the levers of the small breakers. In the cells,
 * the index 2 picks the third column as the open one: its second lamp and its breaker take `VIDE`,
 * and its switch line slants away from the contact, so these three tests must stay in step. In the
 * distribution board a lever sits 9 down instead of 3 when i + y divides by 5. Row 42 gives i = 3
 * and 8, row 66 gives 4, row 90 gives 0 and 5: five of the 27 levers, the same ones on each run.
 */
const PLEIN = { plein: COUL, trait: '' }

/** Electrical cabinets and transformers. */
export const energieElectrique = {
  transformateur: dessin((t) => [
    sol(),
    // tank with its cooling fins
    rect(56, 50, 108, 54, VIDE),
    rect(56, 50, 108, 54, CORPS),
    rect(50, 45, 120, 6, METAL),
    ...Array.from({ length: 11 }, (_, i) => rect(63 + i * 9, 58, 5, 38, { plein: COUL, voile: 0.6, ep: 1.3, r: 1 })),
    rect(62, 104, 14, 8, METAL),
    rect(144, 104, 14, 8, METAL),
    // high voltage on tall bushings, low voltage on short ones
    ...[66, 86, 106].flatMap((x) => [ligne(`${x},8 ${x},14`, { ep: 3 }), isolateur(x, 45, 32, 7)]),
    ...[126, 137, 148].map((x) => isolateur(x, 45, 15, 4)),
    // oil conservator
    ligne('176,34 176,72 164,72', { ep: 3 }),
    ballon(154, 12, 54, 20),
    trace('M156,22 H206 Q205,32 202,32 H160 Q157,32 156,22 Z', { ...ORGANE, trait: '' }),
    eclair(34, 26, 1.5),
    legende(t('cuve à huile, ailettes et traversées', 'oil tank, fins and bushings')),
  ]),

  cellule_hta: dessin((t) => [
    sol(),
    // busbars run through all cells
    rect(16, 10, 192, 14, METAL),
    ...[18, 66, 114, 162].flatMap((x, i) => [
      rect(x, 24, 44, 88, VIDE),
      rect(x, 24, 44, 88, CORPS),
      rect(x + 5, 29, 34, 13, METAL),
      cercle(x + 12, 35.5, 3, PLEIN),
      cercle(x + 21, 35.5, 3, i === 2 ? VIDE : PLEIN),
      // line diagram: switch, breaker, cable
      ligne(`${x + 22},46 ${x + 22},52`, { ep: 2.6 }),
      ligne(i === 2 ? `${x + 22},62 ${x + 30},53` : `${x + 22},62 ${x + 22},52`, { ep: 2.6 }),
      rect(x + 16, 62, 12, 12, i === 2 ? VIDE : { plein: COUL }),
      ligne(`${x + 22},74 ${x + 22},80`, { ep: 2.6 }),
      // warning sign
      polygone(`${x + 22},84 ${x + 34},105 ${x + 10},105`, { plein: '#FFFFFF' }),
      eclair(x + 22, 97, 0.7, TRAIT),
    ]),
    ligne('16,17 208,17', { trait: COUL, ep: 4 }),
    legende(t('disjoncteurs en cellules blindées', 'circuit breakers in metal-clad cubicles')),
  ]),

  tableau_bt: dessin((t) => [
    sol(),
    rect(34, 6, 126, 106, { ...VIDE, r: 4 }),
    rect(34, 6, 126, 106, { ...CORPS, r: 4 }),
    // meters and main breaker
    ...[52, 76].flatMap((x) => [cercle(x, 23, 9, VIDE), ligne(`${x},26 ${x + 4},17`, { ep: 2 })]),
    rect(100, 13, 46, 21, METAL),
    rect(116, 16, 14, 15, { plein: COUL }),
    // rows of breakers on their rails
    ...[42, 66, 90].flatMap((y) => [
      ligne(`42,${y + 8} 152,${y + 8}`, FIN),
      ...Array.from({ length: 9 }, (_, i) => 44 + i * 12).flatMap((x, i) => [
        rect(x, y, 10, 17, { ...METAL, ep: 1.3, r: 1 }),
        rect(x + 3, y + ((i + y) % 5 === 0 ? 9 : 3), 4, 5, PLEIN),
      ]),
    ]),
    // open door
    polygone('160,6 196,14 196,108 160,112', VIDE),
    polygone('160,6 196,14 196,108 160,112', ORGANE),
    ligne('189,56 189,70', { ep: 3 }),
    eclair(176, 36, 1.1),
    legende(t('un disjoncteur par départ', 'one breaker for each circuit')),
  ]),

  batterie_condensateurs: dessin((t) => [
    sol(),
    rect(24, 6, 142, 106, { ...VIDE, r: 4 }),
    rect(24, 6, 142, 106, { ...CORPS, r: 4 }),
    // cans with their terminals, joined in threes
    ...[34, 76].flatMap((y) => [
      ligne(`32,${y - 9} 158,${y - 9}`, { ep: 3 }),
      ...[34, 58, 82, 106, 130].flatMap((x) => [
        ...[5, 15].map((dx) => ligne(`${x + dx},${y - 9} ${x + dx},${y}`, { ep: 2.4 })),
        rect(x, y, 20, 28, { ...VIDE, r: 4 }),
        rect(x, y, 20, 28, { ...ORGANE, r: 4 }),
        rect(x, y, 20, 5, { plein: COUL, r: 2 }),
      ]),
      rect(28, y + 28, 134, 4, METAL),
    ]),
    // symbol and power factor
    ligne('174,58 188,58', { ep: 2.6 }),
    ligne('188,46 188,70', { ep: 4, trait: COUL }),
    ligne('196,46 196,70', { ep: 4, trait: COUL }),
    ligne('196,58 210,58', { ep: 2.6 }),
    afficheur(172, 20, 40, t('0,95', '0.95')),
    etiquette(192, 14, 'cos φ'),
    legende(t("l'énergie réactive est fournie sur place", 'reactive power is supplied on site')),
  ]),

  onduleur: dessin((t) => [
    sol(),
    // converter with its sine wave
    rect(16, 10, 66, 102, { ...VIDE, r: 4 }),
    rect(16, 10, 66, 102, { ...CORPS, r: 4 }),
    rect(24, 20, 50, 32, { plein: TRAIT }),
    trace('M29,36 Q38.5,14 48,36 Q58,58 68,36', { trait: '#FFFFFF', ep: 2.6 }),
    ...[70, 78, 86, 94].map((y) => ligne(`28,${y} 70,${y}`, { ep: 2 })),
    // batteries
    rect(110, 10, 100, 102, { ...METAL, r: 4 }),
    ...[26, 60, 94].flatMap((y) =>
      [118, 164].flatMap((x) => [
        ...[8, 24].map((dx) => rect(x + dx, y - 6, 6, 6, { plein: TRAIT })),
        rect(x, y - 1, 38, 18, VIDE),
        rect(x, y - 1, 38, 18, { plein: COUL, voile: 0.7 }),
        ligne(`${x + 8},${y + 8} ${x + 14},${y + 8}`, { trait: '#FFFFFF', ep: 2.2 }),
        ligne(`${x + 24},${y + 8} ${x + 30},${y + 8}`, { trait: '#FFFFFF', ep: 2.2 }),
        ligne(`${x + 27},${y + 5} ${x + 27},${y + 11}`, { trait: '#FFFFFF', ep: 2.2 }),
      ]),
    ),
    fleche(109, 38, 83, 38),
    fleche(83, 82, 109, 82),
    legende(t('les batteries prennent le relais sans coupure', 'batteries take over without a break')),
  ]),
}
