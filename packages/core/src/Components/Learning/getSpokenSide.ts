import { extractTextWithClozesFromHtml } from '@core/Components/Notes/CardMetadata/NoteCardsPreview/getCardSides'
import type { Card } from '@core/Models/Card'

const CLOZES = /<cloze>(.*?)<\/cloze>/g

/** What a screen reader is told of the side that comes into view. What fills a gap stands within the question. */
export function getSpokenSide({ front, back, label }: Card, isAnswer: boolean) {
  if (!isAnswer) return front.tts
  const clozes =
    label.type === 'cloze' ? [...extractTextWithClozesFromHtml(back.rawHtml).matchAll(CLOZES)] : []
  return [...clozes.map(([, text]) => text), back.tts].filter(Boolean).join(', ')
}
