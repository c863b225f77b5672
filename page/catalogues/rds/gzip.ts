import { gunzipSync } from 'fflate'

const TABLE = Uint32Array.from({ length: 256 }, (_, n) => {
  let c = n
  for (let bit = 0; bit < 8; bit++) c = c & 1 ? (c >>> 1) ^ 0xedb88320 : c >>> 1
  return c
})

function crc32(octets: Uint8Array): number {
  let c = 0xffffffff
  for (const octet of octets) c = (TABLE[(c ^ octet) & 255] as number) ^ (c >>> 8)
  return ~c >>> 0
}

/** Far above what the previous edition wrote, and what a page can still hold as values. */
const MAX_OCTETS = 100_000_000

/** Inflates a whole gzip member or fails; the inflater itself would let a damaged one pass. */
export function degonfler(octets: Uint8Array): Uint8Array {
  const fin = new DataView(octets.buffer, octets.byteOffset + octets.length - 8)
  // no data shrinks to less than a thousandth: such a length is damaged, and memory would be taken for it
  if (fin.getUint32(4, true) > Math.min(1100 * octets.length, MAX_OCTETS)) throw new Error('length')
  const contenu = gunzipSync(octets)
  if (crc32(contenu) !== fin.getUint32(0, true)) throw new Error('checksum')
  return contenu
}
