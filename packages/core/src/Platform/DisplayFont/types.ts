export type DisplayFont = {
  /** The family name that styles use. */
  family: string
  /** Makes the family known. Nothing waits for it. */
  install(): void
}
