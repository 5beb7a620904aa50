import type { Locales } from './types'

export const locales: Locales = {
  getPreferred: () => navigator.languages,
  // Read at each call: a browser that blocks storage throws at the first touch.
  kept: {
    getItem: key => window.localStorage.getItem(key),
    setItem: (key, value) => window.localStorage.setItem(key, value),
  },
}
