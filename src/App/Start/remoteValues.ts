import { fetchInternal } from '@core/API/fetchInternal'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { SERVER_MESSAGE_ALERT } from '@core/DesignSystem/Alert/constants'
import { outsideValues } from '@core/Platform/OutsideValues'
import type { RemoteConfigSource } from '@core/Services/RemoteConfig/RemoteConfig'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { AppState } from 'react-native'
import { record, string, unknown } from 'superstruct'

const TIME_BETWEEN_QUESTIONS = 5 * 60_000

const ValuesSchema = record(string(), unknown())

/** Loads the values from the service owner's file. */
async function fetchFromService() {
  const { response, error } = await fetchInternal({
    path: 'remote_values',
    requestInit: { method: 'GET' },
    schema: ValuesSchema,
  })
  if (!response) throw error
  // Only this answer contains the message to all users, for as long as it is valid.
  if (!response.headers.show_alert) Alert.closeActiveAlert(SERVER_MESSAGE_ALERT)
  return response.data
}

function followService(onUpdate: () => void) {
  const timer = setInterval(() => {
    if (AppState.currentState === 'active') onUpdate()
  }, TIME_BETWEEN_QUESTIONS)
  return () => clearInterval(timer)
}

const origin = outsideValues ?? { fetch: fetchFromService, subscribe: followService }

/** Keeps the last answer on the device for the next start, even offline. */
export const remoteValues: RemoteConfigSource = {
  getLast: () => JSON.parse(SyncStorage.get(SyncStorageKey.RemoteValues) ?? '{}'),
  async fetch() {
    const received = await origin.fetch()
    SyncStorage.set(SyncStorageKey.RemoteValues, JSON.stringify(received))
    return received
  },
  subscribe: origin.subscribe,
}
