import { createListeners } from './createListeners'
import { splitText } from './splitText'
import type { SpeechEngine as SpeechEngineContract } from './types'

/** Milliseconds. Linux has thousands of voices, which take seconds on a busy computer. */
const LONGEST_WAIT_FOR_VOICES = 5000

/**
 * The letters that are spoken in one go. Chrome's online voices fall silent after 14 seconds and never report an end.
 * Chinese, Japanese and Korean signs stand for whole syllables.
 */
const getLongestText = (text: string) => (/[\u3040-\u9fff\uac00-\ud7af]/.test(text) ? 60 : 160)

const listeners = createListeners()
/** Referenced here, since some browsers drop unreferenced utterances together with their events. */
let utterance: SpeechSynthesisUtterance | undefined

const getSynthesis = () => (typeof window === 'undefined' ? undefined : window.speechSynthesis)
const getLocales = () =>
  getSynthesis()
    ?.getVoices()
    .map(({ lang }) => lang) ?? []

function speakParts([text, ...others]: readonly string[], locale: string, onStart?: () => void) {
  const part = new SpeechSynthesisUtterance(text)
  utterance = part
  // The browser chooses the voice: on Macs, its list begins with joke voices.
  part.lang = locale
  if (onStart) part.addEventListener('start', onStart)
  part.addEventListener('end', () => {
    // Firefox also reports an end when the speech was stopped.
    if (others.length > 0 && utterance === part) speakParts(others, locale)
    else listeners.notifyStop()
  })
  part.addEventListener('error', listeners.notifyStop)
  getSynthesis()?.speak(part)
}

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
    speakParts(splitText(text, getLongestText(text)), locale, listeners.notifyStart)
  },
  stop: async () => {
    utterance = undefined
    getSynthesis()?.cancel()
  },
  listen: listeners.add,
  openEngineSettings: openNothing,
  openVoiceSettings: openNothing,
} satisfies SpeechEngineContract
