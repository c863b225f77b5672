/** Bulk handling, weighing and feeding. */
import {
  cercle,
  chemin,
  FIN,
  FOND,
  groupeRotor,
  ligne,
  type Point,
  path,
  rect,
  rotor,
  texte,
  traits,
} from '../outils.ts'
import type { Lot } from '../registre.ts'
import { bulles, dessinTremie, tousLes } from './communs.ts'
import { basculeur, camion, camionCiterne, chargeuse, interieurCiterne, quai, tombereau } from './lot1_engins.ts'

/**
 * Maps the name of each equipment to the function that draws it, and some of the same names to the
 * path data of their interior. The functions declared below are hoisted, so the table can stand
 * above them; as const arrow functions they could not be read here yet.
 */
export const lot1: Lot = {
  appareils: {
    elevateur_godets: elevateurGodets,
    redler,
    alimentateur_vibrant: alimentateurVibrant,
    tablier,
    convoyeur_rouleaux: convoyeurRouleaux,
    table_tri: tableTri,
    bascule_bande: basculeBande,
    roue_pelle: rouePelle,
    pont_bascule: pontBascule,
    camion,
    camion_citerne: camionCiterne,
    tombereau,
    chargeuse,
    basculeur,
    quai,
    pont_roulant: pontRoulant,
    bras_chargement: brasChargement,
    transport_pneumatique: transportPneumatique,
    doseur_vis_vol: doseurVolumetrique,
    doseur_vis: doseurPonderal,
    brise_roche: briseRoche,
  },
  interieurs: { doseur_vis: interieurDoseur, doseur_vis_vol: interieurDoseur, camion_citerne: interieurCiterne },
}

/** Bucket elevator: full buckets rise on the right and come down empty on the left. */
function elevateurGodets(w: number, h: number): string {
  // Casing width c, head and foot height t and bucket depth g are each bounded by both w and h, so
  // a very tall or very wide box keeps its proportions. For 60 by 200, c = 30, t = 24 and g = 8.4,
  // and the pitch of 20 puts buckets at y = 30, 50 and so on to 170.
  const x = w / 2
  const c = Math.min(0.5 * w, 0.35 * h)
  const t = Math.min(0.14 * h, 0.8 * c)
  const g = 0.28 * c
  // The right bucket runs inwards from the wall and then up, so it stands upright; the left one
  // turns down, so it hangs upside down.
  const godets = tousLes(Math.max(8, h / 10), t + 6, h - t - 4).map(
    (y) => chemin`M${x + c / 2},${y} l${-g},0 l0,${-0.7 * g} M${x - c / 2},${y + 4} l${g},0 l0,${0.7 * g}`,
  )
  return [
    path(chemin`M${x - c / 2},${t} L${x},0 L${x + c / 2},${t} Z`, { fill: FOND, sw: 1.8 }),
    rect(x - c / 2, t, c, h - 2 * t, { sw: 1.8 }),
    ligne(x, t, x, h - t, { stroke: FIN, sw: 1 }),
    path(godets.join(' '), { sw: 1.2 }),
    rect(x - 0.65 * c, h - t, 1.3 * c, t, { rx: 2, sw: 1.8 }),
    rotor(x, 0.6 * t, Math.min(0.35 * t, 0.25 * c), 'croix'),
  ].join('')
}

