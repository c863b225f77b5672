/** Size of a PNG in pixels. */
export function dimensionsPng(png: Uint8Array): { l: number; h: number } {
  const entete = new DataView(png.buffer, png.byteOffset)
  return { l: entete.getUint32(16), h: entete.getUint32(20) }
}
