export type GoogleSignIn = {
  isAvailable: boolean
  /** Shows Google's dialog; undefined when the user closed it. */
  signIn: () => Promise<{ idToken: string } | undefined>
  /**
   * Lets Google ask people who are signed in there whether to go on as themselves. The function that it returns takes
   * the question away.
   */
  offerOneTap: (onAccept: (idToken: string) => void) => () => void
}
