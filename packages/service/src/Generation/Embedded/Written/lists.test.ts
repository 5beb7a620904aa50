import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { readCards } from '@rules/Lists/readCards'
import { makeCards } from '../makeCards.ts'

const READERS = {
  // Titles and sentences around a list have no back there.
  app: (text: string) => [...readCards(text).cards].filter(({ back }) => back),
  generator: (text: string) =>
    makeCards({ text, formats: ['definition'], count: 100, language: 'en', known: [] }).cards,
}

const CARD = /^▸ .*$/gm
const [, ...lists] = readFileSync(join(__dirname, 'lists.txt'), 'utf8').split(/^=== /m)
const cases = lists.flatMap(list => {
  const [, only, name = '', content = ''] = /^(?:(app|generator): )?(.+?)\n(.*)/s.exec(list) ?? []
  const text = content.replace(CARD, '').trimEnd()
  return Object.entries(READERS).flatMap(([reader, read]) =>
    only && only !== reader ? [] : { name, reader, read, text, cards: content.match(CARD) },
  )
})

test.each(cases)('$name, read by the $reader', ({ read, text, cards }) =>
  expect(read(text).map(({ front, back }) => `▸ ${front} ▸ ${back}`.trim().replaceAll('\n', '⏎'))).toEqual(
    cards,
  ),
)
