export type KeyboardLock = {
  /** From now on no key does anything. Returns how to end it. */
  hold(): () => void
}
