/** Reads the outline of an equipment back from its drawing. Understands what `svg.ts` writes, no more. */
import { type Point, type Segment, TRAIT } from './svg.ts'

/** [a, b, c, d, e, f] maps (x, y) to (ax + cy + e, bx + dy + f). */
type Matrice = [number, number, number, number, number, number]

/**
 * Both fields are in the coordinates of the whole drawing, after the transforms of the groups and
 * of the shape itself.
 */
export interface Geometrie {
  /** Solid strokes of the outline colour that do not move: where a pipe can end. */
  segs: Segment[]
  /** Box of all that is drawn: xmin, ymin, xmax, ymax. */
  bb: [number, number, number, number]
}

const RADIAN = Math.PI / 180
const IDENTITE: Matrice = [1, 0, 0, 1, 0, 0]
/**
 * Tested without anchors, so longer class names such as pid-rotor-lin match as well.
 */
const MOBILE = /pid-(rotor|vis|piston|membrane|disque|chaine)/

/**
 * Walks the tags once, in order, with a stack of open groups that carries the combined matrix and
 * whether an enclosing group moves. Every shape widens bb, but only those that pass the test for
 * contour add to segs.
 */
export function geometrie(svg: string): Geometrie {
  const segs: Segment[] = []
  // Starts inside out so that the first point sets all four sides. A drawing with no shape returns
  // it unchanged, with xmin above xmax.
  const bb: Geometrie['bb'] = [1e9, 1e9, -1e9, -1e9]
  const elargir = ([x, y]: Point, marge: number): void => {
    bb[0] = Math.min(bb[0], x - marge)
    bb[1] = Math.min(bb[1], y - marge)
    bb[2] = Math.max(bb[2], x + marge)
    bb[3] = Math.max(bb[3], y + marge)
  }
  const groupes = [{ matrice: IDENTITE, mobile: false }]
  // A tag ends at the first >, so attribute values must not hold that sign unescaped.
  for (const balise of svg.matchAll(/<(\/?)([a-zA-Z]+)([^>]*?)(\/?)>/g)) {
    const [tout, fermante, nom, attributs, seule] = balise as unknown as [string, string, string, string, string]
    const groupe = groupes.at(-1) as { matrice: Matrice; mobile: boolean }
    const classe = attribut(attributs, 'class') ?? ''
    // A self-closing g pushes nothing, since no closing tag will pop it. The base entry is never
    // popped, so there is a current group even after a stray closing tag.
    if (nom === 'g') {
      if (fermante) {
        if (groupes.length > 1) groupes.pop()
      } else if (!seule)
        groupes.push({ matrice: transformer(groupe.matrice, attributs), mobile: groupe.mobile || MOBILE.test(classe) })
      continue
    }
    if (fermante) continue
    // The shape's own transform is applied to its points before those of the groups around it.
    const matrice = transformer(groupe.matrice, attributs)
    if (nom === 'text') {
      const debut = balise.index + tout.length
      for (const coin of coinsTexte(attributs, svg.slice(debut, svg.indexOf('<', debut))))
        elargir(appliquer(matrice, coin), 0)
      continue
    }
    const trait = attribut(attributs, 'stroke')
    // A stroke reaches half its width to each side of its line. The margin is added after the
    // transform, so a scale does not change it.
    const marge = trait === 'none' ? 0 : attributNombre(attributs, 'stroke-width', 1) / 2
    // a circle keeps its outline while it turns about its centre
    const fixe = nom === 'circle' || !(groupe.mobile || MOBILE.test(classe))
    // The colour must equal TRAIT exactly; a shape without a stroke attribute gives null and
    // fails.
    const contour =
      fixe && !classe.includes('pid-piquage') && trait === TRAIT && attribut(attributs, 'stroke-dasharray') === null
    for (const polyligne of polylignes(nom, attributs)) {
      // Reset for each polyline, so that separate parts of a path are not joined by a false
      // segment.
      let avant: Point | undefined
      for (const p of polyligne) {
        const point = appliquer(matrice, p)
        elargir(point, marge)
        if (contour && avant) segs.push([...avant, ...point])
        avant = point
      }
    }
  }
  return { segs, bb }
}

