/*
 * Works out the steady state of a ball mill whose discharge is split by cyclones, the underflow
 * returning to the mill. The difficulty is that the residence time depends on the throughput,
 * which itself includes the recycled flow; fermer_boucle repeats the calculation until the two
 * agree, or gives up. The main function checks the inputs, builds the partition by size, closes
 * the loop, then derives product, circulating load and classification figures. Inside the loop
 * flows are in t/h by class, and they are turned back into shares for the result.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { grapheCircuit } from '../graphes/granulometrie.ts'
import { controler, POSITIF, refuser, type Saisie, sommeCompensee, succes } from '../noyau/index.ts'
import { ALIMENTATION, champs_modele, lire_broyeur, nomenclature_broyeur } from './broyeur.ts'
import { normaliser, taille_moy, taille_pc } from './granulometrie.ts'
import { broyer, coupure_reelle, type ModeleBroyeur, partage_cyclone } from './population.ts'
import { juger_produit } from './produit.ts'

/** A ball mill whose discharge is classified by hydrocyclones, the coarse part coming back; sizes in µm. */
export function circuit_broyage(
  debit: Saisie,
  alim: Saisie,
  d50c: Saisie = 150,
  a_net: Saisie = 3,
  Rf: Saisie = 30,
  D: Saisie = 4.5,
  L: Saisie = 6.5,
  J: Saisie = 35,
  A: Saisie = 4,
  alpha: Saisie = 1,
  mu: Saisie = 5,
  Lambda: Saisie = 2.5,
  phi: Saisie = 0.45,
  gam: Saisie = 0.85,
  bet: Saisie = 3.5,
  U: Saisie = 100,
  cs: Saisie = 70,
  rho_s: Saisie = 2800,
  N_mel: Saisie = 1,
  Wi: Saisie = 14.5,
  d_ctrl: Saisie = 75,
) {
  // The fresh feed and the Bond index are checked again in lire_broyeur. Checking them here first
  // lets a missing rate be reported as the fresh feed, the wording of this form, instead of as the
  // solids rate. The bypass stops at 90% because at 100% everything would return to the mill and
  // no product could leave.
  const c = controler({
    debit: [debit, tx("l'alimentation neuve", 'the fresh feed'), POSITIF],
    d50c: [d50c, tx('la coupure d50c', 'the cut size d50c'), POSITIF],
    a_net: [a_net, tx('la netteté de la coupure', 'the sharpness of the cut'), POSITIF],
    Rf: [Rf, tx('le court-circuit', 'the bypass'), { min: 0, max: 90 }],
    Wi: [Wi, tx("l'indice de Bond", 'the Bond index'), POSITIF],
  })
  if (!c.ok) return c
  const e = lire_broyeur({
    debit,
    alim,
    D,
    L,
    J,
    A,
    alpha,
    mu,
    Lambda,
    phi,
    gam,
    bet,
    U,
    cs,
    rho_s,
    N_mel,
    d_ctrl,
    Wi,
  })
  // From here on, c holds the checked numbers of the cyclones and e those of the mill.
  if (!e.ok) return e

  const { tamis, f } = e.modele
  // The cyclones act on one representative size per class, so sizes, partition and flows must keep
  // the same index k.
  const tailles = taille_moy(tamis)
  // Share of each class sent to the underflow, from the bypass at the fine end up to 1 at the
  // coarse end. At x = d50c with the default bypass it is 0.3 + 0.7 · 0.5 = 0.65, not one half. Rf
  // is typed in percent, hence the division.
  const partage = partage_cyclone(tailles, c.d50c, c.a_net, c.Rf / 100)
  const boucle = fermer_boucle(e.modele, e.debit, partage)
  // Null covers both a recycled flow that runs away and a search that does not settle; the user
  // gets the same message for both.
  if (!boucle)
    return refuser(
      tx(
        'Le circuit ne converge pas : la coupure est trop fine pour ce broyeur, la charge circulante deviendrait sans limite.',
        'The circuit does not converge: the cut is too fine for this mill, the circulating load would grow without limit.',
      ),
    )
  const { decharge, sousverse, debit_broyeur, tau, iterations } = boucle
  // Taking the overflow as the remainder makes the two products add up to the discharge in every
  // class, whatever the partition.
  const surverse = decharge.map((masse, k) => masse - (sousverse[k] ?? 0))
  const debit_sousverse = sommeCompensee(sousverse)

  /** Of a flow by class, what is finer than the control size. */
  const fin = (masses: readonly number[]) => sommeCompensee(masses.filter((_, k) => (tailles[k] ?? 0) < e.d_ctrl))
  // A class counts whole or not at all, by its representative size, with no interpolation inside
  // the class that holds the control size. When no mass lies below that size the sum is 0, and the
  // efficiency is null instead of a division by zero.
  const decharge_fine = fin(decharge)
  // The overflow is passed in t/h while f is in shares, which suits sizes such as the P80, since
  // they depend on proportions alone. Bond power counts the fresh feed, not the mill throughput:
  // 10.886 kWh/t · 250 t/h = 2,722 kW. The circulating load is 648.9 / 250 = 259.6%. Since what
  // leaves must equal what enters, bilan should be close to 0 and measures the residual error of
  // the loop.
  return succes({
    ...juger_produit(e, 'µm', tamis, f, surverse),
    CL: (100 * debit_sousverse) / e.debit,
    P80_decharge: taille_pc(tamis, decharge),
    P80_sousverse: taille_pc(tamis, sousverse),
    d50_reel: coupure_reelle(c.d50c, c.a_net, c.Rf / 100),
    eff_ctrl: decharge_fine > 0 ? (100 * fin(surverse)) / decharge_fine : null,
    debit_broyeur,
    debit_sousverse,
    tau,
    bilan: sommeCompensee(surverse) - e.debit,
    iterations,
    surverse: normaliser(surverse),
    sousverse: normaliser(sousverse),
    decharge: normaliser(decharge),
  })
}

