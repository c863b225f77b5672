import { tx } from '#commun/index.ts'
import { procede, txs } from '../saisie.ts'
import type { ProcedeType } from '../types.ts'

export const thermique: readonly ProcedeType[] = [
  procede({
    id: 'th_groupes_site_isole',
    nom: tx("Centrale diesel d'un site isolé", 'Diesel power plant for an isolated site'),
    famille: 'thermique',
    resume: tx(
      "Deux groupes se partagent la charge d'une mine ou d'un chantier loin du réseau ; le second s'arrête aux heures creuses. La grande cuve reçoit le camion, le réservoir journalier laisse l'eau du gazole se déposer.",
      'Two sets share the load of a mine or a construction site far from the grid; the second stops in slack hours. The large tank takes the truckload, the day tank lets the water in the diesel settle.',
    ),
    matiere: tx('Gazole livré par camion', 'Diesel delivered by truck'),
    produit: tx('Courant à 400 V, 20 heures par jour', '400 V power, 20 hours a day'),
    volume: tx('100 kW à 2 MW', '100 kW to 2 MW'),
    cles: txs(
      'groupe électrogène; moteur diesel; gazole; site isolé; mine; chantier; camp; hors réseau',
      'generating set; diesel engine; diesel; remote site; mine; site; camp; off-grid',
    ),
    postes: [
      ['eu_combustible', 'eu_cuve_gazole', tx('Cuve de gazole', 'Diesel tank')],
      ['eu_combustible', 'eu_reservoir_journalier', tx('Réservoir journalier', 'Day tank')],
      ['eu_groupe', 'eu_groupe_diesel_moyen', tx('Groupes en parallèle', 'Sets in parallel')],
      ['eu_distribution', 'eu_tgbt', tx('Tableau de couplage', 'Paralleling switchboard')],
      ['eu_compensation', 'eu_batterie_automatique', tx('Condensateurs', 'Capacitors')],
      [
        'eu_transformation',
        'eu_transfo_huile',
        tx('Départ vers les ateliers éloignés', 'Feeder to the remote workshops'),
      ],
    ],
    quantite_type: 2500,
    duree_type: 20,
  }),
  procede({
    id: 'th_secours_usine',
    nom: tx("Secours électrique d'une usine", 'Plant backup power supply'),
    famille: 'thermique',
    resume: tx(
      "À la coupure, l'onduleur tient les automates pendant que le groupe démarre ; dix secondes plus tard l'inverseur lui passe la charge. Le tableau ne garde que les machines dont l'arrêt gâterait la production.",
      'When the grid fails, the UPS carries the controllers while the set starts; ten seconds later the transfer switch hands it the load. The switchboard keeps only the machines whose stop would spoil the production.',
    ),
    matiere: tx('Gazole en cuve sur site', 'Diesel from the tank on site'),
    produit: tx('Courant à 400 V pendant les coupures', '400 V power during outages'),
    volume: tx('50 kW à 2 MW', '50 kW to 2 MW'),
    cles: txs(
      'courant de secours; coupure; délestage; groupe électrogène; onduleur; inverseur; diesel',
      'backup power; outage; load shedding; generating set; UPS; transfer switch; diesel',
    ),
    postes: [
      ['eu_combustible', 'eu_cuve_gazole', tx('Cuve de gazole', 'Diesel tank')],
      ['eu_groupe', 'eu_groupe_diesel_moyen', tx('Groupe de secours', 'Standby set')],
      ['eu_secours', 'eu_inverseur_source', tx('Inverseur réseau-groupe', 'Grid-generator transfer switch')],
      ['eu_secours', 'eu_onduleur', tx('Onduleur des automates', 'UPS for the controllers')],
      ['eu_distribution', 'eu_tgbt', tx('Tableau des départs secourus', 'Switchboard of essential loads')],
    ],
    quantite_type: 200,
    duree_type: 4,
  }),
  procede({
    id: 'th_centrale_conteneurs',
    nom: tx('Centrale modulaire en conteneurs', 'Containerised modular power plant'),
    famille: 'thermique',
    resume: tx(
      "Une dizaine de groupes de 1 MW, livrés en conteneurs et couplés en trois semaines, soutiennent une ville ou une mine. Chacun s'arrête à son tour pour l'entretien ; quand le réseau arrive, ils repartent ailleurs.",
      'About ten 1 MW sets, delivered in containers and connected within three weeks, support a town or a mine. Each stops in turn for maintenance; when the grid arrives, they move on.',
    ),
    matiere: tx('Gazole livré par camions', 'Diesel delivered by trucks'),
    produit: tx('Courant moyenne tension pour une ville', 'Medium-voltage power for a town'),
    volume: tx('2 à 30 MW', '2 to 30 MW'),
    cles: txs(
      'centrale diesel; conteneur; location; urgence; modulaire; groupe électrogène; mine',
      'diesel power station; container; rental; emergency; modular; generating set; mine',
    ),
    postes: [
      ['eu_combustible', 'eu_cuve_gazole', tx('Cuves de gazole', 'Diesel tanks')],
      ['eu_combustible', 'eu_skid_fioul', tx('Filtration et alimentation', 'Filtration and supply')],
      ['eu_groupe', 'eu_centrale_conteneurs', tx('Groupes en conteneurs', 'Sets in containers')],
      ['eu_transformation', 'eu_transfo_elevateur', tx('Transformateur élévateur', 'Step-up transformer')],
      ['eu_distribution', 'eu_cellules_hta', tx('Départ moyenne tension', 'Medium-voltage feeder')],
    ],
    quantite_type: 55200,
    duree_type: 24,
  }),
  procede({
    id: 'th_vapeur_condensation',
    nom: tx('Centrale à vapeur à condensation', 'Condensing steam power plant'),
    famille: 'thermique',
    resume: tx(
      "L'eau déminéralisée et dégazée devient vapeur à 40 bar et 400 °C, se détend dans la turbine jusqu'au vide du condenseur, puis retourne à la chaudière. 40 t de vapeur par heure donnent 9 MW.",
      'Demineralised and deaerated water becomes steam at 40 bar and 400 °C, expands in the turbine down to the vacuum of the condenser, then returns to the boiler. Forty tonnes of steam per hour give 9 MW.',
    ),
    matiere: tx('Eau claire, fioul lourd pour la chaudière', 'Clear water, heavy fuel oil for the boiler'),
    produit: tx('Courant haute tension et condensats', 'High-voltage power and condensate'),
    volume: tx('5 à 300 MW', '5 to 300 MW'),
    cles: txs(
      'centrale thermique; vapeur; chaudière; turbine; condenseur; fioul lourd; Rankine',
      'thermal power station; steam; boiler; turbine; condenser; heavy fuel oil; Rankine',
    ),
    postes: [
      ['eu_eau_chaudiere', 'eu_demineralisation', tx("Déminéralisation de l'appoint", 'Make-up demineralisation')],
      ['eu_eau_chaudiere', 'eu_degazeur_thermique', tx('Dégazage', 'Deaeration')],
      ['eu_chaudiere', 'eu_chaudiere_tubes_eau', tx('Chaudière à 40 bar', '40 bar boiler')],
      ['eu_chaudiere', 'eu_surchauffeur', tx('Surchauffe à 400 °C', 'Superheating to 400 °C')],
      ['eu_turbine_vapeur', 'eu_turbine_condensation', tx('Turbine et alternateur', 'Turbine and alternator')],
      ['eu_condensation', 'eu_condenseur_surface', tx('Condenseur sous vide', 'Vacuum condenser')],
      ['eu_transformation', 'eu_transfo_elevateur', tx('Transformateur élévateur', 'Step-up transformer')],
    ],
    quantite_type: 960000,
    duree_type: 24,
  }),
  procede({
    id: 'th_turbine_gaz',
    nom: tx('Turbine à combustion en cycle simple', 'Simple-cycle combustion turbine'),
    famille: 'thermique',
    resume: tx(
      "Dérivée d'un moteur d'avion, la turbine passe de l'arrêt à la pleine charge en dix minutes et couvre la pointe du soir. Le gazole est centrifugé et filtré très fin : un peu de sodium suffit à ronger ses aubes.",
      'Derived from an aircraft engine, the turbine goes from standstill to full load in ten minutes and covers the evening peak. The diesel is centrifuged and filtered very fine: a little sodium is enough to eat its blades.',
    ),
    matiere: tx('Gazole, en attendant le gaz naturel', 'Diesel until natural gas arrives'),
    produit: tx('Courant de pointe pour le réseau', 'Peak power for the grid'),
    volume: tx('10 à 60 MW', '10 to 60 MW'),
    cles: txs(
      'turbine à gaz; aérodérivée; heure de pointe; cycle simple; démarrage rapide; réseau électrique',
      'gas turbine; aeroderivative; peak hour; simple cycle; fast start; power grid',
    ),
    postes: [
      ['eu_combustible', 'eu_cuve_gazole', tx('Cuves de gazole', 'Diesel tanks')],
      ['eu_combustible', 'eu_skid_fioul', tx('Filtration et alimentation', 'Filtration and supply')],
      ['eu_turbine_gaz', 'eu_tag_aeroderivee', tx('Turbine et alternateur', 'Turbine and alternator')],
      ['eu_transformation', 'eu_transfo_elevateur', tx('Transformateur élévateur', 'Step-up transformer')],
      ['eu_distribution', 'eu_cellules_hta', tx('Cellules de départ', 'Outgoing cubicles')],
    ],
    quantite_type: 68400,
    duree_type: 12,
  }),
]
