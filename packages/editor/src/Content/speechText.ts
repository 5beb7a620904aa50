const SPEECH_TAG = /<tts>(.*?)<\/tts>/g
/** The longest text that the speech service accepts. */
const MAX_LENGTH = 1000

/** The texts of a field that its card reads aloud. */
export const getAllTTSText = (html?: string | null) =>
  [...(html ?? '').matchAll(SPEECH_TAG)].map(([, text = '']) => text)

export const checkSomeTTSReachedLimit = (html?: string | null) =>
  getAllTTSText(html).some(text => text.length > MAX_LENGTH)
