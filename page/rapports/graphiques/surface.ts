/*
 * Keeps one chart instance alive in an element and redraws it for a new option or a clear change
 * of width. The latest request is kept in a field that both paths draw from, so a resize repeats
 * what was shown last. Calling fermer ends the observation and also stops a request that is still
 * loading the library.
 */
import type { ECharts } from 'echarts'
import { habillerGraphique, type ReglagesHabillage } from './habillage.ts'
import { type Arbre, estGraphique3D, type OptionGraphique, premier } from './option.ts'
import { chargerEcharts, type Rendu } from './rendu.ts'

/** A wider change turns labels or moves a narrow chart, px. */
const ECART = 40

/** A live chart that fills an element. */
export class SurfaceGraphique {
  readonly element: HTMLElement
  #inst?: ECharts
  #rendu: Rendu = 'svg'
  #largeur = 0
  #fermee = false
  #montre?: { option: OptionGraphique; reglages: ReglagesHabillage }
  readonly #observateur = new ResizeObserver(() => this.#ajuster())

  constructor(element: HTMLElement) {
    this.element = element
    this.#observateur.observe(element)
  }

  async montrer(option: OptionGraphique, reglages: ReglagesHabillage): Promise<void> {
    const montre = { option, reglages }
    this.#montre = montre
    const echarts = await chargerEcharts(option)
    // another option may have come meanwhile, and it may need the other renderer
    if (this.#fermee || this.#montre !== montre) return
    const rendu = estGraphique3D(option) ? 'canvas' : 'svg'
    // An instance keeps the renderer it was created with, so a change between 2D and 3D needs a
    // new one.
    if (this.#inst && this.#rendu !== rendu) {
      this.#inst.dispose()
      this.#inst = undefined
    }
    this.#rendu = rendu
    this.#inst ??= echarts.init(this.element, null, { renderer: rendu })
    this.#dessiner()
  }

  /** The option with the view that the user has turned a 3D chart to. */
  reprendreVue3D(option: OptionGraphique): OptionGraphique {
    if (!this.#inst || this.#rendu !== 'canvas' || !estGraphique3D(option)) return option
    const grille = premier((this.#inst.getOption() as OptionGraphique | undefined)?.grid3D as Arbre | Arbre[])
    const vue = Object.entries((grille?.viewControl as Arbre) ?? {}).filter(
      ([cle, valeur]) => ['alpha', 'beta', 'distance', 'center'].includes(cle) && valeur != null,
    )
    // The values read from the live chart come last and win over those of the option.
    const viewControl = { ...(option.grid3D?.viewControl as Arbre), ...Object.fromEntries(vue) }
    return { ...option, grid3D: { ...option.grid3D, viewControl } }
  }

  fermer(): void {
    this.#fermee = true
    this.#observateur.disconnect()
    this.#inst?.dispose()
  }

  #dessiner(): void {
    if (!this.#inst || !this.#montre) return
    const { option, reglages } = this.#montre
    // An element that is not laid out has width 0, which is passed on as undefined.
    const largeur = this.element.clientWidth || undefined
    // The turned view is read before setOption, whose second argument discards the previous state.
    this.#inst.setOption(habillerGraphique(this.reprendreVue3D(option), { ...reglages, largeur }), true)
  }

  #ajuster(): void {
    const { clientWidth } = this.element
    this.#inst?.resize()
    // Compares with the width of the last redraw from here, so many small steps add up: from 600,
    // 630 only resizes, but 645 redraws.
    if (Math.abs(clientWidth - this.#largeur) <= ECART) return
    this.#largeur = clientWidth
    this.#dessiner()
  }
}
