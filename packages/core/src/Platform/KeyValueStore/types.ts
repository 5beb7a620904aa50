/** The persistent store of texts under keys. Every operation may reject: the disk can be full. */
export type KeyValueStore = {
  getAllKeys(): Promise<readonly string[]>
  getItem(key: string): Promise<string | null>
  setItem(key: string, value: string): Promise<void>
  removeItem(key: string): Promise<void>
  multiGet(keys: readonly string[]): Promise<readonly (readonly [key: string, value: string | null])[]>
  multiRemove(keys: readonly string[]): Promise<void>
}

/** Tells of each entry that another page of the app, such as a second tab, has changed or removed. */
export type WatchOtherPages = (onChange: (key: string, value: string | null) => void) => void