/** Chain conveyor in its casing. */
function redler(w: number, h: number): string {
  // The casing is centred in the height. The flights start at 2 * s + 4, the inner edge of the
  // left wheel, whose centre is at s + 4. For 120 by 40, c = 18, s = 5.76 and the pitch is 10,
  // which gives flights from x = 15.52 to 105.52.
  const c = Math.min(0.45 * h, 0.4 * w)
  const haut = (h - c) / 2
  const bas = haut + c
  const s = Math.min(0.32 * c, 0.12 * w)
  const raclettes = tousLes(Math.max(7, w / 12), 2 * s + 4, w - 2 * s - 2)
  return [
    rect(0, haut, w, c, { rx: 3, sw: 1.8 }),
    ligne(s + 4, haut + 0.18 * c, w - s - 4, haut + 0.18 * c, { sw: 1.2 }),
    ligne(s + 4, bas - 0.18 * c, w - s - 4, bas - 0.18 * c, { sw: 1.2 }),
    cercle(s + 4, h / 2, s, { sw: 1.4 }),
    cercle(w - s - 4, h / 2, s, { sw: 1.4 }),
    traits(
      raclettes.map((x) => [x, bas - 0.18 * c, x, bas - 2]),
      { sw: 2.2 },
    ),
    rotor(w - s - 4, h / 2, 0.7 * s, 'croix'),
  ].join('')
}

function alimentateurVibrant(w: number, h: number): string {
  const sol = 0.95 * h
  // the tray slopes: its underside is lower on the right
  const ressort = (x: number): string => {
    // Follows the underside of plateau, from 0.56 * h at x = 0.08 to 0.62 * h at x = 1, so a
    // change to the slope must be made in both places.
    const haut = h * (0.56 + (0.06 * (x - 0.08)) / 0.92)
    const pas = Math.min(15, sol - haut) / 5
    // The coil is four full and two half steps, 5 * pas in all, and its sideways moves cancel out,
    // so it ends under its start. The last line is a straight leg over what is left: at h = 100
    // and x = 0.25, the coil takes 15 and the leg about 22.9.
    return chemin`M${x * w},${haut} l3,${pas / 2} l-6,${pas} l6,${pas} l-6,${pas} l6,${pas} l-3,${pas / 2} L${x * w},${sol}`
  }
  const d = Math.min(8, 0.12 * h)
  const plateau = chemin`M${0.08 * w},${0.42 * h} L${w},${0.5 * h} L${w},${0.62 * h} L${0.08 * w},${0.56 * h} Z`
  return [
    dessinTremie(0.05 * w, 0.45 * w, 0, 0.4 * h, 0.2),
    path(plateau, { fill: FOND, sw: 1.8 }),
    path(`${ressort(0.25)} ${ressort(0.8)}`, { sw: 1.2 }),
    ligne(0.1 * w, sol, 0.95 * w, sol, { sw: 1.6 }),
    path(chemin`M${0.5 * w},${0.6 * h} L${0.5 * w},${0.62 * h + d} M${0.5 * w - 5},${0.62 * h + d} l10,0`, { sw: 1.4 }),
    texte(0.5 * w, 0.84 * h, '≈', { fs: Math.min(10, 0.2 * h), fill: FIN }),
  ].join('')
}

/** Apron feeder under its hopper. */
function tablier(w: number, h: number): string {
  // Half the thickness of the belt, and also the radius of its rounded ends. The hopper stops 2
  // above the belt: for w = 100 and h = 50, s = 7 and y = 31, so the belt starts at 24 and the
  // hopper ends at 22. The plates keep 2 * s from either side, clear of the round ends.
  const s = Math.min(0.14 * h, 8)
  const y = 0.62 * h
  const plaques = tousLes(Math.max(6, w / 14), 2 * s, w - 2 * s)
  return [
    dessinTremie(0.15 * w, 0.6 * w, 0, y - s - 2, 0.25),
    rect(0, y - s, w, 2 * s, { rx: s, sw: 1.8 }),
    cercle(s, y, 0.7 * s, { sw: 1.2 }),
    cercle(w - s, y, 0.7 * s, { sw: 1.2 }),
    traits(
      plaques.map((x) => [x, y - s, x, y - s + 4]),
      { sw: 1.2 },
    ),
    rotor(w - s, y, 0.5 * s, 'croix'),
  ].join('')
}

