import { expect, test } from 'vitest'
import refProcedes from '../controle/reference/procedes.json'
import { catalogueProcedesTypes } from './index.ts'

test('the processes stand family by family, the workshop lines behind the food factories', () => {
  const ateliers =
    'jus_atelier confiture_atelier fruits_seches_atelier huile_atelier farine_manioc_atelier yaourt_fermier cafe_torrefie_atelier'.split(
      ' ',
    )
  const ordre = Object.values(refProcedes.familles)
    .flatMap(({ procedes }) => procedes)
    .filter((id) => !ateliers.includes(id))
  ordre.splice(ordre.indexOf('cu_oxyde_sxew'), 0, ...ateliers)
  expect(catalogueProcedesTypes.map(({ id }) => id)).toEqual(ordre)
})
