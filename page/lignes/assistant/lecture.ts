/** What is usable of a state that comes from a project file: anything in it may be missing or wrong. */
import { estObjet } from '#commun/index.ts'
import { estManquant, finiOuNul } from '#page/calculs/noyau/index.ts'
import type { ApportPropose } from '../bloc.ts'
import type { LigneDimensionnee } from '../dimensionnement/ligne.ts'
import {
  type ParametresDimensionnement,
  type ParPoste,
  parametresDimensionnement,
  verifierParametres,
} from '../dimensionnement/parametres.ts'
import { estApportPropose, lireBlocs } from '../lecture_blocs.ts'
import { ECRANS, type Ecran } from './ecrans.ts'
import type { EtatAssistant } from './etat.ts'
import { estLigneDimensionnee } from './forme_resultat.ts'

/** The messages of the last checks are not taken back: the screens make them anew. */
export function lireEtatAssistant(lu: unknown, vierge: EtatAssistant): EtatAssistant {
  if (!estObjet(lu)) return vierge
  const res = lireResultat(lu.res)
  const ecranMax = lireEcran(lu.ecranMax, res ? ECRANS.rapport : ECRANS.production)
  return {
    ...vierge,
    ecran: lireEcran(lu.ecran, ecranMax),
    ecranMax,
    blocs: lireBlocs(lu.blocs),
    nom: typeof lu.nom === 'string' ? lu.nom : '',
    nomModifie: lu.nomModifie === true,
    procedeType: typeof lu.procedeType === 'string' ? lu.procedeType : null,
    p: lireParametres(lu.p),
    res,
  }
}

const lireEcran = (lu: unknown, max: Ecran): Ecran =>
  Number.isInteger(lu) ? (Math.min(max, Math.max(ECRANS.ligne, lu as number)) as Ecran) : ECRANS.ligne

const VERIFIES = [
  'quantite',
  'quantite_unite',
  'duree',
  'marge',
  'plancher',
  'trs_manuel',
  'perte_niveau',
  'masse_unitaire',
  'masse_volumique',
  'masse_palette',
  'autonomie',
] as const satisfies (keyof ParametresDimensionnement)[]

/** A field that would fail the check gets its default: some are on no screen, where the user could correct them. */
export function lireParametres(lu: unknown): ParametresDimensionnement {
  const defauts = parametresDimensionnement()
  if (!estObjet(lu)) return defauts
  const utilisable = (champ: (typeof VERIFIES)[number]) =>
    !estManquant(lu[champ]) && verifierParametres({ ...defauts, trs_mode: 'manuel', [champ]: lu[champ] }).length === 0
  return {
    ...lu,
    ...defauts,
    ...Object.fromEntries(VERIFIES.filter(utilisable).map((champ) => [champ, lu[champ]])),
    mode: lu.mode === 'sortie' ? 'sortie' : 'entree',
    trs_mode: lu.trs_mode === 'manuel' ? 'manuel' : 'fiche',
    rendement_cible: finiOuNul(lu.rendement_cible),
    pertes: estObjet(lu.pertes) ? (lu.pertes as ParPoste) : {},
    apports: estObjet(lu.apports) ? (lu.apports as ParPoste) : {},
    masses_volumiques: estObjet(lu.masses_volumiques) ? (lu.masses_volumiques as ParPoste) : {},
    ...('apports_proposes' in lu && { apports_proposes: lireApportsProposes(lu.apports_proposes) }),
  }
}

const lireApportsProposes = (lu: unknown): ParPoste<ApportPropose> =>
  Object.fromEntries(
    Object.entries(estObjet(lu) ? lu : {}).filter((entree): entree is [string, ApportPropose] =>
      estApportPropose(entree[1]),
    ),
  )

function lireResultat(lu: unknown): LigneDimensionnee | null {
  if (!estLigneDimensionnee(lu)) return null
  const ligne = lu as LigneDimensionnee
  const blocs = lireBlocs(ligne.blocs)
  // one sized station for each of the line
  const complete = blocs.length === ligne.postes.length && blocs.every(({ uid }, i) => uid === ligne.postes[i]?.uid)
  return complete && blocs.length > 0 ? { ...ligne, params: lireParametres(ligne.params), blocs } : null
}
