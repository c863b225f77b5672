/** Heat exchangers by the effectiveness-NTU method. */

export interface Echange {
  /** Capacity rates, W/K: of the product, and of the service fluid with its valve open; infinite for steam. */
  Cp: number
  Cs: number
  /** Heat transfer coefficient × area, W/K. */
  UA: number
  coCourant: boolean
  /** Inlet temperatures, °C. */
  Tp: number
  Ts: number
}

/** Number of transfer units. */
export const NUT = ({ Cp, Cs, UA }: Echange, ouverture: number): number =>
  Number.isFinite(Cs) ? UA / Math.max(Math.min(Cp, Cs * ouverture), 1e-9) : (UA * ouverture) / Math.max(Cp, 1e-9)

/** Part of the largest possible exchange that takes place, for a ratio `Cr` of the smaller to the larger capacity rate. */
export function efficacite(nut: number, Cr: number, coCourant: boolean): number {
  if (coCourant) return (1 - Math.exp(-nut * (1 + Cr))) / (1 + Cr)
  if (Math.abs(1 - Cr) < 1e-9) return nut / (1 + nut)
  const e = Math.exp(-nut * (1 - Cr))
  return (1 - e) / (1 - Cr * e)
}

/** Effectiveness with the service valve open to 0..1. Steam is throttled by the surface that it reaches. */
export function efficaciteA(echange: Echange, ouverture: number): number {
  const { Cp, Cs, coCourant } = echange
  const nut = NUT(echange, ouverture)
  if (!Number.isFinite(Cs)) return efficacite(nut, 0, coCourant)
  const service = Cs * ouverture
  const Cmin = Math.min(Cp, service)
  return Cmin <= 1e-9 ? 0 : efficacite(nut, Cmin / Math.max(Cp, service), coCourant)
}

/** Heat that goes to the product, W; negative when it is cooled, which steam cannot do. */
export function chaleurEchangee(echange: Echange, ouverture: number): number {
  const { Cp, Cs, Tp, Ts } = echange
  if (!Number.isFinite(Cs)) return Math.max(efficaciteA(echange, ouverture) * Cp * (Ts - Tp), 0)
  return efficaciteA(echange, ouverture) * Math.min(Cp, Cs * ouverture) * (Ts - Tp)
}

/** Opening of the service valve at which the product leaves at `consigne` °C; 1 when even that is too little. */
export function ouvertureReglee(echange: Echange, consigne: number): number {
  const { Cp, Tp, Ts } = echange
  const sens = Ts > Tp ? 1 : -1
  const depasse = (ouverture: number) => sens * (Tp + chaleurEchangee(echange, ouverture) / Cp - consigne) > 0
  if (!depasse(1)) return 1
  let bas = 0
  let haut = 1
  for (let i = 0; i < 30; i++) {
    const milieu = (bas + haut) / 2
    if (depasse(milieu)) haut = milieu
    else bas = milieu
  }
  return (bas + haut) / 2
}
