import type { Cle } from '#page/socle/index.ts'

/**
 * A guide that walks through a page or a theme with pictures. Texts are plain unless said otherwise; a marked-up one
 * holds `<b>` around what is written on the screen, `<i>` around what is typed or picked, and `<sub>`.
 */
export interface BlocGuide {
  /** Marked up: what the page is for. */
  intro: string
  /** When one uses it. */
  quand: string[]
  etapes: EtapeGuide[]
  ia: {
    /** Marked up. */
    texte: string
    /** What one could ask the assistant. */
    demande: string
    etapes: EtapeIA[]
  }
  /** Marked up; a link to another help page is `<a href="#" data-aide="atelier">`. */
  astuces: string[]
}

export interface EtapeGuide {
  titre: string
  /** Name of the picture below the step: `atelier-2`. */
  capture?: string
  /** Marked up, ahead of the points. */
  texte?: string
  /** Marked up; "① …" speaks of mark 1 of the picture. */
  points: string[]
}

export interface EtapeIA {
  titre: string
  capture?: string
  /** Marked up. */
  texte?: string
}

export type GuideIllustre = Record<'fr' | 'en', BlocGuide>

/** A part of the guide that a page carries itself: a paragraph or a list, marked up with `<b>` alone. */
export interface SectionGuide {
  titre: string
  texte?: string
  points?: string[]
}

export type GuideEcrit = [fr: SectionGuide[], en: SectionGuide[]]

/** A help page that belongs to no page of the application. */
export interface ThemeAide {
  t: Cle
}
