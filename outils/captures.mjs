// Takes the pictures of the help and writes their marks: node outils/captures.mjs [guide,guide…]
// Each file of outils/captures/ leads through the example of one guide; here it is done in French, then in English.
// A warning means that a guide speaks of something that its page no longer shows.
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { chromium } from 'playwright'
import { createServer } from 'vite'
import { trouverNavigateur } from '../host/chromium/trouver_navigateur.mjs'

const racine = path.join(import.meta.dirname, '..')
const dossier = path.join(racine, 'page/aide/captures')
const fichierMarques = path.join(dossier, 'marques.json')
const marques = JSON.parse(readFileSync(fichierMarques, 'utf8'))

const guides = readdirSync(path.join(import.meta.dirname, 'captures')).map((nom) => path.parse(nom).name)
const voulus = process.argv[2]?.split(',') ?? guides

const serveur = await createServer({
  root: racine,
  // a place of its own: the development server's prepared packages stay as they are
  cacheDir: 'node_modules/.vite-captures',
  // the page must not change or load again in the middle of an example
  server: { port: 5190, hmr: false, watch: null },
  logLevel: 'error',
})
await serveur.listen()
const { pasIllustres } = await serveur.ssrLoadModule('/page/aide/registre.ts')
const navigateur = await chromium.launch({
  executablePath: trouverNavigateur(),
  args: ['--enable-unsafe-swiftshader', '--use-angle=swiftshader'],
})
try {
  for (const nom of voulus) {
    const { default: conduire } = await import(`./captures/${nom}.mjs`)
    for (const langue of ['fr', 'en']) await illustrer(conduire, langue)
    ecrireMarques()
  }
} finally {
  await navigateur.close()
  await serveur.close()
}

async function illustrer(conduire, langue) {
  const contexte = await navigateur.newContext({
    // text of a small window stays readable when the picture is reduced
    viewport: { width: 1280, height: 720 },
    deviceScaleFactor: 1.25,
    reducedMotion: 'reduce',
  })
  contexte.setDefaultTimeout(20_000)
  const page = await contexte.newPage()
  page.on('pageerror', (erreur) => console.warn(`${langue}: ${erreur.message}`))
  await page.addInitScript((langue) => {
    localStorage.setItem('zarvel-process2-langue', langue)
    localStorage.setItem('zarvel-process2-theme', 'clair')
    // no window with the news of this version
    localStorage.setItem('zarvel-process-version-vue', '999')
  }, langue)
  await page.exposeFunction('imprimerRapport', async (html) => {
    const feuille = await contexte.newPage()
    await feuille.setContent(html)
    const pdf = await feuille.pdf({ format: 'A4' })
    await feuille.close()
    return pdf.toString('base64')
  })

  await conduire({
    page,
    langue,
    ...reperes(page, langue),
    /** Starts the application anew, on this page. */
    async ouvrir(idPage) {
      await page.goto(serveur.resolvedUrls.local[0])
      await page.waitForFunction(() => globalThis.__process)
      await page.evaluate(async () => {
        // the installed application prints the reports: here the browser does
        const { pont } = await import('/page/socle/pont/index.ts')
        pont.imprimerPDF = async (html) => Uint8Array.fromBase64(await globalThis.imprimerRapport(html))
      })
      await page.addStyleTag({ content: '.annonce { display: none !important }' })
      await page.evaluate((id) => globalThis.__process.module.set(id), idPage)
      await page.locator('.corps .entete').waitFor()
    },
    /** A larger window, for what doesn't fit; 1280 is the usual width. */
    elargir: (largeur) => page.setViewportSize({ width: largeur, height: (largeur * 9) / 16 }),
    /** Scrolls until the element is at the top. */
    montrer: (element) =>
      element.first().evaluate((e) => {
        e.style.scrollMarginTop = '16px'
        e.scrollIntoView({ block: 'start', behavior: 'instant' })
      }),
    /** Takes one picture. Each mark frames an element, or all elements of a list. */
    prendre: (nom, ...cadres) => prendre(page, langue, nom, cadres),
  })
  await contexte.close()
}

/** How the examples find their way: by the French text, whatever the language of the page. */
function reperes(page, langue) {
  const texte = (francais) =>
    page.evaluate(
      async ([francais, langue]) => {
        const { traduire } = await import('/commun/textes.ts')
        const { dictionnaire } = await import('/page/socle/textes/dictionnaire.ts')
        const paire = Object.values(dictionnaire).find(([fr]) => fr === francais)
        return langue === 'fr' ? francais : (paire?.[1] ?? traduire(francais, langue))
      },
      [francais, langue],
    )
  const bouton = async (francais, ou = page) => ou.getByRole('button', { name: await texte(francais) }).first()
  return {
    texte,
    bouton,
    cliquer: async (francais, ou) => (await bouton(francais, ou)).click(),
    /** A card or a window by its title. */
    carte: async (francais) => {
      const titre = page.getByRole('heading', { name: await texte(francais), exact: true })
      return page.locator('.carte, dialog').filter({ has: titre }).last()
    },
    /** Types a number, given with a point, as the language writes it. */
    remplir: (champ, nombre) => champ.fill(langue === 'fr' ? nombre.replace('.', ',') : nombre),
  }
}

