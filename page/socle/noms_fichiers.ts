/** What people call a project file: its name without folder and ending. */
export function nomDeChemin(chemin: string | null | undefined): string {
  const nom = chemin?.split(/[\\/]/).at(-1) ?? ''
  return nom.replace(/\.zarvelprocess$/i, '')
}

/** A name for an exported file that every system takes: "Débit (kg/h)" gives "Debit_kg_h". */
export function nettoyerNomFichier(nom: string): string {
  const lettres = nom.normalize('NFD').replace(/\p{Mark}/gu, '')
  const propre = lettres.replace(/[^\w.-]+/g, '_').replace(/^_+|_+$/g, '')
  return propre.slice(0, 80) || 'graphique'
}
