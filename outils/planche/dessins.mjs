// Contact sheets: node outils/planche/dessins.mjs [en]
// planche_fr.png shows every drawing at 224 and 128 px, muets.png at 128 px without words: name each machine there.
import { mkdirSync, writeFileSync } from 'node:fs'
import { chromium } from 'playwright'
import { charger, fermer } from '../charger.mjs'

const langue = process.argv[2] ?? 'fr'
mkdirSync('dist', { recursive: true })
const { dessinsAppareils } = await charger('/page/catalogues/dessins/index.ts')
await fermer()
const couleurs = {
  epaississeur: '#3B82F6',
  colonne: '#0369A1',
  separateur_api: '#64748B',
  dessaleur: '#1F2937',
  plaques: '#EF4444',
  atomiseur: '#EF4444',
  remplisseuse_rotative: '#F59E0B',
  turbine_hydro: '#0369A1',
  digesteur: '#15803D',
  broyeur_tambour: '#B45309',
  cellule_flottation: '#0EA5E9',
  chaudiere: '#B91C1C',
}
const vignette = (id, dessin, largeur) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${largeur}" height="${(largeur * 140) / 224}" viewBox="0 0 224 140">` +
  `<rect x="1" y="1" width="222" height="138" rx="10" fill="#FFFFFF" stroke="#E2E8F0" stroke-width="1.4"/>` +
  `${dessin[langue].replaceAll('{{COUL}}', couleurs[id] ?? '#7C3AED')}</svg>`
const entrees = Object.entries(dessinsAppareils)
const grille = (largeur, noms) =>
  `<div class="g">${entrees.map(([id, d]) => `<figure>${vignette(id, d, largeur)}${noms ? `<figcaption>${id}</figcaption>` : ''}</figure>`).join('')}</div>`
const html = `<!doctype html><style>body{margin:12px;background:#F8FAFC;font:11px sans-serif;color:#334155}.g{display:flex;flex-wrap:wrap;gap:10px;width:950px;margin-bottom:14px}
figure{margin:0;text-align:center}</style>${grille(224, true)}${grille(128, false)}`
writeFileSync('dist/planche.html', html)
const navigateur = await chromium.launch({ executablePath: '/usr/bin/chromium' })
const page = await navigateur.newPage({
  viewport: { width: 980, height: 600 },
  deviceScaleFactor: Number(process.argv[3] ?? 1.5),
})
await page.setContent(html)
// every part and every word stays clear of the frame, and no two labels touch
const objections = await page.evaluate(() => {
  const sorties = []
  for (const figure of document.querySelectorAll('.g:first-of-type figure')) {
    const boites = [...figure.querySelectorAll('svg > :not(:first-child)')].map((e) => [e, e.getBBox()])
    const nom = figure.querySelector('figcaption').textContent
    for (const [e, b] of boites)
      if (b.x < 3 || b.y < 3 || b.x + b.width > 221 || b.y + b.height > 137)
        sorties.push(`${nom}: ${e.textContent || e.outerHTML.slice(0, 90)} leaves the frame`)
    const mots = boites.filter(([e]) => e.tagName === 'text')
    for (const [i, [e, a]] of mots.entries())
      for (const [f, b] of mots.slice(i + 1))
        if (a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height)
          sorties.push(`${nom}: "${e.textContent}" touches "${f.textContent}"`)
  }
  return sorties
})
console.log(objections.join('\n') || `${entrees.length} drawings, no objection`)
await page.screenshot({ path: `dist/planche_${langue}.png`, fullPage: true })
await page.addStyleTag({ content: '.g:first-of-type{display:none} text{visibility:hidden}' })
await page.screenshot({ path: 'dist/muets.png', fullPage: true })
await navigateur.close()