async function prendre(page, langue, nom, cadres) {
  const cle = `${langue}/${nom}`
  const prevenir = (texte) => console.warn(`${cle}: ${texte}`)
  await page.mouse.move(0, 0)
  await page.evaluate(() => document.activeElement?.blur())
  await page.waitForTimeout(300)

  marques[cle] = []
  for (const [i, cadre] of cadres.entries()) {
    const boite = await encadrer([cadre].flat(), page.viewportSize())
    if (boite) marques[cle].push({ n: i + 1, forme: 'rect', ...boite })
    else prevenir(`nothing to frame for mark ${i + 1}`)
    if (boite && Math.max(boite.x + boite.w, boite.y + boite.h) > 1) prevenir(`mark ${i + 1} leaves the picture`)
  }
  for (const mot of await motsAbsents(page, langue, nom)) prevenir(`no "${mot}" on the page`)

  const image = await enWebp(page, await page.screenshot())
  mkdirSync(path.join(dossier, langue), { recursive: true })
  writeFileSync(path.join(dossier, `${cle}.webp`), image)
  console.log(`${cle}: ${cadres.length} marks, ${Math.round(image.length / 1024)} kB`)
}

/** The box around the elements, in fractions of the picture. */
async function encadrer(reperes, { width, height }) {
  const elements = (await Promise.all(reperes.map((repere) => repere.all()))).flat()
  if (elements.length === 0) return null
  const boites = await Promise.all(elements.map((element) => element.boundingBox()))
  // the number stands on the corner: a text that begins at its very edge needs room for it
  const retrait = await elements[0].evaluate((e) => Number.parseFloat(getComputedStyle(e).paddingLeft))
  const x = Math.min(...boites.map((boite) => boite.x)) - (retrait < 6 ? 14 : 5)
  const y = Math.min(...boites.map((boite) => boite.y)) - 4
  const droite = Math.max(...boites.map((boite) => boite.x + boite.width)) + 4
  const bas = Math.max(...boites.map((boite) => boite.y + boite.height)) + 4
  const part = (pixels, total) => Math.round((pixels / total) * 1e4) / 1e4
  return { x: part(x, width), y: part(y, height), w: part(droite - x, width), h: part(bas - y, height) }
}

/** What the guide sets in bold at this picture, as names and figures of the screen, and the page doesn't show. */
async function motsAbsents(page, langue, nom) {
  const etapes = [...pasIllustres.values()].flatMap((guide) => guide[langue].etapes)
  const points = etapes.filter(({ capture }) => capture === nom).flatMap(({ points }) => points)
  const mots = points.flatMap((point) => [...point.matchAll(/<b>(.+?)<\/b>/g)].map(([, mot]) => mot))
  const replier = (texte) => texte.replace(/\s+/g, ' ').toLowerCase()
  const saisies = await page.locator('input').evaluateAll((champs) => champs.map(({ value }) => value))
  const visible = replier([await page.locator('body').innerText(), ...saisies].join(' '))
  return mots.filter((mot) => !visible.includes(replier(mot)))
}

/** The browser compresses the picture: no package is needed for it. */
async function enWebp(page, png) {
  const feuille = await page.context().newPage()
  const octets = await feuille.evaluate(async (png) => {
    const image = new Image()
    image.src = `data:image/png;base64,${png}`
    await image.decode()
    const toile = new OffscreenCanvas(1600, 900)
    const dessin = toile.getContext('2d')
    dessin.imageSmoothingQuality = 'high'
    dessin.drawImage(image, 0, 0, toile.width, toile.height)
    const webp = await toile.convertToBlob({ type: 'image/webp', quality: 0.6 })
    return [...new Uint8Array(await webp.arrayBuffer())]
  }, png.toString('base64'))
  await feuille.close()
  return Buffer.from(octets)
}

/** One mark on a line, in the order of the names. */
function ecrireMarques() {
  const ordre = new Intl.Collator('en', { numeric: true })
  const noms = Object.keys(marques).sort(ordre.compare)
  const ligne = (marque) => `    ${JSON.stringify(marque, null, 1).replace(/\n */g, ' ')}`
  const listes = noms.map((nom) => `  "${nom}": [\n${marques[nom].map(ligne).join(',\n')}\n  ]`)
  writeFileSync(fichierMarques, `{\n${listes.join(',\n')}\n}\n`)
}
