/*
 * Checks which release notes are listed for an installed version and which version counts as last
 * seen; both tests share one unsorted list.
 */
import { expect, test } from 'vitest'
import { notesMontrees, versionVue } from './nouveautes.ts'

const notes = ['2.0.4', '2.0.10', '2.0.7', '2.0.6'].map((version) => ({ version, date: '', fr: [], en: [] }))

test('notes of a later version are not shown, and 10 is later than 7', () => {
  expect(notesMontrees(notes, '2.0.7').map(({ version }) => version)).toEqual(['2.0.7', '2.0.6', '2.0.4'])
})

// With 2.0.7 installed, 2.0.7, 2.0.6 and 2.0.4 are listed; without a stored version the second,
// 2.0.6, counts as seen.
test.each([
  ['a first installation', null, true, undefined],
  ['a profile older than the notes', null, false, '2.0.6'],
  ['an update', '2.0.4', false, '2.0.4'],
  ['the same version', '2.0.7', false, undefined],
  ['an older edition than before', '2.0.10', false, undefined],
])('after %s', (_cas, gardee, premiereFois, vue) => {
  expect(versionVue(notes, '2.0.7', gardee, premiereFois)).toBe(vue)
})
