/*
 * Follows a link file from its JSON text to the displayed results, then checks the tailings file
 * sent back, the timestamp and the chart. Most tests go through essayer, which lays changes over
 * the example plan and the default running conditions, then serialises them so that the view
 * starts from text as it would with a real file. lire unwraps a success and throws the refusal
 * message otherwise. Expected texts are in French, except for the chart, which is drawn in
 * English.
 */
import { afterAll, expect, test } from 'vitest'
import { definirLangueCalcul } from '../noyau/index.ts'
import { graphePlan } from './graphe_plan.ts'
import { dateLocaleIso, lireFichierLien } from './lien_mine.ts'
import { planExempleMine } from './plan_exemple.ts'
import { fichierResidusVue, type ParametresLien, vuePlanMine } from './vue_plan.ts'

afterAll(() => definirLangueCalcul('fr'))

const MARCHE: ParametresLien = { heures: 8000, recup: 85, tc: 25, cs: 45, periode: null, gs: 2.8, eau: null }

/** The example with another plan, head or way of running the plant. */
function essayer(plan: object = {}, marche: Partial<ParametresLien> = {}, tete: object = {}) {
  // The plan is merged key by key and written last, so a plan passed in tete would be overwritten;
  // changes to it belong in the first argument.
  const fichier = { ...planExempleMine, ...tete, plan: { ...planExempleMine.plan, ...plan } }
  return vuePlanMine(JSON.stringify(fichier), 'plan.zarvellien', { ...MARCHE, ...marche }, 'fr')
}
function lire(...essai: Parameters<typeof essayer>) {
  const vue = essayer(...essai)
  if (!vue.ok) throw new Error(vue.erreur)
  return vue
}

test('the example plan', () => {
  const vue = lire()
  expect(vue.cartes.map(({ valeur }) => valeur)).toEqual([
    '250',
    '263,2',
    '229,8',
    '14,0',
    '172 634',
    '690 535',
    '5 177',
    '263,7',
  ])
  // The peak of 250 t/h equals the announced capacity, which does not raise the alert.
  expect([vue.r.dim, vue.alerte, vue.lignes.length]).toEqual([2, false, 11])
  expect(vue.verdict).toContain('250 t/h de minerai sec (période 2)')
})

// Strings are raw file contents; objects replace top-level keys of the example, so a plan given
// here replaces the whole plan.
test.each([
  ['"plan"', "Fichier illisible : ce n'est pas un fichier d'échange Zarvel."],
  ['[1, 2]', "Fichier illisible : ce n'est pas un fichier d'échange Zarvel."],
  ['{"format":', "Fichier illisible : ce n'est pas un fichier d'échange Zarvel."],
  ['[]', "Ce fichier n'est pas un fichier d'échange ZarvelMine / Process."],
  [{ version: 2 }, "Ce fichier vient d'une version plus récente : mettez ZarvelProcess à jour."],
  [
    { type: 'residus' },
    "Ce fichier contient des résidus, pas un plan de production : c'est le fichier qui part vers la mine.",
  ],
  [{ type: 'carte' }, "Type de fichier d'échange inconnu."],
  [{ plan: null }, 'Le plan de production du fichier est incomplet.'],
  [
    { plan: { periodes: [{ periode: 1, duree_an: 0, minerai_t: 5, teneur: 1, metal: 1 }] } },
    'Le plan de production du fichier est incomplet.',
  ],
])('refuses the file %j', (contenu, erreur) => {
  const texte = typeof contenu === 'string' ? contenu : JSON.stringify({ ...planExempleMine, ...contenu })
  // JSON.parse rejects a leading byte order mark; unless it is stripped, every row would get the
  // unreadable message.
  expect(lireFichierLien(`\ufeff${texte}`)).toEqual({ ok: false, erreur })
})

test.each([
  [{ heures: 8785 }, 'Les heures de marche doivent être comprises entre 0 et 8 784 h par an.'],
  [{ recup: 0 }, 'La récupération doit être comprise entre 0 et 100 %.'],
  [{ cs: 100 }, 'Les solides de la pulpe de résidus doivent être compris entre 0 et 100 %.'],
  [{ tc: 1.5 }, 'La teneur du concentré doit dépasser celle du minerai (et rester sous 100 %).'],
  [{ tc: null }, 'La teneur du concentré doit dépasser celle du minerai (et rester sous 100 %).'],
])('refuses a plant with %j', (marche, erreur) => {
  expect(essayer({}, marche)).toEqual({ ok: false, erreur })
})

