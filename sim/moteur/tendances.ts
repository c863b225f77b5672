import { extensionsMoteur } from './extensions.ts'
import { type Reseau, reseau } from './reseau.ts'
import type { Simulation } from './simulation.ts'
import { estVapeur } from './utilites.ts'

/** Recorded trends: one value per series and sample time; null where there was none. */
export interface ReleveTendances {
  /** s */
  t: number[]
  /** By object id and quantity, as `n1:niveau`, and `kpi:produit`, `kpi:introduit`. */
  series: Record<string, (number | null)[]>
  /** Sampling period, s; it doubles whenever the record gets too long. */
  pas: number
  prochain: number
}

export const releveNeuf = (): ReleveTendances => ({ t: [], series: Object.create(null), pas: 5, prochain: 0 })

const MAX = 2400

/** A recorded quantity: where it is kept and how it is read. */
export interface Capteur {
  cle: string
  lire: () => number | null
}

/** The quantities of the present plant beside their series, so that a sample needs no look-up. */
export interface Enregistreur {
  releve: ReleveTendances
  capteurs: Capteur[]
  /** By rank of the quantity; missing until it has a value. */
  series: ((number | null)[] | undefined)[]
  /** Series of objects that are gone. */
  muettes: (number | null)[][]
}

/** Takes a sample when one is due. */
export function enregistrer(sim: Simulation): void {
  const releve = sim.tendances
  if (sim.t < releve.prochain) return
  releve.prochain = sim.t + releve.pas
  const r = reseau(sim)
  if (r.enregistreur?.releve !== releve) r.enregistreur = installer(sim, r, releve)
  const { capteurs, series, muettes } = r.enregistreur
  for (let i = 0; i < capteurs.length; i++) {
    const { cle, lire } = capteurs[i] as Capteur
    const valeur = lire()
    const serie = series[i]
    if (serie) serie.push(valeur)
    else if (valeur !== null) {
      const neuve = [...new Array<null>(releve.t.length).fill(null), valeur]
      series[i] = releve.series[cle] = neuve
    }
  }
  for (const serie of muettes) serie.push(null)
  releve.t.push(sim.t)
  if (releve.t.length > MAX) eclaircir(releve)
}

function installer(sim: Simulation, r: Reseau, releve: ReleveTendances): Enregistreur {
  const capteurs = poserCapteurs(sim, r)
  const vivantes = new Set(capteurs.map(({ cle }) => cle))
  const muettes = Object.entries(releve.series).flatMap(([cle, serie]) => (vivantes.has(cle) ? [] : [serie]))
  return { releve, capteurs, series: capteurs.map(({ cle }) => releve.series[cle]), muettes }
}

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

/** The quantities of the present plant, in the order in which the series appear. */
function poserCapteurs(sim: Simulation, r: Reseau): Capteur[] {
  const capteurs: Capteur[] = []
  const poser = (id: string, grandeur: string, lire: () => number | null | undefined) =>
    capteurs.push({ cle: `${id}:${grandeur}`, lire: () => lire() ?? null })
  for (const { noeud, etat } of r.noeuds) {
    const { id } = noeud
    switch (noeud.genre) {
      case 'cuve':
        poser(id, 'niveau', () => etat.niveau_pct)
        poser(id, 'pression', () => etat.p_fond / 1e5)
        poser(id, 'temperature', () => etat.props.T)
        break
      case 'operation':
        poser(id, 'charge', () => etat.charge_pct ?? 0)
        poser(id, 'rendement', () => etat.rendement_pct ?? 0)
        poser(id, 'stock', () => etat.m_in + etat.m_out + (extensionsMoteur.masseGateau?.(etat) ?? 0))
        poser(id, 'temperature', () => ((noeud.props.thermique ?? 'aucun') === 'aucun' ? null : etat.T_sortie))
        break
      case 'utilite':
        poser(id, 'temperature', () => etat.Tu)
        poser(id, 'charge', () => (etat.Tu === undefined ? null : 100 * etat.charge))
        poser(id, 'puissance', () => (etat.Tu === undefined ? null : etat.Q_kw))
        poser(id, 'pression', () => (etat.Tu === undefined || !estVapeur(noeud) ? null : (etat.p_bar ?? 0)))
        break
      case 'produit':
        poser(id, 'masse', () => etat.m)
    }
  }
  for (const ligne of sim.fs.lignes) {
    const etat = sim.st.l[ligne.id]
    if (etat) poser(ligne.id, 'debit', () => etat.mdot * 3600)
    for (const { id, genre } of ligne.elements ?? []) {
      const sien = sim.st.e[id]
      if (!sien) continue
      if (genre === 'pompe') {
        poser(id, 'refoulement', () => sien.p_ref / 1e5)
        poser(id, 'puissance', () => sien.P_kw)
      } else if (genre === 'vanne') poser(id, 'ouverture', () => sien.ouverture)
      else if (genre === 'instrument') poser(id, 'valeur', () => sien.valeur ?? 0)
    }
  }
  poser('kpi', 'produit', () => sim.kpi.produit)
  poser('kpi', 'introduit', () => sim.kpi.introduit)
  return capteurs
}
