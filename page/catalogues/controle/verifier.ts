import { SECTEURS, traduire } from '#commun/index.ts'
import { catalogueAppareils } from '../appareils/index.ts'
import { limitesConnues, limitesDesTextes, symbolesPlageTemperature } from '../appareils/limites.ts'
import { kgParUnite, type Unite } from '../appareils/unites.ts'
import { dessinsAppareils } from '../dessins/index.ts'
import { catalogueProcedesTypes } from '../procedes/index.ts'
import { produits } from '../produits/index.ts'
import type { FicheEquipement, ProcedeType, ProduitSim } from '../types.ts'
import refAppareils from './reference/appareils.json'
import refDessins from './reference/dessins.json'
import { DEPART, FAMILLES, LONGUEURS, RENDEMENTS } from './reference/familles.ts'
import refOperations from './reference/operations.json'
import refProcedes from './reference/procedes.json'
import refProduits from './reference/produits.json'

/** Collects what is wrong, each with the record it concerns. */
type Objecter = (texte: string) => void

interface Reference {
  id: string
  secteur: string
  operation: string
  silhouette: string
  symbole: string
  role_rang: number
  figures?: {
    capacite: number[]
    unite: Unite
    perte: number[]
    trs: number
    puissance: number
    eau: number | null
    encombrement: number[]
    mode: string
  }
  raffinerie?: { cap_min_kgh: number; puissance: number }
}

const references = new Map((refAppareils as Reference[]).map((ref) => [ref.id, ref]))
const operations = new Map(refOperations.operations.map((op) => [op.id, op]))
const fiches = new Map(catalogueAppareils.map((fiche) => [fiche.id, fiche]))
/** Role of a machine by the group of its drawing, group by group. */
const ROLES = [1, 4, 6, 8, 10, 12, 13, 50, 3, 5, 7, 9, 11, 2, 99]
const roleDuDessin = new Map(refDessins.groupes.flatMap((g, i) => g.dessins.map(({ id }) => [id, ROLES[i]] as const)))

/** Everything that is wrong with the catalogue, and what the compatibility check reads in each sheet. */
export function verifier(): { objections: string[]; limites: string[] } {
  const objections: string[] = []
  const sur =
    (id: string): Objecter =>
    (texte) =>
      objections.push(`${id}: ${texte}`)
  for (const fiche of catalogueAppareils) controlerFiche(fiche, sur(fiche.id))
  for (const procede of catalogueProcedesTypes) controlerProcede(procede, sur(procede.id))
  for (const [id, produit] of Object.entries(produits)) controlerProduit(id, produit, sur(id))
  for (const [id, dessin] of Object.entries(dessinsAppareils)) controlerDessin(id, dessin, sur(id))
  controlerEnsemble(sur)
  controlerBibliotheque(sur('type processes'))
  const limites = catalogueAppareils.map((fiche) => `${fiche.id}: ${texteLimites(fiche)}`)
  return { objections, limites }
}

// Equipment sheets

const CHAMPS =
  'id nom type operations silhouette constructeurs capacite unite perte energie eau puissance mode trs matiere granulo ' +
  'temperature hygiene encombrement cout motscles objectifs avantages limites source symbole perte_typ rendement'
const NOMBRE_DE_TEXTES = {
  operations: [1, 4],
  constructeurs: [1, 4],
  matiere: [1, 10],
  motscles: [5, 12],
  objectifs: [2, 4],
} as const
/** What an advertisement says and an engineer does not. */
const CREUX =
  /haute qualité|haute performance|optimal|idéal|innovant|de pointe|robuste et fiable|grande fiabilité|polyvalent|facile à utiliser/i
const FAB =
  /^(constructeur|fabricant|ensemblier|atelier|chaudronnerie|fonderie|artisan|équipementier|éditeur|entreprise)/i

