/** What stands on a station of the line diagram, below its name; plain texts. */
export interface Annotation {
  haut?: string
  bas?: string
  /** One per line. */
  badges?: readonly { texte: string; titre?: string; ton?: 'inf' | 'avt' }[]
  /** The station limits the line. */
  goulot?: boolean
  /** A state, such as "checked". */
  etiquette?: { ok: boolean; titre: string; texte: string }
}
