import { setBackgroundColorAsync } from 'expo-system-ui'
import type { RootView } from './types'

export const rootView: RootView = {
  setBackground(color) {
    setBackgroundColorAsync(color).catch(() => {})
  },
  setLanguage() {},
}
