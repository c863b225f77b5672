/** A sized line told in figures, sentences and tables, in the language of the calculation. */
import { tx } from '#commun/index.ts'
import { deviseCatalogue, nombreTexte, textePlage, traduire, traduireFormat } from '#page/calculs/noyau/index.ts'
import { type EtapeProcede, etapesParId } from '#page/catalogues/index.ts'
import { bilanParEtape, goulotLigne, tauxPertesLigne } from './analyses.ts'
import type { LigneDimensionnee, ResultatDimensionnement } from './ligne.ts'
import { PERTE_MESUREE } from './matiere.ts'
import { texteDiagnostic } from './poste.ts'

/** Numbers stay raw: the report formats them. */
export interface TableauLigne {
  /**
   * Headings already translated, in the order of the cells of each row. A heading and its cell
   * must be added, moved or dropped together.
   */
  colonnes: string[]
  /**
   * `null` stands for a figure that does not exist, such as the actual duration of a storage, and
   * is not the same as 0.
   */
  lignes: (string | number | null)[][]
}

/**
 * A function rather than a shared constant: each caller gets its own arrays and can fill them
 * without touching another table.
 */
const tableauVide = (): TableauLigne => ({ colonnes: [], lignes: [] })

type Etapes = ReadonlyMap<string, EtapeProcede>

// French headings and labels that more than one text uses.
const OPERATION = tx('Opération', 'Operation')
/**
 * Shown instead of the overall yield when ingredients are added, since their weight can push the
 * overall figure above 100 %.
 */
const RENDEMENT_MATIERE = tx('Rendement matière', 'Material yield')
const RENDEMENT_GLOBAL = tx('Rendement global', 'Overall yield')
/**
 * The placeholder takes a text that `nombreTexte` has already formatted, hence `%s` for a mass.
 */
const KG_JOUR = tx('%s kg/jour', '%s kg/day')

export function tableauDimensionnement(resultat: ResultatDimensionnement): TableauLigne {
  // Only a successful result has stations to read; the test also narrows the type for the lines
  // below.
  if (!resultat.ok) return tableauVide()
  const colonnes = [
    tx('N°', 'No.'),
    OPERATION,
    tx('Appareil', 'Equipment'),
    tx('Entrée (kg/j)', 'Input (kg/d)'),
    tx('Sortie (kg/j)', 'Output (kg/d)'),
    tx('Perte (%)', 'Loss (%)'),
    tx('Capacité requise', 'Required capacity'),
    tx('Unité', 'Unit'),
    tx('Unités', 'Units'),
    tx('Capacité installée', 'Installed capacity'),
    tx('Utilisation (%)', 'Utilisation (%)'),
    tx('Durée réelle (h/j)', 'Actual duration (h/d)'),
    tx('Diagnostic', 'Diagnosis'),
  ]
  // Needs and capacities stay in the unit of the equipment sheet, which differs between stations,
  // so the unit has its own column. Utilisation is held as a share and becomes a percentage here:
  // 0.97 gives 97. Its null is tested first, because null times 100 would be 0 in JavaScript and
  // an unknown rate would read as an idle machine.
  return {
    colonnes: colonnes.map(traduire),
    lignes: resultat.postes.map((poste) => [
      poste.rang,
      traduire(poste.nom),
      traduire(poste.appareil),
      poste.entree_jour,
      poste.sortie_jour,
      poste.perte_pct,
      poste.besoin,
      traduire(poste.unite),
      poste.n_unites,
      poste.capacite_installee,
      poste.taux_utilisation === null ? null : poste.taux_utilisation * 100,
      poste.duree_reelle,
      texteDiagnostic(poste),
    ]),
  }
}

