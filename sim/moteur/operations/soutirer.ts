/*
 * Moves the side draw-offs of a machine into the inlet buffers of the nodes they lead to. The
 * shares come from the split that other phases of the step also use; each delivery is added to the
 * machine's running total by target. For crude cuts it first raises alarms when the furnace is too
 * hot or too cold.
 */
import { type NoeudAppareil, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { alarme } from '../alarmes.ts'
import type { ProprietesProduit } from '../etat/index.ts'
import { ajouter } from '../hydraulique/masses.ts'
import { produit, propre } from '../produits.ts'
import { type Simulation, table, tag } from '../simulation.ts'
import { partage } from './partage.ts'

const CRAQUAGE = txSim(
  'Le brut arrive à %s °C dans %s : au-delà de 370 °C, il craque dans le four (coke dans les tubes, gaz). Baissez la température de sortie du four.',
  'Crude arrives at %s °C in %s: above 370 °C it cracks in the furnace (coke in the tubes, gas). Lower the furnace outlet temperature.',
)
const FOUR_FROID = txSim(
  'Four trop froid pour la coupe vers %s : ne se vaporise que ce qui bout sous %s °C (brut à %s °C + vapeur de strippage) ; le haut de la plage (%s °C) reste dans le résidu.',
  'Furnace too cold for the cut to %s: only what boils below %s °C vaporises (crude at %s °C + stripping steam); the top of the range (%s °C) stays in the residue.',
)

/** A crude that is hotter breaks up, °C. */
const T_CRAQUAGE = 370

/** Sends the draw-offs of `masse` kg on their way, and says how many kg left. */
export function soutirer(sim: Simulation, noeud: NoeudAppareil, masse: number, props: ProprietesProduit): number {
  const { soutirages } = partage(sim, noeud, props)
  // Written this way round, the test also stops a NaN mass.
  if (!soutirages || !(masse > 0)) return 0
  if (soutirages.Tv !== undefined) surveillerFour(sim, noeud, props.T, soutirages.Tv)
  const etat = sim.etatNoeud(noeud.id)
  let parti = 0
  for (const { vers, f, comp, produit: id, T_c } of soutirages.parts) {
    const recepteur = sim.noeud(vers)
    if (!recepteur || !vers) continue
    const quantite = masse * f
    // A draw-off without a product of its own keeps the id of the inlet, but its composition is
    // the one from the split.
    ajouter(sim, recepteur, quantite, { ...produit(sim, id || props.id), comp, T: num(T_c, props.T) }, 'in')
    etat.soutire ??= table()
    // Adds up over calls, and two draw-offs to one node share an entry.
    etat.soutire[vers] = (propre(etat.soutire, vers) ?? 0) + quantite
    parti += quantite
  }
  return parti
}

/** A crude must be hot enough for its cuts, but not so hot that it cracks. */
function surveillerFour(sim: Simulation, noeud: NoeudAppareil, T: number, Tv: number): void {
  if (T > T_CRAQUAGE) alarme(sim, 'craquage', 'avert', noeud.id, CRAQUAGE, [sim.fmtN(T, 0), tag(noeud)])
  for (const { vers, T_fin } of noeud.props.soutirages ?? []) {
    // The bottom cut has no end, so it counts as minus infinity and raises no notice.
    const fin = num(T_fin, Number.NEGATIVE_INFINITY)
    // With Tv at 320 °C, a cut that ends at 240 °C passes and one that ends at 350 °C is reported.
    if (fin <= Tv) continue
    const args = [tag(sim.noeud(vers)), sim.fmtN(Tv, 0), sim.fmtN(T, 0), sim.fmtN(fin, 0)]
    alarme(sim, 'four_froid', 'info', noeud.id, FOUR_FROID, args)
  }
}
