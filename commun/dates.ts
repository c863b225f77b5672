/** Fills %d, %m, %y, %Y, %H, %M and %S with the local time; "%%" gives "%". */
export function dateSelonModele(instant: Date, modele: string): string {
  const deux = (n: number) => String(n).padStart(2, '0')
  const parties: Record<string, string> = {
    d: deux(instant.getDate()),
    m: deux(instant.getMonth() + 1),
    y: deux(instant.getFullYear() % 100),
    Y: String(instant.getFullYear()),
    H: deux(instant.getHours()),
    M: deux(instant.getMinutes()),
    S: deux(instant.getSeconds()),
    '%': '%',
  }
  return modele.replace(/%([dmyYHMS%])/g, (_, lettre) => parties[lettre] ?? '')
}
