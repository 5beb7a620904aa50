import type { DeckRevisionId } from '@core/Models/PublicDeck'
import type { AppState } from '@core/Store/AppState'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useEffect } from 'react'
import { loadDeckRevisionAction } from '../DeckPublishingActions'

const selectDeckRevision = (revisionId: DeckRevisionId | undefined) => (state: AppState) =>
  revisionId === undefined ? undefined : state.deckPublishing.deckRevisions[revisionId]

/** A published version, and whether the deck has changed since then. */
export function useDeckRevision(deckRevisionId: DeckRevisionId | undefined) {
  const dispatch = useAppDispatch()
  const deckRevision = useAppSelector(selectDeckRevision(deckRevisionId))

  useEffect(() => {
    if (deckRevisionId !== undefined) dispatch(loadDeckRevisionAction({ deckRevisionId }))
  }, [dispatch, deckRevisionId])

  const { createdCount, updatedCount, deletedCount } = deckRevision?.changes ?? {
    createdCount: 0,
    updatedCount: 0,
    deletedCount: 0,
  }
  return { deckRevision, hasRevisionChanges: createdCount + updatedCount + deletedCount > 0 }
}
