import { createListeners } from '@core/Services/TextToSpeech/SpeechEngine/createListeners'
import type { SpeechEngine as SpeechEngineContract } from '@core/Services/TextToSpeech/SpeechEngine/types'

const listeners = createListeners()
let isSpeaking = false

/** What has been spoken, and the locales that there are voices for. */
export const voice = { spoken: [] as string[], locales: ['en-US', 'de-DE'] }

/** For the device's speech engine: speaks on until it is stopped. */
export const SpeechEngine = {
  loadLocales: async () => voice.locales,
  speak: (text, locale) => {
    voice.spoken.push(`${locale}: ${text}`)
    isSpeaking = true
    listeners.notifyStart()
  },
  stop: async () => {
    if (isSpeaking) listeners.notifyStop()
    isSpeaking = false
  },
  listen: listeners.add,
  openEngineSettings: async () => {},
  openVoiceSettings: async () => {},
} satisfies SpeechEngineContract
