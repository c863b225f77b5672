/**
 * What one can do to the line of a sector's Workshop. The page and the AI assistant call the same commands; each tells
 * the user what it did, and lets the flow run down the line anew.
 */
import { get } from 'svelte/store'
import { type Secteur, tx } from '#commun/index.ts'
import { enLangue } from '#page/calculs/noyau/index.ts'
import { annoncer, langue } from '#page/socle/index.ts'
import { deplacerBloc, dupliquerBloc, modifierBloc, renommerBloc, retirerBloc } from '../edition.ts'
import { ecrire } from '../modeles_vue/textes.ts'
import { bornerChangementProduit, type ChangementProduit } from '../produits/changement.ts'
import { type ContexteProcede, nouveauContexte } from '../produits/contexte.ts'
import { contexteDeEtat, etatDeContexte, etatsProduitLigne } from '../produits/etats_produit.ts'
import { type BlocAtelier, nouveauBlocAtelier } from './bloc_atelier.ts'
import { etatAtelierSecteur, modifier } from './etat.ts'
import { propagerFlux } from './flux.ts'
import { calculsOperation, remplirBloc, remplirProprietes, type ValeursBloc } from './valeurs.ts'

type Ligne = readonly BlocAtelier[]

function editer(secteur: Secteur, edition: (blocs: Ligne, ctx: ContexteProcede) => Ligne): void {
  const { blocs, ctx } = etatAtelierSecteur(secteur)
  const suivants = enLangue(get(langue), () => propagerFlux(edition(blocs, ctx), ctx).blocs)
  const change = suivants.length !== blocs.length || suivants.some((bloc, i) => bloc !== blocs[i])
  if (change) modifier(secteur, { blocs: suivants })
}

/** A text in the language of the interface, with its values filled in. */
export const formuler = (format: string, ...valeurs: unknown[]): string =>
  enLangue(get(langue), () => ecrire(format, ...valeurs))

// Line

/** At the end of the line, with the product that reaches it there. */
export const ajouterBlocAtelier = (secteur: Secteur, operation: string): void =>
  editer(secteur, (blocs, ctx) => {
    const [sortie] = produitsLigne(blocs, ctx).slice(-1)
    return [...blocs, nouveauBlocAtelier(operation, sortie ?? ctx, blocs)]
  })

export const retirerBlocAtelier = (secteur: Secteur, uid: string): void =>
  editer(secteur, (blocs) => retirerBloc(blocs, uid))

export const deplacerBlocAtelier = (secteur: Secteur, uid: string, decalage: number): void =>
  editer(secteur, (blocs) => deplacerBloc(blocs, uid, decalage))

export const dupliquerBlocAtelier = (secteur: Secteur, uid: string): void =>
  editer(secteur, (blocs) => dupliquerBloc(blocs, uid))

export const renommerBlocAtelier = (secteur: Secteur, uid: string, nom: string): void =>
  editer(secteur, (blocs) => renommerBloc(blocs, uid, nom))

/** Forgets the session file too: saving must not empty it. */
export function viderAtelier(secteur: Secteur): void {
  modifier(secteur, { blocs: [], chemin: null })
  annoncer(formuler(tx('Ligne vidée.', 'Line cleared.')), 3000)
}

export const nommerSession = (secteur: Secteur, nom: string): void => modifier(secteur, { nom })

// Product

/** The blocks keep their values until the context is applied to them. */
export function definirContexte(secteur: Secteur, champs: Partial<Omit<ContexteProcede, 'props'>>): void {
  const { produit, debit, nom } = { ...etatAtelierSecteur(secteur).ctx, ...champs }
  modifier(secteur, { ctx: nouveauContexte(produit, debit, nom) })
}

export function appliquerContexte(secteur: Secteur): void {
  editer(secteur, (blocs, ctx) => remplirProduit(blocs, ctx))
  const appliques = tx('Contexte et flux appliqués à %d bloc(s).', 'Context and flow applied to %d block(s).')
  annoncer(formuler(appliques, etatAtelierSecteur(secteur).blocs.length), 5000)
}

/** Declares the product that leaves a block; with null it is again the one that enters. */
export function changerProduitBloc(secteur: Secteur, uid: string, declare: ChangementProduit | null): void {
  const changement = bornerChangementProduit(declare)
  editer(secteur, (blocs, ctx) => {
    const declares = blocs.map((bloc) => {
      if (bloc.uid !== uid) return bloc
      const { produit_change, ...reste } = bloc
      return changement ? { ...reste, produit_change: changement } : reste
    })
    return remplirProduit(declares, ctx, declares.findIndex((bloc) => bloc.uid === uid) + 1)
  })
  const message = changement
    ? tx(
        'Produit en sortie enregistré : les blocs suivants prennent ses propriétés.',
        'Output product saved: the following blocks take its properties.',
      )
    : tx(
        'Le produit ne change plus ici : les blocs suivants reprennent le produit qui entre.',
        'The product no longer changes here: the following blocks take back the incoming product.',
      )
  annoncer(formuler(message), 4000)
}

/** The context of each block, then that behind the last one. */
const produitsLigne = (blocs: Ligne, ctx: ContexteProcede): ContexteProcede[] =>
  etatsProduitLigne(blocs, etatDeContexte(ctx)).map((etat) => contexteDeEtat(ctx, etat))

/** Puts the properties of the product that reaches them into the blocks from an index on. */
function remplirProduit(blocs: Ligne, ctx: ContexteProcede, depuis = 0): Ligne {
  const produits = produitsLigne(blocs, ctx)
  return blocs.map((bloc, i) => {
    const props = produits[i]?.props ?? null
    return i < depuis ? bloc : remplirBloc(bloc, (valeurs, calcul) => remplirProprietes(valeurs, calcul, props))
  })
}

// One block

/** Keeps what the user entered in the block's calculators: its values now count as confirmed. */
export function enregistrerCalculsBloc(secteur: Secteur, uid: string, valeurs: ValeursBloc): void {
  editer(secteur, (blocs) =>
    blocs.map((bloc) => {
      if (bloc.uid !== uid) return bloc
      const calculs = Object.fromEntries(calculsOperation(bloc.type).map(({ id }) => [id, { ...valeurs[id] }]))
      return { ...bloc, calculs, vu: true }
    }),
  )
  const message = tx(
    'Calculs enregistrés ; flux propagé le long de la ligne.',
    'Calculations saved; flow propagated along the line.',
  )
  annoncer(formuler(message), 3000)
}

export const retenirAppareilBloc = (secteur: Secteur, uid: string, appareil: string): void =>
  editer(secteur, (blocs) => modifierBloc(blocs, uid, { appareil }))
