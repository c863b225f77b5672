/*
 * Turns the size of a tankhouse and its current density into metal deposited, rectifier power and
 * energy per tonne, by Faraday's law. The function checks its inputs, then works in one chain:
 * current of a cell, hourly mass, power, and from these the yearly mass and the specific energy.
 * The default export binds it to a form: calc feeds it the field values, while sorties and
 * flux_out read its result by key, so a key renamed in one place must be renamed in the others.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, POSITIF, type Saisie, succes } from '../noyau/index.ts'

/** Charge of a mole of electrons, C. */
const FARADAY = 96485
/** Days a tankhouse runs in a year. */
const JOURS_MARCHE = 350

/**
 * Metal deposited by a tankhouse of `n_cellules` cells in series and its energy.
 * j in A/m², both faces of a cathode in m², M in g/mol, z electrons per ion, eta in %, U in volts per cell.
 */
export function electrolyse_faraday(
  j: Saisie,
  S_cathode: Saisie,
  n_cathodes: Saisie,
  n_cellules: Saisie,
  M: Saisie,
  z: Saisie,
  eta: Saisie = 92,
  U: Saisie = 2,
) {
  // The arithmetic below reads only the checked values in e, not the raw arguments. z divides the
  // mass and the mass divides the energy, so none of the factors may be zero. eta is a share of
  // the current, hence its ceiling; 100 itself is accepted.
  const e = controler({
    j: [j, tx('la densité de courant', 'the current density'), POSITIF],
    S_cathode: [S_cathode, tx("la surface d'une cathode", 'the area of a cathode'), POSITIF],
    n_cathodes: [n_cathodes, tx('le nombre de cathodes', 'the number of cathodes'), POSITIF],
    n_cellules: [n_cellules, tx('le nombre de cellules', 'the number of cells'), POSITIF],
    M: [M, tx('la masse molaire', 'the molar mass'), POSITIF],
    z: [z, tx("le nombre d'électrons", 'the number of electrons'), POSITIF],
    eta: [eta, tx('le rendement de courant', 'the current efficiency'), { positif: true, max: 100 }],
    U: [U, tx('la tension par cellule', 'the voltage per cell'), POSITIF],
  })
  if (!e.ok) return e
  // Current of one cell in A. The cathodes of a cell share it, so their areas add up: 300 A/m² × 2
  // m² × 60 gives 36,000 A. S_cathode already counts both faces, so no factor of 2 belongs here.
  const I_cellule = e.j * e.S_cathode * e.n_cathodes
  // Cells in series carry the same current, so each deposits the same mass and their number
  // multiplies it. The charge of an hour (A × 3600 s) over z · F gives moles, M turns them into
  // grams and the last 1000 into kilograms. With the form's values: 36,000 × 100 × 63.55 × 0.92 ×
  // 3600 / (2 × 96,485) / 1000, about 3,926.6 kg/h.
  const prod_h = (I_cellule * e.n_cellules * e.M * (e.eta / 100) * 3600) / (e.z * FARADAY) / 1000
  // Voltages add up along the series while the current stays that of one cell: 2 × 36,000 × 100 /
  // 1000 = 7,200 kW. eta stays out, because the current that deposits nothing draws power too.
  const P = (e.U * I_cellule * e.n_cellules) / 1000
  // prod_an is in tonnes: 3,926.6 × 24 × 350 / 1000 = 32,983.6. SEC divides kW by t/h, 7,200 /
  // 3.9266 = 1,833.6 kWh/t; current and number of cells cancel out, so it moves only with U, z, M
  // and eta.
  return succes({ I_cellule, prod_h, prod_an: (prod_h * 24 * JOURS_MARCHE) / 1000, P, SEC: P / (prod_h / 1000) })
}

