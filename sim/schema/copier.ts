import type { SchemaSim } from './types/index.ts'

/** A copy as the file would give it back: nothing is shared with the original. */
export const copierSchema = (fs: SchemaSim): SchemaSim => JSON.parse(JSON.stringify(fs))
