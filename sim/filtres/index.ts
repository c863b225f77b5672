export { moteurFiltre } from './moteur_filtre.ts'
