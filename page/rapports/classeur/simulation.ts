/*
 * Turns the results of a simulated run into a workbook: a balance, then sheets for equipment,
 * pumps, lines, tanks and events, and one for repeated runs if there are some. Column lists pair a
 * label with a field of the data, and `feuille` makes rows of the records from them. Labels are
 * kept as source texts and pass through the caller's `t` only when a sheet is built.
 * ecrireClasseur adds the contents sheet in the language of the `langue` store, which also sets
 * the decimal mark in `bilan`, so `t` has to translate into that same language for a uniform
 * workbook.
 */
import { get } from 'svelte/store'
import { langue } from '#page/socle/index.ts'
import { type ResumeSim, txSim } from '#sim/schema/index.ts'
import { ecrireClasseur, type FeuilleClasseur } from './presente.ts'
import type { Valeur } from './xml.ts'

/** Gives a French text of the simulator in the editor's language. */
export type Traduction = (texte: string) => string

/** The results of a run. */
export function classeurSimulation(resume: ResumeSim, t: Traduction): Uint8Array<ArrayBuffer> {
  const { operations, pompes, lignes, essais } = resume
  // Codes become words on copies, so `resume` stays as it was. It has to happen here, as `feuille`
  // writes strings unchanged.
  const cuves = resume.cuves.map((cuve) => ({ ...cuve, forme: mot(cuve.forme, t) }))
  const journal = resume.journal.map((entree) => ({ ...entree, niveau: mot(entree.niveau, t) }))
  // The name goes in after the translation, so that it is not taken for text to translate. The
  // replacement is a function because "$&" in a string would stand for the match: "Laiterie $&"
  // would come out as "Laiterie %s".
  const titre = t(txSim('Simulation : %s', 'Simulation: %s')).replace('%s', () => resume.nom)
  const feuilles: FeuilleClasseur[] = [
    {
      nom: t(txSim('Bilan', 'Balance')),
      titre,
      entetes: [t(txSim('Grandeur', 'Quantity')), t(txSim('Valeur', 'Value'))],
      lignes: bilan(resume).map(([libelle, valeur]) => [t(libelle), valeur]),
    },
    feuille(t, txSim('Appareils', 'Equipment'), txSim('Appareils du procédé', 'Process equipment'), operations, [
      [REPERE, 'tag'],
      [txSim('Désignation', 'Description'), 'nom'],
      [txSim('Reçu (kg)', 'Received (kg)'), 'recu', 1],
      [txSim('Traité (kg)', 'Processed (kg)'), 'traite', 1],
      [PERTES, 'pertes', 1],
      [RENDEMENT, 'rendement', 2],
      [txSim('En marche (%)', 'Running (%)'), 'marche', 1],
      [txSim('Attente matière (%)', 'Waiting for material (%)'), 'attente', 1],
      [txSim('Bloqué en aval (%)', 'Blocked downstream (%)'), 'bloque', 1],
      [txSim('En panne (%)', 'Broken down (%)'), 'panne', 1],
      [txSim('Capacité (kg/h)', 'Capacity (kg/h)'), 'capacite', 0],
    ]),
    feuille(t, POMPES, POMPES, pompes, [
      [REPERE, 'tag'],
      [txSim('Type', 'Type'), 'type'],
      [txSim('Débit nominal (m³/h)', 'Rated flow rate (m³/h)'), 'q_nom', 2],
      [txSim('HMT nominale (m)', 'Rated head (m)'), 'h_nom', 2],
      [DEBIT, 'q', 2],
      [txSim('Hauteur fournie (m)', 'Head delivered (m)'), 'h', 2],
      [txSim('Refoulement (bar)', 'Discharge (bar)'), 'p_ref', 3],
      [txSim('NPSH disponible (m)', 'Available NPSH (m)'), 'npsha', 2],
      [txSim('Puissance absorbée (kW)', 'Power drawn (kW)'), 'kw', 2],
      [txSim('Moteur (kW)', 'Motor (kW)'), 'moteur', 2],
    ]),
    feuille(t, txSim('Lignes', 'Lines'), txSim('Conduites et convoyeurs', 'Pipes and conveyors'), lignes, [
      [REPERE, 'tag'],
      [txSim('Nature', 'Kind'), 'genre'],
      [txSim('DN', 'DN'), 'dn', 0],
      [txSim('Longueur (m)', 'Length (m)'), 'longueur', 1],
      [txSim('Débit (kg/h)', 'Flow rate (kg/h)'), 'kgh', 1],
      [DEBIT, 'm3h', 3],
      [txSim('Vitesse (m/s)', 'Velocity (m/s)'), 'v', 3],
      [txSim('Reynolds', 'Reynolds'), 're', 0],
    ]),
    feuille(t, txSim('Cuves', 'Tanks'), txSim('Cuves et réservoirs', 'Tanks and vessels'), cuves, [
      [REPERE, 'tag'],
      [txSim('Forme', 'Shape'), 'forme'],
      [txSim('Volume (m³)', 'Volume (m³)'), 'volume', 2],
      [txSim('Altitude (m)', 'Elevation (m)'), 'altitude', 2],
      [txSim('Niveau (%)', 'Level (%)'), 'niveau', 1],
      [txSim('Pression au fond (bar)', 'Pressure at the bottom (bar)'), 'p_fond', 3],
      [txSim('Débordé (kg)', 'Overflowed (kg)'), 'deborde', 1],
    ]),
    feuille(t, txSim('Journal', 'Log'), txSim('Journal des événements', 'Event log'), journal, [
      [txSim('Temps', 'Time'), 't'],
      [txSim('Niveau', 'Level'), 'niveau'],
      [txSim('Message', 'Message'), 'message'],
    ]),
  ]
  // Null and empty both mean no sheet, rather than one with headers only.
  if (essais && essais.length > 0)
    feuilles.push(
      feuille(t, txSim('Essais', 'Runs'), txSim('Essais répétés (aléas)', 'Repeated runs (random events)'), essais, [
        [txSim('Graine', 'Seed'), 'graine'],
        [txSim('Produit (kg)', 'Product (kg)'), 'produit', 1],
        [txSim('Introduit (kg)', 'Fed in (kg)'), 'introduit', 1],
        [PERTES, 'pertes', 1],
        [DEBORDEMENTS, 'debordements', 1],
        [txSim('Énergie (kWh)', 'Energy (kWh)'), 'energie', 1],
        [RENDEMENT, 'rendement', 2],
        [txSim('Objectif atteint (s)', 'Target reached (s)'), 't_objectif', 0],
        [txSim('Durée (s)', 'Duration (s)'), 'duree', 0],
        [txSim('Pannes', 'Breakdowns'), 'pannes', 0],
      ]),
    )
  // The title heads the contents sheet and becomes the title of the document.
  return ecrireClasseur(feuilles, { titre })
}

