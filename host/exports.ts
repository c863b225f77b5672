/** Files that leave the application: exports, and showing them in the system. */
import { existsSync } from 'node:fs'
import { mkdir } from 'node:fs/promises'
import path from 'node:path'
import { estObjet, type TypeExport, type TypeExportDirect, traduire, tx } from '#commun/index.ts'
import type { Canaux } from './canaux.ts'
import { type Contexte, TITRE_HOTE } from './contexte.ts'
import { choisirDestination } from './destinations.ts'
import { normaliser } from './documents.ts'
import { creerFichier, ecrireAtomique } from './fichiers.ts'
import type { Dossier } from './plateforme.ts'
import { donneesDans, MIO, nomPropose } from './verifications.ts'

/** Name of the save dialog's filter, the same in both languages. */
const typesExport: Record<TypeExport, string> = {
  png: 'PNG',
  svg: 'SVG',
  jpg: 'JPEG',
  csv: 'CSV',
  xlsx: 'Excel',
  zip: 'ZIP',
  txt: 'Texte',
  st: 'IEC 61131-3',
  zarvelapp: 'Appareils ZarvelProcess',
  zarvellien: 'Liaison Zarvel Mine / Process',
  gif: 'GIF',
  mol: 'MDL Molfile',
  sdf: 'SDF',
  smi: 'SMILES',
  rxn: 'MDL Rxnfile',
  cdxml: 'ChemDraw XML',
}
/**
 * Kept apart from `typesExport` because neither holds all of the other: `docx` and `pdf` appear
 * only here, `gif` and `txt` only there.
 */
const TYPES_DIRECTS: readonly TypeExportDirect[] = ['zip', 'xlsx', 'docx', 'pdf', 'png', 'svg', 'csv', 'zarvelsim']

/** The words for a folder that the assistant may use. */
const DOSSIERS = new Map<unknown, Dossier>([
  ['documents', 'documents'],
  ['bureau', 'bureau'],
  ['desktop', 'bureau'],
  ['telechargements', 'telechargements'],
  ['downloads', 'telechargements'],
  ['images', 'images'],
  ['pictures', 'images'],
])

const EXPORTER = tx('Exporter', 'Export')
const IMPOSSIBLE = tx('Export impossible :', 'Cannot export:')

/**
 * Registers two ways out. `exporter` lets the user choose the destination; `exporterDans` asks
 * nothing and writes under a free name in a known folder. Only paths from the second enter
 * `cheminsExportes`, so only those can be opened later.
 */
