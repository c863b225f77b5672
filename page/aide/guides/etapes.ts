/*
 * Provides the short guide of the teaching page, where operations are read about and calculated
 * one at a time. Its sections go from purpose to use to traps. The last trap sends the reader to
 * the Workshop, because a calculation made here doesn't pass its flow to the next one. The French
 * and English halves are both built at import, from the same list.
 */
import { tx } from '#commun/index.ts'
import { A_QUOI, ecrire, PIEGES, USAGE } from './ecrire.ts'

/**
 * The Workshop is named in plain words. To make it a link, use the anchor form with data-aide and
 * the id of a help page, such as atelier, in both languages: the test on markup refuses an unknown
 * id or an anchor that one language lacks. That test also fails when a text with a blank in it is
 * the same in French and English, so a new point can't be left untranslated.
 */
export const guideEtapes = ecrire([
  {
    titre: A_QUOI,
    texte: tx(
      "C'est la page <b>pédagogique</b>. Elle range les opérations unitaires du secteur par étape du procédé : séparation, conservation, comminution… Pour chaque opération, vous lisez sa définition, ses méthodes et ses appareillages, puis vous faites les calculs qui la dimensionnent.",
      'This is the <b>teaching</b> page. It sorts the unit operations of the sector by process step: separation, preservation, comminution… For each operation you read its definition, its methods and its equipment, then you do the calculations that size it.',
    ),
  },
  {
    titre: USAGE,
    points: [
      tx(
        "Choisissez une étape en haut de la page, puis une opération. La recherche, elle, porte sur tout le secteur : un mot du nom, de la définition ou d'un calcul suffit.",
        'Choose a step at the top of the page, then an operation. The search covers the whole sector: a word of the name, of the definition or of a calculation is enough.',
      ),
      tx(
        'Avant de calculer, ouvrez le guide du calcul : objectif, symboles et unités, formules, lecture des résultats, exemple chiffré. Changez ensuite une valeur : les résultats suivent aussitôt.',
        'Before you calculate, open the guide of the calculation: purpose, symbols and units, formulas, reading of the results, worked example. Then change a value: the results follow at once.',
      ),
      tx(
        'Les réglages qui changent rarement sont sous « Paramètres avancés ». La virgule et le point marquent tous deux les décimales, et « 1,5×10^-3 » est compris.',
        'Settings that rarely change are under « Advanced parameters ». Comma and point both mark the decimals, and « 1.5×10^-3 » is understood.',
      ),
      tx(
        "Certains calculs tracent leur courbe : distillation, stérilisation, broyage, choix d'une turbine… Elle s'enregistre en SVG pour être retouchée, ou en PNG pour un document.",
        'Some calculations draw their curve: distillation, sterilisation, grinding, choice of a turbine… Save it as SVG to edit it, or as PNG for a document.',
      ),
    ],
  },
  {
    titre: PIEGES,
    points: [
      tx(
        "Chaque champ a son unité, écrite dans son libellé : des kilowatts saisis à la place de watts faussent tout sans qu'aucun message n'apparaisse.",
        'Each field has its unit, written in its label: kilowatts entered instead of watts make everything wrong without any message.',
      ),
      tx(
        "Un calcul ignore les autres. Pour que le débit passe d'une opération à la suivante, composez la ligne dans l'Atelier.",
        'A calculation ignores the others. To carry the flow from one operation to the next, build the line in the Workshop.',
      ),
    ],
  },
])
