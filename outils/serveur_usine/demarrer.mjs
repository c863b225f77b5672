// Starts the plant server: node outils/serveur_usine/demarrer.mjs [--port 8480] [--donnees FOLDER]
import { construire, installerDependances } from '../preparer.mjs'

installerDependances()
construire()
const { createServer } = await import('vite')
const vite = await createServer({
  configFile: false,
  server: { middlewareMode: true, watch: null, ws: false },
  appType: 'custom',
  logLevel: 'error',
})
await vite.ssrLoadModule('/outils/serveur_usine/principal.ts')
