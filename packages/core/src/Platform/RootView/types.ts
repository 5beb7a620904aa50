/** What lies behind everything that the app draws. */
export type RootView = {
  /** With `isDark`, what the browser draws by itself is dark as well: scroll bars, lists of choices. */
  setBackground: (color: string, isDark: boolean) => void
  /** Phones know the language of the app by themselves. */
  setLanguage: (locale: string) => void
}
