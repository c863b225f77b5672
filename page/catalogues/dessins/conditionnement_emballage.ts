/*
 * Draws packing machines and container-making machines as flat lists of shapes, with `dessin`
 * turning each callback's list into one entry of the exported object. Two local helpers return
 * ready-made strings for motifs that are placed by coordinates, while the other shapes come
 * straight from the shared drawing functions. Repeated items are produced with `map` or `flatMap`
 * over positions and spread into the list. Order follows depth: goods come before the film that
 * covers them, and a casing comes before what is seen inside it. Captions pass through `t` in
 * French, then English.
 */
import {
  bobine,
  bouteille,
  CLAIR,
  CORPS,
  COUL,
  carton,
  DETAIL,
  dessin,
  EAU,
  ellipse,
  FIN,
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
  rotation,
  socle,
  sol,
  TRAIT,
  tapis,
  trace,
  VAPEUR,
  VIDE,
} from './outils.ts'

/**
 * Shared by the straps across the finished pack and by the arrowhead under the turning load. The
 * straps are 40 high because the carton behind them runs from y = 16 to 56, so both must change
 * together. The arrowhead starts at x = 95 while its line runs on to 96, and that one unit of
 * overlap leaves no gap. Spread this object into a new one to vary it, as is done with the film
 * style; editing it in place would alter both uses.
 */
const PLEIN = { plein: COUL, trait: '' }
/** Stretched or shrunk film: what it wraps shows through. */
const FILM = { plein: COUL, voile: 0.3, trait: COUL, ep: 2 }

/** Wooden pallet on y, 5 high with its blocks. */
function palette(x: number, y: number, l: number): string {
  // `y` is the ground under the pallet: the blocks fill the last 6 units above it and the deck the
  // 4 above those, so goods must end at y - 10. In the robot drawing y is 112, and the bottom
  // cartons start at 82 and are 20 high, ending at 102. With x = 110 and l = 100 the blocks start
  // at 110, 155 and 200, the last ending flush with the deck at 210. Below a length of 30 the
  // blocks would overlap. The empty separator in `join` matters, since the result is added to a
  // string and the default would insert commas.
  return (
    rect(x, y - 10, l, 4, METAL) +
    [x, x + l / 2 - 5, x + l - 10].map((bloc) => rect(bloc, y - 6, 10, 6, METAL)).join('')
  )
}

/** Preform of a PET bottle, hung by its collar. */
function preforme(x: number, y: number): string {
  // (x, y) is the middle of the open top. The path goes down 24, rounds off over 6 more and comes
  // back up, giving a tube 10 wide and 30 long. The collar is 14 wide, 2 more on either side, and
  // is appended after the tube so that it lies over it. Callers pass y = 31, the underside of the
  // rail that starts at 26 and is 5 thick; the tips then reach 61, clear of the first heating line
  // at 70. Calls 20 apart leave 6 units between collars.
  return trace(`M${x - 5},${y} v24 q0,6 5,6 q5,0 5,-6 v-24 Z`, ORGANE) + rect(x - 7, y, 14, 3, { plein: COUL })
}

