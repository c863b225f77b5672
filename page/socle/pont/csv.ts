/** Rows as a CSV file that spreadsheets open by a double click; `virgule` writes 1,5 for 1.5. */
export function texteCSV(lignes: readonly (readonly unknown[])[], virgule = false): string {
  const cellule = (valeur: unknown): string => {
    if (valeur === null || valeur === undefined) return ''
    if (typeof valeur !== 'number') return `"${String(valeur).replaceAll('"', '""')}"`
    if (!Number.isFinite(valeur)) return ''
    return virgule ? String(valeur).replace('.', ',') : String(valeur)
  }
  return `\ufeff${lignes.map((ligne) => ligne.map(cellule).join(';')).join('\r\n')}`
}
