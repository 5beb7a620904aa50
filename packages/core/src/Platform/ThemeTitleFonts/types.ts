export type ThemeTitleFonts = {
  /** Loads the families "Caudex-Bold" and "Pacifico-Regular" in the background. */
  install(): void
}
