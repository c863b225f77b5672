import { existsSync } from 'node:fs'
import { mkdir, writeFile } from 'node:fs/promises'
import path from 'node:path'

/** Spelling in French and English whatever the interface speaks. Once it exists, the file is the browser's. */
export async function reglerOrthographe(profil: string): Promise<void> {
  const fichier = path.join(profil, 'Default/Preferences')
  if (existsSync(fichier)) return
  const langues = ['fr', 'en-US']
  await mkdir(path.dirname(fichier), { recursive: true })
  await writeFile(
    fichier,
    JSON.stringify({
      browser: { enable_spellchecking: true },
      intl: { selected_languages: langues.join() },
      spellcheck: { dictionaries: langues },
    }),
  )
}
