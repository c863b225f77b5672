/** What a type process usually takes in and packs, as the texts of the catalogue tell it. */
import type { Secteur } from '#commun/index.ts'
import { arrondiSignificatif } from '#page/calculs/noyau/index.ts'
import { type ProcedeIndexe, procedeTypeParId } from '#page/catalogues/index.ts'
import { type ParametresDimensionnement, parametresDimensionnement } from '../dimensionnement/parametres.ts'
import { estSolide, produitDeDepart } from '../generateur/choix.ts'
import { produitsSimulation } from '../generateur/produits.ts'

type ProductionUsuelle = Pick<ParametresDimensionnement, 'quantite' | 'duree' | 'masse_unitaire' | 'masse_volumique'>

/** Leaves the defaults where the texts say nothing. */
export function productionUsuelle(secteur: Secteur, procede: ProcedeIndexe | null): ProductionUsuelle {
  const { quantite, duree, masse_unitaire, masse_volumique } = parametresDimensionnement()
  if (!procede) return { quantite, duree, masse_unitaire, masse_volumique }
  const matiere = produitsSimulation().get(produitDeDepart(secteur, procede.matiere))
  const usuelle = procede.quantite_type || (quantiteUsuelle(procede.volume) ?? quantite)
  return {
    quantite: usuelle,
    duree: procede.duree_type || (nuitEtJour(secteur, procede, usuelle) ? 24 : duree),
    masse_unitaire: masseEmballage(procede.produit) ?? masse_unitaire,
    masse_volumique: matiere && !estSolide(matiere.phase) ? matiere.rho : masse_volumique,
  }
}

/** Refineries, gas plants and concentrators do not stop in the evening; depots and small mines do. */
const nuitEtJour = (secteur: Secteur, { famille }: ProcedeIndexe, quantite: number): boolean =>
  (secteur === 'minier' || secteur === 'petrole') && famille !== 'depot_produits' && quantite >= 200_000

/** Puts them where the user has left what stood there: the defaults, or those of the type process before. */
export function proposerProduction(
  secteur: Secteur,
  p: ParametresDimensionnement,
  avant: string | null,
  apres: string | null,
): ParametresDimensionnement {
  if (p.quantite_unite !== 'kg') return p
  const posees = productionUsuelle(secteur, procedeTypeParId(avant))
  const nouvelles = productionUsuelle(secteur, procedeTypeParId(apres))
  const champs = Object.keys(nouvelles) as (keyof ProductionUsuelle)[]
  const intacts = champs.filter((champ) => p[champ] === posees[champ])
  return { ...p, ...Object.fromEntries(intacts.map((champ) => [champ, nouvelles[champ]])) }
}

/** kg, whatever the quantity is counted in; gas as it stands at the well. */
const MASSES: Readonly<Record<string, number>> = {
  kg: 1,
  t: 1000,
  L: 1,
  'm³': 1000,
  'm³ de gaz': 0.8,
  'm³ de carburant': 800,
  'm³ de carburants': 800,
  barils: 135,
  poulets: 2,
  volailles: 2,
  bovins: 400,
  porcs: 100,
  têtes: 30,
}

/** "2 à 10 t de fruits par jour" gives 4,000 kg per day. */
function quantiteUsuelle(volume: string): number | null {
  const [, bas = '', haut = '', unite = '', matiere = '', duree] =
    /^([\d ,]+) à ([\d ,]+) (\S+)(.*?) par (jour|an)/.exec(volume) ?? []
  const masse = MASSES[unite + matiere] ?? MASSES[unite]
  if (!masse) return null
  return arrondiSignificatif((milieu(bas, haut) * masse) / (duree === 'an' ? 365 : 1), 1)
}

/** "Bouteilles de 6 à 35 kg" gives 14 kg. */
function masseEmballage(produit: string): number | null {
  const [, bas, haut = '', unite = ''] = /(?:([\d,]+) (?:à|et) )?([\d,]+) (kg|g|L|cL)(?=$|,| en)/.exec(produit) ?? []
  const masse = { kg: 1, g: 0.001, L: 1, cL: 0.01 }[unite]
  if (!masse) return null
  return bas ? arrondiSignificatif(milieu(bas, haut) * masse, 2) : lire(haut) * masse
}

/** Geometric: as many times the lower bound as it goes into the upper one. */
const milieu = (bas: string, haut: string): number => Math.sqrt(lire(bas) * lire(haut))

const lire = (nombre: string): number => Number(nombre.replaceAll(' ', '').replace(',', '.'))
