import { tx } from '#commun/index.ts'
import {
  type Echec,
  finiOuNul,
  mediane,
  moyenneCompensee,
  quantileKhi2,
  type ResultatCalcul,
  refuser,
  sommeCompensee,
  succes,
  traduireFormat,
} from '../noyau/index.ts'
import { ajuster } from './ajustement.ts'
import { type CircuitReconciliation, EXTERIEUR } from './circuit.ts'

/** `mesure`, `z` and `libelles` go through the flows, then through the grades of each component in turn. */
export interface ResultatReconciliation {
  /** Reconciled flow of each stream, and its grades. */
  F: number[]
  X: number[][]
  /** As measured, with their standard deviations. */
  F_mes: (number | null)[]
  X_mes: (number | null)[][]
  sF: (number | null)[]
  sX: (number | null)[][]
  mesure: boolean[]
  /** Correction over its own standard deviation. */
  z: (number | null)[]
  libelles: string[]
  /** Sum of the squares of correction over standard deviation. */
  chi2: number
  /** What `chi2` stays below when the measurements are as good as they claim; null when nothing can be checked. */
  seuil: number | null
  /** Balances that check the measurements; below 0, how many measurements are missing to know every value. */
  ddl: number
  /** 1: the measurements agree; 0: at least one is wrong. */
  verdict: 0 | 1 | null
  z_max: number | null
  suspect: string | null
  n_mesures: number
  n_inconnues: number
  /** Streams that leave the circuit, and the share of each component that goes with them, %. */
  sorties: string[]
  repartition: (number | null)[][]
  /** For each node as measured: what does not come out again, % of what enters. */
  desequilibre_brut: (number | null)[]
  circuit: CircuitReconciliation
  iterations: number
}

/** The values closest to the measurements, each weighted by its precision, that close every balance of the circuit. */
export function reconcilierMesures(
  circuit: ResultatCalcul<CircuitReconciliation>,
  confiance = 0.95,
): ResultatCalcul<ResultatReconciliation> {
  if (!circuit.ok) return circuit
  const { courants, composants, noeuds, de, vers, F, sF, X, sX } = circuit
  const variables = listerVariables(circuit)
  if ('erreur' in variables) return variables

  const ajustement = ajuster(
    {
      // the outside is no node: -1
      courants: courants.map((_, s) => [noeuds.indexOf(de[s] ?? ''), noeuds.indexOf(vers[s] ?? '')] as const),
      noeuds: noeuds.length,
      composants: composants.length,
    },
    variables.map(({ mesure, sigma, usuelle }) =>
      // a deviation left behind by a value that was taken away says nothing
      mesure === null ? { valeur: 1, ecart: null } : { valeur: mesure / usuelle, ecart: sigma / usuelle },
    ),
  )
  if (!ajustement)
    return refuser(
      tx(
        'La réconciliation ne converge pas : vérifiez la description du circuit (un nœud sans sortie, un courant isolé).',
        'The reconciliation does not converge: check the description of the circuit (a node without an outlet, an isolated stream).',
      ),
    )
  const { z, ddl, iterations } = ajustement
  if (ajustement.valeurs.slice(0, courants.length).some((debit) => debit < -1e-9))
    return refuser(
      tx(
        'Un débit réconcilié devient négatif : une mesure est grossièrement fausse, ou le circuit est mal décrit.',
        'A reconciled flow becomes negative: a measurement is grossly wrong, or the circuit is badly described.',
      ),
    )

  const valeurs = variables.map(({ usuelle }, v) => usuelle * (ajustement.valeurs[v] ?? Number.NaN))
  const reconcilies = {
    F: valeurs.slice(0, courants.length),
    X: courants.map((_, s) => composants.map((_, k) => valeurs[courants.length * (k + 1) + s] ?? Number.NaN)),
  }
  const chi2 = sommeCompensee(
    variables.map(({ mesure, sigma }, v) =>
      mesure === null ? 0 : (((valeurs[v] ?? Number.NaN) - mesure) / sigma) ** 2,
    ),
  )
  const seuil = ddl > 0 ? quantileKhi2(confiance, ddl) : null
  const verdict = seuil === null ? null : chi2 <= seuil ? 1 : 0
  const tailles = z.map((correction) => (correction === null ? -1 : Math.abs(correction)))
  const plusForte = Math.max(...tailles)
  const n_mesures = variables.filter(({ mesure }) => mesure !== null).length
  return succes({
    ...reconcilies,
    F_mes: F,
    X_mes: X,
    sF,
    sX,
    mesure: variables.map(({ mesure }) => mesure !== null),
    z,
    libelles: variables.map(({ libelle }) => libelle),
    chi2,
    seuil,
    ddl,
    verdict,
    z_max: plusForte < 0 ? null : plusForte,
    suspect: verdict === 0 ? (variables[tailles.indexOf(plusForte)]?.libelle ?? null) : null,
    n_mesures,
    n_inconnues: variables.length - n_mesures,
    ...repartir(circuit, reconcilies),
    desequilibre_brut: desequilibrer(circuit),
    circuit,
    iterations,
  })
}

