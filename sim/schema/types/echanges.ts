import type { Kpi, ResultatEssai } from '#sim/moteur/index.ts'

/** Every save and export leaves the editor through this object, which the page gives it. */
export interface HoteEditeur {
  /** Of the file last opened or saved. */
  chemin: string | null
  /** The next save asks where to. */
  enregistrerSous(): void
  /** Tells the user itself what went wrong. */
  recevoir(genre: GenreEnvoi, nom: string, donnees: string, editeur: DestinataireToast): Promise<void>
}

/**
 * `zip` is the JSON text of `EntreeArchive[]`, `xlsx` that of a `ResumeSim`, `png` a data address. For a product of the
 * user the name is its id.
 */
export type GenreEnvoi =
  ('zarvelsim' | 'svg' | 'csv' | 'st' | 'png' | 'zip' | 'xlsx') | ('produit_perso' | 'produit_perso_suppr')

export interface DestinataireToast {
  toast(texte: string, genre: 'ok' | 'avert' | 'crit'): void
}

export interface EntreeArchive {
  nom: string
  type: 'svg' | 'png'
  /** SVG text, or the data address of a PNG. */
  contenu: string
}

/** The results of a run at one moment: plain values, texts in the editor's language. */
export interface ResumeSim {
  nom: string
  /** Simulated time, s; and as hours, minutes and seconds. */
  t: number
  duree: string
  kpi: Kpi
  operations: {
    tag: string
    nom: string
    /** kg */
    recu: number
    traite: number
    pertes: number
    /** %, null before anything was treated. */
    rendement: number | null
    /** Shares of the time, %. */
    marche: number
    attente: number
    bloque: number
    panne: number
    /** kg/h */
    capacite: number
  }[]
  pompes: {
    tag: string
    type: string
    /** m³/h and m: nominal, then at this moment. */
    q_nom: number
    h_nom: number
    q: number
    h: number
    /** bar */
    p_ref: number
    /** m */
    npsha: number | null
    /** Drawn and installed power, kW. */
    kw: number
    moteur: number
  }[]
  lignes: {
    tag: string
    genre: string
    /** Null for a conveyor. */
    dn: number | null
    /** m */
    longueur: number
    kgh: number
    m3h: number
    /** m/s */
    v: number
    re: number
  }[]
  cuves: {
    tag: string
    forme: string
    /** m³ */
    volume: number
    /** m */
    altitude: number
    /** % */
    niveau: number
    /** bar */
    p_fond: number
    /** kg */
    deborde: number | boolean
  }[]
  journal: { t: string; niveau: string; message: string }[]
  reglages: object
  /** Of the last repeated trials. */
  essais: ResultatEssai[] | null
}
