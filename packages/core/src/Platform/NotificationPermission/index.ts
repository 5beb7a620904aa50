import { Platform } from 'react-native'
import type { NotificationPermission as Contract } from './types'

export const NotificationPermission = {
  isAvailable: true,
  request: async () => {
    const { requestPermissionsAsync } = await import('expo-notifications')
    return (await requestPermissionsAsync()).granted
  },
  requestTracking: async () => {
    if (Platform.OS !== 'ios') return
    const { requestTrackingPermissionsAsync } = await import('expo-tracking-transparency')
    await requestTrackingPermissionsAsync()
  },
} satisfies Contract
