import { setAlternateAppIcon, supportsAlternateIcons } from 'expo-alternate-app-icons'
import { Platform } from 'react-native'
import type { AppIcon as Contract } from './types'

export const AppIcon = {
  // Android can only replace the app's launcher entry, which removes the app from the home screen.
  isAvailable: Platform.OS === 'ios' && supportsAlternateIcons,
  async change(name) {
    // The build registers the icons of app.config.js with a capital first letter.
    await setAlternateAppIcon(name && name.charAt(0).toUpperCase() + name.slice(1))
  },
} satisfies Contract
