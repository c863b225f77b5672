/*
 * Draws a potential-pH diagram as SVG: the domain of each species as a polygon, the two limits of
 * water, the working point and a panel of figures at the right. One `Repere` turns pH and volts
 * into pixels for all that lies in the plot. The names of the species are placed before anything
 * is drawn, because the label of the working point has to keep clear of them. Polygons come first
 * in the output and the point after them, since later SVG elements cover earlier ones.
 */
import { tx } from '#commun/index.ts'
import type { Espece } from '../ehph/especes.ts'
import {
  fmtGrapheCalcul,
  longueurTexte,
  moyenneCompensee,
  nombreTexte,
  texteFixeR,
  traduire,
  traduireFormat,
} from '../noyau/index.ts'
import { mot, note } from './marge.ts'
import {
  cadreSvg,
  couleursGraphes,
  type Repere,
  repereGraphe,
  svgCercle,
  svgLigne,
  svgPolygone,
  svgRect,
  svgTexte,
} from './svg.ts'

const { rouge, axe, encre, trait, texte } = couleursGraphes
const eau = '#0369A1'

const IONS = ['#DBEAFE', '#BFDBFE', '#E0F2FE', '#CCFBF1', '#EDE9FE']
const SOLIDES = ['#FDE68A', '#FED7AA', '#D9F99D', '#FBCFE8', '#FECACA', '#FCD34D']
const METAL = '#E2E8F0'

type Point = readonly [pH: number, E: number]

interface Diagramme {
  nom: string
  pH: number
  Eh: number
  espece: string
  /**
   * Read as zero or not: zero gives the wording and colour of a solid, another number those of a
   * dissolved metal.
   */
  soluble: number
  E_diss: number | null
  pH_prec: number | null
  activite: number
  /**
   * In the same order as `domaines`, metal first: polygons, names and colours are paired by index.
   */
  especes: readonly Espece[]
  /** Polygon of each species, null where it has none. */
  domaines: readonly (readonly Point[] | null)[]
  Emin: number
  Emax: number
}

/** Potential-pH diagram of a metal, with the working point. */
export function grapheEhPh(r: Diagramme): string {
  // The ticks of the potential widen from 0.2 to 0.4 V once the range exceeds 3 V: 3 V gives 15
  // steps, 3.2 V gives 8.
  const repere = repereGraphe(
    0,
    14,
    r.Emin,
    r.Emax,
    'pH',
    tx("Eh (V par rapport à l'ESH)", 'Eh (V against the SHE)'),
    2,
    r.Emax - r.Emin > 3 ? 0.4 : 0.2,
    { g: 60, d: 560, b: 440, fmt_x: nombreTexte },
  )
  // Colours are dealt to all species, also those without a polygon, so a colour does not depend on
  // which domains exist.
  const couleurs = colorer(r.especes)
  const domaines = r.domaines.flatMap((points, i) => {
    const espece = r.especes[i]
    return points && espece ? [{ points, espece, couleur: couleurs[i] ?? METAL }] : []
  })
  // The last argument is the area of the whole plot in pH × V, the unit of `aire`: from -1 to 2 V
  // it is 14 × 3 = 42.
  const noms = domaines.flatMap(({ points, espece }) => nommer(repere, points, espece, 14 * (r.Emax - r.Emin)))
  const nom = traduire(r.nom).toLowerCase()
  const contenu = [
    repere.cadre,
    ...domaines.map(({ points, couleur }) => dessinerDomaine(repere, points, couleur)),
    stabiliteEau(repere),
    ...noms.map(({ x, y, texte, taille, couleur }) => svgTexte(x, y, texte, taille, couleur, 'middle', true)),
    pointDeMarche(repere, r, noms),
    panneau(r, nom),
  ]
  return cadreSvg(
    contenu.join(''),
    480,
    traduireFormat(tx('Diagramme potentiel-pH du %s', 'Potential-pH diagram of %s'), nom),
  )
}

/** Ions in blues and solids in warm colours, each kind in turn; the metal itself, always first, is grey. */
function colorer(especes: readonly Espece[]): string[] {
  const rangs = { ions: 0, solides: 0 }
  return especes.map(({ aq }, i) => {
    // Each kind has its own counter, and the remainder starts its palette again: the sixth ion
    // takes the first blue.
    const couleur = aq ? IONS[rangs.ions++ % IONS.length] : SOLIDES[rangs.solides++ % SOLIDES.length]
    return i === 0 ? METAL : (couleur ?? METAL)
  })
}

function dessinerDomaine({ X, Y }: Repere, points: readonly Point[], couleur: string): string {
  const sommets = points.map(([pH, E]) => `${texteFixeR(X(pH), 2)},${texteFixeR(Y(E), 2)}`)
  return svgPolygone(sommets.join(' '), couleur, texte, 0.9)
}

/** Above the upper line water gives off oxygen, below the lower one hydrogen. */
function stabiliteEau({ X, Y }: Repere): string {
  // Both limits fall by 0.05916 V per unit of pH, the Nernst slope at 25 °C. From pH 0 to 14 that
  // is 0.828 V: the upper line goes from 1.229 to 0.401 V, the lower from 0 to -0.828 V.
  return [
    { E0: 1.229, couple: 'O₂ / H₂O' },
    { E0: 0, couple: 'H₂O / H₂' },
  ]
    .map(
      ({ E0, couple }) =>
        svgLigne(X(0), Y(E0), X(14), Y(E0 - 14 * 0.05916), eau, 1.3, '6 4') +
        svgTexte(X(13.8), Y(E0 - 13.8 * 0.05916) - 5, couple, 9, eau, 'end'),
    )
    .join('')
}

