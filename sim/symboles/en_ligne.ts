/** Elements that sit on a pipe: centred on the origin, the pipe runs along the x axis. */
import { cercle, chemin, FIN, FOND, groupe, groupeRotor, ligne, path, rect, TRAIT, texte, translater } from './svg.ts'

/** What the drawing reads of an element; any of it may be missing. */
export interface ElementDessine {
  genre?: string
  type?: string
  tag?: string
  props?: PropsVanne
}

export interface PropsVanne {
  actionneur?: string
}

/**
 * Only valves read `props` and only instruments read `tag`. A missing or unknown genre still gives
 * a drawing, a plain circle, so the caller never gets an empty string from here.
 */
export function enLigne(element: ElementDessine, taille: number): string {
  const type = element.type ?? ''
  switch (element.genre) {
    case 'pompe':
      return pompe(type, taille)
    case 'vanne':
      return vanne(type, taille, element.props)
    case 'instrument':
      return dessinInstrument(type, taille, element.tag)
    case 'filtre':
      return dessinFiltre(taille)
    default:
      return cercle(0, 0, 0.3 * taille)
  }
}

/**
 * Set on the casing of each pump shape, so it can be selected whatever the type.
 */
const carter = 'pid-carter'

/** Pumps by type, n being the radius of the casing. */
const POMPES = new Map<string, (n: number) => string>([
  [
    'lobes',
    (n) => {
      // Just over half of the 0.55 n that each arc spans. With the large-arc flag, this makes
      // every arc slightly more than a half circle.
      const r = chemin`${0.28 * n},${0.28 * n}`
      // each lobe is a figure of eight: a wave and its mirror image
      const onde = (y: number, debut: 0 | 1): string =>
        chemin`M${-0.55 * n},${y} a${r} 0 1 ${debut} ${0.55 * n},0 a${r} 0 1 ${1 - debut} ${0.55 * n},0`
      // First and third make the upper lobe, second and fourth the lower one: same height,
      // opposite `debut`.
      const lobes = [onde(-0.25 * n, 1), onde(0.25 * n, 0), onde(-0.25 * n, 0), onde(0.25 * n, 1)]
      return cercle(0, 0, n, { cls: carter }) + groupeRotor(0, 0, path(lobes.join(' '), { sw: 1.3 })) + pied(n)
    },
  ],
  [
    'engrenages',
    (n) => {
      // The wheels reach 0.72 n from the centre, inside the casing, and leave 0.08 n between them.
      const roues = [-0.38 * n, 0.38 * n].map((y) => cercle(0, y, 0.34 * n, { sw: 1.2, dash: '2 1.5' }))
      return cercle(0, 0, n, { cls: carter }) + groupeRotor(0, 0, roues.join('')) + pied(n)
    },
  ],
  [
    'vis_excentree',
    (n) => {
      const o = 2.2 * n
      // The wave has four spans of this length: one q, then three t that mirror the previous
      // control point, so it swings up and down in turn. With n = 10 it runs from −18.7 to 16.5,
      // inside a casing of ±22.
      const pas = 0.4 * o
      return [
        rect(-o, -0.55 * n, 2 * o, 1.1 * n, { rx: 0.5 * n, cls: carter }),
        groupe(
          'pid-vis',
          path(chemin`M${-0.85 * o},0 q${0.2 * o},${-0.8 * n} ${pas},0 t${pas},0 t${pas},0 t${pas},0`, { sw: 1.2 }),
        ),
        rect(-o - 9, -0.4 * n, 8, 0.8 * n, { rx: 1 }),
        texte(-o - 5, 0, 'M', { fs: 6 }),
      ].join('')
    },
  ],
  [
    'peristaltique',
    (n) => {
      // Radius of the hose, drawn as the upper half circle only. The rollers reach 0.5 n + 0.18 n
      // = 0.68 n, just short of it.
      const r = 0.72 * n
      const galets =
        ligne(-0.5 * n, 0, 0.5 * n, 0, { sw: 1.2 }) + cercle(-0.5 * n, 0, 0.18 * n) + cercle(0.5 * n, 0, 0.18 * n)
      return [
        cercle(0, 0, n, { cls: carter }),
        path(chemin`M${-r},0 A${r},${r} 0 1 1 ${r},0`, { sw: 1.8, stroke: FIN }),
        groupeRotor(0, 0, galets),
        pied(n),
      ].join('')
    },
  ],
  [
    'membrane',
    (n) => {
      const y = chemin`${-0.75 * n}`
      // Two curves bulging away from each other. A quadratic curve goes half as far as its control
      // point, so each reaches 0.55 n from the centre.
      const d = chemin`M${-0.3 * n},${y} q${-0.5 * n},${0.75 * n} 0,${1.5 * n} M${0.3 * n},${y} q${0.5 * n},${0.75 * n} 0,${1.5 * n}`
      return cercle(0, 0, n, { cls: carter }) + groupe('pid-membrane', path(d, { sw: 1.3 })) + pied(n)
    },
  ],
  ['piston', piston],
  ['doseuse', (n) => piston(n) + path(chemin`M${-0.9 * n},${n} L${0.9 * n},${-1.1 * n} m-5,0 l5,0 l0,5`, { sw: 1 })],
  [
    'multicellulaire',
    (n) => {
      // Half the size of the rotor cross. It stands in the middle of three equal chambers: the
      // partitions at ±0.4 n cut a casing 2.4 n long into parts of 0.8 n.
      const r = 0.25 * n
      return [
        rect(-1.2 * n, -0.7 * n, 2.4 * n, 1.4 * n, { rx: 3, cls: carter }),
        ligne(-0.4 * n, -0.7 * n, -0.4 * n, 0.7 * n, { sw: 1 }),
        ligne(0.4 * n, -0.7 * n, 0.4 * n, 0.7 * n, { sw: 1 }),
        groupeRotor(0, 0, path(chemin`M${-r},0 L${r},0 M0,${-r} L0,${r}`, { sw: 1.2 })),
      ].join('')
    },
  ],
  [
    'immergee',
    (n) =>
      [
        rect(-0.6 * n, -n, 1.2 * n, 2 * n, { rx: 0.5 * n, cls: carter }),
        path(chemin`M${-1.3 * n},${-1.25 * n} q4,-3 8,0 t8,0 t8,0`, { stroke: '#0EA5E9', sw: 1 }),
        groupeRotor(0, 0.4 * n, ligne(-0.35 * n, 0.4 * n, 0.35 * n, 0.4 * n, { sw: 1.2 })),
      ].join(''),
  ],
])

