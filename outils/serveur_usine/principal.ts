/** Starts the plant server from the command line. */
import os from 'node:os'
import path from 'node:path'
import { parseArgs } from 'node:util'
import { ouvrirServeur } from './serveur.ts'

const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '8480' },
    donnees: { type: 'string', default: path.join(os.homedir(), 'zarvel-usine') },
  },
})
/**
 * Relative paths count from the working directory, so the server has to be started where dist/
 * lies.
 */
const serveur = await ouvrirServeur({
  donnees: path.resolve(values.donnees),
  page: path.resolve('dist/page'),
  exemples: path.resolve('dist/exemples'),
  port: Number(values.port),
  journal: (message) => console.log(`${new Date().toISOString()}  ${message}`),
})
// The handler serves once: a second Ctrl+C during a slow stop meets no handler here and can end
// the process by default.
process.once('SIGINT', serveur.fermer)
process.once('SIGTERM', serveur.fermer)

console.log(`The plant server listens on ${serveur.adresse} and keeps its data in ${values.donnees}`)
if (serveur.premierMotDePasse)
  console.log(`First sign-in: user name "admin", temporary password "${serveur.premierMotDePasse}"`)
