/*
 * Follows a circuit from text to measurements and back. The reader takes the example, hand-typed
 * lines and faulty ones, and the grid helpers are tried by writing text that the same reader then
 * takes. Those round trips compare what is read, so spacing may change; the spreadsheet case pins
 * the written text itself.
 */
import { expect, test } from 'vitest'
import { lireCircuit } from './circuit.ts'
import { estExempleCircuit, exempleCircuit } from './exemple_circuit.ts'
import { depuisTableur, lignesGrilleCircuit, texteGrilleCircuit } from './grille_circuit.ts'

test('reads the example, its unmeasured flows and relative deviations', () => {
  // Percentages come back as absolute deviations: 4 % of 226 is 9.04 and 5 % of 21 is 1.05.
  expect(lireCircuit(exempleCircuit('fr'), 'Cu ; Co')).toMatchObject({
    ok: true,
    noeuds: ['Ébauchage', 'Relavage'],
    composants: ['Cu', 'Co'],
    F: [250, null, 226, 21, null],
    sF: [5, null, 9.04, 1.05, null],
  })
})

test('values and deviations as people write them', () => {
  const lignes = [
    '# a comment',
    'a ; - ; N ; 1\u202f250,5 ; ; 2,4 %',
    'b ; N ; - ; 0x1A ; 3 ; ? ; 4',
    'c ; N ; - ; 100 ; beaucoup ; -2 ; 5 %',
  ]
  // Without a readable deviation, a flow gets 2 % of its value (0.02 × 1250.5 = 25.01) and a grade
  // 5 % (0.05 × 2.4 = 0.12). A percentage applies to the absolute value, so -2 with 5 % gives 0.1.
  expect(lireCircuit(lignes, 'd18O')).toMatchObject({
    F: [1250.5, 26, 100],
    sF: [25.01, 3, 2],
    X: [[2.4], [null], [-2]],
    sX: [[0.12], [4], [0.1]],
  })
})

test.each([
  ['Cu, Co', ['Cu', 'Co']],
  [['Cu ; Co'], ['Cu', 'Co']],
  [
    ['Cu ; Co', 'Fe'],
    ['Cu ; Co', 'Fe'],
  ],
])('components %j', (composants, noms) => {
  expect(lireCircuit(exempleCircuit('fr'), composants)).toMatchObject({ composants: noms })
})

test.each([
  ['a;-;N;1', 'Décrivez au moins deux courants, un par ligne.'],
  ['a;-;N;1\n#\nb;N;;1', "Ligne 2 : écrivez le nom du courant, son nœud de départ et son nœud d'arrivée."],
  ['a;-;N;-1\nb;N;-;1', 'Ligne 1 : un débit ne peut pas être négatif.'],
  ['a;-;N;1\nb;N;-;1,23,5', 'Ligne 2 : un nombre est illisible.'],
  ['a;-;N;1\na;N;-;1', 'Deux courants portent le même nom.'],
  ['a;-;-;1\nb;-;-;1', "Aucun nœud : chaque courant relie deux nœuds, « - » désignant l'extérieur."],
  ['a;-;N;1\nb;-;-;1', 'Un courant part et arrive au même nœud.'],
  ['a;-;N;0;2 %\nb;N;-;1', 'Un écart-type doit être strictement positif.'],
])('refuses %j', (texte, erreur) => {
  expect(lireCircuit(texte)).toEqual({ ok: false, erreur })
})

test('the grid writes back the circuit that it read', () => {
  const texte = `# comment\n${exempleCircuit('fr')}`
  // one component taken away for a moment
  const retour = texteGrilleCircuit(lignesGrilleCircuit(texte, 1))
  expect(lireCircuit(retour, 'Cu;Co')).toEqual(lireCircuit(texte, 'Cu;Co'))
})

test('what is typed in a cell stays in it', () => {
  const [ligne, ...autres] = lignesGrilleCircuit(exempleCircuit('fr'), 2)
  // Written as typed, the # would turn the line into a comment, the semicolon would shift the
  // fields and the line break would split the stream.
  const texte = texteGrilleCircuit([{ ...ligne, nom: '#1 Feed ; north\nline' } as (typeof autres)[0], ...autres])
  expect(lireCircuit(texte, 'Cu;Co')).toMatchObject({
    courants: ['1 Feed   north line', "Concentré d'ébauchage", 'Rejet final', 'Concentré final', 'Rejet de relavage'],
    F: [250, null, 226, 21, null],
  })
})

test('rows copied from a spreadsheet', () => {
  const colle = 'Feed\t\tMill\t250\t2 %\t2.1\t0.05\nProduct\tMill\t\t\t\t2.2\t'
  expect(depuisTableur(`# kept\n${colle}`)).toBe(
    '# kept\nFeed ; - ; Mill ; 250 ; 2 % ; 2.1 ; 0.05\nProduct ; Mill ; - ; ? ;  ; 2.2 ; ',
  )
})

test('an untouched example is known in either language', () => {
  const textes = [
    exempleCircuit('fr').replaceAll('\n', ' '),
    exempleCircuit('en'),
    ' \n',
    exempleCircuit('en').slice(1),
  ]
  // Runs of white space count as one space, but a single missing letter makes the text the user's
  // own.
  expect(textes.map(estExempleCircuit)).toEqual([true, true, true, false])
})
