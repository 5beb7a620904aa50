/** Starts the app's script anew, from its first screen. */
export type ReloadApp = () => Promise<void>
