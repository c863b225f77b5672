export { default as DialogueMesAppareils } from './composants/DialogueMesAppareils.svelte'
