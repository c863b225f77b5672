/** Brings the 3D charts to the chart library. */
declare module 'echarts-gl'

declare module 'echarts-gl/lib/effect/composite.js' {
  const effets: { nodes: unknown[] }
  export default effets
}

declare module 'gifenc' {
  type Couleur = [rouge: number, vert: number, bleu: number]

  // Each palette entry holds three channels, without alpha. The palette found here goes to
  // applyPalette, whose result holds one index into it per pixel.
  export function quantize(rgba: Uint8Array | Uint8ClampedArray, couleurs: number): Couleur[]
  export function applyPalette(rgba: Uint8Array | Uint8ClampedArray, palette: Couleur[]): Uint8Array
  export function GIFEncoder(): {
    writeFrame(
      index: Uint8Array,
      largeur: number,
      hauteur: number,
      options: { palette: Couleur[]; delay: number },
    ): void
    /**
     * Closes the stream, so it comes after the last writeFrame and before bytes.
     */
    finish(): void
    bytes(): Uint8Array<ArrayBuffer>
  }
}
