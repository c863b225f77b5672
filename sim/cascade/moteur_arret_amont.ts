/** A tank that is full enough stops its feed, as far up as nothing else needs it. */
import {
  deduire,
  type EtatNoeud,
  type ExtensionsMoteur,
  journaliser,
  lignesNoeud,
  reseau,
  type Simulation,
  tag,
} from '#sim/moteur/index.ts'
import { type NoeudCuve, type NoeudSim, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'

const ARRETE = txSim(
  "%s atteint %s %% : l'arrivée s'arrête (pompe, vanne ou arrivée en amont) jusqu'à ce que le niveau redescende sous %s %%.",
  '%s reaches %s %%: the feed stops (pump, valve or upstream feed) until the level falls back below %s %%.',
)
const REPREND = txSim(
  "%s est redescendue à %s %% : l'arrivée reprend.",
  '%s has fallen back to %s %%: the feed resumes.',
)

export const moteurArretAmont = {
  arretAmont: (sim, ligne) => arrets(sim).lignes.has(ligne.id),
  arretAmontActif: (sim, noeud) => arrets(sim).cuves.has(noeud.id),
} satisfies Partial<ExtensionsMoteur>

/** Levels at which the feed stops and resumes, %; null for a tank that leaves its feed alone. */
export function seuilsArretAmont({ props }: NoeudCuve): { arret: number; reprise: number } | null {
  const arret = num(props.arret_amont_pct, 0)
  if (arret <= 0 || arret > 100) return null
  const defaut = arret > 5 ? arret - 5 : arret / 2
  return { arret, reprise: Math.max(0, Math.min(num(props.reprise_amont_pct, defaut), arret - 0.1)) }
}

/** Ids of the tanks that stop their feed and of the lines that stand still, as found at a time. */
interface Arrets {
  t: number | null
  cuves: Set<string>
  lignes: Set<string>
}

const arretsNeufs = (): Arrets => ({ t: null, cuves: new Set(), lignes: new Set() })

function arrets(sim: Simulation): Arrets {
  const connus = deduire(sim, 'arrets', arretsNeufs)
  if (connus.t === sim.t) return connus
  connus.t = sim.t
  connus.cuves.clear()
  connus.lignes.clear()
  const arretees: NoeudCuve[] = []
  for (const { noeud, etat } of reseau(sim).genres.cuve) if (suivreNiveau(sim, noeud, etat)) arretees.push(noeud)
  for (const { id } of arretees) connus.cuves.add(id)
  remonter(sim, arretees, connus.lignes)
  return connus
}

/** Whether the tank stops its feed now. */
function suivreNiveau(sim: Simulation, cuve: NoeudCuve, etat: EtatNoeud): boolean {
  const seuils = seuilsArretAmont(cuve)
  if (!seuils) etat.arret_amont = false
  else {
    const { arret, reprise } = seuils
    const { niveau_pct: niveau } = etat
    if (!etat.arret_amont && niveau >= arret - 0.05) {
      etat.arret_amont = true
      journaliser(sim, 'ok', cuve.id, ARRETE, [tag(cuve), sim.fmtN(arret, 0), sim.fmtN(reprise, 0)])
    } else if (etat.arret_amont && niveau <= reprise) {
      etat.arret_amont = false
      journaliser(sim, 'ok', cuve.id, REPREND, [tag(cuve), sim.fmtN(niveau, 0)])
    }
  }
  return etat.arret_amont
}

/** Tees and in-line units pass the stop on once all their outlets stand still. */
function remonter(sim: Simulation, arretees: readonly NoeudSim[], lignes: Set<string>): void {
  const aSuivre = [...arretees]
  for (let noeud = aSuivre.shift(); noeud; noeud = aSuivre.shift())
    for (const ligne of lignesNoeud(sim, noeud.id).arrivees) {
      if (lignes.has(ligne.id)) continue
      lignes.add(ligne.id)
      const amont = sim.noeud(ligne.de.noeud)
      const passe =
        amont?.genre === 'jonction' || (amont?.genre === 'operation' && amont.props.traversee === 'en_charge')
      if (amont && passe && lignesNoeud(sim, amont.id).departs.every(({ id }) => lignes.has(id))) aSuivre.push(amont)
    }
}
