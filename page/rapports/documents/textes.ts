/** Texts that both reports share, in the language of the calculation. */
import { tx } from '#commun/index.ts'
import { ponctuationInsecable } from '#page/socle/index.ts'
import { titreEnProduit } from '../classeur/rapport.ts'
import { chiffresInsecables, traduireFormatRapport, traduireRapport } from '../figures/textes.ts'
import type { MetaRapport, TableauRapport } from './modele.ts'

/**
 * Translates the headers and the first column only; a value that is a word must come translated,
 * and a number or null passes unchanged for the later formatting of the column.
 */
export function tableauGrandeurValeur(
  lignes: readonly (readonly [grandeur: string, valeur: string | number | null])[],
  entetes: readonly string[] = [tx('Grandeur', 'Quantity'), tx('Valeur', 'Value')],
): TableauRapport {
  return {
    colonnes: entetes.map(traduireRapport),
    lignes: lignes.map(([nom, valeur]) => [traduireRapport(nom), valeur]),
  }
}

/** "Ligne agroalimentaire — 14 opérations unitaires". */
export function sousTitreRapport(secteur: string, n: number): string {
  // Zero takes the singular as well, as French does. Both languages share this test, so English
  // follows it too.
  const format =
    n > 1
      ? tx('Ligne %s — %d opérations unitaires', '%s line — %d unit operations')
      : tx('Ligne %s — %d opération unitaire', '%s line — %d unit operation')
  // The sector is lowered because it stands inside the French sentence. English puts it first, so
  // the first letter of the result is raised again: "food processing line" becomes "Food
  // processing line".
  const texte = traduireFormatRapport(format, traduireRapport(secteur).toLowerCase(), n)
  return texte.charAt(0).toUpperCase() + texte.slice(1)
}

/**
 * Brings its own leading blank, and gives an empty text when there is no author, so callers append
 * it without any test and no stray blank remains.
 */
const parAuteur = ({ auteur }: MetaRapport): string =>
  auteur && ` ${traduireFormatRapport(tx('par %s', 'by %s'), auteur)}`

/**
 * The date is already text in the metadata, so the metadata must be made in the same language as
 * this sentence.
 */
export const mentionEdition = (meta: MetaRapport): string =>
  traduireFormatRapport(tx('Édité le %s', 'Issued on %s'), meta.date) + parAuteur(meta)

/**
 * The last two placeholders touch each other on purpose, because the author part starts with its
 * blank. Without an author the full stop follows the date directly.
 */
export const phraseRapport = (surTitre: string, meta: MetaRapport, sousTitre: string): string =>
  traduireFormatRapport(
    tx('%s — %s. %s. Édité le %s%s.', '%s — %s. %s. Issued on %s%s.'),
    surTitre,
    meta.nom,
    sousTitre,
    meta.date,
    parAuteur(meta),
  )

export const piedRapport = (): string =>
  titreEnProduit(
    traduireRapport(
      tx('Zarvel Process — dimensionnement des opérations unitaires', 'Zarvel Process — sizing of unit operations'),
    ),
  )

/** Stands before the GRAFCET figure. */
export const texteGrafcet = (): string =>
  traduireRapport(
    tx(
      "Séquence d'automatisme proposée pour la ligne, sous forme de GRAFCET (IEC 60848). La ligne démarre de l'aval vers l'amont : chaque poste attend que celui qui évacue son produit soit en marche. Elle s'arrête en se vidant dans le sens du produit. C'est un point de départ pour l'analyse fonctionnelle, à compléter par les sécurités propres à chaque machine.",
      'Automation sequence proposed for the line, as a GRAFCET (IEC 60848). The line starts from downstream to upstream: each station waits until the one that takes its product away is running. It stops by emptying in the direction of the product. This is a starting point for the functional analysis, to be completed with the safety functions of each machine.',
    ),
  )

/** Blanks that a line must not break at: inside numbers, before tall punctuation, inside French quotation marks. */
export const composer = (texte: string): string => ponctuationInsecable(chiffresInsecables(texte))
