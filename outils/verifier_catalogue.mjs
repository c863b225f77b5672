// Every objection to the catalogue's data: node outils/verifier_catalogue.mjs [text that the lines must hold]
import { createServer } from 'vite'

const motif = process.argv[2] ?? ''
const vite = await createServer({
  configFile: false,
  server: { middlewareMode: true, watch: null, ws: false },
  appType: 'custom',
})
const { verifier } = await vite.ssrLoadModule('/page/catalogues/verifier.ts')
const { objections, limites } = verifier()
await vite.close()
const voulue = (ligne) => ligne.includes(motif)
console.log(`What the compatibility check reads:\n${limites.filter(voulue).join('\n')}\n`)
console.log(objections.filter(voulue).join('\n') || 'No objection.')
