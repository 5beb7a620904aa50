import { extractTextWithClozesFromHtml } from '@core/Components/CardPage/Html/extractTextWithClozesFromHtml'
import type { Card } from '@core/Models/Card'

type CardSides = Pick<Card, 'front' | 'back' | 'isReversed'>

/** What the card asks. */
export function getCardFrontSide({ front, back, isReversed }: CardSides, withCloze: boolean) {
  if (withCloze) return extractTextWithClozesFromHtml(front.rawHtml)
  return isReversed ? back.preview : front.preview
}

export const getCardBackSide = ({ front, back, isReversed }: CardSides) =>
  isReversed ? front.preview : back.preview
