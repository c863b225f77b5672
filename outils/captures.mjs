// Takes the pictures of the help and writes their marks: node outils/captures.mjs [guide,guide…]
// Each file of outils/captures/ drives one guide through its example, in French, then in English.
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { chromium } from 'playwright'
import { createServer } from 'vite'
import { trouverNavigateur } from '../host/chromium/trouver_navigateur.mjs'

const racine = path.join(import.meta.dirname, '..')
const dossier = path.join(racine, 'page/aide/captures')
const fichierMarques = path.join(dossier, 'marques.json')

const connus = readdirSync(path.join(import.meta.dirname, 'captures')).map((nom) => path.parse(nom).name)
const voulus = process.argv[2]?.split(',') ?? connus
const inconnu = voulus.find((nom) => !connus.includes(nom))
if (inconnu) throw new Error(`no guide "${inconnu}": ${connus.join(', ')}`)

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
const adresse = serveur.resolvedUrls.local[0]
const navigateur = await chromium.launch({
  executablePath: trouverNavigateur(),
  args: ['--enable-unsafe-swiftshader', '--use-angle=swiftshader'],
})

const marques = JSON.parse(readFileSync(fichierMarques, 'utf8'))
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

/** Text in a small window stays readable when its picture is reduced. */
async function illustrer(conduire, langue) {
  const contexte = await navigateur.newContext({
    viewport: { width: 1280, height: 720 },
    deviceScaleFactor: 1.25,
    reducedMotion: 'reduce',
    locale: langue,
  })
  contexte.setDefaultTimeout(10_000)
  const page = await contexte.newPage()
  page.on('pageerror', (erreur) => console.warn(`${langue}: ${erreur.message}`))
  await page.addInitScript((langue) => {
    localStorage.setItem('zarvel-process2-langue', langue)
    localStorage.setItem('zarvel-process2-theme', 'clair')
    // no window with the news of this version
    localStorage.setItem('zarvel-process-version-vue', '999')
  }, langue)

  // the installed application prints the reports: here the browser does
  await page.exposeFunction('imprimerRapport', async (html) => {
    const feuille = await contexte.newPage()
    await feuille.setContent(html)
    const pdf = await feuille.pdf({ format: 'A4' })
    await feuille.close()
    return pdf.toString('base64')
  })

  /** The text that stands on the page for a French one. */
  const texte = (francais) =>
    page.evaluate(
      async ([francais, langue]) => {
        const [{ traduire }, { dictionnaire }] = await Promise.all([
          import('/commun/textes.ts'),
          import('/page/socle/textes/dictionnaire.ts'),
        ])
        const paire = Object.values(dictionnaire).find(([fr]) => fr === francais)
        return langue === 'fr' ? francais : (paire?.[1] ?? traduire(francais, langue))
      },
      [francais, langue],
    )
  /** A card or a window by its title. */
  const cadre = async (francais) =>
    page
      .locator('.carte, dialog')
      .filter({ has: page.getByRole('heading', { name: await texte(francais), exact: true }) })
      .last()
  const bouton = async (francais, ou = page) => ou.getByRole('button', { name: await texte(francais) }).first()

  await conduire({
    page,
    langue,
    texte,
    bouton,
    cadre,
    cliquer: async (francais, ou) => (await bouton(francais, ou)).click(),
    /** Types a number, written with a point, as the language writes it. */
    remplir: (champ, valeur) => champ.fill(langue === 'fr' ? valeur.replace('.', ',') : valeur),
    async ouvrir(idPage) {
      await page.goto(adresse)
      await page.waitForFunction(() => globalThis.__process)
      await page.evaluate(async () => {
        const { pont } = await import('/page/socle/pont/index.ts')
        pont.imprimerPDF = async (html) => Uint8Array.fromBase64(await globalThis.imprimerRapport(html))
      })
      await page.addStyleTag({ content: '.annonce { display: none !important }' })
      await page.evaluate((id) => globalThis.__process.module.set(id), idPage)
      await page.locator('.corps .entete').waitFor()
    },
    /** A larger window, for what doesn't fit; 1280 is the usual width. */
    elargir: (largeur) => page.setViewportSize({ width: largeur, height: (largeur * 9) / 16 }),
    /** Scrolls an element to the top of what scrolls around it. */
    montrer: (element) =>
      element.first().evaluate((e) => {
        e.style.scrollMarginTop = '16px'
        e.scrollIntoView({ block: 'start', behavior: 'instant' })
      }),
    /** Each mark frames an element, or all elements of a list. */
    async prendre(nom, ...cadres) {
      await page.mouse.move(0, 0)
      await page.evaluate(() => document.activeElement?.blur())
      await page.waitForTimeout(300)
      const cle = `${langue}/${nom}`
      const posees = await Promise.all(cadres.map((cadre, i) => marquer(cadre, i + 1, page.viewportSize())))
      marques[cle] = posees.filter((marque) => marque !== null)
      for (const [i, marque] of posees.entries())
        if (!marque) console.warn(`${cle}: nothing to frame for mark ${i + 1}`)
        else if (Math.min(marque.x, marque.y) < 0 || Math.max(marque.x + marque.w, marque.y + marque.h) > 1)
          console.warn(`${cle}: mark ${marque.n} leaves the picture`)
      for (const absent of await motsAbsents(page, nom, langue)) console.warn(`${cle}: no "${absent}" on the page`)
      mkdirSync(path.join(dossier, langue), { recursive: true })
      const image = await enWebp(contexte, await page.screenshot())
      writeFileSync(path.join(dossier, `${cle}.webp`), image)
      console.log(`${cle}: ${cadres.length} marks, ${Math.round(image.length / 1024)} kB`)
    },
  })
  await contexte.close()
}

