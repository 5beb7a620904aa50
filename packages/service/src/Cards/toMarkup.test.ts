import { toMarkup } from './toMarkup.ts'

test.each([
  ['repeated blanks, which its formulas do not show', 'so  $$a  b$$', '<p>so\u00a0 $$a  b$$</p>'],
  ['the line ends of all programs', 'one\vtwo\r\nthree', '<p>one</p><p>two</p><p>three</p>'],
])('a text keeps %s', (_, text, markup) => expect(toMarkup(text)).toBe(markup))
