/** Who may sign in, and with which rights. Passwords are kept as salted hashes only. */
import { randomBytes, randomInt, scrypt, timingSafeEqual } from 'node:crypto'
import path from 'node:path'
import { promisify } from 'node:util'
import { compterEssais } from './essais.ts'
import { Refus } from './refus.ts'
import { Registre } from './registre.ts'

export const ROLES = ['administrateur', 'ingenieur', 'consultation'] as const
export type Role = (typeof ROLES)[number]

export interface Compte {
  id: string
  nom: string
  role: Role
  actif: boolean
  /** Last sign-in. */
  derniere: string | null
  /** The password was given by an administrator: its owner has to change it first. */
  provisoire: boolean
  /** Salt and hash, in base64. */
  sel: string
  hachage: string
}

/**
 * Derived from what ouvrirComptes returns, so a method added there shows up in the type without a
 * second declaration.
 */
export type Comptes = ReturnType<typeof ouvrirComptes>

/**
 * Keeps the accounts in comptes.json through a Registre, and the count of tries in memory, so a
 * restart forgets the tries. The checks for a duplicate id, a missing id and the last
 * administrator sit inside the callbacks of registre.modifier: these run one after the other on
 * the latest list, so two requests at once cannot both pass on an outdated one.
 */
export function ouvrirComptes(donnees: string) {
  const registre = new Registre<Compte[]>(path.join(donnees, 'comptes.json'), [])
  const essais = compterEssais()
  const trouver = (id: unknown) => registre.valeur.find((compte) => compte.id === id)

  /** Changes one account; the last administrator cannot lose his rights. */
  const changer = (id: string, changement: Partial<Compte>) =>
    registre.modifier((comptes) => {
      if (!comptes.some((compte) => compte.id === id)) throw new Refus(404, 'compte introuvable')
      // Builds a new list and leaves the old one untouched, so a refusal changes nothing. With a
      // single active administrator, { role: 'consultation' } on that account gives a list without
      // any, hence 409.
      return avecAdministrateur(comptes.map((compte) => (compte.id === id ? { ...compte, ...changement } : compte)))
    })

  const comptes = {
    trouver,
    // Picks the fields by name to keep salt and hash out of the answer; a new field of Compte has
    // to be added here to be seen.
    liste: () => registre.valeur.map(({ id, nom, role, actif, derniere }) => ({ id, nom, role, actif, derniere })),

    async connecter(id: unknown, motDePasse: unknown): Promise<Compte> {
      const compte = trouver(id)
      // 64 characters is the longest id that creer accepts (1 + 62 + 1); the cut bounds the keys
      // that a request can put into the map of tries.
      const nom = String(id).slice(0, 64)
      essais.commencer(nom)
      // an unknown name takes as long as a wrong password
      const juste = await estMotDePasse(motDePasse, compte ?? { sel: '', hachage: '' })
      // Unknown name, disabled account and wrong password get the same answer. None of them
      // reaches reussir, so the try stays counted.
      if (!compte?.actif || !juste) throw new Refus(401, 'identifiant ou mot de passe incorrect')
      essais.reussir(nom)
      await changer(compte.id, { derniere: new Date().toISOString() })
      // This object was found before the change above, so its derniere still tells the previous
      // sign-in.
      return compte
    },

    async creer({ id, nom, role, motDePasse }: Record<string, unknown>): Promise<void> {
      // Starts and ends with a letter or digit: "a" and "jean.d" pass, "Admin" and "jean-" do not.
      // The id becomes part of a folder name in dossierPersonnel, so loosening this pattern
      // affects paths too.
      if (typeof id !== 'string' || !/^[a-z0-9](?:[a-z0-9.-]{0,62}[a-z0-9])?$/.test(id))
        throw new Refus(
          400,
          'identifiant invalide : lettres minuscules, chiffres, point, tiret ; 64 caractères au plus',
        )
      const compte: Compte = {
        id,
        nom: typeof nom === 'string' ? nom.trim().slice(0, 80) : '',
        role: verifierRole(role),
        actif: true,
        derniere: null,
        provisoire: true,
        ...(await hacher(verifierForce(motDePasse))),
      }
      // The slow hash is already done at this point, so it does not hold up other changes waiting
      // in the registry.
      await registre.modifier((comptes) => {
        if (comptes.some((autre) => autre.id === id)) throw new Refus(409, 'cet identifiant existe déjà')
        return [...comptes, compte]
      })
    },

    /** Answers the new temporary password when one was asked for. */
    async modifier(id: string, { role, actif, reinitialiser }: Record<string, unknown>): Promise<string | undefined> {
      const provisoire = reinitialiser === true ? motDePasseProvisoire() : undefined
      // Spreading undefined or false adds nothing, so a field missing from the request keeps its
      // value. An unknown role is refused, while an actif that is no boolean is ignored.
      await changer(id, {
        ...(role !== undefined && { role: verifierRole(role) }),
        ...(typeof actif === 'boolean' && { actif }),
        ...(provisoire && { ...(await hacher(provisoire)), provisoire: true }),
      })
      // Clears the wrong tries, or the owner might have to wait a minute before using the new
      // password.
      if (provisoire) essais.reussir(id)
      return provisoire
    },

    supprimer: (id: string) =>
      registre.modifier((comptes) => {
        const restants = comptes.filter((compte) => compte.id !== id)
        if (restants.length === comptes.length) throw new Refus(404, 'compte introuvable')
        return avecAdministrateur(restants)
      }),

    async changerMotDePasse(compte: Compte, ancien: unknown, nouveau: unknown): Promise<void> {
      // Shares its counter with connecter, since both use the id as key: wrong tries here also
      // slow down the sign-in.
      essais.commencer(compte.id)
      if (!(await estMotDePasse(ancien, compte))) throw new Refus(403, 'mot de passe actuel incorrect')
      essais.reussir(compte.id)
      const force = verifierForce(nouveau)
      if (force === ancien) throw new Refus(400, "le nouveau mot de passe doit être différent de l'ancien")
      await changer(compte.id, { ...(await hacher(force)), provisoire: false })
    },

    /** Opens the way in: a new password at each start until somebody has signed in, then none. */
    async premierMotDePasse(): Promise<string | undefined> {
      // Only connecter fills derniere. While it is null everywhere, an existing "admin" gets a
      // fresh password, because the one from the last start survives only as a hash.
      if (registre.valeur.some(({ derniere }) => derniere !== null)) return undefined
      if (trouver('admin')) return comptes.modifier('admin', { reinitialiser: true })
      const motDePasse = motDePasseProvisoire()
      await comptes.creer({ id: 'admin', role: 'administrateur', motDePasse })
      return motDePasse
    },
  }
  return comptes
}

