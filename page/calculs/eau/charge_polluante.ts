/*
 * Turns a flow and four concentrations into daily loads, an inhabitant equivalent and the COD/BOD5
 * ratio. The concentrations come from the typical effluent chosen, or from the user where that
 * effluent has none or none is chosen. Everything after that choice, including the checks and the
 * comparison of BOD5 with COD, works on the values retained, and these are returned with the loads
 * so that the page can show what was used.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, NON_NEGATIF, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'
import { choix_effluents, effluents_types } from './effluents_types.ts'

/** BOD5 of one inhabitant, g a day. */
const DBO5_HABITANT = 60

/**
 * Built once when the module loads. A Map finds only the ids put into it, so a type such as
 * "constructor" matches nothing, where a plain object would return an inherited member.
 */
const EFFLUENTS = new Map(Object.entries(effluents_types()))

/** Pollution loads of an effluent, Q in m³ a day and the rest in mg/L; what a typical effluent documents comes first. */
export function charge_polluante(
  Q: Saisie,
  DCO: Saisie,
  DBO5: Saisie,
  MES: Saisie,
  NTK: Saisie = 0,
  type: Saisie = 'mesure',
) {
  // "mesure" is not an id of the table, so `connu` is undefined and each entered value is used. An
  // unknown type, or a null turned into the text "null", ends the same way.
  const connu = EFFLUENTS.get(String(type))
  // `??` falls back only on null or undefined, so a documented 0 would win over the entry. The
  // refinery documents neither `MES` nor `NTK`: its COD is 450 whatever was typed, but the solids
  // and nitrogen entered by the user still count. An entry that is replaced is not checked at all.
  const e = controler({
    Q: [Q, tx("le débit d'effluent", 'the effluent flow rate'), POSITIF],
    DCO: [connu?.DCO ?? DCO, tx('la DCO', 'the COD'), POSITIF],
    DBO5: [connu?.DBO5 ?? DBO5, tx('la DBO5', 'the BOD5'), POSITIF],
    MES: [connu?.MES ?? MES, tx('les matières en suspension', 'the suspended solids'), NON_NEGATIF],
    NTK: [connu?.NTK ?? NTK, tx("l'azote total", 'the total nitrogen'), NON_NEGATIF],
  })
  if (!e.ok) return e
  // Equal values pass and give a ratio of 1. With a typical effluent the table's figures are
  // compared, so entries of 1 and 2 mg/L under "abattoir" raise no refusal.
  if (e.DBO5 > e.DCO)
    return refuser(
      tx(
        "La DBO5 ne peut pas dépasser la DCO : elle n'en mesure qu'une part.",
        'The BOD5 cannot exceed the COD: it measures only a part of it.',
      ),
    )
  // One mg/L is one g/m³, so m³ a day times mg/L gives grams a day, and 1000 turns them into
  // kilograms: 250 × 2500 / 1000 = 625 kg of COD.
  const flux = (mg_L: number) => (e.Q * mg_L) / 1000
  const f_DBO5 = flux(e.DBO5)
  // The load goes back to grams before it is divided by the share of one inhabitant: 350 × 1000 /
  // 60 = 5,833. `source` is null when the user's own values were used.
  return succes({
    f_DCO: flux(e.DCO),
    f_DBO5,
    f_MES: flux(e.MES),
    f_NTK: flux(e.NTK),
    EH: (f_DBO5 * 1000) / DBO5_HABITANT,
    ratio: e.DCO / e.DBO5,
    DCO: e.DCO,
    DBO5: e.DBO5,
    MES: e.MES,
    NTK: e.NTK,
    source: connu?.source ?? null,
  })
}

/**
 * The `type` field offers the ids of the effluent table as its values, with "mesure" as default.
 * The figure of 60 g per inhabitant is also written out in the guide, as 60 g and as 0.06 kg, and
 * has to follow `DBO5_HABITANT` if that changes.
 */
