/** Filters: the filtrate passes as it comes, the cake stays until it is discharged. */
import {
  alarme,
  capacite,
  type EtatNoeud,
  type ExtensionsMoteur,
  journaliser,
  type Simulation,
  tag,
  tamponEntreeMax,
} from '#sim/moteur/index.ts'
import { borner, type NoeudAppareil, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { evacuerGateau, retenirGateau } from './gateau.ts'
import { attenteFinLot, capaciteGateau, dureeDebatissage, filtrationMax, modeGateau } from './reglages.ts'

const NE_SUIT_PAS = txSim(
  "%s n'avale pas ce qui arrive (cadence %s kg/h) : l'arrivée attend qu'il ait filtré ce qu'il a reçu.",
  '%s cannot take what arrives (throughput %s kg/h): the inflow waits until it has filtered what it received.',
)
const ATTEND = txSim(
  "%s n'avale pas ce qui arrive : l'arrivée attend (cadence de filtration %s kg/h).",
  '%s cannot take what arrives: the inflow waits (filtration throughput %s kg/h).',
)
const CHAMBRES_PLEINES = txSim(
  "Débâtissage de %s : chambres pleines (%s kg de gâteau) ; l'arrivée attend %s min.",
  'Cake discharge of %s: chambers full (%s kg of cake); the inflow waits %s min.',
)
const FILTRATION_FINIE = txSim(
  "Débâtissage de %s : fin de la durée de filtration (%s kg de gâteau) ; l'arrivée attend %s min.",
  'Cake discharge of %s: end of the filtration time (%s kg of cake); the inflow waits %s min.',
)
const LOT_FINI = txSim(
  "Débâtissage de %s : fin du lot (%s kg de gâteau) ; l'arrivée attend %s min.",
  'Cake discharge of %s: end of the batch (%s kg of cake); the inflow waits %s min.',
)

/** A filter is not stopped for a cake of a few grams, kg. */
const GATEAU_MIN = 1

const masseGateau = ({ gateau }: EtatNoeud) => gateau?.m ?? 0

export const moteurFiltre = {
  modeGateau: (_sim, noeud) => modeGateau(noeud),
  masseGateau,

  // Returns true while a batch filter is dropping its cake, and false while it filters or drains.
  // The inlet is checked first in both modes, since a continuous filter can be overrun too.
  pasFiltre(sim, noeud, etat, dt) {
    const mode = modeGateau(noeud)
    if (noeud.genre !== 'operation' || !mode) return false
    retenirArrivee(sim, noeud, etat)
    if (mode === 'cycle') return debatir(sim, noeud, etat, dt)
    // Forgets a discharge begun before the filter was set to continuous; `filtreFerme` would
    // otherwise keep the inlet shut.
    etat.deb = null
    return false
  },

  retenirGateau(sim, noeud, etat, masse, rendement) {
    if (noeud.genre === 'operation') retenirGateau(sim, noeud, etat, masse, rendement)
  },

  filtreFerme(sim, noeud) {
    if (noeud.genre !== 'operation' || !modeGateau(noeud)) return false
    const { deb, ferme_ent } = sim.etatNoeud(noeud.id)
    // The inlet is shut from the decision to discharge, thus during draining as well, and also
    // while the filter is saturated.
    return ferme_ent || deb !== null
  },

  remplissageAffiche(sim, noeud) {
    const etat = sim.st.n[noeud.id]
    if (noeud.genre !== 'operation' || !etat) return 0
    const mode = modeGateau(noeud)
    if (mode === 'continu') return 0
    // A batch filter shows its cake against the chambers; equipment without a cake shows its input
    // and current batch against the inlet buffer. The cake can exceed its capacity during
    // draining, hence the clamp.
    const part =
      mode === 'cycle'
        ? masseGateau(etat) / capaciteGateau(noeud)
        : (etat.m_in + (etat.lot?.m ?? 0)) / tamponEntreeMax(noeud)
    return borner(part, 0, 1)
  },

  couleurGateau(sim, noeud) {
    const parts = Object.values(sim.st.n[noeud.id]?.gateau?.parts ?? {})
    // The heaviest part gives the colour; sorting a copy leaves the state untouched. Null without
    // a cake.
    return parts.toSorted((a, b) => b.m - a.m)[0]?.props.couleur ?? null
  },
} satisfies Partial<ExtensionsMoteur>

/** The inlet closes when the filter does not keep up, and opens again once it has. */
function retenirArrivee(sim: Simulation, noeud: NoeudAppareil, etat: EtatNoeud): void {
  const plein = tamponEntreeMax(noeud)
  const cadence = () => [tag(noeud), sim.fmtN(capacite(noeud), 0)]
  // The note is cleared when the inlet buffer is nearly empty, not when the inlet reopens, so a
  // filter that opens and closes repeatedly writes one journal entry.
  if (etat.m_in < 1) etat.sature_note = false
  // The gap between the two limits keeps the inlet from flapping: a buffer of 100 kg closes it at
  // 90 and reopens it at 70.
  if (etat.m_in <= 0.7 * plein) etat.ferme_ent = false
  else if (etat.m_in >= 0.9 * plein && !etat.ferme_ent) {
    etat.ferme_ent = true
    if (!etat.sature_note) journaliser(sim, 'info', noeud.id, NE_SUIT_PAS, cadence())
    etat.sature_note = true
  }
  if (etat.ferme_ent) alarme(sim, 'filtre_sature', 'info', noeud.id, ATTEND, cadence())
}

/** Drains, then discharges the cake when it is time; true while it is being discharged. */
function debatir(sim: Simulation, noeud: NoeudAppareil, etat: EtatNoeud, dt: number): boolean {
  // a trickle is no arrival
  if (etat.recu - (etat.recu_gat ?? 0) > 0.001 * capacite(noeud)) {
    // The mark moves when enough has come since the last one, more than 2 kg at 2000 kg/h. Until
    // then `t_arrivee` ages, which is how the end of a batch is noticed.
    etat.recu_gat = etat.recu
    etat.t_arrivee = sim.t
  }
  // Set at the first cake and kept until the discharge is over, so the filtration time counts from
  // there.
  if (masseGateau(etat) > 0) etat.t_charge ??= sim.t
  // Once taken, the decision stands until the discharge clears it.
  etat.deb ??= decider(sim, noeud, etat)
  const { deb } = etat
  if (!deb) return false
  if (deb.phase === 'egouttage') {
    // While draining, false lets normal filtration go on behind the closed inlet; the cake may
    // still grow.
    if (egoutte(sim, noeud, etat, deb.t0)) return false
    deb.phase = 'debatissage'
    deb.t0 = sim.t
    deb.fin = sim.t + dureeDebatissage(noeud)
    // Full chambers are named first, then the filtration time, which is flagged when it was the
    // sole reason.
    const texte = deb.plein ? CHAMBRES_PLEINES : deb.duree ? FILTRATION_FINIE : LOT_FINI
    const minutes = sim.fmtN(dureeDebatissage(noeud) / 60, 0)
    journaliser(sim, 'ok', noeud.id, texte, [tag(noeud), sim.fmtN(masseGateau(etat), 0), minutes])
  }
  const { fin = sim.t } = deb
  // The share rises as time runs out, so the cake leaves evenly: with 600 s left and steps of 5 s
  // it is 1/120, and in the last step 1. Past the end it stays 1, for product that had to wait for
  // room at the outlet.
  evacuerGateau(sim, noeud, etat, Math.min(1, dt / Math.max(fin - sim.t, dt)))
  // Both the time and the cake must be finished, so a full outlet prolongs the stop. `t_arrivee`
  // restarts now, or the time spent closed would count as a pause in the arrival.
  if (sim.t + dt >= fin - 1e-9 && masseGateau(etat) <= 1e-9) {
    etat.n_debat += 1
    etat.deb = null
    etat.t_charge = undefined
    etat.t_arrivee = sim.t
  }
  return true
}

/** The chambers are full, nothing more comes, or the charge has been filtered for long enough. */
function decider(sim: Simulation, noeud: NoeudAppareil, etat: EtatNoeud): EtatNoeud['deb'] {
  const gateau = masseGateau(etat)
  const capacite = capaciteGateau(noeud)
  const max = filtrationMax(noeud)
  const plein = gateau >= capacite
  // The cake must exceed 1 % of the capacity, 5 kg for 500, so that traces do not stop the filter.
  // A missing time counts as no time elapsed.
  const finLot = gateau > 0.01 * capacite && sim.t - (etat.t_arrivee ?? sim.t) >= attenteFinLot(noeud)
  // A limit of 0 turns this reason off.
  const duree = max > 0 && gateau > GATEAU_MIN && sim.t - (etat.t_charge ?? sim.t) >= max
  return plein || finLot || duree ? { phase: 'egouttage', t0: sim.t, plein, duree: !plein && !finLot } : null
}

/** The filter still works off what stands before it; not for ever, should its outlet be shut. */
function egoutte(sim: Simulation, noeud: NoeudAppareil, { m_in }: EtatNoeud, t0: number): boolean {
  const sejour = Math.max(num(noeud.props.sejour_min, 5), 0.2) * 60
  // Draining ends at 5 % of what the filter handles in one residence time, but not below 1 kg:
  // 2000 kg/h and 5 min give about 8.3 kg. It also gives up after three residence times, held
  // between 60 and 900 s.
  const reste = Math.max(1, (0.05 * capacite(noeud) * sejour) / 3600)
  return m_in > reste && sim.t - t0 < borner(3 * sejour, 60, 900)
}
