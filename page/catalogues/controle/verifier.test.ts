import { expect, test } from 'vitest'
import { verifier } from './verifier.ts'

test('the catalogue has nothing to object to', () => {
  expect(verifier().objections).toEqual([])
})
