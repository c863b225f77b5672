/*
 * Sizes the holding tube of a pasteuriser from the heat resistance of the germs and the flow of
 * the product. Each result feeds the next: the holding time sets the volume that must be under way
 * in the tube, and that volume over the cross-section sets the length. The flow arrives in litres
 * per hour and is converted inside the function, not in calc. The length rests on the mean
 * velocity and holds no margin for faster product at the centre.
 */
import { tx } from '#commun/index.ts'
import { definirCalcul, essentiel } from '../definition.ts'
import { controler, POSITIF, type Saisie, succes } from '../noyau/index.ts'

/** Holding tube of a pasteuriser: D in s, Qv in L/h, inner diameter in m; time in s, volume in L, length in m. */
export function pasteurisation(D: Saisie, n: Saisie, Qv: Saisie, diam: Saisie) {
  // All four inputs are required because the results form a single chain, and an error is returned
  // as it stands. A diameter of zero would make the cross-section zero and the length infinite.
  const e = controler({
    D: [D, tx('la valeur D', 'the D value'), POSITIF],
    n: [n, tx('le nombre de réductions n', 'the number of reductions n'), POSITIF],
    Qv: [Qv, tx('le débit Qv', 'the flow rate Qv'), POSITIF],
    diam: [diam, tx('le diamètre', 'the diameter'), POSITIF],
  })
  if (!e.ok) return e
  // D is the time for one tenfold reduction, so n of them in a row take n · D: 5 · 15 = 75 s,
  // which leaves one germ in 100,000.
  const t_letal = e.n * e.D
  // The flow is brought to litres per second because the time is in seconds: 5000 / 3600 · 75 =
  // 104.17 L.
  const V_maintien = (e.Qv / 3600) * t_letal
  // The volume is returned in litres but divided by 1000 for the length, since the cross-section
  // is in m²: 0.10417 / (π · 0.025²) = 53.05 m. The radius is squared, so doubling the diameter
  // makes the tube four times shorter.
  return succes({ t_letal, V_maintien, L_chambreur: V_maintien / 1000 / (Math.PI * (e.diam / 2) ** 2) })
}

export default definirCalcul({
  id: 'pasteurisation',
  nom: tx('Pasteurisation (HTST)', 'Pasteurisation (HTST)'),
  icone: 'thermometer',
  couleur: '#F59E0B',
  champs: [
    essentiel('D', 'D (s)', 15),
    essentiel('n', tx('Réductions', 'Reductions'), 5),
    essentiel('Qv', 'Qv (L/h)', 5000, { flux_conv: 'L/h' }),
    essentiel('diam', tx('Diamètre (m)', 'Diameter (m)'), 0.05),
  ],
  calc: (v) => pasteurisation(v.D, v.n, v.Qv, v.diam),
  sorties: [
    [tx('Temps létalité (s)', 'Lethality time (s)'), (r) => r.t_letal],
    [tx('Volume maintien (L)', 'Holding volume (L)'), (r) => r.V_maintien],
    [tx('Longueur chambreur (m)', 'Holding tube length (m)'), (r) => r.L_chambreur],
  ],
  guide: {
    objet: tx(
      'Calculer la longueur du <b>chambreur</b>, le tube où le produit reste chaud assez longtemps pour être pasteurisé.',
      'Work out the length of the <b>holding tube</b>, where the product stays hot long enough to be pasteurised.',
    ),
    nomenclature: [
      [
        'D',
        tx(
          'Durée qui détruit 90 % des germes à la température choisie',
          'Time that kills 90% of the germs at the chosen temperature',
        ),
        's',
      ],
      ['n', tx('Réductions décimales visées', 'Decimal reductions aimed at'), '-'],
      ['Qv', tx('Débit du produit', 'Flow rate of the product'), 'L/h'],
      ['diam', tx('Diamètre intérieur du tube', 'Inner diameter of the tube'), 'm'],
      ['t', tx('Temps de maintien', 'Holding time'), 's'],
      ['L', tx('Longueur du chambreur', 'Length of the holding tube'), 'm'],
    ],
    formules: ['t = n · D', 'V = Qv · t / 3600', 'L = (V / 1000) / (π · diam² / 4)'],
    resultats: [
      tx(
        'Au centre du tube, le produit va <b>plus vite que la moyenne</b> : allongez de 20 % en régime turbulent, doublez en régime laminaire.',
        'In the middle of the tube the product runs <b>faster than the average</b>: add 20% in turbulent flow, double it in laminar flow.',
      ),
      tx(
        'Un tube trop long se raccourcit avec un diamètre plus grand ou une température plus haute, qui réduit D.',
        'A tube that is too long gets shorter with a larger diameter or a higher temperature, which lowers D.',
      ),
    ],
    exemple: tx(
      '5 000 L/h, D = 15 s et 5 réductions dans un tube de 50 mm : 75 s de maintien, 104,17 L et 53,05 m de tube.',
      '5,000 L/h, D = 15 s and 5 reductions in a 50 mm tube: 75 s of holding, 104.17 L and 53.05 m of tube.',
    ),
  },
})
