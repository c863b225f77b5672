/** The line that each sector's Workshop is working on. */
import { get, readonly, writable } from 'svelte/store'
import { SECTEURS, type Secteur } from '#commun/index.ts'
import { inscrirePage, marquerModifie } from '#page/socle/index.ts'
import { contexteDefaut, nouveauContexte } from '../produits/contexte.ts'
import { lireBlocsAtelier } from './bloc_atelier.ts'
import { lireDebit, type Session } from './session.ts'

export interface EtatAtelier extends Session {
  /** Session file that the line is linked to; null while it has none. */
  chemin: string | null
}

type Etats = Readonly<Record<Secteur, EtatAtelier>>

/** What a project file holds, or an empty Workshop in each sector. */
const lire = (part: unknown): Etats => {
  const parSecteur = (part ?? {}) as Readonly<Record<string, unknown>>
  return Object.fromEntries(
    SECTEURS.map((secteur) => [secteur, lireEtat(secteur, parSecteur[secteur])]),
  ) as unknown as Etats
}

function lireEtat(secteur: Secteur, lu: unknown): EtatAtelier {
  const { blocs, nom, ctx } = (lu ?? {}) as Readonly<Record<string, unknown>>
  const defaut = contexteDefaut(secteur)
  const {
    produit,
    debit,
    nom: nomProduit,
  } = (typeof ctx === 'object' && ctx ? ctx : defaut) as Readonly<Record<string, unknown>>
  return {
    blocs: lireBlocsAtelier(blocs),
    nom: typeof nom === 'string' ? nom : '',
    ctx: nouveauContexte(
      typeof produit === 'string' ? produit : null,
      lireDebit(debit) ?? defaut.debit,
      typeof nomProduit === 'string' ? nomProduit : '',
    ),
    chemin: null,
  }
}

const etats = writable(lire(null))

/** By sector. Only the commands change it. */
export const etatAtelier = readonly(etats)

export const etatAtelierSecteur = (secteur: Secteur): EtatAtelier => get(etats)[secteur]

/** What the page itself does, such as linking the line to its file: the project counts as saved still. */
export const accompagner = (secteur: Secteur, champs: Partial<EtatAtelier>): void =>
  etats.update((tous) => ({ ...tous, [secteur]: { ...tous[secteur], ...champs } }))

/** What the user does. */
export function modifier(secteur: Secteur, champs: Partial<EtatAtelier>): void {
  accompagner(secteur, champs)
  marquerModifie()
}

inscrirePage('atelier', {
  exporter: () =>
    Object.fromEntries(
      Object.entries(get(etats)).map(([secteur, { blocs, nom, ctx }]) => [secteur, { blocs, nom, ctx }]),
    ),
  importer: (part) => etats.set(lire(part)),
})
