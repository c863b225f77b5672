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

/** One sample: a value for each quantity in the order of `parcourir`, NaN for none. */
class Echantillon {
  readonly t: number
  readonly valeurs: Float64Array
  /** The first sample of a plant takes down the keys of the quantities too. */
  private readonly cles: string[] | null
  private n = 0

  constructor(t: number, nombre: number, cles: string[] | null = null) {
    this.t = t
    this.valeurs = new Float64Array(nombre)
    this.cles = cles
  }

  noter(objet: { id: string }, grandeur: string, valeur: number): void {
    if (this.cles) this.cles.push(`${objet.id}:${grandeur}`)
    else this.valeurs[this.n++] = valeur
  }
}

/**
 * Takes the samples. A large plant has thousands of series, and to lengthen each by one number at every step takes more
 * time than many a phase of it: the samples wait until somebody looks. Trials that nobody watches never make the lists.
 */
export class Enregistreur {
  private readonly releve: ReleveTendances
  private attente: Echantillon[] = []
  private plante: Reseau | null = null
  private cles: string[] = []

  constructor(releve = releveNeuf()) {
    this.releve = releve
  }

  lire(): ReleveTendances {
    this.verser()
    return this.releve
  }

  /** Takes a sample when one is due. */
  noter(sim: Simulation): void {
    const { releve } = this
    if (sim.t < releve.prochain) return
    releve.prochain = sim.t + releve.pas
    const plante = reseau(sim)
    if (this.plante !== plante) this.suivre(sim, plante)
    const echantillon = new Echantillon(sim.t, this.cles.length)
    parcourir(sim, plante, echantillon)
    this.attente.push(echantillon)
    if (releve.t.length + this.attente.length > MAX) this.eclaircir()
  }

  private suivre(sim: Simulation, plante: Reseau): void {
    this.verser()
    this.plante = plante
    this.cles = []
    parcourir(sim, plante, new Echantillon(sim.t, 0, this.cles))
  }

  /** Appends what waits to the series; those of objects that are gone go on without values. */
  private verser(): void {
    const { releve, attente, cles } = this
    if (!attente.length) return
    const avant = releve.t.length
    for (const { t } of attente) releve.t.push(t)
    for (let i = 0; i < cles.length; i++) {
      const cle = cles[i] as string
      let serie = releve.series[cle]
      for (let k = 0; k < attente.length; k++) {
        const valeur = attente[k]?.valeurs[i] as number
        if (!serie && Number.isNaN(valeur)) continue
        serie ??= releve.series[cle] = sansValeur(avant + k)
        serie.push(Number.isNaN(valeur) ? null : valeur)
      }
    }
    for (const serie of Object.values(releve.series)) while (serie.length < releve.t.length) serie.push(null)
    this.attente = []
  }

  /** Keeps every other sample. */
  private eclaircir(): void {
    const { releve, attente } = this
    this.attente = attente.filter((_, i) => (releve.t.length + i) % 2 === 0)
    unSurDeux(releve.t)
    for (const serie of Object.values(releve.series)) unSurDeux(serie)
    releve.pas *= 2
  }
}

/** A list that begins empty holds plain numbers, at a third of the memory. */
const sansValeur = (n: number): Serie => (n ? Array(n).fill(null) : [])

function unSurDeux<T>(liste: T[]): void {
  let n = 0
  for (let i = 0; i < liste.length; i += 2) liste[n++] = liste[i] as T
  liste.length = n
}

const AUCUNE = Number.NaN
const KPI = { id: 'kpi' }

/** Names every recorded quantity with its present value, always in the same order. */
function parcourir(sim: Simulation, { noeuds, lignes }: Reseau, e: Echantillon): void {
  for (const { noeud, etat } of noeuds) {
    switch (noeud.genre) {
      case 'cuve':
        e.noter(noeud, 'niveau', etat.niveau_pct)
        e.noter(noeud, 'pression', etat.p_fond / 1e5)
        e.noter(noeud, 'temperature', etat.props.T)
        break
      case 'operation':
        e.noter(noeud, 'charge', etat.charge_pct ?? 0)
        e.noter(noeud, 'rendement', etat.rendement_pct ?? 0)
        e.noter(noeud, 'stock', etat.m_in + etat.m_out + (extensionsMoteur.masseGateau?.(etat) ?? 0))
        e.noter(
          noeud,
          'temperature',
          (noeud.props.thermique ?? 'aucun') === 'aucun' ? AUCUNE : (etat.T_sortie ?? AUCUNE),
        )
        break
      case 'utilite': {
        const regle = etat.Tu !== undefined
        e.noter(noeud, 'temperature', etat.Tu ?? AUCUNE)
        e.noter(noeud, 'charge', regle ? 100 * etat.charge : AUCUNE)
        e.noter(noeud, 'puissance', regle ? etat.Q_kw : AUCUNE)
        e.noter(noeud, 'pression', regle && estVapeur(noeud) ? (etat.p_bar ?? 0) : AUCUNE)
        break
      }
      case 'produit':
        e.noter(noeud, 'masse', etat.m)
    }
  }
  for (const { ligne, etat, elements } of lignes) {
    e.noter(ligne, 'debit', etat.mdot * 3600)
    for (const { element, etat: sien } of elements)
      if (element.genre === 'pompe') {
        e.noter(element, 'refoulement', sien.p_ref / 1e5)
        e.noter(element, 'puissance', sien.P_kw)
      } else if (element.genre === 'vanne') e.noter(element, 'ouverture', sien.ouverture)
      else if (element.genre === 'instrument') e.noter(element, 'valeur', sien.valeur ?? 0)
  }
  e.noter(KPI, 'produit', sim.kpi.produit)
  e.noter(KPI, 'introduit', sim.kpi.introduit)
}
