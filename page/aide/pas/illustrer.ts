import { tx } from '#commun/index.ts'
import { deuxLangues } from '../deux_langues.ts'
import type { BlocGuide, GuideIllustre } from '../types.ts'

/** How to ask the assistant: the marks are those of the first picture of each `ia` part. */
const IA = tx(
  "Ouvrez le panneau avec le bouton <b>Assistant IA</b> ou Ctrl+I ①, écrivez ce que vous voulez avec vos mots ②, puis envoyez ③. L'assistant ouvre les pages, remplit les champs et lance les calculs à votre place, sous vos yeux. Il travaille sur votre ordinateur, sans connexion, et les chiffres restent ceux que calcule ZarvelProcess.",
  'Open the panel with the <b>AI assistant</b> button or Ctrl+I ①, write what you want in your own words ②, then send it ③. The assistant opens the pages, fills in the fields and runs the calculations for you, before your eyes. It works on your computer, without a connection, and the figures remain those that ZarvelProcess calculates.',
)

/** Title of the first step of each `ia` part. */
export const DEMANDER = tx('Écrire la demande', 'Writing the request')

/** A guide whose texts are written with `tx`; how to ask the assistant is the same in all of them. */
export function illustrer(guide: Omit<BlocGuide, 'ia'> & { ia: Omit<BlocGuide['ia'], 'texte'> }): GuideIllustre {
  return deuxLangues({ ...guide, ia: { texte: IA, ...guide.ia } })
}
