import { GenericError } from '@core/DesignSystem/Alert/GenericError'
import { AppleSignIn } from '@core/Platform/AppleSignIn'

export type ProviderAuth<Data> = { data?: Data; error?: Error }

type AppleAuthData = { user: string; authorizationCode: string; identityToken: string; name?: string }

/** Returns neither data nor an error if the user closed the dialog. */
export async function performAppleAuth(): Promise<ProviderAuth<AppleAuthData>> {
  try {
    const credential = await AppleSignIn.signIn()
    if (!credential) return {}
    const { user, authorizationCode, identityToken, givenName, familyName } = credential
    const isAuthorized = await AppleSignIn.checkIsAuthorized(user)
    if (!isAuthorized || !authorizationCode || !identityToken) return { error: GenericError }
    const name = givenName ? [givenName, familyName].filter(Boolean).join(' ') : undefined
    return { data: { user, authorizationCode, identityToken, name } }
  } catch (error) {
    return { error: error instanceof Error ? error : GenericError }
  }
}
