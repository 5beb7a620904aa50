import type { RootView } from './types'

/** Safari's engine would break lines that fit, wherever a box is as wide as its text. */
const HAS_PRETTY_LINES = typeof CSS !== 'undefined' && !CSS.supports('-webkit-nbsp-mode', 'space')

export const rootView = {
  setBackground(color, isDark) {
    document.body.style.backgroundColor = color
    document.documentElement.style.colorScheme = isDark ? 'dark' : 'light'
  },
  setLanguage(locale) {
    const page = document.documentElement
    // Screen readers speak it, and Japanese has shapes of its own for characters that it shares with Chinese.
    page.lang = locale
    // No paragraph ends with a single word, and Japanese breaks between phrases only. In other languages that would
    // give long words the room of the whole word, wherever they may be hyphenated.
    if (HAS_PRETTY_LINES) page.style.setProperty('text-wrap-style', 'pretty')
    page.style.setProperty('word-break', locale === 'ja' ? 'auto-phrase' : 'normal')
  },
} satisfies RootView