/** An unknown type is drawn as a centrifugal pump. */
export function pompe(type: string, taille: number): string {
  const n = taille / 2
  // The type is passed on because `centrifuge` adds marks of its own for `boues`, `vortex` and
  // `auto_amorcante`.
  return POMPES.get(type)?.(n) ?? centrifuge(type, n)
}

/**
 * The legs start at (±0.7 n, 0.72 n), which is almost exactly on a circle of radius n, so they
 * meet a round casing without a gap.
 */
const pied = (n: number): string =>
  path(chemin`M${-0.7 * n},${0.72 * n} L${-n},${n + 4} L${n},${n + 4} L${0.7 * n},${0.72 * n}`, { sw: 1.3 })

/**
 * Must stay a function declaration: the pump table above refers to it directly while it is being
 * built, when a constant declared here would not exist yet.
 */
function piston(n: number): string {
  const x = -0.15 * n
  // The head and its rod, which passes through the left wall out to −1.6 n. They share one group
  // so that they move as one piece.
  const equipage = ligne(x, -0.6 * n, x, 0.6 * n, { sw: 2.2 }) + ligne(x, 0, -1.6 * n, 0)
  return rect(-n, -0.6 * n, 2 * n, 1.2 * n, { cls: carter }) + groupe('pid-piston', equipage)
}

function centrifuge(type: string, n: number): string {
  // The vanes start at the centre, and their tips lie between 0.78 n and 0.9 n from it, inside the
  // casing.
  const aubes = [
    chemin`M0,0 q${0.45 * n},${-0.1 * n} ${0.7 * n},${-0.55 * n}`,
    chemin`M0,0 q${-0.15 * n},${0.45 * n} ${-0.62 * n},${0.65 * n}`,
    chemin`M0,0 q${-0.3 * n},${-0.4 * n} ${-0.05 * n},${-0.78 * n}`,
  ]
  const r = 0.55 * n
  // The marks at the end are false for other types and are filtered out, as join would print the
  // word.
  return [
    cercle(0, 0, n, { sw: type === 'boues' ? 2.6 : 1.6, cls: carter }),
    ligne(0, -n, n + 3, -n, { sw: 1.6 }),
    groupeRotor(0, 0, path(aubes.join(' '), { sw: 1.3 })),
    pied(n),
    type === 'vortex' && texte(0, n + 10, 'V', { fs: 7, fill: FIN }),
    type === 'auto_amorcante' && path(chemin`M${-r},${-0.2 * n} a${r},${r} 0 0 0 ${2 * r},0`, { stroke: FIN, sw: 0.9 }),
  ]
    .filter(Boolean)
    .join('')
}

/** `pid-corps-vanne` is filled by the opening of the valve. */
const corpsVanne = { fill: FOND, cls: 'pid-corps-vanne' }

