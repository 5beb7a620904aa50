export type CardFonts = {
  /** The family name for styles of the app itself. */
  getFamily(font: string): string
  /** Loads the font in the background. `loadRules` returns its CSS rules. */
  install(font: string, loadRules: () => Promise<string>): void
}
