/*
 * Turns a mine's plan into what the plant's link tool shows, exports and sends back. `vuePlanMine`
 * reads the link file or the built-in example, has `planVersUsine` compute the periods, then adds
 * verdict, cards and table. The resulting view feeds two outputs: the tailings file for the mine
 * and the workbook sheet. Text is translated inside `enLangue`, so the helpers that call
 * `traduire` must run within it.
 */
import { type Langue, tx } from '#commun/index.ts'
import {
  type Echec,
  enLangue,
  fmtGraphe,
  nombreTexte,
  type Succes,
  succes,
  traduire,
  traduireFormat,
} from '../noyau/index.ts'
import { ecrireFichierResidus, lireFichierLien, type PlanLu, type PlanMine, type SourceLien } from './lien_mine.ts'
import { planExempleMine } from './plan_exemple.ts'
import { type PeriodeUsine, type PlanUsine, planVersUsine } from './plan_usine.ts'
import { BLEU, type CarteResultat, type Cellule, type FeuilleBilan, VIOLET } from './vue.ts'

/** The fields of the link tool; null when blank or unreadable. */
export interface ParametresLien {
  /**
   * Operating hours per year; above 0 and at most 8,784, or the plan is refused.
   */
  heures: number | null
  /**
   * Recovery of the metal, %; above 0 and at most 100.
   */
  recup: number | null
  /** Grade of the concentrate, in the plan's unit. */
  tc: number | null
  /** Solids of the tailings pulp, %. */
  cs: number | null
  /** Period whose tailings go to the mine, from 1; the one that sizes the plant when there is no such period. */
  periode: number | null
  /** Specific gravity of the tailings grains. */
  gs: number | null
  /** Water that the plant needs, m³/h. */
  eau: number | null
}

export interface VuePlan {
  lu: PlanLu
  r: Succes<PlanUsine>
  /** Where the plan comes from. */
  origine: string
  /** Period whose tailings go to the mine, and its place in the plan from 1. */
  choisie: PeriodeUsine
  /**
   * A position in `r.tab`, not the number that the plan gives the period; that one is
   * `choisie.periode`.
   */
  periode: number
  verdict: string
  /** The plan asks for more than the mine says the plant can take. */
  alerte: boolean
  cartes: CarteResultat[]
  ent: string[]
  /**
   * One row per period, with its cells in the order of `ent`. Each cell keeps the unrounded number
   * beside its text.
   */
  lignes: Cellule[][]
  /** Label of each period, to choose from. */
  periodes: string[]
}

/**
 * Kept as text so that the example goes through the same reader as a real file.
 */
const EXEMPLE = JSON.stringify(planExempleMine)

/** `contenu`: a link file, null for the example. */
export const vuePlanMine = (
  contenu: string | null,
  fichier: string,
  { heures, recup, tc, cs, periode }: ParametresLien,
  langue: Langue,
): Echec | Succes<VuePlan> =>
  enLangue(langue, () => {
    const lu = lireFichierLien(contenu ?? EXEMPLE)
    if (!lu.ok) return lu
    // NaN fails every comparison, so a blank field falls into the range checks of `planVersUsine`
    // and comes back as its refusal message, instead of counting as zero.
    const vide = Number.NaN
    const r = planVersUsine(lu.plan, {
      heures: heures ?? vide,
      recup: recup ?? vide,
      teneurConcentre: tc ?? vide,
      cs: cs ?? vide,
    })
    if (!r.ok) return r

    // `periode` counts from 1. Blank takes the sizing period; a number outside the table, such as
    // 0 or 9 in a plan of 8 periods, finds nothing and falls back to it as well.
    const choisie = r.tab[(periode ?? r.dim) - 1] ?? r.dimensionnante
    // `annee` is the period's own number in the plan, which the verdict quotes.
    const { debit_th, periode: annee } = r.dimensionnante
    // The margin of 0.1% keeps rounding from raising an alert: with a capacity of 500 t/h, it
    // starts above 500.5. Without an announced capacity there is no alert.
    const alerte = r.cap_th !== null && debit_th > 1.001 * r.cap_th
    const colonnes = listerColonnes(lu.plan.unite, langue)
    const fmt = (x: number | null) => fmtGraphe(x, langue)
    return succes({
      lu,
      r,
      origine: contenu === null ? traduire(ORIGINE_EXEMPLE) : texteOrigine(lu.source, fichier),
      choisie,
      periode: r.tab.indexOf(choisie) + 1,
      alerte,
      verdict: alerte
        ? traduireFormat(
            tx(
              'La période %s demande %s t/h, au-delà des %s t/h de capacité annoncée par la mine : vérifiez les heures de marche.',
              'Period %s asks for %s t/h, more than the %s t/h of capacity announced by the mine: check the operating hours.',
            ),
            annee,
            fmt(debit_th),
            fmt(r.cap_th),
          )
        : traduireFormat(
            tx(
              "Dimensionnez l'alimentation de l'usine pour %s t/h de minerai sec (période %s) ; reportez ce débit et l'indice de Bond dans le calcul du broyeur à boulets de l'Atelier.",
              'Size the plant feed for %s t/h of dry ore (period %s); enter this flow and the Bond index in the ball mill calculation of the Workshop.',
            ),
            fmt(debit_th),
            annee,
          ),
      cartes: listerCartes(lu.plan, r, choisie, langue),
      ent: colonnes.map(({ titre }) => titre),
      lignes: r.tab.map((ligne) => colonnes.map(({ cle, ecrire }) => ({ v: ecrire(ligne[cle]), brut: ligne[cle] }))),
      periodes: r.tab.map(({ periode }) => traduireFormat(tx('Période %s', 'Period %s'), periode)),
    })
  })

