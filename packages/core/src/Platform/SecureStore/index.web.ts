import type { SecureStore } from './types'

/** Replaces blocked storage: the user stays signed in while the page is open. */
const memory = new Map<string, string>()

/** Browsers have no keychain: the items are in the page's storage, which only this origin can read. */
export const secureStore: SecureStore = {
  getItem: async name => {
    // A full storage keeps the old value when it refuses a new one, so the memory comes first.
    const refused = memory.get(name)
    if (refused !== undefined) return refused
    try {
      return window.localStorage.getItem(name)
    } catch {
      return null
    }
  },
  setItem: async (name, value) => {
    try {
      window.localStorage.setItem(name, value)
      memory.delete(name)
    } catch {
      memory.set(name, value)
    }
  },
  deleteItem: async name => {
    memory.delete(name)
    try {
      window.localStorage.removeItem(name)
    } catch {
      // Without storage there is nothing to remove.
    }
  },
}
