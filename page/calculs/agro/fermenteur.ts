/*
 * Computes volume, oxygen transfer and growth time as three separate blocks, where null marks a
 * block that lacks usable inputs. There is no common check at the start: each block guards itself,
 * so a blank field in one leaves the other two alone. The calculation is refused only when all
 * three end as null, and the caller must otherwise expect any of the results to be null.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { arithmetiqueNA, num, refuser, type Saisie, succes } from '../noyau/index.ts'

const { nombre } = arithmetiqueNA

/**
 * Three independent results, each from its own inputs: working volume, m³; oxygen transfer, mg/(L·h); growth time, h.
 * mP in kg, concentrations of substrate and biomass in g/L, of oxygen in mg/L, kLa and mu per hour.
 */
export function fermenteur(
  mP?: Saisie,
  YPS?: Saisie,
  S0?: Saisie,
  eta?: Saisie,
  kLa?: Saisie,
  Cstar?: Saisie,
  CL?: Saisie,
  mu?: Saisie,
  X0?: Saisie,
  X?: Saisie,
) {
  const [formation, substrat, recupere] = [num(YPS), num(S0), num(eta)]
  // A blank recovery share counts as 1, that is, no loss. An entered 0 is kept, and the test on
  // the next line then makes the volume null.
  const part = Number.isNaN(recupere) ? 1 : recupere
  // Grams per litre equal kilograms per cubic metre, so kg over this product gives m³ with no
  // factor: 100 / (0.45 · 50 · 0.8) = 5.56. A missing mP is not tested, as its NaN ends as null
  // through nombre.
  const V = formation > 0 && substrat > 0 && part > 0 ? nombre(num(mP) / (formation * substrat * part)) : null
  // One missing input makes the whole product NaN and so null. The sign is kept: CL above Cstar
  // gives a negative transfer.
  const OTR = nombre(num(kLa) * (num(Cstar) - num(CL)))
  const [taux, depart, fin] = [num(mu), num(X0), num(X)]
  // Exponential growth: from 0.5 to 8 g/L is a factor of 16, and ln(16) / 0.35 = 7.92 h. Requiring
  // fin > depart rules out a zero or negative time, and the other two tests protect the divisions.
  const t_croissance = taux > 0 && depart > 0 && fin > depart ? Math.log(fin / depart) / taux : null
  // The comparison is with null and not with falsy values, so a transfer of 0 still counts as a
  // result.
  if (V === null && OTR === null && t_croissance === null)
    return refuser(
      tx(
        'Renseignez au moins un bloc complet (volume, OTR ou croissance).',
        'Enter at least one complete block (volume, OTR or growth).',
      ),
    )
  return succes({ V, OTR, t_croissance })
}

export default definirCalcul({
  id: 'fermenteur',
  nom: tx('Fermenteur', 'Fermenter'),
  icone: 'bacteria',
  couleur: '#15803D',
  champs: [
    essentiel('mP', 'mP (kg)', 100),
    essentiel('YPS', 'YP/S (g/g)', 0.45),
    essentiel('S0', 'S0 (g/L)', 50),
    essentiel('eta', 'eta', 0.8),
    essentiel('X', 'X (g/L)', 8),
    avance('kLa', 'kLa (1/h)', 200),
    avance('Cstar', 'C* (mg/L)', 7),
    avance('CL', 'CL (mg/L)', 2),
    avance('mu', 'mu (1/h)', 0.35),
    avance('X0', 'X0 (g/L)', 0.5),
  ],
  // Ten positional arguments of one type: X is the last one here although its field comes before
  // kLa, so follow the signature and not the field list.
  calc: (v) => fermenteur(v.mP, v.YPS, v.S0, v.eta, v.kLa, v.Cstar, v.CL, v.mu, v.X0, v.X),
  sorties: [
    [tx('Volume utile (m³)', 'Working volume (m³)'), (r) => r.V],
    ['OTR (mg/L/h)', (r) => r.OTR],
    [tx('Temps croissance (h)', 'Growth time (h)'), (r) => r.t_croissance],
  ],
  guide: {
    objet: tx(
      "Dimensionner un <b>fermenteur</b> : son volume, l'oxygène qu'il transfère et la durée de la croissance.",
      'Size a <b>fermenter</b>: its volume, the oxygen that it transfers and the time of growth.',
    ),
    nomenclature: [
      ['mP', tx('Produit à obtenir par cuvée', 'Product to make per batch'), 'kg'],
      ['YPS', tx('Produit formé par gramme de substrat', 'Product formed per gram of substrate'), 'g/g'],
      ['S0', tx('Substrat au départ', 'Substrate at the start'), 'g/L'],
      ['eta', tx('Part du produit récupérée (0 à 1)', 'Share of the product recovered (0 to 1)'), '-'],
      ['kLa', tx("Coefficient de transfert de l'oxygène", 'Oxygen transfer coefficient'), '1/h'],
      ['Cstar', tx('Oxygène dissous à saturation', 'Dissolved oxygen at saturation'), 'mg/L'],
      ['CL', tx('Oxygène dissous dans le moût', 'Dissolved oxygen in the broth'), 'mg/L'],
      ['mu', tx('Taux de croissance des cellules', 'Growth rate of the cells'), '1/h'],
      ['X0', tx('Cellules au départ', 'Cells at the start'), 'g/L'],
      ['X', tx('Cellules à la fin', 'Cells at the end'), 'g/L'],
    ],
    formules: ['V = mP / (YPS · S0 · eta)', 'OTR = kLa · (Cstar − CL)', 't = ln(X / X0) / mu'],
    resultats: [
      tx(
        "Les trois résultats sont <b>indépendants</b> : laissez vides les champs de ceux dont vous n'avez pas besoin.",
        'The three results are <b>independent</b>: leave the fields of those you do not need blank.',
      ),
      tx(
        "L'oxygène transféré (OTR) doit couvrir ce que les cellules consomment ; sinon, agitez ou aérez davantage.",
        'The oxygen transferred (OTR) must cover what the cells use; if not, stir or aerate more.',
      ),
    ],
    exemple: tx(
      'De 0,5 à 8 g/L de cellules à 0,35 par heure : 7,92 h. 100 kg de produit demandent 5,56 m³, et le transfert atteint 1 000 mg/(L·h).',
      'From 0.5 to 8 g/L of cells at 0.35 per hour: 7.92 h. 100 kg of product need 5.56 m³, and the transfer reaches 1,000 mg/(L·h).',
    ),
  },
})
