import type { Langue } from '#commun/index.ts'

/** A French text of the simulator that has its English: what alarms and journal ask for. */
export type TexteSim = string & { readonly traduit: true }

const anglais = new Map<string, string>()

/**
 * As `tx` of the other pages, with a table of its own: "Appareil" is "Machine" here.
 * The text is the key, character for character. Call it when the module loads, so that the table is complete.
 */
export function txSim(fr: string, en: string): TexteSim {
  const deja = anglais.get(fr)
  if (deja !== undefined && deja !== en) throw new Error(`"${fr}" has two English texts: "${deja}" and "${en}"`)
  anglais.set(fr, en)
  return fr as TexteSim
}

/** A French text without an English one stays French. */
export const traduireSim = (fr: string, langue: Langue): string => (langue === 'en' ? anglais.get(fr) || fr : fr)

/** Every text of the modules loaded so far, for the data file of a language. */
export const textesSim = (langue: Langue): Record<string, string> =>
  Object.fromEntries([...anglais].map(([fr, en]) => [fr, langue === 'en' ? en : fr]))
