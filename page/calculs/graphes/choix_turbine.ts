import { tx } from '#commun/index.ts'
import { G } from '../energie/pesanteur.ts'
import {
  fmtGrapheCalcul,
  longueurTexte,
  puissanceDixEntiere,
  suitePas,
  traduire,
  traduireFormat,
} from '../noyau/index.ts'
import {
  cadreSvg,
  cheminPoints,
  couleursGraphes,
  pointSvg,
  repereGraphe,
  svgCercle,
  svgChemin,
  svgPolygone,
  svgRect,
  svgTexte,
} from './svg.ts'

interface Site {
  /** Flow, m³/s, gross head, m, and electric power, kW. */
  Q: number
  H: number
  P_elec: number
  /** The family advised. */
  turbine: string
}

/** Range of each family, m³/s and m, and where its name stands. */
const DOMAINES = [
  { famille: 'Kaplan', q1: 1.5, q2: 100, h1: 1.5, h2: 30, couleur: '#0369A1', lx: 15, ly: 3 },
  { famille: 'Francis', q1: 0.3, q2: 40, h1: 5, h2: 300, couleur: '#7C3AED', lx: 3, ly: 40 },
  { famille: 'Pelton', q1: 0.02, q2: 8, h1: 50, h2: 1000, couleur: '#B45309', lx: 0.15, ly: 500 },
] as const

/** Head that gives the power P, kW, with the flow q at an overall efficiency of 85 %. */
const chutePour = (P: number, q: number) => P / (G * 0.85 * q)

/** Crossflow turbines stop at 8 m³/s, 200 m and 1000 kW. */
const BANKI = {
  q: [0.02, 8, 8, 1000 / (G * 0.85 * 200), 0.02],
  h: [2, 2, chutePour(1000, 8), 200, 200],
  couleur: '#0D9488',
  lx: 0.06,
  ly: 6,
} as const

const DEBITS = suitePas(-2, 2, 0.05).map(puissanceDixEntiere)

/** Line of equal power, kW, within the chart, and where its label stands. */
function isoPuissance(P_kw: number) {
  const points = DEBITS.map((q) => ({ q, h: chutePour(P_kw, q) })).filter(({ h }) => h >= 1 && h <= 1000)
  const repere = points[Math.max(1, Math.floor(0.25 * points.length)) - 1]
  return {
    P_kw,
    ...(P_kw >= 1000 ? { valeur: P_kw / 1000, unite: 'MW' } : { valeur: P_kw, unite: 'kW' }),
    q: points.map(({ q }) => q),
    h: points.map(({ h }) => h),
    q_lab: repere?.q ?? Number.NaN,
    h_lab: repere?.h ?? Number.NaN,
  }
}

const borner = (x: number, bas: number, haut: number) => Math.min(haut, Math.max(bas, x))

/** What the chart shows; a site outside it stands on its edge. */
export function donnees_choix_turbine({ Q, H, P_elec, turbine }: Site) {
  return {
    axes: { log_q: [-2, 2], log_h: [0, 3] },
    domaines: DOMAINES,
    banki: BANKI,
    iso: [10, 100, 1000, 10000, 100000].map(isoPuissance),
    point: { q: borner(Q, 0.0101, 99), h: borner(H, 1.01, 990) },
    Q,
    H,
    P_elec,
    turbine,
  } as const
}

/** Ranges of the turbine families over flow and head, with the site on them. */
export function grapheChoixTurbine(site: Site): string {
  const { axes, domaines, banki, iso, point, Q, H, P_elec, turbine } = donnees_choix_turbine(site)
  const puissanceDe = (chiffres: number) => (x: number) => fmtGrapheCalcul(puissanceDixEntiere(x), chiffres)
  const repere = repereGraphe(
    ...axes.log_q,
    ...axes.log_h,
    tx('débit Q (m³/s), échelle logarithmique', 'flow Q (m³/s), logarithmic scale'),
    tx('chute H (m), échelle logarithmique', 'head H (m), logarithmic scale'),
    1,
    1,
    { d: 600, b: 420, fmt_x: puissanceDe(3), fmt_y: puissanceDe(4) },
  )
  const X = (q: number) => repere.X(Math.log10(q))
  const Y = (h: number) => repere.Y(Math.log10(h))

  const sommets = banki.q.map((q, i) => pointSvg(X(q), Y(banki.h[i] ?? Number.NaN))).join(' ')
  const { axe, texte, trait, encre } = couleursGraphes
  const legende = (y: number, ligne: string, taille = 9.5, couleur: string = trait, gras = false) =>
    svgTexte(620, y, ligne, taille, couleur, 'start', gras)

  const contenu = [
    repere.cadre,
    ...domaines.flatMap(({ famille, q1, q2, h1, h2, couleur, lx, ly }) => [
      svgRect(X(q1), Y(h2), X(q2) - X(q1), Y(h1) - Y(h2), 4, couleur, couleur, 1, 0.13),
      svgTexte(X(lx), Y(ly), famille, 10, couleur, 'middle', true),
    ]),
    svgPolygone(sommets, banki.couleur, banki.couleur, 1, 0.13),
    svgTexte(X(banki.lx), Y(banki.ly), 'Banki', 10, banki.couleur, 'middle', true),
    ...iso.flatMap(({ valeur, unite, q, h, q_lab, h_lab }) => [
      svgChemin(cheminPoints(q.map(X), h.map(Y)), axe, 1, '4 3'),
      svgTexte(X(q_lab) + 4, Y(h_lab) - 4, `${fmtGrapheCalcul(valeur, 3)} ${unite}`, 8.5, texte, 'start'),
    ]),
    svgCercle(X(point.q), Y(point.h), 6, '#DC2626', '#FFFFFF', 2),
    legende(80, tx('Point saisi', 'Point entered'), 10, '#DC2626', true),
    legende(98, traduireFormat('Q = %s m³/s', fmtGrapheCalcul(Q, 3))),
    legende(114, traduireFormat('H = %s m', fmtGrapheCalcul(H, 3))),
    legende(130, traduireFormat('P = %s kW', fmtGrapheCalcul(P_elec, 4))),
    legende(160, tx('Turbine conseillée :', 'Turbine advised:')),
    ...lignesNom(turbine).map((ligne, i) => legende(176 + 14 * i, ligne, 10.5, encre, true)),
    legende(210, tx('Pointillés : puissance', 'Dashed lines: electric'), 8.5, texte),
    legende(222, tx('électrique à 85 %', 'power at an overall'), 8.5, texte),
    legende(234, tx('de rendement global', 'efficiency of 85%'), 8.5, texte),
  ]
  return cadreSvg(
    contenu.join(''),
    460,
    tx("Choix de la turbine : domaines d'emploi", 'Choice of the turbine: ranges of use'),
  )
}

/** A long name would leave the chart: what stands in brackets goes below it. */
function lignesNom(turbine: string): string[] {
  const nom = traduire(turbine)
  return longueurTexte(nom) > 27 ? nom.split(/ (?=\()/) : [nom]
}
