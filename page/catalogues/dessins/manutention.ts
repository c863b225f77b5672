/*
 * Draws handling equipment: conveyors, lifts, scales, a pump, a silo, a cold room and a sorting
 * table. Each entry passes `dessin` a callback that returns shapes in one flat list, starting with
 * the ground and adding supports, machine, product and arrows in the sequence that suits their
 * overlaps. A container is often drawn twice around its contents or beneath them: the silo goes in
 * first with `VIDE`, then the filling, then the same vessel again so that its outline stays on
 * top. Such pairs share their dimensions, which have to be edited together. Displays and most
 * labels get their French and English text through `t`, while units are given directly.
 */
import {
  afficheur,
  CORPS,
  COUL,
  carton,
  cercle,
  cuve,
  dessin,
  EAU,
  etiquette,
  FIN,
  FROID,
  fleche,
  helice,
  legende,
  ligne,
  METAL,
  moteur,
  ORGANE,
  personne,
  pieds,
  points,
  polygone,
  rect,
  ressort,
  roches,
  roue,
  semis,
  socle,
  sol,
  TRAIT,
  tapis,
  trace,
  tuyau,
  VIDE,
} from './outils.ts'

/**
 * Fills the arrowheads that end the travel lines of the belt and of the scraper conveyor. These
 * heads are built by hand as triangles whose base lies one unit behind the end of the line: on the
 * belt the line stops at 136, the base is at 135 and the tip at 144; on the scraper the figures
 * are 128, 127 and 136. That overlap avoids a gap, so shift line and triangle together. The
 * constant is local to the module; neighbouring modules hold their own object of the same name and
 * content, which a change here does not reach.
 */
const PLEIN = { plein: COUL, trait: '' }

