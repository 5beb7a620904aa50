import type { Card, CardSide } from '@core/Models/Card'
import { IS_WEB } from '@core/Platform/Flags'
import { LogError } from '@core/Services/CrashReporting/Log'
import { type Attachment, NoteAttachmentsCacheManager } from './NoteAttachmentsCacheManager'

const FILE_ADDRESS = /<(?:img|source|audio|image)\b[^>]*?\b(?:src|href)="(https?:[^"]+)"/gi

type ShownSide = Pick<CardSide, 'rawHtml'>
type ShownCard = Pick<Card, 'deckId' | 'textToSpeechMap'> & { front: ShownSide; back: ShownSide }

function listAttachments({ deckId, front, back, textToSpeechMap }: ShownCard): Attachment[] {
  const files = [...(front.rawHtml + back.rawHtml).matchAll(FILE_ADDRESS)].map(([, url = '']) =>
    url.replaceAll('&amp;', '&'),
  )
  const clips = [...textToSpeechMap.front, ...textToSpeechMap.back].flatMap(part => part.audio_file ?? [])
  return [...files, ...clips].map(url => ({ deckId, url }))
}

/**
 * Starts to fetch what the cards show and play. Card pages have no origin, so that the web view of a phone keeps nothing
 * for them: each side of each card would load its pictures anew.
 */
export function cacheForCards(cards: readonly ShownCard[]) {
  if (IS_WEB) return
  // Neighbouring cards often share a picture.
  const attachments = new Map(cards.flatMap(listAttachments).map(attachment => [attachment.url, attachment]))
  if (attachments.size === 0) return
  NoteAttachmentsCacheManager.cacheAhead([...attachments.values()]).catch(error =>
    LogError(error, { prefix: 'Attachments' }),
  )
}
