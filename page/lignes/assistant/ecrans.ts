/** The screens of the assistant, in their order; project files hold the numbers. */
export const ECRANS = { ligne: 1, appareils: 2, production: 3, resultats: 4, rapport: 5 } as const
export type Ecran = (typeof ECRANS)[keyof typeof ECRANS]
