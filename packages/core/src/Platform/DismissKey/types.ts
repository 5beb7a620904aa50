export type DismissKey = {
  /** Calls back for the system's back button; in a browser, for its back button and for Escape. Returns how to stop. */
  listen(onPress: () => void): () => void
}
