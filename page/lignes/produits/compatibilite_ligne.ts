/** The product along a line, compared with the machine of each station. */
import { tx } from '#commun/index.ts'
import { estManquant, nombreTexte, traduire, traduireFormat } from '#page/calculs/noyau/index.ts'
import { type Appareils, texteLimiteSaisie } from '#page/catalogues/index.ts'
import {
  type Controle,
  controleAppareilProduit,
  nombreLimite,
  type PhaseProduit,
  type ProduitEntrant,
  texteInadapte,
} from './compatibilite.ts'

/**
 * The part of a station that the check reads; blocks with more fields are accepted as they are. A
 * looser `Bloc` of its own serves `etats_produit.ts`, where the uid may be missing.
 */
interface Bloc {
  uid: string
  /** Operation. */
  type: string
  /**
   * Id of the chosen machine, looked up in `appareils`; a station may have none.
   */
  appareil?: string | null
  /** The product that the user declared at the outlet. */
  produit_change?: unknown
}

/**
 * Ties a station to the product that reaches it and to the verdict on its machine, so that a
 * filtered list still tells where each result belongs.
 */
export interface ControlePoste {
  uid: string
  /** From 1. */
  rang: number
  /** The product that enters the station. */
  produit: ProduitEntrant
  controle: Controle
}

/** `produits` holds what enters each station, as `etatsProduitLigne` gives it. */
export function controleLigne(
  blocs: readonly Bloc[],
  appareils: Appareils,
  produits: readonly ProduitEntrant[],
): ControlePoste[] {
  // `etatsProduitLigne` gives one state more than there are stations, the last being what leaves
  // the line. With 3 stations it gives 4 states, and the cut keeps the first 3. A shorter
  // `produits` gives a shorter result, without an error.
  return produits.slice(0, blocs.length).map((produit, i) => {
    const { uid = '', appareil } = blocs[i] ?? {}
    // Product and block are matched by index alone, so both lists must be in line order. A station
    // without a machine still gets an entry, whose `controle.appareil` is empty.
    return { uid, rang: i + 1, produit, controle: controleAppareilProduit(appareils.get(appareil ?? ''), produit) }
  })
}

/**
 * Borrows the parameters of `controleLigne`, so the two signatures cannot drift apart. A machine
 * that could not be compared has no `ecarts` and counts as suitable, hence it is absent here.
 * `rang` remains the position in the whole line.
 */
export const postesInadaptes = (...ligne: Parameters<typeof controleLigne>): ControlePoste[] =>
  controleLigne(...ligne).filter(({ controle }) => !controle.adapte)

/**
 * Holds texts that are not translated yet: `nomPhase` translates at each call, so a change of
 * language takes effect without reloading the module. The `Record` type makes a new phase without
 * a name a type error.
 */
const PHASES: Record<PhaseProduit, string> = {
  liquide: tx('liquide', 'liquid'),
  pateux: tx('pâteux', 'paste'),
  boue: tx('boue (suspension)', 'slurry'),
  solide: tx('solide', 'solid'),
}

/**
 * An unknown phase gives an empty text, which the `filter(Boolean)` of `caracteristiquesProduit`
 * and `resumeProduit` then drops.
 */
export const nomPhase = (phase: PhaseProduit | null): string => (phase ? traduire(PHASES[phase]) : '')

/** "1 050 kg/m³, 2 mPa·s, 12 % solides, 4 °C, liquide". */
export function caracteristiquesProduit({
  props,
  solides_pct,
  particules_mm,
  temperature_c,
  phase,
}: ProduitEntrant): string {
  // Each entry is a text or a falsy value, and the filter removes the latter, so unknown
  // properties leave no stray comma. Viscosity is stored in Pa·s: 0.0015 becomes 1.5, shown with
  // one decimal as mPa·s. A particle size of 0 is left out.
  return [
    Number.isFinite(props?.rho) && `${nombreTexte(props?.rho)} kg/m³`,
    !estManquant(props?.mu) && `${nombreLimite(props.mu * 1000)} mPa·s`,
    !estManquant(solides_pct) && traduireFormat(tx('%s %% solides', '%s %% solids'), nombreLimite(solides_pct)),
    !estManquant(particules_mm) && particules_mm > 0 && `${nombreLimite(particules_mm)} mm`,
    !estManquant(temperature_c) && `${nombreLimite(temperature_c)} °C`,
    nomPhase(phase),
  ]
    .filter(Boolean)
    .join(', ')
}

