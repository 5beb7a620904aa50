import TextRecognition, { TextRecognitionScript } from '@react-native-ml-kit/text-recognition'
import { locales } from '../Locales'
import type { TextScanner as Contract } from './types'

/** By language; Latin letters are read with each of them, and without. */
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
    // Lines end where the paper does; a block is a paragraph.
    return blocks.map(({ text }) => text.replaceAll('\n', ' ')).join('\n')
  },
} satisfies Contract
