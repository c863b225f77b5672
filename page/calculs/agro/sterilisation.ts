/*
 * Computes how many minutes at a reference temperature a heating schedule is worth.
 * `sterilisation_registre` runs the chain: `params_sterilisation` supplies a text of plateaus,
 * `lire_paliers` turns it into two parallel arrays, and `sterilisation_F0` weighs each duration by
 * its temperature and adds them up. A refusal is returned as a value whose `ok` is false, so the
 * caller tests it before going on. The form uses the chain as its `calc`, and the chart draws from
 * the same result.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel, type Valeurs } from '../definition.ts'
import { grapheSterilisation } from '../graphes/sterilisation.ts'
import {
  arithmetiqueNA,
  formatVecteurR,
  num,
  refuser,
  rogner,
  type Saisie,
  succes,
  valeurOuDefaut,
} from '../noyau/index.ts'

/** Sterilising value of the schedule that a form or a Workshop block holds. */
export function sterilisation_registre(valeurs: Valeurs) {
  // The text is read before Tref and z, so when both are wrong the message is about the plateau.
  const lecture = lire_paliers(params_sterilisation(valeurs).paliers)
  if (!lecture.ok) return lecture
  // `??` supplies 10 only when z is null or undefined. A text such as 'abc' goes on to `nombre`,
  // comes back as null and is refused below instead of silently becoming 10.
  const z = arithmetiqueNA.nombre(valeurs.z ?? 10)
  const Tref = arithmetiqueNA.nombre(valeurs.Tref ?? 121.1)
  if (z === null || Tref === null) return refuser(tx('Renseignez Tref et z.', 'Enter Tref and z.'))
  return sterilisation_F0(lecture.temps, lecture.temperatures, Tref, z)
}

const RANGS = [1, 2, 3, 4]

/** Values of the previous edition hold up to four plateaus in fields of their own: they become one text. */
export function params_sterilisation(valeurs: Valeurs): Valeurs {
  // A text that is not blank wins over the separate fields. Each exit returns a new object, so the
  // values of the caller stay untouched.
  if (rogner(String(valeurs.paliers ?? '')) !== '') return { ...valeurs }
  const lire = (lettre: string) => RANGS.map((i) => valeurs[lettre + i] ?? null).filter((v) => v !== null)
  const durees = lire('t').map(num)
  const temperatures = lire('T').map(num)
  // Durations without as many temperatures cannot be paired. The blank text then stays as it was,
  // and `lire_paliers` answers that a plateau is needed.
  if (durees.length === 0 || durees.length !== temperatures.length) return { ...valeurs }
  // A duration of 0 marks an unused plateau and drops out. An unreadable one goes the same way,
  // because NaN > 0 is false.
  const gardes = durees.flatMap((duree, i) => {
    const temperature = temperatures[i] ?? Number.NaN
    return duree > 0 && !Number.isNaN(temperature) ? [{ duree, temperature }] : []
  })
  // Each list is formatted as a whole so that its numbers share their decimals: 5, 12.5 and 3
  // become 5.0, 12.5 and 3.0.
  const textes = formatVecteurR(gardes.map(({ temperature }) => temperature))
  const paliers = formatVecteurR(gardes.map(({ duree }) => duree)).map((duree, i) => `${duree} @ ${textes[i]}`)
  return { ...valeurs, paliers: paliers.join(' ; ') }
}

const sansPalier = () =>
  refuser(
    tx(
      'Renseignez au moins un palier (durée et température).',
      'Enter at least one plateau (duration and temperature).',
    ),
  )

/** Reads "5 @ 110 ; 20 @ 121": durations in min, temperatures in °C. */
export function lire_paliers(texte: Saisie | readonly Saisie[]) {
  // Joining with the separator sends a list down the same path as a single text. A null item joins
  // as an empty piece, which the filter removes along with those of a trailing ";" or a blank
  // line.
  const morceaux = (Array.isArray(texte) ? texte.join(';') : String(texte ?? ''))
    .split(/[;\r\n]+/)
    .map(rogner)
    .filter(Boolean)
  if (morceaux.length === 0) return sansPalier()
  const temps: number[] = []
  const temperatures: number[] = []
  for (const morceau of morceaux) {
    // Only the numbers count, whatever stands between them: "20 min à 121,1 °C" gives 20 and
    // 121.1. The comma must become a point because `Number` would return NaN for "121,1".
    const nombres = (morceau.match(/-?\d+([.,]\d+)?/g) ?? []).map((nombre) => Number(nombre.replace(',', '.')))
    const [duree, temperature] = nombres
    // A third number is refused rather than ignored, since "20 @ 121 @ 5" does not say which two
    // are meant.
    if (duree === undefined || temperature === undefined || nombres.length > 2)
      return refuser(
        tx(
          'Palier illisible : « %s ». Écrivez la durée puis la température, par exemple « 20 @ 121 ».',
          'Unreadable plateau: "%s". Write the duration, then the temperature, for example "20 @ 121".',
        ),
        morceau,
      )
    // A duration of 0 is accepted and adds nothing to F0. Temperatures may be negative.
    if (duree < 0)
      return refuser(tx('Durée négative dans le palier « %s ».', 'Negative duration in the plateau "%s".'), morceau)
    temps.push(duree)
    temperatures.push(temperature)
  }
  return succes({ temps, temperatures })
}

