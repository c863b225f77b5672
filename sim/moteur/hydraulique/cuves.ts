/** Volume and level of a tank of any shape; heights above its base, m. */
import { borner, diametreCuve, hauteurCuve, type NoeudCuve, nombreOuDefaut as num } from '#sim/schema/index.ts'
import type { EtatNoeud } from '../etat/index.ts'
import { rhoApparent } from '../produits.ts'

/** A tank without height or length would have no room for its gas, m. */
const COTE_MIN = 0.01

const hauteurPleine = (cuve: NoeudCuve): number => Math.max(hauteurCuve(cuve), COTE_MIN)

/** Liquid volume up to the height t, m³. */
export function volumeA(cuve: NoeudCuve, t: number): number {
  const plein = hauteurPleine(cuve)
  const hauteur = borner(t, 0, plein)
  const r = diametreCuve(cuve) / 2
  switch (cuve.props.forme) {
    case 'horizontale':
      return Math.max(num(cuve.props.longueur_m, 4), COTE_MIN) * segment(r, hauteur)
    case 'sphere':
      return (Math.PI * hauteur ** 2 * (3 * r - hauteur)) / 3
    case 'conique':
    case 'silo': {
      const cone = Math.min(0.45 * plein, 1.6 * r)
      if (hauteur <= cone) return (Math.PI * ((r * hauteur) / cone) ** 2 * hauteur) / 3
      return Math.PI * r ** 2 * (cone / 3 + hauteur - cone)
    }
    default:
      return Math.PI * r ** 2 * hauteur
  }
}

/** Area of a circle below a chord at height t, m². */
const segment = (r: number, t: number) =>
  r ** 2 * Math.acos((r - t) / r) - (r - t) * Math.sqrt(Math.max(0, 2 * r * t - t ** 2))

export const volumeTotal = (cuve: NoeudCuve): number => volumeA(cuve, hauteurPleine(cuve))

/** Level of a tank that holds this, % of its volume. */
export const niveauPct = (cuve: NoeudCuve, { m, props }: EtatNoeud): number =>
  (100 * m) / Math.max(volumeTotal(cuve) * rhoApparent(props), 1e-9)

/** Height of the liquid that has this volume, m. */
export function niveauDepuisVolume(cuve: NoeudCuve, volume: number): number {
  const h = hauteurPleine(cuve)
  const total = volumeTotal(cuve)
  if (volume <= 0) return 0
  if (volume >= total) return h
  const { forme } = cuve.props
  if (forme !== 'horizontale' && forme !== 'sphere' && forme !== 'conique' && forme !== 'silo')
    return (h * volume) / total
  let bas = 0
  let haut = h
  for (let i = 0; i < 40; i++) {
    const milieu = (bas + haut) / 2
    if (volumeA(cuve, milieu) >= volume) haut = milieu
    else bas = milieu
  }
  return (bas + haut) / 2
}
