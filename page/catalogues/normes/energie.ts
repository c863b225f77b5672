import { tx } from '#commun/index.ts'
import { norme } from './norme.ts'

export const energie = [
  norme(
    'en50160',
    'EN 50160',
    'produit',
    tx('Tension fournie par les réseaux publics', 'Voltage supplied by public networks'),
    tx(
      'Fréquence, écarts de tension, creux et harmoniques admis.',
      'Frequency, voltage deviations, dips and harmonics allowed.',
    ),
    'CENELEC',
  ),
  norme(
    'loi_rdc_14_011',
    tx('Loi n° 14/011 du 17 juin 2014', 'Law No. 14/011 of 17 June 2014'),
    'reglementaire',
    tx("Secteur de l'électricité en RDC", 'Electricity sector in the DR Congo'),
    tx(
      'Concession, licence ou autorisation pour produire et vendre du courant.',
      'Concession, licence or permit to produce and sell power.',
    ),
    'RDC',
  ),
  norme(
    'iec60034_1',
    'CEI 60034-1',
    'produit',
    tx('Machines électriques tournantes', 'Rotating electrical machines'),
    tx(
      'Puissance assignée et échauffement des moteurs et alternateurs.',
      'Rating and temperature rise of motors and alternators.',
    ),
  ),
  norme(
    'iec60076_1',
    'CEI 60076-1',
    'produit',
    tx('Transformateurs de puissance', 'Power transformers'),
    tx('Puissance, pertes, couplage et essais de réception.', 'Rating, losses, connection and acceptance tests.'),
  ),
  norme(
    'iec60041',
    'CEI 60041',
    'methode',
    tx('Essais de réception des turbines hydrauliques', 'Acceptance tests of hydraulic turbines'),
    tx('Vérifier sur place le rendement promis.', 'Checking the promised efficiency on site.'),
  ),
  norme(
    'iec60045_1',
    'CEI 60045-1',
    'produit',
    tx('Turbines à vapeur : spécifications', 'Steam turbines: specifications'),
    tx("Ce que la commande d'une turbine à vapeur doit préciser.", 'What the order of a steam turbine must state.'),
  ),
  norme(
    'iso3977',
    'ISO 3977',
    'produit',
    tx("Turbines à gaz : spécifications d'achat", 'Gas turbines: procurement'),
    tx(
      "Conditions de référence, garanties et essais d'une turbine à gaz.",
      'Reference conditions, guarantees and tests of a gas turbine.',
    ),
  ),
  norme(
    'iso8528_1',
    'ISO 8528-1',
    'produit',
    tx('Groupes électrogènes à moteur alternatif', 'Generating sets with reciprocating engines'),
    tx(
      'Puissances de secours, principale et continue, à ne pas confondre.',
      'Standby, prime and continuous power, not to be confused.',
    ),
  ),
  norme(
    'en12952',
    'EN 12952',
    'produit',
    tx("Chaudières à tubes d'eau", 'Water-tube boilers'),
    tx(
      'Conception, calcul et sécurité des chaudières de centrale.',
      'Design, calculation and safety of power plant boilers.',
    ),
  ),
  norme(
    'en12952_12',
    'EN 12952-12',
    'produit',
    tx("Eau des chaudières à tubes d'eau", 'Water of water-tube boilers'),
    tx('pH, conductivité, oxygène et silice selon la pression.', 'pH, conductivity, oxygen and silica by pressure.'),
  ),
  norme(
    'iso17225_1',
    'ISO 17225-1',
    'produit',
    tx('Biocombustibles solides : classes', 'Solid biofuels: classes'),
    tx(
      'Nommer un combustible par son origine, sa taille et son humidité.',
      'Naming a fuel by its origin, size and moisture.',
    ),
  ),
  norme(
    'iso20675',
    'ISO 20675',
    'methode',
    tx('Biogaz : vocabulaire et classification', 'Biogas: terms and classification'),
    tx(
      'Parler du même biogaz entre exploitant, constructeur et banque.',
      'Speaking of the same biogas between operator, maker and bank.',
    ),
  ),
  norme(
    'en16723_1',
    'EN 16723-1',
    'produit',
    tx('Biométhane injecté dans les réseaux', 'Biomethane for injection into networks'),
    tx(
      'Silicium, hydrogène sulfuré et huile admis dans le gaz injecté.',
      'Silicon, hydrogen sulphide and oil allowed in the injected gas.',
    ),
  ),
  norme(
    'ue2012_27',
    tx('Directive 2012/27/UE', 'Directive 2012/27/EU'),
    'methode',
    tx('Efficacité énergétique', 'Energy efficiency'),
    tx(
      "Calculer l'économie d'une cogénération à haut rendement.",
      'Calculating the savings of high-efficiency cogeneration.',
    ),
    'UE',
  ),
  norme(
    'iec60364',
    'CEI 60364',
    'reglementaire',
    tx('Installations électriques à basse tension', 'Low-voltage electrical installations'),
    tx('Protéger des chocs, des surcharges et des incendies.', 'Protecting against shocks, overloads and fires.'),
  ),
  norme(
    'iec61936_1',
    'CEI 61936-1',
    'reglementaire',
    tx('Installations de plus de 1 kV', 'Power installations above 1 kV'),
    tx(
      "Distances, mise à la terre et accès d'un poste à haute tension.",
      'Clearances, earthing and access in a high-voltage substation.',
    ),
  ),
  norme(
    'iec60831',
    'CEI 60831',
    'produit',
    tx('Condensateurs de puissance autorégénérateurs', 'Self-healing power capacitors'),
    tx(
      'Tension, courant et sécurité des batteries de compensation.',
      'Voltage, current and safety of compensation banks.',
    ),
  ),
  norme(
    'iec62040',
    'CEI 62040',
    'produit',
    tx('Alimentations sans interruption', 'Uninterruptible power systems'),
    tx(
      'Sécurité, autonomie et classe de performance des onduleurs.',
      'Safety, runtime and performance class of UPS units.',
    ),
  ),
]
