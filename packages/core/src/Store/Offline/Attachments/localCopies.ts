import type { CardSpeechPart, CardTextToSpeechMap } from '@core/Models/Card'
import type { DeckId } from '@core/Models/Deck'
import { IS_WEB } from '@core/Platform/Flags'
import { LARGEST_PICTURE } from '@rules/limits'
import { NoteAttachmentsCacheManager } from './NoteAttachmentsCacheManager'

const QUOTED_ADDRESS = /"(https?:[^"]+)"/g

/** In bytes. Passing a larger file to the web view takes longer than loading it. */
const MOST_BYTES_WHILE_CONNECTED = 1_000_000

/** The card's HTML with its downloaded pictures and sounds embedded. */
export async function replaceCachedAttachmentsWithBase64(
  html: string,
  deckId: DeckId,
  { isOffline }: { isOffline: boolean },
) {
  if (IS_WEB) return html
  const addresses = new Set([...html.matchAll(QUOTED_ADDRESS)].map(([, address = '']) => address))
  // Only pictures of other sites can be larger. Embedded they would take so much memory that phones end the app.
  const mostBytes = isOffline ? LARGEST_PICTURE : MOST_BYTES_WHILE_CONNECTED
  const copies = new Map<string, string>()
  for (const address of addresses) {
    const url = address.replaceAll('&amp;', '&')
    const copy = await NoteAttachmentsCacheManager.getDataUri(deckId, url, mostBytes)
    if (copy) copies.set(address, copy)
  }
  return html.replace(QUOTED_ADDRESS, (quoted, address) => {
    const copy = copies.get(address)
    return copy ? `"${copy}"` : quoted
  })
}

/** Replaces the addresses of downloaded clips. */
export async function replaceCachedClips(
  map: CardTextToSpeechMap,
  deckId: DeckId,
): Promise<CardTextToSpeechMap> {
  if (IS_WEB) return map
  const replace = (parts: readonly CardSpeechPart[]) =>
    Promise.all(
      parts.map(async part => {
        const copy =
          part.audio_file && (await NoteAttachmentsCacheManager.getDataUri(deckId, part.audio_file))
        return copy ? { ...part, audio_file: copy } : part
      }),
    )
  return { front: await replace(map.front), back: await replace(map.back) }
}
