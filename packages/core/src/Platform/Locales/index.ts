import { getLocales } from 'expo-localization'
import type { Locales } from './types'

export const locales: Locales = {
  getPreferred: () => getLocales().map(({ languageTag }) => languageTag),
  kept: null,
}
