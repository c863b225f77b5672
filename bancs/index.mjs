// What the program costs: npm run bancs [seconds per figure of the engine]. It measures, and never fails a build.
import { build } from 'vite'
import { construire } from '../outils/preparer.mjs'
import { accueilUtilisable, premierScriptKo } from './depart.mjs'

/**
 * Wall time for the engine figures, taken from the first argument after the script's name and 3
 * when there is none. It must be a number: with NaN the timing loops of mesurer would end before
 * their first call.
 */
const secondes = Number(process.argv[2] ?? 3)
construire()

// Both figures come from dist/page, so the built page has to be there when this line runs.
console.table({
  'first script, compressed': { median: `${Math.round(premierScriptKo())} kB` },
  'new window to usable home page': { median: `${Math.round(await accueilUtilisable())} ms` },
})

// built as for the application: the transformed modules of a dev server run at half the speed
await build({
  configFile: false,
  logLevel: 'error',
  publicDir: false,
  build: {
    ssr: true,
    outDir: 'dist/bancs',
    minify: false,
    rolldownOptions: { input: ['bancs/moteur.ts', 'bancs/lignes.ts'] },
  },
})

/**
 * Imported dynamically, after the build above has written the file; a static import would be
 * resolved before any line here ran.
 */
const { dimensionner, propager, dessinerSymboles } = await import('../dist/bancs/lignes.js')
console.table({
  'longest type process sized': { median: `${mediane(dimensionner).toFixed(2)} ms` },
  'a value changed in a line of 30 blocks': { median: `${mediane(propager).toFixed(2)} ms` },
  '247 symbols drawn': { median: `${mediane(dessinerSymboles).toFixed(2)} ms` },
})

const { blocOuvert, blocRelie, plusieurs, mesurer } = await import('../dist/bancs/moteur.js')
const BLOCS = { 'A: open machines and tanks': blocOuvert, 'B: linked tees': blocRelie }
const NOMBRES = [1, 10, 100]
const lignes = {}
for (const [nom, bloc] of Object.entries(BLOCS)) {
  const usines = NOMBRES.map((nombre) => plusieurs(bloc, nombre))
  const mesures = await mesurer(usines, secondes)
  // A block has ten nodes, hence 10, 100 and 1000 in the labels. The smallest plant has no row
  // above it, so its spread of false adds no column.
  for (const [i, { pas_us, heures, epanet_us }] of mesures.entries())
    lignes[`${nom}, ${10 * NOMBRES[i]} nodes`] = {
      'µs a step': Math.round(pas_us),
      'simulated hours a second': Number(heures.toPrecision(3)),
      'EPANET, µs': Math.round(epanet_us),
      ...(i > 0 && { 'times the row above': Number((pas_us / mesures[i - 1].pas_us).toFixed(1)) }),
    }
}
console.table(lignes)

/** Milliseconds of one call. */
function mediane(travail, fois = 100) {
  const durees = Array.from({ length: fois }, () => {
    const debut = performance.now()
    travail()
    return performance.now() - debut
  })
  // With 100 runs this is index 50, the upper of the two middle values. An odd count would give a
  // fractional index and no value.
  return durees.sort((a, b) => a - b)[fois / 2]
}
