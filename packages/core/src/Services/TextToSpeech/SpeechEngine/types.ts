export type SpeechListener = { onStart: () => void; onStop: () => void }

/** The device's speech engine. */
export type SpeechEngine = {
  /** The supported locales in the device's notation. Empty without an engine. */
  loadLocales(): Promise<readonly string[]>
  speak(text: string, locale: string): void
  stop(): Promise<void>
  /**
   * Calls back when the engine starts, ends or is stopped, by any caller. Returns the function that stops listening.
   */
  listen(listener: SpeechListener): () => void
  /** Opens the settings in which the user can add an engine or a voice. */
  openEngineSettings(): Promise<void>
  openVoiceSettings(): Promise<void>
}
