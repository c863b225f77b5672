/** What product a machine accepts: as the user entered it, as its sheet says, or as its family usually does. */
import { tx } from '#commun/index.ts'
import {
  langueCalcul,
  nombreSaisi,
  nombreTexte,
  plierTexte,
  traduire,
  traduireFormat,
} from '#page/calculs/noyau/index.ts'
import { catalogueProduitsSim } from '../produits/simulation.ts'
import type { Appareil, LimitesSaisies } from '../types.ts'

export type Grandeur = 'viscosite' | 'particules' | 'solides' | 'temperature'

export interface Limites {
  /** Where the limits come from, for the user to read. */
  sources: string[]
  viscosite_max?: number
  /** Dynamic or kinematic viscosity. */
  viscosite_unite?: 'mPa·s' | 'cSt'
  particules_max_mm?: number
  /** Suspended solids, mass %. */
  solides_max_pct?: number
  temperature_max_c?: number
  /** It only handles a liquid, a paste or a slurry. */
  fluide?: true
  /** What the user entered himself. */
  saisies?: Grandeur[]
}

type Maximum = 'viscosite_max' | 'particules_max_mm' | 'solides_max_pct' | 'temperature_max_c'

interface ChampLimite {
  champ: keyof LimitesSaisies
  grandeur: Grandeur
  max: Maximum
  unite: string
}

/** The limits that a sheet of the user's own can hold, each with its place in `Limites`. */
export const champsLimites: readonly ChampLimite[] = [
  { champ: 'lim_viscosite_mpas', grandeur: 'viscosite', max: 'viscosite_max', unite: 'mPa·s' },
  { champ: 'lim_morceaux_mm', grandeur: 'particules', max: 'particules_max_mm', unite: 'mm' },
  { champ: 'lim_solides_pct', grandeur: 'solides', max: 'solides_max_pct', unite: '%' },
  { champ: 'lim_temperature_c', grandeur: 'temperature', max: 'temperature_max_c', unite: '°C' },
]

export const parLimite = (valeur: (limite: ChampLimite) => number | null): LimitesSaisies =>
  Object.fromEntries(champsLimites.map((limite) => [limite.champ, valeur(limite)])) as unknown as LimitesSaisies

/** What can be entered, bounds included. */
export const bornesLimites: Readonly<Record<Grandeur, readonly [bas: number, haut: number]>> = {
  viscosite: [0.01, 1e7],
  particules: [0.001, 2000],
  solides: [0, 100],
  temperature: [-100, 1500],
}

/** A sheet from the catalogue, from the lookups, or as it is stored. */
export type FicheLimitee = Pick<Appareil, 'id' | 'nom' | 'operations' | 'silhouette' | 'granulo' | 'temperature'> &
  Partial<Pick<Appareil, 'symbole' | 'perso'>> &
  Partial<LimitesSaisies>

export function limitesAppareil(fiche: FicheLimitee | null | undefined): Limites {
  if (!fiche) return { sources: [] }
  const saisies = champsLimites.filter(({ champ }) => Number.isFinite(fiche[champ]))
  const limites = limitesFamille(fiche, limitesDesTextes(fiche))
  if (saisies.length === 0) return limites
  const autres = champsLimites.some((ligne) => limites[ligne.max] !== undefined && !saisies.includes(ligne))
  for (const { champ, max } of saisies) limites[max] = fiche[champ] as number
  if (saisies.some(({ grandeur }) => grandeur === 'viscosite')) limites.viscosite_unite = 'mPa·s'
  return {
    ...limites,
    sources: [texteLimiteSaisie(), ...(autres ? limites.sources : [])],
    saisies: saisies.map(({ grandeur }) => grandeur),
  }
}

export const limitesConnues = (limites: Limites): boolean =>
  limites.fluide === true || champsLimites.some(({ max }) => limites[max] !== undefined)

/** The known limits of a sheet, for a sheet of the user's own that is made from it. */
export function limitesEnChamps(fiche: FicheLimitee): LimitesSaisies {
  const limites = limitesAppareil(fiche)
  const lire = ({ max, grandeur }: ChampLimite): number | null => {
    const valeur = limites[max]
    const [bas, haut] = bornesLimites[grandeur]
    if (valeur === undefined || !(valeur >= bas && valeur <= haut)) return null
    return grandeur === 'viscosite' && limites.viscosite_unite === 'cSt' ? null : valeur
  }
  return parLimite(lire)
}

export const texteLimiteSaisie = (): string =>
  traduire(tx('limite saisie dans Mes appareils', 'limit entered in My equipment'))

const LIBELLES: Record<Grandeur, string> = {
  viscosite: tx('La viscosité maximale', 'The maximum viscosity'),
  particules: tx('La taille maximale des morceaux', 'The maximum size of pieces'),
  solides: tx('La teneur maximale en solides', 'The maximum suspended solids'),
  temperature: tx('La température maximale de service', 'The maximum service temperature'),
}

