/** Tanks and machines of the schematic, from the stations of the line. */
import { estManquant } from '#page/calculs/noyau/index.ts'
import { type Appareil, MASSE_PALETTE, MASSE_UNITAIRE, silhouettesSousPression } from '#page/catalogues/index.ts'
import type { FormeCuve, PropsAppareil, PropsCuve } from '#sim/schema/index.ts'
import { typeUnite, versKg } from '../dimensionnement/unites.ts'
import { arrondi1, type Chantier, type Poste, produitCourant } from './chantier.ts'
import { estSolide, phaseSortieAppareil, pressionPropre } from './choix.ts'
import { reglagesGeneration } from './generation.ts'

// Tanks

/** A storage holds what its sheet says, within 2 to 36 hours of the line's flow. */
export function reglagesCuve(chantier: Chantier, { bloc, fiche }: Poste): PropsCuve {
  const { phase, debit, secteur, produit: contenu } = chantier
  const produit = produitCourant(chantier)
  const solide = estSolide(phase)
  // Solids fill a silo by bulk density, with 800 kg/m³ where the product has none.
  const densite = solide ? (produit.rho_vrac ?? 800) : produit.rho
  const heure = debit / densite // m³
  const tenu = capaciteStockage(fiche, produit.rho) / densite
  // NaN is falsy, so a sheet without a stock counts as four hours of flow. At 625 kg/h and 1,000
  // kg/m³ an hour is 0.625 m³, which gives 2.5 m³, between the limits of 1.25 and 22.5. The
  // two-hour minimum is applied last and therefore wins over the 50,000 m³ cap.
  const utile = Math.max(2 * heure, Math.min(36 * heure, 50_000, Math.max(0.5, tenu || 4 * heure)))
  const commun = {
    z_base_m: 0,
    niveau_init_pct: bloc.type === 'eu_combustible' ? 60 : 0,
    ciel: 'atmosphere',
    p_calcul_bar: 0.05,
    contenu,
    alarme_haute: 90,
    alarme_basse: 5,
    agitateur: false,
  } as const
  // As utile is never below two hours of flow, the smaller term is 0.05 h, or three minutes:
  // 180,000 m³/h gives 9,000 m³. Small flows still get 2 m³.
  if (bloc.type === 'eu_retenue')
    return { forme: 'ouverte', ...dimensions('ouverte', Math.max(2, Math.min(utile, 0.05 * heure))), ...commun }
  if (solide) return { forme: 'silo', ...dimensions('silo', utile), ...commun }
  const pression = pressionPropre(produit)
  // The pressure settings must be spread after commun, because they replace its open sky and its
  // 0.05 bar.
  if (pression > 0) return { ...commun, ...reglagesPression(utile, pression) }
  const forme = secteur === 'petrole' && utile > 200 ? 'toit_conique' : 'verticale'
  return { forme, ...dimensions(forme, utile), ...commun }
}

/** What the storage holds, kg; NaN when its sheet gives a flow or nothing. */
function capaciteStockage(fiche: Appareil | null, masse_volumique: number): number {
  if (!fiche || typeUnite(fiche.unite) !== 'stock') return Number.NaN
  const masses = { masse_volumique, masse_unitaire: MASSE_UNITAIRE, masse_palette: MASSE_PALETTE }
  return versKg(fiche.capacite[1], fiche.unite, masses)
}

/** Height over diameter. */
const ELANCEMENT: Partial<Record<FormeCuve, number>> = { silo: 2.2, toit_conique: 0.8, ouverte: 0.5 }

function dimensions(forme: FormeCuve, volume: number): Pick<PropsCuve, 'diametre_m' | 'hauteur_m'> {
  const elancement = ELANCEMENT[forme] ?? 1.3
  // Solves volume = π/4 · d² · h with h = elancement · d. For 2.5 m³ at a ratio of 1.3, d is about
  // 1.35 m before rounding.
  const diametre_m = arrondi1(Math.cbrt((4 * volume) / (Math.PI * elancement)))
  return { diametre_m, hauteur_m: arrondi1(Math.max(elancement * diametre_m, 1)) }
}

/** A lying tank whose gas keeps the product liquid. */
function reglagesPression(volume: number, p_consigne_bar: number): PropsCuve {
  // With a length of four diameters the volume is π · d³, so 85 m³ gives about 3 m across and 12 m
  // long. This diameter has to follow the spread below, which brings one worked out for another
  // shape.
  const diametre_m = arrondi1(Math.cbrt(volume / Math.PI))
  return {
    forme: 'horizontale',
    ...dimensions('horizontale', volume),
    diametre_m,
    longueur_m: arrondi1(4 * diametre_m),
    ciel: 'pressurise',
    p_consigne_bar,
    p_calcul_bar: 17.25,
    soupape: true,
    p_tarage_bar: 17.25,
  }
}