function controlerFiche(fiche: FicheEquipement, non: Objecter): void {
  const ref = references.get(fiche.id)
  if (!ref) {
    non('no equipment of that id')
    return
  }
  if (Object.keys(fiche).join(' ') !== CHAMPS) non(`fields missing or out of order; expected ${CHAMPS}`)
  for (const [champ, [min, max]] of Object.entries(NOMBRE_DE_TEXTES)) {
    const n = fiche[champ as keyof typeof NOMBRE_DE_TEXTES].length
    if (n < min || n > max) non(`${champ} has ${n} items, ${min} to ${max} expected`)
  }
  if (fiche.operations[0] !== ref.operation) non(`main operation ${fiche.operations[0]}, expected ${ref.operation}`)
  for (const op of fiche.operations) if (!operations.has(op)) non(`unknown operation ${op}`)
  if (fiche.silhouette !== ref.silhouette) non(`silhouette ${fiche.silhouette}, expected ${ref.silhouette}`)
  const role = roleDuDessin.get(fiche.symbole)
  if (role === undefined) non(`symbole ${fiche.symbole} is not one of the 212 drawings`)
  else if (role !== ref.role_rang) non(`symbole ${fiche.symbole} stands in role ${role}, expected ${ref.role_rang}`)
  else if (roleDuDessin.get(ref.symbole) === role && fiche.symbole !== ref.symbole)
    non(`symbole ${fiche.symbole}, expected ${ref.symbole}`)
  controlerChiffresDonnes(fiche, ref, non)
  controlerVraisemblance(fiche, ref, non)
  controlerTextes(fiche, non)
}

function controlerChiffresDonnes(fiche: FicheEquipement, ref: Reference, non: Objecter): void {
  const egal = (champ: string, valeur: unknown, attendu: unknown) => {
    if (JSON.stringify(valeur) !== JSON.stringify(attendu))
      non(`${champ} ${JSON.stringify(valeur)}, given as ${JSON.stringify(attendu)}`)
  }
  if (ref.figures) {
    const { capacite, ...autres } = ref.figures
    // the reference states capacities in kg/h, a sheet in its own unit
    const kg = kgParUnite[autres.unite]
    egal(
      'capacite',
      fiche.capacite,
      capacite.map((debit) => debit / kg),
    )
    for (const champ of ['unite', 'perte', 'trs', 'puissance', 'eau', 'encombrement', 'mode'] as const)
      egal(champ, fiche[champ], autres[champ])
  }
  if (ref.raffinerie) {
    egal('smallest capacity', fiche.capacite[0], ref.raffinerie.cap_min_kgh)
    egal('puissance', fiche.puissance, ref.raffinerie.puissance)
  }
  const longueur = LONGUEURS[fiche.id]
  if (longueur !== undefined && (longueur === 9 ? fiche.encombrement[0] < 9 : fiche.encombrement[0] !== longueur))
    non(`length ${fiche.encombrement[0]} m, known to be ${longueur}${longueur === 9 ? ' or more' : ''}`)
}

/** Ranges wider than 300 are real here: stores, hydraulics, electrical gear, dosing, spray drying, flares. */
const SANS_RAPPORT =
  /^(silo|reservoir|tremie|stock_tas|magasin|sphere|bac_toit|barrage|gazometre|bassin|transfo|tableau|cellule_hta|onduleur|batterie|turbine_hydro|conduite|doseur|atomiseur|torchere)/

