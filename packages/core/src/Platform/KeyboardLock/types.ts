export type KeyboardLock = {
  /** Blocks all keys until the returned function is called. */
  hold(): () => void
}
