import { LONGEST_SPEECH } from '@rules/limits'

const SPEECH_TAG = /<tts>(.*?)<\/tts>/g

/** The texts of a field that its card reads aloud. */
export const getAllTTSText = (html?: string | null) =>
  [...(html ?? '').matchAll(SPEECH_TAG)].map(([, text = '']) => text)

export const checkSomeTTSReachedLimit = (html?: string | null) =>
  getAllTTSText(html).some(text => text.length > LONGEST_SPEECH)
