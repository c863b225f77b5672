/*
 * Turns the French refusals of the plant server into sentences fit for display. They are found by
 * pattern because some carry a value in their middle, as `valeur 12 hors des bornes` does. The
 * patterns are case-sensitive and nearly all tied to the start, so they need the text as it was
 * thrown, before it gets a capital or a prefix. A text that no row knows is still shown, in
 * French, even on an English page: when the server's wording changes, its row must change too, or
 * the translation silently drops out.
 */
import type { Langue } from '#commun/index.ts'

/** What the plant server may say, by the start of its French text. The first row that matches counts. */
const erreursServeurEn: [RegExp, string][] = [
  [/^identifiant ou mot de passe incorrect/, 'Incorrect user name or password.'],
  [
    /^mot de passe trop faible/,
    'Password too weak: at least 10 characters, with letters and at least one digit or symbol.',
  ],
  [/^mot de passe actuel incorrect/, 'Current password is incorrect.'],
  [/^le nouveau mot de passe doit être différent/, 'The new password must differ from the old one.'],
  [/^identifiant invalide/, 'Invalid user name: lowercase letters, digits, dot, hyphen; 64 characters at most.'],
  [/^cet identifiant existe déjà/, 'This user name already exists.'],
  [/^il doit rester au moins un administrateur/, 'At least one active administrator must remain.'],
  [/^compte introuvable/, 'Account not found.'],
  [/^rôle inconnu/, 'Unknown role.'],
  [/^réservé aux administrateurs/, 'Reserved for administrators.'],
  [/^écriture interdite/, 'Writing is not allowed in this space.'],
  [/^suppression interdite/, 'Deleting is not allowed in this space.'],
  [/^nom de fichier refusé/, 'File name refused.'],
  [/^fichier introuvable/, 'File not found.'],
  [/^les exemples sont en lecture seule/, 'Examples are read only.'],
  [/^corps trop gros/, 'File too large for the server.'],
  [/^connexion requise/, 'Sign-in required.'],
  [/^changez d'abord/, 'First change your temporary password.'],
  [/^commande désactivée/, 'Command disabled.'],
  [
    /^installation en lecture seule/,
    'Installation is read only: no control (the administrator chooses the mode in Control).',
  ],
  [/^commande « sécurité »/, 'Safety command: only a person operates it.'],
  [/^mode « (\w+) » : l'écriture automatique/, 'Automatic writing requires the "automatic" mode.'],
  [/^valeur numérique attendue/, 'A numeric value is expected.'],
  [/^valeur .* hors des bornes/, 'Value outside the command limits.'],
  [/^pas de .* supérieur au pas maximal/, 'Step larger than the maximum step of the command.'],
  [/^dernier geste il y a/, 'Too soon after the last action (minimum delay of the command).'],
  [/^mesure liée de mauvaise qualité/, 'Linked measurement of bad quality: no automatic writing.'],
  [/^source absente ou sans écriture/, 'Source missing or not writable.'],
  [/^source en état/, 'Source not connected: writing refused.'],
  [/^écriture impossible/, 'Writing failed at the source.'],
  [
    /^proposition périmée/,
    'Stale proposal: the value has changed since; the rule will prepare a new one if the alarm persists.',
  ],
  [/^proposition inconnue ou expirée/, 'Unknown or expired proposal.'],
  [/^commande inconnue/, 'Unknown command.'],
  [/^relu .*\(attendu/, 'The read-back measurement differs from the set point written.'],
  [/^baisser ou arrêter cette commande/, 'Lowering or stopping this command: by a person only.'],
  [/ne se baisse que par une personne/, 'This command is lowered by a person only: a rule can only raise it.'],
  [/introuvable dans le schéma|absent du site/, 'Device not found.'],
  [/^le serveur ne répond pas/, 'The server is not answering.'],
  [/^trop d'essais/, 'Too many tries: wait a minute.'],
]

/** A French error of the plant server, as a sentence in the language of the page. */
export function traduireErreurServeur(texte: string, langue: Langue): string {
  // On a French page this is false without a search; on an English one it is undefined when no row
  // matches. Both fall through to the French text below.
  const anglais = langue === 'en' && erreursServeurEn.find(([debut]) => debut.test(texte))?.[1]
  // An empty text comes back empty; the next line would make a lone full stop of it.
  if (anglais || !texte) return anglais || texte
  // The server's texts start in lower case and lack a full stop: `compte introuvable` becomes
  // `Compte introuvable.`, while `autre panne (disque)` gets only its capital, since a closing
  // bracket counts as an end.
  return texte.charAt(0).toUpperCase() + texte.slice(1) + (/[.!?)]$/.test(texte) ? '' : '.')
}
