/** From the words of the command line to the report, or to what is wrong with them. */
import { readFileSync } from 'node:fs'
import path from 'node:path'
import { estSecteur, type Langue, traduire } from '#commun/index.ts'
import { chargerCatalogueSim } from '#donnees/process/index.ts'
import { definirLangueCalcul } from '#page/calculs/noyau/index.ts'
import { catalogueProduitsSim } from '#page/catalogues/index.ts'
import { autoDimensionner, Simulation } from '#sim/sans_ecran.ts'
import { type RaisonRefus, type SchemaSim, traduireSim, verifierSimulation } from '#sim/schema/index.ts'
import { bilanElectricite, bilanMatiere, masseConnue } from './bilans.ts'
import { chiffresCles, coutsExploitation } from './chiffres.ts'
import { dire, duree, nombre } from './ecriture.ts'
import { alarmes, appareils, cuves, entreesSorties, journal, lignes, utilites } from './etats.ts'

/**
 * `texte` is meant for the user in both cases: the report if `ok`, otherwise what went wrong.
 */
export interface Reponse {
  ok: boolean
  texte: string
}

/** As in the repeated runs, s. */
const PAS = 5
/** A year: a slip of the finger should not keep the machine busy for a night. */
const HEURES_MAX = 8760

/**
 * Wrong words, an unreadable file and a failed simulation all come back as an answer with `ok`
 * false. The checks run from cheap to costly, and the simulation starts only when all have passed.
 */
export async function simuler(mots: readonly string[]): Promise<Reponse> {
  const langue: Langue = mots.at(-1) === 'en' ? 'en' : 'fr'
  // Must come before the first text, because `dire` reads this setting each time it is called.
  definirLangueCalcul(langue)
  // The last word is removed only if it names the language. `plan.zarvelsim 8 en` leaves the file
  // and 8; without a language both words stay and French applies.
  const [fichier, heuresEcrites, ...reste] = mots.at(-1) === langue ? mots.slice(0, -1) : mots
  if (fichier === '--help' || fichier === '-h') return { ok: true, texte: usage() }
  // A word too many is refused rather than ignored, so a file name with an unquoted space leads to
  // the usage text.
  if (!fichier || !heuresEcrites || reste.length) return { ok: false, texte: usage() }

  const heures = Number(heuresEcrites.replace(',', '.'))
  // Written as a negation so that NaN, from a word that is no number, is refused as well. The run
  // must last at least one step: 0.001 h is 3.6 s and too short, while "0,5" gives 1800 s.
  if (!(heures * 3600 >= PAS && heures <= HEURES_MAX)) return { ok: false, texte: dureeRefusee(heuresEcrites) }
  const fs = lire(fichier)
  if (typeof fs === 'string') return { ok: false, texte: fs }
  // A file can pass the check of its form and still make the simulation throw.
  try {
    return { ok: true, texte: await rapport(fs, fs.nom || path.basename(fichier), heures * 3600, langue) }
  } catch (erreur) {
    return { ok: false, texte: interrompue(fichier, erreur) }
  }
}

async function rapport(fs: SchemaSim, nom: string, secondes: number, langue: Langue): Promise<string> {
  // A sector that is unknown or missing falls back on the food catalogue.
  const { produits, devise } = await chargerCatalogueSim(
    estSecteur(fs.secteur) ? fs.secteur : 'agroalimentaire',
    langue,
  )
  // Where ids collide the later spread wins: the catalogue of the sector over the schematic's own
  // products, and those over the general library.
  const sim = new Simulation(fs, {
    T: (texte) => traduireSim(texte, langue),
    fmtN: (x, decimales = 1) => nombre(x, decimales),
    produits: { ...produitsBibliotheque(langue), ...fs.produits_perso, ...produits },
  })
  autoDimensionner(sim)
  sim.pas(PAS) // only now is it known what the pipes that start full hold
  // What is known after the first step, less what that step brought in, is what was there at the
  // start. With 1010 kg known and 10 kg brought in, the start held 1000 kg.
  const depart = masseConnue(sim) - sim.kpi.introduit
  // The first step already counts in `sim.t`, so only the rest is asked for. The margin keeps a
  // rounding remainder from starting another round.
  while (sim.t < secondes - 1e-6) sim.avancer(secondes - sim.t, PAS)

  // A section with nothing to say answers an empty text; filtering those out avoids gaps between
  // the others.
  return [
    dire(`${nom} : ${duree(sim.t)} de simulation`, `${nom}: ${duree(sim.t)} simulated`),
    bilanMatiere(sim, depart),
    bilanElectricite(sim),
    chiffresCles(sim),
    coutsExploitation(sim, devise),
    ...[entreesSorties, appareils, cuves, utilites, lignes, alarmes, journal].map((section) => section(sim)),
  ]
    .filter(Boolean)
    .join('\n\n')
}

