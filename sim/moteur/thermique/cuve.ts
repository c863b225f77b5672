/** Heat balance of a tank: jacket, coil, heaters, fermentation and the air around it. */
import { borner, diametreCuve, hauteurCuve, type NoeudCuve, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { alarme } from '../alarmes.ts'
import type { EtatCircuit, EtatNoeud } from '../etat/index.ts'
import { extensionsMoteur } from '../extensions.ts'
import { niveauDepuisVolume, volumeTotal } from '../hydraulique/cuves.ts'
import { rhoApparent } from '../produits.ts'
import { type Simulation, tag } from '../simulation.ts'
import { Tamb } from '../utilites.ts'
import { type CircuitService, circuit, etatCircuit, sortieCircuit } from './circuits.ts'
import { KWH } from './combustibles.ts'
import { type CommandeCuve, commanderCuve, consigneCuve } from './consigne_cuve.ts'
import { changerEtat, degagerCO2 } from './contenu_cuve.ts'
import { fermenter } from './fermentation.ts'
import { suivrePalier, suivreStockage } from './roles_cuve.ts'

const RESISTANCES = txSim(
  'Résistances de %s hors du liquide : le thermostat de sécurité les coupe (elles grilleraient).',
  'Heaters of %s out of the liquid: the safety thermostat cuts them (they would burn out).',
)

/** Heaters need so much of the tank's height under liquid. */
const NIVEAU_RESISTANCES = 0.12
/** Exchange with the air, W/(m²·K). */
const PAROI = { calorifugee: 0.7, nue: 8 }
/** W/(m²·K) in a stirred product as thin as water. */
const U_BASE = { env: { vapeur: 800, liquide: 400 }, serp: { vapeur: 1100, liquide: 650 } }

/** One step of the tank's thermal model. */
export function chauffeCuve(sim: Simulation, cuve: NoeudCuve, etat: EtatNoeud, dt: number): void {
  const { props: reglages } = cuve
  etat.P_chauffe_kw = etat.P_res_kw = 0
  const circuits = circuitsCuve(sim, cuve)
  const resistances = num(reglages.resistance_kw, 0)
  const fermente = reglages.fonction === 'fermentation'
  const equipee = circuits.length > 0 || resistances > 0
  if (!equipee && !fermente && !reglages.isolation) return
  suivreRole(cuve, etat)
  if (etat.m < 1) {
    etat.ferm = etat.palier = etat.prog = null
    return
  }

  const consigne = consigneCuve(sim, cuve, etat)
  const commande = commanderCuve(cuve, etat, consigne, dt)
  const surfaces = mesurer(sim, cuve, etat)
  const inertie = etat.m * etat.props.cp
  // everything that acts on the contents: conductances, W/K, and each times its temperature, W
  let K = (bienIsolee(cuve, equipee) ? PAROI.calorifugee : PAROI.nue) * surfaces.exterieure
  let KT = K * Tamb(sim)
  const echanges = circuits.map((c) => regler(cuve, etat, c, commande, surfaces))
  for (const { c, k } of echanges) {
    K += k
    KT += k * c.T_in
  }
  etat.P_res_kw = chaufferElectrique(sim, cuve, resistances, consigne.mode === 'aucune', commande, surfaces.niveau)
  KT += etat.P_res_kw * 1000
  // a tank in a batch cycle ferments once it is full
  const seRemplit = reglages.cycle && etat.cycle?.phase === 'remplissage'
  const fermentation = fermente && !seRemplit ? fermenter(sim, cuve, etat, dt) : null
  KT += fermentation?.chaleur ?? 0

  const { T, moyenne } = evoluer(etat.props.T, KT / K, (K * dt) / inertie)
  let recue = etat.P_res_kw * 1000
  for (const { c, e, k, debit } of echanges) {
    const Q = k * (c.T_in - moyenne)
    sortieCircuit(sim, cuve, c, e, Q, debit, dt)
    recue += Q
  }
  etat.P_chauffe_kw = recue / 1000
  sim.kpi.energie_kwh += (etat.P_res_kw * dt) / 3600
  sim.kpi.chaleur_kwh += (Math.abs(recue) * dt) / KWH

  etat.props = { ...(fermentation?.props ?? etat.props), T }
  if (fermentation && fermentation.co2 > 0) degagerCO2(sim, cuve, etat, fermentation.co2)
  changerEtat(sim, cuve, etat, inertie)
  suivrePalier(sim, cuve, etat, consigne)
  suivreStockage(sim, cuve, etat, consigne)
}

/** A tank with heating or cooling is insulated, unless the user says otherwise. */
const bienIsolee = ({ props: { isolation } }: NoeudCuve, equipee: boolean) =>
  isolation === 'calorifugee' || (isolation !== 'nue' && equipee)

/** Runs from T0 towards the equilibrium for `tau` time constants: temperature at the end, and its mean, °C. */
function evoluer(T0: number, equilibre: number, tau: number): { T: number; moyenne: number } {
  const ecart = T0 - equilibre
  const reste = Math.exp(-tau)
  return { T: equilibre + ecart * reste, moyenne: tau > 1e-9 ? equilibre + (ecart * (1 - reste)) / tau : T0 }
}

const SANS_CIRCUIT: CircuitService[] = []

/** The jacket and the coil of a tank, as far as a unit feeds them. */
export function circuitsCuve(sim: Simulation, cuve: NoeudCuve): CircuitService[] {
  const { double_enveloppe, serpentin, enveloppe_util, serpentin_util } = cuve.props
  if (!double_enveloppe && !serpentin) return SANS_CIRCUIT
  const env = double_enveloppe ? circuit(sim, cuve, 'env', enveloppe_util) : null
  const serp = serpentin ? circuit(sim, cuve, 'serp', serpentin_util) : null
  return [env, serp].filter((c) => c !== null)
}

/** Area of a coil that the user did not size, m². */
export const serpentinDefaut = (cuve: NoeudCuve): number =>
  Math.round(borner(0.6 * volumeTotal(cuve), 0.5, 60) * 10) / 10

/** Service flow of a jacket or coil that the user did not set, kg/h. */
export const debitServiceDefaut = (cuve: NoeudCuve): number =>
  Math.round(Math.max(500, 1000 * Math.max(volumeTotal(cuve), 0.1) ** 0.7) / 100) * 100

/** Another role starts its hold, its programme and its fermentation afresh. */
function suivreRole({ props: { fonction = '' } }: NoeudCuve, etat: EtatNoeud): void {
  if (etat.fonction_prec === fonction) return
  etat.fonction_prec = fonction
  etat.palier = etat.prog = null
  if (fonction !== 'fermentation') etat.ferm = null
}

/** Where heat can pass, m², and how well. */
interface Surfaces {
  /** Part of the height under liquid. */
  niveau: number
  virole: number
  fond: number
  exterieure: number
  /** What mixing and viscosity leave of the coefficients on the product side. */
  brassage: number
}

function mesurer(sim: Simulation, cuve: NoeudCuve, { m, props }: EtatNoeud): Surfaces {
  const { forme, longueur_m, agitateur } = cuve.props
  const hauteur = hauteurCuve(cuve)
  const D = diametreCuve(cuve)
  const longueur = forme === 'horizontale' ? num(longueur_m, 4) : forme === 'sphere' ? D : hauteur
  const virole = Math.PI * D * Math.max(longueur, 0)
  const fond = (Math.PI * D ** 2) / 4
  const agite = extensionsMoteur.agitateurActif?.(sim, cuve) ?? agitateur
  return {
    niveau: borner(niveauDepuisVolume(cuve, m / rhoApparent(props)) / Math.max(hauteur, 0.001), 0, 1),
    virole,
    fond,
    exterieure: virole + 2 * fond,
    brassage: (agite ? 1 : 0.35) * borner((0.001 / Math.max(props.mu, 0.0001)) ** 0.2, 0.1, 1),
  }
}

/** What a circuit does in this step: conductance to the contents, W/K, and flow of a liquid, kg/s. */
interface EchangeCuve {
  c: CircuitService
  e: EtatCircuit
  k: number
  debit: number
}

function regler(
  cuve: NoeudCuve,
  etat: EtatNoeud,
  c: CircuitService,
  { chaud, froid }: CommandeCuve,
  { niveau, virole, fond, brassage }: Surfaces,
): EchangeCuve {
  const { props: reglages } = cuve
  const enveloppe = c.k === 'env'
  const e = etatCircuit(etat, c.k)
  const A = enveloppe
    ? virole * Math.min(niveau, borner(num(reglages.h_enveloppe_pct, 80), 10, 100) / 100) + fond
    : Math.max(num(reglages.serpentin_m2, serpentinDefaut(cuve)), 0) * borner(niveau / 0.6, 0, 1)
  const base = U_BASE[enveloppe ? 'env' : 'serp'][c.vap ? 'vapeur' : 'liquide']
  const chauffe = c.T_in > etat.props.T
  e.A = c.vap ? A * (1 - (e.noyade ?? 0)) : A
  e.U = Math.max(num(enveloppe ? reglages.U_enveloppe : reglages.U_serpentin, base * brassage), 0)
  e.ouv = (chauffe ? chaud : froid) * c.ouv_man
  e.debit_nom_kgh = num(enveloppe ? reglages.debit_env_kgh : reglages.debit_serp_kgh, debitServiceDefaut(cuve))
  if (c.vap) return { c, e, k: chauffe ? e.U * e.A * e.ouv : 0, debit: 0 }
  const debit = c.ferme ? 0 : (e.debit_nom_kgh / 3600) * e.ouv
  const capacite = debit * c.fluide.cp
  return { c, e, k: capacite > 1e-9 ? capacite * (1 - Math.exp((-e.U * e.A) / capacite)) : 0, debit }
}

/** Power of the electric heaters, kW; they must be under liquid. */
function chaufferElectrique(
  sim: Simulation,
  cuve: NoeudCuve,
  puissance: number,
  manuel: boolean,
  { chaud }: CommandeCuve,
  niveau: number,
): number {
  if (puissance <= 0) return 0
  let commande = chaud
  if (manuel && cuve.props.resistance_marche === false) commande = 0
  if (commande > 0 && niveau < NIVEAU_RESISTANCES) {
    alarme(sim, 'resistance_sec', 'crit', cuve.id, RESISTANCES, [tag(cuve)])
    commande = 0
  }
  const e = etatCircuit(sim.etatNoeud(cuve.id), 'res')
  e.ouv = commande
  e.Q_kw = puissance * commande
  return e.Q_kw
}
