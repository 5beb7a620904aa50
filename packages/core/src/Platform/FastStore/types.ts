/** A synchronous store. Throws on failure. */
type FastStore = {
  getAllKeys(): string[]
  getString(key: string): string | undefined
  set(key: string, value: string | boolean): void
  remove(key: string): void
}

/** Opens the store with this id, or returns null if the device has none. */
export type OpenFastStore = (id: string) => FastStore | null
