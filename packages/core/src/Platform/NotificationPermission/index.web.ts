import type { NotificationPermission as Contract } from './types'

export const NotificationPermission = {
  // Browsers ask on secure pages only, and some on phones not at all.
  isAvailable: globalThis.isSecureContext === true && 'Notification' in globalThis,
  request: async () => (await Notification.requestPermission()) === 'granted',
  requestTracking: async () => {},
} satisfies Contract
