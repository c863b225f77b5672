import type { NotesVersion } from './notes_versions.ts'

/** Below 0 when `a` is the older one. */
export function comparerVersions(a: string, b: string): number {
  const [x, y] = [a, b].map((version) => version.split('.').map(Number))
  for (let i = 0; i < 3; i++) {
    const ecart = (x?.[i] || 0) - (y?.[i] || 0)
    if (ecart !== 0) return ecart
  }
  return 0
}

/** The notes up to the installed version, newest first. */
export function notesMontrees(notes: NotesVersion[], actuelle: string): NotesVersion[] {
  return notes
    .filter(({ version }) => comparerVersions(version, actuelle) <= 0)
    .sort((a, b) => comparerVersions(b.version, a.version))
}

/**
 * The version that the user last saw, when there is something newer to tell: null then means "nothing yet". Undefined
 * when there is nothing to tell: the same version, or a first installation.
 */
export function versionVue(
  notes: NotesVersion[],
  actuelle: string,
  gardee: string | null,
  premiereFois: boolean,
): string | null | undefined {
  if (gardee === actuelle || (gardee === null && premiereFois)) return undefined
  const montrees = notesMontrees(notes, actuelle)
  // a profile older than these notes gets those of the latest version
  const vue = gardee ?? montrees[1]?.version ?? null
  return montrees.some(({ version }) => vue === null || comparerVersions(version, vue) > 0) ? vue : undefined
}
