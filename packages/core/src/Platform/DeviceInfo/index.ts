import * as Application from 'expo-application'
import * as Device from 'expo-device'
import { Platform } from 'react-native'
import type { DeviceInfo } from './types'

export const deviceInfo: DeviceInfo = {
  modelName: Device.modelName ?? '',
  machineId: typeof Device.modelId === 'string' ? Device.modelId : '',
  isEmulator: !Device.isDevice,
  systemName: Device.osName ?? Platform.OS,
  systemVersion: Device.osVersion ?? '',
  userAgent: '',
  getDeviceID: async () =>
    Platform.OS === 'android'
      ? Application.getAndroidId()
      : ((await Application.getIosIdForVendorAsync()) ?? ''),
}
