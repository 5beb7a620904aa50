import { cookieStore } from '../Cookies'
import { parseUserAgent } from '../Flags/parseUserAgent'
import { generateUUID } from '../UUID'
import type { DeviceInfo } from './types'

const DEVICE_ID_COOKIE = 'deviceID'

const { osName, osVersion } = parseUserAgent(navigator.userAgent)

export const deviceInfo: DeviceInfo = {
  modelName: 'Browser',
  isEmulator: false,
  systemName: osName,
  systemVersion: osVersion,
  userAgent: navigator.userAgent,
  // In a cookie, since signing out clears the page's other storage.
  getDeviceID: async () => {
    const id = cookieStore?.get(DEVICE_ID_COOKIE) ?? generateUUID()
    cookieStore?.set(DEVICE_ID_COOKIE, id)
    return id
  },
  getCapacity: () => ({}),
}