function convoyeurRouleaux(w: number, h: number): string {
  // Sets the rails, r above and below y, and the rollers between them. With h = 50, r = 5: rollers
  // of radius 4.5 every 14, which leaves gaps of 5. The box on top stands on the upper rail.
  const r = Math.min(0.1 * h, 5)
  const y = 0.62 * h
  const rouleaux = tousLes(2.8 * r, r + 2, w - r - 1).map((x): Point => [x, y])
  return [
    ligne(0, y - r, w, y - r, { sw: 1.6 }),
    ligne(0, y + r, w, y + r, { sw: 1.6 }),
    bulles(rouleaux, 0.9 * r, { stroke: '#1E293B', sw: 1.1 }),
    rect(0.2 * w, y - r - 0.3 * h, 0.25 * w, 0.3 * h),
    ligne(0.1 * w, y + r, 0.1 * w, h),
    ligne(0.9 * w, y + r, 0.9 * w, h),
  ].join('')
}

/** Belt between two pulleys of radius p, with the drive on the left. */
function tapis(w: number, y: number, p: number): string {
  // The pulleys touch the two sides of the drawing, as p is both their radius and their distance
  // from the edge. The belt lines join their tops and bottoms.
  return [
    cercle(p, y, p, { sw: 1.4 }),
    cercle(w - p, y, p, { sw: 1.4 }),
    ligne(p, y - p, w - p, y - p, { sw: 2 }),
    ligne(p, y + p, w - p, y + p, { sw: 2 }),
    rotor(p, y, 0.6 * p, 'croix'),
  ].join('')
}

/** Sorting belt with two people at it. */
function tableTri(w: number, h: number): string {
  const p = Math.min(0.12 * h, 7)
  // Unit of size for a person, who is 4 * q tall: 2.6 up to the shoulders and 1.4 for the head. As
  // p and q are at most 0.12 * h, the feet are at 0.53 * h or lower and the head stays at least
  // 0.05 * h below the top. For 200 by 100, q = 8, the feet are at 58 and the head reaches 26.
  const q = Math.min(0.12 * h, Math.max(6, 0.04 * w))
  const pieds = 0.65 * h - p
  const epaules = pieds - 2.6 * q
  const personne = (x: number): string =>
    cercle(x, epaules - 0.7 * q, 0.7 * q, { sw: 1.2 }) +
    traits([
      [x, epaules, x, pieds],
      [x - q, epaules + 0.9 * q, x + q, epaules + 0.9 * q],
    ])
  return tapis(w, 0.65 * h, p) + personne(0.33 * w) + personne(0.66 * w)
}

function basculeBande(w: number, h: number): string {
  const p = Math.min(0.12 * h, 7)
  const b = Math.min(0.28 * h, 14)
  const l = Math.min(0.22 * w, 22)
  // Underside of the belt. The roller of radius 3 touches it, and the weighing box starts at the
  // foot of the roller, 6 lower. At 100 by 100 this gives 49, with the box from 55 to 69.
  const bas = 0.42 * h + p
  return [
    tapis(w, 0.42 * h, p),
    cercle(w / 2, bas + 3, 3, { sw: 1.2 }),
    rect(w / 2 - l / 2, bas + 6, l, b, { rx: 2 }),
    texte(w / 2, bas + 6 + b / 2, 'W', { fs: Math.min(10, 0.8 * b) }),
  ].join('')
}

