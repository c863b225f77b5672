/**
 * What one can do to the line of a sector's assistant. The screens and the AI assistant call the same commands; the
 * texts they answer are in the language of the interface.
 */
import { get } from 'svelte/store'
import { type Langue, type Secteur, tx } from '#commun/index.ts'
import { couperTexte, enLangue } from '#page/calculs/noyau/index.ts'
import { appareilParId, appareilsParId, operationsSecteur, procedeTypeParId } from '#page/catalogues/index.ts'
import { langue, traduireCle, traduireTexte } from '#page/socle/index.ts'
import type { BlocLigne } from '../bloc.ts'
import { dimensionnerLigne } from '../dimensionnement/ligne.ts'
import type { ParametresDimensionnement, ParPoste } from '../dimensionnement/parametres.ts'
import { parametresLigne } from '../dimensionnement/parametres_ligne.ts'
import { deplacerBloc, dupliquerBloc, modifierBloc, nouveauBloc, renommerBloc, retirerBloc } from '../edition.ts'
import { produitDeDepart } from '../generateur/choix.ts'
import { simulerLigne } from '../generateur/simuler.ts'
import { messageRemplacement } from '../modeles_vue/alternatives.ts'
import { controleAppareils } from '../modeles_vue/appareils.ts'
import { dire, ecrire } from '../modeles_vue/textes.ts'
import { apportsProposes, chargerProcedeType } from '../procedes_types.ts'
import type { ChangementProduit } from '../produits/changement.ts'
import { verifierLigne } from '../verification.ts'
import { ECRANS, type Ecran } from './ecrans.ts'
import { accompagner, type EtatAssistant, etatAssistantSecteur, modifier, modifierLigne } from './etat.ts'
import { proposerProduction } from './production_usuelle.ts'
import { recevoirLigneAtelier } from './reception.ts'

const dansLaLangue = <T>(calcul: () => T): T => enLangue(get(langue), calcul)

// Screens

/** Opens a screen, and with it all those before. */
export function ouvrirEcran(secteur: Secteur, ecran: Ecran): void {
  const { ecranMax } = etatAssistantSecteur(secteur)
  accompagner(secteur, { ecran, ecranMax: Math.max(ecran, ecranMax) as Ecran })
  if (ecran === ECRANS.production) remplirApports(secteur)
}

/** The additions of the type process stand in their fields until the user enters others. */
function remplirApports(secteur: Secteur): void {
  const { blocs, p } = etatAssistantSecteur(secteur)
  const apports_proposes = apportsProposes(blocs)
  const appareils = appareilsParId()
  const proposes = blocs
    .filter(({ apport_propose, appareil }) => apport_propose && appareils.has(appareil ?? ''))
    .map(({ uid, apport_propose }) => [uid, apport_propose?.pct])
  accompagner(secteur, {
    p: { ...p, apports_proposes, apports: { ...Object.fromEntries(proposes), ...p.apports } },
  })
}

// Line

/** Puts another line in the place of the present one; the very same list changes nothing. */
export function changerLigne(secteur: Secteur, blocs: readonly BlocLigne[]): void {
  if (blocs !== etatAssistantSecteur(secteur).blocs) modifierLigne(secteur, { blocs, controle: null })
}

const editer = (secteur: Secteur, edition: (blocs: readonly BlocLigne[]) => readonly BlocLigne[]): void =>
  changerLigne(
    secteur,
    dansLaLangue(() => edition(etatAssistantSecteur(secteur).blocs)),
  )

export const ajouterPoste = (secteur: Secteur, operation: string): void =>
  editer(secteur, (blocs) => nouveauBloc(blocs, operation))

export const retirerPoste = (secteur: Secteur, uid: string): void => editer(secteur, (blocs) => retirerBloc(blocs, uid))

export const deplacerPoste = (secteur: Secteur, uid: string, decalage: number): void =>
  editer(secteur, (blocs) => deplacerBloc(blocs, uid, decalage))

export const dupliquerPoste = (secteur: Secteur, uid: string): void =>
  editer(secteur, (blocs) => dupliquerBloc(blocs, uid))

/** The check of the line stays on the screen: it follows the names. */
export const renommerPoste = (secteur: Secteur, uid: string, nom: string): void =>
  modifierLigne(secteur, { blocs: renommerBloc(etatAssistantSecteur(secteur).blocs, uid, nom) })

export const nommerProcede = (secteur: Secteur, nom: string): void =>
  modifier(secteur, { nom: couperTexte(nom, LONGUEUR_NOM_PROCEDE), nomModifie: true })

export const LONGUEUR_NOM_PROCEDE = 80

/** What the process is called on the screens: a name that the user erased stays empty. */
export const nomProcede = ({ nom, nomModifie }: EtatAssistant, l: Langue): string =>
  nomModifie ? nom : traduireTexte(nom || tx('Mon procédé', 'My process'), l)

export function viderLigne(secteur: Secteur): void {
  const { p, procedeType } = etatAssistantSecteur(secteur)
  modifierLigne(secteur, {
    blocs: [],
    procedeType: null,
    controle: null,
    nom: '',
    nomModifie: false,
    p: proposerProduction(secteur, p, procedeType, null),
  })
}

/** Takes the line, the machines and the usual quantity of a type process; answers what to tell the user. */
export function partirDeProcede(secteur: Secteur, procede: string): string | null {
  const charge = dansLaLangue(() => chargerProcedeType(procede, secteur))
  if (!charge) return null
  const { blocs, quantite, duree, notification } = charge
  const { p: avant, procedeType } = etatAssistantSecteur(secteur)
  const p = proposerProduction(secteur, avant, procedeType, procede)
  modifierLigne(secteur, {
    blocs,
    procedeType: procede,
    nom: procedeTypeParId(procede)?.nom ?? '', // French: it follows the language
    nomModifie: false,
    controle: null,
    p: quantite === null ? p : { ...p, quantite, quantite_unite: 'kg', duree: duree ?? p.duree },
  })
  return notification
}

