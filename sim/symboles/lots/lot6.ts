/** Food processing, pumps, water supply and metering. */
import type { Lot } from '../registre.ts'
import {
  alambic,
  cheminPetrin,
  cheminPot,
  cheminRuban,
  melangeurRuban,
  melangeurStatique,
  petrin,
  presseVis,
} from './lot6_aliments.ts'
import { compteur, echantillonneur, interieurJaugeage, jaugeage } from './lot6_mesure.ts'
import {
  ejecteur,
  forage,
  groupeElectrogene,
  pompePeristaltique,
  pompeVide,
  pompeVis,
  priseEau,
} from './lot6_pompes.ts'

/**
 * Each key under interieurs repeats one from appareils, and its path follows that drawing's own
 * outline pulled slightly inwards.
 */
export const lot6: Lot = {
  appareils: {
    alambic,
    petrin,
    melangeur_ruban: melangeurRuban,
    melangeur_statique: melangeurStatique,
    presse_vis: presseVis,
    pompe_vis: pompeVis,
    pompe_peristaltique: pompePeristaltique,
    pompe_vide: pompeVide,
    forage,
    prise_eau: priseEau,
    ejecteur,
    groupe_electrogene: groupeElectrogene,
    compteur,
    jaugeage,
    echantillonneur,
  },
  interieurs: {
    // The outline uses bord 0 and a floor at 0.88 h, so this path stays inside the stroke.
    alambic: (w, h) => cheminPot(w, h, 0.06, 0.84 * h),
    // The drawn walls stand at 1 and w - 1; Z closes the shape, which petrin strokes without it.
    petrin: (w, h) => `${cheminPetrin(w, h, 0.04 * w, 0.96 * w, h - 2)} Z`,
    melangeur_ruban: (w, h) => `${cheminRuban(w, h, 2)} Z`,
    jaugeage: interieurJaugeage,
  },
}