interface Nom {
  x: number
  y: number
  texte: string
  taille: number
  couleur: string
}

/** The name of a species in its domain; none where that is too small a part of the diagram. */
function nommer({ X, Y }: Repere, points: readonly Point[], { nom, aq }: Espece, surface: number): Nom[] {
  const part = aire(points) / surface
  // In a plot of 42 pH × V, a domain under 0.252 gets no name, and `pointDeMarche` then has
  // nothing to avoid there.
  if (part < 0.006) return []
  // The name is centred on the mean of the corners, not on the centre of area, so corners crowded
  // on one side pull it that way. The 4 px bring the baseline down to centre the letters in
  // height.
  return [
    {
      x: X(moyenneCompensee(points.map(([pH]) => pH))),
      y: Y(moyenneCompensee(points.map(([, E]) => E))) + 4,
      texte: nom,
      taille: part > 0.08 ? 12 : 10,
      couleur: aq ? '#1E3A8A' : '#78350F',
    },
  ]
}

function aire(points: readonly Point[]): number {
  // Shoelace formula: the remainder joins the last corner to the first. For (0,0), (2,0), (2,1),
  // (0,1) the terms are 0, 2, 2 and 0, so the area is 4 / 2 = 2. The absolute value makes the
  // direction of the corners indifferent.
  const double = points.reduce((somme, [x1, y1], i) => {
    const [x2, y2] = points[(i + 1) % points.length] ?? [x1, y1]
    return somme + x1 * y2 - x2 * y1
  }, 0)
  return Math.abs(double) / 2
}

/** The point with its name beside it: above at the right, or where it stays in the plot and covers no species. */
function pointDeMarche({ X, Y, g, d }: Repere, { pH, Eh, Emin, Emax }: Diagramme, noms: readonly Nom[]): string {
  // Outside the axes no mark is drawn, but `panneau` still gives the figures.
  if (pH < 0 || pH > 14 || Eh < Emin || Eh > Emax) return ''
  const [x, y] = [X(pH), Y(Eh)]
  const libelle = mot('point de marche', 'working point')
  const largeur = 5.4 * longueurTexte(libelle)
  // In order of preference: above right, above left, below right, below left. SVG heights grow
  // downwards, so -8 is above the point.
  const places = [-8, 15].flatMap((dy) => [
    { gauche: x + 9, base: y + dy },
    { gauche: x - 9 - largeur, base: y + dy },
  ])
  // A name is centred on its `x` while the label starts at `gauche`, so the test compares centres:
  // they clash when the baselines are under 12 px apart and the centres are nearer than the two
  // half widths, at about 3.5 px per character for the name.
  const libre = places.find(
    ({ gauche, base }) =>
      gauche > g &&
      gauche + largeur < d &&
      !noms.some(
        (nom) =>
          Math.abs(nom.y - base) < 12 &&
          Math.abs(nom.x - gauche - largeur / 2) < largeur / 2 + 3.5 * longueurTexte(nom.texte),
      ),
  )
  // When all four places are taken or leave the plot, the first one is used all the same.
  const { gauche, base } = libre ?? { gauche: x + 9, base: y - 8 }
  return svgCercle(x, y, 6, rouge, '#FFFFFF', 2) + svgTexte(gauche, base, libelle, 9.5, rouge, 'start', true)
}

function panneau({ pH, Eh, espece, soluble, E_diss, pH_prec, activite }: Diagramme, nom: string): string {
  const carres = [
    { couleur: IONS[0], sens: mot('ion dissous', 'dissolved ion') },
    { couleur: SOLIDES[0], sens: mot('solide (oxyde, hydroxyde)', 'solid (oxide, hydroxide)') },
    { couleur: METAL, sens: mot('métal', 'metal') },
  ]
  return [
    note(80, traduireFormat(tx('Système %s-eau, 25 °C', 'System %s-water, 25 °C'), nom), true),
    note(
      98,
      traduireFormat(
        tx('Activité des ions : %s mol/L', 'Activity of the ions: %s mol/L'),
        fmtGrapheCalcul(activite, 3),
      ),
    ),
    svgTexte(580, 130, tx('Au point de marche :', 'At the working point:'), 10, encre, 'start', true),
    note(148, traduireFormat('pH %s, Eh %s V', nombreTexte(pH, 2), nombreTexte(Eh, 3))),
    svgTexte(
      580,
      166,
      traduireFormat(tx('Espèce stable : %s', 'Stable species: %s'), espece),
      10.5,
      soluble ? '#1D4ED8' : '#B45309',
      'start',
      true,
    ),
    note(
      184,
      soluble
        ? tx('le métal est en solution', 'the metal is in solution')
        : tx('le métal reste solide', 'the metal stays solid'),
    ),
    note(214, traduireFormat(tx('Dissolution au-dessus de %s V', 'Dissolves above %s V'), nombreTexte(E_diss, 3))),
    note(
      230,
      traduireFormat(tx('Précipitation au-delà de pH %s', 'Precipitates above pH %s'), nombreTexte(pH_prec, 2)),
    ),
    ...carres.map(
      ({ couleur, sens }, i) =>
        svgRect(580, 256 + 18 * i, 12, 12, 2, couleur, axe, 0.6) + svgTexte(598, 266 + 18 * i, sens, 9, trait, 'start'),
    ),
    svgLigne(580, 316, 604, 316, eau, 1.3, '6 4'),
    svgTexte(610, 319, mot("stabilité de l'eau", 'stability of water'), 9, trait, 'start'),
  ].join('')
}
