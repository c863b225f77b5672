import type { NoeudAppareil } from '#sim/schema/index.ts'
import type { ProprietesProduit } from '../etat/index.ts'
import { produit } from '../produits.ts'
import type { Simulation } from '../simulation.ts'
import { convertir } from './conversions.ts'
import { partage } from './partage.ts'
import { qualiteDe } from './qualite.ts'
import { abattreQualite, traiteEau } from './traitement_eau.ts'

/** What leaves through the main outlet of a machine when `entrant` enters; the same record when nothing changes. */
export function propsSortie(sim: Simulation, noeud: NoeudAppareil, entrant: ProprietesProduit): ProprietesProduit {
  const traite = traiterQualite(noeud, entrant, changerProduit(sim, noeud, entrant))
  const { separation, soutirages } = partage(sim, noeud, entrant)
  if (soutirages && soutirages.f_reste > 1e-9) return { ...traite, comp: soutirages.reste }
  if (separation?.y) return { ...traite, comp: separation.sortie }
  const converti = convertir(noeud, entrant)
  return converti === entrant ? traite : { ...traite, comp: converti.comp }
}

/** Another product of the catalogue, or another phase. */
function changerProduit(sim: Simulation, { props }: NoeudAppareil, entrant: ProprietesProduit): ProprietesProduit {
  const { produit_sortie, garder_composition, phase_sortie } = props
  if (produit_sortie) {
    const neuf = produit(sim, produit_sortie)
    const garde = garder_composition && Object.keys(entrant.comp).length > 1
    return { ...neuf, T: entrant.T, comp: garde ? entrant.comp : neuf.comp }
  }
  return phase_sortie && phase_sortie !== entrant.phase ? { ...entrant, phase: phase_sortie } : entrant
}

/** The water keeps its quality through the machine, or has it treated there. */
function traiterQualite(
  noeud: NoeudAppareil,
  entrant: ProprietesProduit,
  sortant: ProprietesProduit,
): ProprietesProduit {
  const qualite = entrant.pollution && traiteEau(noeud) ? qualiteDe(entrant) : entrant.qualite
  if (!qualite) return sortant
  const traitee = abattreQualite(noeud, qualite)
  return traitee === sortant.qualite ? sortant : { ...sortant, qualite: traitee }
}
