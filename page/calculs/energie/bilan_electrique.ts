/*
 * Follows the power of a plant from what is installed to what is drawn, then to the apparent power
 * before and after correction by capacitors. The corrected figure sizes the transformer and the
 * current, while the active power alone gives the energy and the bill. The form at the end passes
 * its values to `bilan_electrique`, which checks them first and returns named figures for the
 * outputs to pick. The standard transformer sizes come from `gammes.ts`, and no state is kept
 * between calls.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, NON_NEGATIF, POSITIF, type Saisie, succes } from '../noyau/index.ts'
import { gamme_sup, KVA_TRANSFOS } from './gammes.ts'

/** Share of its rating at which a transformer is chosen. */
const CHARGE_TRANSFO = 0.8

/** Reactive power per unit of active power. */
const tangente = (cosphi: number): number => Math.tan(Math.acos(cosphi))

/** Demand of a plant with `P_inst` kW installed, its capacitors, transformer and bill; `ku` in %, `production` in t a year. */
export function bilan_electrique(
  P_inst: Saisie,
  ku: Saisie = 70,
  cosphi: Saisie = 0.8,
  cosphi_cible: Saisie = 0.95,
  heures: Saisie = 4000,
  production: Saisie = 10000,
  tarif: Saisie = 0.1,
) {
  // These ranges protect the arithmetic below. A power factor from 0.3 to 1 is never a zero
  // divisor and stays where the arc cosine is defined, and the production must be above 0 because
  // the energy is divided by it. Zero running hours are allowed and simply give no energy and no
  // bill; 8760 is the number of hours in 365 days.
  const e = controler({
    P_inst: [P_inst, tx('la puissance installée', 'the installed power'), POSITIF],
    ku: [ku, tx("le coefficient d'utilisation", 'the utilisation factor'), { positif: true, max: 100 }],
    cosphi: [cosphi, tx('le facteur de puissance actuel', 'the present power factor'), { min: 0.3, max: 1 }],
    cosphi_cible: [cosphi_cible, tx('le facteur de puissance visé', 'the target power factor'), { min: 0.3, max: 1 }],
    heures: [heures, tx('les heures de marche', 'the running hours'), { min: 0, max: 8760 }],
    production: [production, tx('la production annuelle', 'the yearly production'), POSITIF],
    tarif: [tarif, tx('le prix du kWh', 'the price of a kWh'), NON_NEGATIF],
  })
  if (!e.ok) return e
  // `ku` is a percentage: 800 kW at 70% give 560 kW.
  const P = (e.P_inst * e.ku) / 100
  // A target below the present factor is raised to it, as capacitors are not meant to make it
  // worse. With 0.98 at present and 0.95 as target, `cible` is 0.98, `Qc` is 0 and `S2` equals
  // `S1`; without this, `Qc` would come out negative.
  const cible = Math.max(e.cosphi, e.cosphi_cible)
  const S1 = P / e.cosphi
  const S2 = P / cible
  // Dividing by the share leaves a margin on the transformer: 589.5 kVA at 80% of the rating call
  // for 736.8 kVA, and the next standard size is 800.
  const besoin = S2 / CHARGE_TRANSFO
  // In MWh, which is why the figures per tonne and in money multiply by 1000 again. 560 kW over
  // 4000 h make 2240 MWh, hence 224 kWh per tonne for 10,000 t and a bill of 224,000 at 0.1 per
  // kWh.
  const E = (P * e.heures) / 1000
  // Correction leaves the active power as it is and reduces the reactive part: 560 · (0.75 −
  // 0.3287) = 235.9 kvar. The current is that of a three-phase supply with 400 V between phases,
  // after correction: 589.5 kVA give about 851 A.
  return succes({
    P,
    S1,
    S2,
    Qc: P * (tangente(e.cosphi) - tangente(cible)),
    // above the last standard size, the need itself
    transfo: gamme_sup(besoin, KVA_TRANSFOS) ?? besoin,
    I: (S2 * 1000) / (Math.sqrt(3) * 400),
    E,
    kWh_t: (1000 * E) / e.production,
    cout: 1000 * E * e.tarif,
    gain_kva: S1 - S2,
  })
}

/**
 * The guide states the 0.8 share, the 400 V and the largest standard size as plain text, and its
 * example was worked with these defaults. A change to `CHARGE_TRANSFO`, the size list or a default
 * has to be carried over by hand.
 */
