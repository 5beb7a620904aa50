export type DismissKey = {
  /** Calls back for the system's back button, or for Escape in a browser. Returns how to stop. */
  listen(onPress: () => void): () => void
}
