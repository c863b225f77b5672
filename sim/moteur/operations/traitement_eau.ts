/** What treatment equipment does to the quality of water. */
import { borner, type NoeudAppareil, nombreOuDefaut as num } from '#sim/schema/index.ts'
import type { QualiteEau } from '../etat/index.ts'
import { propre } from '../produits.ts'
import { QUALITE_EAU } from './qualite.ts'

/** Fraction of each parameter that remains; `ph` is a shift, `ph_cible` the pH that the unit sets. */
type Traitement = Readonly<Record<string, number>>

const FILTRE_SABLE: Traitement = {
  turbidite: 0.15,
  fer: 0.1,
  manganese: 0.3,
  coliformes: 0.5,
  mes: 0.2,
  dco: 0.7,
  dbo5: 0.6,
}
const CARTOUCHES: Traitement = { turbidite: 0.3, coliformes: 0.8 }
const ADOUCISSEUR: Traitement = { durete: 0.03, fer: 0.7, manganese: 0.7 }
const OSMOSE: Traitement = {
  turbidite: 0.05,
  fer: 0.05,
  manganese: 0.05,
  durete: 0.03,
  tac: 0.05,
  conductivite: 0.03,
  nitrates: 0.08,
  sulfates: 0.02,
  chlorures: 0.04,
  coliformes: 0.001,
  ph: -0.5,
}
const UV: Traitement = { coliformes: 0.0001 }

// biome-ignore format: a table reads best with one equipment a line
/** By equipment id or drawing. */
export const TRAITEMENT_EAU: Readonly<Record<string, Traitement>> = {
  eau_decanteur_lamellaire: { turbidite: 0.2, fer: 0.6, manganese: 0.8, coliformes: 0.5 },
  ef_coagulation_floculation: { turbidite: 0.5, coliformes: 0.7, ph: -0.3, mes: 0.3, dco: 0.6, dbo5: 0.7, hydrocarbures: 0.5, metaux: 0.2 },
  eau_filtre_sable_pression: FILTRE_SABLE,
  filtre_sable: FILTRE_SABLE,
  eau_filtre_cartouches: CARTOUCHES,
  filtre_cartouche: CARTOUCHES,
  eau_adoucisseur_resines: ADOUCISSEUR,
  adoucisseur: ADOUCISSEUR,
  eau_osmose_industrielle: OSMOSE,
  osmose_inverse: OSMOSE,
  nanofiltration: { turbidite: 0.1, durete: 0.15, tac: 0.3, conductivite: 0.4, nitrates: 0.6, sulfates: 0.1, chlorures: 0.6, coliformes: 0.01 },
  eau_uv: UV,
  reacteur_uv: UV,
  eau_chloration: { coliformes: 0.001 },
  eau_ozone: { coliformes: 0.001, fer: 0.5, manganese: 0.5 },
  ef_degrilleur: { turbidite: 0.9, mes: 0.9 },
  ef_tamis_rotatif: { mes: 0.7, dco: 0.9, dbo5: 0.9 },
  ef_degraisseur: { hydrocarbures: 0.3, mes: 0.8, dco: 0.85, dbo5: 0.9 },
  ef_neutralisation: { metaux: 0.4, ph_cible: 7.2 },
  ef_flottation_daf: { mes: 0.1, hydrocarbures: 0.1, dco: 0.5, dbo5: 0.6, metaux: 0.6 },
  ef_uasb: { dco: 0.25, dbo5: 0.2, mes: 0.6 },
  ef_boues_activees: { dco: 0.12, dbo5: 0.04, hydrocarbures: 0.3 },
  ef_lit_bacterien: { dco: 0.25, dbo5: 0.15 },
  ef_decanteur_secondaire: { mes: 0.1, dco: 0.8, dbo5: 0.8, metaux: 0.7 },
  ef_lagunage: { dco: 0.3, dbo5: 0.2, mes: 0.5, coliformes: 0.01 },
  pg_separateur_api: { hydrocarbures: 0.12, mes: 0.5, dco: 0.7, dbo5: 0.8 },
  pg_flottation_air_dissous: { hydrocarbures: 0.15, mes: 0.2, dco: 0.6, dbo5: 0.7 },
  pg_ef_boues_activees: { hydrocarbures: 0.3, dco: 0.12, dbo5: 0.05 },
  pg_ef_charbon_actif: { hydrocarbures: 0.2, dco: 0.5, dbo5: 0.6 },
  pg_filtre_sable: { hydrocarbures: 0.5, mes: 0.2, dco: 0.8, dbo5: 0.8 },
}

const traitementDe = ({ props: { app_id, symbole } }: NoeudAppareil): Traitement | undefined =>
  propre(TRAITEMENT_EAU, app_id ?? '') ?? propre(TRAITEMENT_EAU, symbole ?? '')

/** The unit changes the quality of water, by its kind or by what the user gave. */
export const traiteEau = (noeud: NoeudAppareil): boolean => Boolean(noeud.props.abattements ?? traitementDe(noeud))

/** Quality after the unit; the same record when it treats no water. What the user gives beats the table. */
export function abattreQualite(noeud: NoeudAppareil, qualite: QualiteEau): QualiteEau {
  const { abattements, ph_cible } = noeud.props
  const traitement = traitementDe(noeud)
  if (!traitement && !abattements) return qualite
  const traitee: QualiteEau = {}
  for (const { k } of QUALITE_EAU) {
    const valeur = qualite[k]
    if (valeur === undefined) continue
    const donne = num(abattements?.[k], Number.NaN)
    if (k === 'ph') {
      const cible = num(ph_cible, traitement?.ph_cible ?? Number.NaN)
      const change = Number.isNaN(donne) ? (traitement?.ph ?? 0) : donne
      traitee[k] = Number.isNaN(donne) && !Number.isNaN(cible) ? cible : valeur + change
    } else traitee[k] = valeur * (Number.isNaN(donne) ? (traitement?.[k] ?? 1) : 1 - borner(donne, 0, 100) / 100)
  }
  return traitee
}