/** F0: minutes at `Tref` that kill as much as the whole schedule; `z` is the rise that makes killing ten times faster. */
export function sterilisation_F0(
  durees: readonly Saisie[],
  degres: readonly Saisie[],
  Tref_lue: Saisie = 121.1,
  z_lu: Saisie = 10,
) {
  // The sum is NaN as soon as one of its terms is, so a single test drops a plateau that lacks
  // either number.
  const gardes = durees
    .map((duree, i) => ({ duree: num(duree), degre: num(degres[i]) }))
    .filter(({ duree, degre }) => !Number.isNaN(duree + degre))
  if (gardes.length === 0) return sansPalier()
  const Tref = valeurOuDefaut(Tref_lue, 121.1)
  const z = valeurOuDefaut(z_lu, 10)
  // z divides the exponent: zero has no quotient, and a negative value would make hotter plateaus
  // count for less.
  if (z <= 0) return refuser(tx('z doit être strictement positif.', 'z must be strictly positive.'))

  // At Tref the factor is 1, and each rise of z multiplies it by ten. At 110 °C it is 10^(−1.11) =
  // 0.078, at 121 °C 0.977 and at 115 °C 0.245.
  const letalites = gardes.map(({ degre }) => 10 ** ((degre - Tref) / z))
  // Minutes at Tref that each plateau is worth: 5 · 0.078 = 0.39, 20 · 0.977 = 19.55 and 5 · 0.245
  // = 1.23, which add up to 21.16.
  const contributions = gardes.map(({ duree }, i) => (letalites[i] ?? Number.NaN) * duree)
  // The four arrays share one index and hold only the plateaus kept above, so the count and the
  // total duration in `sorties` leave out the dropped ones.
  return succes({
    F0: contributions.reduce((somme, minutes) => somme + minutes, 0),
    letalites,
    contributions,
    temps: gardes.map(({ duree }) => duree),
    temperatures: gardes.map(({ degre }) => degre),
    Tref,
    z,
  })
}

/**
 * The defaults 121.1 and 10 also stand in `sterilisation_registre` and in `sterilisation_F0`: the
 * three places must agree.
 */
export default definirCalcul({
  id: 'sterilisation',
  nom: tx('Stérilisation (valeur F0)', 'Sterilisation (F0 value)'),
  icone: 'shield-virus',
  couleur: '#EF4444',
  champs: [
    essentiel(
      'paliers',
      tx(
        'Paliers : durée (min) @ température (°C), séparés par « ; »',
        'Plateaus: duration (min) @ temperature (°C), separated by ";"',
      ),
      '5 @ 110 ; 20 @ 121 ; 5 @ 115',
    ),
    avance('Tref', 'Tref (°C)', 121.1),
    avance('z', 'z (°C)', 10),
  ],
  calc: sterilisation_registre,
  sorties: [
    [tx('Valeur F0 (min)', 'F0 value (min)'), (r) => r.F0],
    [tx('Marge / 3 min', 'Margin / 3 min'), (r) => r.F0 / 3],
    [tx('Nombre de paliers', 'Number of plateaus'), (r) => r.temps.length],
    [tx('Durée totale du barème (min)', 'Total duration of the schedule (min)'), (r) => arithmetiqueNA.somme(r.temps)],
  ],
  graphe: ['.svg_profil_sterilisation', grapheSterilisation],
  guide: {
    objet: tx(
      "Vérifier qu'un <b>barème de stérilisation</b> détruit assez de spores : la valeur <b>F0</b> est la durée à 121,1 °C qui aurait le même effet.",
      'Check that a <b>sterilisation schedule</b> kills enough spores: the <b>F0</b> value is the time at 121.1 °C that would have the same effect.',
    ),
    nomenclature: [
      [
        'paliers',
        tx(
          'Durée et température de chaque palier, dans le produit',
          'Duration and temperature of each plateau, inside the product',
        ),
        'min @ °C',
      ],
      ['Tref', tx('Température de référence', 'Reference temperature'), '°C'],
      [
        'z',
        tx(
          'Élévation de température qui divise par dix le temps de destruction',
          'Temperature rise that cuts the killing time to a tenth',
        ),
        '°C',
      ],
    ],
    formules: ['L<sub>i</sub> = 10<sup>(T<sub>i</sub> − Tref) / z</sup>', 'F0 = Σ L<sub>i</sub> · t<sub>i</sub>'],
    resultats: [
      tx(
        "Un aliment peu acide demande au moins <b>F0 = 3 min</b> contre <i>Clostridium botulinum</i> : la marge doit dépasser 1. L'usage retient souvent 6 min et plus.",
        'A low-acid food needs at least <b>F0 = 3 min</b> against <i>Clostridium botulinum</i>: the margin must exceed 1. Common practice is 6 min and more.',
      ),
      tx(
        "Entrez les températures mesurées <b>au point le plus froid du produit</b>, non celles de l'autoclave.",
        'Enter the temperatures measured <b>at the coldest point of the product</b>, not those of the retort.',
      ),
    ],
    exemple: tx(
      '5 min à 110 °C, 20 min à 121 °C puis 5 min à 115 °C, avec z = 10 °C : F0 = 21,16 min, soit 7,05 fois le minimum de 3 min.',
      '5 min at 110 °C, 20 min at 121 °C, then 5 min at 115 °C, with z = 10 °C: F0 = 21.16 min, or 7.05 times the minimum of 3 min.',
    ),
  },
})