/** Easy to read out: without letters that are taken for others. */
function motDePasseProvisoire(): string {
  const lettres = 'abcdefghjkmnpqrstuvwxyzABCDEFGHJKLMNPQRSTUVWXYZ'
  const mot = Array.from({ length: 12 }, () => lettres[randomInt(lettres.length)]).join('')
  // randomInt leaves out its upper bound, so the digit is 2 to 9. Twelve letters and a digit make
  // 13 characters, which satisfies verifierForce when creer checks them.
  return `${mot}${randomInt(2, 10)}`
}

function avecAdministrateur(comptes: Compte[]): Compte[] {
  if (comptes.some(({ role, actif }) => actif && role === 'administrateur')) return comptes
  throw new Refus(409, 'il doit rester au moins un administrateur actif')
}

function verifierRole(role: unknown): Role {
  const connu = ROLES.find((existant) => existant === role)
  if (!connu) throw new Refus(400, 'rôle inconnu')
  return connu
}

function verifierForce(motDePasse: unknown): string {
  // The last test wants a character that is neither letter nor space: "motdepasse1" passes, "mot
  // de passe" does not. Letters of any script count.
  if (
    typeof motDePasse === 'string' &&
    motDePasse.length >= 10 &&
    motDePasse.length <= 200 &&
    /\p{L}/u.test(motDePasse) &&
    /[^\p{L}\s]/u.test(motDePasse)
  )
    return motDePasse
  throw new Refus(
    400,
    'mot de passe trop faible : 10 caractères au moins, avec des lettres et au moins un chiffre ou un signe',
  )
}

const deriver = promisify<string, Buffer, number, object, Buffer>(scrypt)
/** Some 50 ms and 32 MB for each try. */
const COUT = { N: 2 ** 15, r: 8, p: 1, maxmem: 64 << 20 }
/**
 * NFC gives an accented letter the same bytes whether a keyboard sends it as one code point or
 * two. Changing this, the length of 32 or COUT makes the stored hashes useless.
 */
const calculer = (motDePasse: string, sel: string) =>
  deriver(motDePasse.normalize('NFC'), Buffer.from(sel, 'base64'), 32, COUT)

async function hacher(motDePasse: string): Promise<Pick<Compte, 'sel' | 'hachage'>> {
  const sel = randomBytes(16).toString('base64')
  return { sel, hachage: (await calculer(motDePasse, sel)).toString('base64') }
}

async function estMotDePasse(essai: unknown, { sel, hachage }: Pick<Compte, 'sel' | 'hachage'>): Promise<boolean> {
  // String() lets a missing or non-text try fail like a wrong one; 200 is the longest password
  // that verifierForce allows.
  const calcule = await calculer(String(essai).slice(0, 200), sel)
  const attendu = Buffer.from(hachage, 'base64')
  // The lengths come first because timingSafeEqual throws when they differ.
  return attendu.length === calcule.length && timingSafeEqual(attendu, calcule)
}
