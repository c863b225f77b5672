import { tx } from '#commun/index.ts'
import { traduire } from '#page/calculs/noyau/index.ts'
import { type ProcedeIndexe, procedesTypesParId, procedeTypeParId } from '../procedes/recherches.ts'
import { alimentation } from './alimentation.ts'
import { communes } from './communes.ts'
import { eau } from './eau.ts'
import { energie } from './energie.ts'
import { parFamille, parProcede } from './liens.ts'
import { mines } from './mines.ts'
import type { NormeReference, Portee } from './norme.ts'
import { petrole } from './petrole.ts'

/** What a standard binds: the product, the seller, the laboratory or the organisation. */
export interface PorteeNorme {
  id: Portee
  nom: string
  /** Name of a filled icon. */
  icone: string
  /** #RRGGBB. */
  couleur: string
  description: string
}

/** Map from an id to standard ids, written as one text per list in the tables. */
const listes = (table: Readonly<Record<string, string>>): ReadonlyMap<string, string[]> =>
  new Map(Object.entries(table).map(([id, normes]) => [id, normes.split(' ')]))

export const referentielNormes = {
  normes: [...communes, ...alimentation, ...mines, ...petrole, ...eau, ...energie] as readonly NormeReference[],
  /** In the order in which they are shown. */
  portees: [
    {
      id: 'produit',
      nom: tx('Produit fini', 'Finished product'),
      icone: 'certificate',
      couleur: '#0D9488',
      description: tx(
        'Ce que le produit doit valoir : teneurs, limites, caractéristiques.',
        'What the product must meet: contents, limits, characteristics.',
      ),
    },
    {
      id: 'reglementaire',
      nom: tx('Obligation réglementaire', 'Legal requirement'),
      icone: 'gavel',
      couleur: '#B45309',
      description: tx(
        "Ce qui s'impose à l'exportation ou à la vente, indépendamment du client.",
        'What applies to export or sale, whatever the customer asks.',
      ),
    },
    {
      id: 'methode',
      nom: tx("Méthode d'essai", 'Test method'),
      icone: 'flask-vial',
      couleur: '#4F46E5',
      description: tx(
        'Comment se mesure la caractéristique, pour que deux laboratoires trouvent pareil.',
        'How the characteristic is measured, so that two laboratories agree.',
      ),
    },
    {
      id: 'management',
      nom: tx('Système de management', 'Management system'),
      icone: 'clipboard-check',
      couleur: '#64748B',
      description: tx(
        "Comment s'organiser pour que la conformité soit répétable, et non un coup de chance.",
        'How to organise so that conformity is repeatable rather than a matter of luck.',
      ),
    },
  ] as readonly PorteeNorme[],
  par_famille: listes(parFamille),
  par_procede: listes(parProcede),
  avertissement: tx(
    'Ces références situent ce que le produit doit valoir et comment on le vérifie. Elles ne remplacent ni la réglementation du pays de vente, ni le cahier des charges du client, et une norme se lit toujours dans sa version en vigueur : vérifiez le millésime avant de vous en prévaloir.',
    "These references set out what the product must be worth and how it is checked. They replace neither the regulations of the country of sale nor the customer's specification, and a standard always applies in its version in force: check the edition before relying on it.",
  ),
}

type Normes = ReadonlyMap<string, NormeReference>
/** A type process or its id. */
type Procede = Pick<ProcedeIndexe, 'id' | 'famille'> | string | null | undefined

const parId: Normes = new Map(referentielNormes.normes.map((norme) => [norme.id, norme]))
const portees: ReadonlyMap<string, PorteeNorme> = new Map(
  referentielNormes.portees.map((portee) => [portee.id, portee]),
)

export const normesParId = (): Normes => parId

export const porteesParId = (): ReadonlyMap<string, PorteeNorme> => portees

/** The standards of a list of ids, scope by scope; unknown ids are dropped. */
export function trierNormes(ids: readonly string[]): NormeReference[] {
  const rang = ({ portee }: NormeReference) => referentielNormes.portees.findIndex(({ id }) => id === portee)
  return ids
    .map((id) => parId.get(id))
    .filter((norme) => norme !== undefined)
    .sort((a, b) => rang(a) - rang(b))
}

/** In each scope its own standards come first, then those of its family. */
export function normesProcedeType(procede: Procede, parmi = procedesTypesParId()): NormeReference[] {
  const trouve = typeof procede === 'string' ? procedeTypeParId(procede, parmi) : procede
  if (!trouve) return []
  const { par_procede, par_famille } = referentielNormes
  return trierNormes([...new Set([...(par_procede.get(trouve.id) ?? []), ...(par_famille.get(trouve.famille) ?? [])])])
}

export function normesParPortee(procede: Procede, parmi = procedesTypesParId()): Map<Portee, NormeReference[]> {
  const groupes = new Map<Portee, NormeReference[]>()
  for (const norme of normesProcedeType(procede, parmi))
    groupes.set(norme.portee, [...(groupes.get(norme.portee) ?? []), norme])
  return groupes
}

/** The references that bind the product and its sale, on one line of at most `largeur` characters. */
export function resumeNormes(procede: Procede, max = 3, parmi = procedesTypesParId(), largeur = 46): string {
  const refs = normesProcedeType(procede, parmi)
    .filter(({ portee }) => portee === 'produit' || portee === 'reglementaire')
    .map(({ ref }) => traduire(ref))
  const joindre = (n: number) => refs.slice(0, n).join(' · ')
  let n = 1
  while (n < Math.min(max, refs.length) && [...joindre(n + 1)].length <= largeur) n++
  return joindre(n) + (n < refs.length ? '\u00a0·\u00a0…' : '')
}

/** The table of the reports. */
export function tableauNormes(
  procede: Procede,
  parmi = procedesTypesParId(),
): { colonnes: string[]; lignes: string[][] } {
  const normes = normesProcedeType(procede, parmi)
  if (normes.length === 0) return { colonnes: [], lignes: [] }
  const colonnes = [
    tx('Référence', 'Reference'),
    tx('Intitulé', 'Title'),
    tx('Portée', 'Scope'),
    tx("Ce qu'elle fixe", 'What it sets'),
    tx('Organisme', 'Issued by'),
  ]
  return {
    colonnes: colonnes.map(traduire),
    lignes: normes.map(({ ref, nom, portee, objet, organisme }) => [
      traduire(ref),
      traduire(nom),
      traduire(portees.get(portee)?.nom ?? portee),
      traduire(objet),
      traduire(organisme),
    ]),
  }
}

export const avertissementNormes = (): string => traduire(referentielNormes.avertissement)
