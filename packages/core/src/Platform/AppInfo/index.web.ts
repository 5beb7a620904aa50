import Constants from 'expo-constants'
import type { AppInfo } from './types'

export const appInfo: AppInfo = {
  version: Constants.expoConfig?.version ?? '',
  buildNumber: '',
}
