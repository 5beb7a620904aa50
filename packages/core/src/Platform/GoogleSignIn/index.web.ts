import type { GoogleSignIn as Contract } from './types'

export const GoogleSignIn: Contract = { isAvailable: false, signIn: async () => undefined }
