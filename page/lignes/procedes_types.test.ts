/*
 * Runs the ready-made lines through loading, checking, sizing and the texts of the result screens,
 * in French and in English. The large test takes its cases from the catalogue itself, so a new
 * type process is covered without a change here. Two smaller tests fix how searching ranks type
 * processes and how a described need ranks machines. Texts depend on the language in force, which
 * is why sizing and rendering happen together inside enLangue.
 */
import { expect, test } from 'vitest'
import { SECTEURS } from '#commun/index.ts'
import { enLangue } from '#page/calculs/noyau/index.ts'
import { appareilsParId, procedesTypesSecteur, procedeTypeParId } from '#page/catalogues/index.ts'
import { productionUsuelle } from './assistant/production_usuelle.ts'
import { dimensionnerLigne } from './dimensionnement/ligne.ts'
import { parametresDimensionnement } from './dimensionnement/parametres.ts'
import { parametresLigne } from './dimensionnement/parametres_ligne.ts'
import { proposerAppareils } from './dimensionnement/propositions.ts'
import { phraseBilan, tableauDimensionnement } from './dimensionnement/syntheses.ts'
import { registre } from './essais.ts'
import { alternativesSurdimensionnes } from './modeles_vue/alternatives.ts'
import { chercherProcedes } from './modeles_vue/bibliotheque.ts'
import { encadresGoulot } from './modeles_vue/goulot.ts'
import { lignesParEtape, tableauLigne } from './modeles_vue/postes.ts'
import { cartesResultat, notesResultat } from './modeles_vue/resultats.ts'
import { apportsProposes, chargerProcedeType, chercherProcedesTypes } from './procedes_types.ts'
import { etatProduitVide, etatsProduitLigne } from './produits/etats_produit.ts'
import { verifierLigne } from './verification.ts'

/**
 * Finds an accented letter from the list or a whole French function word. The letter é is not in
 * the list, so "purée" alone passes while "crème" is caught. There is no g flag, because test()
 * would then carry its position from one text to the next.
 */
const FRANCAIS = /[àèêëîïôûùœ]|\b(le|la|les|du|des|est|et|un|une|pour|avec|sans|dans|par|sont)\b/i

/**
 * A type process listed under several sectors gives one case per sector, since its machines are
 * looked up by sector.
 */
const procedes = SECTEURS.flatMap((secteur) =>
  [...procedesTypesSecteur(secteur).keys()].map((id) => [id, secteur] as const),
)

test.each(procedes)('%s is a sound line, can be sized, and reads well in both languages', (id, secteur) => {
  const charge = chargerProcedeType(id, secteur)
  if (!charge) throw new Error('not loaded')
  const { blocs, quantite } = charge
  expect(verifierLigne(blocs).erreurs).toEqual([])

  // Later spreads win: the defaults give way to the usual production of the sector, and that to
  // the quantity of the type process when it has one.
  const p = parametresDimensionnement()
  // Only the percentage of each proposal is kept, by station; its source plays no part in the
  // sizing.
  const apports = Object.entries(apportsProposes(blocs)).map(([uid, { pct }]) => [uid, pct])
  const parametres = parametresLigne(blocs, {
    ...p,
    ...productionUsuelle(secteur, procedeTypeParId(id)),
    ...(quantite && { quantite }),
    apports: Object.fromEntries(apports),
  })
  for (const langue of ['fr', 'en'] as const) {
    const textes = enLangue(langue, () => {
      const ligne = dimensionnerLigne(blocs, undefined, undefined, parametres)
      if (!ligne.ok) throw new Error(ligne.erreurs.join('\n'))
      // its machines suit its usual production
      expect(Math.max(...ligne.postes.map(({ n_unites }) => n_unites))).toBeLessThan(12)
      // Joining the results as JSON lets one search cover every text in them. A bare NaN number
      // would become null there, so the search below concerns words that were written into a text.
      return JSON.stringify([
        cartesResultat(ligne),
        notesResultat(ligne),
        tableauLigne(ligne),
        encadresGoulot(ligne),
        lignesParEtape(ligne),
        alternativesSurdimensionnes(ligne, appareilsParId(), etatsProduitLigne(blocs, etatProduitVide)),
        tableauDimensionnement(ligne),
        phraseBilan(ligne),
      ])
    })
    // A placeholder left over means a format received too few values. "5 % de" does not match, as
    // a space follows the sign.
    expect(textes).not.toMatch(/%[sd]|\b(NaN|NA|Inf|undefined)\b/)
    // Filtering before comparing with an empty list makes a failure print the offending texts.
    if (langue === 'en') expect(textes.match(/"[^"]*"/g)?.filter((texte) => FRANCAIS.test(texte))).toEqual([])
  }
})

test('a type process is found by its words, the best field of each counting', () => {
  const ids = (texte: string) => chercherProcedesTypes(texte).map(({ id }) => id)
  expect(ids('NECTAR  de Mangue')[0]).toBe('nectar_mangue')
  expect(ids('zzz')).toEqual([])
  // A blank search has no words, and then the whole list comes back instead of nothing.
  expect(ids(' ')).toHaveLength(ids('').length)
  // The search above finds this id, but loading looks only in the given sector.
  expect(chargerProcedeType('nectar_mangue', 'minier')).toBeNull()
  const cartes = chercherProcedes('agroalimentaire', 'orange jus').flatMap(({ cartes }) => cartes)
  expect(cartes.map(({ id }) => id)).toContain('jus_agrumes')
})

test('a described need proposes the machines that answer it, in both languages', () => {
  const appareils = registre({
    presse: { nom: 'Presse à pommes', motscles: ['pommes'] },
    eplucheuse: { objectifs: ['limiter la perte'], matiere: ['pommes'] },
    muette: {},
  })
  const proposer = (besoin: string) =>
    proposerAppareils('lavage', besoin, 4, appareils).map(({ appareil, score, mots }) => [appareil.id, score, mots])
  expect(proposer('Pour limiter la perte de pommes')).toEqual([
    ['eplucheuse', 11, ['limiter', 'perte', 'pommes']],
    ['presse', 4, ['pommes']],
  ])
  // Small words alone propose nothing, unlike a type process search without words, which lists
  // everything.
  expect(proposer('avec les')).toEqual([])
})
