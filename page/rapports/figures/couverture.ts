import { svgCercle, svgRect } from '#page/calculs/index.ts'
import { traduire } from '#page/calculs/noyau/index.ts'
import { cadreSvgRapport, couperEnLignes, texteSvgRapport } from './textes.ts'

/** The band at the head of both reports: their kind, the name of the line, what it is, date and author. */
export function bandeauCouverture(surTitre: string, titre: string, sousTitre = '', note = ''): string {
  const lignes = couperEnLignes(titre, 34, 2)
  return cadreSvgRapport(
    [
      svgRect(0, 0, 780, 158, 0, '#0F766E', 'none', 0),
      svgCercle(684, -26, 128, '#FFFFFF', 'none', 0, 0.07),
      svgCercle(758, 192, 96, '#5EEAD4', 'none', 0, 0.16),
      svgRect(40, 34, 44, 3.5, 2, '#5EEAD4', 'none', 0),
      texteSvgRapport(40, 30, traduire(surTitre).toUpperCase(), 10, '#99F6E4', 'start', true),
      ...lignes.map((ligne, i) => texteSvgRapport(40, 74 + i * 26, ligne, 23, '#FFFFFF', 'start', true)),
      sousTitre && texteSvgRapport(40, 74 + lignes.length * 26 + 4, sousTitre, 11, '#CCFBF1', 'start'),
      note && texteSvgRapport(740, 138, note, 9, '#99F6E4', 'end'),
    ].join(''),
    158,
  )
}
