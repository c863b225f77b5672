/** The 46 base drawings: the silhouettes of the catalogue's machines, in the order of the registry. */
import * as conditionnement from './base/conditionnement.ts'
import * as cuves from './base/cuves.ts'
import * as machines from './base/machines.ts'
import * as manutention from './base/manutention.ts'
import * as preparation from './base/preparation.ts'
import * as separation from './base/separation.ts'
import * as thermique from './base/thermique.ts'
import type { Dessin } from './registre.ts'

/**
 * Maps each drawing key to a function that takes a box width and height and returns the drawing as
 * a string. Keys are snake_case while the functions are camelCase, so `chambre_froide` reaches
 * `thermique.chambreFroide`, and a lookup must use the key. `interieursBase` reuses eight of these
 * keys for functions that return bare path data, the outline that can hold liquid, so a lookup
 * there gives undefined for the other drawings. The body and the interior are computed separately
 * from the same w and h, so a change to the geometry of one must be carried to the other. `silo`
 * avoids this by using `cheminSilo` for both.
 */
export const base: Record<string, Dessin> = {
  bascule: manutention.bascule,
  bande: manutention.bande,
  vis: manutention.vis,
  chariot: manutention.chariot,
  pompe: machines.pompe,
  silo: cuves.silo,
  chambre_froide: thermique.chambreFroide,
  palettiseur: manutention.palettiseur,
  tambour: preparation.tambour,
  immersion: preparation.immersion,
  aspersion: preparation.aspersion,
  epluchage_abrasif: preparation.epluchageAbrasif,
  vapeur_pression: preparation.vapeurPression,
  rouleaux: manutention.rouleaux,
  broyeur: preparation.broyeur,
  tamis: preparation.tamis,
  trieur_optique: preparation.trieurOptique,
  filtre_presse: separation.filtrePresse,
  centrifugeuse: separation.centrifugeuse,
  decanteur: separation.decanteur,
  colonne: separation.colonne,
  membrane: separation.membrane,
  cyclone: separation.cyclone,
  cuve_agitee: cuves.cuveAgitee,
  fermenteur: cuves.fermenteur,
  homogeneisateur: machines.homogeneisateur,
  extrudeur: machines.extrudeur,
  plaques: thermique.plaques,
  tunnel: thermique.tunnel,
  autoclave: cuves.autoclave,
  evaporateur: thermique.evaporateur,
  atomiseur: thermique.atomiseur,
  lyophilisateur: thermique.lyophilisateur,
  friteuse: thermique.friteuse,
  doseuse: conditionnement.doseuse,
  operculeuse: conditionnement.operculeuse,
  ensacheuse: conditionnement.ensacheuse,
  etiqueteuse: conditionnement.etiqueteuse,
  map: conditionnement.map,
  four_tubulaire: thermique.fourTubulaire,
  bac_toit_flottant: cuves.bacToitFlottant,
  torchere: thermique.torchere,
  compresseur: machines.compresseur,
  reacteur_lit: separation.reacteurLit,
  turbine_hydro: machines.turbineHydro,
  generique: machines.generique,
}

/** Where a base drawing holds liquid. */
export const interieursBase = new Map<string, Dessin>([
  ['cuve_agitee', cuves.interieurCuveAgitee],
  ['fermenteur', cuves.interieurFermenteur],
  ['autoclave', cuves.interieurAutoclave],
  ['decanteur', (w, h) => `${separation.cheminDecanteur(w, h)} Z`],
  ['silo', cuves.cheminSilo],
  ['immersion', preparation.interieurImmersion],
  ['colonne', separation.cheminColonne],
  ['reacteur_lit', separation.cheminReacteurLit],
])
