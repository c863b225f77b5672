/** What becomes of each station of a line in its schematic. */
import { num, traduire } from '#page/calculs/noyau/index.ts'
import type { Phase } from '#page/catalogues/index.ts'
import { type NoeudAppareil, type NoeudCuve, PREFIXES_APPAREILS, type PropsAppareil } from '#sim/schema/index.ts'
import { typeUnite } from '../dimensionnement/unites.ts'
import { ajouterNoeud, type Chantier, type Poste, produitCourant } from './chantier.ts'
import { estSolide, phaseSortieAppareil, transformationProduit, typeConvoyeur, typePompe } from './choix.ts'
import { reglagesGeneration } from './generation.ts'
import { reglerDebit, relierNoeuds } from './liaisons.ts'
import { reglagesAppareil, reglagesCuve } from './noeuds.ts'
import { emporterProduit, produitChangeSim } from './produit_change.ts'

/** In this order: the first role that fits the station takes it, and answers true. */
const ROLES: readonly ((chantier: Chantier, poste: Poste) => boolean)[] = [
  tenirConduiteForcee,
  tenirReseau,
  tenirMoteurBiogaz,
  tenirTransport,
  tenirSortie,
  tenirCuve,
  tenirMachine,
]

export function tracerPoste(chantier: Chantier, poste: Poste): void {
  releverChute(chantier, poste)
  ROLES.some((tenir) => tenir(chantier, poste))
}

// Stations without a node of their own

function tenirConduiteForcee(chantier: Chantier, { bloc }: Poste): boolean {
  if (bloc.type !== 'eu_conduite_forcee') return false
  chantier.conduiteForcee = true
  return true
}

function tenirReseau(chantier: Chantier, poste: Poste): boolean {
  if (poste.operation.etape !== 'eu_reseau') return false
  noterElectrique(chantier, poste)
  return true
}

const noterElectrique = ({ electrique }: Chantier, { bloc, fiche, nom }: Poste): void => {
  electrique.push({ op: bloc.type, nom, appareil: fiche?.id ?? '', nom_appareil: traduire(fiche?.nom ?? '') })
}

/** An engine behind a digester lends it its efficiencies. */
function tenirMoteurBiogaz(chantier: Chantier, poste: Poste): boolean {
  const { bloc, fiche } = poste
  const { digesteur } = chantier
  if (!digesteur || !['eu_biogaz', 'eu_cogeneration'].includes(bloc.type)) return false
  const moteur = bloc.type === 'eu_cogeneration' ? reglagesGeneration(fiche, bloc.type) : null
  if (moteur?.rendement_elec_pct) {
    const { rendement_elec_pct, rendement_th_pct = 45 } = moteur
    Object.assign(digesteur.props, { rendement_elec_pct, rendement_th_pct, moteur: traduire(fiche?.nom ?? '') })
  }
  noterElectrique(chantier, poste)
  return true
}

const POMPAGES = ['pompage_op', 'pg_pompage_transfert', 'pg_pipeline']
const CONVOYAGES = ['convoyage_amont', 'mn_convoyage', 'manutention_amont', 'manutention_aval', 'mn_alimentation']

/** A pump or conveyor is part of the next link. */
function tenirTransport(chantier: Chantier, { bloc, fiche }: Poste): boolean {
  const produit = produitCourant(chantier)
  const solide = estSolide(chantier.phase)
  if (CONVOYAGES.includes(bloc.type)) {
    // no conveyor carries a liquid: it is pumped as usual
    if (solide) chantier.transport = typeConvoyeur(produit, fiche)
    return true
  }
  if (solide || !POMPAGES.includes(bloc.type)) return false
  chantier.transport = typePompe(produit, fiche?.nom)
  return true
}

/** Packed goods end in their store: it gives the last node its name. */
function tenirSortie(chantier: Chantier, { bloc, nom, dernier }: Poste): boolean {
  if (bloc.type !== 'stockage_pf' || !dernier || !estSolide(chantier.phase)) return false
  chantier.nomSortie = nom
  return true
}

// Stations with a node

const STOCKAGES = ['stockage_mp', 'mn_stockage_tv', 'pg_bac_stockage', 'eu_retenue']