/** The box around the elements, in fractions of the picture. */
async function marquer(cadre, n, { width, height }) {
  const elements = (await Promise.all([cadre].flat().map((element) => element.all()))).flat()
  if (elements.length === 0) return null
  const boites = await Promise.all(elements.map((element) => element.boundingBox()))
  // the number stands on the corner: a text that begins at its very edge needs room for it
  const retrait = await elements[0].evaluate((e) => Number.parseFloat(getComputedStyle(e).paddingLeft))
  const gauche = Math.min(...boites.map((boite) => boite.x)) - (retrait < 6 ? 14 : 5)
  const haut = Math.min(...boites.map((boite) => boite.y)) - 4
  const droite = Math.max(...boites.map((boite) => boite.x + boite.width)) + 4
  const bas = Math.max(...boites.map((boite) => boite.y + boite.height)) + 4
  const part = (pixels, total) => Math.round((pixels / total) * 1e4) / 1e4
  return {
    n,
    forme: 'rect',
    x: part(gauche, width),
    y: part(haut, height),
    w: part(droite - gauche, width),
    h: part(bas - haut, height),
  }
}

/** What the guide sets in bold at this picture, as names and figures of the screen, and the page doesn't show. */
async function motsAbsents(page, nom, langue) {
  const etapes = [...pasIllustres.values()].flatMap((guide) => guide[langue].etapes)
  const textes = etapes.filter(({ capture }) => capture === nom).flatMap(({ points }) => points)
  const replier = (texte) => texte.replace(/\s+/g, ' ').toLowerCase()
  const saisies = await page.locator('input').evaluateAll((champs) => champs.map(({ value }) => value))
  const visible = replier([await page.locator('body').innerText(), ...saisies].join(' '))
  const gras = textes.flatMap((texte) => [...texte.matchAll(/<b>(.+?)<\/b>/g)].map(([, mot]) => mot))
  return gras.filter((mot) => !visible.includes(replier(mot)))
}

/** The browser compresses the pictures: no package is needed for it. */
async function enWebp(contexte, png) {
  const feuille = await contexte.newPage()
  const octets = await feuille.evaluate(async (png) => {
    const image = new Image()
    image.src = `data:image/png;base64,${png}`
    await image.decode()
    const toile = new OffscreenCanvas(1600, 900)
    const dessin = toile.getContext('2d')
    dessin.imageSmoothingQuality = 'high'
    dessin.drawImage(image, 0, 0, 1600, 900)
    const webp = await toile.convertToBlob({ type: 'image/webp', quality: 0.6 })
    return [...new Uint8Array(await webp.arrayBuffer())]
  }, png.toString('base64'))
  await feuille.close()
  return Buffer.from(octets)
}

/** One mark on a line, in the order of the names. */
function ecrireMarques() {
  const ordre = new Intl.Collator('en', { numeric: true })
  const listes = Object.entries(marques)
    .sort(([a], [b]) => ordre.compare(a, b))
    .map(([nom, liste]) => {
      const lignes = liste.map(
        (marque) =>
          `    ${JSON.stringify(marque)
            .replace(/([{,:])/g, '$1 ')
            .replace('}', ' }')}`,
      )
      return `  "${nom}": [\n${lignes.join(',\n')}\n  ]`
    })
  writeFileSync(fichierMarques, `{\n${listes.join(',\n')}\n}\n`)
}
