import { isAPIError } from '@core/API/APIError'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'

/** What the service's answers mean for a deck behind a sharing link. */
const REASONS = new Map([
  [404, 'Deleted'],
  [418, 'Empty'],
  [422, 'NoLongerShared'],
] as const)

export function showErrorForSharedDeckIfNeeded(error: Error, onGotItPress: () => void) {
  if (!isAPIError(error)) return Alert.showError(error, onGotItPress)
  const reason = [...REASONS].find(([status]) => status === error.status)?.[1]
  if (!reason) return Alert.showSomethingWrong(onGotItPress)
  Alert.show({
    title: CoreI18n.t(`Alerts_SharedDeck_${reason}_Title`),
    body: CoreI18n.t(`Alerts_SharedDeck_${reason}_Body`),
    onGotItPress,
  })
}
