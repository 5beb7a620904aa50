import type { LibraryDeck } from '@core/Models/LibraryDeck'
import type { SharedDeck } from '@core/Models/SharedDeck'
import { DeckSharingAPI } from '@core/Store/DeckSharing/DeckSharingAPI'
import { checkIsLibraryDeck } from '@core/Store/Decks/Rules/checkIsLibraryDeck'
import { useLoadedData } from '@core/Store/Utils/useLoadedData'
import { LibraryAPI } from '../LibraryAPI'

export const NOTES_PER_PAGE = 250

/** The notes of a library or shared deck. Pages start at 1. */
export function useLoadNotes(deck: LibraryDeck | SharedDeck, { page = 1, limit = NOTES_PER_PAGE } = {}) {
  const offset = (page - 1) * limit
  const { data, contentState, reload } = useLoadedData(
    () =>
      checkIsLibraryDeck(deck)
        ? LibraryAPI.getNotes(deck.id, limit, offset)
        : DeckSharingAPI.getSharedDeckNotes(deck.sharingToken, limit, offset),
    `${deck.id} ${offset} ${limit}`,
  )
  return { notes: data ?? [], notesContentState: contentState, reloadNotes: reload }
}
