export type ShakeDetector = {
  isAvailable: boolean
  /** Called for each shake. Returns how to stop. */
  listen(onShake: () => void): () => void
}
