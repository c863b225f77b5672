import type { Donnees, FichierLu } from '#commun/index.ts'

/** The browser's own file picker; null when nothing was chosen. */
export function choisirFichier(accepte: string): Promise<File | null> {
  return new Promise((suite) => {
    const champ = document.createElement('input')
    champ.type = 'file'
    champ.accept = accepte
    champ.addEventListener('change', () => suite(champ.files?.[0] ?? null))
    champ.addEventListener('cancel', () => suite(null))
    champ.click()
  })
}

export function telecharger(nom: string, donnees: Donnees, type = ''): string {
  const adresse = URL.createObjectURL(new Blob([donnees as BlobPart], { type }))
  telechargerAdresse(nom, adresse)
  setTimeout(() => URL.revokeObjectURL(adresse), 2000)
  return nom
}

export function telechargerAdresse(nom: string, adresse: string): void {
  const lien = document.createElement('a')
  lien.href = adresse
  lien.download = nom
  lien.click()
}

/** Sessions of the previous edition are R data, mostly compressed: they stay bytes. */
export function sessionLue(chemin: string, octets: Uint8Array<ArrayBuffer>): FichierLu {
  const debut = (octets[0] ?? 0) * 256 + (octets[1] ?? 0)
  return debut === 0x1f8b || debut === 0x580a ? { chemin, contenu: '', b64: enBase64(octets) } : texteLu(chemin, octets)
}

export function texteLu(chemin: string, octets: BufferSource): FichierLu {
  return { chemin, contenu: new TextDecoder().decode(octets) }
}

function enBase64(octets: Uint8Array): string {
  let texte = ''
  // the engine takes only so many arguments at once
  for (let i = 0; i < octets.length; i += 32_768) texte += String.fromCharCode(...octets.subarray(i, i + 32_768))
  return btoa(texte)
}
