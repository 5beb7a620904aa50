/** A store that answers at once, and throws on failure. */
type FastStore = {
  getAllKeys(): string[]
  getString(key: string): string | undefined
  set(key: string, value: string | boolean): void
  remove(key: string): void
}

/** Opens the store of that id, or gives null where the device has none. */
export type OpenFastStore = (id: string) => FastStore | null
