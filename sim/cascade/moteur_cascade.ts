/** Cascades with a chosen order, a number of batches for each tank, and a buffer tank. */
import {
  alarme,
  cascadePrete,
  type EntreeCascade,
  type EtatCascade,
  type ExtensionsMoteur,
  etatCascade,
  journaliser,
  lignesCascade,
  type Simulation,
  tag,
} from '#sim/moteur/index.ts'
import { type NoeudSim, txSim } from '#sim/schema/index.ts'
import { cascadeLotsRecus, cascadeRetient, compterLots, cuveLibre } from './moteur_lots.ts'
import {
  aReprendre,
  commencerReprise,
  controlerTampon,
  finirReprise,
  retourTamponFerme,
  tamponADuContenu,
  tamponCascade,
} from './moteur_tampon.ts'
import { lotsParCuve, modeTampon, ordonner, tagCascade } from './reglages.ts'

const RETOUR_SANS_REPRISE = txSim(
  '%s est libre : la production de %s y retourne (la cuve tampon %s est vide ou ne peut pas être reprise).',
  '%s is free: the production of %s goes back to it (the buffer tank %s is empty or cannot be taken back).',
)
const SAUTEES = txSim(
  'Cascade de %s : %s sautée(s), occupée(s) (séjour, recette, nettoyage, pleine ou lots reçus).',
  'Cascade of %s: %s skipped, busy (residence, recipe, cleaning, full or batches received).',
)
const SUITE = txSim(
  'Remplissage en cascade depuis %s : %s prend la suite de %s.',
  'Cascade filling from %s: %s takes over from %s.',
)
const REPRENDRE = txSim(
  '%s est libre : le remplissage en cascade depuis %s reprend.',
  '%s is free: the cascade filling from %s resumes.',
)
const VERS_TAMPON = txSim(
  'Toutes les cuves en cascade depuis %s sont occupées : la production part vers la cuve tampon %s.',
  'All the cascade tanks fed by %s are busy: the production goes to the buffer tank %s.',
)
const TAMPON_PLEIN = txSim(
  "La cuve tampon %s est pleine : l'arrivée vers %s attend qu'une cuve de la cascade se libère.",
  'The buffer tank %s is full: the feed to %s waits for a cascade tank to become free.',
)

export const moteurCascade = {
  // Inlets keep the order they come in; the chosen order applies to outlets.
  ordonnerCascade: (_sim, noeud, cote, entrees) => (cote === 'sortie' ? ordonner(noeud, entrees) : entrees),
  cascadeEtendue: (_sim, noeud, cote) => cote === 'sortie' && (modeTampon(noeud) || lotsParCuve(noeud) > 0),
  cascadeNeuve: choisir,
  cascadeRetient,
  cascadeLotsRecus,
  retourTamponFerme,
} satisfies Partial<ExtensionsMoteur>

