import { readFileSync } from 'node:fs'
import { ecrireJson } from '../../host/fichiers.ts'

/** A value kept in a JSON file. Changes follow each other, and count only once they are on the disk. */
export class Registre<T> {
  #valeur: T
  #derniere: Promise<unknown> = Promise.resolve()
  readonly #fichier: string

  /** A file that exists but cannot be read stops the server: it must not start with empty accounts. */
  constructor(fichier: string, vide: T) {
    this.#fichier = fichier
    this.#valeur = lire(fichier) ?? vide
  }

  get valeur(): Readonly<T> {
    return this.#valeur
  }

  /** `changer` gets the latest value and answers the new one, or throws to refuse. */
  modifier(changer: (valeur: T) => T): Promise<void> {
    const modification = this.#derniere.then(async () => {
      const nouvelle = changer(this.#valeur)
      await ecrireJson(this.#fichier, nouvelle)
      this.#valeur = nouvelle
    })
    this.#derniere = modification.catch(() => {})
    return modification
  }
}

function lire<T>(fichier: string): T | undefined {
  try {
    return JSON.parse(readFileSync(fichier, 'utf8'))
  } catch (erreur) {
    if ((erreur as NodeJS.ErrnoException).code === 'ENOENT') return undefined
    throw new Error(`${fichier} : ${(erreur as Error).message}`)
  }
}
