/** Builders of small lines for the tests. */
import type { Appareil, Appareils } from '#page/catalogues/index.ts'
import type { BlocLigne } from './bloc.ts'

/** 200 to 1,000 kg/h, available 90% of the time, no loss. */
export const fiche = (id: string, champs: Partial<Appareil> = {}): Appareil =>
  ({
    id,
    nom: `Appareil ${id}`,
    type: 'Essai',
    operations: ['lavage'],
    capacite: [200, 1000],
    unite: 'kg/h',
    perte: [0, 0, 0],
    trs: 0.9,
    energie: null,
    eau: null,
    cout: [null, null],
    symbole: 'generique',
    silhouette: 'generique',
    motscles: [],
    objectifs: [],
    matiere: [],
    ...champs,
  }) as unknown as Appareil

/** One sheet per entry, by its id. */
export const registre = (fiches: Record<string, Partial<Appareil>>): Appareils =>
  new Map(Object.entries(fiches).map(([id, champs]) => [id, fiche(id, champs)]))

/** A station of its own machine, both named alike. */
export const bloc = (uid: string, champs: Partial<BlocLigne> = {}): BlocLigne => ({
  uid,
  type: 'lavage',
  nom: uid,
  appareil: uid,
  calculs: {},
  ...champs,
})
