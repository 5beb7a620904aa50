import type { SecureStore } from './types'

/**
 * A full or blocked store refuses values. They then last until the app or page ends, so that its user stays signed in.
 */
export function withMemory(store: SecureStore): SecureStore {
  const refused = new Map<string, string>()
  return {
    // A full store keeps the old value when it refuses a new one, so the memory comes first.
    getItem: async name => refused.get(name) ?? store.getItem(name),
    setItem: async (name, value) => {
      try {
        await store.setItem(name, value)
        refused.delete(name)
      } catch {
        refused.set(name, value)
      }
    },
    deleteItem: async name => {
      refused.delete(name)
      await store.deleteItem(name)
    },
  }
}
