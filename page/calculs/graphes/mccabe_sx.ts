/*
 * Draws the McCabe-Thiele diagrams of a solvent extraction and of a stripping, with metal in the
 * aqueous across and metal in the organic upwards. The two charts differ in their bounds and
 * notes; `reperer` builds the axes for both and `tracerBatterie` draws the curve, the operating
 * line and the stages. The phases run against each other: the aqueous enters at the first stage
 * and the organic at the last. The stages come from the input and are not stepped off here, so
 * their points may stand away from the equilibrium curve.
 */
import { tx } from '#commun/index.ts'
import { fmtGrapheCalcul, nombreTexte, traduireFormat } from '../noyau/index.ts'
import { legende, mot, note } from './marge.ts'
import {
  cadreSvg,
  couleursGraphes,
  pasGraduation,
  type Repere,
  repereGraphe,
  svgCercle,
  svgChemin,
  svgLigne,
  svgTexte,
} from './svg.ts'

const { sarcelle, rouge, axe, texte } = couleursGraphes
const violet = '#7C3AED'

/** Metal leaving each stage of a battery, and what the phases give when they are shaken to equilibrium, g/L. */
interface Batterie {
  /**
   * `caq[k]` and `corg[k]` leave the same stage, counted from the one where the aqueous enters.
   * `iso_aq` and `iso_org` are paired in the same way, as points of the curve.
   */
  caq: readonly number[]
  corg: readonly number[]
  iso_aq: readonly number[]
  iso_org: readonly number[]
}

interface Extraction extends Batterie {
  OA: number
  C_f: number
  C_os: number
  C_max: number
  raffinat: number
  charge: number
  extraction: number
  saturation: number
  pH_R: number
}

/** McCabe-Thiele diagram of a solvent extraction. */
export function grapheExtractionSx(r: Extraction): string {
  // The axis runs 8 % past the feed, and its height clears both the maximum load and the highest
  // point of the isotherm, so neither is cut off.
  const repere = reperer(
    0,
    1.08 * r.C_f,
    1.05 * Math.max(r.C_max, ...r.iso_org),
    tx("métal dans l'aqueux (g/L)", 'metal in the aqueous (g/L)'),
  )
  if (!repere) return ''
  const { X, Y, cadre, g, d, b } = repere
  const contenu = [
    cadre,
    svgLigne(g, Y(r.C_max), d, Y(r.C_max), axe, 1, '4 3'),
    svgTexte(
      d - 4,
      Y(r.C_max) - 5,
      tx("charge maximale de l'extractant", 'maximum load of the extractant'),
      9,
      texte,
      'end',
    ),
    tracerBatterie(repere, r, r.C_f, r.C_os),
    ...r.caq.map((x, k) => svgTexte(X(x) - 6, Y(r.corg[k] ?? 0) - 6, String(k + 1), 10, rouge, 'end', true)),
    svgLigne(X(r.C_f), b, X(r.C_f), Y(r.charge), '#CBD5E1', 1, '3 3'),
    svgTexte(X(r.C_f), b - 4, 'PLS', 9, texte),
    ...legendes(mot('isotherme', 'isotherm')),
    note(160, traduireFormat(tx('Extraction : %s %%', 'Extraction: %s%%'), nombreTexte(r.extraction, 1)), true),
    note(178, traduireFormat('O/A = %s', nombreTexte(r.OA, 2))),
    note(194, traduireFormat(tx('Raffinat : %s g/L', 'Raffinate: %s g/L'), nombreTexte(r.raffinat, 2))),
    note(210, traduireFormat(tx('pH du raffinat : %s', 'pH of the raffinate: %s'), nombreTexte(r.pH_R, 2))),
    note(
      226,
      traduireFormat(tx('Charge : %s %% du maximum', 'Load: %s%% of the maximum'), nombreTexte(r.saturation, 0)),
    ),
  ]
  return cadreSvg(
    contenu.join(''),
    460,
    tx('Extraction par solvant : diagramme de McCabe et Thiele', 'Solvent extraction: McCabe-Thiele diagram'),
  )
}

interface Desextraction extends Batterie {
  OA: number
  C_se: number
  C_lo: number
  C_os: number
  C_ae: number
  delta: number
  strip: number
  acide_ae: number
}

