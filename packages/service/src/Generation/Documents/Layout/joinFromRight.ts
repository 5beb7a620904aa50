const LETTERS = String.raw`\p{Script=Arabic}\p{Script=Hebrew}`
const LETTER = new RegExp(`[${LETTERS}]`, 'gu')
const PART = new RegExp(String.raw`[${LETTERS}](?:\P{Script=Latin}*[${LETTERS}])?`, 'gu')
/** Numbers and words of other languages, which run to the right also within Arabic and Hebrew. */
const FROM_LEFT = new RegExp(String.raw`[\p{Script=Latin}\d](?:[^${LETTERS}]*[\p{Script=Latin}\d])?`, 'gu')
/** "dog – כלב" looks the same from both sides, and all pairs of a list must begin on the same. */
const PAIR = new RegExp(
  String.raw`^\P{L}*\p{Script=Latin}[^${LETTERS}]{0,60}[-–—=:→] \P{Script=Latin}*$`,
  'u',
)
/** Arabic letters in the forms that they take within a word. */
const FORMS = /[\ufb50-\ufdff\ufe70-\ufeff]+/g

const reverse = (text: string) => [...text].reverse().join('')

/** From the order in which people read a text to its order on the page, or back. */
const turn = (text: string) => reverse(text).replace(FROM_LEFT, reverse)

const mirror = (text: string) => text.replace(/[()[\]]/g, sign => '()[]'.charAt(')(]['.indexOf(sign)))

/** Brackets are held as they look: "(" where people read ")". */
const read = (seen: string) => mirror(reverse(seen)).replace(FROM_LEFT, part => mirror(reverse(part)))

export const checkIsFromRight = (text: string) => text.search(LETTER) >= 0

/** Joins the parts of a line, which follow each other from the left, in the order in which people read them. */
export function joinFromRight(parts: readonly string[]) {
  const seen = parts.map(part => (checkIsFromRight(part) ? turn(part) : part)).join('')
  const count = (letter: RegExp) => seen.match(letter)?.length ?? 0
  const isMostly = count(LETTER) >= count(/\p{Script=Latin}/gu)
  const text = isMostly && !PAIR.test(seen) ? read(seen) : seen.replace(PART, read)
  return text.replace(FORMS, forms => forms.normalize('NFKC'))
}
