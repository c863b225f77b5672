/** Settings of a tee that fills its tanks one after another. */
import { type EntreeCascade, reglagesCascade, tag } from '#sim/moteur/index.ts'
import { type NoeudSim, nombreOuDefaut as num } from '#sim/schema/index.ts'

/** Batches that each tank receives; 0: until it is full. */
export const lotsParCuve = (noeud: NoeudSim): number =>
  Math.max(Math.round(num(reglagesCascade(noeud).cascade_lots_par_cuve, 0)), 0)

/** With every tank busy, the production goes to a buffer tank. */
export function modeTampon(noeud: NoeudSim): boolean {
  const { cascade_sorties, cascade_toutes_occupees } = reglagesCascade(noeud)
  return Boolean(cascade_sorties) && cascade_toutes_occupees === 'tampon'
}

/** The buffer tank takes no turn; the other tanks follow the chosen order, those that it leaves out come last. */
export function ordonner(noeud: NoeudSim, entrees: EntreeCascade[]): EntreeCascade[] {
  const { cascade_ordre, cascade_tampon } = reglagesCascade(noeud)
  const rangs = new Map((Array.isArray(cascade_ordre) ? cascade_ordre : []).map((id, rang) => [id, rang]))
  const tampon = modeTampon(noeud) ? cascade_tampon : undefined
  const rang = ({ c }: EntreeCascade) => rangs.get(c.id) ?? Number.MAX_SAFE_INTEGER
  return entrees.filter(({ c }) => c.id !== tampon).sort((a, b) => rang(a) - rang(b))
}

/** Name that the user gave the tank in this cascade, else its tag. */
export function nomCascade(noeud: NoeudSim, cuve: NoeudSim): string {
  const { cascade_noms } = reglagesCascade(noeud)
  return (cascade_noms && Object.hasOwn(cascade_noms, cuve.id) && String(cascade_noms[cuve.id])) || tag(cuve)
}

/** "FV-101 (Fermenteur 1)" */
export function tagCascade(noeud: NoeudSim, cuve: NoeudSim | null): string {
  const nom = cuve && nomCascade(noeud, cuve)
  return nom && nom !== tag(cuve) ? `${tag(cuve)} (${nom})` : tag(cuve)
}
