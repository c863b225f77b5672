import { afterEach, expect, test } from 'vitest'
import { definirLangueCalcul } from '#page/calculs/noyau/index.ts'
import { bornesLimites, limitesAppareil, messageBorneLimite, nombreCite } from '../index.ts'
import { type FicheLimitee, limitesEnChamps } from './limites.ts'

const fiche = (champs: Partial<FicheLimitee>): FicheLimitee => ({
  id: 'appareil',
  nom: 'Appareil',
  operations: ['melange_op'],
  silhouette: 'generique',
  granulo: null,
  temperature: null,
  ...champs,
})
/** The limits without where they come from. */
const maxima = (champs: Partial<FicheLimitee>) => {
  const { sources: _sources, ...limites } = limitesAppareil(fiche(champs))
  return limites
}

afterEach(() => definirLangueCalcul('fr'))

test.each([
  [
    "liquides jusqu'à 1 500 cP, morceaux ≤ 2,5 mm",
    { viscosite_max: 1500, viscosite_unite: 'mPa·s', particules_max_mm: 2.5 },
  ],
  ['huiles < 50 cSt, sans particules', { viscosite_max: 50, viscosite_unite: 'cSt', particules_max_mm: 1 }],
  ['pulpe, 20 à 45 % de solides', { solides_max_pct: 45 }],
  ["solides tolérés jusqu'à 0,5 %", { solides_max_pct: 0.5 }],
  ['à sec', {}],
])('the catalogue text "%s" limits the product', (granulo, limites) => {
  expect(maxima({ granulo })).toEqual(limites)
})

test.each([
  ['2.5 mm max', { particules_max_mm: 2.5 }],
  ['1.25 mm at most', { particules_max_mm: 1.25 }],
  ['pieces up to 12 mm; 500 mPa.s max', { particules_max_mm: 12, viscosite_max: 500, viscosite_unite: 'mPa·s' }],
  ['max. 8 % de solides', { solides_max_pct: 8 }],
  ['solids up to 3.5 %', { solides_max_pct: 3.5 }],
])('the text "%s" limits a sheet of the user, and says nothing in the catalogue', (granulo, limites) => {
  expect(maxima({ granulo, perso: true })).toEqual(limites)
  expect(maxima({ granulo })).toEqual({})
})

test.each([
  [
    'a centrifugal pump',
    { symbole: 'pompe', nom: 'Pompe de transfert' },
    { viscosite_max: 300, viscosite_unite: 'mPa·s', fluide: true },
  ],
  [
    'a lobe pump',
    { symbole: 'pompe', nom: 'Pompe à lobes' },
    { viscosite_max: 150000, viscosite_unite: 'mPa·s', fluide: true },
  ],
  ['a pump of no known type', { symbole: 'pompe', nom: 'Pompe volumétrique' }, { fluide: true }],
  [
    'a pump and its range of temperature',
    { symbole: 'pompe_vis', temperature: '− 10 à + 140 °C (NEP)' },
    { temperature_max_c: 140, fluide: true },
  ],
  ['a plate exchanger', { symbole: 'plaques' }, { particules_max_mm: 1, fluide: true }],
  ['a plate freezer', { symbole: 'plaques', operations: ['congelation_op'] }, {}],
  [
    'a disc separator',
    { symbole: 'separateur_assiettes', granulo: 'morceaux ≤ 1 mm' },
    { particules_max_mm: 0.1, solides_max_pct: 2, fluide: true },
  ],
  [
    'a disc separator with finer particles',
    { symbole: 'separateur_assiettes', granulo: 'particules de 0,5 à 5 µm' },
    { particules_max_mm: 0.005, solides_max_pct: 2, fluide: true },
  ],
] as [string, Partial<FicheLimitee>, object][])('%s has the limits of its family', (_nom, champs, limites) => {
  expect(maxima(champs)).toEqual(limites)
})

test('a sheet of the user may state its temperature anywhere', () => {
  expect(maxima({ perso: true, temperature: 'steam, up to 82.5 °C' })).toEqual({ temperature_max_c: 82.5 })
})

test('what the user entered comes first, and says so', () => {
  const sienne = { perso: true as const, granulo: "jusqu'à 2 000 cP", lim_viscosite_mpas: 5000 }
  expect(limitesAppareil(fiche(sienne))).toEqual({
    viscosite_max: 5000,
    viscosite_unite: 'mPa·s',
    saisies: ['viscosite'],
    sources: ['limite saisie dans Mes appareils'],
  })
  expect(limitesAppareil(fiche({ ...sienne, granulo: 'morceaux ≤ 5 mm' })).sources).toEqual([
    'limite saisie dans Mes appareils',
    "fiche de l'appareil (catalogue)",
  ])
})

test('a new sheet takes over the known limits, but no kinematic viscosity', () => {
  expect(limitesEnChamps(fiche({ granulo: 'huiles < 50 cSt, morceaux ≤ 2 mm' }))).toEqual({
    lim_viscosite_mpas: null,
    lim_morceaux_mm: 2,
    lim_solides_pct: null,
    lim_temperature_c: null,
  })
})

test('the bounds of a limit are written in both languages', () => {
  const message = () => messageBorneLimite('viscosite', ...bornesLimites.viscosite)
  expect(message()).toBe(
    'La viscosité maximale doit être comprise entre 0,01 et 10 000 000 mPa·s (laissez vide si vous ne la connaissez pas).',
  )
  definirLangueCalcul('en')
  expect(message()).toBe(
    'The maximum viscosity must be between 0.01 and 10,000,000 mPa·s (leave it empty if you do not know it).',
  )
})

test.each([
  [1.5, '1 500 kg', true],
  [2.5, '2,5 mm', true],
  [1500, 'about 1,500', true],
  [1250.5, '1,250.5 L', true],
  [-40, '40 °C', true],
  [7, '1 500 kg', false],
])('%d is in "%s": %s', (valeur, texte, cite) => {
  expect(nombreCite(valeur, ['', texte])).toBe(cite)
})