function polylignes(nom: string, attributs: string): Point[][] {
  const n = (cle: string): number => attributNombre(attributs, cle)
  switch (nom) {
    case 'line':
      return [
        [
          [n('x1'), n('y1')],
          [n('x2'), n('y2')],
        ],
      ]
    case 'rect':
      return [contourRect(n('x'), n('y'), n('width'), n('height'), n('rx'))]
    case 'circle':
      return [contourEllipse(n('cx'), n('cy'), n('r'), n('r'))]
    case 'ellipse':
      return [contourEllipse(n('cx'), n('cy'), n('rx'), n('ry'))]
    case 'path':
      return pointsChemin(attribut(attributs, 'd') ?? '')
    default:
      return []
  }
}

function attribut(attributs: string, nom: string): string | null {
  // The leading space keeps a search for x from stopping at rx, or one for width at stroke-width.
  const cle = ` ${nom}="`
  const debut = attributs.indexOf(cle)
  if (debut < 0) return null
  return attributs.slice(debut + cle.length, attributs.indexOf('"', debut + cle.length))
}

function attributNombre(attributs: string, nom: string, defaut = 0): number {
  const nombre = Number.parseFloat(attribut(attributs, nom) ?? '')
  return Number.isNaN(nombre) ? defaut : nombre
}

/** The box of a text, from the usual width of a character. */
function coinsTexte(attributs: string, contenu: string): [Point, Point] {
  const corps = attributNombre(attributs, 'font-size', 10)
  // An entity such as &amp; is drawn as one sign, so it is counted as one.
  const largeur = contenu.replace(/&[a-z]+;/g, '.').length * corps * 0.6
  const ancre = attribut(attributs, 'text-anchor')
  const x = attributNombre(attributs, 'x') - (ancre === 'end' ? largeur : ancre === 'start' ? 0 : largeur / 2)
  const y = attributNombre(attributs, 'y')
  return [
    [x, y - 0.4 * corps],
    [x + largeur, y + 0.4 * corps],
  ]
}

const appliquer = ([a, b, c, d, e, f]: Matrice, [x, y]: Point): Point => [a * x + c * y + e, b * x + d * y + f]

/** Applies B first, then A. */
const produitAffine = (A: Matrice, B: Matrice): Matrice => [
  A[0] * B[0] + A[2] * B[1],
  A[1] * B[0] + A[3] * B[1],
  A[0] * B[2] + A[2] * B[3],
  A[1] * B[2] + A[3] * B[3],
  A[0] * B[4] + A[2] * B[5] + A[4],
  A[1] * B[4] + A[3] * B[5] + A[5],
]

function transformer(matrice: Matrice, attributs: string): Matrice {
  const texte = attribut(attributs, 'transform')
  return texte === null ? matrice : produitAffine(matrice, matriceTransform(texte))
}

function matriceTransform(texte: string): Matrice {
  // Each function is multiplied on the right, so the last one written acts first. With
  // translate(10,0) scale(2), the point (1, 1) becomes (2, 2), then (12, 2).
  let m = IDENTITE
  for (const [, fonction, arguments_] of texte.matchAll(/(translate|rotate|scale)\(([^)]*)\)/g)) {
    const [p = 0, q, r = 0] = (arguments_ as string)
      .trim()
      .split(/[\s,]+/)
      .map(Number)
    if (fonction === 'translate') m = produitAffine(m, [1, 0, 0, 1, p, q ?? 0])
    else if (fonction === 'scale') m = produitAffine(m, [p, 0, 0, q ?? p, 0, 0])
    else {
      const [cos, sin] = [Math.cos(p * RADIAN), Math.sin(p * RADIAN)]
      // Moves the centre to the origin, turns, and moves back. For rotate(90 5 5), (9, 5) goes to
      // (4, 0), (0, 4) and at last (5, 9).
      const autour = produitAffine([1, 0, 0, 1, q ?? 0, r], [cos, sin, -sin, cos, 0, 0])
      m = produitAffine(m, produitAffine(autour, [1, 0, 0, 1, -(q ?? 0), -r]))
    }
  }
  return m
}

