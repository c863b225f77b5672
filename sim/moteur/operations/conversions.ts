/*
 * Applies the reactions set on a machine to the mass fractions of its product. They run in list
 * order on one shared copy of the composition, so a later reaction can use up what an earlier one
 * made. Each moves mass between constituents without changing the sum, and the result is
 * normalised once at the end, only if something reacted.
 */
import { borner, type Conversion, type NoeudAppareil, nombreOuDefaut as num } from '#sim/schema/index.ts'
import type { Composition, ProprietesProduit } from '../etat/index.ts'
import { compDe, propre } from '../produits.ts'

/** The product after the reactions of the machine; the same record when none took place. */
export function convertir({ props: { conversions } }: NoeudAppareil, props: ProprietesProduit): ProprietesProduit {
  if (!conversions?.length) return props
  const comp = { ...compDe(props) }
  let reagi = false
  for (const reaction of conversions) if (reagir(comp, reaction)) reagi = true
  return reagi ? { ...props, comp: normaliser(comp) } : props
}

/** Carries out one reaction on the mass fractions; false when there is nothing to convert. */
function reagir(comp: Composition, reaction: Conversion): boolean {
  const { de, vers, consomme, sous_produit, prise } = reaction
  if (!de || !vers || de === vers) return false
  const part = (id: string) => propre(comp, id) ?? 0
  const changer = (id: string, quantite: number) => {
    comp[id] = part(id) + quantite
  }
  const facteur = Math.max(num(reaction.facteur, 1), 0)
  const appoint = prise || 'eau'
  let converti = (part(de) * borner(num(reaction.rendement_pct, 100), 0, 100)) / 100
  // the scarcest reagent sets the limit
  const reactifs = Object.entries(consomme ?? {}).map(([id, kg]) => [id, num(kg, 0)] as const)
  // With 0.4 due to convert, 0.1 of this reagent present and 0.5 kg needed per kg, only 0.1 / 0.5
  // = 0.2 converts.
  for (const [id, kg] of reactifs) if (kg > 0) converti = Math.min(converti, Math.max(part(id), 0) / kg)
  if (facteur > 1) converti = Math.min(converti, Math.max(part(appoint), 0) / (facteur - 1))
  if (!(converti > 0)) return false

  changer(de, -converti)
  changer(vers, converti * facteur)
  // Keeps the sum unchanged: 0.4 converted at a factor of 1.2 makes 0.48 and takes 0.08 from here;
  // at 0.9 it makes 0.36 and gives back 0.04.
  if (facteur !== 1) changer(appoint, -converti * (facteur - 1))
  for (const [id, kg] of reactifs) {
    if (kg <= 0) continue
    changer(id, -converti * kg)
    changer(sous_produit || 'sulfates', converti * kg)
  }
  return true
}

/** Mass fractions that add up to 1, without traces. */
export function normaliser(quantites: Readonly<Composition>, somme = total(quantites)): Composition {
  const comp: Composition = {}
  if (somme <= TRACE) return comp
  for (const id in quantites) {
    const quantite = quantites[id] ?? 0
    if (quantite > TRACE) comp[id] = quantite / somme
  }
  return comp
}

const TRACE = 1e-12

function total(quantites: Readonly<Composition>): number {
  let somme = 0
  // Has to skip the same traces as `normaliser`, or the fractions kept would not add up to 1.
  for (const id in quantites) if ((quantites[id] ?? 0) > TRACE) somme += quantites[id] ?? 0
  return somme
}
