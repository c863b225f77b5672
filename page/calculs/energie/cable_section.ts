/*
 * Sizes a power cable from two demands at once, the voltage drop over its length and the current
 * it must carry without overheating, then reports how the chosen size behaves. `cable_section`
 * checks its inputs, derives the current, works out one cross-section per demand, takes the larger
 * and rounds it up to a standard size. Drop and losses are computed from that standard size, so
 * the figures shown are those of the cable laid. Bad or impossible inputs leave the function early
 * as a refusal. The default export wraps the function in a form with fields, output rows and a
 * guide.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'
import { gamme_sup, IZ_CUIVRE, SECTIONS } from './gammes.ts'

/** Resistivity at working temperature, Ω·mm²/m; capacity beside copper; smallest section laid, mm². */
const CONDUCTEURS = {
  cuivre: { resistivite: 0.0225, capacite: 1, minimum: 1.5 },
  aluminium: { resistivite: 0.036, capacite: 0.78, minimum: 16 },
}
/** Reactance of a cable, Ω/m. */
const REACTANCE = 0.00008

/** Cross-section of a cable over L metres for the power P, kW, at U volts; `du_max` is the voltage drop allowed, %. */
export function cable_section(
  P: Saisie,
  U: Saisie = 400,
  cosphi: Saisie = 0.85,
  L: Saisie = 100,
  du_max: Saisie = 5,
  materiau: Saisie = 'cuivre',
  reseau: Saisie = 'triphasé',
) {
  // `materiau` and `reseau` stay out of this check. They are compared with one word each below, so
  // a value other than 'aluminium' counts as copper and one other than 'monophasé' as three
  // phases. The lower bound on `cosphi` also keeps the divisor of the current away from zero.
  const e = controler({
    P: [P, tx('la puissance', 'the power'), POSITIF],
    U: [U, tx('la tension', 'the voltage'), { min: 100, max: 1000 }],
    cosphi: [cosphi, tx('le facteur de puissance', 'the power factor'), { min: 0.3, max: 1 }],
    L: [L, tx('la longueur', 'the length'), POSITIF],
    du_max: [du_max, tx('la chute de tension admissible', 'the voltage drop allowed'), { positif: true, max: 15 }],
  })
  // The failed check goes back to the caller as it is. The numbers in `e` may be read only after
  // this test.
  if (!e.ok) return e
  const conducteur = CONDUCTEURS[materiau === 'aluminium' ? 'aluminium' : 'cuivre']
  // the drop builds up along `trajets` wires against the voltage V; the heat comes from `fils` of them
  const { V, trajets, fils } =
    reseau === 'monophasé' ? { V: e.U, trajets: 2, fils: 2 } : { V: e.U / Math.sqrt(3), trajets: 1, fils: 3 }
  // The factor 1000 turns kW into W. 75 kW at 400 V and 0.85 make 75,000 / (1.732 × 400 × 0.85) =
  // 127.4 A in three phases, but 75,000 / (400 × 0.85) = 220.6 A in single phase.
  const I = (1000 * e.P) / (reseau === 'monophasé' ? e.U * e.cosphi : Math.sqrt(3) * e.U * e.cosphi)
  // Reactance of one wire over the full length, already multiplied by sin φ: 0.012 × 0.527 =
  // 0.0063 Ω for 150 m at 0.85. It does not depend on the cross-section, so it can be taken off
  // before the size is known.
  const reactance = REACTANCE * e.L * Math.sqrt(1 - e.cosphi ** 2)

  // The drop equation solved for R · cos φ, the resistive part that one wire may still have. 5% of
  // 230.9 V over 127.4 A leaves 0.0907 Ω, less 0.0063 Ω of reactance, so about 0.084 Ω.
  const budget = ((e.du_max / 100) * V) / (trajets * I) - reactance
  // A zero or negative budget would make the next division infinite or negative, and a thicker
  // wire does not lower this reactance. For 75 kW at 400 V and 5%, the limit falls near 2,150 m.
  if (budget <= 0)
    return refuser(
      tx(
        'La chute de tension est dépassée par la seule réactance du câble : rapprochez la source ou montez la tension.',
        'The reactance of the cable alone exceeds the voltage drop: bring the source closer or raise the voltage.',
      ),
    )
  const S_chute = (conducteur.resistivite * e.L * e.cosphi) / budget

  const S_iz = SECTIONS.find((_, i) => (IZ_CUIVRE[i] ?? 0) * conducteur.capacite >= I)
  if (S_iz === undefined)
    return refuser(
      tx(
        'Plus de 464 A : au-delà de 300 mm², on pose plusieurs câbles en parallèle.',
        'More than 464 A: above 300 mm², several cables are laid in parallel.',
      ),
    )
  // The highest of three floors decides: max(34, 50, 1.5) gives 50 mm² in the example of the
  // guide. A light load in aluminium still gets at least 16 mm².
  const S = gamme_sup(Math.max(S_chute, S_iz, conducteur.minimum), SECTIONS)
  if (S === null)
    return refuser(
      tx(
        'Section supérieure à 300 mm² : posez plusieurs câbles en parallèle ou montez la tension.',
        'Cross-section above 300 mm²: lay several cables in parallel or raise the voltage.',
      ),
    )

  // One wire at the size chosen, not at `S_chute`: 0.0225 × 150 / 50 = 0.0675 Ω.
  const R = (conducteur.resistivite * e.L) / S
  const pertes = (fils * R * I ** 2) / 1000
  // `du` runs the drop equation forward with the final R. As S is at least `S_chute`, it stays
  // within `du_max`: 3.51% against 5% in the example. `pertes_pct` compares the losses with the
  // power carried, 3.28 / 75 = 4.4%.
  return succes({
    I,
    S_chute,
    S_iz,
    S,
    du: (100 * trajets * (R * e.cosphi + reactance) * I) / V,
    pertes,
    pertes_pct: (100 * pertes) / e.P,
  })
}