function contourRect(x: number, y: number, w: number, h: number, rx: number): Point[] {
  // A radius larger than half a side would make the corners overlap. Below 0.5 the corner is taken
  // as square, which gives 4 segments instead of 20.
  const r = Math.min(rx, w / 2, h / 2)
  const [x2, y2] = [x + w, y + h]
  if (r < 0.5)
    return [
      [x, y],
      [x2, y],
      [x2, y2],
      [x, y2],
      [x, y],
    ]
  // Centre and first angle of each corner, clockwise from the top right. The straight sides need
  // no points of their own: they join the last point of a corner to the first of the next.
  const coins: [cx: number, cy: number, debut: number][] = [
    [x2 - r, y + r, -90],
    [x2 - r, y2 - r, 0],
    [x + r, y2 - r, 90],
    [x + r, y + r, 180],
  ]
  const points = coins.flatMap(([cx, cy, debut]) =>
    [0, 22.5, 45, 67.5, 90].map((angle): Point => {
      const t = (debut + angle) * RADIAN
      return [cx + r * Math.cos(t), cy + r * Math.sin(t)]
    }),
  )
  return [...points, points[0] as Point]
}

const contourEllipse = (cx: number, cy: number, rx: number, ry: number): Point[] =>
  Array.from({ length: 25 }, (_, i) => {
    const t = 15 * i * RADIAN
    return [cx + rx * Math.cos(t), cy + ry * Math.sin(t)]
  })

/** The polylines of path data. Curves are cut coarsely: this only finds where a pipe stub meets the body. */
function pointsChemin(d: string): Point[][] {
  // A minus sign starts a new number, so 10-5 gives 10 and -5. The flags of an arc need a
  // separator, as 01 would be read as one number.
  const jetons = d.match(/[a-zA-Z]|-?(?:\d+\.?\d*|\.\d+)(?:e[-+]?\d+)?/g) ?? []
  const lignes: Point[][] = []
  // The same array as the last entry of lignes while a part is open, so pushing here fills the
  // result.
  let ouverte: Point[] | null = null
  let commande = ''
  let precedente = ''
  let ici: Point = [0, 0]
  let debut: Point = [0, 0]
  let controle: Point = [0, 0]
  let i = 0
  const nombre = (): number => Number(jetons[i++] ?? 0)

  while (i < jetons.length) {
    const jeton = jetons[i] as string
    // The test for a digit keeps a number with an exponent, such as 1e-7, from passing for a
    // command.
    if (/[a-zA-Z]/.test(jeton) && !/\d/.test(jeton)) {
      i++
      commande = jeton
      if (jeton === 'Z' || jeton === 'z') {
        ouverte?.push(debut)
        ici = debut
        ouverte = null
        // With no command set, numbers after Z are skipped until the next letter.
        commande = ''
        precedente = 'Z'
      }
      continue
    }
    if (!commande) {
      i++
      continue
    }
    const relative = commande === commande.toLowerCase()
    // Taken once per command, so all points of a relative curve count from its start, not from one
    // another. The operands must be read in the order they are written, since each call of nombre
    // moves i.
    const [dx, dy] = relative ? ici : [0, 0]
    const point = (): Point => [nombre() + dx, nombre() + dy]
    const lettre = commande.toUpperCase()
    if (lettre === 'M') {
      ici = debut = point()
      ouverte = [ici]
      lignes.push(ouverte)
      // Further pairs after a move are lines: M0,0 5,5 draws to (5, 5).
      commande = relative ? 'l' : 'L'
      precedente = 'M'
      continue
    }
    // A command right after Z opens a new part at the point where the closed one began.
    if (!ouverte) {
      ouverte = [ici]
      lignes.push(ouverte)
    }
    const [x, y] = ici
    // T and S go on from the control point before them, mirrored
    const reflet: Point = [2 * x - controle[0], 2 * y - controle[1]]
    switch (lettre) {
      case 'L':
        ouverte.push(point())
        break
      case 'H':
        ouverte.push([nombre() + dx, y])
        break
      case 'V':
        ouverte.push([x, nombre() + dy])
        break
      case 'Q':
      case 'T': {
        // Mirrors only after another quadratic curve; otherwise the control point is the current
        // point and T gives a straight line. After Q5,5 10,0 the mirrored point is (15, -5).
        const c = lettre === 'Q' ? point() : precedente === 'Q' || precedente === 'T' ? reflet : ici
        ouverte.push(...courbe([ici, c, point()], 8))
        controle = c
        break
      }
      case 'C':
      case 'S': {
        const c1 = lettre === 'C' ? point() : precedente === 'C' || precedente === 'S' ? reflet : ici
        const c2 = point()
        ouverte.push(...courbe([ici, c1, c2, point()], 10))
        controle = c2
        break
      }
      case 'A': {
        const [rx, ry, rotation, grand, sens] = [nombre(), nombre(), nombre(), nombre(), nombre()]
        ouverte.push(...pointsArc(ici, Math.abs(rx), Math.abs(ry), rotation, grand !== 0, sens !== 0, point()))
        break
      }
      default:
        // Drops one operand of an unknown command per turn, so that the loop still ends.
        i++
    }
    ici = ouverte.at(-1) as Point
    precedente = lettre
  }
  return lignes
}