/** Says between which bounds a limit must lie. */
export function messageBorneLimite(grandeur: Grandeur, bas: number, haut: number): string {
  const ecrire = (borne: number) => (borne >= 10000 ? nombreTexte(borne) : nombreSaisi(borne, langueCalcul()))
  return traduireFormat(
    tx(
      '%s doit être comprise entre %s et %s %s (laissez vide si vous ne la connaissez pas).',
      '%s must be between %s and %s %s (leave it empty if you do not know it).',
    ),
    traduire(LIBELLES[grandeur]),
    ecrire(bas),
    ecrire(haut),
    champsLimites.find((ligne) => ligne.grandeur === grandeur)?.unite,
  )
}

// Limits that the texts of a sheet state

const N = String.raw`(\d[\d\s]*(?:,\d+)?)`
const enNombre = (texte = ''): number => Number(texte.replace(/\s/g, '').replace(',', '.'))

const VISCOSITE = new RegExp(String.raw`(?:<|≤|jusqu'à|inférieure à)\s*${N}\s*(cP|cSt)\b`, 'i')
const MORCEAUX = new RegExp(String.raw`(?:morceaux|particules)\s*(?:≤|jusqu'à)\s*${N}\s*mm`, 'i')
const SANS_MORCEAUX = /sans (?:morceaux|particules)/i
const MICRONS = new RegExp(String.raw`particules[^;]*?à\s*${N}\s*µm`, 'i')
const SOLIDES = [
  new RegExp(String.raw`<\s*${N}\s*%\s*de solides`, 'i'),
  new RegExp(String.raw`solides tolérés jusqu'à\s*${N}\s*%`, 'i'),
  new RegExp(String.raw`\d[\d\s]*(?:,\d+)?\s*à\s*${N}\s*%\s*de solides`, 'i'),
]
const PLAGE = new RegExp(String.raw`^\s*(?:[−–+-]?\s*\d+|ambiante)\s*à\s*\+?\s*${N}\s*°C`, 'i')

/** People write their own sheets more freely, also in English and with a decimal point. */
const LIBRE = String.raw`(?<![\d.,])(\d[\d\s]*(?:[.,]\d+)?)`
const MAX = String.raw`(?:max(?:imum|imale?)?\.?|≤|<|jusqu['\u2019]à|au plus|up to|at most)`
const APRES = '(?:maximum|max|au plus|at most)'
const UNITE = '(cP|cSt|mPa[·.]?s)'
const VISCOSITE_LIBRE = [
  new RegExp(String.raw`${MAX}\s*${LIBRE}\s*${UNITE}`, 'i'),
  new RegExp(String.raw`${LIBRE}\s*${UNITE}\s*${APRES}`, 'i'),
]
const MORCEAUX_LIBRE = [
  new RegExp(String.raw`${MAX}\s*${LIBRE}\s*mm\b`, 'i'),
  new RegExp(String.raw`${LIBRE}\s*mm\s*${APRES}`, 'i'),
]
const SOLIDES_LIBRE = [
  new RegExp(String.raw`${MAX}\s*${LIBRE}\s*%\s*(?:de\s*)?solide?s`, 'i'),
  new RegExp(String.raw`solide?s\s*${MAX}\s*${LIBRE}\s*%`, 'i'),
  new RegExp(String.raw`${LIBRE}\s*%\s*(?:de\s*)?solide?s\s*${APRES}`, 'i'),
]
const TEMPERATURE_LIBRE = new RegExp(
  String.raw`(?:max(?:imum|imale?)?\.?|≤|<|jusqu['\u2019]à|up to)\s*\+?\s*${LIBRE}\s*°C`,
  'i',
)

/** Their range of temperature ends at what the machine itself bears. */
export const symbolesPlageTemperature: ReadonlySet<string> = new Set([
  'pompe',
  'pompe_vis',
  'pompe_peristaltique',
  'separateur_assiettes',
  'decanteur_centrifuge',
  'membrane',
  'filtre_cartouche',
  'homogeneisateur',
])

const premier = (motifs: readonly RegExp[], texte: string): RegExpExecArray | null => {
  for (const motif of motifs) {
    const trouve = motif.exec(texte)
    if (trouve) return trouve
  }
  return null
}

