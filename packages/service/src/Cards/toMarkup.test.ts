import { toMarkup } from './toMarkup.ts'

test('a text keeps its repeated blanks, and its formulas do not show them', () =>
  expect(toMarkup('so  $$a  b$$')).toBe('<p>so\u00a0 $$a  b$$</p>'))
