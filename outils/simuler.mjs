// Runs a schematic without a screen and prints how the plant did: node outils/simuler.mjs FILE HOURS [en]
import { readFileSync } from 'node:fs'
import { charger, fermer } from './charger.mjs'

/**
 * Without these words the run lasts 8 hours and texts are in French. All three are strings; the
 * arithmetic below turns the hours into a number.
 */
const [fichier, heures = '8', langue = 'fr'] = process.argv.slice(2)
if (!fichier) throw new Error('usage: node outils/simuler.mjs FILE HOURS [en]')
const { verifierSimulation, traduireSim } = await charger('/sim/schema/index.ts')
const { autoDimensionner, fmt, masseTenue, Simulation, tag } = await charger('/sim/sans_ecran.ts')
const { produits } = await charger('/page/catalogues/produits/index.ts')

const { ok, raison, fs } = verifierSimulation(readFileSync(fichier, 'utf8'))
if (!ok) throw new Error(`${fichier}: ${raison}`)
const T = (texte) => traduireSim(texte, langue)
/**
 * Always shows the stated decimals, 2 as "2.0" in English, while `n` below drops zeros at the end.
 */
const fmtN = (x, decimales = 1) =>
  x.toLocaleString(langue, { minimumFractionDigits: decimales, maximumFractionDigits: decimales })
/**
 * The later spread wins: a catalogue product replaces one of the schematic that has the same id.
 */
const sim = new Simulation(fs, { T, fmtN, produits: { ...fs.produits_perso, ...produits } })
autoDimensionner(sim)
/**
 * Taken after the sizing and before the first step, so that it is the stock the balance starts
 * from.
 */
const depart = masseTenue(sim)
const debut = performance.now()
// Goes on in slices of at most an hour: 2.5 h runs as 3600, 3600 and 1800 s. The small margin
// keeps a rounding remainder from asking for one more tiny slice.
while (sim.t < heures * 3600 - 1e-6) sim.avancer(Math.min(heures * 3600 - sim.t, 3600), 5)
const duree = (performance.now() - debut) / 1000

/**
 * A missing or infinite figure shows as a dash, so the tables need no checks of their own.
 */
const n = (x, decimales = 0) =>
  Number.isFinite(x) ? x.toLocaleString(langue, { maximumFractionDigits: decimales }) : '—'
/**
 * Cuts hours, minutes and seconds out of an ISO date: 3661 s gives 01:01:01.
 */
const heure = (s) => new Date(s * 1000).toISOString().slice(11, 19)
const titre = (texte) => console.log(`\n${texte}`)
/** Rows of cells under their heading; numbers stand to the right. */
const tableau = (...lignes) => {
  // The heading row decides how many columns there are, so other rows need at least as many cells,
  // all of them strings.
  const largeurs = lignes[0].map((_, i) => Math.max(...lignes.map((ligne) => ligne[i].length)))
  // A cell counts as a number if it starts with a digit or a minus sign; the dash of `n` is set as
  // text.
  const cadrer = (texte, i) => (/^[-\d]/.test(texte) ? texte.padStart(largeurs[i]) : texte.padEnd(largeurs[i]))
  for (const ligne of lignes) console.log(`  ${ligne.map(cadrer).join('   ').trimEnd()}`)
}
console.log(`${fs.nom || fichier}: ${n(sim.t / 3600, 1)} h in ${n(duree, 2)} s`)

titre('Balance')
const { introduit, produit, rebut, pertes, debordements, energie_kwh } = sim.kpi
tableau(
  ['', 'kg'],
  ['held at the start', n(depart)],
  ['brought in', n(introduit)],
  ['held now, with products and rejects', n(masseTenue(sim))],
  ['finished', n(produit)],
  ['rejected', n(rebut)],
  ['lost, rejects included', n(pertes)],
  ['spilled', n(debordements)],
)

titre(`Equipment (${n(energie_kwh, 1)} kWh)`)
tableau(
  ['', 'kind', 'kg', '°C', 'state'],
  ...fs.noeuds.map((noeud) => {
    const { m, m_in, m_out, niveau_pct, props, etat, charge_pct } = sim.etatNoeud(noeud.id)
    // Both texts are built for every node and only the one of its kind is used; other kinds get an
    // empty state.
    const etats = { cuve: `${n(niveau_pct)} %`, operation: `${etat}, ${n(charge_pct ?? 0)} %` }
    return [tag(noeud), noeud.genre, n(m + m_in + m_out), n(props.T, 1), etats[noeud.genre] ?? '']
  }),
)

titre('Lines')
tableau(
  ['', 'kg/h', 'm/s', 'holds', 'product'],
  ...fs.lignes.map((ligne) => {
    // `mdot` is per second, hence the 3600: 0.5 gives 1800 kg/h. A conveyor shows the kilograms it
    // carries, other lines how full they are.
    const { mdot, v, fill, charge, props } = sim.st.l[ligne.id]
    const contenu = ligne.genre === 'convoyeur' ? `${n(charge)} kg` : `${n(100 * fill)} %`
    return [tag(ligne), n(mdot * 3600), n(v, 2), contenu, props?.id ?? '']
  }),
)

titre('Active alarms')
// The template is translated before its values are filled in, since the filled text would differ
// from one message to the next.
for (const { niveau, gabarit, args, t } of sim.alarmes.values())
  console.log(`  ${niveau.padEnd(5)} since ${heure(t)}  ${fmt(T(gabarit), args)}`)
titre('Journal')
for (const { t, niveau, gabarit, args } of sim.journal.slice(-40))
  console.log(`  ${heure(t)}  ${niveau.padEnd(5)} ${fmt(T(gabarit), args)}`)
await fermer()
