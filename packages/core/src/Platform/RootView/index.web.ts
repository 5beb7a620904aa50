import type { RootView } from './types'

export const rootView = {
  setBackgroundColor(color) {
    document.body.style.backgroundColor = color
  },
  setLanguage(locale) {
    const page = document.documentElement
    // Screen readers speak it, and Japanese has shapes of its own for characters that it shares with Chinese.
    page.lang = locale
    // No paragraph ends with a single word, and Japanese breaks between phrases only.
    page.style.setProperty('text-wrap-style', 'pretty')
    page.style.setProperty('word-break', 'auto-phrase')
  },
} satisfies RootView