/** Packing in groups, pallets; machines that make, wash or seam the container. */
export const conditionnementEmballage = {
  fardeleuse: dessin((t) => [
    sol(),
    pieds(104, 30, 112, 194),
    tapis(16, 98, 208, 98, 7),
    // film over the bottles
    ...[28, 42, 56].map((x) => bouteille(x, 90, 0.9, 1.25)),
    trace('M20,90 V50 H64 V90', FILM),
    ligne('64,50 78,22', { trait: COUL, ep: 2.4 }),
    bobine(66, 20, 14),
    // hot tunnel
    rect(84, 24, 62, 66, VIDE),
    rect(84, 24, 62, 66, CORPS),
    rect(84, 24, 62, 14, ORGANE),
    ...[98, 115, 132].map((x) => trace(`M${x},44 q-5,6 0,11 q5,6 0,11 q-5,6 0,11`, { trait: VAPEUR, ep: 2.6 })),
    // tight pack
    ...[166, 180, 194].map((x) => bouteille(x, 90, 0.9, 1.25)),
    trace('M158,89 L160,62 Q163,52 170,52 H190 Q197,52 200,62 L202,89 Z', { ...FILM, voile: 0.45 }),
    fleche(160, 30, 200, 30),
    legende(t('le film se rétracte à la chaleur', 'the film shrinks in the heat')),
  ]),

  cercleuse: dessin((t) => [
    sol(),
    // arch that throws the strap round the pack
    rect(20, 8, 116, 92, { ...METAL, r: 12 }),
    rect(31, 19, 94, 70, { ...VIDE, r: 5 }),
    rect(14, 80, 128, 12, METAL),
    pieds(92, 24, 132),
    carton(50, 38, 56, 42),
    rect(48.5, 36.5, 59, 45, { trait: COUL, ep: 3.6, r: 3 }),
    rect(68, 80, 20, 12, { plein: COUL }),
    // strap reel
    ligne('88,96 104,102 166,102', { trait: COUL, ep: 2.6 }),
    bobine(168, 84, 20),
    socle(162, 104, 12),
    // strapped packs
    carton(152, 16, 56, 40),
    ...[166, 190].map((x) => rect(x, 16, 5, 40, PLEIN)),
    fleche(112, 58, 148, 40),
    legende(t('feuillard tendu puis soudé', 'strap tightened, then welded')),
  ]),

  banderoleuse: dessin((t) => [
    sol(),
    // turntable with the load
    rect(30, 102, 96, 9, METAL),
    palette(36, 102, 84),
    ...[38, 66, 94].flatMap((x) => [66, 40, 14].map((y) => carton(x, y, 26, 26))),
    // the film rises in bands
    ...[84, 70, 56].map((y) =>
      polygone(`36,${y - 6} 122,${y - 10} 122,${y + 6} 36,${y + 10}`, { ...FILM, voile: 0.4 }),
    ),
    polygone('122,46 164,38 164,62 122,62', { ...FILM, voile: 0.4 }),
    // mast, carriage with its reel
    rect(184, 6, 12, 106, METAL),
    rect(172, 34, 28, 32, METAL),
    rect(160, 32, 13, 36, { plein: COUL }),
    ligne('166.5,28 166.5,72', { ep: 3 }),
    fleche(208, 66, 208, 34),
    trace('M52,107 H96', { trait: COUL, ep: 2.4 }),
    polygone('104,107 95,103 95,111', PLEIN),
    legende(t('la palette tourne, le film monte', 'the pallet turns, the film rises')),
  ]),

  encartonneuse: dessin((t) => [
    sol(),
    // head that carries the bottles over the box
    rect(50, 6, 124, 8, METAL),
    rect(96, 6, 32, 16, { plein: COUL }),
    rect(78, 22, 68, 8, ORGANE),
    ...[86, 103, 120, 137].map((x) => polygone(`${x - 5},30 ${x + 5},30 ${x + 3},36 ${x - 3},36`, METAL)),
    ...[86, 103, 120, 137].map((x) => bouteille(x, 66, 0.9)),
    fleche(64, 24, 64, 50),
    // open box
    polygone('76,62 64,50 60,54 76,68', ORGANE),
    polygone('148,62 160,50 164,54 148,68', ORGANE),
    rect(76, 62, 72, 32, VIDE),
    rect(76, 62, 72, 32, ORGANE),
    pieds(104, 24, 112, 200),
    tapis(14, 100, 210, 100, 6),
    // bottles in, closed box out
    ...[18, 32, 46].map((x) => bouteille(x, 93, 0.9)),
    carton(168, 57, 44, 36),
    fleche(170, 36, 206, 36),
    legende(t('bouteilles posées dans la caisse', 'bottles set into the case')),
  ]),

  robot: dessin((t) => [
    sol(),
    // arm
    socle(32, 92, 40),
    rect(30, 78, 44, 15, METAL),
    ligne('52,74 72,24', { ep: 17 }),
    ligne('52,74 72,24', { ep: 13.5, trait: COUL }),
    ligne('72,24 142,18', { ep: 14 }),
    ligne('72,24 142,18', { ep: 10.5, trait: COUL }),
    ligne('142,18 142,32', { ep: 6 }),
    ...['52,76', '72,24', '142,18'].flatMap((p) => [points(p, 9, METAL), points(p, 3, { plein: TRAIT })]),
    // gripper
    rect(118, 32, 48, 6, METAL),
    ligne('121,38 121,58 126,58', { ep: 3 }),
    ligne('163,38 163,58 158,58', { ep: 3 }),
    carton(124, 39, 36, 22),
    // pallet
    palette(110, 112, 100),
    ...[112, 144, 176].map((x) => carton(x, 82, 32, 20)),
    carton(176, 62, 32, 20),
    legende(t('bras à quatre axes et préhenseur', 'four-axis arm with gripper')),
  ]),

  laveuse_bouteilles: dessin((t) => [
    sol(),
    rect(30, 8, 164, 104, { ...VIDE, r: 5 }),
    rect(30, 8, 164, 104, { ...CORPS, r: 5 }),
    // soaking bath
    rect(38, 74, 148, 32, { ...VIDE, r: 3 }),
    rect(39, 80, 146, 25, { plein: VAPEUR, voile: 0.35, trait: '' }),
    // bottles upside down over the jets
    rect(36, 16, 152, 6, { plein: TRAIT }),
    ...[52, 76, 100, 124, 148, 172].flatMap((x) => [
      trace(`M${x - 6.5},22 v18 q0,6 3.5,8 v7 h6 v-7 q3.5,-2 3.5,-8 v-18 Z`, VIDE),
      ligne(`${x},64 ${x},28`, { trait: EAU, ep: 2.2, tirets: '2 3' }),
      trace(`M${x - 5},34 q5,-10 10,0`, { trait: EAU, ep: 1.6, tirets: '2 3' }),
      polygone(`${x - 4},70 ${x + 4},70 ${x},63`, { plein: EAU }),
    ]),
    rect(44, 68, 136, 5, { plein: EAU }),
    ...[58, 82, 106, 130, 154].map((x) => trace(`M${x},87 h15 q4,0 6,-3 h6 v11 h-6 q-2,-3 -6,-3 h-15 Z`, VIDE)),
    // in and out
    ...[14, 210].map((x) => bouteille(x, 104, 0)),
    ...[4, 198].map((x) => rect(x, 104, 22, 4, METAL)),
    fleche(6, 60, 28, 60),
    fleche(196, 60, 218, 60),
    legende(t('trempage chaud, puis jets', 'hot soak, then jets')),
  ]),

  souffleuse: dessin((t) => [
    sol(),
    // preforms pass the heating lamps
    rect(8, 26, 60, 5, METAL),
    ...[18, 38, 58].map((x) => preforme(x, 31)),
    ...[70, 80, 90].map((y) => ligne(`10,${y} 66,${y}`, { trait: VAPEUR, ep: 4 })),
    // two halves of the mould close on the bottle, air blows it up
    rect(82, 26, 28, 82, METAL),
    rect(122, 26, 28, 82, METAL),
    trace('M111,20 H121 V36 Q121,42 130,50 Q134,54 134,62 V102 H98 V62 Q98,54 102,50 Q111,42 111,36 Z', VIDE),
    trace('M111,20 H121 V36 Q121,42 130,50 Q134,54 134,62 V102 H98 V62 Q98,54 102,50 Q111,42 111,36 Z', ORGANE),
    ligne('116,22 116,98', { ep: 2.6 }),
    fleche(116, 5, 116, 20, FROID),
    ...['112,64 101,64', '120,64 131,64', '112,84 101,84', '120,84 131,84'].map((p) => {
      // Reads an arrow written as text: '112,64 101,64' splits at the space into two points, each
      // point splits at its comma, and `Number` turns the parts into 112, 64, 101 and 64. The cast
      // only tells the type checker to expect two pairs; nothing is verified at run time. A string
      // without its second point would throw while being unpacked, and a part that is not a number
      // would become NaN and end up in the drawing.
      const [[x1, y1], [x2, y2]] = p.split(' ').map((c) => c.split(',').map(Number)) as [
        [number, number],
        [number, number],
      ]
      // The four arrows mirror each other about x = 116, where the blowing rod stands: they start
      // 4 units to either side of it, at 112 and 120, and run 11 outwards. Their ends at 101 and
      // 131 stop 3 short of the bottle walls at 98 and 134, at two heights. They use the same
      // colour as the arrow entering the neck, so the air reads as one flow.
      return fleche(x1, y1, x2, y2, FROID)
    }),
    ...[78, 154].map((x) => rect(x - 3, 56, 6, 20, { plein: TRAIT })),
    // finished
    bouteille(186, 110, 0, 2.6),
    fleche(160, 20, 206, 20),
    legende(t("préforme chaude gonflée à l'air", 'hot preform blown up with air')),
  ]),

  sertisseuse: dessin((t) => [
    sol(),
    // chuck and lifter hold the can
    rect(98, 4, 28, 18, METAL),
    polygone('76,22 148,22 142,34 82,34', METAL),
    rect(78, 40, 68, 56, VIDE),
    rect(78, 40, 68, 56, CORPS),
    ...[54, 62, 70, 78, 86].map((y) => ligne(`79,${y} 145,${y}`, FIN)),
    rect(72, 34, 80, 7, { plein: COUL }),
    rect(70, 96, 84, 6, METAL),
    rect(100, 102, 24, 10, METAL),
    // rollers fold lid and body together
    ...[54, 170].flatMap((x) => [
      rect(x - 4, 10, 8, 22, METAL),
      rect(x - 16, 30, 32, 15, { plein: DETAIL }),
      ligne(`${x - 16},37.5 ${x + 16},37.5`, { trait: CLAIR, ep: 2.6 }),
    ]),
    fleche(18, 37.5, 36, 37.5),
    fleche(206, 37.5, 188, 37.5),
    rotation(112, 70, 18),
    // loose lid, open can, closed can
    ellipse(28, 76, 15, 4, { plein: COUL }),
    rect(14, 84, 28, 26, VIDE),
    rect(182, 84, 28, 26, ORGANE),
    rect(180, 81, 32, 5, { plein: COUL }),
    legende(t('bord et couvercle roulés ensemble', 'rim and lid rolled together')),
  ]),
}
