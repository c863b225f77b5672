/** The machines of the catalogue: each is an equipment sheet, reduced to what the simulator needs. */
import { type Langue, type Secteur, traduire } from '#commun/index.ts'
import { arrondiPair, grouperChiffres, MARQUES_NOMBRE } from '#page/calculs/noyau/index.ts'
import {
  catalogueAppareils,
  type FicheEquipement,
  groupesSilhouettes,
  kgParUnite,
  operationsParId,
  operationsSecteur,
  procedesTypesSecteur,
  silhouettesSousPression,
} from '#page/catalogues/index.ts'
import type { AppareilSim, Textes } from './types.ts'

/** Those whose trade belongs to the sector, in the order of the sheets. */
export function appareils(secteur: Secteur, langue: Langue): AppareilSim[] {
  // Worked out once for the whole sector, then looked up by id. A machine that none of its type
  // processes uses gets an empty list of examples.
  const emplois = emploisDuSecteur(secteur)
  return fichesSecteur(secteur).map((fiche) => projeter(fiche, emplois.get(fiche.id) ?? [], langue))
}

function fichesSecteur(secteur: Secteur): FicheEquipement[] {
  const operations = operationsSecteur(secteur)
  // The first operation of a sheet alone decides: a machine whose second operation belongs to the
  // sector, but not its first, is left out.
  return catalogueAppareils.filter(({ operations: [metier = ''] }) => operations.has(metier))
}

/** By machine, the names of the sector's type processes that use it. */
function emploisDuSecteur(secteur: Secteur): Map<string, string[]> {
  const emplois = new Map<string, string[]>()
  // The Set names a process once per machine: a process with the posts pump, tank, pump adds its
  // name once to the pump's list. Names follow the order of the processes.
  for (const { nom, postes } of procedesTypesSecteur(secteur).values())
    for (const app of new Set(postes.map((poste) => poste.app))) emplois.set(app, [...(emplois.get(app) ?? []), nom])
  return emplois
}

/**
 * Texts are written in French on the sheet and go through traduire, whereas ids, figures and units
 * are carried over as they are, so that they agree between the languages.
 */
function projeter(fiche: FicheEquipement, emplois: string[], langue: Langue): AppareilSim {
  const { id, silhouette, operations, unite, capacite, perte, trs, puissance, eau, mode } = fiche
  const texte = (fr: string): string => traduire(fr, langue)
  // A list of one becomes a plain string, while an empty or longer list stays an array. Whoever
  // reads the sheet has to accept both forms.
  const textes = (liste: readonly string[]): Textes =>
    liste.length === 1 ? texte(liste[0] as string) : liste.map(texte)
  // An operation without an entry shows its id instead of a name.
  const nomOperation = (op: string): string => operationsParId().get(op)?.nom ?? op
  // The same first operation that chose the sector in fichesSecteur; it also gives op_nom and
  // phase_sortie.
  const op = operations[0] as string
  // Searched by the drawing of the sheet, not by its replacement in DESSINS_PROPRES, so a machine
  // that gets another symbol keeps its role and its place in the palette.
  const groupe = groupesSilhouettes.find(({ items }) => items.some((dessin) => dessin.id === fiche.symbole))
  // Turns the sheet's unit into kilograms: with a factor of 1000, a capacity of 2 to 5 becomes
  // 2000 to 5000 kg/h. Only cap_txt keeps the figures and the unit of the sheet.
  const kg = kgParUnite[unite]
  // The rank is looked up by the French name of the group in both languages, as RANGS is keyed by
  // it. A group missing there, or a drawing without a group, gets 99 and so comes after the listed
  // ones, whose highest rank is 50.
  return {
    id,
    nom: texte(fiche.nom),
    silhouette,
    symbole: DESSINS_PROPRES.get(id) ?? fiche.symbole,
    op,
    role: (langue === 'en' ? groupe?.en : groupe?.groupe) ?? '',
    role_rang: RANGS.get(groupe?.groupe ?? '') ?? 99,
    fiche: {
      type: texte(fiche.type),
      operations: textes(operations.map(nomOperation)),
      avantages: texte(fiche.avantages),
      limites: texte(fiche.limites),
      matieres: textes(fiche.matiere),
      objectifs: textes(fiche.objectifs),
      constructeurs: textes(fiche.constructeurs),
      exemples: textes(emplois),
      source: texte(fiche.source),
    },
    op_nom: texte(nomOperation(op)),
    cap_min_kgh: capacite[0] * kg,
    cap_max_kgh: capacite[1] * kg,
    cap_txt: `${entier(capacite[0], langue)} – ${entier(capacite[1], langue)} ${unite}`,
    unite,
    perte,
    trs,
    puissance,
    eau,
    enc: fiche.encombrement,
    mode,
    traversee: silhouettesSousPression.has(silhouette) ? 'en_charge' : 'ouverte',
    phase_sortie: operationsParId().get(op)?.phase_sim ?? '',
  }
}