interface Variable {
  libelle: string
  mesure: number | null
  sigma: number
  /** Size of a usual flow or grade, in which the solver counts. */
  usuelle: number
}

/** The flows, then the grades of each component in turn. */
function listerVariables({ courants, composants, F, sF, X, sX }: CircuitReconciliation): Variable[] | Echec {
  const debits = F.filter((debit) => debit !== null)
  const milieu = mediane(debits)
  const debitUsuel = milieu > 0 ? milieu : moyenneCompensee(debits.filter((debit) => debit > 0))
  if (!Number.isFinite(debitUsuel))
    return refuser(
      tx(
        "Mesurez au moins un débit : sans lui, le circuit n'a pas d'échelle.",
        'Measure at least one flow: without it, the circuit has no scale.',
      ),
    )
  const variables: Variable[] = courants.map((courant, s) => ({
    libelle: traduireFormat(tx('Débit, %s', 'Flow, %s'), courant),
    mesure: F[s] ?? null,
    sigma: sF[s] ?? Number.NaN,
    usuelle: debitUsuel,
  }))
  for (const [k, composant] of composants.entries()) {
    const teneurUsuelle = moyenneCompensee(X.flatMap((teneurs) => teneurs[k] ?? []))
    if (!(Number.isFinite(teneurUsuelle) && teneurUsuelle > 0))
      return refuser(tx('Aucune teneur mesurée pour %s.', 'No grade measured for %s.'), composant)
    const teneurs = courants.map((courant, s) => ({
      libelle: `${composant}, ${courant}`,
      mesure: X[s]?.[k] ?? null,
      sigma: sX[s]?.[k] ?? Number.NaN,
      usuelle: teneurUsuelle,
    }))
    variables.push(...teneurs)
  }
  return variables
}

/** What leaves the circuit, and the share of each component that goes with it. */
function repartir({ courants, composants, de, vers }: CircuitReconciliation, { F, X }: { F: number[]; X: number[][] }) {
  const metal = (s: number, k: number) => (F[s] ?? Number.NaN) * (X[s]?.[k] ?? Number.NaN)
  const rangs = [...courants.keys()]
  const produits = rangs.filter((s) => vers[s] === EXTERIEUR)
  const entrees = composants.map((_, k) =>
    sommeCompensee(rangs.filter((s) => de[s] === EXTERIEUR).map((s) => metal(s, k))),
  )
  return {
    sorties: produits.map((s) => courants[s] ?? ''),
    repartition:
      composants.length === 0
        ? []
        : produits.map((s) =>
            entrees.map((entree, k) => (entree > 0 ? finiOuNul((100 * metal(s, k)) / entree) : null)),
          ),
  }
}

/** Only when every flow is measured: a node that lacks one has no balance. */
function desequilibrer({ noeuds, de, vers, F }: CircuitReconciliation): (number | null)[] {
  return noeuds.map((noeud) => {
    const somme = (bouts: string[]) => sommeCompensee(F.filter((_, s) => bouts[s] === noeud).map((debit) => debit ?? 0))
    const entree = somme(vers)
    return F.includes(null) ? null : finiOuNul((100 * (entree - somme(de))) / Math.max(entree, 1e-12))
  })
}
