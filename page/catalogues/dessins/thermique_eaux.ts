/*
 * Draws schematic pictures of equipment that treats water and sludge, one per entry of the
 * exported object. Each entry hands dessin a callback, which returns a flat list of shapes built
 * with the helpers of outils.ts and ends with a bilingual legende worded through t. Coordinates
 * are written by hand in one common space where y grows downwards, so parts line up only because
 * their numbers agree. The order of a list matters: backgrounds come first, contents next,
 * outlines and labels after them, and many bodies are laid down in VIDE before their tinted copy.
 * Rows of like parts come from flatMap over their x or y positions.
 */
import {
  BAIN,
  BLANC,
  CLAIR,
  CORPS,
  COUL,
  cercle,
  dessin,
  EAU,
  eclair,
  ellipse,
  etiquette,
  FROID,
  fleche,
  legende,
  ligne,
  METAL,
  ORGANE,
  personne,
  points,
  polygone,
  rect,
  roches,
  semis,
  socle,
  sol,
  TERRAIN,
  TRAIT,
  trace,
  tuyau,
  VAPEUR,
  VIDE,
  ventilateur,
  volutes,
} from './outils.ts'

/**
 * Bubble style shared by bassin_aeration, where air rises from the diffusers, and uasb, where gas
 * gathers under the hoods. The spread makes a new object, so the lower ep applies to bubbles alone
 * and VIDE stays as it is for the vessels. The bubbles are tiny, size 3 and 2.8, and a heavier
 * outline would fill much of them. A change here shows in both drawings.
 */
const BULLE = { ...VIDE, ep: 1.2 }
/**
 * Base style for sludge, which both users spread and adjust instead of passing as it is. Keys
 * written after the spread win: bassin_aeration sets voile to 0.35 for its suspended sludge, so
 * the 0.55 given here takes effect only in the uasb bed, which adds just r: 0. Changing voile here
 * therefore leaves the aeration tank as it was, while changing plein alters both.
 */
const BOUE = { plein: COUL, voile: 0.55, trait: '' }

