/** Heat: tanks and machines that take it, utility units that give it, and the service circuits between them. */
export { livrerChaleurLot, thermique } from './appareils.ts'
export { type CircuitService, circuit } from './circuits.ts'
export { chauffeCuve, circuitsCuve, debitServiceDefaut, serpentinDefaut } from './cuve.ts'
export { etatUtil } from './etat_util.ts'
export { lignesCircuit } from './services.ts'
export { utilites } from './utilites.ts'
