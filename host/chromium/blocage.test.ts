/*
 * Drives the watch with a fake page that answers its first question only at the second alert,
 * which takes eight silent waits.
 */
import { expect, test } from 'vitest'
import { surveillerBlocage } from './blocage.ts'

test('a page that stops answering is told again and again until it answers', async () => {
  let repondre = () => {}
  let fermer = () => {}
  const fermee = new Promise<void>((resoudre) => {
    fermer = resoudre
  })
  let demandes = 0
  const commande = () =>
    new Promise<never>((resoudre) => {
      repondre = () => resoudre({} as never)
      // The second question stays unanswered; closing the page ends the watch.
      if (++demandes === 2) fermer()
    })
  let alertes = 0
  const surBlocage = async () => {
    if (++alertes === 2) repondre()
  }
  await surveillerBlocage({ commande }, fermee, surBlocage, 1)
  expect({ alertes, demandes }).toEqual({ alertes: 2, demandes: 2 })
})
