/** Charts are written for white paper: in the dark theme their dark texts become light. */
import type { CouleursGraphique } from './couleurs.ts'
import { type Arbre, changer, enListe, type OptionGraphique, type SerieGraphique } from './option.ts'

/**
 * These lists are compared with the upper-case form of a colour, so an entry in lower case would
 * never match.
 */
const TEXTES_SOMBRES = ['#111827', '#1F2937', '#374151', '#111', '#000', '#000000']
const BLANCS = ['#FFFFFF', '#FFF', 'WHITE']
const TRAITS_SOMBRES = ['#1E293B', '#334155']

/** Texts with a white edge, and those that a series draws itself. */
export function assombrirSeries(habille: OptionGraphique, { texte, fond }: CouleursGraphique): void {
  // Reaches the texts that renderItem returns; they do not exist yet when recolorer walks through
  // the series.
  const teindre: Teinture = (forme, style) =>
    forme.type === 'text' && est(TEXTES_SOMBRES, style.fill) ? { fill: texte } : {}
  // Builds a copy all the way down, so the objects of the page's own option keep their colours for
  // a later drawing in the light theme. Functions and class instances are passed on as they are.
  const recolorer = (valeur: unknown): unknown => {
    if (Array.isArray(valeur)) return estDonnees(valeur) ? valeur : valeur.map(recolorer)
    if (!estObjet(valeur)) return valeur
    const copie = Object.fromEntries(Object.entries(valeur).map(([cle, partie]) => [cle, recolorer(partie)]))
    // A dark text changes only if it has an edge. Both tests read valeur, not the copy, so one
    // replacement cannot influence the other.
    if (valeur.textBorderColor && est(TEXTES_SOMBRES, valeur.color)) copie.color = texte
    if (est(BLANCS, valeur.textBorderColor)) copie.textBorderColor = fond
    return copie
  }
  habille.series = changer(habille.series, (serie) => teindreSerie(recolorer(serie) as SerieGraphique, teindre))
}

/** Shapes of a chart that is drawn by hand. */
export function assombrirCarte(habille: OptionGraphique, { texte, fond }: CouleursGraphique): void {
  // A condition that fails spreads false, which adds nothing. White texts keep their fill, because
  // only other shapes take the background colour.
  const teindre: Teinture = (forme, { fill, stroke }) => ({
    ...(est(TRAITS_SOMBRES, fill) && { fill: texte }),
    ...(est(TRAITS_SOMBRES, stroke) && { stroke: texte }),
    ...(forme.type !== 'text' && est(BLANCS, fill) && { fill: fond }),
  })
  habille.series = changer(habille.series, (serie) => teindreSerie(serie, teindre))
  // The result is a list even if there was one shape or none.
  habille.graphic = enListe(habille.graphic).map((forme) => repeindre(forme, teindre) as Arbre)
}

export function assombrirTexte3D(habille: OptionGraphique, { texte, fond }: CouleursGraphique): void {
  habille.series = changer(habille.series, (serie) => {
    const label = serie.label as Arbre | undefined
    const style = label?.textStyle as Arbre | undefined
    // Labels without a textStyle have nothing to replace, so the series itself is returned.
    if (!style) return serie
    const change: Arbre = {}
    if (est(TEXTES_SOMBRES, style.color)) change.color = texte
    if (est(BLANCS, style.borderColor)) change.borderColor = fond
    // Matches only the spelling without spaces, at any opacity; a missing background becomes the
    // text 'undefined' and does not match.
    if (String(style.backgroundColor).startsWith('rgba(255,255,255')) change.backgroundColor = 'rgba(17,26,46,0.85)'
    return { ...serie, label: { ...label, textStyle: { ...style, ...change } } }
  })
}

interface Forme extends Arbre {
  type?: string
  style?: Arbre
  children?: Forme[]
}

/** What changes in the style of a shape. */
type Teinture = (forme: Forme, style: Arbre) => Arbre

function teindreSerie(serie: SerieGraphique, teindre: Teinture): SerieGraphique {
  const { renderItem } = serie
  if (!renderItem) return serie
  // The shapes are made anew at each call of the library, so the function is wrapped and its
  // result repainted.
  return { ...serie, renderItem: (...parametres) => repeindre(renderItem(...parametres), teindre) }
}

/**
 * Goes down through nested groups and copies each shape; a null result from renderItem passes
 * through.
 */
function repeindre(forme: unknown, teindre: Teinture): unknown {
  if (!estObjet(forme)) return forme
  const { style, children } = forme as Forme
  return {
    ...forme,
    ...(style && { style: { ...style, ...teindre(forme, style) } }),
    ...(children && { children: children.map((enfant) => repeindre(enfant, teindre)) }),
  }
}

const est = (couleurs: readonly string[], couleur: unknown): boolean =>
  typeof couleur === 'string' && couleurs.includes(couleur.toUpperCase())

/** Only plain records: a gradient or an element of the page stays what it is. */
const estObjet = (valeur: unknown): valeur is Arbre =>
  typeof valeur === 'object' && valeur !== null && Object.getPrototypeOf(valeur) === Object.prototype

/**
 * The first element decides for the whole array. Points and numbers are thus not copied one by
 * one, while a list of records is still searched.
 */
const estDonnees = ([premier]: readonly unknown[]): boolean =>
  typeof premier === 'number' || Array.isArray(premier) || premier === null
