/*
 * Checks the previews of machines on a line that may still be missing some. A small made-up
 * catalogue feeds both the previews and the full sizing, so their figures can be compared
 * directly. The cases then cover a station without machine, input that yields no preview, and the
 * ranking of alternative machines.
 */
import { expect, test } from 'vitest'
import { bloc, registre } from '../essais.ts'
import { alternativesPoste, apercusDimensionnement, apercusOperation } from './apercus.ts'
import { dimensionnerLigne } from './ligne.ts'
import { parametresDimensionnement } from './parametres.ts'

/**
 * Over 10 h at 90%, with 10% more, 5,000 kg a day ask for 611 kg/h.
 */
const parametres = { ...parametresDimensionnement(), quantite: 5000 }

const appareils = registre({
  grand: { capacite: [5000, 20000] },
  moyen: { capacite: [1000, 20000], perte: [0, 10, 20] },
  petit: { capacite: [100, 1000] },
  minuscule: { capacite: [10, 100] },
  autre: { capacite: [100, 1000], symbole: 'pompe' },
  presse: { operations: ['filtration_op'] },
})

test('with every machine chosen the previews are the sizing', () => {
  const ligne = [bloc('moyen'), bloc('grand')]
  const resultat = dimensionnerLigne(ligne, undefined, appareils, parametres)
  const { apercus, exact } = apercusDimensionnement(ligne, appareils, parametres) ?? {}
  expect(exact).toBe(true)
  expect(resultat.postes?.map(({ uid }) => apercus?.get(uid))).toEqual(
    resultat.postes?.map((poste) => expect.objectContaining({ besoin: poste.besoin, n_unites: poste.n_unites })),
  )
})

test('a station without machine counts with the reference machine of its operation', () => {
  // `vide` borrows the 50% loss of `presse` for the balance, but gets no preview of its own since
  // no machine is retained there.
  const ligne = [bloc('vide', { type: 'filtration_op', appareil: null }), bloc('petit')]
  const pertes = registre({ presse: { operations: ['filtration_op'], perte: [0, 50, 100] }, petit: {} })
  const { apercus, exact } = apercusDimensionnement(ligne, pertes, parametres) ?? {}
  // half of the 611 kg/h
  expect(apercus?.get('petit')?.besoin).toBeCloseTo(305.556, 3)
  expect([apercus?.has('vide'), exact]).toEqual([false, false])
})

test('nothing is previewed without sound parameters, or where nothing arrives', () => {
  expect(apercusOperation([bloc('petit')], 'petit', appareils, { ...parametres, duree: 0 })).toBeNull()
  expect(apercusDimensionnement([], appareils, parametres)).toBeNull()
  const perdu = registre({ tout: { perte: [0, 100, 100] }, petit: {} })
  // `tout` typically loses 100%, so `petit` has nothing to treat; a target of finished product has
  // no solution either.
  const ligne = [bloc('tout'), bloc('petit')]
  expect(apercusOperation(ligne, 'petit', perdu, parametres)).toBeNull()
  expect(apercusDimensionnement(ligne, perdu, { ...parametres, mode: 'sortie' })).toBeNull()
})

test('better machines are of the same family: those that fit alone before several in parallel', () => {
  // `autre` has another symbol and `presse` another operation, so neither is ranked. `minuscule`
  // comes last because 611 kg/h take several machines of at most 100.
  const alternatives = alternativesPoste([bloc('grand')], 'grand', appareils, parametres)
  expect(alternatives?.meilleures.map(({ appareil }) => appareil.id)).toEqual(['petit', 'moyen', 'minuscule'])
  expect(alternatives).toMatchObject({ n_mieux: 3, plus_petit_existe: true })
  expect(alternativesPoste([bloc('minuscule')], 'minuscule', appareils, parametres)?.plus_petit_existe).toBe(false)
  // a machine of another operation has nothing to be compared with
  expect(alternativesPoste([bloc('presse')], 'presse', appareils, parametres)).toBeNull()
})
