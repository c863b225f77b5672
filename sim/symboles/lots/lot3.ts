/** Separation: centrifuges, settlers, flotation, drums, classifiers. */
import {
  cercle,
  chemin,
  cuve,
  decaler,
  FIN,
  FOND,
  fond,
  groupeRotor,
  incliner,
  ligne,
  type Point,
  path,
  rect,
  rotor,
  type Segment,
  texte,
  traits,
  translater,
} from '../outils.ts'
import type { Lot } from '../registre.ts'
import { bulles, cheminColonne, grains, tousLes } from './communs.ts'
import {
  adsorbeur,
  cheminAdsorbeur,
  cheminCartouche,
  colonneGarnissage,
  degrilleur,
  electrofiltre,
  filtreCartouche,
  filtreDisques,
  filtreManches,
  filtreSable,
  grizzly,
  interieurDisques,
} from './lot3_filtres.ts'

/**
 * Links symbol keys to drawing functions that take a width and a height. Those under appareils
 * join the output of the drawing helpers into one markup string, in which later parts paint over
 * earlier ones. Those under interieurs return a closed outline, as path data, of the space the
 * walls hold. The two mostly agree by repeating the same fractions of w and h, so a wall moved in
 * one has to move in the other.
 */
export const lot3: Lot = {
  appareils: {
    decanteur_centrifuge: decanteurCentrifuge,
    separateur_assiettes: separateurAssiettes,
    epaississeur,
    decanteur_lamellaire: decanteurLamellaire,
    flottation_air_dissous: flottationAirDissous,
    separateur_api: separateurApi,
    ballon_horizontal: ballonHorizontal,
    ballon_vertical: ballonVertical,
    dessaleur,
    melangeur_decanteur: melangeurDecanteur,
    classificateur_rateaux: classificateurRateaux,
    classificateur_vis: classificateurVis,
    classificateur_air: classificateurAir,
    colonne_garnissage: colonneGarnissage,
    filtre_disques: filtreDisques,
    filtre_cartouche: filtreCartouche,
    filtre_manches: filtreManches,
    electrofiltre,
    filtre_sable: filtreSable,
    adsorbeur,
    degrilleur,
    grizzly,
  },
  interieurs: {
    epaississeur: interieurEpaississeur,
    decanteur_lamellaire: interieurLamellaire,
    flottation_air_dissous: interieurFlottation,
    separateur_api: interieurApi,
    // Only the top 0.8 of the height is drum, as in ballonHorizontal; the boot below it stays out
    // of the inner outline.
    ballon_horizontal: (w, h) => ballonFerme('horizontale', w, 0.8 * h).interieur,
    ballon_vertical: (w, h) => ballonFerme('verticale', w, h).interieur,
    dessaleur: interieurDessaleur,
    melangeur_decanteur: interieurMelangeur,
    colonne_garnissage: (w, h) => cheminColonne(0, 0, w, h),
    filtre_disques: interieurDisques,
    filtre_cartouche: cheminCartouche,
    // filtreSable makes its own cuve call with the same shape and size, so a change to that vessel
    // must be repeated here. The outline takes in the room under the filter floor too.
    filtre_sable: (w, h) => ballonFerme('verticale', w, h).interieur,
    adsorbeur: cheminAdsorbeur,
  },
}

/** Closed vessel without vent or safety valve. */
function ballonFerme(forme: 'horizontale' | 'verticale', w: number, h: number) {
  return cuve({ props: { forme, ciel: 'ferme', soupape: false } }, w, h)
}

const ROUGE = '#DC2626'

