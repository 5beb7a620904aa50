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
 * Downloads the pictures and sounds of cards. A phone's web view caches nothing for card pages, which have no origin,
 * so each side of a card would load its pictures again.
 */
export function cacheForCards(cards: readonly ShownCard[]) {
  if (IS_WEB) return
  // Keeps each file once, since neighbouring cards often share a picture.
  const attachments = new Map(cards.flatMap(listAttachments).map(attachment => [attachment.url, attachment]))
  if (attachments.size === 0) return
  NoteAttachmentsCacheManager.cacheAhead([...attachments.values()]).catch(error =>
    LogError(error, { prefix: 'Attachments' }),
  )
}
