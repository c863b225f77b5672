// Every objection to the catalogue's data: node outils/verifier_catalogue.mjs [text that the lines must hold]
import { charger, fermer } from './charger.mjs'

const motif = process.argv[2] ?? ''
const { verifier } = await charger('/page/catalogues/controle/verifier.ts')
const { objections, limites } = verifier()
await fermer()
const voulue = (ligne) => ligne.includes(motif)
console.log(`What the compatibility check reads:\n${limites.filter(voulue).join('\n')}\n`)
console.log(objections.filter(voulue).join('\n') || 'No objection.')
