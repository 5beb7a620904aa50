import type { LibraryDeckId } from '@core/Models/LibraryDeck'
import {
  type ContentState,
  createFailedContentState,
  LOADING_CONTENT_STATE,
  SUCCESS_CONTENT_STATE,
} from '@core/Store/Utils/ContentState'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useCallback, useEffect, useState } from 'react'
import { loadLibraryDeckAction } from '../LibraryActions'
import { selectLibraryDeck } from '../LibrarySelectors'

/** A library deck. The stored data appears at once and is then updated. */
export function useLibraryDeck(deckId: LibraryDeckId | undefined) {
  const dispatch = useAppDispatch()
  const deck = useAppSelector(selectLibraryDeck(deckId))
  const [contentState, setContentState] = useState<ContentState>(LOADING_CONTENT_STATE)

  const reloadDeck = useCallback(() => {
    if (deckId === undefined) return
    setContentState(LOADING_CONTENT_STATE)
    const onComplete = (error?: Error) =>
      setContentState(error ? createFailedContentState(error) : SUCCESS_CONTENT_STATE)
    dispatch(loadLibraryDeckAction({ deckId, onComplete }))
  }, [dispatch, deckId])
  useEffect(reloadDeck, [reloadDeck])

  return { deck, contentState, reloadDeck }
}
