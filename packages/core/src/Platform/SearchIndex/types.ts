export type SearchItem = { id: string; title: string }

/** The search of the device itself. Where apps can't be found in it, nothing happens. */
export type SearchIndex = {
  /** Lists these in place of all before. */
  replaceItems(items: SearchItem[]): Promise<void>
  /** Called with the id of an item that was tapped; the one that started the app comes first. Returns how to stop. */
  listen(onOpen: (id: string) => void): () => void
}
