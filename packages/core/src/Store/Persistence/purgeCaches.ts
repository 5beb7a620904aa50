import { type Persistor, purgeStoredState } from 'redux-persist'
import {
  OFFLINE_PERSIST_CONFIG,
  PERSIST_CONFIGS,
  ROOT_PERSIST_CONFIG,
  RTE_PERSIST_CONFIG,
} from './persistConfigs'

/** The user's own settings, which only a sign-out deletes. */
const SETTINGS = [OFFLINE_PERSIST_CONFIG, RTE_PERSIST_CONFIG]
const CACHES = [ROOT_PERSIST_CONFIG, ...PERSIST_CONFIGS.filter(config => !SETTINGS.includes(config))]

/** Deletes data that the service can send again, so that a restart does not load the same broken data. */
export async function purgeCaches(persistor: Persistor) {
  await persistor.flush()
  await Promise.all(CACHES.map(config => purgeStoredState(config)))
}