/**
 * These constants stand below their use: classeurSimulation reads them when it is called, which
 * must not happen before the module has finished loading.
 */
const REPERE = txSim('Repère', 'Tag')
const POMPES = txSim('Pompes', 'Pumps')
const PERTES = txSim('Pertes (kg)', 'Losses (kg)')
const DEBORDEMENTS = txSim('Débordements (kg)', 'Overflows (kg)')
const RENDEMENT = txSim('Rendement (%)', 'Yield (%)')
const DEBIT = txSim('Débit (m³/h)', 'Flow rate (m³/h)')

/** What the simulator stores as a code. */
const MOTS: Record<string, string> = {
  ok: txSim('OK', 'OK'),
  info: txSim('Information', 'Information'),
  avert: txSim('Avertissement', 'Warning'),
  crit: txSim('Critique', 'Critical'),
  verticale: txSim('Verticale', 'Vertical'),
  agitee: txSim('Agitée', 'Agitated'),
  ouverte: txSim('Ouverte', 'Open'),
  conique: txSim('Conique', 'Conical'),
  conique_agitee: txSim('Conique agitée', 'Conical, agitated'),
  horizontale: txSim('Horizontale', 'Horizontal'),
  toit_conique: txSim('Toit conique', 'Cone roof'),
  toit_flottant: txSim('Toit flottant', 'Floating roof'),
  sphere: txSim('Sphère', 'Sphere'),
  silo: txSim('Silo', 'Silo'),
}

