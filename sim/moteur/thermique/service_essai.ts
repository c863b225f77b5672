/*
 * Builds service lines for tests from two `node.port` texts; id and tag both join these texts, and
 * properties and fittings are empty unless given.
 */
import type { OrganeSim, ServiceSim } from '#sim/schema/index.ts'

/** A service line for tests: `service('ch.depart', 'x.serv_in')`. */
export function service(
  de: string,
  vers: string,
  props: ServiceSim['props'] = {},
  elements: OrganeSim[] = [],
): ServiceSim {
  const bout = (texte: string) => {
    const [noeud = '', port = ''] = texte.split('.')
    return { noeud, port }
  }
  return { id: `${de}>${vers}`, tag: `${de}>${vers}`, de: bout(de), vers: bout(vers), props, elements }
}
