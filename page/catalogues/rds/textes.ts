/** Every platform has it, though not every list of types does. */
declare const TextDecoder: new (jeu?: string, options?: { fatal?: boolean }) => { decode(octets: Uint8Array): string }

/** Bytes 80 to 9F; the five that the code page leaves open stay the control characters of that value. */
const HAUTS = '€\x81‚ƒ„…†‡ˆ‰Š‹Œ\x8dŽ\x8f\x90‘’“”•–—˜™š›œ\x9džŸ'

/** Malformed sequences become U+FFFD; a byte-order mark is dropped. */
export const decoderUtf8 = (octets: Uint8Array): string => new TextDecoder().decode(octets)

export function decoderWindows1252(octets: Uint8Array): string {
  let texte = ''
  for (const octet of octets) texte += octet >= 0x80 && octet < 0xa0 ? HAUTS[octet - 0x80] : String.fromCharCode(octet)
  return texte
}

/** UTF-8 where the bytes are valid, else Windows-1252. */
export function decoderAuMieux(octets: Uint8Array): string {
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(octets)
  } catch {
    return decoderWindows1252(octets)
  }
}
