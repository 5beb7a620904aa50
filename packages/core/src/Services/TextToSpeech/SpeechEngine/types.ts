export type SpeechListener = { onStart: () => void; onStop: () => void }

/** The one voice of the device. */
export type SpeechEngine = {
  /** The locales that it can speak, as it writes them. None when the device has no engine. */
  loadLocales(): Promise<readonly string[]>
  speak(text: string, locale: string): void
  stop(): Promise<void>
  /** Tells when anybody makes the engine start, and when it ends or is stopped. Returns how to leave. */
  listen(listener: SpeechListener): () => void
  /** Where the user can add an engine, or a voice for a language. */
  openEngineSettings(): Promise<void>
  openVoiceSettings(): Promise<void>
}
