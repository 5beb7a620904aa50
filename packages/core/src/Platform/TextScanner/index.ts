import TextRecognition, { TextRecognitionScript } from '@react-native-ml-kit/text-recognition'
import { locales } from '../Locales'
import { shrinkImage } from '../ShrinkImage'
import type { TextScanner as Contract } from './types'

/** By language. Each script also reads Latin letters, which are the default. */
const SCRIPTS: Record<string, TextRecognitionScript> = {
  hi: TextRecognitionScript.DEVANAGARI,
  ja: TextRecognitionScript.JAPANESE,
  ko: TextRecognitionScript.KOREAN,
  zh: TextRecognitionScript.CHINESE,
}

const findScript = (language?: string | null) => SCRIPTS[language?.slice(0, 2) ?? '']

/**
 * The scanner reads photos in full, and Android ends the app with those of 100 megapixels. The usual ones of 12 keep their
 * size, since small print needs it.
 */
const READABLE = { maxSide: 4096, quality: 0.9 }

/** Chinese and Japanese have no blanks between words. */
const WITHIN_SENTENCE = /([\u3000-\u9fff\uff00-\uffef])\n(?=[\u3000-\u9fff\uff00-\uffef])/g

export const TextScanner = {
  isSupported: true,
  async scan(takePhoto, language) {
    const photo = await takePhoto()
    if (!photo) return undefined
    const script = findScript(language) ?? findScript(locales.getPreferred()[0])
    const { uri } = await shrinkImage(photo, READABLE)
    const { blocks } = await TextRecognition.recognize(uri, script)
    // Lines break at the edge of the paper, so only blocks count as paragraphs.
    return blocks.map(({ text }) => text.replace(WITHIN_SENTENCE, '$1').replaceAll('\n', ' ')).join('\n')
  },
} satisfies Contract
