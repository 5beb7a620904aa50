import { keyValueStore } from '@core/Platform/KeyValueStore'
import type { Storage } from 'redux-persist'

/** The persisted slices are stored next to the settings, with the key prefix "persist:". */
export const PersistStorage: Storage = {
  getItem: key => keyValueStore.getItem(key),
  setItem: (key, text) => keyValueStore.setItem(key, text),
  removeItem: key => keyValueStore.removeItem(key),
}
