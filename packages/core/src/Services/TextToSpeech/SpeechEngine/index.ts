import { setAudioModeAsync } from 'expo-audio'
import * as Speech from 'expo-speech'
import { Linking, Platform } from 'react-native'
import { createListeners } from './createListeners'
import type { SpeechEngine as SpeechEngineContract } from './types'

/** Who asks for speech wants to hear it, whatever the silent switch says, and over any music. */
const AUDIO_MODE = {
  playsInSilentMode: true,
  interruptionMode: 'duckOthers',
  allowsRecording: false,
  shouldPlayInBackground: false,
  shouldRouteThroughEarpiece: false,
} as const

const listeners = createListeners()

const openSettings = (androidAction: string) =>
  Platform.OS === 'android' ? Linking.sendIntent(androidAction) : Linking.openSettings()

export const SpeechEngine = {
  loadLocales: async () => {
    await setAudioModeAsync(AUDIO_MODE)
    const voices = await Speech.getAvailableVoicesAsync()
    return voices.map(({ language }) => language)
  },
  speak: (text, locale) =>
    Speech.speak(text, {
      language: locale,
      onStart: listeners.notifyStart,
      onDone: listeners.notifyStop,
      onStopped: listeners.notifyStop,
      onError: listeners.notifyStop,
    }),
  stop: () => Speech.stop(),
  listen: listeners.add,
  openEngineSettings: () => openSettings('com.android.settings.TTS_SETTINGS'),
  openVoiceSettings: () => openSettings('android.speech.tts.engine.INSTALL_TTS_DATA'),
} satisfies SpeechEngineContract
