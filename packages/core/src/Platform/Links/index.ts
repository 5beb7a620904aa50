import { openBrowserAsync } from 'expo-web-browser'
import { Linking } from 'react-native'
import type { Links } from './types'

export const links: Links = {
  canOpen: url => Linking.canOpenURL(url),
  open: async url => {
    await Linking.openURL(url)
  },
  openInApp: async url => {
    await openBrowserAsync(url)
  },
  openSettings: () => Linking.openSettings(),
}
