export type ThemeTitleFonts = {
  /** Makes the families "Caudex-Bold" and "Pacifico-Regular" known. Nothing waits for it. */
  install(): void
}
