/**
 * Replaces the application by a newer version. The feed's address holds `derniere-version.json`, which names the
 * installer beside it. The installer is started with --silencieux, and with --relancer when it shall start the new
 * version afterwards.
 */
import { spawn } from 'node:child_process'
import { createHash } from 'node:crypto'
import { createReadStream } from 'node:fs'
import { chmod, mkdir, open, readdir, rename, rm } from 'node:fs/promises'
import path from 'node:path'
import { pipeline } from 'node:stream/promises'
import { FABRICANT, type ProgressionMaj } from '#commun/index.ts'
import type { MiseAJourAuto } from '../plateforme.ts'
import { lancerPowershell } from './programmes.ts'

/** `derniere-version.json`. */
interface Description {
  version: string
  /** Name of the installer, without a folder. */
  fichier: string
  /** Bytes. */
  taille: number
  /** SHA-512 of the installer, in hexadecimal digits. */
  sha512: string
}

interface Moyens {
  flux: string
  /** Keeps the installer until it has run. */
  dossier: string
  information(texte: string): void
  /** Ends the application. */
  terminer(): void
  /** Settles when the application has ended. */
  fin: Promise<void>
}

export function creerMiseAJour({ flux, dossier, information, terminer, fin }: Moyens): MiseAJourAuto {
  const adresse = (fichier: string) => `${flux.replace(/\/?$/, '/')}${fichier}`
  let description: Description | undefined
  let pret: string | undefined
  let relancer = false

  void fin.then(() => {
    if (pret) lancerInstalleur(pret, relancer)
  })

  return {
    async chercher() {
      const reponse = await demander(adresse('derniere-version.json'))
      description = verifierDescription(await reponse.json())
      return description.version
    },

    async telecharger(surProgression) {
      if (!description) throw new Error('aucune version')
      const installeur = path.join(dossier, description.fichier)
      await oublierAutres(dossier, description.fichier)
      if ((await empreinte(installeur)) === description.sha512) information(`${description.fichier} est déjà là`)
      else await telechargerVers(installeur, adresse(description.fichier), description, surProgression)
      if (process.platform === 'win32') await verifierSignature(installeur)
      await chmod(installeur, 0o700)
      pret = installeur
    },

    installer() {
      relancer = true
      terminer()
    },
  }
}

/** The file takes its name only after its checks: what bears the name can be run. */
async function telechargerVers(
  installeur: string,
  adresse: string,
  { taille, sha512 }: Description,
  surProgression: (progression: ProgressionMaj) => void,
): Promise<void> {
  const partiel = `${installeur}.partiel`
  try {
    const { body } = await demander(adresse)
    if (!body) throw new Error('réponse vide')
    const sortie = await open(partiel, 'w')
    const somme = createHash('sha512')
    let recu = 0
    let dernier = -1
    try {
      for await (const octets of body) {
        recu += octets.length
        if (recu > taille) throw new Error('le fichier reçu est plus long que prévu')
        somme.update(octets)
        await sortie.writeFile(octets)
        const pct = Math.round((100 * recu) / taille)
        if (pct > dernier) surProgression({ pct, recu, total: taille })
        dernier = pct
      }
    } finally {
      await sortie.close()
    }
    if (somme.digest('hex') !== sha512) throw new Error("l'empreinte du fichier reçu n'est pas la bonne")
    await rename(partiel, installeur)
  } finally {
    await rm(partiel, { force: true })
  }
}

async function demander(adresse: string): Promise<Response> {
  const reponse = await fetch(adresse, { headers: { 'cache-control': 'no-cache' }, redirect: 'error' }) // only the accepted feed counts
  if (!reponse.ok) throw new Error(`réponse ${reponse.status}`)
  return reponse
}

function verifierDescription(lue: unknown): Description {
  const { version, fichier, taille, sha512 } = (lue ?? {}) as Record<keyof Description, unknown>
  const correcte =
    typeof version === 'string' &&
    typeof fichier === 'string' &&
    /^\w[\w.-]*$/.test(fichier) &&
    typeof taille === 'number' &&
    typeof sha512 === 'string' &&
    /^[0-9a-f]{128}$/i.test(sha512)
  if (!correcte) throw new Error('description de version illisible')
  return { version, fichier, taille, sha512: sha512.toLowerCase() }
}

/** Null when there is no such file. */
async function empreinte(fichier: string): Promise<string | null> {
  const somme = createHash('sha512')
  try {
    await pipeline(createReadStream(fichier), somme)
    return somme.digest('hex')
  } catch {
    return null
  }
}

/** Installers of earlier versions have done their work. */
async function oublierAutres(dossier: string, garde: string): Promise<void> {
  await mkdir(dossier, { recursive: true, mode: 0o700 })
  for (const nom of await readdir(dossier))
    if (nom !== garde) await rm(path.join(dossier, nom), { recursive: true, force: true })
}

/** The file must bear the maker's valid signature. */
async function verifierSignature(installeur: string): Promise<void> {
  const { texte } = await lancerPowershell(
    '$s = Get-AuthenticodeSignature -LiteralPath $env:FICHIER; "$($s.Status)|$($s.SignerCertificate.GetNameInfo(\'SimpleName\', $false))"',
    { FICHIER: installeur },
  )
  if (FABRICANT.signataire && texte === `Valid|${FABRICANT.signataire}`) return
  await rm(installeur, { force: true })
  throw new Error(`signature refusée (${texte})`)
}

function lancerInstalleur(installeur: string, relancer: boolean): void {
  const options = ['--silencieux', ...(relancer ? ['--relancer'] : [])]
  spawn(installeur, options, { detached: true, stdio: 'ignore' }).unref()
}