/** Reactors that treat water and sludge. */
export const thermiqueEaux = {
  reacteur_uv: dessin((t) => [
    sol(),
    socle(60, 88, 16),
    socle(150, 88, 16),
    tuyau('52,28 52,13', EAU, 13),
    tuyau('172,92 172,103 192,103', EAU, 13),
    rect(28, 26, 168, 64, { ...VIDE, r: 8 }),
    rect(28, 26, 168, 64, { plein: EAU, voile: 0.3, r: 8 }),
    // lamps in their quartz sleeves: germs die in the light
    ...[43, 73].flatMap((y) => [
      rect(40, y - 13, 144, 26, { plein: '#FDE68A', trait: '', r: 13 }),
      ...[58, 76, 94, 112, 130, 148, 166].flatMap((x) => [
        ligne(`${x},${y - 11} ${x},${y - 6.5}`, { trait: VAPEUR, ep: 2 }),
        ligne(`${x},${y + 6.5} ${x},${y + 11}`, { trait: VAPEUR, ep: 2 }),
      ]),
      rect(20, y - 4, 184, 8, { ...VIDE, r: 4 }),
      rect(14, y - 7, 14, 14, { plein: COUL }),
      rect(196, y - 7, 14, 14, { plein: COUL }),
    ]),
    fleche(52, 10, 52, 26, '#FFFFFF'),
    fleche(172, 103, 212, 103, EAU),
    etiquette(112, 18, '254 nm'),
    legende(t('la lumière tue les germes', 'light kills the germs')),
  ]),

  generateur_ozone: dessin((t) => [
    sol(),
    socle(40, 82, 16),
    socle(96, 82, 16),
    // discharge between a steel tube and a glass tube
    rect(22, 24, 112, 58, { ...VIDE, r: 10 }),
    rect(22, 24, 112, 58, { ...CORPS, r: 10 }),
    ...[36, 53, 70].flatMap((y) => [
      rect(30, y - 6, 96, 12, VIDE),
      ligne(
        `38,${y} ${[44, 50, 56, 62, 68, 74, 80, 86, 92, 98, 104, 110, 116].map((x, i) => `${x},${y + (i % 2 ? 3.6 : -3.6)}`).join(' ')} 120,${y}`,
        {
          trait: COUL,
          ep: 2.2,
        },
      ),
    ]),
    eclair(78, 12, 0.95),
    fleche(6, 53, 22, 53, FROID),
    // contact column
    tuyau('136,53 146,53 146,102 166,102', BLANC, 5),
    rect(160, 10, 42, 102, { ...VIDE, r: 3 }),
    rect(161, 20, 40, 91, BAIN),
    rect(160, 10, 42, 102, { r: 3 }),
    rect(166, 99, 30, 5, METAL),
    points(
      '172,92 184,90 192,94 176,80 190,78 168,70 182,68 194,64 174,56 186,52 170,42 192,42 180,32 172,26 190,28',
      2.8,
      {
        plein: COUL,
        voile: 0.35,
        ep: 1.2,
      },
    ),
    etiquette(12, 46, 'O₂'),
    etiquette(142, 46, 'O₃'),
    legende(t("la décharge change l'oxygène en ozone", 'the discharge turns oxygen into ozone')),
  ]),

  bassin_aeration: dessin((t) => [
    polygone('6,34 218,34 218,112 6,112', TERRAIN),
    rect(42, 24, 166, 80, { ...VIDE, trait: '', r: 0 }),
    rect(42, 38, 166, 66, { ...BOUE, voile: 0.35 }),
    ligne('42,24 42,104 208,104 208,24', { ep: 4 }),
    // diffusers on the floor
    tuyau('24,40 24,18 52,18 52,98 198,98', CLAIR, 4),
    ...[66, 92, 118, 144, 170, 194].flatMap((x, i) => [
      rect(x - 7, 90, 14, 5, { plein: TRAIT }),
      points(
        [
          [x - 4, 83],
          [x + 4, 78],
          [x - 2, 71],
          [x + 5, 64],
          [x - 5, 60 - (i % 2) * 3],
          [x + 1, 52],
          [x - 4, 45 + (i % 2) * 2],
        ],
        3,
        BULLE,
      ),
    ]),
    points('80,82 106,70 132,84 158,66 182,80 80,56 106,50 132,56 158,50 182,54', 3.4, { plein: COUL, trait: '' }),
    trace('M44,38 q8,-6 16,0 t16,0 t16,0 t16,0 t16,0 t16,0 t16,0 t16,0 t16,0 t16,0', { trait: COUL, ep: 2.4 }),
    // blower
    ventilateur(24, 52, 14),
    fleche(90, 8, 90, 32),
    fleche(186, 16, 216, 16, EAU),
    legende(t("l'air nourrit les bactéries en suspension", 'air feeds the suspended bacteria')),
  ]),

  lit_bacterien: dessin((t) => [
    sol(),
    rect(36, 34, 152, 78, VIDE),
    rect(36, 34, 152, 78, CORPS),
    // stones with their film of bacteria
    roches(semis(48, 46, 130, 42, 14), 7.4, { plein: COUL, voile: 0.55, ep: 1.2 }),
    ligne('38,98 186,98', { ep: 3, tirets: '3 5' }),
    // turning arms spray the water
    rect(107, 16, 10, 82, METAL),
    rect(44, 15, 136, 5, { plein: EAU }),
    cercle(112, 15, 7, METAL),
    ...[50, 64, 78, 92, 132, 146, 160, 174].map((x) =>
      ligne(`${x},22 ${x - 3},36`, { trait: EAU, ep: 2.2, tirets: '2 3' }),
    ),
    trace('M88,9 Q112,3 133,8', { trait: COUL, ep: 2.2 }),
    polygone('141,11 131,12.4 133.4,4.4', { plein: COUL, trait: '' }),
    fleche(22, 105, 44, 105, FROID),
    fleche(202, 105, 180, 105, FROID),
    etiquette(6, 107.5, 'AIR', 'start'),
    legende(t("l'eau ruisselle sur les pierres", 'water trickles over the stones')),
  ]),

  uasb: dessin((t) => [
    sol(),
    rect(46, 16, 124, 96, VIDE),
    rect(47, 24, 122, 87, BAIN),
    rect(47, 74, 122, 37, { ...BOUE, r: 0 }),
    points(semis(54, 80, 110, 20, 8), 3, { plein: COUL, ep: 1 }),
    rect(46, 16, 124, 96),
    // inverted hoods catch the gas
    ...[78, 138].flatMap((x) => [
      polygone(`${x},34 ${x + 22},56 ${x - 22},56`, VIDE),
      polygone(`${x},34 ${x + 22},56 ${x - 22},56`, { plein: VAPEUR, voile: 0.35 }),
      ligne(`${x},34 ${x},8`, { ep: 4 }),
      points(`${x - 8},68 ${x + 4},72 ${x + 10},64 ${x - 2},61 ${x - 14},62`, 2.8, BULLE),
    ]),
    ligne('78,8 176,8', { ep: 4 }),
    fleche(174, 8, 206, 8, VAPEUR),
    // clear water leaves at the rim, waste water rises from the floor
    fleche(171, 26, 206, 26, EAU),
    tuyau('18,104 154,104', CLAIR, 3.6),
    ...[66, 94, 122, 150].map((x) => fleche(x, 102, x, 88, '#FFFFFF')),
    fleche(8, 104, 36, 104),
    etiquette(194, 20, t('BIOGAZ', 'BIOGAS')),
    etiquette(176, 92, t('LIT DE BOUE', 'SLUDGE BED'), 'start'),
    legende(t("l'eau monte à travers la boue", 'water rises through the sludge')),
  ]),

  biodisques: dessin((t) => [
    sol(),
    // trough
    trace('M26,58 V84 Q26,108 50,108 H176 Q200,108 200,84 V58', VIDE),
    rect(28, 64, 170, 43, { ...BAIN, r: 12 }),
    rect(14, 50, 196, 7, METAL),
    // discs half in the water
    ...Array.from({ length: 10 }, (_, i) => 176 - i * 14).flatMap((x) => [
      ellipse(x, 54, 15, 44, VIDE),
      ellipse(x, 54, 15, 44, ORGANE),
    ]),
    ellipse(50, 54, 4, 6, { plein: TRAIT }),
    rect(14, 51, 36, 6, METAL),
    trace('M28,66 V84 Q28,106 50,106 H176 Q198,106 198,84 V66 Z', { ...BAIN, voile: 0.45 }),
    trace('M26,58 V84 Q26,108 50,108 H176 Q200,108 200,84 V58', { ep: 3 }),
    trace('M20,36 Q30,10 52,8', { trait: COUL, ep: 2.4 }),
    polygone('60,8 51,3.8 51,12.4', { plein: COUL, trait: '' }),
    fleche(6, 70, 25, 70),
    fleche(201, 70, 219, 70, EAU),
    legende(t("moitié dans l'air, moitié dans l'eau", 'half in the air, half in the water')),
  ]),

  lits_sechage: dessin((t) => [
    // sun
    cercle(34, 30, 14, { plein: '#FDE68A', trait: VAPEUR, ep: 2.4 }),
    ...[0, 1, 2, 3, 4, 5, 6, 7].map((i) => {
      // Unit direction of ray i, in steps of an eighth of a turn, so i from 0 to 7 closes the
      // circle and an eighth index would repeat the first ray. As y grows downwards, rising i
      // turns clockwise: i = 0 gives (1, 0), to the right, and i = 2 gives about (0, 1), which
      // points down.
      const [c, s] = [Math.cos((i * Math.PI) / 4), Math.sin((i * Math.PI) / 4)]
      // Both ends lie on the same direction from the sun's centre (34, 30), at distances 18 and
      // 24, which leaves a gap outside the disc of radius 14. For i = 0 the ray runs from 52,30 to
      // 58,30; for i = 1 from about 46.7,42.7 to 51,47. The centre is repeated in the cercle call
      // and in both points, so moving the sun means changing all three.
      return ligne(
        [
          [34 + 18 * c, 30 + 18 * s],
          [34 + 24 * c, 30 + 24 * s],
        ],
        { trait: VAPEUR, ep: 2.6 },
      )
    }),
    // slab with its low walls, the product raked into ridges
    polygone('44,66 188,66 218,108 8,108', METAL),
    polygone('50,69 182,69 207,104 18,104', VIDE),
    ...[0, 1, 2, 3, 4, 5].map((i) => {
      // Left edges of ridge i at the back (x1) and at the front (x2) of the slab. The front step
      // of 30.4 is larger than the back step of 21.4, which fans the ridges out in perspective
      // like the slab itself. From i = 0 to i = 5, x1 goes from 54 to 161 and x2 from 24 to 176,
      // so the first ridge leans left and the last leans right.
      const [x1, x2] = [54 + i * 21.4, 24 + i * 30.4]
      // Corners run round the ridge, back left, back right, front right, front left; another order
      // would cross the sides. A ridge is 15 wide at the back and 21 at the front, leaving bare
      // strips of 6.4 and 9.4 between neighbours. The last one ends at 176 and 197, still inside
      // the slab's inner face, whose right edge runs from 182 to 207. More ridges or wider steps
      // would spill over the low walls.
      return polygone(`${x1},71 ${x1 + 15},71 ${x2 + 21},102 ${x2},102`, { plein: COUL, voile: 0.6, ep: 1.3 })
    }),
    ...[76, 112, 148].map((x) => volutes(x, 62)),
    // worker with a rake
    personne(188, 92, 66),
    ligne('182,48 150,90', { ep: 2.6 }),
    ligne('142,86 156,95', { ep: 4 }),
    legende(t('couche mince, retournée au soleil', 'thin layer, turned in the sun')),
  ]),
}
