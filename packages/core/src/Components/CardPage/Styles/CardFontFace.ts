/** One file of a card font, ready for a style sheet. */
export type CardFontFace = {
  name: string
  /** The characters that it draws, as they stand between the brackets of a pattern. */
  characters: string
  isItalic: boolean
  css: string
}
