// Contact sheets of the equipment drawings: node outils/planche/dessins.mjs [fr|en] [groups 2,5 or ids bande,vis]
// planche_fr_5.png shows group 5 at 224 and 128 px, muets_5.png at 128 px without words: name each machine there.
// With ids: planche_fr_choix.png, larger. Prints what leaves its frame and which words touch.
import { mkdirSync } from 'node:fs'
import { chromium } from 'playwright'
import { charger, fermer } from '../charger.mjs'

/**
 * The language comes first and can't be left out when a choice follows: `en 2,5` gives English
 * sheets of groups 2 and 5.
 */
const [langue = 'fr', choix = ''] = process.argv.slice(2)
const { catalogueAppareils, groupesSilhouettes, operationsParId, vignetteAppareil } =
  await charger('/page/catalogues/index.ts')
const { dessinsAppareils } = await charger('/page/catalogues/dessins/index.ts')
// Everything needed is loaded by now, so the server can stop here; a later `charger` would find it
// closed.
await fermer()

/** Each drawing in the colour of the step where its first machine serves. */
const couleurs = new Map(
  catalogueAppareils
    .toReversed()
    .map(({ symbole, operations: [operation] }) => [symbole, operationsParId().get(operation)?.couleur]),
)

/**
 * Groups are numbered from 1, as texts, to be compared with the parts of the argument.
 */
const parGroupe = groupesSilhouettes.map(({ items }, i) => [String(i + 1), items.map(({ id }) => id)])
const voulus = choix.split(',')
/**
 * Without a choice every group gets a sheet. As soon as one part is a group number, only groups
 * count: '2,vis' gives sheet 2 and ignores vis. Otherwise the parts are taken as ids for a single
 * sheet named 'choix'.
 */
const feuilles =
  choix === ''
    ? parGroupe
    : parGroupe.some(([nom]) => voulus.includes(nom))
      ? parGroupe.filter(([nom]) => voulus.includes(nom))
      : [['choix', voulus]]

const figures = (ids, largeur) =>
  ids
    .map((id) => {
      // Throws on an id without a drawing, so callers must filter the ids first.
      const image = vignetteAppareil(dessinsAppareils[id][langue], '', couleurs.get(id), largeur)
      return `<figure data-id="${id}">${image}<figcaption>${id}</figcaption></figure>`
    })
    .join('')

/** Every part and every word stays clear of the frame, and no two labels touch. */
function controler() {
  // This function runs inside the browser page, which can't see the variables of this script: it
  // uses only the page, and its limits are written as numbers.
  const sorties = []
  for (const figure of document.querySelectorAll('.grand figure')) {
    // The first child of each drawing is left out of the check.
    const boites = [...figure.querySelectorAll('svg > :not(:first-child)')].map((e) => [e, e.getBBox()])
    const nom = figure.dataset.id
    for (const [e, b] of boites) {
      // The measured box ignores the thickness of the line, so half of it is added to the margin
      // of 2. A stroke of 3 gives 3.5: the part must then lie between 3.5 and 220.5 across, and
      // between 3.5 and 136.5 down.
      const marge = 2 + (e.getAttribute('stroke') === 'none' ? 0 : Number(e.getAttribute('stroke-width')) / 2)
      if (b.x < marge || b.y < marge || b.x + b.width > 224 - marge || b.y + b.height > 140 - marge)
        sorties.push(`${nom}: ${e.textContent || e.outerHTML.slice(0, 90)} leaves the frame`)
    }
    const mots = boites.filter(([e]) => e.tagName === 'text')
    // Each word is compared only with those after it, so a pair is reported once. Boxes that
    // merely share an edge don't count as touching.
    for (const [i, [e, a]] of mots.entries())
      for (const [f, b] of mots.slice(i + 1))
        if (a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height)
          sorties.push(`${nom}: "${e.textContent}" touches "${f.textContent}"`)
  }
  return sorties
}

mkdirSync('dist', { recursive: true })
const navigateur = await chromium.launch({ executablePath: '/usr/bin/chromium' })
const page = await navigateur.newPage({ viewport: { width: 980, height: 100 }, deviceScaleFactor: 1.5 })
const objections = []
let nombre = 0
for (const [nom, ids] of feuilles) {
  // Ids without a drawing are counted and reported, then dropped, so that one missing drawing
  // doesn't stop the sheet.
  const dessines = ids.filter((id) => Object.hasOwn(dessinsAppareils, id))
  const manquants = ids.length - dessines.length
  if (manquants) objections.push(`sheet ${nom}: ${manquants} of ${ids.length} drawings are missing`)
  // A sheet with nothing to draw gives no pictures; its missing drawings are still in the report.
  if (dessines.length === 0) continue
  nombre += dessines.length
  await page.setContent(`<!doctype html><style>
    body{margin:12px;background:#F8FAFC;font:11px sans-serif;color:#334155}figure{margin:0;text-align:center}
    div{display:flex;flex-wrap:wrap;gap:10px;margin-bottom:14px}.muet :is(text,figcaption){display:none}
    </style><div class="grand">${figures(dessines, nom === 'choix' ? 300 : 224)}</div><div class="petit">${figures(dessines, 128)}</div>`)
  // Must come before the large drawings are removed, because the check looks only at those.
  objections.push(...(await page.evaluate(controler)))
  await page.screenshot({ path: `dist/planche_${langue}_${nom}.png`, fullPage: true })
  // Prepares the second picture from the same page: the class `muet` hides the words and the
  // captions of the small drawings that remain.
  await page.evaluate(() => {
    document.querySelector('.grand').remove()
    document.body.className = 'muet'
  })
  // The name has no language, so a run in the other language writes over this picture.
  await page.screenshot({ path: `dist/muets_${nom}.png`, fullPage: true })
}
await navigateur.close()
// Objections are only printed, above the number of drawings shown; they don't make the script
// fail.
console.log([...objections, `${nombre} drawings`].join('\n'))
