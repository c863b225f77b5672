import { derived } from 'svelte/store'
import { langue } from './langue.ts'

/** A French colon stands off its word. */
export const deuxPoints = derived(langue, (l) => (l === 'fr' ? '\u00a0:' : ':'))

/** Keeps colons and their like from starting a line. */
export const ponctuationInsecable = (texte: string): string => texte.replace(/ (?=[:;?!»])|(?<=«) /g, '\u00a0')
