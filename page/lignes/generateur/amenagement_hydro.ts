/** A hydropower plant: the water stands above its turbine and falls to it. */
import { arrondiPair } from '#page/calculs/noyau/index.ts'
import { type ConduiteSim, type NoeudAppareil, nombreOuDefaut, type SchemaSim, taille } from '#sim/schema/index.ts'
import { arrondi1 } from './chantier.ts'
import { pied } from './disposition.ts'
import { derniereVanne } from './liaisons.ts'
import { diametreConduiteForcee } from './tailles.ts'

/** Raises what stands before the turbine and lets the water fall by `chute` m; `debit` in kg/h. */
export function amenagementHydro(fs: SchemaSim, turbine: NoeudAppareil, chute: number, debit: number): void {
  turbine.props.z_base_m = 1
  const amont = fs.noeuds.slice(0, fs.noeuds.indexOf(turbine))
  let niveau = 1 + 0.5 * nombreOuDefaut(turbine.props.hauteur_m, 1.8) + chute
  for (const noeud of amont.toReversed()) {
    const { h } = taille(noeud)
    if (noeud.genre === 'cuve') {
      Object.assign(noeud.props, { z_base_m: arrondi1(niveau - 0.5 * h), niveau_init_pct: 50, alarme_haute: 95 })
      niveau += 0.5 * h + 0.6
    } else if (noeud.genre === 'operation') {
      noeud.props.z_base_m = arrondi1(niveau - 0.25 * h + 0.3)
      niveau = noeud.props.z_base_m + 0.8 * h + 0.6
    } else if (noeud.genre === 'source') {
      noeud.props.z_base_m = arrondi1(niveau)
      noeud.props.origine ||= 'riviere'
      niveau += 1
    }
  }
  const leves = new Set([...amont, turbine].map(({ id }) => id))
  for (const ligne of fs.lignes)
    if (ligne.genre === 'conduite' && (leves.has(ligne.vers.noeud) || ligne.de.noeud === turbine.id))
      laisserTomber(ligne, diametreConduiteForcee(debit / 1000))
  reglerTurbine(turbine, 0.95 * chute, debit)
}

/** The water needs no pump: one valve is left. */
function laisserTomber(ligne: ConduiteSim, dn_mm: number): void {
  const vanne = derniereVanne(ligne)
  if (!vanne) return
  ligne.elements = [{ ...vanne, type: 'papillon', pos: 0.1 }]
  Object.assign(ligne.props, { dn_mm, materiau: 'acier' })
}

/** The turbine takes up the whole net head at its rated flow. */
function reglerTurbine({ props }: NoeudAppareil, chuteNette: number, debit: number): void {
  const capacite = nombreOuDefaut(props.cap_max_kgh, 0) * Math.max(1, nombreOuDefaut(props.n_unites, 1))
  const pression = (chuteNette * 1000 * 9.81) / 1e5
  props.dp_nominal_bar = arrondiPair(pression * (capacite / Math.max(debit, 1)) ** 2, 3)
  props.chute_nette_m = arrondi1(chuteNette)
}

/** Moves the turbine and what follows it away from the fall. */
export function decalerApresHydro({ noeuds }: SchemaSim, turbine: NoeudAppareil): void {
  const rang = noeuds.indexOf(turbine)
  const precedent = noeuds[rang - 1]
  if (!precedent) return
  const chute = pied(precedent) - pied(turbine)
  const decalage = precedent.x + taille(precedent).w + Math.max(5, 1.2 * chute) - turbine.x
  if (decalage > 0) for (const noeud of noeuds.slice(rang)) noeud.x = arrondi1(noeud.x + decalage)
}
