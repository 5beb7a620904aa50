export type KeyboardLock = {
  /** Blocks all keys until the returned function is called. Escape and Android's back button call `onEscape`. */
  hold(onEscape?: () => void): () => void
}
