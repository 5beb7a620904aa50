import type { KeyValueStore, WatchOtherPages } from './types'

// Asynchronous functions, so that a browser without storage rejects where a phone would.
export const keyValueStore: KeyValueStore = {
  getAllKeys: async () => Object.keys(window.localStorage),
  getItem: async key => window.localStorage.getItem(key),
  setItem: async (key, value) => window.localStorage.setItem(key, value),
  removeItem: async key => window.localStorage.removeItem(key),
  multiGet: async keys => keys.map(key => [key, window.localStorage.getItem(key)] as const),
  multiRemove: async keys => {
    for (const key of keys) window.localStorage.removeItem(key)
  },
}

export const watchOtherPages: WatchOtherPages = onChange =>
  window.addEventListener('storage', ({ key, newValue }) => {
    if (key !== null) onChange(key, newValue)
  })

/** Tells the settings from other entries of the page's origin. */
export const KEY_PREFIX: string = 'SyncStorage_'
