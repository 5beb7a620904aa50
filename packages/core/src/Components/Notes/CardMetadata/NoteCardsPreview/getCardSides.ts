import { decodeEntities } from '@core/Components/CardPage/Html/decodeEntities'
import type { Card } from '@core/Models/Card'

const INVISIBLE_ELEMENTS = /<(style|script)\b[^>]*>[\s\S]*?<\/\1\s*>/gi
const TAGS = /<(\/?)([a-z!][\w-]*)[^>]*>/gi

/** The text of a card's page, with its clozes marked as in previews. */
export const extractTextWithClozesFromHtml = (html: string) =>
  decodeEntities(
    html
      .replace(INVISIBLE_ELEMENTS, '')
      .replace(TAGS, (_, slash: string, name: string) =>
        name.toLowerCase() === 'cloze' ? `<${slash}cloze>` : '',
      ),
  )
    .replace(/\s+/g, ' ')
    .trim()

type CardSides = Pick<Card, 'front' | 'back' | 'isReversed'>

/** What the card asks. */
export function getCardFrontSide({ front, back, isReversed }: CardSides, withCloze: boolean) {
  if (withCloze) return extractTextWithClozesFromHtml(front.rawHtml)
  return isReversed ? back.preview : front.preview
}

export const getCardBackSide = ({ front, back, isReversed }: CardSides) =>
  isReversed ? front.preview : back.preview
