import { tx } from '#commun/index.ts'
import { svgChemin, svgPolygone, svgRect } from '#page/calculs/index.ts'
import { longueurTexte } from '#page/calculs/noyau/index.ts'
import { operationsParId } from '#page/catalogues/index.ts'
import type { LigneDimensionnee } from '#page/lignes/index.ts'
import { cadreSvgRapport, couperEnLignes, figureVide, kgJour, LIGNE_SANS_OPERATION, texteSvgRapport } from './textes.ts'

export interface NoeudSchema {
  rang: number
  nom: string
  sous: string
  couleur: string
}

interface Extremite {
  titre: string
  sous: string
}

export interface DonneesSchema {
  noeuds: readonly NoeudSchema[]
  /** What flows between the boxes, from the input on; an empty text where it is unknown. */
  liens: readonly string[]
  entree?: Extremite
  sortie?: Extremite
}

export const TITRE_SCHEMA = tx('Schéma du procédé', 'Process diagram')

const PAR_RANGEE = 5
/** Size of a box, and from one to the next. */
const [L, H, PAS_X, PAS_Y] = [106, 66, 148, 92]
/** Characters that a line of a box has room for: the name, the text below it. */
const [NOM, SOUS] = [17, 24]

/** The line as a chain of boxes that turns to the next row. */
export function schemaProcede({ noeuds, liens, entree, sortie }: DonneesSchema): string {
  if (noeuds.length === 0) return figureVide(LIGNE_SANS_OPERATION)
  const boites = [
    (x: number, y: number) =>
      boiteExtremite(x, y, L, H, entree?.titre || MATIERE_PREMIERE, entree?.sous || ENTREE_LIGNE, false),
    ...noeuds.map((noeud) => (x: number, y: number) => boiteOperation(x, y, L, H, noeud)),
    (x: number, y: number) =>
      boiteExtremite(x, y, L, H, sortie?.titre || PRODUIT_FINI, sortie?.sous || SORTIE_LIGNE, true),
  ]
  const dessins = boites.map((dessiner, k) => {
    const [r, c] = [Math.floor(k / PAR_RANGEE), k % PAR_RANGEE]
    const [x, y] = [14 + c * PAS_X, 46 + r * PAS_Y]
    const fleche = k === 0 ? '' : c === 0 ? flecheRetour(y) : flecheSuite(x, y, liens[k - 1] ?? liens.at(-1) ?? '')
    return dessiner(x, y) + fleche
  })
  const rangees = Math.ceil(boites.length / PAR_RANGEE)
  return cadreSvgRapport(dessins.join(''), 46 + rangees * PAS_Y + 6, TITRE_SCHEMA)
}

const MATIERE_PREMIERE = tx('Matière première', 'Raw material')
const PRODUIT_FINI = tx('Produit fini', 'Finished product')
const ENTREE_LIGNE = tx('entrée de ligne', 'line input')
const SORTIE_LIGNE = tx('sortie de ligne', 'line output')

/** From the box at the left of the one at (x, y), with the flow above. */
function flecheSuite(x: number, y: number, lien: string): string {
  const [x0, milieu] = [x - PAS_X + L, y + H / 2]
  return (
    svgChemin(`M${x0 + 5},${milieu} H${x0 + 33}`, '#0D9488', 1.6) +
    svgPolygone(`${x0 + 33},${milieu - 4} ${x0 + 41},${milieu} ${x0 + 33},${milieu + 4}`, '#0D9488', 'none', 0) +
    (lien ? pastille(x0 + 21, milieu - 7.5, lien) : '')
  )
}

/** A long label puts its unit in a second line: beside it stand the numbers of the boxes. */
function pastille(x: number, bas: number, lien: string): string {
  const lignes = longueurTexte(lien) > 9 ? lien.split(/ (?=\D+$)/) : [lien]
  const l = Math.max(38, Math.max(...lignes.map(longueurTexte)) * 4.3 + 10)
  const h = 4.5 + 9 * lignes.length
  return (
    svgRect(x - l / 2, bas - h, l, h, 6.5, '#CCFBF1', 'none', 0) +
    lignes.map((ligne, i) => texteSvgRapport(x, bas - h + 9.4 + 9 * i, ligne, 7.5, '#0F766E', 'middle', true)).join('')
  )
}

/** From the last box of the row above to the first one of the row at y. */
function flecheRetour(y: number): string {
  const haut = y - PAS_Y + H
  const [x0, x1] = [14 + (PAR_RANGEE - 1) * PAS_X + L / 2, 14 + L / 2]
  return (
    svgChemin(`M${x0},${haut} V${haut + 13} H${x1} V${y - 6}`, '#0D9488', 1.4, '4 3') +
    svgPolygone(`${x1 - 4},${y - 8} ${x1},${y} ${x1 + 4},${y - 8}`, '#0D9488', 'none', 0)
  )
}

export function boiteOperation(x: number, y: number, l: number, h: number, noeud: NoeudSchema): string {
  const { nom, rang, sous, couleur } = noeud
  const lignes = couperEnLignes(nom, NOM, 2)
  return [
    svgRect(x, y, l, h, 8, '#FFFFFF', '#E2E8F0', 1),
    svgRect(x, y, l, 3.5, 2, couleur, 'none', 0),
    svgRect(x + 6, y + 8, 17, 13, 4, couleur, 'none', 0),
    texteSvgRapport(x + 14.5, y + 17.6, String(rang), 8.5, '#FFFFFF', 'middle', true),
    ...lignes.map((ligne, i) =>
      texteSvgRapport(x + l / 2, y + (lignes.length > 1 ? 30 : 34) + 11 * i, ligne, 9, '#0F172A', 'middle', true),
    ),
    texteSvgRapport(x + l / 2, y + h - 9, couperEnLignes(sous, SOUS, 1)[0] ?? '', 8, '#64748B'),
  ].join('')
}

export function boiteExtremite(
  x: number,
  y: number,
  l: number,
  h: number,
  titre: string,
  sous: string,
  estSortie: boolean,
): string {
  const lignes = couperEnLignes(titre, NOM, 2)
  const couleur = estSortie ? '#15803D' : '#64748B'
  return [
    estSortie
      ? svgRect(x, y, l, h, 8, '#F0FDF4', '#86EFAC', 1.2)
      : svgRect(x, y, l, h, 8, '#F8FAFC', '#CBD5E1', 1.2, 1, '4 3'),
    ...lignes.map((ligne, i) =>
      texteSvgRapport(x + l / 2, y + (lignes.length > 1 ? 28 : 32) + 11 * i, ligne, 9, couleur, 'middle', true),
    ),
    texteSvgRapport(x + l / 2, y + h - 9, sous, 8, '#94A3B8'),
  ].join('')
}

export const donneesSchemaProcede = ({
  postes,
  blocs,
  entree_jour,
  sortie_jour,
}: LigneDimensionnee): DonneesSchema => ({
  noeuds: postes.map(({ rang, nom, appareil }, i) => ({
    rang,
    nom,
    sous: appareil,
    couleur: operationsParId().get(blocs[i]?.type ?? '')?.couleur || '#0D9488',
  })),
  liens: [kgJour(entree_jour), ...postes.map((poste) => kgJour(poste.sortie_jour))],
  entree: { titre: MATIERE_PREMIERE, sous: kgJour(entree_jour) },
  sortie: { titre: PRODUIT_FINI, sous: kgJour(sortie_jour) },
})
