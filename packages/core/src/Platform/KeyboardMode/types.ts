/** What Android does with the window while the on-screen keyboard is open. Other systems leave it to the app. */
export type KeyboardMode = {
  /** Moves the window up to the text field, in place of making it smaller, until the returned function is called. */
  pan(): () => void
}
