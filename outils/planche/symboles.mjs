// Contact sheets of the P&ID symbols: node outils/planche/symboles.mjs [id,id… [file.png]]
// symboles.png shows each at the size of a schematic, half full; symboles_tournes.png with its rotors turned by 70°;
// symboles_vignettes.png as thumbnails. With ids: symboles_choix.png or the given file, these alone, in boxes of several shapes.
import { mkdirSync } from 'node:fs'
import { chromium } from 'playwright'
import { charger, fermer } from '../charger.mjs'

const choix = process.argv[2]?.split(',')
const { APPAREILS, noeud, vignette } = await charger('/sim/symboles/index.ts')
await fermer()

/** The symbol as the editor shows it: its box in red, the lower half of its inside in blue. */
function dessiner(id, w, h, marge, dessus = marge) {
  const { corps, interieur, contenant } = noeud({ genre: 'operation', props: { silhouette: id, symbole: id } }, w, h)
  const clip = `${id}${w}x${h}`
  const niveau = contenant
    ? `<clipPath id="${clip}"><path d="${interieur}"/></clipPath><rect y="${h / 2}" width="${w}" height="${h / 2 + 20}" fill="#7DD3FC" opacity="0.6" clip-path="url(#${clip})"/>`
    : ''
  const cadre = `<rect width="${w}" height="${h}" fill="none" stroke="#F87171" stroke-width="0.4"/>`
  const [l, t] = [w + 2 * marge, h + marge + dessus]
  return `<svg width="${l}" height="${t}" viewBox="${-marge} ${-dessus} ${l} ${t}">${cadre}${corps}${niveau}</svg>`
}

const tourner = (svg) =>
  svg.replace(
    /class="pid-rotor" data-cx="([^"]*)" data-cy="([^"]*)"/g,
    (groupe, x, y) => `${groupe} transform="rotate(70 ${x} ${y})"`,
  )

const cellules = (dessin) =>
  [...APPAREILS.keys()].map((id) => `<figure>${dessin(id)}<figcaption>${id}</figcaption></figure>`).join('')

const BOITES = [
  [180, 130],
  [74, 62],
  [42, 32],
  [60, 130],
  [200, 60],
]
const feuilles = choix
  ? {
      choix: choix
        .map(
          (id) => `<div>${BOITES.map(([w, h]) => dessiner(id, w, h, 18)).join('')}<figcaption>${id}</figcaption></div>`,
        )
        .join(''),
    }
  : {
      '': cellules((id) => dessiner(id, 74, 62, 12, 18)),
      tournes: cellules((id) => tourner(dessiner(id, 74, 62, 12, 18))),
      vignettes: cellules((id) => vignette('appareil', id)),
    }

mkdirSync('dist', { recursive: true })
const navigateur = await chromium.launch({ executablePath: '/usr/bin/chromium' })
const page = await navigateur.newPage({ viewport: { width: 1600, height: 600 }, deviceScaleFactor: choix ? 1.25 : 1 })
for (const [nom, corps] of Object.entries(feuilles)) {
  await page.setContent(`<!doctype html><style>
    body{margin:8px;display:flex;flex-wrap:wrap;background:#FFF;font:9px sans-serif;color:#334155}
    figure{margin:0;width:98px;text-align:center;overflow:hidden}figcaption{letter-spacing:-.3px}div{width:50%}</style>${corps}`)
  const fichier = process.argv[3] ?? `${['dist/symboles', nom].filter(Boolean).join('_')}.png`
  await page.screenshot({ path: fichier, fullPage: true })
  console.log(fichier)
}
await navigateur.close()
