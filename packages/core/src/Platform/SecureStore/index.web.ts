import type { SecureStore } from './types'

/** What a browser that refuses its storage gets instead: the user stays signed in while the page is open. */
const memory = new Map<string, string>()

/** A browser has no keychain: its items stand beside the page's other entries, guarded by the origin. */
export const secureStore: SecureStore = {
  getItem: async name => {
    // A full store keeps the old value when it refuses the new one.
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
      // There is nothing to remove.
    }
  },
}
