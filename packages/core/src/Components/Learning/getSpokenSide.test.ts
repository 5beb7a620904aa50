import { buildCard } from '@core/Testing/Builders/buildCard'
import { getSpokenSide } from './getSpokenSide'

test('a screen reader hears what fills the gap, and only with the answer', () => {
  const { front, back } = buildCard()
  const card = buildCard({
    label: { type: 'cloze', index: 1 },
    front: { ...front, tts: 'The capital is …' },
    back: { ...back, tts: '', rawHtml: '<p>The capital is <cloze class="open"><b>Lima</b></cloze></p>' },
  })
  expect(getSpokenSide(card, false)).toBe('The capital is …')
  expect(getSpokenSide(card, true)).toBe('Lima')
})
