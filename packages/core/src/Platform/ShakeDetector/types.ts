export type ShakeDetector = {
  isAvailable: boolean
  /** Called for each shake. Returns the function that stops it. */
  listen(onShake: () => void): () => void
}
