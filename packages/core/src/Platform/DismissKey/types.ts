export type DismissKey = {
  /**
   * Calls back for the system's back button, and in browsers for the back button and Escape. Returns the function that
   * stops it.
   */
  listen(onPress: () => void): () => void
}
