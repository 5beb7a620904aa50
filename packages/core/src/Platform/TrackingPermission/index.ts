import { Platform } from 'react-native'
import type { RequestTrackingPermission } from './types'

export const requestTrackingPermission: RequestTrackingPermission = async () => {
  if (Platform.OS !== 'ios') return
  const { requestTrackingPermissionsAsync } = await import('expo-tracking-transparency')
  await requestTrackingPermissionsAsync()
}
