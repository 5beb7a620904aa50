import { withMemory } from './withMemory'

/** Browsers have no keychain: the items are in the page's storage, which only this origin can read. */
export const secureStore = withMemory({
  getItem: async name => {
    try {
      return window.localStorage.getItem(name)
    } catch {
      return null
    }
  },
  setItem: async (name, value) => window.localStorage.setItem(name, value),
  deleteItem: async name => {
    try {
      window.localStorage.removeItem(name)
    } catch {
      // Without storage there is nothing to remove.
    }
  },
})
