/** Base drawings: heat and cold. */
import { ACC, cercle, chemin, FIN, FOND, fond, groupeRotor, ligne, path, rect, traits } from '../svg.ts'

const CHAUD = '#F97316'
const FROID = '#0284C7'

/** Plate heat exchanger. */
export function plaques(w: number, h: number): string {
  // At least 4 channels. For w = 60 there are 10, separated by 9 lines at x = 6 to 54; the two
  // outer walls come from the frame.
  const i = Math.max(4, Math.round(w / 6))
  const plaque = Array.from({ length: i - 1 }, (_, k) => (w * (k + 1)) / i)
  // The plate lines stop 3 units short of the frame. The two diagonals are mirror images and cross
  // at the centre of the box, painted last so that they run over the plates.
  return [
    rect(0, 0, w, h, { sw: 1.8 }),
    traits(
      plaque.map((x) => [x, 3, x, h - 3]),
      { stroke: FIN, sw: 0.8 },
    ),
    path(chemin`M${0.08 * w},${0.85 * h} L${0.92 * w},${0.15 * h}`, { stroke: CHAUD, sw: 1.2 }),
    path(chemin`M${0.08 * w},${0.15 * h} L${0.92 * w},${0.85 * h}`, { stroke: ACC, sw: 1.2 }),
  ].join('')
}

/** Tunnel oven or freezer. */
export function tunnel(w: number, h: number): string {
  // k runs from 0 to 2 and puts the fans at 25, 50 and 75 % of the width. The cross is drawn in
  // the coordinates of the whole symbol, so its middle must be the same point as the one given to
  // `groupeRotor`. Its arms are a fixed 5 units and do not grow with the oven.
  const ventilateur = (k: number): string => {
    const x = w * (0.25 + 0.25 * k)
    const y = 0.32 * h
    return groupeRotor(x, y, path(chemin`M${x - 5},${y} L${x + 5},${y} M${x},${y - 5} L${x},${y + 5}`, { sw: 1.2 }))
  }
  return [
    rect(0, 0.12 * h, w, 0.7 * h, { sw: 1.8 }),
    ligne(0.03 * w, 0.62 * h, 0.97 * w, 0.62 * h, { sw: 1.6 }),
    ventilateur(0) + ventilateur(1) + ventilateur(2),
  ].join('')
}

/** Calandria on the left, separator on the right. */
export function evaporateur(w: number, h: number): string {
  // k starts at 1 because 0 would fall on the left wall of the box: the tubes stand at 0.15, 0.25
  // and 0.35 w, between walls at 0.05 and 0.45 w.
  const tube = (k: number): string => {
    const x = w * (0.05 + 0.1 * k)
    return ligne(x, 0.38 * h, x, 0.92 * h, { stroke: FIN, sw: 0.9 })
  }
  // The two pipes close the loop between the bodies. One leaves the top of the left box and enters
  // the side of the right one; the other drops from the bottom of the right one and comes back at
  // 0.95 h, the floor of the left box (0.35 h + 0.6 h).
  return [
    rect(0.05 * w, 0.35 * h, 0.4 * w, 0.6 * h),
    tube(1) + tube(2) + tube(3),
    rect(0.55 * w, 0, 0.4 * w, 0.7 * h, { rx: 0.12 * w }),
    path(chemin`M${0.25 * w},${0.35 * h} L${0.25 * w},${0.2 * h} L${0.55 * w},${0.2 * h}`, { sw: 1.4 }),
    path(chemin`M${0.75 * w},${0.7 * h} L${0.75 * w},${0.95 * h} L${0.45 * w},${0.95 * h}`, { sw: 1.2 }),
  ].join('')
}

/** Spray dryer. */
export function atomiseur(w: number, h: number): string {
  const x = w / 2
  const chambre = chemin`M0,0 L${w},0 L${w},${0.55 * h} L${0.56 * w},${h} L${0.44 * w},${h} L0,${0.55 * h} Z`
  // The lower-case l is relative, so each arm falls 0.3 h from its start and ends at 0.44 h, above
  // the cone that begins at 0.55 h.
  const jet = chemin`M${x},${0.14 * h} l${-0.3 * w},${0.3 * h} M${x},${0.14 * h} l${0.3 * w},${0.3 * h}`
  return [
    path(chambre, { fill: FOND, sw: 1.8 }),
    groupeRotor(x, 0.1 * h, cercle(x, 0.1 * h, 4)),
    path(jet, { stroke: FIN, sw: 0.9, dash: '2 2' }),
  ].join('')
}

/** Freeze dryer: the chamber with its shelves, and the condenser. */
export function lyophilisateur(w: number, h: number): string {
  // k from 1 to 4 cuts the height into five equal spaces. The shelves keep 0.06 w free on both
  // sides of a chamber 0.62 w wide.
  const etagere = (k: number): string => ligne(0.06 * w, (h * k) / 5, 0.56 * w, (h * k) / 5, { sw: 1 })
  return [
    rect(0, 0, 0.62 * w, h, { rx: 4 }),
    etagere(1) + etagere(2) + etagere(3) + etagere(4),
    rect(0.7 * w, 0.25 * h, 0.3 * w, 0.6 * h, { rx: 0.1 * w }),
    ligne(0.62 * w, 0.5 * h, 0.7 * w, 0.5 * h),
    path(chemin`M${0.76 * w},${0.4 * h} l${0.18 * w},0 M${0.76 * w},${0.55 * h} l${0.18 * w},0`, {
      stroke: FROID,
      sw: 1,
    }),
  ].join('')
}

