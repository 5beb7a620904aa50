import type { LocalizedItem } from './createLocalizedItem'
import { useDeviceLanguage } from './useDeviceLanguage'

export const useLocalizedItem = <Value>(item: LocalizedItem<Value>): Value => item[useDeviceLanguage()]
