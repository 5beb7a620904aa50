import type { CardSideSource } from '@core/Components/CardView/types'
import type { BuilderPreviewCard } from '@core/Models/Card'
import { getCardViewRawHtml } from './getCardViewRawHtml'
import { withoutGap } from './withoutGap'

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
