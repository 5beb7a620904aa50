import type { Deck } from '@core/Models/Deck'
import { DOWNLOAD_LIMIT_CARDS_NUMBER } from '@rules/limits'
import { checkIsSpacedRepetition } from '../Decks/Arrangement/updateOfflineDeckProgressImpl'
import { NoteAttachmentsCacheManager } from './Attachments/NoteAttachmentsCacheManager'
import { getCardDatabase } from './Database/cardDatabase'
import { countDeckCards } from './Database/cards'
import { listHiddenCards } from './Database/onlineGrades'
import type { PullingDeck } from './OfflineSlice'
import { checkIsPullUnfinished, listAttachments } from './pullDeck'

export type DownloadState = { state: 'notStarted' | 'loading' | 'success' | 'failed' }

/** The number of cards that should be on the device today. */
function getExpectedCards(deck: Deck) {
  if (!checkIsSpacedRepetition(deck)) return 0
  const available = deck.offlineAvailableCount ?? deck.toLearnTodayTotalCount
  const newCardsPerDay = deck.configuration.newCards.newCardsPerDay || available
  return Math.min(available, newCardsPerDay, DOWNLOAD_LIMIT_CARDS_NUMBER)
}

/** Undefined if the deck has nothing to download. */
export async function getDeckDownloadState(
  deck: Deck,
  pullingDecks: readonly PullingDeck[],
): Promise<DownloadState | undefined> {
  if (!checkIsSpacedRepetition(deck)) return undefined
  if (pullingDecks.some(({ id }) => id === deck.id)) return { state: 'loading' }

  const database = await getCardDatabase()
  const cards = await countDeckCards(database, deck.id)
  const expectedCards = getExpectedCards(deck)
  if (cards === 0) {
    if (expectedCards === 0) return undefined
    // An unfinished download was interrupted, for example by a full device or a lost connection.
    return { state: (await checkIsPullUnfinished(database, deck.id)) ? 'failed' : 'notStarted' }
  }

  const attachments = await listAttachments(database, deck.id)
  const deckIds = [...new Set(attachments.map(({ deckId }) => deckId))]
  const files = await Promise.all(deckIds.map(NoteAttachmentsCacheManager.countFiles))
  const isComplete =
    cards >= expectedCards && files.reduce((sum, count) => sum + count, 0) >= attachments.length
  return { state: isComplete ? 'success' : 'failed' }
}

export const getDecksWithOfflineMode = (decks: readonly Deck[]) =>
  decks.filter(deck => deck.offlineModeEnabled && deck.isRootDeck)

/** Decks whose cards have changed or are incomplete. */
export async function getDecksForPulling(decks: readonly Deck[], pullingDecks: readonly PullingDeck[]) {
  const database = await getCardDatabase()
  const states = await Promise.all(
    getDecksWithOfflineMode(decks).map(async deck => ({
      deck,
      status: await getDeckDownloadState(deck, pullingDecks),
      isUnfinished: await checkIsPullUnfinished(database, deck.id),
      hidden: await listHiddenCards(database, deck.id),
    })),
  )
  return states.flatMap(({ deck, status, isUnfinished, hidden }): PullingDeck[] => {
    const force = status?.state === 'failed' || status?.state === 'notStarted'
    const isOutdated = deck.hasChanges || hidden.length > 0 || (isUnfinished && status?.state !== 'loading')
    return isOutdated || force ? [{ id: deck.id, force }] : []
  })
}
