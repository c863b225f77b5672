/*
 * Runs Node with `--version` as a browser that soon ends, so a command must fail both while
 * waiting and afterwards.
 */
import { expect, test } from 'vitest'
import { Navigateur } from './navigateur.ts'

test('nobody waits for the answer of a browser that has ended', async () => {
  const navigateur = new Navigateur(process.execPath, ['--version'])
  const pendant = navigateur.session().commande('Target.getTargets')
  await expect(pendant).rejects.toThrow('ended')
  await expect(navigateur.session().commande('Target.getTargets')).rejects.toThrow('ended')
})
