/** "denied" allows another request; "blocked" can only be changed in the device's settings. */
export type NotificationPermission = 'granted' | 'denied' | 'blocked' | 'unavailable'

export type LocalNotification = {
  /** A new notification replaces a waiting one with the same id. */
  id: string
  title: string
  body: string
  date: Date
  /** Returned when the notification is opened. */
  data: Record<string, string>
}

export type NotificationData = Readonly<Record<string, unknown>>

export type Notifications = {
  /** False on devices without notifications. */
  isAvailable: boolean
  getPermission(): Promise<NotificationPermission>
  /** Asks the user, unless they have already answered. */
  requestPermission(): Promise<NotificationPermission>
  schedule(notification: LocalNotification): Promise<void>
  cancel(id: string): Promise<void>
  /** The data of delivered notifications that the user has neither opened nor dismissed. */
  getDelivered(): Promise<NotificationData[]>
  /**
   * Called for each notification that the user taps, including the one that started the app. Returns the function that
   * stops it.
   */
  listen(onOpen: (data: NotificationData) => void): () => void
  /** The address of this device for the service. Undefined without push notifications. */
  getPushToken(): Promise<string | undefined>
  /** Messages to the old address no longer arrive. */
  deletePushToken(): Promise<void>
}
