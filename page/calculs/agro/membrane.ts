/*
 * Sizes a membrane plant by its area and estimates the osmotic pressure that its feed opposes. One
 * chain goes from flow and flux to an area and then to whole modules, the other from the solute
 * and the temperature to a pressure, and neither uses the result of the other. With the flow in
 * L/h and the flux in L/(m²·h), the area comes out directly in m². The pressure stays in pascals
 * until the output divides it by 1e5 to show bar.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import {
  arithmetiqueNA,
  constantesPhysiques,
  controler,
  entierAuDessus,
  num,
  POSITIF,
  type Saisie,
  succes,
} from '../noyau/index.ts'

const { div, nombre } = arithmetiqueNA

/**
 * Membrane area for the permeate flow Q, L/h, at the flux J, L/(m²·h), and osmotic pressure of the feed, Pa.
 * C in mol/m³, i ions per molecule, T in K.
 */
export function membrane(Q: Saisie, J: Saisie, A_module?: Saisie, i?: Saisie, C?: Saisie, T?: Saisie) {
  // Flow and flux are required because the area cannot be found without them. The inputs for the
  // module count and the osmotic pressure are not part of this check, so they cannot cause the
  // area to be refused.
  const e = controler({
    Q: [Q, tx('le débit Q', 'the flow rate Q'), POSITIF],
    J: [J, tx('le flux J', 'the flux J'), POSITIF],
  })
  if (!e.ok) return e
  const A = e.Q / e.J
  const module = num(A_module)
  // A fraction of a module cannot be installed, so the ratio is rounded up: 5000 / 25 = 200 m²,
  // and 200 / 35 = 5.71 gives 6. A module area of zero gives a null count. The pressure follows
  // the van 't Hoff law, 2 · 1000 · 8.314 · 298 ≈ 4.96e6 Pa. It needs C in mol/m³: a figure in
  // mol/L would make it a thousand times too low.
  return succes({
    A,
    n_modules: module > 0 ? entierAuDessus(A / module) : null,
    Pi: nombre(num(i) * num(C) * constantesPhysiques.Rg * num(T)),
  })
}

export default definirCalcul({
  id: 'membrane',
  nom: tx('Procédés membranaires', 'Membrane processes'),
  icone: 'border-all',
  couleur: '#3B82F6',
  champs: [
    essentiel('Q', tx('Q perméat (L/h)', 'Q permeate (L/h)'), 5000),
    essentiel('J', tx('J flux (L/m²/h)', 'Flux J (L/m²/h)'), 25),
    essentiel('A_module', 'Module (m²)', 35),
    essentiel('C', 'C (mol/m³)', 1000),
    avance('i', "i van't Hoff", 2),
    avance('T_', 'T (K)', 298),
  ],
  // The temperature field has the key T_, as in the nomenclature of the guide, and is passed to
  // the parameter T. Renaming it has to cover the field, this call and the guide entry.
  calc: (v) => membrane(v.Q, v.J, v.A_module, v.i, v.C, v.T_),
  sorties: [
    [tx('Surface A (m²)', 'Area A (m²)'), (r) => r.A],
    [tx('Nb modules', 'Number of modules'), (r) => r.n_modules],
    [tx('Pression osmotique (bar)', 'Osmotic pressure (bar)'), (r) => div(r.Pi, 1e5)],
  ],
  guide: {
    objet: tx(
      "Compter les <b>modules</b> d'une installation membranaire et la <b>pression osmotique</b> que la pompe doit vaincre.",
      'Count the <b>modules</b> of a membrane plant and find the <b>osmotic pressure</b> that the pump must overcome.',
    ),
    nomenclature: [
      ['Q', tx('Débit de perméat voulu', 'Permeate flow wanted'), 'L/h'],
      ['J', tx('Flux de la membrane, mesuré ou garanti', 'Flux of the membrane, measured or guaranteed'), 'L/(m²·h)'],
      ['A_module', tx("Surface d'un module", 'Area of one module'), 'm²'],
      [
        'i',
        tx('Ions libérés par molécule : 2 pour NaCl, 1 pour un sucre', 'Ions per molecule: 2 for NaCl, 1 for a sugar'),
        '-',
      ],
      ['C', tx('Concentration en soluté', 'Concentration of the solute'), 'mol/m³'],
      ['T_', tx('Température absolue', 'Absolute temperature'), 'K'],
      ['A', tx('Surface de membrane', 'Membrane area'), 'm²'],
      ['Pi', tx('Pression osmotique', 'Osmotic pressure'), 'bar'],
    ],
    formules: [
      'A = Q / J',
      tx('Modules = A / A_module, arrondi au-dessus', 'Modules = A / A_module, rounded up'),
      'Pi = i · C · R · T',
    ],
    resultats: [
      tx(
        "La pression de service doit <b>dépasser la pression osmotique</b> du concentrat, plus élevée que celle de l'alimentation.",
        'The working pressure must <b>exceed the osmotic pressure</b> of the concentrate, which is higher than that of the feed.',
      ),
      tx(
        'Le flux baisse avec le colmatage : gardez 10 à 20 % de surface en réserve.',
        'The flux falls as the membrane fouls: keep 10 to 20% of area in reserve.',
      ),
    ],
    exemple: tx(
      '5 000 L/h à 25 L/(m²·h) demandent 200 m², soit 6 modules de 35 m² ; une saumure à 1 000 mol/m³ oppose 49,6 bar.',
      '5,000 L/h at 25 L/(m²·h) need 200 m², or 6 modules of 35 m²; a brine of 1,000 mol/m³ opposes 49.6 bar.',
    ),
  },
})
