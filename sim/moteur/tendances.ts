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
interface Echantillon {
  t: number
  valeurs: Float64Array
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
    const valeurs = new Float64Array(this.cles.length)
    let i = 0
    parcourir(sim, plante, (_id, _grandeur, valeur) => {
      valeurs[i++] = valeur ?? Number.NaN
    })
    this.attente.push({ t: sim.t, valeurs })
    if (releve.t.length + this.attente.length > MAX) this.eclaircir()
  }

  private suivre(sim: Simulation, plante: Reseau): void {
    this.verser()
    this.plante = plante
    this.cles = []
    parcourir(sim, plante, (id, grandeur) => this.cles.push(`${id}:${grandeur}`))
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
