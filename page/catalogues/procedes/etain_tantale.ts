import { tx } from '#commun/index.ts'
import { procede, txs } from '../saisie.ts'
import type { ProcedeType } from '../types.ts'

export const etainTantale: readonly ProcedeType[] = [
  procede({
    id: 'cassiterite_laverie',
    nom: tx('Laverie de cassitérite', 'Cassiterite washing plant'),
    famille: 'etain_tantale',
    resume: tx(
      "Deux fois et demie plus lourde que le quartz, la cassitérite reste au fond du jig et sur la table pendant que l'eau emporte les sables. L'aimant ôte ensuite le fer et le coltan ; le concentré séché part en sacs scellés.",
      'Two and a half times as heavy as quartz, cassiterite stays in the jig and on the table while the water carries the sand away. The magnet then removes iron and coltan; the dried concentrate leaves in sealed bags.',
    ),
    matiere: tx('Gravier et minerai à cassitérite', 'Cassiterite gravel and ore'),
    produit: tx("Concentré à 60-70 % d'étain, en sacs scellés", 'Concentrate of 60-70% tin, in sealed bags'),
    volume: tx('5 à 50 t de gravier par jour', '5 to 50 t of gravel per day'),
    cles: txs(
      'étain; cassitérite; laverie; jig; gravier; alluvion; sacs scellés; Kivu; Maniema',
      'tin; cassiterite; washing plant; jig; gravel; alluvium; sealed bags; Kivu; Maniema',
    ),
    postes: [
      ['mn_reception_tv', 'mn_a_bascule_sac', tx('Pesée des sacs', 'Bag weighing')],
      ['mn_stockage_tv', 'mn_a_magasin_petit', tx('Dépôt du minerai', 'Ore store')],
      ['mn_concassage_primaire', 'mn_a_concasseur_machoires_petit', tx('Concassage des blocs', 'Lump crushing')],
      ['mn_criblage', 'mn_trommel', tx('Débourbage au trommel', 'Trommel scrubbing')],
      ['mn_gravimetrie', 'mn_a_jig_petit', tx('Dégrossissage au jig', 'Roughing in the jig')],
      ['mn_gravimetrie', 'mn_a_table_petite', tx('Finition à la table', 'Finishing on the table')],
      [
        'mn_magnetique',
        'mn_a_separateur_magnetique_petit',
        tx('Retrait du fer et du coltan', 'Iron and coltan removal'),
      ],
      ['mn_sechage', 'mn_a_aire_sechage', tx('Séchage au soleil', 'Sun drying')],
      ['mn_echantillonnage', 'mn_a_echantillonnage_manuel', tx("Prise d'échantillon", 'Sampling')],
      ['mn_ensachage', 'mn_a_ensachage_manuel', tx('Mise en sacs scellés', 'Filling of sealed bags')],
      ['mn_expedition', 'mn_a_magasin_petit', tx('Lots prêts à vendre', 'Lots ready for sale')],
    ],
  }),
  procede({
    id: 'coltan_laverie',
    nom: tx('Concentré de coltan (tantalite-columbite)', 'Coltan concentrate (tantalite-columbite)'),
    famille: 'etain_tantale',
    resume: tx(
      "Spirale et table retirent les sables. Séché, le concentré passe à l'aimant, qui attire le coltan et laisse la cassitérite, aussi lourde que lui ; la haute tension écarte enfin le zircon et la monazite radioactive.",
      'Spiral and table remove the sand. Once dry, the concentrate passes the magnet, which attracts the coltan and leaves the equally heavy cassiterite; high voltage finally rejects the zircon and the radioactive monazite.',
    ),
    matiere: tx('Alluvions et gravier à coltan', 'Coltan alluvium and gravel'),
    produit: tx("Concentré à 25-35 % d'oxyde de tantale", 'Concentrate of 25-35% tantalum oxide'),
    volume: tx('2 à 25 t de gravier par jour', '2 to 25 t of gravel per day'),
    cles: txs(
      'coltan; tantale; niobium; tantalite; columbite; laverie; comptoir; Masisi',
      'coltan; tantalum; niobium; tantalite; columbite; washing plant; buying post; Masisi',
    ),
    postes: [
      ['mn_reception_tv', 'mn_a_bascule_sac', tx('Pesée des sacs', 'Bag weighing')],
      ['mn_criblage', 'mn_a_crible_vibrant_petit', tx('Criblage à 1 mm', 'Screening at 1 mm')],
      ['mn_gravimetrie', 'mn_a_spirale_petite', tx('Dégrossissage en spirale', 'Roughing in the spiral')],
      ['mn_gravimetrie', 'mn_a_table_petite', tx('Finition à la table', 'Finishing on the table')],
      ['mn_sechage', 'mn_a_secheur_petit', tx('Séchage avant le tri', 'Drying before separation')],
      ['mn_magnetique', 'mn_a_separateur_magnetique_petit', tx("Tri à l'aimant", 'Magnetic sorting')],
      ['mn_electrostatique', 'mn_separateur_electrostatique', tx('Tri sous haute tension', 'High-voltage sorting')],
      ['mn_echantillonnage', 'mn_pulverisateur_labo', tx("Broyage de l'échantillon", 'Sample grinding')],
      ['mn_ensachage', 'mn_a_ensachage_manuel', tx('Mise en sacs scellés', 'Filling of sealed bags')],
      ['mn_expedition', 'mn_a_magasin_petit', tx('Lots prêts à vendre', 'Lots ready for sale')],
    ],
  }),
  procede({
    id: 'wolframite_laverie',
    nom: tx('Concentré de wolframite', 'Wolframite concentrate'),
    famille: 'etain_tantale',
    resume: tx(
      "La wolframite se brise en poudre bien avant le quartz qui la porte : on broie peu et on lave aussitôt. Jig et table la concentrent, un champ magnétique fort l'attire et laisse la cassitérite.",
      'Wolframite breaks to powder well before the quartz that carries it: grind little and wash at once. Jig and table concentrate it, a strong magnetic field attracts it and leaves the cassiterite.',
    ),
    matiere: tx('Minerai de wolframite, en filons de quartz', 'Wolframite ore, from quartz veins'),
    produit: tx("Concentré à 60-68 % d'oxyde de tungstène", 'Concentrate of 60-68% tungsten oxide'),
    volume: tx('2 à 20 t de minerai par jour', '2 to 20 t of ore per day'),
    cles: txs(
      'tungstène; wolfram; wolframite; quartz; laverie; filon; jig; Kivu',
      'tungsten; wolfram; wolframite; quartz; washing plant; vein; jig; Kivu',
    ),
    postes: [
      ['mn_reception_tv', 'mn_tremie_grizzly', tx('Réception sur grille', 'Intake over the grizzly')],
      ['mn_concassage_primaire', 'mn_a_concasseur_machoires_petit', tx('Concassage du quartz', 'Quartz crushing')],
      ['mn_broyage_boulets', 'mn_a_broyeur_boulets_petit', tx('Broyage ménagé', 'Gentle grinding')],
      ['mn_hydrocyclone', 'mn_a_hydrocyclone_petit', tx('Retrait des boues', 'Slimes removal')],
      ['mn_gravimetrie', 'mn_a_jig_petit', tx('Dégrossissage au jig', 'Roughing in the jig')],
      ['mn_gravimetrie', 'mn_a_table_petite', tx('Finition à la table', 'Finishing on the table')],
      ['mn_magnetique', 'mn_whims', tx('Séparation de la cassitérite', 'Separation from cassiterite')],
      ['mn_sechage', 'mn_a_secheur_petit', tx('Séchage du concentré lavé', 'Washed concentrate drying')],
      ['mn_ensachage', 'mn_a_ensachage_manuel', tx('Mise en sacs scellés', 'Filling of sealed bags')],
      ['mn_expedition', 'mn_a_magasin_petit', tx('Lots prêts à vendre', 'Lots ready for sale')],
    ],
  }),
  procede({
    id: 'etain_fonderie',
    nom: tx("Lingots d'étain (fonderie de concentrés)", 'Tin ingots (concentrate smelter)'),
    famille: 'etain_tantale',
    resume: tx(
      "Les concentrés achetés sont échantillonnés, puis grillés pour chasser soufre et arsenic. Fondus à 1 200 °C avec du charbon, ils donnent l'étain brut, affiné et coulé en lingots ; la scorie garde le reste du métal.",
      'Purchased concentrates are sampled, then roasted to drive off sulphur and arsenic. Smelted with coal at 1,200 °C they give crude tin, which is refined and cast into ingots; the slag keeps the rest of the metal.',
    ),
    matiere: tx('Concentrés de cassitérite', 'Cassiterite concentrates'),
    produit: tx("Lingots de 25 kg à 99,9 % d'étain", '25 kg ingots of 99.9% tin'),
    volume: tx('10 à 100 t de concentré par jour', '10 to 100 t of concentrate per day'),
    cles: txs(
      'étain; lingot; fonderie; cassitérite; étain affiné; brasure; scorie',
      'tin; ingot; smelter; cassiterite; refined tin; solder; slag',
    ),
    postes: [
      ['mn_reception_tv', 'mn_pont_bascule', tx('Pesée des camions', 'Truck weighing')],
      ['mn_echantillonnage', 'mn_diviseur_rotatif', tx('Échantillonnage des lots', 'Lot sampling')],
      ['mn_stockage_tv', 'mn_silo_acier', tx('Silo à concentré', 'Concentrate silo')],
      ['mn_grillage', 'mn_four_rotatif_grillage', tx('Grillage (soufre, arsenic)', 'Roasting (sulphur, arsenic)')],
      ['mn_fusion', 'mn_tbrc', tx('Fusion au charbon', 'Smelting with coal')],
      ['mn_affinage', 'mn_four_induction', tx("Affinage de l'étain brut", 'Crude tin refining')],
      ['mn_coulee', 'mn_roue_coulee', tx('Coulée des lingots', 'Ingot casting')],
      ['mn_ensachage', 'mn_cercleuse', tx('Cerclage des lingots', 'Ingot strapping')],
      ['mn_expedition', 'mn_chargeuse_conteneur', tx('Chargement des conteneurs', 'Container loading')],
      [
        'mn_neutralisation',
        'mn_station_neutralisation',
        tx('Neutralisation des eaux de gaz', 'Neutralisation of the gas washings'),
      ],
    ],
    apports: [
      {
        poste: 'Fusion au charbon',
        pct: 25,
        source: tx(
          "Réduction de l'oxyde d'étain : 17 kg de charbon et 8 kg de chaux pour 100 kg de concentré à 70 % d'étain",
          'Reduction of tin oxide: 17 kg of coal and 8 kg of lime per 100 kg of concentrate of 70% tin',
        ),
      },
    ],
  }),
]
