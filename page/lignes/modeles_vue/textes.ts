/** Texts as a screen shows them, in the language of the calculation. */
import { nombreTexte, plierTexte, sprintfR, traduire, traduireFormat } from '#page/calculs/noyau/index.ts'
import { tiretsEnVirgules } from '#page/socle/index.ts'

export const dire = (texte: string): string => montrer(traduire(texte))

export const ecrire = (format: string, ...valeurs: unknown[]): string => montrer(traduireFormat(format, ...valeurs))

/** Numbers stay in one piece at the end of a line. */
export const montrer = (texte: string): string =>
  tiretsEnVirgules(texte).replace(/(\d) (?=\d{3}(?!\d)|%)/g, (_, chiffre) => `${chiffre}\u00a0`)

export const nombre = (valeur: number | null | undefined, decimales = 0): string =>
  montrer(nombreTexte(valeur, decimales))

/** A text in pieces: every second one stands in bold. Names of the user's own in it stay plain text. */
export type TexteGras = readonly string[]

/** The parts between `<b>` and `</b>` of the format become the bold pieces. */
export function enGras(format: string, ...valeurs: unknown[]): TexteGras {
  const restantes = [...valeurs]
  return tiretsEnVirgules(traduire(format))
    .split(/<\/?b>/)
    .map((morceau) => {
      const siennes = restantes.splice(0, morceau.match(/%[sd]/g)?.length)
      return montrer(sprintfR(morceau, ...siennes))
    })
}

/** Several sentences as one text. */
export const enchainer = (...textes: TexteGras[]): TexteGras =>
  textes.reduce((debut, [premier, ...suite]) => [...debut.slice(0, -1), `${debut.at(-1)} ${premier}`, ...suite])

export const pourcent = (valeur: number | null, decimales = 0): string => `${nombre(valeur, decimales)}\u00a0%`

/** A share of 1 as a percentage without its sign. */
export const enPourCent = (part: number | null): string => nombre(part === null ? null : part * 100)

/** French names, translated, in one line. */
export const enumerer = (noms: readonly string[], separateur = ', '): string => noms.map(dire).join(separateur)

/** Small capacities with a decimal. */
export const nombreCapacite = (capacite: number): string => nombre(capacite, capacite < 100 ? 1 : 0)

/** Tells whether a folded text holds every word that was searched for. */
export function recherche(cherche: string): (pliage: string) => boolean {
  const mots = plierTexte(cherche).split(/\s+/)
  return (pliage) => mots.every((mot) => pliage.includes(mot))
}
