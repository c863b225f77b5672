/** Heat exchange, boilers and burners. */
import { chemin, FIN, FOND, ligne, path, rect, rotor, type Segment, texte, traits } from '../outils.ts'
import type { Lot } from '../registre.ts'
import { tousLes } from './communs.ts'
import { cheminBac, cheminTonneau, dessinBuses, dessinFlamme, divisions, interieurBac } from './communs_b.ts'
import {
  bassinAeration,
  biodisques,
  cheminBiodisques,
  generateurOzone,
  litBacterien,
  litsSechage,
  reacteurUv,
  uasb,
} from './lot5_eau.ts'
import {
  armoireSechage,
  cheminLitFluidise,
  congelateurSpirale,
  conteneur,
  fourRotatif,
  groupeFroid,
  litFluidise,
  sechoirCylindre,
} from './lot5_sechage.ts'

/**
 * Registers the symbols of this lot under their keys: appareils holds the drawing functions,
 * interieurs the outline of the inside for those that have one, and each key there also exists in
 * appareils. The inner outlines mostly repeat fractions from the drawings, so a change to a vessel
 * must be made in both. The functions below are hoisted and can be listed here, but berceaux is a
 * const: tubulaire and chaudiere must not be called before the module has finished loading.
 */
export const lot5: Lot = {
  appareils: {
    tubulaire,
    aerorefrigerant,
    economiseur,
    injecteur_vapeur: injecteurVapeur,
    chaudiere,
    four_rotatif: fourRotatif,
    lit_fluidise: litFluidise,
    reacteur_uv: reacteurUv,
    tour_refroidissement: tourRefroidissement,
    congelateur_spirale: congelateurSpirale,
    armoire_sechage: armoireSechage,
    sechoir_cylindre: sechoirCylindre,
    groupe_froid: groupeFroid,
    conteneur,
    bruleur,
    generateur_ozone: generateurOzone,
    bassin_aeration: bassinAeration,
    lit_bacterien: litBacterien,
    uasb,
    biodisques,
    lits_sechage: litsSechage,
  },
  interieurs: {
    // The shell of chaudiere, 2 units inside: for w = 200 and h = 100 the drawing spans 28 to 160
    // across and this path 30 to 158.
    chaudiere: (w, h) => cheminTonneau(0.14 * w + 2, 0.3 * h + 2, 0.8 * w - 2, 0.82 * h - 2),
    lit_fluidise: cheminLitFluidise,
    // Follows the shell in reacteurUv with the same inset of 2.
    reacteur_uv: (w, h) => cheminTonneau(0.04 * w + 2, 0.3 * h + 2, 0.86 * w - 2, 0.78 * h - 2),
    // Covers only the basin, from 0.82h, where the casing of the tower ends.
    tour_refroidissement: (w, h) => interieurBac(2, 0.82 * h, w - 2, h - 2),
    // The tank is drawn from the very top, so the upper 8 percent stay outside this area.
    bassin_aeration: (w, h) => interieurBac(2, 0.08 * h, w - 2, h - 2),
    // Lies 0.02h inside the rim and floor that litBacterien draws at 0.25h and 0.9h.
    lit_bacterien: (w, h) => interieurBac(2, 0.27 * h, w - 2, 0.88 * h),
    uasb: (w, h) => interieurBac(2, 0.08 * h, w - 2, h - 2),
    // Z closes the inset trough, which biodisques itself strokes without it.
    biodisques: (w, h) => `${cheminBiodisques(w, h, 2)} Z`,
    // Ends at 0.8h, on the line litsSechage draws under the sludge, so the layers below stay out.
    lits_sechage: (w, h) => interieurBac(2, 0.42 * h, w - 2, 0.8 * h),
  },
}

/** Two saddles from a shell down to the ground. */
const berceaux = (x1: number, x2: number, haut: number, h: number): string =>
  traits(
    [
      [x1, haut, x1, h],
      [x2, haut, x2, h],
    ],
    { sw: 2.2 },
  )

