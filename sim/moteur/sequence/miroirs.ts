/** Mirror charts show what the plant does by itself: the state of the engine lights their steps. */
import {
  type DescripteurMiroir,
  type DiagrammeGrafcet,
  type EtapeDeGrafcet,
  nombreOuDefaut as num,
} from '#sim/schema/index.ts'
import type { ActivationGrafcet } from '../etat/index.ts'
import { propre } from '../produits.ts'
import type { Simulation } from '../simulation.ts'
import { enCycle } from './cycles.ts'
import { etatGrafcet, oublierGrafcets } from './grafcets_suivis.ts'
import { recetteActive } from './recettes/suivi.ts'
import { enNettoyage } from './verrous.ts'

/** A mirror chart with the one thing that it shows. */
export interface MiroirSuivi {
  activation: ActivationGrafcet
  /** What the plant is doing; as last read: steps change only with it. */
  lire: () => unknown
  vu: unknown
  /** Readings that light each step. */
  etapes: { id: string; attendus: readonly unknown[] }[]
}

export function suivreMiroir(
  sim: Simulation,
  etapes: readonly EtapeDeGrafcet[],
  activation: ActivationGrafcet,
): MiroirSuivi {
  const miroir: MiroirSuivi = { activation, lire: () => null, vu: undefined, etapes: [] }
  for (const { id, etat } of etapes) {
    const genre = etat && (propre(GENRES, etat.k) as Genre<DescripteurMiroir> | undefined)
    if (!genre) continue
    if (!miroir.etapes.length) miroir.lire = genre.lire(sim, etat)
    miroir.etapes.push({ id, attendus: genre.attendus(etat) })
  }
  return miroir
}

/** Lights and puts out the steps; coming from another step counts as a crossing. */
export function actualiserMiroir(sim: Simulation, miroir: MiroirSuivi): void {
  const valeur = miroir.lire()
  if (valeur === miroir.vu) return
  miroir.vu = valeur
  const { actives } = miroir.activation
  const situe = Object.keys(actives).length > 0
  for (const { id, attendus } of miroir.etapes) {
    const active = actives[id] !== undefined
    if (attendus.includes(valeur) === active) continue
    if (active) delete actives[id]
    else {
      actives[id] = sim.t
      if (situe) miroir.activation.franchies += 1
    }
  }
}

/** Brings a mirror chart up to date that may not stand in the schematic yet. */
export function majMiroir(sim: Simulation, grafcet: DiagrammeGrafcet): void {
  oublierGrafcets(sim)
  actualiserMiroir(sim, suivreMiroir(sim, grafcet.etapes, etatGrafcet(sim, grafcet)))
}

/** How a descriptor reads the plant, and the readings that light its step. */
interface Genre<D> {
  lire(sim: Simulation, descripteur: D): () => unknown
  attendus(descripteur: D): readonly unknown[]
}

const GENRES: { readonly [K in DescripteurMiroir['k']]: Genre<Extract<DescripteurMiroir, { k: K }>> } = {
  recette: { lire: lireRecette, attendus: ({ i }) => [i] },
  recette_fin: { lire: lireRecette, attendus: () => ['fin'] },
  cycle: {
    lire: (sim, { noeud: id }) => {
      const noeud = sim.noeud(id)
      const etat = sim.st.n[id]
      return () => noeud !== null && enCycle(noeud) && (etat?.cycle?.phase ?? 'remplissage')
    },
    attendus: ({ phase }) => [phase],
  },
  prog: {
    lire: (sim, { noeud }) => {
      const etat = sim.st.n[noeud]
      return () => (etat?.prog?.fini ? 'fin' : Math.max(etat?.prog?.etape ?? 0, 0))
    },
    attendus: ({ i }) => [i],
  },
  nep: {
    lire: (sim, { noeud }) => {
      const etat = sim.st.n[noeud]
      return () => enNettoyage(sim, etat)
    },
    attendus: ({ nettoyage }) => [nettoyage],
  },
  cascade: {
    lire: (sim, { noeud, cote }) => {
      const etat = sim.st.n[noeud]
      return () => etat?.[`cascade_${cote}`]?.actif ?? null
    },
    attendus: ({ ligne }) => [ligne ?? null],
  },
  niveau: {
    lire: (sim, { el }) => {
      const etat = sim.st.e[el]
      return () => etat && etat.auto !== false
    },
    attendus: ({ marche }) => [marche],
  },
  conditions: {
    lire: (sim, { el }) => {
      const etat = sim.st.e[el]
      return () => etat && (etat.verrou ? 'defaut' : etat.permis ? 'marche' : 'attente')
    },
    attendus: ({ etat }) => [etat],
  },
  appareil: {
    lire: (sim, { noeud }) => {
      const etat = sim.st.n[noeud]
      return () => etat?.etat || 'arret'
    },
    attendus: ({ etats }) => etats,
  },
  pompe: {
    lire: (sim, { el }) => {
      const etat = sim.st.e[el]
      return () => {
        if (etat?.declenche || (etat?.panne_fin ?? 0) > sim.t) return 'defaut'
        return etat?.marche ? 'marche' : 'arret'
      }
    },
    attendus: ({ etat }) => [etat],
  },
  vanne: {
    lire: (sim, { el }) => {
      const etat = sim.st.e[el]
      return () => ((etat?.ouverture ?? 0) > 1 ? 'ouverte' : 'fermee')
    },
    attendus: ({ etat }) => [etat],
  },
  cuve: {
    lire: (sim, { noeud, bas, haut }) => {
      const etat = sim.st.n[noeud]
      return () => {
        if (!etat) return null
        if (etat.niveau_pct >= num(haut, 85)) return 'haut'
        return etat.niveau_pct <= num(bas, 15) ? 'bas' : 'normal'
      }
    },
    attendus: ({ zone }) => [zone],
  },
}

/** Index of the present step; before the first one the recipe stands at its first step. */
function lireRecette(sim: Simulation, { noeud: id }: { noeud: string }): () => unknown {
  const noeud = sim.noeud(id)
  const etat = sim.st.n[id]
  return () => {
    if (etat?.rec?.fini) return 'fin'
    return noeud !== null && recetteActive(noeud) ? (etat?.rec?.i ?? 0) : null
  }
}
