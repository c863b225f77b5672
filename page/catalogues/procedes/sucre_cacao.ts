import { tx } from '#commun/index.ts'
import { procede, txs } from '../saisie.ts'
import type { ProcedeType } from '../types.ts'

export const sucreCacao: readonly ProcedeType[] = [
  procede({
    id: 'sucre_canne',
    nom: tx('Sucre de canne cristallisé', 'Crystallised cane sugar'),
    famille: 'sucre_cacao',
    resume: tx(
      "L'eau chaude épuise la canne défibrée ; le jus chaulé se clarifie, puis s'évapore en sirop. Le sucre cristallise sous vide, la turbine le sépare de sa mélasse, et il est séché avant le sac. La bagasse chauffe la chaudière.",
      'Hot water exhausts the shredded cane; the limed juice clears, then evaporates to a syrup. Sugar crystallises under vacuum, the centrifuge parts it from its molasses, and it is dried before bagging. The bagasse fires the boiler.',
    ),
    matiere: tx('Cannes fraîches, coupées depuis moins de 24 h', 'Fresh cane, cut less than 24 h ago'),
    produit: tx('Sucre roux ou blanc en sachets de 1 kg', 'Brown or white sugar in 1 kg bags'),
    volume: tx('10 à 40 t de cannes par jour', '10 to 40 t of cane per day'),
    cles: txs(
      'sucre; canne; sucrerie; mélasse; bagasse; cristallisation; turbinage',
      'sugar; cane; sugar mill; molasses; bagasse; crystallisation; centrifuging',
    ),
    postes: [
      ['reception', 'pont_bascule', tx('Pesée des camions', 'Truck weighing')],
      ['broyage_op', 'broyeur_couteaux', tx('Défibrage des cannes', 'Cane shredding')],
      ['extraction_op', 'extracteur_bande', tx('Diffusion du sucre', 'Sugar diffusion')],
      ['melange_op', 'melangeur_statique', tx('Chaulage du jus', 'Juice liming')],
      ['decantation_op', 'decanteur_gravitaire', tx('Clarification du jus chaulé', 'Clarification of the limed juice')],
      ['evaporation_op', 'evaporateur_film_tombant', tx('Évaporation en sirop', 'Evaporation to syrup')],
      ['evaporation_op', 'concentrateur_vide_batch', tx('Cristallisation sous vide', 'Vacuum crystallisation')],
      ['centrifugation_op', 'centrifugeuse_panier', tx('Turbinage', 'Centrifuging')],
      ['sechage_op', 'lit_fluidise', tx('Séchage du sucre', 'Sugar drying')],
      ['tamisage_op', 'tamiseur_vibrant', tx('Tamisage du sucre', 'Sugar sieving')],
      ['emballage', 'ensacheuse_vffs', tx('Ensachage', 'Bagging')],
      ['stockage_pf', 'entrepot_ambiant', tx('Stockage ambiant', 'Ambient storage')],
    ],
  }),
  procede({
    id: 'cafe_torrefie',
    nom: tx('Café torréfié moulu', 'Roasted ground coffee'),
    famille: 'sucre_cacao',
    resume: tx(
      "Le café vert trié est torréfié un quart d'heure à 210 °C, où il perd 15 % de son poids en eau et en gaz. Moulu puis reposé quelques heures pour dégazer, il est mis en sachets à valve : fermé plus tôt, le paquet gonfle.",
      'Sorted green coffee is roasted for a quarter of an hour at 210 °C, losing 15% of its weight as water and gas. Ground, then rested for a few hours to degas, it is packed in valve bags: closed any earlier, the pack swells.',
    ),
    matiere: tx('Café vert en sacs de 60 kg', 'Green coffee in 60 kg bags'),
    produit: tx('Café moulu en sachets de 250 g', 'Ground coffee in 250 g bags'),
    volume: tx('1 à 20 t de café vert par jour', '1 to 20 t of green coffee per day'),
    cles: txs(
      'café; torréfaction; moulu; arabica; robusta; espresso; brûlerie',
      'coffee; roasting; ground; arabica; robusta; espresso; coffee roastery',
    ),
    postes: [
      ['triage', 'trieur_optique', tx('Tri des grains défectueux', 'Removal of defective beans')],
      ['cuisson', 'torrefacteur_tambour', tx('Torréfaction', 'Roasting')],
      ['broyage_op', 'broyeur_cylindres', tx('Mouture du café', 'Coffee grinding')],
      ['emballage', 'ensacheuse_vffs', tx('Ensachage', 'Bagging')],
      ['etiquetage', 'marqueur_jet_encre', tx('Datage', 'Date coding')],
      ['palettisation_op', 'banderoleuse', tx('Banderolage des palettes', 'Pallet wrapping')],
      ['stockage_pf', 'entrepot_ambiant', tx('Stockage ambiant', 'Ambient storage')],
    ],
  }),
  procede({
    id: 'pate_cacao',
    nom: tx('Pâte et beurre de cacao', 'Cocoa liquor and butter'),
    famille: 'sucre_cacao',
    resume: tx(
      "Les fèves torréfiées sont concassées et leurs coques écartées. Les meules fondent les éclats en pâte ; une part est vendue telle quelle, l'autre pressée à chaud laisse son beurre et un tourteau à moudre en poudre.",
      'Roasted beans are cracked and their shells removed. Stone mills melt the nibs into liquor; part is sold as it is, the rest is pressed hot and leaves its butter and a cake to be ground into powder.',
    ),
    matiere: tx('Fèves de cacao fermentées et séchées', 'Fermented and dried cocoa beans'),
    produit: tx('Pâte et beurre en cartons de 25 kg', 'Liquor and butter in 25 kg cases'),
    volume: tx('5 à 30 t de fèves par jour', '5 to 30 t of beans per day'),
    cles: txs(
      'cacao; fèves de cacao; beurre de cacao; masse de cacao; tourteau; chocolat; torréfaction',
      'cocoa beans; whole cocoa beans; cocoa butter; cocoa mass; oilcake; chocolate; roasting',
    ),
    postes: [
      ['triage', 'crible_rotatif', tx('Nettoyage des fèves', 'Bean cleaning')],
      ['cuisson', 'torrefacteur_tambour', tx('Torréfaction', 'Roasting')],
      ['broyage_op', 'broyeur_cylindres', tx('Concassage des fèves', 'Bean cracking')],
      ['tamisage_op', 'crible_rotatif', tx('Retrait des coques', 'Shell removal')],
      ['broyage_op', 'moulin_meules', tx('Broyage en pâte', 'Grinding to liquor')],
      ['filtration_op', 'filtre_presse', tx('Pressage du beurre', 'Butter pressing')],
      ['dosage', 'doseuse_piston', tx('Coulée en cartons', 'Pouring into cases')],
      ['stockage_pf', 'entrepot_ambiant', tx('Stockage ambiant', 'Ambient storage')],
    ],
  }),
  procede({
    id: 'chocolat',
    nom: tx('Chocolat', 'Chocolate'),
    famille: 'sucre_cacao',
    resume: tx(
      "Pâte, beurre et sucre sont affinés à 20 µm, taille que la langue ne sent plus, puis brassés au chaud une journée pour chasser l'acidité. Refroidi à 31 °C avant le moule, le chocolat brille et casse net.",
      'Liquor, butter and sugar are refined to 20 µm, too fine for the tongue to feel, then stirred warm for a day to drive off acidity. Cooled to 31 °C before moulding, the chocolate shines and snaps cleanly.',
    ),
    matiere: tx('Pâte de cacao, beurre de cacao et sucre', 'Cocoa liquor, cocoa butter and sugar'),
    produit: tx('Tablettes de 50 à 100 g', '50 to 100 g bars'),
    volume: tx("0,5 à 10 t d'ingrédients par jour", '0.5 to 10 t of ingredients per day'),
    cles: txs(
      'chocolat; tablettes; conchage; tempérage; cacao; confiserie; moulage',
      'chocolate; bars; conching; tempering; cocoa beans; confectionery; moulding',
    ),
    postes: [
      ['melange_op', 'marmite_double_enveloppe', tx('Mélange des ingrédients', 'Mixing of the ingredients')],
      ['broyage_op', 'broyeur_cylindres', tx('Affinage à 20 µm', 'Refining to 20 µm')],
      ['melange_op', 'marmite_double_enveloppe', tx('Conchage', 'Conching')],
      ['melange_op', 'melangeur_statique', tx('Tempérage', 'Tempering')],
      ['dosage', 'doseuse_piston', tx('Moulage des tablettes', 'Bar moulding')],
      ['triage', 'rayons_x', tx('Contrôle aux rayons X', 'X-ray inspection')],
      ['emballage', 'map_flowpack', tx('Mise sous film', 'Film wrapping')],
      ['emballage', 'encartonneuse', tx('Mise en cartons', 'Case packing')],
      ['stockage_pf', 'entrepot_ambiant', tx('Stockage ambiant', 'Ambient storage')],
    ],
  }),
]
