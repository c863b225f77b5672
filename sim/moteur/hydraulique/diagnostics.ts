/** Reads a pipe as an operator who walks along it: pressures, instruments, pumps, and what is wrong with them. */
import { type FiltreSim, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { alarme, journaliser } from '../alarmes.ts'
import { G } from '../constantes.ts'
import type { EtatElement, ProprietesProduit } from '../etat/index.ts'
import type { ConduiteLiee, NoeudLie } from '../reseau.ts'
import { type Simulation, tag } from '../simulation.ts'
import { offrir } from './charges.ts'
import { diagnostiquerPompe } from './diagnostic_pompe.ts'
import { coefs, elements, perteJusqua } from './pertes.ts'
import { pompeTourne, typePompe } from './pompes.ts'

const FILTRE = txSim(
  'Le filtre %s est colmaté à %s %% : sa perte de charge freine la ligne. Nettoyez-le (réglage « Nettoyer »).',
  'Filter %s is %s %% clogged: its pressure drop slows the line down. Clean it (setting “Clean”).',
)
const VITESSE = txSim(
  'Vitesse de %s m/s dans %s : érosion, bruit et coups de bélier. Passez à un DN supérieur.',
  'Velocity of %s m/s in %s: erosion, noise and water hammer. Take a larger DN.',
)
const SEDIMENTATION = txSim(
  'Vitesse de %s m/s dans %s : sous 1 m/s les particules se déposent et bouchent la conduite.',
  'Velocity of %s m/s in %s: below 1 m/s the particles settle and block the pipe.',
)
const PN = txSim(
  'Pression de %s bar dans %s, au-delà de sa pression nominale PN %s.',
  'Pressure of %s bar in %s, above its nominal pressure PN %s.',
)
const BELIER = txSim(
  "Coup de bélier estimé à %s bar sur %s (arrêt brutal de l'écoulement). Fermez les vannes plus lentement.",
  'Water hammer estimated at %s bar on %s (flow stopped abruptly). Close the valves more slowly.',
)
const GRAVITE = txSim(
  "Écoulement par GRAVITÉ impossible dans %s : le liquide monte à %s m mais doit franchir %s m. Il s'arrête là. Placez une pompe (clic droit sur la conduite).",
  'GRAVITY flow impossible in %s: the liquid rises to %s m but must clear %s m. It stops there. Fit a pump (right-click the pipe).',
)

/** Speed of a pressure wave in a pipe, m/s. */
const CELERITE = 1200

/**
 * Walks along the pipe, carrying the head of the pumps passed so far, and gives each element its
 * upstream pressure before judging it. The flow of the step must be solved beforehand, and the
 * checks on the whole pipe come after the walk because they need the highest pump pressure found
 * on the way.
 */
export function diagnostiquerLigne(sim: Simulation, conduite: ConduiteLiee, dt: number): void {
  const { etat, amont, geo, liquide } = conduite
  const k = coefs(sim, conduite, liquide)
  const sortie = offrir(amont)
  // the loss of a shut valve is a stand-in that stops the flow: no gauge may show it
  const Q = k.fermee ? 0 : etat.Q
  let pompes = 0 // head of the pumps already passed, m
  let centrifuges = 0
  etat.p_max = 0
  for (const lie of elements(sim, conduite)) {
    const { element, etat: sien } = lie
    const charge = sortie.H + pompes - perteJusqua(sim, conduite, k, Q, lie.pos)
    // Pressure relative to the atmosphere: 5 m of head at an element 2 m high leaves 3 m, about 29
    // 400 Pa in water.
    sien.p_amont = liquide.rho * G * (charge - lie.z)
    switch (element.genre) {
      case 'instrument':
        sien.valeur = lire(element.type, etat.Q, sien, liquide)
        break
      case 'filtre':
        // The flow counts by its size, so liquid running backwards clogs the filter as well.
        colmater(sim, element, sien, Math.abs(etat.mdot) * dt)
        break
      case 'pompe': {
        const centrifuge = !typePompe(element).vol && pompeTourne(sim, element, sien)
        // Only a running centrifugal pump takes the next curve from `k.pompes`. Counting a stopped
        // or positive-displacement one would hand the later pumps the wrong curve.
        const courbe = centrifuge ? k.pompes[centrifuges++] : undefined
        diagnostiquerPompe(sim, conduite, element, lie, courbe, sortie, dt)
        // Added only now: the pump itself must see its suction side, and the elements behind it
        // the raised head.
        pompes += sien.H
        etat.p_max = Math.max(etat.p_max, sien.p_ref)
      }
    }
  }
  surveillerConduite(sim, conduite, dt)
  const immobile = !etat.amorce && etat.fill > 0 && etat.fill < 0.999 && Math.abs(etat.Q) < 1e-9
  // The advice is to fit a pump, so a pump already on the pipe rules it out, even one at rest, and
  // so does a blocked pipe, which stands still for another reason.
  if (immobile && !conduite.bloquee && !pompee(conduite) && couleSeul(sim, amont))
    alarme(sim, 'gravite', 'info', conduite.ligne.id, GRAVITE, [
      tag(conduite.ligne),
      sim.fmtN(sortie.H, 2),
      sim.fmtN(geo.zmax, 2),
    ])
}

const pompee = ({ elements }: ConduiteLiee): boolean => elements.some(({ element }) => element.genre === 'pompe')

/** The node has liquid to give. Through tees and in-line units it must come from one that no pump serves. */
function couleSeul(sim: Simulation, lie: NoeudLie, rang = 0): boolean {
  const { dispo, passe } = offrir(lie)
  if (!passe) return dispo > 0
  // One free arrival is enough. The rank bounds the search, so a loop of tees ends after ten nodes
  // with a no.
  return rang < 9 && lie.arrivees.some((c) => !c.bloquee && !pompee(c) && couleSeul(sim, c.amont, rang + 1))
}

/** m³/h, kg/m³, or bar: a thermometer shows the pressure too, lines carry no temperature reading. */
function lire(type: string, Q: number, { p_amont }: EtatElement, { rho }: ProprietesProduit): number {
  if (type === 'debitmetre') return Q * 3600
  return type === 'densimetre' ? rho : p_amont / 1e5
}

function colmater(sim: Simulation, filtre: FiltreSim, etat: EtatElement, masse: number): void {
  // 10 kg/s over a step of 5 s on a 3000 kg filter adds 50 / 3000 ≈ 0.017. The divisor is at least
  // 1, so a capacity of zero does no harm, and the clogging stops at 1.
  etat.colmatage = Math.min(etat.colmatage + masse / Math.max(num(filtre.props.capacite_kg, 50000), 1), 1)
  if (etat.colmatage > 0.7)
    alarme(sim, 'filtre', 'avert', filtre.id, FILTRE, [tag(filtre), sim.fmtN(etat.colmatage * 100, 0)])
}

function surveillerConduite(sim: Simulation, conduite: ConduiteLiee, dt: number): void {
  const { ligne, etat, coefs: k } = conduite
  const { phase, rho } = conduite.liquide
  const signee = etat.Q / k.aire
  const v = Math.abs(signee)
  if (phase !== 'solide' && etat.Q !== 0) {
    if (v > num(ligne.props.v_max_ms, 3))
      alarme(sim, 'vitesse', 'avert', ligne.id, VITESSE, [sim.fmtN(v, 1), tag(ligne)])
    // Slow time builds up for sludge only, and standing still neither adds to it nor clears it;
    // one step at 1 m/s or more does clear it.
    if (v >= 1) etat.t_lent = 0
    else if (phase === 'boue') {
      etat.t_lent += dt
      if (etat.t_lent > 600)
        alarme(sim, 'sedimentation', 'avert', ligne.id, SEDIMENTATION, [sim.fmtN(v, 2), tag(ligne)])
    }
  }
  const pn = num(ligne.props.pn_bar, 10)
  if (etat.p_max > pn * 1e5)
    alarme(sim, 'pn', 'crit', ligne.id, PN, [sim.fmtN(etat.p_max / 1e5, 1), tag(ligne), sim.fmtN(pn, 0)])
  // A stop counts as abrupt when a speed above 0.3 m/s falls below 30 % of itself within one step.
  // Water at 1 m/s on 300 m, stopped in a step of 5 s, gives 1000 × 1200 × 1 × 0.1 = 120 000 Pa,
  // or 1.2 bar, above the 1 bar from which it is logged.
  const avant = Math.abs(etat.v_prec)
  if (avant > 0.3 && v < 0.3 * avant && !conduite.bloquee) {
    // the wave's way there and back, against the time in which the flow stopped
    const surpression = rho * CELERITE * avant * Math.min(1, (2 * k.L) / CELERITE / Math.max(dt, 0.5))
    if (surpression > 1e5) journaliser(sim, 'avert', ligne.id, BELIER, [sim.fmtN(surpression / 1e5, 1), tag(ligne)])
  }
  // Must stay last: the check above needs the velocity of the step before.
  etat.v_prec = signee
}
