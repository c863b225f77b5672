/*
 * Lays a table out on a sheet, first its row of headings and then its body, one cell for each
 * heading. For a body cell, the text becomes a number where it reads as one. A style request is
 * then built from that value, its row and its column, and the cell is placed with it. The style
 * collector in the shared context turns equal requests into one style number.
 */
import type { Langue } from '#commun/index.ts'
import { hauteurLigne, poserCellule } from './cellules.ts'
import { couleursClasseur } from './couleurs.ts'
import type { Feuille } from './feuille.ts'
import type { TableauClasseur } from './presente.ts'
import { type DemandeStyle, FORMAT, type StylesClasseur } from './styles.ts'
import { classeP, estColonneP, genreNombre, nombreDepuisTexte } from './valeurs.ts'
import type { Valeur } from './xml.ts'

/** What is being written, and in which language its numbers read. */
export interface Ecriture {
  page: Feuille
  styles: StylesClasseur
  langue: Langue
}

export function ecrireEntetes({ page, styles }: Ecriture, entetes: readonly string[], ligne: number): void {
  const style = styles.style({
    police: { b: true, c: '#FFFFFF' },
    fond: couleursClasseur.entete,
    bord: 'fin',
    h: 'center',
    wrap: true,
  })
  // Widths are read here, so they must be in `largeurs` before the headings are written; a column
  // without one counts as 0. Sheet columns count from 1, hence k + 1.
  const hauteurs = entetes.map((entete, k) => hauteurLigne(entete, page.largeurs.get(k + 1) ?? 0, 22))
  page.hauteurs.set(ligne, Math.max(22, ...hauteurs))
  entetes.forEach((entete, k) => {
    page.poser(ligne, k + 1, entete, style)
  })
}

/** Answers the row below the last one. `telles`: texts that show numbers stay texts. */
export function ecrireLignes(
  { page, styles, langue }: Ecriture,
  { entetes, lignes, classes }: TableauClasseur,
  debut: number,
  { telles = false, sansP = false } = {},
): number {
  const colonnesP = entetes.map((entete) => !sansP && estColonneP(entete))
  lignes.forEach((ligne, i) => {
    // A table without headings still gets one column. Cells beyond the last heading are not
    // written, and a row that is too short gets styled cells without a value.
    for (let k = 0; k < Math.max(1, entetes.length); k++) {
      const valeur = telles ? ligne[k] : nombreDepuisTexte(ligne[k], langue)
      const demande = styleValeur(valeur, classes?.[i]?.[k], i % 2 === 1, colonnesP[k] ?? false, langue)
      if (telles) page.poser(debut + i, k + 1, valeur, styles.style(demande))
      else poserCellule(page, styles, [debut + i, k + 1], valeur, demande)
    }
  })
  return debut + lignes.length
}

function styleValeur(
  valeur: Valeur,
  classe: string | undefined,
  impaire: boolean,
  colonneP: boolean,
  langue: Langue,
): DemandeStyle {
  const nombre = typeof valeur === 'number'
  const demande: DemandeStyle = {
    bord: 'fin',
    h: nombre ? 'right' : 'left',
    fmt: Number.isFinite(valeur) ? FORMAT[genreNombre(valeur)] : FORMAT.texte,
  }
  // Every second row, starting from the second, is shaded; "moyen" below replaces this shade.
  if (impaire) demande.fond = couleursClasseur.zebre
  // In French, 0.03 gets format 167 and bold white on the `p1` fill, while 0.2 gets the soft
  // colour. This return comes before the classes, so significance wins over them and over the
  // shading. A 3 in such a column is styled like any other number.
  if (colonneP && nombre && valeur >= 0 && valeur <= 1) {
    const seuil = classeP(valeur)
    const police = seuil === 'pns' ? { c: couleursClasseur.doux } : { b: true, c: '#FFFFFF' }
    return { ...demande, fmt: FORMAT.p[langue], fond: couleursClasseur[seuil], police }
  }
  if (classe === 'alerte') demande.police = { b: true, c: couleursClasseur.alerte }
  if (classe === 'bon') demande.police = { c: couleursClasseur.bon }
  if (classe === 'fort') demande.police = { b: true }
  if (classe === 'moyen') demande.fond = couleursClasseur.moyen
  return demande
}