export default definirCalcul({
  id: 'charge_polluante',
  nom: tx("Charge polluante d'un effluent", 'Pollution load of an effluent'),
  icone: 'flask',
  couleur: '#0891B2',
  champs: [
    essentiel('type', tx("Type d'effluent", 'Kind of effluent'), 'mesure', { choix: choix_effluents() }),
    essentiel('Q', tx("Q — débit d'effluent (m³/j)", 'Q — effluent flow rate (m³/d)'), 250),
    essentiel('DCO', tx('DCO — demande chimique en oxygène (mg/L)', 'COD — chemical oxygen demand (mg/L)'), 2500),
    essentiel(
      'DBO5',
      tx('DBO5 — demande biochimique en oxygène (mg/L)', 'BOD5 — biochemical oxygen demand (mg/L)'),
      1400,
    ),
    essentiel('MES', tx('MES — matières en suspension (mg/L)', 'TSS — suspended solids (mg/L)'), 600),
    avance('NTK', tx('NTK — azote total (mg/L)', 'TKN — total nitrogen (mg/L)'), 80),
  ],
  // A parameter default does not replace null, so `??` turns a null type into "mesure" here.
  calc: (v) => charge_polluante(v.Q, v.DCO, v.DBO5, v.MES, v.NTK, v.type ?? 'mesure'),
  sorties: [
    [tx('Flux de DCO (kg/j)', 'COD load (kg/d)'), (r) => r.f_DCO],
    [tx('Flux de DBO5 (kg/j)', 'BOD5 load (kg/d)'), (r) => r.f_DBO5],
    [tx('Flux de MES (kg/j)', 'Suspended solids load (kg/d)'), (r) => r.f_MES],
    [tx("Flux d'azote (kg/j)", 'Nitrogen load (kg/d)'), (r) => r.f_NTK],
    [tx('Équivalent-habitant', 'Inhabitant equivalent'), (r) => r.EH],
    [tx('Rapport DCO/DBO5', 'COD/BOD5 ratio'), (r) => r.ratio],
    [tx('DCO retenue (mg/L)', 'COD used (mg/L)'), (r) => r.DCO],
    [tx('DBO5 retenue (mg/L)', 'BOD5 used (mg/L)'), (r) => r.DBO5],
  ],
  guide: {
    objet: tx(
      'Traduire un effluent en <b>charges de pollution</b> (kg par jour) : une station se dimensionne sur elles, non sur le débit.',
      'Turn an effluent into <b>pollution loads</b> (kg per day): a treatment plant is sized by them, not by the flow.',
    ),
    nomenclature: [
      ['Q', tx("Débit d'effluent", 'Effluent flow rate'), tx('m³/j', 'm³/d')],
      [
        'DCO',
        tx(
          "Oxygène qu'il faut pour tout oxyder (demande chimique, DCO)",
          'Oxygen needed to oxidise everything (chemical demand, COD)',
        ),
        'mg/L',
      ],
      [
        'DBO5',
        tx('Oxygène que les bactéries consomment en 5 jours (DBO5)', 'Oxygen that bacteria use in 5 days (BOD5)'),
        'mg/L',
      ],
      ['MES', tx('Matières en suspension (MES)', 'Suspended solids (TSS)'), 'mg/L'],
      ['NTK', tx('Azote organique et ammoniacal (NTK)', 'Organic and ammonia nitrogen (TKN)'), 'mg/L'],
      ['EH', tx('Équivalent-habitant : 60 g de DBO5 par jour', 'Inhabitant equivalent: 60 g of BOD5 per day'), '-'],
    ],
    formules: [
      tx('Flux = Q · concentration / 1 000', 'Load = Q · concentration / 1,000'),
      tx('EH = flux de DBO5 / 0,06', 'EH = BOD5 load / 0.06'),
    ],
    resultats: [
      tx(
        'DCO/DBO5 <b>sous 2,5</b> : effluent biodégradable, un traitement biologique convient. <b>Au-dessus de 3</b>, prévoyez un traitement physico-chimique.',
        'COD/BOD5 <b>below 2.5</b>: the effluent is biodegradable and a biological treatment suits it. <b>Above 3</b>, plan a physico-chemical treatment.',
      ),
      tx(
        'Les effluents types donnent des valeurs centrales de la littérature : Metcalf & Eddy (2003), World Bank Group (1998), Ma (2000), Simate (2011), Bustillo-Lecompte (2015), Slavov (2017). Mesurez le vôtre avant de construire.',
        'The typical effluents are central values of the literature: Metcalf & Eddy (2003), World Bank Group (1998), Ma (2000), Simate (2011), Bustillo-Lecompte (2015), Slavov (2017). Measure your own before building.',
      ),
    ],
    exemple: tx(
      '250 m³/j à 2 500 mg/L de DCO et 1 400 mg/L de DBO5 portent 625 et 350 kg/j, la pollution de 5 833 habitants. Le rapport de 1,79 annonce un effluent biodégradable.',
      '250 m³/d with 2,500 mg/L of COD and 1,400 mg/L of BOD5 carry 625 and 350 kg/d, the pollution of 5,833 inhabitants. The ratio of 1.79 means a biodegradable effluent.',
    ),
  },
})
