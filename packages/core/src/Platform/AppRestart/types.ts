/** Starts the app's script anew, from its first screen. */
export type ReloadApp = () => Promise<void>

/**
 * Loads the page again, at its present address, when the app has been updated since it was opened: code that had not
 * been loaded by then is gone. Phones have all of it.
 */
export type ReloadOutdatedPage = () => Promise<void>