/** A product of another sector would otherwise count as water. */
const produitsBibliotheque = (langue: Langue) =>
  Object.fromEntries(
    [...catalogueProduitsSim.produits].map(([id, produit]) => [id, { ...produit, nom: traduire(produit.nom, langue) }]),
  )

/** The schematic, or why the file holds none. */
function lire(fichier: string): SchemaSim | string {
  let texte: string
  try {
    // Only the reading is guarded here. Faults in the content are told by `verifierSimulation`
    // through its reason.
    texte = readFileSync(fichier, 'utf8')
  } catch {
    return dire(
      `Impossible de lire le fichier « ${fichier} » : vérifiez son chemin, ou essayez ${exemple()}.`,
      `Cannot read the file “${fichier}”: check its path, or try ${exemple()}.`,
    )
  }
  const lu = verifierSimulation(texte.replace(/^\ufeff/, '')) // some editors begin a file with a byte order mark
  return lu.ok ? lu.fs : `${fichier}${dire(' :', ':')} ${dire(...REFUS[lu.raison])}`
}

/**
 * Each text continues a line that begins with the file name and a colon, hence the small first
 * letters. The type demands an entry for each reason, so a new one fails to compile until it has
 * its text.
 */
const REFUS: Record<RaisonRefus, [fr: string, en: string]> = {
  json: [
    "ce fichier n'est pas du JSON valide. Cherchez une virgule en trop ou une accolade qui manque.",
    'this file is not valid JSON. Look for a comma too many or a missing brace.',
  ],
  format: [
    `ce fichier n'est pas une simulation. Prenez un fichier .zarvelsim, qui porte "format": "ZarvelProcess-simulation".`,
    'this file is not a simulation. Take a .zarvelsim file, which holds "format": "ZarvelProcess-simulation".',
  ],
  contenu: [
    'il manque la liste "noeuds" ou la liste "lignes". Ajoutez-la, même vide.',
    'the list "noeuds" or the list "lignes" is missing. Add it, even if empty.',
  ],
  orpheline: [
    `une ligne ne mène nulle part. Son "de" et son "vers" doivent nommer l'"id" d'un nœud.`,
    'a line leads nowhere. Its "de" and its "vers" must name the "id" of a node.',
  ],
}

/**
 * Quotes the words as typed, not the number made from them, which may be NaN.
 */
const dureeRefusee = (ecrite: string) =>
  dire(
    `Durée « ${ecrite} » refusée : donnez un nombre d'heures, comme 8 ou 0,5, jusqu'à ${HEURES_MAX}.`,
    `Duration “${ecrite}” refused: give a number of hours, such as 8 or 0.5, up to ${HEURES_MAX}.`,
  )

/**
 * The error is written as its name and message, without the stack.
 */
const interrompue = (fichier: string, erreur: unknown) =>
  dire(
    `${fichier} : la simulation a échoué. Si le fichier a été écrit à la main, vérifiez ses listes.\n${erreur}`,
    `${fichier}: the simulation failed. If the file was written by hand, check its lists.\n${erreur}`,
  )

/**
 * A function and not a constant, because the language is known only once the command has been
 * read. The lines of the text start at the margin since their spaces would be printed.
 */
const usage = () =>
  dire(
    `Usage : node outils/simuler FICHIER HEURES [fr|en]
Simule un schéma depuis son départ, puis écrit ses bilans, ses chiffres clés et ses alarmes.
Pour essayer : node outils/simuler ${exemple()} 8`,
    `Usage: node outils/simuler FILE HOURS [fr|en]
Simulates a diagram from its start, then prints its balances, key figures and alarms.
To try it: node outils/simuler ${exemple()} 8 en`,
  )

/**
 * Relative to the folder the user stands in, so that the command shown can be copied as it is.
 */
const exemple = () => path.relative('.', path.join(import.meta.dirname, 'exemple.zarvelsim'))