/** Flows by class, t/h, once the mill gives back what it receives; null where the circulating load has no limit. */
function fermer_boucle({ f, b, S, N, retenue }: ModeleBroyeur, debit: number, partage: readonly number[]) {
  // From shares to t/h, so that every flow computed below is in t/h as well.
  const neuf = f.map((part) => part * debit)
  // First guess of the throughput: three times the fresh feed, which means a circulating load of
  // 200%.
  let debit_broyeur = 3 * debit
  for (let iterations = 1; iterations <= 200; iterations++) {
    // The mass held is fixed by the mill, so a larger throughput shortens the stay: the default
    // 18.42 t last 4.42 min at 250 t/h but 1.23 min at 898.9 t/h. Less grinding then sends more
    // back, which is why the throughput has to be searched for.
    const tau = (60 * retenue) / debit_broyeur
    const t = S.map((s) => (s * tau) / N)
    // Given the partition, broyer already solves the return of the underflow for a fixed residence
    // time, so it receives the fresh feed and not fresh plus recycled. What this loop looks for is
    // the throughput that matches the assumed time.
    const decharge = broyer(neuf, t, b, N, partage)
    const sousverse = decharge.map((masse, k) => masse * (partage[k] ?? 0))
    const recycle = sommeCompensee(sousverse)
    // Written as a negated comparison so that NaN also ends the search, which recycle > 100 *
    // debit would let through. The limit is a circulating load of 10,000%, or 25,000 t/h for a
    // fresh feed of 250. It stays well above the 900% that a bypass of 90% already imposes by
    // itself.
    if (!(recycle <= 100 * debit)) return null
    const calcule = debit + recycle
    // The tolerance is relative, so it works alike for small and large plants. The computed
    // throughput is returned rather than the guess, which keeps it equal to fresh feed plus
    // underflow; tau comes from the guess, equal to within the tolerance. Otherwise the next guess
    // is the geometric mean: 750 assumed and 1,000 computed give 866.
    if (Math.abs(calcule - debit_broyeur) < 1e-10 * debit_broyeur)
      return { decharge, sousverse, debit_broyeur: calcule, tau, iterations }
    // the throughput and the residence time pull against each other: half the way keeps them from swinging
    debit_broyeur = Math.sqrt(debit_broyeur * calcule)
  }
  // No agreement after 200 passes is treated like a runaway load, so no half-settled figures reach
  // the outputs.
  return null
}

