/*
 * Counts the tanks needed to hold a slurry for a wanted time. The solids rate and percentage give
 * the water, solids and water together give the slurry flow, and flow times stretched time gives
 * the volume, which is cut into whole tanks. The time is then worked out again from the rounded
 * number of tanks, to show what the plant really gets. The default export ties this to a form,
 * whose outputs read the result by key.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, entierAuDessus, POSITIF, type Saisie, succes } from '../noyau/index.ts'

/**
 * Tanks that hold a slurry of Ms kg/h of solids for t minutes; p in % by mass, rho_s in kg/m³, volumes in m³.
 * `facteur` stretches a laboratory time to the plant, `remplissage` is the part of a tank in use.
 */
export function sejour_pulpe(
  Ms: Saisie,
  p: Saisie,
  rho_s: Saisie,
  t: Saisie,
  V_cellule: Saisie,
  facteur: Saisie = 2,
  remplissage: Saisie = 0.85,
) {
  // Two scales live side by side: p is a percentage up to 99, so that some water is left, while
  // remplissage is a fraction up to 1. Both are divisors below, as are the density and the tank
  // volume, hence the demand for positive values.
  const e = controler({
    Ms: [Ms, tx('le débit de solides', 'the solids rate'), POSITIF],
    p: [p, tx('le pourcentage de solides', 'the percentage of solids'), { positif: true, max: 99 }],
    rho_s: [rho_s, tx('la masse volumique du solide', 'the density of the solid'), POSITIF],
    t: [t, tx('le temps de séjour', 'the residence time'), POSITIF],
    V_cellule: [V_cellule, tx("le volume d'une cuve", 'the volume of a tank'), POSITIF],
    facteur: [facteur, tx("le facteur d'échelle", 'the scale-up factor'), POSITIF],
    remplissage: [remplissage, tx('le taux de remplissage', 'the filling'), { positif: true, max: 1 }],
  })
  if (!e.ok) return e
  // Water in kg/h, as total slurry less solids: at 33%, 100,000 / 0.33 − 100,000 = 203,030.
  const eau = e.Ms / (e.p / 100) - e.Ms
  // Volumes of solids and water are added, the water at 1000 kg per m³: 35.71 + 203.03 = 238.74
  // m³/h. The density of the solid therefore matters less as the slurry gets thinner.
  const Q_pulpe = e.Ms / e.rho_s + eau / 1000
  // t is in minutes and the flow in m³ per hour, hence the 60. Dividing by remplissage makes this
  // the gross volume of the tanks, not that of the slurry: 20 / 60 × 238.74 × 2 / 0.85 = 187.25
  // m³.
  const V_requis = ((e.t / 60) * Q_pulpe * e.facteur) / e.remplissage
  // Both volumes are gross here, so the filling must not be applied again. 187.25 / 50 = 3.75
  // makes 4 tanks, while an exact multiple adds none: 11 m³ in tanks of 1.1 m³ must stay at 10.
  const n_cellules = entierAuDessus(V_requis / e.V_cellule)
  // t_installe runs the sizing backwards with whole tanks, and here the filling does come back,
  // since only the useful part holds slurry: 60 × 4 × 50 × 0.85 / 238.74 = 42.72 min. It still
  // contains the scale-up factor, so it compares with 20 × 2 = 40 min and not with t alone.
  // Rounding up keeps it at or above that target.
  return succes({
    Q_pulpe,
    V_requis,
    n_cellules,
    t_installe: (60 * n_cellules * e.V_cellule * e.remplissage) / Q_pulpe,
    dilution: eau / e.Ms,
  })
}

