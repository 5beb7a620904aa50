import { highlightKatexFormulas } from '@core/Components/CardPage/Html/highlightKatexFormulas'
import { findClozes } from '@editor/Content/clozeText'
import { openClozes } from '../../../../../service/src/Cards/createPreview'
import { listCards } from '../../../../../service/src/Cards/listCards'
import { splitClozes } from '../../../../../service/src/Cards/splitClozes'
import { toPlainText } from '../../../../../service/src/Cards/toPlainText'
import { prepareFieldsBeforeSending } from './fieldContent'

const readAsService = (text: string) =>
  splitClozes(text).flatMap(part =>
    typeof part === 'string'
      ? []
      : `${part.number} ${part.hint === null ? part.text : `${part.text}::${part.hint}`}`,
  )

const readInList = (text: string) => toPlainText(openClozes(text))

test('editor and service find the same clozes in any text', () => {
  const pieces = ['{{c1::', '{{C2::', '{', '}', '}}', '\\', 'a', '\n', '<code>']
  let seed = 1
  const pick = () => {
    seed = (seed * 48271) % 2147483647
    return pieces[seed % pieces.length]
  }
  for (let round = 0; round < 3000; round++) {
    const text = Array.from({ length: 14 }, pick).join('')
    const found = findClozes(text).map(({ number, content }) => `${number} ${content}`)
    expect([text, readAsService(text)]).toEqual([text, found])
  }
})

const getCards = (fields: Record<string, string>) =>
  listCards({ fields, attachments: {}, isReversed: false }).map(({ type }) => type)

test.each([
  ['<p>{{c1::x}}</p>', undefined, 'x', 'cloze'],
  ['<pre><code>a\nb("{{c1::x}}")</code></pre>', undefined, 'a b("{{c1::x}}")', 'plain'],
  // An imported note with a cloze in its code; the user adds a letter.
  ['<pre><code>ab {{c1::x}}</code></pre>', '<pre><code>a {{c1::x}}</code></pre>', 'ab x', 'cloze'],
])('the editor and the cards agree on what %s hides', (written, before, listed, card) => {
  const stored = prepareFieldsBeforeSending(
    { front_side: written },
    before === undefined ? {} : { front_side: before },
  )
  expect(readInList(stored.front_side ?? '')).toBe(listed)
  expect(getCards(stored)).toEqual([card])
  expect(prepareFieldsBeforeSending(stored, stored)).toEqual(stored)
})

test.each([
  ['so $$x^2$$ is', 'so x² is'],
  ['It costs $$ or $5', 'It costs $$ or $5'],
  ['<p>Some write $$</p><p>and some $$</p>', 'Some write $$ and some $$'],
  ['$$a<br>b$$', '$$a b$$'],
  ['$$$$', '$$$$'],
  [`$$${'a'.repeat(5001)}$$ b`, undefined],
])('lists take the dollar signs only from what cards typeset: %.50s', (text, listed) => {
  const isFormula = highlightKatexFormulas(text, 'red') !== text
  const preview = readInList(text)
  if (listed !== undefined) expect(preview).toBe(listed)
  expect(preview.includes('$$')).toBe(!isFormula)
})
