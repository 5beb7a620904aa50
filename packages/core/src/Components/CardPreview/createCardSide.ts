import type { CardSideSource } from '@core/Components/CardView/types'
import type { BuilderPreviewCard, CardTextToSpeechMap } from '@core/Models/Card'
import { getCardViewRawHtml } from './getCardViewRawHtml'

const MARKED_TEXT = /<tts\b[^>]*>[\s\S]*?<\/tts>/gi

/** The marked texts that a question can say: not those that hold its gap or stand in it, since they say the answer. */
function withoutGap({ front, back }: CardTextToSpeechMap, question: string): CardTextToSpeechMap {
  const isHidden = [...question.matchAll(MARKED_TEXT)].map(
    ({ 0: text, index }) =>
      text.includes('<cloze') ||
      question.lastIndexOf('<cloze', index) > question.lastIndexOf('</cloze', index),
  )
  return { front: front.filter(({ string_index }) => !isHidden[string_index]), back }
}

/** One side of a card, as its view shows and speaks it. */
export function createCardSide(card: BuilderPreviewCard, isAnswer: boolean): CardSideSource {
  const { front, back, isReversed, label, textToSpeechMap: marked } = card
  const markedInQuestion = withoutGap(marked, front.rawHtml)
  const isGapMarked = markedInQuestion.front.length < marked.front.length
  const isNothingMarked = !marked.front.length && !marked.back.length
  const isGapFilled = isAnswer && label.type === 'cloze'
  return {
    rawHtml: getCardViewRawHtml(isAnswer, isReversed, front.rawHtml, back.rawHtml),
    isAnswer,
    isCardReversed: isReversed,
    // Where the user has marked texts for speech, only these are spoken.
    isAnsweredInFront: isGapFilled && (isGapMarked || isNothingMarked),
    frontTTS: isGapFilled ? front.preview : front.tts,
    backTTS: back.tts,
    ttsMap: isAnswer ? marked : markedInQuestion,
  }
}