/** Decanter centrifuge: liquid leaves at the cylinder, solids at the tip of the cone. */
function decanteurCentrifuge(w: number, h: number): string {
  const a = 0.45 * h
  const s = Math.min(0.3 * h, 0.2 * w)
  const [x1, x2, x3] = [0.12 * w, 0.62 * w, 0.94 * w]
  const bol = chemin`M${x1},${a - s} L${x2},${a - s} L${x3},${a - 0.4 * s} L${x3},${a + 0.4 * s} L${x2},${a + s} L${x1},${a + s} Z`
  // Half-height of the bowl at x: constant along the cylinder, then falling in a straight line to
  // 0.4 s at x3. Halfway along the cone with s = 30 it gives 30 * (1 - 0.3) = 21. A flight asks
  // for it at both of its ends, which keeps them on the wall in the cone as well.
  const rayon = (x: number): number => (x < x2 ? s : s * (1 - (0.6 * (x - x2)) / (x3 - x2)))
  // The pitch is a ninth of the bowl's length but at least 6, which takes over below w of about
  // 66. A flight leans 4 to the right, so the range stops 6 before the tip.
  const spires = tousLes(Math.max(6, (0.82 * w) / 9), x1 + 4, x3 - 6)
  const bas = Math.min(0.86 * h, a + s + 0.14 * h)
  const sortie = (x: number, haut: number): string =>
    chemin`M${x},${haut} L${x},${bas} M${x - 2.5},${bas - 3} L${x},${bas} L${x + 2.5},${bas - 3}`
  return [
    path(bol, { fill: FOND, sw: 1.8 }),
    ligne(0, a, w, a, { stroke: FIN, sw: 0.8 }),
    traits(
      spires.map((x) => [x, a + rayon(x), x + 4, a - rayon(x + 4)]),
      { sw: 1.1 },
    ),
    rect(0, a - s / 2, 0.096 * w, s, { rx: 2 }),
    path(`${sortie(x1 + 4, a + s)} ${sortie(x3 - 3, a + 0.45 * s)}`, { sw: 1.4 }),
    traits([
      [0.3 * w, a + s, 0.3 * w, 0.9 * h],
      [0.55 * w, a + s, 0.55 * w, 0.9 * h],
    ]),
    rect(0.2 * w, 0.9 * h, 0.6 * w, 0.08 * h, { fill: '#E2E8F0', sw: 1.4 }),
    rotor(0.048 * w, a, Math.min(0.35 * s, 0.036 * w), 'croix'),
  ].join('')
}

/** Disc stack separator. */
function separateurAssiettes(w: number, h: number): string {
  const x = w / 2
  const s = Math.min(0.46 * w, 0.42 * h)
  const bol = chemin`M${x - 0.55 * s},${0.08 * h} L${x + 0.55 * s},${0.08 * h} L${x + s},${0.42 * h} L${x + 0.6 * s},${0.74 * h} L${x - 0.6 * s},${0.74 * h} L${x - s},${0.42 * h} Z`
  // The discs are chevrons reaching 0.7 s to either side. The bowl has narrowed to exactly 0.7 s
  // at 0.66 h, so a lower disc would cut through its wall.
  const assiettes = tousLes(Math.max(4, 0.07 * h), 0.24 * h, 0.66 * h).map(
    (y) => chemin`M${x - 0.7 * s},${y} L${x},${y - 0.06 * h} L${x + 0.7 * s},${y}`,
  )
  return [
    path(bol, { fill: FOND, sw: 1.8 }),
    path(assiettes.join(' '), { sw: 1 }),
    ligne(x, 0, x, 0.84 * h, { sw: 1.6 }),
    rect(x - 0.5 * s, 0.8 * h, s, 0.18 * h, { rx: 2 }),
    rotor(x, 0.42 * h, 0.25 * s, 'croix'),
  ].join('')
}

