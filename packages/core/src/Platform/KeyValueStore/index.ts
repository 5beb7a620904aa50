import AsyncStorage from '@react-native-async-storage/async-storage'
import type { KeyValueStore } from './types'

export const keyValueStore: KeyValueStore = AsyncStorage

/** Put before the key of every setting. On phones the store belongs to the app alone. */
export const KEY_PREFIX: string = ''
