import { writable } from 'svelte/store'
import { ecrireStockage, lireStockage } from './stockage.ts'

const STOCKAGE = 'zarvel-process2-graphes'

/** What may stand between holder and free text in the signature of a chart. */
export const SEPARATEURS = ['/', '-', '|', '·', '•', ':', 'espace', 'libre'] as const

export interface PreferencesGraphiques {
  police: string
  dpi: number
  transparent: boolean
  /** Free text of the signature. */
  mention: string
  signature: boolean
  palette: string
  /** Empty for the product's name. */
  titulaire: string
  separateur: (typeof SEPARATEURS)[number]
  /** For the separator "libre". */
  separateurLibre: string
}

const DEFAUTS: PreferencesGraphiques = {
  police: 'Segoe UI',
  dpi: 300,
  transparent: false,
  mention: '',
  signature: true,
  palette: 'quarn',
  titulaire: '',
  separateur: '/',
  separateurLibre: '',
}

/** How charts look, kept on this computer. */
export const prefs = writable<PreferencesGraphiques>({ ...DEFAUTS, ...lirePrefs() })
prefs.subscribe((valeur) => ecrireStockage(STOCKAGE, JSON.stringify(valeur)))

/** The line under exported charts; empty when it is switched off. */
export function signatureTexte(p: PreferencesGraphiques): string {
  if (!p.signature) return ''
  const titulaire = p.titulaire.trim() || 'ZarvelProcess'
  const mention = p.mention.trim()
  return mention ? titulaire + separateurTexte(p) + mention : titulaire
}

function separateurTexte(p: PreferencesGraphiques): string {
  if (p.separateur === 'espace') return ' '
  return p.separateur === 'libre' ? p.separateurLibre : ` ${p.separateur} `
}

function lirePrefs(): Partial<PreferencesGraphiques> {
  try {
    const lu: unknown = JSON.parse(lireStockage(STOCKAGE) ?? '{}')
    return typeof lu === 'object' && lu !== null ? lu : {}
  } catch {
    return {}
  }
}
