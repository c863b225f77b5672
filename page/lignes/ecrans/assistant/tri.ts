import { writable } from 'svelte/store'

/** How machines are sorted; it stays from one station to the next. */
export const tri = writable<'ajustement' | 'registre'>('ajustement')
