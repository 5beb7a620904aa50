import type { Locales } from './types'

export const locales: Locales = {
  getPreferred: () => navigator.languages,
  kept: window.localStorage,
}
