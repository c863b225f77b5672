import { get } from 'svelte/store'
import { type AnciensFichiers, estObjet } from '#commun/index.ts'
import {
  chargerAppareilsPerso,
  ErreurRds,
  lireCatalogue,
  lireRdsValeurs,
  verifierProduitPerso,
} from '#page/catalogues/index.ts'
import { annoncer, langue, pont } from '../index.ts'

/** One run per start: what the previous edition left, once for good, then the personal sheets in any case. */
export async function reprendreEtCharger(): Promise<void> {
  try {
    const reprise = await reprendreAncienneVersion()
    if (reprise) annoncerReprise(reprise)
  } catch {
    // tried again at the next start
  }
  await chargerAppareilsPerso(pont)
}

export interface Reprise {
  appareils: Record<string, unknown>
  produits: Record<string, unknown>
  /** How many of them are new. */
  nAppareils: number
  nProduits: number
  /** Names of what the checks refused. */
  ecartes: string[]
  /** One text for each file that could not be read. */
  erreurs: string[]
}

/** Null when there was nothing to do, or when a catalogue could not be written: the next start then tries again. */
export async function reprendreAncienneVersion(): Promise<Reprise | null> {
  const anciens = await pont.anciensFichiers?.()
  if (!anciens || anciens.faite) return null
  const reprise = fusionAncienneVersion(anciens, {
    appareils: await pont.appareilsPerso(),
    produits: await pont.produitsPerso(),
  })
  const { appareils, produits, nAppareils, nProduits, ecartes, erreurs } = reprise
  const ecrits = [
    nAppareils === 0 || (await pont.ecrireAppareilsPerso(appareils)),
    nProduits === 0 || (await pont.ecrireProduitsPerso(produits)),
  ]
  if (ecrits.includes(false)) return null
  await pont.migrationFaite?.({
    appareils: nAppareils,
    produits: nProduits,
    ecartes,
    erreurs,
    trouves: { appareils: anciens.appareils !== null, produits: anciens.produits !== null },
  })
  return reprise
}

type Anciens = Pick<AnciensFichiers, 'appareils' | 'produits'>
type Courants = Pick<Reprise, 'appareils' | 'produits'>

const FORMAT_PRODUITS = 'ZarvelProcessProduitsSimulation'

/** Adds what the old files hold to the catalogues of today, whose own entries always win. */
export function fusionAncienneVersion(anciens: Anciens, courants: Courants): Reprise {
  const reprise: Reprise = {
    appareils: { ...courants.appareils },
    produits: { ...courants.produits },
    nAppareils: 0,
    nProduits: 0,
    ecartes: [],
    erreurs: [],
  }
  lireAncien('appareils-perso.rds', anciens.appareils, reprise, (valeur) => {
    const { fiches, rejets } = lireCatalogue(valeur)
    reprise.ecartes.push(...rejets)
    for (const [id, fiche] of fiches) if (ajouter(reprise.appareils, id, fiche)) reprise.nAppareils++
  })
  lireAncien('produits-simulation.rds', anciens.produits, reprise, (valeur) => {
    if (!estObjet(valeur) || valeur.format !== FORMAT_PRODUITS) {
      reprise.erreurs.push('produits-simulation.rds : format inattendu')
      return
    }
    for (const [id, produit] of Object.entries(estObjet(valeur.produits) ? valeur.produits : {})) {
      const candidat = estObjet(produit) ? produit : {}
      const verifie = verifierProduitPerso(candidat)
      if (!verifie.ok) reprise.ecartes.push(String(candidat.nom || id))
      else if (/^perso_[a-z0-9_]{1,60}$/.test(id) && ajouter(reprise.produits, id, verifie.produit)) reprise.nProduits++
    }
  })
  return reprise
}

function lireAncien(
  nom: string,
  octets: Uint8Array | null,
  { erreurs }: Reprise,
  prendre: (valeur: unknown) => void,
): void {
  if (!octets) return
  try {
    prendre(lireRdsValeurs(octets))
  } catch (erreur) {
    erreurs.push(texteErreurReprise(nom, erreur))
  }
}

export function texteErreurReprise(nom: string, erreur: unknown): string {
  if (erreur instanceof ErreurRds) return `${nom} : ${erreur.code} (${erreur.message})`
  return `${nom} : ${erreur instanceof Error ? erreur.message : erreur}`
}

/** False when the id is taken. */
function ajouter(catalogue: Record<string, unknown>, id: string, entree: unknown): boolean {
  if (Object.hasOwn(catalogue, id)) return false
  catalogue[id] = entree
  return true
}

function annoncerReprise({ nAppareils, nProduits }: Reprise): void {
  const fr = get(langue) === 'fr'
  const parts = [
    nAppareils > 0 && `${nAppareils} ${fr ? 'appareil(s) personnel(s)' : 'personal equipment sheet(s)'}`,
    nProduits > 0 && `${nProduits} ${fr ? 'produit(s) de simulation' : 'simulation product(s)'}`,
  ].filter((part) => part !== false)
  if (parts.length === 0) return
  const debut = fr ? 'Repris de la version précédente : ' : 'Brought over from the previous version: '
  annoncer(`${debut}${parts.join(fr ? ' et ' : ' and ')}.`, 8000)
}
