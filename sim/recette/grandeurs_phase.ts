/** Properties that a recipe phase can impose on the contents of a tank. */
import { compDe, type ProprietesProduit, transformationsActives } from '#sim/moteur/index.ts'
import {
  borner,
  type GrandeurPhase,
  type NoeudCuve,
  nombreOuDefaut as num,
  type ParametreDePhase,
  txSim,
} from '#sim/schema/index.ts'

/** A number, or a colour #RRGGBB. */
export type ValeurPhase = number | string

/** Why a tank does not let a phase impose a property. */
export type RefusPhase = 'inconnu' | 'controle' | 'fermentation' | 'transformation' | 'sans_propriete'

interface Grandeur {
  symbole: string
  unite: string
  refus(cuve: NoeudCuve): RefusPhase | null
  /** What a setting aims at; null when it aims at nothing. */
  viser(parametre: ParametreDePhase): ValeurPhase | null
  lire(props: ProprietesProduit, produit: string): ValeurPhase | null
  /** The properties with that value; null when they cannot have it. */
  ecrire(props: ProprietesProduit, valeur: never, produit: string): ProprietesProduit | null
}

const jamais = () => null
const fermente = ({ props: { fonction } }: NoeudCuve) => fonction === 'fermentation'

/** Reads a numeric setting within its bounds. */
const nombre =
  (min: number, max = Number.POSITIVE_INFINITY) =>
  ({ valeur }: ParametreDePhase) => {
    const v = num(valeur, Number.NaN)
    return Number.isNaN(v) ? null : borner(v, min, max)
  }

export const GRANDEURS_PHASE: Readonly<Record<GrandeurPhase, Grandeur>> = {
  temperature: {
    symbole: 'T',
    unite: '°C',
    refus: () => 'controle', // a set point, held by heating and cooling
    viser: jamais,
    lire: ({ T }) => T,
    ecrire: jamais,
  },
  viscosite: {
    symbole: 'μ',
    unite: 'mPa·s',
    refus: (cuve) => (transformationsActives(cuve) ? 'transformation' : null),
    viser: nombre(0.001),
    lire: ({ mu }) => mu * 1000,
    ecrire: (props, valeur: number) => {
      const mu = valeur / 1000
      return { ...props, mu, K: (props.K * mu) / Math.max(props.mu, 1e-9) }
    },
  },
  masse_volumique: {
    symbole: 'ρ',
    unite: 'kg/m³',
    refus: (cuve) => {
      if (fermente(cuve)) return 'fermentation'
      const calculee =
        transformationsActives(cuve) && cuve.props.transformations?.some(({ rho_apres }) => num(rho_apres, 0) > 0)
      return calculee ? 'transformation' : null
    },
    viser: nombre(1),
    lire: ({ rho }) => rho,
    ecrire: (props, rho: number) => ({ ...props, rho }),
  },
  ph: {
    symbole: 'pH',
    unite: '',
    refus: jamais,
    viser: nombre(0, 14),
    lire: ({ qualite }) => qualite?.ph ?? null,
    ecrire: (props, ph: number) => ({ ...props, qualite: { ...props.qualite, ph } }),
  },
  extrait: {
    symbole: txSim('Extrait', 'Extract'),
    unite: '°P',
    refus: (cuve) => (fermente(cuve) ? 'fermentation' : 'sans_propriete'),
    viser: jamais,
    lire: jamais,
    ecrire: jamais,
  },
  concentration: {
    symbole: '',
    unite: '%',
    refus: jamais,
    viser: (parametre) => (parametre.produit ? nombre(0, 100)(parametre) : null),
    lire: (props, produit) => 100 * (part(props, produit) ?? 0),
    ecrire: concentrer,
  },
  couleur: {
    symbole: '■',
    unite: '',
    refus: jamais,
    viser: ({ coul }) => couleurValide(coul),
    lire: ({ couleur }) => couleurValide(couleur),
    ecrire: (props, couleur: string) => ({ ...props, couleur }),
  },
}

const part = (props: ProprietesProduit, produit: string): number | undefined =>
  Object.hasOwn(compDe(props), produit) ? compDe(props)[produit] : undefined

/** The other materials make room, or fill it, in their own proportions. */
function concentrer(props: ProprietesProduit, pct: number, produit: string): ProprietesProduit | null {
  const x = pct / 100
  const autres = 1 - (part(props, produit) ?? 0)
  if (autres <= 1e-12 && x < 1 - 1e-12) return null
  const avant = compDe(props)
  const comp: Record<string, number> = {}
  for (const id in avant) {
    const masse = id === produit || autres <= 1e-12 ? 0 : ((avant[id] ?? 0) * (1 - x)) / autres
    if (masse > 0) comp[id] = masse
  }
  if (x > 0) comp[produit] = x
  return { ...props, comp }
}

/** #RRGGBB in capitals; null when it is no colour. */
function couleurValide(texte: string | undefined): string | null {
  const [, chiffres] = /^\s*#?([0-9a-f]{6})\s*$/i.exec(texte ?? '') ?? []
  return chiffres ? `#${chiffres.toUpperCase()}` : null
}

/** On the way from one value to the other; colours by red, green and blue. */
export function interpolerParametre(v0: ValeurPhase, v1: ValeurPhase, f: number): ValeurPhase {
  if (typeof v0 === 'number' && typeof v1 === 'number') return v0 + (v1 - v0) * f
  const canal = (couleur: ValeurPhase, i: number) => Number.parseInt(String(couleur).slice(1 + 2 * i, 3 + 2 * i), 16)
  const melee = [0, 1, 2].map((i) => Math.round(canal(v0, i) + (canal(v1, i) - canal(v0, i)) * f))
  return `#${melee.map((x) => borner(x, 0, 255).toString(16).padStart(2, '0')).join('')}`.toUpperCase()
}
