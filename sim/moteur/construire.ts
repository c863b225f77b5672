import { borner, type NoeudCuve, type NoeudSim, nombreOuDefaut as num } from '#sim/schema/index.ts'
import { type EtatNoeud, elementNeuf, ligneNeuve, noeudNeuf, type ProprietesProduit } from './etat/index.ts'
import { niveauPct, volumeTotal } from './hydraulique/cuves.ts'
import { tracer } from './hydraulique/trace.ts'
import { propsSortie } from './operations/index.ts'
import { compDePourcents, produit, rhoApparent } from './produits.ts'
import { type Simulation, table } from './simulation.ts'

/** Builds the state records and routes of the schematic; every object that was there before keeps its state. */
export function construire(sim: Simulation): void {
  sim._lc = null
  sim._reseau = null
  sim._npas += 1
  const { conduites_pleines } = sim.reglages()
  const avant = sim.st
  const { noeuds, lignes } = sim.fs

  const n = table<EtatNoeud>()
  for (const noeud of noeuds) n[noeud.id] = avant.n[noeud.id] ?? etatInitial(sim, noeud)
  const l = table<(typeof avant.l)[string]>()
  const e = table<(typeof avant.e)[string]>()
  for (const ligne of lignes) {
    l[ligne.id] = avant.l[ligne.id] ?? ligneNeuve(conduites_pleines)
    for (const element of ligne.elements ?? []) {
      const ouverture = element.genre === 'vanne' ? num(element.props.ouverture_pct, 100) : 100
      e[element.id] = avant.e[element.id] ?? elementNeuf(ouverture)
    }
  }
  sim.st = { ...avant, n, l, e }

  suivreProduitsDesSources(sim)
  propager(sim, (id) => !avant.n[id])
  if (!(sim.t > 0)) for (const noeud of noeuds) reglerSortie(sim, noeud)

  const parId = new Map(noeuds.map((noeud) => [noeud.id, noeud]))
  sim.geo = new Map()
  for (const ligne of lignes) {
    const amont = parId.get(ligne.de.noeud)
    const aval = parId.get(ligne.vers.noeud)
    if (amont && aval) sim.geo.set(ligne.id, tracer(amont, aval, ligne))
  }
}

function etatInitial(sim: Simulation, noeud: NoeudSim): EtatNoeud {
  const etat = noeudNeuf(produit(sim, produitDe(sim, noeud)))
  if (noeud.genre === 'cuve') remplir(noeud, etat)
  if (noeud.genre === 'source') {
    const quantite = num(noeud.props.quantite_kg, 0)
    etat.restant = quantite > 0 ? quantite : Number.POSITIVE_INFINITY
  }
  if (noeud.genre === 'operation') etat.props_out = propsSortie(sim, noeud, etat.props)
  return etat
}

function produitDe(sim: Simulation, { props }: NoeudSim): string | undefined {
  const propre = ('contenu' in props && props.contenu) || ('produit' in props && props.produit)
  return propre || sim.fs.produit_id
}

/** Contents of a tank at the start; the level is taken by the density of the plain product. */
function remplir(cuve: NoeudCuve, etat: EtatNoeud): void {
  const { niveau_init_pct, composition, contenu, T_init_c } = cuve.props
  etat.m = ((volumeTotal(cuve) * borner(num(niveau_init_pct, 0), 0, 100)) / 100) * rhoApparent(etat.props)
  const comp = compDePourcents(composition, contenu || 'eau') ?? etat.props.comp
  etat.props = etat.props_out = { ...etat.props, comp, T: num(T_init_c, etat.props.T) }
  etat.niveau_pct = niveauPct(cuve, etat)
}

/** A source that was given another product delivers it from now on. */
function suivreProduitsDesSources(sim: Simulation): void {
  for (const noeud of sim.fs.noeuds) {
    if (noeud.genre !== 'source') continue
    const etat = sim.etatNoeud(noeud.id)
    const id = noeud.props.produit || sim.fs.produit_id || 'eau'
    if (etat.props?.id !== id) etat.props = etat.props_out = produit(sim, id)
  }
}

/** New machines and tees take the product of what feeds them, from the sources down. */
function propager(sim: Simulation, nouveau: (id: string) => boolean): void {
  const { noeuds, lignes } = sim.fs
  const parId = new Map(noeuds.map((noeud) => [noeud.id, noeud]))
  const aSuivre = lignes.filter((ligne) => {
    const aval = parId.get(ligne.vers.noeud)
    return aval && (aval.genre === 'operation' || aval.genre === 'jonction') && nouveau(aval.id)
  })
  let change = aSuivre.length > 0
  for (let tour = 0; change && tour < noeuds.length; tour++) {
    change = false
    for (const ligne of aSuivre) {
      const sortant = sim.st.n[ligne.de.noeud]?.props_out
      const etat = sim.etatNoeud(ligne.vers.noeud)
      if (!sortant || etat.props === sortant || etat.props.id === sortant.id) continue
      etat.props = etat.props_out = sortant
      reglerSortie(sim, parId.get(ligne.vers.noeud))
      change = true
    }
  }
}

function reglerSortie(sim: Simulation, noeud: NoeudSim | undefined): void {
  if (noeud?.genre !== 'operation') return
  const etat = sim.etatNoeud(noeud.id)
  etat.props_out = propsSortie(sim, noeud, etat.props as ProprietesProduit)
}
