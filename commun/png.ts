/** Length of the file signature and of the IHDR chunk that always follows it. */
const FIN_IHDR = 8 + 25

/** Writes the resolution into a PNG, so that a document shows it in its true size. */
export function marquerDpiPng(png: Uint8Array, dpi: number): Uint8Array<ArrayBuffer> {
  const pixelsParMetre = Math.round(dpi / 0.0254)
  const bloc = new DataView(new ArrayBuffer(21))
  bloc.setUint32(0, 9)
  for (const [i, lettre] of [...'pHYs'].entries()) bloc.setUint8(4 + i, lettre.charCodeAt(0))
  bloc.setUint32(8, pixelsParMetre)
  bloc.setUint32(12, pixelsParMetre)
  bloc.setUint8(16, 1) // per metre
  bloc.setUint32(17, crc32(new Uint8Array(bloc.buffer, 4, 13)))

  const apres = estPhys(png) ? FIN_IHDR + 21 : FIN_IHDR
  const marque = new Uint8Array(FIN_IHDR + 21 + png.length - apres)
  marque.set(png.subarray(0, FIN_IHDR))
  marque.set(new Uint8Array(bloc.buffer), FIN_IHDR)
  marque.set(png.subarray(apres), FIN_IHDR + 21)
  return marque
}

const estPhys = (png: Uint8Array): boolean =>
  String.fromCharCode(...png.subarray(FIN_IHDR + 4, FIN_IHDR + 8)) === 'pHYs'

function crc32(octets: Uint8Array): number {
  let reste = ~0
  for (const octet of octets) {
    reste ^= octet
    for (let bit = 0; bit < 8; bit++) reste = (reste >>> 1) ^ (reste & 1 ? 0xedb88320 : 0)
  }
  return ~reste >>> 0
}
