import { tx } from '#commun/index.ts'
import { estManquant, plierTexte, traduire, traduireFormat } from '#page/calculs/noyau/index.ts'
import { bornesLimites, champsLimites, messageBorneLimite } from '../appareils/limites.ts'
import { metaCatalogue } from '../appareils/recherches.ts'
import { operationsParId } from '../operations/index.ts'
import type { FichePerso } from '../types.ts'

/** The machines beside which a sheet must be told apart, by id and by name. */
export class Voisines {
  private readonly noms = new Map<string, string>()
  private readonly porteurs = new Map<string, Set<string>>()

  constructor(...cartes: Iterable<readonly [id: string, fiche: { nom: string }]>[]) {
    for (const carte of cartes) for (const [id, fiche] of carte) this.poser(id, fiche)
  }

  has(id: string): boolean {
    return this.noms.has(id)
  }

  /** Adds a machine, or puts it in the place of the one with that id. */
  poser(id: string, fiche: { nom: string }): void {
    const nom = plierTexte(fiche.nom)
    this.porteurs.get(this.noms.get(id) ?? nom)?.delete(id)
    this.noms.set(id, nom)
    this.porteurs.set(nom, (this.porteurs.get(nom) ?? new Set()).add(id))
  }

  /** Whether a machine bears that name, `sauf` apart. */
  porte(nom: string, sauf?: string | null): boolean {
    return [...(this.porteurs.get(plierTexte(nom)) ?? [])].some((id) => id !== sauf)
  }
}

/**
 * Everything that is wrong with a sheet of the user's own, for him to read; empty when it is valid.
 * Its id and name are only compared when other machines are given; `ancienId` is the sheet that it replaces.
 */
export function verifierFiche(fiche: FichePerso, voisines?: Voisines, ancienId?: string | null): string[] {
  const messages = [...defautsIdentite(fiche), ...defautsChiffres(fiche)]
  if (voisines?.has(fiche.id) && fiche.id !== ancienId)
    messages.push(
      traduire(
        tx(
          'Un appareil porte déjà cet identifiant : changez le nom.',
          'Another machine already has this identifier: change the name.',
        ),
      ),
    )
  if (voisines?.porte(fiche.nom, ancienId))
    messages.push(
      traduireFormat(
        tx(
          "« %s » est déjà le nom d'un appareil : deux fiches de même nom seraient indiscernables dans la liste et dans le rapport.",
          '"%s" is already the name of a machine: two sheets with the same name would be indistinguishable in the list and in the report.',
        ),
        fiche.nom,
      ),
    )
  return messages
}

function defautsIdentite({ nom, type, operations, silhouette, unite, mode }: FichePerso): string[] {
  const messages: string[] = []
  const dire = (format: string, ...valeurs: string[]) => messages.push(traduireFormat(format, ...valeurs))
  if (nom === '')
    dire(
      tx(
        "Donnez un nom à l'appareil (marque et modèle, par exemple).",
        'Give the machine a name (brand and model, for example).',
      ),
    )
  if (type === '')
    dire(
      tx(
        "Renseignez la famille technologique : c'est elle qui légende l'illustration.",
        'Enter the technology family: it is the caption of the picture.',
      ),
    )
  if (operations.length === 0)
    dire(
      tx(
        "Rattachez l'appareil à au moins une opération unitaire : sans cela il n'apparaîtrait nulle part.",
        'Attach the machine to at least one unit operation: otherwise it would not appear anywhere.',
      ),
    )
  const inconnues = new Set(operations.filter((id) => !operationsParId().has(id)))
  if (inconnues.size > 0)
    dire(tx('Opération(s) inconnue(s) : %s.', 'Unknown operation(s): %s.'), [...inconnues].join(', '))
  if (!metaCatalogue.silhouettes.includes(silhouette))
    dire(tx('Choisissez un dessin dans la liste proposée.', 'Choose a drawing from the list offered.'))
  if (!metaCatalogue.unites.includes(unite))
    dire(
      tx("L'unité de capacité doit être l'une de : %s.", 'The capacity unit must be one of: %s.'),
      metaCatalogue.unites.join(', '),
    )
  if (mode !== 'continu' && mode !== 'discontinu')
    dire(tx('Le mode de marche est « continu » ou « discontinu ».', 'The operating mode is "continu" or "discontinu".'))
  return messages
}

const fini = (valeur: unknown): valeur is number => Number.isFinite(valeur)

function defautsChiffres(fiche: FichePerso): string[] {
  const messages: string[] = []
  const dire = (texte: string, ...valeurs: string[]) => messages.push(traduireFormat(texte, ...valeurs))
  const { capacite, perte, trs, encombrement, cout } = fiche

  const [capMin, capMax] = capacite
  if (capacite.length !== 2 || !fini(capMin) || !fini(capMax) || capMin <= 0)
    dire(
      tx(
        'Renseignez la capacité minimale et la capacité maximale du modèle : deux nombres strictement positifs.',
        'Enter the minimum and the maximum capacity of the model: two numbers above zero.',
      ),
    )
  else if (capMin > capMax)
    dire(
      tx('La capacité minimale doit être inférieure à la maximale.', 'The minimum capacity must be below the maximum.'),
    )

  const [perteMin, typique, perteMax] = perte
  if (perte.length !== 3 || !fini(typique))
    dire(tx('Renseignez au moins le taux de perte matière typique.', 'Enter at least the typical material loss.'))
  else {
    if (perte.some((taux) => !estManquant(taux) && (taux < 0 || taux > 100)))
      dire(tx('Un taux de perte se situe entre 0 et 100 %%.', 'A loss lies between 0 and 100%%.'))
    if (fini(perteMin) && perteMin > typique)
      dire(tx('La perte minimale dépasse la perte typique.', 'The minimum loss exceeds the typical loss.'))
    if (fini(perteMax) && perteMax < typique)
      dire(tx('La perte maximale est inférieure à la perte typique.', 'The maximum loss is below the typical loss.'))
  }

  if (!fini(trs) || trs <= 0 || trs > 1)
    dire(
      tx(
        'Le taux de disponibilité doit être compris entre 1 et 100 %%.',
        'The availability must be between 1 and 100%%.',
      ),
    )
  for (const [valeur, nom] of [
    [fiche.energie, tx("La consommation d'énergie", 'The energy consumption')],
    [fiche.eau, tx("La consommation d'eau", 'The water consumption')],
    [fiche.puissance, tx('La puissance installée', 'The installed power')],
  ] as const)
    if (!estManquant(valeur) && (!fini(valeur) || valeur < 0))
      dire(tx('%s ne peut pas être négative.', '%s cannot be negative.'), traduire(nom))
  if (encombrement.some((cote) => !estManquant(cote) && !(fini(cote) && cote > 0)))
    dire(tx("Les dimensions d'encombrement sont strictement positives.", 'The overall dimensions must be above zero.'))

  const [coutMin, coutMax] = cout
  if (cout.some((prix) => !estManquant(prix) && !(fini(prix) && prix >= 0)))
    dire(tx('Un coût ne peut pas être négatif.', 'A cost cannot be negative.'))
  else if (!estManquant(coutMin) && !estManquant(coutMax) && coutMin > coutMax)
    dire(tx('Le coût minimal dépasse le coût maximal.', 'The minimum cost exceeds the maximum cost.'))

  for (const { champ, grandeur } of champsLimites) {
    const valeur = fiche[champ]
    const [bas, haut] = bornesLimites[grandeur]
    if (!estManquant(valeur) && !(valeur >= bas && valeur <= haut))
      messages.push(messageBorneLimite(grandeur, bas, haut))
  }
  return messages
}
