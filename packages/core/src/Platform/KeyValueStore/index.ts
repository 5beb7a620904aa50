import AsyncStorage from '@react-native-async-storage/async-storage'
import type { KeyValueStore, WatchOtherPages } from './types'

export const keyValueStore: KeyValueStore = AsyncStorage

/** Phones have no other pages. */
export const watchOtherPages: WatchOtherPages = () => undefined

/** The prefix of all settings' keys. Empty on phones, where the store belongs to the app alone. */
export const KEY_PREFIX: string = ''
