/*
 * Finds which species of a metal is stable at a given pH and potential, and where along each axis
 * that changes. `eh_ph` looks the metal up, checks the numbers and turns the concentration into an
 * activity; `stable_eh_ph` then ranks the species by free energy, and `premier` repeats that
 * ranking along a scale to find a limit. The result also carries the polygons and the settings of
 * the diagram, beside the figures listed as outputs. Species are named by rank, counted from 1, so
 * reading the `especes` array takes rank − 1.
 */
import { tx } from '#commun/index.ts'
import { definirCalcul, essentiel } from '../definition.ts'
import { grapheEhPh } from '../graphes/eh_ph.ts'
import { controler, refuser, type Saisie, succes } from '../noyau/index.ts'
import { domaine_eh_ph, especes_eh_ph, stable_eh_ph } from './especes.ts'

/**
 * Built once when the module loads; it serves both the lookup in `eh_ph` and the list of choices
 * in the form.
 */
const METAUX = especes_eh_ph()

/** What a metal does at a working point, C g/L of it being dissolved, and the domains of its diagram. */
export function eh_ph(metal: Saisie = 'cuivre', C: Saisie = 6, pH: Saisie = 1.8, Eh: Saisie = 0.45) {
  // The metal is a key and not a number, so it is looked up apart from `controler`, and before it:
  // with an unknown metal and a bad concentration, the metal is what gets reported.
  const choisi = METAUX.get(String(metal))
  if (!choisi) return refuser(tx('Métal inconnu.', 'Unknown metal.'))
  const e = controler({
    C: [C, tx('le métal dissous', 'the dissolved metal'), { positif: true, max: 200 }],
    pH: [pH, tx('le pH', 'the pH'), { min: -2, max: 16 }],
    Eh: [Eh, tx('le potentiel', 'the potential'), { min: -3, max: 3 }],
  })
  if (!e.ok) return e
  const { nom, M, Emin, Emax, especes } = choisi
  // g/L over g/mol gives mol/L, taken as the activity: 6 / 63.546 = 0.0944 for copper, whose
  // logarithm is about −2.36. `C` must be above 0 for that logarithm to exist.
  const activite = e.C / M
  const ln_act = Math.log(activite)
  // `stable_eh_ph` works on lists of points; this wraps one point and takes its one answer.
  const stable = (pH: number, E: number) => stable_eh_ph(especes, [pH], [E], ln_act)[0] ?? 1
  const dissoute = (rang: number) => especes[rang - 1]?.aq ?? false
  const indice = stable(e.pH, e.Eh)

  // Each limit is searched along one axis while the other stays at the working point, so `E_diss`
  // moves with the pH entered and `pH_prec` with the potential entered. `pH_prec` is null when
  // nothing is dissolved at pH −1, where the scale starts, as for copper at −1 V: there is no ion
  // to precipitate. `domaines` keeps one entry per species, null for one that is stable nowhere,
  // so its indexes match those of `especes`.
  return succes({
    metal: String(metal),
    nom,
    espece: especes[indice - 1]?.nom ?? '',
    indice,
    soluble: dissoute(indice) ? 1 : 0,
    // the metal itself is species 1
    E_diss: premier(
      { debut: Emin - 0.5, fin: Emax + 0.5, pas: 0.0005 },
      (E) => stable(e.pH, E),
      (rang) => rang !== 1,
    ),
    pH_prec: dissoute(stable(-1, e.Eh))
      ? premier(
          { debut: -1, fin: 15, pas: 0.002 },
          (pH) => stable(pH, e.Eh),
          (rang) => !dissoute(rang),
        )
      : null,
    activite,
    pH: e.pH,
    Eh: e.Eh,
    C: e.C,
    E_ox_eau: 1.229 - 0.05916 * e.pH,
    E_red_eau: -0.05916 * e.pH,
    especes,
    Emin,
    Emax,
    ln_act,
    domaines: especes.map((_, i) => domaine_eh_ph(especes, i + 1, ln_act, Emin, Emax)),
  })
}