/** Bucket-wheel excavator on its crawler. */
function rouePelle(w: number, h: number): string {
  const r = Math.min(0.22 * w, 0.3 * h)
  // Both x and y of the wheel's centre, so the wheel sits in the top left corner with room for its
  // buckets. With r = 20, c = 25 and the buckets reach 20 + 3.6 = 23.6 from the centre.
  const c = 1.2 * r + 1
  const godets = [0, 1, 2, 3, 4, 5, 6, 7].map((k) => {
    const angle = (k * Math.PI) / 4
    return cercle(c + r * Math.cos(angle), c + r * Math.sin(angle), Math.max(2, 0.18 * r), { sw: 1.2 })
  })
  return [
    groupeRotor(c, c, cercle(c, c, r, { sw: 1.8 }) + godets.join('')),
    ligne(c, c, 0.65 * w, 0.62 * h, { sw: 2.4 }),
    ligne((c + 0.65 * w) / 2, (c + 0.62 * h) / 2, 0.85 * w, 0.27 * h, { stroke: FIN, sw: 1 }),
    rect(0.55 * w, 0.62 * h, 0.4 * w, 0.18 * h, { sw: 1.8 }),
    rect(0.51 * w, 0.8 * h, 0.48 * w, 0.16 * h, { rx: 0.08 * h, sw: 1.8 }),
    ligne(0.75 * w, 0.62 * h, 0.85 * w, 0.27 * h, { sw: 2 }),
    ligne(0.85 * w, 0.27 * h, w, 0.62 * h, { stroke: FIN, sw: 1 }),
  ].join('')
}

/** Weighbridge. */
function pontBascule(w: number, h: number): string {
  // Height of the deck; within this function the name hides the function tablier. The feet start
  // at 0.84 * h because the deck is 0.12 * h thick.
  const tablier = 0.72 * h
  const b = Math.min(0.14 * w, 20)
  // Middle of the display, which ends 1 short of the right side. With w = 200, b = 20, so the box
  // runs from 179 to 199 and the post stands at 189, beyond the end of the road at 168.
  const x = w - b / 2 - 1
  return [
    ligne(0, tablier, 0.06 * w, tablier, { sw: 1.6 }),
    ligne(0.78 * w, tablier, 0.84 * w, tablier, { sw: 1.6 }),
    rect(0.06 * w, tablier, 0.72 * w, 0.12 * h, { sw: 1.8 }),
    ligne(0.15 * w, 0.84 * h, 0.15 * w, 0.95 * h),
    ligne(0.69 * w, 0.84 * h, 0.69 * w, 0.95 * h),
    ligne(0, 0.95 * h, 0.84 * w, 0.95 * h, { stroke: FIN, sw: 1 }),
    path(chemin`M${0.3 * w},${tablier} L${0.42 * w},${0.54 * h} L${0.54 * w},${tablier}`, { stroke: FIN, sw: 1.2 }),
    ligne(x, 0.55 * h, x, 0.95 * h, { sw: 1.6 }),
    rect(w - b - 1, 0.25 * h, b, 0.3 * h, { rx: 2 }),
    texte(x, 0.4 * h, 'W', { fs: Math.min(10, 0.6 * b) }),
  ].join('')
}

/** Overhead travelling crane. */
function pontRoulant(w: number, h: number): string {
  const x = w / 2
  return [
    ligne(2, 0.1 * h, 2, h, { sw: 2 }),
    ligne(w - 2, 0.1 * h, w - 2, h, { sw: 2 }),
    rect(0, 0.05 * h, w, 0.1 * h, { sw: 1.8 }),
    rect(0.42 * w, 0.15 * h, 0.16 * w, 0.1 * h, { sw: 1.4 }),
    ligne(x, 0.25 * h, x, 0.62 * h, { sw: 1.2 }),
    path(chemin`M${x},${0.62 * h} l0,${0.06 * h} a4,4 0 1 1 -4,4`, { sw: 1.6 }),
    ligne(0, h, w, h, { stroke: FIN, sw: 1 }),
  ].join('')
}

