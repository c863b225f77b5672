/*
 * Plans a filling machine from two sides: how many heads must work in parallel to reach a rate,
 * and how far above the nominal quantity to aim so that the spread of the doses is covered. The
 * head count is rounded first and the real rate is computed back from it, so the two always agree.
 * The set point uses none of the rate inputs and has its own optional ones. The definition
 * supplies the form fields, the three outputs and the help text.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import {
  arithmetiqueNA,
  controler,
  entierAuDessus,
  num,
  POSITIF,
  type Saisie,
  succes,
  valeurOuDefaut,
} from '../noyau/index.ts'

const { nombre } = arithmetiqueNA

/** Filling heads for the target rate, u/h, at `t_dose` seconds a unit, and the set point that covers the spread, g. */
export function dosage_cadence(cadence_cible: Saisie, t_dose: Saisie, Qn?: Saisie, ecart_type?: Saisie, k?: Saisie) {
  // The rate and the filling time are required because the head count needs both and the time is a
  // divisor as well. The quantities in grams are left out of the check and are read when the set
  // point is built.
  const e = controler({
    cadence_cible: [cadence_cible, tx('la cadence cible', 'the target rate'), POSITIF],
    t_dose: [t_dose, tx('le temps de dose', 'the filling time'), POSITIF],
  })
  if (!e.ok) return e
  // One head fills 3600 / t_dose units an hour, so this is the target divided by that. By default
  // 24000 · 1.5 / 3600 = 10 heads; a target of 25,000 u/h gives 10.4 and therefore 11, since a
  // part of a head cannot be installed.
  const n_tetes = entierAuDessus((e.cadence_cible * e.t_dose) / 3600)
  // The rate starts from the rounded count and thus shows the reserve: 11 heads at 1.5 s make
  // 26,400 u/h for a target of 25,000. The set point is 250 + 1.5 · 3 = 254.5 g by default; k
  // falls back to 1.5, the same value as its field.
  return succes({
    n_tetes,
    cadence_reelle: (n_tetes * 3600) / e.t_dose,
    consigne: nombre(num(Qn) + valeurOuDefaut(k, 1.5) * num(ecart_type)),
  })
}

export default definirCalcul({
  id: 'dosage_cadence',
  nom: tx('Dosage (cadence & têtes)', 'Filling (rate & heads)'),
  icone: 'fill-drip',
  couleur: '#F59E0B',
  champs: [
    essentiel('cadence_cible', tx('Cadence cible (u/h)', 'Target rate (u/h)'), 24000),
    essentiel('t_dose', tx('Temps de dose (s)', 'Filling time (s)'), 1.5),
    essentiel('Qn', 'Nominal Qn (g)', 250),
    essentiel('ecart_type', tx('Écart-type s (g)', 'Standard deviation s (g)'), 3),
    avance('k', tx('Facteur k', 'Factor k'), 1.5),
  ],
  // The quantities pass in grams and the time in seconds, just as the fields hold them.
  calc: (v) => dosage_cadence(v.cadence_cible, v.t_dose, v.Qn, v.ecart_type, v.k),
  sorties: [
    [tx('Nb têtes', 'Number of heads'), (r) => r.n_tetes],
    [tx('Cadence réelle (u/h)', 'Actual rate (u/h)'), (r) => r.cadence_reelle],
    [tx('Consigne (g)', 'Set point (g)'), (r) => r.consigne],
  ],
  guide: {
    objet: tx(
      'Compter les <b>têtes de dosage</b> qui tiennent une cadence et régler la <b>consigne de remplissage</b>.',
      'Count the <b>filling heads</b> that keep up a rate and set the <b>filling set point</b>.',
    ),
    nomenclature: [
      ['cadence_cible', tx('Unités à remplir par heure', 'Units to fill per hour'), 'u/h'],
      ['t_dose', tx("Durée d'un remplissage sur une tête", 'Time of one filling on one head'), 's'],
      ['Qn', tx("Quantité nominale inscrite sur l'emballage", 'Nominal quantity printed on the package'), 'g'],
      ['ecart_type', tx('Écart-type des quantités dosées', 'Standard deviation of the quantities filled'), 'g'],
      ['k', tx('Marge de remplissage, en écarts-types', 'Filling margin, in standard deviations'), '-'],
    ],
    formules: [
      tx(
        'Têtes = cadence_cible · t_dose / 3 600, arrondi au-dessus',
        'Heads = cadence_cible · t_dose / 3,600, rounded up',
      ),
      tx('Cadence réelle = 3 600 · têtes / t_dose', 'Actual rate = 3,600 · heads / t_dose'),
      tx('Consigne = Qn + k · ecart_type', 'Set point = Qn + k · ecart_type'),
    ],
    resultats: [
      tx(
        'Avec <b>k = 1,5</b>, 93 % des unités atteignent la quantité nominale ; avec k = 2, 98 %.',
        'With <b>k = 1.5</b>, 93% of the units reach the nominal quantity; with k = 2, 98%.',
      ),
      tx(
        "Un dosage plus régulier rapporte deux fois : moins de produit donné et moins d'unités refusées.",
        'Steadier filling pays twice: less product given away and fewer units rejected.',
      ),
    ],
    exemple: tx(
      '24 000 u/h à 1,5 s par dose : 10 têtes. Pour 250 g et un écart-type de 3 g, la consigne est de 254,5 g.',
      '24,000 u/h at 1.5 s a dose: 10 heads. For 250 g and a standard deviation of 3 g the set point is 254.5 g.',
    ),
  },
})
