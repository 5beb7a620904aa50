import { removePatterns } from './removePatterns'

test.each([
  ['<input pattern="(a+)+" value="aaab">', '<input data-pattern="(a+)+" value="aaab">'],
  ['<INPUT value=">"\npattern=a>', '<INPUT value=">" data-pattern=a>'],
  ['A pattern = a rule. <input name="pattern">', 'A pattern = a rule. <input name="pattern">'],
])('%j', (html, expected) => expect(removePatterns(html)).toBe(expected))
