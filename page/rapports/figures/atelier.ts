/** The figures of a Workshop line. */
import { tx } from '#commun/index.ts'
import { nombreTexte } from '#page/calculs/noyau/index.ts'
import type { FigureRapport } from '../classeur/rapport.ts'
import type { ModeleAtelier } from '../documents/modele_atelier.ts'
import { barre, filet, gabaritBarres, noteBarre, PAS, rangeeBarre } from './barres.ts'
import { type CarteChiffre, chiffresCles } from './chiffres_cles.ts'
import { figure, titresFigures } from './dimensionnement.ts'
import { grafcetDemarrage } from './grafcet.ts'
import { type DonneesSchema, schemaProcede } from './schema_procede.ts'
import { cadreSvgRapport, couperLibelle, figureVide, LIGNE_SANS_OPERATION, traduireFormatRapport } from './textes.ts'

/**
 * The keys name the figures a Workshop report can place; `Record` makes the compiler refuse an
 * object that lacks one of them.
 */
export type FiguresAtelier = Record<'schema_procede' | 'chiffres_cles' | 'debits' | 'etapes' | 'grafcet', FigureRapport>

/**
 * Three figures take their titles from `titresFigures`, shared with the sizing report; the flow
 * cascade and the breakdown by step carry their own pair of title and file name. The GRAFCET
 * receives the names in line order and does the reversing itself.
 */
export const figuresAtelier = (modele: ModeleAtelier): FiguresAtelier => ({
  schema_procede: figure(titresFigures.schema_procede, schemaProcede(schemaAtelier(modele))),
  chiffres_cles: figure(titresFigures.chiffres_cles, chiffresCles(chiffresClesAtelier(modele))),
  debits: figure(
    [tx('Cascade des débits', 'Flow cascade'), tx('cascade-debits', 'flow-cascade')],
    figureCascadeDebits(modele),
  ),
  etapes: figure(
    [tx('Répartition par étape', 'Breakdown by step'), tx('repartition-etapes', 'breakdown-by-step')],
    figureRepartitionEtapes(modele),
  ),
  grafcet: figure(titresFigures.grafcet, grafcetDemarrage(modele.postes.map(({ nom }) => nom))),
})

/**
 * Used by the diagram, the key figures and the cascade, so that the same end of the line has the
 * same name in all three.
 */
const SORTIE_LIGNE = tx('Sortie de ligne', 'Line output')

/**
 * An unknown flow gives an empty text: the diagram then has a blank label, and the cascade puts a
 * dash in its place.
 */
const kgHeure = (debit: number | null): string => (debit === null ? '' : `${nombreTexte(debit)} kg/h`)

/**
 * `flux` starts with the flow into the line and ends with the flow out of it, so its first and
 * last entries also label the two end boxes. An empty list leaves both without a flow.
 */
function schemaAtelier({ postes, flux, contexte }: ModeleAtelier): DonneesSchema {
  const liens = flux.map(kgHeure)
  return {
    noeuds: postes.map(({ rang, nom, etape, couleur }) => ({ rang, nom, sous: etape, couleur })),
    liens,
    entree: { titre: contexte.produit, sous: liens[0] ?? '' },
    sortie: { titre: SORTIE_LIGNE, sous: liens.at(-1) ?? '' },
  }
}

/**
 * The input and output cards read the two ends of `flux`, as the diagram does. The singular is
 * used for zero or one step.
 */
const chiffresClesAtelier = ({ postes, flux, contexte, n_etapes, rendement }: ModeleAtelier): CarteChiffre[] => [
  {
    label: tx('Opérations', 'Operations'),
    valeur: String(postes.length),
    sous: traduireFormatRapport(
      n_etapes > 1 ? tx('sur %d étapes', 'over %d steps') : tx('sur %d étape', 'over %d step'),
      n_etapes,
    ),
    couleur: '#0E7490',
  },
  {
    label: tx('Entrée de ligne', 'Line input'),
    valeur: nombreTexte(flux[0]),
    unite: 'kg/h',
    sous: contexte.produit,
    couleur: '#0D9488',
  },
  {
    label: SORTIE_LIGNE,
    valeur: nombreTexte(flux.at(-1)),
    unite: 'kg/h',
    sous: tx('après propagation du flux', 'after flow propagation'),
    couleur: '#22C55E',
  },
  {
    label: tx('Matière conservée', 'Material kept'),
    valeur: nombreTexte(rendement, 1),
    unite: '%',
    sous: tx("de l'entrée à la sortie", 'from input to output'),
    couleur: '#8B5CF6',
  },
]

