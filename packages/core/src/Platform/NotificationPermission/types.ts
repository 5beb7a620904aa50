export type NotificationPermission = {
  /** False where the device knows no notifications: nothing can be asked there. */
  isAvailable: boolean
  /** Asks the user, unless they have answered before. True when notifications may be shown. */
  request(): Promise<boolean>
  /** Asks whether the app may follow the user across other companies' apps. Only iOS has this question. */
  requestTracking(): Promise<void>
}
