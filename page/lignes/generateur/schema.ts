/** Draws a line as a schematic that can run: feed, tanks, machines, pipes, conveyors, product. */
import { type Secteur, tx } from '#commun/index.ts'
import { arrondiPair, nomBloc, traduire } from '#page/calculs/noyau/index.ts'
import { appareilsParId, operationsParId } from '#page/catalogues/index.ts'
import type { NoeudAppareil, NoeudProduit, NoeudSource, PropsAppareil, SchemaSim } from '#sim/schema/index.ts'
import type { BlocLigne } from '../bloc.ts'
import type { LigneDimensionnee } from '../dimensionnement/ligne.ts'
import { parametresDimensionnement } from '../dimensionnement/parametres.ts'
import { amenagementHydro, decalerApresHydro } from './amenagement_hydro.ts'
import { ajouterNoeud, arrondi1, type Chantier } from './chantier.ts'
import { pressionPropre } from './choix.ts'
import { disposerNoeuds } from './disposition.ts'
import { relierNoeuds } from './liaisons.ts'
import { tracerPoste } from './postes.ts'
import { emporterProduitsHorsSecteur } from './produit_change.ts'
import { produitsSimulation } from './produits.ts'

/**
 * `quantite` and `duree` are fallbacks: when `resultat` is present, its daily input and its hours
 * replace them.
 */
export interface LigneASimuler {
  secteur: Secteur
  nom: string
  blocs: readonly BlocLigne[]
  /** What enters the line: a simulation product. */
  produit: string
  /** Null when the line could not be sized: the equipment sheets alone then give the capacities. */
  resultat: LigneDimensionnee | null
  /** kg per day */
  quantite: number
  /** h per day */
  duree: number
}

/** Texts are in the language of the calculation. */
export function construireSchemaSim(ligne: LigneASimuler): SchemaSim {
  const chantier = ouvrirChantier(ligne)
  const { blocs, resultat } = ligne
  // Safe to take out before the loop, since stations push into `electrique` and `fs` in place.
  // `chute` and `nomSortie` are reassigned on the way, so they must be read from `chantier`
  // afterwards.
  const { fs, debit, electrique } = chantier
  const parametres = resultat?.params ?? parametresDimensionnement()
  // The order matters: each station starts from the product, phase and pending transport that the
  // previous ones left in `chantier`.
  for (const [i, bloc] of blocs.entries()) {
    const operation = operationsParId().get(bloc.type)
    // A type that the catalogue lacks draws nothing, and the line goes on from the node before it.
    if (!operation) continue
    tracerPoste(chantier, {
      bloc,
      operation,
      fiche: appareilsParId().get(bloc.appareil ?? '') ?? null,
      nom: traduire(nomBloc(bloc, operation)),
      dernier: i === blocs.length - 1,
      taille: resultat?.postes.find(({ uid }) => uid === bloc.uid),
      parametres,
    })
  }
  // Added after the loop because its name depends on what was drawn: a final store of packed
  // goods, or else the kind of power plant. Without a sizing the target is 0.
  const sortie = ajouterNoeud<NoeudProduit>(chantier, 'PF', {
    genre: 'produit',
    nom: chantier.nomSortie ?? traduire(nomSortie(fs)),
    props: { z_base_m: 0, objectif_kg: arrondiPair(resultat?.sortie_jour ?? 0) },
  })
  relierNoeuds(chantier, sortie)
  // Has to wait until every machine has its `produit_sortie`, as it looks through the nodes for
  // products foreign to the sector.
  emporterProduitsHorsSecteur(chantier)

  const turbine = avecGeneration(fs, 'hydro')
  // The 40 m serve only when no head was entered and the turbine's sheet matches no known type.
  if (turbine) amenagementHydro(fs, turbine, chantier.chute ?? 40, debit)
  disposerNoeuds(fs)
  // Works on the positions that `disposerNoeuds` has just given, so it cannot come earlier.
  if (turbine) decalerApresHydro(fs, turbine)
  if (electrique.length > 0) Object.assign(fs.sim ?? {}, { electrique, rendement_poste_pct: 98.5 })
  return fs
}

/** The schematic with its feed alone. */
function ouvrirChantier({ secteur, nom, produit, resultat, ...jour }: LigneASimuler): Chantier {
  // A map of its own, because stations add the products that they declare to it.
  const produits = new Map(produitsSimulation())
  const matiere = produits.get(produit)
  if (!matiere) throw new Error(`no simulation product ${produit}`)
  const quantite = resultat?.entree_jour ?? jour.quantite
  const duree_h = resultat?.params.duree ?? jour.duree
  // The floor of 0.1 h avoids a division by zero: 8000 kg in 0 h counts as 80,000 kg/h.
  const debit = quantite / Math.max(duree_h, 0.1)
  const fs: SchemaSim = {
    format: 'ZarvelProcess-simulation',
    version: 1,
    nom,
    secteur,
    produit_id: produit,
    noeuds: [],
    lignes: [],
    sim: {
      duree_h,
      debit_ref_kgh: arrondi1(debit),
      variabilite_pct: 50,
      pannes: false,
      graine: 1,
      conduites_pleines: false,
    },
  }
  // Above zero for a product kept under its own pressure, such as liquefied gas at 7 bar: the feed
  // is then a vessel at that pressure instead of a plain flow.
  const p_bar = pressionPropre(matiere)
  const source = ajouterNoeud<NoeudSource>({ fs }, 'MP', {
    genre: 'source',
    nom: matiere.nom,
    props: {
      z_base_m: 0,
      mode: p_bar > 0 ? 'reservoir' : 'debit',
      debit_kgh: arrondi1(debit),
      quantite_kg: arrondiPair(quantite),
      produit,
      ...(p_bar > 0 && { p_bar }),
      marche: true,
    },
  })
  // The feed is the first upstream node, and its phase decides whether the first link pumps or
  // conveys.
  return {
    fs,
    secteur,
    produits,
    debit,
    amont: source,
    produit,
    phase: matiere.phase,
    transport: null,
    conduiteForcee: false,
    chute: null,
    digesteur: null,
    electrique: [],
    nomSortie: null,
  }
}

const avecGeneration = ({ noeuds }: SchemaSim, generation: PropsAppareil['generation']) =>
  noeuds.find((noeud): noeud is NoeudAppareil => noeud.genre === 'operation' && noeud.props.generation === generation)

/** What a power plant gives back; any other line makes a product. */
function nomSortie(fs: SchemaSim): string {
  // The first match wins, so a line with both a steam turbine and a digester is named for its
  // condensate.
  if (avecGeneration(fs, 'hydro')) return tx('Restitution à la rivière', 'Return to the river')
  if (avecGeneration(fs, 'vapeur')) return tx('Retour des condensats', 'Condensate return')
  if (avecGeneration(fs, 'biogaz')) return tx('Digestat', 'Digestate')
  return tx('Produit fini', 'Finished product')
}
