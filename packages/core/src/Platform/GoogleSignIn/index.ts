import type { GoogleSignIn as Contract } from './types'

/** The vendor's kit joins here in store builds; without it the sign-in is not offered. */
export const GoogleSignIn = {
  isAvailable: false,
  signIn: async () => undefined,
} satisfies Contract
