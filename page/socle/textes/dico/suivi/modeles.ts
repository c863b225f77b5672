import type { Dico } from '../../types.ts'

/** Machine models. */
export const modeles = {
  navModeles: ['Modèles de machines', 'Machine models'],
  moTitre: ['Modèles de machines et de capteurs', 'Machine and sensor models'],
  moSous: [
    "Les gabarits de points de vos équipements : grandeurs, unités, adresses, alarmes et formules. Appliqué à un appareil, un modèle crée tous ses points d'un coup.",
    'Point templates of your equipment: quantities, units, addresses, alarms and formulas. Applied to a device, a model creates all its points at once.',
  ],
  moGrandeurs: ['grandeurs', 'quantities'],
  moNouveau: ['Nouveau modèle', 'New model'],
  moBiblio: ['Reprendre les modèles livrés manquants', 'Restore missing supplied models'],
  moBiblioFaite: ['{n} modèle(s) livré(s) remis', '{n} supplied model(s) restored'],
  moCopie: ['copie', 'copy'],
  moNomFr: ['Nom (français)', 'Name (French)'],
  moNomEn: ['Nom (anglais)', 'Name (English)'],
  moDescription: ['Description', 'Description'],
  moAide: [
    "Adresses RELATIVES : Modbus = décalage du registre par rapport à la base de l'appareil ; MQTT et OPC UA = « {base} » remplacé par la base donnée à l'application. Dans une formule, {.code} désigne une grandeur du même appareil.",
    'RELATIVE addresses: Modbus = register offset from the device base; MQTT and OPC UA = “{base}” replaced by the base given when applying. In a formula, {.code} is a quantity of the same device.',
  ],
  moCode: ['Code', 'Code'],
  moUnite: ['Unité', 'Unit'],
  moModbus: ['Modbus (fonction + décalage, type, échelle)', 'Modbus (function + offset, type, scale)'],
  moMqtt: ['Sujet MQTT', 'MQTT topic'],
  moOpcua: ['Nœud OPC UA', 'OPC UA node'],
  moDecalageReg: ['Décalage du registre par rapport à la base', 'Register offset from the base'],
  moAjouter: ['Ajouter une grandeur', 'Add a quantity'],
  moEnregistrer: ['Enregistrer le modèle', 'Save model'],
  moDupliquer: ['Dupliquer', 'Duplicate'],
  moAppliquer: ['Appliquer à un appareil', 'Apply to a device'],
  moSupprimerQ: [
    'Supprimer le modèle « {n} » ? Les points déjà créés restent.',
    'Delete model “{n}”? Points already created remain.',
  ],
  moSansInstallation: [
    "Créez d'abord une installation réelle (Modbus, MQTT, OPC UA ou saisie manuelle) pour appliquer un modèle.",
    'First create a real installation (Modbus, MQTT, OPC UA or manual entry) to apply a model.',
  ],
  moAppliquerTitre: ['Appliquer « {n} »', 'Apply “{n}”'],
  moRepere: ["Repère de l'appareil", 'Device tag'],
  moBaseModbus: ["Registre de base de l'appareil", 'Device base register'],
  moBaseTexte: ['Base des adresses ({base})', 'Address base ({base})'],
  moRemplacer: ["Remplacer les points du même nom s'ils existent", 'Replace points with the same name if they exist'],
  moAppliquerAide: [
    "Tous les points sont créés, ou aucun si l'un est refusé. Ils portent le repère dans leur nom et se rattachent à l'appareil du synoptique.",
    'All points are created, or none if one is refused. They carry the tag in their name and attach to the synoptic device.',
  ],
  moApplique: ['{n} point(s) créé(s)', '{n} point(s) created'],
  moPointsCrees: ['{n} point(s) créé(s)', '{n} point(s) created'],
} satisfies Dico
