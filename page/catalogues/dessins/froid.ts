/*
 * Draws cold-producing and cold-keeping equipment, each entry being a list of shapes handed to
 * `dessin`. Depth comes from list order alone: in the spiral freezer the rear turns are listed
 * first, then the drum, then the products and front turns, so the belt seems to wrap round. The
 * chiller likewise places its vessel before the snowflake inside it, and the container its ribs
 * before the emblem.
 */
import {
  ballon,
  CORPS,
  COUL,
  cercle,
  DETAIL,
  dessin,
  EAU,
  etiquette,
  FIN,
  FROID,
  fleche,
  flocon,
  legende,
  ligne,
  METAL,
  moteur,
  ORGANE,
  pales,
  points,
  polygone,
  rect,
  sol,
  spire,
  TRAIT,
  trace,
  VAPEUR,
  VIDE,
  ventilateur,
} from './outils.ts'

/** What makes cold and what freezes. */
export const froid = {
  congelateur_spirale: dessin((t) => [
    sol(),
    // insulated room
    rect(26, 6, 168, 106, { ...ORGANE, r: 3 }),
    rect(34, 14, 152, 98, { ...VIDE, r: 1 }),
    // the belt climbs round a drum
    ...[0, 1, 2, 3].map((i) => spire(104, 36 + i * 17, 54, -1, 17, { plein: DETAIL, ep: 1.4 })),
    rect(74, 20, 60, 84, METAL),
    ...[88, 104, 120].map((x) => ligne(`${x},24 ${x},100`, FIN)),
    ...[0, 1, 2, 3].flatMap((i) => {
      // Front turns start at 27, 44, 61 and 78. The step of 17 matches the pitch given to `spire`,
      // and the rear turns listed earlier use the same step from 36, about half a pitch lower, so
      // front and rear join up. Change the three together.
      const y = 27 + i * 17
      // Products come before the two belt shapes, so the front belt covers their lower edge. Their
      // offsets, from y + 2 to y + 8, follow the dip of the belt by hand; for y = 44 the first
      // sits at (66, 46). `flatMap` removes the inner array, which `map` would leave nested in the
      // list.
      return [
        points(`66,${y + 2} 80,${y + 5} 94,${y + 7.6} 108,${y + 8} 122,${y + 8} 136,${y + 7}`, 3.6, {
          plein: COUL,
          voile: 1,
          ep: 1.1,
        }),
        spire(104, y, 54, 1, 17, VIDE),
        spire(104, y, 54, 1, 17, ORGANE),
      ]
    }),
    // in at the bottom, out at the top
    rect(6, 90, 46, 5, METAL),
    points('14,86 28,86 42,86', 3.6, { plein: COUL, ep: 1.1 }),
    rect(156, 30, 62, 5, METAL),
    points('170,26 184,26 198,26 212,26', 3.6, { plein: COUL, ep: 1.1 }),
    flocon(172, 82, 9),
    legende(t('bande en spirale dans un air à - 35 °C', 'spiral belt in air at -35 °C')),
  ]),

  groupe_froid: dessin((t) => [
    sol(),
    rect(18, 104, 184, 8, METAL),
    // condenser with its fans
    ...[56, 110, 164].map((x) => pales(x, 14, 40)),
    polygone('24,20 196,20 184,48 36,48', VIDE),
    polygone('24,20 196,20 184,48 36,48', CORPS),
    ligne('34,28 186,28 184,35 36,35 38,42 182,42', { trait: VAPEUR, ep: 3 }),
    // compressor
    ligne('58,66 58,44', { ep: 4 }),
    ligne('86,74 112,74', { ep: 4 }),
    moteur(26, 66, 24, 26),
    rect(50, 62, 38, 34, { plein: COUL, r: 8 }),
    trace('M56,79 q5,-10 10,0 t10,0 t8,-2', { trait: '#FFFFFF', ep: 2.6 }),
    rect(40, 96, 12, 8, METAL),
    rect(74, 96, 10, 8, METAL),
    // evaporator chills the water
    ballon(108, 60, 80, 36, VIDE),
    ballon(108, 60, 80, 36, { plein: FROID, voile: 0.35 }),
    flocon(148, 78, 11),
    ...[124, 168].map((x) => rect(x, 96, 10, 8, METAL)),
    fleche(214, 70, 189, 70, EAU),
    fleche(189, 88, 214, 88, FROID),
    etiquette(204, 64, '12 °C'),
    etiquette(206, 100, '6 °C'),
    legende(t("le froid va à l'eau, la chaleur à l'air", 'cold goes to the water, heat to the air')),
  ]),

  conteneur: dessin((t) => [
    sol(),
    // corrugated box with its corner castings
    rect(40, 18, 172, 88, VIDE),
    rect(40, 18, 172, 88, ORGANE),
    ...Array.from({ length: 16 }, (_, i) => ligne(`${50 + i * 10},25 ${50 + i * 10},98`, { ep: 1.4 })),
    rect(40, 18, 172, 7, { plein: COUL }),
    rect(40, 99, 172, 7, { plein: COUL }),
    ...[18, 98].flatMap((y) => [14, 202].map((x) => rect(x, y, 12, 9, { plein: TRAIT }))),
    // refrigeration unit at the front end
    rect(14, 18, 30, 88, METAL),
    ventilateur(29, 42, 11),
    rect(20, 60, 18, 12, { plein: TRAIT }),
    ...[80, 86, 92].map((y) => ligne(`20,${y} 38,${y}`)),
    rect(14, 106, 12, 6, { plein: TRAIT }),
    rect(200, 106, 12, 6, { plein: TRAIT }),
    cercle(126, 62, 25, VIDE),
    flocon(126, 62, 18),
    legende(t('caisse isolée, groupe froid intégré', 'insulated box, built-in cooling unit')),
  ]),
}
