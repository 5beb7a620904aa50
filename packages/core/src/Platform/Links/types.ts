export type Links = {
  canOpen(url: string): Promise<boolean>
  /** Opens the address in the browser or in the app for its scheme. */
  open(url: string): Promise<void>
  /** Opens the address inside the app. */
  openInApp(url: string): Promise<void>
  /** Opens the app's permissions in the device's settings. Does nothing in browsers. */
  openSettings(): Promise<void>
}
