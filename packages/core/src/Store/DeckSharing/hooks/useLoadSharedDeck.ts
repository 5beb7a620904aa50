import { isAPIError } from '@core/API/APIError'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { SharedDeck } from '@core/Models/SharedDeck'
import { useLoadedData } from '@core/Store/Utils/useLoadedData'
import { useEffect, useRef } from 'react'
import { DeckSharingAPI } from '../DeckSharingAPI'

/** What the service's answers mean for a deck behind a sharing link. */
const REASONS = new Map([
  [404, 'Deleted'],
  [418, 'Empty'],
  [422, 'NoLongerShared'],
] as const)

function showErrorForSharedDeck(error: Error, onGotItPress: () => void) {
  if (!isAPIError(error)) return Alert.showError(error, onGotItPress)
  const reason = [...REASONS].find(([status]) => status === error.status)?.[1]
  if (!reason) return Alert.showSomethingWrong(onGotItPress)
  Alert.show({
    title: CoreI18n.t(`Alerts_SharedDeck_${reason}_Title`),
    body: CoreI18n.t(`Alerts_SharedDeck_${reason}_Body`),
    onGotItPress,
  })
}

/** The deck behind a sharing link. When it cannot be had the user is told why, and `onErrorDismiss` follows. */
export function useLoadSharedDeck(token: string, onErrorDismiss: () => void): SharedDeck | undefined {
  const { data: deck, contentState } = useLoadedData(() => DeckSharingAPI.getSharedDeck(token), token)
  const latestDismiss = useRef(onErrorDismiss)
  latestDismiss.current = onErrorDismiss

  const { error } = contentState
  useEffect(() => {
    if (error instanceof Error) showErrorForSharedDeck(error, () => latestDismiss.current())
  }, [error])
  return deck
}