// Machines

/** As the line was sized; without that the sheet alone counts. */
export function reglagesAppareil(chantier: Chantier, { bloc, fiche, taille, parametres }: Poste): PropsAppareil {
  const silhouette = fiche?.silhouette ?? 'generique'
  const unite = fiche?.unite ?? 'kg/h'
  // The density comes last so that it overrides the one in parametres; the line's sizing goes
  // before the product's own value.
  const masses = { ...parametres, masse_volumique: taille?.masse_volumique ?? produitCourant(chantier).rho }
  const enKg = (capacite: number | null | undefined) =>
    estManquant(capacite) ? Number.NaN : versKg(capacite, unite, masses)
  // An unknown or zero capacity becomes 1.3 times the line's flow, so 1,000 kg/h gives 1,300.
  const cap_max_kgh = arrondi1(enKg(taille?.capacite_unitaire ?? fiche?.capacite[1]) || 1.3 * chantier.debit)
  // a liquefied gas would boil in an open machine
  const sousPression =
    !estSolide(chantier.phase) &&
    (silhouettesSousPression.has(silhouette) || pressionPropre(produitCourant(chantier)) > 0)
  const generation = reglagesGeneration(fiche, bloc.type)
  const [largeur_m, , hauteur_m] = fiche?.encombrement ?? [2, 1, 1.8]
  // The generation settings are spread last and win over any field of the same name; an empty
  // phase_sortie stands for an unchanged phase.
  return {
    app_id: fiche?.id ?? '',
    silhouette,
    symbole: fiche?.symbole ?? silhouette,
    op_type: bloc.type,
    z_base_m: 0,
    largeur_m: largeur_m ?? 2,
    hauteur_m: hauteur_m ?? 1.8,
    cap_min_kgh: arrondi1(enKg(fiche?.capacite[0]) || 0),
    cap_max_kgh,
    n_unites: Math.max(1, Math.trunc(taille?.n_unites ?? 1)),
    ...pertes(fiche, taille),
    trs: fiche?.trs ?? 0.85,
    puissance_kw: fiche?.puissance ?? 0,
    ...regime(bloc.type, fiche, unite, cap_max_kgh, generation),
    traversee: sousPression ? 'en_charge' : 'ouverte',
    dp_nominal_bar: 1,
    produit_sortie: '',
    phase_sortie: phaseSortieAppareil(bloc.type, chantier.phase, fiche) ?? '',
    marche: true,
    unite,
    ...generation,
  }
}

/** Continuous or by batches, and how long the product stays. */
function regime(
  operation: string,
  fiche: Appareil | null,
  unite: string,
  capacite: number,
  generation: PropsAppareil | null,
): PropsAppareil {
  // water, fuel and steam run through without a stop
  if (generation && /hydro|combustible|vapeur/.test(generation.generation ?? ''))
    return { mode: 'continu', sejour_min: 2 }
  const enStock = typeUnite(unite) === 'stock'
  // A stock unit makes a machine work by batches even if its sheet does not say so, except for eu_
  // operations, which need the sheet to say "discontinu".
  if (fiche?.mode !== 'discontinu' && (!enStock || operation.startsWith('eu_')))
    return { mode: 'continu', sejour_min: 5 }
  // With a stock unit the capacity is one batch: 500 kg means lots of 500 kg that stay 60 min.
  // With a flow unit no lot size is set.
  return enStock ? { mode: 'discontinu', sejour_min: 60, lot_kg: capacite } : { mode: 'discontinu', sejour_min: 10 }
}

/** %; a value that the sheet lacks is the typical one. */
function pertes(fiche: Appareil | null, taille: Poste['taille']): PropsAppareil {
  // Figures from the line's sizing go before those of the sheet, separately for the range and for
  // the typical loss.
  const [min, typique, max] = taille?.perte_plage ?? fiche?.perte ?? [0, 0, 0]
  const perte_typ = taille?.perte_pct ?? typique ?? 0
  // A missing bound closes up on the typical loss: no minimum, 3 and 5 become 3, 3 and 5.
  return { perte_min: min ?? perte_typ, perte_typ, perte_max: max ?? perte_typ }
}
