/** The plant as it stands at the end of the run, and what it has told on the way. */
import {
  type EntreeJournal,
  type EtatNoeud,
  fmt,
  masseNoeud,
  nomProduit,
  propre,
  type Simulation,
  tag,
} from '#sim/sans_ecran.ts'
import type { GenreNoeud } from '#sim/schema/index.ts'
import { type Cellule, chiffre, dire, duree, tableau } from './ecriture.ts'

/**
 * The type asks for a text for each state, so a new state in the simulation fails to compile until
 * it is named here.
 */
const ETATS: Record<EtatNoeud['etat'], [fr: string, en: string]> = {
  marche: ['En marche', 'Running'],
  remplissage: ['Remplissage', 'Filling'],
  vidange: ['Vidange', 'Draining'],
  affame: ['Attend la matière', 'Starved'],
  bloque: ['Bloqué en aval', 'Blocked downstream'],
  panne: ['EN PANNE', 'BROKEN DOWN'],
  arret: ["À l'arrêt", 'Stopped'],
  nettoyage: ['Nettoyage en place', 'Cleaning in place'],
  debatissage: ['Débâtissage', 'Cake discharge'],
  service: ['En service', 'In service'],
  regeneration: ['Régénération', 'Regenerating'],
}

/**
 * An `ok` entry has no word of its own; its time and message say enough. If all rows shown are of
 * that level, `tableau` drops the empty column.
 */
const NIVEAUX: Record<EntreeJournal['niveau'], [fr: string, en: string]> = {
  ok: ['', ''],
  info: ['Info', 'Info'],
  avert: ['Attention', 'Warning'],
  crit: ['CRITIQUE', 'CRITICAL'],
}

/** Older entries of the journal are left out. */
const JOURNAL_MONTRE = 30

/**
 * Rows stand in the order feeds, products, discharges, whatever their order in the schematic.
 */
export function entreesSorties(sim: Simulation): string {
  const rangs = (genre: GenreNoeud, sens: string) =>
    noeuds(sim, genre, (etat) => {
      // A source is measured by what has left it since the start, the outlets by what has gathered
      // in them.
      const masse = genre === 'source' ? etat.sorti_cumul : etat.m
      // Below half a kilogram the mass is written as 0, so no material is named beside it.
      return [sens, chiffre(masse), masse >= 0.5 ? matiere(sim, etat.props.id) : '']
    })
  // The first two headings are blank because `noeuds` puts the tag and the name there; the third
  // stands over the direction.
  return tableau(
    dire('Entrées et sorties', 'Feeds and outlets'),
    [
      ...rangs('source', dire('Arrivée', 'Feed')),
      ...rangs('produit', dire('Produit', 'Product')),
      ...rangs('rebut', dire('Rejet', 'Discharge')),
    ],
    ['', '', '', 'kg', dire('matière', 'material')],
  )
}

/**
 * Running time is a share of the whole run: 6 h out of 8 h gives 75. A machine that never ran has
 * no such entry and shows 0. The outlet temperature means something only once matter has passed,
 * so it is null until then. The cells must keep the order of the headings, which have two blanks
 * in front for tag and name.
 */
export const appareils = (sim: Simulation): string =>
  tableau(
    dire('Appareils', 'Machines'),
    noeuds(sim, 'operation', (etat, id) => [
      chiffre(etat.traite),
      chiffre(etat.pertes),
      chiffre(masseNoeud(sim, id)),
      chiffre((100 * (etat.stats.marche ?? 0)) / sim.t),
      chiffre(etat.traite > 0 ? etat.props_out.T : null, 1),
      dire(...ETATS[etat.etat]),
    ]),
    [
      '',
      '',
      dire('traité kg', 'processed kg'),
      dire('perdu kg', 'lost kg'),
      dire('stock kg', 'held kg'),
      dire('marche %', 'running %'),
      dire('sortie °C', 'outlet °C'),
      dire('à la fin', 'at the end'),
    ],
  )

/**
 * An almost empty tank keeps its row with mass and level, but shows neither temperature nor
 * material below half a kilogram.
 */