export default definirCalcul({
  id: 'electrolyse_faraday',
  nom: tx('Électrolyse (loi de Faraday)', "Electrolysis (Faraday's law)"),
  icone: 'bolt',
  couleur: '#8B5CF6',
  champs: [
    essentiel('j', tx('j — densité de courant (A/m²)', 'j — current density (A/m²)'), 300),
    essentiel('S_cathode', tx("Surface d'une cathode, 2 faces (m²)", 'Area of a cathode, both faces (m²)'), 2),
    essentiel('n_cathodes', tx('Cathodes par cellule', 'Cathodes per cell'), 60),
    essentiel('n_cellules', tx('Cellules en série', 'Cells in series'), 100),
    essentiel('eta', tx('Rendement de courant (%)', 'Current efficiency (%)'), 92),
    essentiel('U', tx('Tension par cellule (V)', 'Voltage per cell (V)'), 2),
    avance('M', tx('M — masse molaire (g/mol)', 'M — molar mass (g/mol)'), 63.55),
    avance('z', tx('z — électrons échangés', 'z — electrons exchanged'), 2),
  ],
  // Arguments go by position, and the function takes M and z before eta and U, unlike the order of
  // the fields above.
  calc: (v) => electrolyse_faraday(v.j, v.S_cathode, v.n_cathodes, v.n_cellules, v.M, v.z, v.eta, v.U),
  sorties: [
    [tx('Courant par cellule (kA)', 'Current per cell (kA)'), (r) => r.I_cellule / 1000],
    [tx('Production (kg/h)', 'Production (kg/h)'), (r) => r.prod_h],
    [tx('Production (t/an)', 'Production (t/year)'), (r) => r.prod_an],
    [tx('Puissance du redresseur (kW)', 'Rectifier power (kW)'), (r) => r.P],
    [tx('Énergie spécifique (kWh/t)', 'Specific energy (kWh/t)'), (r) => r.SEC],
  ],
  // In kg/h, the same unit as the fields marked flux_in in the sibling calculators.
  flux_out: (r) => r.prod_h,
  guide: {
    objet: tx(
      "Prévoir le <b>métal déposé</b> par une salle d'électrolyse et l'<b>énergie</b> de chaque tonne.",
      'Foresee the <b>metal deposited</b> by a tankhouse and the <b>energy</b> of every tonne.',
    ),
    nomenclature: [
      ['j', tx('Courant par surface de cathode', 'Current per area of cathode'), 'A/m²'],
      ['S', tx("Surface des deux faces d'une cathode", 'Area of both faces of a cathode'), 'm²'],
      ['N', tx('Cellules en série', 'Cells in series'), '-'],
      ['M', tx('Masse molaire du métal', 'Molar mass of the metal'), 'g/mol'],
      ['z', tx('Électrons échangés par ion', 'Electrons exchanged per ion'), '-'],
      ['eta', tx('Part du courant qui dépose du métal', 'Share of the current that deposits metal'), '%'],
      ['F', tx('Constante de Faraday, 96 485', 'Faraday constant, 96,485'), 'C/mol'],
      ['U', tx("Tension aux bornes d'une cellule", 'Voltage across a cell'), 'V'],
    ],
    formules: [
      tx('I = j · S · cathodes par cellule', 'I = j · S · cathodes per cell'),
      tx('Production = I · N · M · eta / (z · F)', 'Production = I · N · M · eta / (z · F)'),
      tx('Énergie spécifique = U · I · N / production', 'Specific energy = U · I · N / production'),
    ],
    resultats: [
      tx(
        "Un <b>rendement de courant</b> sous 85 % trahit des courts-circuits entre électrodes ou trop de fer dans l'électrolyte.",
        'A <b>current efficiency</b> below 85% betrays short circuits between electrodes or too much iron in the electrolyte.',
      ),
      tx('La production annuelle compte 350 jours de marche.', 'The yearly production counts 350 days of running.'),
    ],
    exemple: tx(
      '100 cellules de 60 cathodes à 300 A/m² portent 36 kA et déposent 3 927 kg/h de cuivre, avec 7 200 kW et 1 834 kWh/t.',
      '100 cells of 60 cathodes at 300 A/m² carry 36 kA and deposit 3,927 kg/h of copper, with 7,200 kW and 1,834 kWh/t.',
    ),
  },
})