function controlerVraisemblance(fiche: FicheEquipement, ref: Reference, non: Objecter): void {
  const { capacite, perte, cout, encombrement, puissance, energie, eau, trs } = fiche
  const entre = (nom: string, valeur: number, [bas, haut]: readonly [number, number], famille = '') => {
    if (valeur < bas || valeur > haut)
      non(`${nom} ${arrondi(valeur)}, usual ${bas} to ${haut}${famille && ` for ${famille}`}`)
  }
  for (const [nom, suite] of Object.entries({ capacite, perte, cout }))
    if (suite.some((valeur, i) => valeur < (suite[i - 1] ?? 0))) non(`${nom} does not ascend`)
  if (fiche.perte_typ !== perte[1] || fiche.rendement !== 1 - perte[1] / 100)
    non('perte_typ or rendement is not derived')
  for (const borne of [...capacite, ...cout])
    if (Number(borne.toPrecision(3)) !== borne)
      non(`${borne} has more than 3 significant digits: a range is not that exact`)
  entre('trs', trs, [0.45, 0.99])
  entre('kW per m³ of machine', puissance / encombrement.reduce((v, cote) => v * cote, 1), [0, 40])
  if (ref.secteur === 'energie' && eau === null) non('eau is null: energy sheets write 0')
  if (ref.secteur === 'energie' && fiche.mode !== 'continu') non('every energy machine is continuous')

  const rapport = capacite[1] / capacite[0]
  if (!SANS_RAPPORT.test(fiche.symbole)) entre('largest ÷ smallest capacity', rapport, [3, 300])
  if (rapport > 1)
    entre('exponent of price against capacity', Math.log(cout[1] / cout[0]) / Math.log(rapport), [0.2, 0.9])

  const famille = FAMILLES.find(({ dessins }) => dessins.split(' ').includes(fiche.symbole))
  if (!famille) return
  const parTonne = fiche.unite.startsWith('pal') ? 1000 / 800 : 1000 // for u/h, per 1,000 units
  const electricite = (puissance / Math.sqrt(capacite[0] * capacite[1])) * parTonne
  entre('electricity in kWh/t', electricite, famille.electricite, famille.nom)
  entre('eau', eau ?? 0, famille.eau, famille.nom)
  entre('longest side', Math.max(...encombrement), famille.cote, famille.nom)
  entre('price', cout[0], famille.prix, famille.nom)
  entre('price', cout[1], famille.prix, famille.nom)
  entre('typical loss', perte[1], famille.perte, famille.nom)
  if (energie === null) return
  if (famille.chaleur) entre('energie', energie, famille.chaleur, famille.nom)
  else if (electricite > 0.05) entre('energie ÷ electricity', energie / electricite, [0.5, 4])
}

/** Machines that must say what they accept. */
const FLUIDES = new Set(
  'pompe plaques homogeneisateur centrifugeuse membrane evaporateur cuve_agitee decanteur colonne'.split(' '),
)

function controlerTextes(fiche: FicheEquipement, non: Objecter): void {
  const { nom, type, granulo, temperature, hygiene, avantages, limites, source } = fiche
  const listes = [fiche.constructeurs, fiche.matiere, fiche.motscles, fiche.objectifs]
  controlerAnglais([nom, type, granulo, temperature, hygiene, avantages, limites, source, ...listes.flat()], non)
  for (const [champ, texte] of Object.entries({ avantages, limites })) {
    if (texte.length < 60 || texte.length > 260) non(`${champ} has ${texte.length} characters, 60 to 260 expected`)
    const creux = CREUX.exec(texte)
    if (creux) non(`${champ} says "${creux[0]}": say what it does, or how much`)
  }
  if (!/\d/.test(avantages + limites)) non('neither avantages nor limites holds a figure')
  for (const mot of fiche.motscles) if (mot.length < 3) non(`keyword "${mot}": the search skips words under 3 letters`)
  for (const maker of fiche.constructeurs)
    if (!FAB.test(maker)) non(`maker "${maker}": name a kind of maker, not a brand`)

  const lues = limitesDesTextes(fiche)
  for (const [mot, limite] of [
    [/cP|cSt/, lues.viscosite_max],
    [/\bmm\b/, lues.particules_max_mm],
    [/% de solides/, lues.solides_max_pct],
  ] as const)
    if (mot.test(granulo) && limite === undefined)
      non(`granulo speaks of ${mot.source}, but no limit is read in "${granulo}"`)
  if (FLUIDES.has(fiche.silhouette) && !limitesConnues(lues))
    non(`no limit is read in "${granulo}": the machine stays unchecked and is never offered as a replacement`)
  if (symbolesPlageTemperature.has(fiche.symbole) && lues.temperature_max_c === undefined)
    non('temperature must begin like "- 10 à + 140 °C"')
}