/** The material balance in a sentence. */
export function phraseBilan(ligne: LigneDimensionnee): string {
  const { entree_jour, apports_jour, sortie_jour, pertes_jour, rendement_matiere, rendement_global } = ligne
  // The arrow function matters: given to `map` directly, `nombreTexte` would receive the index as
  // its second argument, which sets the decimals elsewhere in this code.
  const [entree, apports, sortie, pertes] = [entree_jour, apports_jour, sortie_jour, pertes_jour].map((masse) =>
    nombreTexte(masse),
  )
  // Without additions one yield says everything. The negated test also sends NaN to this shorter
  // sentence, where `<= 0` would not.
  if (!(apports_jour > 0))
    return traduireFormat(
      tx(
        'Sur %s kg de matière première engagés chaque jour, %s kg sortent en produit fini et %s kg sont perdus en chemin, soit un rendement global de %s %%.',
        'Out of %s kg of raw material put in each day, %s kg come out as finished product and %s kg are lost on the way, an overall yield of %s %%.',
      ),
      entree,
      sortie,
      pertes,
      nombreTexte(rendement_global, 1),
    )
  // The values fill the placeholders by position, so both languages must name them in this order.
  // Two yields are needed here: 1,000 kg that receive 1,000 kg and then lose 10 % of the total
  // leave 1,800 kg, or 180 % of the raw material, although matter was lost.
  return traduireFormat(
    tx(
      "Sur %s kg de matière première engagés chaque jour, auxquels s'ajoutent %s kg d'ingrédients, %s kg sortent en produit fini et %s kg sont perdus en chemin. Il reste %s %% de la matière première dans le produit fini, qui pèse %s %% de cette matière une fois les ingrédients incorporés.",
      'Out of %s kg of raw material put in each day, plus %s kg of ingredients, %s kg come out as finished product and %s kg are lost on the way. %s %% of the raw material remains in the finished product, which weighs %s %% of that material once the ingredients are in.',
    ),
    entree,
    apports,
    sortie,
    pertes,
    nombreTexte(rendement_matiere, 1),
    nombreTexte(rendement_global, 1),
  )
}

/** What the balance leaves out when ingredients were not declared; null when nothing is missing. */
export function reserveFormule({ formule_muets }: LigneDimensionnee): string | null {
  if (formule_muets.length === 0) return null
  // Each name is translated before joining, since the joined list is not itself a text to look up.
  return traduireFormat(
    tx(
      "Réserve : %s réunit des ingrédients, mais aucun apport de matière n'y a été déclaré. Le bilan ci-dessus ne compte donc qu'une perte à ce poste, là où une dilution ou un sucrage fait monter le débit — et les appareils placés en aval sont dimensionnés sur ce débit sous-estimé.",
      'Caution: %s brings ingredients together, but no added material was declared there. The balance above therefore only counts a loss at this station, where dilution or sweetening raises the flow — and the equipment downstream is sized on this underestimated flow.',
    ),
    formule_muets.map(traduire).join(', '),
  )
}

/** The losses of these machines leave out the water they remove. */
const RETRAIT_EAU: readonly string[] = ['evaporation_op', 'sechage_op', 'lyophilisation_op']

/** No machine concentrates or dries by less, %: a smaller loss is product alone. */
const RETRAIT_MINIMAL = 10

/** Says that dried or concentrated product weighs less than the balance tells; null when its water is counted. */
export function reserveEauRetiree({ blocs, postes }: LigneDimensionnee): string | null {
  // The kind of operation is read from the blocks and the loss from the sized stations; the uid
  // links the two.
  const sechants = new Set(blocs.filter(({ type }) => RETRAIT_EAU.includes(type)).map(({ uid }) => uid))
  // A measured loss is taken to include the water, however small it is. A sheet loss of 2 % puts
  // the station on the list, one of exactly 10 % does not, and an undocumented loss counted as 0
  // does. The source is compared with the untranslated label, so it must not be translated before
  // it gets here.
  const muets = postes.filter(
    (poste) => sechants.has(poste.uid) && poste.perte_source !== PERTE_MESUREE && poste.perte_pct < RETRAIT_MINIMAL,
  )
  // Null rather than a sentence that ends on an empty list.
  if (muets.length === 0) return null
  return traduireFormat(
    tx(
      "L'eau que ces postes retirent n'est pas comptée dans les pertes des fiches : %s. Le produit fini pèsera donc moins que ce que dit le bilan. Pour un bilan juste, saisissez leur perte mesurée, eau comprise.",
      'The water that these stations remove is not part of the losses in the datasheets: %s. The finished product will therefore weigh less than the balance says. For a true balance, enter their measured loss, water included.',
    ),
    muets.map(({ nom }) => traduire(nom)).join(', '),
  )
}