const ORIGINE_EXEMPLE = tx(
  "Plan d'exemple : projet par défaut de ZarvelMine.",
  "Example plan: ZarvelMine's default project.",
)

/**
 * A blank project reads as untitled. Only the first ten characters of the date are kept, which is
 * the day when it is in ISO form; an empty date gives a question mark.
 */
const texteOrigine = ({ application, projet, date }: SourceLien, fichier: string): string =>
  traduireFormat(
    tx('Plan reçu de %s (%s), projet « %s », du %s.', 'Plan received from %s (%s), project "%s", of %s.'),
    application,
    fichier,
    projet || traduire(tx('sans titre', 'untitled')),
    date.slice(0, 10) || '?',
  )

/** Unit of the metal in a plan whose grades are in `unite`. */
const uniteMetal = (unite: PlanMine['unite']): string => (unite === '%' ? 't' : 'oz')

/**
 * The cards draw on three scopes: the sizing period for the dry and wet flows, the whole life of
 * the mine for the mean flow and the totals, and the chosen period for the tailings and their
 * water. Changing the chosen period therefore alters only the last two cards.
 */
function listerCartes(
  { wi, humidite, unite }: PlanMine,
  r: PlanUsine,
  choisie: PeriodeUsine,
  langue: Langue,
): CarteResultat[] {
  const fmt = (x: number | null) => fmtGraphe(x, langue)
  const { dimensionnante, total } = r
  return [
    {
      libelle: traduire(tx('Débit de dimensionnement (t/h sec)', 'Sizing flow (dry t/h)')),
      valeur: fmt(dimensionnante.debit_th),
      sous: traduireFormat(tx('période %s', 'period %s'), dimensionnante.periode),
    },
    {
      libelle: traduire(tx('Débit humide correspondant (t/h)', 'The same flow, wet (t/h)')),
      valeur: fmt(dimensionnante.debit_humide_th),
      couleur: BLEU,
      sous: traduireFormat(tx('humidité %s %%', 'moisture %s%%'), nombreTexte(humidite, 1)),
    },
    {
      libelle: traduire(tx('Débit moyen sur la vie de la mine (t/h)', 'Mean flow over the life of the mine (t/h)')),
      valeur: fmt(r.debit_moyen),
      couleur: VIOLET,
      sous: traduireFormat(tx('%s ans', '%s years'), nombreTexte(total.duree, 1)),
    },
    {
      libelle: traduire(tx('Indice de Bond du minerai (kWh/t)', 'Bond index of the ore (kWh/t)')),
      valeur: wi === null ? traduire(tx('non fourni', 'not given')) : nombreTexte(wi, 1),
      couleur: '#B45309',
    },
    {
      libelle: traduireFormat(tx('Métal récupéré, total (%s)', 'Metal recovered, total (%s)'), uniteMetal(unite)),
      valeur: nombreTexte(total.recupere),
    },
    {
      libelle: traduire(tx('Concentré, total (t)', 'Concentrate, total (t)')),
      valeur: nombreTexte(total.concentre),
      couleur: BLEU,
    },
    {
      libelle: traduireFormat(tx('Résidus de la période %s (t/j)', 'Tailings of period %s (t/d)'), choisie.periode),
      valeur: fmt(choisie.residus_tj),
      couleur: '#64748B',
    },
    {
      libelle: traduire(EAU),
      valeur: fmt(choisie.eau_residus_m3h),
      couleur: '#0EA5E9',
    },
  ]
}

