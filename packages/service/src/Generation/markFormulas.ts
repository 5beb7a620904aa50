/**
 * Between $$ as cards know them, or as people and language models like to write them. A price alone is none. The lengths
 * keep a text full of opening signs from being read through again for each.
 */
export const WRITTEN_FORMULA = new RegExp(
  [
    String.raw`\$\$[^"]{1,2000}?\$\$`,
    String.raw`\\{1,4}\([^"]{1,300}?\\{1,4}\)`,
    String.raw`\\{1,4}\[[^"]{1,1000}?\\{1,4}\]`,
    String.raw`(?<![\w$])\$(?:\d*[a-z]|(?! )[^"$\n]{0,200}?[\\^_=][^"$\n]{0,200}(?<! ))\$(?![\w$])`,
  ].join('|'),
  'gi',
)

/** Cards know formulas by their $$, and only within a line. */
export const markFormulas = (text: string) =>
  text.replace(WRITTEN_FORMULA, formula => {
    const content = formula.replace(/^(?:\$+|\\[([])|(?:\$+|\\[)\]])$/g, '')
    return `$$${content.replace(/\s+/g, ' ').trim()}$$`
  })
