import type { LigneSim, Point } from '#sim/schema/index.ts'
import { type Dessine, type Direction, type Port, port } from './ports.ts'

/** Route of a line in the elevation, from its start to its end; lengths and elevations in m. */
export interface Geo {
  pts: Point[]
  /** Length from the start at each point. */
  cum: number[]
  L: number
  z0: number
  z1: number
  zmax: number
  coudes: number
}

/** A line as far as its route needs it. */
export type LigneATracer = Pick<LigneSim, 'de' | 'vers' | 'genre' | 'points'>

/** Null when one of the two nodes does not exist. */
export function trace(schema: { noeuds: readonly Dessine[] }, ligne: LigneATracer): Geo | null {
  const noeud = (id: string) => schema.noeuds.find((n) => 'id' in n && n.id === id)
  const amont = noeud(ligne.de.noeud)
  const aval = noeud(ligne.vers.noeud)
  return amont && aval ? tracer(amont, aval, ligne) : null
}

export function tracer(amont: Dessine, aval: Dessine, ligne: LigneATracer): Geo {
  const depart = port(amont, 'out')
  const arrivee = port(aval, 'in')
  if (ligne.points?.length) return mesurer([[depart.x, depart.z], ...ligne.points, [arrivee.x, arrivee.z]])
  if (ligne.genre === 'convoyeur')
    return mesurer([
      [depart.x, depart.z],
      [arrivee.x, arrivee.z],
    ])
  return mesurer(routeAutomatique(depart, arrivee))
}

function mesurer(pts: Point[]): Geo {
  const cum: number[] = []
  let L = 0
  let zmax = Number.NEGATIVE_INFINITY
  let precedent: Point | undefined
  for (const point of pts) {
    if (precedent) L += Math.hypot(point[0] - precedent[0], point[1] - precedent[1])
    cum.push(L)
    zmax = Math.max(zmax, point[1])
    precedent = point
  }
  return { pts, cum, L, z0: pts[0]?.[1] ?? 0, z1: precedent?.[1] ?? 0, zmax, coudes: pts.length - 2 }
}

/** Straight piece that leaves each port, m. */
const TALON = 0.3
const PAS: Readonly<Record<Direction, Point>> = { d: [1, 0], g: [-1, 0], h: [0, 1], b: [0, -1] }

/**
 * Horizontal and vertical runs that follow the directions of both ports: the route with the fewest bends, then the
 * lowest (a high point stops gravity flow), then the shortest.
 */
function routeAutomatique(depart: Port, arrivee: Port): Point[] {
  const a = talon(depart)
  const b = talon(arrivee)
  const entre = (u: number, v: number) => [u, v, (u + v) / 2, Math.min(u, v) - 2 * TALON, Math.max(u, v) + 2 * TALON]
  // among equal routes the first wins: a rising pipe climbs at its end, so that its pump stays low
  const parX = (b[1] > a[1] ? entre(b[0], a[0]) : entre(a[0], b[0])).map((x): Point[] => [a, [x, a[1]], [x, b[1]], b])
  const parZ = entre(a[1], b[1]).map((z): Point[] => [a, [a[0], z], [b[0], z], b])
  let meilleure: Point[] = [[depart.x, depart.z], a, b, [arrivee.x, arrivee.z]]
  let cout = Number.POSITIVE_INFINITY
  for (const milieu of [...parX, ...parZ]) {
    const route = simplifier([[depart.x, depart.z], ...milieu, [arrivee.x, arrivee.z]])
    if (!route) continue
    const { coudes, zmax, L } = mesurer(route)
    const sien = coudes * 1e6 + zmax * 1e3 + L
    if (sien < cout - 1e-6) {
      cout = sien
      meilleure = route
    }
  }
  return meilleure
}

function talon({ x, z, dir }: Port): Point {
  const [dx, dz] = PAS[dir]
  return [x + dx * TALON, z + dz * TALON]
}

/** Without repeated points and points inside a straight run; null when the route turns back on itself. */
function simplifier(pts: Point[]): Point[] | null {
  const route: Point[] = []
  for (const c of pts) {
    const b = route.at(-1)
    if (b && Math.abs(c[0] - b[0]) < 1e-9 && Math.abs(c[1] - b[1]) < 1e-9) continue
    const a = route.at(-2)
    if (a && b) {
      const produit = (b[0] - a[0]) * (c[0] - b[0]) + (b[1] - a[1]) * (c[1] - b[1])
      if (produit < -1e-12) return null
      if (produit > 1e-12) route.pop()
    }
    route.push(c)
  }
  return route
}

/** The point at a fraction of the length, and the angle of its run, rad. */
export function pointA(geo: Geo, fraction: number): { x: number; z: number; ang: number } {
  const s = geo.L * Math.min(Math.max(fraction, 0), 1)
  for (let i = 1; i < geo.pts.length; i++) {
    const fin = geo.cum[i] as number
    if (fin < s - 1e-9) continue
    const [x0, z0] = geo.pts[i - 1] as Point
    const [x1, z1] = geo.pts[i] as Point
    const debut = geo.cum[i - 1] as number
    const part = (s - debut) / (fin - debut || 1)
    return { x: x0 + (x1 - x0) * part, z: z0 + (z1 - z0) * part, ang: Math.atan2(z1 - z0, x1 - x0) }
  }
  const [x, z] = geo.pts.at(-1) ?? [0, 0]
  return { x, z, ang: 0 }
}

/** Highest elevation between two fractions of the length. */
export function zMaxEntre(geo: Geo, f1: number, f2: number): number {
  let z = Math.max(pointA(geo, f1).z, pointA(geo, f2).z)
  geo.pts.forEach((point, i) => {
    const s = geo.cum[i] as number
    if (s > geo.L * f1 && s < geo.L * f2) z = Math.max(z, point[1])
  })
  return z
}

/** The part of the length that a liquid standing at `charge` (m) fills by gravity alone. */
export function remplissageStatique(geo: Geo, charge: number): number {
  if (charge <= geo.z0) return 0
  for (let i = 1; i < geo.pts.length; i++) {
    const z1 = (geo.pts[i] as Point)[1]
    if (z1 <= charge) continue
    const z0 = (geo.pts[i - 1] as Point)[1]
    const debut = geo.cum[i - 1] as number
    const montee = z1 - z0
    const part = montee > 1e-9 ? Math.min(Math.max((charge - z0) / montee, 0), 1) : 0
    return Math.min(Math.max((debut + ((geo.cum[i] as number) - debut) * part) / (geo.L || 1), 0), 1)
  }
  return 1
}
