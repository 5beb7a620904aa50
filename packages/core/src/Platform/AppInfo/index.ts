import * as Application from 'expo-application'
import Constants from 'expo-constants'
import type { AppInfo } from './types'

export const appInfo: AppInfo = {
  version: Application.nativeApplicationVersion ?? Constants.expoConfig?.version ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  packageName: Application.applicationId ?? '',
}
