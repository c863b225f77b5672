import type { Feuille } from './feuille.ts'

const CM_PAR_POUCE = 2.54
const [A4_COURT, A4_LONG] = [21, 29.7]
/** Of a column, in centimetres per character; of a row that nobody has set, in points. */
const CARACTERE_CM = (7 / 96) * CM_PAR_POUCE
const [COLONNE, RANGEE_PT] = [9.14, 15]
const PRUDENCE = 0.97

/**
 * Rows that begin a new printed page, so that none cuts a picture or a table that would fit, or leaves a heading behind.
 * After a table of more than a page there always is one: where it ends depends on the spreadsheet's own row heights.
 */
export function sautsDePage(feuille: Feuille): number[] {
  const page = hauteurPageCm(feuille)
  const haut = (ligne: number) => hautLigneCm(feuille, ligne)
  const blocs = [
    ...feuille.images.map(({ ligne, hauteurCm }) => ({ ligne, bas: haut(ligne) + hauteurCm })),
    ...feuille.tableaux.map(([ligne, fin]) => ({ ligne, bas: haut(fin + 1) })),
  ].sort((a, b) => a.ligne - b.ligne)

  const sauts: number[] = []
  let debutPage = 0
  for (const { ligne, bas } of blocs) {
    const debut = ligneAnnonce(feuille, ligne)
    // a longer one is cut anyway, but not right below its header
    const fin = bas - haut(debut) > page ? haut(ligne + 4) : bas
    if (fin - debutPage <= page || debut <= 2) continue
    sauts.push(debut)
    debutPage = haut(debut)
  }
  return sauts
}

/** What fits on a printed page, in centimetres of the sheet: a wide sheet is printed smaller. */
function hauteurPageCm({ paysage, marges, images, largeurs, cellules }: Feuille): number {
  const [largeur, hauteur] = paysage ? [A4_LONG, A4_COURT] : [A4_COURT, A4_LONG]
  const [cote, bord] = marges.map((marge) => 2 * marge * CM_PAR_POUCE) as [number, number]
  const jusqua = (colonne: number) => {
    let somme = 0
    for (let c = 1; c <= colonne; c++) somme += (largeurs.get(c) ?? COLONNE) * CARACTERE_CM
    return somme
  }
  const derniere = Math.max(0, ...[...cellules.values()].flatMap((rangee) => [...rangee.keys()]))
  const feuilleCm = Math.max(jusqua(derniere), ...images.map((i) => jusqua(i.colonne - 1) + i.largeurCm))
  return PRUDENCE * (hauteur - bord) * Math.max(1, feuilleCm / (largeur - cote))
}

function hautLigneCm({ hauteurs }: Feuille, ligne: number): number {
  let points = (ligne - 1) * RANGEE_PT
  for (const [l, hauteur] of hauteurs) if (l < ligne) points += hauteur - RANGEE_PT
  return (points / 72) * CM_PAR_POUCE
}

/** The headings right above go along, or the one above an empty row. */
function ligneAnnonce({ cellules }: Feuille, ligne: number): number {
  let debut = ligne
  while (cellules.has(debut - 1)) debut--
  return debut === ligne && cellules.has(ligne - 2) ? ligne - 2 : debut
}
