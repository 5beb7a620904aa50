type AppleCredential = {
  /** Apple's permanent id of the user. */
  user: string
  authorizationCode: string | null
  identityToken: string | null
  givenName: string | null
  familyName: string | null
}

export type AppleSignIn = {
  isAvailable: boolean
  /** Shows the system's dialog. Undefined if the user closed it. */
  signIn: () => Promise<AppleCredential | undefined>
  checkIsAuthorized: (user: string) => Promise<boolean>
}
