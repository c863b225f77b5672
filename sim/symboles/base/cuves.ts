/** Base drawings: tanks and vessels, most of them drawn by the vessel drawer in a smaller box. */
import { cuve, type PropsDessinCuve } from '../cuve.ts'
import { cercle, chemin, decaler, FIN, FOND, fond, ligne, path, rect, translater } from '../svg.ts'

/**
 * Draws vessels, mostly by giving the shared `cuve` drawer a smaller box and moving the result
 * into place. This type is that box, measured in the full w × h drawing. A body and its interior
 * take it from the same helper, so that the liquid lines up with the walls; `translater` then
 * shifts the body and `decaler` the interior path by the same x and y. The floating-roof tank
 * fills the whole box and the silo has its own path, so neither needs it.
 */
interface Cadre {
  x: number
  y: number
  w: number
  h: number
}

/** The tank below its motor, and inside its jacket when it has one. */
function cadreCuveAgitee(w: number, h: number, avecEnveloppe: boolean): Cadre {
  // Height kept for the motor: 16 at h = 100, but 10 at h = 50.
  const y = Math.min(16, 0.2 * h)
  const x = avecEnveloppe ? Math.min(5, 0.15 * w) : 0
  // Room below for the jacket, computed from the reduced size. With w = 60 and h = 100, y is 16
  // and x is 5, so bas = (10.08 + 8) / 2 + 1 = 10.04 and the tank is 50 × 73.96.
  const bas = avecEnveloppe ? (Math.min(0.12 * (h - y), 0.22 * (w - 2 * x)) + 8) / 2 + 1 : 0
  return { x, y, w: w - 2 * x, h: h - y - bas }
}

/** The vessel below its safety valve, beside its door. */
function cadreAutoclave(w: number, h: number): Cadre {
  // The bottom stays at 0.85 h whatever y is, which leaves room for the legs. The 8 units taken
  // from the width hold the door.
  const y = Math.min(26, 0.3 * h)
  return { x: 0, y, w: w - 8, h: 0.85 * h - y }
}

const corps = (props: PropsDessinCuve, c: Cadre): string => cuve({ props }, c.w, c.h).corps

/**
 * `forme` must be the one that the body uses, or the liquid will not match its outline.
 */
const interieur = (forme: string, c: Cadre): string => decaler(cuve({ props: { forme } }, c.w, c.h).interieur, c.x, c.y)

export function cuveAgitee(w: number, h: number): string {
  const c = cadreCuveAgitee(w, h, false)
  return translater(c.x, c.y, corps({ forme: 'verticale', agitateur: true, ciel: 'atmosphere' }, c))
}

export const interieurCuveAgitee = (w: number, h: number): string =>
  interieur('verticale', cadreCuveAgitee(w, h, false))

export function fermenteur(w: number, h: number): string {
  // `true` reserves the jacket margins and must agree with `interieurFermenteur`.
  const c = cadreCuveAgitee(w, h, true)
  const props: PropsDessinCuve = {
    forme: 'verticale',
    agitateur: true,
    double_enveloppe: true,
    ciel: 'ferme',
    soupape: false,
  }
  // Bubbles use c.w and c.h because they are shifted together with the body.
  const bulles = [0, 1, 2, 3].map((k) => cercle(c.w * (0.3 + 0.13 * k), 0.9 * c.h, 1.6, { stroke: FIN, sw: 0.8 }))
  return translater(c.x, c.y, corps(props, c) + bulles.join(''))
}

export const interieurFermenteur = (w: number, h: number): string => interieur('verticale', cadreCuveAgitee(w, h, true))

export function autoclave(w: number, h: number): string {
  const c = cadreAutoclave(w, h)
  const bas = c.y + c.h
  return [
    translater(c.x, c.y, corps({ forme: 'horizontale', ciel: 'pressurise', soupape: true }, c)),
    rect(w - 7, c.y + 0.18 * c.h, 6, 0.64 * c.h, { rx: 2 }),
    ligne(0.2 * w, bas, 0.2 * w, h - 1),
    ligne(0.75 * w, bas, 0.75 * w, h - 1),
  ].join('')
}

export const interieurAutoclave = (w: number, h: number): string => interieur('horizontale', cadreAutoclave(w, h))

export function bacToitFlottant(w: number, h: number): string {
  return fond(chemin`M0,0 L0,${h} L${w},${h} L${w},0 Z`) + cuve({ props: { forme: 'toit_flottant' } }, w, h).corps
}

export const cheminSilo = (w: number, h: number): string =>
  chemin`M0,${0.08 * h} L${w / 2},0 L${w},${0.08 * h} L${w},${0.65 * h} L${0.56 * w},${h} L${0.44 * w},${h} L0,${0.65 * h} Z`

export const silo = (w: number, h: number): string => path(cheminSilo(w, h), { fill: FOND, sw: 1.8 })
