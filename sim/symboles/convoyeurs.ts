/** Conveyors, drawn from (0, 0) to (t, 0); n is their width. */
import { cercle, chemin, FIN, groupe, groupeRotor, ligne, path, rect, texte } from './svg.ts'

/**
 * The entries call `brins` and `porteur`, constants declared further down. This works because the
 * functions run only when `convoyeur` is called, after the module has loaded; calling one while
 * the table is built would throw.
 */
const CONVOYEURS = new Map<string, (t: number, n: number) => string>([
  [
    'vis',
    (t, n) => {
      const spires: string[] = []
      // A start before t − 6 keeps the slanted end, 5 further on, inside the casing. For t = 60
      // there are 6 turns, at 6 to 51, the last ending at 56.
      for (let x = 6; x < t - 6; x += 9) spires.push(ligne(x, 0.45 * n, x + 5, -0.45 * n, { sw: 1 }))
      // The motor box lies at negative x, from −10 to −1, so this drawing reaches outside the 0 to
      // t span.
      return [
        rect(0, -0.6 * n, t, 1.2 * n, { rx: 0.6 * n }),
        groupe('pid-vis', spires.join('')),
        rect(-10, -0.45 * n, 9, 0.9 * n, { rx: 1 }),
        texte(-5.5, 0, 'M', { fs: 6 }),
      ].join('')
    },
  ],
  [
    'godets',
    (t, n) =>
      rect(-0.8 * n, -0.8 * n, t + 1.6 * n, 1.6 * n, { rx: 3 }) + brins(0, t, 0.35 * n, { stroke: FIN, sw: 0.8 }),
  ],
  [
    'pneumatique',
    (t, n) =>
      [
        brins(0, t, 0.35 * n),
        cercle(-1.2 * n, 0, 0.8 * n),
        path(
          chemin`M${-1.8 * n},${-0.2 * n} L${-0.6 * n},${-0.5 * n} M${-1.8 * n},${0.2 * n} L${-0.6 * n},${0.5 * n}`,
          { sw: 1 },
        ),
      ].join(''),
  ],
  [
    'vibrant',
    (t, n) => {
      // The relative steps of a spring add up to 0 sideways and 10 down, so its foot is right
      // under its fixing point.
      const ressorts = [0.15, 0.5, 0.85].map((x) =>
        path(chemin`M${x * t},${0.3 * n} l-2,2 l4,2 l-4,2 l4,2 l-2,2`, { sw: 1 }),
      )
      return path(chemin`M0,${-0.5 * n} L0,${0.3 * n} L${t},${0.3 * n} L${t},${-0.5 * n}`) + ressorts.join('')
    },
  ],
  [
    'rouleaux',
    (t, n) => {
      let rouleaux = ''
      // Rollers 0.8 n across, every 1.1 n: t = 50 and n = 10 give 5, centred at 5, 16, 27, 38 and
      // 49.
      for (let x = 0.5 * n; x < t; x += 1.1 * n) rouleaux += cercle(x, 0.2 * n, 0.4 * n, { sw: 1.1 })
      return ligne(0, 0, t, 0, { stroke: FIN, sw: 0.8 }) + rouleaux
    },
  ],
  [
    'raclettes',
    (t, n) =>
      rect(0, -0.55 * n, t, 1.1 * n) +
      groupe('pid-chaine', ligne(0.4 * n, 0, t - 0.4 * n, 0, { sw: 1.2, dash: '5 3' })),
  ],
  ['goulotte', (t, n) => path(chemin`M0,${-0.6 * n} L0,${0.4 * n} L${t},${0.4 * n} L${t},${-0.6 * n}`, { sw: 1.8 })],
  ['chariot', (t) => ligne(0, 0, t, 0, { stroke: FIN, sw: 1.2, dash: '8 5' })],
  [
    'manuel',
    (t, n) => ligne(0, 0, t, 0, { stroke: FIN, sw: 1.2, dash: '4 4' }) + porteur(t / 2, Math.max(1.4 * n, 10)),
  ],
])

/** An unknown type is drawn as a belt. */
export function convoyeur(type: string, longueur: number, taille?: number): string {
  // `||` rather than `??`, so a width of 0 also becomes 10.
  return (CONVOYEURS.get(type) ?? bande)(longueur, taille || 10)
}

function bande(t: number, n: number): string {
  // Pulley radius. The centres are one radius in from each end, so the belt spans exactly 0 to t:
  // n = 10 and t = 100 put them at 5.5 and 94.5.
  const r = 0.55 * n
  // Only the left pulley gets spokes; they cross at (r, 0), the centre given to the rotor group.
  return [
    cercle(r, 0, r),
    cercle(t - r, 0, r),
    brins(r, t - r, r, { sw: 2 }),
    groupeRotor(r, 0, ligne(0, 0, 2 * r, 0, { sw: 1 }) + ligne(r, -r, r, r, { sw: 1 })),
  ].join('')
}

/** The two strands of a belt, or the two walls of a pipe. */
const brins = (x1: number, x2: number, y: number, options = {}): string =>
  ligne(x1, -y, x2, -y, options) + ligne(x1, y, x2, y, options)

/** A person walking with a box; p is their height. */
const porteur = (c: number, p: number): string =>
  [
    cercle(c, -1.05 * p, 0.16 * p, { sw: 1 }),
    ligne(c, -0.88 * p, c, -0.35 * p, { sw: 1.2 }),
    ligne(c, -0.35 * p, c - 0.2 * p, 0, { sw: 1.1 }),
    ligne(c, -0.35 * p, c + 0.2 * p, 0, { sw: 1.1 }),
    ligne(c, -0.72 * p, c + 0.28 * p, -0.62 * p, { sw: 1.1 }),
    rect(c + 0.22 * p, -0.82 * p, 0.3 * p, 0.36 * p, { rx: 1, sw: 1 }),
  ].join('')
