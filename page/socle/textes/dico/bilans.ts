import type { Dico } from '../types.ts'

/** Balances. */
export const bilans = {
  blRetour: ['Tous les bilans', 'All balances'],
  blOuvrir: ["Ouvrir l'outil", 'Open the tool'],
  blVide: ['vide : à calculer', 'empty: to be calculated'],
  blAide: [
    'Laissez vide la seule case inconnue ; écrivez 0 dans les cases inutilisées.',
    'Leave only the unknown box empty; write 0 in the unused boxes.',
  ],
  blFichierIllisible: ["Le fichier n'a pas pu être lu.", 'The file could not be read.'],
  blExportLien: ['Fichier de résidus écrit', 'Tailings file written'],
  blGs: [
    'Densité des grains invalide : le fichier de résidus ne peut pas être écrit.',
    'Invalid grain density: the tailings file cannot be written.',
  ],
  blFicGlobal: ['bilan_global', 'overall_balance'],
  blFicComposant: ['bilan_composant', 'component_balance'],
  blFicEnergie: ['bilan_energie', 'energy_balance'],
  blFicReconc: ['reconciliation', 'reconciliation'],
  blFicMine: ['liaison-mine', 'mine-link'],
  rcDepart: ['Départ', 'From'],
  rcArrivee: ['Arrivée', 'To'],
  rcDebit: ['Débit', 'Flow'],
  rcValeur: ['valeur', 'value'],
  rcTeneur: ['teneur', 'grade'],
  rcEcart: ['Écart', 'Deviation'],
  rcNonMesure: ['non mesuré', 'not measured'],
  rcDefaut: ['par défaut', 'default'],
  rcExterieur: ['extérieur', 'outside'],
  rcAideNoeud: [
    'Nom du nœud (appareil, étage) ; « - » ou vide = extérieur du circuit',
    'Node name (unit, stage); « - » or empty = outside the circuit',
  ],
  rcAideEcart: [
    "Écart-type de la mesure, dans l'unité de la valeur ou en % (ex. « 2 % ») ; vide = valeur par défaut",
    'Standard deviation of the measurement, in the unit of the value or in % (e.g. « 2 % »); empty = default value',
  ],
  rcAjouter: ['Ajouter un courant', 'Add a stream'],
  rcRetirer: ['Retirer ce courant', 'Remove this stream'],
  rcCourants: ['Courants mesurés', 'Measured streams'],
  rcCourant: ['Courant', 'Stream'],
  rcTableau: ['Tableau', 'Table'],
  rcTexte: ['Texte (coller depuis Excel)', 'Text (paste from Excel)'],
} satisfies Dico
