/**
 * Files that come from outside, on their way to the page. Until the page listens the last one waits; from then on each
 * is handed over in turn, so that a small file does not overtake a large one.
 */
export class Ouvertures {
  #enAttente: string | undefined
  #remettre: ((fichier: string) => Promise<void>) | undefined
  #derniere = Promise.resolve()

  constructor(fichierDepart: string | undefined) {
    this.#enAttente = fichierDepart
  }

  ajouter(fichier: string): void {
    const remettre = this.#remettre
    if (remettre) this.#derniere = this.#derniere.then(() => remettre(fichier))
    else this.#enAttente = fichier
  }

  /** The page listens. */
  commencer(remettre: (fichier: string) => Promise<void>): void {
    this.#remettre = remettre
    if (this.#enAttente) this.ajouter(this.#enAttente)
    this.#enAttente = undefined
  }
}
