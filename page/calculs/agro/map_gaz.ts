/*
 * Works out two gas quantities for modified-atmosphere packaging: the hourly use of the machine
 * and the amount that flushes one package. Neither feeds the other, and the flushing volume is not
 * added to the hourly use. Each keeps the unit of its own input, litres for the first and
 * millilitres for the second, so they cannot be summed without a conversion.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { arithmetiqueNA, controler, num, POSITIF, type Saisie, succes, valeurOuDefaut } from '../noyau/index.ts'

/** Gas that a packing machine uses, L/h, and the volume that flushes the headspace of a package, mL. */
export function map_gaz(V_gaz: Saisie, cadence: Saisie, V_tete?: Saisie, n_volumes?: Saisie) {
  // These two inputs alone decide whether there is a result, because the hourly use rests on them.
  // The headspace and the number of flushes are optional and stay out of this check.
  const e = controler({
    V_gaz: [V_gaz, tx('le volume de gaz', 'the gas volume'), POSITIF],
    cadence: [cadence, tx('la cadence', 'the rate'), POSITIF],
  })
  if (!e.ok) return e
  // Litres per unit times units per hour give litres per hour: 0.4 · 6000 = 2400. For the flush, 3
  // is handed over as the fallback number of volumes, so a headspace of 400 mL takes 400 · 3 =
  // 1200 mL.
  return succes({
    Q_gaz: e.V_gaz * e.cadence,
    V_inertage: arithmetiqueNA.nombre(num(V_tete) * valeurOuDefaut(n_volumes, 3)),
  })
}

/**
 * The field for n_volumes and the fallback in map_gaz both hold 3. Change them together, along
 * with the example in the guide, or a direct call that omits the argument will no longer agree
 * with the form.
 */
export default definirCalcul({
  id: 'map_gaz',
  nom: tx('Atmosphère modifiée (gaz)', 'Modified atmosphere (gas)'),
  icone: 'wind',
  couleur: '#F59E0B',
  champs: [
    essentiel('V_gaz', tx('Gaz par unité (L)', 'Gas per unit (L)'), 0.4),
    essentiel('cadence', tx('Cadence (u/h)', 'Rate (u/h)'), 6000),
    essentiel('V_tete', tx('Volume de tête (mL)', 'Headspace (mL)'), 400),
    avance('n_volumes', tx('Volumes balayés', 'Volumes flushed'), 3),
  ],
  calc: (v) => map_gaz(v.V_gaz, v.cadence, v.V_tete, v.n_volumes),
  sorties: [
    [tx('Conso gaz (L/h)', 'Gas use (L/h)'), (r) => r.Q_gaz],
    [tx('Volume inertage (mL)', 'Flushing volume (mL)'), (r) => r.V_inertage],
  ],
  guide: {
    objet: tx(
      "Prévoir la <b>consommation de gaz</b> d'un emballage sous atmosphère modifiée et le volume qui chasse l'air.",
      'Plan the <b>gas use</b> of modified-atmosphere packaging and the volume that drives out the air.',
    ),
    nomenclature: [
      ['V_gaz', tx('Gaz injecté par emballage', 'Gas injected per package'), 'L'],
      ['cadence', tx('Emballages par heure', 'Packages per hour'), 'u/h'],
      ['V_tete', tx('Volume libre autour du produit', 'Free volume around the product'), 'mL'],
      ['n_volumes', tx('Combien de fois ce volume est balayé', 'How many times this volume is flushed'), '-'],
    ],
    formules: [
      tx('Consommation = V_gaz · cadence', 'Gas use = V_gaz · cadence'),
      tx('Balayage = n_volumes · V_tete', 'Flushing = n_volumes · V_tete'),
    ],
    resultats: [
      tx(
        "Chaque volume balayé divise l'oxygène par 2,7 : <b>trois volumes</b> le ramènent de 21 à 1 %, cinq à 0,14 %.",
        'Each volume flushed divides the oxygen by 2.7: <b>three volumes</b> bring it from 21 down to 1%, five to 0.14%.',
      ),
      tx(
        "Aérez le local et surveillez son oxygène : l'azote et le CO<sub>2</sub> asphyxient sans prévenir.",
        'Ventilate the room and watch its oxygen: nitrogen and CO<sub>2</sub> suffocate without warning.',
      ),
    ],
    exemple: tx(
      "0,4 L par unité à 6 000 u/h : 2 400 L/h de gaz. Trois balayages d'un volume de tête de 400 mL demandent 1 200 mL.",
      '0.4 L a unit at 6,000 u/h: 2,400 L/h of gas. Three flushes of a 400 mL headspace take 1,200 mL.',
    ),
  },
})
