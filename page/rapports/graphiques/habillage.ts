/*
 * Turns the option that a page wrote into the one the chart library draws. habillerGraphique
 * builds a new option from palette, font and settings, then the helpers change that copy in turn:
 * width, dark colours, 3D axes, signature. The order matters, because the label code reads the
 * dressed x axis and the grid that centring may have replaced. The page's option is still passed
 * along, since some choices depend on what the page itself set.
 */
import { habillerAxe } from './axes.ts'
import { type CouleursGraphique, couleursGraphique } from './couleurs.ts'
import { largeurUtileCategories, marges } from './largeurs.ts'
import {
  type Arbre,
  type AxeGraphique,
  changer,
  enListe,
  estGraphique3D,
  type GrilleGraphique,
  type OptionGraphique,
  premier,
} from './option.ts'
import { assombrirCarte, assombrirSeries, assombrirTexte3D } from './sombre.ts'

export interface ReglagesHabillage {
  /** The dark theme, on screen. */
  sombre: boolean
  police: string
  /** In the corner; empty for none. */
  signature: string
  /** Exports have no background. */
  transparent: boolean
  /** Decimal comma. */
  virgule: boolean
  /** Of the surface, px; without it labels do not turn and narrow charts are not centred. */
  largeur?: number
  /**
   * Base size in px, 12 if absent; the other text sizes are offsets from it, such as 15 for a
   * title and 11 for a legend.
   */
  taillePolice?: number
}

/** The one look of all charts. The page's option stays as it was; exports are always light. */
export function habillerGraphique(
  option: OptionGraphique,
  reglages: ReglagesHabillage,
  exporte = false,
): OptionGraphique {
  const { police, signature, virgule, taillePolice: taille = 12 } = reglages
  // An export ignores the dark theme, and every colour below depends on this value rather than on
  // the setting.
  const sombre = reglages.sombre && !exporte
  const couleurs = couleursGraphique(sombre)
  const fontFamily = `"${police}", "Segoe UI", sans-serif`
  const texte = (ecart: number, color = couleurs.texte) => ({ color, fontSize: taille + ecart })
  const axe = (vertical: boolean) => (axe: AxeGraphique) => habillerAxe(axe, couleurs, taille, vertical, virgule)

  // In title, legend and tooltip the page's keys are spread last and win, while backgroundColor
  // and darkMode replace the page's. These merges are shallow: a textStyle given by a title
  // replaces the default one whole.
  const habille: OptionGraphique = {
    ...option,
    animationDuration: option.animationDuration ?? (exporte ? 0 : 450),
    animation: exporte ? false : option.animation,
    backgroundColor: !exporte || reglages.transparent ? 'transparent' : '#FFFFFF',
    // labels beside a shape choose their colour by it
    darkMode: sombre,
    textStyle: { fontFamily, ...texte(0), ...option.textStyle },
    title: enListe(option.title).map((titre) => ({
      left: 8,
      top: 4,
      textStyle: { ...texte(3), fontWeight: 700 },
      subtextStyle: texte(-1, couleurs.doux),
      ...titre,
    })),
    xAxis: changer(option.xAxis, axe(false)),
    yAxis: changer(option.yAxis, axe(true)),
    legend: changer(option.legend, (legende) => ({
      textStyle: texte(-1, couleurs.doux),
      itemGap: 14,
      icon: 'roundRect',
      itemWidth: 14,
      itemHeight: 10,
      pageTextStyle: { color: couleurs.doux },
      // below the chart it would meet the labels that turn
      ...(legende.bottom === undefined && { top: 6 }),
      ...legende,
    })),
    tooltip:
      option.tooltip === false
        ? undefined
        : {
            confine: true,
            backgroundColor: couleurs.infobulle,
            borderColor: couleurs.bordure,
            borderWidth: 1,
            padding: [8, 10],
            textStyle: texte(-1),
            extraCssText: 'box-shadow:0 6px 18px rgba(0,0,0,.18);border-radius:8px;',
            ...option.tooltip,
          },
    visualMap: changer(option.visualMap, (carte) => ({
      ...carte,
      textStyle: { ...texte(-1), ...(carte.textStyle as Arbre) },
    })),
    graphic: enListe(option.graphic).flatMap((forme) => enListe((forme.elements as Arbre[] | undefined) ?? forme)),
  }
  // Needs the dressed axes, since it reads their nameGap and label formatter. A width of 0 counts
  // as none.
  if (reglages.largeur) ajusterLargeur(habille, option, reglages.largeur, taille)
  if (sombre && option.carte) assombrirCarte(habille, couleurs)
  else if (sombre) assombrirSeries(habille, couleurs)
  if (estGraphique3D(option)) habiller3D(habille, option, couleurs, taille, sombre)
  if (signature)
    habille.graphic = [
      ...enListe(habille.graphic),
      {
        type: 'text',
        left: 6,
        bottom: 3,
        silent: true,
        z: 100,
        style: {
          text: signature,
          fill: sombre ? '#475569' : '#9CA3AF',
          fontSize: 9,
          fontFamily: `"${police}", sans-serif`,
          ...(reglages.largeur && { width: reglages.largeur - 12, overflow: 'truncate' }),
        },
      },
    ]
  return habille
}

