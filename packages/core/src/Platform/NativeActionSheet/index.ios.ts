import { ActionSheetIOS } from 'react-native'
import type { NativeActionSheet as NativeActionSheetContract } from './types'

export const NativeActionSheet = {
  show: (options, onSelect) => {
    ActionSheetIOS.showActionSheetWithOptions(options, onSelect)
    return true
  },
} satisfies NativeActionSheetContract