/** What the compatibility check reads in the French texts. */
function texteLimites(fiche: FicheEquipement): string {
  const lues = limitesDesTextes(fiche)
  const limites = [
    lues.viscosite_max !== undefined && `viscosity ≤ ${lues.viscosite_max} ${lues.viscosite_unite}`,
    lues.particules_max_mm !== undefined && `pieces ≤ ${lues.particules_max_mm} mm`,
    lues.solides_max_pct !== undefined && `solids ≤ ${lues.solides_max_pct} %`,
    lues.temperature_max_c !== undefined && `temperature ≤ ${lues.temperature_max_c} °C`,
  ]
  return limites.filter(Boolean).join(', ') || 'no limit'
}

// Type processes

function controlerProcede(procede: ProcedeType, non: Objecter): void {
  const famille = Object.entries(refProcedes.familles).find(([, { procedes }]) => procedes.includes(procede.id))?.[0]
  if (!famille) {
    non('no type process of that id')
    return
  }
  if (procede.famille !== famille) non(`famille ${procede.famille}, expected ${famille}`)
  const longueurs = { nom: [8, 53], resume: [75, 253], matiere: [6, 57], produit: [12, 58], volume: [9, 56] } as const
  for (const [champ, [min, max]] of Object.entries(longueurs)) {
    const n = procede[champ as keyof typeof longueurs].length
    if (n < min || n > max) non(`${champ} has ${n} characters, ${min} to ${max} expected`)
  }
  const { postes, cles, apports = [] } = procede
  if (cles.length < 4 || cles.length > 9) non(`${cles.length} keywords, 4 to 9 expected`)
  if (postes.length < 5 || postes.length > 14) non(`${postes.length} stations, 5 to 14 expected`)
  if (new Set(postes.map(({ nom }) => nom)).size < postes.length) non('two stations share a name')
  const secteurs = new Set(postes.map(({ op }) => operations.get(op)?.secteur))
  if (secteurs.size > 1) non(`stations of several sectors: ${[...secteurs].join(', ')}`)
  for (const { op, app, nom } of postes) {
    if (!operations.has(op)) non(`${nom}: unknown operation ${op}`)
    if (!references.has(app)) non(`${nom}: unknown equipment ${app}`)
    const fiche = fiches.get(app)
    if (fiche && !fiche.operations.includes(op)) non(`${nom}: the sheet ${app} does not list ${op}`)
    if (nom.length < 6 || nom.length > 40) non(`${nom}: ${nom.length} characters, 6 to 40 expected`)
  }
  for (const { rang, poste, pct } of apports) {
    if (postes[rang - 1]?.nom !== poste) non(`addition at "${poste}": no such station`)
    if (pct < 2 || pct > 400) non(`addition of ${pct} %, 2 to 400 expected`)
  }
  const secteur = SECTEURS.find((s) => secteurs.has(s))
  if ((secteur === 'energie') !== (procede.quantite_type !== undefined))
    non('quantite_type belongs to the energy sector, and to all of it')
  const offerts: readonly string[] = secteur ? refProduits.par_secteur[secteur] : []
  const texte = replier(procede.matiere)
  const mots = [...DEPART.matchAll(/(\S[^:]*):(\S+)/g)].map(([, mot = '', produit = '']) => ({ mot, produit }))
  if (!mots.some(({ mot, produit }) => texte.includes(mot) && offerts.includes(produit)))
    non(`no product is recognised in "${procede.matiere}": the simulation would fall back on water, ore or crude`)
  controlerAnglais(
    [
      procede.nom,
      procede.resume,
      procede.matiere,
      procede.produit,
      procede.volume,
      ...cles,
      ...postes.map(({ nom }) => nom),
      ...apports.map(({ source }) => source),
    ],
    non,
  )
}