/** The mass flow from block to block. */
function figureCascadeDebits({ postes, flux, rendement }: ModeleAtelier): string {
  // The feed is the full scale of the cascade, which is why it must be known before a bar can be
  // drawn.
  const entree = flux[0] ?? 0
  if (postes.length === 0) return figureVide(LIGNE_SANS_OPERATION)
  // Written as a negation so that NaN is turned away along with zero and negative flows; the
  // division by `entree` below relies on it.
  if (!(entree > 0))
    return figureVide(
      tx('Aucun débit connu : définissez le contexte du procédé.', 'No known flow: define the process context.'),
    )
  // The track runs from 196 to 596, thus 400 long.
  const gabarit = gabaritBarres(596)
  const { piste } = gabarit
  // With a feed of 1000 kg/h, a flow of 250 gives a bar of 100. A flow above the feed, after
  // something was added, stops at 400, and a tiny or zero one still shows as a sliver of 1.
  const long = (debit: number) => Math.max(1, Math.min(gabarit.long, (gabarit.long * debit) / entree))
  const rangee = (y: number, libelle: string, debit: number | null, couleur: string, gras = false) =>
    rangeeBarre(gabarit, y, {
      libelle,
      gras,
      barre: debit === null ? '' : barre(piste, y, long(debit), couleur),
      valeur: kgHeure(debit) || '—',
    })
  // The feed takes the first row and the blocks the next ones. Three blocks put the total at 48 +
  // 4 × 26 + 4 = 156, with the rule 15 above it and a drawing 186 high.
  const yFin = HAUT + (postes.length + 1) * PAS + 4
  return cadreSvgRapport(
    [
      rangee(HAUT, tx('Alimentation', 'Feed'), entree, '#0E7490', true),
      ...postes.map((poste) => {
        // Ranks count from 1 here; a rank of 0 would land on the feed row.
        const y = HAUT + poste.rang * PAS
        // The bar shows what leaves the block; the note at the right edge gives the difference
        // from what entered it.
        return rangee(y, `${poste.rang}. ${couperLibelle(poste.nom)}`, poste.sortie, '#0D9488') + ecart(y, poste)
      }),
      filet(yFin - 15),
      rangee(yFin, SORTIE_LIGNE, flux.at(-1) ?? null, '#22C55E', true),
      rendement === null
        ? ''
        : noteBarre(
            yFin,
            traduireFormatRapport(tx('%s %% de la matière', '%s %% of the material'), nombreTexte(rendement, 1)),
            '#15803D',
          ),
    ].join(''),
    yFin + 30,
    tx("Cascade des débits — de l'alimentation à la sortie", 'Flow cascade — from the feed to the output'),
  )
}

/** Of the first row. */
const HAUT = 48

/** What the block takes out or adds. */
function ecart(y: number, { entree, sortie }: ModeleAtelier['postes'][number]): string {
  // With one side unknown there is no difference to state, so it counts as zero and no note is
  // drawn.
  const delta = entree === null || sortie === null ? 0 : sortie - entree
  // Differences below half a kilogram per hour are left out. From 500 in to 480 out, the note
  // reads "− 20 kg/h" in red; a gain is green with a plus.
  if (Math.abs(delta) < 0.5) return ''
  return noteBarre(
    y,
    `${delta < 0 ? '−' : '+'} ${nombreTexte(Math.abs(delta))} kg/h`,
    delta < 0 ? '#EF4444' : '#22C55E',
  )
}

/**
 * Counts the blocks per step and draws one bar for each step, with the largest count filling the
 * track.
 */
function figureRepartitionEtapes({ postes }: ModeleAtelier): string {
  if (postes.length === 0) return figureVide(LIGNE_SANS_OPERATION)
  const comptes = new Map<string, number>()
  // The map keeps the order of first appearance, so steps A, B, A give the rows A with 2 and B
  // with 1.
  for (const { etape } of postes) comptes.set(etape, (comptes.get(etape) ?? 0) + 1)
  const gabarit = gabaritBarres(636)
  // There is at least one block at this point, so the maximum is 1 or more and can be divided by.
  const max = Math.max(...comptes.values())
  const rangees = [...comptes].map(([etape, n], k) => {
    const y = HAUT + k * PAS
    const format = n === 1 ? tx('%d opération', '%d operation') : tx('%d opérations', '%d operations')
    // With a track of 440 and a maximum of 2, a single operation gets a bar of 220. Blocks without
    // a step share one row, labelled as not assigned.
    return rangeeBarre(gabarit, y, {
      libelle: couperLibelle(etape || tx('Non rattachée', 'Not assigned')),
      barre: barre(gabarit.piste, y, Math.max(1, (gabarit.long * n) / max), '#0D9488'),
      valeur: traduireFormatRapport(format, n),
    })
  })
  return cadreSvgRapport(
    rangees.join(''),
    HAUT + comptes.size * PAS + 20,
    tx('Répartition des opérations par étape du procédé', 'Breakdown of the operations by process step'),
  )
}
