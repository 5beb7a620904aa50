import type { Card } from '@core/Models/Card'
import { extractClozes } from '../CardPage/Html/extractClozes'
import { extractTextWithClozesFromHtml } from '../CardPage/Html/extractTextWithClozesFromHtml'

/** What a screen reader is told of the side that comes into view. What fills a gap stands within the question. */
export function getSpokenSide({ front, back, label }: Card, isAnswer: boolean) {
  if (!isAnswer) return front.tts
  const runs = label.type === 'cloze' ? extractClozes(extractTextWithClozesFromHtml(back.rawHtml)) : []
  const gaps = runs.filter(({ type }) => type === 'cloze').map(({ value }) => value)
  return [...gaps, back.tts].filter(Boolean).join(', ')
}