/** Loading arm between a riser and a tank truck or ship. */
function brasChargement(w: number, h: number): string {
  // The pivot on top of the riser, from which one line goes to the elbow and a shorter one back to
  // the counterweight. The joints are drawn after the lines so that they lie over them.
  const x = 0.2 * w
  const y = 0.25 * h
  return [
    rect(0.15 * w, y, 0.1 * w, 0.75 * h),
    ligne(x, y, 0.6 * w, 0.1 * h, { sw: 2.4 }),
    ligne(0.6 * w, 0.1 * h, 0.8 * w, 0.7 * h, { sw: 2.4 }),
    ligne(x, y, 0.08 * w, 0.3 * h, { sw: 2 }),
    rect(0.02 * w, 0.28 * h, 0.08 * w, 0.1 * h),
    cercle(x, y, 3, { sw: 1.4 }),
    cercle(0.6 * w, 0.1 * h, 3, { sw: 1.4 }),
    path(chemin`M${0.76 * w},${0.7 * h} L${0.84 * w},${0.7 * h} L${0.82 * w},${0.82 * h} L${0.78 * w},${0.82 * h} Z`, {
      fill: FOND,
      sw: 1.4,
    }),
    ligne(0, h, w, h, { stroke: FIN, sw: 1 }),
  ].join('')
}

/** Pneumatic conveying: hopper, rotary valve, line, receiver. */
function transportPneumatique(w: number, h: number): string {
  // The smaller side sizes the valve, so that it stays round and fits whatever the proportions.
  const cote = Math.min(w, h)
  const x = 0.15 * w
  const c = Math.min(0.3 * w, 0.5 * h)
  // Middle of the receiver, whose right side ends at w - 1. The line leaves the bottom of the
  // valve and ends on the receiver's left side, so both follow these sizes. For 100 by 80, the
  // line starts at y = 37.6 and the receiver runs from x = 69 to 99.
  const m = w - c / 2 - 1
  const recepteur = chemin`M${m - c / 2},${0.05 * h} L${m + c / 2},${0.05 * h} L${m + c / 2},${0.4 * h} L${m + 0.12 * c},${0.8 * h} L${m - 0.12 * c},${0.8 * h} L${m - c / 2},${0.4 * h} Z`
  const conduite = chemin`M${x},${0.4 * h + 0.07 * cote} L${x},${0.85 * h} L${0.55 * w},${0.85 * h} L${0.55 * w},${0.15 * h} L${m - c / 2},${0.15 * h}`
  return [
    dessinTremie(0, 0.3 * w, 0, 0.3 * h, 0.2),
    path(conduite, { dash: '6 2' }),
    cercle(x, 0.4 * h, 0.07 * cote, { sw: 1.4 }),
    rotor(x, 0.4 * h, 0.05 * cote, 'croix'),
    path(recepteur, { fill: FOND, sw: 1.8 }),
    ligne(m, 0.05 * h, m, 0),
  ].join('')
}

/** What the two screw feeders have in common: hopper, trough, screw and motor. */
function doseur(w: number, h: number): string {
  // Top and bottom of the trough. Both feeders attach their supports at 0.65 * h, and the interior
  // ends at 0.45 * h, so these fractions must change together.
  const [haut, bas] = [0.45 * h, 0.65 * h]
  const m = Math.min(0.14 * w, 14)
  const pas = Math.max(5, 0.8 * (bas - haut))
  // Each turn leans right by half a pitch, so the last may start no later than 0.94 * w - pas / 2
  // to stay in the trough. For 100 by 80, the pitch is 12.8 and six turns start between 22 and 86,
  // the last one ending at 92.4.
  const spires = tousLes(pas, 0.2 * w + 2, 0.94 * w - pas / 2)
  return [
    dessinTremie(0.18 * w, 0.62 * w, 0, haut, 0.2),
    rect(0.18 * w, haut, 0.78 * w, bas - haut, { rx: (bas - haut) / 2, sw: 1.8 }),
    traits(
      spires.map((x) => [x, bas - 1, x + pas / 2, haut + 1]),
      { sw: 1.1 },
    ),
    rect(0, haut, m, bas - haut, { rx: 2 }),
    texte(m / 2, (haut + bas) / 2, 'M', { fs: Math.min(9, 0.8 * (bas - haut), 0.75 * m) }),
    ligne(m, (haut + bas) / 2, 0.18 * w, (haut + bas) / 2, { sw: 1.6 }),
    ligne(0.9 * w, bas, 0.9 * w, bas + 0.12 * h, { sw: 1.6 }),
  ].join('')
}

