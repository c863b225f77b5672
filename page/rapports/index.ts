export * from './classeur/index.ts'
