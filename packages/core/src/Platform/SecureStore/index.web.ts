import type { SecureStore } from './types'

/** A browser has no keychain: its items stand beside the page's other entries, guarded by the origin. */
export const secureStore: SecureStore = {
  getItem: async name => window.localStorage.getItem(name),
  setItem: async (name, value) => window.localStorage.setItem(name, value),
  deleteItem: async name => window.localStorage.removeItem(name),
}
