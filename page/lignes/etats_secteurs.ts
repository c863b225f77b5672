import { get, type Readable, readonly, writable } from 'svelte/store'
import { estObjet, SECTEURS, type Secteur } from '#commun/index.ts'
import { inscrirePage, marquerModifie } from '#page/socle/index.ts'

interface EtatsSecteurs<E> {
  /** By sector. Only the commands of the page change it. */
  etats: Readable<Readonly<Record<Secteur, E>>>
  etatSecteur(secteur: Secteur): E
  /** What the page itself does, such as opening a screen: the project counts as saved still. */
  accompagner(secteur: Secteur, champs: Partial<E>): void
  /** What the user does. */
  modifier(secteur: Secteur, champs: Partial<E>): void
}

/**
 * The state of a page that works on one line in each sector, kept in the project file. `lire` takes what the file holds
 * of a sector, or null for an empty state.
 */
export function etatsParSecteur<E extends object>(
  page: string,
  lire: (lu: unknown, secteur: Secteur) => E,
  garder: (etat: E) => Partial<E> = (etat) => etat,
): EtatsSecteurs<E> {
  const parSecteur = <T>(valeur: (secteur: Secteur) => T) =>
    Object.fromEntries(SECTEURS.map((secteur) => [secteur, valeur(secteur)])) as Record<Secteur, T>
  const lireTous = (part: unknown) => parSecteur((secteur) => lire(estObjet(part) ? part[secteur] : null, secteur))

  const etats = writable(lireTous(null))
  const etatSecteur = (secteur: Secteur): E => get(etats)[secteur]
  const accompagner = (secteur: Secteur, champs: Partial<E>): void =>
    etats.update((tous) => ({ ...tous, [secteur]: { ...tous[secteur], ...champs } }))

  inscrirePage(page, {
    exporter: () => parSecteur((secteur) => garder(etatSecteur(secteur))),
    importer: (part) => etats.set(lireTous(part)),
  })
  return {
    etats: readonly(etats),
    etatSecteur,
    accompagner,
    modifier(secteur, champs) {
      accompagner(secteur, champs)
      marquerModifie()
    },
  }
}
