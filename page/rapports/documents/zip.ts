/** Writes a ZIP file while the page goes on: the browser compresses the entries, piece by piece. */
export async function ecrireZip(
  fichiers: ReadonlyMap<string, Uint8Array<ArrayBuffer>>,
  instant: Date,
): Promise<Uint8Array<ArrayBuffer>> {
  // Each entry is described twice: in front of its data, and again in the directory at the end.
  // Both lists are filled in the same pass and so keep the same order.
  const locaux: Uint8Array<ArrayBuffer>[] = []
  const centraux: Uint8Array<ArrayBuffer>[] = []
  let position = 0
  for (const [chemin, octets] of fichiers) {
    // a PNG is compressed already
    const stocke = chemin.endsWith('.png')
    const donnees = stocke ? octets : await compresser(octets)
    const nom = new TextEncoder().encode(chemin)
    // The fields that both descriptions have in common, in the order of the format. The checksum
    // is that of the uncompressed bytes, and the compressed size comes before the original one.
    const fiche = [
      [2, 20], // version of the format
      [2, 1 << 11], // the name is UTF-8
      [2, stocke ? 0 : 8],
      [4, dateDos(instant)],
      [4, crc32(octets)],
      [4, donnees.length],
      [4, octets.length],
      [2, nom.length],
      [2, 0],
    ] as const
    locaux.push(champs([4, 0x04034b50], ...fiche), nom, donnees)
    // Has to run before `position` moves on, since the last field is the offset where this entry
    // starts.
    centraux.push(champs([4, 0x02014b50], [2, 20], ...fiche, [2, 0], [2, 0], [2, 0], [4, 0], [4, position]), nom)
    // 30 is the length of the fixed part written above: a signature of 4 bytes and 26 bytes of
    // shared fields. A field added there must be counted here.
    position += 30 + nom.length + donnees.length
  }
  const taille = centraux.reduce((somme, { length }) => somme + length, 0)
  const n = fichiers.size
  // After the loop `position` is the end of all entries, which is where the directory begins.
  const fin = champs([4, 0x06054b50], [2, 0], [2, 0], [2, n], [2, n], [4, taille], [4, position], [2, 0])
  return new Uint8Array(await new Blob([...locaux, ...centraux, fin]).arrayBuffer())
}

async function compresser(octets: Uint8Array<ArrayBuffer>): Promise<Uint8Array<ArrayBuffer>> {
  // Method 8 expects bare deflate data, without the zlib or gzip wrapping that the other formats
  // add.
  const flux = new Blob([octets]).stream().pipeThrough(new CompressionStream('deflate-raw'))
  return new Uint8Array(await new Response(flux).arrayBuffer())
}

/** Little-endian numbers of two or four bytes. */
function champs(...valeurs: readonly (readonly [taille: 2 | 4, valeur: number])[]): Uint8Array<ArrayBuffer> {
  const vue = new DataView(new ArrayBuffer(valeurs.reduce((somme, [taille]) => somme + taille, 0)))
  let i = 0
  for (const [taille, valeur] of valeurs) {
    if (taille === 2) vue.setUint16(i, valeur, true)
    else vue.setUint32(i, valeur, true)
    i += taille
  }
  return new Uint8Array(vue.buffer)
}

/** Local time in steps of two seconds, the day in the upper half. */
const dateDos = (d: Date): number =>
  (((d.getFullYear() - 1980) << 25) | ((d.getMonth() + 1) << 21) | (d.getDate() << 16)) +
  ((d.getHours() << 11) | (d.getMinutes() << 5) | (d.getSeconds() >> 1))

/**
 * The remainder of each possible byte, worked out once so that the checksum takes one lookup per
 * byte.
 */
const TABLE_CRC = Uint32Array.from({ length: 256 }, (_, n) => {
  let reste = n
  for (let bit = 0; bit < 8; bit++) reste = (reste >>> 1) ^ (reste & 1 ? 0xedb88320 : 0)
  return reste
})

function crc32(octets: Uint8Array): number {
  let reste = ~0
  for (const octet of octets) reste = (reste >>> 8) ^ (TABLE_CRC[(reste ^ octet) & 255] as number)
  // Bitwise results are signed in JavaScript; the shift by 0 makes this one an unsigned number of
  // 32 bits.
  return ~reste >>> 0
}
