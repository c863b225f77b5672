import { gunzipSync } from 'fflate'
import { expect, test } from 'vitest'
import { base64VersOctets, lireRdsSur, ressembleRds, texteReelR } from './index.ts'

/** Written by R itself: echantillons/ecrire.R. */
const fichiers = import.meta.glob<string>('./echantillons/*.{rds,RData}', {
  query: '?url&inline',
  import: 'default',
  eager: true,
})
const echantillon = (nom: string) => base64VersOctets(fichiers[`./echantillons/${nom}`]?.split(',')[1] ?? '')

/** An uncompressed XDR stream of version 2 from its 32-bit words. */
const flux = (mots: number[]) => {
  const vue = new DataView(new ArrayBuffer(2 + 4 * (mots.length + 3)))
  for (const [i, c] of [0x58, 0x0a].entries()) vue.setUint8(i, c)
  for (const [i, mot] of [2, 0x40202, 0x20300, ...mots].entries()) vue.setInt32(2 + 4 * i, mot)
  return new Uint8Array(vue.buffer)
}

test.each(['liste.rds', 'liste_v2.rds', 'liste_native.rds'])('%s holds a named list', (nom) => {
  expect(ressembleRds(echantillon(nom))).toBe(true)
  expect(lireRdsSur(echantillon(nom))).toEqual({
    ok: true,
    valeur: { nombre: 1.5, texte: 'été', entiers: [1, 2] },
  })
})

test('every kind of value comes out as R has it', () => {
  expect(lireRdsSur(echantillon('valeurs.rds'))).toEqual({
    ok: true,
    valeur: {
      logiques: [true, null, false],
      entier_na: null,
      reels: [0.1, null, Number.NaN, Number.NEGATIVE_INFINITY],
      textes: ['a', null, 'café'],
      complexe: { re: 1, im: 2 },
      octets: [0, 255],
      facteur: ['b', 'a', null],
      dates: ['2022-01-08', '1969-12-31', null],
      instant: 1.5e9,
      rien: null,
      symbole: 'x',
      cellules: { a: 1, b: 'deux' },
      sans_noms: [1, []],
      tableau: [
        { x: 1, y: 'a' },
        { x: 2, y: 'b' },
      ],
      suite: [1, 2, 3, 4, 5],
      suite_reelle: [1, 2, 3],
      differe: ['1e+05', '123456', '0.1', '1e-04', '0.333333333333333', '0.3', '1e+15', '1e-21'],
      differe_entier: ['1', '2', '3'],
      enveloppe: ['a', 'b'],
    },
  })
})

test.each([
  ['espace.RData', 'pasRds', "Ce n'est pas un fichier RDS."],
  ['liste_bzip2.rds', 'nonPrisEnCharge', 'Contenu non pris en charge : compression bzip2.'],
  ['liste_xz.rds', 'nonPrisEnCharge', 'Contenu non pris en charge : compression xz.'],
  ['liste_ascii.rds', 'nonPrisEnCharge', 'Contenu non pris en charge : sérialisation en texte (ascii = TRUE).'],
  ['fonction.rds', 'nonPrisEnCharge', 'Contenu non pris en charge : closure.'],
  ['fonction_compilee.rds', 'nonPrisEnCharge', 'Contenu non pris en charge : code compilé.'],
  ['environnement.rds', 'nonPrisEnCharge', 'Contenu non pris en charge : environnement (globalenv).'],
  ['environnement_anonyme.rds', 'nonPrisEnCharge', 'Contenu non pris en charge : environnement (anonyme).'],
  // 162 bytes
  ['tableau_geant.rds', 'nonPrisEnCharge', 'Contenu non pris en charge : tableau de 10000000 lignes.'],
])('%s is refused as %s', (nom, code, message) => {
  expect(ressembleRds(echantillon(nom))).toBe(true)
  expect(lireRdsSur(echantillon(nom))).toEqual({ ok: false, code, message })
})

const [INT, STR, VEC] = [13, 16, 19]

/** The sample with other numbers where R keeps 1:5 as "5 numbers, from 1 on, in steps of 1". */
function suite(...etat: [n: number, debut: number, pas: number]): Uint8Array {
  const octets = gunzipSync(echantillon('valeurs.rds'))
  const vue = new DataView(octets.buffer, octets.byteOffset, octets.length)
  const ici = octets.findIndex(
    (_, i) => i + 24 <= octets.length && [5, 1, 1].every((x, j) => vue.getFloat64(i + 8 * j) === x),
  )
  for (const [j, x] of etat.entries()) vue.setFloat64(ici + 8 * j, x)
  return octets
}

test.each([
  ['a text', new TextEncoder().encode('{"format": 1}'), 'pasRds'],
  ['nothing', new Uint8Array(), 'pasRds'],
  ['half a gzip file', echantillon('liste.rds').subarray(0, 60), 'abime'],
  ['half a stream', gunzipSync(echantillon('liste.rds')).subarray(0, 100), 'abime'],
  ['integers beyond the end', flux([INT, 1e9]), 'abime'],
  ['texts beyond the end', flux([STR, 1e9]), 'abime'],
  ['lists beyond the end', flux([VEC, 1e9]), 'abime'],
  ['a sequence of a billion numbers', suite(1e9, 1, 1), 'abime'],
  ['a sequence of half a number', suite(0.5, 1, 1), 'abime'],
  ['a sequence without end', suite(5, 1, Number.POSITIVE_INFINITY), 'abime'],
  ['a reference to nothing', flux([(5 << 8) | 255]), 'abime'],
  ['lists in lists in lists', flux(Array(200_000).fill([VEC, 1]).flat()), 'abime'],
])('%s is refused and takes no time', (_nom, octets, code) => {
  expect(lireRdsSur(octets)).toMatchObject({ ok: false, code })
})

test('one flipped bit in a compressed file is noticed', () => {
  const octets = echantillon('appareils.rds')
  for (let i = 20; i < octets.length - 8; i += 7) {
    const abime = octets.slice()
    abime[i] = (abime[i] ?? 0) ^ 4
    expect(lireRdsSur(abime)).toMatchObject({ ok: false, code: 'abime' })
  }
})

test('damaged data is read or refused; none of it takes the memory or the time of the page', () => {
  const sain = gunzipSync(echantillon('valeurs.rds'))
  for (let i = 0; i < 8 * sain.length; i++) {
    const abime = sain.slice()
    abime[i >> 3] = (abime[i >> 3] ?? 0) ^ (1 << (i & 7))
    expect(lireRdsSur(abime), `bit ${i}`).toHaveProperty('ok')
  }
})

test.each([
  [1e5, '1e+05'],
  [1e5 + 0.1, '100000.1'],
  [123456789012, '123456789012'],
  [1.5e-7, '1.5e-07'],
  [2 ** 60, '1152921504606846976'],
  [2 ** 70, '1.18059162071741e+21'],
  [0.00012345, '0.00012345'],
  [-100, '-100'],
])('R writes %d as %s', (x, texte) => {
  expect(texteReelR(x)).toBe(texte)
})
