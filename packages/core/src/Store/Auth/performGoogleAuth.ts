import { GenericError } from '@core/DesignSystem/Alert/GenericError'
import { GoogleSignIn } from '@core/Platform/GoogleSignIn'
import type { ProviderAuth } from './performAppleAuth'

/** Neither data nor an error when the user closed the dialog. A browser's page has asked already and has the token. */
export async function performGoogleAuth(webAuthIdToken?: string): Promise<ProviderAuth<{ idToken: string }>> {
  if (webAuthIdToken) return { data: { idToken: webAuthIdToken } }
  try {
    return { data: await GoogleSignIn.signIn() }
  } catch (error) {
    return { error: error instanceof Error ? error : GenericError }
  }
}
