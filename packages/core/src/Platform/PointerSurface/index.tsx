import { useMemo, useRef } from 'react'
import { View } from 'react-native'
import { Gesture, GestureDetector, type GestureTouchEvent } from 'react-native-gesture-handler'
import type { PointerSurface as Contract, Pointer } from './types'

const toPointers = (touches: GestureTouchEvent['allTouches']): Pointer[] =>
  touches.map(({ id, x, y }) => ({ id, x, y }))

export const PointerSurface: Contract = ({ onDown, onMove, onUp, testID, style }) => {
  const handlers = useRef({ onDown, onMove, onUp })
  handlers.current = { onDown, onMove, onUp }

  const gesture = useMemo(
    () =>
      Gesture.Manual()
        .runOnJS(true)
        .onTouchesDown((event, manager) => {
          // From the first touch on, so that neither a sheet nor the navigator takes it for a swipe.
          manager.activate()
          handlers.current.onDown(toPointers(event.allTouches))
        })
        .onTouchesMove(event => handlers.current.onMove(toPointers(event.allTouches)))
        .onTouchesUp((event, manager) => {
          const lifted = new Set(event.changedTouches.map(({ id }) => id))
          const left = event.allTouches.filter(({ id }) => !lifted.has(id))
          handlers.current.onUp(toPointers(left))
          if (left.length === 0) manager.end()
        })
        .onTouchesCancelled(() => handlers.current.onUp([])),
    [],
  )

  return (
    <GestureDetector gesture={gesture}>
      <View collapsable={false} testID={testID} style={style} />
    </GestureDetector>
  )
}
