import * as Application from 'expo-application'
import * as Device from 'expo-device'
import { Paths } from 'expo-file-system'
import { Platform } from 'react-native'
import { DEVICE_MODEL_NAMES } from './deviceModelNames'
import type { DeviceInfo } from './types'

/** For example "iPhone15,4". Null on Android. */
const machineId: string | null = Device.modelId

export const deviceInfo: DeviceInfo = {
  // Models that are missing in the table show their identifier, which support can look up.
  modelName: machineId ? (DEVICE_MODEL_NAMES[machineId] ?? machineId) : (Device.modelName ?? ''),
  isEmulator: !Device.isDevice,
  systemName: Device.osName ?? Platform.OS,
  systemVersion: Device.osVersion ?? '',
  userAgent: '',
  getDeviceID: async () =>
    Platform.OS === 'android'
      ? Application.getAndroidId()
      : ((await Application.getIosIdForVendorAsync()) ?? ''),
  getCapacity: () => ({ freeDiskSpace: Paths.availableDiskSpace, totalMemory: Device.totalMemory }),
}