/** n points of a Bézier curve, without its start: each step halves the distance to a point, by de Casteljau. */
function courbe(points: Point[], n: number): Point[] {
  return Array.from({ length: n }, (_, i) => {
    // Runs from 1/n to 1, so the start, already in the line, is not repeated. For (0, 0), (5, 5),
    // (10, 0) at t = 0.5, the first pass gives (2.5, 2.5) and (7.5, 2.5), the second (5, 2.5).
    const t = (i + 1) / n
    let etage = points
    while (etage.length > 1)
      etage = etage.slice(1).map((p, k): Point => {
        const q = etage[k] as Point
        return [q[0] + (p[0] - q[0]) * t, q[1] + (p[1] - q[1]) * t]
      })
    return etage[0] as Point
  })
}

/** An arc, without its start: from end points to centre, as in the notes on implementation of the SVG standard. */
function pointsArc(
  [x1, y1]: Point,
  rayonX: number,
  rayonY: number,
  rotation: number,
  grand: boolean,
  horaire: boolean,
  [x2, y2]: Point,
): Point[] {
  if (!rayonX || !rayonY || (x1 === x2 && y1 === y2)) return [[x2, y2]]
  const [cos, sin] = [Math.cos(rotation * RADIAN), Math.sin(rotation * RADIAN)]
  const xp = (cos * (x1 - x2)) / 2 + (sin * (y1 - y2)) / 2
  const yp = (-sin * (x1 - x2)) / 2 + (cos * (y1 - y2)) / 2
  // radii too short to reach both ends grow until they do
  const agrandi = Math.sqrt(Math.max(1, (xp / rayonX) ** 2 + (yp / rayonY) ** 2))
  // With radii of 1 and ends 10 apart, xp is -5 and the factor is the root of 25, so both radii
  // become 5.
  const [rx, ry] = [rayonX * agrandi, rayonY * agrandi]
  const denominateur = (rx * yp) ** 2 + (ry * xp) ** 2 || 1
  // The maximum with 0 keeps a rounding error from giving the root of a negative number when the
  // centre lies midway between the ends. The sign picks one of the two possible centres.
  const facteur =
    Math.sqrt(Math.max(0, ((rx * ry) ** 2 - (rx * yp) ** 2 - (ry * xp) ** 2) / denominateur)) *
    (grand === horaire ? -1 : 1)
  const cxp = (facteur * rx * yp) / ry
  const cyp = (-facteur * ry * xp) / rx
  const cx = cos * cxp - sin * cyp + (x1 + x2) / 2
  const cy = sin * cxp + cos * cyp + (y1 + y2) / 2
  const debut = Math.atan2((yp - cyp) / ry, (xp - cxp) / rx)
  // The difference may run the wrong way round, so a full turn is added or taken off to match the
  // asked sense. From (0, 5) to (5, 0) about (5, 5), it is -90° - 180° = -270°, which already
  // suits an arc that is not clockwise.
  let balayage = Math.atan2((-yp - cyp) / ry, (-xp - cxp) / rx) - debut
  if (horaire && balayage < 0) balayage += 2 * Math.PI
  if (!horaire && balayage > 0) balayage -= 2 * Math.PI
  // Steps of at most 15°, and at least 4. The small subtraction stops a rounding error from
  // turning the 6 steps of a quarter circle into 7.
  const k = Math.max(4, Math.ceil(Math.abs(balayage) / (15 * RADIAN) - 1e-9))
  return Array.from({ length: k }, (_, j) => {
    const t = debut + (balayage * (j + 1)) / k
    const [x, y] = [rx * Math.cos(t), ry * Math.sin(t)]
    return [cx + x * cos - y * sin, cy + x * sin + y * cos]
  })
}
