/*
 * Draws the stations of a slaughter line, from stunning and bleeding to heading fish and splitting
 * carcases, each as a list of shapes returned to dessin. Animals come from animaux.ts, while
 * machines, arrows and labels come from outils.ts. Stations that carry several animals repeat the
 * same x positions in separate lists for hooks, bodies, tools and drips, so a shift in one list
 * must be made in the others. List order gives the depth: baths come after the animals they cover,
 * and hubs after the arms they hold together.
 */
import { bovin, bovinPendu, CRU, carcasse, GOUTTE, poisson, poissonEtete, porc, rail, volaille } from './animaux.ts'
import {
  afficheur,
  BAIN,
  BLANC,
  CLAIR,
  COUL,
  cercle,
  DETAIL,
  dessin,
  EAU,
  etiquette,
  fleche,
  legende,
  ligne,
  METAL,
  moteur,
  ORGANE,
  personne,
  pieds,
  polygone,
  rect,
  repeter,
  rotation,
  sol,
  TRAIT,
  tapis,
  trace,
  VAPEUR,
  VIDE,
  volutes,
} from './outils.ts'
/** Slaughter and cutting. */
export const abattage = {
  ligne_abattage: dessin((t) => [
    sol(),
    rail(8, 216, 12),
    ...[32, 68, 104, 140, 176].flatMap((x) => [
      ligne(`${x},12 ${x},22`, { ep: 2 }),
      ligne(`${x - 4},24 ${x + 4},24`, { ep: 3 }),
    ]),
    ...[32, 68, 104, 140, 176].map((x) => volaille(x, 24)),
    // electrified bath, then the bleeding trough
    rect(16, 66, 70, 22, { ...BAIN, voile: 0.45 }),
    trace('M14,58 V90 H88 V58', { ep: 2.4 }),
    polygone('46,82 40,92 46,92 43,102 54,89 48,89 51,82', { plein: VAPEUR, trait: '' }),
    ...[104, 140, 176].map((x) => ligne(`${x + 1},76 ${x + 1},94`, GOUTTE)),
    polygone('94,96 196,96 190,108 100,108', VIDE),
    polygone('95,100 194,100 190,108 100,108', { plein: COUL, trait: '' }),
    fleche(194, 40, 218, 40),
    legende(t('accrocher, étourdir, saigner', 'hang on, stun, bleed')),
  ]),

  poste_abattage_rail: dessin((t) => [
    sol(),
    // stunning box with a dropping side
    bovin(18, 106, 1.15),
    rect(8, 36, 8, 76, METAL),
    rect(96, 30, 8, 82, METAL),
    ...[52, 76, 98].map((y) => ligne(`12,${y} 100,${y}`, { ep: 3.4, trait: DETAIL })),
    rect(60, 28, 30, 10, METAL),
    ligne('84,38 84,54', { ep: 4 }),
    // hoist and bleeding rail
    rail(110, 216, 10),
    bovinPendu(138, 19, 0.78),
    bovinPendu(184, 19, 0.78),
    ...[136, 182].map((x) => ligne(`${x},98 ${x},101`, GOUTTE)),
    polygone('116,102 212,102 206,111 122,111', { plein: COUL }),
    legende(t('étourdir, lever, saigner', 'stun, hoist, bleed')),
  ]),

  cones_saignee: dessin((t) => [
    sol(),
    // birds stand head down in the cones
    rect(16, 36, 192, 6, METAL),
    ...[22, 202].map((x) => ligne(`${x},42 ${x},112`, { ep: 3 })),
    ...[48, 90, 132, 174].flatMap((x) => [
      ...[-5, 5].flatMap((dx) => [
        ligne(`${x + dx},34 ${x + dx},16`, { ep: 2.2 }),
        ligne(`${x + dx - 4},11 ${x + dx},17 ${x + dx + 4},11`, { ep: 1.8 }),
        ligne(`${x + dx},17 ${x + dx},9`, { ep: 1.8 }),
      ]),
      polygone(`${x - 17},32 ${x + 17},32 ${x + 6},74 ${x - 6},74`, VIDE),
      polygone(`${x - 17},32 ${x + 17},32 ${x + 6},74 ${x - 6},74`, ORGANE),
      rect(x - 2, 74, 4, 6, VIDE),
      cercle(x, 83, 4, VIDE),
      cercle(x, 83, 4, CRU),
      polygone(`${x + 3},82 ${x + 8},84 ${x + 3},86`, { plein: TRAIT, trait: '' }),
      ligne(`${x},88 ${x},97`, GOUTTE),
    ]),
    polygone('28,98 196,98 190,110 34,110', { plein: COUL }),
    legende(t('la volaille tenue tête en bas', 'the bird held head down')),
  ]),

  echaudoir: dessin((t) => [
    sol(),
    rail(8, 216, 12),
    ...[46, 80, 114, 148, 182].flatMap((x) => [ligne(`${x},12 ${x},24`, { ep: 2 }), volaille(x, 26)]),
    // hot bath over the birds
    polygone('22,58 204,58 196,104 30,104', { plein: EAU, voile: 0.38, trait: '' }),
    trace('M18,46 L30,104 H196 L208,46', { ep: 2.6 }),
    trace('M22,58 q11,-5 23,0 t23,0 t23,0 t23,0 t23,0 t23,0 t23,0 t21,0', { trait: EAU, ep: 2 }),
    ...[30, 198].map((x) => volutes(x, 44)),
    ligne('40,98 186,98', { trait: VAPEUR, ep: 3 }),
    afficheur(90, 84, 44, '58 °C'),
    legende(t('bain chaud ou froid sous la chaîne', 'hot or cold bath under the line')),
  ]),

  plumeuse: dessin((t) => [
    sol(),
    rail(60, 164, 8),
    ligne('112,8 112,14', { ep: 2.4 }),
    volaille(112, 14, 1.6),
    // discs with rubber fingers on both sides
    ...[34, 58, 82].flatMap((y) => [
      ...[-7, 0, 7].flatMap((dy) => [
        ligne(`66,${y + dy} 93,${y + dy * 1.3}`, { ep: 4.4 }),
        ligne(`66,${y + dy} 93,${y + dy * 1.3}`, { ep: 1.8, trait: COUL }),
        ligne(`158,${y + dy} 131,${y + dy * 1.3}`, { ep: 4.4 }),
        ligne(`158,${y + dy} 131,${y + dy * 1.3}`, { ep: 1.8, trait: COUL }),
      ]),
      rect(58, y - 11, 9, 22, { plein: COUL }),
      rect(157, y - 11, 9, 22, { plein: COUL }),
    ]),
    rect(34, 20, 24, 92, METAL),
    rect(166, 20, 24, 92, METAL),
    // feathers
    ...['82,102', '98,107', '126,106', '142,100'].map((p) =>
      trace(`M${p} q6,-7 12,-2 q-5,5 -12,2`, { plein: COUL, voile: 0.4, ep: 1.2 }),
    ),
    legende(t('des doigts en caoutchouc arrachent les plumes', 'rubber fingers pull the feathers out')),
  ]),

  epileuse: dessin((t) => [
    sol(),
    // pig turned over by scrapers in hot water
    porc(50, 86, 1.7),
    ...[64, 100, 136].flatMap((x) => [
      ...Array.from({ length: 6 }, (_, i) => {
        // Angle in radians of scraper arm i: six arms, 60 degrees apart, plus an offset that
        // depends on the wheel's x so that the three wheels do not stand in the same position. The
        // offsets x / 30 are about 2.13, 3.33 and 4.53 for x = 64, 100 and 136. As the six arms
        // look alike after each sixth of a turn, what the eye sees is a shift of nearly 9 degrees
        // from one wheel to the next.
        const a = (i * Math.PI) / 3 + x / 30
        // Each arm runs from the hub centre to a tip 13 away; the metal hub of radius 6 is added
        // afterwards and hides where the arms meet. For x = 64 and i = 0, the tip is at 57.1,99.0.
        // toFixed(1) returns text with one decimal, which keeps long fractions out of the point
        // string. Wheels stand 36 apart and reach 13 each way, so neighbours stay clear of each
        // other, and their tips lie between y = 75 and 101, within the water that spans 64 to 102.
        // A longer arm would stick out below it.
        return ligne(`${x},88 ${(x + 13 * Math.cos(a)).toFixed(1)},${(88 + 13 * Math.sin(a)).toFixed(1)}`, {
          ep: 4,
          trait: COUL,
        })
      }),
      cercle(x, 88, 6, METAL),
    ]),
    rect(31, 64, 138, 38, { plein: EAU, voile: 0.3, trait: '' }),
    trace('M28,44 V96 Q28,104 36,104 H164 Q172,104 172,96 V44', { ep: 3 }),
    ...[40, 160].map((x) => rect(x - 6, 104, 12, 8, METAL)),
    moteur(176, 72, 28, 20),
    ...[52, 172].map((x) => volutes(x, 30)),
    afficheur(176, 34, 40, '61 °C'),
    legende(t('eau chaude et racleurs tournants', 'hot water and rotating scrapers')),
  ]),

  arrache_cuir: dessin((t) => [
    sol(),
    rail(40, 180, 9),
    ligne('92,9 92,16', { ep: 2.4 }),
    carcasse(92, 18, 1.05),
    // the hide comes off downwards, on to the drum
    trace('M108,34 Q128,48 124,62 Q122,78 148,77', { ep: 8, trait: TRAIT }),
    trace('M108,34 Q128,48 124,62 Q122,78 148,77', { ep: 5, trait: COUL }),
    cercle(154, 90, 15, { plein: COUL }),
    cercle(154, 90, 9, METAL),
    cercle(154, 90, 3, { plein: TRAIT }),
    rect(136, 104, 36, 8, METAL),
    rotation(154, 90, 22),
    // worker on his platform
    personne(34, 78, 50),
    ligne('42,46 78,40', { ep: 4 }),
    rect(16, 78, 44, 5, METAL),
    ligne('22,83 22,112', { ep: 3 }),
    ligne('54,83 54,112', { ep: 3 }),
    etiquette(134, 48, t('CUIR', 'HIDE'), 'start'),
    legende(t('le tambour enroule la peau', 'the drum winds up the hide')),
  ]),

  eviscereuse: dessin((t) => [
    sol(),
    rail(8, 216, 10),
    ...[36, 82, 128, 174].flatMap((x) => [ligne(`${x},10 ${x},16`, { ep: 2.2 }), volaille(x, 17, 0.94)]),
    // a spoon enters each bird and lifts the pack out
    ...[36, 82, 128, 174].flatMap((x, i) => [
      trace(`M${x + 19},92 V${66 - i * 9} q0,-8 -9,-8`, { ep: 4 }),
      trace(`M${x + 19},92 V${66 - i * 9} q0,-8 -9,-8`, { ep: 1.6, trait: CLAIR }),
    ]),
    rect(16, 78, 196, 8, METAL),
    // packs travel beside the birds for inspection
    ...[36, 82, 128, 174].flatMap((x) => [
      trace(`M${x - 14},98 H${x + 14} L${x + 10},107 H${x - 10} Z`, METAL),
      trace(`M${x - 9},98 q-2,-8 5,-6 q4,-6 8,0 q7,-1 5,6 Z`, { plein: COUL }),
    ]),
    fleche(190, 62, 216, 62),
    legende(t('une cuillère sort les viscères', 'a spoon lifts the viscera out')),
  ]),

  eteteuse: dessin((t) => [
    sol(),
    tapis(16, 76, 208, 76, 8),
    poisson(42, 56, 50),
    poisson(94, 56, 50),
    // blade between head and body
    cercle(117, 40, 19, VIDE),
    cercle(117, 40, 19, { plein: COUL, voile: 0.35, tirets: '5 2', ep: 2.4 }),
    cercle(117, 40, 5, METAL),
    moteur(106, 4, 24, 15),
    ligne('117,19 117,36', { ep: 3 }),
    poissonEtete(156, 56, 50),
    poissonEtete(194, 56, 40),
    // heads into the bin
    repeter('134,92 146,100 132,103', (x, y) =>
      trace(`M${x - 4},${y - 5} Q${x + 5},${y - 4} ${x + 8},${y} Q${x + 5},${y + 4} ${x - 4},${y + 5} Z`, {
        plein: COUL,
        voile: 0.7,
      }),
    ),
    trace('M118,92 L122,111 H154 L158,92', { ep: 2.4 }),
    pieds(85, 34, 190),
    rotation(117, 40, 27),
    etiquette(112, 104, t('TÊTES', 'HEADS'), 'end'),
    legende(t('une lame circulaire étête chaque poisson', 'a circular blade heads each fish')),
  ]),

  scie_carcasse: dessin((t) => [
    sol(),
    rail(34, 180, 8),
    // two halves back to back
    carcasse(76, 16, 1.06, -1),
    carcasse(104, 16, 1.06),
    ligne('90,26 90,62', { trait: '#FFFFFF', ep: 3 }),
    // band saw on its balancer
    ligne('178,8 178,48', { ep: 1.6, tirets: '4 3' }),
    ligne('92,66 176,66', { ep: 5, trait: TRAIT }),
    ligne('92,66 176,66', { ep: 2, trait: BLANC, tirets: '3 2' }),
    rect(146, 48, 52, 34, { plein: COUL, r: 6 }),
    ...[160, 184].map((x) => cercle(x, 65, 7, METAL)),
    trace('M198,56 q10,0 10,9 q0,9 -10,9', { ep: 3.4 }),
    fleche(38, 44, 38, 82),
    legende(t('fente de la carcasse en deux', 'splits the carcase in two')),
  ]),
}
