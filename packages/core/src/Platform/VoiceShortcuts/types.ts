/** What the user asked for by voice, or chose among the suggestions of the system. */
export type InvokedShortcut = { activityType: string; userInfo: Record<string, unknown> }

export type VoiceShortcut = InvokedShortcut & {
  /** A later shortcut takes the place of the one with the same identifier. */
  identifier: string
  title: string
  /** Where another device without the app goes on. */
  webpageUrl: string
}

/** Devices without voice shortcuts do nothing. */
export type VoiceShortcuts = {
  /** Tells the system what the user does just now, so that it can offer it again. */
  donate(shortcut: VoiceShortcut): Promise<void>
  clear(identifiers: string[]): Promise<void>
  clearAll(): Promise<void>
  /** The one that started the app comes first. Returns how to stop. */
  listen(onInvoke: (shortcut: InvokedShortcut) => void): () => void
}
