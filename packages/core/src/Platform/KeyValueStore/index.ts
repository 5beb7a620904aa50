import AsyncStorage from '@react-native-async-storage/async-storage'
import type { KeyValueStore, WatchOtherPages } from './types'

export const keyValueStore: KeyValueStore = AsyncStorage

/** The app is its only page. */
export const watchOtherPages: WatchOtherPages = () => undefined

/** Put before the key of every setting. On phones the store belongs to the app alone. */
export const KEY_PREFIX: string = ''