test('a plan in g/t counts its metal in troy ounces', () => {
  const periodes = [{ periode: 2031, duree_an: 1, minerai_t: 1e5, teneur: 3, metal: 1000 }]
  const vue = lire({ unite: 'g/t', periodes }, { recup: 100, tc: 100 })
  // The concentrate comes from the metal, not from ore times grade: 1000 oz × 31.1035 g / 100 g/t
  // = 311.035 t.
  expect(vue.r.total.concentre).toBeCloseTo(311.035, 9)
  expect(vue.ent[6]).toBe('Métal (oz)')
})

test('more than the announced capacity raises the alert', () => {
  // A peak 0.1% above capacity is tolerated, while 250 against 249, about 0.4%, is not.
  expect([250 / 1.001, 249].map((t) => lire({ capacite_usine_t_an: t * 8000 }).alerte)).toEqual([false, true])
})

test('odd values in a file', () => {
  // Numbers become text and the date is cut to ten characters; an array counts as absent, and a
  // source that is not an object loses all its fields.
  const sources = [{ application: 3, projet: ['a'], date: 20261011123 }, 'mine'].map(
    (source) => lire({}, {}, { source }).origine,
  )
  expect(sources).toEqual([
    'Plan reçu de 3 (plan.zarvellien), projet « sans titre », du 2026101112.',
    'Plan reçu de ? (plan.zarvellien), projet « sans titre », du ?.',
  ])
  expect([-1, 0, 100].map((humidite_pct) => lire({ humidite_pct }).r.dimensionnante.debit_humide_th)).toEqual([
    null,
    250,
    null,
  ])
})

test('the tailings go back in a file of their own', () => {
  const vue = lire({}, { periode: 3 }, { source: { projet: 'Nord' } })
  // MARCHE has a null period, so the 3 expected in the file can only come from the view.
  const ecrire = (marche: Partial<ParametresLien>) => fichierResidusVue(vue, { ...MARCHE, ...marche })
  const fichier = JSON.parse(ecrire({ eau: 0 }) ?? '')
  expect(Object.keys(fichier)).toEqual(['format', 'version', 'type', 'source', 'residus'])
  expect(fichier.source).toMatchObject({ application: 'ZarvelProcess', projet: 'Nord' })
  expect(Object.keys(fichier.residus)).toEqual(['t_sec_j', 'cs_pct', 'gs', 'periode', 'eau_usine_m3h'])
  expect(fichier.residus).toMatchObject({ cs_pct: 45, gs: 2.8, periode: 3, eau_usine_m3h: 0 })
  // A water need of 0 is a known figure and is written; null leaves the key out.
  expect(ecrire({})).not.toContain('eau_usine_m3h')
  expect([ecrire({ gs: null }), ecrire({ gs: 0 })]).toEqual([null, null])
})

test('local time with its offset, without a colon', () => {
  // getTimezoneOffset is positive west of UTC, hence 210 giving -0330. Stubbing it makes the
  // result the same on any machine.
  const a = (minutes: number) =>
    dateLocaleIso(Object.assign(new Date(2026, 0, 2, 3, 4, 5), { getTimezoneOffset: () => minutes }))
  expect([a(210), a(-120)]).toEqual(['2026-01-02T03:04:05-0330', '2026-01-02T03:04:05+0200'])
})

test('the chart shows the sizing period and the capacity', () => {
  const svg = graphePlan(lire().r, 'en')
  // Matching the two bar colours keeps any other rectangle out of the count.
  const barres = [...svg.matchAll(/<rect [^>]*fill="(#0D9488|#F59E0B)"/g)].map(([, couleur]) => couleur)
  expect([barres.length, barres.indexOf('#F59E0B')]).toEqual([11, 1])
  expect(svg).toContain('capacity announced by the mine: 250 t/h')
})