/** McCabe-Thiele diagram of a stripping. */
export function grapheDesextraction(r: Desextraction): string {
  // points where the electrolyte has drained the organic would stretch the axis for nothing
  const utiles = r.iso_aq.filter((_, i) => (r.iso_org[i] ?? 0) > 0.01 * r.C_lo)
  // The axis need not start at zero, as the electrolyte already holds metal when it enters: it
  // begins 5 % under the lowest content, rounded down to a whole g/L.
  const repere = reperer(
    Math.floor(0.95 * Math.min(r.C_se, ...r.iso_aq)),
    1.05 * Math.max(r.C_ae, ...utiles),
    1.15 * r.C_lo,
    tx("métal dans l'électrolyte (g/L)", 'metal in the electrolyte (g/L)'),
  )
  if (!repere) return ''
  const contenu = [
    repere.cadre,
    tracerBatterie(repere, r, r.C_se, r.C_lo),
    ...legendes(mot('équilibre', 'equilibrium')),
    note(160, traduireFormat(tx('Désextraction : %s %%', 'Stripping: %s%%'), nombreTexte(r.strip, 1)), true),
    note(178, traduireFormat('O/A = %s', nombreTexte(r.OA, 2))),
    note(194, traduireFormat(tx('Organique strippé : %s g/L', 'Stripped organic: %s g/L'), nombreTexte(r.C_os, 2))),
    note(210, traduireFormat(tx('Électrolyte avancé : %s g/L', 'Advance electrolyte: %s g/L'), nombreTexte(r.C_ae, 1))),
    note(
      226,
      traduireFormat(tx("Gain de l'électrolyte : %s g/L", 'Gain of the electrolyte: %s g/L'), nombreTexte(r.delta, 1)),
    ),
    note(
      242,
      traduireFormat(
        tx("Acide de l'électrolyte avancé : %s g/L", 'Acid of the advance electrolyte: %s g/L'),
        fmtGrapheCalcul(r.acide_ae, 3),
      ),
    ),
  ]
  return cadreSvg(
    contenu.join(''),
    460,
    tx('Désextraction : diagramme de McCabe et Thiele', 'Stripping: McCabe-Thiele diagram'),
  )
}

/** Axes that end on whole steps; null when a bound is not finite. */
function reperer(xMin: number, xMax: number, yMax: number, titreX: string) {
  // The steps come from the spans asked for; the bounds are then pushed outwards to a multiple of
  // them. With a step of 5, a maximum of 32.4 becomes 35.
  const pasX = pasGraduation(xMax - xMin)
  const pasY = pasGraduation(yMax)
  const x0 = Math.floor(xMin / pasX) * pasX
  const x1 = Math.ceil(xMax / pasX) * pasX
  const y1 = Math.ceil(yMax / pasY) * pasY
  // A result that is NaN or infinite ends up in a bound, and the callers then return empty text.
  if (![x0, x1, y1].every(Number.isFinite)) return null
  // Steps under 1 need a decimal, or neighbouring ticks such as 0.5 and 1 would read the same.
  const graduer = (pas: number) => (valeur: number) => nombreTexte(valeur, pas < 1 ? 1 : 0)
  const titreY = tx("métal dans l'organique (g/L)", 'metal in the organic (g/L)')
  const repere = repereGraphe(x0, x1, 0, y1, titreX, titreY, pasX, pasY, {
    d: 560,
    b: 420,
    fmt_x: graduer(pasX),
    fmt_y: graduer(pasY),
  })
  // The rounded bounds go along, since the isotherm is cut at the ends of the axis and not at the
  // values asked for.
  return { ...repere, x0, x1 }
}

/** Equilibrium curve, operating line and stages, for an aqueous that enters at `caq_f` and an organic at `corg_f`. */
function tracerBatterie(
  { X, Y, chemin, x0, x1 }: Repere & { x0: number; x1: number },
  { caq, corg, iso_aq, iso_org }: Batterie,
  caq_f: number,
  corg_f: number,
): string {
  // The operating line joins the two ends of the battery: the aqueous leaving the last stage faces
  // the fresh organic, and the entering aqueous faces the organic that leaves the first stage.
  // With no stage the entering values stand in.
  const sortie = caq.at(-1) ?? caq_f
  const entree = corg[0] ?? corg_f
  const etages = caq.map((x, k) => [x, corg[k] ?? corg_f] as const)
  // Each stage gives its own point, then a vertical move to the organic that comes from the next
  // stage, or to the fresh organic after the last. With `caq` 2 and 0.5, `corg` 4 and 1.5, an
  // aqueous entering at 5 and an organic at 0.2, the path is (5, 4), (2, 4), (2, 1.5), (0.5, 1.5),
  // (0.5, 0.2): it starts and ends on the operating line.
  const marches = etages.flatMap((etage, k) => [etage, [etage[0], corg[k + 1] ?? corg_f] as const])
  // Points outside the axis are dropped, or the curve would run out of the frame.
  const isotherme = iso_aq.flatMap((x, i) => (x >= x0 && x <= x1 ? [[x, iso_org[i] ?? 0] as const] : []))
  return [
    svgChemin(chemin(isotherme), sarcelle, 2.2),
    svgLigne(X(sortie), Y(corg_f), X(caq_f), Y(entree), violet, 1.6),
    svgChemin(chemin([[caq_f, entree], ...marches]), rouge, 1.4),
    ...etages.map(([x, y]) => svgCercle(X(x), Y(y), 3.2, rouge, '#FFFFFF', 1)),
  ].join('')
}

/**
 * Colours and widths repeat those of `tracerBatterie` and have to change with them. The rows end
 * at 120, above the notes that start at 160.
 */
const legendes = (courbe: string): string[] => [
  legende(80, sarcelle, 2.2, courbe),
  legende(100, violet, 1.6, mot('droite opératoire', 'operating line')),
  legende(120, rouge, 1.4, mot('étages réels', 'real stages')),
]