export default definirCalcul({
  id: 'sejour_pulpe',
  nom: tx('Temps de séjour et volume de cuves', 'Residence time and tank volume'),
  icone: 'hourglass-half',
  couleur: '#0EA5E9',
  champs: [
    essentiel('Ms', tx('Ms — solides (kg/h)', 'Ms — solids (kg/h)'), 100000, { flux_in: true }),
    essentiel('p', tx('Solides en masse (%)', 'Solids by mass (%)'), 33),
    essentiel('t', tx('t — temps de séjour visé (min)', 't — residence time wanted (min)'), 20),
    essentiel('V_cellule', tx("Volume d'une cuve (m³)", 'Volume of a tank (m³)'), 50),
    avance('rho_s', tx('rho_s — solide (kg/m³)', 'rho_s — solid (kg/m³)'), 2800),
    avance('facteur', tx("Facteur d'échelle laboratoire → usine", 'Scale-up factor laboratory → plant'), 2),
    avance('remplissage', tx('Taux de remplissage utile (0-1)', 'Useful filling (0-1)'), 0.85),
  ],
  // The function takes rho_s third, before t and V_cellule, whereas its field comes after them;
  // the order of this call follows the function.
  calc: (v) => sejour_pulpe(v.Ms, v.p, v.rho_s, v.t, v.V_cellule, v.facteur, v.remplissage),
  sorties: [
    [tx('Débit de pulpe (m³/h)', 'Slurry flow rate (m³/h)'), (r) => r.Q_pulpe],
    [tx('Volume requis (m³)', 'Volume needed (m³)'), (r) => r.V_requis],
    [tx('Nombre de cuves', 'Number of tanks'), (r) => r.n_cellules],
    [tx('Temps de séjour installé (min)', 'Residence time installed (min)'), (r) => r.t_installe],
    [tx("Dilution (kg d'eau par kg de solide)", 'Dilution (kg of water per kg of solid)'), (r) => r.dilution],
  ],
  guide: {
    objet: tx(
      'Compter les <b>cuves</b> de flottation, de lixiviation ou de conditionnement qui donnent à la pulpe son <b>temps de séjour</b>.',
      'Count the flotation, leaching or conditioning <b>tanks</b> that give the slurry its <b>residence time</b>.',
    ),
    nomenclature: [
      ['Ms', tx('Débit de solides secs', 'Flow of dry solids'), 'kg/h'],
      ['p', tx('Solides dans la pulpe, en masse', 'Solids in the slurry, by mass'), '%'],
      ['t', tx('Temps de séjour mesuré au laboratoire', 'Residence time measured in the laboratory'), 'min'],
      [
        'k',
        tx("Facteur d'échelle entre le laboratoire et l'usine", 'Scale-up factor between laboratory and plant'),
        '-',
      ],
      [
        'u',
        tx("Part utile d'une cuve, sans l'air ni les internes", 'Useful part of a tank, without air and internals'),
        '-',
      ],
      ['Q', tx('Débit de pulpe', 'Slurry flow rate'), 'm³/h'],
    ],
    formules: [
      tx(
        'Q = Ms / rho_s + eau / 1 000, eau = Ms · (100 − p) / p',
        'Q = Ms / rho_s + water / 1,000, water = Ms · (100 − p) / p',
      ),
      'V = t · Q · k / u',
      tx("Cuves = V / volume d'une cuve, arrondi au-dessus", 'Tanks = V / volume of a tank, rounded up'),
    ],
    resultats: [
      tx(
        "Le temps installé se compare à <b>k · t</b> : le facteur d'échelle de 2 couvre le mélange moins parfait des grandes cuves.",
        'Compare the time installed with <b>k · t</b>: the scale-up factor of 2 covers the less perfect mixing of large tanks.',
      ),
      tx(
        'Gardez au moins <b>quatre cuves en série</b> : une seule laisserait une part de la pulpe sortir trop tôt.',
        'Keep at least <b>four tanks in series</b>: a single one would let part of the slurry out too early.',
      ),
    ],
    exemple: tx(
      '100 t/h de solides à 33 % font 238,7 m³/h de pulpe. 20 min au laboratoire demandent 187 m³, soit 4 cuves de 50 m³.',
      '100 t/h of solids at 33% make 238.7 m³/h of slurry. 20 min in the laboratory need 187 m³, or 4 tanks of 50 m³.',
    ),
  },
})
