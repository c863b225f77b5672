/** Ready-made recipes, laid on a tank in one click. */
import { type EtapeDeRecette, type TexteSim, txSim } from '#sim/schema/index.ts'

/** The tank that a recipe is made for; a line that it lacks is left open. */
export interface ContexteRecetteType {
  /** Useful volume, L. */
  utile_l: number
  /** Ids of the inlet lines, the second one for malt, and of the outlets for the contents and for the yeast. */
  entree: string | null
  /**
   * Read by the mashing recipe only; the beer recipe charges through a single inlet.
   */
  entree2: string | null
  vidange: string | null
  levure: string | null
}

export interface RecetteType {
  nom: TexteSim
  /**
   * Builds a new list at each call, so changing the steps of one tank does not touch those of
   * another. A null line id goes into its step as it is; no step is dropped for it.
   */
  etapes(cuve: ContexteRecetteType): EtapeDeRecette[]
}

/** To the nearest multiple, at least one. */
const arrondiPas = (x: number, pas: number) => Math.max(Math.round(x / pas), 1) * pas

export const recettesTypes: Readonly<Record<'biere' | 'empatage', RecetteType>> = {
  biere: {
    nom: txSim('Fermentation de bière (cuve cylindro-conique)', 'Beer fermentation (cylindroconical tank)'),
    // The charge is 95 % of the useful volume to the nearest 100 L: 8000 L gives 7600 L.
    // `duree_min` stays in minutes whatever `unites_temps` says, so 6 * 1440 is six days. The
    // order matters: cold crash and settling come before the yeast draw-off, which takes 2 % of
    // the contents held when it starts, a fifth of that being entrained contents. From 7600 kg it
    // draws 152 kg, of which 30.4 kg are entrained.
    etapes: ({ utile_l, entree, vidange, levure }) => [
      {
        type: 'charger',
        nom: txSim('Remplissage (moût refroidi)', 'Filling (cooled wort)'),
        ligne: entree,
        quantite: arrondiPas(0.95 * utile_l, 100),
        unite: 'L',
        fin_attente_min: 10,
      },
      {
        type: 'phase',
        nom: txSim('Adaptation', 'Lag phase'),
        duree_min: 12 * 60,
        T_c: 9,
        duree_depuis: 'debut',
        unites_temps: { duree_min: 'h' },
      },
      {
        type: 'phase',
        nom: txSim('Fermentation principale', 'Primary fermentation'),
        duree_min: 6 * 1440,
        T_c: 11,
        duree_depuis: 'debut',
        unites_temps: { duree_min: 'j' },
      },
      { type: 'temperature', nom: txSim('Coup de froid', 'Cold crash'), T_c: 2 },
      {
        type: 'phase',
        nom: txSim('Décantation', 'Settling'),
        duree_min: 24 * 60,
        T_c: 2,
        duree_depuis: 'debut',
        unites_temps: { duree_min: 'h' },
      },
      {
        type: 'recolte',
        nom: txSim('Soutirage de la levure', 'Yeast cropping'),
        produit: 'levure',
        ligne: levure,
        quantite: 2,
        unite: 'pct_contenu',
        entraine_pct: 20,
      },
      {
        type: 'phase',
        nom: txSim('Maturation (garde)', 'Maturation (lagering)'),
        duree_min: 14 * 1440,
        T_c: 1,
        duree_depuis: 'debut',
        unites_temps: { duree_min: 'j' },
      },
      {
        type: 'vider',
        nom: txSim('Transfert vers la cuve suivante', 'Transfer to the next tank'),
        ligne: vidange,
        jusqua_pct: 2,
      },
      {
        type: 'nep',
        nom: txSim('Nettoyage en place', 'Cleaning in place'),
        duree_min: 45,
        eau_l: 1000,
        soude_kg: 15,
      },
    ],
  },
  empatage: {
    nom: txSim('Empâtage par paliers', 'Step mashing'),
    // For 8000 L the water comes to 6270 L, rounded to 6300 L. It is heated to 52 °C before the
    // malt goes in, and the first rest holds that same temperature. The rests count from the
    // temperature reached, so heating up to 64, 72 and 78 °C does not eat into their minutes.
    // `palier` is a const declared further down, which works because it is read only when this
    // function is called, after the module has loaded.
    etapes: ({ utile_l, entree, entree2, vidange }) => [
      {
        type: 'charger',
        nom: txSim("Eau d'empâtage", 'Mashing water'),
        ligne: entree,
        quantite: arrondiPas((0.95 * utile_l * 3.3) / 4, 100), // the malt needs room too
        unite: 'L',
      },
      { type: 'temperature', nom: txSim("Chauffe de l'eau d'empâtage", 'Heating the mashing water'), T_c: 52 },
      {
        type: 'charger',
        nom: txSim('Malt concassé', 'Crushed malt'),
        ligne: entree2,
        quantite: 0.3,
        unite: 'kg_par_kg',
        ref_etape: 1,
      },
      palier(txSim('Palier protéinique', 'Protein rest'), 15, 52),
      {
        ...palier(txSim('Saccharification (bêta-amylase)', 'Saccharification (beta-amylase)'), 45, 64),
        parametres: [{ grandeur: 'viscosite', valeur: 2, facon: 'progressif' }],
      },
      palier(txSim('Saccharification (alpha-amylase)', 'Saccharification (alpha-amylase)'), 20, 72),
      palier(txSim('Inactivation des enzymes', 'Enzyme inactivation (mash-out)'), 10, 78),
      {
        type: 'vider',
        nom: txSim('Transfert vers la cuve-filtre', 'Transfer to the lauter tun'),
        ligne: vidange,
        jusqua_pct: 2,
      },
    ],
  },
}

/** A rest that counts from the temperature reached. */
const palier = (nom: TexteSim, duree_min: number, T_c: number): EtapeDeRecette => ({
  type: 'phase',
  nom,
  duree_min,
  T_c,
  duree_depuis: 'atteinte',
})
