/** What lies behind everything that the app draws. */
export type RootView = { setBackgroundColor: (color: string) => void }
