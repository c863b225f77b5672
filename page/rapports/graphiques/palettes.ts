/*
 * Holds the colour palettes and fonts for charts and turns a palette key and a count into a list
 * of hex colours. Ordered palettes are read as a ramp and interpolated, while the others hand out
 * their colours in turn and shade them once they run out. Both ways end in the same
 * channel-by-channel mixing, which relies on colours written as a hash and six hex digits.
 */
import { tx } from '#commun/index.ts'

/** Fonts offered for charts. */
export const policesGraphiques = [
  'Segoe UI',
  'Arial',
  'Calibri',
  'Cambria',
  'Georgia',
  'Times New Roman',
  'Verdana',
  'Tahoma',
  'Trebuchet MS',
  'Garamond',
  'Courier New',
]

interface Palette {
  nom: string
  couleurs: readonly string[]
  /** seq: from dark to pale; div: two colours that meet in the middle; without one the colours only differ. */
  type?: 'seq' | 'div'
}

/**
 * The colours come as six-digit codes parted by single spaces; a second space would add an entry
 * made of a bare hash.
 */
const palette = (nom: string, couleurs: string, type?: Palette['type']): Palette => ({
  nom,
  couleurs: couleurs.split(' ').map((couleur) => `#${couleur}`),
  type,
})

/**
 * With satisfies each entry is checked as a Palette while the literal keys survive, and ClePalette
 * is derived from them. An entry left out of ordrePalettes can still be reached by its key.
 */
export const palettesGraphiques = {
  quarn: palette('QUARN (publication)', '9E9E9E 1B7C3D 3B6FB6 E0593F 7B3F98 E8A33D 2AA198 B5179E 577590 43AA8B'),
  vives: palette(tx('Vives', 'Vivid'), '2563EB DC2626 16A34A F59E0B 9333EA 0891B2 DB2777 65A30D EA580C 4F46E5'),
  pastels: palette('Pastels', '93C5FD FCA5A5 86EFAC FCD34D C4B5FD 67E8F9 F9A8D4 BEF264 FDBA74 A5B4FC'),
  ocean: palette(tx('Océan', 'Ocean'), '03045E 023E8A 0077B6 0096C7 00B4D8 48CAE4 90E0EF ADE8F4 CAF0F8 264653'),
  feu: palette(tx('Feu', 'Fire'), '370617 6A040F 9D0208 D00000 DC2F02 E85D04 F48C06 FAA307 FFBA08 FFD60A'),
  foret: palette(tx('Forêt', 'Forest'), '081C15 1B4332 2D6A4F 40916C 52B788 74C69D 95D5B2 B7E4C7 606C38 283618'),
  bleus: palette(tx('Bleus', 'Blues'), '08306B 08519C 2171B5 4292C6 6BAED6 9ECAE1 C6DBEF DEEBF7', 'seq'),
  arcenciel: palette(
    tx('Arc-en-ciel', 'Rainbow'),
    'E6194B F58231 FFE119 BFEF45 3CB44B 42D4F4 4363D8 911EB4 F032E6 A9A9A9',
  ),
  dark2: palette('Dark2', '1B9E77 D95F02 7570B3 E7298A 66A61E E6AB02 A6761D 666666'),
  set1: palette('Set1', 'E41A1C 377EB8 4DAF4A 984EA3 FF7F00 FFFF33 A65628 F781BF 999999'),
  set2: palette('Set2', '66C2A5 FC8D62 8DA0CB E78AC3 A6D854 FFD92F E5C494 B3B3B3'),
  paired: palette('Paired', 'A6CEE3 1F78B4 B2DF8A 33A02C FB9A99 E31A1C FDBF6F FF7F00 CAB2D6 6A3D9A FFFF99 B15928'),
  accent: palette('Accent', '7FC97F BEAED4 FDC086 FFFF99 386CB0 F0027F BF5B17 666666'),
  tableau: palette('Tableau 10', '4E79A7 F28E2B E15759 76B7B2 59A14F EDC948 B07AA1 FF9DA7 9C755F BAB0AC'),
  viridis: palette('Viridis', '440154 482878 3E4A89 31688E 26828E 1F9E89 35B779 6DCD59 B4DE2C FDE725', 'seq'),
  plasma: palette('Plasma', '0D0887 47039F 7301A8 9C179E BD3786 D8576B ED7953 FA9E3B FDC926 F0F921', 'seq'),
  cividis: palette('Cividis', '00204D 00336F 39486B 575C6D 707173 8A8779 A69D75 C4B56C E4CF5B FFEA46', 'seq'),
  turbo: palette('Turbo', '30123B 4662D7 36AAF9 1AE4B6 72FE5E C8EF34 FABA39 F66B19 CB2A04 7A0403', 'seq'),
  verts: palette(tx('Verts', 'Greens'), '00441B 006D2C 238B45 41AB5D 74C476 A1D99B C7E9C0 E5F5E0', 'seq'),
  gris: palette(tx('Gris', 'Greys'), '000000 252525 525252 737373 969696 BDBDBD D9D9D9 F0F0F0', 'seq'),
  spectral: palette('Spectral', '9E0142 D53E4F F46D43 FDAE61 FEE08B E6F598 ABDDA4 66C2A5 3288BD 5E4FA2', 'div'),
  rdbu: palette(
    tx('Rouge-bleu (RdBu)', 'Red-blue (RdBu)'),
    '67001F B2182B D6604D F4A582 FDDBC7 D1E5F0 92C5DE 4393C3 2166AC 053061',
    'div',
  ),
  rdylbu: palette(
    tx('Rouge-jaune-bleu (RdYlBu)', 'Red-yellow-blue (RdYlBu)'),
    'A50026 D73027 F46D43 FDAE61 FEE090 E0F3F8 ABD9E9 74ADD1 4575B4 313695',
    'div',
  ),
  bleu_vert: palette(tx('Bleu-vert', 'Blue-green'), '08519C 2171B5 1D91C0 41B6C4 41AB5D 238B45 006D2C', 'seq'),
  rouge_violet: palette(tx('Rouge-violet', 'Red-purple'), 'B2182B D6604D E7298A C51B7D 8E0152 7B3294 40004B', 'seq'),
  orange: palette('Orange', '7F2704 A63603 D94801 F16913 FD8D3C FDAE6B', 'seq'),
  rose: palette('Rose', '67001F 980043 CE1256 E7298A DF65B0 C994C7', 'seq'),
  ylorrd: palette(
    tx('Jaune-orange-rouge (YlOrRd)', 'Yellow-orange-red (YlOrRd)'),
    'FFFFCC FFEDA0 FED976 FEB24C FD8D3C FC4E2A E31A1C BD0026 800026',
    'seq',
  ),
} satisfies Record<string, Palette>

