/** The background behind everything that the app renders. */
export type RootView = {
  /**
   * The browser's bar above the app takes the colour of the headers. `isDark` applies to its other parts, such as scroll
   * bars and lists of choices.
   */
  setBackground: (color: string, headerColor: string, isDark: boolean) => void
  /** Does nothing on phones, which know the app's language. */
  setLanguage: (locale: string) => void
}
