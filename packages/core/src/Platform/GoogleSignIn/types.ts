export type GoogleSignIn = {
  isAvailable: boolean
  /** Shows Google's dialog. Undefined if the user closed it. */
  signIn: () => Promise<{ idToken: string } | undefined>
  /** Shows Google's prompt to users who are signed in there. Returns the function that closes it. */
  offerOneTap: (onAccept: (idToken: string) => void) => () => void
}
