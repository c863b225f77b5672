import { tx } from '#commun/index.ts'
import { procede, txs } from '../saisie.ts'
import type { ProcedeType } from '../types.ts'

/** Water and effluents of every sector. */
export const eauEffluents: readonly ProcedeType[] = [
  procede({
    id: 'eu_eau_centrale',
    nom: tx("Eau déminéralisée d'une centrale à vapeur", 'Demineralised water for a steam power plant'),
    famille: 'eau_effluents',
    resume: tx(
      "L'eau de rivière est clarifiée puis filtrée. L'osmose lui ôte 98 % de ses sels, les résines le reste, et le dégazeur son oxygène : sous 80 bar, un milligramme de silice par litre suffit à encrasser la turbine.",
      'River water is clarified and filtered. Reverse osmosis removes 98% of its salts, the resins the rest, and the deaerator its oxygen: at 80 bar, one milligram of silica per litre is enough to foul the turbine.',
    ),
    matiere: tx('Eau de rivière ou de lac', 'River or lake water'),
    produit: tx('Eau dégazée sous 0,2 µS/cm', 'Deaerated water below 0.2 µS/cm'),
    volume: tx("100 à 5 000 m³ d'eau brute par jour", '100 to 5,000 m³ of raw water per day'),
    cles: txs(
      'eau; déminéralisée; chaudière; osmose; résines; silice; dégazeur; centrale',
      'water; demineralised; boiler; osmosis; resins; silica; deaerator; power station',
    ),
    postes: [
      ['eu_eau_brute', 'eu_pompe_eau_brute', tx("Pompage de l'eau brute", 'Raw water pumping')],
      ['eu_eau_brute', 'eu_clarificateur_centrale', tx('Clarification', 'Clarification')],
      ['eu_eau_brute', 'eu_filtre_sable_centrale', tx('Filtration sur sable', 'Sand filtration')],
      ['eu_eau_chaudiere', 'eu_osmose_inverse_chaudiere', tx('Osmose inverse', 'Reverse osmosis')],
      ['eu_eau_chaudiere', 'eu_demineralisation', tx('Déminéralisation', 'Demineralisation')],
      ['eu_eau_chaudiere', 'eu_degazeur_thermique', tx('Dégazage', 'Deaeration')],
      ['eu_rejets', 'eu_bassin_purges', tx('Bassin de neutralisation', 'Neutralisation basin')],
    ],
    quantite_type: 480000,
    duree_type: 24,
  }),
  procede({
    id: 'eau_process_usine',
    nom: tx("Production d'eau de procédé", 'Process water production'),
    famille: 'eau_effluents',
    resume: tx(
      "Le chlore fait précipiter le fer de l'eau de forage, que le sable arrête ; les résines ôtent le calcaire, l'osmoseur les sels. Une bâche d'un jour et un surpresseur alimentent l'usine, même pendant un lavage de filtre.",
      'Chlorine makes the iron in the borehole water precipitate and sand stops it; resins take out the hardness, reverse osmosis the salts. A one-day tank and a booster set supply the factory, even while a filter is being washed.',
    ),
    matiere: tx('Eau de forage ferrugineuse et dure', 'Hard, iron-bearing borehole water'),
    produit: tx("Eau douce et potable pour toute l'usine", 'Soft drinking-quality water for the factory'),
    volume: tx('50 à 1 000 m³ par jour', '50 to 1,000 m³ per day'),
    cles: txs(
      'eau; procédé; osmose; adoucisseur; forage; filtration; chaudière; potable',
      'water; process; osmosis; softener; borehole; filtration; boiler; drinking water',
    ),
    postes: [
      ['eau_captage', 'eau_forage_pompe', tx("Pompage de l'eau brute", 'Raw water pumping')],
      ['eau_desinfection', 'eau_chloration', tx("Chloration de l'eau brute", 'Raw water chlorination')],
      ['eau_clarification', 'eau_filtre_sable_pression', tx('Filtration sur sable', 'Sand filtration')],
      ['eau_affinage', 'eau_adoucisseur_resines', tx('Adoucissement', 'Softening')],
      ['eau_affinage', 'eau_osmose_industrielle', tx('Osmose inverse', 'Reverse osmosis')],
      ['eau_desinfection', 'eau_uv', tx('Désinfection aux ultraviolets', 'Ultraviolet disinfection')],
      ['eau_desinfection', 'eau_bache_stockage', tx("Réserve d'eau traitée", 'Treated water reserve')],
      ['eau_desinfection', 'eau_surpresseur', tx("Distribution dans l'usine", 'Distribution in the factory')],
    ],
  }),
  procede({
    id: 'step_agroalimentaire',
    nom: tx("Station d'épuration d'une usine agroalimentaire", 'Effluent treatment plant of a food factory'),
    famille: 'eau_effluents',
    resume: tx(
      "Grille et tamis arrêtent les morceaux, le bassin tampon lisse le débit et le pH, la flottation retire les graisses. Les bactéries mangent ce qui est dissous ; l'eau décantée est mesurée au rejet, et les boues sont pressées.",
      'Screens stop the pieces, the balancing tank evens out flow and pH, flotation takes off the fat. Bacteria eat what is dissolved; the settled water is metered at the outfall, and the sludge is pressed.',
    ),
    matiere: tx("Effluents d'abattoir, de laiterie ou de conserverie", 'Abattoir, dairy or cannery effluent'),
    produit: tx('Eau épurée au rejet, boues pelletables', 'Treated water for discharge, spadeable sludge'),
    volume: tx("50 à 1 000 m³ d'effluent par jour", '50 to 1,000 m³ of effluent per day'),
    cles: txs(
      'épuration; effluent; eaux usées; boues activées; DCO; rejet; flottation; graisses',
      'wastewater treatment; effluent; wastewater; activated sludge; COD; discharge; flotation; grease',
    ),
    postes: [
      ['effluent_pretraitement', 'ef_degrilleur', tx('Dégrillage', 'Bar screening')],
      ['effluent_pretraitement', 'ef_tamis_rotatif', tx('Tamisage fin', 'Fine screening')],
      ['effluent_pretraitement', 'ef_bassin_tampon', tx('Bassin tampon', 'Balancing tank')],
      [
        'effluent_physico',
        'ef_coagulation_floculation',
        tx('Coagulation et floculation', 'Coagulation and flocculation'),
      ],
      ['effluent_physico', 'ef_flottation_daf', tx('Flottation des graisses', 'Fat flotation')],
      ['effluent_biologique', 'ef_boues_activees', tx('Boues activées', 'Activated sludge')],
      ['effluent_biologique', 'ef_decanteur_secondaire', tx('Clarification', 'Clarification')],
      ['effluent_rejet', 'ef_preleveur_debitmetre', tx('Contrôle du rejet', 'Discharge monitoring')],
      ['effluent_boues', 'ef_epaississeur_boues', tx('Épaississement des boues', 'Sludge thickening')],
      ['effluent_boues', 'ef_filtre_presse_boues', tx('Pressage des boues', 'Sludge pressing')],
    ],
  }),
  procede({
    id: 'mn_eau_circuit',
    nom: tx("Circuit d'eau d'une usine de traitement", 'Water circuit of a processing plant'),
    famille: 'eau_effluents',
    resume: tx(
      "L'eau pompée de la mine et celle du parc à résidus sont neutralisées à la chaux : les métaux précipitent et décantent. L'eau clarifiée retourne au broyage ; la rivière ne fournit que ce qui s'évapore ou reste dans les résidus.",
      'Water pumped from the mine and from the tailings dam is neutralised with lime: the metals precipitate and settle. The clarified water returns to the mill; the river supplies only what evaporates or stays in the tailings.',
    ),
    matiere: tx('Eau de mine et eau du parc à résidus', 'Mine water and water from the tailings dam'),
    produit: tx('Eau claire pour le broyage et la flottation', 'Clear water for grinding and flotation'),
    volume: tx("2 000 à 50 000 m³ d'eau par jour", '2,000 to 50,000 m³ of water per day'),
    cles: txs(
      'eau; eau recyclée; exhaure; drainage acide; neutralisation; chaux; métaux; parc à résidus',
      'water; recycled water; dewatering; acid drainage; neutralisation; lime; metals; tailings dam',
    ),
    postes: [
      ['mn_eau_captage', 'mn_pompe_exhaure', tx('Exhaure de la mine', 'Mine dewatering')],
      ['mn_residus', 'mn_parc_residus', tx('Eau décantée du parc', 'Settled tailings water')],
      ['mn_neutralisation', 'mn_station_neutralisation', tx('Neutralisation à la chaux', 'Lime neutralisation')],
      ['mn_effluent_physico', 'mn_ef_reacteur_metaux', tx('Précipitation des métaux', 'Metal precipitation')],
      ['mn_eau_process', 'mn_eau_decanteur', tx('Clarification', 'Clarification')],
      ['mn_recyclage_eau', 'mn_bassin_reprise', tx("Bassin d'eau de l'usine", 'Plant water pond')],
    ],
  }),
  procede({
    id: 'pg_step_raffinerie',
    nom: tx("Station de traitement d'une raffinerie", 'Effluent treatment plant of a refinery'),
    famille: 'eau_effluents',
    resume: tx(
      "L'huile libre est écumée dans le séparateur, les fines gouttes remontent avec les bulles du flottateur. Les bactéries détruisent les phénols, le charbon retient le reste ; les boues huileuses sont épaissies à part.",
      'Free oil is skimmed in the separator, fine droplets rise with the bubbles of the flotation unit. Bacteria destroy the phenols, carbon retains the rest; the oily sludge is thickened separately.',
    ),
    matiere: tx('Eaux huileuses et eaux de pluie souillées', 'Oily water and contaminated rainwater'),
    produit: tx("Eau rejetée à moins de 10 mg/L d'huile", 'Water discharged with less than 10 mg/L of oil'),
    volume: tx("500 à 10 000 m³ d'eau par jour", '500 to 10,000 m³ of water per day'),
    cles: txs(
      'eaux huileuses; raffinerie; déshuilage; API; flottation; boues activées; phénols; rejet',
      'oily water; refinery; oil removal; API; flotation; activated sludge; phenols; discharge',
    ),
    postes: [
      ['pg_eaux_huileuses', 'pg_separateur_api', tx('Séparateur API', 'API separator')],
      ['pg_eaux_huileuses', 'pg_flottation_air_dissous', tx('Flottation des fines gouttes', 'Fine droplet flotation')],
      ['pg_eaux_acides', 'pg_bac_tampon_eaux_acides', tx('Bac tampon des eaux acides', 'Sour water buffer tank')],
      ['pg_eaux_acides', 'pg_strippeur_eaux_acides', tx('Strippage des eaux acides', 'Sour water stripping')],
      ['pg_effluent_biologique', 'pg_ef_boues_activees', tx('Boues activées', 'Activated sludge')],
      ['pg_eaux_huileuses', 'pg_filtre_sable', tx('Filtration sur sable', 'Sand filtration')],
      ['pg_effluent_biologique', 'pg_ef_charbon_actif', tx('Finition au charbon actif', 'Activated carbon polishing')],
      ['pg_effluent_boues', 'pg_ef_epaississeur_boues', tx('Épaississement des boues', 'Sludge thickening')],
    ],
  }),
]