/** What moves the product from one machine to the next, and what keeps it there. */
export const manutention = {
  bascule: dessin((t) => [
    sol(),
    // platform on its load cells
    ...[44, 138].map((x) => rect(x, 98, 14, 14, { plein: COUL })),
    rect(28, 88, 140, 10, METAL),
    // the load
    rect(58, 40, 80, 48, VIDE),
    rect(58, 40, 80, 48, CORPS),
    points(semis(67, 50, 62, 32, 10), 3),
    rect(54, 36, 88, 6, METAL),
    // column with the display
    ligne('184,98 184,44', { ep: 3 }),
    ligne('168,96 184,96', { ep: 3 }),
    afficheur(158, 26, 52, t('1 240', '1,240')),
    etiquette(184, 20, 'kg'),
    legende(t('capteurs de force sous le plateau', 'load cells under the platform')),
  ]),

  bande: dessin((t) => [
    sol(),
    pieds(74, 52, 112, 172),
    tapis(30, 68, 194, 68, 9),
    ...[58, 85, 112, 139, 166].map((x) => cercle(x, 63, 3, METAL)),
    trace('M46,58 Q54,42 74,45 Q92,34 112,42 Q136,35 150,45 Q170,42 180,58 Z', ORGANE),
    points('64,52 78,51 92,44 100,53 114,48 126,53 140,46 150,53 166,52'),
    fleche(46, 14, 46, 40),
    fleche(205, 64, 205, 100),
    ligne('92,26 136,26', { trait: COUL, ep: 2.4 }),
    polygone('144,26 135,21.5 135,30.5', PLEIN),
    legende(t('bande sans fin', 'endless belt')),
  ]),

  vis: dessin((t) => [
    sol(),
    pieds(88, 48, 150),
    // feed hopper, trough cut open
    polygone('28,14 82,14 66,46 44,46', VIDE),
    polygone('28,14 82,14 66,46 44,46', CORPS),
    points('42,22 54,20 66,23 48,30 60,31 55,39'),
    rect(32, 46, 148, 42, VIDE),
    rect(32, 46, 148, 42, CORPS),
    helice(34, 178, 67, 17, 18),
    polygone('154,88 176,88 172,100 158,100', METAL),
    moteur(184, 58, 28, 18),
    fleche(55, 4, 55, 14),
    fleche(165, 96, 165, 111),
    legende(t('vis sans fin', 'screw conveyor')),
  ]),

  chariot: dessin((t) => [
    sol(),
    // pallet and its boxes
    ...[38, 72, 106].flatMap((x) => [carton(x, 26, 34, 28), carton(x, 54, 34, 28)]),
    rect(34, 82, 110, 5, METAL),
    ...[34, 84, 134].map((x) => rect(x, 87, 10, 9, METAL)),
    // forks, lifting cylinder, drawbar
    polygone('44,98 150,96 150,102 48,102', { plein: TRAIT }),
    roue(52, 106, 5),
    rect(148, 72, 14, 30, { plein: COUL }),
    roue(160, 103, 8),
    ligne('158,74 186,28', { ep: 4 }),
    trace('M180,32 L184,18 Q192,10 198,20 L192,36 Z', { ep: 3, plein: '#FFFFFF' }),
    legende(t('levée hydraulique de la palette', 'hydraulic pallet lift')),
  ]),

  pompe: dessin((t) => [
    sol(),
    socle(66, 86, 62),
    // discharge branch, volute, suction pipe
    tuyau('112,44 112,13', EAU, 14),
    trace('M70,62 Q70,32 98,32 L121,32 L121,60 Q121,90 96,90 Q70,90 70,62 Z', VIDE),
    trace('M70,62 Q70,32 98,32 L121,32 L121,60 Q121,90 96,90 Q70,90 70,62 Z', CORPS),
    tuyau('14,62 74,62', EAU, 14),
    cercle(96, 62, 20, VIDE),
    ...[0, 1, 2, 3, 4, 5].map((i) => {
      // Spreads six impeller blades evenly, one every 60 degrees, starting from the right of the
      // shaft. Since y grows downwards in the drawing, increasing angles go clockwise on screen.
      // The divisor 3 and the six indexes belong together: with pi / 3 per step, a seventh index
      // would land exactly on the first blade, and fewer would leave a hole in the wheel. For
      // another number of blades, change the list and the step, which is a full turn divided by
      // that number.
      const a = (i * Math.PI) / 3
      // Gives a point as 'x,y' text at distance `r` from the pump centre (96, 62). Here `d` is an
      // extra angle in radians added to the blade's own, not a sideways distance, so the same `d`
      // moves a point further the larger `r` is. Rounding to one decimal keeps the path text
      // short. For the first blade, p(14, 0.1) yields '109.9,63.4'. The centre is written into the
      // formula and repeated in the circles before and after, so the wheel moves properly only if
      // all of them change.
      const p = (r: number, d: number) =>
        `${(96 + r * Math.cos(a + d)).toFixed(1)},${(62 + r * Math.sin(a + d)).toFixed(1)}`
      // One quadratic curve per blade. It leaves radius 6, just outside the hub circle of 5 that
      // is listed next, heads almost straight out through a control point at 14, and bends to
      // radius 19, one unit inside the eye of 20. The end lies 0.9 radian further round, about 52
      // degrees, which stays below the 60 between blades, so a tip stops short of the next blade's
      // starting direction. The first path reads 'M102.0,62.0 Q109.9,63.4 107.8,76.9'.
      return trace(`M${p(6, 0)} Q${p(14, 0.1)} ${p(19, 0.9)}`, { trait: COUL, ep: 3.4 })
    }),
    cercle(96, 62, 5, METAL),
    // motor behind the casing
    rect(122, 57, 16, 10, METAL),
    moteur(138, 44, 48, 36),
    socle(146, 80, 32),
    fleche(20, 62, 48, 62, '#FFFFFF'),
    fleche(112, 32, 112, 11, '#FFFFFF'),
    etiquette(40, 46, t('ASPIRATION', 'SUCTION')),
    etiquette(126, 18, t('REFOULEMENT', 'DISCHARGE'), 'start'),
  ]),

  silo: dessin((t) => [
    sol(),
    pieds(66, 76, 148),
    cuve(72, 8, 80, 90, { haut: 10, cone: 34, sortie: 12 }, VIDE),
    trace('M73,38 Q112,26 151,38 V64 L118,98 H106 L73,64 Z', { ...ORGANE, trait: '' }),
    points(semis(82, 44, 60, 24, 10)),
    points('96,76 108,76 120,76 104,86 114,86'),
    cuve(72, 8, 80, 90, { haut: 10, cone: 34, sortie: 12 }),
    ...[34, 44, 54].map((y) => ligne(`152,${y} 158,${y}`, FIN)),
    ligne('46,36 70,36', { trait: COUL, ep: 2, tirets: '4 3' }),
    fleche(112, 98, 112, 111),
    etiquette(42, 38.5, t('NIVEAU', 'LEVEL'), 'end'),
  ]),

  chambre_froide: dessin((t) => [
    sol(),
    // insulated walls
    rect(20, 10, 152, 102, { ...ORGANE, r: 3 }),
    rect(29, 19, 134, 93, { ...VIDE, r: 1 }),
    // evaporator with its fans, cold air over the goods
    rect(50, 24, 72, 17, METAL),
    ...[66, 86, 106].map((x) => cercle(x, 32.5, 6, { plein: FROID, voile: 0.5 })),
    ...[60, 86, 112].map((x) => trace(`M${x},45 q-5,5 0,9 q5,5 0,9`, { trait: FROID, ep: 2, tirets: '3 3' })),
    ...[36, 66, 96].flatMap((x) => [carton(x, 84, 26, 20), carton(x + 3, 68, 20, 16)]),
    rect(34, 104, 92, 5, METAL),
    // sliding door, half open
    rect(134, 46, 29, 66, { plein: '#F1F5F9', r: 1 }),
    rect(158, 44, 42, 68, VIDE),
    rect(158, 44, 42, 68, CORPS),
    ligne('126,42 206,42', { ep: 3 }),
    ligne('164,72 164,86', { ep: 3 }),
    // frost
    ...[0, 60, 120].map((a) => {
      // Half a stroke of the frost star, as an offset from its centre; the angle is in degrees and
      // is converted to radians for the cosine and sine. Three angles are enough for six arms
      // because each stroke passes through the centre and out the other side; adding 180 would
      // draw the first stroke again. At 0 the offset is (11, 0), at 60 it is about (5.5, 9.5). The
      // 11 is the arm length and appears in both components, so change it in both or the arms
      // become uneven.
      const [dx, dy] = [11 * Math.cos((a * Math.PI) / 180), 11 * Math.sin((a * Math.PI) / 180)]
      // Takes the two ends as pairs of numbers, where the other calls in this module pass a text
      // of coordinates; with computed values this avoids building a string. Subtracting and adding
      // the same offset keeps (190, 22) in the middle: the level stroke goes from (179, 22) to
      // (201, 22), the 60-degree one from about (184.5, 12.5) to (195.5, 31.5). The star thus
      // stays right of the outer wall, which ends at 172, and above the door rail at y = 42.
      // Moving it means editing the centre in both points.
      return ligne(
        [
          [190 - dx, 22 - dy],
          [190 + dx, 22 + dy],
        ],
        { trait: FROID, ep: 2.2 },
      )
    }),
    legende(t('parois isolées, air froid brassé', 'insulated walls, circulated cold air')),
  ]),

  palettiseur: dessin((t) => [
    sol(),
    // finished layers, one box on its way
    rect(18, 103, 92, 4, METAL),
    ...[18, 59, 100].map((x) => rect(x, 106, 10, 6, METAL)),
    ...[20, 50, 80].flatMap((x) => [carton(x, 83, 28, 20)]),
    ...[20, 65].map((x) => carton(x, 63, 43, 20)),
    carton(20, 43, 28, 20),
    // column and arm with its clamp
    rect(122, 8, 12, 104, METAL),
    rect(46, 10, 94, 9, ORGANE),
    rect(118, 6, 20, 17, { plein: COUL }),
    ligne('64,19 64,26', { ep: 3 }),
    ligne('46,44 46,27 84,27 84,44', { ep: 3 }),
    carton(51, 31, 28, 20),
    // boxes arrive on rollers
    ...[146, 156, 166, 176, 186, 196, 206].map((x) => cercle(x, 82, 4, METAL)),
    rect(142, 86, 70, 5, METAL),
    pieds(91, 152, 204),
    carton(146, 58, 28, 20),
    carton(182, 58, 28, 20),
    fleche(196, 48, 158, 48),
    legende(t('couches croisées sur palette', 'interlocking layers on a pallet')),
  ]),

  elevateur_godets: dessin((t) => [
    sol(),
    rect(82, 6, 60, 106, { ...VIDE, r: 4 }),
    rect(82, 6, 60, 106, { ...CORPS, r: 4 }),
    // chain with full buckets going up on the right, empty ones down on the left
    tapis(112, 24, 112, 94, 11),
    ...[32, 46, 60, 74, 88].flatMap((y) => [
      polygone(`124,${y} 137,${y - 3} 133,${y + 8} 124,${y + 9}`, { plein: '#FFFFFF' }),
      polygone(`124,${y} 137,${y - 3} 133,${y + 8} 124,${y + 9}`, { plein: COUL, voile: 0.75 }),
      polygone(`100,${y} 87,${y + 3} 91,${y - 8} 100,${y - 9}`, VIDE),
    ]),
    // inlet at the boot, outlet at the head
    polygone('142,70 172,54 172,72 142,92', VIDE),
    polygone('142,70 172,54 172,72 142,92', CORPS),
    points('150,76 158,70 165,64 152,84 161,76'),
    polygone('82,18 82,36 50,58 50,40', VIDE),
    polygone('82,18 82,36 50,58 50,40', CORPS),
    points('74,32 66,37 58,44'),
    fleche(166, 30, 166, 54),
    fleche(42, 50, 42, 78),
    moteur(146, 14, 24, 13),
    legende(t('godets sur chaîne ou sangle', 'buckets on a chain or belt')),
  ]),

  redler: dessin((t) => [
    sol(),
    pieds(92, 44, 180),
    polygone('36,12 74,12 66,34 44,34', VIDE),
    polygone('36,12 74,12 66,34 44,34', CORPS),
    rect(16, 34, 192, 58, { ...VIDE, r: 8 }),
    rect(16, 34, 192, 58, { ...CORPS, r: 8 }),
    // the lower strand drags a bed of product along the floor of the trough
    rect(30, 74, 146, 17, { plein: COUL, voile: 0.55, trait: '' }),
    rect(28, 45, 168, 37, { r: 18, ep: 3, trait: TRAIT }),
    ...[48, 70, 92, 114, 136, 158, 178].flatMap((x) => [
      ligne(`${x},39 ${x},46`, { ep: 3 }),
      ligne(`${x - 8},75 ${x - 8},90`, { ep: 3 }),
    ]),
    ...[47, 177].map((x) => cercle(x, 63.5, 13, METAL)),
    ...[47, 177].map((x) => cercle(x, 63.5, 3, { plein: TRAIT })),
    points('50,20 60,18 55,27'),
    ligne('92,63.5 128,63.5', { trait: COUL, ep: 2.4 }),
    polygone('136,63.5 127,59 127,68', PLEIN),
    polygone('176,92 198,92 194,102 180,102', METAL),
    fleche(187, 98, 187, 111),
    legende(t('racleurs sur chaîne, en caisson fermé', 'chain scrapers in a closed casing')),
  ]),

  alimentateur_vibrant: dessin((t) => [
    sol(),
    // hopper and trough
    polygone('22,8 108,8 86,46 44,46', VIDE),
    polygone('22,8 108,8 86,46 44,46', CORPS),
    roches('40,16 56,18 74,16 92,16 50,29 66,31 82,28 58,41 74,41', 6),
    ...[52, 150].map((x) => ressort(x, 78, 104)),
    rect(36, 104, 136, 8, METAL),
    polygone('32,48 32,72 178,84 182,70 46,60 44,48', VIDE),
    polygone('32,48 32,72 178,84 182,70 46,60 44,48', ORGANE),
    roches('66,55 82,57 98,58 114,60 130,61 146,62 162,63', 5),
    // unbalance motor
    polygone('84,78 116,81 112,92 88,90', METAL),
    cercle(100, 91, 9, METAL),
    trace('M100,91 L93,96 A9,9 0 0 0 107,96 Z', { plein: COUL }),
    trace('M188,52 q8,10 3,22', { trait: COUL, ep: 2, tirets: '3 3' }),
    trace('M197,48 q10,14 4,30', { trait: COUL, ep: 2, tirets: '3 3' }),
    fleche(186, 84, 200, 106),
    legende(t('le balourd fait avancer la matière', 'an unbalance moves the material on')),
  ]),

  tablier: dessin((t) => [
    sol(),
    // hopper full of rock
    polygone('18,6 148,6 134,50 36,50', VIDE),
    polygone('18,6 148,6 134,50 36,50', CORPS),
    roches('38,18 62,20 88,16 114,20 134,16 50,38 76,38 102,38 124,36', 11),
    // overlapping pans on two chains
    rect(34, 56, 150, 40, { ...VIDE, r: 20 }),
    ...Array.from({ length: 9 }, (_, i) => 46 + i * 14).flatMap((x) => [
      rect(x, 51, 13, 8, { plein: COUL, voile: 0.6, r: 0 }),
      rect(x, 93, 14, 6, { plein: COUL, voile: 0.35, r: 0 }),
    ]),
    ...[54, 164].flatMap((x) => [cercle(x, 76, 15, METAL), cercle(x, 76, 4, { plein: TRAIT })]),
    ...[82, 109, 136].map((x) => cercle(x, 65, 5, METAL)),
    roches('160,40', 9),
    pieds(99, 60, 158),
    fleche(190, 52, 190, 90),
    legende(t("plaques d'acier sous la roche", 'steel pans under the rock')),
  ]),

  convoyeur_rouleaux: dessin((t) => [
    sol(),
    ...Array.from({ length: 12 }, (_, i) => 25 + i * 16).flatMap((x) => [
      cercle(x, 76, 7, ORGANE),
      cercle(x, 76, 1.8, { plein: TRAIT }),
    ]),
    rect(16, 84, 194, 7, METAL),
    pieds(91, 34, 112, 190),
    carton(34, 33, 50, 36),
    carton(110, 43, 36, 26),
    fleche(156, 54, 200, 54),
    legende(t('rouleaux libres ou motorisés', 'free or driven rollers')),
  ]),

  table_tri: dessin((t) => [
    sol(),
    // two sorters behind the belt
    ...[72, 146].flatMap((x) => [
      personne(x, 80, 72),
      ligne(`${x - 8},32 ${x - 15},46 ${x - 9},57`, { ep: 4 }),
      ligne(`${x + 8},32 ${x + 15},46 ${x + 9},57`, { ep: 4 }),
    ]),
    tapis(24, 73, 200, 73, 9),
    points('36,59 52,59 86,59 100,59 118,59 158,59 174,59', 5, { plein: COUL, voile: 0.6 }),
    points('64,59 132,59', 5, { plein: '#94A3B8' }),
    // what is picked out
    ...[58, 132].map((x) => polygone(`${x},88 ${x + 28},88 ${x + 24},108 ${x + 4},108`, METAL)),
    points('66,96 74,95 80,97 70,102 140,97 150,96 146,103', 3.4, { plein: '#94A3B8', ep: 1.2 }),
    pieds(83, 34, 112, 190),
    fleche(180, 46, 210, 46),
    legende(t('écarts retirés à la main', 'rejects picked out by hand')),
  ]),

  bascule_bande: dessin((t) => [
    sol(),
    pieds(84, 40, 184),
    tapis(26, 66, 198, 66, 8),
    trace('M38,57 Q46,46 66,48 L166,48 Q180,47 188,57 Z', ORGANE),
    ...[52, 76, 148, 172].map((x) => cercle(x, 62, 3, METAL)),
    rect(30, 78, 164, 6, METAL),
    // weighing idler on its load cell
    polygone('100,64 124,64 120,70 104,70', { plein: COUL }),
    ligne('112,70 112,90', { ep: 3 }),
    rect(98, 88, 28, 12, { plein: COUL }),
    ligne('98,100 126,100', { ep: 2.4 }),
    // belt speed on the return strand, display
    roue(160, 92, 7),
    ligne('160,84 160,78'),
    ligne('126,94 140,104 204,104 204,40', { ...FIN, tirets: '4 3' }),
    afficheur(150, 16, 58, '320'),
    etiquette(179, 39, 't/h'),
    fleche(46, 16, 46, 42),
    legende(t('masse × vitesse = débit', 'mass × speed = flow rate')),
  ]),
}