/**
 * Labels come back untranslated, and the caller passes them through `t`. A yield needs material
 * fed in: with `introduit` at 0 the cell stays empty instead of dividing by zero, while 80 out of
 * 120 gives 66.67.
 */
function bilan({ duree, kpi }: ResumeSim): [libelle: string, valeur: Valeur][] {
  const { introduit, produit, t_objectif } = kpi
  // 9000 s read "2.50 h", or "2,50 h" when the screen is in French; a target without a time gives
  // an empty text.
  const heures = t_objectif == null ? '' : `${(t_objectif / 3600).toFixed(2)} h`
  return [
    [txSim('Durée simulée', 'Simulated time'), duree],
    [txSim('Matière introduite (kg)', 'Material fed in (kg)'), arrondir(introduit, 0)],
    [txSim('Produit fini (kg)', 'Finished product (kg)'), arrondir(produit, 0)],
    [
      txSim('Rendement observé (%)', 'Observed yield (%)'),
      introduit > 0 ? arrondir((100 * produit) / introduit, 2) : null,
    ],
    [txSim('Pertes de procédé (kg)', 'Process losses (kg)'), arrondir(kpi.pertes, 0)],
    [DEBORDEMENTS, arrondir(kpi.debordements, 0)],
    [txSim('Énergie consommée (kWh)', 'Energy used (kWh)'), arrondir(kpi.energie_kwh, 1)],
    [txSim('Objectif atteint à', 'Target reached at'), get(langue) === 'fr' ? heures.replace('.', ',') : heures],
  ]
}

/**
 * `keyof Donnee` lets the compiler reject a field that the records lack. Without `decimales`,
 * `cellule` rounds numbers to two places.
 */
type Colonne<Donnee> = readonly [entete: string, champ: keyof Donnee, decimales?: number]

function feuille<Donnee extends object>(
  t: Traduction,
  nom: string,
  titre: string,
  donnees: readonly Donnee[],
  colonnes: readonly Colonne<Donnee>[],
): FeuilleClasseur {
  const cellule = (valeur: unknown, decimales = 2): Valeur => {
    // `true` gives a translated yes and `false` an empty text; the decimals play no part.
    if (typeof valeur === 'boolean') return valeur ? t(txSim('oui', 'yes')) : ''
    // Null or missing numbers go on to arrondir, which answers null; 1.26 at one decimal becomes
    // 1.3.
    return typeof valeur === 'string' ? valeur : arrondir(valeur as number | null, decimales)
  }
  return {
    nom: t(nom),
    titre: t(titre),
    entetes: colonnes.map(([entete]) => t(entete)),
    lignes: donnees.map((donnee) => colonnes.map(([, champ, decimales]) => cellule(donnee[champ], decimales))),
  }
}

/**
 * hasOwn keeps a code such as "constructor" from finding something inherited. A code that MOTS
 * lacks is handed to `t` as it is.
 */
const mot = (code: string, t: Traduction): string => t(Object.hasOwn(MOTS, code) ? (MOTS[code] ?? code) : code)

/** A figure that nothing has counted leaves its cell empty. */
const arrondir = (valeur: number | null | undefined, decimales: number): number | null =>
  Number.isFinite(valeur) ? Number(valeur?.toFixed(decimales)) : null
