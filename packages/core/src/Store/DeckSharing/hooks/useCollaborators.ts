import type { DeckId } from '@core/Models/Deck'
import {
  type ContentState,
  createFailedContentState,
  LOADING_CONTENT_STATE,
  SUCCESS_CONTENT_STATE,
} from '@core/Store/Utils/ContentState'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useCallback, useEffect, useState } from 'react'
import { getCollaboratorsAction } from '../DeckSharingActions'

/** Loads a deck's collaborators into the store. */
export function useCollaborators(deckId: DeckId) {
  const dispatch = useAppDispatch()
  const [collaboratorsState, setCollaboratorsState] = useState<ContentState>(LOADING_CONTENT_STATE)

  const getCollaborators = useCallback(() => {
    setCollaboratorsState(LOADING_CONTENT_STATE)
    const onComplete = (error?: Error) =>
      setCollaboratorsState(error ? createFailedContentState(error) : SUCCESS_CONTENT_STATE)
    dispatch(getCollaboratorsAction({ deckId, onComplete }))
  }, [dispatch, deckId])
  useEffect(getCollaborators, [getCollaborators])

  return { collaboratorsState, getCollaborators }
}
