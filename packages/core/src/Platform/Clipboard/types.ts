type ClipboardImageFormat = 'png' | 'jpeg'

export type Clipboard = {
  copy(text: string): void
  /** The clipboard's text if it can be a web address, or else an empty one. */
  getAddress(): Promise<string>
  /** The clipboard's image as a data URL, or null without one. */
  getImage(format: ClipboardImageFormat): Promise<string | null>
}