/** These stand together, behind the industrial lines of all food families. */
const ATELIERS =
  'jus_atelier confiture_atelier fruits_seches_atelier huile_atelier farine_manioc_atelier yaourt_fermier cafe_torrefie_atelier'.split(
    ' ',
  )

function controlerBibliotheque(non: Objecter): void {
  const ordre = Object.values(refProcedes.familles)
    .flatMap(({ procedes }) => procedes.filter((id) => !ATELIERS.includes(id)))
    .flatMap((id) => (id === 'aliment_betail' ? [id, ...ATELIERS] : id))
  const mauvais = ordre.findIndex((id, i) => catalogueProcedesTypes[i]?.id !== id)
  if (mauvais >= 0) non(`position ${mauvais + 1} holds ${catalogueProcedesTypes[mauvais]?.id}, not ${ordre[mauvais]}`)
  const repete = ({ postes }: ProcedeType) => new Set(postes.map(({ op }) => op)).size < postes.length
  for (const [nom, compte, attendu] of [
    ['stations', catalogueProcedesTypes.reduce((n, { n_postes }) => n + n_postes, 0), 1089],
    ['processes that repeat an operation', catalogueProcedesTypes.filter(repete).length, 60],
    ['additions', catalogueProcedesTypes.reduce((n, { apports = [] }) => n + apports.length, 0), 20],
  ] as const)
    if (compte !== attendu) non(`${compte} ${nom}, ${attendu} expected`)
}

// Products

/** Which products carry an optional member. */
const MEMBRES: Record<string, string> = {
  cp: 'eau lait jus creme sirop huile saumure puree pate minerai_fin pulpe solution electrolyte concentre residus brut_leger brut_lourd essence gazole kerosene fioul_lourd bitume gpl eau_huileuse eau_alimentaire bagasse bois substrat digestat',
  gel_c: 'lait jus biere saumure levure carcasses viande melee poisson sang',
  solides_pct: 'levure dreches melee sang pulpe residus boues trub terre_usee substrat digestat',
  pollution:
    'lait jus biere creme sirop huile yaourt levure sang pulpe solution electrolyte residus brut_leger brut_lourd essence gazole kerosene fioul_lourd eau_huileuse eau_usee eau_epuree boues trub substrat digestat',
}
MEMBRES.lambda = MEMBRES.cp ?? ''

