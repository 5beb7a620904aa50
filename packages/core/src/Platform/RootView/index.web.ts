import type { RootView } from './types'

/** In Safari's engine, "pretty" breaks lines that would fit if their box is as wide as the text. */
const HAS_PRETTY_LINES = typeof CSS !== 'undefined' && !CSS.supports('-webkit-nbsp-mode', 'space')

export const rootView = {
  setBackground(color, headerColor, isDark) {
    document.body.style.backgroundColor = color
    for (const meta of document.getElementsByName('theme-color')) meta.setAttribute('content', headerColor)
    document.documentElement.style.colorScheme = isDark ? 'dark' : 'light'
  },
  setLanguage(locale) {
    const page = document.documentElement
    // Tells screen readers the language, and browsers the Japanese forms of characters shared with Chinese.
    page.lang = locale
    // "pretty" avoids a single word on the last line, and Japanese breaks only between phrases. In other languages
    // "auto-phrase" would reserve the whole width of long words, even where they can be hyphenated.
    if (HAS_PRETTY_LINES) page.style.setProperty('text-wrap-style', 'pretty')
    page.style.setProperty('word-break', locale === 'ja' ? 'auto-phrase' : 'normal')
  },
} satisfies RootView
