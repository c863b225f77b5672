/** From a line to its schematic. Texts are in the language of the calculation. */
import { type Secteur, tx } from '#commun/index.ts'
import { traduire } from '#page/calculs/noyau/index.ts'
import {
  appareilsDeOperation,
  appareilsParId,
  appareilsSecteur,
  procedesTypesParId,
  procedeTypeParId,
} from '#page/catalogues/index.ts'
import type { SchemaSim } from '#sim/schema/index.ts'
import type { BlocLigne } from '../bloc.ts'
import { dimensionnerLigne } from '../dimensionnement/ligne.ts'
import { parametresDimensionnement } from '../dimensionnement/parametres.ts'
import { massesVolumiquesLigne } from '../dimensionnement/parametres_ligne.ts'
import { lignePourProcedeType } from '../procedes_types.ts'
import { estSolide, produitDeDepart } from './choix.ts'
import { appliquerNomProduit } from './produit_change.ts'
import { produitsSimulation } from './produits.ts'
import { construireSchemaSim } from './schema.ts'

/** What the line takes in; anything but a number above zero counts as missing. */
export interface Production {
  /** kg per day; 5,000. */
  quantite?: number | null
  /** h per day; 8. */
  duree?: number | null
}

export interface SimulationDeLigne {
  fs: SchemaSim
  /** Simulation product of the feed. */
  produit: string
  quantite: number
  duree: number
}

/** A line as a page holds it. */
export interface LigneDePage {
  blocs: readonly BlocLigne[]
  nom?: string
  /** Reference fluid of the feed; without it the names of the line tell. */
  produit?: string | null
  /** The user's own name for it. */
  produit_nom?: string
}

/** Throws, with a text for the user, for an empty line. */
export function recuVersSimulation(
  secteur: Secteur,
  ligne: LigneDePage,
  production: Production = {},
): SimulationDeLigne {
  const { blocs, nom = '', produit_nom = '' } = ligne
  const produit = ligne.produit
    ? produitConnu(secteur, ligne.produit)
    : produitDeDepart(secteur, [nom, ...blocs.slice(0, 3).map((bloc) => bloc.nom)].join(' '))
  const simulation = ligneVersSimulation(secteur, { blocs, nom, produit }, production)
  appliquerNomProduit(simulation.fs, produit_nom)
  return simulation
}

/** A fluid that cannot be simulated, such as one that the user describes himself, is replaced by the sector's usual one. */
const produitConnu = (secteur: Secteur, id: string): string =>
  produitsSimulation().has(id) ? id : produitDeDepart(secteur)

/** Throws, with a text for the user, when there is no such type process. */
export function procedeTypeVersSimulation(
  secteur: Secteur,
  id: string,
  production: Production = {},
): SimulationDeLigne {
  const procede = procedeTypeParId(id)
  const { quantite_type = 0, duree_type } = procede ?? {}
  const usuelle = secteur === 'energie' && quantite_type > 0 && (production.quantite ?? QUANTITE) === QUANTITE
  return ligneVersSimulation(
    secteur,
    {
      blocs: lignePourProcedeType(id, procedesTypesParId(), appareilsParId()),
      nom: traduire(procede?.nom ?? ''),
      produit: produitDeDepart(secteur, procede?.matiere),
    },
    usuelle ? { quantite: quantite_type, duree: duree_type ?? production.duree } : production,
  )
}

const QUANTITE = 5000
const DUREE = 8

const positifOuDefaut = (valeur: number | null | undefined, defaut: number): number =>
  valeur && valeur > 0 ? valeur : defaut

function ligneVersSimulation(
  secteur: Secteur,
  { blocs, nom, produit }: { blocs: readonly BlocLigne[]; nom: string; produit: string },
  production: Production,
): SimulationDeLigne {
  if (blocs.length === 0)
    throw new Error(
      traduire(
        tx("Cette ligne est vide : il n'y a rien à simuler.", 'This line is empty: there is nothing to simulate.'),
      ),
    )
  const quantite = positifOuDefaut(production.quantite, QUANTITE)
  const duree = positifOuDefaut(production.duree, DUREE)
  const equipes = equiper(secteur, blocs)
  const matiere = produitsSimulation().get(produit)
  const parametres = { ...parametresDimensionnement(), quantite, duree }
  if (matiere && !estSolide(matiere.phase)) parametres.masse_volumique = matiere.rho
  const resultat = dimensionnerLigne(equipes, undefined, undefined, massesVolumiquesLigne(equipes, parametres))
  const fs = construireSchemaSim({
    secteur,
    nom,
    blocs: equipes,
    produit,
    resultat: resultat.ok ? resultat : null,
    quantite,
    duree,
  })
  return { fs, produit, quantite, duree }
}

/** Gives a station without equipment the first one that does its operation, in the sector if possible. */
function equiper(secteur: Secteur, blocs: readonly BlocLigne[]): BlocLigne[] {
  const appareils = appareilsParId()
  const duSecteur = appareilsSecteur(secteur)
  return blocs.map((bloc) => {
    if (appareils.has(bloc.appareil ?? '')) return bloc
    const appareil = appareilsDeOperation(bloc.type, duSecteur)[0] ?? appareilsDeOperation(bloc.type)[0]
    return { ...bloc, appareil: appareil?.id ?? null }
  })
}
