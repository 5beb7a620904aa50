import { fetchInternal } from '@core/API/fetchInternal'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { SERVER_MESSAGE_ALERT } from '@core/DesignSystem/Alert/constants'
import { outsideValues } from '@core/Platform/OutsideValues'
import type { ReceivedValues, RemoteConfigSource } from '@core/Services/RemoteConfig/RemoteConfig'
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
    // Short, since the values of the external service do not apply before this request has ended.
    config: { timeout: 10 },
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

type Origin = {
  /** Where the last answer stays on the device for the next start, even offline. */
  key: SyncStorageKey
  fetch: () => Promise<ReceivedValues>
  subscribe: (onUpdate: () => void) => () => void
}

/** The values of later origins override those of earlier ones, so the owner's file always applies. */
const origins: Origin[] = [
  ...(outsideValues ? [{ key: SyncStorageKey.OutsideValues, ...outsideValues }] : []),
  { key: SyncStorageKey.RemoteValues, fetch: fetchFromService, subscribe: followService },
]

async function refresh({ key, fetch }: Origin) {
  SyncStorage.set(key, JSON.stringify(await fetch()))
}

/** A damaged entry must not keep the app from asking for new values, which replace it. */
function read({ key }: Origin): ReceivedValues {
  try {
    return JSON.parse(SyncStorage.get(key) ?? '{}')
  } catch {
    return {}
  }
}

const getLast = (): ReceivedValues => Object.assign({}, ...origins.map(read))

export const remoteValues: RemoteConfigSource = {
  getLast,
  async fetch() {
    const results = await Promise.allSettled(origins.map(refresh))
    if (results.every(({ status }) => status === 'rejected')) throw new Error('No remote values')
    return getLast()
  },
  subscribe(onUpdate) {
    const ends = origins.map(origin =>
      origin.subscribe(() => {
        refresh(origin).then(
          () => onUpdate(getLast()),
          () => {},
        )
      }),
    )
    return () => {
      for (const end of ends) end()
    }
  },
}
