import type { RootView } from './types'

export const rootView = {
  setBackgroundColor(color) {
    document.body.style.backgroundColor = color
  },
} satisfies RootView
