/*
 * Works out two unrelated ways to disinfect in one call: a chemical one, where concentration times
 * contact time must reach a target, and one by UV light, where intensity times exposure must reach
 * a dose. The concentration and its target are required and a failed check on them ends the call,
 * so the UV figure also needs them to be valid. The actual contact time and the UV inputs are
 * optional and affect just their own figures. The form definition shows the three results side by
 * side and leaves the comparison with the target to the reader.
 */
import { tx } from '#commun/index.ts'
import { definirCalcul, essentiel } from '../definition.ts'
import { arithmetiqueNA, controler, num, POSITIF, type Saisie, succes } from '../noyau/index.ts'

const { nombre } = arithmetiqueNA

/** Contact time that a disinfectant needs, min, and exposure to UV light, s; C in mg/L, I in mW/cm², doses in their products. */
export function desinfection_CT(C: Saisie, CT_cible: Saisie, t?: Saisie, I?: Saisie, D_cible?: Saisie) {
  // C is checked because it divides the target below. The labels are what a message about a bad
  // input can name, hence the wording with an article.
  const e = controler({
    C: [C, tx('la concentration C', 'the concentration C'), POSITIF],
    CT_cible: [CT_cible, tx('la cible CT', 'the target CT'), POSITIF],
  })
  if (!e.ok) return e
  // Read once and kept, because the value is both tested and used as a divisor.
  const intensite = num(I)
  // The chemical time is in minutes and the UV time in seconds, since 1 mW/cm² held for 1 s gives
  // 1 mJ/cm². By default 2 / 50 = 0.04 min are required, 50 · 1 = 50 mg·min/L are reached and 40 /
  // 10 = 4 s of UV are needed. An intensity of 0 or below yields null for the UV time instead of a
  // division, and the other two figures still come out.
  return succes({
    t_requis: e.CT_cible / e.C,
    CT_obtenu: nombre(e.C * num(t)),
    t_UV_requis: intensite > 0 ? nombre(num(D_cible) / intensite) : null,
  })
}

export default definirCalcul({
  id: 'desinfection_CT',
  nom: tx('Désinfection (CT / UV)', 'Disinfection (CT / UV)'),
  icone: 'soap',
  couleur: '#0D9488',
  champs: [
    essentiel('C', 'Concentration C (mg/L)', 50),
    essentiel('CT_cible', tx('Cible CT (mg.min/L)', 'Target CT (mg.min/L)'), 2),
    essentiel('t', tx('Temps contact (min)', 'Contact time (min)'), 1),
    essentiel('I', tx('Intensité UV (mW/cm²)', 'UV intensity (mW/cm²)'), 10),
    essentiel('D_cible', tx('Dose UV cible (mJ/cm²)', 'Target UV dose (mJ/cm²)'), 40),
  ],
  // The units of the fields are those of the function, so nothing is converted here; a field in
  // other units would need its conversion at this point.
  calc: (v) => desinfection_CT(v.C, v.CT_cible, v.t, v.I, v.D_cible),
  sorties: [
    [tx('Temps requis (min)', 'Time required (min)'), (r) => r.t_requis],
    [tx('CT obtenu (mg.min/L)', 'CT reached (mg.min/L)'), (r) => r.CT_obtenu],
    [tx('Temps UV requis (s)', 'UV time required (s)'), (r) => r.t_UV_requis],
  ],
  guide: {
    objet: tx(
      "Vérifier qu'une <b>désinfection</b> dure assez longtemps, au chlore ou à la lampe UV.",
      'Check that a <b>disinfection</b> lasts long enough, with chlorine or a UV lamp.',
    ),
    nomenclature: [
      [
        'C',
        tx(
          'Concentration du désinfectant en fin de contact',
          'Concentration of the disinfectant at the end of the contact',
        ),
        'mg/L',
      ],
      [
        'CT_cible',
        tx(
          'Concentration · temps à atteindre pour le germe visé',
          'Concentration · time to reach for the germ in question',
        ),
        'mg·min/L',
      ],
      ['t', tx('Temps de contact réel', 'Actual contact time'), 'min'],
      ['I', tx('Intensité de la lampe UV sur le produit', 'Intensity of the UV lamp on the product'), 'mW/cm²'],
      ['D_cible', tx('Dose UV à atteindre', 'UV dose to reach'), 'mJ/cm²'],
    ],
    formules: [
      tx('t requis = CT_cible / C', 't required = CT_cible / C'),
      tx('CT obtenu = C · t', 'CT reached = C · t'),
      tx('t UV = D_cible / I', 'UV t = D_cible / I'),
    ],
    resultats: [
      tx(
        'Le <b>CT obtenu</b> doit dépasser la cible. Elle dépend du germe, du pH et de la température : prenez-la dans les tables du désinfectant.',
        'The <b>CT reached</b> must exceed the target. It depends on the germ, the pH and the temperature: take it from the tables of the disinfectant.',
      ),
      tx(
        "Les UV n'agissent que là où la lumière passe : filtrez une eau trouble et nettoyez la gaine de la lampe.",
        'UV acts only where the light gets through: filter cloudy water and clean the sleeve of the lamp.',
      ),
    ],
    exemple: tx(
      '50 mg/L pour un CT de 2 : 0,04 min suffisent, et une minute donne 50 mg·min/L. 40 mJ/cm² sous 10 mW/cm² demandent 4 s.',
      '50 mg/L for a CT of 2: 0.04 min is enough, and one minute gives 50 mg·min/L. 40 mJ/cm² under 10 mW/cm² take 4 s.',
    ),
  },
})
