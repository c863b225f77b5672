/*
 * Sizes a thickener from the water it must release: the feed and underflow percentages become
 * dilutions, their difference times the solids rate gives the overflow, and the overflow divided
 * by the settling velocity gives the area. Diameter, unit area and solids flux all follow from
 * that one area, so a change to it reaches each of them. The default export ties the function to
 * its form, with results read by key in sorties.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'

/**
 * Shared by feed and underflow. The percentage divides in the dilution, so it must be above zero,
 * and the ceiling of 99 keeps some water in both streams.
 */
const SOLIDES = { positif: true, max: 99 }

/** Thickener area by the unit-area method: Ms kg/h of solids from C0 to Cu, % by mass, settling at v, m/h. */
export function epaississeur_surface(Ms: Saisie, C0: Saisie, Cu: Saisie, v: Saisie, marge: Saisie = 1.25) {
  const e = controler({
    Ms: [Ms, tx('le débit de solides', 'the solids rate'), POSITIF],
    C0: [C0, tx("les solides à l'alimentation", 'the solids in the feed'), SOLIDES],
    Cu: [Cu, tx('les solides à la sousverse', 'the solids in the underflow'), SOLIDES],
    v: [v, tx('la vitesse de sédimentation', 'the settling velocity'), POSITIF],
    marge: [marge, tx('le facteur de sécurité', 'the safety factor'), POSITIF],
  })
  if (!e.ok) return e
  // Equal percentages would release no water: the area would be 0 and the flux below would divide
  // by it. A thinner underflow would make the area negative and its square root NaN.
  if (e.Cu <= e.C0)
    return refuser(
      tx("La sousverse doit être plus épaisse que l'alimentation.", 'The underflow must be thicker than the feed.'),
    )
  // Dilutions, in kg of water per kg of solids. They can be subtracted because the solids rate is
  // the same in both streams, which percentages would not allow. For 12% and 60%: 88 / 12 = 7.333
  // and 40 / 60 = 0.667.
  const F0 = (100 - e.C0) / e.C0
  const Fu = (100 - e.Cu) / e.Cu
  // The water freed, in kg/h, becomes m³/h at 1000 kg per m³: 100,000 × 6.667 / 1000 = 666.67.
  // This counts all solids as leaving by the underflow.
  const Q_surverse = (e.Ms * (F0 - Fu)) / 1000
  // The area at which the water rises just as fast as the solids settle, 666.67 / 1.5 = 444.4 m²,
  // then stretched by the safety factor to 555.56 m². The factor enlarges the area only and leaves
  // the overflow as it is.
  const A = (Q_surverse / e.v) * e.marge
  // Tonnes a day, the unit both UA and flux are quoted in: 100,000 kg/h gives 2,400.
  const t_jour = (e.Ms * 24) / 1000
  // D is the diameter of a circle of area A, 26.6 m for 555.56 m². UA and flux are reciprocals of
  // each other, 0.2315 and 4.32, and both include the safety factor.
  return succes({ F0, Fu, A, D: Math.sqrt((4 * A) / Math.PI), UA: A / t_jour, flux: t_jour / A, Q_surverse })
}

export default definirCalcul({
  id: 'epaississeur_surface',
  nom: tx('Épaississeur (surface unitaire)', 'Thickener (unit area)'),
  icone: 'arrows-to-circle',
  couleur: '#3B82F6',
  champs: [
    essentiel('Ms', tx('Ms — solides (kg/h)', 'Ms — solids (kg/h)'), 100000, { flux_in: true }),
    essentiel('C0', tx("Solides à l'alimentation (%)", 'Solids in the feed (%)'), 12),
    essentiel('Cu', tx('Solides à la sousverse (%)', 'Solids in the underflow (%)'), 60),
    essentiel('v', tx('Vitesse de sédimentation (m/h)', 'Settling velocity (m/h)'), 1.5),
    avance('marge', tx('Facteur de sécurité', 'Safety factor'), 1.25),
  ],
  calc: (v) => epaississeur_surface(v.Ms, v.C0, v.Cu, v.v, v.marge),
  sorties: [
    [tx('Surface (m²)', 'Area (m²)'), (r) => r.A],
    [tx('Diamètre (m)', 'Diameter (m)'), (r) => r.D],
    [tx('Surface unitaire (m² par t/j)', 'Unit area (m² per t/d)'), (r) => r.UA],
    [tx('Flux de solides (t/m²/j)', 'Solids flux (t/m²/d)'), (r) => r.flux],
    [tx('Surverse récupérée (m³/h)', 'Overflow recovered (m³/h)'), (r) => r.Q_surverse],
  ],
  guide: {
    objet: tx(
      "Trouver la <b>surface d'un épaississeur</b> : l'eau doit y monter moins vite que les solides ne descendent.",
      'Find the <b>area of a thickener</b>: the water must rise in it more slowly than the solids sink.',
    ),
    nomenclature: [
      ['Ms', tx('Débit de solides secs', 'Flow of dry solids'), 'kg/h'],
      ['C0', tx("Solides de l'alimentation, en masse", 'Solids of the feed, by mass'), '%'],
      ['Cu', tx('Solides de la sousverse, en masse', 'Solids of the underflow, by mass'), '%'],
      ['v', tx("Descente de l'interface en éprouvette", 'Fall of the interface in a test cylinder'), 'm/h'],
      ['F', tx("Dilution : kg d'eau par kg de solide", 'Dilution: kg of water per kg of solid'), '-'],
      ['A', tx("Surface de l'épaississeur", 'Area of the thickener'), 'm²'],
    ],
    formules: [
      'F<sub>0</sub> = (100 − C0) / C0, F<sub>u</sub> = (100 − Cu) / Cu',
      tx(
        'A = sécurité · Ms · (F<sub>0</sub> − F<sub>u</sub>) / (1 000 · v)',
        'A = safety · Ms · (F<sub>0</sub> − F<sub>u</sub>) / (1,000 · v)',
      ),
    ],
    resultats: [
      tx(
        "Mesurez la vitesse <b>avec le floculant de l'usine</b> : il la multiplie par cinq à dix.",
        'Measure the velocity <b>with the flocculant of the plant</b>: it makes it five to ten times faster.',
      ),
      tx(
        "La surverse est l'eau rendue à l'usine : elle se compte dans le bilan d'eau.",
        'The overflow is the water given back to the plant: it counts in the water balance.',
      ),
    ],
    exemple: tx(
      "100 t/h de solides épaissis de 12 à 60 %, à 1,5 m/h, demandent 556 m², soit 26,6 m de diamètre. 667 m³/h d'eau claire reviennent à l'usine.",
      '100 t/h of solids thickened from 12 to 60% at 1.5 m/h need 556 m², or a diameter of 26.6 m. 667 m³/h of clear water go back to the plant.',
    ),
  },
})
