import { BETWEEN_SIDES } from './writtenSeparators.ts'

/**
 * The bullet, box, number or letter of a list item, also "Q1.", or the mark of a quoted mail. "o" and "§" are bullets only
 * before a tab: "§ 5" is a law.
 */
export const POINT =
  /^[^\S\n]*(?:・[^\S\n]*|(?:[•◦▪●·☐☑☒>\uf0a7\uf0b7*–-]|[o§](?=\t)|q?\d+[.)]|[a-h]\))[^\S\n]+(?:\[[ x]\][^\S\n]+)?)/gim

export const checkIsPoint = (line: string) => line.search(POINT) === 0

/**
 * Whether the lines have bullets or numbers that only arrange them. A number belongs to its card if it is the
 * whole front ("1. Washington"), if the numbers do not count up ("9. November", "14. Juli"), or if the fronts
 * differ in nothing else ("1. Weltkrieg", "2. Weltkrieg").
 */
export function checkHasPoints(lines: readonly string[]) {
  const points = lines.filter(checkIsPoint)
  const numbers = points.map(line => Number.parseInt(line, 10)).filter(number => !Number.isNaN(number))
  const next = numbers.filter((number, index) => number - 1 === numbers[index - 1])
  const fronts = points.flatMap(line => {
    const text = line.replace(POINT, '')
    const end = text.search(BETWEEN_SIDES)
    return end < 0 ? [] : [text.slice(0, end + 1).trim()]
  })
  const countUp = numbers.length < 2 || next.length >= numbers.length / 2
  return countUp && new Set(fronts).size > Math.max(1, lines.length / 2)
}

/** Removes what only arranges the lines of a list. A single number stays: "4. Pets", above "- dog: Hund". */
export function dropPoints(list: string, lines: readonly string[]) {
  if (!checkHasPoints(lines)) return list
  const areNumbered = lines.filter(line => /\d/.test(line.match(POINT)?.[0] ?? '')).length > 1
  return list.replace(POINT, point => (areNumbered || !/\d/.test(point) ? '' : point))
}
