/*
 * Turns a lot size and a deadline into the speed that a labelling machine needs, and an inspection
 * count into a percentage of rejects. The first chain goes from the average rate over the hours
 * available to the rated speed of the machine, which is higher whenever TRS is below 1. The share
 * of rejects does not correct that speed; it is reported beside it.
 */
import { tx } from '#commun/index.ts'
import { definirCalcul, essentiel } from '../definition.ts'
import { arithmetiqueNA, controler, num, POSITIF, type Saisie, succes } from '../noyau/index.ts'

/** Rate, u/h, at which a labeller finishes the lot in the hours available, and share of defects, %. */
export function marquage_debit(
  volume_lot: Saisie,
  t_disponible: Saisie,
  TRS: Saisie = 0.85,
  n_defauts?: Saisie,
  n_total?: Saisie,
) {
  // The default of 0.85 in the signature replaces undefined only, so a null TRS reaches this check
  // as null. TRS is checked with the two required inputs because it divides the target rate
  // further down, where zero would give an infinite speed.
  const e = controler({
    volume_lot: [volume_lot, tx('le volume du lot', 'the lot size'), POSITIF],
    t_disponible: [t_disponible, tx('le temps disponible', 'the time available'), POSITIF],
    TRS: [TRS, tx('le TRS', 'the OEE'), POSITIF],
  })
  if (!e.ok) return e
  // This is an average over the whole time, stops included: 20,000 units in 8 h make 2,500 u/h.
  const cadence_cible = e.volume_lot / e.t_disponible
  const total = num(n_total)
  // Dividing by TRS raises the speed to make up for lost output: 2500 / 0.85 = 2941 u/h. The share
  // of defects needs a positive number of inspected units: 50 / 5000 · 100 = 1, while a count of
  // zero gives null instead of a division by zero. Both rates are returned in either case, so a
  // lot can be planned before any inspection.
  return succes({
    cadence_cible,
    cadence_machine: cadence_cible / e.TRS,
    taux_rebut: total > 0 ? arithmetiqueNA.nombre((num(n_defauts) / total) * 100) : null,
  })
}

export default definirCalcul({
  id: 'marquage_debit',
  nom: tx('Étiquetage / marquage (cadence)', 'Labelling / coding (rate)'),
  icone: 'tag',
  couleur: '#F59E0B',
  champs: [
    essentiel('volume_lot', tx('Volume du lot (unités)', 'Lot size (units)'), 20000),
    essentiel('t_disponible', tx('Temps disponible (h)', 'Time available (h)'), 8),
    essentiel('TRS', tx('TRS (0-1)', 'OEE (0-1)'), 0.85),
    essentiel('n_defauts', tx('Nb défauts', 'Number of defects'), 50),
    essentiel('n_total', tx('Nb total contrôle', 'Number inspected'), 5000),
  ],
  // All five parameters have the type Saisie, so the type check cannot catch a swapped pair. With
  // n_defauts and n_total exchanged, 50 defects in 5,000 would show as 10,000% instead of 1%.
  calc: (v) => marquage_debit(v.volume_lot, v.t_disponible, v.TRS, v.n_defauts, v.n_total),
  sorties: [
    [tx('Cadence cible (u/h)', 'Target rate (u/h)'), (r) => r.cadence_cible],
    [tx('Cadence machine (u/h)', 'Machine rate (u/h)'), (r) => r.cadence_machine],
    [tx('Taux rebut (%)', 'Reject rate (%)'), (r) => r.taux_rebut],
  ],
  guide: {
    objet: tx(
      "Choisir la <b>cadence d'une étiqueteuse</b> ou d'un marqueur pour finir un lot à temps, arrêts compris.",
      'Choose the <b>rate of a labeller</b> or coder that finishes a lot in time, stops included.',
    ),
    nomenclature: [
      ['volume_lot', tx('Unités à marquer', 'Units to mark'), tx('unités', 'units')],
      ['t_disponible', tx('Temps prévu pour le lot', 'Time planned for the lot'), 'h'],
      [
        'TRS',
        tx(
          'Taux de rendement synthétique : ce que la machine produit de bon, rapporté à sa pleine cadence',
          'Overall equipment effectiveness (OEE): good units over what the machine makes at full rate',
        ),
        '-',
      ],
      ['n_defauts', tx('Unités refusées au contrôle', 'Units rejected at inspection'), '-'],
      ['n_total', tx('Unités contrôlées', 'Units inspected'), '-'],
    ],
    formules: [
      tx('Cadence cible = volume_lot / t_disponible', 'Target rate = volume_lot / t_disponible'),
      tx('Cadence machine = cadence cible / TRS', 'Machine rate = target rate / TRS'),
      tx('Taux de rebut = 100 · n_defauts / n_total', 'Reject rate = 100 · n_defauts / n_total'),
    ],
    resultats: [
      tx(
        "Achetez d'après la <b>cadence machine</b> : c'est elle que le constructeur annonce, sans arrêts ni réglages.",
        'Buy by the <b>machine rate</b>: it is the one that makers quote, without stops or adjustments.',
      ),
      tx(
        'Un rebut qui monte en cours de lot annonce une tête encrassée ou une étiquette mal guidée.',
        'Rejects that rise during a lot point to a fouled head or a badly guided label.',
      ),
    ],
    exemple: tx(
      '20 000 unités en 8 h avec un TRS de 0,85 : 2 500 u/h en moyenne, donc une machine de 2 941 u/h. 50 défauts sur 5 000 font 1 %.',
      '20,000 units in 8 h with an OEE of 0.85: 2,500 u/h on average, so a machine of 2,941 u/h. 50 defects in 5,000 make 1%.',
    ),
  },
})
