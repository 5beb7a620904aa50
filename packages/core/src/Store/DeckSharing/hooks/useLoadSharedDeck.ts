import { isAPIError } from '@core/API/APIError'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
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

/** Why a sharing link cannot be opened, by the status of the service's answer. */
const REASONS = new Map([
  [404, 'Deleted'],
  [418, 'Empty'],
  [422, 'NoLongerShared'],
] as const)

function showErrorForSharedDeckIfNeeded(error: Error) {
  if (!isAPIError(error)) return Alert.showError(error)
  const reason = [...REASONS].find(([status]) => status === error.status)?.[1]
  if (!reason) return Alert.showSomethingWrong()
  Alert.show({
    title: CoreI18n.t(`Alerts_SharedDeck_${reason}_Title`),
    body: CoreI18n.t(`Alerts_SharedDeck_${reason}_Body`),
  })
}

/**
 * Loads the deck of a sharing link. With `onErrorDismiss`, an alert tells the user why the deck can't be loaded.
 * `onErrorDismiss` is called once the user closes this alert, by its button, a key or a press beside it: the screen
 * would otherwise show its spinner for ever.
 */
export function useLoadSharedDeck(token: string | undefined, onErrorDismiss?: () => void) {
  const dispatch = useAppDispatch()
  const [loaded, setLoaded] = useState<{ token: string; deck: SharedDeck }>()
  const [state, setState] = useState<ContentState>(NOT_STARTED_CONTENT_STATE)
  const latestDismiss = useRef(onErrorDismiss)
  latestDismiss.current = onErrorDismiss
  /** Undefined once the screen has closed: a late alert would cover what the user has opened since. */
  const latestToken = useRef<string>(undefined)
  useEffect(() => {
    latestToken.current = token
    return () => {
      latestToken.current = undefined
    }
  }, [token])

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
      if (latestDismiss.current) showErrorForSharedDeckIfNeeded(error)
    }
    dispatch(loadSharedDeckAction({ token, onComplete }))
  }, [dispatch, token])
  useEffect(reloadSharedDeck, [reloadSharedDeck])

  const hasFailed = state.state === 'failed'
  useEffect(() => {
    if (!hasFailed) return
    const dismiss = () => latestDismiss.current?.()
    Alert.addListener('onClose', dismiss)
    return () => Alert.removeListener('onClose', dismiss)
  }, [hasFailed])

  const deck = loaded?.token === token ? loaded?.deck : undefined
  return { deck, state, reloadSharedDeck }
}
