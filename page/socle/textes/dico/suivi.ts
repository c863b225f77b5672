import { acces } from './suivi/acces.ts'
import { alarmes } from './suivi/alarmes.ts'
import { installations } from './suivi/installations.ts'
import { mesures } from './suivi/mesures.ts'
import { modeles } from './suivi/modeles.ts'
import { reelCalcul } from './suivi/reel_calcul.ts'

/** Monitoring of the plant. */
export const suivi = { ...acces, ...alarmes, ...installations, ...mesures, ...modeles, ...reelCalcul }
