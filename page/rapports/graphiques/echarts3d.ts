/** The size of the picture that is being drawn. */
interface Moteur3D {
  getWidth(): number
  getHeight(): number
}

interface Effet {
  outputs?: Record<string, { parameters?: Record<string, unknown> }>
  parameters?: Record<string, unknown>
}

/**
 * Adds the 3D charts to the chart library. They make functions out of texts such as "expr(width * 1.0 / 2)", which the
 * page forbids: so these functions are put in the place of the texts first.
 */
export async function chargerEcharts3D(): Promise<void> {
  const { default: effets } = await import('echarts-gl/lib/effect/composite.js')
  for (const { outputs = {}, parameters = {} } of effets.nodes as Effet[]) {
    for (const { parameters: image = {} } of Object.values(outputs))
      for (const cote of ['width', 'height']) image[cote] = lireTaille(image[cote]) ?? image[cote]
    for (const [nom, valeur] of Object.entries(parameters)) {
      const taille = lireTaille(valeur)
      if (taille)
        parameters[nom] = function (this: { setParameter(nom: string, valeur: unknown): void }, moteur: Moteur3D) {
          this.setParameter(nom, taille(moteur))
        }
    }
  }
  await import('echarts-gl')
}

/** One size or a list of them, each the width or the height divided by a number; undefined for anything else. */
function lireTaille(expression: unknown): ((moteur: Moteur3D) => number | number[]) | undefined {
  if (typeof expression !== 'string' || !expression.startsWith('expr(')) return undefined
  const cotes = [...expression.matchAll(/(width|height)(?: \* 1\.0)?(?: \/ (\d+))?/g)].map(
    ([, cote, diviseur = 1]) =>
      (moteur: Moteur3D) =>
        (cote === 'width' ? moteur.getWidth() : moteur.getHeight()) / Number(diviseur),
  )
  const [seule] = cotes
  return expression.includes('[') ? (moteur) => cotes.map((cote) => cote(moteur)) : seule
}
