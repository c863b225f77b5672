/*
 * Holds the French and English wording of the update banner: one set of phase texts for the
 * desktop application, one for a server, and a map from failure codes to explanations. Both sets
 * have the same type, so a phase missing from either does not compile. The map takes any string as
 * its key, so a lookup with an unlisted code gives undefined and the caller has to handle that.
 * Each `tx` call runs when the module loads and pairs a French text with its English one. The
 * delays quoted are plain prose: they do not follow a change to the real waiting times.
 */
import { tx } from '#commun/index.ts'

/** What the update banner says in each phase; "possible" when the update can be installed from there. */
type Textes = Record<'avis' | 'possible' | 'telechargement' | 'prete' | 'echec' | 'installation', string>

/**
 * Both sets use this one text, so a change here shows on the desktop and on the server alike. It
 * tells the user that the page reloads by itself, which the code that shows it has to keep true.
 */
const INSTALLATION = tx(
  "Installation en cours : le serveur redémarre, en général en moins de 2 minutes (la prise en charge peut attendre jusqu'à une minute). Cette page se rechargera seule.",
  'Installing: the server is restarting, usually in under 2 minutes (it may take up to a minute to start). This page will reload by itself.',
)

/**
 * Here the reassurance is about the user's own settings. `avis` asks for an installation by hand,
 * while `possible` says that the application does it. `prete` names two ways to install, a restart
 * now or the next closing, and `echec` offers the website as a way out.
 */
export const textesBureau: Textes = {
  avis: tx(
    'Installez-la par-dessus ; vos réglages sont conservés.',
    'Install it over this one; your settings are kept.',
  ),
  possible: tx(
    "Elle s'installe depuis l'application ; vos réglages sont conservés.",
    'It installs from within the application; your settings are kept.',
  ),
  telechargement: tx(
    'Téléchargement en cours… vous pouvez continuer à travailler.',
    'Downloading… you can keep working.',
  ),
  prete: tx(
    "La mise à jour est prête. Redémarrez pour l'installer, ou elle s'installera à la fermeture de l'application. Vos réglages sont conservés.",
    'The update is ready. Restart to install it, or it will be installed when you close the application. Your settings are kept.',
  ),
  echec: tx(
    "La mise à jour n'a pas pu être téléchargée (connexion ?). Vous pouvez réessayer ou la télécharger sur le site.",
    'The update could not be downloaded (connection?). You can try again or download it from the website.',
  ),
  installation: INSTALLATION,
}

/**
 * Here several people share the installation, so the texts speak of accounts and files.
 * Downloading disturbs nobody, but `prete` has to warn that installing cuts off whoever is
 * connected.
 */
export const textesServeur: Textes = {
  avis: tx('Les comptes et les fichiers restent en place.', 'Accounts and files stay in place.'),
  possible: tx(
    "Elle s'installe depuis cette page ; les comptes et les fichiers restent en place.",
    'It installs from this page; accounts and files stay in place.',
  ),
  telechargement: tx(
    'Le serveur télécharge la mise à jour… tout le monde peut continuer à travailler.',
    'The server is downloading the update… everyone can keep working.',
  ),
  prete: tx(
    "La mise à jour est téléchargée et vérifiée. L'installation arrête le serveur un court moment : les personnes connectées seront coupées, pensez à les prévenir. Les comptes et les fichiers restent en place.",
    'The update is downloaded and verified. Installing stops the server briefly: people connected will be cut off, remember to warn them. Accounts and files stay in place.',
  ),
  echec: tx(
    "La mise à jour n'a pas pu être téléchargée (connexion du serveur à Internet ?). Vous pouvez réessayer.",
    "The update could not be downloaded (server's Internet connection?). You can try again.",
  ),
  installation: INSTALLATION,
}

/** Why a server could not be updated, by the code it gives. */
export const raisons = new Map<string, string>([
  [
    'signature',
    tx(
      "Le fichier reçu n'a pas passé le contrôle de signature : rien n'a été installé.",
      'The file received failed the signature check: nothing was installed.',
    ),
  ],
  [
    'refus',
    tx(
      "La tâche d'installation a refusé le fichier : rien n'a été installé. Détails dans le dossier .maj de l'installation.",
      'The installation task refused the file: nothing was installed. Details in the .maj folder of the installation.',
    ),
  ],
  ['espace', tx('Plus assez de place sur le disque du serveur.', "Not enough space on the server's disk.")],
  [
    'tache',
    tx(
      "La tâche d'installation n'a pas répondu en 3 minutes. Vérifiez la tâche planifiée, ou lancez l'installeur à la main : demandez le lien.",
      'The installation task did not answer within 3 minutes. Check the scheduled task, or run the installer by hand: ask for the link.',
    ),
  ],
  [
    'installation',
    tx(
      "La dernière installation n'a pas abouti : le serveur a repris sa version actuelle. Vous pouvez réessayer.",
      'The last installation did not complete: the server went back to its current version. You can try again.',
    ),
  ],
  [
    'delai',
    tx(
      'Le serveur ne répond toujours pas en nouvelle version après 6 minutes. Vérifiez le service sur la machine du serveur.',
      'The server is still not answering in the new version after 6 minutes. Check the service on the server machine.',
    ),
  ],
  [
    'aucune',
    tx(
      'Ce serveur a déjà la dernière version remise par le site.',
      'This server already has the latest version provided by the website.',
    ),
  ],
])
