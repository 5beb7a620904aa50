import type { ImageSourcePropType } from 'react-native'
import type { CellProps } from '../Cell/Cell'

type ItemBase = {
  /** Also its key: unique within one popup. */
  accessibilityLabel: string
  title: string
  /** For the system's own menus on iOS. */
  iosIcon?: ImageSourcePropType
}

type SwitchActionItem = Omit<CellProps, 'value' | 'onPress'> &
  ItemBase & {
    type: 'switch'
    value: boolean
    onValueChange: (value: boolean) => void
  }

export type PlainActionItem = CellProps & ItemBase & { type?: 'destructive' }

/** One action of a popup. Whatever else it holds is given to its row. */
export type ActionItem = PlainActionItem | SwitchActionItem
