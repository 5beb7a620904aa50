/** Letters whose stroke or dot is no accent for Unicode, but is one for people without a key for them. */
const STRUCK_LETTERS: Readonly<Record<string, string>> = { đ: 'd', ø: 'o', ł: 'l', ı: 'i' }

/** For texts in lower case. */
export const dropStrokes = (text: string) =>
  text.replace(/[đøłı]/g, letter => STRUCK_LETTERS[letter] ?? letter)
