/** What people write between a word and its meaning. */
export const WRITTEN_SEPARATORS = [
  ': ',
  ' : ',
  ' = ',
  ' - ',
  ' – ',
  ' — ',
  '→',
  '->',
  '=>',
  ' / ',
  '：',
  '＝',
  '\u3000',
]
