/*
 * Writes one block of a presented workbook into a sheet: a text, pairs of key and value, or a
 * table. ecrireBloc puts the title band first, if there is a title, and hands the rest to the
 * writer for that type. Each writer answers the first row that it left free, so a caller stacks
 * blocks by passing that row on. The column widths must be known before, because the heights of
 * wrapped rows are computed from them.
 */
import { traduire, tx } from '#commun/index.ts'
import { hauteurLigne, largeurFeuille } from './cellules.ts'
import { couleursClasseur } from './couleurs.ts'
import { reference } from './feuille.ts'
import type { BlocClasseur } from './presente.ts'
import { type Ecriture, ecrireEntetes, ecrireLignes } from './tableau_presente.ts'
import { nombreDepuisTexte } from './valeurs.ts'

interface Presentation extends Ecriture {
  /** Width of the sheet's bands. */
  colonnes: number
}

export const GAUCHE = { h: 'left', retrait: true } as const

type Bloc<T extends BlocClasseur['type']> = Extract<BlocClasseur, { type: T }>

/** Answers the row below the block. The header of a table that stands alone stays in sight, with a filter. */
export function ecrireBloc(ecriture: Presentation, bloc: BlocClasseur, ligne: number, seul: boolean): number {
  const { page, styles, colonnes } = ecriture
  let debut = ligne
  if (bloc.titre) {
    const style = styles.style({
      police: { b: true, sz: 12, c: couleursClasseur.sectionTexte },
      fond: couleursClasseur.section,
      bord: 'bas',
      ...GAUCHE,
    })
    page.fusionner([debut, 1, debut, colonnes], bloc.titre, style)
    // Sets the height of the title's own row, then moves the content to the row below.
    page.hauteurs.set(debut++, 22)
  }
  if (bloc.type === 'texte') return ecrireTexte(ecriture, bloc, debut)
  return bloc.type === 'cles' ? ecrireCles(ecriture, bloc, debut) : ecrireTable(ecriture, bloc, debut, seul)
}

function ecrireTable(ecriture: Presentation, bloc: Bloc<'table'>, debut: number, seul: boolean): number {
  const { page, styles, langue, colonnes } = ecriture
  const note = styles.style({ police: { i: true, sz: 9.5, c: couleursClasseur.doux }, v: 'top', wrap: true, ...GAUCHE })
  ecrireEntetes(ecriture, bloc.entetes, debut)
  let ligne = ecrireLignes(ecriture, bloc, debut + 1)
  if (seul) page.fige = debut
  // Must come before the lines below, which move ligne on: with the header in row 4 and two rows
  // of data, ligne is 7 here and the filter covers rows 4 to 6.
  if (seul && bloc.lignes.length > 0) page.filtre = [debut, 1, ligne - 1, bloc.entetes.length]
  if (bloc.lignes.length === 0) {
    page.fusionner([ligne, 1, ligne, colonnes], traduire(tx('(aucune ligne)', '(no rows)'), langue), note)
    ligne++
  }
  if (bloc.note) {
    page.fusionner([ligne, 1, ligne, colonnes], bloc.note, note)
    page.hauteurs.set(ligne++, hauteurLigne(bloc.note, largeurFeuille(page, colonnes)))
  }
  return ligne
}

function ecrireTexte(ecriture: Presentation, { paragraphes }: Bloc<'texte'>, debut: number): number {
  const { page, styles, colonnes } = ecriture
  const texte = styles.style({ v: 'top', wrap: true, ...GAUCHE })
  const intertitre = styles.style({ police: { b: true, sz: 11.5, c: couleursClasseur.sectionTexte }, ...GAUCHE })
  // One row for each paragraph, so the row follows from the index.
  paragraphes.forEach((paragraphe, i) => {
    const ligne = debut + i
    const titre = estIntertitre(paragraphe)
    page.fusionner([ligne, 1, ligne, colonnes], titre ? enPhrase(paragraphe) : paragraphe, titre ? intertitre : texte)
    page.hauteurs.set(ligne, titre ? 20 : hauteurLigne(paragraphe, largeurFeuille(page, colonnes)))
  })
  return debut + paragraphes.length
}

/** Written all in capitals. */
const estIntertitre = (texte: string): boolean =>
  texte.length >= 2 && texte.length < 80 && /\p{Lu}/u.test(texte) && !/\p{Ll}/u.test(texte)

/**
 * Raises the first letter, even behind a number: "1. À FAIRE" becomes "1. À faire".
 */
const enPhrase = (texte: string): string => texte.toLowerCase().replace(/\p{L}/u, (lettre) => lettre.toUpperCase())

function ecrireCles(ecriture: Presentation, { paires, liens }: Bloc<'cles'>, debut: number): number {
  const { page, styles, langue, colonnes } = ecriture
  const { sectionTexte, cle: fond, lien } = couleursClasseur
  const styleCle = styles.style({ police: { b: true, c: sectionTexte }, fond, bord: 'fin', ...GAUCHE })
  const styleLien = styles.style({ police: { b: true, u: true, c: lien }, fond, bord: 'fin', ...GAUCHE })
  const styleValeur = styles.style({ bord: 'fin', wrap: true, ...GAUCHE })
  paires.forEach(([cle, brute], i) => {
    const ligne = debut + i
    const valeur = nombreDepuisTexte(brute, langue)
    // Links go with the pairs by index; a gap means a key without a link.
    const feuille = liens?.[i]
    page.poser(ligne, 1, cle, feuille === undefined ? styleCle : styleLien)
    if (feuille !== undefined) page.liens.push({ cellule: reference(ligne, 1), texte: cle, feuille })
    // Needs at least 2 columns: with 1 the zone would be empty and the value would not be written.
    page.fusionner([ligne, 2, ligne, colonnes], valeur, styleValeur)
    // With column 2 at 20 characters the width counts as 60, so a value of 100 characters takes
    // two lines and 32 points.
    page.hauteurs.set(ligne, hauteurLigne(String(valeur ?? ''), (page.largeurs.get(2) ?? 0) + 40, 16))
  })
  return debut + paires.length
}
