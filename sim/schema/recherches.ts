import type { ElementSim, LigneSim, NoeudSim, OperationSim, OrganeSim, SchemaSim, ServiceSim } from './types/index.ts'

/** Look-ups by id; null when nothing has it. */
export const chercherNoeud = (fs: SchemaSim, id: string | null | undefined): NoeudSim | null =>
  fs.noeuds.find((noeud) => noeud.id === id) ?? null

export const chercherLigne = (fs: SchemaSim, id: string | null | undefined): LigneSim | null =>
  fs.lignes.find((ligne) => ligne.id === id) ?? null

export const chercherService = (fs: SchemaSim, id: string | null | undefined): ServiceSim | null =>
  fs.services?.find((service) => service.id === id) ?? null

export const chercherOperation = (fs: SchemaSim, id: string | null | undefined): OperationSim | null =>
  fs.operations?.find((operation) => operation.id === id) ?? null

/** The element with that id and the line that carries it. */
export function chercherElement(fs: SchemaSim, id: string | null | undefined): { e: ElementSim; l: LigneSim } | null {
  for (const l of fs.lignes) for (const e of l.elements) if (e.id === id) return { e, l }
  return null
}

/** The organ with that id and the service line that carries it. */
export function chercherOrgane(fs: SchemaSim, id: string | null | undefined): { e: OrganeSim; l: ServiceSim } | null {
  for (const l of fs.services ?? []) for (const e of l.elements ?? []) if (e.id === id) return { e, l }
  return null
}

export const operationsDe = (fs: SchemaSim, noeud: string): OperationSim[] =>
  (fs.operations ?? []).filter((operation) => operation.noeuds.includes(noeud))
