/** Parts that the packs 4 to 9 draw. */
import { cercle, chemin, path, traits, viroleHorizontale } from '../outils.ts'

/** Water, in lines. */
export const EAU = '#0EA5E9'

/** The inner divisions of a whole in n equal parts, as fractions. */
export const divisions = (n: number): number[] => Array.from({ length: n - 1 }, (_, k) => (k + 1) / n)

/** The middles of these parts. */
export const milieux = (n: number): number[] => Array.from({ length: n }, (_, k) => (k + 0.5) / n)

/** Tank open at the top, as path data; an interior closes it. */
export const cheminBac = (x1: number, haut: number, x2: number, bas: number): string =>
  chemin`M${x1},${haut} L${x1},${bas} L${x2},${bas} L${x2},${haut}`

export const interieurBac = (x1: number, haut: number, x2: number, bas: number): string =>
  `${cheminBac(x1, haut, x2, bas)} Z`

/** Belt between two pulleys of radius p with their centres at x1 and x2. */
export const dessinTapis = (x1: number, x2: number, y: number, p: number): string =>
  cercle(x1, y, p, { sw: 1.4 }) +
  cercle(x2, y, p, { sw: 1.4 }) +
  traits(
    [
      [x1, y - p, x2, y - p],
      [x1, y + p, x2, y + p],
    ],
    { sw: 2 },
  )

/** n strokes from (x1, bas) to x2, up to haut and down again, as path data. */
export function cheminZigzag(x1: number, haut: number, x2: number, bas: number, n: number): string {
  const pointes = Array.from({ length: n }, (_, k) => chemin`L${x1 + ((x2 - x1) * (k + 1)) / n},${k % 2 ? bas : haut}`)
  return chemin`M${x1},${bas} ${pointes.join(' ')}`
}

/** Flame of a burner, to the right or, with a negative length, to the left. */
export const dessinFlamme = (x: number, y: number, l: number, h: number): string =>
  path(chemin`M${x},${y} Q${x + 0.45 * l},${y - h} ${x + l},${y} Q${x + 0.45 * l},${y + h} ${x},${y} Z`, {
    stroke: '#F97316',
    fill: '#FED7AA',
    sw: 1.2,
  })

/** Lying drum with flat ends, as path data. */
export const cheminTonneau = (x1: number, y1: number, x2: number, y2: number): string =>
  viroleHorizontale(x1, y1, x2, y2, Math.min(0.12 * (x2 - x1), 0.5 * (y2 - y1)))

/** Flanged nozzles from (x, y), l downwards or, when negative, upwards. */
export const dessinBuses = (buses: [x: number, y: number, l: number][]): string =>
  path(buses.map(([x, y, l]) => chemin`M${x},${y} L${x},${y + l} M${x - 3},${y + l} l6,0`).join(' '), { sw: 1.8 })

/** Trough open at the top whose bottom corners are rounded over rx and ry, as path data. */
export function cheminAuge(x1: number, haut: number, x2: number, bas: number, rx: number, ry = rx): string {
  const coin = chemin`A${rx},${ry} 0 0 0`
  return chemin`M${x1},${haut} L${x1},${bas - ry} ${coin} ${x1 + rx},${bas} L${x2 - rx},${bas} ${coin} ${x2},${bas - ry} L${x2},${haut}`
}
