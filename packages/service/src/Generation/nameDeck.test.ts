import { nameDeck } from './nameDeck.ts'

test.each([
  ['Please create 20 cards about organic chemistry.', 'Organic chemistry'],
  ['make me some cards about dinosaurs', 'Dinosaurs'],
  ['30 Karten über griechische Götter', 'Griechische Götter'],
  ['Erstelle Karteikarten zum Thema Photosynthese', 'Photosynthese'],
  ['Fais-moi des fiches sur la Révolution française', 'Révolution française'],
  ['Tarjetas de crédito', 'Tarjetas de crédito'],
  ['pH', 'pH'],
  ['me faça 10 cartões sobre fotossíntese', 'Fotossíntese'],
  ['光合成について20枚', '光合成'],
  ['光合成についてのカードを20枚作ってください。', '光合成'],
  ['Cells\nThe cell is the smallest unit of life.', 'Cells'],
  ['## **Cells**\nThe cell is the smallest unit of life.', 'Cells'],
  ['---\ntags: [biology]\n---\n\n# Cells\nThe cell is the smallest unit of life.', 'Cells'],
  ['光合成'.repeat(100), `${'光合成'.repeat(20)}…`],
  // Looking for the end of the dots from each of them would take hours.
  [`Contents ${'.'.repeat(3_000_000)} 1`, 'Contents'],
])('the prompt "%.50s" makes the deck "%s"', (prompt, name) => {
  expect(nameDeck(prompt)).toBe(name)
})
