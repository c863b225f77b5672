/** The form of a sheet of the user's own: its fields hold what was typed, and become numbers only when he saves. */
import { type Langue, tx } from '#commun/index.ts'
import {
  deviseCatalogue,
  estManquant,
  nombreSaisi,
  rogner,
  traduire,
  traduireFormat,
} from '#page/calculs/noyau/index.ts'
import { type Cle, dictionnaire, lireNombre } from '#page/socle/index.ts'
import { appareilParId, appareilsDeOperation, appareilsParId } from '../appareils/recherches.ts'
import type { Unite } from '../appareils/unites.ts'
import { etapesParId } from '../operations/etapes.ts'
import { operationsParId } from '../operations/index.ts'
import type { Appareil, FichePerso } from '../types.ts'
import { enTexte, type FicheComplete, ficheDepuisCatalogue, normaliserFiche } from './fiches.ts'

/** Label of each field; those with an asterisk are needed by the sizing. */
export const LIBELLES = {
  mk_nom: tx("Nom de l'appareil *", 'Name of the machine *'),
  mk_marque: tx('Marque / constructeur', 'Brand / manufacturer'),
  mk_type: tx('Famille technologique *', 'Technology family *'),
  mk_op_principale: tx('Opération unitaire principale *', 'Main unit operation *'),
  mk_ops_autres: tx("Autres opérations que l'appareil peut servir", 'Other operations the machine can serve'),
  mk_silhouette: tx("Dessin qui représentera l'appareil", 'Drawing that will represent the machine'),
  mk_cap_min: tx('Capacité minimale du modèle *', 'Minimum capacity of the model *'),
  mk_cap_max: tx('Capacité maximale du modèle *', 'Maximum capacity of the model *'),
  mk_unite: tx('Unité de capacité *', 'Capacity unit *'),
  mk_perte_typ: tx('Perte matière typique (%) *', 'Typical material loss (%) *'),
  mk_perte_min: tx('Perte minimale (%)', 'Minimum loss (%)'),
  mk_perte_max: tx('Perte maximale (%)', 'Maximum loss (%)'),
  mk_trs: tx('Taux de disponibilité (%) *', 'Availability (%) *'),
  mk_mode: tx('Mode de marche *', 'Operating mode *'),
  mk_cout_min: tx(`Coût minimal (${deviseCatalogue})`, `Minimum cost (${deviseCatalogue})`),
  mk_cout_max: tx(`Coût maximal (${deviseCatalogue})`, `Maximum cost (${deviseCatalogue})`),
  mk_lim_viscosite: tx(...dictionnaire.mesLimVisco),
  mk_lim_morceaux: tx(...dictionnaire.mesLimMorceaux),
  mk_lim_solides: tx(...dictionnaire.mesLimSolides),
  mk_lim_temperature: tx(...dictionnaire.mesLimTemp),
  mk_energie: tx('Énergie (kWh par tonne)', 'Energy (kWh per tonne)'),
  mk_eau: tx('Eau (litres par tonne)', 'Water (litres per tonne)'),
  mk_puissance: tx('Puissance installée (kW)', 'Installed power (kW)'),
  mk_enc_l: tx('Longueur', 'Length'),
  mk_enc_w: tx('Largeur', 'Width'),
  mk_enc_h: tx('Hauteur', 'Height'),
  mk_matiere: tx('Matières acceptées', 'Accepted materials'),
  mk_granulo: tx('Granulométrie / format', 'Particle size / format'),
  mk_temperature: tx("Températures d'emploi", 'Operating temperatures'),
  mk_hygiene: tx('Hygiène et matériaux', 'Hygiene and materials'),
  mk_motscles: tx('Mots-clés (séparés par des virgules)', 'Keywords (separated by commas)'),
  mk_objectifs: tx('Objectifs servis', 'Objectives served'),
  mk_avantages: tx('Avantage principal', 'Main advantage'),
  mk_limites: tx('Limite principale', 'Main limitation'),
  mk_source: tx("D'où viennent ces valeurs", 'Where these values come from'),
}

export type ChampFiche = keyof typeof LIBELLES

/** The form as typed. */
export type SaisieFiche = Record<Exclude<ChampFiche, 'mk_ops_autres'>, string> & { mk_ops_autres: string[] }

