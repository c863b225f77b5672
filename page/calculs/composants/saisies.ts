import type { Langue } from '#commun/index.ts'
import { lireNombre } from '#page/socle/index.ts'
import type { ChampCalcul, DefinitionCalcul, Valeurs } from '../definition.ts'
import { nombreSaisi, type Saisie } from '../noyau/index.ts'
import { type ExecutionCalcul, executerCalcul } from '../registre.ts'
import { optionsChamp } from './libelles.ts'

/** What the fields show at first: the values held, else the defaults. */
export function textesDepart(
  calcul: DefinitionCalcul,
  valeurs: Valeurs | null,
  langue: Langue,
): Record<string, string> {
  const enTexte = (valeur: number | string) => (typeof valeur === 'number' ? nombreSaisi(valeur, langue) : valeur)
  return Object.fromEntries(calcul.champs.map(({ id, defaut }) => [id, enTexte(valeurs?.[id] ?? defaut)]))
}

/** What the calculator receives. A number that cannot be read stays a text, so that its message names the field. */
export function lireChamp(champ: ChampCalcul, texte: string): Saisie {
  if (champ.choix) return optionsChamp(champ).find(([valeur]) => valeur === texte)?.[0] ?? texte
  if (typeof champ.defaut === 'string') return texte
  if (texte.trim() === '') return null
  const nombre = lireNombre(texte)
  return Number.isNaN(nombre) ? texte : nombre
}

/** For each row without a value, the labels of the blank or unreadable fields that it needs. */
export function champsManquants(
  { id, champs }: DefinitionCalcul,
  valeurs: Valeurs,
  { sorties }: ExecutionCalcul,
): string[][] {
  const vides = champs.filter(({ id, defaut }) => typeof defaut === 'number' && typeof valeurs[id] !== 'number')
  if (vides.length === 0) return sorties.map(() => [])
  const remplies = { ...valeurs, ...Object.fromEntries(vides.map(({ id, defaut }) => [id, defaut])) }
  const manquent = (essai: Valeurs) => {
    const obtenues = executerCalcul(id, essai).sorties
    return sorties.map((_, i) => !Number.isFinite(obtenues[i]?.valeur))
  }
  // a row needs a field when it gets a value from all of them, and none without this one
  const sansRemede = manquent(remplies)
  const essais = vides.map((champ) => ({
    label: champ.label,
    manquent: manquent({ ...remplies, [champ.id]: valeurs[champ.id] }),
  }))
  return sorties.map(({ valeur }, i) =>
    Number.isFinite(valeur) || sansRemede[i]
      ? []
      : essais.filter((essai) => essai.manquent[i]).map(({ label }) => label),
  )
}
