/** The background behind everything that the app renders. */
export type RootView = {
  /** `isDark` also applies to the browser's own parts, such as scroll bars and lists of choices. */
  setBackground: (color: string, isDark: boolean) => void
  /** Does nothing on phones, which know the app's language. */
  setLanguage: (locale: string) => void
}
