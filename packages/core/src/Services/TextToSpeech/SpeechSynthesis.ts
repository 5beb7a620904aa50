import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { LogError } from '@core/Services/CrashReporting/Log'
import { findLocale } from './findLocale'
import { SpeechEngine } from './SpeechEngine'

const log = (error: unknown) => LogError(error, { fingerprint: ['speech'] })

type Failure = { title: string; body: string; submitTitle: string; openSettings: () => Promise<void> }

function alertFailure({ title, body, submitTitle, openSettings }: Failure) {
  // Browsers have no settings for voices that a page could open.
  if (IS_WEB) return Alert.show({ title, body })
  Alert.confirm({
    title,
    body,
    submit: { title: submitTitle, onPress: () => void openSettings().catch(log) },
  })
}

const alertNoEngine = () =>
  alertFailure({
    title: CoreI18n.t('TextToSpeech_noEngine_header'),
    body: CoreI18n.t('TextToSpeech_noEngine_body'),
    submitTitle: CoreI18n.t('TextToSpeech_noEngine_install'),
    openSettings: SpeechEngine.openEngineSettings,
  })

const alertNoVoice = () =>
  alertFailure({
    title: CoreI18n.t('Common_Error'),
    body: CoreI18n.t('TextToSpeech_error_no_language_found'),
    submitTitle: CoreI18n.t('Permissions_Buttons_Settings'),
    openSettings: SpeechEngine.openVoiceSettings,
  })

/** Shared by all instances. A newer request or a stop cancels one that is still looking for its voice. */
let lastRequest = 0

function stop() {
  lastRequest += 1
  SpeechEngine.stop().catch(log)
}

async function speak(language: string, text: string) {
  const request = lastRequest
  const locales = await SpeechEngine.loadLocales()
  if (request !== lastRequest) return
  if (locales.length === 0) return alertNoEngine()
  const locale = findLocale(locales, language)
  if (locale) SpeechEngine.speak(text, locale)
  else alertNoVoice()
}

/** Who has spoken last. */
let speaker: SpeechSynthesis | undefined

/** The device's voice for one component. It gets the events of all speech, including that of other components. */
export class SpeechSynthesis {
  /** Stops listening to the engine. */
  readonly deinit: () => void

  constructor(onStart: () => void, onStop: () => void) {
    this.deinit = SpeechEngine.listen({ onStart, onStop })
  }

  /** Ends what is being spoken, also by others. */
  speak(language: string, text: string) {
    stop()
    speaker = this
    speak(language, text).catch(log)
  }

  /** Ends only its own speech: a card that leaves the screen must not silence the one that has just appeared. */
  stop() {
    if (speaker === this) stop()
  }
}
