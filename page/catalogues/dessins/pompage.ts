import {
  BAIN,
  BLANC,
  CLAIR,
  CORPS,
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
  moteur,
  ORGANE,
  pieds,
  points,
  polygone,
  rect,
  rotation,
  semis,
  socle,
  sol,
  TERRAIN,
  TRAIT,
  trace,
  tuyau,
  VAPEUR,
  VIDE,
  volutes,
} from './outils.ts'

/** Pumps other than the centrifugal one, water intakes, generating set. */
export const pompage = {
  pompe_vis: dessin((t) => [
    sol(),
    socle(70, 82, 20),
    socle(168, 82, 20),
    // rotor in its rubber stator
    rect(96, 36, 98, 44, { plein: TRAIT }),
    trace(
      'M96,50 Q108,38 120,50 Q132,62 144,50 Q156,38 168,50 Q180,62 194,50 V66 Q180,78 168,66 Q156,54 144,66 Q132,78 120,66 Q108,54 96,66 Z',
      {
        plein: '#FFFFFF',
        trait: '',
      },
    ),
    trace('M88,58 Q102,44 120,58 Q132,70 144,58 Q156,46 168,58 Q180,70 196,58', { ep: 14 }),
    trace('M88,58 Q102,44 120,58 Q132,70 144,58 Q156,46 168,58 Q180,70 196,58', { ep: 11, trait: COUL }),
    // suction side with the joint rod
    rect(56, 38, 40, 40, VIDE),
    rect(56, 38, 40, 40, CORPS),
    ligne('54,58 90,58', { ep: 7 }),
    ligne('54,58 90,58', { ep: 4, trait: CLAIR }),
    ...[62, 88].map((x) => cercle(x, 58, 5, METAL)),
    polygone('58,38 60,14 90,14 94,38', VIDE),
    polygone('58,38 60,14 90,14 94,38', CORPS),
    points('68,22 78,20 84,28 72,31', 3),
    fleche(75, 5, 75, 15),
    rect(194, 42, 14, 32, METAL),
    fleche(196, 58, 219, 58),
    moteur(8, 42, 46, 32),
    socle(18, 74, 26),
    legende(t('un rotor torsadé pousse des alvéoles', 'a twisted rotor pushes cavities along')),
  ]),

  pompe_peristaltique: dessin((t) => [
    sol(),
    socle(76, 94, 56),
    cercle(104, 56, 50, VIDE),
    cercle(104, 56, 50, CORPS),
    // hose full of product, pinched by the rollers
    trace('M212,22 H104 A34,34 0 0 0 104,90 H212', { ep: 17 }),
    trace('M212,22 H104 A34,34 0 0 0 104,90 H212', { ep: 14, trait: '#FFFFFF' }),
    trace('M212,22 H104 A34,34 0 0 0 104,90 H212', { ep: 9, trait: COUL }),
    ligne('104,56 82,34', { ep: 9 }),
    ligne('104,56 82,78', { ep: 9 }),
    ligne('104,56 132,56', { ep: 9 }),
    ...['80,32', '80,80', '134,56'].flatMap((p) => [points(p, 10, METAL), points(p, 3, { plein: TRAIT })]),
    cercle(104, 56, 11, METAL),
    fleche(204, 22, 172, 22, '#FFFFFF'),
    fleche(172, 90, 204, 90, '#FFFFFF'),
    trace('M118,42 A20,20 0 0 0 94,38', { trait: COUL, ep: 2.4 }),
    polygone('87,43 92,33.4 97.4,41', { plein: COUL, trait: '' }),
    etiquette(44, 58, t('ROULEAUX', 'ROLLERS'), 'end'),
    legende(t('le produit ne touche que le tuyau', 'the product touches only the hose')),
  ]),

  pompe_vide: dessin((t) => [
    sol(),
    socle(74, 94, 52),
    // ring of water, wheel off centre
    cercle(100, 58, 48, VIDE),
    cercle(100, 58, 46, { plein: EAU, voile: 0.55, trait: '' }),
    cercle(100, 48, 33, VIDE),
    ...Array.from({ length: 10 }, (_, i) => {
      const a = (i * Math.PI) / 5 + 0.15
      const p = (r: number, d: number) =>
        `${(100 + r * Math.cos(a + d)).toFixed(1)},${(48 + r * Math.sin(a + d)).toFixed(1)}`
      return trace(`M${p(9, 0)} Q${p(22, 0.1)} ${p(34, 0.35)}`, { trait: COUL, ep: 4 })
    }),
    cercle(100, 48, 10, METAL),
    cercle(100, 58, 48),
    rotation(100, 48, 20),
    // gas is drawn in, then squeezed out
    tuyau('52,58 26,58 26,30', CLAIR, 9),
    tuyau('148,58 180,58 180,30', CLAIR, 9),
    fleche(26, 30, 26, 54, DETAIL),
    fleche(180, 50, 180, 14),
    // gauge below zero
    cercle(56, 14, 10, VIDE),
    ligne('56,16 50,9', { trait: COUL, ep: 2.4 }),
    ligne('46,16 32,22 28,26', { ep: 2 }),
    etiquette(190, 20, t('GAZ', 'GAS'), 'start'),
    legende(t("l'anneau d'eau sert de piston", 'the water ring acts as a piston')),
  ]),

  forage: dessin((t) => [
    // layers, the lowest holds the water
    polygone('6,32 218,32 218,114 6,114', TERRAIN),
    rect(6, 66, 212, 48, { ...BAIN, voile: 0.45, r: 0 }),
    points(semis(14, 74, 198, 34, 10), 3, { plein: DETAIL, trait: '' }),
    ligne('6,66 218,66', { trait: EAU, ep: 2, tirets: '4 3' }),
    ligne('6,32 218,32', { ep: 2.4 }),
    // casing, screen, submersible pump
    rect(92, 32, 40, 80, { ...VIDE, r: 0 }),
    rect(93, 58, 38, 53, { plein: EAU, voile: 0.5, trait: '', r: 0 }),
    ...[92, 132].map((x) => ligne(`${x},26 ${x},74`, { ep: 3 })),
    ...[92, 132].map((x) => ligne(`${x},76 ${x},112`, { ep: 3, tirets: '2 5' })),
    tuyau('112,68 112,14 176,14', EAU, 7),
    rect(102, 66, 20, 20, { plein: COUL }),
    rect(102, 86, 20, 4, METAL),
    rect(103, 90, 18, 20, METAL),
    ...[108, 112, 116].map((x) => ligne(`${x},93 ${x},107`, FIN)),
    ligne('126,28 126,72 122,76', { ep: 1.8 }),
    rect(84, 22, 56, 8, METAL),
    fleche(112, 60, 112, 34, '#FFFFFF'),
    fleche(176, 14, 212, 14, EAU),
    ...[
      [60, 96, 90, 96],
      [164, 96, 134, 96],
    ].map(([x1 = 0, y1 = 0, x2 = 0, y2 = 0]) => fleche(x1, y1, x2, y2, EAU)),
    etiquette(14, 62, t('NAPPE', 'AQUIFER'), 'start'),
    legende(t('la pompe est noyée au fond du puits', 'the pump sits under water in the well')),
  ]),

  prise_eau: dessin((t) => [
    // river bed, bank with the intake channel
    polygone('6,100 106,100 106,88 218,88 218,112 6,112', TERRAIN),
    polygone('6,36 128,36 122,52 218,52 218,88 106,88 106,100 6,100', { ...BAIN, voile: 0.5 }),
    polygone('150,14 218,14 218,42 150,42', TERRAIN),
    trace('M6,36 q8,-6 16,0 t16,0 t16,0 t16,0 t16,0 t16,0', { trait: EAU, ep: 2.4 }),
    // sloping rack stops what floats
    ligne('134,20 108,88', { ep: 9 }),
    ligne('134,20 108,88', { ep: 6, trait: COUL }),
    ...Array.from({ length: 9 }, (_, i) =>
      ligne(`${127 - i * 2.6},${31 + i * 6.6} ${135 - i * 2.6},${33 + i * 6.6}`, { ep: 1.8 }),
    ),
    ligne('92,32 118,48', { ep: 4 }),
    ligne('104,39 110,32', { ep: 2.4 }),
    trace('M80,62 q12,-12 22,-2 q-10,12 -22,2 Z', { plein: DETAIL }),
    trace('M88,80 q8,-8 15,-1 q-7,8 -15,1 Z', { plein: DETAIL }),
    // gate
    rect(166, 40, 6, 24, { plein: TRAIT }),
    ligne('169,42 169,8', { ep: 3 }),
    ligne('159,8 179,8', { ep: 4, trait: COUL }),
    rect(146, 12, 72, 5, METAL),
    fleche(20, 58, 60, 58, EAU),
    fleche(176, 76, 214, 76, EAU),
    etiquette(30, 28, t('RIVIÈRE', 'RIVER')),
    legende(t('la grille retient branches et feuilles', 'the rack holds back branches and leaves')),
  ]),

  ejecteur: dessin((t) => [
    sol(),
    pieds(78, 50, 176),
    // suction chamber, throat, diffuser
    tuyau('56,74 56,104 22,104', BLANC, 16),
    polygone('34,32 76,32 112,48 134,48 206,34 206,78 134,64 112,64 76,80 34,80', VIDE),
    polygone('34,32 76,32 112,48 134,48 206,34 206,78 134,64 112,64 76,80 34,80', CORPS),
    // steam nozzle and its jet
    polygone('12,46 44,46 72,53 72,59 44,66 12,66', { plein: COUL }),
    polygone('72,54 120,50 204,40 204,72 120,62 72,58', { plein: VAPEUR, voile: 0.55, trait: '' }),
    fleche(16, 56, 56, 56, '#FFFFFF'),

    points('52,74 62,70 72,66 84,64 96,60', 2.6, { plein: DETAIL, trait: '' }),
    fleche(30, 104, 54, 104, DETAIL),
    fleche(160, 56, 216, 56),
    etiquette(5, 40, t('VAPEUR', 'STEAM'), 'start'),
    etiquette(72, 106.5, t('VIDE', 'VACUUM'), 'start'),
    legende(t('le jet entraîne le gaz, sans pièce mobile', 'the jet drags the gas along, no moving part')),
  ]),

  groupe_electrogene: dessin((t) => [
    sol(),
    rect(12, 98, 200, 10, METAL),
    // radiator, engine with its pistons
    rect(14, 30, 14, 66, METAL),
    ...[38, 46, 54, 62, 70, 78, 86].map((y) => ligne(`17,${y} 25,${y}`, FIN)),
    ligne('34,42 34,84', { ep: 4 }),
    rect(40, 32, 92, 64, VIDE),
    rect(40, 32, 92, 64, CORPS),
    ...[48, 69, 90, 111].flatMap((x, i) => {
      const y = i % 2 ? 42 : 52
      return [
        rect(x - 1, 34, 17, 38, VIDE),
        rect(x, 35, 15, y - 35, { plein: VAPEUR, voile: 0.7, trait: '', r: 0 }),
        rect(x, y, 15, 12, { plein: COUL }),
        ligne(`${x + 7.5},${y + 10} ${x + 7.5 + (i % 2 ? 4 : -4)},84`, { ep: 3 }),
      ]
    }),
    ligne('34,86 146,86', { ep: 5 }),
    // exhaust
    tuyau('48,30 48,20 92,20', CLAIR, 6),
    rect(84, 14, 36, 12, METAL),
    ligne('120,20 132,20 132,12', { ep: 4 }),
    volutes(140, 22, DETAIL),
    // alternator
    rect(142, 44, 60, 50, VIDE),
    rect(142, 44, 60, 50, ORGANE),
    ...[150, 158, 186, 194].map((x) => ligne(`${x},50 ${x},88`, { ep: 2 })),
    eclair(172, 69, 1.7),
    ...[24, 188].map((x) => rect(x, 108, 14, 4, { plein: TRAIT })),
    legende(t('moteur et alternateur sur un châssis', 'engine and alternator on one frame')),
  ]),
}
