// What the program costs: node bancs/index.mjs [seconds per figure]. It measures, and never fails a build.
import { build } from 'vite'

const secondes = Number(process.argv[2] ?? 3)
// built as for the application: the transformed modules of a dev server run at half the speed
await build({
  configFile: false,
  logLevel: 'error',
  publicDir: false,
  build: { ssr: 'bancs/moteur.ts', outDir: 'dist/bancs', minify: false },
})
const { blocOuvert, blocRelie, plusieurs, mesurer } = await import('../dist/bancs/moteur.js')

const lignes = {}
for (const [nom, bloc] of Object.entries({ 'A: open machines and tanks': blocOuvert, 'B: linked tees': blocRelie }))
  for (const nombre of [1, 10, 100]) {
    const { pas_us, heures, epanet_us } = await mesurer(plusieurs(bloc, nombre), secondes)
    lignes[`${nom}, ${10 * nombre} nodes`] = {
      'µs a step': Math.round(pas_us),
      'simulated hours a second': Number(heures.toPrecision(3)),
      'EPANET, µs': Math.round(epanet_us),
    }
  }
console.table(lignes)
