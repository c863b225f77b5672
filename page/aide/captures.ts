import type { Langue } from '#commun/index.ts'
import marques from './captures/marques.json'

/** A numbered frame on a picture; its box in fractions of the picture's width and height. */
export interface MarqueCapture {
  n: number
  /** "cercle" is an ellipse around the box, anything else a rectangle. */
  forme: string
  x: number
  y: number
  w: number
  h: number
}

/** Where each picture is: "./captures/fr/atelier-1.webp". outils/captures.mjs takes them. */
export const imagesCaptures: Record<string, string> = import.meta.glob('./captures/*/*.webp', {
  eager: true,
  query: '?url',
  import: 'default',
})

/** The marks of each picture: "fr/atelier-1". */
export const annotationsCaptures: Record<string, MarqueCapture[]> = marques

/** The picture in this language, else in the other one, with the marks of the one that is shown. */
export function trouverCapture(nom: string, langue: Langue): { image: string; marques: MarqueCapture[] } | null {
  for (const l of langue === 'fr' ? ['fr', 'en'] : ['en', 'fr']) {
    const image = imagesCaptures[`./captures/${l}/${nom}.webp`]
    if (image) return { image, marques: annotationsCaptures[`${l}/${nom}`] ?? [] }
  }
  return null
}
