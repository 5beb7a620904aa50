import type { Card } from '@core/Models/Card'
import { buildCard, buildCardSide } from '@core/Testing/Builders/buildCard'
import { getSpokenSide } from './getSpokenSide'

const picture = { ...buildCardSide(''), rawHtml: '<div id="ferno_front"><img src="lung.png"></div>' }
const rule = '<hr id="answer">'

test.each<[string, Partial<Card>, question: object[], answer: object[]]>([
  [
    'what fills a gap only once the answer is shown',
    {
      label: { type: 'cloze', index: 1 },
      front: buildCardSide('The capital is …'),
      back: {
        ...buildCardSide(''),
        rawHtml: '<p>The capital is <cloze class="open"><b>Lima</b></cloze></p>',
      },
    },
    [{ text: 'The capital is …', side: 'front' }],
    [{ text: 'Lima', side: 'front' }],
  ],
  [
    'the sides of a reversed card in their own languages',
    { isReversed: true, front: buildCardSide('dog'), back: buildCardSide('Hund') },
    [{ text: 'dog', side: 'back' }],
    [{ text: 'Hund', side: 'front' }],
  ],
  [
    'that there is a picture, on the side where it is',
    { front: picture, back: { ...buildCardSide(''), rawHtml: `${picture.rawHtml}${rule}<p></p>` } },
    [{ text: 'Picture' }],
    [],
  ],
  [
    'a text with the picture beside it',
    { front: { ...picture, tts: 'a lung' }, back: buildCardSide('un pulmón') },
    [{ text: 'a lung', side: 'front' }, { text: 'Picture' }],
    [{ text: 'un pulmón', side: 'back' }],
  ],
])('a screen reader announces %s', (_, overrides, question, answer) => {
  const card = buildCard(overrides)
  expect(getSpokenSide(card, false)).toEqual(question)
  expect(getSpokenSide(card, true)).toEqual(answer)
})
