/**
 * What may stand in a field for a whole number. Japanese, Arabic and Indian digits stay as they are: a field that changes
 * what is still being composed would repeat or lose it.
 */
export const keepDigits = (text: string) => text.replace(/\P{Nd}/gu, '')

/** In each script, the digits follow each other, and what stands before the zero is none. */
function readDigit(digit: string): number {
  const previous = String.fromCharCode(digit.charCodeAt(0) - 1)
  return /\p{Nd}/u.test(previous) ? readDigit(previous) + 1 : 0
}

export const readNumber = (text: string) =>
  Number(text.normalize('NFKC').replace(/\p{Nd}/gu, digit => `${readDigit(digit)}`))
