import type { ImageSourcePropType } from 'react-native'
import type { CellProps } from '../Cell/Cell'

type ItemBase = {
  /** Also used as the React key, so it must be unique within a popup. */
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

/** One action of a popup. Further properties are passed on to its row. */
export type ActionItem = PlainActionItem | SwitchActionItem
