/*
 * Works out the heat a feed needs in a furnace, then the fuel burnt and the radiant tube area, and
 * describes the form, result rows and guide that present the calculation. `four_procede` checks
 * its inputs, refuses an outlet that is no hotter than the inlet, and derives the other results
 * from the useful duty. The default export passes the form's values in through `calc`, and its
 * `sorties` read the returned fields by name, so the two must change together. Nothing is kept
 * between calls.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, NON_NEGATIF, POSITIF, POURCENTAGE, refuser, type Saisie, succes } from '../noyau/index.ts'

/** Share of the duty that passes through the radiant zone. */
const PART_RADIANTE = 0.7

/**
 * Duty, fuel and radiant area of a fired heater that takes m kg/h from T1 to T2, °C.
 * cp in J/(kg·K), Lv in J/kg, PCI in MJ/kg, `flux_radiant` in kW/m², `frac_vap` and `eta` in %.
 */
export function four_procede(
  m: Saisie,
  cp: Saisie,
  T1: Saisie,
  T2: Saisie,
  frac_vap: Saisie = 0,
  Lv: Saisie = 250000,
  eta: Saisie = 85,
  PCI: Saisie = 42,
  flux_radiant: Saisie = 32,
) {
  // `m`, `eta`, `PCI` and `flux_radiant` all end up as divisors below, so their bounds must keep
  // zero out. `frac_vap` and `Lv` may be zero, which simply removes the latent term from the duty.
  const e = controler({
    m: [m, tx('le débit de charge', 'the feed rate'), POSITIF],
    cp: [cp, tx('la chaleur massique', 'the specific heat'), POSITIF],
    T1: [T1, tx("la température d'entrée", 'the inlet temperature'), { min: -60 }],
    T2: [T2, tx('la température de sortie', 'the outlet temperature'), { min: -60 }],
    frac_vap: [frac_vap, tx('la part vaporisée', 'the share vaporised'), POURCENTAGE],
    Lv: [Lv, tx('la chaleur latente', 'the latent heat'), NON_NEGATIF],
    eta: [eta, tx('le rendement thermique', 'the thermal efficiency'), { positif: true, max: 100 }],
    PCI: [PCI, tx('le pouvoir calorifique', 'the heating value'), POSITIF],
    flux_radiant: [flux_radiant, tx('la densité de flux', 'the heat flux'), POSITIF],
  })
  if (!e.ok) return e
  // Equality is refused as well: 230 °C in and 230 °C out gives no result, even when part of the
  // feed vaporises. Past this test the sensible heat is strictly positive.
  if (e.T2 <= e.T1)
    return refuser(
      tx(
        "La température de sortie doit dépasser celle d'entrée.",
        'The outlet temperature must exceed the inlet temperature.',
      ),
    )

  // cp and Lv are per kg and in joules, so a flow in kg/s makes both products below come out in
  // watts.
  const kg_s = e.m / 3600
  // Sensible heat covers the whole feed, latent heat only the vaporised share; the sum in W is
  // divided by 1000 to give kW. With the form's defaults, 111.11 kg/s · 2400 · 130 = 34,667 kW and
  // 0.55 · 111.11 · 250,000 = 15,278 kW, together 49,944 kW.
  const Q_utile = (kg_s * e.cp * (e.T2 - e.T1) + (e.frac_vap / 100) * kg_s * e.Lv) / 1000
  // The burners must release more than the feed absorbs: 49,944 / 0.88 = 56,755 kW.
  const Q_foyer = Q_utile / (e.eta / 100)
  // The factor 3.6 turns kW into MJ/h, so dividing by MJ/kg leaves kg/h: 56,755 · 3.6 / 42 =
  // 4,865. The radiant area starts from the useful duty, not from the heat released, so `eta`
  // changes the fuel but not the area. `SEC` divides kW by t/h, which gives kWh/t: 49,944 / 400 =
  // 124.86.
  return succes({
    Q_utile,
    Q_foyer,
    fuel: (Q_foyer * 3.6) / e.PCI,
    A_radiant: (PART_RADIANTE * Q_utile) / e.flux_radiant,
    SEC: Q_utile / (e.m / 1000),
  })
}

/**
 * The defaults of the fields are separate from those in the signature of `four_procede`: the form
 * starts at 55% vaporised and 88% efficiency, while a direct call that omits them gets 0 and 85.
 * The worked example in the guide and the tests quote results of the form's values, so changing
 * one of these means recomputing both.
 */
