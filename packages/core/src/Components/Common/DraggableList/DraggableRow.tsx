import { type ReactElement, useCallback, useMemo } from 'react'
import { Animated, type GestureResponderEvent, View, type ViewStyle } from 'react-native'
import { TypedMemo } from '../AdvancedFlatList/TypedMemo'
import type { RenderRow } from './types'
import type { DragControls } from './useRowDrag'

type Props<Item> = {
  item: Item
  itemKey: string
  index: number
  renderItem: RenderRow<Item>
  onHeightChange: (index: number, height: number) => void
  isDropTarget: boolean
  /** How far the row has been dragged, in points. */
  offset?: Animated.Value
  /** True while the row is over one that it can go into. It then shrinks and turns transparent to show that row. */
  isOverTarget?: boolean
  /** Undefined while dragging is disabled. */
  controls?: DragControls
}

const DRAGGED: ViewStyle = { zIndex: 1 }
const OVER_TARGET = { opacity: 0.7, scale: 0.8 }

/** The row takes over the gesture once its handle has lifted it. */
function createResponder(key: string, controls: DragControls) {
  const letGo = ({ nativeEvent }: GestureResponderEvent) => {
    if (nativeEvent.touches.length === 0) controls.letGo()
  }
  return {
    // A long press without a move lifts the row, too. The list would not scroll with the next swipe.
    onTouchEnd: letGo,
    onTouchCancel: letGo,
    onStartShouldSetResponderCapture() {
      controls.letGo()
      return false
    },
    onMoveShouldSetResponderCapture: () => controls.checkIsLifted(key),
    onResponderGrant: ({ nativeEvent }: GestureResponderEvent) => controls.begin(key, nativeEvent.pageY),
    onResponderMove: ({ nativeEvent }: GestureResponderEvent) => controls.move(nativeEvent.pageY),
    onResponderRelease: controls.drop,
    onResponderTerminate: controls.cancel,
    onResponderTerminationRequest: () => false,
  }
}

export const DraggableRow = TypedMemo(function DraggableRow<Item>(props: Props<Item>): ReactElement {
  const { item, itemKey, index, renderItem, onHeightChange, isDropTarget, offset, isOverTarget, controls } =
    props
  const responder = useMemo(() => controls && createResponder(itemKey, controls), [itemKey, controls])
  const lift = useCallback(() => controls?.lift(itemKey), [itemKey, controls])
  const moveBy = useCallback((step: -1 | 1) => controls?.moveBy(itemKey, step), [itemKey, controls])

  // Rows that cannot be dragged need no animated view, which would cost time in long lists.
  const RowView = controls ? Animated.View : View
  return (
    <RowView
      {...responder}
      onLayout={({ nativeEvent }) => onHeightChange(index, nativeEvent.layout.height)}
      style={
        offset && [
          DRAGGED,
          { transform: [{ translateY: offset }, { scale: isOverTarget ? OVER_TARGET.scale : 1 }] },
          isOverTarget && { opacity: OVER_TARGET.opacity },
        ]
      }
    >
      {renderItem({
        item,
        index,
        isDragging: offset !== undefined,
        isDropTarget,
        ...(controls && { onDragging: lift, onMoveBy: moveBy }),
      })}
    </RowView>
  )
})
