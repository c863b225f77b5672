/** Thumbnails of the palette, the menus and the data sheets. */
import { borner } from '#sim/schema/index.ts'
import { convoyeur } from './convoyeurs.ts'
import { cuve } from './cuve.ts'
import { dessinFiltre, dessinInstrument, pompe, vanne } from './en_ligne.ts'
import { geometrie } from './geometrie.ts'
import { type NoeudDessine, noeud } from './noeud.ts'
import { APPAREILS } from './registre.ts'
import { FIN, f, incliner, ligne, translater } from './svg.ts'
import { dessinUtilite, organeService } from './utilites.ts'

/**
 * Drawing area of a thumbnail, also written as its size in pixels. Callers replace that text, so a
 * change here must reach them too.
 */
const L = 46
const H = 34

export interface OptionsVignette {
  /** Overall size of an equipment: length, depth, height, m. */
  enc?: unknown[]
  origine?: string
  destination?: string
  actionneur?: string
}

/**
 * Follows the keys of `DESSINS`: an entry added there is a valid genre at once.
 */
export type GenreVignette = keyof typeof DESSINS

/** Framed on what is drawn. Callers replace the text `width="46" height="34"` to make smaller icons. */
export function vignette(genre: string, type: string, options: OptionsVignette = {}): string {
  // The own-property test keeps inherited names such as `constructor` from being called as
  // drawings; an unknown genre gives an empty drawing.
  const dessin = (Object.hasOwn(DESSINS, genre) && DESSINS[genre as GenreVignette](type, options)) || ''
  const [x1, y1, x2, y2] = geometrie(dessin).bb
  // A margin of 4% of the longer side plus 0.5, so a drawing of 40 by 20 gets 2.1 on each side.
  const m = 0.04 * Math.max(x2 - x1, y2 - y1) + 0.5
  const cadre =
    x2 > x1 && y2 > y1 ? `${f(x1 - m)} ${f(y1 - m)} ${f(x2 - x1 + 2 * m)} ${f(y2 - y1 + 2 * m)}` : '-2 -2 50 38'
  return `<svg viewBox="${cadre}" width="${L}" height="${H}" aria-hidden="true">${dessin}</svg>`
}

const DESSINS = {
  cuve: vignetteCuve,
  appareil: vignetteAppareil,
  pompe: (type: string) => conduite(0.5) + translater(23, 15, pompe(type, 20)),
  vanne: (type: string, options: OptionsVignette) => surConduite(0.66, vanne(type, 24, options)),
  instrument: (type: string) => surConduite(0.85, dessinInstrument(type, 18)),
  filtre: () => surConduite(0.4, dessinFiltre(26)),
  convoyeur: vignetteConvoyeur,
  terminal: vignetteTerminal,
  utilite: (type: string) => translater(4, 2, dessinUtilite({ props: { type_util: type } }, 38, 30).corps),
  organe: (type: string) =>
    conduite(0.72, { stroke: '#DC2626', sw: 1.2 }) + translater(23, 0.72 * H, organeService(type, 18)),
}

/**
 * y is a fraction of the height: 0.5 puts the pipe at 17.
 */
const conduite = (y: number, trait = { stroke: FIN, sw: 1 }): string => ligne(0, H * y, L, H * y, trait)

/**
 * The pipe comes first, so the organ centred on it covers it.
 */
const surConduite = (y: number, dessin: string): string => conduite(y) + translater(23, H * y, dessin)

const BOITES_CUVE = new Map([
  ['horizontale', [40, 20]],
  ['sphere', [26, 26]],
  ['ouverte', [26, 26]],
  ['toit_flottant', [34, 22]],
])

function vignetteCuve(type: string): string {
  const [w, h] = (BOITES_CUVE.get(type) ?? [24, 28]) as [number, number]
  // `conique_agitee` is no shape of its own: it is split into the conical shape and an agitator.
  // Vessels with an agitator sit 2 lower.
  const agitateur = type === 'agitee' || type === 'conique_agitee'
  const props = { forme: type === 'conique_agitee' ? 'conique' : type, agitateur, ciel: 'atmosphere' as const }
  return translater((L - w) / 2, (H - h) / 2 + (agitateur ? 3 : 1), cuve({ props }, w, h).corps)
}

/** In the proportions of the machine itself. */
function vignetteAppareil(type: string, { enc = [] }: OptionsVignette): string {
  // Entries may be of any kind. A missing or unreadable one becomes NaN, fails the comparison with
  // 0 and leads to the default proportions.
  const [longueur, hauteur] = [Number(enc[0]), Number(enc[2])]
  const connue = enc.length >= 3 && longueur > 0 && hauteur > 0
  // Sides are limited first, then their ratio: 2 m by 20 m gives 2 / 9, raised to 0.3, hence a box
  // of 9.6 by 32.
  const g = connue ? borner(borner(longueur, 1, 9) / borner(hauteur, 0.8, 9), 0.3, 3) : 36 / 28
  const w = Math.min(42, 32 * g)
  return (APPAREILS.get(type) ?? APPAREILS.get('generique'))?.(f(w), f(w / g)) ?? ''
}

function vignetteConvoyeur(type: string): string {
  // Angles turn clockwise, so negative ones climb to the right and only the chute descends.
  const pente = type === 'godets' ? -60 : type === 'goulotte' ? 25 : -10
  return incliner(6, 17, pente, convoyeur(type, type === 'godets' ? 26 : 34, 6))
}

function vignetteTerminal(genre: string, { origine, destination }: OptionsVignette): string {
  if (origine || destination) {
    // The cast hides that only these fields are set; anything else `noeud` reads from the node is
    // undefined here.
    const n = { genre, props: { origine, destination } } as NoeudDessine
    return translater(5, 2, noeud(n, 36, 30).corps)
  }
  return translater(6, 6, noeud({ genre } as NoeudDessine, 34, 22).corps)
}
