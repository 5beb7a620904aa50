import { useMemo, useRef } from 'react'
import { View } from 'react-native'
import { Gesture, GestureDetector, type GestureTouchEvent } from 'react-native-gesture-handler'
import { scheduleOnRN } from 'react-native-worklets'
import type { PointerSurface as Contract, Pointer } from './types'

function toPointers(touches: GestureTouchEvent['allTouches']): Pointer[] {
  'worklet'
  return touches.map(({ id, x, y }) => ({ id, x, y }))
}

export const PointerSurface: Contract = ({ onDown, onMove, onUp, testID, style }) => {
  const handlers = useRef({ onDown, onMove, onUp })
  handlers.current = { onDown, onMove, onUp }

  const gesture = useMemo(() => {
    const tell = (name: keyof typeof handlers.current, pointers: Pointer[]) =>
      handlers.current[name](pointers)
    // These run on the thread of the touches, the only one where a gesture can be activated and ended.
    return Gesture.Manual()
      .onTouchesDown(({ allTouches }, manager) => {
        // From the first touch on, so that neither a sheet nor the navigator takes it for a swipe.
        manager.activate()
        scheduleOnRN(tell, 'onDown', toPointers(allTouches))
      })
      .onTouchesMove(({ allTouches }) => scheduleOnRN(tell, 'onMove', toPointers(allTouches)))
      .onTouchesUp(({ allTouches, changedTouches }, manager) => {
        const left = allTouches.filter(({ id }) => changedTouches.every(lifted => lifted.id !== id))
        scheduleOnRN(tell, 'onUp', toPointers(left))
        if (left.length === 0) manager.end()
      })
      .onTouchesCancelled(() => scheduleOnRN(tell, 'onUp', []))
  }, [])

  return (
    <GestureDetector gesture={gesture}>
      <View collapsable={false} testID={testID} style={style} />
    </GestureDetector>
  )
}
