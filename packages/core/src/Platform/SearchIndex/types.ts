export type SearchItem = { id: string; title: string }

/** The search of the device. Does nothing on devices where apps cannot add to it. */
export type SearchIndex = {
  /** Replaces all earlier items. */
  replaceItems(items: SearchItem[]): Promise<void>
  /**
   * Called with the id of each item that the user taps, starting with the one that opened the app. Returns the function
   * that stops it.
   */
  listen(onOpen: (id: string) => void): () => void
}
