import type { Component } from 'svelte'
import type { Readable, Writable } from 'svelte/store'
import type { Langue } from '#commun/index.ts'
import * as centreAide from '#page/aide/index.ts'

/** What the frame needs of the help centre. */
export interface AideCadre {
  /** Null while the help centre is closed. */
  aide: Readable<object | null>
  /** On the guide of a page, or on its first page. */
  ouvrirAide(idPage?: string): void
  fermerAide(): void
  /** Fetched when the help opens for the first time. */
  charger(): Promise<{ CentreAide: Component }>
  /** The sentence of our guides that says what a page is for: inline markup. */
  presentation(page: string, langue: Langue): Promise<string | undefined>
}

/** What the frame needs of the assistant. */
export interface AssistantCadre {
  /** Alarms reported since the panel was last open. */
  alertesNonLues: Writable<number>
  /** Grows each time the alarm watch wants the panel open. */
  ouvrirPanneauIA: Readable<number>
  demarrerVeille(langue: () => Langue): void
  /** Fetched when the panel opens for the first time. */
  charger(): Promise<{ PanneauIA: Component<{ fermer(): void }> }>
}

/** Here the help centre comes into the frame; without it there is neither button nor key. */
export const aide: AideCadre | null = centreAide

/** Here the assistant comes into the frame; null also where no model can be reached. */
export const assistant = null as AssistantCadre | null