/**
 * Shared by the card and the extra workbook column, so both carry the same label. At 50% solids
 * the water weighs as much as the tailings: 2,400 t/d carry 2400 / 24 × 50 / 50 = 100 m³/h.
 */
const EAU = tx('Eau partie avec ces résidus (m³/h)', 'Water that leaves with these tailings (m³/h)')

interface Colonne {
  titre: string
  /**
   * Field of the period that fills the column; screen and workbook both read it, which keeps their
   * columns in step.
   */
  cle: keyof PeriodeUsine
  /**
   * Makes the text for the screen only; exports take the raw value.
   */
  ecrire(x: number | null): string
}

/** The table of the periods. */
function listerColonnes(unite: PlanMine['unite'], langue: Langue): Colonne[] {
  const decimales = (d: number) => (x: number | null) => nombreTexte(x, d)
  const chiffres = (n: number) => (x: number | null) => fmtGraphe(x, langue, n)
  // `u` fills the `%s` of titles that carry a unit; the others leave it blank.
  const colonne = (titre: string, cle: keyof PeriodeUsine, ecrire: Colonne['ecrire'], u = ''): Colonne => ({
    titre: traduireFormat(titre, u),
    cle,
    ecrire,
  })
  const metal = uniteMetal(unite)
  return [
    colonne(tx('Période', 'Period'), 'periode', String),
    colonne(tx('Durée (an)', 'Duration (years)'), 'duree_an', decimales(2)),
    colonne(tx('Minerai (t)', 'Ore (t)'), 'minerai_t', decimales(0)),
    colonne(tx('Débit sec (t/h)', 'Dry flow (t/h)'), 'debit_th', chiffres(4)),
    colonne(tx('Débit humide (t/h)', 'Wet flow (t/h)'), 'debit_humide_th', chiffres(4)),
    colonne(tx('Teneur (%s)', 'Grade (%s)'), 'teneur', chiffres(3), unite),
    colonne(tx('Métal (%s)', 'Metal (%s)'), 'metal', decimales(0), metal),
    colonne(tx('Métal récupéré (%s)', 'Metal recovered (%s)'), 'metal_recupere', decimales(0), metal),
    colonne(tx('Concentré (t)', 'Concentrate (t)'), 'concentre_t', decimales(0)),
    colonne(tx('Résidus (t/j)', 'Tailings (t/d)'), 'residus_tj', decimales(0)),
  ]
}

/** The tailings of the period chosen, for the mine; null while their density is missing. */
export function fichierResidusVue({ lu, choisie }: VuePlan, { cs, gs, eau }: ParametresLien): string | null {
  // NaN and zero densities also end here. The range of `cs` is not tested again, because a view
  // exists only if `planVersUsine` accepted it; pass the same parameters that built the view.
  if (cs === null || gs === null || !(gs > 0)) return null
  const residus = { t_sec_j: choisie.residus_tj, cs_pct: cs, gs, periode: choisie.periode }
  // Zero is a valid water need and is written. A blank or negative one leaves the key out
  // altogether.
  return ecrireFichierResidus(eau !== null && eau >= 0 ? { ...residus, eau_usine_m3h: eau } : residus, lu.source.projet)
}

/**
 * Call it with the language that built the view: `vue.ent` is already translated, while the sheet
 * title and the water heading are translated here.
 */
export const feuillesPlanMine = (vue: Echec | Succes<VuePlan>, langue: Langue): FeuilleBilan[] =>
  enLangue(langue, () => {
    if (!vue.ok) return []
    const titre = traduire(tx('Liaison avec ZarvelMine', 'Link with ZarvelMine'))
    // The table has no water column, so it is appended to the headings and to each row alike. Rows
    // rebuild their columns from the same list as `vue.ent`, which keeps every number under its
    // heading.
    return [
      {
        nom: titre,
        titre: `${titre} (ZarvelProcess)`,
        entetes: [...vue.ent, traduire(EAU)],
        lignes: vue.r.tab.map((ligne) => [
          ...listerColonnes(vue.lu.plan.unite, langue).map(({ cle }) => ligne[cle]),
          ligne.eau_residus_m3h,
        ]),
      },
    ]
  })
