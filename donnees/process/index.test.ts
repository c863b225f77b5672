/*
 * Checks that a caller who adds a product leaves the next caller's table unchanged, that an
 * unknown name is refused with an error naming it, and that a failed load is retried while a
 * successful one is kept.
 */
import { expect, test } from 'vitest'
import { chargerCatalogueSim, chargerDonneesProcess } from './index.ts'
import { uneFois } from './une_fois.ts'

test('the products of one caller are not those of the next', async () => {
  const premier = await chargerCatalogueSim('energie', 'fr')
  premier.produits.perso_vinasse = { ...premier.produits.eau_alimentaire, nom: 'Vinasse' } as never
  const second = await chargerCatalogueSim('energie', 'fr')
  expect(second.produits).not.toHaveProperty('perso_vinasse')
  expect(second.produits.eau_alimentaire?.rho).toBe(972)
  expect(second.produits.constructor).toBeUndefined()
})

test('data that does not exist is named in the refusal', async () => {
  await expect(chargerDonneesProcess('sim_catalogue_de' as never)).rejects.toThrow(
    'données absentes : sim_catalogue_de',
  )
  await expect(chargerDonneesProcess('constructor' as never)).rejects.toThrow('données absentes : constructor')
})

test('one lost request does not last: the next call loads again, and only then is it kept', async () => {
  let appels = 0
  const charger = uneFois(async () => {
    appels++
    if (appels === 1) throw new Error('connection lost')
    return {}
  })
  // Both calls share one pending load, so they fail together and count as one attempt. The next
  // call makes the second, and toBe shows that the one after gets the very same object.
  await expect(Promise.all([charger(), charger()])).rejects.toThrow('connection lost')
  expect(await charger()).toBe(await charger())
  expect(appels).toBe(2)
})
