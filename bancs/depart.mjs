// The start: size of the first script, and time until the home page answers.
import { readFileSync } from 'node:fs'
import path from 'node:path'
import { gzipSync } from 'node:zlib'
import { chromium } from 'playwright'
import { preview } from 'vite'
import { trouverNavigateur } from '../host/chromium/trouver_navigateur.mjs'

const DOSSIER = 'dist/page'

export function premierScriptKo() {
  const [, script = ''] =
    /src="\.\/(assets\/.+?\.js)"/.exec(readFileSync(path.join(DOSSIER, 'index.html'), 'utf8')) ?? []
  return gzipSync(readFileSync(path.join(DOSSIER, script))).length / 1000
}

/** Milliseconds from a new window to a home page whose menu opens, median of several starts. */
export async function accueilUtilisable(essais = 7) {
  const serveur = await preview({ build: { outDir: DOSSIER }, preview: { port: 0 }, logLevel: 'error' })
  const navigateur = await chromium.launch({ executablePath: trouverNavigateur() })
  const durees = []
  for (let i = 0; i < essais; i++) {
    const contexte = await navigateur.newContext() // nothing is cached
    const debut = performance.now()
    const page = await contexte.newPage()
    await page.goto(serveur.resolvedUrls.local[0])
    await page.locator('nav button').nth(2).click()
    durees.push(performance.now() - debut)
    await contexte.close()
  }
  await navigateur.close()
  await serveur.close()
  return durees.sort((a, b) => a - b)[Math.floor(essais / 2)]
}
