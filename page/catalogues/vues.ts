export { default as DialogueMesAppareils } from './mes_appareils/DialogueMesAppareils.svelte'
