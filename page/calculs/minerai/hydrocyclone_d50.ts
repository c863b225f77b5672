/*
 * Estimates the size at which a hydrocyclone cuts, its inlet velocity and the number of cyclones
 * for a given total flow. Inputs are checked first, then the mass percentage of solids becomes a
 * volume percentage, flow and densities are brought to the units of the correlation, and Plitt's
 * formula is applied in one expression. The total flow takes no part in the cut: it serves only to
 * count cyclones and may be missing. The default export connects the function to its form and
 * reads its results by key.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, entierAuDessus, num, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'

/**
 * Corrected cut size of a hydrocyclone by Plitt's correlation, µm.
 * Lengths in cm, flows in m³/h, solids p in % by mass, densities in kg/m³.
 */
export function hydrocyclone_d50(
  Dc: Saisie,
  Di: Saisie,
  Do: Saisie,
  Du: Saisie,
  h: Saisie,
  Q: Saisie,
  p: Saisie,
  rho_s: Saisie,
  rho_l: Saisie = 1000,
  Q_total?: Saisie,
) {
  // Q_total is left out of this check on purpose of the result: an unusable total must not block
  // the cut size, so it is read apart further down.
  const e = controler({
    Dc: [Dc, tx('le diamètre du corps', 'the body diameter'), POSITIF],
    Di: [Di, tx("le diamètre d'entrée", 'the inlet diameter'), POSITIF],
    Do: [Do, tx('le diamètre de la vortex', 'the vortex finder diameter'), POSITIF],
    Du: [Du, tx("le diamètre de l'apex", 'the apex diameter'), POSITIF],
    h: [h, tx('la hauteur libre', 'the free height'), POSITIF],
    Q: [Q, tx('le débit par cyclone', 'the flow per cyclone'), POSITIF],
    p: [p, tx('le pourcentage de solides', 'the percentage of solids'), { positif: true, max: 99 }],
    rho_s: [rho_s, tx('la masse volumique du solide', 'the density of the solid'), POSITIF],
    rho_l: [rho_l, tx('la masse volumique du liquide', 'the density of the liquid'), POSITIF],
  })
  if (!e.ok) return e
  // The density difference stands under a square root in the denominator. Equal densities would
  // divide by zero and a lighter solid would give NaN, so both are refused before any arithmetic.
  if (e.rho_s <= e.rho_l)
    return refuser(
      tx(
        'Le solide doit être plus dense que le liquide porteur.',
        'The solid must be denser than the liquid that carries it.',
      ),
    )
  // Volume of the solids in 100 kg of slurry, in m³: 35 / 2700 = 0.01296 for 35% by mass.
  const solides = e.p / e.rho_s
  // Solids by volume, in %. The other 65 kg are liquid and fill 65 / 1000 = 0.065 m³, so phi = 100
  // × 0.01296 / 0.07796 = 16.63. It stays a percentage, not a fraction, because the coefficient
  // 0.063 in the exponential expects one.
  const phi = (100 * solides) / (solides + (100 - e.p) / e.rho_l)
  // the correlation takes L/min and t/m³
  const debit = (e.Q * 1000) / 60
  // In t/m³, so 2700 against 1000 gives 1.7. Left in kg/m³, the difference would make the cut size
  // about 32 times too small, the square root of 1000.
  const ecart = (e.rho_s - e.rho_l) / 1000
  // Lengths enter in cm and the result is in µm; the constant 50.5 holds for this set of units
  // only. Terms above the line coarsen the cut, those below refine it. Thick slurry weighs
  // heavily: at phi = 16.63 the exponential alone multiplies the size by about 2.85. The form's
  // values give 74.79 µm.
  const d50c =
    (50.5 * e.Dc ** 0.46 * e.Di ** 0.6 * e.Do ** 1.21 * Math.exp(0.063 * phi)) /
    (e.Du ** 0.71 * e.h ** 0.38 * debit ** 0.45 * Math.sqrt(ecart))
  // Text that is no number ends up failing the test total > 0 below, just as 0 does, so the count
  // becomes null while the other results stand.
  const total = num(Q_total)
  // v_entree divides m³/s by the inlet section, with Di brought from cm to m: 60 / 3600 over the
  // area of a 7 cm circle gives 4.33 m/s. The count rounds up, so that no cyclone receives more
  // than Q: 240 / 60 makes 4, and 250 / 60 would make 5.
  return succes({
    d50c,
    phi,
    v_entree: e.Q / 3600 / ((Math.PI * (e.Di / 100) ** 2) / 4),
    n_cyclones: total > 0 ? entierAuDessus(total / e.Q) : null,
  })
}