/**
 * Rounds for display only, so a capacity of 0.5 reads 0 while cap_min_kgh keeps the fraction. The
 * language sets the grouping: 20 000 in French, 20,000 in English.
 */
const entier = (valeur: number, langue: Langue): string =>
  grouperChiffres(String(arrondiPair(valeur)), ...MARQUES_NOMBRE[langue])

/** Places of the palette, by group of drawings. */
const RANGS = new Map([
  ...[
    'Manutention et transport',
    'Mesure et contrôle',
    'Stockage',
    'Prétraitements',
    'Broyage et concassage',
    'Séparation',
    'Mines et métallurgie',
    'Transformation',
    'Thermique et réaction',
    'Conservation',
    'Pompage et eau',
    'Conditionnement',
    'Pétrole et gaz',
  ].map((groupe, i): [string, number] => [groupe, i + 1]),
  ['Énergie et électricité', 50],
])

/** Symbols, nearly all known to the schematic alone, that show a machine better than the drawing of its sheet does. */
const DESSINS_PROPRES = new Map(
  Object.entries({
    agitateur_lateral: 'pg_agitateur_bac',
    agv: 'agv_palettes',
    autoclave_pox: 'mn_autoclave',
    bac_milieu_dense: 'mn_bac_milieu_dense',
    batteries: 'eu_batteries_stockage',
    chargement_conteneur: 'mn_chargeuse_conteneur',
    chaudiere: 'pg_four_reaction_claus',
    chaudiere_tubes_eau:
      'pg_chaudiere_tubes_eau pg_chaudiere_recuperation eu_chaudiere_tubes_eau eu_chaudiere_recuperation eu_chaudiere_grille_bagasse',
    chemin_cables: 'eu_cables_bt',
    cheminee: 'eu_cheminee',
    compresseur_piston: 'pg_compresseur_alternatif',
    congelateur_plaques: 'congelateur_plaques',
    cuiseur_vis: 'cuiseur_farine',
    filtre_harmoniques: 'eu_filtre_harmoniques',
    four_affinage: 'mn_four_affinage',
    four_arc: 'mn_four_electrique',
    four_coupellation: 'mn_four_coupellation',
    four_creuset: 'mn_a_four_creuset',
    four_flash: 'mn_four_flash',
    meules_verticales: 'mn_a_broyeur_chinois',
    mise_terre: 'eu_mise_a_la_terre',
    motopompe: 'mn_a_motopompe',
    pompe_lobes: 'pompe_depotage',
    pompe_piston: 'mn_pompe_pate',
    reacteur_lit: 'reacteur_lit_fixe',
    sechoir_disques: 'secheur_disques',
    skid_combustible: 'eu_skid_fioul',
    station_pompage: 'pg_station_pompage',
    transpalette: 'transpalette_elec',
    treuil_brouette: 'mn_a_brouette_treuil',
    triporteur: 'triporteur_isotherme',
    trommel: 'crible_rotatif tamis_rotatif ef_tamis_rotatif mn_trommel',
    unite: 'mn_atelier_acide',
    vanne_papillon: 'eu_vanne_papillon_garde',
  }).flatMap(([dessin, machines]) => machines.split(' ').map((id): [string, string] => [id, dessin])),
)