export default definirCalcul({
  id: 'bilan_electrique',
  nom: tx("Bilan électrique de l'usine", 'Electrical balance of the plant'),
  icone: 'bolt',
  couleur: '#CA8A04',
  champs: [
    essentiel('P_inst', tx('Puissance installée (kW)', 'Installed power (kW)'), 800),
    essentiel('ku', tx("Coefficient d'utilisation (%)", 'Utilisation factor (%)'), 70),
    essentiel('cosphi', tx('Facteur de puissance actuel', 'Present power factor'), 0.8),
    essentiel('cosphi_cible', tx('Facteur de puissance visé', 'Target power factor'), 0.95),
    essentiel('production', tx('Production annuelle (t)', 'Yearly production (t)'), 10000),
    avance('heures', tx('Heures de marche par an', 'Running hours per year'), 4000),
    avance('tarif', tx('Prix du kWh ($)', 'Price of a kWh ($)'), 0.1),
  ],
  // Passed by position: `heures` comes before `production` here, although the form shows them the
  // other way round. Swapping the two would raise no type error, since both are numeric entries.
  calc: (v) => bilan_electrique(v.P_inst, v.ku, v.cosphi, v.cosphi_cible, v.heures, v.production, v.tarif),
  sorties: [
    [tx('Puissance appelée (kW)', 'Power demand (kW)'), (r) => r.P],
    [tx('Puissance apparente actuelle (kVA)', 'Present apparent power (kVA)'), (r) => r.S1],
    [tx('Puissance apparente compensée (kVA)', 'Corrected apparent power (kVA)'), (r) => r.S2],
    [tx('Condensateurs à installer (kvar)', 'Capacitors to install (kvar)'), (r) => r.Qc],
    [tx('Transformateur conseillé (kVA)', 'Recommended transformer (kVA)'), (r) => r.transfo],
    [tx('Courant sous 400 V (A)', 'Current at 400 V (A)'), (r) => r.I],
    [tx('Énergie par an (MWh)', 'Energy per year (MWh)'), (r) => r.E],
    [tx('Électricité par tonne (kWh/t)', 'Electricity per tonne (kWh/t)'), (r) => r.kWh_t],
    [tx('Facture annuelle ($)', 'Yearly bill ($)'), (r) => r.cout],
  ],
  guide: {
    objet: tx(
      "Passer de la puissance installée à la <b>puissance appelée</b>, puis choisir les <b>condensateurs</b> et le <b>transformateur</b> de l'usine et estimer sa facture.",
      'Go from the installed power to the <b>power demand</b>, then choose the <b>capacitors</b> and the <b>transformer</b> of the plant and estimate its bill.',
    ),
    nomenclature: [
      [
        'P_inst',
        tx('Somme des puissances des moteurs et appareils', 'Sum of the ratings of motors and equipment'),
        'kW',
      ],
      ['ku', tx('Part de cette puissance appelée en même temps', 'Share of that power drawn at the same time'), '%'],
      ['cosphi', tx('Facteur de puissance relevé au compteur', 'Power factor read on the meter'), '-'],
      ['cosphi_cible', tx('Facteur de puissance après compensation', 'Power factor after correction'), '-'],
      ['S', tx('Puissance apparente', 'Apparent power'), 'kVA'],
      ['Qc', tx('Puissance réactive des condensateurs', 'Reactive power of the capacitors'), 'kvar'],
    ],
    formules: [
      tx('Puissance appelée P = P_inst · ku', 'Power demand P = P_inst · ku'),
      'S = P / cosphi',
      tx(
        'Qc = P · (tan φ<sub>1</sub> − tan φ<sub>2</sub>), avant et après compensation',
        'Qc = P · (tan φ<sub>1</sub> − tan φ<sub>2</sub>), before and after correction',
      ),
      tx(
        'Transformateur = S / 0,8, arrondi à la taille normalisée au-dessus',
        'Transformer = S / 0.8, rounded up to the next standard size',
      ),
      'I = S / (√3 · 400 V)',
    ],
    resultats: [
      tx(
        "Coefficients d'utilisation courants : <b>60 à 80 %</b> pour un atelier de transformation, 80 à 90 % pour un procédé continu, 30 à 50 % pour un atelier mécanique.",
        'Usual utilisation factors: <b>60 to 80%</b> for a processing plant, 80 to 90% for a continuous process, 30 to 50% for a workshop.',
      ),
      tx(
        'Viser 0,95 suffit : au-delà, les condensateurs coûtent plus que ce que le fournisseur facture.',
        'A target of 0.95 is enough: beyond it, the capacitors cost more than what the supplier charges.',
      ),
      tx(
        "Au-dessus de 5 000 kVA il n'existe plus de taille normalisée : le besoin est affiché tel quel, à répartir sur plusieurs transformateurs.",
        'Above 5,000 kVA there is no standard size: the need is shown as it is, to be shared between several transformers.',
      ),
    ],
    exemple: tx(
      '800 kW installés, utilisés à 70 %, appellent 560 kW. Passer de 0,8 à 0,95 demande 235,9 kvar et ramène 700 kVA à 589,5 kVA : un transformateur de 800 kVA suffit. En 4 000 h, la facture atteint 224 000 $.',
      '800 kW installed and used at 70% draw 560 kW. Going from 0.8 to 0.95 takes 235.9 kvar and brings 700 kVA down to 589.5 kVA: an 800 kVA transformer is enough. In 4,000 h the bill reaches $224,000.',
    ),
  },
})
