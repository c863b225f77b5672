/*
 * Turns the schematic into what the step works on: one state record for each node, line and
 * element, plus the traced routes. It also runs after an edit, when states are matched by id and
 * kept. Products then spread from the sources through new machines and tees, so that outlets are
 * right before the next step. The order matters: states and routes come first, then the stale
 * network is dropped, then sources, outlets and propagation.
 */
import { borner, type NoeudCuve, type NoeudSim, nombreOuDefaut as num, type SchemaSim } from '#sim/schema/index.ts'
import { type EtatNoeud, elementNeuf, ligneNeuve, noeudNeuf } from './etat/index.ts'
import { niveauPct, volumeTotal } from './hydraulique/cuves.ts'
import { type Geo, tracer } from './hydraulique/trace.ts'
import { propsSortie } from './operations/index.ts'
import { compDePourcents, produit, rhoApparent } from './produits.ts'
import { type EtatsSim, etatsNeufs, type Simulation } from './simulation.ts'
import { rheologie } from './sources.ts'

/** Builds the state records and routes of the schematic; every object that was there before keeps its state. */
export function construire(sim: Simulation): void {
  const avant = sim.st
  // New nodes must be picked out before `sim.st` is replaced, since afterwards each node has a
  // state.
  const nouveaux = sim.fs.noeuds.filter(({ id }) => !avant.n[id])
  sim._lc = null
  // Alarms marked with the former step number no longer count as raised in the current one.
  sim._npas += 1
  sim.st = garderEtats(sim, avant)
  sim.geo = tracerLignes(sim.fs)
  sim._reseau = null // from here on the network can be asked for: what follows looks into it

  suivreProduitsDesSources(sim)
  // Before the clock starts, all outlets are worked out again; in a running plant the nodes that
  // stayed keep theirs.
  for (const noeud of sim.t > 0 ? nouveaux : sim.fs.noeuds) reglerSortie(sim, noeud)
  propager(sim, new Set(nouveaux))
}

function garderEtats(sim: Simulation, avant: EtatsSim): EtatsSim {
  const { conduites_pleines } = sim.reglages()
  const { n, l, e } = etatsNeufs()
  // The loops follow the present schematic, so the state of a deleted object is left behind. An
  // existing state wins over the initial settings: a changed starting level has no effect here.
  for (const noeud of sim.fs.noeuds) n[noeud.id] = avant.n[noeud.id] ?? etatInitial(sim, noeud)
  for (const ligne of sim.fs.lignes) {
    l[ligne.id] = avant.l[ligne.id] ?? ligneNeuve(conduites_pleines)
    for (const element of ligne.elements) {
      // A valve starts at its set opening, 100 % if that is not a number; other elements count as
      // fully open.
      const ouverture = element.genre === 'vanne' ? num(element.props.ouverture_pct, 100) : 100
      e[element.id] = avant.e[element.id] ?? elementNeuf(ouverture)
    }
  }
  // The rest of the old record, beyond nodes, lines and elements, is carried over.
  return { ...avant, n, l, e }
}

function tracerLignes({ noeuds, lignes }: SchemaSim): Map<string, Geo> {
  const parId = new Map(noeuds.map((noeud) => [noeud.id, noeud]))
  const routes = new Map<string, Geo>()
  for (const ligne of lignes) {
    const amont = parId.get(ligne.de.noeud)
    const aval = parId.get(ligne.vers.noeud)
    // A line with a missing end gets no route, yet it still has a state.
    if (amont && aval) routes.set(ligne.id, tracer(amont, aval, ligne))
  }
  return routes
}

function etatInitial(sim: Simulation, noeud: NoeudSim): EtatNoeud {
  const etat = noeudNeuf(produit(sim, produitDe(sim, noeud)))
  if (noeud.genre === 'cuve') remplir(noeud, etat)
  if (noeud.genre === 'source') {
    const quantite = num(noeud.props.quantite_kg, 0)
    // No quantity, or one of zero or less, means a source that never runs out.
    etat.restant = quantite > 0 ? quantite : Number.POSITIVE_INFINITY
  }
  return etat
}

function produitDe(sim: Simulation, { props }: NoeudSim): string | undefined {
  // Contents go before product, and the schematic's default comes last; an empty string counts as
  // not set.
  const propre = ('contenu' in props && props.contenu) || ('produit' in props && props.produit)
  return propre || sim.fs.produit_id
}

/** Contents of a tank at the start; the level is taken by the density of the plain product. */
function remplir(cuve: NoeudCuve, etat: EtatNoeud): void {
  const { niveau_init_pct, composition, contenu, T_init_c } = cuve.props
  // The level is held between 0 and 100 %: 20 m³ at 50 % and 1000 kg/m³ gives 10000 kg. The mass
  // must be set before the starting composition and temperature replace the properties below.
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
    // Properties are replaced only when the product id differs, so a source that stays the same
    // keeps its present ones.
    if (etat.props?.id !== id) etat.props = etat.props_out = produit(sim, id)
    const loi = rheologie(noeud.props)
    if (loi) etat.props = etat.props_out = { ...etat.props, ...loi } // its pumps are sized before the first step
  }
}

/** New machines and tees take the product of what feeds them, from the sources down. */
function propager(sim: Simulation, nouveaux: ReadonlySet<NoeudSim>): void {
  // Keeps the lines that lead into a new machine or tee. Membership goes by object identity, so
  // `sim.noeud` has to return the very objects of the schematic.
  const aSuivre = sim.fs.lignes.flatMap(({ de, vers }) => {
    const aval = sim.noeud(vers.noeud)
    const suit = aval && nouveaux.has(aval) && (aval.genre === 'operation' || aval.genre === 'jonction')
    return suit ? [{ amont: de.noeud, aval }] : []
  })
  let change = aSuivre.length > 0
  // Each round can carry a product at least one node further, so the node count is enough for a
  // chain. The limit also ends the case of a node fed by two different products, which would
  // switch between them at each round.
  for (let tour = 0; change && tour < sim.fs.noeuds.length; tour++) {
    change = false
    for (const { amont, aval } of aSuivre) {
      const sortant = sim.st.n[amont]?.props_out
      const etat = sim.etatNoeud(aval.id)
      if (!sortant || etat.props.id === sortant.id) continue
      etat.props = etat.props_out = sortant
      // The outlet is set at once because the next node downstream reads `props_out`, not `props`.
      reglerSortie(sim, aval)
      change = true
    }
  }
}

function reglerSortie(sim: Simulation, noeud: NoeudSim): void {
  if (noeud.genre !== 'operation') return
  const etat = sim.etatNoeud(noeud.id)
  etat.props_out = propsSortie(sim, noeud, etat.props)
}