function tenirCuve(chantier: Chantier, poste: Poste): boolean {
  const { bloc, fiche, nom } = poste
  const { phase } = chantier
  const estCuve =
    STOCKAGES.includes(bloc.type) ||
    (bloc.type === 'eu_combustible' && fiche !== null && typeUnite(fiche.unite) === 'stock') ||
    (bloc.type === 'stockage_pf' && !estSolide(phase))
  if (!estCuve) return false
  const cuve = ajouterNoeud<NoeudCuve>(chantier, estSolide(phase) ? 'SI' : 'TK', {
    genre: 'cuve',
    nom,
    props: reglagesCuve(chantier, poste),
  })
  relierNoeuds(chantier, cuve)
  return true
}

function tenirMachine(chantier: Chantier, poste: Poste): boolean {
  const props = reglagesAppareil(chantier, poste)
  const machine = ajouterNoeud<NoeudAppareil>(chantier, prefixe(props), { genre: 'operation', nom: poste.nom, props })
  const ligne = relierNoeuds(chantier, machine)
  if (props.generation === 'combustible' || (chantier.secteur === 'energie' && !estSolide(chantier.phase)))
    reglerDebit(chantier, ligne)
  if (props.generation === 'biogaz') chantier.digesteur = machine
  const sortie = suivreProduit(chantier, poste)
  if (sortie !== null) props.produit_sortie = sortie
  return true
}

/** Tags of machines that make power or steam; any other is named for its drawing. */
const PREFIXES_GENERATION: Partial<Record<NonNullable<PropsAppareil['generation']>, string>> = {
  combustible: 'G',
  vapeur: 'ST',
  chaudiere: 'B',
}

const prefixe = ({ generation, silhouette = '' }: PropsAppareil): string =>
  PREFIXES_GENERATION[generation ?? ''] ?? PREFIXES_APPAREILS.get(silhouette) ?? 'X'

// The product along the line

/** What leaves the machine is the product from here on; null when it is the one that entered, as its phase says. */
function suivreProduit(chantier: Chantier, { bloc, fiche }: Poste): string | null {
  const entrant = chantier.produit
  const prendre = (id: string) => {
    chantier.produit = id
    chantier.phase = produitCourant(chantier).phase
    return id
  }
  let sortie: string | null = null
  const phase = phaseSortieAppareil(bloc.type, chantier.phase, fiche)
  if (phase) {
    sortie = produitEnPhase(chantier, phase, bloc.type)
    if (sortie) chantier.produit = sortie
    chantier.phase = phase
  }
  const transforme = transformationProduit(bloc.type, entrant, fiche?.id ?? '')
  if (transforme) sortie = prendre(transforme)
  const declare = produitChangeSim(bloc, chantier.produits, produitCourant(chantier))
  if (declare) {
    const { id, produit, perso } = declare
    chantier.produits.set(id, produit)
    if (perso) emporterProduit(chantier.fs, id, produit)
    sortie = prendre(id)
  }
  return sortie
}

/** The product that the sector usually has in that phase; null when the present one can be in it. */
function produitEnPhase(chantier: Chantier, phase: Phase, operation: string): string | null {
  const { secteur, fs } = chantier
  if (phase === 'unites') return 'emballes'
  if (phase === 'boue' && secteur === 'minier') return 'pulpe'
  if (estSolide(phase) === estSolide(produitCourant(chantier).phase)) return null
  if (phase === 'solide') return secteur === 'minier' ? 'concentre' : 'farine'
  if (secteur === 'minier') return 'solution'
  if (secteur === 'petrole') return 'gazole'
  const brassage = operation === 'hydrolyse' || operation === 'fermentation_op'
  return brassage && /grain|cereale/.test(fs.produit_id ?? '') ? 'biere' : 'jus'
}

// Hydropower

/** Gross heads that turbines are made for, m. */
const CHUTES: readonly (readonly [turbine: string, chute: number])[] = [
  ['pico', 25],
  ['banki', 30],
  ['pompe_turbine', 30],
  ['turgo', 80],
  ['pelton', 120],
  ['francis', 60],
  ['kaplan', 12],
]
/** The calculator's default: the user has given no head. */
const CHUTE_DEFAUT = 40

/** The head that the user entered at the reservoir or the turbine; else one that suits the turbine. */
function releverChute(chantier: Chantier, { bloc, fiche }: Poste): void {
  if (bloc.type !== 'eu_turbinage' && bloc.type !== 'eu_retenue') return
  const saisie = num(bloc.calculs.hydro_puissance?.H)
  if (saisie > 2 && saisie !== CHUTE_DEFAUT) chantier.chute = saisie
  else if (bloc.type === 'eu_turbinage')
    chantier.chute ??= CHUTES.find(([turbine]) => fiche?.id.includes(turbine))?.[1] ?? null
}
