import { keyValueStore } from '@core/Platform/KeyValueStore'
import type { Storage } from 'redux-persist'

/** The persisted slices lie beside the settings, under keys that begin with "persist:". */
export const PersistStorage: Storage = {
  getItem: key => keyValueStore.getItem(key),
  setItem: (key, text) => keyValueStore.setItem(key, text),
  removeItem: key => keyValueStore.removeItem(key),
}
