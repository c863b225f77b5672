// The sign-in page. It reads the choices that the application keeps in this browser, and writes none.
const anglais = !(localStorage.getItem('zarvel-process2-langue') ?? navigator.language).startsWith('fr')
const racine = document.documentElement
racine.lang = anglais ? 'en' : 'fr'
racine.dataset.theme = localStorage.getItem('zarvel-process2-theme') ?? 'clair'
if (anglais) for (const element of document.querySelectorAll('[data-en]')) element.textContent = element.dataset.en

/**
 * Keys are the HTTP statuses of the server plus two cases of the page's own; each pair holds
 * French, then English.
 */
const REFUS = {
  401: ['Identifiant ou mot de passe incorrect.', 'Incorrect user name or password.'],
  400: [
    'Mot de passe refusé : trop faible, ou le même que le provisoire.',
    'Password refused: too weak, or the same as the temporary one.',
  ],
  403: ['Mot de passe actuel incorrect.', 'Current password is incorrect.'],
  differents: ['Les deux mots de passe ne sont pas identiques.', 'The two passwords do not match.'],
  autre: ['Le serveur ne répond pas.', 'The server is not answering.'],
}

const connexion = document.getElementById('connexion')
const changement = document.getElementById('changement')
connexion.elements.id.focus()
/**
 * Without a case it clears the message. A status that has no entry, such as 500, falls back to
 * "autre".
 */
const dire = (formulaire, cas) => {
  formulaire.querySelector('[role=alert]').textContent = cas ? (REFUS[cas] ?? REFUS.autre)[anglais ? 1 : 0] : ''
}

/** The answer, or null when the server has refused: the form then says why. */
async function envoyer(formulaire, adresse, corps) {
  dire(formulaire)
  const headers = { 'content-type': 'application/json' }
  // A failed connection becomes null instead of an exception, so it takes the same way as a
  // refusal and shows "autre".
  const reponse = await fetch(adresse, { method: 'POST', headers, body: JSON.stringify(corps) }).catch(() => null)
  if (reponse?.ok) return reponse.json()
  dire(formulaire, reponse?.status ?? 'autre')
  return null
}

connexion.addEventListener('submit', async (evenement) => {
  evenement.preventDefault()
  const { id, motDePasse } = Object.fromEntries(new FormData(connexion))
  // Ids are stored in lower case and compared exactly, so "Admin " has to become "admin" before it
  // is sent.
  const reponse = await envoyer(connexion, '/api/connexion', { id: id.trim().toLowerCase(), motDePasse })
  // Three outcomes: false opens the application, true goes on to the second form, and null after a
  // refusal leaves the sign-in form with its message.
  if (reponse?.provisoire === false) location.replace('/')
  if (!reponse?.provisoire) return
  connexion.hidden = true
  changement.hidden = false
  changement.elements.nouveau.focus()
})

changement.addEventListener('submit', async (evenement) => {
  evenement.preventDefault()
  const { nouveau, confirmation } = Object.fromEntries(new FormData(changement))
  if (nouveau !== confirmation) return dire(changement, 'differents')
  // The sign-in form is only hidden, not emptied, so it still holds the temporary password that
  // the server wants as proof.
  const ancien = connexion.elements.motDePasse.value
  if (await envoyer(changement, '/api/motdepasse', { ancien, nouveau })) location.replace('/')
})
