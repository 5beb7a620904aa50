import * as ExpoSecureStore from 'expo-secure-store'
import { withMemory } from './withMemory'

// Readable after the first unlock, so that background tasks find the session.
const OPTIONS = { keychainAccessible: ExpoSecureStore.AFTER_FIRST_UNLOCK }

export const secureStore = withMemory({
  getItem: name => ExpoSecureStore.getItemAsync(name, OPTIONS),
  setItem: (name, value) => ExpoSecureStore.setItemAsync(name, value, OPTIONS),
  deleteItem: name => ExpoSecureStore.deleteItemAsync(name, OPTIONS),
})
