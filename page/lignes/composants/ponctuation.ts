import { derived } from 'svelte/store'
import { langue } from '#page/socle/index.ts'

/** A French colon stands off its word. */
export const deuxPoints = derived(langue, (l) => (l === 'fr' ? '\u00a0:' : ':'))

/** A paragraph whose lines never start with a colon or its like. */
export const composer = (texte: string): string => texte.replace(/ (?=[:;?!»])|(?<=«) /g, '\u00a0')
