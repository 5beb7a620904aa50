import { GoogleSignIn } from '@core/Platform/GoogleSignIn'
import { performGoogleAuth } from './performGoogleAuth'

type GoogleLoginResult = { cancelled: true } | { error: Error } | { data: string }

/** Google's dialog on the page itself. The identity token that it gives still has to be sent to the service. */
export async function startGoogleLogin(): Promise<GoogleLoginResult> {
  const { data, error } = GoogleSignIn.isAvailable ? await performGoogleAuth() : {}
  if (data) return { data: data.idToken }
  return error ? { error } : { cancelled: true }
}
