import { writable } from 'svelte/store'

/** Count of the tasks under way; the busy veil shows while it is above 0. */
export const occupation = writable(0)

export interface Progression {
  texte: string
  /** Steps done. */
  fait: number
  /** 0 while it is unknown. */
  total: number
  /** A few words about the step under way. */
  detail?: string
}

/** The computation whose steps are shown. */
export const progression = writable<Progression | null>(null)

/** Runs a task that may take long; what it answers or throws goes on to the caller. */
export async function occuper<T>(tache: () => Promise<T>): Promise<T> {
  occupation.update((n) => n + 1)
  try {
    return await tache()
  } finally {
    occupation.update((n) => Math.max(0, n - 1))
  }
}

export type Avancer = (fait: number, total: number, detail?: string) => Promise<void>

/** Runs a long computation that tells its steps: `calculer('Dimensionnement…', async (avancer) => …)`. */
export async function calculer<T>(texte: string, tache: (avancer: Avancer) => Promise<T>): Promise<T> {
  progression.set({ texte, fait: 0, total: 0 })
  try {
    await laisserPeindre()
    return await tache((fait, total, detail) => {
      progression.set({ texte, fait, total, detail })
      return laisserPeindre()
    })
  } finally {
    progression.set(null)
  }
}

/** Two animation frames, or 80 ms in a page that gets none. */
export function laisserPeindre(): Promise<void> {
  return new Promise((suite) => {
    setTimeout(suite, 80)
    globalThis.requestAnimationFrame?.(() => requestAnimationFrame(() => suite()))
  })
}
