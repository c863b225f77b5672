/** Mirror charts show what the plant does by itself: the state of the engine lights their steps. */
import {
  type DescripteurMiroir,
  type DiagrammeGrafcet,
  type EtapeDeGrafcet,
  nombreOuDefaut as num,
} from '#sim/schema/index.ts'
import type { ActivationGrafcet, EtatElement, EtatNoeud } from '../etat/index.ts'
import { propre } from '../produits.ts'
import type { Simulation } from '../simulation.ts'
import { enCycle } from './cycles.ts'
import { etatGrafcet } from './grafcets_suivis.ts'
import { recetteActive } from './recettes/suivi.ts'
import { enNettoyage } from './verrous.ts'

/** A chart with what it shows. */
export interface MiroirSuivi {
  activation: ActivationGrafcet
  temoins: Temoin[]
}

/** Something that the plant is doing, and the steps that tell it apart. */
interface Temoin {
  lire: () => unknown
  /** As last read: steps change only with it. */
  vu: unknown
  etapes: { id: string; attendus: readonly unknown[] }[]
}

export function suivreMiroir(
  sim: Simulation,
  etapes: readonly EtapeDeGrafcet[],
  activation: ActivationGrafcet,
): MiroirSuivi {
  const temoins = new Map<string, Temoin>()
  for (const { id, etat } of etapes) {
    const def = etat && propre(TEMOINS, etat.k)
    if (!def) continue
    const cle = [def.lire.name, objet(etat), 'cote' in etat && etat.cote].join()
    const temoin = temoins.get(cle) ?? { lire: def.lire(sim, etat as never), vu: undefined, etapes: [] }
    temoin.etapes.push({ id, attendus: def.attendus(etat as never) })
    temoins.set(cle, temoin)
  }
  return { activation, temoins: [...temoins.values()] }
}
