import { extensionsMoteur } from './extensions.ts'
import { type Reseau, reseau } from './reseau.ts'
import type { Simulation } from './simulation.ts'
import { estVapeur } from './utilites.ts'

/** Recorded trends: one value per series and sample time; null where there was none. */
export interface ReleveTendances {
  /** s */
  t: number[]
  /** By object id and quantity, as `n1:niveau`, and `kpi:produit`, `kpi:introduit`. */
  series: Record<string, Serie>
  /** Sampling period, s; it doubles whenever the record gets too long. */
  pas: number
  prochain: number
}

type Serie = (number | null)[]

export const releveNeuf = (): ReleveTendances => ({ t: [], series: Object.create(null), pas: 5, prochain: 0 })

const MAX = 2400
/** Samples that wait for each other. */
const BLOC = 16

/**
 * Takes the samples. A large plant has thousands of series, and to lengthen each by one number at every step is slow:
 * a few samples wait in one block until it is full or somebody looks.
 */
export class Enregistreur {
  private readonly releve: ReleveTendances
  /** The plant whose quantities the block holds, in the order of `parcourir`; NaN for none. */
  private plante: Reseau | null = null
  private cles: string[] = []
  private bloc = new Float64Array(0)
  /** Where they go, missing until the first value; and the series of objects that are gone. */
  private suivies: (Serie | undefined)[] = []
  private closes: Serie[] = []
  private readonly instants: number[] = []

  constructor(releve = releveNeuf()) {
    this.releve = releve
  }

  lire(): ReleveTendances {
    this.verser()
    return this.releve
  }

  /** Takes a sample when one is due. */
  noter(sim: Simulation): void {
    const { releve, instants } = this
    if (sim.t < releve.prochain) return
    releve.prochain = sim.t + releve.pas
    const plante = reseau(sim)
    if (this.plante !== plante) this.suivre(sim, plante)
    const { bloc, cles } = this
    let i = instants.length * cles.length
    parcourir(sim, plante, (_id, _grandeur, valeur) => {
      bloc[i++] = valeur ?? Number.NaN
    })
    instants.push(sim.t)
    if (instants.length === BLOC) this.verser()
    if (releve.t.length + instants.length > MAX) eclaircir(this.lire())
  }

  private suivre(sim: Simulation, plante: Reseau): void {
    this.verser()
    this.plante = plante
    this.cles = []
    parcourir(sim, plante, (id, grandeur) => this.cles.push(`${id}:${grandeur}`))
    this.bloc = new Float64Array(BLOC * this.cles.length)
    const { t, series } = this.releve
    this.suivies = this.cles.map((cle) => series[cle])
    const presentes = new Set(this.suivies)
    this.closes = Object.values(series).filter((serie) => !presentes.has(serie))
    for (const serie of Object.values(series)) completer(serie, t.length) // a file may hold any length
  }

  /** Appends what waits to the series; those of objects that are gone go on without values. */
  private verser(): void {
    const { releve, instants, cles, bloc, suivies } = this
    const n = instants.length
    if (!n) return
    const avant = releve.t.length
    releve.t.push(...instants)
    instants.length = 0
    for (let i = 0; i < cles.length; i++) {
      let serie = suivies[i]
      for (let k = 0; k < n; k++) {
        const valeur = bloc[k * cles.length + i] as number
        if (!Number.isNaN(valeur)) {
          serie ??= suivies[i] = releve.series[cles[i] as string] = sansValeur(avant + k)
          serie.push(valeur)
        } else serie?.push(null)
      }
    }
    for (const serie of this.closes) completer(serie, releve.t.length)
  }
}

function completer(serie: Serie, longueur: number): void {
  while (serie.length < longueur) serie.push(null)
}

/** A list that begins empty holds plain numbers, at a third of the memory. */
const sansValeur = (n: number): Serie => (n ? Array(n).fill(null) : [])

/** Keeps every other sample. */
function eclaircir(releve: ReleveTendances): void {
  unSurDeux(releve.t)
  for (const serie of Object.values(releve.series)) unSurDeux(serie)
  releve.pas *= 2
}

function unSurDeux<T>(liste: T[]): void {
  let n = 0
  for (let i = 0; i < liste.length; i += 2) liste[n++] = liste[i] as T
  liste.length = n
}

/** Names every recorded quantity with its present value, always in the same order. */
function parcourir(
  sim: Simulation,
  { noeuds, lignes }: Reseau,
  noter: (id: string, grandeur: string, valeur: number | null | undefined) => void,
): void {
  for (const { noeud, etat } of noeuds) {
    const { id } = noeud
    switch (noeud.genre) {
      case 'cuve':
        noter(id, 'niveau', etat.niveau_pct)
        noter(id, 'pression', etat.p_fond / 1e5)
        noter(id, 'temperature', etat.props.T)
        break
      case 'operation':
        noter(id, 'charge', etat.charge_pct ?? 0)
        noter(id, 'rendement', etat.rendement_pct ?? 0)
        noter(id, 'stock', etat.m_in + etat.m_out + (extensionsMoteur.masseGateau?.(etat) ?? 0))
        noter(id, 'temperature', (noeud.props.thermique ?? 'aucun') === 'aucun' ? null : etat.T_sortie)
        break
      case 'utilite': {
        const regle = etat.Tu !== undefined
        noter(id, 'temperature', etat.Tu)
        noter(id, 'charge', regle ? 100 * etat.charge : null)
        noter(id, 'puissance', regle ? etat.Q_kw : null)
        noter(id, 'pression', regle && estVapeur(noeud) ? (etat.p_bar ?? 0) : null)
        break
      }
      case 'produit':
        noter(id, 'masse', etat.m)
    }
  }
  for (const { ligne, etat, elements } of lignes) {
    noter(ligne.id, 'debit', etat.mdot * 3600)
    for (const { element, etat: sien } of elements)
      if (element.genre === 'pompe') {
        noter(element.id, 'refoulement', sien.p_ref / 1e5)
        noter(element.id, 'puissance', sien.P_kw)
      } else if (element.genre === 'vanne') noter(element.id, 'ouverture', sien.ouverture)
      else if (element.genre === 'instrument') noter(element.id, 'valeur', sien.valeur ?? 0)
  }
  noter('kpi', 'produit', sim.kpi.produit)
  noter('kpi', 'introduit', sim.kpi.introduit)
}