export const cuves = (sim: Simulation): string =>
  tableau(
    dire('Cuves, à la fin', 'Tanks, at the end'),
    noeuds(sim, 'cuve', ({ m, niveau_pct, props }) => [
      chiffre(m),
      chiffre(niveau_pct),
      chiffre(m >= 0.5 ? props.T : null, 1),
      m >= 0.5 ? matiere(sim, props.id) : '',
    ]),
    ['', '', 'kg', dire('niveau %', 'level %'), '°C', dire('matière', 'material')],
  )

/**
 * `charge` is a fraction, so 0.85 is written as 85.
 */
export const utilites = (sim: Simulation): string =>
  tableau(
    dire('Utilités, à la fin', 'Utilities, at the end'),
    noeuds(sim, 'utilite', ({ Q_kw, charge, Tu }) => [chiffre(Q_kw, 1), chiffre(100 * charge), chiffre(Tu, 1)]),
    ['', '', 'kW', dire('charge %', 'load %'), '°C'],
  )

export const lignes = (sim: Simulation): string =>
  tableau(
    dire('Lignes, à la fin', 'Lines, at the end'),
    sim.fs.lignes.map((ligne) => {
      // A line for which the simulation holds no state still gets its row, with a flow of zero and
      // no material.
      const { mdot = 0, v, props } = sim.st.l[ligne.id] ?? {}
      const trajet = `${tag(sim.noeud(ligne.de.noeud))} → ${tag(sim.noeud(ligne.vers.noeud))}`
      // The flow is kept per second and shown per hour: 0.5 becomes 1800 kg/h.
      return [String(tag(ligne)), trajet, chiffre(mdot * 3600), chiffre(v, 2), props ? matiere(sim, props.id) : '']
    }),
    ['', '', 'kg/h', 'm/s', dire('matière', 'material')],
  )

/**
 * `tableau` answers an empty text without rows, and the sentence then takes its place. So this
 * section is always in the report, and a quiet plant is told as such instead of being left to
 * guess.
 */
export const alarmes = (sim: Simulation): string =>
  tableau(dire('Alarmes en cours, depuis', 'Active alarms, since'), messages(sim, [...sim.alarmes.values()])) ||
  dire('Aucune alarme en cours.', 'No active alarm.')

export function journal(sim: Simulation): string {
  // Takes the end of the list, still oldest first: of 45 entries it shows the 16th to the 45th,
  // and the title then says that these are the last 30. With 30 or fewer the title is plain.
  const fin = sim.journal.slice(-JOURNAL_MONTRE)
  const titre =
    fin.length < sim.journal.length
      ? dire(`Journal, ses ${fin.length} dernières entrées`, `Log, its last ${fin.length} entries`)
      : dire('Journal', 'Log')
  return tableau(titre, messages(sim, fin))
}

/**
 * Serves both alarms and log, which share the same kind of entry. The template is translated first
 * and filled in afterwards, as the translation needs the text without its values.
 */
const messages = (sim: Simulation, entrees: readonly EntreeJournal[]): Cellule[][] =>
  entrees.map(({ t, niveau, gabarit, args }) => [
    { chiffre: duree(t) },
    dire(...NIVEAUX[niveau]),
    fmt(sim.T(gabarit), args),
  ])

/** A slip in the id of a product changes every figure: it must show. */
const matiere = (sim: Simulation, id: string) =>
  propre(sim.produits, id)
    ? String(nomProduit(sim, id))
    : dire(`${id} (inconnu : calculé comme de l'eau)`, `${id} (unknown: computed as water)`)

/** One row for each node of a kind: its tag, its name, then `cellules`. */
const noeuds = (
  sim: Simulation,
  genre: GenreNoeud,
  cellules: (etat: EtatNoeud, id: string) => Cellule[],
): Cellule[][] =>
  sim.fs.noeuds
    .filter((noeud) => noeud.genre === genre)
    .map((noeud) => [String(tag(noeud)), String(noeud.nom ?? ''), ...cellules(sim.etatNoeud(noeud.id), noeud.id)])
