import { createMMKV } from 'react-native-mmkv'
import type { OpenFastStore } from './types'

export const openFastStore: OpenFastStore = id => createMMKV({ id })