/**
 * Both ends belong to the scale, `fin` must not lie below `debut`, and `pas` must be above 0.
 */
interface Echelle {
  debut: number
  fin: number
  /**
   * Also the precision of the answer: the limit returned is the first step at or past the true
   * one, so it can be too high by up to one step.
   */
  pas: number
}

/** The first step of a scale where the stable species is a wanted one; null when there is none. */
function premier(
  { debut, fin, pas }: Echelle,
  stable: (valeur: number) => number,
  voulue: (rang: number) => boolean,
): number | null {
  // The tiny addition makes up for a division that falls just short of a whole number, which would
  // drop the last step. From −1 to 15 by 0.002 there are 8000 intervals, hence 8001 steps.
  const nombre = Math.trunc((fin - debut) / pas + 1e-10) + 1
  // Multiplying the index avoids the rounding that repeated additions pile up, and the cap keeps
  // the last step from going past `fin`.
  const valeur = (i: number) => Math.min(debut + i * pas, fin)
  let i = 0
  while (i < nombre) {
    const rang = stable(valeur(i))
    if (voulue(rang)) return valeur(i)
    // a species holds one stretch of the scale: on to its end, by halves
    let apres = nombre
    // On entry and after each turn, step `i` belongs to `rang`, while `apres` is either a step of
    // another species or the end of the scale. Halving is valid because the free energies are
    // linear along an axis, so a species that has stopped being the lowest does not come back. For
    // copper at pH 1.8 it closes on steps 3618 and 3619, and the latter gives −1.5 + 3619 · 0.0005
    // = 0.3095 V.
    while (apres - i > 1) {
      const milieu = Math.floor((i + apres) / 2)
      if (stable(valeur(milieu)) === rang) i = milieu
      else apres = milieu
    }
    // `apres` is at least `i + 1`, so the outer loop moves on each time. When the species holds to
    // the end of the scale, this is `nombre` and the loop stops.
    i = apres
  }
  return null
}

/**
 * The choices run from displayed name to key, the reverse of the map, so that the value received
 * by `calc` is a key that `METAUX` knows. Two metals with the same name would collapse into one
 * choice.
 */
