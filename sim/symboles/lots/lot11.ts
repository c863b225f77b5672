/** Electrical works, machines, furnaces, vehicles, mineral processing. */
import { cercle, chemin, FIN, fond, ligne, path, rect, type Segment, TR, texte, traits } from '../outils.ts'
import type { Lot } from '../registre.ts'
import { dessinBatterie, dessinCondensateur, tousLes } from './communs.ts'
import { agv, chargementConteneur, transpalette, treuilBrouette, triporteur } from './lot11_engins.ts'
import {
  chaudiereTubesEau,
  cheminee,
  fourAffinage,
  fourArc,
  fourCoupellation,
  fourCreuset,
  fourFlash,
} from './lot11_fours.ts'
import {
  agitateurLateral,
  compresseurPiston,
  motopompe,
  pompeLobes,
  pompePiston,
  skidCombustible,
  vannePapillon,
  ventilateur,
} from './lot11_machines.ts'
import { autoclavePox, bacMilieuDense, cheminAutoclavePox, meulesVerticales, trommel } from './lot11_minerai.ts'

/**
 * Gathers the drawing functions of a second set of symbols under their string keys, and draws the
 * simpler electrical ones itself. The larger families, such as furnaces and vehicles, come from
 * sister modules and are only listed here. A drawing function takes a width and a height and
 * returns a string of markup, with later pieces painted over earlier ones. The earthing and filter
 * symbols share one earth mark, whose lowest bar lies 0.44 of its width below its top; both size
 * it from that figure to keep it in the box. Only the autoclave has an inner outline.
 */
export const lot11: Lot = {
  appareils: {
    ventilateur,
    mise_terre: miseTerre,
    chemin_cables: cheminCables,
    filtre_harmoniques: filtreHarmoniques,
    batteries,
    vanne_papillon: vannePapillon,
    pompe_piston: pompePiston,
    pompe_lobes: pompeLobes,
    motopompe,
    compresseur_piston: compresseurPiston,
    agitateur_lateral: agitateurLateral,
    skid_combustible: skidCombustible,
    four_arc: fourArc,
    four_flash: fourFlash,
    four_coupellation: fourCoupellation,
    four_affinage: fourAffinage,
    four_creuset: fourCreuset,
    cheminee,
    unite,
    transpalette,
    agv,
    triporteur,
    treuil_brouette: treuilBrouette,
    chargement_conteneur: chargementConteneur,
    bac_milieu_dense: bacMilieuDense,
    autoclave_pox: autoclavePox,
    chaudiere_tubes_eau: chaudiereTubesEau,
    trommel,
    meules_verticales: meulesVerticales,
  },
  interieurs: { autoclave_pox: cheminAutoclavePox },
}

/** Earth mark of width s. */
const terre = (x: number, y: number, s: number): string =>
  ligne(x - s / 2, y, x + s / 2, y, { sw: 1.7 }) +
  ligne(x - 0.32 * s, y + 0.22 * s, x + 0.32 * s, y + 0.22 * s, { sw: 1.5 }) +
  ligne(x - 0.14 * s, y + 0.44 * s, x + 0.14 * s, y + 0.44 * s, { sw: 1.3 })

/** Earthing: a bus and its rods, the first with a test link. */
function miseTerre(w: number, h: number): string {
  // One rod for about 80 units of width, from 2 to 5. With w = 240 and h = 60 there are 3 rods and
  // the earth marks are min(40, 30) = 30 wide.
  const n = Math.max(2, Math.min(5, Math.round(w / 80)))
  const s = Math.min((0.5 * w) / n, 0.5 * h)
  const b = Math.min(10, 0.4 * s)
  const bus = 0.2 * h
  // Foot of the rods, worked back from the bottom: the lowest bar of the mark is 0.44 s further
  // down and so lands on h - 1. For h = 60 and s = 30 the foot is at 45.8.
  const pied = h - 1 - 0.44 * s
  const piquet = (k: number): string => {
    const x = (w * (k + 0.5)) / n
    return ligne(x, bus, x, pied) + cercle(x, bus, 2, { fill: TR, stroke: 'none' }) + terre(x, pied, s)
  }
  // Same place as piquet(0), since w / 2 / n equals w * 0.5 / n. The test link must stay on that
  // rod if the spacing changes.
  const x = w / 2 / n
  const y = (bus + pied) / 2
  return [
    path(chemin`M0,${bus} L${w - 3},${bus} L${w - 3},${0.75 * h} L${w},${0.75 * h}`, { sw: 2 }),
    ...Array.from({ length: n }, (_, k) => piquet(k)),
    rect(x - b / 2, y - b, b, 2 * b, { sw: 1.2 }),
    path(
      chemin`M${x},${y - 0.6 * b} l0,${1.2 * b} M${x - 0.25 * b},${y + 0.3 * b} l${0.25 * b},${0.3 * b} l${0.25 * b},${-0.3 * b}`,
      {
        sw: 1,
      },
    ),
  ].join('')
}

/**
 * Seen from above: rails at the two edges, rungs across, and three cables running along. The
 * background goes down first, so the layers that follow stay visible on it.
 */
