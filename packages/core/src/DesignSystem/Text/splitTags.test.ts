import { splitTags } from './splitTags'

test.each([
  ['plain', [{ text: 'plain' }]],
  ['', []],
  ['a <b>c</b> d', [{ text: 'a ' }, { text: 'c', tag: 'b' }, { text: ' d' }]],
  [
    '<b>a</b><i>b\nc</i>',
    [
      { text: 'a', tag: 'b' },
      { text: 'b\nc', tag: 'i' },
    ],
  ],
  ['1 < 2 <b>open', [{ text: '1 < 2 <b>open' }]],
])('%j', (text, runs) => {
  expect(splitTags(text)).toEqual(runs)
})
