/** How a line comes into the Workshop and leaves it: session files, guided assistant, simulation. */
import { get } from 'svelte/store'
import { type Secteur, tx } from '#commun/index.ts'
import { enLangue } from '#page/calculs/noyau/index.ts'
import { base64VersOctets, cleMessageRds, lireRdsSur, secteurDeLigne } from '#page/catalogues/index.ts'
import {
  annoncer,
  type LigneTransferee,
  langue,
  module,
  pont,
  type SessionAOuvrir,
  traduireCle,
  traduireErreurServeur,
  transfertAssistant,
} from '#page/socle/index.ts'
import { simulerLigne } from '../generateur/simuler.ts'
import { normaliserBlocs } from './bloc_atelier.ts'
import { formuler } from './commandes.ts'
import { accompagner, etatAtelierSecteur, modifier } from './etat.ts'
import { propagerFlux } from './flux.ts'
import { lireSession, nomFichierSession, texteSession } from './session.ts'

/** What the session is called where it needs a name. */
const nomOuDefaut = ({ nom }: { nom: string }): string => nom.trim() || traduireCle('atNomDefaut')

/** A refusal of the plant server ends in a message. */
function signaler(erreur: unknown): null {
  const texte = erreur instanceof Error ? erreur.message : String(erreur)
  annoncer(traduireCle('svErreur') + traduireErreurServeur(texte, get(langue)), 6000)
  return null
}

// Session files

/** Writes the session into its file, or into a new one. */
export async function enregistrerSession(secteur: Secteur, sousAutreNom = false): Promise<void> {
  const etat = etatAtelierSecteur(secteur)
  const nom = nomOuDefaut(etat)
  const ancien = sousAutreNom ? null : etat.chemin
  const chemin = await pont
    .enregistrerPro(ancien, texteSession({ ...etat, nom }), nomFichierSession(nom))
    .catch(signaler)
  if (chemin === null) return
  accompagner(secteur, { chemin })
  annoncer(traduireCle('atEnregistre'))
}

/** Lets the user choose a session file and opens it. */
export async function chargerSession(secteur: Secteur): Promise<void> {
  const fichier = await pont.ouvrirPro().catch(signaler)
  if (!fichier) return
  const { chemin, contenu, b64 } = fichier
  if (b64 === undefined) return ouvrirSessionAtelier(secteur, { objet: lireJSON(contenu), chemin, ancien: false })
  const lu = lireRdsSur(base64VersOctets(b64))
  if (lu.ok) ouvrirSessionAtelier(secteur, { objet: lu.valeur, chemin, ancien: true })
  else annoncer(traduireCle(cleMessageRds(lu.code)), 6000)
}

function lireJSON(texte: string): unknown {
  try {
    return JSON.parse(texte)
  } catch {
    return null
  }
}

/** Puts a session into the Workshop of the sector that its operations belong to, and shows it there. */
export function ouvrirSessionAtelier(secteur: Secteur, { objet, chemin, ancien }: SessionAOuvrir): void {
  const session = enLangue(get(langue), () => lireSession(objet, etatAtelierSecteur(secteur).ctx))
  if (!session) {
    const invalide = tx('Fichier de session invalide ou illisible.', 'Invalid or unreadable session file.')
    annoncer(formuler(invalide), 5000)
    return
  }
  const { reduite, ...contenu } = session
  const cible = secteurDeLigne(contenu.blocs) ?? secteur
  // a file of the previous edition, or one that holds more than the line, must not be written over
  accompagner(cible, { ...contenu, chemin: ancien || reduite ? null : chemin })
  const chargee = formuler(
    tx('Session chargée : %d opération(s).', 'Session loaded: %d operation(s).'),
    contenu.blocs.length,
  )
  if (ancien) annoncer(`${chargee} ${traduireCle('atAncienOuvert')}`, 8000)
  else annoncer(chargee, 5000)
  if (cible !== secteur) module.set(`atelier:${cible}`)
}

// Other pages

/** A line of the guided assistant takes the place of the present one. */
export function recevoirLigneAssistant(secteur: Secteur, { blocs, nom }: Omit<LigneTransferee, 'secteur'>): void {
  const { ctx } = etatAtelierSecteur(secteur)
  const recus = enLangue(get(langue), () => propagerFlux(normaliserBlocs(blocs, ctx), ctx).blocs)
  if (recus.length === 0) return
  modifier(secteur, { blocs: recus, chemin: null, ...(nom && { nom }) })
  const reprise = tx(
    "Ligne reprise de l'assistant : %d opération(s). Cliquez sur un bloc pour en calculer la physique.",
    'Line taken over from the assistant: %d operation(s). Click a block to calculate its physics.',
  )
  annoncer(formuler(reprise, recus.length), 7000)
}

export function envoyerVersAssistant(secteur: Secteur): void {
  const etat = etatAtelierSecteur(secteur)
  transfertAssistant.set({ secteur, blocs: [...etat.blocs], nom: nomOuDefaut(etat) })
  module.set(`assistant:${secteur}`)
}

export function simulerLigneAtelier(secteur: Secteur): Promise<void> {
  const { blocs, nom, ctx } = etatAtelierSecteur(secteur)
  return simulerLigne(secteur, { blocs, nom: nom.trim(), produit: ctx.produit, produit_nom: ctx.nom })
}
