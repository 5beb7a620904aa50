export type CardFonts = {
  /** How the app's own texts name a font of cards. */
  getFamily(font: string): string
  /** Makes the font known. `loadRules` brings its rules as a page has them. Nothing waits for it. */
  install(font: string, loadRules: () => Promise<string>): void
}
