/** A sized line station by station and step by step, in the language of the calculation. */
import { tx } from '#commun/index.ts'
import { arrondiPair } from '#page/calculs/noyau/index.ts'
import type { Annotation } from '../composants/annotation.ts'
import { bilanParEtape, tauxPertesLigne } from '../dimensionnement/analyses.ts'
import type { LigneDimensionnee, PosteDimensionne } from '../dimensionnement/ligne.ts'
import { texteDiagnostic } from '../dimensionnement/poste.ts'
import { dire, ecrire, enumerer, nombre, nombreCapacite, pourcent } from './textes.ts'

/** What stands under the stations of the line diagram. */
export const annotationsResultat = ({ postes, goulot }: LigneDimensionnee): Map<string, Annotation> =>
  new Map(
    postes.map((poste) => {
      // The rate is a share of 1, so 0.85 shows as "85 %". Null is tested before the
      // multiplication, because null * 100 would give 0 and pass for a real rate.
      const taux = poste.taux_utilisation === null ? '—' : pourcent(poste.taux_utilisation * 100)
      return [
        poste.uid,
        {
          haut: texteCapacite(poste),
          bas: `${dire(poste.appareil)} · ${taux} ${dire(tx("d'utilisation", 'utilisation'))}`,
          goulot: goulot?.rang === poste.rang,
        },
      ]
    }),
  )

/** "2 × 630 kg/h". */
const texteCapacite = ({ n_unites, capacite_unitaire, unite }: PosteDimensionne): string =>
  `${n_unites > 1 ? `${n_unites} × ` : ''}${nombreCapacite(capacite_unitaire)} ${unite}`

/**
 * One row, already translated and formatted: its texts belong to the language in force when
 * tableauLigne ran, so another language needs a new call. The flag, the rank, the bar and the tone
 * stay as values that code can compare.
 */
export interface LigneTableau {
  goulot: boolean
  rang: number
  nom: string
  /** Where the station has a name of its own. */
  operation: string | null
  appareil: string
  entree: string
  perte: string
  perte_source: string
  /**
   * masse is null when nothing is added; texte then holds a dash or a request to enter the amount.
   */
  apport: { texte: string; masse: string | null }
  sortie: string
  besoin: string
  capacite: string
  /** 0 to 100. */
  barre: number
  taux: string
  duree: string
  diagnostic: { ton: 'ok' | 'inf' | 'avt'; texte: string }
}

export interface TableauResultat {
  avecApports: boolean
  lignes: LigneTableau[]
  pied: { entree: string; pertes: string; apports: string; sortie: string; rendement: string }
}

/** Station by station, with the totals of the line. */
export function tableauLigne(ligne: LigneDimensionnee): TableauResultat {
  // Decides which yield the footer shows: the material yield once ingredients add mass to the
  // line, the overall yield otherwise.
  const avecApports = ligne.apports_jour > 0
  return {
    avecApports,
    lignes: ligne.postes.map((poste) => ligneTableau(poste, ligne.goulot?.rang === poste.rang)),
    pied: {
      entree: nombre(ligne.entree_jour),
      pertes: pourcent(tauxPertesLigne(ligne), 1),
      apports: `+ ${nombre(ligne.apports_jour)}`,
      sortie: nombre(ligne.sortie_jour),
      rendement: avecApports
        ? ecrire(tx('rendement matière %s %%', 'material yield %s %%'), nombre(ligne.rendement_matiere, 1))
        : ecrire(tx('rendement global %s %%', 'overall yield %s %%'), nombre(ligne.rendement_global, 1)),
    },
  }
}

function ligneTableau(poste: PosteDimensionne, goulot: boolean): LigneTableau {
  const { unite, taux_utilisation, duree_reelle } = poste
  // Both names are translated before they are compared, so the operation is left out when the two
  // read the same in the current language.
  const [nom, operation] = [dire(poste.nom), dire(poste.operation)]
  // Null and 0 stay apart: null gives a dash, 0 gives "0 %", though both draw an empty bar. A rate
  // of 1.3 reads "130 %" while its bar stops at 100.
  const charge = taux_utilisation === null ? null : taux_utilisation * 100
  return {
    goulot,
    rang: poste.rang,
    nom,
    operation: operation === nom ? null : operation,
    appareil: dire(poste.appareil),
    entree: nombre(poste.entree_jour),
    perte: pourcent(poste.perte_pct, 1),
    perte_source: dire(poste.perte_source),
    apport: texteApport(poste),
    sortie: nombre(poste.sortie_jour),
    besoin: `${nombreCapacite(poste.besoin)} ${unite}`,
    capacite: texteCapacite(poste),
    barre: Math.min(100, arrondiPair(charge ?? 0)),
    taux: charge === null ? '—' : pourcent(charge),
    duree: duree_reelle === null ? '—' : `${nombre(duree_reelle, 1)} h`,
    diagnostic: { ton: TONS[poste.diagnostic], texte: texteDiagnostic(poste) },
  }
}

/**
 * The literal types kept by "as const" are what lets a tone fit the union in LigneTableau; a new
 * diagnostic needs its entry here.
 */
const TONS = { surdimensionne: 'avt', multiple: 'inf', adapte: 'ok' } as const

function texteApport({ apport_jour, apport_pct, formule }: PosteDimensionne): LigneTableau['apport'] {
  // apport_pct is a percentage already and must not be multiplied by 100, unlike taux_utilisation.
  if (apport_jour > 0)
    return { texte: `+ ${pourcent(apport_pct, 1)}`, masse: ecrire(tx('%s kg/j', '%s kg/d'), nombre(apport_jour)) }
  // Without added matter, a station marked formule asks for the figure, while another one just
  // shows a dash.
  return { texte: formule ? dire(tx('à renseigner', 'to be entered')) : '—', masse: null }
}

export interface LigneEtape {
  id: string
  nom: string
  couleur: string
  operations: string
  entree: string
  sortie: string
  pertes: string
  /**
   * Taken from the unrounded loss, since pertes is text by then and may have been rounded.
   */
  perte_positive: boolean
  rendement: string
  part: string
}

/**
 * The yield and the share of losses go to pourcent as they are, so bilanParEtape has to deliver
 * them on a scale of 0 to 100. A step whose stations do not follow one another gets a remark after
 * their names.
 */
export const lignesParEtape = (ligne: LigneDimensionnee): LigneEtape[] =>
  bilanParEtape(ligne).map((bilan) => ({
    id: bilan.id,
    nom: dire(bilan.nom),
    couleur: bilan.couleur,
    operations: [
      enumerer(bilan.postes, ' · '),
      ...(bilan.continu ? [] : [dire(tx('(opérations non contiguës)', '(operations not adjacent)'))]),
    ].join(' '),
    entree: nombre(bilan.entree_jour),
    sortie: nombre(bilan.sortie_jour),
    pertes: nombre(bilan.perte_jour),
    perte_positive: bilan.perte_jour > 0,
    rendement: pourcent(bilan.rendement, 1),
    part: pourcent(bilan.part_pertes),
  }))
