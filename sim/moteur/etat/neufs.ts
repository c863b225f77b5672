/*
 * Builds the blank state records with which nodes, lines and elements begin: node records come
 * from a class, the other two from object literals. `Complet` drops the optional marks but keeps
 * `undefined` as a value, so a field that an interface declares and its record here lacks does not
 * compile. The three exported functions hand the records out under the plain interfaces, and the
 * records share nothing except the product properties passed in.
 */
import type { EtatElement, EtatLigne } from './ligne.ts'
import type { EtatNoeud } from './noeud.ts'
import type { ProprietesProduit } from './produit.ts'

/** Every field stands in the literal, also the missing ones: records of one shape are read several times faster. */
type Complet<T> = { [K in keyof Required<T>]: T[K] }

/**
 * A class, since V8 keeps an object literal of 128 fields or more in a slow form: every read and write of it takes nine
 * times as long.
 */
class NoeudNeuf implements Complet<EtatNoeud> {
  m = 0
  m_in = 0
  m_out = 0
  props: ProprietesProduit
  props_out: ProprietesProduit
  H = null
  Hborne = null
  Qpasse = 0
  /**
   * `termine` reads null as 0 kg, so a source whose stock is not set yet counts as used up.
   */
  restant = null
  sortie_pas = 0
  sorti_cumul = 0
  entre_cumul = 0
  deborde = 0
  /**
   * The explicit `undefined` creates the slot now; adding the field later, or deleting it, would
   * give this record another shape than its siblings.
   */
  rho_base = undefined
  bruit_rho = undefined
  debit_prop_kgh = undefined
  mel_pas = undefined
  mel_m = 0
  mel_der = 0

  Pg = 0
  C_gaz = null
  niveau_pct = 0
  p_fond = 0
  verrou_plein = false
  agite = false
  arret_amont = false
  props_recolte = undefined
  P_chauffe_kw = 0
  P_res_kw = 0
  Tc_actuelle = null
  fonction_prec = undefined
  evapore = 0
  regT = null
  prog = null
  palier = null
  ferm = null
  circ = undefined

  /**
   * Without `as const` the field would be typed `string`, which the union of states in `EtatNoeud`
   * does not accept.
   */
  etat = 'arret' as const
  /**
   * Five states start at zero; `vidange`, `remplissage`, `nettoyage` and `debatissage` have no
   * entry, so their first reading is `undefined`, not 0.
   */
  stats = { marche: 0, affame: 0, bloque: 0, panne: 0, arret: 0 }
  y = 0
  perf = 0
  panne_fin = 0
  prochaine_panne = null
  lot = null
  recu = 0
  traite = 0
  pertes = 0
  traite_prec = 0
  evacue = 0
  soutire = undefined
  rendement_pct = undefined
  debit_kgh = undefined
  charge_pct = undefined
  attente = 0
  m_in_prec = 0
  t_remplit = null
  moy = undefined
  recu_vu = 0
  eau_l = 0
  t_actif = undefined
  mo_h = 0
  brule = 0
  sep = undefined
  nep = null
  nep_eau_l = 0
  T_sortie = undefined
  P_th_kw = 0
  U_eff = undefined
  eps = undefined
  NUT = undefined
  ouv_regul = undefined
  T_service_sortie = undefined
  encr = 0
  ech = undefined
  debit_comb = undefined
  cumul_comb = 0
  P_pasto = undefined
  log_red = undefined
  P_gen_kw = 0
  P_cog_kw = 0
  elec_kwh = 0
  chaleur_kwh = 0
  chute_m = undefined
  comb_cumul = 0
  ch4_nm3 = 0
  chaleur_lot = null
  traverse = false

