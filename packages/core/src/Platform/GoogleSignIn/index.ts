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
    // Otherwise Google would use the last account without asking.
    await GoogleSignin.signOut()
    const { data } = await GoogleSignin.signIn()
    return data?.idToken ? { idToken: data.idToken } : undefined
  },
  offerOneTap: () => () => {},
}
