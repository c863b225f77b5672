/** Tables as both documents write them. */
import { tiretsEnVirgules } from '#page/socle/index.ts'
import { chasse } from '../figures/svg_rapport.ts'
import { formaterColonne } from '../figures/textes.ts'
import type { TableauRapport } from './modele.ts'
import { composer } from './textes.ts'

export interface TableauFormate {
  colonnes: string[]
  lignes: string[][]
  /** The column holds numbers. */
  num: boolean[]
}

/** A short list of quantities and values is printed on one page; wider tables would leave too much of it empty. */
export const resteEntier = ({ colonnes, lignes }: TableauRapport): boolean =>
  colonnes.length <= 3 && lignes.length <= 16

/** All cells as text, the numbers of a column alike. */
export function formaterTableau({ colonnes, lignes }: TableauRapport): TableauFormate {
  const parColonne = colonnes.map((_, k) => {
    const valeurs = lignes.map((ligne) => ligne[k] ?? null)
    const num = lignes.length > 0 && valeurs.every((valeur) => typeof valeur !== 'string')
    const textes = num ? formaterColonne(valeurs as (number | null)[]) : valeurs.map((v) => String(v ?? 'NA'))
    return { num, textes: textes.map(ecrireCellule) }
  })
  return {
    colonnes: colonnes.map(ecrireCellule),
    lignes: lignes.map((_, i) => parColonne.map(({ textes }) => textes[i] ?? '')),
    num: parColonne.map(({ num }) => num),
  }
}

const ecrireCellule = (texte: string): string => composer(tiretsEnVirgules(texte))

const [TAILLE_MAX, TAILLE_MIN] = [8.5, 6]
/** Beside the text of a cell, in twentieths of a point. */
const MARGES = 150

export interface MiseEnPage {
  /** In points. */
  taille: number
  /** In twentieths of a point; together `largeur`. */
  largeurs: number[]
}

/** The largest font in which no word breaks, and columns as wide as their texts deserve. */
export function mettreEnPage({ colonnes, lignes }: TableauFormate, police: string, largeur: number): MiseEnPage {
  const corps = colonnes.map((_, k) => lignes.map((ligne) => ligne[k] ?? ''))
  // headers are bold
  const mots = corps.map((textes, k) =>
    Math.max(1.1 * plusLong(decouper([colonnes[k] ?? ''])), plusLong(decouper(textes))),
  )
  const em = 0.55 * 20 * chasse(police)
  const somme = (liste: number[]) => liste.reduce((a, b) => a + b, 0)
  const minimum = (taille: number) => mots.map((mot) => mot * taille * em + MARGES)

  let taille = TAILLE_MAX
  while (taille > TAILLE_MIN && somme(minimum(taille)) > largeur) taille -= 0.5

  const largeurs = minimum(taille)
  const manques = corps.map((textes, k) => Math.max(0, plusLong(textes) * taille * em + MARGES - (largeurs[k] ?? 0)))
  // what is left lets the shortest texts stand on one line; the others share the rest by their length
  let reste = Math.max(0, largeur - somme(largeurs))
  let attendu = somme(manques)
  const ordre = [...manques.entries()].sort(([, a], [, b]) => a - b)
  for (const [i, [k, manque]] of ordre.entries()) {
    if (manque === 0) continue
    const part = manque * (ordre.length - i) <= reste ? manque : (reste * manque) / attendu
    largeurs[k] = (largeurs[k] ?? 0) + Math.min(part, manque)
    reste -= part
    attendu -= manque
  }
  // the values of small tables that follow each other stand in one line
  const egale = largeur / colonnes.length
  if (colonnes.length <= 3 && largeurs.every((l) => l <= egale)) largeurs.fill(egale)
  const echelle = largeur / somme(largeurs)
  return { taille, largeurs: largeurs.map((l) => Math.round(l * echelle)) }
}

const decouper = (textes: readonly string[]): string[] => textes.flatMap((texte) => texte.split(/[ \n]/))

const plusLong = (textes: readonly string[]): number => Math.max(1, ...textes.map(longueur))

/** In characters of usual width. */
const longueur = (texte: string): number => texte.length + 0.25 * (texte.match(/[\p{Lu}mwMW%@]/gu)?.length ?? 0)