/** Shell-and-tube exchanger: the tubes are fed by the parted head on the left. */
function tubulaire(w: number, h: number): string {
  // The tube plates; the shell lies between them and the heads reach 0.12w beyond, to 0.05w and
  // 0.95w.
  const [x1, x2] = [0.17 * w, 0.83 * w]
  const [haut, bas] = [0.28 * h, 0.76 * h]
  const [l, d] = [x2 - x1, bas - haut]
  // Builds one head, to the left for sens = -1 and to the right for 1: a straight collar of 0.06w,
  // then half an ellipse.
  const tete = (x: number, sens: 1 | -1): string => {
    const droit = x + sens * 0.06 * w
    // The path runs down the outer side, so the sweep flag must change with sens for the curve to
    // bulge away from the shell.
    return chemin`M${x},${haut} L${droit},${haut} A${0.06 * w},${d / 2} 0 0 ${sens > 0 ? 1 : 0} ${droit},${bas} L${x},${bas} Z`
  }
  // The nozzles take this value negative on an upper wall and positive on a lower one.
  const n = 0.16 * h
  // The two baffles start from opposite walls and cover 0.7d each, so they overlap and force a
  // winding path between the shell nozzles at opposite ends. The line at mid-height parts the left
  // head between its two nozzles; these sit at 0.116w because the straight collar begins at 0.11w.
  return [
    berceaux(x1 + 0.3 * l, x1 + 0.62 * l, bas, h),
    path(`${tete(x1, -1)} ${tete(x2, 1)}`, { fill: FOND, sw: 1.8 }),
    rect(x1, haut, l, d, { sw: 1.8 }),
    ligne(0.05 * w, haut + d / 2, x1, haut + d / 2),
    traits(
      divisions(5).map((part): Segment => [x1, haut + part * d, x2, haut + part * d]),
      { stroke: FIN, sw: 0.9 },
    ),
    traits([
      [x1 + 0.36 * l, haut, x1 + 0.36 * l, haut + 0.7 * d],
      [x1 + 0.64 * l, bas, x1 + 0.64 * l, bas - 0.7 * d],
    ]),
    dessinBuses([
      [x1 + 0.14 * l, haut, -n],
      [x1 + 0.86 * l, bas, n],
      [0.116 * w, haut, -n],
      [0.116 * w, bas, n],
    ]),
  ].join('')
}

/** Air cooler: fans below the finned tubes. */
function aerorefrigerant(w: number, h: number): string {
  const [haut, bas] = [0.06 * h, 0.3 * h]
  // A wide cooler gets two fans: w = 140 and h = 100 gives two, w = 130 still one.
  const ventilateurs = w > 1.3 * h ? [0.33, 0.67] : [0.5]
  // The fans share 0.66w, less 4 units each for a gap. With w = 200 and two fans l is 62, so the
  // rings span 35 to 97 and 103 to 165.
  const l = (0.66 * w) / ventilateurs.length - 4
  const m = Math.min(8, l)
  // Ring, shaft and motor hang from the same x, and the fan radius is capped by the ring so that
  // the blades stay within it.
  const ventilateur = (x: number): string =>
    rect(x - l / 2, 0.54 * h - 3, l, 6, { rx: 3, sw: 1.4 }) +
    ligne(x, 0.54 * h + 3, x, 0.66 * h) +
    rect(x - m / 2, 0.66 * h, m, 0.12 * h, { rx: 1, sw: 1.2 }) +
    texte(x, 0.72 * h, 'M', { fs: Math.min(6, 0.1 * h) }) +
    rotor(x, 0.54 * h, Math.min(0.3 * l, 7), 'croix')
  // The hood starts at the underside of the tubes and narrows towards the fans.
  const plenum = chemin`M${0.06 * w},${bas} L${0.94 * w},${bas} L${0.84 * w},${0.5 * h} L${0.16 * w},${0.5 * h} Z`
  return [
    traits(
      [
        [0.12 * w, 0.42 * h, 0.12 * w, h],
        [0.88 * w, 0.42 * h, 0.88 * w, h],
      ],
      { sw: 1.8 },
    ),
    path(plenum, { fill: FOND, sw: 1.4 }),
    rect(0.06 * w, haut, 0.88 * w, bas - haut, { sw: 1.8 }),
    traits(
      tousLes(4, 0.06 * w + 4, 0.94 * w - 2).map((x): Segment => [x, haut, x, bas]),
      { stroke: FIN, sw: 0.8 },
    ),
    rect(0, haut - 3, 0.06 * w, bas - haut + 6),
    rect(0.94 * w, haut - 3, 0.06 * w, bas - haut + 6),
    ...ventilateurs.map((part) => ventilateur(part * w)),
  ].join('')
}

