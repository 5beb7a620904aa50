/** Converts stored code points, such as "1f468-200d-1f4bb", to an emoji. */
export function charFromUtf16(identifier: string): string {
  const codePoints = identifier.split('-').map(code => Number.parseInt(code, 16))
  // Other clients may have stored invalid code points.
  return codePoints.every(code => code <= 0x10ffff) ? String.fromCodePoint(...codePoints) : ''
}

export const utf16FromChar = (emoji: string): string =>
  Array.from(emoji, character => character.codePointAt(0)?.toString(16)).join('-')