export function limitesDesTextes(fiche: FicheLimitee): Limites {
  const { symbole = '', perso } = fiche
  const granulo = fiche.granulo ?? ''
  const temperature = fiche.temperature ?? ''
  const limites: Limites = { sources: [] }

  const viscosite = VISCOSITE.exec(granulo) ?? (perso ? premier(VISCOSITE_LIBRE, granulo) : null)
  if (viscosite) {
    limites.viscosite_max = enNombre(viscosite[1])
    limites.viscosite_unite = viscosite[2]?.toLowerCase() === 'cst' ? 'cSt' : 'mPa·s'
  }

  const morceaux = MORCEAUX.exec(granulo)
  const microns = symbole === 'separateur_assiettes' ? MICRONS.exec(granulo) : null
  const libres = perso ? premier(MORCEAUX_LIBRE, granulo) : null
  if (morceaux) limites.particules_max_mm = enNombre(morceaux[1])
  else if (SANS_MORCEAUX.test(granulo)) limites.particules_max_mm = 1
  else if (microns) limites.particules_max_mm = enNombre(microns[1]) / 1000
  else if (libres) limites.particules_max_mm = enNombre(libres[1])

  const solides = premier(SOLIDES, granulo) ?? (perso ? premier(SOLIDES_LIBRE, granulo) : null)
  if (solides) limites.solides_max_pct = enNombre(solides[1])

  if (limitesConnues(limites))
    limites.sources.push(traduire(tx("fiche de l'appareil (catalogue)", 'equipment sheet (catalogue)')))

  const plage =
    (symbolesPlageTemperature.has(symbole) ? PLAGE.exec(temperature) : null) ??
    (perso ? TEMPERATURE_LIBRE.exec(temperature) : null)
  if (plage) {
    limites.temperature_max_c = enNombre(plage[1])
    limites.sources.push(traduire(tx('plage de température de la fiche', 'temperature range of the sheet')))
  }
  return limites
}

// Limits that go with a kind of machine

export const symbolesFluides: ReadonlySet<string> = new Set([
  'pompe',
  'pompe_vis',
  'pompe_peristaltique',
  'plaques',
  'tubulaire',
  'homogeneisateur',
  'separateur_assiettes',
  'decanteur_centrifuge',
  'membrane',
  'filtre_cartouche',
  'evaporateur',
])

/** Base drawings of machines that the product crosses under the pressure of the line. */
export const silhouettesSousPression: ReadonlySet<string> = new Set([
  'plaques',
  'membrane',
  'four_tubulaire',
  'reacteur_lit',
  'homogeneisateur',
  'turbine_hydro',
])

/** Highest viscosity of each pump type, mPa·s. */
export const viscositesPompes: ReadonlyMap<string, number> = new Map(
  catalogueProduitsSim.pompes.map(({ id, defauts }) => [id, 1000 * defauts.visc_max_pas]),
)

/** The first word found in the name or the id of a pump tells its type. */
const MOTS_POMPES = [
  ['lobe', 'lobes'],
  ['peristalti', 'peristaltique'],
  ['excentr', 'vis_excentree'],
  ['membrane', 'membrane'],
  ['piston', 'piston'],
  ['engrenage', 'engrenages'],
  ['multicellulaire', 'multicellulaire'],
  ['immerg', 'immergee'],
  ['doseuse', 'doseuse'],
  ['boue', 'boues'],
  ['pulpe', 'boues'],
  ['gravier', 'boues'],
  ['vortex', 'vortex'],
] as const

function typePompe({ nom, id }: FicheLimitee): string | null {
  const texte = plierTexte(`${nom} ${id}`)
  const trouve = MOTS_POMPES.find(([mot]) => texte.includes(mot))
  return trouve?.[1] ?? (texte.includes('volumetrique') ? null : 'centrifuge')
}

function limitesFamille(fiche: FicheLimitee, limites: Limites): Limites {
  const symbole = fiche.symbole ?? fiche.silhouette
  const congele = fiche.operations.includes('congelation_op')
  const source = (texte: string, ...valeurs: string[]) => limites.sources.push(traduireFormat(texte, ...valeurs))

  if (symbole === 'pompe' && limites.viscosite_max === undefined) {
    const type = typePompe(fiche)
    const max = viscositesPompes.get(type ?? '')
    if (type && max !== undefined) {
      limites.viscosite_max = max
      limites.viscosite_unite = 'mPa·s'
      source(tx('pompe de type « %s » du catalogue de la simulation', '"%s" pump of the simulation catalogue'), type)
    }
  }
  if (symbole === 'plaques' && !congele && limites.particules_max_mm === undefined) {
    limites.particules_max_mm = 1
    source(
      tx(
        'famille des échangeurs à plaques (canaux étroits, sans morceaux)',
        'plate heat exchanger family (narrow channels, no pieces)',
      ),
    )
  }
  if (symbole === 'separateur_assiettes') {
    if (!Number.isFinite(fiche.lim_morceaux_mm) && (limites.particules_max_mm ?? Infinity) > 0.1) {
      limites.particules_max_mm = 0.1
      source(tx('famille des séparateurs à assiettes (fiche du catalogue)', 'disc separator family (catalogue sheet)'))
    }
    limites.solides_max_pct ??= 2
  }
  if (symbolesFluides.has(symbole) && !(symbole === 'plaques' && congele)) limites.fluide = true
  return { ...limites, sources: [...new Set(limites.sources)] }
}
