import type { RootView } from './types'

export const rootView = {
  setBackgroundColor(color) {
    document.body.style.backgroundColor = color
  },
  setLanguage(locale) {
    const page = document.documentElement
    // Screen readers speak it, and Japanese has shapes of its own for characters that it shares with Chinese.
    page.lang = locale
    // No paragraph ends with a single word, and Japanese breaks between phrases only. In other languages that would
    // give long words the room of the whole word, wherever they may be hyphenated.
    page.style.setProperty('text-wrap-style', 'pretty')
    page.style.setProperty('word-break', locale === 'ja' ? 'auto-phrase' : 'normal')
  },
} satisfies RootView