/** Section of the reports; null when no product changes along the line and every machine suits. */
export function tableauProduitLigne(
  blocs: readonly Bloc[],
  appareils: Appareils,
  produits: readonly ProduitEntrant[],
  noms: readonly string[],
  traduireNom: (nom: string) => string = (nom) => nom,
): { titre: string; texte: string; tableau: { colonnes: string[]; lignes: string[][] } } | null {
  const postes = controleLigne(blocs, appareils, produits)
  const inadaptes = postes.filter(({ controle }) => !controle.adapte).length
  // Unchecked machines count as suitable here, so a line without known limits and without a
  // declared change gives no section. A single declared change is enough to give one, even when
  // every machine suits.
  if (inadaptes === 0 && !blocs.some(({ produit_change }) => produit_change)) return null

  // The cells follow the order of `colonnes` below; a column added in one place must be added in
  // the other. `noms` runs parallel to `blocs`, and a station without a name there shows its
  // operation.
  const lignes = postes.map(({ rang, produit, controle }, i) => [
    String(rang),
    noms[i] ?? blocs[i]?.type ?? '',
    nomProduit(produit, traduireNom),
    caracteristiquesProduit(produit),
    controle.nom && traduireNom(controle.nom),
    texteControle(controle),
  ])
  // The first sentence is always present; the other two are `false` when they do not apply and are
  // filtered out before the joining.
  const texte = [
    traduire(
      tx(
        "Le produit qui entre dans chaque poste (produit de départ, puis produits indiqués par l'option « le produit change ici ») est comparé aux limites connues de l'appareil retenu : viscosité, taille des morceaux, solides en suspension, température de service, état de la matière. Les limites viennent des fiches du catalogue et, à défaut, de règles de famille courantes ; un appareil sans limite connue n'est pas contrôlé.",
        'The product entering each station (starting product, then products set with the « the product changes here » option) is compared with the known limits of the selected equipment: viscosity, size of pieces, suspended solids, service temperature, state of matter. Limits come from the catalogue sheets and, failing that, from common family rules; equipment without known limits is not checked.',
      ),
    ),
    inadaptes > 0 &&
      traduireFormat(
        tx(
          '%d appareil(s) inadapté(s) : à remplacer par un appareil adapté de la même famille, ou à confirmer auprès du constructeur.',
          '%d unsuitable piece(s) of equipment: replace with suitable equipment of the same family, or confirm with the manufacturer.',
        ),
        inadaptes,
      ),
    postes.some(({ controle }) => controle.saisie) &&
      traduire(
        tx(
          'Les limites saisies dans « Mes appareils » passent avant celles du catalogue.',
          'Limits entered in « My equipment » take precedence over the catalogue ones.',
        ),
      ),
  ]
  const colonnes = [
    tx('N°', 'No.'),
    tx('Opération', 'Operation'),
    tx('Produit qui entre', 'Incoming product'),
    tx('Caractéristiques', 'Properties'),
    tx('Appareil', 'Equipment'),
    tx('Contrôle', 'Check'),
  ]
  return {
    titre: traduire(tx('Produit le long de la ligne et appareils', 'Product along the line and equipment')),
    texte: texte.filter(Boolean).join(' '),
    tableau: { colonnes: colonnes.map(traduire), lignes },
  }
}

/**
 * The product id decides whether the name is translated. `appliquerChangement` clears the id when
 * properties are altered, so a name built by `nomModifie`, which is already translated, passes
 * through unchanged.
 */
function nomProduit({ nom, produit }: ProduitEntrant, traduireNom: (nom: string) => string): string {
  if (!nom) return traduire(tx('non précisé', 'not specified'))
  return produit ? traduireNom(nom) : nom
}

/**
 * The order of the tests matters: `adapte` is true whenever `ecarts` is empty, so a station
 * without a machine or without a comparison must be sorted out before the word "suitable" can
 * appear.
 */
function texteControle(controle: Controle): string {
  if (!controle.appareil) return traduire(tx('sans appareil', 'no equipment'))
  // Hides no mismatch, because `controleAppareilProduit` sets `controle` before it adds any entry
  // to `ecarts`.
  if (!controle.controle) return traduire(tx('non contrôlé (limites inconnues)', 'not checked (limits unknown)'))
  const verdict = texteInadapte(controle) ?? traduire(tx('adapté', 'suitable'))
  return controle.saisie ? `${verdict} (${texteLimiteSaisie()})` : verdict
}
