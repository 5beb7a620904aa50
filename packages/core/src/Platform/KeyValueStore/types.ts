/** A persistent store for texts. Every method may reject, as when the disk is full. */
export type KeyValueStore = {
  getAllKeys(): Promise<readonly string[]>
  getItem(key: string): Promise<string | null>
  setItem(key: string, value: string): Promise<void>
  removeItem(key: string): Promise<void>
  multiGet(keys: readonly string[]): Promise<readonly (readonly [key: string, value: string | null])[]>
  /** On Android, stores all entries or none. */
  multiSet(entries: readonly (readonly [key: string, value: string])[]): Promise<void>
  multiRemove(keys: readonly string[]): Promise<void>
}

/** Calls back when another page of the app, such as a second tab, has changed or removed an entry. */
export type WatchOtherPages = (onChange: (key: string, value: string | null) => void) => void
