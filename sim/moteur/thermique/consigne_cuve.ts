/** Which temperature a tank should have, and how hard its circuits work for it. */
import { borner, type NoeudCuve, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { journaliser } from '../alarmes.ts'
import type { EtatNoeud } from '../etat/index.ts'
import { recetteActive } from '../sequence/index.ts'
import { type Simulation, tag } from '../simulation.ts'

const ETAPE = txSim('%s : étape %s du programme, %s °C pendant %s h.', '%s: step %s of the programme, %s °C for %s h.')
const FINI = txSim(
  'Programme de %s terminé : la cuve reste à %s °C.',
  'Programme of %s finished: the tank stays at %s °C.',
)

/** `aucune`: circuits as set by hand. `arret`: all off. */
type Mode = 'aucune' | 'arret' | 'tor' | 'proportionnelle'

export interface ConsigneCuve {
  mode: Mode
  /** °C */
  T: number
}

/** The set point in force: a chart beats the recipe, the recipe beats the programme and the setting. */
export function consigneCuve(sim: Simulation, cuve: NoeudCuve, etat: EtatNoeud): ConsigneCuve {
  const { regul_T, T_consigne_c, fin_palier } = cuve.props
  const c: ConsigneCuve = { mode: regul_T || 'aucune', T: num(T_consigne_c, 60) }
  // Under manual control the programme does not start, so its clock begins only once a controller
  // is chosen.
  if (cuve.props.programme_actif && c.mode !== 'aucune') suivreProgramme(sim, cuve, etat, c)
  if (recetteActive(cuve)) {
    // A recipe step without a temperature shuts circuits that were set by hand, but a tank with
    // its own controller goes on at the set point found so far.
    const T = etat.rec?.Tc ?? null
    if (c.mode === 'aucune') c.mode = T === null ? 'arret' : 'proportionnelle'
    c.T = T ?? c.T
  }
  const grafcet = sim._gf?.get(cuve.id)
  if (grafcet) {
    // Unlike the recipe, a chart without a temperature stops the tank whatever its mode; one with
    // a temperature also restarts a stopped tank.
    if (grafcet.Tc === null) c.mode = 'arret'
    else if (c.mode === 'aucune' || c.mode === 'arret') c.mode = 'proportionnelle'
    c.T = grafcet.Tc ?? c.T
  }
  // Noted before the end of a hold can switch the mode off, so the set point stays visible after
  // that.
  etat.Tc_actuelle = c.mode === 'aucune' ? null : c.T
  if (etat.palier?.fini && fin_palier === 'arret') c.mode = 'arret'
  return c
}

/** Puts the temperature of the programme's present step into `c`; after the last one it stays. */
function suivreProgramme(sim: Simulation, cuve: NoeudCuve, etat: EtatNoeud, c: ConsigneCuve): void {
  // Steps without a duration drop out, and the step numbers in the journal count only those that
  // remain.
  const etapes = (cuve.props.programme ?? []).filter(({ duree_h }) => num(duree_h, 0) > 0)
  if (!etapes.length) return
  // The clock starts at the first call with a valid step, and afresh whenever `prog` has been
  // reset to null.
  etat.prog ??= { t0: sim.t, etape: -1, fini: false, annonce: false, reste_h: 0 }
  const { prog } = etat
  const ecoule = (sim.t - prog.t0) / 3600
  let i = 0
  let debut = 0
  let fin = num(etapes[0]?.duree_h, 0)
  // Stops at the last step even when its time is over. With steps of 168 h and 48 h, hour 170
  // gives `debut` 168 and `fin` 216.
  while (fin <= ecoule && i < etapes.length - 1) {
    i += 1
    debut = fin
    fin += num(etapes[i]?.duree_h, 0)
  }
  const visee = num(etapes[i]?.T_c, c.T)
  const rampe = i > 0 ? num(etapes[i]?.rampe_c_h, 0) : 0
  const depart = num(etapes[i - 1]?.T_c, c.T)
  // Without a ramp the path is infinite and the set point jumps. From 10 to 14 °C at 0.5 °C/h, two
  // hours into the step give 11 °C; the next line stops at the target in either direction.
  const chemin = rampe > 0 ? rampe * (ecoule - debut) : Number.POSITIVE_INFINITY
  c.T = visee > depart ? Math.min(depart + chemin, visee) : Math.max(depart - chemin, visee)

  prog.reste_h = Math.max(fin - ecoule, 0)
  prog.fini = fin <= ecoule
  if (prog.etape !== i) {
    prog.etape = i
    const args = [tag(cuve), i + 1, sim.fmtN(visee, 1), sim.fmtN(fin - debut, 1)]
    journaliser(sim, 'ok', cuve.id, ETAPE, args)
  }
  if (prog.fini && !prog.annonce) {
    prog.annonce = true
    journaliser(sim, 'ok', cuve.id, FINI, [tag(cuve), sim.fmtN(c.T, 1)])
  }
}

/** How far heating and cooling circuits are open, 0 to 1. */
export interface CommandeCuve {
  chaud: number
  froid: number
}

/** Works the temperature controller of the tank for one step. */
export function commanderCuve(
  cuve: NoeudCuve,
  etat: EtatNoeud,
  { mode, T: consigne }: ConsigneCuve,
  dt: number,
): CommandeCuve {
  if (mode === 'aucune') return { chaud: 1, froid: 1 }
  if (mode === 'arret') return { chaud: 0, froid: 0 }
  const { T } = etat.props
  const bande = Math.max(num(cuve.props.bande_T_c, 2), 0.2)
  etat.regT ??= { i: 0, chaud: false, froid: false }
  const { regT } = etat
  if (mode === 'tor') {
    // With 60 °C and a band of 2, heating starts below 59 and stops at 60, cooling starts above 61
    // and stops at 60. In between the stored state holds, which prevents rapid switching.
    if (T < consigne - bande / 2) regT.chaud = true
    else if (T >= consigne) regT.chaud = false
    if (T > consigne + bande / 2) regT.froid = true
    else if (T <= consigne) regT.froid = false
    return { chaud: regT.chaud ? 1 : 0, froid: regT.froid ? 1 : 0 }
  }
  const e = (consigne - T) / bande
  // The integral freezes while the output is at its limit and the error pushes further the same
  // way; an error of the other sign can still unwind it.
  const sature = Math.abs(e + regT.i) >= 1 && Math.sign(e + regT.i) === Math.sign(e)
  // A steady error of half a band adds 0.5 in 300 s.
  if (!sature) regT.i = borner(regT.i + (e * dt) / 300, -1, 1)
  const sortie = borner(e + regT.i, -1, 1)
  return { chaud: Math.max(sortie, 0), froid: Math.max(-sortie, 0) }
}
