/*
 * Turns the BOD5 and suspended solids removed by a plant into a daily mass of dry sludge, then
 * into the volume which that mass fills before and after dewatering. The default export describes
 * the form, and its `calc` hands the entered values to `production_boues`, which checks them,
 * refuses combinations that make no sense and returns named figures. The outputs pick those
 * figures by key, so a key renamed in the result must be renamed there too. No state is kept
 * between calls.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, NON_NEGATIF, refuser, type Saisie, succes } from '../noyau/index.ts'

/** Sludge made from the loads removed, kg a day, and its volume at two dryness values, % of dry matter. */
export function production_boues(
  f_DBO5: Saisie,
  f_MES: Saisie,
  a: Saisie = 0.6,
  sic_extrait: Saisie = 1,
  sic_finale: Saisie = 22,
) {
  // Both dryness values must be above 0 because each ends up as a divisor below. The two loads may
  // be 0, since a plant can remove one kind of pollution without the other.
  const e = controler({
    f_DBO5: [f_DBO5, tx('le flux de DBO5 éliminé', 'the BOD5 load removed'), NON_NEGATIF],
    f_MES: [f_MES, tx('le flux de MES éliminé', 'the suspended solids load removed'), NON_NEGATIF],
    a: [a, tx('le coefficient de production', 'the yield factor'), { positif: true, max: 1.5 }],
    sic_extrait: [
      sic_extrait,
      tx('la siccité des boues extraites', 'the dryness of the sludge drawn off'),
      { positif: true, max: 15 },
    ],
    sic_finale: [
      sic_finale,
      tx('la siccité après déshydratation', 'the dryness after dewatering'),
      { positif: true, max: 95 },
    ],
  })
  if (!e.ok) return e
  // Equal values are refused as well: from 22% to 22% nothing would be dewatered. Past this point
  // `reduction` lies strictly between 0 and 100.
  if (e.sic_finale <= e.sic_extrait)
    return refuser(
      tx(
        'La déshydratation doit épaissir les boues, pas les diluer.',
        'Dewatering must thicken the sludge, not dilute it.',
      ),
    )
  // Neither load can be negative here, so the sum is 0 just when both are 0. One load alone is
  // enough to go on.
  if (e.f_DBO5 + e.f_MES <= 0)
    return refuser(
      tx('Renseignez au moins un flux de pollution éliminé.', 'Enter at least one pollution load removed.'),
    )
  // The yield factor applies to the BOD5 alone; suspended solids count in full. With the form's
  // defaults, 0.6 · 333 + 570 = 769.8 kg a day.
  const MS_jour = e.a * e.f_DBO5 + e.f_MES
  /** Sludge as dense as water, m³ a day. */
  const volume = (siccite: number) => MS_jour / (siccite / 100) / 1000
  // The dry mass is the same before and after dewatering, so volume goes as the inverse of
  // dryness: 769.8 kg fill 76.98 m³ at 1% and 3.5 m³ at 22%. That is why `reduction` needs the two
  // dryness values and not the loads: 100 · (1 − 1/22) = 95.5%.
  return succes({
    MS_jour,
    V_extrait: volume(e.sic_extrait),
    V_final: volume(e.sic_finale),
    t_an: (365 * MS_jour) / 1000,
    reduction: 100 * (1 - e.sic_extrait / e.sic_finale),
  })
}

/**
 * The defaults of `a`, `sic_extrait` and `sic_finale` stand both here and in the signature above;
 * change them together, along with the worked example of the guide.
 */
export default definirCalcul({
  id: 'production_boues',
  nom: tx('Production et déshydratation des boues', 'Sludge production and dewatering'),
  icone: 'layer-group',
  couleur: '#0891B2',
  champs: [
    essentiel('f_DBO5', tx('Flux de DBO5 éliminé (kg/j)', 'BOD5 load removed (kg/d)'), 333),
    essentiel('f_MES', tx('Flux de MES éliminé (kg/j)', 'Suspended solids load removed (kg/d)'), 570),
    essentiel('sic_extrait', tx('Siccité des boues extraites (%)', 'Dryness of the sludge drawn off (%)'), 1),
    essentiel('sic_finale', tx('Siccité après déshydratation (%)', 'Dryness after dewatering (%)'), 22),
    avance(
      'a',
      tx('Coefficient de production (kg MS par kg de DBO5)', 'Yield factor (kg of dry matter per kg of BOD5)'),
      0.6,
    ),
  ],
  // Arguments go by position, and `a` is third here although its field comes last in the form.
  calc: (v) => production_boues(v.f_DBO5, v.f_MES, v.a, v.sic_extrait, v.sic_finale),
  sorties: [
    [tx('Boues produites (kg MS/j)', 'Sludge produced (kg of dry matter/d)'), (r) => r.MS_jour],
    [tx('Volume extrait (m³/j)', 'Volume drawn off (m³/d)'), (r) => r.V_extrait],
    [tx('Volume après déshydratation (m³/j)', 'Volume after dewatering (m³/d)'), (r) => r.V_final],
    [tx('Production annuelle (t MS/an)', 'Yearly production (t of dry matter/year)'), (r) => r.t_an],
    [tx('Réduction de volume (%)', 'Volume reduction (%)'), (r) => r.reduction],
  ],
  guide: {
    objet: tx(
      'Prévoir les <b>boues</b> que la station produit et le volume qui reste à évacuer après la <b>déshydratation</b>.',
      'Foresee the <b>sludge</b> that the plant makes and the volume left to haul away after <b>dewatering</b>.',
    ),
    nomenclature: [
      ['f_DBO5', tx('Charge de DBO5 éliminée', 'BOD5 load removed'), tx('kg/j', 'kg/d')],
      [
        'f_MES',
        tx('Charge de matières en suspension éliminée', 'Load of suspended solids removed'),
        tx('kg/j', 'kg/d'),
      ],
      ['a', tx('Matière sèche formée par kg de DBO5', 'Dry matter formed per kg of BOD5'), 'kg/kg'],
      ['s', tx('Siccité : part de matière sèche dans la boue', 'Dryness: share of dry matter in the sludge'), '%'],
      ['MS', tx('Matière sèche', 'Dry matter'), tx('kg/j', 'kg/d')],
    ],
    formules: [
      'MS = a · f_DBO5 + f_MES',
      tx('Volume = MS / s / 1 000', 'Volume = MS / s / 1,000'),
      tx(
        'Réduction = 1 − s<sub>extraite</sub> / s<sub>finale</sub>',
        'Reduction = 1 − s<sub>drawn off</sub> / s<sub>final</sub>',
      ),
    ],
    resultats: [
      tx(
        'La <b>siccité</b> décide du coût : de 1 à 22 %, le volume à transporter est divisé par 22.',
        '<b>Dryness</b> decides the cost: from 1 to 22%, the volume to haul is cut to a 22nd.',
      ),
      tx(
        'Siccités courantes : 18 à 25 % en centrifugeuse ou filtre à bandes, 30 à 40 % en filtre-presse, 90 % après séchage.',
        'Usual dryness: 18 to 25% from a centrifuge or belt press, 30 to 40% from a filter press, 90% after drying.',
      ),
    ],
    exemple: tx(
      '333 kg/j de DBO5 et 570 kg/j de MES éliminés font 770 kg/j de matière sèche. De 77 m³/j à 1 %, il reste 3,5 m³/j à 22 %.',
      '333 kg/d of BOD5 and 570 kg/d of suspended solids removed make 770 kg/d of dry matter. Of 77 m³/d at 1%, 3.5 m³/d are left at 22%.',
    ),
  },
})