/**
 * Both triangles, meeting at the origin, are one path, so the fill of the body covers them
 * together.
 */
const noeudPapillon = (o: number, p: number): string =>
  path(chemin`M${-o},${-p} L0,0 L${-o},${p} Z M${o},${-p} L0,0 L${o},${p} Z`, corpsVanne)

/**
 * Has to be declared before the valve table, which stores it directly while it is being built.
 */
const pastille = (o: number, p: number): string =>
  noeudPapillon(o, p) + cercle(0, 0, 0.42 * p, { fill: TRAIT, sw: 0.8 })

/** Valves by type, o being half the length and p half the height of the body. */
const VANNES = new Map<string, (o: number, p: number) => string>([
  ['soupape', pastille],
  ['reglage', pastille],
  ['boisseau', (o, p) => noeudPapillon(o, p) + cercle(0, 0, 0.62 * p, corpsVanne)],
  [
    'papillon',
    (o, p) =>
      [
        ligne(-0.8 * o, -p, -0.8 * o, p, { sw: 1.6 }),
        ligne(0.8 * o, -p, 0.8 * o, p, { sw: 1.6 }),
        groupe('pid-disque', ligne(-0.5 * o, 0.9 * p, 0.5 * o, -0.9 * p, { sw: 2 })),
        cercle(0, 0, 1.8, { fill: TRAIT, sw: 0.5 }),
      ].join(''),
  ],
  [
    'membrane',
    (o, p) =>
      noeudPapillon(o, p) + path(chemin`M${-0.55 * o},${-0.2 * p} q${0.55 * o},${-1.2 * p} ${1.1 * o},0`, { sw: 1.3 }),
  ],
  [
    'pointeau',
    (o, p) => noeudPapillon(o, p) + path(chemin`M0,${-p} L${-0.4 * p},0 L${0.4 * p},0 Z`, { fill: TRAIT, sw: 0.6 }),
  ],
  ['tournant', (o, p) => noeudPapillon(o, p) + rect(-0.35 * p, -0.55 * p, 0.7 * p, 1.1 * p, { sw: 1.2 })],
  [
    'clapet',
    (o, p) =>
      path(chemin`M${-o},${-p} L${-o},${p} L${o},${-p} L${o},${p}`) +
      path(chemin`M${0.05 * o},${-0.5 * p} L${0.05 * o},${0.5 * p} L${0.55 * o},0 Z`, { fill: TRAIT, sw: 0.6 }),
  ],
  ['trois_voies', (o, p) => noeudPapillon(o, p) + path(chemin`M${-p},${o} L0,0 L${p},${o} Z`, corpsVanne)],
  [
    'securite',
    (o, p) =>
      path(chemin`M${-o},${-p} L0,0 L${-o},${p} Z`, { fill: FOND }) +
      path(chemin`M${-p},${-o} L0,0 L${p},${-o} Z`, { fill: FOND }) +
      path(chemin`M0,${-o} l3,-2 l-6,-2 l6,-2 l-6,-2 l3,-2`, { sw: 1 }),
  ],
])

/**
 * Used only when the element names no actuator. Types absent here get the manual handle.
 */
const ACTIONNEUR_D_ORIGINE = new Map([
  ['reglage', 'pneumatique'],
  ['motorisee', 'electrique'],
  ['electrovanne', 'solenoide'],
])

export function vanne(type: string, taille: number, props?: PropsVanne): string {
  // Half length and half height of the body: a size of 24 gives 13.2 and 8.64, so the valve is
  // 26.4 long, slightly more than its nominal size.
  const o = 0.55 * taille
  const p = 0.36 * taille
  const corps = (VANNES.get(type) ?? noeudPapillon)(o, p)
  // These two leave before the actuator is chosen, so one set in the properties has no effect on
  // them.
  if (type === 'clapet' || type === 'securite') return corps
  // `??` falls back only on null or undefined; any other value, such as `aucun`, is passed on as
  // it is. The last argument is 2 above the top of the body.
  return corps + actionneur(props?.actionneur ?? ACTIONNEUR_D_ORIGINE.get(type) ?? 'manuel', taille, o, -p - 2)
}

