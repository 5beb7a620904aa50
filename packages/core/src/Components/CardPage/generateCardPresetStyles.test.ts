import { generateCardPresetStyles } from './generateCardPresetStyles'

test.each([
  ['no preset', undefined, false, { borderWidth: 0, borderRadius: 16, backgroundColor: 'white' }],
  [
    'a preset with a thick border',
    { borderThickness: 60, cornerRadius: 12, cardBackgroundColor: 'tan' },
    false,
    { borderWidth: 40, borderRadius: 12, backgroundColor: 'tan' },
  ],
  [
    'a preset, drawn as a tile',
    { borderThickness: 60, cornerRadius: 12, cardBackgroundColor: null },
    true,
    { borderWidth: 2, borderRadius: 6, backgroundColor: 'white' },
  ],
  [
    'a picture, which shows through',
    { cardBackgroundImageUrl: 'paper.png', cardBackgroundColor: 'tan' },
    true,
    { borderWidth: 0, borderRadius: 8, backgroundColor: 'transparent' },
  ],
])('the face of a card with %s', (_, cardPreset, isMiniPreset, expected) => {
  const styles = generateCardPresetStyles({ cardPreset, isMiniPreset, defaultBackgroundColor: 'white' })
  expect(styles).toMatchObject(expected)
})
