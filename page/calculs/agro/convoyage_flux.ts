/*
 * Compares a required flow with two separate means of transport: a conveyor, judged by its
 * capacity, and a group of vehicles, judged by the load each must take per trip. The calculation
 * checks the vehicle inputs first, hands a failed check back as it is, and otherwise puts both
 * figures into one result. The default export wraps it for the form: the field names in `champs`
 * are the keys that `calc` reads, and `sorties` picks the figures to show from the result.
 */
import { tx } from '#commun/index.ts'
import { definirCalcul, essentiel } from '../definition.ts'
import { arithmetiqueNA, controler, num, POSITIF, type Saisie, succes } from '../noyau/index.ts'

/** Capacity of a conveyor, u/h, and units that each vehicle must carry a trip to keep up with the flow; cycle time in s. */
export function convoyage_flux(debit: Saisie, t_cycle: Saisie, N: Saisie = 1, D?: Saisie, TRS?: Saisie) {
  // Just the inputs of the vehicle figure are checked here. D and TRS serve the conveyor alone and
  // may be left out, so they are read later through num.
  const e = controler({
    debit: [debit, tx('le débit', 'the flow rate'), POSITIF],
    t_cycle: [t_cycle, tx('le temps de cycle', 'the cycle time'), POSITIF],
    N: [N, tx("le nombre d'engins", 'the number of vehicles'), POSITIF],
  })
  if (!e.ok) return e
  // With the default fields the capacity is 6000 · 0.9 = 5400 u/h and the rate is 5000 · 60 /
  // (3600 · 2) = 41.7. The 3600 turns the seconds of the cycle into hours, so the rate counts
  // units per vehicle and trip and can go far above 1.
  return succes({
    capacite: arithmetiqueNA.nombre(num(D) * num(TRS)),
    taux_utilisation: (e.debit * e.t_cycle) / (3600 * e.N),
  })
}

export default definirCalcul({
  id: 'convoyage_flux',
  nom: tx('Convoyage / flux', 'Conveying / flow'),
  icone: 'arrows-left-right-to-line',
  couleur: '#0E7490',
  champs: [
    essentiel('debit', tx('Débit (u/h)', 'Flow rate (u/h)'), 5000),
    essentiel('t_cycle', tx('Temps de cycle engin (s)', 'Vehicle cycle time (s)'), 60),
    essentiel('N', tx('Nb engins', 'Number of vehicles'), 2),
    essentiel('D', tx('Débit nominal (u/h)', 'Rated flow (u/h)'), 6000),
    essentiel('TRS', tx('TRS (0-1)', 'OEE (0-1)'), 0.9),
  ],
  // The arguments go by position, so a parameter added to the signature must be added here at the
  // same place.
  calc: (v) => convoyage_flux(v.debit, v.t_cycle, v.N, v.D, v.TRS),
  sorties: [
    [tx('Capacité (u/h)', 'Capacity (u/h)'), (r) => r.capacite],
    [tx("Taux d'utilisation", 'Utilisation rate'), (r) => r.taux_utilisation],
  ],
  guide: {
    objet: tx(
      "Vérifier qu'un <b>convoyeur</b> ou des <b>engins de manutention</b> tiennent le débit de la ligne.",
      'Check that a <b>conveyor</b> or <b>handling vehicles</b> keep up with the flow of the line.',
    ),
    nomenclature: [
      ['debit', tx('Unités à déplacer par heure', 'Units to move per hour'), 'u/h'],
      ['t_cycle', tx("Durée d'un aller-retour, chargement compris", 'Time of a round trip, loading included'), 's'],
      ['N', tx('Engins en service', 'Vehicles in service'), '-'],
      ['D', tx('Débit nominal du convoyeur', 'Rated flow of the conveyor'), 'u/h'],
      [
        'TRS',
        tx(
          'Part de ce débit tenue en pratique, arrêts compris',
          'Share of this flow reached in practice, stops included',
        ),
        '-',
      ],
    ],
    formules: [
      tx('Capacité = D · TRS', 'Capacity = D · TRS'),
      tx("Taux d'utilisation = debit · t_cycle / (3 600 · N)", 'Utilisation rate = debit · t_cycle / (3,600 · N)'),
    ],
    resultats: [
      tx(
        "Le taux d'utilisation est le <b>nombre d'unités à porter par trajet</b>. Si l'engin n'en porte qu'une, il doit rester sous 1.",
        'The utilisation rate is the <b>number of units to carry per trip</b>. If the vehicle carries only one, it must stay below 1.',
      ),
      tx(
        "La capacité du convoyeur doit dépasser le débit, sinon les unités s'accumulent en amont.",
        'The capacity of the conveyor must exceed the flow, or units pile up before it.',
      ),
    ],
    exemple: tx(
      '5 000 u/h avec deux engins et 60 s par trajet : chacun doit porter 42 unités à la fois. Un convoyeur de 6 000 u/h au TRS de 0,9 en passe 5 400.',
      '5,000 u/h with two vehicles and 60 s a trip: each must carry 42 units at a time. A conveyor of 6,000 u/h at an OEE of 0.9 moves 5,400.',
    ),
  },
})