  Tu = undefined
  charge = 0
  dem = 0
  dem_kw = 0
  integ = 0
  bruleur = false
  securite = false
  manque_eau = false
  Q_kw = 0
  P_elec_kw = 0
  cumul = undefined
  retour_m = 0
  retour_H = 0
  tartre_mm = 0
  p_bar = undefined
  vapeur_kgh = undefined
  T_alim = undefined
  TH_alim = undefined
  rend_eff = undefined
  cop = undefined
  appoint_kgh = undefined
  dispo_pct = undefined
  TH = 0
  soutire_bache = 0
  soutire_kgh = undefined
  vapeur_degaz_kgh = undefined
  entree_m = 0
  entree_H = 0
  flash_kg = 0
  flash_prec = 0
  flash_kgh = 0
  use = 0
  regen_fin = 0
  regens = 0
  reactif_kg = 0
  traite_m3 = 0
  debit_m3h = undefined
  saturation_pct = undefined
  TH_sortie = undefined
  cond_uScm = undefined

  qualite_ecarts = null
  v_rejet = 0
  flux = undefined
  q24 = undefined
  v24 = 0

  rec = null
  cycle = null
  transfos = null
  cascade_sortie = undefined
  cascade_entree = undefined
  gateau = undefined
  deb = null
  ferme_ent = false
  sature_note = false
  recu_gat = undefined
  t_arrivee = undefined
  t_charge = undefined
  n_debat = 0

  constructor(props: ProprietesProduit) {
    // Both fields hold the same object. That works because properties are never written in place:
    // a change stores a new copy in one field and leaves the other as it was.
    this.props = this.props_out = props
  }
}

/**
 * The return type matters: inside the class a field such as `H = null` is typed as null alone, and
 * only as `EtatNoeud` can it take a number.
 */
export const noeudNeuf = (props: ProprietesProduit): EtatNoeud => new NoeudNeuf(props)

/** A pipe starts empty, or full and flowing. */
export function ligneNeuve(pleine: boolean): EtatLigne {
  // With `pleine` true, `fill` is 1 and `amorce` true, yet `Q`, `mdot` and `charge` stay 0, so
  // `termine` adds nothing for a full pipe at rest.
  const neuve: Complet<EtatLigne> = {
    Q: 0,
    Q_mes: 0,
    mdot: 0,
    mdot_aval: 0,
    impose: false,
    fill: pleine ? 1 : 0,
    amorce: pleine,
    v: 0,
    v_prec: 0,
    Re: 0,
    props: null,
    rho_suivi: undefined,
    props_suivi: undefined,
    p_max: 0,
    t_lent: 0,
    cellules: null,
    avance: 0,
    pente: 0,
    bloque: false,
    charge: 0,
    camp: false,
    mo_h: 0,
    panne_fin: 0,
    dp: 0,
    pts: {},
  }
  return neuve
}

/**
 * `ouverture` is in %, and is the one value that differs between new elements; `consigne` stays
 * undefined, and `marche` starts false.
 */
export function elementNeuf(ouverture: number): EtatElement {
  const neuf: Complet<EtatElement> = {
    ouverture,
    consigne: undefined,
    vitesse_eff: undefined,
    marche: false,
    H: 0,
    Q: 0,
    P_kw: 0,
    npsha: null,
    cavite: undefined,
    p_amont: 0,
    p_asp: 0,
    p_ref: 0,
    B: 0,
    dp: 0,
    soupape: false,
    surcharge: 0,
    t_debit_nul: 0,
    declenche: false,
    panne_fin: 0,
    prochaine_panne: null,
    colmatage: 0,
    valeur: undefined,
    auto: undefined,
    bach: undefined,
    arret_sec: undefined,
    permis: undefined,
    verrou: undefined,
    t_marche: undefined,
    faux0: undefined,
    grace_fin: undefined,
    cond_faux: undefined,
    integ: null,
    err_prec: undefined,
    pv: undefined,
    sp: undefined,
    tor: undefined,
    sp_f: undefined,
    pv_f: undefined,
    mm_f: undefined,
    mQ_f: undefined,
    cumD: undefined,
    cumM: undefined,
    cumQ: undefined,
    dose_moy: undefined,
    sp_kgh: undefined,
    pv_kgh: undefined,
    t_ecart: undefined,
  }
  return neuf
}
