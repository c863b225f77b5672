const TEXTE = 'mmmmmmmmmmlliWQ&@0123456789éà'
const GENERIQUES = ['monospace', 'serif', 'sans-serif']

/** The fonts of this machine: a missing one is as wide as the generic family that takes its place. */
export function policesDisponibles(polices: readonly string[]): string[] {
  const dessin = document.createElement('canvas').getContext('2d')
  const largeur = (famille: string) => {
    if (!dessin) return 0
    dessin.font = `72px ${famille}`
    return dessin.measureText(TEXTE).width
  }
  const presentes = polices.filter((police) =>
    GENERIQUES.some((generique) => largeur(`"${police}", ${generique}`) !== largeur(generique)),
  )
  return presentes.length > 0 ? presentes : ['sans-serif']
}
