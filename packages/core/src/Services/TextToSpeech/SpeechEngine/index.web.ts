import { createListeners } from './createListeners'
import type { SpeechEngine as SpeechEngineContract } from './types'

const LONGEST_WAIT_FOR_VOICES = 1000

const listeners = createListeners()
/** Referenced here, since some browsers drop unreferenced utterances together with their events. */
let utterance: SpeechSynthesisUtterance | undefined

const getSynthesis = () => (typeof window === 'undefined' ? undefined : window.speechSynthesis)
const getLocales = () =>
  getSynthesis()
    ?.getVoices()
    .map(({ lang }) => lang) ?? []

/** Browsers use the computer's voices, which a page cannot extend. */
const openNothing = async () => {}

export const SpeechEngine = {
  loadLocales: async () => {
    const synthesis = getSynthesis()
    // Browsers load their voices on the first request.
    if (synthesis && getLocales().length === 0) {
      await new Promise(resolve => {
        synthesis.addEventListener('voiceschanged', resolve, { once: true })
        setTimeout(resolve, LONGEST_WAIT_FOR_VOICES)
      })
    }
    return getLocales()
  },
  speak: (text, locale) => {
    const synthesis = getSynthesis()
    if (!synthesis) return
    utterance = new SpeechSynthesisUtterance(text)
    utterance.lang = locale
    utterance.voice = synthesis.getVoices().find(({ lang }) => lang === locale) ?? null
    utterance.addEventListener('start', listeners.notifyStart)
    utterance.addEventListener('end', listeners.notifyStop)
    utterance.addEventListener('error', listeners.notifyStop)
    synthesis.speak(utterance)
  },
  stop: async () => getSynthesis()?.cancel(),
  listen: listeners.add,
  openEngineSettings: openNothing,
  openVoiceSettings: openNothing,
} satisfies SpeechEngineContract