export default definirCalcul({
  id: 'four_procede',
  nom: tx('Four de procédé (puissance et combustible)', 'Process furnace (duty and fuel)'),
  icone: 'fire-burner',
  couleur: '#B91C1C',
  champs: [
    essentiel('m', tx('m — débit de charge (kg/h)', 'm — feed rate (kg/h)'), 400000, { flux_in: true }),
    essentiel('cp', tx('cp — chaleur massique (J/kg/K)', 'cp — specific heat (J/kg/K)'), 2400),
    essentiel('T1', tx("T1 — température d'entrée (°C)", 'T1 — inlet temperature (°C)'), 230),
    essentiel('T2', tx('T2 — température de sortie (°C)', 'T2 — outlet temperature (°C)'), 360),
    essentiel('frac_vap', tx('Part vaporisée en sortie (%)', 'Share vaporised at the outlet (%)'), 55),
    essentiel('eta', tx('Rendement thermique du four (%)', 'Thermal efficiency of the furnace (%)'), 88),
    avance('Lv', tx('Lv — chaleur latente de vaporisation (J/kg)', 'Lv — latent heat of vaporisation (J/kg)'), 250000),
    avance('PCI', tx('PCI du combustible (MJ/kg)', 'Lower heating value of the fuel (MJ/kg)'), 42),
    avance('flux_radiant', tx('Densité de flux radiant admissible (kW/m²)', 'Radiant heat flux allowed (kW/m²)'), 32),
  ],
  // The arguments go by position and the parameters share one type, so two swapped values would
  // still compile.
  calc: (v) => four_procede(v.m, v.cp, v.T1, v.T2, v.frac_vap, v.Lv, v.eta, v.PCI, v.flux_radiant),
  sorties: [
    [tx('Puissance utile (kW)', 'Useful duty (kW)'), (r) => r.Q_utile],
    [tx('Puissance au foyer (kW)', 'Heat released by the burners (kW)'), (r) => r.Q_foyer],
    [tx('Combustible (kg/h)', 'Fuel (kg/h)'), (r) => r.fuel],
    [tx('Surface de la zone radiante (m²)', 'Area of the radiant zone (m²)'), (r) => r.A_radiant],
    [tx('Consommation spécifique (kWh/t)', 'Specific consumption (kWh/t)'), (r) => r.SEC],
  ],
  guide: {
    objet: tx(
      "Trouver la <b>puissance</b> d'un four de procédé, son <b>combustible</b> et la surface de tubes que sa zone radiante demande.",
      'Find the <b>duty</b> of a process furnace, its <b>fuel</b> and the tube area that its radiant zone needs.',
    ),
    nomenclature: [
      ['m', tx('Débit de charge', 'Feed rate'), 'kg/h'],
      ['cp', tx('Chaleur massique du liquide', 'Specific heat of the liquid'), 'J/(kg·K)'],
      ['T1', tx("Température à l'entrée des tubes", 'Temperature at the inlet of the tubes'), '°C'],
      ['T2', tx('Température à la sortie des tubes', 'Temperature at the outlet of the tubes'), '°C'],
      ['x', tx('Part de la charge vaporisée en sortie', 'Share of the feed vaporised at the outlet'), '%'],
      ['Lv', tx('Chaleur latente de vaporisation', 'Latent heat of vaporisation'), 'J/kg'],
      ['PCI', tx('Pouvoir calorifique inférieur du combustible', 'Lower heating value of the fuel'), 'MJ/kg'],
      ['φ', tx('Flux que les tubes supportent sans coke', 'Heat flux that the tubes stand without coking'), 'kW/m²'],
    ],
    formules: [
      'Q = m · (cp · (T2 − T1) + x · Lv)',
      tx('Combustible = Q / rendement / PCI', 'Fuel = Q / efficiency / PCI'),
      tx('Surface radiante = 0,7 · Q / φ', 'Radiant area = 0.7 · Q / φ'),
    ],
    resultats: [
      tx(
        'Un four se dimensionne sur la <b>densité de flux admissible</b> : trop forte, elle cokéfie le produit dans les tubes. Environ <b>70 %</b> de la puissance passe par la zone radiante, le reste par la convection.',
        'A furnace is sized by the <b>heat flux allowed</b>: too high, it cokes the product inside the tubes. About <b>70%</b> of the duty passes through the radiant zone, the rest through convection.',
      ),
      tx(
        "Un rendement sous 85 % se corrige d'abord par l'excès d'air et la récupération sur les fumées.",
        'An efficiency below 85% is first mended by the excess air and by recovering heat from the flue gas.',
      ),
    ],
    exemple: tx(
      '400 000 kg/h portés de 230 à 360 °C, 55 % vaporisés, demandent 49 944 kW. À 88 % de rendement, le four brûle 4 865 kg/h de combustible ; sa zone radiante fait 1 093 m².',
      '400,000 kg/h taken from 230 to 360 °C, 55% of it vaporised, need 49,944 kW. At 88% efficiency the furnace burns 4,865 kg/h of fuel; its radiant zone has 1,093 m².',
    ),
  },
})