export default definirCalcul({
  id: 'eh_ph',
  nom: tx('Diagramme potentiel-pH (Cu, Co, Fe, Mn)', 'Potential-pH diagram (Cu, Co, Fe, Mn)'),
  icone: 'chart-area',
  couleur: '#8B5CF6',
  champs: [
    essentiel('metal', tx('Métal', 'Metal'), 'cuivre', {
      choix: Object.fromEntries([...METAUX].map(([id, { nom }]) => [nom, id])),
    }),
    essentiel('C', tx('Métal dissous (g/L)', 'Dissolved metal (g/L)'), 6),
    essentiel('pH', tx('pH du point de marche', 'pH of the working point'), 1.8),
    essentiel(
      'Eh',
      tx("Potentiel du point de marche (V par rapport à l'ESH)", 'Potential of the working point (V against the SHE)'),
      0.45,
    ),
  ],
  // The tests read the outputs below by position, so a new one is best added at the end.
  calc: (v) => eh_ph(v.metal, v.C, v.pH, v.Eh),
  sorties: [
    [
      tx('Métal en solution au point de marche (1 oui, 0 non)', 'Metal in solution at the working point (1 yes, 0 no)'),
      (r) => r.soluble,
    ],
    [
      tx('Potentiel de dissolution au pH du point (V)', 'Dissolution potential at the pH of the point (V)'),
      (r) => r.E_diss,
    ],
    [
      tx('pH de précipitation au potentiel du point', 'Precipitation pH at the potential of the point'),
      (r) => r.pH_prec,
    ],
    [tx('Activité des ions dissous (mol/L)', 'Activity of the dissolved ions (mol/L)'), (r) => r.activite],
    [
      tx("Limite d'oxydation de l'eau au pH du point (V)", 'Oxidation limit of water at the pH of the point (V)'),
      (r) => r.E_ox_eau,
    ],
    [
      tx("Limite de réduction de l'eau au pH du point (V)", 'Reduction limit of water at the pH of the point (V)'),
      (r) => r.E_red_eau,
    ],
  ],
  graphe: ['.svg_eh_ph', grapheEhPh],
  guide: {
    objet: tx(
      "Lire ce que devient un métal dans l'eau : <b>dissous, oxydé ou intact</b>, selon le <b>pH</b> et le <b>potentiel</b>. C'est la carte de la lixiviation et de la précipitation.",
      'Read what becomes of a metal in water: <b>dissolved, oxidised or intact</b>, after the <b>pH</b> and the <b>potential</b>. It is the map of leaching and precipitation.',
    ),
    nomenclature: [
      ['C', tx('Métal dissous dans la solution', 'Metal dissolved in the solution'), 'g/L'],
      ['pH', tx('Acidité de la solution', 'Acidity of the solution'), '-'],
      [
        'Eh',
        tx(
          "Potentiel d'oxydoréduction, électrode standard à hydrogène (ESH)",
          'Redox potential, standard hydrogen electrode (SHE)',
        ),
        'V',
      ],
      ['G', tx("Énergie libre de formation de l'espèce", 'Free energy of formation of the species'), 'kJ/mol'],
    ],
    formules: [
      'a M + b H₂O → M<sub>a</sub>O<sub>b</sub>H<sub>c</sub><sup>z</sup> + (2b − c) H⁺ + n e⁻, n = z + 2b − c',
      'g = (G − b · G<sub>H₂O</sub> + R · T · ln C − ln 10 · R · T · (2b − c) · pH − n · F · Eh) / a',
      tx("L'espèce stable est celle dont g est le plus bas", 'The stable species is the one whose g is the lowest'),
      tx(
        'O₂ / H₂O : 1,229 − 0,0592 · pH ; H₂O / H₂ : −0,0592 · pH',
        'O₂ / H₂O: 1.229 − 0.0592 · pH; H₂O / H₂: −0.0592 · pH',
      ),
    ],
    resultats: [
      tx(
        "Pour <b>lixivier</b>, placez le point dans un domaine d'ion, entre les deux lignes de l'eau ; pour <b>précipiter</b>, montez le pH au-delà de la valeur donnée.",
        'To <b>leach</b>, place the point in the domain of an ion, between the two lines of water; to <b>precipitate</b>, raise the pH above the value given.',
      ),
      tx(
        'Le diagramme dit ce qui est <b>possible</b>, non la vitesse : une réaction permise peut rester lente.',
        'The diagram tells what is <b>possible</b>, not how fast: a reaction that is allowed may still be slow.',
      ),
      tx(
        "Il vaut pour l'eau pure à 25 °C : sulfures, chlorures, ammoniac et carbonates changent les domaines.",
        'It holds for pure water at 25 °C: sulphides, chlorides, ammonia and carbonates change the domains.',
      ),
      tx(
        "Énergies libres des tables thermodynamiques usuelles ; l'activité des ions est prise égale à leur concentration.",
        'Free energies from the usual thermodynamic tables; the activity of the ions is taken as their concentration.',
      ),
    ],
    exemple: tx(
      'À pH 1,8 et 0,45 V, 6 g/L de cuivre restent en solution sous forme de Cu²⁺. Le métal se dissout au-dessus de 0,31 V, et CuO précipite au-delà de pH 4,19.',
      'At pH 1.8 and 0.45 V, 6 g/L of copper stay in solution as Cu²⁺. The metal dissolves above 0.31 V, and CuO precipitates above pH 4.19.',
    ),
  },
})