/** Centres a chart of few categories, and turns the labels of the x axis that do not fit. */
function ajusterLargeur(habille: OptionGraphique, option: OptionGraphique, largeur: number, taille: number): void {
  // Width that the labels may count on: the whole surface, unless centring narrows the chart.
  let place = largeur
  const utile = largeurUtileCategories(option)
  if (utile !== null) {
    const grille = premier(option.grid) ?? {}
    const [gauche, droite] = marges(grille)
    const marge = (largeur - gauche - droite - utile) / 2
    // Sides given as texts, such as percentages, cannot be shifted by a number of px, so such a
    // chart stays where it is.
    if (marge > 8 && [grille.left, grille.right].every((cote) => cote === undefined || typeof cote === 'number')) {
      // The 110 is taken off again when the labels are measured, so a useful width of 600 with
      // four categories leaves each one 150 px.
      place = utile + 110
      const centree = { ...grille, left: Math.round(gauche + marge), right: Math.round(droite + marge) }
      habille.grid = Array.isArray(option.grid) ? [centree] : centree
      const { legend } = habille
      // The legend moves with the chart, but only if the page placed it by a number from the
      // right.
      if (legend && !Array.isArray(legend) && typeof legend.right === 'number')
        habille.legend = { ...legend, right: Math.round(legend.right + marge) }
    }
  }
  const x = habille.xAxis
  if (x && !Array.isArray(x)) habille.xAxis = tournerEtiquettes(habille, x, place, taille)
}

function tournerEtiquettes(habille: OptionGraphique, axe: AxeGraphique, largeur: number, taille: number): AxeGraphique {
  const etiquettes = textesAxe(axe)
  // rotationFixe lets a page keep its own angle. An axis whose texts cannot be known in advance is
  // left alone too.
  if (etiquettes.length === 0 || axe.axisLabel?.rotationFixe) return axe
  // px; an average character is a little wider than half its height
  const longueur = Math.max(...etiquettes.map((texte) => texte.length)) * (taille - 1) * 0.58
  // The angle, and the height in px that the labels then take. Flat labels must fit in 95 % of
  // their share of the width. At 45° the height is about 0.72 of the length: 191 px of text needs
  // 138, which is within 150. Longer labels, or more than 14 of them, stand upright in at most 190
  // px.
  const [angle, bande] =
    longueur <= ((largeur - 110) / etiquettes.length) * 0.95
      ? [0, taille + 4]
      : etiquettes.length <= 14 && longueur * 0.72 <= 150
        ? [45, Math.min(150, longueur * 0.72 + 6)]
        : [90, Math.min(190, longueur + 6)]
  if (angle !== 0) {
    // A larger numeric bottom of the page is kept; any other kind counts as 56. The axis name
    // needs 46 px below the labels instead of 22. containLabel is off because the library would
    // otherwise make room for the labels a second time.
    const degager = (grille: GrilleGraphique) => ({
      ...grille,
      bottom: Math.max(typeof grille.bottom === 'number' ? grille.bottom : 56, bande + (axe.name ? 46 : 22)),
      containLabel: false,
    })
    // Starts from the dressed grid, so that left and right from the centring survive.
    habille.grid = changer(habille.grid ?? {}, degager)
  }
  // Interval 0 makes the library show every label. Upright ones must also switch off hideOverlap,
  // which habillerAxe turned on and which could drop some.
  return {
    ...axe,
    nameGap: Math.max(axe.nameGap ?? 30, bande + 14),
    axisLabel: { ...axe.axisLabel, rotate: angle, interval: 0, ...(angle === 90 && { hideOverlap: false }) },
  }
}

/**
 * The texts an axis will show: its data, as plain values or objects with a value, or else the
 * formatter applied to customValues. A numeric axis without customValues gives none.
 */
function textesAxe({ data, axisLabel }: AxeGraphique): string[] {
  if (data) return data.map((element) => String((element as Arbre | null)?.value ?? element))
  const { customValues, formatter } = axisLabel ?? {}
  return typeof formatter === 'function' ? (customValues ?? []).map((valeur, i) => String(formatter(valeur, i))) : []
}

function habiller3D(
  habille: OptionGraphique,
  option: OptionGraphique,
  couleurs: CouleursGraphique,
  taille: number,
  sombre: boolean,
): void {
  // without it a system that lacks Chinese fonts cuts the letters off at the top
  const lineHeight = taille + 4
  for (const nom of ['xAxis3D', 'yAxis3D', 'zAxis3D'] as const) {
    const axe = option[nom]
    // An axis the page did not ask for must stay absent.
    if (!axe) continue
    habille[nom] = {
      nameTextStyle: { color: couleurs.texte, fontSize: taille, fontWeight: 600, lineHeight },
      ...axe,
      axisLabel: { color: couleurs.doux, fontSize: taille - 1, lineHeight, ...(axe.axisLabel as Arbre) },
      axisLine: { lineStyle: { color: couleurs.axe, width: 1.2 }, ...(axe.axisLine as Arbre) },
      axisTick: { lineStyle: { color: couleurs.axe }, ...(axe.axisTick as Arbre) },
      splitLine: { lineStyle: { color: sombre ? '#2A3A55' : '#D9DEE5', width: 1 }, ...(axe.splitLine as Arbre) },
      axisPointer: {
        lineStyle: { color: '#2563EB' },
        label: { textStyle: { color: couleurs.texte } },
        ...(axe.axisPointer as Arbre),
      },
    }
  }
  // Comes after the loop, which writes the axes anew from the page's option and would undo earlier
  // changes to them.
  if (sombre) assombrirTexte3D(habille, couleurs)
}
