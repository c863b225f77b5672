/** Side draw-offs: which shares of what a machine delivers leave for other nodes. */
import {
  borner,
  chercherNoeud,
  type NoeudAppareil,
  type Nombre,
  nombreOuDefaut as num,
  type Soutirage,
} from '#sim/schema/index.ts'
import type { Composition, PartageSeparation, ProprietesProduit } from '../etat/index.ts'
import { compDe, propre } from '../produits.ts'
import { type Simulation, table } from '../simulation.ts'
import { convertir, normaliser } from './conversions.ts'
import { separation } from './separation.ts'

export interface PartSoutiree {
  vers: string | undefined
  /** Mass fraction of what the machine delivers. */
  f: number
  comp: Composition
  produit: string | undefined
  /** °C; that of the inlet when missing. */
  T_c: Nombre | undefined
}

export interface PartageSoutirages {
  parts: PartSoutiree[]
  /** What stays in the main outlet: mass fraction and composition. */
  f_reste: number
  reste: Composition
  /** Crude cuts: what boils above this temperature stays liquid, °C. */
  Tv: number | undefined
}

/** Boiling range of the constituents of a crude, °C; each boils evenly over its range. */
export const PLAGES_TBP: Readonly<Record<string, readonly [number, number]>> = {
  gpl: [-42, 30],
  essence: [30, 180],
  naphta: [30, 180],
  kerosene: [180, 240],
  gazole: [240, 350],
  fioul_lourd: [350, 750],
  residu: [350, 750],
}

/** Shares of the draw-offs that lead somewhere; null for a machine without any. */
export function partSoutirages(
  sim: Simulation,
  noeud: NoeudAppareil,
  props: ProprietesProduit,
  sep: PartageSeparation | null = separation(noeud, props),
): PartageSoutirages | null {
  const { soutirages, coupes_tbp } = noeud.props
  if (!soutirages?.length) return null
  const comp = sep?.y ? sep.sortie : compDe(convertir(noeud, props))
  const { prises, Tv } = coupes_tbp
    ? couper(noeud, comp, props.T)
    : { prises: prelever(comp, soutirages), Tv: undefined }
  // while the plant is rebuilt there is no network to look into
  const trouver = (id?: string) => (sim._reseau ? sim.noeud(id) : chercherNoeud(sim.fs, id))
  const menent = prises.filter(([{ vers }]) => vers !== noeud.id && trouver(vers))
  return { ...partager(comp, menent), Tv }
}

/** Shares of all cuts of a crude of this composition that arrives at T °C. */
export function partCoupes(noeud: NoeudAppareil, comp: Readonly<Composition>, T: number): PartageSoutirages {
  const { prises, Tv } = couper(noeud, comp, T)
  return { ...partager(comp, prises), Tv }
}

/** A draw-off and what it takes of each constituent, as fractions of the whole. */
type Prise = readonly [Soutirage, Composition]

/** Each draw-off takes its shares of what those before it have left. */
function prelever(comp: Readonly<Composition>, soutirages: readonly Soutirage[]): Prise[] {
  const reste = { ...comp }
  return soutirages.map((soutirage) => {
    const pris: Composition = table()
    for (const [id, pct] of Object.entries(soutirage.constituants ?? {})) {
      const la = propre(reste, id) ?? 0
      pris[id] = (la * borner(num(pct, 100), 0, 100)) / 100
      reste[id] = la - pris[id]
    }
    return [soutirage, pris]
  })
}

/** Each cut takes what boils in its range and is vaporised; the bottom cut, which has no end, what stays liquid. */
function couper(noeud: NoeudAppareil, comp: Readonly<Composition>, T: number): { prises: Prise[]; Tv: number } {
  const Tv = T + num(noeud.props.gain_strip_c, 20)
  const coupes = (noeud.props.soutirages ?? [])
    .filter(({ T_debut }) => Number.isFinite(num(T_debut, Number.NaN)))
    .sort((a, b) => num(a.T_debut, 0) - num(b.T_debut, 0))
  const fond = coupes.find(({ T_fin }) => Number.isNaN(num(T_fin, Number.NaN)))
  const prises = coupes.map((coupe): Prise => {
    const debut = num(coupe.T_debut, 0)
    const bas = coupe === fond ? Math.min(debut, Tv) : debut
    const haut = coupe === fond ? Number.POSITIVE_INFINITY : Math.min(num(coupe.T_fin, Number.NEGATIVE_INFINITY), Tv)
    const pris: Composition = table()
    for (const id in comp) {
      const plage = propre(PLAGES_TBP, id)
      if (plage) pris[id] = (comp[id] ?? 0) * partEntre(plage, bas, haut)
    }
    return [coupe, pris]
  })
  return { prises, Tv }
}

const partEntre = ([a, b]: readonly [number, number], bas: number, haut: number) =>
  Math.max(0, Math.min(b, haut) - Math.max(a, bas)) / (b - a)

/** What nobody takes stays. Draw-offs that want more of a constituent than there is share it. */
function partager(comp: Readonly<Composition>, prises: readonly Prise[]): Omit<PartageSoutirages, 'Tv'> {
  const reste: Composition = {}
  const rapport = table<number>()
  for (const id in comp) {
    const la = comp[id] ?? 0
    let voulu = 0
    for (const [, pris] of prises) voulu += pris[id] ?? 0
    rapport[id] = voulu > la ? la / voulu : 1
    reste[id] = Math.max(la - voulu, 0)
  }
  const parts: PartSoutiree[] = []
  for (const [{ vers, produit, T_c }, pris] of prises) {
    let f = 0
    for (const id in pris) {
      pris[id] = (pris[id] ?? 0) * (rapport[id] ?? 0)
      f += pris[id] ?? 0
    }
    if (f > 1e-9) parts.push({ vers, f, comp: normaliser(pris, f), produit, T_c })
  }
  let f_reste = 0
  for (const id in reste) f_reste += reste[id] ?? 0
  return { parts, f_reste, reste: normaliser(reste, f_reste) }
}
