import { Config } from '@core/Config/Config'
import { Platform } from 'react-native'
import type { GoogleSignIn as Contract } from './types'

const { googleWebClientId: webClientId, googleIosClientId: iosClientId } = Config.oauth

export const GoogleSignIn: Contract = {
  isAvailable: Boolean(webClientId && (Platform.OS === 'android' || iosClientId)),
  async signIn() {
    const { GoogleSignin } = await import('@react-native-google-signin/google-signin')
    GoogleSignin.configure({ webClientId, iosClientId })
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true })
    // Google would take the last account again, without asking which.
    await GoogleSignin.signOut()
    const { data } = await GoogleSignin.signIn()
    return data?.idToken ? { idToken: data.idToken } : undefined
  },
  offerOneTap: () => () => {},
}
