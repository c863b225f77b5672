/** Checks of what the page sends: types and sizes. */
import path from 'node:path'
import { estObjet } from '#commun/index.ts'

export const MIO = 1 << 20

export const texteDans = (valeur: unknown, max: number): valeur is string =>
  typeof valeur === 'string' && valeur.length <= max

export const octetsDans = (valeur: unknown, max: number): valeur is Uint8Array =>
  valeur instanceof Uint8Array && valeur.byteLength <= max

export const donneesDans = (valeur: unknown, max: number): valeur is string | Uint8Array =>
  texteDans(valeur, max) || octetsDans(valeur, max)

/** A record whose JSON text has at most `max` characters. */
export function objetDans(valeur: unknown, max: number): valeur is Record<string, unknown> {
  return estObjet(valeur) && JSON.stringify(valeur).length <= max
}

/** The file name that the page proposes, without any folder. */
export const nomPropose = (nom: unknown, defaut: string): string =>
  typeof nom === 'string' && nom.trim() ? path.basename(nom).slice(0, 180) : defaut
