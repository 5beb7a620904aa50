import { setBackgroundColorAsync } from 'expo-system-ui'
import type { RootView } from './types'

export const rootView: RootView = {
  setBackgroundColor(color) {
    setBackgroundColorAsync(color).catch(() => {})
  },
  setLanguage() {},
}
