import { type Langue, traduire, tx } from '#commun/index.ts'
import { langueCalcul, MARQUES_NOMBRE } from '../noyau/index.ts'
import { EXTERIEUR } from './circuit.ts'

const EBAUCHAGE = tx('Ébauchage', 'Rougher')
const RELAVAGE = tx('Relavage', 'Cleaner')

/** Copper-cobalt flotation: stream, from, to, then flow, copper and cobalt, each with its deviation. */
const COURANTS = [
  [tx('Alimentation', 'Feed'), EXTERIEUR, EBAUCHAGE, '250 ; 2 % ; 2,10 ; 0,05 ; 0,32 ; 0,01'],
  [tx("Concentré d'ébauchage", 'Rougher concentrate'), EBAUCHAGE, RELAVAGE, '? ;  ; 12,0 ; 0,4 ; 1,45 ; 0,05'],
  [tx('Rejet final', 'Final tailings'), EBAUCHAGE, EXTERIEUR, '226 ; 4 % ; 0,21 ; 0,02 ; 0,11 ; 0,01'],
  [tx('Concentré final', 'Final concentrate'), RELAVAGE, EXTERIEUR, '21 ; 5 % ; 24,5 ; 0,5 ; 2,60 ; 0,08'],
  [tx('Rejet de relavage', 'Cleaner tailings'), RELAVAGE, EBAUCHAGE, '? ;  ; 3,1 ; 0,15 ; 0,62 ; 0,03'],
] as const

/** A circuit to start from, for the components "Cu ; Co". */
export function exempleCircuit(langue: Langue = langueCalcul()): string {
  return COURANTS.map(([nom, de, vers, mesures]) =>
    [
      ...[nom, de, vers].map((texte) => traduire(texte, langue)),
      mesures.replaceAll(',', MARQUES_NOMBRE[langue][1]),
    ].join(' ; '),
  ).join('\n')
}

/** Nothing of the user's is in it: blank, or the example in either language. */
export function estExempleCircuit(texte: string): boolean {
  const replier = (t: string) => t.trim().replace(/\s+/g, ' ')
  return ['', exempleCircuit('fr'), exempleCircuit('en')].map(replier).includes(replier(texte))
}