/** Id of the line to open; null while every tank is busy. */
function choisir(sim: Simulation, piquage: NoeudSim): string | null {
  // This state outlives the call: r.i is the place of the last tank opened, r.actif the id of the
  // open line.
  const r = etatCascade(sim, piquage, 'sortie')
  const entrees = lignesCascade(sim, piquage, 'sortie')
  const tampon = tamponCascade(sim, piquage)
  // The modes "tampon" and "reprise" need a buffer tank. On the first call, or once that tank can
  // no longer be found, the cascade falls back to normal.
  if (!r.mode || (r.mode !== 'normal' && !tampon)) {
    r.mode = 'normal'
    r.rep = null
  }
  if (modeTampon(piquage)) controlerTampon(sim, piquage, r, tampon)
  // Counting comes before the choice, so that the tests of free tanks below follow the batches
  // received up to now.
  compterLots(sim, piquage, r, entrees, tampon, dernierPas(sim, r))
  // When the open line is not among these entries, k is -1 and presente is undefined.
  const k = entrees.findIndex(({ l }) => l.id === r.actif)
  const presente = entrees[k]
  if (r.mode === 'reprise' && tampon && !tamponADuContenu(sim, tampon))
    finirReprise(sim, piquage, r, tampon, presente?.c)
  // A tank keeps its turn while it can still take product. In buffer mode this shortcut is
  // skipped, because the return to a tank has to go through ouvrir, which changes the mode.
  if (r.mode !== 'tampon' && presente && cuveLibre(sim, piquage, presente.c, true)) return presente.l.id

  // The search starts after the open tank, or after the last one opened. With three tanks and r.i
  // = 1 it tries 2, 0, 1; with -1 it begins at 0.
  const depart = k >= 0 ? k : (r.i ?? -1)
  const sautees: EntreeCascade[] = []
  // The bound is inclusive, so the round ends on the starting tank itself, which may be chosen
  // again.
  for (let n = 1; n <= entrees.length; n++) {
    const p = (depart + n) % entrees.length
    const entree = entrees[p] as EntreeCascade
    if (cuveLibre(sim, piquage, entree.c, false)) {
      // Call this before r.i is updated: ouvrir reads the old value to tell a first filling from a
      // resumed one.
      ouvrir(sim, piquage, r, entree, presente, tampon, sautees)
      r.i = p
      return entree.l.id
    }
    if (p !== k) sautees.push(entree)
  }
  // Without a buffer tank this gives null, and no line is opened.
  return tampon && deborder(sim, piquage, r, tampon)
}

/** Time of the last step, for which the lines show their flows; 0 when it has been counted, s. */
const dernierPas = ({ t }: Simulation, r: EtatCascade) => (r.t === null ? 0 : Math.min(Math.max(t - r.t, 0), r.dt ?? 0))

/** A tank takes its turn. */
function ouvrir(
  sim: Simulation,
  piquage: NoeudSim,
  r: EtatCascade,
  entree: EntreeCascade,
  presente: EntreeCascade | undefined,
  tampon: EntreeCascade | null,
  sautees: readonly EntreeCascade[],
): void {
  const cuve = tagCascade(piquage, entree.c)
  // Leaving the buffer has its own messages, hence the return before those of a normal change of
  // tank.
  if (r.mode === 'tampon') {
    if (tampon && aReprendre(sim, piquage, tampon)) commencerReprise(sim, piquage, r, tampon, entree.c)
    else {
      r.mode = 'normal'
      r.rep = null
      journaliser(sim, 'ok', entree.c.id, RETOUR_SANS_REPRISE, [cuve, tag(piquage), tag(tampon?.c ?? null)])
    }
    return
  }
  if (entree === presente) return
  if (presente) {
    const noms = sautees.map(({ c }) => tagCascade(piquage, c)).join(', ')
    if (noms) journaliser(sim, 'ok', piquage.id, SAUTEES, [tag(piquage), noms])
    // On the very first filling r.i is still undefined and nothing is logged.
    journaliser(sim, 'ok', entree.c.id, SUITE, [tag(piquage), cuve, tagCascade(piquage, presente.c)])
  } else if (r.i !== undefined) journaliser(sim, 'ok', entree.c.id, REPRENDRE, [cuve, tag(piquage)])
}

/** Every tank is busy: the production goes to the buffer tank, as long as it has room. */
function deborder(sim: Simulation, piquage: NoeudSim, r: EtatCascade, { l, c }: EntreeCascade): string | null {
  const ouverte = r.actif === l.id
  // The change is logged once, on entering the mode, and not at each later step.
  if (r.mode !== 'tampon') {
    r.mode = 'tampon'
    r.rep = null
    journaliser(sim, 'avert', piquage.id, VERS_TAMPON, [tag(piquage), tag(c)])
  }
  // A full buffer gives null but leaves the mode at "tampon", so the next free tank is still
  // handled as a return from the buffer.
  if (cascadePrete(sim, c, 'sortie', ouverte)) return l.id
  alarme(sim, 'cascade_tampon_plein', 'avert', piquage.id, TAMPON_PLEIN, [tag(c), tag(piquage)])
  return null
}
