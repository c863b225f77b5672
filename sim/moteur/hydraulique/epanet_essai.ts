/** The flows of a plant by EPANET, for tests and benchmarks: the pipes as the last step saw them. */
import { Project, Workspace } from 'epanet-js'
import { G } from '../constantes.ts'
import { type ConduiteLiee, type NoeudLie, reseau } from '../reseau.ts'
import type { Simulation } from '../simulation.ts'
import { chuteA, offrir, opposer } from './charges.ts'
import { type CourbeCentrifuge, hauteurA } from './pompes.ts'

/** EPANET's water at a viscosity of 1, m²/s. */
const EAU = 1.1e-5 * 0.3048 ** 2

/** Solves the pipes of the plant and says how to solve them again. */
export async function ouvrirEpanet(sim: Simulation): Promise<{ resoudre: () => void; debits: () => number[] }> {
  const conduites = reseau(sim).conduites.filter(({ etat }) => !etat.impose)
  const espace = new Workspace()
  await espace.loadModule()
  const projet = new Project(espace)
  espace.writeFile('usine.inp', decrire(sim, conduites))
  projet.open('usine.inp', 'usine.rpt', '')
  projet.openH()
  const resoudre = () => {
    projet.initH(10) // from scratch, as for a new state of the plant
    projet.runH()
  }
  resoudre()
  const rangs = conduites.map((_, i) => projet.getLinkIndex(`c${i}`))
  return { resoudre, debits: () => rangs.map((rang) => projet.getLinkValue(rang, 8) / 3600) }
}

/** All pipes are taken to carry the liquid of the first one. */
function decrire(sim: Simulation, conduites: ConduiteLiee[]): string {
  const { mu = EAU, rho = 1 } = conduites[0]?.etat.props ?? {}
  const jonctions: string[] = []
  const reservoirs: string[] = []
  const tuyaux: string[] = []
  const pompes: string[] = []
  const vannes: string[] = []
  const courbes: string[] = []
  const rangs = new Map(reseau(sim).noeuds.map((lie, i) => [lie, i]))
  for (const [lie, i] of rangs) {
    const enCharge = lie.noeud.genre === 'operation' && offrir(lie).passe
    if (!offrir(lie).passe) reservoirs.push(`s${i} ${offrir(lie).H}`, `e${i} ${opposer(lie).H}`)
    else jonctions.push(`e${i} -100 0`)
    if (!enCharge || lie.noeud.genre !== 'operation') continue
    // its pressure drop as a throttle valve of 1 m bore
    const K = chuteA(lie.noeud, lie.etat.props.rho, 1) * 2 * G * (Math.PI / 4) ** 2
    jonctions.push(`s${i} -100 0`)
    vannes.push(`u${i} e${i} s${i} 1000 TCV ${K} 0`)
  }
  const bout = (lie: NoeudLie, cote: 'e' | 's') => `${lie.noeud.genre === 'jonction' ? 'e' : cote}${rangs.get(lie)}`
  for (const [i, { coefs: k, amont, aval }] of conduites.entries()) {
    let depart = bout(amont, 's')
    for (let p = 0; p < k.nPompes; p++) {
      const courbe = k.pompes[p] as CourbeCentrifuge
      const q = courbe.Qn / 3600
      for (const Q of [0, q, 1.5 * q]) courbes.push(`h${i}_${p} ${Q * 3600} ${hauteurA(courbe, Q)}`)
      jonctions.push(`p${i}_${p} -100 0`)
      pompes.push(`P${i}_${p} ${depart} p${i}_${p} HEAD h${i}_${p}`)
      depart = `p${i}_${p}`
    }
    const K = k.K + k.valves * 2 * G * k.aire ** 2
    const etat = k.fermee || k.obturee ? 'CLOSED' : k.clapet ? 'CV' : 'OPEN'
    tuyaux.push(`c${i} ${depart} ${bout(aval, 'e')} ${k.L} ${1000 * k.D} ${1000 * k.eps} ${K} ${etat}`)
  }
  return [
    ['[JUNCTIONS]', ...jonctions],
    ['[RESERVOIRS]', ...reservoirs],
    ['[PIPES]', ...tuyaux],
    ['[PUMPS]', ...pompes],
    ['[VALVES]', ...vannes],
    ['[CURVES]', ...courbes],
    ['[OPTIONS]', 'Units CMH', 'Headloss D-W', `Viscosity ${mu / rho / EAU}`, 'Accuracy 0.0001', 'Trials 100'],
    ['[REPORT]', 'Messages No', 'Status No'],
    ['[END]'],
  ]
    .flat()
    .join('\n')
}
