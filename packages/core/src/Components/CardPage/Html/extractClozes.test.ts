import { extractClozes } from './extractClozes'

const show = (text: string) =>
  extractClozes(text).map(({ type, value }) => (type === 'cloze' ? `[${value}]` : value))

it.each([
  ['Paris lies in <cloze>France</cloze>.', ['Paris lies in ', '[France]', '.']],
  ['<cloze>Paris</cloze> lies in <cloze>France</cloze>', ['', '[Paris]', ' lies in ', '[France]', '']],
  ['one <cloze></cloze>two', ['one ', 'two']],
  ['one <cloze>two\nthree</cloze>', ['one ', 'two\nthree</cloze>']],
  ['<cloze>open\n<cloze>two</cloze> three', ['', 'open\n', '[two]', ' three']],
  ['<Cloze>one</Cloze> <cloze id="1">two</cloze>', ['<Cloze>one</Cloze> <cloze id="1">two</cloze>']],
])('%j', (text, expected) => {
  expect(show(text)).toEqual(expected)
})
