import { removePatterns } from './removePatterns'

test.each([
  ['<input pattern="(a+)+" value="aaab">', '<input data-pattern="(a+)+" value="aaab">'],
  ['<INPUT value=">"\npattern=a>', '<INPUT value=">"\ndata-pattern=a>'],
  ['<input/pattern=a>', '<input/data-pattern=a>'],
  [`<input value='"'pattern = "a">`, `<input value='"'data-pattern = "a">`],
  ['<input value=a" pattern=a>', '<input value=a" data-pattern=a>'],
  ['<input title="a pattern=b">', '<input title="a pattern=b">'],
  ['A pattern = a rule. <input name="pattern">', 'A pattern = a rule. <input name="pattern">'],
])('%j', (html, expected) => expect(removePatterns(html)).toBe(expected))
