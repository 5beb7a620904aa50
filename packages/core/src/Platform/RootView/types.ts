/** What lies behind everything that the app draws. */
export type RootView = {
  setBackgroundColor: (color: string) => void
  /** Phones know the language of the app by themselves. */
  setLanguage: (locale: string) => void
}
