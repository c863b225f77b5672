/*
 * Completes the option of one 2D axis. The axis type is settled first, then a numeric axis without
 * its own interval gets a round step, and last the defaults, the page's settings and the
 * graduations are layered. Style keys of the page win, but rounded ends replace its min and max,
 * so the axis may come back wider than it was given.
 */
import type { CouleursGraphique } from './couleurs.ts'
import type { AxeGraphique } from './option.ts'

/** Round graduations with minor ticks, colours, and a decimal comma when `virgule`; the axis' own settings win. */
export function habillerAxe(
  axe: AxeGraphique,
  couleurs: CouleursGraphique,
  taille: number,
  vertical: boolean,
  virgule: boolean,
): AxeGraphique {
  if (axe.show === false) return axe
  // without a type a y axis shows values
  const type = axe.type ?? (vertical ? (axe.data ? 'category' : 'value') : undefined)
  const numerique = type === 'value' || type === 'time' || type === 'log'
  // minorTick is taken out because the graduations are spread after the page's axis and would
  // overwrite its own minor ticks.
  const { minorTick, ...graduations } = numerique && axe.interval === undefined ? graduer(axe, type, vertical) : {}
  return {
    nameTextStyle: { color: couleurs.doux, fontSize: taille, fontWeight: 600 },
    nameGap: vertical ? 46 : 30,
    nameLocation: 'middle',
    ...axe,
    ...graduations,
    minorTick: { ...minorTick, lineStyle: { color: couleurs.axe }, ...axe.minorTick },
    axisLine: { show: true, onZero: false, lineStyle: { color: couleurs.axe, width: 1 }, ...axe.axisLine },
    axisTick: { show: true, lineStyle: { color: couleurs.axe }, ...axe.axisTick },
    axisLabel: {
      color: couleurs.doux,
      fontSize: taille - 1,
      hideOverlap: true,
      ...(virgule && (type === 'value' || type === 'log') && { formatter: avecVirgule }),
      ...axe.axisLabel,
    },
    splitLine: {
      show: vertical && type !== 'category',
      lineStyle: { type: [3, 3], color: couleurs.grille },
      ...axe.splitLine,
    },
  }
}

/** Between given ends the steps are 1, 2, 2.5 or 5 times a power of ten, and the ends move out to whole steps. */
function graduer({ min, max, splitNumber }: AxeGraphique, type: string, vertical: boolean): AxeGraphique {
  const parts = splitNumber ?? (vertical ? 8 : 10)
  const minorTick = { show: true, splitNumber: 5 }
  // Without two finite, rising ends there is no span to divide, so only the wished number of parts
  // is passed on.
  if (type !== 'value' || !estFini(min) || !estFini(max) || max <= min) return { splitNumber: parts, minorTick }
  const brut = (max - min) / parts
  const ordre = 10 ** Math.floor(Math.log10(brut))
  // From 0 to 97 in 10 parts the raw step is 9.7 and ordre is 1. No factor reaches 9.7, so the
  // step is 10 and the axis ends at 100.
  const pas = ordre * ([1, 2, 2.5, 5].find((facteur) => facteur * ordre >= brut * 0.999) ?? 10)
  // The 1e-9 holds an end that is already on a step: 0.3 / 0.1 is 2.9999999999999996, which a bare
  // floor would take down to 2.
  return {
    min: douzeChiffres(Math.floor(min / pas + 1e-9) * pas),
    max: douzeChiffres(Math.ceil(max / pas - 1e-9) * pas),
    interval: douzeChiffres(pas),
    minorTick,
  }
}

const estFini = (valeur: unknown): valeur is number => Number.isFinite(valeur)

/** 0.1 + 0.2 is 0.3. */
const douzeChiffres = (valeur: number): number => Number(valeur.toPrecision(12))

const avecVirgule = (valeur: number): string => String(douzeChiffres(valeur)).replace('.', ',')
