export type Links = {
  canOpen(url: string): Promise<boolean>
  /** Hands the address to the browser or to the app that is registered for its scheme. */
  open(url: string): Promise<void>
  /** Shows the address inside the app. */
  openInApp(url: string): Promise<void>
  /** What the device lets this app do. A browser shows its own only to those who look for it. */
  openSettings(): Promise<void>
}
