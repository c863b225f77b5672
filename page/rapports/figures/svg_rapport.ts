/** A figure as it goes into a document or a file. */
import { echapperXml } from '../classeur/xml.ts'

/** Font and background as the user chose them. Whoever shows a figure must prepare it with the same two. */
export function preparerSvg(svg: string, police: string, transparent = false): string {
  const famille = ` font-family="${echapperXml(police)}, sans-serif"`
  const prete = svg
    .replace(INTERDITS, '')
    .replace(/\sfont-family="[^"]*"/g, () => famille)
    .replace(/>[^<]+</g, (texte) => texte.replace(/(?<=[^\s>])[ \t]+—[ \t]+(?=[^\s<])/, ', '))
  const mise = chasse(police) === 1 ? prete : prete.replace(/\sfont-size="([\d.]+)"/g, reduire(chasse(police)))
  return transparent ? mise.replace(/^(<svg[^>]*><rect[^>]*\sfill=)"#FFFFFF"/, '$1"none"') : mise
}

/** What XML cannot hold, half an emoji included: one of them, pasted with a name, and the figure does not open. */
const INTERDITS = /[^\P{Cc}\t\n\r]|[\p{Cs}\uFFFE\uFFFF]/gu

/** How much wider than most a font runs. In a figure its texts are set smaller, so that none runs over. */
export const chasse = (police: string): number => CHASSES.get(police) ?? 1

const CHASSES = new Map([
  ['Verdana', 1.15],
  ['Consolas', 1.1],
])

const reduire = (facteur: number) => (_: string, taille: string) =>
  ` font-size="${(Number(taille) / facteur).toFixed(2)}"`

/** Size of a figure in its own units. */
export function tailleSvg(svg: string): { l: number; h: number } {
  const [, l, h] = /<svg[^>]*?\swidth="([\d.]+)"[^>]*?\sheight="([\d.]+)"/.exec(svg) ?? []
  return { l: Number(l) || 780, h: Number(h) || 400 }
}