/** Takes the operations of the sector out of a line of the Workshop; answers what to tell the user. */
export function recevoirLigne(secteur: Secteur, ligne: { blocs: readonly BlocLigne[]; nom?: string }): string | null {
  const recue = dansLaLangue(() => recevoirLigneAtelier(ligne, operationsSecteur(secteur)))
  if (!recue?.ok) return recue?.message ?? null
  const { blocs, nom, message } = recue
  modifierLigne(secteur, {
    blocs,
    procedeType: null,
    controle: null,
    ecran: ECRANS.ligne,
    ...(nom && { nom, nomModifie: true }),
  })
  return message
}

/** Opens the line on the simulation page, fed with the raw material of its type process. */
export function simulerLigneAssistant(secteur: Secteur): Promise<void> {
  const etat = etatAssistantSecteur(secteur)
  const { quantite, quantite_unite, duree } = etat.p
  const matiere = procedeTypeParId(etat.procedeType)?.matiere
  return simulerLigne(
    secteur,
    {
      blocs: etat.blocs,
      nom: nomProcede(etat, get(langue)),
      ...(matiere && { produit: produitDeDepart(secteur, matiere) }),
    },
    quantite_unite === 'kg' ? { quantite, duree } : { duree },
  )
}

/** Opens the equipment screen when the line is sound. */
export function validerLigne(secteur: Secteur): void {
  const controle = dansLaLangue(() => verifierLigne(etatAssistantSecteur(secteur).blocs))
  accompagner(secteur, { controle })
  if (controle.ok) ouvrirEcran(secteur, ECRANS.appareils)
}

// Equipment

/** Answers what to tell the user; null when the machine no longer exists. */
export function retenirAppareil(secteur: Secteur, uid: string, appareil: string): string | null {
  const fiche = appareilParId(appareil)
  if (!fiche) return null
  modifierLigne(secteur, { blocs: modifierBloc(etatAssistantSecteur(secteur).blocs, uid, { appareil }), msg2: null })
  return dansLaLangue(() => ecrire(tx('Appareil retenu : %s.', 'Equipment selected: %s.'), dire(fiche.nom)))
}

/** The product that leaves a station; null when it is the one that enters. */
export function changerProduit(secteur: Secteur, uid: string, changement: ChangementProduit | null): void {
  const blocs = etatAssistantSecteur(secteur).blocs.map((bloc) => {
    if (bloc.uid !== uid) return bloc
    const { produit_change, ...reste } = bloc
    return changement ? { ...reste, produit_change: changement } : reste
  })
  modifierLigne(secteur, { blocs })
}

/** The sheets of the user's own have changed: what was sized with them no longer holds. */
export function oublierResultat(secteur: Secteur): void {
  if (etatAssistantSecteur(secteur).res) modifierLigne(secteur, {})
}

/** Opens the production screen when every station has its machine. */
export function validerAppareils(secteur: Secteur): void {
  const manque = dansLaLangue(() => controleAppareils(etatAssistantSecteur(secteur).blocs))
  accompagner(secteur, { msg2: manque?.join('') ?? null })
  if (!manque) ouvrirEcran(secteur, ECRANS.production)
}

// Production

export const regler = (secteur: Secteur, champs: Partial<ParametresDimensionnement>): void =>
  modifierLigne(secteur, { p: { ...etatAssistantSecteur(secteur).p, ...champs } })

/** An entry for one station; null takes it away. */
export function reglerPoste(
  secteur: Secteur,
  champ: 'pertes' | 'apports' | 'masses_volumiques',
  uid: string,
  valeur: number | null,
): void {
  const valeurs: ParPoste = { ...etatAssistantSecteur(secteur).p[champ] }
  if (valeur === null) delete valeurs[uid]
  else valeurs[uid] = valeur
  regler(secteur, { [champ]: valeurs })
}

/** Sizes the line and opens the results; answers what is wrong when it cannot. */
export function calculerLigne(secteur: Secteur): string[] {
  const resultat = dimensionner(secteur)
  if (!resultat.ok) return resultat.erreurs
  modifier(secteur, { res: resultat })
  ouvrirEcran(secteur, ECRANS.resultats)
  return []
}

function dimensionner(secteur: Secteur) {
  const { blocs, p } = etatAssistantSecteur(secteur)
  return dansLaLangue(() => dimensionnerLigne(blocs, undefined, undefined, parametresLigne(blocs, p)))
}

/** Another machine for a station of the sized line, which is sized again at once; answers what to tell the user. */
export function remplacerAppareil(secteur: Secteur, uid: string, appareil: string): string {
  const { blocs } = etatAssistantSecteur(secteur)
  if (!appareilParId(appareil) || !blocs.some((bloc) => bloc.uid === uid))
    return dansLaLangue(() =>
      dire(
        tx(
          "Ce poste n'existe plus dans la ligne : le remplacement n'a pas été appliqué.",
          'This station is no longer in the line: the replacement was not made.',
        ),
      ),
    )
  modifier(secteur, { blocs: modifierBloc(blocs, uid, { appareil }) })
  const resultat = dimensionner(secteur)
  modifier(secteur, { res: resultat.ok ? resultat : null })
  if (!resultat.ok) return resultat.erreurs[0] ?? traduireCle('asPerime')
  return dansLaLangue(() => messageRemplacement(resultat, uid)) ?? traduireCle('asRelance')
}
