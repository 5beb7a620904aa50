/** "denied" can still be asked for; "blocked" can only be undone in the settings of the device. */
export type NotificationPermission = 'granted' | 'denied' | 'blocked' | 'unavailable'

export type LocalNotification = {
  /** A new one takes the place of a waiting one with its id. */
  id: string
  title: string
  body: string
  date: Date
  /** Comes back when the notification is opened. */
  data: Record<string, string>
}

export type NotificationData = Readonly<Record<string, unknown>>

export type Notifications = {
  /** False where the device knows no notifications: nothing can be asked there. */
  isAvailable: boolean
  getPermission(): Promise<NotificationPermission>
  /** Asks the user, unless they have answered before. */
  requestPermission(): Promise<NotificationPermission>
  schedule(notification: LocalNotification): Promise<void>
  cancel(id: string): Promise<void>
  /** The data of those that came and that nobody has opened or swept away. */
  getDelivered(): Promise<NotificationData[]>
  /** Called for each notification that is tapped, the one that started the app included. Returns how to stop. */
  listen(onOpen: (data: NotificationData) => void): () => void
  /** By which the service reaches this device. Nothing where push is not set up. */
  getPushToken(): Promise<string | undefined>
}
