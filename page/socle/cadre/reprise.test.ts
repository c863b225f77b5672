/*
 * Runs the take-over of the old files against a faked host: `hote` puts the old bytes and today's
 * products on the shared `pont`, and the tests then look at the result, at what was written and at
 * whether the take-over was marked as done. The real reader and checks run on the encoded
 * products.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { base64VersOctets } from '#page/catalogues/index.ts'
import { pont } from '../index.ts'
import { reprendreAncienneVersion } from './reprise.ts'

/** Written by R: honey, a syrup whose id is no personal one, a product without a name. */
const PRODUITS_R =
  'H4sIAAAAAAAAA4vgYmBgYGZgYWJiYGYFMhlYQ0PcdC0YGJiEgRwmIBYAYkYGFgZOIC0flVhUlpoTUJSfnFpcDKRSSjNLioMzc0tzEksy8/Og2pgRNIp2Ft/M1BwgzQcSc5j6gAEKIHwVGJeFCUkPa15ibmox1CBmqCBzXn4ujFmUkQ9lMuWWAsl/ONzOGpxZlF8At21KAJJtjP+hiplwWIAwlhFuQr8DNhMYMbShSMN8wFWQWlScH58LChCICHcAWKQY7EoURUWZqXlYjIK5lS0tvyg3sQTK4yiAxgpIBwDgvo/D3gEAAA=='

const produits = base64VersOctets(PRODUITS_R) as Uint8Array<ArrayBuffer>

afterEach(() => {
  // Restoring the spies does not remove the two members that `hote` assigns directly, so they are
  // deleted or they would leak into the next test.
  vi.restoreAllMocks()
  delete pont.anciensFichiers
  delete pont.migrationFaite
})

/** The host as the take-over sees it; answers what it was told to write. */
function hote(courants: Record<string, unknown>, ecrit = true) {
  const marqueur = vi.fn(async () => true)
  // The equipment bytes cannot be read as a catalogue, so each test also goes through the error
  // path.
  const anciens = { faite: false, appareils: new Uint8Array([0x58, 0x0a, 0, 0]), produits }
  Object.assign(pont, { anciensFichiers: async () => anciens, migrationFaite: marqueur })
  vi.spyOn(pont, 'appareilsPerso').mockResolvedValue({})
  vi.spyOn(pont, 'produitsPerso').mockResolvedValue(courants)
  return { marqueur, ecrire: vi.spyOn(pont, 'ecrireProduitsPerso').mockResolvedValue(ecrit) }
}

test('valid products are added, a damaged file costs the other nothing, and it happens once', async () => {
  const { marqueur, ecrire } = hote({ perso_eau: { nom: 'Eau' } })
  expect(await reprendreAncienneVersion()).toMatchObject({ nAppareils: 0, nProduits: 1 })
  // Today's entries are copied first, hence the order; the product without a name is refused and
  // listed in `ecartes`.
  expect(Object.keys(ecrire.mock.calls[0]?.[0] ?? {})).toEqual(['perso_eau', 'perso_miel'])
  expect(marqueur).toHaveBeenCalledWith({
    appareils: 0,
    produits: 1,
    ecartes: ['perso_rien'],
    erreurs: [expect.stringMatching(/^appareils-perso\.rds : \w+ \(.+\)$/)],
    trouves: { appareils: true, produits: true },
  })
})

// The id is taken, so the count stays 0 and the write is skipped.
test('the products of today win', async () => {
  const { ecrire } = hote({ perso_miel: { nom: 'Le mien' } })
  expect(await reprendreAncienneVersion()).toMatchObject({ nProduits: 0, produits: { perso_miel: { nom: 'Le mien' } } })
  expect(ecrire).not.toHaveBeenCalled()
})

test('when a catalogue cannot be written the next start tries again', async () => {
  const { marqueur } = hote({}, false)
  expect(await reprendreAncienneVersion()).toBeNull()
  expect(marqueur).not.toHaveBeenCalled()
})
