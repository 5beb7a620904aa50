import { findClozes } from '@editor/Content/clozeText'
import { splitClozes } from '../../../../../service/src/Cards/splitClozes'

const readAsService = (text: string) =>
  splitClozes(text).flatMap(part =>
    typeof part === 'string'
      ? []
      : `${part.number} ${part.hint === null ? part.text : `${part.text}::${part.hint}`}`,
  )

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
