/** Whether a machine can take the product that reaches it. */
import { tx } from '#commun/index.ts'
import { estManquant, nombreTexte, traduire, traduireFormat } from '#page/calculs/noyau/index.ts'
import {
  type Appareil,
  type Appareils,
  appareilsDeOperation,
  type Grandeur,
  limitesAppareil,
  limitesConnues,
} from '#page/catalogues/index.ts'

export type PhaseProduit = 'liquide' | 'pateux' | 'boue' | 'solide'

/** What is known of the product at one point of a line. */
export interface ProduitEntrant {
  /** Id of a product of the library. */
  produit: string | null
  nom: string
  /** Density in kg/m³; viscosity in Pa·s, null for a solid. */
  props: { rho: number; mu: number | null } | null
  solides_pct: number | null
  particules_mm: number | null
  temperature_c: number | null
  phase: PhaseProduit | null
}

/** One reason why a machine is unsuitable. */
export interface Ecart {
  grandeur: Grandeur | 'phase'
  valeur: number | string
  max: number | string
  unite: string
  /** For the user to read. */
  texte: string
}

export interface Controle {
  /** Id and name of the machine; empty when there is none. */
  appareil: string
  nom: string
  adapte: boolean
  ecarts: Ecart[]
  /** At least one limit could be compared with what is known of the product. */
  controle: boolean
  limites_connues: boolean
  /** The user entered a limit himself. */
  saisie: boolean
  /** Where the limits come from. */
  sources: string[]
}

/** Rounding of a value that stands exactly at its limit. */
const MARGE = 1e-9

export function controleAppareilProduit(
  fiche: Appareil | null | undefined,
  { props, particules_mm, solides_pct, temperature_c, phase }: ProduitEntrant,
): Controle {
  const limites = limitesAppareil(fiche)
  const ecarts: Ecart[] = []
  let controle = false

  /** Compares a value with its limit, where both are known. */
  function comparer(
    grandeur: Grandeur,
    valeur: number | null | undefined,
    max: number | undefined,
    unite: string,
    format: string,
    marge = MARGE * (max ?? 0),
  ): void {
    if (max === undefined || estManquant(valeur)) return
    controle = true
    if (valeur > max + marge) {
      const texte = traduireFormat(format, nombreLimite(valeur), nombreLimite(max))
      ecarts.push({ grandeur, valeur, max, unite, texte })
    }
  }

  const solide = phase === 'solide'
  const { viscosite_max, viscosite_unite = 'mPa·s' } = limites
  if (!solide && viscosite_max !== undefined && Number.isFinite(props?.mu)) {
    controle = true // also when a kinematic limit meets a product without density
    const format =
      viscosite_unite === 'mPa·s'
        ? tx('viscosité %s mPa·s pour %s au plus', 'viscosity %s mPa·s for %s at most')
        : tx('viscosité %s cSt pour %s au plus', 'viscosity %s cSt for %s at most')
    comparer('viscosite', viscosite(props, viscosite_unite), viscosite_max, viscosite_unite, format)
  }
  comparer(
    'particules',
    particules_mm,
    limites.particules_max_mm,
    'mm',
    tx('particules de %s mm pour %s mm au plus', 'particles of %s mm for %s mm at most'),
  )
  if (!solide)
    comparer(
      'solides',
      solides_pct,
      limites.solides_max_pct,
      '%',
      tx('%s %% de solides pour %s %% au plus', '%s %% solids for %s %% at most'),
    )
  comparer(
    'temperature',
    temperature_c,
    limites.temperature_max_c,
    '°C',
    tx('produit à %s °C pour %s °C au plus', 'product at %s °C for %s °C at most'),
    MARGE, // the limit may be zero or below
  )
  if (limites.fluide && phase !== null) {
    controle = true
    if (solide) {
      const texte = traduire(
        tx(
          "produit solide : cet appareil ne traite qu'un fluide (liquide, pâteux ou boue)",
          'solid product: this equipment only handles a fluid (liquid, paste or slurry)',
        ),
      )
      ecarts.push({ grandeur: 'phase', valeur: phase, max: 'fluide', unite: '', texte })
    }
  }
  return {
    appareil: fiche?.id ?? '',
    nom: fiche?.nom ?? '',
    adapte: ecarts.length === 0,
    ecarts,
    controle,
    limites_connues: limitesConnues(limites),
    saisie: limites.saisies !== undefined,
    sources: limites.sources,
  }
}

/** Dynamic in mPa·s, or kinematic in cSt where the density is known. */
function viscosite(props: ProduitEntrant['props'], unite: 'mPa·s' | 'cSt'): number | null {
  const { mu, rho } = props ?? {}
  if (estManquant(mu)) return null
  if (unite === 'mPa·s') return mu * 1000
  return !estManquant(rho) && rho > 0 ? (mu * 1000) / (rho / 1000) : null
}

/** "1 500", "2,5", "0,05": as many decimals as the size of the number asks for. */
export function nombreLimite(x: number): string {
  const decimales = Number.isInteger(x) || Math.abs(x) >= 10 ? 0 : Math.abs(x) < 1 ? 2 : 1
  return nombreTexte(x, decimales)
}

export const texteInadapte = ({ adapte, ecarts }: Controle): string | null =>
  adapte ? null : traduireFormat(tx('Inadapté : %s', 'Unsuitable: %s'), ecarts.map(({ texte }) => texte).join(' ; '))

/**
 * Machines of the operation that are known to take the product, those drawn like the present one first. `sauf` is the
 * present machine.
 */
export function remplacantsAdaptes(
  operation: string,
  produit: ProduitEntrant,
  appareils: Appareils,
  symbole?: string | null,
  sauf?: string | null,
  n = 3,
): Appareil[] {
  const adaptes = appareilsDeOperation(operation, appareils).filter((fiche) => {
    if (fiche.id === sauf) return false
    const { controle, adapte } = controleAppareilProduit(fiche, produit)
    return controle && adapte
  })
  const memeDessin = (fiche: Appareil) => fiche.symbole === symbole
  return [...adaptes.filter(memeDessin), ...adaptes.filter((fiche) => !memeDessin(fiche))].slice(0, n)
}

/** The list with its unsuitable machines at the end; `idDe` gives the machine of an element. */
export function inadaptesEnDernier<E>(
  liste: readonly E[],
  idDe: (element: E) => string,
  produit: ProduitEntrant,
  appareils: Appareils,
): readonly E[] {
  const inadapte = liste.map((element) => !controleAppareilProduit(appareils.get(idDe(element)), produit).adapte)
  if (!inadapte.includes(true)) return liste
  return [...liste.filter((_, i) => !inadapte[i]), ...liste.filter((_, i) => inadapte[i])]
}
