import { BLANC, CLAIR, COUL, cercle, ligne, placer, polygone, TRAIT, trace, VIDE } from './outils.ts'

export const CRU = { plein: COUL, voile: 0.45 }
export const GOUTTE = { trait: COUL, ep: 2.2, tirets: '2 3' }

/** Overhead rail. */
export const rail = (x1: number, x2: number, y: number): string =>
  ligne(`${x1},${y} ${x2},${y}`, { ep: 5 }) + ligne(`${x1},${y} ${x2},${y}`, { ep: 2, trait: CLAIR })

const chair = (contour: string): string => trace(contour, VIDE) + trace(contour, CRU)
const noir = { plein: TRAIT, trait: '' }

/** Bird that hangs by its feet from (x, y), 52 k high. */
export function volaille(x: number, y: number, k = 1): string {
  const p = (chemin: string) => placer(chemin, x, y, k)
  return [
    trace(p('M-4.4,0 L-4.4,11 M4.4,0 L4.4,11'), { ep: 2 }),
    chair(
      p(
        'M-7,10 L-1.5,10 L0,15 L1.5,10 L7,10 Q13,20 11,28 L15,40 L8,36 Q5,39 3,40 L3,46 L-3,46 L-3,40 Q-5,39 -8,36 L-15,40 L-11,28 Q-13,20 -7,10 Z',
      ),
    ),
    polygone(p('-4,47 -7.6,50 -3,52'), { plein: COUL, trait: '' }),
    cercle(x, y + 49 * k, 3.6 * k, VIDE),
    cercle(x, y + 49 * k, 3.6 * k, CRU),
    polygone(p('3.4,48 8,50 3,51.6'), noir),
  ].join('')
}

const DEMI_BOEUF =
  'M-2,2 L3,2 L5,12 Q18,16 18,28 Q17,36 13,42 Q20,52 18,64 L24,78 L19,81 L11,72 Q6,80 0,86 L-6,84 Q-10,74 -11,60 Q-13,44 -11,30 Q-13,16 -5,12 Z'

/** Side of beef on a hook at (x, y), 86 k high, its back to the left; to the right when `sens` is -1. */
export function carcasse(x: number, y: number, k = 1, sens = 1): string {
  const p = (chemin: string) => placer(chemin, x, y, k, k * sens)
  return [
    ligne(p('0.5,-6 0.5,3'), { ep: 2.2 }),
    chair(p(DEMI_BOEUF)),
    ...[44, 50, 56, 62, 68].map((c) => trace(p(`M-6,${c} Q4,${c - 4} 14,${c + 2}`), { trait: BLANC, ep: 2 * k })),
  ].join('')
}

/** The animal as it hangs before skinning. */
export function bovinPendu(x: number, y: number, k = 1): string {
  const p = (chemin: string) => placer(chemin, x, y, k)
  return [
    ligne(p('0.5,-6 0.5,3'), { ep: 2.2 }),
    chair(p(DEMI_BOEUF)),
    chair(p('M-8,80 L4,80 L5,90 L1,100 L-5,100 L-9,90 Z')),
    trace(p('M-9,82 Q-15,82 -15,89 M5,82 Q11,82 11,89'), { ep: 2.4 }),
  ].join('')
}

/** Cow that stands on y, its tail at x, 66 k long. */
export function bovin(x: number, y: number, k = 1): string {
  const p = (chemin: string) => placer(chemin, x, y, k)
  return [
    trace(p('M6,-33 Q0,-28 1,-15'), { ep: 2 }),
    chair(
      p(
        'M8,-35 L42,-35 Q47,-35 50,-38 L57,-36 L66,-24 L63,-19 L55,-22 Q51,-16 48,-15 L48,0 L42,0 L42,-13 L18,-13 L18,0 L12,0 L12,-15 Q5,-20 5,-29 Z',
      ),
    ),
    trace(p('M51,-38 Q49,-45 54,-47'), { ep: 2.4 }),
    cercle(x + 57 * k, y - 30 * k, 1.5 * k, noir),
  ].join('')
}

/** Pig that stands on y, its tail at x, 60 k long. */
export function porc(x: number, y: number, k = 1): string {
  const p = (chemin: string) => placer(chemin, x, y, k)
  return [
    trace(p('M4,-20 Q-1,-21 0,-25 Q3,-27 3,-23'), { ep: 1.8 }),
    chair(
      p(
        'M4,-18 Q6,-32 24,-31 Q40,-32 46,-25 L55,-21 L60,-19 L60,-12 L52,-10 Q46,-6 43,-6 L43,0 L37,0 L36,-5 L18,-5 L17,0 L11,0 L11,-6 Q4,-9 4,-18 Z',
      ),
    ),
    polygone(p('42,-26 49,-34 50,-25'), { plein: COUL }),
    cercle(x + 52 * k, y - 18 * k, 1.4 * k, noir),
  ].join('')
}

const QUEUE = 'L-50,-20 L-44,0 L-50,20 Z'

/** Fish around (x, y), `l` long, its head to the right. */
export function poisson(x: number, y: number, l: number): string {
  const p = (chemin: string) => placer(chemin, x, y, l / 100)
  return [
    chair(p(`M-28,0 Q10,-40 50,0 Q10,40 -28,0 ${QUEUE}`)),
    trace(p('M26,-16 Q20,0 26,16'), { ep: 1.3 }),
    cercle(x + l * 0.36, y - l * 0.04, 1.4, noir),
  ].join('')
}

export const poissonEtete = (x: number, y: number, l: number): string =>
  chair(placer(`M-28,0 Q0,-30 26,-16 L26,16 Q0,30 -28,0 ${QUEUE}`, x, y, l / 100))
