/*
 * Sizes an evaporator in two stages: a mass balance, delegated to bilan_composant, then the steam
 * and heating area that follow from the water removed. A refusal by the balance is returned as it
 * is, so its message reaches the caller. The remaining inputs are optional: latent heat and number
 * of effects have defaults, while a missing U or dT leaves the area null and keeps the other
 * results.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { arithmetiqueNA, arrondiPair, num, type Saisie, succes, valeurOuDefaut } from '../noyau/index.ts'
import { bilan_composant } from './bilan_composant.ts'

const { nombre } = arithmetiqueNA

/**
 * Multiple-effect evaporator: concentrate, water and live steam in kg/h, heating area of one effect in m².
 * Lv in J/kg, U in W/(m²·K), dT in K for each effect.
 */
export function evaporation(F: Saisie, xF: Saisie, xC: Saisie, Lv?: Saisie, U?: Saisie, dT?: Saisie, n?: Saisie) {
  // F, xF and xC are not checked here: this function relies on the balance to refuse bad ones, and
  // must test ok before reading C and V.
  const bilan = bilan_composant(F, xF, xC)
  if (!bilan.ok) return bilan
  const { C, V } = bilan
  // The number of effects is made whole and at least 1, which also keeps the divisions below away
  // from zero. An entry of 0 or −2 counts as 1, and so does a blank one.
  const effets = Math.max(1, arrondiPair(valeurOuDefaut(n, 1)))
  // V is in kg/h and Lv in J/kg, so dividing by 3600 gives watts, the unit that U and dT need. For
  // 750 kg/h and 2.26e6 J/kg this is about 470,833 W.
  const chaleur = (V / 3600) * valeurOuDefaut(Lv, 2.26e6)
  // The heat is shared equally between the effects, so this is the area of one effect and not the
  // total: 470,833 / 3 / (2000 · 10) = 7.847 m². Comparisons with NaN are false, so a missing U or
  // dT ends in null.
  const A = num(U) > 0 && num(dT) > 0 ? chaleur / effets / (num(U) * num(dT)) : null
  // a kilogram of live steam evaporates a kilogram of water in each effect
  return succes({ C, V, S_vapeur: nombre(V / effets), economie: nombre(effets), A: nombre(A) })
}

export default definirCalcul({
  id: 'evaporation',
  nom: tx('Évaporation', 'Evaporation'),
  icone: 'droplet',
  couleur: '#3B82F6',
  champs: [
    essentiel('F', 'F (kg/h)', 1000, { flux_in: true }),
    essentiel('xF', 'xF (0-1)', 0.12),
    essentiel('xC', 'xC (0-1)', 0.48),
    essentiel('n', tx('Effets', 'Effects'), 3),
    essentiel('dT_utile', tx('dT utile (K)', 'Useful dT (K)'), 10),
    avance('Lv', 'Lv (J/kg)', 2260000),
    avance('U', 'U (W/m²/K)', 2000),
  ],
  // The field is called dT_utile but fills the parameter dT, and n comes last although its field
  // stands before Lv and U.
  calc: (v) => evaporation(v.F, v.xF, v.xC, v.Lv, v.U, v.dT_utile, v.n),
  sorties: [
    [tx('Concentré C (kg/h)', 'Concentrate C (kg/h)'), (r) => r.C],
    [tx('Eau évaporée V (kg/h)', 'Water evaporated V (kg/h)'), (r) => r.V],
    [tx('Vapeur vive S (kg/h)', 'Live steam S (kg/h)'), (r) => r.S_vapeur],
    [tx('Surface/effet (m²)', 'Area per effect (m²)'), (r) => r.A],
  ],
  // The flow handed on is the concentrate, not the evaporated water; it is the counterpart of F,
  // the field marked flux_in.
  flux_out: (r) => r.C,
  guide: {
    objet: tx(
      "Dimensionner un <b>évaporateur</b> à un ou plusieurs effets : eau à évaporer, vapeur vive et surface d'échange.",
      'Size an <b>evaporator</b> with one or more effects: water to evaporate, live steam and heating area.',
    ),
    nomenclature: [
      ['F', tx("Débit d'alimentation", 'Feed flow'), 'kg/h'],
      ['xF', tx("Fraction massique de matière sèche à l'entrée", 'Mass fraction of dry matter at the inlet'), '-'],
      ['xC', tx('Fraction massique dans le concentré', 'Mass fraction in the concentrate'), '-'],
      ['n', tx("Nombre d'effets", 'Number of effects'), '-'],
      ['Lv', tx("Chaleur latente de vaporisation de l'eau", 'Latent heat of evaporation of water'), 'J/kg'],
      ['U', tx("Coefficient global d'échange", 'Overall heat transfer coefficient'), 'W/(m²·K)'],
      [
        'dT_utile',
        tx('Écart entre la vapeur et le produit dans un effet', 'Difference between steam and product in one effect'),
        'K',
      ],
      ['V', tx('Eau évaporée au total', 'Total water evaporated'), 'kg/h'],
      ['S_vapeur', tx('Vapeur vive du premier effet', 'Live steam of the first effect'), 'kg/h'],
    ],
    formules: [
      'V = F · (1 − xF / xC)',
      tx('S<sub>vapeur</sub> = V / n', 'S<sub>steam</sub> = V / n'),
      tx(
        'A<sub>effet</sub> = (V / 3600) · Lv / (n · U · dT<sub>utile</sub>)',
        'A<sub>effect</sub> = (V / 3600) · Lv / (n · U · dT<sub>useful</sub>)',
      ),
    ],
    resultats: [
      tx(
        "Chaque effet ajouté économise de la vapeur, mais partage l'écart de température disponible : <b>dT utile baisse</b> et la surface totale monte.",
        'Each added effect saves steam but shares the available temperature difference: <b>the useful dT falls</b> and the total area grows.',
      ),
      tx(
        'La vapeur réelle dépasse le résultat de 5 à 15 % : pertes et préchauffage du produit.',
        'Real steam use is 5 to 15% above the result: losses and preheating of the product.',
      ),
    ],
    exemple: tx(
      "1 000 kg/h de jus de 12 à 48 % en triple effet : 750 kg/h d'eau évaporée, 250 kg/h de vapeur vive, 7,847 m² par effet.",
      '1,000 kg/h of juice from 12 to 48% in a triple effect: 750 kg/h of water evaporated, 250 kg/h of live steam, 7.847 m² per effect.',
    ),
  },
})
