import { GenericError } from '@core/DesignSystem/Alert/GenericError'
import { GoogleSignIn } from '@core/Platform/GoogleSignIn'
import type { ProviderAuth } from './performAppleAuth'

/**
 * Returns neither data nor an error if the user closed the dialog. In browsers the page has already shown it and passes
 * the token.
 */
export async function performGoogleAuth(webAuthIdToken?: string): Promise<ProviderAuth<{ idToken: string }>> {
  if (webAuthIdToken) return { data: { idToken: webAuthIdToken } }
  try {
    return { data: await GoogleSignIn.signIn() }
  } catch (error) {
    return { error: error instanceof Error ? error : GenericError }
  }
}