/** Fryer. */
export function friteuse(w: number, h: number): string {
  // Used twice: closed with Z for the background, and left open for the stroke, so that no line is
  // drawn across the top.
  const bac = chemin`M0,${0.25 * h} L${0.08 * w},${h} L${0.92 * w},${h} L${w},${0.25 * h}`
  // At 0.45 h the sloping wall is at about 0.02 w, so the dashed level, from 0.04 w to 0.96 w,
  // stays inside the vat.
  return [
    fond(`${bac} Z`),
    path(bac, { sw: 1.8 }),
    ligne(0.04 * w, 0.45 * h, 0.96 * w, 0.45 * h, { stroke: '#EAB308', sw: 1.2, dash: '5 3' }),
    path(chemin`M${0.2 * w},${0.95 * h} q5,-8 10,0 q5,-8 10,0`, { stroke: CHAUD, sw: 1.2 }),
  ].join('')
}

/** Fired heater: radiant box, convection section and stack. */
export function fourTubulaire(w: number, h: number): string {
  // An open path whose two ends land on the top corners of the box at 0.3 h; the box already draws
  // the edge between them.
  const cheminee = chemin`M0,${0.3 * h} L${0.35 * w},${0.12 * h} L${0.35 * w},0 L${0.65 * w},0 L${0.65 * w},${0.12 * h} L${w},${0.3 * h}`
  // Top and bottom of the coil's bends. The coil ends at 0.4 w, which leaves the right side to the
  // flame around 0.7 w.
  const [haut, bas] = [0.4 * h, 0.8 * h]
  const serpentin = chemin`M${0.1 * w},${haut} L${0.1 * w},${bas} L${0.25 * w},${bas} L${0.25 * w},${haut} L${0.4 * w},${haut} L${0.4 * w},${bas}`
  return [
    rect(0, 0.3 * h, w, 0.7 * h, { sw: 1.8 }),
    path(cheminee),
    path(serpentin, { sw: 1.1 }),
    path(chemin`M${0.7 * w},${0.95 * h} q-6,-12 0,-22 q6,10 0,22 z`, { stroke: CHAUD, fill: '#FED7AA', sw: 1.2 }),
  ].join('')
}

/** Cold room. */
export function chambreFroide(w: number, h: number): string {
  const x = w / 2
  const y = h / 2
  const a = 0.2 * Math.min(w, h)
  // 0.7 is close to 1/√2, so the slanted arms look as long as the straight ones: a = 20 gives b =
  // 14 and a slanted arm of 19.8.
  const b = 0.7 * a
  return [
    rect(0, 0, w, h, { sw: 2.2 }),
    rect(3, 3, w - 6, h - 6, { fill: 'none', stroke: FIN, sw: 0.8 }),
    traits(
      [
        [x - a, y, x + a, y],
        [x, y - a, x, y + a],
        [x - b, y - b, x + b, y + b],
        [x - b, y + b, x + b, y - b],
      ],
      { stroke: FROID },
    ),
  ].join('')
}

/** Flare: knock-out drum, header, guyed stack. */
export function torchere(w: number, h: number): string {
  const n = 0.64 * w
  const i = Math.max(4, 0.1 * w)
  // Height of the flame, limited by both sides so that it stays slender on a narrow symbol.
  const a = Math.min(0.14 * h, 0.3 * w)
  // Top of the stack and foot of the flame. The tip is at o − a, so 2 units remain free above it.
  const o = a + 2
  // The left guy would mirror the right one at 2n − w + 1, but lands no further left than 0.42 w,
  // clear of the drum that ends at 1 + 0.2 w. For w = 100 the mirror point is 29, so 42 is used.
  return [
    ligne(n, 0.3 * h, w - 1, h - 1, { stroke: FIN, sw: 0.9 }),
    ligne(n, 0.3 * h, Math.max(0.42 * w, 2 * n - w + 1), h - 1, { stroke: FIN, sw: 0.9 }),
    rect(n - i / 2, o, i, h - 1 - o),
    path(chemin`M${n},${o} q${-0.6 * a},${-0.55 * a} 0,${-a} q${0.6 * a},${0.45 * a} 0,${a} z`, {
      stroke: CHAUD,
      fill: '#FED7AA',
      sw: 1.2,
    }),
    rect(1, 0.14 * h, 0.2 * w, 0.85 * h - 1, { rx: Math.min(0.1 * w, 0.05 * h) }),
    ligne(1 + 0.2 * w, 0.84 * h, n - i / 2, 0.84 * h, { sw: 1.6 }),
    ligne(0, h - 1, w, h - 1, { sw: 1.8 }),
  ].join('')
}
