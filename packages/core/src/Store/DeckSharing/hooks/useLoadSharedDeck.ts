import type { SharedDeck } from '@core/Models/SharedDeck'
import {
  type ContentState,
  createFailedContentState,
  LOADING_CONTENT_STATE,
  NOT_STARTED_CONTENT_STATE,
  SUCCESS_CONTENT_STATE,
} from '@core/Store/Utils/ContentState'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useCallback, useEffect, useRef, useState } from 'react'
import { loadSharedDeckAction } from '../DeckSharingActions'
import { showErrorForSharedDeckIfNeeded } from './showErrorForSharedDeckIfNeeded'

/** Loads the deck behind a sharing link. Without `onErrorDismiss` a failure shows no alert. */
export function useLoadSharedDeck(token: string | undefined, onErrorDismiss?: () => void) {
  const dispatch = useAppDispatch()
  const [loaded, setLoaded] = useState<{ token: string; deck: SharedDeck }>()
  const [state, setState] = useState<ContentState>(NOT_STARTED_CONTENT_STATE)
  const latestDismiss = useRef(onErrorDismiss)
  latestDismiss.current = onErrorDismiss
  const latestToken = useRef(token)
  latestToken.current = token

  const reloadSharedDeck = useCallback(() => {
    if (!token) return
    setState(LOADING_CONTENT_STATE)
    const onComplete: Parameters<typeof loadSharedDeckAction>[0]['onComplete'] = ({ data, error }) => {
      if (latestToken.current !== token) return
      if (data) {
        setLoaded({ token, deck: data })
        setState(SUCCESS_CONTENT_STATE)
        return
      }
      setState(createFailedContentState(error))
      if (latestDismiss.current) {
        showErrorForSharedDeckIfNeeded(error, () => latestDismiss.current?.())
      }
    }
    dispatch(loadSharedDeckAction({ token, onComplete }))
  }, [dispatch, token])
  useEffect(reloadSharedDeck, [reloadSharedDeck])

  const deck = loaded?.token === token ? loaded?.deck : undefined
  return { deck, state, reloadSharedDeck }
}
