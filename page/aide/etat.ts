import { writable } from 'svelte/store'

/** The help page that is shown, its first page without an id; null while the help centre is closed. */
export const aide = writable<{ id: string | null } | null>(null)

/** Set by the assistant when it can be reached. Without it the help doesn't speak of it. */
export const avecAssistant = writable(false)

/** By the id of a page, with or without its sector, or of a theme. */
export function ouvrirAide(id = ''): void {
  aide.set({ id: pageDe(id) || null })
}

export function fermerAide(): void {
  aide.set(null)
}

/** `atelier:minier` and `atelier` have one help page. */
export function pageDe(id: string): string {
  return id.split(':', 1)[0] ?? ''
}