/** Thickener. */
function epaississeur(w: number, h: number): string {
  const x = w / 2
  const pont = 0.07 * h
  const l = Math.min(14, 0.3 * w)
  const b = Math.min(10, 0.2 * h)
  // The rake arms run from fondBras near the wall down to creux at the centre. There they keep 5
  // above the floor at 0.92 h, which leaves room for blades 3 long.
  const [bord, fondBras, creux] = [0.06 * w, 0.66 * h - 2, 0.92 * h - 5]
  // Blades hang in mirrored pairs at sixths of the arm; the centre (k = 0) and the tip (k = 6) get
  // none. With w = 200, h = 100 and k = 3, dx is -44, so the pair hangs at 56 and 144 from y =
  // 75.5.
  const lames = [1, 2, 3, 4, 5].flatMap((k): Segment[] => {
    const dx = (bord - x) * (k / 6)
    const y = creux + (fondBras - creux) * (k / 6)
    return [
      [x + dx, y, x + dx, y + 3],
      [x - dx, y, x - dx, y + 3],
    ]
  })
  return [
    path(
      chemin`M0,${0.2 * h} L0,${0.66 * h} L${x - 3},${0.92 * h} L${x + 3},${0.92 * h} L${w},${0.66 * h} L${w},${0.2 * h}`,
      { sw: 1.8 },
    ),
    rect(0.9 * w, 0.18 * h, 0.1 * w, 0.07 * h, { sw: 1.2 }),
    ligne(0, pont, w, pont, { sw: 1.6 }),
    rect(x - 0.07 * w, pont, 0.14 * w, 0.26 * h, { fill: 'none', stroke: FIN, sw: 1 }),
    ligne(x, pont, x, 0.92 * h - 4),
    rect(x - l / 2, pont - b, l, b, { rx: 2, sw: 1.4 }),
    texte(x, pont - b / 2, 'M', { fs: Math.min(7, 0.8 * b) }),
    path(chemin`M${bord},${fondBras} L${x},${creux} L${w - bord},${fondBras}`, { sw: 1.4 }),
    traits(lames, { sw: 1 }),
    ligne(x, 0.92 * h, x, h, { sw: 1.6 }),
  ].join('')
}

function interieurEpaississeur(w: number, h: number): string {
  // Same corners as the tank in epaississeur, drawn in by 1 at the walls and the floor, and closed
  // straight across the rim.
  const [haut, coin, bas] = [0.2 * h, 0.66 * h, 0.92 * h - 1]
  return chemin`M1,${haut} L1,${coin} L${w / 2 - 3},${bas} L${w / 2 + 3},${bas} L${w - 1},${coin} L${w - 1},${haut} Z`
}

function decanteurLamellaire(w: number, h: number): string {
  const tank = chemin`M0,0 L0,${0.68 * h} L${0.44 * w},${h} L${0.56 * w},${h} L${w},${0.68 * h} L${w},0`
  // A plate runs 0.24 h to the right while it rises 0.4 h, about 59 degrees whatever the width.
  // Taking 0.24 h off the end of the range keeps the top of the last plate within 0.95 w.
  const lamelles = tousLes(Math.max(5, w / 12), 0.12 * w, 0.95 * w - 0.24 * h)
  return [
    path(tank, { sw: 1.8 }),
    traits(
      lamelles.map((x) => [x, 0.58 * h, x + 0.24 * h, 0.18 * h]),
      { sw: 1.2 },
    ),
    ligne(0.02 * w, 0.08 * h, 0.98 * w, 0.08 * h, { stroke: FIN, sw: 0.8, dash: '6 3' }),
  ].join('')
}

function interieurLamellaire(w: number, h: number): string {
  const coin = 0.68 * h
  return chemin`M1,1 L1,${coin} L${0.44 * w},${h - 1} L${0.56 * w},${h - 1} L${w - 1},${coin} L${w - 1},1 Z`
}

