import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import type { StyleProp, TextStyle, ViewStyle } from 'react-native'
import { Cell } from '../Cell/Cell'
import type { CellSize } from '../Cell/createStyles'
import { SwitchCell } from '../Cell/SwitchCell'
import { createStyles } from './createStyles'
import type { ActionItem } from './types'

type Props = {
  item: ActionItem
  titleStyle?: StyleProp<TextStyle>
  style?: StyleProp<ViewStyle>
  cellSize?: CellSize
  /** Called after the item's own action. */
  onPress?: () => void
  role?: 'menuitem'
}

export function ActionsPopupItemComponent({ item, cellSize = 'large', onPress, role, ...props }: Props) {
  const styles = useStyles(createStyles)
  const common = {
    isPressInScaleEnabled: true,
    isPressable: true,
    isSelectable: true,
    style: props.style ?? styles.item,
    titleStyle: [item.titleStyle, props.titleStyle ?? styles.itemTitle],
  }

  if (item.type === 'switch') {
    const { type: _, iosIcon: __, ...cell } = item
    return <SwitchCell {...common} isSelectable={false} {...cell} size={cellSize} />
  }
  const { type, iosIcon: _, ...cell } = item
  return (
    <Cell
      role={role}
      {...common}
      isDisabled={false}
      {...cell}
      size={cellSize}
      isDestructive={type === 'destructive'}
      onPress={() => {
        item.onPress?.()
        onPress?.()
      }}
    />
  )
}
