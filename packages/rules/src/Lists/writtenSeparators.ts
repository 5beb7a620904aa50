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
  '⇒',
  '=>',
  ' / ',
  '：',
  '＝',
  '\u3000',
  '::',
  '…',
]

/** "essen:to eat", but not "10:15", "https://" and "**Words:**". A formula may stand there, too. */
export const TIGHT_COLON = /[^\s:]:(?=[\p{L}\p{Co}]|\d+[^\s\d:])/u

/** Stands between a word and its meaning in one line. */
export const BETWEEN_SIDES = new RegExp(
  `[\\t,;|](?=.)|${WRITTEN_SEPARATORS.join('|')}|${TIGHT_COLON.source}`,
  'u',
)