function flottationAirDissous(w: number, h: number): string {
  const raclettes = tousLes(Math.max(8, w / 8), 0.14 * w, 0.92 * w)
  // Bubble centres as fractions of w and h. Their heights of 0.46 to 0.9 lie between the floating
  // layer, which ends at 0.32 h, and the floor at 0.98 h.
  const nuage = [
    [0.12, 0.6],
    [0.2, 0.86],
    [0.27, 0.48],
    [0.33, 0.7],
    [0.42, 0.9],
    [0.46, 0.56],
    [0.53, 0.76],
    [0.6, 0.46],
    [0.66, 0.88],
    [0.72, 0.64],
    [0.8, 0.8],
    [0.86, 0.52],
  ] as const
  return [
    rect(0, 0.22 * h, w, 0.76 * h, { fill: 'none', sw: 1.8 }),
    rect(0.02 * w, 0.24 * h, 0.96 * w, 0.08 * h, { fill: '#E2E8F0', stroke: FIN, sw: 0.8 }),
    ligne(0.04 * w, 0.1 * h, 0.96 * w, 0.1 * h),
    cercle(0.04 * w, 0.1 * h, Math.min(3, 0.08 * h), { sw: 1.2 }),
    cercle(0.96 * w, 0.1 * h, Math.min(3, 0.08 * h), { sw: 1.2 }),
    traits(
      raclettes.map((x) => [x, 0.1 * h, x, 0.2 * h]),
      { sw: 1.2 },
    ),
    bulles(
      nuage.map(([x, y]) => [x * w, y * h]),
      1.5,
    ),
    rect(0.86 * w, 0.22 * h, 0.14 * w, 0.14 * h, { fill: 'none', sw: 1.2 }),
  ].join('')
}

function interieurFlottation(w: number, h: number): string {
  const [haut, bas] = [0.22 * h + 1, 0.98 * h - 1]
  return chemin`M1,${haut} L${w - 1},${haut} L${w - 1},${bas} L1,${bas} Z`
}

/** API separator: oil floats between the two baffles, sludge settles. */
function separateurApi(w: number, h: number): string {
  const godet = Math.min(8, 0.1 * w)
  const x = 0.6 * w
  const boues = tousLes(Math.max(6, w / 14), 0.28 * w, 0.82 * w).map((gx): Point => [gx, 0.93 * h])
  // The first baffle leaves a gap under its end at 0.62 h, while the second stands on the floor
  // and starts at 0.45 h, so the way through leads under one and over the other.
  return [
    path(chemin`M0,${0.12 * h} L0,${h} L${w},${h} L${w},${0.12 * h}`, { sw: 1.8 }),
    ligne(0.22 * w, 0.12 * h, 0.22 * w, 0.62 * h),
    ligne(0.86 * w, 0.45 * h, 0.86 * w, h),
    ligne(0.24 * w, 0.3 * h, 0.84 * w, 0.3 * h, { stroke: '#B45309', sw: 1.4, dash: '4 2' }),
    path(
      chemin`M${x - godet / 2},${0.3 * h} l0,${godet / 2} l${godet},0 l0,${-godet / 2} M${x},${0.3 * h + godet / 2} L${x},${0.04 * h}`,
      { sw: 1.4 },
    ),
    grains(boues, 1.3),
  ].join('')
}

function interieurApi(w: number, h: number): string {
  return chemin`M1,${0.12 * h} L${w - 1},${0.12 * h} L${w - 1},${h - 1} L1,${h - 1} Z`
}

/** Three-phase drum: deflector, weir and water boot. */
function ballonHorizontal(w: number, h: number): string {
  const x = 1.4 * Math.min(0.14 * w, 0.36 * h)
  const d = Math.min(16, 0.26 * h)
  // The drum takes the upper 0.8 h and the boot hangs from its underside. The weir rises from the
  // drum's bottom and stops at 0.32 h, leaving a passage over it. The stub at -5 reaches outside
  // the symbol's box.
  return [
    ballonFerme('horizontale', w, 0.8 * h).corps,
    ligne(0.68 * w, 0.32 * h, 0.68 * w, 0.8 * h),
    rect(0.3 * w, 0.8 * h, 0.12 * w, 0.2 * h, { rx: 3 }),
    ligne(w / 2, 0, w / 2, -5),
    path(chemin`M${x},${0.12 * h} q${d / 3},${d / 2} 0,${d}`, { sw: 1.4 }),
  ].join('')
}

