import type { CardTextToSpeechMap } from '@core/Models/Card'

const MARKED_TEXT = /<tts\b[^>]*>[\s\S]*?<\/tts>/gi

/** The marked texts that a question can say: not those that hold its gap or stand in it, since they say the answer. */
export function withoutGap({ front, back }: CardTextToSpeechMap, question: string): CardTextToSpeechMap {
  const isHidden = [...question.matchAll(MARKED_TEXT)].map(
    ({ 0: text, index }) =>
      text.includes('<cloze') ||
      question.lastIndexOf('<cloze', index) > question.lastIndexOf('</cloze', index),
  )
  return { front: front.filter(({ string_index }) => !isHidden[string_index]), back }
}
