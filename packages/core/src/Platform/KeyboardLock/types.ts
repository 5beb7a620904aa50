export type KeyboardLock = {
  /** Blocks all keys until the returned function is called. In browsers, Escape calls `onEscape`. */
  hold(onEscape?: () => void): () => void
}
