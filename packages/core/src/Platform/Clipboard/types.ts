type ClipboardImageFormat = 'png' | 'jpeg'

export type Clipboard = {
  copy(text: string): void
  getText(): Promise<string>
  /** The clipboard's image as a data URL, or null without one. */
  getImage(format: ClipboardImageFormat): Promise<string | null>
}
