/*
 * Draws the water side of a hydroelectric scheme: a settling basin, a pressure pipe down a slope
 * and a dam in section. Each entry gives `dessin` a list in which ground, water, structure and
 * flow arrows overlap, so the sequence decides what hides what. Positions along the slope are
 * computed from a fraction, and the rest are written out as coordinates.
 */
import {
  BAIN,
  COUL,
  cercle,
  DETAIL,
  dessin,
  EAU,
  eclair,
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
  TERRAIN,
  TRAIT,
  trace,
  VIDE,
} from './outils.ts'

/**
 * The override comes after the spread, so 0.5 wins over any `voile` already in `BAIN`. In the
 * settling basin this style fills from y = 40, while the basin outline starts at 33, leaving a
 * free edge of 7 above the water.
 */
const LAC = { ...BAIN, voile: 0.5 }

/** Civil works of a hydroelectric plant. */
export const energieEau = {
  dessableur: dessin((t) => [
    polygone('6,34 218,34 218,112 6,112', TERRAIN),
    // slow and deep after the narrow inlet
    polygone('6,33 218,33 218,60 190,60 176,94 96,94 40,60 6,60', VIDE),
    polygone('6,40 218,40 218,60 190,60 176,94 96,94 40,60 6,60', LAC),
    trace('M62,73 Q110,72 184,76 L176,94 H96 Z', { plein: DETAIL, trait: '' }),
    points(
      '16,50 24,46 32,54 44,48 52,56 62,50 70,60 84,56 92,66 108,60 122,68 140,66 88,84 100,80 112,86 124,80 136,86 148,81 160,87',
      2.6,
      {
        plein: TRAIT,
        trait: '',
      },
    ),
    ligne('6,60 40,60 96,94 176,94 190,60 218,60', { ep: 3 }),
    // flushing gate
    rect(176, 72, 6, 20, { plein: TRAIT }),
    ligne('179,74 179,16', { ep: 3 }),
    ligne('169,15 189,15', { ep: 4, trait: COUL }),
    fleche(10, 26, 44, 26, EAU),
    fleche(192, 50, 214, 50, EAU),
    fleche(184, 84, 212, 98),
    legende(t("l'eau ralentit, le sable se dépose", 'water slows down, sand settles')),
  ]),

  conduite_forcee: dessin((t) => [
    // hillside with the basin on top
    polygone('8,18 46,18 46,34 8,34', LAC),
    ligne('8,14 8,36 52,36', { ep: 3 }),
    // pipe on its saddles
    ...[0.2, 0.47, 0.74].map((k) => {
      // k is the fraction travelled from (52, 32) to (160, 104), a line slightly below the pipe
      // axis. With k = 0.2 the support lands at (73.6, 46.4).
      const [x, y] = [52 + 108 * k, 32 + 72 * k]
      // Blocks 14 wide and 20 tall, listed before both hillside and pipe. The first runs from y =
      // 46.4 to 66.4, past the slope, which is at about 60.6 there, so its foot ends in the
      // ground.
      return polygone(`${x - 12},${y} ${x + 2},${y} ${x + 2},${y + 20} ${x - 12},${y + 20}`, METAL)
    }),
    polygone('6,36 44,36 44,41 151,112 6,112', TERRAIN),
    ligne('40,28 52,28 158,98 172,98', { ep: 19 }),
    ligne('40,28 52,28 158,98 172,98', { ep: 15.6, trait: COUL }),
    ligne('44,28 52,28 158,98 172,98', { ep: 7, trait: EAU }),
    ...[0.33, 0.6, 0.87].map((k) => {
      // Here the line is the pipe axis itself, from (52, 28) to (158, 98); k = 0.6 gives (115.6,
      // 70). The fractions sit 0.13 beyond those of the supports, which keeps the bands between
      // them.
      const [x, y] = [52 + 106 * k, 28 + 70 * k]
      // The stroke runs 13 across and 20 down against a pipe going 106 across and 70 down, which
      // is almost a right angle. It is about 24 long on a pipe 19 wide, so it shows slightly on
      // both sides. A new slope needs new offsets.
      return ligne(`${x + 6.5},${y - 10} ${x - 6.5},${y + 10}`, { ep: 3.4 })
    }),
    fleche(62, 34.5, 82, 47.5, '#FFFFFF'),
    // powerhouse
    rect(168, 70, 44, 42, VIDE),
    rect(168, 70, 44, 42, ORGANE),
    polygone('162,72 190,54 218,72', METAL),
    eclair(190, 92, 1.2),
    // head
    ...['60,14 200,14', '196,46 196,14'].map((p) => ligne(p, { ...FIN, tirets: '4 3' })),
    fleche(196, 26, 196, 47, DETAIL),
    etiquette(150, 10, t('HAUTEUR DE CHUTE', 'HEAD')),
    legende(t("la pente met l'eau sous pression", 'the slope puts the water under pressure')),
  ]),

  barrage: dessin((t) => [
    polygone('6,100 218,100 218,112 6,112', TERRAIN),
    // reservoir and tailwater
    polygone('6,24 100,24 96,100 6,100', LAC),
    polygone('170,86 218,86 218,100 170,100', LAC),
    ...['18,34 34,34', '50,42 66,42', '26,54 42,54'].map((p) => ligne(p, { trait: EAU, ep: 2 })),
    // gravity section with its gallery and drains
    polygone('100,12 118,12 118,30 172,104 92,104', VIDE),
    polygone('100,12 118,12 118,30 172,104 92,104', ORGANE),
    rect(100, 82, 13, 15, { ...VIDE, r: 6 }),
    ligne('106,30 106,82', { ...FIN, tirets: '4 3' }),
    // water pushes, weight holds
    fleche(62, 90, 93, 90, EAU),
    fleche(70, 72, 94, 72, EAU),
    fleche(130, 60, 130, 92),
    // spillway
    trace('M121,24 Q146,40 178,84', { trait: EAU, ep: 4 }),
    rect(98, 6, 22, 6, METAL),
    cercle(182, 84, 3.4, { plein: EAU, trait: '' }),
    cercle(190, 80, 2.4, { plein: EAU, trait: '' }),
    etiquette(48, 18, t('RETENUE', 'RESERVOIR')),
    legende(t("son poids retient l'eau", 'its weight holds back the water')),
  ]),
}
