/*
 * Converts the mass flow of a line into a rate of units and sets beside it what the stations can
 * do. `cadence_ligne` takes the checked flow and unit mass for the rate and cycle time, and works
 * out the capacity separately from the two optional entries. It does not compare rate and
 * capacity: both are returned in units per hour, and the reader of the form judges the gap.
 */
import { tx } from '#commun/index.ts'
import { definirCalcul, essentiel } from '../definition.ts'
import { arithmetiqueNA, controler, num, POSITIF, type Saisie, succes } from '../noyau/index.ts'

/** Units per hour in the flow of a line, kg/h, and what its stations can handle; unit mass in g, station rate in u/min. */
export function cadence_ligne(debit: Saisie, masse_unitaire: Saisie, n_postes?: Saisie, cadence_indiv?: Saisie) {
  // Both entries must be above zero: the unit mass divides in the rate, and a flow of zero would
  // make the rate zero and the cycle time infinite.
  const e = controler({
    debit: [debit, tx('le débit', 'the flow rate'), POSITIF],
    masse_unitaire: [masse_unitaire, tx('la masse unitaire', 'the unit mass'), POSITIF],
  })
  if (!e.ok) return e
  // The factor 1000 turns kg into g to match the unit mass: 5000 · 1000 / 120 = 41667 units per
  // hour.
  const cadence_uh = (e.debit * 1000) / e.masse_unitaire
  // The cycle time is the 3600 seconds of an hour shared among those units, 0.0864 s. Capacity
  // multiplies by 60 to go from minutes to hours, 4 · 18 · 60 = 4320, so that it compares directly
  // with `cadence_uh`. It goes through `nombre` because its two factors skip `controler` and
  // cannot cause a refusal.
  return succes({
    cadence_uh,
    t_cycle: 3600 / cadence_uh,
    capacite_postes: arithmetiqueNA.nombre(num(n_postes) * num(cadence_indiv) * 60),
  })
}

export default definirCalcul({
  id: 'cadence_ligne',
  nom: tx('Cadence de ligne', 'Line rate'),
  icone: 'gauge-high',
  couleur: '#0E7490',
  champs: [
    essentiel('debit', tx('Débit (kg/h)', 'Flow rate (kg/h)'), 5000, { flux_in: true }),
    essentiel('masse_unitaire', tx('Masse unitaire (g)', 'Unit mass (g)'), 120),
    essentiel('n_postes', tx('Nb postes', 'Number of stations'), 4),
    essentiel('cadence_indiv', tx('Cadence/poste (u/min)', 'Rate per station (u/min)'), 18),
  ],
  // Arguments go by position, flow and unit mass first, since these are the two that the function
  // requires.
  calc: (v) => cadence_ligne(v.debit, v.masse_unitaire, v.n_postes, v.cadence_indiv),
  sorties: [
    [tx('Cadence (u/h)', 'Rate (u/h)'), (r) => r.cadence_uh],
    [tx('Temps de cycle (s)', 'Cycle time (s)'), (r) => r.t_cycle],
    [tx('Capacité postes (u/h)', 'Capacity of the stations (u/h)'), (r) => r.capacite_postes],
  ],
  guide: {
    objet: tx(
      "Traduire le <b>débit d'une ligne en unités par heure</b> et vérifier que les postes suivent.",
      'Turn the <b>flow of a line into units per hour</b> and check that its stations keep up.',
    ),
    nomenclature: [
      ['debit', tx('Débit de la ligne', 'Flow of the line'), 'kg/h'],
      ['masse_unitaire', tx("Masse d'une unité", 'Mass of one unit'), 'g'],
      ['n_postes', tx('Postes qui travaillent en parallèle', 'Stations that work in parallel'), '-'],
      ['cadence_indiv', tx("Cadence d'un poste", 'Rate of one station'), 'u/min'],
    ],
    formules: [
      tx('Cadence = 1 000 · debit / masse_unitaire', 'Rate = 1,000 · debit / masse_unitaire'),
      tx('Temps de cycle = 3 600 / cadence', 'Cycle time = 3,600 / rate'),
      tx('Capacité = 60 · n_postes · cadence_indiv', 'Capacity = 60 · n_postes · cadence_indiv'),
    ],
    resultats: [
      tx(
        'La <b>capacité des postes</b> doit dépasser la cadence, avec 10 à 20 % de réserve pour les arrêts.',
        'The <b>capacity of the stations</b> must exceed the rate, with 10 to 20% in reserve for stops.',
      ),
      tx(
        'Le temps de cycle est ce que la ligne peut consacrer à une unité.',
        'The cycle time is what the line can spend on one unit.',
      ),
    ],
    exemple: tx(
      "5 000 kg/h d'unités de 120 g : 41 667 u/h, soit une toutes les 0,0864 s. Quatre postes à 18 u/min n'en font que 4 320 : il en faudrait dix fois plus.",
      '5,000 kg/h of 120 g units: 41,667 u/h, or one every 0.0864 s. Four stations at 18 u/min make only 4,320: ten times as many would be needed.',
    ),
  },
})
