/*
 * Builds schematic pictures of rock-breaking machines, plus a manual workstation, as lists of
 * shapes in one coordinate space. Each entry hands `dessin` a callback; the callback receives `t`,
 * which takes the French text first and the English second, and returns one flat array of pieces.
 * Loops are spread into that array so that their results sit beside the single shapes. List order
 * matters wherever shapes overlap: an outline given first with `VIDE` and again with `CORPS` has
 * to stay an identical pair, and rocks come after the casing that holds them.
 */
import {
  CORPS,
  COUL,
  cercle,
  dessin,
  legende,
  ligne,
  METAL,
  ORGANE,
  personne,
  pieds,
  points,
  polygone,
  rect,
  roches,
  rotation,
  sol,
  TRAIT,
  trace,
  VIDE,
} from './outils.ts'

/** Steel that breaks the rock. */
const ACIER = { plein: COUL }

/** From blocks to gravel. */
export const concassage = {
  concasseur_machoires: dessin((t) => [
    sol(),
    // frame cut open
    polygone('36,22 196,22 196,100 180,112 44,112 36,104', VIDE),
    polygone('36,22 196,22 196,100 180,112 44,112 36,104', CORPS),
    polygone('56,20 134,20 108,113 84,113', { ...VIDE, trait: '' }),
    // fixed jaw, moving jaw with its teeth
    polygone('42,14 58,14 86,104 70,104', ACIER),
    polygone('134,14 148,14 178,34 128,102 104,104', ORGANE),
    polygone('130,14 142,14 112,104 100,104', ACIER),
    roches('95,22', 15),
    roches('88,48 106,46', 10),
    roches('88,68 101,66 95,79', 6.5),
    roches('91,92 97,98 92,106', 4),
    // eccentric shaft and flywheel, toggle plate, tension rod
    ligne('124,94 176,92', { ep: 7 }),
    ligne('124,94 176,92', { ep: 4, trait: '#E2E8F0' }),
    rect(174, 82, 16, 20, METAL),
    cercle(162, 32, 27, METAL),
    cercle(162, 32, 20, VIDE),
    ...['162,12 162,52', '142,32 182,32'].map((p) => ligne(p, { ep: 3.4 })),
    cercle(162, 32, 7, ACIER),
    legende(t('mâchoire fixe, mâchoire mobile', 'fixed jaw, moving jaw')),
  ]),

  concasseur_giratoire: dessin((t) => [
    sol(),
    // bowl with its liners
    polygone('30,14 54,14 66,86 54,98 54,112 36,112', METAL),
    polygone('194,14 170,14 158,86 170,98 170,112 188,112', METAL),
    polygone('54,14 62,14 73,84 66,88', ORGANE),
    polygone('170,14 162,14 151,84 158,88', ORGANE),
    // spider carries the top of the shaft
    rect(30, 8, 164, 7, METAL),
    rect(100, 4, 24, 14, METAL),
    // mantle
    polygone('104,18 120,18 144,90 80,90', ACIER),
    roches('82,28 142,28', 12),
    roches('80,51 145,51', 8),
    roches('76,67 149,67', 5),
    points('73,80 76,88 151,80 148,88 70,96 154,96 74,104 150,104', 2.4),
    // eccentric and its drive
    polygone('92,90 132,90 128,112 96,112', METAL),
    rect(130, 98, 72, 7, METAL),
    rect(200, 92, 12, 19, { plein: TRAIT }),
    trace('M96,54 q16,8 32,0', { trait: '#FFFFFF', ep: 2.6 }),
    polygone('132,50 128.6,59 122,53', { plein: '#FFFFFF', trait: '' }),
    legende(t("le cône tourne désaxé dans l'anneau", 'the cone gyrates inside the ring')),
  ]),

  broyeur_marteaux: dessin((t) => [
    sol(),
    polygone('44,34 150,10 188,34 188,104 44,104', VIDE),
    polygone('44,34 150,10 188,34 188,104 44,104', CORPS),
    polygone('16,10 60,24 60,50 16,28', VIDE),
    polygone('16,10 60,24 60,50 16,28', CORPS),
    roches('30,24 46,32', 8),
    // breaker plates
    ligne('150,16 166,46', { ep: 8 }),
    ligne('150,16 166,46', { ep: 5, trait: COUL }),
    ligne('176,52 176,86', { ep: 8 }),
    ligne('176,52 176,86', { ep: 5, trait: COUL }),
    // rotor with its bars
    ...[0, 1, 2, 3].map((i) => {
      // Four bars stand a quarter turn apart. The 0.5 radian taken off, about 29 degrees, tilts
      // the whole cross so that no bar lies flat or upright: the angles run -0.5, 1.07, 2.64 and
      // 4.21. With y growing downwards, the first bar points up to the right.
      const a = i * (Math.PI / 2) - 0.5
      // Turns bar coordinates into drawing coordinates: `r` runs outwards along the bar, `d`
      // sideways across it, both rotated by `a` about (98, 70). For the first bar, r = 16 and d =
      // -5 give roughly (109.6, 57.9). The circles and the rotation mark that follow repeat the
      // same centre, so moving the rotor means changing all of them together.
      const p = (r: number, d: number) =>
        `${98 + r * Math.cos(a) - d * Math.sin(a)},${70 + r * Math.sin(a) + d * Math.cos(a)}`
      // The corners go round the rectangle in order; swapping two would cross its sides. Each bar
      // is 21 long and 10 wide, and its inner end at radius 16 lies within the disc of radius 27
      // listed afterwards, which leaves about 10 units sticking out.
      return polygone([p(16, -5), p(37, -5), p(37, 5), p(16, 5)].join(' '), ACIER)
    }),
    cercle(98, 70, 27, METAL),
    cercle(98, 70, 8, VIDE),
    cercle(98, 70, 3, { plein: TRAIT }),
    rotation(98, 70, 17),
    roches('84,30', 8),
    roches('122,34 140,44 152,58', 5),
    points('150,40 158,52 164,64 156,72 166,80 158,90 148,84 152,96 166,94'),
    // gravel leaves between the grate bars
    ...[58, 74, 90, 106, 122, 138, 154, 170].map((x) => rect(x, 100, 8, 7, { plein: TRAIT })),
    legende(t('la roche éclate contre les écrans', 'rock shatters against the plates')),
  ]),

  poste_manuel: dessin((t) => [
    sol(),
    personne(112, 108, 90),
    // one hand holds the stone, the other swings the hammer
    ligne('102,42 84,54 85,68', { ep: 5.5 }),
    ligne('122,42 144,44 150,28', { ep: 5.5 }),
    ligne('154,36 138,12', { ep: 4 }),
    polygone('124,15 141,6 147,16 130,25', ACIER),
    // bench
    rect(22, 80, 180, 8, METAL),
    pieds(88, 36, 188),
    rect(62, 76, 48, 5, { plein: TRAIT }),
    roches('84,68', 10),
    roches('36,70 50,72', 9),
    roches('132,76 142,75 152,76 160,75 147,69 137,70', 4.5),
    rect(172, 62, 26, 18, ORGANE),
    legende(t('travail à la main, petits débits', 'manual work, small quantities')),
  ]),
}
