// Lets a script of this folder use the project's TypeScript modules: `await charger('/sim/sans_ecran.ts')`.
import path from 'node:path'
import { createServer } from 'vite'

const vite = await createServer({
  root: path.join(import.meta.dirname, '..'),
  configFile: false,
  // a place of its own: the development server's prepared packages stay as they are
  cacheDir: 'node_modules/.vite-outils',
  optimizeDeps: { noDiscovery: true },
  server: { middlewareMode: true, watch: null, ws: false },
  appType: 'custom',
  logLevel: 'error',
})

export const charger = (module) => vite.ssrLoadModule(module)

/** Call it last: the script does not end before. */
export const fermer = () => vite.close()
