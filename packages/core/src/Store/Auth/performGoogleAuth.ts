import { GenericError } from '@core/DesignSystem/Alert/GenericError'
import { GoogleSignIn } from '@core/Platform/GoogleSignIn'
import type { ProviderAuth } from './performAppleAuth'

/** Neither data nor an error when the user closed the dialog. */
export async function performGoogleAuth(): Promise<ProviderAuth<{ idToken: string }>> {
  try {
    return { data: await GoogleSignIn.signIn() }
  } catch (error) {
    return { error: error instanceof Error ? error : GenericError }
  }
}