/** Feed water is warmed in the flue. */
function economiseur(w: number, h: number): string {
  const carneau = chemin`M${0.2 * w},${h} L${0.2 * w},${0.3 * h} L${0.36 * w},${0.18 * h} L${0.36 * w},0 L${0.64 * w},0 L${0.64 * w},${0.18 * h} L${0.8 * w},${0.3 * h} L${0.8 * w},${h} Z`
  // Even passes run to the left and odd ones back, and each L to the next start draws the bend.
  // The last pass, k = 4, goes on to x = 0; with another number of passes both this index and the
  // outlet side would have to be reconsidered.
  const passes = [0.92, 0.805, 0.69, 0.575, 0.46].map((y, k) => {
    const [debut, fin] = k % 2 ? [0.27, 0.73] : [0.73, 0.27]
    return chemin`L${w * debut},${y * h} L${w * (k === 4 ? 0 : fin)},${y * h}`
  })
  // The passes contain only L commands, so the M at the right edge must come first; it also draws
  // the inlet at the height of the first pass.
  return [
    path(carneau, { fill: FOND, sw: 1.8 }),
    path(chemin`M${w},${0.92 * h} ${passes.join(' ')}`, { sw: 1.6 }),
  ].join('')
}

/** Steam is blown into the product, which then stays hot in the holding tube. */
function injecteurVapeur(w: number, h: number): string {
  // Axis of the product line: it enters and leaves at this height, and the injector body, from
  // 0.46h to 0.74h, is centred on it.
  const y = 0.6 * h
  const [x1, x2] = [0.3 * w, 0.5 * w]
  // The tube goes up, down and up again between 0.2h and 0.95h, then returns to y so that the
  // outlet is level with the inlet.
  const maintien = chemin`M${x2},${y} L${0.56 * w},${y} L${0.56 * w},${0.2 * h} L${0.68 * w},${0.2 * h} L${0.68 * w},${0.95 * h} L${0.8 * w},${0.95 * h} L${0.8 * w},${0.2 * h} L${0.92 * w},${0.2 * h} L${0.92 * w},${y} L${w},${y}`
  return [
    ligne(0, y, x1, y, { sw: 2 }),
    path(maintien, { sw: 2 }),
    rect(x1, 0.46 * h, x2 - x1, 0.28 * h, { rx: 3, sw: 1.8 }),
    path(chemin`M${0.4 * w},${0.46 * h} L${0.4 * w},${0.04 * h} M${0.4 * w - 3},${0.04 * h} l6,0`, { sw: 1.8 }),
    path(chemin`M${0.35 * w},${0.48 * h} L${0.45 * w},${0.48 * h} L${0.4 * w},${0.66 * h} Z`, { fill: FOND, sw: 1.2 }),
    texte(0.47 * w, 0.1 * h, 'V', { fs: Math.min(8, 0.16 * h), fill: FIN }),
  ].join('')
}

/** Fire-tube boiler. */
function chaudiere(w: number, h: number): string {
  // Shell limits, repeated in the chaudiere entry of interieurs.
  const [x1, x2] = [0.14 * w, 0.8 * w]
  const [haut, bas] = [0.3 * h, 0.82 * h]
  const [l, d] = [x2 - x1, bas - haut]
  // Top of the fire tube, which takes up 0.52d to 0.8d and so lies below the dashed water line at
  // 0.28d. Tube, flame and burner box share the axis foyer + 0.14d: the box starts 0.04d higher
  // and is 0.36d tall.
  const foyer = haut + 0.52 * d
  // The rear box begins 2 units inside the shell and is drawn before it, so the filled shell
  // covers the overlap.
  return [
    berceaux(0.32 * w, 0.66 * w, bas, h),
    rect(0.825 * w, 0, 0.07 * w, haut + 0.1 * d, { sw: 1.4 }),
    rect(x2 - 2, haut + 0.08 * d, 0.12 * w + 2, 0.84 * d, { sw: 1.8 }),
    path(cheminTonneau(x1, haut, x2, bas), { fill: FOND, sw: 1.8 }),
    ligne(x1 + 0.06 * l, haut + 0.28 * d, x2 - 0.06 * l, haut + 0.28 * d, { stroke: FIN, sw: 1, dash: '4 3' }),
    rect(x1 + 3, foyer, 0.68 * l, 0.28 * d, { rx: 0.14 * d, sw: 1.4 }),
    dessinFlamme(x1 + 8, foyer + 0.14 * d, 0.45 * l, 0.1 * d),
    rect(0.02 * w, foyer - 0.04 * d, 0.12 * w + 3, 0.36 * d, { rx: 2 }),
    dessinBuses([[0.45 * w, haut, -0.16 * h]]),
  ].join('')
}

