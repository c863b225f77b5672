/**
 * Whether the page's local storage held nothing before this start: a first visit; null when it cannot be read.
 * The stores write to it at once, so `principal.ts` imports this module before any other.
 */
export const videAuDemarrage: boolean | null = lire()

function lire(): boolean | null {
  try {
    return localStorage.length === 0
  } catch {
    return null
  }
}
