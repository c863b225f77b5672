/*
 * Relates the water a station uses to the product that passes through it. The form hands its two
 * flows to `consommation_eau`, which checks them and returns one ratio, or the refusal if an entry
 * fails the check.
 */
import { tx } from '#commun/index.ts'
import { definirCalcul, essentiel } from '../definition.ts'
import { controler, POSITIF, type Saisie, succes } from '../noyau/index.ts'

/** Litres of water per kilogram of product; V_eau in m³/h, m_produit in kg/h. */
export function consommation_eau(V_eau: Saisie, m_produit: Saisie) {
  // Zero is refused for both flows. The product flow is the divisor, so a station that uses water
  // while making nothing has no specific figure.
  const e = controler({
    V_eau: [V_eau, tx("le débit d'eau", 'the water flow'), POSITIF],
    m_produit: [m_produit, tx('le débit produit', 'the product flow'), POSITIF],
  })
  if (!e.ok) return e
  // Both flows are per hour, so the hours cancel and only the 1000 litres of a cubic metre remain:
  // 12 · 1000 / 4000 = 3 L/kg.
  return succes({ conso_specifique: (e.V_eau * 1000) / e.m_produit })
}

/**
 * The product flow, not the water, carries `flux_in`.
 */
export default definirCalcul({
  id: 'consommation_eau',
  nom: tx("Consommation d'eau", 'Water consumption'),
  icone: 'droplet',
  couleur: '#0D9488',
  champs: [
    essentiel('V_eau', tx("Débit d'eau (m³/h)", 'Water flow (m³/h)'), 12),
    essentiel('m_produit', tx('Débit produit (kg/h)', 'Product flow (kg/h)'), 4000, { flux_in: true }),
  ],
  calc: (v) => consommation_eau(v.V_eau, v.m_produit),
  sorties: [[tx('Conso spécifique (L/kg)', 'Specific use (L/kg)'), (r) => r.conso_specifique]],

  guide: {
    objet: tx(
      "Rapporter la <b>consommation d'eau</b> d'un poste à ce qu'il produit, pour la suivre et la comparer.",
      'Set the <b>water consumption</b> of a station against what it makes, to follow and compare it.',
    ),
    nomenclature: [
      ['V_eau', tx('Eau consommée par le poste', 'Water used by the station'), 'm³/h'],
      ['m_produit', tx('Produit qui passe par le poste', 'Product that goes through the station'), 'kg/h'],
    ],
    formules: [tx('Consommation = 1 000 · V_eau / m_produit', 'Water use = 1,000 · V_eau / m_produit')],
    resultats: [
      tx(
        "Comptez aussi l'eau de <b>nettoyage</b>, qui coule quand rien n'est produit : relevez le compteur sur une semaine entière.",
        'Count the <b>cleaning</b> water too, which runs while nothing is made: read the meter over a whole week.',
      ),
    ],
    exemple: tx(
      "12 m³/h d'eau pour laver 4 000 kg/h de légumes : 3 L/kg.",
      '12 m³/h of water to wash 4,000 kg/h of vegetables: 3 L/kg.',
    ),
  },
})