/** What the sizing cannot do without, or the check asks for by itself. */
const NOMBRES_REQUIS = ['mk_cap_min', 'mk_cap_max', 'mk_perte_typ', 'mk_trs'] as const
const NOMBRES_FACULTATIFS = [
  'mk_perte_min',
  'mk_perte_max',
  'mk_cout_min',
  'mk_cout_max',
  'mk_lim_viscosite',
  'mk_lim_morceaux',
  'mk_lim_solides',
  'mk_lim_temperature',
  'mk_energie',
  'mk_eau',
  'mk_puissance',
  'mk_enc_l',
  'mk_enc_w',
  'mk_enc_h',
] as const

/** Key of the text that explains a unit. */
export const clesUnites: Record<Unite, Cle> = {
  'kg/h': 'mesUniteKgh',
  'L/h': 'mesUniteLh',
  'u/h': 'mesUniteUh',
  'pal/h': 'mesUnitePalh',
  kg: 'mesUniteKg',
  L: 'mesUniteL',
  pal: 'mesUnitePal',
}

// Sheet and form. Texts of the catalogue are shown in the language of the calculation, like the page around them.

export function champsFicheFormulaire(fiche: FichePerso, langue: Langue): SaisieFiche {
  const nombre = (x: number | null | undefined) => nombreSaisi(x, langue)
  const texte = (t: string | null) => traduire(t ?? '')
  const liste = (textes: string[]) => textes.map(traduire).join(', ')
  const [principale = '', ...autres] = fiche.operations
  return {
    mk_nom: fiche.nom,
    mk_marque: fiche.marque ?? '',
    mk_type: texte(fiche.type),
    mk_op_principale: principale,
    mk_ops_autres: autres,
    mk_silhouette: fiche.silhouette,
    mk_cap_min: nombre(fiche.capacite[0]),
    mk_cap_max: nombre(fiche.capacite[1]),
    mk_unite: fiche.unite,
    mk_perte_min: nombre(fiche.perte[0]),
    mk_perte_typ: nombre(fiche.perte[1]),
    mk_perte_max: nombre(fiche.perte[2]),
    mk_trs: nombre(estManquant(fiche.trs) ? null : Math.round(fiche.trs * 1000) / 10),
    mk_mode: fiche.mode,
    mk_cout_min: nombre(fiche.cout[0]),
    mk_cout_max: nombre(fiche.cout[1]),
    mk_lim_viscosite: nombre(fiche.lim_viscosite_mpas),
    mk_lim_morceaux: nombre(fiche.lim_morceaux_mm),
    mk_lim_solides: nombre(fiche.lim_solides_pct),
    mk_lim_temperature: nombre(fiche.lim_temperature_c),
    mk_energie: nombre(fiche.energie),
    mk_eau: nombre(fiche.eau),
    mk_puissance: nombre(fiche.puissance),
    mk_enc_l: nombre(fiche.encombrement[0]),
    mk_enc_w: nombre(fiche.encombrement[1]),
    mk_enc_h: nombre(fiche.encombrement[2]),
    mk_matiere: liste(fiche.matiere),
    mk_granulo: texte(fiche.granulo),
    mk_temperature: texte(fiche.temperature),
    mk_hygiene: texte(fiche.hygiene),
    mk_motscles: liste(fiche.motscles),
    mk_objectifs: liste(fiche.objectifs),
    mk_avantages: texte(fiche.avantages),
    mk_limites: texte(fiche.limites),
    mk_source: texte(fiche.source),
  }
}

/** What does not read as a number is left out; `erreursNombres` has told the user before he saves. */
export function ficheDepuisFormulaire(s: SaisieFiche): FichePerso {
  const nombre = (saisie: string) => {
    const lu = lireNombre(saisie)
    return Number.isFinite(lu) ? lu : null
  }
  const trs = nombre(s.mk_trs)
  return normaliserFiche({
    nom: s.mk_nom,
    marque: s.mk_marque,
    type: s.mk_type,
    operations: [...new Set([s.mk_op_principale, ...s.mk_ops_autres])].filter((id) => id !== ''),
    silhouette: s.mk_silhouette,
    capacite: [s.mk_cap_min, s.mk_cap_max].map(nombre),
    unite: s.mk_unite,
    perte: [s.mk_perte_min, s.mk_perte_typ, s.mk_perte_max].map(nombre),
    trs: trs === null ? null : trs / 100,
    mode: s.mk_mode,
    cout: [s.mk_cout_min, s.mk_cout_max].map(nombre),
    lim_viscosite_mpas: nombre(s.mk_lim_viscosite),
    lim_morceaux_mm: nombre(s.mk_lim_morceaux),
    lim_solides_pct: nombre(s.mk_lim_solides),
    lim_temperature_c: nombre(s.mk_lim_temperature),
    energie: nombre(s.mk_energie),
    eau: nombre(s.mk_eau),
    puissance: nombre(s.mk_puissance),
    encombrement: [s.mk_enc_l, s.mk_enc_w, s.mk_enc_h].map(nombre),
    matiere: s.mk_matiere,
    granulo: s.mk_granulo,
    temperature: s.mk_temperature,
    hygiene: s.mk_hygiene,
    motscles: s.mk_motscles,
    objectifs: s.mk_objectifs,
    avantages: s.mk_avantages,
    limites: s.mk_limites,
    source: s.mk_source,
  } satisfies FicheComplete)
}

