import { TEXT_ELEMENT } from './balanceHtml.ts'
import type { RenderedCard } from './renderCard.ts'
import { toPlainText } from './toPlainText.ts'

interface SpeechPart {
  string_index: number
  text: string
  audio_file: string | null
  state: 'pending' | 'generated' | 'failed'
  language: string
}

export interface SpeechMap {
  front: SpeechPart[]
  back: SpeechPart[]
}

interface SpeechSettings {
  frontLanguage: string | null
  backLanguage: string | null
  /** Null for a language without a voice. */
  getClipUrl(text: string, language: string): string | null
}

const DEFAULT_LANGUAGE = 'en-US'
/** Clips on one side of a card: signing the address of each takes time. */
const MOST_CLIPS = 500
const MARKED_TEXT = /<tts\b[^>]*>([\s\S]*?)<\/tts>/gi

/** The clips of the texts marked for speech, in the order in which the card page shows them. */
export function createSpeechMap(
  { frontContent, backContent }: Pick<RenderedCard, 'frontContent' | 'backContent'>,
  { frontLanguage, backLanguage, getClipUrl }: SpeechSettings,
): SpeechMap {
  const listParts = (html: string, language: string): SpeechPart[] =>
    [...html.replace(TEXT_ELEMENT, '').matchAll(MARKED_TEXT).take(MOST_CLIPS)].map(
      ([, content = ''], index) => {
        const text = toPlainText(content)
        const clip = getClipUrl(text, language)
        return {
          string_index: index,
          text,
          audio_file: clip,
          state: clip === null ? 'failed' : 'generated',
          language,
        }
      },
    )
  return {
    front: listParts(frontContent, frontLanguage ?? DEFAULT_LANGUAGE),
    back: listParts(backContent, backLanguage ?? DEFAULT_LANGUAGE),
  }
}
