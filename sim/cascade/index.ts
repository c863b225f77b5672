export { moteurArretAmont } from './moteur_arret_amont.ts'
export { moteurCascade } from './moteur_cascade.ts'