export type ClePalette = keyof typeof palettesGraphiques

/** The palettes offered to the user. */
export const ordrePalettes: readonly ClePalette[] = [
  'quarn',
  'vives',
  'tableau',
  'pastels',
  'ocean',
  'feu',
  'foret',
  'bleus',
  'verts',
  'gris',
  'arcenciel',
  'dark2',
  'set1',
  'set2',
  'paired',
  'accent',
  'viridis',
  'plasma',
  'cividis',
  'turbo',
  'bleu_vert',
  'rouge_violet',
  'orange',
  'rose',
]

/** Their pale end can still be read on white, so all of the ramp is used. */
const RAMPES_ENTIERES = ['viridis', 'plasma', 'cividis', 'turbo']

/** As many different colours as asked for; an unknown palette gives the default one, its grey included. */
export function paletteCouleurs(cle: string, n: number): string[] {
  // Looks at own keys only: 'constructor' would otherwise be found on the prototype and give
  // something that is no palette.
  const connue = Object.hasOwn(palettesGraphiques, cle)
  const { couleurs, type }: Palette = palettesGraphiques[connue ? (cle as ClePalette) : 'quarn']
  if (type) {
    // A single colour comes from the middle, index 4 of the eight blues, and this also keeps n - 1
    // below from being zero. A count of 0 gets one colour here too.
    if (n <= 1) return [couleurs[Math.floor(couleurs.length / 2)] ?? '']
    // The other sequential palettes stop at 82% of the ramp. For two greys the second lies at 0.82
    // * 7 = 5.74, between BDBDBD and D9D9D9, which gives #D2D2D2.
    const etendue = type === 'div' || RAMPES_ENTIERES.includes(cle) ? 1 : 0.82
    return Array.from({ length: n }, (_, k) => rampeCouleurs(couleurs, (k / (n - 1)) * etendue))
  }
  // the grey of the default palette stands for what is not compared
  if (cle === 'quarn' && n <= 9) return couleurs.slice(1, n + 1)
  // The default palette comes here from ten colours on, and then starts with its grey. An unknown
  // key comes here for any count, since cle is still not 'quarn'.
  return Array.from({ length: n }, (_, k) => {
    const couleur = couleurs[k % couleurs.length] ?? ''
    // Each further round is shaded more strongly: with eight colours, k = 8 takes the first one
    // again at 0.35 and k = 16 at 0.7.
    return k < couleurs.length ? couleur : nuancerCouleur(couleur, 0.35 * Math.floor(k / couleurs.length))
  })
}

/** The colour at t between the first (0) and the last (1). */
function rampeCouleurs(couleurs: readonly string[], t: number): string {
  const place = t * (couleurs.length - 1)
  // At t = 1 the place is the last index, which has no right neighbour. Stopping one earlier makes
  // the share 1 and so gives exactly the last colour.
  const rang = Math.min(Math.floor(place), couleurs.length - 2)
  return melanger(couleurs[rang] ?? '', couleurs[rang + 1] ?? '', place - rang)
}

/** Dark colours become lighter, light ones darker. */
function nuancerCouleur(couleur: string, ecart: number): string {
  // The weights add up to 1, so the brightness stays between 0 and 255 and 128 is its middle.
  // #1B9E77 has about 114 and goes towards white: at 0.35 it becomes #6BC0A7.
  const [r = 0, v = 0, b = 0] = composantes(couleur)
  // The cap keeps a fifth of the original colour however many rounds have passed.
  return melanger(couleur, 0.3 * r + 0.59 * v + 0.11 * b < 128 ? '#FFFFFF' : '#000000', Math.min(ecart, 0.8))
}

/**
 * Mixes each channel on its own: part 0 gives a, part 1 gives b.
 */
function melanger(a: string, b: string, part: number): string {
  const autres = composantes(b)
  const melange = composantes(a).map((valeur, i) => Math.round(valeur + part * ((autres[i] ?? 0) - valeur)))
  // Without the padding a channel of 8 would be one digit, and composantes, which reads fixed
  // positions, would take the wrong digits afterwards.
  return `#${melange.map((valeur) => valeur.toString(16).padStart(2, '0').toUpperCase()).join('')}`
}

/**
 * Skips the hash and reads two digits per channel, so a short form such as #FFF does not work
 * here.
 */
const composantes = (couleur: string): number[] =>
  [1, 3, 5].map((debut) => Number.parseInt(couleur.slice(debut, debut + 2), 16))
