import { Refus } from './refus.ts'

const MINUTE = 60_000
const GRATUITS = 5

/** Slows down whoever guesses: after five wrong passwords in a row a user name takes one try a minute. */
export function compterEssais() {
  const suites = new Map<string, { nombre: number; dernier: number }>()
  return {
    /** Before the password is checked: tries that are sent together count as well. */
    commencer(id: string): void {
      const maintenant = Date.now()
      for (const [autre, { dernier }] of suites) if (maintenant - dernier > 15 * MINUTE) suites.delete(autre)
      const { nombre, dernier } = suites.get(id) ?? { nombre: 0, dernier: 0 }
      if (nombre >= GRATUITS && maintenant - dernier < MINUTE)
        throw new Refus(429, "trop d'essais : attendez une minute")
      suites.set(id, { nombre: nombre + 1, dernier: maintenant })
    },
    reussir: (id: string) => void suites.delete(id),
  }
}
