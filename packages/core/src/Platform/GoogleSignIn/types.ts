export type GoogleSignIn = {
  isAvailable: boolean
  /** Shows Google's dialog; undefined when the user closed it. */
  signIn: () => Promise<{ idToken: string } | undefined>
}