function controlerProduit(id: string, p: ProduitSim, non: Objecter): void {
  if (!refProduits.ordre.includes(id)) {
    non('no product of that id')
    return
  }
  // the food sector has a sulphuric acid of its own beside that of the library
  const propre = id === 'acide_sulfurique' && 'agroalimentaire'
  const secteurs = SECTEURS.filter((s) => s !== propre && refProduits.par_secteur[s].includes(id))
  if (p.secteurs.join() !== secteurs.join()) non(`secteurs ${p.secteurs.join()}, expected ${secteurs.join()}`)
  for (const [membre, ids] of Object.entries(MEMBRES))
    if (ids.split(' ').includes(id) !== membre in p) non(`${membre} ${membre in p ? 'must be absent' : 'is missing'}`)
  if (!/^#[0-9A-F]{6}$/.test(p.couleur)) non(`couleur ${p.couleur}: # and 6 capital hexadecimal digits`)
  const sec = p.phase === 'solide' || p.phase === 'unites'
  if (sec && (p.mu !== 1 || p.pv !== 0 || p.rho_vrac === null)) non('a solid has mu 1, pv 0 and a bulk density')
  if (!sec && p.rho_vrac !== null) non('what is pumped has no bulk density')
  if (p.rho_vrac !== null && p.rho_vrac >= p.rho) non('bulk density must be below the density of the material')
  if (p.K > 0 && Math.abs(p.mu / (p.K * 100 ** (p.n - 1)) - 1) > 1e-12) non('mu must be K × 100^(n − 1)')
  const { dco = Infinity, dbo5 = 0, mes, hydrocarbures } = p.pollution ?? {}
  if (dbo5 >= dco) non('dbo5 must be below dco')
  if (p.secteurs.join() === 'minier' && p.solides_pct && mes !== p.rho * p.solides_pct * 10)
    non('mes must be rho × solides_pct × 10')
  if (p.phase === 'liquide' && hydrocarbures && !id.startsWith('eau') && hydrocarbures !== p.rho * 1000)
    non('hydrocarbures must be rho × 1000')
  controlerAnglais([p.nom], non)
}

// Drawings; planche/rendre.mjs checks what only a browser can measure

function controlerDessin(id: string, { fr, en }: { fr: string; en: string }, non: Objecter): void {
  if (!roleDuDessin.has(id)) non('no drawing of that id')
  if (/NaN|undefined|Infinity/.test(fr + en)) non('a coordinate is not a number')
  if (!fr.includes('{{COUL}}')) non('the accent colour is nowhere')
  const nu = (svg: string) => svg.replace(/>[^<]*<\/text>/g, '>')
  if (nu(fr) !== nu(en)) non('the two languages differ in more than their words')
  const mots = fr.match(/<text/g)?.length ?? 0
  if (mots < 1 || mots > 4) non(`${mots} labels, 1 to 4 expected`)
}

// Across records

const PETIT = /^mn_a_|_(atelier|petite?|table|ferme|manuel(le)?|semi_auto)$/

function controlerEnsemble(sur: (id: string) => Objecter): void {
  const vus = new Map<string, string>()
  for (const fiche of catalogueAppareils) {
    const chiffres = JSON.stringify([fiche.capacite, fiche.puissance, fiche.encombrement, fiche.cout])
    for (const cle of [fiche.id, fiche.nom, chiffres, fiche.avantages, fiche.limites]) {
      const autre = vus.get(cle)
      if (autre) sur(fiche.id)(`same as ${autre}: ${cle}`)
      vus.set(cle, fiche.id)
    }
    const normale = catalogueAppareils.find(
      (f) => f.operations[0] === fiche.operations[0] && f.unite === fiche.unite && !PETIT.test(f.id),
    )
    if (!PETIT.test(fiche.id) || !normale) continue
    for (const [nom, petit, grand] of [
      ['capacity', fiche.capacite[1], normale.capacite[1]],
      ['power', fiche.puissance, normale.puissance],
      ['price', fiche.cout[1], normale.cout[1]],
    ] as const)
      if (petit > grand) sur(fiche.id)(`${nom} ${petit} exceeds that of ${normale.id}, ${grand}`)
  }
  for (const [entree, sortie, ids] of RENDEMENTS) {
    const ligne = ids.split(' ').map((id) => fiches.get(id))
    if (!ligne.every((fiche) => fiche !== undefined)) continue
    const obtenu = Math.round(ligne.reduce((kg, fiche) => kg * (1 - fiche.perte[1] / 100), entree))
    if (obtenu !== sortie) sur(ids)(`typical losses leave ${obtenu} kg of ${entree}, known to be ${sortie}`)
  }
}

// Texts

function controlerAnglais(textes: string[], non: Objecter): void {
  for (const texte of textes) {
    // a known text loses its outer blank, even when both languages write it alike
    if (traduire(`${texte} `, 'en') === `${texte} `) non(`no English for "${texte}"`)
    if (texte.includes('’')) non(`"${texte}": write the straight apostrophe`)
  }
}

const replier = (texte: string): string =>
  texte.toLowerCase().replace(/œ/g, 'oe').normalize('NFD').replace(/\p{M}/gu, '')
const arrondi = (valeur: number): number => Number(valeur.toPrecision(3))
