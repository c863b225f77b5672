/** Flows that follow another line: dosing loops and proportional feeds. */
import {
  type NoeudSource,
  type Nombre,
  nombreOuDefaut as num,
  type Regulation,
  txSim,
  type UniteRapport,
} from '#sim/schema/index.ts'
import { alarme } from '../alarmes.ts'
import type { EtatElement } from '../etat/index.ts'
import { propre } from '../produits.ts'
import type { ConduiteLiee } from '../reseau.ts'
import { type Simulation, tag } from '../simulation.ts'
import { integrer, type OrganeRegule } from './regulation.ts'

const SOUS_DOSAGE = txSim(
  'SOUS-DOSAGE par %s : %s obtenu pour %s visé (%s). Le doseur est trop petit ou mal réglé.',
  'UNDERDOSING by %s: %s achieved for %s target (%s). The doser is too small or badly set.',
)
const SURDOSAGE = txSim(
  'SURDOSAGE par %s : %s obtenu pour %s visé (%s).',
  'OVERDOSING by %s: %s achieved for %s target (%s).',
)

/** What a line carries: kg/s and m³/s; or the sums of both. */
export interface Flux {
  m: number
  Q: number
}

interface Unite {
  libelle: string
  /** Dosed mass at a ratio of 1. */
  parUnite(maitre: Flux, rho: number): number
}

const UNITES: Readonly<Record<UniteRapport, Unite>> = {
  kg_kg: { libelle: 'kg/kg', parUnite: ({ m }) => m },
  pct: { libelle: '%', parUnite: ({ m }) => m / 100 },
  g_hL: { libelle: 'g/hL', parUnite: ({ Q }) => (Q * 10) / 1000 },
  mL_L: { libelle: 'mL/L', parUnite: ({ Q }, rho) => (Q * rho) / 1000 },
  L_kg: { libelle: 'L/kg', parUnite: ({ m }, rho) => (m * rho) / 1000 },
}

const unite = (cle: string | undefined): Unite => propre(UNITES, cle ?? '') ?? UNITES.kg_kg

/** Mass flow that a dose asks for, kg/s. */
export const debitRapport = (
  dose: Nombre | undefined,
  cle: UniteRapport | undefined,
  maitre: Flux,
  rho = 1000,
): number => Math.max(num(dose, 0), 0) * unite(cle).parUnite(maitre, Math.max(rho, 1e-9))

/** Dose that a mass makes with a flow, or with a sum of it; null while there is none. */
export const rapportObtenu = (masse: number, cle: UniteRapport | undefined, maitre: Flux, rho = 1000): number | null =>
  maitre.m > 1e-9 ? masse / unite(cle).parUnite(maitre, Math.max(rho, 1e-9)) : null

/** What a line carries downstream; null when there is no such line. */
export function fluxMaitre(sim: Simulation, id: string | undefined): Flux | null {
  const etat = sim.st.l[id ?? '']
  if (!etat) return null
  const m = Math.max(etat.mdot, 0)
  return { m, Q: m / Math.max(etat.props?.rho ?? 1000, 1e-9) }
}

/** Density of what a line carries, or of what will enter it, kg/m³. */
export function densiteLigne(sim: Simulation, id: string): number | null {
  const ligne = sim.ligne(id)
  return ligne && (sim.st.l[id]?.props ?? sim.produitSortie(ligne.de.noeud)).rho
}

/** Flow that a source is asked for, kg/h. */
export function debitSource(sim: Simulation, source: NoeudSource): number {
  const { mode, debit_kgh, suit_ligne, rapport, unite_rapport } = source.props
  if (mode !== 'proportionnel') return num(debit_kgh, 0)
  const etat = sim.etatNoeud(source.id)
  const maitre = fluxMaitre(sim, suit_ligne)
  etat.debit_prop_kgh = maitre ? debitRapport(rapport, unite_rapport, maitre, etat.props.rho) * 3600 : 0
  return etat.debit_prop_kgh
}

/** The readings of a dosing loop are smoothed over this time, s. */
const LISSAGE = 5
/** Part by which a dose may be off, and for how long, s, before it is told. */
const ECART_DOSE = 0.1
const ECART_TOLERE = 60

/** Loop that keeps the flow of a line in a ratio to another one. */
export function doser(
  sim: Simulation,
  { ligne }: ConduiteLiee,
  organe: OrganeRegule,
  etat: EtatElement,
  regulation: Regulation,
  max: number,
  dt: number,
): number {
  const id = regulation.cible || ligne.id
  const maitre = fluxMaitre(sim, regulation.maitre)
  const dosee = sim.st.l[id]
  if (!maitre || !dosee) return etat.integ ?? num(regulation.sortie_init, 30)
  const rho = densiteLigne(sim, id) ?? 1000
  const k = Math.min(1, dt / LISSAGE)
  const lisser = (avant: number | undefined, x: number) => (avant === undefined ? x : avant + (x - avant) * k)
  const { rapport, unite: cle } = regulation
  const voulu = debitRapport(rapport, cle, maitre, rho) * 3600
  const mesure = Math.max(dosee.mdot, 0)
  const sp = lisser(etat.sp_f, voulu)
  const pv = lisser(etat.pv_f, mesure * 3600)
  etat.sp_f = etat.sp_kgh = sp
  etat.pv_f = etat.pv_kgh = pv

  if (voulu <= 1e-6 && sp < 0.001) {
    etat.integ = 0 // nothing to dose into
  } else {
    const nominal = organe.genre === 'pompe' ? num(organe.props.q_nom_m3h, 0) * rho : 0
    const erreur = (50 * (sp - pv)) / Math.max(nominal, sp, 0.001)
    const sens = regulation.action === 'inverse' ? -1 : 1
    integrer(etat, regulation, sens * erreur, { kp: 0.5, ti: 10, sortie: 30, max }, dt)
  }

  etat.mm_f = lisser(etat.mm_f, maitre.m)
  etat.mQ_f = lisser(etat.mQ_f, maitre.Q)
  etat.cumD = (etat.cumD ?? 0) + mesure * dt
  etat.cumM = (etat.cumM ?? 0) + maitre.m * dt
  etat.cumQ = (etat.cumQ ?? 0) + maitre.Q * dt
  etat.dose_moy = rapportObtenu(etat.cumD, cle, { m: etat.cumM, Q: etat.cumQ }, rho)
  const dose = rapportObtenu(pv / 3600, cle, { m: etat.mm_f, Q: etat.mQ_f }, rho)
  etat.pv = dose ?? 0
  etat.sp = num(rapport, 0)
  surveillerDose(sim, organe, etat, dose, unite(cle).libelle, dt)
  return etat.integ ?? 0
}

function surveillerDose(
  sim: Simulation,
  organe: OrganeRegule,
  etat: EtatElement,
  dose: number | null,
  libelle: string,
  dt: number,
): void {
  const visee = etat.sp ?? 0
  const ecart = dose === null || visee <= 0 ? 0 : (dose - visee) / visee
  etat.t_ecart = Math.abs(ecart) > ECART_DOSE ? (etat.t_ecart ?? 0) + dt : 0
  if (etat.t_ecart <= ECART_TOLERE) return
  const args = [tag(organe), sim.fmtN(dose ?? 0, 3), sim.fmtN(visee, 3), libelle]
  if (ecart < 0) alarme(sim, 'sous_dosage', 'avert', organe.id, SOUS_DOSAGE, args)
  else alarme(sim, 'surdosage', 'avert', organe.id, SURDOSAGE, args)
}
