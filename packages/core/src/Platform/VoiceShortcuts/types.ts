/** A shortcut that the user started by voice or from the system's suggestions. */
export type InvokedShortcut = { activityType: string; userInfo: Record<string, unknown> }

export type VoiceShortcut = InvokedShortcut & {
  /** A new shortcut replaces one with the same identifier. */
  identifier: string
  title: string
  /** Opened on devices without the app. */
  webpageUrl: string
}

/** Does nothing on devices without voice shortcuts. */
export type VoiceShortcuts = {
  /** Tells the system what the user is doing, so that it can suggest it later. */
  donate(shortcut: VoiceShortcut): Promise<void>
  clear(identifiers: string[]): Promise<void>
  clearAll(): Promise<void>
  /** Starts with the shortcut that opened the app. Returns the function that stops it. */
  listen(onInvoke: (shortcut: InvokedShortcut) => void): () => void
}