export default definirCalcul({
  id: 'hydrocyclone_d50',
  nom: tx('Hydrocyclone (coupure d50, Plitt)', 'Hydrocyclone (cut size d50, Plitt)'),
  icone: 'filter',
  couleur: '#D97706',
  champs: [
    essentiel('Dc', tx('Dc — diamètre du corps (cm)', 'Dc — body diameter (cm)'), 25),
    essentiel('Di', tx('Di — entrée (cm)', 'Di — inlet (cm)'), 7),
    essentiel('Do', tx('Do — vortex (cm)', 'Do — vortex finder (cm)'), 8),
    essentiel('Du', 'Du — apex (cm)', 3.5),
    essentiel('Q', tx('Q — débit par cyclone (m³/h)', 'Q — flow per cyclone (m³/h)'), 60),
    essentiel('p', tx('Solides en masse (%)', 'Solids by mass (%)'), 35),
    essentiel('Q_total', tx('Débit total à classer (m³/h)', 'Total flow to classify (m³/h)'), 240),
    avance('h', tx('h — hauteur libre (cm)', 'h — free height (cm)'), 60),
    avance('rho_s', tx('rho_s — solide (kg/m³)', 'rho_s — solid (kg/m³)'), 2700),
    avance('rho_l', tx('rho_l — liquide (kg/m³)', 'rho_l — liquid (kg/m³)'), 1000),
  ],
  // Ten arguments by position: h comes before Q here, although its field stands after Q_total in
  // the form.
  calc: (v) => hydrocyclone_d50(v.Dc, v.Di, v.Do, v.Du, v.h, v.Q, v.p, v.rho_s, v.rho_l, v.Q_total),
  sorties: [
    [tx('Coupure d50 corrigée (µm)', 'Corrected cut size d50 (µm)'), (r) => r.d50c],
    [tx('Solides en volume (%)', 'Solids by volume (%)'), (r) => r.phi],
    [tx("Vitesse à l'entrée (m/s)", 'Inlet velocity (m/s)'), (r) => r.v_entree],
    [tx('Nombre de cyclones', 'Number of cyclones'), (r) => r.n_cyclones],
  ],
  guide: {
    objet: tx(
      "Prévoir la <b>taille de coupure</b> d'un hydrocyclone à partir de sa géométrie et de la pulpe, et compter les cyclones de la batterie.",
      'Foresee the <b>cut size</b> of a hydrocyclone from its geometry and the slurry, and count the cyclones of the cluster.',
    ),
    nomenclature: [
      ['Dc', tx('Diamètre de la partie cylindrique', 'Diameter of the cylindrical part'), 'cm'],
      [
        'Di',
        tx(
          "Diamètre de l'entrée, ou d'un cercle de même section",
          'Diameter of the inlet, or of a circle of the same area',
        ),
        'cm',
      ],
      ['Do', tx('Diamètre de la surverse (vortex)', 'Diameter of the overflow (vortex finder)'), 'cm'],
      ['Du', tx('Diamètre de la sousverse (apex)', 'Diameter of the underflow (apex)'), 'cm'],
      ['h', tx("Hauteur entre la vortex et l'apex", 'Height between the vortex finder and the apex'), 'cm'],
      ['Q', tx('Débit de pulpe par cyclone', 'Slurry flow per cyclone'), 'm³/h'],
      ['φ', tx('Solides en volume', 'Solids by volume'), '%'],
      [
        'ρ',
        tx('Masses volumiques du solide (s) et du liquide (l)', 'Densities of the solid (s) and of the liquid (l)'),
        't/m³',
      ],
    ],
    formules: [
      tx(
        'd50 = 50,5 · D<sub>c</sub><sup>0,46</sup> · D<sub>i</sub><sup>0,6</sup> · D<sub>o</sub><sup>1,21</sup> · e<sup>0,063 φ</sup> / (D<sub>u</sub><sup>0,71</sup> · h<sup>0,38</sup> · Q<sup>0,45</sup> · (ρ<sub>s</sub> − ρ<sub>l</sub>)<sup>0,5</sup>), Q en L/min',
        'd50 = 50.5 · D<sub>c</sub><sup>0.46</sup> · D<sub>i</sub><sup>0.6</sup> · D<sub>o</sub><sup>1.21</sup> · e<sup>0.063 φ</sup> / (D<sub>u</sub><sup>0.71</sup> · h<sup>0.38</sup> · Q<sup>0.45</sup> · (ρ<sub>s</sub> − ρ<sub>l</sub>)<sup>0.5</sup>), Q in L/min',
      ),
      tx('Cyclones = débit total / Q, arrondi au-dessus', 'Cyclones = total flow / Q, rounded up'),
    ],
    resultats: [
      tx(
        'Pour couper <b>plus fin</b> : diluer la pulpe, réduire la vortex ou prendre des cyclones plus petits et plus nombreux.',
        'To cut <b>finer</b>: dilute the slurry, reduce the vortex finder, or take more and smaller cyclones.',
      ),
      tx(
        "Gardez 3 à 5 m/s à l'entrée et un cyclone ou deux en réserve.",
        'Keep 3 to 5 m/s at the inlet and one or two spare cyclones.',
      ),
    ],
    exemple: tx(
      'Un cyclone de 25 cm qui reçoit 60 m³/h à 35 % de solides coupe à 74,8 µm. Il en faut 4 pour 240 m³/h.',
      'A 25 cm cyclone that takes 60 m³/h at 35% of solids cuts at 74.8 µm. It takes 4 of them for 240 m³/h.',
    ),
  },
})
