export { default as GuideModule } from './composants/GuideModule.svelte'
