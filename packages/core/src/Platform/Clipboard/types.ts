type ClipboardImageFormat = 'png' | 'jpeg'

export type Clipboard = {
  copy(text: string): void
  getText(): Promise<string>
  /** The clipboard's image as a data URL, or null when it holds none. */
  getImage(format: ClipboardImageFormat): Promise<string | null>
}