export function tableauParEtape(resultat: ResultatDimensionnement, etapes: Etapes = etapesParId()): TableauLigne {
  // The result is passed on without testing `ok`; an empty list of balances is what leads to the
  // empty table.
  const bilans = bilanParEtape(resultat, etapes)
  if (bilans.length === 0) return tableauVide()
  // One flag governs both the heading and the cell of the additions, which keeps rows and headings
  // aligned: seven columns without additions, eight as soon as one step receives some.
  const avecApports = bilans.some(({ apport_jour }) => apport_jour > 0)
  const colonnes = [
    tx('Étape', 'Step'),
    tx('Opérations', 'Operations'),
    tx('Entrée (kg/j)', 'Input (kg/d)'),
    tx('Sortie (kg/j)', 'Output (kg/d)'),
    tx('Pertes (kg/j)', 'Losses (kg/d)'),
    ...(avecApports ? [tx('Apports (kg/j)', 'Additions (kg/d)')] : []),
    tx('Rendement (%)', 'Yield (%)'),
    tx('Part des pertes (%)', 'Share of losses (%)'),
  ]
  // The second cell is a number of stations, not a name. Yield and share of losses are copied as
  // they come, so the balances must already hold percentages, unlike the utilisation in the table
  // per station.
  return {
    colonnes: colonnes.map(traduire),
    lignes: bilans.map((bilan) => [
      traduire(bilan.nom),
      bilan.n_postes,
      bilan.entree_jour,
      bilan.sortie_jour,
      bilan.perte_jour,
      ...(avecApports ? [bilan.apport_jour] : []),
      bilan.rendement,
      bilan.part_pertes,
    ]),
  }
}

/** The figures that sum the line up, each with its label. */
export function chiffresDimensionnement(resultat: ResultatDimensionnement): { libelle: string; valeur: string }[] {
  if (!resultat.ok) return []
  const { postes, params, apports_jour, energie_jour, eau_jour, cout_min, cout_max } = resultat
  const avecApports = apports_jour > 0
  // Without a bottleneck, both its name and the maximum capacity of the line, which is read from
  // it, are left out.
  const goulot = goulotLigne(resultat)
  const kgJour = (masse: number) => traduireFormat(KG_JOUR, nombreTexte(masse))
  const pourcent = (valeur: number) => `${nombreTexte(valeur, 1)} %`
  // An entry that does not apply is false or null, which keeps the display order readable in one
  // place. Energy, water and cost are compared with null, so a true zero is still shown. The
  // additions flag also picks which yield follows the losses, and adds the weight of the product
  // relative to the raw material.
  const chiffres: (readonly [libelle: string, valeur: string] | false | null)[] = [
    [tx('Opérations de la ligne', 'Operations in the line'), nombreTexte(postes.length)],
    [
      tx('Appareils à installer', 'Machines to install'),
      nombreTexte(postes.reduce((total, { n_unites }) => total + n_unites, 0)),
    ],
    [
      tx('Durée de service', 'Operating time'),
      traduireFormat(tx('%s h/jour', '%s h/day'), nombreTexte(params.duree, 1)),
    ],
    [tx('Matière première', 'Raw material'), kgJour(resultat.entree_jour)],
    avecApports && [tx('Ingrédients ajoutés', 'Added ingredients'), kgJour(apports_jour)],
    [tx('Produit fini', 'Finished product'), kgJour(resultat.sortie_jour)],
    [
      tx('Pertes', 'Losses'),
      traduireFormat(
        tx('%s kg/jour (%s %%)', '%s kg/day (%s %%)'),
        nombreTexte(resultat.pertes_jour),
        nombreTexte(tauxPertesLigne(resultat), 1),
      ),
    ],
    avecApports
      ? [RENDEMENT_MATIERE, pourcent(resultat.rendement_matiere)]
      : [RENDEMENT_GLOBAL, pourcent(resultat.rendement_global)],
    avecApports && [
      tx('Produit fini rapporté à la matière première', 'Finished product relative to raw material'),
      pourcent(resultat.rendement_global),
    ],
    goulot && [tx("Goulot d'étranglement", 'Bottleneck'), `${traduire(goulot.nom)} — ${traduire(goulot.appareil)}`],
    goulot && [
      tx('Capacité maximale de la ligne', 'Maximum capacity of the line'),
      traduireFormat(tx("%s kg/jour d'entrée", '%s kg/day of input'), nombreTexte(goulot.capacite_ligne)),
    ],
    energie_jour !== null && [
      tx('Énergie', 'Energy'),
      traduireFormat(tx('%s kWh/jour', '%s kWh/day'), nombreTexte(energie_jour)),
    ],
    eau_jour !== null && [tx('Eau', 'Water'), traduireFormat(tx('%s L/jour', '%s L/day'), nombreTexte(eau_jour))],
    cout_min !== null && [
      tx('Investissement matériel', 'Equipment investment'),
      textePlage([cout_min, cout_max], deviseCatalogue),
    ],
  ]
  // Drops the entries that do not apply and translates the labels in one pass. The values are
  // finished texts by now and are left alone.
  return chiffres.flatMap((chiffre) => (chiffre ? [{ libelle: traduire(chiffre[0]), valeur: chiffre[1] }] : []))
}
