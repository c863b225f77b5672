/** The cake of a filter: where its parts come from and where they go. */
import {
  ajouter,
  type EtatGateau,
  type EtatNoeud,
  melange,
  type ProprietesProduit,
  partSoutirages,
  perdre,
  produit,
  propre,
  type Simulation,
  soutirer,
  table,
  tamponSortieMax,
} from '#sim/moteur/index.ts'
import { type NoeudAppareil, nombreOuDefaut as num } from '#sim/schema/index.ts'
import { partGateau } from './reglages.ts'

/** Keeps the cake share of a filtered mass (kg) of which `rendement` is product; the rest passes. */
export function retenirGateau(
  sim: Simulation,
  noeud: NoeudAppareil,
  etat: EtatNoeud,
  masse: number,
  rendement: number,
): void {
  const { props } = etat
  // From 100 kg at a yield of 0.9, 90 kg is product and 10 kg is loss.
  const bon = masse * rendement
  const perdu = masse - bon
  // When the cake is the product, draw-offs are served first and the rest of the product stays in
  // the cake. The loss leaves at once and never enters it.
  if (partGateau(noeud) === 'sortie') {
    garder(etat, 'sortie', bon - soutirer(sim, noeud, bon, props), etat.props_out)
    perdre(sim, noeud, etat, perdu, props)
    return
  }
  // Here the cake holds the draw-offs and the loss, and the remaining product runs on to the
  // outlet. With 90 kg of product, a draw-off of 0.2 and 10 kg of loss, 18 kg and 10 kg stay while
  // 72 kg passes.
  let passe = bon
  for (const { vers, m, props: tires } of partsSoutirage(sim, noeud, bon, props)) {
    garder(etat, `v:${vers}`, m, tires, vers)
    passe -= m
  }
  etat.m_out += passe
  garder(etat, 'perte', perdu, props)
}

/** What the draw-offs would take, without moving it. */
function partsSoutirage(sim: Simulation, noeud: NoeudAppareil, masse: number, props: ProprietesProduit) {
  // A draw-off without a destination is left out, so its mass stays in what passes.
  const parts = masse > 0 ? (partSoutirages(sim, noeud, props)?.parts ?? []) : []
  return parts.flatMap(({ vers, f, comp, produit: id, T_c }) =>
    vers ? [{ vers, m: masse * f, props: { ...produit(sim, id || props.id), comp, T: num(T_c, props.T) } }] : [],
  )
}

function garder(etat: EtatNoeud, cle: string, masse: number, props: ProprietesProduit, vers?: string): void {
  // Written this way round, the test turns away zero, negative and NaN masses alike.
  if (!(masse > 0)) return
  etat.gateau ??= { m: 0, parts: {} }
  const { gateau } = etat
  const part = gateau.parts[cle] ?? { m: 0, props, vers }
  // The blend must come before the mass is added, because it weighs the old properties by the old
  // mass. `gateau.m` grows with the part to remain the sum of all parts.
  part.props = melange(part.props, part.m, props, masse)
  part.m += masse
  gateau.m += masse
  gateau.parts[cle] = part
}

/** Releases a share of each part of the cake; the product only as far as the outlet has room. */
export function evacuerGateau(sim: Simulation, noeud: NoeudAppareil, etat: EtatNoeud, share: number): void {
  const { gateau } = etat
  if (!gateau) return
  for (const [cle, part] of Object.entries(gateau.parts)) {
    // With an outlet buffer of 100 kg that already holds 120, there is room for 30 kg; a product
    // part of 80 kg at a share of 0.5 then gives 30, not 40, and keeps the rest.
    const place = cle === 'sortie' ? Math.max(0, 1.5 * tamponSortieMax(noeud) - etat.m_out) : Number.POSITIVE_INFINITY
    const masse = Math.min(part.m * share, place)
    if (masse > 0) {
      part.m -= masse
      gateau.m -= masse
      livrer(sim, noeud, etat, cle, part, masse)
    }
    // A remainder this small is rounding: it leaves the total together with its part.
    if (part.m > 1e-9) continue
    gateau.m -= part.m
    delete gateau.parts[cle]
  }
  // Clears the rounding left in the total, which `debatir` compares with almost zero to end the
  // discharge.
  if (!Object.keys(gateau.parts).length) gateau.m = 0
}

function livrer(
  sim: Simulation,
  noeud: NoeudAppareil,
  etat: EtatNoeud,
  cle: string,
  { props, vers }: EtatGateau['parts'][string],
  masse: number,
): void {
  if (cle === 'sortie') {
    etat.m_out += masse
    etat.props_out = props
    return
  }
  // The loss has no destination and ends here, as does a draw-off whose receiver no longer exists.
  const recepteur = sim.noeud(vers)
  if (!recepteur || !vers) {
    perdre(sim, noeud, etat, masse, props)
    return
  }
  ajouter(sim, recepteur, masse, props, 'in')
  etat.soutire ??= table()
  etat.soutire[vers] = (propre(etat.soutire, vers) ?? 0) + masse
}
