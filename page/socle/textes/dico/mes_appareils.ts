import type { Dico } from '../types.ts'

/** Personal equipment. */
export const mesAppareils = {
  mesFermer: ['Fermer', 'Close'],
  mesFermerEchap: ['Fermer (Échap)', 'Close (Esc)'],
  mesExporte: ['%d fiche(s) exportée(s).', '%d sheet(s) exported.'],
  mesPlusieurs: ['Ctrl + clic pour en choisir plusieurs.', 'Ctrl + click to choose several.'],
  mesPoste: ['Poste à équiper', 'Station to equip'],
  mesUniteKgh: ['kg/h : kilogrammes par heure (débit)', 'kg/h: kilograms per hour (flow rate)'],
  mesUniteLh: ['L/h : litres par heure (débit)', 'L/h: litres per hour (flow rate)'],
  mesUniteUh: [
    'u/h : unités par heure (débit : bouteilles, sachets…)',
    'u/h: units per hour (flow rate: bottles, sachets…)',
  ],
  mesUnitePalh: ['pal/h : palettes par heure (débit)', 'pal/h: pallets per hour (flow rate)'],
  mesUniteKg: ['kg : capacité de stockage en kilogrammes', 'kg: storage capacity in kilograms'],
  mesUniteL: ['L : capacité de stockage en litres', 'L: storage capacity in litres'],
  mesUnitePal: ['pal : capacité de stockage en palettes', 'pal: storage capacity in pallets'],
  mesLimTitre: ['Limites du produit accepté', 'Accepted product limits'],
  mesLimVisco: ['Viscosité maximale (mPa·s)', 'Maximum viscosity (mPa·s)'],
  mesLimMorceaux: ['Taille maximale des morceaux (mm)', 'Maximum size of pieces (mm)'],
  mesLimSolides: ['Solides en suspension maximum (%)', 'Maximum suspended solids (%)'],
  mesLimTemp: ['Température maximale de service (°C)', 'Maximum service temperature (°C)'],
  mesLimAide: [
    "Facultatif. Ces limites servent à contrôler l'appareil avec le produit qui lui arrive (option « le produit change ici ») : elles passent avant celles du catalogue. Une case vide = pas de contrôle sur ce point. Reprises d'un modèle, elles montrent ce que le catalogue connaît déjà : complétez-les d'après la fiche du constructeur.",
    "Optional. These limits are used to check the equipment against the product reaching it (« the product changes here » option): they take precedence over the catalogue ones. An empty box = no check on that point. Taken from a model, they show what the catalogue already knows: complete them from the manufacturer's sheet.",
  ],
} satisfies Dico