function interieurDoseur(w: number, h: number): string {
  // Half the hopper's outlet, 0.2 of its width of 0.44 * w, less 1 to stay within the stroke. With
  // w = 100, the outlet runs from 31.2 to 48.8 and the interior from 32.2 to 47.8. The result is
  // bare path data, not a drawn shape.
  const s = 0.088 * w - 1
  return chemin`M${0.18 * w + 2},2 L${0.62 * w - 2},2 L${0.4 * w + s},${0.45 * h} L${0.4 * w - s},${0.45 * h} Z`
}

/**
 * Adds two legs and a base to the common part; nothing here stands for weighing.
 */
function doseurVolumetrique(w: number, h: number): string {
  return (
    doseur(w, h) +
    ligne(0.26 * w, 0.65 * h, 0.26 * w, 0.95 * h) +
    ligne(0.54 * w, 0.65 * h, 0.54 * w, 0.95 * h) +
    ligne(0.2 * w, 0.95 * h, 0.6 * w, 0.95 * h, { sw: 1.6 })
  )
}

/** The loss-in-weight feeder stands on a load cell. */
function doseurPonderal(w: number, h: number): string {
  // Height of the load cell, which rests on the bottom edge below the middle of the hopper, at 0.4
  // * w. For 100 by 80, the column goes from 52 to 67 and the cell fills the last 13.
  const b = Math.min(0.2 * h, 13)
  const l = Math.min(0.22 * w, 22)
  return (
    doseur(w, h) +
    ligne(0.4 * w, 0.65 * h, 0.4 * w, h - b) +
    rect(0.4 * w - l / 2, h - b, l, b, { rx: 2 }) +
    texte(0.4 * w, h - b / 2, 'W', { fs: Math.min(9, 0.8 * b) })
  )
}

/** Rock breaker above a grizzly. */
function briseRoche(w: number, h: number): string {
  // Elbow shared by both parts of the boom and by the joint, so moving it keeps them connected.
  const coude: Point = [0.5 * w, 0.08 * h]
  // Bars of the grizzly, hung below its top line. With w = 100 the pitch is 8, which gives eight
  // bars from 10 to 66.
  const barreaux = tousLes(Math.max(5, 0.08 * w), 0.1 * w, 0.7 * w)
  return [
    rect(0.8 * w, 0.3 * h, 0.12 * w, 0.7 * h, { sw: 1.8 }),
    ligne(0.86 * w, 0.32 * h, ...coude, { sw: 2.4 }),
    ligne(...coude, 0.35 * w, 0.45 * h, { sw: 2.4 }),
    cercle(...coude, 3, { sw: 1.4 }),
    rect(0.3 * w, 0.45 * h, 0.1 * w, 0.18 * h),
    ligne(0.35 * w, 0.63 * h, 0.35 * w, 0.72 * h, { sw: 2 }),
    path(chemin`M${0.18 * w},${0.85 * h} L${0.36 * w},${0.75 * h} L${0.5 * w},${0.85 * h} Z`, { fill: FOND, sw: 1.2 }),
    ligne(0.05 * w, 0.87 * h, 0.7 * w, 0.87 * h, { sw: 2 }),
    traits(
      barreaux.map((x) => [x, 0.87 * h, x, 0.97 * h]),
      { sw: 1.2 },
    ),
    path(chemin`M0,${0.2 * h} L${0.12 * w},${0.2 * h} L${0.2 * w},${0.8 * h} M0,${0.3 * h} L${0.07 * w},${0.8 * h}`, {
      sw: 1.4,
    }),
  ].join('')
}
