/*
 * Works out the split of an ore between concentrate and tailings from one flow and three grades.
 * Conservation of total mass and of metal fixes the share of the feed that goes to the
 * concentrate, and the other results derive from that share. Two refusals come before the
 * arithmetic and keep the share strictly between 0 and 1. The default export binds the function to
 * its form and passes the concentrate on as outgoing flow.
 */
import { tx } from '#commun/index.ts'
import { definirCalcul, essentiel } from '../definition.ts'
import { controler, NON_NEGATIF, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'

/** Two-product balance of a concentrator: feed F, kg/h, and the grades of feed f, concentrate c and tailings t, %. */
export function teneur_recuperation(F: Saisie, f: Saisie, c: Saisie, t: Saisie) {
  // Only the tailings grade may be 0: tailings without metal are a valid case and give a recovery
  // of 100%. The feed grade divides in the recovery, so it has to be positive.
  const e = controler({
    F: [F, tx("le débit d'alimentation", 'the feed rate'), POSITIF],
    f: [f, tx("la teneur d'alimentation", 'the feed grade'), POSITIF],
    c: [c, tx('la teneur du concentré', 'the concentrate grade'), POSITIF],
    t: [t, tx('la teneur du rejet', 'the tailings grade'), NON_NEGATIF],
  })
  if (!e.ok) return e
  // The next check would also catch this case, since no feed grade fits between limits that are
  // equal or reversed. Testing it first gives the message that names the real cause.
  if (e.c <= e.t)
    return refuser(
      tx(
        'La teneur du concentré doit dépasser celle du rejet.',
        'The concentrate grade must exceed the tailings grade.',
      ),
    )
  // Both limits are excluded. At f = t the share would be 0 and the ratio 1 / part infinite; at f
  // = c the whole feed would count as concentrate.
  if (e.f <= e.t || e.f >= e.c)
    return refuser(
      tx(
        "La teneur d'alimentation doit se situer entre celle du rejet et celle du concentré.",
        'The feed grade must lie between those of the tailings and of the concentrate.',
      ),
    )
  // From F = C + rejet and F · f = C · c + rejet · t, solved for C / F. With 2.5, 25 and 0.35%:
  // 2.15 / 24.65 = 0.08722.
  const part = (e.f - e.t) / (e.c - e.t)
  const C = part * e.F
  // R compares metal, not mass: 0.08722 × 25 / 2.5 makes 87.22% recovered from only 8.72% of the
  // weight. Given the checks above it cannot pass 100, apart from rounding. The tailings are the
  // remainder of the feed, so both products add up to F: 8,722.1 + 91,277.9 = 100,000 kg/h.
  return succes({ K: 100 * part, C, R: (100 * part * e.c) / e.f, rejet: e.F - C, ratio: 1 / part })
}

export default definirCalcul({
  id: 'teneur_recuperation',
  nom: tx('Teneur, récupération et rapport de concentration', 'Grade, recovery and concentration ratio'),
  icone: 'gem',
  couleur: '#0EA5E9',
  champs: [
    essentiel('F', tx('F — alimentation (kg/h)', 'F — feed (kg/h)'), 100000, { flux_in: true }),
    essentiel('f', tx("f — teneur de l'alimentation (%)", 'f — grade of the feed (%)'), 2.5),
    essentiel('c', tx('c — teneur du concentré (%)', 'c — grade of the concentrate (%)'), 25),
    essentiel('t', tx('t — teneur du rejet (%)', 't — grade of the tailings (%)'), 0.35),
  ],
  // F and f are separate inputs that differ only by case: the feed rate in kg/h and its grade in
  // %.
  calc: (v) => teneur_recuperation(v.F, v.f, v.c, v.t),
  sorties: [
    [tx('Concentré (kg/h)', 'Concentrate (kg/h)'), (r) => r.C],
    [tx('Rejet (kg/h)', 'Tailings (kg/h)'), (r) => r.rejet],
    [tx('Rendement poids (%)', 'Weight yield (%)'), (r) => r.K],
    [tx('Récupération du métal (%)', 'Metal recovery (%)'), (r) => r.R],
    [tx('Rapport de concentration', 'Concentration ratio'), (r) => r.ratio],
  ],
  // Only the concentrate goes on, in kg/h like the incoming F; the tailings remain a displayed
  // result.
  flux_out: (r) => r.C,
  guide: {
    objet: tx(
      'Déduire de <b>trois analyses</b> le concentré produit et la <b>récupération</b> du métal, sans peser le concentré.',
      'Derive from <b>three assays</b> the concentrate produced and the <b>recovery</b> of the metal, without weighing the concentrate.',
    ),
    nomenclature: [
      ['F', tx('Débit de minerai sec', 'Flow of dry ore'), 'kg/h'],
      ['f', tx("Teneur en métal de l'alimentation", 'Metal grade of the feed'), '%'],
      ['c', tx('Teneur en métal du concentré', 'Metal grade of the concentrate'), '%'],
      ['t', tx('Teneur en métal du rejet', 'Metal grade of the tailings'), '%'],
      ['C', tx('Débit de concentré', 'Flow of concentrate'), 'kg/h'],
      ['R', tx('Part du métal qui part dans le concentré', 'Share of the metal that goes into the concentrate'), '%'],
    ],
    formules: [
      'C / F = (f − t) / (c − t)',
      'R = C · c / (F · f)',
      tx('Rapport de concentration = F / C', 'Concentration ratio = F / C'),
    ],
    resultats: [
      tx(
        "Teneur et récupération <b>s'opposent</b> : un concentré plus riche laisse plus de métal au rejet.",
        'Grade and recovery <b>pull against each other</b>: a richer concentrate leaves more metal in the tailings.',
      ),
      tx(
        "Une récupération au-dessus de 100 % ou en dents de scie vient des échantillons, pas de l'atelier.",
        'A recovery above 100%, or one that jumps about, comes from the samples, not from the plant.',
      ),
    ],
    exemple: tx(
      '100 t/h à 2,5 %, un concentré à 25 % et un rejet à 0,35 % : 8 722 kg/h de concentré, 87,2 % du métal récupéré, un rapport de 11,5.',
      '100 t/h at 2.5%, a concentrate at 25% and tailings at 0.35%: 8,722 kg/h of concentrate, 87.2% of the metal recovered, a ratio of 11.5.',
    ),
  },
})
