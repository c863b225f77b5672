export type Argument = string | number | null | undefined

/** Fills a template: each %s takes the next argument, a missing one is empty; %% is a percent sign. */
export function fmt(gabarit: string, args?: readonly Argument[]): string {
  let i = 0
  return gabarit.replace(/%%|%s/g, (jeton) => (jeton === '%%' ? '%' : String(args?.[i++] ?? '')))
}

/** 5400 s are 1 h 30. */
export function heuresMinutes(s: number): string {
  const minutes = Math.floor(s / 60)
  return `${Math.floor(minutes / 60)} h ${String(minutes % 60).padStart(2, '0')}`
}
