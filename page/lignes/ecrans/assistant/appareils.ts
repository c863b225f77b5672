import { derived } from 'svelte/store'
import { appareilsParId, versionPerso } from '#page/catalogues/index.ts'

/** The catalogue and the user's own sheets, read again when those change. */
export const appareils = derived(versionPerso, () => appareilsParId())
