import { type Langue, tx } from '#commun/index.ts'
import { traduireTexte } from '#page/socle/index.ts'
import type { ChampCalcul, Guide } from '../definition.ts'

/** Choices that a list gives by their value alone. */
const CHOIX: Record<string, string> = {
  bond: 'Bond',
  rittinger: 'Rittinger',
  kick: 'Kick',
  oui: tx('Oui', 'Yes'),
  non: tx('Non', 'No'),
  contre: tx('Contre-courant', 'Counter-current'),
  co: tx('Co-courant', 'Co-current'),
  calandre: tx('Calandre et tubes', 'Shell and tube'),
  plaque: tx('Plaque', 'Slab'),
  cylindre: tx('Cylindre', 'Cylinder'),
  sphere: tx('Sphère', 'Sphere'),
  vertical: 'Vertical',
  horizontal: 'Horizontal',
  triphasé: tx('Triphasé', 'Three-phase'),
  monophasé: tx('Monophasé', 'Single-phase'),
  cuivre: tx('Cuivre', 'Copper'),
  aluminium: 'Aluminium',
  zinc: 'Zinc',
  cobalt: 'Cobalt',
  nickel: 'Nickel',
}

export function libelleChoix(valeur: string): string {
  if (Object.hasOwn(CHOIX, valeur)) return CHOIX[valeur] ?? valeur
  return valeur.replace(/^[a-zà-ÿ]/, (lettre) => lettre.toUpperCase())
}

/** Value and French label of each choice; none for a free field. */
export function optionsChamp({ choix }: ChampCalcul): [valeur: string, libelle: string][] {
  if (choix === null) return []
  return Array.isArray(choix)
    ? choix.map((valeur: string) => [valeur, libelleChoix(valeur)])
    : Object.entries(choix).map(([libelle, valeur]) => [valeur, libelle])
}

/** A label that is a bare symbol is completed from the guide: "D1 : Diamètre initial (µm)". */
export function libelleChamp({ id, label, choix }: ChampCalcul, { nomenclature }: Guide, langue: Langue): string {
  const [, designation, unite] = nomenclature.find(([symbole]) => symbole === id) ?? []
  const texte = traduireTexte(label, langue)
  if (choix || label.length > 4 || /[([]/.test(label) || !designation) return texte
  const suite = unite && unite !== '-' ? ` (${traduireTexte(unite, langue)})` : ''
  return `${texte}${langue === 'fr' ? ' : ' : ': '}${traduireTexte(designation, langue)}${suite}`
}
