import { setAlternateAppIcon, supportsAlternateIcons } from 'expo-alternate-app-icons'
import { Platform } from 'react-native'
import type { AppIcon as Contract } from './types'

export const AppIcon = {
  // Android can only swap the app's entry in the launcher, which takes the app off the home screen.
  isAvailable: Platform.OS === 'ios' && supportsAlternateIcons,
  async change(name) {
    // The build registers the icons of app.config.js with a capital letter.
    await setAlternateAppIcon(name && name.charAt(0).toUpperCase() + name.slice(1))
  },
} satisfies Contract