function cheminCables(w: number, h: number): string {
  const [haut, bas] = [0.12 * h, 0.88 * h]
  // Three groups of three slanted strokes, tall enough to cross all three cables (0.28 h to 0.72 h
  // against 0.34 h to 0.66 h). For w = 100 the first group runs from 18 to 24, 22 to 28 and 26 to
  // 32.
  const marques = [0.25, 0.5, 0.75].flatMap((part) =>
    [-4, 0, 4].map((d): Segment => [part * w + d - 3, 0.72 * h, part * w + d + 3, 0.28 * h]),
  )
  return [
    fond(chemin`M0,${haut} L${w},${haut} L${w},${bas} L0,${bas} Z`),
    traits(
      tousLes(12, 6, w).map((x) => [x, haut, x, bas]),
      { stroke: FIN, sw: 0.9 },
    ),
    ligne(0, haut, w, haut, { sw: 2.2 }),
    ligne(0, bas, w, bas, { sw: 2.2 }),
    ...[0.34, 0.5, 0.66].map((y) => ligne(0, y * h, w, y * h, { sw: 1.6 })),
    traits(marques, { sw: 1 }),
  ].join('')
}

/** Harmonic filter: coil and capacitor in series to earth. */
function filtreHarmoniques(w: number, h: number): string {
  const x = w / 2
  const s = Math.min(0.5 * w, 22)
  const e = Math.min(0.025 * h, 3)
  // Four half turns of height 2 r make up the coil: 4 * 0.075 h = 0.3 h, which is just the break
  // in the wire between 0.2 h and 0.5 h. Another number of turns needs another r. The arcs use
  // relative coordinates, so repeating the same text stacks them downwards.
  const r = 0.0375 * h
  // The earth mark is capped at (0.2 h - 2) / 0.44 so that its lowest bar ends no lower than h -
  // 2. That width is positive only for h above 10.
  return [
    rect(0, 0, w, h, { rx: 2, sw: 1.8 }),
    ligne(0.08 * w, 0.1 * h, 0.92 * w, 0.1 * h, { sw: 2.4 }),
    path(chemin`M${x},${0.2 * h}${chemin` a${r},${r} 0 0 1 0,${2 * r}`.repeat(4)}`, { sw: 1.5 }),
    path(
      chemin`M${x},${0.1 * h} L${x},${0.2 * h} M${x},${0.5 * h} L${x},${0.62 * h - e} M${x},${0.62 * h + e} L${x},${0.8 * h}`,
      { sw: 1.4 },
    ),
    dessinCondensateur(x, 0.62 * h, s, e),
    terre(x, 0.8 * h, Math.min(0.8 * s, (0.2 * h - 2) / 0.44)),
  ].join('')
}

/**
 * A case with two rows of cells under a small top box. Cell height s is limited by the row height
 * and by the slot width, and the thickness e follows from s, so neighbouring cells cannot touch.
 */
function batteries(w: number, h: number): string {
  const haut = 0.14 * h
  const b = h - haut
  const n = Math.max(2, Math.min(5, Math.round(w / 22)))
  const s = Math.min(0.22 * b, (0.6 * w) / n)
  const e = 0.3 * s
  const rangee = (y: number): string => {
    const elements = Array.from({ length: n }, (_, k) => 0.05 * w + (0.9 * w * (k + 0.5)) / n - e / 2)
    // The list holds wire ends in pairs: left margin, both sides of each cell, right margin. Its
    // length is always even, so alternating M and L draws the wire only between cells. With two
    // cells at 10 and 30, each 4 thick, and margins at 2 and 42, the strokes are 2 to 10, 14 to 30
    // and 34 to 42.
    const fils = [0.05 * w, ...elements.flatMap((x) => [x, x + e]), 0.95 * w]
    const d = fils.map((x, i) => chemin`${i % 2 ? 'L' : 'M'}${x},${y}`)
    return (
      path(d.join(' '), { sw: 1.2 }) +
      dessinBatterie(
        elements.map((x) => [x, y]),
        s,
        e,
      )
    )
  }
  return [
    rect(0.3 * w, 0, 0.4 * w, haut, { rx: 2, sw: 1.4 }),
    cercle(w / 2, haut / 2, Math.min(0.045 * h, 0.08 * w), { sw: 1.2 }),
    rect(0, haut, w, b, { rx: 2, sw: 1.8 }),
    rangee(haut + 0.38 * b),
    rangee(haut + 0.74 * b),
    texte(0.06 * w, haut + 0.17 * b, '+', { fs: 8, anchor: 'start' }),
    texte(0.94 * w, haut + 0.17 * b, '-', { fs: 9, anchor: 'end' }),
  ].join('')
}

/** Process unit: a block that stands for sheets of its own. */
function unite(w: number, h: number): string {
  const c = 0.22 * Math.min(w, h)
  // Corner of the front sheet. The back sheet is shifted by -0.25 c, so the front one is moved
  // half of that, 0.125 c, right and down from the centre, which keeps the pair centred. The back
  // sheet is drawn first and the text lines belong to the front one.
  const [x, y] = [w / 2 - 0.45 * c + 0.125 * c, h / 2 - 0.575 * c + 0.125 * c]
  const lignes = [0.3, 0.55, 0.8].map(
    (part): Segment => [x + 0.18 * c, y + part * 1.15 * c, x + 0.72 * c, y + part * 1.15 * c],
  )
  return [
    rect(1, 1, w - 2, h - 2, { rx: 6, sw: 2 }),
    rect(6, 6, w - 12, h - 12, { rx: 4, fill: 'none', sw: 1 }),
    rect(x - 0.25 * c, y - 0.25 * c, 0.9 * c, 1.15 * c, { sw: 1.2 }),
    rect(x, y, 0.9 * c, 1.15 * c, { sw: 1.2 }),
    traits(lignes, { stroke: FIN, sw: 0.8 }),
  ].join('')
}
