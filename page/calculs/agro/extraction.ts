/*
 * Compares one contact between feed and solvent with a counter-current cascade, both driven by the
 * extraction factor Ex. The single-stage results need four checked inputs; the cascade also needs
 * the target xN, and without it the cascade results are null while the rest stands. The stage
 * count is worked out by etagesKremser, a const declared after the function that calls it, so
 * extraction can run only once the module has been evaluated that far.
 */
import { tx } from '#commun/index.ts'
import { definirCalcul, essentiel } from '../definition.ts'
import { arithmetiqueNA, controler, num, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'

const { nombre } = arithmetiqueNA

/** Extraction with the solvent S from the feed F, kg/h; K is the share of the solute in the solvent over that in the raffinate. */
export function extraction(F: Saisie, S: Saisie, K: Saisie, xF: Saisie, xN?: Saisie) {
  const e = controler({
    F: [F, tx("l'alimentation F", 'the feed F'), POSITIF],
    S: [S, tx('le solvant S', 'the solvent S'), POSITIF],
    K: [K, tx('le coefficient K', 'the coefficient K'), POSITIF],
    xF: [xF, tx('la teneur xF', 'the content xF'), POSITIF],
  })
  if (!e.ok) return e
  const Ex = (e.K * e.S) / e.F
  // Zero, negative and missing targets all become null, which means that no target was given. A
  // cible that is not null is therefore above zero and can be used as a divisor.
  const cible = num(xN) > 0 ? num(xN) : null
  // A target equal to xF would need zero stages, and a higher one would give a negative count and
  // a negative yield.
  if (cible !== null && cible >= e.xF)
    return refuser(tx('La teneur visee xN doit etre inferieure a xF.', 'The target content xN must be lower than xF.'))
  // The solute balance F·xF = F·x1 + S·K·x1 gives x1 = xF / (1 + Ex). Since cible is null or
  // positive, the && passes null on and never meets a zero. With Ex = 6 and a ratio of 50, N is
  // ln(41.83) / ln(6) = 2.084. Near Ex = 1 that formula tends to 0 / 0, so etagesKremser uses its
  // limit, ratio − 1, here 49. With Ex = 0.5 the logarithm would take −48 and give NaN, which
  // nombre turns into null.
  return succes({
    Ex,
    x1_mono: e.xF / (1 + Ex),
    rdt_mono: Ex / (1 + Ex),
    N_kremser: cible && nombre(etagesKremser(Ex, e.xF / cible)),
    rdt_cc: cible && 1 - cible / e.xF,
  })
}

/** Counter-current stages that thin the solute `rapport` times; NaN when no number of them can. */
const etagesKremser = (Ex: number, rapport: number): number =>
  Math.abs(Ex - 1) < 1e-9 ? rapport - 1 : Math.log(rapport * (1 - 1 / Ex) + 1 / Ex) / Math.log(Ex)

export default definirCalcul({
  id: 'extraction',
  nom: tx('Extraction (L-L / S-L)', 'Extraction (L-L / S-L)'),
  icone: 'droplet',
  couleur: '#8B5CF6',
  champs: [
    essentiel('F', 'F', 1000, { flux_in: true }),
    essentiel('S', 'S', 1500),
    essentiel('K', 'K', 4),
    essentiel('xF', 'xF', 0.1),
    essentiel('xN', 'xN', 0.002),
  ],
  // F and S must share one unit, as Ex depends on their quotient alone; N is shown unrounded.
  calc: (v) => extraction(v.F, v.S, v.K, v.xF, v.xN),
  sorties: [
    ['Ex', (r) => r.Ex],
    [tx('Rendement mono (%)', 'Single-stage yield (%)'), (r) => r.rdt_mono * 100],
    [tx('Étages N (Kremser)', 'Stages N (Kremser)'), (r) => r.N_kremser],
  ],
  guide: {
    objet: tx(
      "Savoir ce qu'un <b>solvant</b> extrait en un seul contact, et combien d'étages à contre-courant il faut pour épuiser la charge.",
      'Find what a <b>solvent</b> extracts in one contact, and how many counter-current stages it takes to exhaust the feed.',
    ),
    nomenclature: [
      ['F', tx("Débit d'alimentation", 'Feed flow'), 'kg/h'],
      ['S', tx('Débit de solvant', 'Solvent flow'), 'kg/h'],
      [
        'K',
        tx(
          'Coefficient de partage : teneur dans le solvant sur teneur dans le raffinat',
          'Partition coefficient: content in the solvent over content in the raffinate',
        ),
        '-',
      ],
      ['xF', tx("Fraction massique du soluté à l'entrée", 'Mass fraction of the solute at the inlet'), '-'],
      ['xN', tx('Fraction massique visée dans le raffinat', 'Target mass fraction in the raffinate'), '-'],
      ['Ex', tx("Facteur d'extraction", 'Extraction factor'), '-'],
      ['N', tx('Étages théoriques à contre-courant', 'Theoretical counter-current stages'), '-'],
    ],
    formules: [
      'Ex = K · S / F',
      tx('Rendement mono = 100 · Ex / (1 + Ex)', 'Single-stage yield = 100 · Ex / (1 + Ex)'),
      'N = ln((xF / xN) · (1 − 1 / Ex) + 1 / Ex) / ln(Ex)',
    ],
    resultats: [
      tx(
        "Sous <b>Ex = 1</b>, aucun nombre d'étages n'épuise la charge : augmentez le solvant.",
        'Below <b>Ex = 1</b> no number of stages exhausts the feed: use more solvent.',
      ),
      tx(
        'Un étage réel vaut 0,6 à 0,9 étage théorique : divisez N par cette efficacité.',
        'A real stage is worth 0.6 to 0.9 of a theoretical one: divide N by this efficiency.',
      ),
    ],
    exemple: tx(
      'F = 1 000, S = 1 500 et K = 4 : Ex = 6, un seul étage extrait 85,71 % ; descendre de 0,1 à 0,002 demande 2,084 étages, donc 3.',
      'F = 1,000, S = 1,500 and K = 4: Ex = 6, a single stage extracts 85.71%; going from 0.1 down to 0.002 takes 2.084 stages, so 3.',
    ),
  },
})
