import type { Dico } from '../../types.ts'

/** Rights and access keys of programs. */
export const acces = {
  kaTitre: ["Clés d'accès des programmes", 'Program access keys'],
  kaAide: [
    "Une clé permet à un programme de l'entreprise (ERP, tableau de bord, tableur, script) d'appeler l'API du suivi en temps réel sans compte de personne : lire les mesures, les alarmes et les bilans ; selon ses droits, saisir des valeurs et acquitter des alarmes. Jamais la configuration ni les comptes. Voir la notice « Modes d'installation et intégration ».",
    'A key lets a company program (ERP, dashboard, spreadsheet, script) call the real-time monitoring API without a person\'s account: read measurements, alarms and balances; depending on its rights, enter values and acknowledge alarms. Never the configuration or the accounts. See the "Installation modes and integration" notes.',
  ],
  kaNom: ['Programme', 'Program'],
  kaDroits: ['Droits', 'Rights'],
  kaDebut: ['Début de la clé', 'Key start'],
  kaCreee: ['Créée', 'Created'],
  kaDerniere: ['Dernière utilisation', 'Last used'],
  kaEtat: ['État', 'State'],
  ka_lecture: ['lecture', 'read'],
  ka_saisie: ['saisie', 'entry'],
  ka_acquitter: ['acquittement', 'acknowledgement'],
  kaActive: ['active', 'active'],
  kaRevoqueeLe: ['révoquée le', 'revoked on'],
  kaRevoquer: ['Révoquer', 'Revoke'],
  kaConfirmer: ['Révoquer définitivement', 'Revoke for good'],
  kaRevoquee: [
    "Clé révoquée : le programme qui s'en servait est refusé dès maintenant.",
    'Key revoked: the program using it is refused from now on.',
  ],
  kaNomAide: [
    'Nom du programme (ex. ERP Odoo, tableau de bord de la direction)',
    'Program name (e.g. Odoo ERP, management dashboard)',
  ],
  kaCreer: ['Créer la clé', 'Create the key'],
  kaMontreeTitre: ["Nouvelle clé d'accès", 'New access key'],
  kaMontreeAide: [
    "Copiez-la maintenant et transmettez-la à l'informaticien : elle ne sera plus jamais affichée (le serveur n'en garde que l'empreinte).",
    'Copy it now and give it to the IT person: it will never be shown again (the server keeps only its fingerprint).',
  ],
  kaUsage: [
    "Le programme l'envoie dans l'en-tête « Authorization: Bearer <clé> » (ou « X-Api-Key: <clé> »).",
    'The program sends it in the "Authorization: Bearer <key>" header (or "X-Api-Key: <key>").',
  ],
  kaCopier: ['Copier', 'Copy'],
  kaFermer: ["J'ai copié la clé", 'I copied the key'],
  kaCopiee: ['Clé copiée', 'Key copied'],
  kaCopieManuelle: [
    'Copie impossible ici (HTTPS requis) : sélectionnez la clé et copiez-la avec Ctrl+C.',
    'Cannot copy here (HTTPS required): select the key and copy it with Ctrl+C.',
  ],
  drTitre: ['Droits', 'Rights'],
  drAide: [
    "Qui peut configurer les installations et les capteurs, saisir les rondes et le laboratoire, acquitter les alarmes. L'administrateur peut tout.",
    'Who can configure installations and sensors, enter rounds and laboratory results, acknowledge alarms. The administrator can do everything.',
  ],
  drIngenieur: ['Ingénieur', 'Engineer'],
  drConsultation: ['Consultation', 'Read-only'],
  dr_configurer: ['Configurer (installations, points, modèles)', 'Configure (installations, points, models)'],
  dr_saisir: ['Saisir les rondes et le laboratoire', 'Enter rounds and laboratory results'],
  dr_acquitter: ['Acquitter les alarmes', 'Acknowledge alarms'],
  drEnregistrer: ['Enregistrer les droits', 'Save rights'],
} satisfies Dico
