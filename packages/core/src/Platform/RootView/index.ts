import { setBackgroundColorAsync } from 'expo-system-ui'
import type { RootView } from './types'

export const rootView = {
  setBackgroundColor(color) {
    setBackgroundColorAsync(color).catch(() => {})
  },
} satisfies RootView
