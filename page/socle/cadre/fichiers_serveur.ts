import type { Langue } from '#commun/index.ts'
import type { Cle } from '../index.ts'

/** Where files live on the plant server. */
export const espaces: { id: string; nom: Cle; aide: Cle; enregistrer: boolean }[] = [
  { id: 'perso', nom: 'svPerso', aide: 'svEspacePersoAide', enregistrer: true },
  { id: 'equipe', nom: 'svEquipe', aide: 'svEspaceEquipeAide', enregistrer: true },
  { id: 'exemples', nom: 'svExemples', aide: 'svEspaceExemplesAide', enregistrer: false },
]

export interface FichierListe {
  nom: string
  /** What a date is made from. */
  modifie: string | number
  /** Bytes. */
  taille: number
  auteur?: string
}

/** The typed name with its ending; null for one that the server would refuse. */
export function nomAEnregistrer(saisie: string, ext: string): string | null {
  const propre = saisie.trim()
  const nom = propre.toLowerCase().endsWith(ext) ? propre : propre + ext
  // biome-ignore lint/suspicious/noControlCharactersInRegex: they are what is refused
  return nom.length > 140 || /[<>:"/\\|?*\0-\x1f]|\.\.|\.$/.test(nom) ? null : nom
}

export function texteTaille(octets: number, langue: Langue): string {
  const [o, ko, mo] = langue === 'fr' ? ['o', 'ko', 'Mo'] : ['B', 'kB', 'MB']
  if (octets < 1024) return `${octets} ${o}`
  if (octets < 1_048_576) return `${Math.round(octets / 1024)} ${ko}`
  const valeur = (Math.round((octets / 1_048_576) * 10) / 10).toFixed(1)
  return `${langue === 'fr' ? valeur.replace('.', ',') : valeur} ${mo}`
}

export function texteDate(date: string | number, langue: Langue): string {
  return new Date(date).toLocaleString(langue === 'fr' ? 'fr-FR' : 'en-GB', { dateStyle: 'short', timeStyle: 'short' })
}

const LETTRES = 'abcdefghjkmnpqrstuvwxyzABCDEFGHJKLMNPQRSTUVWXYZ'

/** Ten letters, a digit and a sign, without what is easily mistaken for another. */
export function motDePasseProvisoire(): string {
  const tirages = crypto.getRandomValues(new Uint32Array(10))
  const lettres = Array.from(tirages, (n) => LETTRES[n % LETTRES.length])
  return `${lettres.join('')}${2 + ((tirages[0] ?? 0) % 8)}!`
}
