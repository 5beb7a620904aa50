import type { DeckRevisionId } from '@core/Models/PublicDeck'
import { useEffect } from 'react'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { useAppSelector } from '../../Utils/useAppSelector'
import { loadDeckRevisionAction } from '../DecksActions'
import { selectDeckRevision } from '../DecksSelectors'

/** A published revision, and whether the deck has changed since. */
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
