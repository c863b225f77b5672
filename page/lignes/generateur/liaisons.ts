/** The pipe or conveyor that brings the product to the next node. */
import { arrondiPair } from '#page/calculs/noyau/index.ts'
import { catalogueProduitsSim } from '#page/catalogues/index.ts'
import type { ConduiteSim, ConvoyeurSim, LigneSim, NoeudSim, PropsConvoyeur, PropsVanne } from '#sim/schema/index.ts'
import { ajouterElement, ajouterLigne, arrondi1, type Chantier, produitCourant } from './chantier.ts'
import { estSolide, pressionPropre, typeConvoyeur, typePompe } from './choix.ts'
import { diametreConduiteForcee, diametreProduit, puissanceMoteur } from './tailles.ts'

/** Links the last node to `vers`, which then is the last one. */
export function relierNoeuds(chantier: Chantier, vers: NoeudSim): LigneSim {
  const { phase, transport, conduiteForcee, amont: de } = chantier
  chantier.amont = vers
  const bouts = { de: { noeud: de.id, port: 'out' }, vers: { noeud: vers.id, port: 'in' } } as const
  chantier.transport = null
  if (estSolide(phase)) {
    const type = transport ?? typeConvoyeur(produitCourant(chantier))
    return ajouterLigne<ConvoyeurSim>(chantier, 'CV', {
      genre: 'convoyeur',
      type,
      ...bouts,
      props: reglagesConvoyeur(type, Math.ceil((1.5 * chantier.debit) / 100) * 100),
      elements: [],
    })
  }
  if (conduiteForcee) {
    chantier.conduiteForcee = false
    return conduiteVersTurbine(chantier, bouts)
  }
  const ligne = conduite(chantier, bouts, transport, de.genre === 'operation' && de.props.traversee === 'en_charge')
  // a feed under pressure would give all that the pipe takes
  if (de.genre === 'source' && de.props.mode === 'reservoir') reglerDebit(chantier, ligne)
  return ligne
}

/** The last valve of the pipe holds the flow of the line. */
export function reglerDebit(chantier: Chantier, ligne: LigneSim): void {
  const vanne = ligne.genre === 'conduite' && derniereVanne(ligne)
  if (!vanne) return
  vanne.type = 'reglage'
  Object.assign(vanne.props, {
    actionneur: 'pneumatique',
    temps_course_s: 5,
    regulation: {
      grandeur: 'debit',
      cible: ligne.id,
      consigne: arrondiPair(chantier.debit / produitCourant(chantier).rho, 3),
      kp: 0.3,
      ti_s: 30,
      auto: true,
    },
  })
}

/** Those of a new conveyor that carries at least `debit` kg/h. */
export function reglagesConvoyeur(type: string, debit: number): PropsConvoyeur {
  const { defauts } = duCatalogue(catalogueProduitsSim.convoyeurs, type)
  return { ...defauts, capacite_kgh: Math.max(defauts.capacite_kgh, debit), marche: true }
}

function duCatalogue<T extends { id: string }>(types: readonly T[], id: string): T {
  const type = types.find((type) => type.id === id)
  if (!type) throw new Error(`the catalogue has no ${id}`)
  return type
}

type Bouts = Pick<ConduiteSim, 'de' | 'vers'>

function conduiteVersTurbine(chantier: Chantier, bouts: Bouts): ConduiteSim {
  const dn_mm = diametreConduiteForcee(chantier.debit / produitCourant(chantier).rho)
  const ligne = ajouterLigne<ConduiteSim>(chantier, 'L', {
    genre: 'conduite',
    ...bouts,
    props: { dn_mm, materiau: 'acier', pn_bar: 25 },
    elements: [],
  })
  ajouterVanne(chantier, ligne, 'papillon', 0.1, { actionneur: 'electrique', temps_course_s: 30 })
  return ligne
}

/** The last valve that can be set. */
export const derniereVanne = ({ elements }: ConduiteSim) =>
  elements.findLast((element) => element.genre === 'vanne' && element.type !== 'clapet')

/** With its pump, except behind a machine that passes on the pressure it received. */
function conduite(chantier: Chantier, bouts: Bouts, pompe: string | null, enCharge: boolean): ConduiteSim {
  const produit = produitCourant(chantier)
  const q = chantier.debit / produit.rho
  const visqueux = produit.mu > 0.05
  const ligne = ajouterLigne<ConduiteSim>(chantier, 'L', {
    genre: 'conduite',
    ...bouts,
    props: {
      dn_mm: diametreProduit(1.25 * q, produit.mu),
      materiau: chantier.secteur === 'agroalimentaire' ? 'inox' : 'acier',
      // the pump's pressure comes on top of that of a liquefied gas, whose tanks are built for 17 bar
      pn_bar: pressionPropre(produit) > 0 ? 25 : 10,
    },
    elements: [],
  })
  if (!enCharge) {
    ajouterVanne(chantier, ligne, 'boisseau', 0.14, { actionneur: 'manuel', temps_course_s: 2 })
    ajouterPompe(chantier, ligne, pompe ?? typePompe(produit), Math.max(0.2, arrondi1(1.25 * q)))
    ajouterVanne(chantier, ligne, 'clapet', 0.52)
  }
  const reglage = visqueux ? 'boisseau' : 'soupape'
  ajouterVanne(chantier, ligne, reglage, enCharge ? 0.5 : 0.7, { actionneur: 'manuel', temps_course_s: 3 })
  return ligne
}

const ajouterVanne = (chantier: Chantier, ligne: LigneSim, type: string, pos: number, props: PropsVanne = {}): void =>
  ajouterElement(chantier, ligne, type === 'clapet' ? 'NRV' : 'V', {
    genre: 'vanne',
    type,
    pos,
    props: { ouverture_pct: 100, ...props },
  })

/** Head of a pump until the engine has sized it on the finished line, m. */
const HAUTEUR_PROVISOIRE = 12

function ajouterPompe(chantier: Chantier, ligne: LigneSim, type: string, debit: number): void {
  const { volumetrique, defauts } = duCatalogue(catalogueProduitsSim.pompes, type)
  const poids = produitCourant(chantier).rho * 9.81
  const kw = (poids * (debit / 3600) * HAUTEUR_PROVISOIRE * 1.3) / (defauts.rendement_pct / 100) / 1000
  ajouterElement(chantier, ligne, 'P', {
    genre: 'pompe',
    type,
    pos: 0.32,
    props: {
      ...defauts,
      marche: true,
      vitesse_pct: 100,
      commande: 'manuelle',
      protection_sec: true,
      q_nom_m3h: debit,
      h_nom_m: HAUTEUR_PROVISOIRE,
      a_dimensionner: true,
      puissance_kw: puissanceMoteur(volumetrique ? 1.5 * kw : kw),
      ...(volumetrique && { pmax_bar: 6 }),
    },
  })
}
