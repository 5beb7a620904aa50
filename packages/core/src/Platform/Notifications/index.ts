import type * as Library from 'expo-notifications'
import { Platform } from 'react-native'
import type { Notifications as Contract, NotificationPermission } from './types'

const CHANNEL = 'default'

const load = () => import('expo-notifications')

function toPermission({
  granted,
  canAskAgain,
}: Library.NotificationPermissionsStatus): NotificationPermission {
  if (granted) return 'granted'
  return canAskAgain ? 'denied' : 'blocked'
}

async function prepareChannel({ setNotificationChannelAsync, AndroidImportance }: typeof Library) {
  if (Platform.OS !== 'android') return
  await setNotificationChannelAsync(CHANNEL, {
    name: CHANNEL,
    importance: AndroidImportance.HIGH,
    enableVibrate: true,
  })
}

const getData = ({ request }: Library.Notification) => request.content.data ?? {}

export const Notifications = {
  isAvailable: true,
  getPermission: async () => toPermission(await (await load()).getPermissionsAsync()),

  async requestPermission() {
    const library = await load()
    await prepareChannel(library)
    const current = toPermission(await library.getPermissionsAsync())
    return current === 'denied' ? toPermission(await library.requestPermissionsAsync()) : current
  },

  async schedule({ id, title, body, date, data }) {
    const library = await load()
    await prepareChannel(library)
    await library.scheduleNotificationAsync({
      identifier: id,
      content: { title, body, data },
      trigger: { type: library.SchedulableTriggerInputTypes.DATE, date, channelId: CHANNEL },
    })
  },

  cancel: async id => (await load()).cancelScheduledNotificationAsync(id),
  getDelivered: async () => (await (await load()).getPresentedNotificationsAsync()).map(getData),

  listen(onOpen) {
    let stop: (() => void) | undefined
    let isOver = false
    load().then(library => {
      if (isOver) return
      const launch = library.getLastNotificationResponse()
      if (launch) {
        onOpen(getData(launch.notification))
        library.clearLastNotificationResponse()
      }
      const subscription = library.addNotificationResponseReceivedListener(({ notification }) =>
        onOpen(getData(notification)),
      )
      stop = () => subscription.remove()
    })
    return () => {
      isOver = true
      stop?.()
    }
  },

  async getPushToken() {
    const { data } = await (await load()).getDevicePushTokenAsync()
    return typeof data === 'string' ? data : undefined
  },
} satisfies Contract