export function brancherExports({ handle }: Canaux, { plateforme, journal, langue }: Contexte): void {
  /** What `process:ouvrirFichier` may open. */
  const cheminsExportes = new Set<string>()
  const texte = (fr: string) => traduire(fr, langue())

  async function exporter(demande: unknown): Promise<string | null> {
    const { type, donnees, nom } = estObjet(demande) ? demande : {}
    // Refuses before the dialog opens, so nobody picks a place for data that would not be written.
    if (!donneesDans(donnees, 1024 * MIO) || !estTypeExport(type)) return null
    const filtres = [{ nom: typesExport[type], extensions: [type] }]
    const propose = nomPropose(nom, `export.${type}`)
    const chemin = await choisirDestination(plateforme, texte(EXPORTER), filtres, propose)
    if (!chemin) return null
    try {
      await ecrireAtomique(chemin, donnees)
      journal(`export ${type} : ${chemin}`)
      return chemin
    } catch (erreur) {
      const { message } = erreur as Error
      journal(`ERREUR export : ${message}`)
      await plateforme.erreur(TITRE_HOTE, `${texte(IMPOSSIBLE)}\n${message}`)
      return null
    }
  }

  async function exporterDans(demande: unknown): Promise<string | null> {
    const { type, donnees, nom, dossier, sousDossier } = estObjet(demande) ? demande : {}
    // The words are matched in lower case, so `Bureau` works. A value that is not a string makes
    // the key `false`, which the map does not hold, and the request is refused below.
    const base = DOSSIERS.get(typeof dossier === 'string' && dossier.toLowerCase())
    if (!estTypeDirect(type) || !donneesDans(donnees, 1024 * MIO) || !base) return null
    try {
      const cible = sousDossierDe(plateforme.dossier(base), sousDossier)
      await mkdir(cible, { recursive: true })
      const chemin = cheminLibre(cible, nomPropose(nom, `export.${type}`), type)
      await creerFichier(chemin, donnees)
      journal(`export direct ${type} : ${chemin}`)
      // Noted only once the file has been created, so a failed export leaves nothing to open. The
      // look-up must use `normaliser` too, or letter case would separate equal paths.
      cheminsExportes.add(normaliser(chemin))
      return chemin
    } catch (erreur) {
      // Unlike `exporter`, this shows no message box: the caller learns of the failure from null
      // alone.
      journal(`ERREUR export direct : ${(erreur as Error).message}`)
      return null
    }
  }

  handle('process:exporter', exporter, null)
  handle('process:exporterDans', exporterDans, null)
  handle(
    'process:ouvrirFichier',
    async (chemin) =>
      typeof chemin === 'string' &&
      cheminsExportes.has(normaliser(chemin)) &&
      (await plateforme.ouvrir(path.resolve(chemin))) === '',
    false,
  )
  // Showing asks for no earlier export, since it only points at the file in its folder. Relative
  // paths and paths with a NUL character are turned away before the platform is called.
  handle(
    'process:montrerFichier',
    async (chemin) =>
      typeof chemin === 'string' &&
      path.isAbsolute(chemin) &&
      !chemin.includes('\0') &&
      plateforme.montrerDansDossier(chemin),
    false,
  )
  handle('process:exemplesDossier', () => plateforme.ouvrir(plateforme.dossier('exemples')))
}

/**
 * `Object.hasOwn` looks at the table's own keys, so inherited names such as `constructor` do not
 * pass.
 */
const estTypeExport = (type: unknown): type is TypeExport =>
  typeof type === 'string' && Object.hasOwn(typesExport, type)
const estTypeDirect = (type: unknown): type is TypeExportDirect => TYPES_DIRECTS.some((connu) => connu === type)

/** The name comes from the assistant's model: whatever it holds, the file stays in the folder or one below it. */
function sousDossierDe(base: string, sousDossier: unknown): string {
  if (typeof sousDossier !== 'string') return base
  // Separators go first, so the rest is a single name; then leading dots and blanks, which removes
  // every step upwards. ` Ligne: 3 ` becomes `Ligne 3`. The second `trimEnd` is for a blank that
  // the cut at 80 leaves at the end.
  const nom = sansInterdits(sousDossier)
    .replace(/^[.\s]+/, '')
    .trimEnd()
    .slice(0, 80)
    .trimEnd()
  // A name reduced to nothing, as from `../..`, resolves to `base` itself, whose parent is not
  // `base`, so the function returns `base`. Any other result must lie directly below it.
  const dossier = path.resolve(base, nom)
  return path.dirname(dossier) === path.resolve(base) ? dossier : base
}

/** The first free one of "nom.type", "nom (2).type", "nom (3).type"… */
function cheminLibre(dossier: string, nom: string, type: string): string {
  // Only the last extension is removed, because `candidat` adds the requested type again. A name
  // made up of forbidden characters alone becomes `export`.
  const debut = sansInterdits(nom.replace(/\.[^.]+$/, '')).trim() || 'export'
  const candidat = (n: number) => path.join(dossier, `${debut}${n > 1 ? ` (${n})` : ''}.${type}`)
  let numero = 1
  // Number 1 stands for the bare name: with `r.xlsx` taken, the loop stops at 2 and gives `r
  // (2).xlsx`.
  while (existsSync(candidat(numero))) numero++
  return candidat(numero)
}

/** Without what Windows forbids in a name; there a colon would write into a hidden stream of another file. */
const sansInterdits = (nom: string) => nom.replace(/[<>:"/\\|?*\p{Cc}]/gu, '')