/** q is the height just above the body. */
function actionneur(genre: string, taille: number, o: number, q: number): string {
  // Negative y is up. Each known kind draws a stem from the centre of the body to a little above
  // q, then its head on the end of the stem, so the head keeps its distance whatever the valve's
  // size.
  switch (genre) {
    case 'pneumatique':
      return (
        ligne(0, 0, 0, q - 6, { sw: 1.3 }) +
        path(chemin`M${-0.85 * o},${q - 6} A${0.85 * o},${0.7 * o} 0 0 1 ${0.85 * o},${q - 6} Z`, {
          fill: FOND,
          sw: 1.4,
        })
      )
    // The box is 1.1 o high with its bottom on the stem, and the letter sits at half that height.
    // The letter never goes below size 7, even on a small valve.
    case 'electrique':
      return (
        ligne(0, 0, 0, q - 4, { sw: 1.3 }) +
        rect(-0.7 * o, q - 4 - 1.1 * o, 1.4 * o, 1.1 * o, { sw: 1.3 }) +
        texte(0, q - 4 - 0.55 * o, 'M', { fs: Math.max(7, 0.28 * taille) })
      )
    case 'solenoide':
      return (
        ligne(0, 0, 0, q - 4, { sw: 1.3 }) +
        rect(-0.6 * o, q - 4 - o, 1.2 * o, o, { sw: 1.3 }) +
        texte(0, q - 4 - 0.5 * o, 'S', { fs: Math.max(7, 0.26 * taille) })
      )
    case 'manuel':
      return ligne(0, 0, 0, q - 3, { sw: 1.2 }) + ligne(-0.55 * o, q - 3, 0.55 * o, q - 3, { sw: 1.8 })
    // Any other word draws nothing, not even the stem; this is how `aucun` gives a bare valve.
    default:
      return ''
  }
}

/**
 * A type without an entry shows XI in its bubble.
 */
const CODES = new Map([
  ['debitmetre', 'FT'],
  ['manometre', 'PI'],
  ['thermometre', 'TI'],
  ['densimetre', 'DT'],
])

export function dessinInstrument(type: string, s: number, tag = ''): string {
  // FT-101 and FT101 are both loop 101
  const boucle = String(tag).replace(/^[A-Z]+-?/, '')
  // Radius of the bubble. Its centre is placed r above the end of the stem at −0.8 s, so the two
  // just touch: s = 22 gives r = 9.24 and a centre at −26.84.
  const r = 0.42 * s
  const tige = (y: number): string => ligne(0, y, 0, -0.8 * s, { sw: 1 })
  // The plain stem starts on the pipe. The two types with a body replace it with one that starts
  // at the top of the body, so that it does not cross the drawing inside.
  let corps = tige(0)
  if (type === 'debitmetre')
    corps =
      rect(-0.35 * s, -0.22 * s, 0.7 * s, 0.44 * s, { rx: 2 }) +
      path(chemin`M${-0.2 * s},${0.12 * s} q${0.1 * s},${-0.3 * s} ${0.2 * s},0 t${0.2 * s},0`, { sw: 1 }) +
      tige(-0.22 * s)
  if (type === 'densimetre')
    corps =
      rect(-0.32 * s, -0.2 * s, 0.64 * s, 0.4 * s, { rx: 0.2 * s }) +
      ligne(-0.18 * s, 0, 0.18 * s, 0, { stroke: FIN, sw: 1 }) +
      tige(-0.2 * s)
  return corps + translater(0, -0.8 * s - r, bulle(CODES.get(type) ?? 'XI', boucle, r))
}

/** Strainer with its basket. */
export function dessinFiltre(s: number): string {
  // The pipe comes first and the filled basket hangs below it; the dashed mesh is drawn last, or
  // the basket's fill would hide it.
  return [
    path(chemin`M${-0.45 * s},0 L${0.45 * s},0`, { sw: 1.8 }),
    path(chemin`M${-0.15 * s},0 L${0.2 * s},${0.55 * s} L${0.38 * s},${0.42 * s} L${0.08 * s},0`, {
      fill: FOND,
      sw: 1.4,
      cls: 'pid-panier',
    }),
    ligne(-0.05 * s, 0.12 * s, 0.22 * s, 0.46 * s, { stroke: FIN, sw: 0.8, dash: '2 1.5' }),
  ].join('')
}

/** ISA instrument bubble; the bar marks an instrument on the panel. */
export function bulle(code: string, numero: string | number, r: number, avecBarre = false): string {
  // With a bar the code moves up from 0.28 r to 0.4 r above the centre to clear the line. The
  // minimum sizes of 7 and 6 take over on small bubbles: r = 9.24 would give 6.65 and 5.36.
  return [
    cercle(0, 0, r, { sw: 1.3 }),
    avecBarre ? ligne(-r, 0, r, 0, { sw: 1 }) : '',
    texte(0, avecBarre ? -0.4 * r : -0.28 * r, code, { fs: Math.max(7, 0.72 * r) }),
    texte(0, 0.45 * r, numero, { fs: Math.max(6, 0.58 * r), fw: 600 }),
  ].join('')
}
