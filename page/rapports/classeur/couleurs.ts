/** Colours of the presented workbooks, by role. */
export const couleursClasseur = {
  texte: '#1E293B',
  bord: '#CBD5E1',
  bandeau: '#0F766E',
  section: '#E6F2F0',
  sectionTexte: '#115E59',
  entete: '#134E4A',
  zebre: '#F6FAF9',
  cle: '#F1F5F9',
  lien: '#1D4ED8',
  doux: '#5B6878',
  alerte: '#B91C1C',
  bon: '#15803D',
  moyen: '#FEF3C7',
  // p-values below 0.05, 0.01 and 0.001, and the others
  p1: '#3B8079',
  p2: '#1F5F73',
  p3: '#1E3A5F',
  pns: '#E5E7EB',
}