/** Knock-out drum with its mist pad. */
function ballonVertical(w: number, h: number): string {
  const haut = Math.min(0.12 * h, 0.22 * w) + 0.04 * h
  const b = 0.07 * h
  const hachures = tousLes(4, 0.08 * w + 2, 0.92 * w - 3)
  return [
    ballonFerme('verticale', w, h).corps,
    rect(0.08 * w, haut, 0.84 * w, b, { fill: 'none', sw: 1 }),
    traits(
      hachures.map((x) => [x, haut + b, x + 2, haut]),
      { stroke: FIN, sw: 0.6 },
    ),
    path(chemin`M0,${0.45 * h} L${0.3 * w},${0.45 * h} l${0.12 * w},${0.08 * h}`, { sw: 1.4 }),
    ligne(w / 2, 0, w / 2, -5),
    ligne(w / 2, h, w / 2, h + 5),
  ].join('')
}

/** Room for the transformer above the drum. */
const margeTransfo = (h: number): number => Math.min(15, 0.22 * h)

/** Electrostatic desalter. */
function dessaleur(w: number, h: number): string {
  const p = margeTransfo(h)
  const d = h - p
  // part counts from the top of the drum, not of the symbol. With h = 100, p is 15 and d is 85, so
  // the grid at 0.32 lies at 15 + 27.2 = 42.2.
  const grille = (part: number): string =>
    ligne(0.18 * w, p + part * d, 0.82 * w, p + part * d, { sw: 1.3, dash: '5 2' })
  // The bolt is 4 e high and starts e below the transformer's top edge, so a box of height p - 4 =
  // 6 e leaves e above and below it. This needs p above 4, that is h above about 18.2.
  const e = (p - 4) / 6
  return [
    translater(0, p, ballonFerme('horizontale', w, d).corps),
    grille(0.32),
    grille(0.5),
    ligne(w / 2, p - 2, w / 2, p + 0.32 * d, { sw: 1.2 }),
    rect(0.44 * w, 2, 0.12 * w, p - 4, { rx: 1.5, sw: 1.4 }),
    path(chemin`M${w / 2 + e},${2 + e} l${-2 * e},${2 * e} l${2 * e},0 l${-2 * e},${2 * e}`, {
      stroke: ROUGE,
      sw: 1.2,
    }),
  ].join('')
}

function interieurDessaleur(w: number, h: number): string {
  const p = margeTransfo(h)
  // The drum outline is computed from y = 0, so it needs the same shift p that dessaleur gives the
  // drawn body.
  return decaler(ballonFerme('horizontale', w, h - p).interieur, 0, p)
}

/** Mixer-settler. */
function melangeurDecanteur(w: number, h: number): string {
  const x = 0.15 * w
  const m = Math.min(12, 0.2 * w)
  const r = Math.min(0.09 * w, 0.22 * h)
  return [
    rect(0, 0.22 * h, 0.3 * w, 0.78 * h, { fill: 'none', sw: 1.8 }),
    rect(x - m / 2, 0.02 * h, m, 0.14 * h, { rx: 2, sw: 1.4 }),
    texte(x, 0.09 * h, 'M', { fs: Math.min(7, 0.12 * h) }),
    ligne(x, 0.16 * h, x, 0.75 * h),
    groupeRotor(x, 0.75 * h, ligne(x - r, 0.75 * h, x + r, 0.75 * h, { sw: 2.2 })),
    rect(0.3 * w + 2, 0.36 * h, 0.7 * w - 2, 0.64 * h, { fill: 'none', sw: 1.8 }),
    ligne(0.32 * w + 2, 0.66 * h, 0.98 * w, 0.66 * h, { stroke: FIN, sw: 0.9, dash: '5 3' }),
    ligne(0.8 * w, 0.4 * h, 0.8 * w, 0.62 * h),
  ].join('')
}

function interieurMelangeur(w: number, h: number): string {
  const bac = (x1: number, x2: number, haut: number): string =>
    chemin`M${x1},${haut} L${x2},${haut} L${x2},${h - 1} L${x1},${h - 1} Z`
  // Two separate outlines, because a gap of 2 parts the boxes. With w = 200 the mixer spans 1 to
  // 59 and the settler 63 to 199.
  return `${bac(1, 0.3 * w - 1, 0.22 * h + 1)} ${bac(0.3 * w + 3, w - 1, 0.36 * h + 1)}`
}

