/*
 * Drives the assistant's commands as a screen would, then reads the sector's state back to check
 * the screen reached, the sizing result and the project's modified flag. State, language and flag
 * are shared by all the tests, so hooks start a new project in French before and after each one.
 * Most cases first build a line, either two mining stations sized by a helper or a known process,
 * then apply one command. The last ones go through the project's text form, to see what survives
 * saving, damage and reloading.
 */
import { get } from 'svelte/store'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { langue, lireProjet, modifie, module, nouveauProjet, serialiser, simAOuvrir } from '#page/socle/index.ts'
import { chargerProjet } from '#page/socle/projet.ts'
import {
  ajouterPoste,
  calculerLigne,
  changerProduit,
  deplacerPoste,
  nommerProcede,
  nomProcede,
  ouvrirEcran,
  partirDeProcede,
  recevoirLigne,
  regler,
  reglerPoste,
  remplacerAppareil,
  renommerPoste,
  retenirAppareil,
  simulerLigneAssistant,
  validerAppareils,
  validerLigne,
  viderLigne,
} from './commandes.ts'
import { etatAssistantSecteur } from './etat.ts'

/**
 * Read again at each call, so an assertion after a command sees the state as it then stands.
 */
const etat = () => etatAssistantSecteur('minier')
const uid = (i: number) => etat().blocs[i]?.uid ?? ''

/** Two stations with their machines, sized. */
function ligneCalculee() {
  for (const operation of ['mn_concassage_primaire', 'mn_broyage_boulets']) ajouterPoste('minier', operation)
  retenirAppareil('minier', uid(0), 'mn_concasseur_machoires')
  retenirAppareil('minier', uid(1), 'mn_broyeur_boulets')
  regler('minier', { quantite: 1_000_000 })
  // An empty list means no error: the result is stored and screen 4 is open. A sizing that fails
  // stops here instead of misleading the test that follows.
  expect(calculerLigne('minier')).toEqual([])
  // Building the line has set the flag; it is lowered so that only what the test does next can
  // raise it.
  modifie.set(false)
}

beforeEach(() => {
  nouveauProjet()
  langue.set('fr')
})
afterEach(() => {
  nouveauProjet()
  langue.set('fr')
})

test('from a known process to a sized line', () => {
  expect(partirDeProcede('minier', 'cu_co_sulfure_flottation')).toMatch(
    /^« Concentré de cuivre-cobalt par flottation »/,
  )
  validerLigne('minier')
  expect(etat().ecran).toBe(2)
  validerAppareils('minier')
  expect(etat()).toMatchObject({ ecran: 3, msg2: null })
  expect(calculerLigne('minier')).toEqual([])
  expect(etat()).toMatchObject({ ecran: 4, ecranMax: 4, res: { ok: true } })
})

// The commands are wrapped in functions because `uid(0)` has a value only once the line exists,
// and the table is built before that. Each of them ends in `modifierLigne`, which drops the
// result.
test.each<[string, () => void]>([
  ['a station moves', () => deplacerPoste('minier', uid(0), 1)],
  ['a station gets a name', () => renommerPoste('minier', uid(0), 'Concassage')],
  ['a machine changes', () => retenirAppareil('minier', uid(0), 'mn_concasseur_giratoire')],
  ['the product changes', () => changerProduit('minier', uid(0), { masse_volumique: 1300 })],
  ['a parameter changes', () => regler('minier', { duree: 20 })],
  ['a loss is measured', () => reglerPoste('minier', 'pertes', uid(0), 3)],
  ['the line is cleared', () => viderLigne('minier')],
])('when %s the result no longer holds and the project counts as changed', (_nom, changer) => {
  ligneCalculee()
  // Raises `ecranMax` from 4 to 5, so the 3 expected below shows a real fall back to the
  // production screen.
  ouvrirEcran('minier', 5)
  changer()
  expect(etat()).toMatchObject({ res: null, ecranMax: 3 })
  expect(get(modifie)).toBe(true)
})

test('what changes nothing keeps the result; screens are no change', () => {
  ligneCalculee()
  // The first station cannot move up. The edit must then hand back the very same array, since
  // `changerLigne` compares by reference and would take a copy for a change.
  deplacerPoste('minier', uid(0), -1)
  ouvrirEcran('minier', 3)
  validerLigne('minier')
  validerAppareils('minier')
  expect(etat().res).not.toBeNull()
  expect(get(modifie)).toBe(false)
})

