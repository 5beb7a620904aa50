import { readFirstRows, readSample } from './firstRows.ts'
import { TIGHT_COLON, WRITTEN_SEPARATORS } from './writtenSeparators.ts'

/** In order of preference. */
const SEPARATORS = ['\t', ',', ';', '|', ...WRITTEN_SEPARATORS, ':']

/**
 * The separator that occurs in most of the first lines. Commas and semicolons also occur in sentences, where
 * a space follows them. If a space always follows, a dash or a colon in as many lines is surer, unless every
 * line has the same number of semicolons.
 */
export function guessSeparator(table: string) {
  // Blanks before the words of a line only arrange it, and signs behind them end it. The comma in "3,14" says as little as
  // one in a sentence.
  const text = readSample(table)
    .replace(/^[^\S\n]+|[;：]$/gm, '')
    .replace(/(\d),(?=\d)/g, '$1, ')
  const rate = (field: string) => {
    if (field === ':') {
      const { length } = text.split('\n', 20).filter(line => TIGHT_COLON.test(line))
      return length && length + 0.3
    }
    const isWritten = WRITTEN_SEPARATORS.includes(field)
    const rows = readFirstRows(text, { field, record: '\n' }, 20)
    const parted = rows.filter(([front, ...others]) => others.length && (front || !isWritten))
    if (!parted.length) return 0
    // Also stands between the forms of a word: "el profesor / la profesora, teacher".
    if (field === ' / ') return 0.75 * parted.length + 0.2
    if (isWritten) return parted.length + 0.4
    const isEven = new Set(parted.map(({ length }) => length)).size === 1
    const isTight = parted.some(([, ...others]) => others.some(other => !other.startsWith(' ')))
    const isSure = isTight || (isEven && field !== ',')
    // Some meanings have no comma, and a sentence above or below the list has one.
    const share = isSure || field !== ',' ? 1 : 0.75
    return share * parted.length + (isSure ? 0.5 : 0) + (isEven ? 0.25 : 0)
  }
  return SEPARATORS.map(field => ({ field, rating: rate(field) })).reduce(
    (best, other) => (other.rating > best.rating ? other : best),
    { field: ',', rating: 0 },
  ).field
}