/**
 * The fields specific to the cyclones are declared here, while the mill's advanced ones come from
 * champs_modele. The figures of the worked example are results of the defaults, rounded, so
 * changing a default makes that text wrong as well as the reference rows of the tests.
 */
export default definirCalcul({
  id: 'circuit_broyage',
  nom: tx(
    'Circuit fermé broyeur et hydrocyclones (charge circulante)',
    'Closed circuit of mill and hydrocyclones (circulating load)',
  ),
  icone: 'rotate',
  couleur: '#B45309',
  champs: [
    essentiel('debit', tx('Alimentation neuve (t/h)', 'Fresh feed (t/h)'), 250, { flux_conv: 't/h' }),
    essentiel(
      'alim',
      tx('Alimentation neuve : taille (µm) et % passant, par paires', 'Fresh feed: size (µm) and % passing, in pairs'),
      ALIMENTATION,
    ),
    essentiel(
      'd50c',
      tx('Coupure corrigée des cyclones d50c (µm)', 'Corrected cut size of the cyclones d50c (µm)'),
      150,
    ),
    essentiel('Rf', tx('Court-circuit vers la sousverse, Rf (%)', 'Bypass to the underflow, Rf (%)'), 30),
    essentiel('D', tx('Diamètre intérieur du broyeur (m)', 'Inner diameter of the mill (m)'), 4.5),
    essentiel('L', tx('Longueur intérieure du broyeur (m)', 'Inner length of the mill (m)'), 6.5),
    essentiel('J', tx('Remplissage en boulets (%)', 'Ball filling (%)'), 35),
    essentiel('d_ctrl', tx('Taille de contrôle (µm)', 'Control size (µm)'), 75),
    essentiel('Wi', tx('Indice de Bond (kWh/t)', 'Bond index (kWh/t)'), 14.5),
    avance('a_net', tx('Netteté de la coupure (Whiten)', 'Sharpness of the cut (Whiten)'), 3),
    ...champs_modele,
  ],
  // Passed by position: d50c, a_net and Rf come right after the feed, and Wi precedes d_ctrl, the
  // reverse of broyeur_granulo. All have the same type, so the compiler would not notice a swap.
  calc: (v) =>
    circuit_broyage(
      v.debit,
      v.alim,
      v.d50c,
      v.a_net,
      v.Rf,
      v.D,
      v.L,
      v.J,
      v.A,
      v.alpha,
      v.mu,
      v.Lambda,
      v.phi,
      v.gam,
      v.bet,
      v.U,
      v.cs,
      v.rho_s,
      v.N_mel,
      v.Wi,
      v.d_ctrl,
    ),
  sorties: [
    [tx('Charge circulante (%)', 'Circulating load (%)'), (r) => r.CL],
    [tx('P80 du produit, surverse (µm)', 'P80 of the product, overflow (µm)'), (r) => r.P80],
    [tx('P50 du produit (µm)', 'P50 of the product (µm)'), (r) => r.P50],
    [tx('P98 du produit (µm)', 'P98 of the product (µm)'), (r) => r.P98],
    [tx('Passant à la taille de contrôle (%)', 'Passing at the control size (%)'), (r) => r.passant_ctrl],
    [tx('Fines (% sous 20 µm)', 'Fines (% below 20 µm)'), (r) => r.fines],
    [tx("F80 de l'alimentation neuve (µm)", 'F80 of the fresh feed (µm)'), (r) => r.F80],
    [tx('P80 de la décharge du broyeur (µm)', 'P80 of the mill discharge (µm)'), (r) => r.P80_decharge],
    [tx('P80 de la sousverse (µm)', 'P80 of the underflow (µm)'), (r) => r.P80_sousverse],
    [tx('Débit traversant le broyeur (t/h)', 'Flow through the mill (t/h)'), (r) => r.debit_broyeur],
    [tx('Sousverse recyclée (t/h)', 'Underflow recycled (t/h)'), (r) => r.debit_sousverse],
    [tx('Temps de séjour (min)', 'Residence time (min)'), (r) => r.tau],
    [tx('Coupure réelle d50 (µm)', 'Real cut size d50 (µm)'), (r) => r.d50_reel],
    [
      tx(
        'Efficacité de classement sous la taille de contrôle (%)',
        'Classification efficiency below the control size (%)',
      ),
      (r) => r.eff_ctrl,
    ],
    [tx('Module de Rosin-Rammler n du produit', 'Rosin-Rammler modulus n of the product'), (r) => r.n_rr],
    [tx('Énergie de Bond (kWh/t)', 'Bond energy (kWh/t)'), (r) => r.W],
    [tx('Puissance de Bond (kW)', 'Bond power (kW)'), (r) => r.P_kW],
  ],
  graphe: ['.svg_circuit', grapheCircuit],
  guide: {
    objet: tx(
      "Trouver la <b>charge circulante</b> et la finesse d'un broyeur à boulets fermé par des hydrocyclones : elle se calcule, elle ne s'entre pas.",
      'Find the <b>circulating load</b> and the fineness of a ball mill closed by hydrocyclones: it is worked out, not entered.',
    ),
    nomenclature: [
      ['debit', tx('Minerai neuf qui entre dans le circuit', 'New ore that enters the circuit'), 't/h'],
      [
        'alim',
        tx("Courbe de l'alimentation, des paires séparées par « ; »", 'Curve of the feed, pairs separated by ";"'),
        'µm %',
      ],
      [
        'd50c',
        tx(
          'Taille que les cyclones partagent en deux, court-circuit retiré',
          'Size that the cyclones split in halves, without the bypass',
        ),
        'µm',
      ],
      [
        'Rf',
        tx(
          "Part des fines que l'eau entraîne à la sousverse",
          'Share of the fines that the water takes to the underflow',
        ),
        '%',
      ],
      ['a_net', tx('Raideur de la courbe de partage', 'Steepness of the partition curve'), '-'],
      ...nomenclature_broyeur,
    ],
    formules: [
      tx('broyeur = alimentation neuve + sousverse', 'mill = fresh feed + underflow'),
      'E<sub>c</sub> = (e<sup>a · x/d50c</sup> − 1) / (e<sup>a · x/d50c</sup> + e<sup>a</sup> − 2)',
      tx(
        'sousverse = décharge · (Rf + (1 − Rf) · E<sub>c</sub>), surverse = le reste',
        'underflow = discharge · (Rf + (1 − Rf) · E<sub>c</sub>), overflow = the rest',
      ),
      tx('Charge circulante = sousverse / alimentation neuve', 'Circulating load = underflow / fresh feed'),
      'W = 10 · Wi · (1/√P80 − 1/√F80)',
    ],
    resultats: [
      tx(
        'Une charge circulante de <b>150 à 350 %</b> est courante. Au-delà de 500 %, les pompes et les cyclones saturent.',
        'A circulating load of <b>150 to 350%</b> is usual. Beyond 500%, pumps and cyclones are overrun.',
      ),
      tx(
        "Une coupure <b>plus fine</b> affine le produit mais gonfle la charge circulante, jusqu'à ce que le broyeur ne suive plus.",
        'A <b>finer</b> cut gives a finer product but swells the circulating load, until the mill no longer keeps up.',
      ),
      tx(
        "Le court-circuit renvoie des fines déjà prêtes : moins d'eau à l'apex le réduit et libère de la capacité.",
        'The bypass sends back fines that are ready: less water at the apex reduces it and frees capacity.',
      ),
      tx(
        "Calez A sur un relevé de l'usine avant de comparer des réglages.",
        'Fit A to a survey of the plant before comparing settings.',
      ),
    ],
    exemple: tx(
      '250 t/h de minerai neuf et des cyclones coupant à 150 µm : la charge circulante atteint 260 %, le broyeur reçoit 899 t/h et le produit sort à un P80 de 133 µm, pour 2 722 kW.',
      '250 t/h of new ore and cyclones that cut at 150 µm: the circulating load reaches 260%, the mill receives 899 t/h and the product leaves at a P80 of 133 µm, for 2,722 kW.',
    ),
  },
})
