import type { AppleSignIn as Contract } from './types'

/** The browser has no system dialog for it. */
export const AppleSignIn: Contract = {
  isAvailable: false,
  signIn: async () => undefined,
  checkIsAuthorized: async () => false,
}