/**
 * The figures given to the fields are those behind `exemple`, so a change to one calls for a new
 * calculation of the other.
 */
export default definirCalcul({
  id: 'cable_section',
  nom: tx('Section de câble (chute de tension)', 'Cable cross-section (voltage drop)'),
  icone: 'plug',
  couleur: '#CA8A04',
  champs: [
    essentiel('P', tx('P — puissance transportée (kW)', 'P — power carried (kW)'), 75),
    essentiel('L', tx('L — longueur du câble (m)', 'L — length of the cable (m)'), 150),
    essentiel('U', tx('U — tension (V)', 'U — voltage (V)'), 400),
    essentiel('du_max', tx('Chute de tension admissible (%)', 'Voltage drop allowed (%)'), 5),
    essentiel('reseau', tx('Réseau', 'Supply'), 'triphasé', { choix: ['triphasé', 'monophasé'] }),
    essentiel('materiau', tx('Conducteur', 'Conductor'), 'cuivre', { choix: ['cuivre', 'aluminium'] }),
    avance('cosphi', tx('Facteur de puissance', 'Power factor'), 0.85),
  ],
  // Arguments go by position and the fields above stand in another order. The parameters share one
  // type, so the compiler would not notice two of them swapped.
  calc: (v) => cable_section(v.P, v.U, v.cosphi, v.L, v.du_max, v.materiau, v.reseau),
  sorties: [
    [tx('Section retenue (mm²)', 'Cross-section chosen (mm²)'), (r) => r.S],
    [tx("Courant d'emploi (A)", 'Working current (A)'), (r) => r.I],
    [tx('Section pour la chute de tension (mm²)', 'Cross-section for the voltage drop (mm²)'), (r) => r.S_chute],
    [tx("Section pour l'échauffement (mm²)", 'Cross-section for the heating (mm²)'), (r) => r.S_iz],
    [tx('Chute de tension réelle (%)', 'Real voltage drop (%)'), (r) => r.du],
    [tx('Pertes dans le câble (kW)', 'Losses in the cable (kW)'), (r) => r.pertes],
    [tx('Pertes dans le câble (%)', 'Losses in the cable (%)'), (r) => r.pertes_pct],
  ],
  guide: {
    objet: tx(
      "Choisir la <b>section normalisée</b> qui respecte à la fois la <b>chute de tension</b> et l'<b>échauffement</b> admis.",
      'Choose the <b>standard cross-section</b> that keeps both the <b>voltage drop</b> and the <b>heating</b> within bounds.',
    ),
    nomenclature: [
      ['P', tx('Puissance transportée', 'Power carried'), 'kW'],
      ['L', tx('Longueur du câble, aller simple', 'Length of the cable, one way'), 'm'],
      [
        'U',
        tx(
          'Tension entre phases, ou entre phase et neutre en monophasé',
          'Voltage between phases, or between phase and neutral in single phase',
        ),
        'V',
      ],
      ['V', tx('Tension entre phase et neutre', 'Voltage between phase and neutral'), 'V'],
      [
        'ρ',
        tx(
          "Résistivité à chaud : 0,0225 pour le cuivre, 0,036 pour l'aluminium",
          'Resistivity when hot: 0.0225 for copper, 0.036 for aluminium',
        ),
        'Ω·mm²/m',
      ],
      ['λ', tx('Réactance du câble, 0,08 mΩ/m', 'Reactance of the cable, 0.08 mΩ/m'), 'Ω/m'],
      ['S', tx('Section du conducteur', 'Cross-section of the conductor'), 'mm²'],
    ],
    formules: [
      tx(
        'I = P / (√3 · U · cos φ), en monophasé P / (U · cos φ)',
        'I = P / (√3 · U · cos φ), in single phase P / (U · cos φ)',
      ),
      tx(
        'ΔU / V = b · (ρ · L / S · cos φ + λ · L · sin φ) · I / V, avec b = 1 en triphasé et 2 en monophasé',
        'ΔU / V = b · (ρ · L / S · cos φ + λ · L · sin φ) · I / V, with b = 1 in three phases and 2 in single phase',
      ),
    ],
    resultats: [
      tx(
        "Chutes admises par la NF C 15-100 : <b>3 %</b> pour l'éclairage, <b>5 %</b> pour les autres usages.",
        'Drops allowed by NF C 15-100: <b>3%</b> for lighting, <b>5%</b> for other uses.',
      ),
      tx(
        'Les intensités admises valent pour un câble isolé au PVC, <b>fixé au mur, à 30 °C</b>. Groupé, enterré ou dans un local chaud, prenez une section de plus.',
        'The currents allowed hold for a PVC cable <b>fixed on a wall at 30 °C</b>. Bundled, buried or in a hot room, take one size more.',
      ),
    ],
    exemple: tx(
      "75 kW à 150 m sous 400 V font 127,4 A. La chute de tension demande 34 mm² et l'échauffement 50 mm² : on pose 50 mm², avec 3,51 % de chute et 3,28 kW de pertes.",
      '75 kW over 150 m at 400 V make 127.4 A. The voltage drop asks for 34 mm², the heating for 50 mm²: 50 mm² is laid, with a drop of 3.51% and losses of 3.28 kW.',
    ),
  },
})
