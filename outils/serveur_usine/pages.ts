/** The built page, marked as served by the plant server, and the sign-in page in the same clothes. */
import { readFile } from 'node:fs/promises'
import path from 'node:path'
import { lireDansDossier, typeDe } from '../../host/chromium/dossier_page.ts'

interface Page {
  statut: number
  entetes: Record<string, string>
  corps?: string | Uint8Array
}

/** Scripts, styles and pictures are for everybody, the page itself for those who are signed in. */
export async function lirePage(dossier: string, chemin: string, connecte: boolean): Promise<Page> {
  if (chemin === '/' || chemin === '/index.html') {
    if (!connecte) return { statut: 302, entetes: { location: '/connexion.html' } }
    return html(await lireEntree(dossier))
  }
  if (chemin === '/connexion.html')
    return html(enConnexion(await lireEntree(dossier), await lireVoisin('connexion.html')))
  if (chemin === '/connexion.js') return fichier(chemin, await lireVoisin('connexion.js'))
  const corps = estHtml(chemin) ? null : await lireDansDossier(dossier, chemin)
  return corps === null ? { statut: 404, entetes: {} } : fichier(chemin, corps)
}

const fichier = (chemin: string, corps: string | Uint8Array): Page => ({
  statut: 200,
  entetes: { 'content-type': typeDe(chemin), 'x-content-type-options': 'nosniff' },
  corps,
})

/** The page has other ways to write its name, which must not lead round the sign-in. */
const estHtml = (chemin: string) => typeDe(chemin) === typeDe('index.html')

const html = (corps: string): Page => ({
  statut: 200,
  entetes: { 'content-type': typeDe('index.html'), 'cache-control': 'no-cache' },
  corps,
})

const lireVoisin = (nom: string) => readFile(path.join(import.meta.dirname, nom), 'utf8')

/** The mark switches the page to its server mode. */
async function lireEntree(dossier: string): Promise<string> {
  const entree = await readFile(path.join(dossier, 'index.html'), 'utf8')
  return entree.replace('<head>', () => '<head>\n    <meta name="zarvel-serveur" content="1">')
}

/** Keeps head and styles of the page, and puts the form in place of its script. */
function enConnexion(entree: string, formulaire: string): string {
  return entree
    .replace(/<script\b[^>]*><\/script>/g, '')
    .replace(/<body>[\s\S]*<\/body>/, () => `<body>${formulaire}</body>`)
}