/** Rake classifier. Pipe stubs end at the top of its left wall, (0, 0.4 h). */
function classificateurRateaux(w: number, h: number): string {
  const auge = chemin`M0,${0.4 * h} L0,${h} L${0.12 * w},${h} L${w},${0.28 * h} L${w},${0.12 * h}`
  // Teeth stand at sevenths of the bar drawn from (0.14 w, 0.78 h) to (0.95 w, 0.18 h); the
  // factors 0.81 and 0.6 are its run and rise. k stops at 6, so neither end has a tooth.
  const dents = [1, 2, 3, 4, 5, 6].map((k): Segment => {
    const x = (0.14 + (0.81 * k) / 7) * w
    const y = (0.78 - (0.6 * k) / 7) * h
    return [x, y, x + 2, y + 0.1 * h]
  })
  // Only the copy for fond is closed with Z; the stroked outline stays open along the top.
  return [
    fond(`${auge} Z`),
    path(auge, { sw: 1.8 }),
    ligne(0.14 * w, 0.78 * h, 0.95 * w, 0.18 * h, { sw: 1.6 }),
    traits(dents, { sw: 1.2 }),
    ligne(0, 0.45 * h, 0.3 * w, 0.45 * h, { stroke: FIN, sw: 0.9, dash: '4 2' }),
  ].join('')
}

/** Spiral classifier. */
function classificateurVis(w: number, h: number): string {
  // The tube is drawn lying along the x axis from the origin, then tilted as one piece. For w = h
  // = 100 it is about 116.8 long and turned by about -38 degrees; dy is negative because y grows
  // downwards.
  const [dx, dy] = [0.92 * w, -0.72 * h]
  const l = Math.hypot(dx, dy)
  const b = 0.2 * Math.min(w, h)
  const spires = tousLes(7, b / 2 + 2, l - b / 2 - 2)
  const tube = [
    rect(0, -b / 2, l, b, { rx: b / 2, sw: 1.8 }),
    ligne(0, 0, l, 0, { stroke: FIN, sw: 0.8 }),
    traits(
      spires.map((x) => [x - b / 4, b / 2 - 1, x + b / 4, 1 - b / 2]),
      { sw: 1.1 },
    ),
  ]
  return [
    incliner(0.04 * w, 0.86 * h, (Math.atan2(dy, dx) * 180) / Math.PI, tube.join('')),
    path(chemin`M0,${0.62 * h} L0,${h} L${0.3 * w},${h}`, { sw: 1.8 }),
  ].join('')
}

/** Air classifier. */
function classificateurAir(w: number, h: number): string {
  const x = w / 2
  const m = Math.min(12, 0.4 * w)
  const carter = chemin`M${0.18 * w},${0.16 * h} L${0.82 * w},${0.16 * h} L${0.82 * w},${0.58 * h} L${x + 3},${0.96 * h} L${x - 3},${0.96 * h} L${0.18 * w},${0.58 * h} Z`
  const ailettes = tousLes(4, 0.34 * w + 4, 0.66 * w - 2)
  // The rotor sits at 0.35 h, the middle of the cage, and its radius limits of 0.096 w and 0.11 h
  // stay under the cage's half-sizes of 0.16 w and 0.13 h.
  return [
    path(carter, { fill: FOND, sw: 1.8 }),
    rect(0.34 * w, 0.22 * h, 0.32 * w, 0.26 * h, { fill: 'none', sw: 1.4 }),
    traits(
      ailettes.map((ax) => [ax, 0.22 * h, ax, 0.48 * h]),
      { stroke: FIN, sw: 0.7 },
    ),
    rect(x - m / 2, 0, m, 0.12 * h, { rx: 2, sw: 1.4 }),
    texte(x, 0.06 * h, 'M', { fs: Math.min(7, 0.1 * h) }),
    ligne(x, 0.12 * h, x, 0.22 * h, { sw: 1.6 }),
    ligne(0.82 * w, 0.25 * h, w, 0.25 * h, { sw: 1.6 }),
    rotor(x, 0.35 * h, Math.min(0.096 * w, 0.11 * h), 'croix'),
  ].join('')
}
