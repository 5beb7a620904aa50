import TextRecognition, { TextRecognitionScript } from '@react-native-ml-kit/text-recognition'
import { locales } from '../Locales'
import type { TextScanner as Contract } from './types'

/** By language. Each script includes Latin letters, which are also the default. */
const SCRIPTS: Record<string, TextRecognitionScript> = {
  hi: TextRecognitionScript.DEVANAGARI,
  ja: TextRecognitionScript.JAPANESE,
  ko: TextRecognitionScript.KOREAN,
  zh: TextRecognitionScript.CHINESE,
}

export const TextScanner = {
  isSupported: true,
  async scan(takePhoto) {
    const photo = await takePhoto()
    if (!photo) return undefined
    const [language = ''] = locales.getPreferred()
    const { blocks } = await TextRecognition.recognize(photo.uri, SCRIPTS[language.slice(0, 2)])
    // Lines break at the edge of the paper, so only blocks count as paragraphs.
    return blocks.map(({ text }) => text.replaceAll('\n', ' ')).join('\n')
  },
} satisfies Contract
