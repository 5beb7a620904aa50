/** What people write between a word and its meaning. */
export const WRITTEN_SEPARATORS = [
  ':: ',
  ': ',
  ' : ',
  ' = ',
  ' - ',
  ' -- ',
  ' – ',
  ' — ',
  '→',
  '-->',
  '->',
  '⇒',
  '=>',
  ' / ',
  '：',
  '＝',
  '\u3000',
  '::',
]

/**
 * "essen:to eat" and "Hastings:1066", but not "8:30am", "Mt 5:3-12", "Lehrer:in", "https://" and "**Words:**". A formula may
 * stand there, too.
 */
export const TIGHT_COLON = /[^\s:]:(?!in(?:nen)?(?!\p{L}))(?=[\p{L}\p{Co}])|[^\s\d:]:(?=\d)/u

/** Stands between a word and its meaning in one line. */
export const BETWEEN_SIDES = new RegExp(
  `[\\t,;|](?=.)|${WRITTEN_SEPARATORS.join('|')}|${TIGHT_COLON.source}`,
  'u',
)
