/** Who is joined to whom by the service lines. The editor may redraw one at any time: this is read anew every step. */
import type { Circuit, GenreOrgane, NoeudUtilite, OrganeSim, ServiceSim } from '#sim/schema/index.ts'
import type { Simulation } from '../simulation.ts'
import { defUtil, util } from '../utilites.ts'

/** Service lines that end and that start at a node. */
interface Raccords {
  arrivees: ServiceSim[]
  departs: ServiceSim[]
}

/** The lines as they were drawn when the plan was made. */
interface Plan {
  pas: number
  lignes: { ligne: ServiceSim; de: string; vers: string }[]
  raccords: Map<string, Raccords>
}

const SANS_LIGNE: readonly ServiceSim[] = []
const ISOLE: Raccords = { arrivees: [], departs: [] }

const plans = new WeakMap<Simulation, Plan>()

export const services = (sim: Simulation): readonly ServiceSim[] => sim.fs.services ?? SANS_LIGNE

function raccords(sim: Simulation, id: string): Raccords {
  const liste = services(sim)
  if (!liste.length) return ISOLE
  let plan = plans.get(sim)
  if (plan?.pas !== sim._npas || plan.lignes.length !== liste.length) {
    if (!plan || !aJour(plan, liste)) {
      plan = relier(liste)
      plans.set(sim, plan)
    }
    plan.pas = sim._npas
  }
  return plan.raccords.get(id) ?? ISOLE
}

const aJour = ({ lignes }: Plan, liste: readonly ServiceSim[]): boolean =>
  lignes.length === liste.length &&
  lignes.every(({ ligne, de, vers }, i) => ligne === liste[i] && de === ligne.de.noeud && vers === ligne.vers.noeud)

function relier(liste: readonly ServiceSim[]): Plan {
  const raccords = new Map<string, Raccords>()
  const au = (id: string): Raccords => {
    const sien = raccords.get(id) ?? { arrivees: [], departs: [] }
    raccords.set(id, sien)
    return sien
  }
  for (const ligne of liste) {
    au(ligne.vers.noeud).arrivees.push(ligne)
    au(ligne.de.noeud).departs.push(ligne)
  }
  return { pas: -1, lignes: liste.map((ligne) => ({ ligne, de: ligne.de.noeud, vers: ligne.vers.noeud })), raccords }
}

const PORTS: Readonly<Record<Circuit, { aller: string; retour: string }>> = {
  env: { aller: 'env_in', retour: 'env_out' },
  serp: { aller: 'serp_in', retour: 'serp_out' },
  serv: { aller: 'serv_in', retour: 'serv_out' },
}

/** Supply and return line of a consumer's circuit; of several lines at a port the last counts. */
export function lignesCircuit(
  sim: Simulation,
  id: string,
  circuit: Circuit,
): { aller: ServiceSim | null; retour: ServiceSim | null } {
  const { arrivees, departs } = raccords(sim, id)
  return {
    aller: arrivees.findLast(({ vers }) => vers.port === PORTS[circuit].aller) ?? null,
    retour: departs.findLast(({ de }) => de.port === PORTS[circuit].retour) ?? null,
  }
}

export const organes = (ligne: ServiceSim | null, genre: GenreOrgane): OrganeSim[] =>
  ligne?.elements?.filter((organe) => organe.genre === genre) ?? []

/** The condensate tank or deaerator with that id. */
function bache(sim: Simulation, id: string): NoeudUtilite | null {
  const unite = util(sim, id)
  return unite && defUtil(unite).bache ? unite : null
}

/** The tank that feeds a boiler. */
export function bacheDe(sim: Simulation, chaudiere: NoeudUtilite): NoeudUtilite | null {
  const { arrivees } = raccords(sim, chaudiere.id)
  const ligne = arrivees.findLast(({ de, vers }) => vers.port === 'retour' && bache(sim, de.noeud))
  return ligne ? bache(sim, ligne.de.noeud) : null
}

/** Condensate or treated water reaches the boiler without a tank between. */
export const retourDirect = (sim: Simulation, chaudiere: NoeudUtilite): boolean =>
  raccords(sim, chaudiere.id).arrivees.some(({ de, vers }) => vers.port === 'retour' && !bache(sim, de.noeud))

/** The water treatment that feeds a boiler or a tank. */
export function traitementDe(sim: Simulation, noeud: NoeudUtilite): NoeudUtilite | null {
  let traitement: NoeudUtilite | null = null
  for (const { de } of raccords(sim, noeud.id).arrivees) {
    const unite = util(sim, de.noeud)
    if (unite && defUtil(unite).traitement) traitement = unite
  }
  return traitement
}

/** Boilers that a tank feeds. */
export const chaudieresDe = (sim: Simulation, { id }: NoeudUtilite): NoeudUtilite[] =>
  raccords(sim, id).departs.flatMap(({ de, vers }) => {
    const unite = de.port === 'out' ? util(sim, vers.noeud) : null
    return unite && !defUtil(unite).bache ? [unite] : []
  })