/** The fan on top draws air through the fill, against the falling water. */
function tourRefroidissement(w: number, h: number): string {
  const [x1, x2] = [0.08 * w, 0.92 * w]
  const jets = tousLes(0.12 * w, 0.14 * w, 0.87 * w).map(
    (x) => chemin`M${x - 2.5},${0.29 * h + 4} L${x},${0.29 * h} L${x + 2.5},${0.29 * h + 4}`,
  )
  // Each line leans 0.1w to the right, so that much is taken off the end of the range to keep the
  // upper ends inside the casing.
  const garnissage = tousLes(6, x1 + 3, x2 - 3 - 0.1 * w).map((x): Segment => [x, 0.6 * h, x + 0.1 * w, 0.38 * h])
  // The slats slope down outwards on both sides, hence the opposite signs; they fill the height
  // between the fill at 0.6h and the basin at 0.8h.
  const persiennes = [0.64, 0.69, 0.74, 0.79].flatMap((y): Segment[] => [
    [x1 - 3, y * h + 2, x1 + 3, y * h - 2],
    [x2 - 3, y * h - 2, x2 + 3, y * h + 2],
  ])
  // The fan radius of at most 0.07h around 0.11h keeps the blades within the stack, which ends at
  // 0.2h.
  return [
    rect(x1, 0.2 * h, x2 - x1, 0.62 * h, { sw: 1.8 }),
    rect(0.3 * w, 0, 0.4 * w, 0.2 * h, { sw: 1.6 }),
    ligne(0.34 * w, 0.11 * h, 0.66 * w, 0.11 * h, { sw: 1.6 }),
    ligne(x1, 0.29 * h, x2, 0.29 * h, { sw: 1.6 }),
    path(jets.join(' '), { stroke: FIN, sw: 0.9 }),
    traits(garnissage, { stroke: FIN, sw: 0.9 }),
    traits(persiennes, { stroke: FIN, sw: 1 }),
    path(cheminBac(0, 0.8 * h, w, h), { sw: 1.8 }),
    rotor(w / 2, 0.11 * h, Math.min(0.12 * w, 0.07 * h), 'croix'),
  ].join('')
}

/** Burner in the furnace wall, fed with air from above and with fuel from the left. */
function bruleur(w: number, h: number): string {
  // The two faces of the furnace wall: the burner body ends on x1 and the flame starts on x2.
  const [x1, x2] = [0.5 * w, 0.57 * w]
  const mur = { fill: '#E2E8F0' }
  // The wall leaves an opening from 0.3h to 0.7h. The slanted lines widen from 0.38h and 0.62h to
  // exactly these edges, forming the throat the flame leaves from.
  return [
    rect(0.12 * w, 0.24 * h, 0.38 * w, 0.52 * h, { sw: 1.8 }),
    rect(x1, 0, x2 - x1, 0.3 * h, mur),
    rect(x1, 0.7 * h, x2 - x1, 0.3 * h, mur),
    traits([
      [x1, 0.38 * h, x2, 0.3 * h],
      [x1, 0.62 * h, x2, 0.7 * h],
    ]),
    dessinBuses([[0.3 * w, 0.24 * h, -0.2 * h]]),
    ligne(0, 0.5 * h, 0.52 * w, 0.5 * h, { sw: 2 }),
    ligne(0.46 * w, 0.42 * h, 0.46 * w, 0.58 * h, { sw: 1.8 }),
    dessinFlamme(x2, 0.5 * h, 0.42 * w, 0.2 * h),
  ].join('')
}
