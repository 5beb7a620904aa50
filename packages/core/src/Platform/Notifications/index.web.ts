import type { Notifications as Contract, NotificationData, NotificationPermission } from './types'

// Browsers ask only on secure pages, and some phone browsers never.
const isAvailable = globalThis.isSecureContext === true && 'Notification' in globalThis

const PERMISSIONS: Readonly<Record<string, NotificationPermission>> = {
  granted: 'granted',
  default: 'denied',
  denied: 'blocked',
}
const toPermission = (answer: string): NotificationPermission => PERMISSIONS[answer] ?? 'unavailable'

const timers = new Map<string, ReturnType<typeof setTimeout>>()
const delivered = new Map<string, NotificationData>()
const listeners = new Set<(data: NotificationData) => void>()

function cancel(id: string) {
  clearTimeout(timers.get(id))
  timers.delete(id)
}

/** A page can show reminders only while it is open. */
export const Notifications = {
  isAvailable,
  getPermission: async () => (isAvailable ? toPermission(Notification.permission) : 'unavailable'),
  requestPermission: async () =>
    isAvailable ? toPermission(await Notification.requestPermission()) : 'unavailable',

  async schedule({ id, title, body, date, data }) {
    cancel(id)
    if (!isAvailable) return
    const show = () => {
      timers.delete(id)
      const notification = new Notification(title, { body, tag: id })
      delivered.set(id, data)
      notification.onclick = () => {
        delivered.delete(id)
        window.focus()
        for (const listener of listeners) listener(data)
      }
    }
    timers.set(id, setTimeout(show, date.getTime() - Date.now()))
  },
  cancel: async id => cancel(id),
  getDelivered: async () => [...delivered.values()],
  listen(onOpen) {
    listeners.add(onOpen)
    return () => {
      listeners.delete(onOpen)
    }
  },
  getPushToken: async () => undefined,
  deletePushToken: async () => undefined,
} satisfies Contract
