export type DisplayFont = {
  /** The family name that styles use. */
  family: string
  /** Loads the font in the background. */
  install(): void
}
