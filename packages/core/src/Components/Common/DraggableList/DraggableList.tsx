import { DisableTextSelection } from '@core/DesignSystem/DisableTextSelection/DisableTextSelection'
import { leaveRoomBelowFocus } from '@core/DesignSystem/ScrollView/leaveRoomBelowFocus'
import { ScrollView } from '@core/DesignSystem/ScrollView/ScrollView'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { ZIndex } from '@core/DesignSystem/Tokens/ZIndex'
import { type ComponentProps, type ReactNode, useMemo } from 'react'
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { TypedMemo } from '../AdvancedFlatList/TypedMemo'
import { DraggableRow } from './DraggableRow'
import type { RenderRow, RowMoves } from './types'
import { useRowDrag } from './useRowDrag'
import { useRowWindow } from './useRowWindow'

type Props<Item> = RowMoves<Item> &
  Pick<ComponentProps<typeof ScrollView>, 'keyboardShouldPersistTaps'> & {
    items: readonly Item[]
    renderItem: RenderRow<Item>
    keyExtractor: (item: Item) => string
    /** Scrolls with the rows. */
    headerComponent?: ReactNode
    style?: StyleProp<ViewStyle>
    contentContainerStyle?: StyleProp<ViewStyle>
  }

/**
 * A list of any length that renders only the rows near the view. While dragging is enabled, the user moves rows by
 * their handles with a pointer, a finger or the arrow keys.
 */
export const DraggableList = TypedMemo(function DraggableList<Item>(props: Props<Item>) {
  const { items, renderItem, keyExtractor, headerComponent, draggingEnabled = false, getSection } = props
  const styles = useStyles(createStyles)
  const keys = useMemo(() => items.map(keyExtractor), [items, keyExtractor])
  const rows = useRowWindow(
    useMemo(
      () => items.map((item, index) => ({ key: keys[index] ?? '', section: getSection?.(item) })),
      [items, keys, getSection],
    ),
  )
  const { viewRef, rowsRef, offset, dragged, isLifted, controls } = useRowDrag({ ...props, keys, rows })

  const { tops, range } = rows
  const draggedIndex = dragged ? keys.indexOf(dragged.key) : -1
  // A dragged row stays mounted when the list scrolls away from its old place.
  const start = draggedIndex === -1 ? range.start : Math.min(range.start, draggedIndex)
  const end = draggedIndex === -1 ? range.end : Math.max(range.end, draggedIndex + 1)
  const drop = dragged?.drop
  const isLineShown =
    drop?.type === 'before' && drop.index !== draggedIndex && drop.index !== draggedIndex + 1

  return (
    <View ref={viewRef} style={[styles.container, props.style]}>
      <ScrollView
        {...rows.scrollProps}
        keyboardShouldPersistTaps={props.keyboardShouldPersistTaps}
        style={leaveRoomBelowFocus(props.contentContainerStyle)}
        contentContainerStyle={props.contentContainerStyle}
        // Phones would scroll with the finger. Browsers are told by `holdScroll`.
        scrollEnabled={Platform.OS === 'web' || !isLifted}
      >
        <View {...rows.headerProps}>{headerComponent}</View>
        <DisableTextSelection ref={rowsRef} isActive={draggingEnabled} style={{ height: tops.at(-1) }}>
          <View style={{ height: tops[start] }} />
          {items.slice(start, end).map((item, position) => {
            const index = start + position
            const key = keys[index] ?? ''
            return (
              <DraggableRow
                key={key}
                itemKey={key}
                item={item}
                index={index}
                renderItem={renderItem}
                onHeightChange={rows.measure}
                isDropTarget={drop?.type === 'into' && drop.index === index}
                offset={index === draggedIndex ? offset : undefined}
                isOverTarget={index === draggedIndex && drop?.type === 'into'}
                controls={draggingEnabled || props.isEnabledByRows ? controls : undefined}
              />
            )
          })}
          {isLineShown && <View pointerEvents="none" style={[styles.dropLine, { top: tops[drop.index] }]} />}
        </DisableTextSelection>
      </ScrollView>
    </View>
  )
})

const LINE_WIDTH = 3

const createStyles = ({ colors }: StyleContext) =>
  StyleSheet.create({
    container: { flex: 1 },
    dropLine: {
      position: 'absolute',
      left: Spacing.Four,
      right: Spacing.Four,
      height: LINE_WIDTH,
      marginTop: -LINE_WIDTH / 2,
      borderRadius: Radius.Full,
      backgroundColor: colors.system.primary,
      zIndex: ZIndex.one,
    },
  })
