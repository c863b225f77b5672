import {
  afficheur,
  bouteille,
  CORPS,
  COUL,
  carton,
  cercle,
  DETAIL,
  dessin,
  etiquette,
  FIN,
  fleche,
  legende,
  ligne,
  METAL,
  ORGANE,
  pieds,
  points,
  polygone,
  rect,
  socle,
  sol,
  TRAIT,
  tapis,
  trace,
  tuyau,
  VAPEUR,
  VIDE,
} from './outils.ts'

/** Instruments, and the drawing of machines that have none of their own. */
export const mesure = {
  compteur: dessin((t) => [
    sol(),
    socle(52, 94, 16),
    socle(156, 94, 16),
    // pipe cut open
    rect(10, 52, 204, 42, { ...VIDE, r: 0 }),
    rect(10, 52, 204, 42, { ...CORPS, r: 0 }),
    ...[44, 172].map((x) => rect(x, 44, 8, 58, METAL)),
    // rotor that the flow turns
    rect(76, 69, 72, 8, METAL),
    ...[-1, 1].flatMap((s) =>
      [94, 106, 118].map((x) =>
        polygone(`${x - 4},${73 + s * 4} ${x + 3},${73 + s * 18} ${x + 11},${73 + s * 18} ${x + 4},${73 + s * 4}`, {
          plein: COUL,
        }),
      ),
    ),
    trace('M76,69 Q64,73 76,77 Z', METAL),
    ...[62, 84].map((y) => ligne(`60,${y} 78,${y}`, { trait: COUL, ep: 2, tirets: '4 3' })),
    fleche(14, 73, 40, 73),
    fleche(184, 73, 211, 73),
    // head with the total
    rect(104, 34, 16, 18, METAL),
    rect(66, 6, 92, 29, { ...METAL, r: 5 }),
    afficheur(74, 13, 58, t('48 215', '48,215')),
    etiquette(144, 23, 'kg'),
    legende(t('chaque tour compte un volume', 'each turn counts a volume')),
  ]),

  jaugeage: dessin((t) => [
    sol(),
    rect(34, 32, 120, 80, VIDE),
    rect(35, 72, 118, 39, { ...ORGANE, trait: '', r: 0 }),
    rect(34, 32, 120, 80),
    polygone('30,32 94,20 158,32', METAL),
    // radar on the roof, echo from the surface
    rect(84, 6, 20, 15, { plein: COUL }),
    polygone('88,21 100,21 106,36 82,36', METAL),
    ...[44, 52, 60].map((y, i) =>
      trace(`M${84 - i * 5},${y} Q94,${y + 7} ${104 + i * 5},${y}`, { trait: COUL, ep: 2.4 }),
    ),
    ligne('35,72 153,72', { trait: COUL, ep: 3 }),
    // height that is read
    fleche(144, 56, 144, 71, DETAIL),
    fleche(144, 56, 144, 34, DETAIL),
    ligne('104,13 184,13 184,40', { ...FIN, tirets: '4 3' }),
    afficheur(162, 42, 46, t('6,214', '6.214')),
    etiquette(185, 66, 'm'),
    rect(168, 76, 34, 36, METAL),
    ...[84, 92, 100].map((y) => ligne(`174,${y} 196,${y}`, FIN)),
    legende(t('le radar mesure le creux sous le toit', 'radar measures the gap below the roof')),
  ]),

  echantillonneur: dessin((t) => [
    sol(),
    // the stream falls from a belt
    tapis(12, 34, 82, 34, 8),
    trace('M16,25 Q40,16 84,25 Z', ORGANE),
    trace('M84,26 Q112,28 114,60 V110 H98 V60 Q98,42 84,42 Z', { ...ORGANE, trait: '' }),
    points('94,34 102,42 106,52 102,62 109,70 103,82 109,92 103,102'),
    // cutter that crosses it
    rect(84, 52, 126, 5, METAL),
    polygone('92,60 124,60 120,84 108,92 96,84', { plein: COUL }),
    rect(98, 60, 20, 4, { ...VIDE, r: 0 }),
    rect(102, 48, 14, 12, METAL),
    ligne('118,82 148,94', { ep: 9 }),
    ligne('118,82 148,94', { ep: 6, trait: COUL }),
    fleche(134, 44, 168, 44),
    fleche(168, 36, 134, 36),
    // sample bottles
    ...[158, 180, 202].map((x, i) => bouteille(x, 111, i === 0 ? 0.6 : i === 1 ? 1 : 0, 1.2)),
    legende(t('une coupe régulière de tout le flux', 'a regular cut through the whole stream')),
  ]),

  analyseur: dessin((t) => [
    sol(),
    // main pipe with its probe
    tuyau('18,92 128,92', COUL, 18),
    rect(56, 68, 12, 26, METAL),
    fleche(24, 92, 50, 92, '#FFFFFF'),
    fleche(82, 92, 120, 92, '#FFFFFF'),
    ligne('62,68 62,44 102,44', { ep: 6 }),
    ligne('62,68 62,44 102,44', { ep: 3, trait: COUL }),
    fleche(62, 60, 62, 28),
    // cabinet with a spectrum on its screen
    rect(100, 6, 108, 106, { ...VIDE, r: 5 }),
    rect(100, 6, 108, 106, { ...CORPS, r: 5 }),
    rect(110, 15, 88, 54, { plein: TRAIT, r: 3 }),
    ligne('116,62 192,62', { trait: DETAIL, ep: 1.4 }),
    trace(
      'M116,61 H124 Q129,60 131,42 Q133,60 138,60 Q145,60 149,22 Q153,60 160,60 Q166,60 169,48 Q172,60 176,60 Q180,60 182,52 Q184,61 192,61',
      {
        trait: '#FFFFFF',
        ep: 2.4,
      },
    ),
    ...[120, 138, 156].map((x) => cercle(x, 86, 5, { plein: COUL })),
    ligne('176,80 190,80'),
    ligne('176,88 190,88'),
    rect(110, 100, 88, 5, METAL),
    legende(t('composition mesurée en continu', 'composition measured continuously')),
  ]),

  detecteur: dessin((t) => [
    sol(),
    pieds(96, 34, 190),
    tapis(16, 90, 208, 90, 7),
    // product before and after
    carton(22, 57, 32, 26),
    carton(172, 57, 32, 26),
    // tunnel: the beam shows the foreign body
    rect(66, 10, 92, 98, { ...VIDE, r: 5 }),
    rect(66, 10, 92, 98, { ...ORGANE, r: 5 }),
    rect(66, 42, 92, 56, { ...VIDE, r: 0 }),
    tapis(66, 90, 158, 90, 7),
    polygone('108,42 116,42 142,83 82,83', { plein: COUL, voile: 0.35, trait: '' }),
    rect(92, 55, 40, 28, { ep: 1.6 }),
    trace('M106,64 h10 v4 h-3 v9 h-4 v-9 h-3 Z', { plein: TRAIT }),
    rect(100, 32, 24, 10, { plein: TRAIT }),
    // alarm
    cercle(144, 24, 6, { plein: VAPEUR }),
    rect(76, 16, 38, 12, { plein: TRAIT }),
    ligne('80,22 90,22 93,18 97,26 100,22 110,22', { trait: '#FFFFFF', ep: 1.6 }),
    fleche(22, 36, 54, 36),
    fleche(170, 36, 204, 36),
    legende(t('le corps étranger arrête la ligne', 'a foreign body stops the line')),
  ]),

  generique: dessin((t) => [
    sol(),
    pieds(94, 68, 156),
    rect(52, 26, 120, 70, { ...VIDE, r: 8 }),
    rect(52, 26, 120, 70, { ...CORPS, r: 8 }),
    // a gear for whatever it does
    ...Array.from({ length: 8 }, (_, i) => {
      const [c, s] = [Math.cos((i * Math.PI) / 4), Math.sin((i * Math.PI) / 4)]
      return ligne(
        [
          [98 + 16 * c, 61 + 16 * s],
          [98 + 25 * c, 61 + 25 * s],
        ],
        { trait: COUL, ep: 9 },
      )
    }),
    cercle(98, 61, 19, { plein: COUL, trait: '' }),
    cercle(98, 61, 8, VIDE),
    // control panel
    rect(136, 38, 26, 18, { plein: TRAIT }),
    ...[141, 149, 157].map((x) => cercle(x, 66, 2.6, { plein: COUL, trait: '' })),
    ...[76, 83].map((y) => ligne(`137,${y} 161,${y}`, FIN)),
    rect(44, 50, 8, 22, METAL),
    rect(172, 50, 8, 22, METAL),
    fleche(8, 61, 43, 61),
    fleche(181, 61, 216, 61),
    etiquette(24, 52, t('ENTRÉE', 'INLET')),
    etiquette(200, 52, t('SORTIE', 'OUTLET')),
    legende(t('appareil de procédé', 'process equipment')),
  ]),
}