export const nombreIllisible = (saisie: string): boolean =>
  rogner(saisie) !== '' && !Number.isFinite(lireNombre(saisie))

/** One message for each optional number field that holds something else, such as "3 kW". */
export const erreursNombres = (saisie: SaisieFiche): string[] =>
  NOMBRES_FACULTATIFS.filter((champ) => nombreIllisible(saisie[champ])).map((champ) =>
    traduireFormat(
      tx(
        '%s : écrivez un nombre seul, sans unité (ou laissez vide).',
        '%s: write a number only, without a unit (or leave it empty).',
      ),
      traduire(LIBELLES[champ]),
    ),
  )

/**
 * The form after another main operation was chosen. The drawing goes with the operation as long as the form had chosen
 * it (`silAuto`), and so does an objective that is only the operation's name.
 */
export function changerOperationPrincipale(
  saisie: SaisieFiche,
  precedente: string | null,
  silAuto: string | null,
  langue: Langue,
): { saisie: SaisieFiche; silAuto: string | null } {
  const fiche = ficheDepuisFormulaire(saisie)
  const [principale = ''] = fiche.operations
  const suit = fiche.silhouette === silAuto || fiche.silhouette === 'generique'
  if (suit) fiche.silhouette = silhouetteOperation(principale)
  const avant = operationsParId().get(precedente ?? '')?.nom
  const [objectif, ...autres] = fiche.objectifs
  if (avant && autres.length === 0 && (objectif === avant || objectif === traduire(avant)))
    fiche.objectifs = [operationsParId().get(principale)?.nom ?? avant]
  const nouvelle = champsFicheFormulaire(fiche, langue)
  // what cannot be read yet stays for the user to mend
  for (const champ of [...NOMBRES_REQUIS, ...NOMBRES_FACULTATIFS])
    if (nombreIllisible(saisie[champ])) nouvelle[champ] = saisie[champ]
  return { saisie: nouvelle, silAuto: suit ? fiche.silhouette : silAuto }
}

// Sheets to start from

const modele = (operation: string): Appareil | undefined => appareilsDeOperation(operation, appareilsParId(false))[0]

/** The drawing of the operation's reference machine. */
export const silhouetteOperation = (operation: string): string => modele(operation)?.symbole ?? 'generique'

export function ficheVierge(operation?: string | null): FichePerso {
  const reference = modele(operation ?? '')
  return normaliserFiche({
    operations: operation ? [operation] : [],
    silhouette: silhouetteOperation(operation ?? ''),
    unite: reference?.unite,
    mode: reference?.mode,
    trs: reference?.trs,
  })
}

/** A sheet with the figures of a model of the catalogue, under the name and the brand already typed. */
export function reprendreModele(idModele: string, { mk_nom, mk_marque }: SaisieFiche): FichePerso | null {
  const reprise = ficheDepuisCatalogue(appareilParId(idModele, appareilsParId(false)))
  return reprise && { ...reprise, nom: enTexte(mk_nom), marque: enTexte(mk_marque) || null }
}

export function copieFiche(fiche: FichePerso): FichePerso | null {
  const copie = ficheDepuisCatalogue(fiche)
  return (
    copie && { ...copie, nom: traduireFormat(tx('%s (copie)', '%s (copy)'), traduire(fiche.nom)), marque: fiche.marque }
  )
}

/** The operations by step family, for the choice lists. */
export function operationsParEtape(): { etape: string; operations: { id: string; nom: string }[] }[] {
  const operations = [...operationsParId().values()]
  return [...etapesParId().values()].map((etape) => ({
    etape: traduire(etape.nom),
    operations: operations.filter((op) => op.etape === etape.id).map(({ id, nom }) => ({ id, nom: traduire(nom) })),
  }))
}
