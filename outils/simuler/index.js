// Runs a schematic without a screen and prints how the plant did: node outils/simuler FILE HOURS [en]
// An index.js, since Node tries no other ending for the name of a folder.
const { charger, fermer } = await import('../charger.mjs').catch((erreur) => {
  if (erreur.code !== 'ERR_MODULE_NOT_FOUND') throw erreur
  console.error('The packages of the project are missing: run `npm ci` first.')
  process.exit(1)
})

const { simuler } = await charger('/outils/simuler/commande.ts')
const { ok, texte } = await simuler(process.argv.slice(2)).finally(fermer)
if (ok) console.log(texte)
else console.error(texte)
process.exitCode = ok ? 0 : 1
