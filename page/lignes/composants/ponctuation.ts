import { derived } from 'svelte/store'
import { langue } from '#page/socle/index.ts'

/** A French colon stands off its word. */
export const deuxPoints = derived(langue, (l) => (l === 'fr' ? '\u00a0:' : ':'))