test('the production screen opens with the additions of the type process', () => {
  partirDeProcede('agroalimentaire', 'nectar_mangue')
  modifie.set(false)
  ouvrirEcran('agroalimentaire', 3)
  const { blocs, p } = etatAssistantSecteur('agroalimentaire')
  const dilution = blocs.find(({ apport_propose }) => apport_propose)?.uid ?? ''
  expect(p.apports).toEqual({ [dilution]: 300 })
  expect(get(modifie)).toBe(false)
  // 0 takes it away for good
  reglerPoste('agroalimentaire', 'apports', dilution, 0)
  // Opening the screen fills in the proposals again, but the user's entries are spread over them,
  // so the stored 0 wins over 300. Passing null to `reglerPoste` would delete the key, and 300
  // would come back here.
  ouvrirEcran('agroalimentaire', 3)
  expect(etatAssistantSecteur('agroalimentaire').p.apports).toEqual({ [dilution]: 0 })
})

test('another machine is sized at once; what keeps it from that is said', () => {
  ligneCalculee()
  expect(remplacerAppareil('minier', uid(1), 'mn_broyeur_boulets')).toMatch(/^Broyeur à boulets retenu, .*utilisé à/)
  // No station has this uid, so the command answers before touching anything; the result of the
  // previous replacement is still there below.
  expect(remplacerAppareil('minier', 'parti', 'mn_broyeur_boulets')).toMatch(/^Ce poste n'existe plus/)
  expect(etat()).toMatchObject({ ecranMax: 4, res: { ok: true } })
  regler('minier', { quantite: 0 })
  // The machine is stored first and the line sized afterwards. With a quantity of 0 the sizing
  // fails, so the first error is the answer and the result stays null.
  expect(remplacerAppareil('minier', uid(1), 'mn_broyeur_boulets')).toMatch(/^La quantité à traiter/)
  expect(etat().res).toBeNull()
})

test('a known process is simulated with its raw material, whatever the language of its name', async () => {
  partirDeProcede('agroalimentaire', 'jus_agrumes')
  for (const l of ['fr', 'en'] as const) {
    langue.set(l)
    await simulerLigneAssistant('agroalimentaire')
    expect(get(simAOuvrir)).toMatchObject({ fs: { produit_id: 'fruits', sim: { duree_h: 10 } }, chemin: null })
  }
  simAOuvrir.set(null)
  module.set('accueil')
})

test('a station without machine is named', () => {
  ajouterPoste('minier', 'mn_broyage_boulets')
  validerAppareils('minier')
  expect(etat()).toMatchObject({ ecran: 1, msg2: expect.stringMatching(/Il en manque 1 : Broyage\.$/) })
})

test('a line of the Workshop brings the stations of the sector', () => {
  const poste = (type: string, appareil: string | null = null) => ({ uid: type, type, nom: '', appareil, calculs: {} })
  const recue = [poste('mn_broyage_boulets', 'mn_broyeur_boulets'), poste('lavage'), poste('mn_flottation')]
  // Of the three stations received, `lavage` is no operation of this sector and is left out. Two
  // remain, and the flotation has no machine, hence one to choose.
  expect(recevoirLigne('minier', { blocs: recue, nom: 'Essai' })).toBe(
    "Ligne reprise de l'Atelier : 2 opération(s). Il reste 1 appareil(s) à choisir.",
  )
  expect(etat()).toMatchObject({
    nom: 'Essai',
    nomModifie: true,
    blocs: [{ uid: 'mn_broyage_boulets' }, { uid: 'mn_flottation' }],
  })
  // Nothing of the sector is left in this line, so only a message comes back and the two stations
  // taken before stay.
  expect(recevoirLigne('minier', { blocs: [poste('lavage')] })).toMatch(/la ligne n'a pas été remplacée\.$/)
  expect(etat().blocs).toHaveLength(2)
})

test('a known process proposes its usual production, until the user enters his own', () => {
  const p = () => etatAssistantSecteur('petrole').p
  partirDeProcede('petrole', 'gpl_centre_emplisseur') // 20 to 200 t per day, in bottles of 6 to 35 kg
  expect(p()).toMatchObject({ quantite: 60_000, duree: 10, masse_unitaire: 14, masse_volumique: 540 })
  regler('petrole', { masse_unitaire: 12.5 })
  partirDeProcede('petrole', 'raff_topping') // 5,000 to 40,000 barrels per day
  // Quantity and density were still those proposed, so they follow the new process; the 12.5
  // entered by hand is kept, and it outlives the clearing of the line too.
  expect(p()).toMatchObject({ quantite: 2_000_000, duree: 24, masse_unitaire: 12.5, masse_volumique: 830 })
  viderLigne('petrole')
  expect(p()).toMatchObject({ quantite: 1000, duree: 10, masse_unitaire: 12.5, masse_volumique: 1000 })
})

test('the name of a known process follows the language; an erased one stays empty', () => {
  partirDeProcede('minier', 'cu_co_sulfure_flottation')
  expect(nomProcede(etat(), 'en')).toBe('Copper-cobalt concentrate by flotation')
  // Erasing counts as naming: `nomModifie` becomes true, so the empty text is shown as it is and
  // the default name does not step in.
  nommerProcede('minier', '')
  expect(nomProcede(etat(), 'fr')).toBe('')
})

// The project file

const relire = (pages: unknown) => {
  const projet = lireProjet(JSON.stringify({ format: 'ZarvelProcess', version: 2, pages: { assistant: pages } }))
  if (projet) chargerProjet(projet, null)
}

test('a saved line comes back with its result', () => {
  ligneCalculee()
  const avant = etat()
  const texte = serialiser()
  nouveauProjet()
  expect(etat().blocs).toEqual([])
  const projet = lireProjet(texte)
  if (projet) chargerProjet(projet, null)
  // Everything but the result must be equal to what was saved; of the result, only that it is
  // there and valid is compared.
  expect(etat()).toEqual({ ...avant, res: expect.objectContaining({ ok: true }) })
  expect(get(modifie)).toBe(false)
})

test('a damaged file costs only what is damaged', () => {
  relire({
    minier: {
      ecran: 4,
      ecranMax: 5,
      blocs: [
        null,
        'x',
        { uid: 'a', type: 'disparue', vu: true },
        { uid: 'a', type: 'mn_broyage_boulets', appareil: 3, nom: { toString: 1 }, calculs: { broyeur_bond: 'texte' } },
      ],
      controle: { ok: false, erreurs: ['<img src=x onerror=alert(1)>'], avertissements: [] },
      msg2: '<img src=x onerror=alert(1)>',
      p: { quantite: 5000, duree: 'dix', masse_palette: -1, pertes: [], rendement_cible: 'x', inconnu: 1 },
    },
    petrole: { blocs: 'texte' },
  })
  const { blocs, p, ...reste } = etat()
  // Without a result the saved screens 4 and 5 cannot be held, so both fall back to 3.
  expect(reste).toMatchObject({ ecran: 3, ecranMax: 3, controle: null, msg2: null, res: null })
  // The two entries that are not objects are gone, while a station of an unknown type is kept. In
  // the last one only the unusable fields are reset.
  expect(blocs).toMatchObject([
    { uid: 'a', type: 'disparue', vu: true },
    { type: 'mn_broyage_boulets', appareil: null, nom: '', calculs: {} },
  ])
  // Both stations were saved as `a`; the first keeps it and the second gets another, since
  // commands find a station by its uid.
  expect(blocs[1]?.uid).not.toBe('a')
  // Unusable values give way to defaults, such as 10 for `dix` and 800 for -1, while a valid
  // quantity and an unknown key pass through.
  expect(p).toMatchObject({ quantite: 5000, duree: 10, masse_palette: 800, autonomie: 2, pertes: {}, inconnu: 1 })
  expect(etatAssistantSecteur('petrole').blocs).toEqual([])
})

test('a result with a text where a number belongs, or of other stations, is not taken back', () => {
  ligneCalculee()
  const { res, ...sansRes } = etat()
  const sauve = JSON.parse(JSON.stringify(res))
  relire({ minier: { ...sansRes, res: sauve } })
  // The untouched copy is accepted, which ties the refusals below to the one field altered each
  // time.
  expect(etat()).toMatchObject({ ecran: 4, res: { ok: true } })
  // The second case gives the first station the uid of the other, so the result no longer matches
  // the stations of the line.
  for (const faux of [{ entree_jour: '<script>alert(1)</script>' }, { uid: sauve.postes[1].uid }]) {
    const postes = [{ ...sauve.postes[0], ...faux }, sauve.postes[1]]
    relire({ minier: { ...sansRes, res: { ...sauve, postes } } })
    expect(etat()).toMatchObject({ ecran: 3, ecranMax: 3, res: null })
  }
})
